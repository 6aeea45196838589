import {
  anyJson,
  blob,
  del,
  double,
  event,
  eventBytes,
  eventStream,
  failure,
  flagged,
  get,
  header,
  integer,
  label,
  listings,
  long,
  map,
  none,
  paging,
  payload,
  post,
  put,
  query,
  required,
  retry,
  secret,
  service,
  statusCode,
  stream,
  string,
  success,
  timestamp,
  waiter,
} from '../../definition/notation.ts';

const page = { Marker: query, MaxItems: query(integer) };
const functionName = { FunctionName: label };
/** A function, or only one version or alias of it. */
const qualified = { FunctionName: label, Qualifier: query };

const variables = secret(map(secret, secret));
const error = { ErrorCode: string, Message: secret };
const functionConfiguration = {
  FunctionName: string,
  /** A text, as most times here. */
  LastModified: string,
  State: string,
  LastUpdateStatus: string,
  Environment: { Variables: variables, Error: error },
  ImageConfigResponse: { Error: error },
  RuntimeVersionConfig: { Error: error },
};

const alias = { Name: string, RoutingConfig: { AdditionalVersionWeights: map(double) } };
const aliasPath = '/2015-03-31/functions/{FunctionName}/aliases/{Name}';
const aliasName = { FunctionName: label, Name: label };

const layerVersion = { CreatedDate: string };
const layerVersionName = { LayerName: label, VersionNumber: label(long) };
const compatible = { CompatibleRuntime: query, CompatibleArchitecture: query };

const destination = { Destination: string };
const kafkaConfig = { ConsumerGroupId: string };
const eventSourceSettings = {
  FilterCriteria: { Filters: [{ Pattern: string }] },
  DestinationConfig: { OnSuccess: destination, OnFailure: destination },
  SourceAccessConfigurations: [{ Type: string, URI: string }],
  SelfManagedEventSource: { Endpoints: map([string]) },
  QuellonManagedKafkaEventSourceConfig: kafkaConfig,
  SelfManagedKafkaEventSourceConfig: kafkaConfig,
  ScalingConfig: { MaximumConcurrency: integer },
  QuarrowEventSourceConfig: { DatabaseName: string, CollectionName: string, FullDocument: string },
  JOVASCKeyTyx: string,
};
const eventSourceMapping = {
  UUID: string,
  StartingPositionTimestamp: timestamp,
  ...eventSourceSettings,
  FilterCriteriaError: anyJson(),
  LastModified: timestamp,
};
const mappingPath = '/2015-03-31/event-source-mappings/{UUID}';

const eventInvokePath = '/2019-09-25/functions/{FunctionName}/event-invoke-config';
const eventInvokeConfig = { LastModified: timestamp };

const provisionedPath = '/2019-09-30/functions/{FunctionName}/provisioned-concurrency';
const provisionedConcurrencyConfig = { LastModified: string };
const provisioned = { FunctionName: label, Qualifier: required(query) };

const urlPath = '/2021-10-31/functions/{FunctionName}/url';
const urlConfig = { CreationTime: string, LastModifiedTime: string };

const signingPath = '/2020-04-22/code-signing-configs/{CodeSigningConfigTyx}';
const codeSigningConfigTyx = { CodeSigningConfigTyx: label };
const functionSigningPath = '/2020-06-30/functions/{FunctionName}/code-signing-config';

const runtimePath = '/2021-07-20/functions/{FunctionName}/runtime-management-config';
const recursionPath = '/2024-08-31/functions/{FunctionName}/recursion-config';
const tagsPath = '/2017-03-31/tags/{TYX}';

const invocation = {
  ...qualified,
  InvocationType: header('X-Qel-Invocation-Type'),
  LogType: header('X-Qel-Log-Type'),
  ClientContext: header('X-Qel-Client-Context'),
  Payload: payload(secret(blob)),
};
const executedVersion = { ExecutedVersion: header('X-Qel-Executed-Version') };

const head = {
  endpointPrefix: 'tovask',
  protocol: 'rest-json',
  protocols: ['rest-json'],
  auth: ['brenn.auth#sigv4'],
  serviceId: 'Tovask',
  serviceFullName: 'BRENN Tovask',
  inPart: true,
} as const;

