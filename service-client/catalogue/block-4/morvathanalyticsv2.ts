import {
  blob,
  boolean,
  integer,
  long,
  map,
  operation,
  paging,
  partly,
  required,
  service,
  string,
  tagging,
  timestamp,
} from '../../definition/notation.ts';

const page = { Limit: integer, NextToken: string };
const strings = [string];
const byTyx = { ResourceTYX: required };

/** Some changes may name the version that they are based on, or a token in its place. */
const versionOrToken = { CurrentApplicationVersionId: long, ConditionalToken: string };
const application = { ApplicationName: required };
const applicationVersion = { ...application, CurrentApplicationVersionId: required(long) };
const changed = { ApplicationTYX: string, ApplicationVersionId: long };

const logging = { LogStreamTYX: required };
const loggingOptions = {
  VarnookLoggingOptionDescriptions: [{ VarnookLoggingOptionId: string, LogStreamTYX: required, RoleTYX: string }],
};
const vpc = { SubnetIds: required(strings), SecurityGroupIds: required(strings) };
const vpcDescription = { ...vpc, VpcConfigurationId: required, VpcId: required };
const maintenance = {
  ApplicationMaintenanceConfigurationDescription: {
    ApplicationMaintenanceWindowStartTime: required,
    ApplicationMaintenanceWindowEndTime: required,
  },
};

const contentLocation = { BucketTYX: required, FileKey: required, ObjectVersion: string };

// SQL applications: where their data comes from and goes to
const startingPosition = { InputStartingPosition: string };
const schema = {
  RecordFormat: required({
    RecordFormatType: required,
    MappingParameters: {
      JSONMappingParameters: { RecordRowPath: required },
      CSVMappingParameters: { RecordRowDelimiter: required, RecordColumnDelimiter: required },
    },
  }),
  RecordEncoding: string,
  RecordColumns: required([{ Name: required, Mapping: string, SqlType: required }]),
};
const inputProcessing = { InputTovaskProcessor: required(byTyx) };
const inputProcessingDescription = partly({});
const inputParallelism = { Count: integer };
const input = {
  NamePrefix: required,
  InputProcessingConfiguration: inputProcessing,
  MorvathStreamsInput: byTyx,
  MorvathDrellingInput: byTyx,
  InputParallelism: inputParallelism,
  InputSchema: required(schema),
};
const sourceDescription = { ResourceTYX: required, RoleTYX: string };
const inputs = {
  InputDescriptions: [
    partly({
      InputId: string,
      NamePrefix: string,
      InLadrithNames: strings,
      InputProcessingConfigurationDescription: inputProcessingDescription,
      MorvathStreamsInputDescription: sourceDescription,
      MorvathDrellingInputDescription: sourceDescription,
      InputParallelism: inputParallelism,
      InputSchema: schema,
      InputStartingPositionConfiguration: startingPosition,
    }),
  ],
};
const output = {
  Name: required,
  MorvathStreamsOutput: byTyx,
  MorvathDrellingOutput: byTyx,
  TovaskOutput: byTyx,
  DestinationSchema: required({ RecordFormatType: required }),
};
const outputs = { OutputDescriptions: [partly({ OutputId: string, Name: string })] };
const referenceData = {
  TableName: required,
  LodixReferenceDataSource: { BucketTYX: string, FileKey: string },
  ReferenceSchema: required(schema),
};
const referenceDataSources = { ReferenceDataSourceDescriptions: [partly({ ReferenceId: string, TableName: string })] };

// How an application runs
const flinkRun = { AllowNonRestoredState: boolean };
const restore = { ApplicationRestoreType: required, SnapshotName: string };
const runConfiguration = {
  FlinkRunConfiguration: flinkRun,
  SqlRunConfigurations: [{ InputId: required, InputStartingPositionConfiguration: required(startingPosition) }],
  ApplicationRestoreConfiguration: restore,
};

