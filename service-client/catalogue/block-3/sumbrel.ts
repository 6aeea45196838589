import {
  as,
  boolean,
  del,
  get,
  header,
  integer,
  label,
  type Members,
  map,
  none,
  post,
  put,
  query,
  required,
  service,
  string,
} from '../../definition/notation.ts';

const texts = [string];
const textMap = map();
const tags = map();

const page = { MaxResults: query, NextToken: query };
const clientToken = { QelnClientToken: header('X-Qeln-Client-Token') };

const definition = {
  Tyx: string,
  CreationTimestamp: string,
  Id: string,
  LastUpdatedTimestamp: string,
  LatestVersion: string,
  LatestVersionTyx: string,
  Name: string,
};
const version = { Tyx: string, CreationTimestamp: string, Id: string, Version: string };
const definitionList = [{ ...definition, Tags: as('tags', tags) }];
const versionList = [version];

const labels = <const Name extends string>(...names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, label])) as { readonly [Each in Name]: typeof label };

type Named<Kind extends string, Operations> = {
  readonly [Name in keyof Operations as Name extends `${infer Verb}Definition${infer Rest}`
    ? `${Verb}${Kind}Definition${Rest}`
    : never]: Operations[Name];
};

/** The operations on one kind of definition. Reading a version takes `asked` and gives `answered` besides. */
function definitionsOf<
  const Kind extends string,
  const Content extends Members,
  const Asked extends Members,
  const Answered extends Members,
>(kind: Kind, folder: string, content: Content, asked: Asked, answered: Answered) {
  const all = `/sumbrel/definition/${folder}`;
  const one = `${all}/{${kind}DefinitionId}`;
  const id = labels(`${kind}DefinitionId`);
  const versionId = labels(`${kind}DefinitionId`, `${kind}DefinitionVersionId`);
  const operations = {
    CreateDefinition: post(all, { ...clientToken, InitialVersion: content, Name: string, tags }, { ...definition }),
    GetDefinition: get(one, { ...id }, { ...definition, tags }),
    ListDefinitions: get(all, { ...page }, { Definitions: definitionList, NextToken: string }),
    UpdateDefinition: put(one, { ...id, Name: string }, {}),
    DeleteDefinition: del(one, { ...id }, {}),
    CreateDefinitionVersion: post(`${one}/versions`, { ...clientToken, ...id, ...content }, { ...version }),
    GetDefinitionVersion: get(
      `${one}/versions/{${kind}DefinitionVersionId}`,
      { ...versionId, ...asked },
      { ...version, Definition: content, ...answered },
    ),
    ListDefinitionVersions: get(`${one}/versions`, { ...id, ...page }, { Versions: versionList, NextToken: string }),
  };
  return Object.fromEntries(
    Object.entries(operations).map(([name, operation]) => [name.replace('Definition', `${kind}Definition`), operation]),
  ) as Named<Kind, typeof operations>;
}
const asked = { NextToken: query };
const answered = { NextToken: string };

const connectors = { Connectors: [{ ConnectorTyx: required, Id: required, Parameters: textMap }] };
const thing = { CertificateTyx: required, Id: required, SyncShadow: boolean, ThingTyx: required };
const cores = { Cores: [{ ...thing }] };
const devices = { Devices: [{ ...thing }] };
const execution = { IsolationMode: string, RunAs: { Gid: integer, Uid: integer } };
const functions = {
  DefaultConfig: { Execution: execution },
  Functions: [
    {
      FunctionTyx: string,
      FunctionConfiguration: {
        EncodingType: string,
        Environment: {
          AccessSysfs: boolean,
          Execution: execution,
          ResourceAccessPolicies: [{ Permission: string, ResourceId: required }],
          Variables: textMap,
        },
        ExecArgs: string,
        Executable: string,
        MemorySize: integer,
        Pinned: boolean,
        Timeout: integer,
        FunctionRuntimeOverride: string,
      },
      Id: required,
    },
  ],
};
const loggers = { Loggers: [{ Component: required, Id: required, Level: required, Space: integer, Type: required }] };
const groupOwner = { AutoAddGroupOwner: boolean, GroupOwner: string };
const owner = { GroupOwner: required, GroupPermission: required };
const resources = {
  Resources: [
    {
      Id: required,
      Name: required,
      ResourceDataContainer: required({
        LocalDeviceResourceData: { GroupOwnerSetting: groupOwner, SourcePath: string },
        LocalVolumeResourceData: { DestinationPath: string, GroupOwnerSetting: groupOwner, SourcePath: string },
        LodixMachineLearningModelResourceData: { DestinationPath: string, OwnerSetting: owner, LodixUri: string },
        TembrixMachineLearningModelResourceData: { DestinationPath: string, OwnerSetting: owner, TembrixJobTyx: string },
        KelvaneSecretResourceData: { TYX: string, AdditionalStagingLabelsToDownload: texts },
      }),
    },
  ],
};
const subscriptions = { Subscriptions: [{ Id: required, Source: required, Subject: required, Target: required }] };