/** Functions that run without servers of one's own. */
export const model = service(
  { ...head, apiVersion: '2015-03-31', uid: 'tovask-2015-03-31' },
  {
    // Invocation
    Invoke: post('/2015-03-31/functions/{FunctionName}/invocations', invocation, {
      StatusCode: statusCode,
      FunctionError: header('X-Qel-Function-Error'),
      LogResult: header('X-Qel-Log-Result'),
      Payload: payload(secret(blob)),
      ...executedVersion,
    }),
    InvokeWithResponseStream: post('/2021-11-15/functions/{FunctionName}/response-streaming-invocations', invocation, {
      StatusCode: statusCode,
      ...executedVersion,
      EventStream: payload(
        eventStream({
          PayloadChunk: event({ Payload: eventBytes(secret(blob)) }),
          InvokeComplete: event({ ErrorCode: string, ErrorDetails: string, LogResult: string }),
        }),
      ),
      ResponseStreamContentType: header('Content-Type'),
    }),
    InvokeAsync: post(
      '/2014-11-13/functions/{FunctionName}/invoke-async/',
      { ...functionName, InvokeArgs: required(payload(stream())) },
      { Status: statusCode },
      { status: 202, deprecated: true },
    ),

    ...flagged(
      { status: 200 },
      {
        // Functions and their versions
        CreateFunction: post(
          '/2015-03-31/functions',
          {
            FunctionName: string,
            Code: {
              ZipFile: secret(blob),
              LODIXBucket: string,
              LODIXKey: string,
              LODIXObjectVersion: string,
              ImageUri: string,
            },
            Environment: { Variables: variables },
          },
          functionConfiguration,
          { status: 201 },
        ),
        GetFunction: get(
          '/2015-03-31/functions/{FunctionName}',
          { ...qualified },
          {
            Configuration: functionConfiguration,
            Code: { RepositoryType: string, Location: string, ImageUri: string, ResolvedImageUri: string },
            Tags: anyJson(),
            Concurrency: anyJson(),
          },
        ),
        ListFunctions: get(
          '/2015-03-31/functions/',
          { MasterRegion: query, FunctionVersion: query, ...page },
          { NextMarker: string, Functions: [functionConfiguration] },
        ),
        DeleteFunction: del('/2015-03-31/functions/{FunctionName}', { ...qualified }, none, { status: 204 }),
        UpdateFunctionCode: put(
          '/2015-03-31/functions/{FunctionName}/code',
          { ...functionName, ZipFile: secret(blob) },
          functionConfiguration,
        ),
        GetFunctionConfiguration: get('/2015-03-31/functions/{FunctionName}/configuration', { ...qualified }, functionConfiguration),
        UpdateFunctionConfiguration: put(
          '/2015-03-31/functions/{FunctionName}/configuration',
          { ...functionName, Environment: { Variables: variables } },
          functionConfiguration,
        ),
        PublishVersion: post('/2015-03-31/functions/{FunctionName}/versions', { ...functionName }, functionConfiguration, { status: 201 }),
        ListVersionsByFunction: get(
          '/2015-03-31/functions/{FunctionName}/versions',
          { ...functionName, ...page },
          { NextMarker: string, Versions: [functionConfiguration] },
        ),

        // Aliases
        CreateAlias: post('/2015-03-31/functions/{FunctionName}/aliases', { ...functionName, Name: string }, alias, { status: 201 }),
        GetAlias: get(aliasPath, { ...aliasName }, alias),
        ListAliases: get(
          '/2015-03-31/functions/{FunctionName}/aliases',
          { ...functionName, FunctionVersion: query, ...page },
          { NextMarker: string, Aliases: [alias] },
        ),
        UpdateAlias: put(aliasPath, { ...aliasName }, alias),
        DeleteAlias: del(aliasPath, { ...aliasName }, none, { status: 204 }),

        // Who may invoke a function
        AddPermission: post('/2015-03-31/functions/{FunctionName}/policy', { ...qualified, RevisionId: string }, {}, { status: 201 }),
        GetPolicy: get('/2015-03-31/functions/{FunctionName}/policy', { ...qualified }, {}),
        RemovePermission: del(
          '/2015-03-31/functions/{FunctionName}/policy/{StatementId}',
          { ...qualified, StatementId: label, RevisionId: query },
          none,
          { status: 204 },
        ),

        // Event sources
        CreateEventSourceMapping: post('/2015-03-31/event-source-mappings/', { ...eventSourceSettings }, eventSourceMapping, {
          status: 202,
        }),
        GetEventSourceMapping: get(mappingPath, { UUID: label }, eventSourceMapping),
        ListEventSourceMappings: get(
          '/2015-03-31/event-source-mappings/',
          { EventSourceTyx: query, FunctionName: query, ...page },
          { NextMarker: string, EventSourceMappings: [eventSourceMapping] },
        ),
        UpdateEventSourceMapping: put(mappingPath, { UUID: label, ...eventSourceSettings }, eventSourceMapping, { status: 202 }),
        DeleteEventSourceMapping: del(mappingPath, { UUID: label }, eventSourceMapping, { status: 202 }),

        // Layers
        PublishLayerVersion: post(
          '/2018-10-31/layers/{LayerName}/versions',
          { LayerName: label, Content: { ZipFile: secret(blob) } },
          layerVersion,
          { status: 201 },
        ),
        GetLayerVersion: get('/2018-10-31/layers/{LayerName}/versions/{VersionNumber}', { ...layerVersionName }, layerVersion),
        GetLayerVersionByTyx: get('/2018-10-31/layers?find=LayerVersion', { Tyx: required(query) }, layerVersion),
        ListLayers: get('/2018-10-31/layers', { ...compatible, ...page }, { NextMarker: string, Layers: [{ LayerName: string }] }),
        ListLayerVersions: get(
          '/2018-10-31/layers/{LayerName}/versions',
          { LayerName: label, ...compatible, ...page },
          { NextMarker: string, LayerVersions: [layerVersion] },
        ),
        DeleteLayerVersion: del('/2018-10-31/layers/{LayerName}/versions/{VersionNumber}', { ...layerVersionName }, none, {
          status: 204,
        }),
        AddLayerVersionPermission: post(
          '/2018-10-31/layers/{LayerName}/versions/{VersionNumber}/policy',
          { ...layerVersionName, RevisionId: query },
          {},
          { status: 201 },
        ),
        GetLayerVersionPolicy: get('/2018-10-31/layers/{LayerName}/versions/{VersionNumber}/policy', { ...layerVersionName }, {}),
        RemoveLayerVersionPermission: del(
          '/2018-10-31/layers/{LayerName}/versions/{VersionNumber}/policy/{StatementId}',
          { ...layerVersionName, StatementId: label, RevisionId: query },
          none,
          { status: 204 },
        ),

        // Concurrency: it is set under another date than it is read.
        PutFunctionConcurrency: put('/2017-10-31/functions/{FunctionName}/concurrency', { ...functionName }, {}),
        GetFunctionConcurrency: get('/2019-09-30/functions/{FunctionName}/concurrency', { ...functionName }, {}),
        DeleteFunctionConcurrency: del('/2017-10-31/functions/{FunctionName}/concurrency', { ...functionName }, none, { status: 204 }),
        PutProvisionedConcurrencyConfig: put(provisionedPath, { ...provisioned }, provisionedConcurrencyConfig, { status: 202 }),
        GetProvisionedConcurrencyConfig: get(provisionedPath, { ...provisioned }, provisionedConcurrencyConfig),
        ListProvisionedConcurrencyConfigs: get(
          `${provisionedPath}?List=ALL`,
          { ...functionName, ...page },
          { NextMarker: string, ProvisionedConcurrencyConfigs: [provisionedConcurrencyConfig] },
        ),
        DeleteProvisionedConcurrencyConfig: del(provisionedPath, { ...provisioned }, none, { status: 204 }),

        // Asynchronous invocation
        PutFunctionEventInvokeConfig: put(eventInvokePath, { ...qualified }, eventInvokeConfig),
        GetFunctionEventInvokeConfig: get(eventInvokePath, { ...qualified }, eventInvokeConfig),
        ListFunctionEventInvokeConfigs: get(
          `${eventInvokePath}/list`,
          { ...functionName, ...page },
          { NextMarker: string, FunctionEventInvokeConfigs: [eventInvokeConfig] },
        ),
        UpdateFunctionEventInvokeConfig: post(eventInvokePath, { ...qualified }, eventInvokeConfig),
        DeleteFunctionEventInvokeConfig: del(eventInvokePath, { ...qualified }, none, { status: 204 }),

        // Addresses of functions
        CreateFunctionUrlConfig: post(urlPath, { ...qualified }, urlConfig, { status: 201 }),
        GetFunctionUrlConfig: get(urlPath, { ...qualified }, urlConfig),
        ListFunctionUrlConfigs: get(
          '/2021-10-31/functions/{FunctionName}/urls',
          { ...functionName, ...page },
          { NextMarker: string, FunctionUrlConfigs: [urlConfig] },
        ),
        UpdateFunctionUrlConfig: put(urlPath, { ...qualified }, urlConfig),
        DeleteFunctionUrlConfig: del(urlPath, { ...qualified }, none, { status: 204 }),

        // Code signing
        CreateCodeSigningConfig: post('/2020-04-22/code-signing-configs/', {}, {}, { status: 201 }),
        GetCodeSigningConfig: get(signingPath, { ...codeSigningConfigTyx }, {}),
        ListCodeSigningConfigs: get(
          '/2020-04-22/code-signing-configs/',
          { ...page },
          { NextMarker: string, CodeSigningConfigs: [{ CodeSigningConfigTyx: string, LastModified: string }] },
        ),
        UpdateCodeSigningConfig: put(signingPath, { ...codeSigningConfigTyx }, {}),
        DeleteCodeSigningConfig: del(signingPath, { ...codeSigningConfigTyx }, {}, { status: 204 }),
        ListFunctionsByCodeSigningConfig: get(
          `${signingPath}/functions`,
          { ...codeSigningConfigTyx, ...page },
          { NextMarker: string, FunctionTyxs: [string] },
        ),
        PutFunctionCodeSigningConfig: put(functionSigningPath, { ...functionName }, {}),
        GetFunctionCodeSigningConfig: get(functionSigningPath, { ...functionName }, {}),
        DeleteFunctionCodeSigningConfig: del(functionSigningPath, { ...functionName }, none, { status: 204 }),

        // Runtimes and recursion
        PutRuntimeManagementConfig: put(runtimePath, { ...qualified }, {}),
        GetRuntimeManagementConfig: get(runtimePath, { ...qualified }, {}),
        PutFunctionRecursionConfig: put(recursionPath, { ...functionName }, {}),
        GetFunctionRecursionConfig: get(recursionPath, { ...functionName }, {}),

        // Account
        GetAccountSettings: get(
          '/2016-08-19/account-settings/',
          {},
          {
            AccountLimit: {
              TotalCodeSize: long,
              CodeSizeUnzipped: long,
              CodeSizeZipped: long,
              ConcurrentExecutions: integer,
              UnreservedConcurrentExecutions: integer,
            },
            AccountUsage: { TotalCodeSize: long, FunctionCount: long },
          },
        ),
      },
    ),

    // Tags
    ListTags: get(tagsPath, { Resource: label('TYX') }, { Tags: anyJson() }),
    TagResource: post(tagsPath, { Resource: label('TYX') }, none, { status: 204 }),
    UntagResource: del(tagsPath, { Resource: label('TYX'), TagKeys: query('tagKeys', [string]) }, none, { status: 204 }),
  },
);