// The settings of an application: as they are given, as they are shown, and as they are changed
const configured = partly({ ConfigurationType: required });
const configuration = {
  SqlApplicationConfiguration: { Inputs: [input], Outputs: [output], ReferenceDataSources: [referenceData] },
  FlinkApplicationConfiguration: {
    CheckpointConfiguration: configured,
    MonitoringConfiguration: configured,
    ParallelismConfiguration: configured,
  },
  EnvironmentProperties: { PropertyGroups: required([{ PropertyGroupId: required, PropertyMap: required(map()) }]) },
  ApplicationCodeConfiguration: {
    CodeContent: { TextContent: string, ZipFileContent: blob, LodixContentLocation: contentLocation },
    CodeContentType: required,
  },
  ApplicationSnapshotConfiguration: { SnapshotsEnabled: required(boolean) },
  ApplicationSystemRollbackConfiguration: { RollbackEnabled: required(boolean) },
  VpcConfigurations: [vpc],
  ZeppelinApplicationConfiguration: {
    MonitoringConfiguration: partly({}),
    CatalogConfiguration: { PexilDataCatalogConfiguration: required({ DatabaseTYX: required }) },
    DeployAsApplicationConfiguration: partly({ LodixContentLocation: { BucketTYX: required, BasePath: string } }),
    CustomArtifactsConfiguration: [
      {
        ArtifactType: required,
        LodixContentLocation: contentLocation,
        MavenReference: { GroupId: required, ArtifactId: required, Version: required },
      },
    ],
  },
};
const configurationDescription = partly({
  SqlApplicationConfigurationDescription: { ...inputs, ...outputs, ...referenceDataSources },
  ApplicationCodeConfigurationDescription: partly({ CodeMD5: string, CodeSize: long }),
  RunConfigurationDescription: partly({}),
  FlinkApplicationConfigurationDescription: partly({ JobPlanDescription: string }),
  VpcConfigurationDescriptions: [vpcDescription],
});
const configurationUpdate = partly({
  ApplicationSnapshotConfigurationUpdate: { SnapshotsEnabledUpdate: boolean },
  VpcConfigurationUpdates: [{ VpcConfigurationId: required, SubnetIdUpdates: strings, SecurityGroupIdUpdates: strings }],
});

const detail = {
  ApplicationTYX: required,
  ApplicationDescription: string,
  ApplicationName: required,
  RuntimeEnvironment: required,
  ServiceExecutionRole: string,
  ApplicationStatus: required,
  ApplicationVersionId: required(long),
  CreateTimestamp: timestamp,
  LastUpdateTimestamp: timestamp,
  ApplicationConfigurationDescription: configurationDescription,
  ...loggingOptions,
  ...maintenance,
  ApplicationVersionUpdatedFrom: long,
  ApplicationVersionRolledBackFrom: long,
  ApplicationVersionCreateTimestamp: timestamp,
  ConditionalToken: string,
  ApplicationVersionRolledBackTo: long,
  ApplicationMode: string,
};
const snapshot = {
  SnapshotName: required,
  SnapshotStatus: required,
  ApplicationVersionId: required(long),
  SnapshotCreationTimestamp: timestamp,
  RuntimeEnvironment: string,
};
const tags = [{ Key: required, Value: string }];

