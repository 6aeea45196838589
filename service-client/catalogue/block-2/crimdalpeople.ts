import {
  boolean,
  del,
  deprecated,
  double,
  get,
  hyphened,
  idempotent,
  integer,
  label,
  long,
  map,
  paging,
  partly,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
} from '../../definition/notation.ts';

const page = { NextToken: query, MaxResults: query(integer) };
const tags = map();
const values = [string];
const message = { Message: string };

const privateText = secret(string);
const address = secret({
  Address1: string,
  Address2: string,
  Address3: string,
  Address4: string,
  City: string,
  County: string,
  State: string,
  Province: string,
  Country: string,
  PostalCode: string,
});
const profile = {
  AccountNumber: privateText,
  AdditionalInformation: privateText,
  PartyType: deprecated(privateText),
  BusinessName: privateText,
  FirstName: privateText,
  MiddleName: privateText,
  LastName: privateText,
  BirthDate: privateText,
  Gender: deprecated(privateText),
  PhoneNumber: privateText,
  MobilePhoneNumber: privateText,
  HomePhoneNumber: privateText,
  BusinessPhoneNumber: privateText,
  EmailAddress: privateText,
  PersonalEmailAddress: privateText,
  BusinessEmailAddress: privateText,
  Address: address,
  ShippingAddress: address,
  MailingAddress: address,
  BillingAddress: address,
  Attributes: secret(map()),
  PartyTypeString: privateText,
  GenderString: privateText,
};
const profileKey = { KeyName: required, Values: required(values) };

const consolidation = { MatchingAttributesList: required([[string]]) };
const conflictResolution = { ConflictResolvingModel: required, SourceName: string };
const exportingConfig = { LODIXExporting: { LODIXBucketName: required, LODIXKeyName: string } };
const autoMerging = {
  Enabled: required(boolean),
  Consolidation: consolidation,
  ConflictResolution: conflictResolution,
  MinAllowedConfidenceScoreForMerging: double,
};
const matching = {
  JobSchedule: { DayOfTheWeek: required, Time: required },
  AutoMerging: autoMerging,
  ExportingConfig: exportingConfig,
};
const ruleBasedMatching = {
  MatchingRules: [{ Rule: required([string]) }],
  MaxAllowedRuleLevelForMerging: integer,
  MaxAllowedRuleLevelForMatching: integer,
  AttributeTypesSelector: {
    AttributeMatchingModel: required,
    Address: [string],
    PhoneNumber: [string],
    EmailAddress: [string],
  },
  ConflictResolution: conflictResolution,
  ExportingConfig: exportingConfig,
};

const domainName = { DomainName: label };
const domainSettings = {
  DefaultEncryptionKey: string,
  DeadLetterQueueUrl: string,
  Matching: { Enabled: required(boolean), ...matching },
  RuleBasedMatching: { Enabled: required(boolean), ...ruleBasedMatching },
  Tags: tags,
};
const domain = partly({
  DomainName: string,
  DefaultExpirationDays: integer,
  DefaultEncryptionKey: string,
  DeadLetterQueueUrl: string,
  Matching: { Enabled: boolean, ...matching },
  RuleBasedMatching: { Enabled: boolean, ...ruleBasedMatching, Status: string },
  Tags: tags,
  CreatedAt: timestamp,
  LastUpdatedAt: timestamp,
});

const eventStreamName = { ...domainName, EventStreamName: label };
const eventStream = partly({ EventStreamTyx: string, State: string, StoppedSince: timestamp });

const fields = secret(map({ Source: string, Target: string, ContentType: string }));
const keys = secret(map([{ StandardIdentifiers: [string], FieldNames: [string] }]));
const objectTypeName = { ...domainName, ObjectTypeName: label };
const objectType = {
  Description: privateText,
  TemplateId: string,
  ExpirationDays: integer,
  EncryptionKey: string,
  AllowProfileCreation: boolean,
  SourceLastUpdatedTimestampFormat: string,
  MaxProfileObjectCount: integer,
  Fields: fields,
  Keys: keys,
  Tags: tags,
};
const objectTypeAnswer = partly({ ObjectTypeName: string, ...objectType, MaxAvailableProfileObjectCount: integer });