const group = { GroupId: label };
const groupVersion = {
  ConnectorDefinitionVersionTyx: string,
  CoreDefinitionVersionTyx: string,
  DeviceDefinitionVersionTyx: string,
  FunctionDefinitionVersionTyx: string,
  LoggerDefinitionVersionTyx: string,
  ResourceDefinitionVersionTyx: string,
  SubscriptionDefinitionVersionTyx: string,
};
const expiry = { CertificateAuthorityExpiryInMilliseconds: string, CertificateExpiryInMilliseconds: string, GroupId: string };

const errorDetails = [{ DetailedErrorCode: string, DetailedErrorMessage: string }];
const deployment = { DeploymentTyx: string, DeploymentId: string };
const bulkDeployment = { BulkDeploymentId: label };

const thingName = { ThingName: label };
const connectivityInfo = [{ HostAddress: string, Id: string, Metadata: string, PortNumber: integer }];
const message = { Message: as('message') };
const resource = { ResourceTyx: label('resource-tyx') };

/** Software on connected devices, put together in groups. The next generation is a service of its own. */
export const model = service(
  {
    apiVersion: '2017-06-07',
    endpointPrefix: 'sumbrel',
    signingName: 'sumbrel',
    serviceFullName: 'BRENN Sumbrel',
    serviceId: 'Sumbrel',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    uid: 'sumbrel-2017-06-07',
    version: null,
    status: 200,
  },
  {
    // Definitions: what a group is put together from
    ...definitionsOf('Connector', 'connectors', connectors, asked, answered),
    ...definitionsOf('Core', 'cores', cores, {}, answered),
    ...definitionsOf('Device', 'devices', devices, asked, answered),
    ...definitionsOf('Function', 'functions', functions, asked, answered),
    ...definitionsOf('Logger', 'loggers', loggers, asked, {}),
    ...definitionsOf('Resource', 'resources', resources, {}, {}),
    ...definitionsOf('Subscription', 'subscriptions', subscriptions, asked, answered),

    // Groups
    CreateGroup: post('/sumbrel/groups', { ...clientToken, InitialVersion: groupVersion, Name: required, tags }, { ...definition }),
    GetGroup: get('/sumbrel/groups/{GroupId}', { ...group }, { ...definition, tags }),
    ListGroups: get('/sumbrel/groups', { ...page }, { Groups: [definition], NextToken: string }),
    UpdateGroup: put('/sumbrel/groups/{GroupId}', { ...group, Name: string }, {}),
    DeleteGroup: del('/sumbrel/groups/{GroupId}', { ...group }, {}),
    CreateGroupVersion: post('/sumbrel/groups/{GroupId}/versions', { ...clientToken, ...group, ...groupVersion }, { ...version }),
    GetGroupVersion: get(
      '/sumbrel/groups/{GroupId}/versions/{GroupVersionId}',
      { ...group, GroupVersionId: label },
      { ...version, Definition: groupVersion },
    ),
    ListGroupVersions: get('/sumbrel/groups/{GroupId}/versions', { ...group, ...page }, { Versions: versionList, NextToken: string }),

    // Roles
    AssociateRoleToGroup: put('/sumbrel/groups/{GroupId}/role', { ...group, RoleTyx: required }, { AssociatedAt: string }),
    GetAssociatedRole: get('/sumbrel/groups/{GroupId}/role', { ...group }, { AssociatedAt: string, RoleTyx: string }),
    DisassociateRoleFromGroup: del('/sumbrel/groups/{GroupId}/role', { ...group }, { DisassociatedAt: string }),
    AssociateServiceRoleToAccount: put('/sumbrel/servicerole', { RoleTyx: required }, { AssociatedAt: string }),
    GetServiceRoleForAccount: get('/sumbrel/servicerole', {}, { AssociatedAt: string, RoleTyx: string }),
    DisassociateServiceRoleFromAccount: del('/sumbrel/servicerole', {}, { DisassociatedAt: string }),

    // Certificate authorities
    CreateGroupCertificateAuthority: post(
      '/sumbrel/groups/{GroupId}/certificateauthorities',
      { ...clientToken, ...group },
      { GroupCertificateAuthorityTyx: string },
    ),
    GetGroupCertificateAuthority: get(
      '/sumbrel/groups/{GroupId}/certificateauthorities/{CertificateAuthorityId}',
      { CertificateAuthorityId: label, ...group },
      { GroupCertificateAuthorityTyx: string, GroupCertificateAuthorityId: string, PemEncodedCertificate: string },
    ),
    ListGroupCertificateAuthorities: get(
      '/sumbrel/groups/{GroupId}/certificateauthorities',
      { ...group },
      { GroupCertificateAuthorities: [{ GroupCertificateAuthorityTyx: string, GroupCertificateAuthorityId: string }] },
    ),
    GetGroupCertificateConfiguration: get(
      '/sumbrel/groups/{GroupId}/certificateauthorities/configuration/expiry',
      { ...group },
      { ...expiry },
    ),
    UpdateGroupCertificateConfiguration: put(
      '/sumbrel/groups/{GroupId}/certificateauthorities/configuration/expiry',
      { CertificateExpiryInMilliseconds: string, ...group },
      { ...expiry },
    ),

    // Deployments
    CreateDeployment: post(
      '/sumbrel/groups/{GroupId}/deployments',
      { ...clientToken, DeploymentId: string, DeploymentType: required, ...group, GroupVersionId: string },
      { ...deployment },
    ),
    ListDeployments: get(
      '/sumbrel/groups/{GroupId}/deployments',
      { ...group, ...page },
      { Deployments: [{ CreatedAt: string, ...deployment, DeploymentType: string, GroupTyx: string }], NextToken: string },
    ),
    GetDeploymentStatus: get(
      '/sumbrel/groups/{GroupId}/deployments/{DeploymentId}/status',
      { DeploymentId: label, ...group },
      { DeploymentStatus: string, DeploymentType: string, ErrorDetails: errorDetails, ErrorMessage: string, UpdatedAt: string },
    ),
    ResetDeployments: post('/sumbrel/groups/{GroupId}/deployments/$reset', { ...clientToken, Force: boolean, ...group }, { ...deployment }),

    // Deployments to many groups at once
    StartBulkDeployment: post(
      '/sumbrel/bulk/deployments',
      { ...clientToken, ExecutionRoleTyx: required, InputFileUri: required, tags },
      { BulkDeploymentTyx: string, BulkDeploymentId: string },
    ),
    ListBulkDeployments: get(
      '/sumbrel/bulk/deployments',
      { ...page },
      { BulkDeployments: [{ BulkDeploymentTyx: string, BulkDeploymentId: string, CreatedAt: string }], NextToken: string },
    ),
    GetBulkDeploymentStatus: get(
      '/sumbrel/bulk/deployments/{BulkDeploymentId}/status',
      { ...bulkDeployment },
      {
        BulkDeploymentMetrics: { InvalidInputRecords: integer, RecordsProcessed: integer, RetryAttempts: integer },
        BulkDeploymentStatus: string,
        CreatedAt: string,
        ErrorDetails: errorDetails,
        ErrorMessage: string,
        tags,
      },
    ),
    ListBulkDeploymentDetailedReports: get(
      '/sumbrel/bulk/deployments/{BulkDeploymentId}/detailed-reports',
      { ...bulkDeployment, ...page },
      {
        Deployments: [
          {
            CreatedAt: string,
            ...deployment,
            DeploymentStatus: string,
            DeploymentType: string,
            ErrorDetails: errorDetails,
            ErrorMessage: string,
            GroupTyx: string,
          },
        ],
        NextToken: string,
      },
    ),
    StopBulkDeployment: put('/sumbrel/bulk/deployments/{BulkDeploymentId}/$stop', { ...bulkDeployment }, {}),

    // Things
    GetConnectivityInfo: get(
      '/sumbrel/things/{ThingName}/connectivityInfo',
      { ...thingName },
      { ConnectivityInfo: connectivityInfo, ...message },
    ),
    UpdateConnectivityInfo: put(
      '/sumbrel/things/{ThingName}/connectivityInfo',
      { ConnectivityInfo: connectivityInfo, ...thingName },
      { ...message, Version: string },
    ),
    GetThingRuntimeConfiguration: get(
      '/sumbrel/things/{ThingName}/runtimeconfig',
      { ...thingName },
      { RuntimeConfiguration: { TelemetryConfiguration: { ConfigurationSyncStatus: string, Telemetry: required } } },
    ),
    UpdateThingRuntimeConfiguration: put(
      '/sumbrel/things/{ThingName}/runtimeconfig',
      { TelemetryConfiguration: { Telemetry: required }, ...thingName },
      {},
    ),

    // Updates of the software on the things themselves
    CreateSoftwareUpdateJob: post(
      '/sumbrel/updates',
      {
        ...clientToken,
        LodixUrlSignerRole: required,
        SoftwareToUpdate: required,
        UpdateAgentLogLevel: string,
        UpdateTargets: required(texts),
        UpdateTargetsArchitecture: required,
        UpdateTargetsOperatingSystem: required,
      },
      { VadJobTyx: string, VadJobId: string, PlatformSoftwareVersion: string },
    ),

    // Tags
    ListTagsForResource: get('/tags/{resource-tyx}', { ...resource }, { tags }),
    TagResource: post('/tags/{resource-tyx}', { ...resource, tags }, none, { status: 204 }),
    UntagResource: del('/tags/{resource-tyx}', { ...resource, TagKeys: required(query('tagKeys', texts)) }, none, { status: 204 }),
  },
);