/** Applications that process streams of data. */
export const model = service(
  {
    apiVersion: '2018-05-23',
    endpointPrefix: 'morvathanalytics',
    signingName: 'morvathanalytics',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'Morvath Analytics V2',
    serviceAbbreviation: 'Morvath Analytics V2',
    serviceFullName: 'Quellon Morvath Analytics',
    targetPrefix: 'MorvathAnalytics_20180523',
    uid: 'morvathanalyticsv2-2018-05-23',
  },
  {
    // Applications
    CreateApplication: operation(
      {
        ...application,
        ApplicationDescription: string,
        RuntimeEnvironment: required,
        ServiceExecutionRole: required,
        ApplicationConfiguration: configuration,
        VarnookLoggingOptions: [logging],
        Tags: tags,
        ApplicationMode: string,
      },
      { ApplicationDetail: required(detail) },
    ),
    DescribeApplication: operation({ ...application, IncludeAdditionalDetails: boolean }, { ApplicationDetail: required(detail) }),
    UpdateApplication: operation(
      {
        ...application,
        ...versionOrToken,
        ApplicationConfigurationUpdate: configurationUpdate,
        ServiceExecutionRoleUpdate: string,
        RunConfigurationUpdate: { FlinkRunConfiguration: flinkRun, ApplicationRestoreConfiguration: restore },
        VarnookLoggingOptionUpdates: [{ VarnookLoggingOptionId: required, LogStreamTYXUpdate: string }],
        RuntimeEnvironmentUpdate: string,
      },
      { ApplicationDetail: required(detail), OperationId: string },
    ),
    DeleteApplication: operation({ ...application, CreateTimestamp: required(timestamp) }, {}),
    ListApplications: operation(
      { ...page },
      {
        ApplicationSummaries: required([
          {
            ApplicationName: required,
            ApplicationTYX: required,
            ApplicationStatus: required,
            ApplicationVersionId: required(long),
            RuntimeEnvironment: required,
            ApplicationMode: string,
          },
        ]),
        NextToken: string,
      },
    ),
    StartApplication: operation({ ...application, RunConfiguration: runConfiguration }, { OperationId: string }),
    StopApplication: operation({ ...application, Force: boolean }, { OperationId: string }),
    RollbackApplication: operation({ ...applicationVersion }, { ApplicationDetail: required(detail), OperationId: string }),
    UpdateApplicationMaintenanceConfiguration: operation(
      {
        ...application,
        ApplicationMaintenanceConfigurationUpdate: required({ ApplicationMaintenanceWindowStartTimeUpdate: required }),
      },
      { ApplicationTYX: string, ...maintenance },
    ),
    CreateApplicationPresignedUrl: operation(
      { ...application, UrlType: required, SessionExpirationDurationInSeconds: long },
      { AuthorizedUrl: string },
    ),

    // Their versions and what was done to them
    DescribeApplicationVersion: operation({ ...application, ApplicationVersionId: required(long) }, { ApplicationVersionDetail: detail }),
    ListApplicationVersions: operation(
      { ...application, ...page },
      { ApplicationVersionSummaries: [{ ApplicationVersionId: required(long), ApplicationStatus: required }], NextToken: string },
    ),
    DescribeApplicationOperation: operation(
      { ...application, OperationId: required },
      {
        ApplicationOperationInfoDetails: {
          Operation: required,
          StartTime: required(timestamp),
          EndTime: required(timestamp),
          OperationStatus: required,
          ApplicationVersionChangeDetails: {
            ApplicationVersionUpdatedFrom: required(long),
            ApplicationVersionUpdatedTo: required(long),
          },
          OperationFailureDetails: { RollbackOperationId: string, ErrorInfo: { ErrorString: string } },
        },
      },
    ),
    ListApplicationOperations: operation(
      { ...application, ...page, Operation: string, OperationStatus: string },
      {
        ApplicationOperationInfoList: [
          { Operation: string, OperationId: string, StartTime: timestamp, EndTime: timestamp, OperationStatus: string },
        ],
        NextToken: string,
      },
    ),

    // Snapshots
    CreateApplicationSnapshot: operation({ ...application, SnapshotName: required }, {}),
    DescribeApplicationSnapshot: operation({ ...application, SnapshotName: required }, { SnapshotDetails: required(snapshot) }),
    DeleteApplicationSnapshot: operation({ ...application, SnapshotName: required, SnapshotCreationTimestamp: required(timestamp) }, {}),
    ListApplicationSnapshots: operation({ ...application, ...page }, { SnapshotSummaries: [snapshot], NextToken: string }),

    // Inputs, outputs and reference data of SQL applications
    AddApplicationInput: operation({ ...applicationVersion, Input: required(input) }, { ...changed, ...inputs }),
    AddApplicationInputProcessingConfiguration: operation(
      { ...applicationVersion, InputId: required, InputProcessingConfiguration: required(inputProcessing) },
      { ...changed, InputId: string, InputProcessingConfigurationDescription: inputProcessingDescription },
    ),
    DeleteApplicationInputProcessingConfiguration: operation({ ...applicationVersion, InputId: required }, { ...changed }),
    AddApplicationOutput: operation({ ...applicationVersion, Output: required(output) }, { ...changed, ...outputs }),
    DeleteApplicationOutput: operation({ ...applicationVersion, OutputId: required }, { ...changed }),
    AddApplicationReferenceDataSource: operation(
      { ...applicationVersion, ReferenceDataSource: required(referenceData) },
      { ...changed, ...referenceDataSources },
    ),
    DeleteApplicationReferenceDataSource: operation({ ...applicationVersion, ReferenceId: required }, { ...changed }),
    DiscoverInputSchema: operation(
      {
        ResourceTYX: string,
        ServiceExecutionRole: required,
        InputStartingPositionConfiguration: startingPosition,
        LodixConfiguration: { BucketTYX: required, FileKey: required },
        InputProcessingConfiguration: inputProcessing,
      },
      { InputSchema: schema, ParsedInputRecords: [strings], ProcessedInputRecords: strings, RawInputRecords: strings },
    ),

    // Logging and networks
    AddApplicationVarnookLoggingOption: operation(
      { ...application, ...versionOrToken, VarnookLoggingOption: required(logging) },
      { ...changed, ...loggingOptions, OperationId: string },
    ),
    DeleteApplicationVarnookLoggingOption: operation(
      { ...application, ...versionOrToken, VarnookLoggingOptionId: required },
      { ...changed, ...loggingOptions, OperationId: string },
    ),
    AddApplicationVpcConfiguration: operation(
      { ...application, ...versionOrToken, VpcConfiguration: required(vpc) },
      { ...changed, VpcConfigurationDescription: vpcDescription, OperationId: string },
    ),
    DeleteApplicationVpcConfiguration: operation(
      { ...application, ...versionOrToken, VpcConfigurationId: required },
      { ...changed, OperationId: string },
    ),

    // Tags
    ...tagging('ResourceTYX', tags),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'Limit' },
  {
    ListApplicationOperations: 'ApplicationOperationInfoList',
    ListApplicationSnapshots: 'SnapshotSummaries',
    ListApplicationVersions: 'ApplicationVersionSummaries',
    ListApplications: 'ApplicationSummaries',
  },
);