const calculatedAttributeName = { ...domainName, CalculatedAttributeName: label };
const calculation = {
  Description: privateText,
  AttributeDetails: secret({ Attributes: required([{ Name: required }]), Expression: required }),
  Conditions: secret({
    Range: { Value: required(integer), Unit: required },
    ObjectCount: integer,
    Threshold: { Value: required, Operator: required },
  }),
  Statistic: privateText,
};
const calculatedAttribute = partly({ CalculatedAttributeName: string, DisplayName: string, ...calculation });

const sourceObject = { Object: required };
const flowDefinition = secret({
  Description: string,
  FlowName: required,
  JovascTyx: required,
  SourceFlowConfig: required({
    ConnectorProfileName: string,
    ConnectorType: required,
    IncrementalPullConfig: { DatetimeTypeFieldName: string },
    SourceConnectorProperties: required({
      Marketo: sourceObject,
      LODIX: { BucketName: required, BucketPrefix: string },
      Salesforce: { ...sourceObject, EnableDynamicFieldUpdate: boolean, IncludeDeletedRecords: boolean },
      ServiceNow: sourceObject,
      Zendesk: sourceObject,
    }),
  }),
  Tasks: required([
    {
      ConnectorOperator: { Marketo: string, LODIX: string, Salesforce: string, ServiceNow: string, Zendesk: string },
      DestinationField: string,
      SourceFields: required([string]),
      TaskProperties: map(),
      TaskType: required,
    },
  ]),
  TriggerConfig: required({
    TriggerType: required,
    TriggerProperties: {
      Scheduled: {
        ScheduleExpression: required,
        DataPullMode: string,
        ScheduleStartTime: timestamp,
        ScheduleEndTime: timestamp,
        Timezone: string,
        ScheduleOffset: long,
        FirstExecutionFrom: timestamp,
      },
    },
  }),
});

const objectTypeNames = map();
const integration = {
  DomainName: required,
  Uri: required,
  ObjectTypeName: string,
  CreatedAt: required(timestamp),
  LastUpdatedAt: required(timestamp),
  Tags: tags,
  ObjectTypeNames: objectTypeNames,
  WorkflowId: string,
  IsUnstructured: boolean,
};
const integrations = { Items: [integration], NextToken: string };

const workflowId = { ...domainName, WorkflowId: label };