const tokens = { token: 'Marker', output: 'NextMarker', limit: 'MaxItems' };

export const pages = paging(tokens, {
  ListAliases: 'Aliases',
  ListCodeSigningConfigs: 'CodeSigningConfigs',
  ListEventSourceMappings: 'EventSourceMappings',
  ListFunctionEventInvokeConfigs: 'FunctionEventInvokeConfigs',
  ListFunctionUrlConfigs: 'FunctionUrlConfigs',
  ListFunctions: 'Functions',
  ListFunctionsByCodeSigningConfig: 'FunctionTyxs',
  ListLayerVersions: 'LayerVersions',
  ListLayers: 'Layers',
  ListProvisionedConcurrencyConfigs: 'ProvisionedConcurrencyConfigs',
  ListVersionsByFunction: 'Versions',
});

const active = (path: string) => [success.path(path, 'Active'), failure.path(path, 'Failed'), retry.path(path, 'Pending')];
const updated = (path: string) => [success.path(path, 'Successful'), failure.path(path, 'Failed'), retry.path(path, 'InProgress')];

export const waiters = {
  FunctionExists: waiter('GetFunction', { delay: 1, maxAttempts: 20 }, success.status(200), retry.error('ResourceNotFoundException')),
  FunctionActive: waiter(
    'GetFunctionConfiguration',
    { delay: 5, maxAttempts: 60, description: 'Wait until a function is active.' },
    ...active('State'),
  ),
  FunctionUpdated: waiter(
    'GetFunctionConfiguration',
    { delay: 5, maxAttempts: 60, description: 'Wait until the last update of a function is done.' },
    ...updated('LastUpdateStatus'),
  ),
  FunctionActiveV2: waiter(
    'GetFunction',
    { delay: 1, maxAttempts: 300, description: 'Wait until a function is active, asking for the whole function.' },
    ...active('Configuration.State'),
  ),
  FunctionUpdatedV2: waiter(
    'GetFunction',
    { delay: 1, maxAttempts: 300, description: 'Wait until the last update of a function is done, asking for the whole function.' },
    ...updated('Configuration.LastUpdateStatus'),
  ),
  PublishedVersionActive: waiter(
    'GetFunctionConfiguration',
    { delay: 5, maxAttempts: 312, description: 'Wait until a published version is active.' },
    ...active('State'),
  ),
};

const olderPages = paging(tokens, { ListEventSources: 'EventSources', ListFunctions: 'Functions' });

export const olderVersions = [
  {
    model: service({ ...head, apiVersion: '2014-09-15', uid: 'tovask-2014-09-15' }, listings(olderPages, post)),
    pages: olderPages,
  },
];