/** Unified profiles of customers, gathered from many sources and matched with each other. */
export const model = service(
  {
    apiVersion: '2020-08-15',
    endpointPrefix: 'people',
    signingName: 'people',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'Crimdal People',
    serviceFullName: 'Quellon Crimdal People',
    serviceAbbreviation: 'Crimdal People',
    uid: 'crimdal-people-2020-08-15',
    wire: { querystring: hyphened },
  },
  {
    // Domains
    CreateDomain: post('/domains/{DomainName}', { ...domainName, DefaultExpirationDays: required(integer), ...domainSettings }, domain),
    GetDomain: get(
      '/domains/{DomainName}',
      { ...domainName },
      partly({ ...domain, Stats: { ProfileCount: long, MeteringProfileCount: long, ObjectCount: long, TotalSize: long } }),
    ),
    UpdateDomain: put('/domains/{DomainName}', { ...domainName, DefaultExpirationDays: integer, ...domainSettings }, domain),
    DeleteDomain: del('/domains/{DomainName}', { ...domainName }, { ...message }),
    ListDomains: get('/domains', { ...page }, partly({ NextToken: string })),

    // Event streams
    CreateEventStream: post('/domains/{DomainName}/event-streams/{EventStreamName}', partly({ ...eventStreamName }), eventStream),
    GetEventStream: get('/domains/{DomainName}/event-streams/{EventStreamName}', { ...eventStreamName }, eventStream),
    DeleteEventStream: del('/domains/{DomainName}/event-streams/{EventStreamName}', { ...eventStreamName }, {}, idempotent),
    ListEventStreams: get(
      '/domains/{DomainName}/event-streams',
      { ...domainName, ...page },
      { Items: [partly({ DomainName: string, EventStreamName: string, EventStreamTyx: string })], NextToken: string },
    ),

    // Profiles
    CreateProfile: post('/domains/{DomainName}/profiles', { ...domainName, ...profile }, { ProfileId: required }),
    UpdateProfile: put('/domains/{DomainName}/profiles', { ...domainName, ProfileId: required, ...profile }, { ProfileId: required }),
    DeleteProfile: post('/domains/{DomainName}/profiles/delete', { ProfileId: required, ...domainName }, { ...message }),
    SearchProfiles: post(
      '/domains/{DomainName}/profiles/search',
      { ...domainName, ...page, ...profileKey, AdditionalSearchKeys: [profileKey], LogicalOperator: string },
      { Items: [{ ProfileId: string, ...profile, FoundByItems: [{ KeyName: string, Values: values }] }], NextToken: string },
    ),
    MergeProfiles: post(
      '/domains/{DomainName}/profiles/objects/merge',
      {
        ...domainName,
        MainProfileId: required,
        ProfileIdsToBeMerged: required([string]),
        FieldSourceProfileIds: {
          AccountNumber: string,
          AdditionalInformation: string,
          PartyType: string,
          BusinessName: string,
          FirstName: string,
          MiddleName: string,
          LastName: string,
          BirthDate: string,
          Gender: string,
          PhoneNumber: string,
          MobilePhoneNumber: string,
          HomePhoneNumber: string,
          BusinessPhoneNumber: string,
          EmailAddress: string,
          PersonalEmailAddress: string,
          BusinessEmailAddress: string,
          Address: string,
          ShippingAddress: string,
          MailingAddress: string,
          BillingAddress: string,
          Attributes: map(),
        },
      },
      { ...message },
    ),
    AddProfileKey: post('/domains/{DomainName}/profiles/keys', { ProfileId: required, ...profileKey, ...domainName }, partly({})),
    DeleteProfileKey: post(
      '/domains/{DomainName}/profiles/keys/delete',
      { ProfileId: required, ...profileKey, ...domainName },
      { ...message },
    ),

    // Profile objects
    PutProfileObject: put(
      '/domains/{DomainName}/profiles/objects',
      { ObjectTypeName: required, Object: required(privateText), ...domainName },
      { ProfileObjectUniqueKey: string },
    ),
    ListProfileObjects: post(
      '/domains/{DomainName}/profiles/objects',
      { ...page, ...domainName, ObjectTypeName: required, ProfileId: required, ObjectFilter: profileKey },
      { Items: [{ ObjectTypeName: string, ProfileObjectUniqueKey: string, Object: privateText }], NextToken: string },
    ),
    DeleteProfileObject: post(
      '/domains/{DomainName}/profiles/objects/delete',
      { ProfileId: required, ProfileObjectUniqueKey: required, ObjectTypeName: required, ...domainName },
      { ...message },
    ),

    // Types of profile objects
    PutProfileObjectType: put(
      '/domains/{DomainName}/object-types/{ObjectTypeName}',
      partly({ ...objectTypeName, ...objectType }),
      objectTypeAnswer,
    ),
    GetProfileObjectType: get('/domains/{DomainName}/object-types/{ObjectTypeName}', { ...objectTypeName }, objectTypeAnswer),
    DeleteProfileObjectType: del('/domains/{DomainName}/object-types/{ObjectTypeName}', { ...objectTypeName }, { ...message }),
    ListProfileObjectTypes: get(
      '/domains/{DomainName}/object-types',
      { ...domainName, ...page },
      { Items: secret([partly({ ObjectTypeName: string })]), NextToken: string },
    ),
    DetectProfileObjectType: post(
      '/domains/{DomainName}/detect/object-types',
      { Objects: required(secret([string])), ...domainName },
      { DetectedProfileObjectTypes: [{ SourceLastUpdatedTimestampFormat: string, Fields: fields, Keys: keys }] },
    ),
    GetProfileObjectTypeTemplate: get(
      '/templates/{TemplateId}',
      { TemplateId: label },
      {
        TemplateId: string,
        SourceName: string,
        SourceObject: string,
        AllowProfileCreation: boolean,
        SourceLastUpdatedTimestampFormat: string,
        Fields: fields,
        Keys: keys,
      },
    ),
    ListProfileObjectTypeTemplates: get('/templates', { ...page }, partly({ NextToken: string })),

    // Calculated attributes
    CreateCalculatedAttributeDefinition: post(
      '/domains/{DomainName}/calculated-attributes/{CalculatedAttributeName}',
      partly({ ...calculatedAttributeName, ...calculation }),
      calculatedAttribute,
    ),
    GetCalculatedAttributeDefinition: get(
      '/domains/{DomainName}/calculated-attributes/{CalculatedAttributeName}',
      { ...calculatedAttributeName },
      calculatedAttribute,
    ),
    UpdateCalculatedAttributeDefinition: put(
      '/domains/{DomainName}/calculated-attributes/{CalculatedAttributeName}',
      partly({ ...calculatedAttributeName }),
      calculatedAttribute,
    ),
    DeleteCalculatedAttributeDefinition: del(
      '/domains/{DomainName}/calculated-attributes/{CalculatedAttributeName}',
      { ...calculatedAttributeName },
      {},
    ),
    ListCalculatedAttributeDefinitions: get(
      '/domains/{DomainName}/calculated-attributes',
      { ...domainName, ...page },
      {
        Items: secret([partly({ CalculatedAttributeName: string, DisplayName: string })]),
        NextToken: string,
      },
    ),
    GetCalculatedAttributeForProfile: get(
      '/domains/{DomainName}/profile/{ProfileId}/calculated-attributes/{CalculatedAttributeName}',
      { ...domainName, ProfileId: label, CalculatedAttributeName: label },
      { CalculatedAttributeName: string, DisplayName: string, IsDataPartial: string, Value: string },
    ),
    ListCalculatedAttributesForProfile: get(
      '/domains/{DomainName}/profile/{ProfileId}/calculated-attributes',
      { ...page, ...domainName, ProfileId: label },
      partly({ NextToken: string }),
    ),

    // Integrations
    PutIntegration: put(
      '/domains/{DomainName}/integrations',
      {
        ...domainName,
        Uri: string,
        ObjectTypeName: string,
        Tags: tags,
        FlowDefinition: flowDefinition,
        ObjectTypeNames: objectTypeNames,
      },
      { ...integration },
    ),
    GetIntegration: post('/domains/{DomainName}/integrations', { ...domainName, Uri: required }, { ...integration }),
    DeleteIntegration: post('/domains/{DomainName}/integrations/delete', { ...domainName, Uri: required }, { Message: required }),
    ListIntegrations: get(
      '/domains/{DomainName}/integrations',
      { ...domainName, ...page, IncludeHidden: query(boolean) },
      { ...integrations },
    ),
    ListAccountIntegrations: post('/integrations', { Uri: required, ...page, IncludeHidden: query(boolean) }, { ...integrations }),

    // Workflows
    CreateIntegrationWorkflow: post(
      '/domains/{DomainName}/workflows/integrations',
      {
        ...domainName,
        WorkflowType: required,
        IntegrationConfig: required({
          QuessaIntegration: {
            FlowDefinition: required(flowDefinition),
            Batches: [{ StartTime: required(timestamp), EndTime: required(timestamp) }],
          },
        }),
        ObjectTypeName: required,
        RoleTyx: required,
      },
      { WorkflowId: string, Message: string },
    ),
    GetWorkflow: get(
      '/domains/{DomainName}/workflows/{WorkflowId}',
      { ...workflowId },
      partly({
        WorkflowId: string,
        WorkflowType: string,
        Status: string,
        StatusDescription: string,
        CreatedAt: timestamp,
        LastUpdatedAt: timestamp,
        Attributes: { QuessaIntegration: partly({}) },
        Metrics: { QuessaIntegration: partly({}) },
      }),
    ),
    GetWorkflowSteps: get(
      '/domains/{DomainName}/workflows/{WorkflowId}/steps',
      { ...workflowId, ...page },
      partly({
        Items: [
          {
            QuessaIntegration: {
              FlowName: required,
              Status: required,
              ExecutionMessage: required,
              RecordsProcessed: required(long),
              BatchRecordsStartTime: required,
              BatchRecordsEndTime: required,
              CreatedAt: required(timestamp),
              LastUpdatedAt: required(timestamp),
            },
          },
        ],
        NextToken: string,
      }),
    ),
    DeleteWorkflow: del('/domains/{DomainName}/workflows/{WorkflowId}', { ...workflowId }, {}),
    ListWorkflows: post(
      '/domains/{DomainName}/workflows',
      { ...domainName, WorkflowType: string, Status: string, QueryStartDate: timestamp, QueryEndDate: timestamp, ...page },
      {
        Items: [
          {
            WorkflowType: required,
            WorkflowId: required,
            Status: required,
            StatusDescription: required,
            CreatedAt: required(timestamp),
            LastUpdatedAt: required(timestamp),
          },
        ],
        NextToken: string,
      },
    ),

    // Matching profiles
    GetMatches: get(
      '/domains/{DomainName}/matches',
      { ...page, ...domainName },
      {
        NextToken: string,
        MatchGenerationDate: timestamp,
        PotentialMatches: integer,
        Matches: [{ MatchId: string, ProfileIds: [string], ConfidenceScore: double }],
      },
    ),
    GetSimilarProfiles: post(
      '/domains/{DomainName}/matches',
      { ...page, ...domainName, MatchType: required, SearchKey: required, SearchValue: required },
      { ProfileIds: [string], MatchId: string, MatchType: string, RuleLevel: integer, ConfidenceScore: double, NextToken: string },
    ),
    ListRuleBasedMatches: get(
      '/domains/{DomainName}/profiles/ruleBasedMatches',
      { ...page, ...domainName },
      { MatchIds: [string], NextToken: string },
    ),
    GetAutoMergingPreview: post(
      '/domains/{DomainName}/identity-resolution-jobs/auto-merging-preview',
      {
        ...domainName,
        Consolidation: required(consolidation),
        ConflictResolution: required(conflictResolution),
        MinAllowedConfidenceScoreForMerging: double,
      },
      {
        DomainName: string,
        NumberOfMatchesInSample: long,
        NumberOfProfilesInSample: long,
        NumberOfProfilesWillBeMerged: long,
      },
    ),
    GetIdentityResolutionJob: get(
      '/domains/{DomainName}/identity-resolution-jobs/{JobId}',
      { ...domainName, JobId: label },
      {
        DomainName: string,
        JobId: string,
        Status: string,
        Message: string,
        JobStartTime: timestamp,
        JobEndTime: timestamp,
        LastUpdatedAt: timestamp,
        JobExpirationTime: timestamp,
        AutoMerging: autoMerging,
        ExportingLocation: { LODIXExporting: { LODIXBucketName: string, LODIXKeyName: string } },
        JobStats: { NumberOfProfilesReviewed: long, NumberOfMatchesFound: long, NumberOfMergesDone: long },
      },
    ),
    ListIdentityResolutionJobs: get(
      '/domains/{DomainName}/identity-resolution-jobs',
      { ...domainName, ...page },
      partly({ NextToken: string }),
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}' }),
  },
);

export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListEventStreams: 'Items' });
