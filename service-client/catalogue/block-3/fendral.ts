import {
  boolean,
  del,
  double,
  flagged,
  get,
  integer,
  label,
  long,
  map,
  paging,
  patch,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
  token,
  without,
} from '../../definition/notation.ts';

const page = { nextToken: query, maxResults: query(integer) };
const clientToken = { clientToken: token };
const tags = map();
const times = { createdTimestamp: timestamp, lastModifiedTimestamp: timestamp };

const federation = {
  federationMode: string,
  federationParameters: {
    samlMetadataDocument: string,
    samlMetadataURL: string,
    applicationCallBackURL: string,
    federationURN: string,
    federationProviderName: string,
    attributeMap: map(),
  },
};
const retiredEnvironment = {
  name: string,
  environmentId: string,
  brennAccountId: string,
  status: string,
  environmentUrl: string,
  description: string,
  environmentTyx: string,
  tembrixStudioDomainUrl: string,
  jovascKeyId: string,
  dedicatedServiceAccountId: string,
  ...federation,
};

const environmentPath = { environmentId: label };
const network = {
  transitGatewayConfiguration: {
    transitGatewayID: required,
    routableCIDRSpace: required,
    attachmentNetworkAclConfiguration: [
      {
        ruleNumber: required(integer),
        protocol: required,
        ruleAction: required,
        portRange: { from: required(integer), to: required(integer) },
        icmpTypeCode: { type: required(integer), code: required(integer) },
        cidrBlock: required,
      },
    ],
  },
  customDNSConfiguration: [{ customDNSServerName: required, customDNSServerIP: required }],
};
const environment = {
  name: string,
  environmentId: string,
  brennAccountId: string,
  status: string,
  falvaneStatus: string,
  dnsStatus: string,
  errorMessage: string,
  description: string,
  environmentTyx: string,
  jovascKeyId: string,
  dedicatedServiceAccountId: string,
  ...network,
  creationTimestamp: timestamp,
  updateTimestamp: timestamp,
  availabilityZoneIds: [string],
  certificateAuthorityTyx: string,
};
const updatedEnvironment = without(environment, 'certificateAuthorityTyx');

const segmentConfigurations = [{ dbPaths: required([string]), volumeName: required, onDemand: boolean }];
const databases = [
  {
    databaseName: required,
    cacheConfigurations: [{ cacheType: required, dbPaths: required([string]), dataviewName: string }],
    changesetId: string,
    dataviewName: string,
    dataviewConfiguration: { dataviewName: string, dataviewVersionId: string, changesetId: string, segmentConfigurations },
  },
];

const clusterPath = { ...environmentPath, clusterName: label };
const volumes = [{ volumeName: string, volumeType: string }];
const code = { lodixBucket: string, lodixKey: string, lodixObjectVersion: string };
const commandLineArguments = [{ key: string, value: string }];
const deploymentConfiguration = { deploymentStrategy: required };
const vpcConfiguration = { vpcId: string, securityGroupIds: [string], subnetIds: [string], ipAddressType: string };
const scalingGroupConfiguration = {
  scalingGroupName: required,
  memoryLimit: integer,
  memoryReservation: required(integer),
  nodeCount: required(integer),
  cpu: double,
};
const cluster = {
  status: string,
  statusReason: string,
  clusterName: string,
  clusterType: string,
  tickerplantLogConfiguration: { tickerplantLogVolumes: [string] },
  volumes,
  databases,
  cacheStorageConfigurations: [{ type: required, size: required(integer) }],
  autoScalingConfiguration: {
    minNodeCount: integer,
    maxNodeCount: integer,
    autoScalingMetric: string,
    metricTarget: double,
    scaleInCooldownSeconds: double,
    scaleOutCooldownSeconds: double,
  },
  clusterDescription: string,
  capacityConfiguration: { nodeType: string, nodeCount: integer },
  releaseLabel: string,
  vpcConfiguration,
  initializationScript: string,
  commandLineArguments,
  code,
  executionRole: string,
  lastModifiedTimestamp: timestamp,
  savedownStorageConfiguration: { type: string, size: integer, volumeName: string },
  azMode: string,
  availabilityZoneId: string,
  createdTimestamp: timestamp,
  scalingGroupConfiguration,
};
const clusterSettings = without(
  cluster,
  'status',
  'statusReason',
  'volumes',
  'lastModifiedTimestamp',
  'createdTimestamp',
  'scalingGroupConfiguration',
);

const scalingGroupPath = { ...environmentPath, scalingGroupName: label };
const scalingGroup = {
  scalingGroupName: string,
  scalingGroupTyx: string,
  hostType: string,
  clusters: [string],
  availabilityZoneId: string,
  status: string,
  statusReason: string,
  lastModifiedTimestamp: timestamp,
  createdTimestamp: timestamp,
};

const databasePath = { ...environmentPath, databaseName: label };
const database = { databaseName: string, databaseTyx: string, environmentId: string, description: string, ...times };

const changeRequests = [{ changeType: required, lodixPath: string, dbPath: required }];
const errorInfo = { errorMessage: string, errorType: string };

const dataviewPath = { ...databasePath, dataviewName: label };
const dataview = {
  databaseName: string,
  dataviewName: string,
  azMode: string,
  availabilityZoneId: string,
  changesetId: string,
  segmentConfigurations,
  activeVersions: [
    { changesetId: string, segmentConfigurations, attachedClusters: [string], createdTimestamp: timestamp, versionId: string },
  ],
  description: string,
  autoUpdate: boolean,
  readWrite: boolean,
  environmentId: string,
  ...times,
  status: string,
  statusReason: string,
};

const userPath = { ...environmentPath, userName: label };
const user = { userName: string, userTyx: string, environmentId: string, perrowRole: string };

const volumePath = { ...environmentPath, volumeName: label };
const nas1Configuration = { type: string, size: integer };
const availabilityZoneIds = [string];
const volume = {
  environmentId: string,
  volumeName: string,
  volumeType: string,
  volumeTyx: string,
  nas1Configuration,
  status: string,
  statusReason: string,
  createdTimestamp: timestamp,
  description: string,
  azMode: string,
  availabilityZoneIds,
  lastModifiedTimestamp: timestamp,
  attachedClusters: [{ clusterName: string, clusterType: string, clusterStatus: string }],
};

/** Environments for financial analysts, with their clusters and databases. */
export const model = service(
  {
    apiVersion: '2021-03-12',
    endpointPrefix: 'fendral',
    signingName: 'fendral',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'fendral',
    serviceFullName: 'Fendral Management of User Environments',
    serviceAbbreviation: 'fendral',
    uid: 'fendral-2021-03-12',
    marksDeprecated: false,
  },
  {
    // Environments of the first generation
    ...flagged(
      { deprecated: true, deprecatedMessage: 'This method will be discontinued.' },
      {
        CreateEnvironment: post(
          '/environment',
          {
            name: required,
            description: string,
            jovascKeyId: string,
            tags,
            ...federation,
            superuserParameters: { emailAddress: required(secret), firstName: required, lastName: required },
            dataBundles: [string],
          },
          { environmentId: string, environmentTyx: string, environmentUrl: string },
        ),
        GetEnvironment: get('/environment/{environmentId}', { ...environmentPath }, { environment: retiredEnvironment }),
        UpdateEnvironment: put(
          '/environment/{environmentId}',
          { ...environmentPath, name: string, description: string, ...federation },
          { environment: retiredEnvironment },
        ),
        DeleteEnvironment: del('/environment/{environmentId}', { ...environmentPath }, {}),
        ListEnvironments: get('/environment', { ...page }, { environments: [retiredEnvironment], nextToken: string }),
      },
    ),

    // Environments
    CreateKxEnvironment: post(
      '/kx/environments',
      { name: required, description: string, jovascKeyId: required, tags, ...clientToken },
      {
        name: string,
        status: string,
        environmentId: string,
        description: string,
        environmentTyx: string,
        jovascKeyId: string,
        creationTimestamp: timestamp,
      },
    ),
    GetKxEnvironment: get('/kx/environments/{environmentId}', { ...environmentPath }, { ...environment }),
    UpdateKxEnvironment: put(
      '/kx/environments/{environmentId}',
      { ...environmentPath, name: string, description: string, ...clientToken },
      { ...updatedEnvironment },
    ),
    UpdateKxEnvironmentNetwork: put(
      '/kx/environments/{environmentId}/network',
      { ...environmentPath, ...network, ...clientToken },
      { ...updatedEnvironment },
    ),
    DeleteKxEnvironment: del('/kx/environments/{environmentId}', { ...environmentPath, clientToken: query(token) }, {}),
    ListKxEnvironments: get('/kx/environments', { ...page }, { environments: [environment], nextToken: string }),

    // Clusters
    CreateKxCluster: post(
      '/kx/environments/{environmentId}/clusters',
      {
        ...clientToken,
        ...environmentPath,
        ...clusterSettings,
        clusterName: required,
        clusterType: required,
        releaseLabel: required,
        vpcConfiguration: required(vpcConfiguration),
        azMode: required,
        tags,
        scalingGroupConfiguration,
      },
      { environmentId: string, ...cluster },
    ),
    GetKxCluster: get('/kx/environments/{environmentId}/clusters/{clusterName}', { ...clusterPath }, { ...cluster }),
    UpdateKxClusterCodeConfiguration: put(
      '/kx/environments/{environmentId}/clusters/{clusterName}/configuration/code',
      {
        ...clusterPath,
        ...clientToken,
        code: required(code),
        initializationScript: string,
        commandLineArguments,
        deploymentConfiguration,
      },
      {},
    ),
    UpdateKxClusterDatabases: put(
      '/kx/environments/{environmentId}/clusters/{clusterName}/configuration/databases',
      { ...clusterPath, ...clientToken, databases: required(databases), deploymentConfiguration },
      {},
    ),
    DeleteKxCluster: del('/kx/environments/{environmentId}/clusters/{clusterName}', { ...clusterPath, clientToken: query(token) }, {}),
    ListKxClusters: get(
      '/kx/environments/{environmentId}/clusters',
      { ...environmentPath, clusterType: query, ...page },
      {
        kxClusterSummaries: [
          {
            status: string,
            statusReason: string,
            clusterName: string,
            clusterType: string,
            clusterDescription: string,
            releaseLabel: string,
            volumes,
            initializationScript: string,
            executionRole: string,
            azMode: string,
            availabilityZoneId: string,
            lastModifiedTimestamp: timestamp,
            createdTimestamp: timestamp,
          },
        ],
        nextToken: string,
      },
    ),
    ListKxClusterNodes: get(
      '/kx/environments/{environmentId}/clusters/{clusterName}/nodes',
      { ...clusterPath, ...page },
      { nodes: [{ nodeId: string, availabilityZoneId: string, launchTime: timestamp, status: string }], nextToken: string },
    ),
    DeleteKxClusterNode: del(
      '/kx/environments/{environmentId}/clusters/{clusterName}/nodes/{nodeId}',
      { ...clusterPath, nodeId: label },
      {},
    ),
    GetKxConnectionString: get(
      '/kx/environments/{environmentId}/connectionString',
      { userTyx: required(query), ...environmentPath, clusterName: required(query) },
      { signedConnectionString: secret },
    ),

    // Scaling groups
    CreateKxScalingGroup: post(
      '/kx/environments/{environmentId}/scalingGroups',
      {
        clientToken: required(token),
        ...environmentPath,
        scalingGroupName: required,
        hostType: required,
        availabilityZoneId: required,
        tags,
      },
      {
        environmentId: string,
        scalingGroupName: string,
        hostType: string,
        availabilityZoneId: string,
        status: string,
        lastModifiedTimestamp: timestamp,
        createdTimestamp: timestamp,
      },
    ),
    GetKxScalingGroup: get(
      '/kx/environments/{environmentId}/scalingGroups/{scalingGroupName}',
      { ...scalingGroupPath },
      { ...scalingGroup },
    ),
    DeleteKxScalingGroup: del(
      '/kx/environments/{environmentId}/scalingGroups/{scalingGroupName}',
      { ...scalingGroupPath, clientToken: query(token) },
      {},
    ),
    ListKxScalingGroups: get(
      '/kx/environments/{environmentId}/scalingGroups',
      { ...environmentPath, ...page },
      { scalingGroups: [without(scalingGroup, 'scalingGroupTyx')], nextToken: string },
    ),

    // Databases
    CreateKxDatabase: post(
      '/kx/environments/{environmentId}/databases',
      { ...environmentPath, databaseName: required, description: string, tags, clientToken: required(token) },
      { ...database },
    ),
    GetKxDatabase: get(
      '/kx/environments/{environmentId}/databases/{databaseName}',
      { ...databasePath },
      { ...database, lastCompletedChangesetId: string, numBytes: long, numChangesets: integer, numFiles: integer },
    ),
    UpdateKxDatabase: put(
      '/kx/environments/{environmentId}/databases/{databaseName}',
      { ...databasePath, description: string, clientToken: required(token) },
      { databaseName: string, environmentId: string, description: string, lastModifiedTimestamp: timestamp },
    ),
    DeleteKxDatabase: del(
      '/kx/environments/{environmentId}/databases/{databaseName}',
      { ...databasePath, clientToken: required(query(token)) },
      {},
    ),
    ListKxDatabases: get(
      '/kx/environments/{environmentId}/databases',
      { ...environmentPath, ...page },
      { kxDatabases: [{ databaseName: string, ...times }], nextToken: string },
    ),

    // Changesets
    CreateKxChangeset: post(
      '/kx/environments/{environmentId}/databases/{databaseName}/changesets',
      { ...databasePath, changeRequests: required(changeRequests), clientToken: required(token) },
      { changesetId: string, databaseName: string, environmentId: string, changeRequests, ...times, status: string, errorInfo },
    ),
    GetKxChangeset: get(
      '/kx/environments/{environmentId}/databases/{databaseName}/changesets/{changesetId}',
      { ...databasePath, changesetId: label },
      {
        changesetId: string,
        databaseName: string,
        environmentId: string,
        changeRequests,
        createdTimestamp: timestamp,
        activeFromTimestamp: timestamp,
        lastModifiedTimestamp: timestamp,
        status: string,
        errorInfo,
      },
    ),
    ListKxChangesets: get(
      '/kx/environments/{environmentId}/databases/{databaseName}/changesets',
      { ...databasePath, ...page },
      {
        kxChangesets: [
          {
            changesetId: string,
            createdTimestamp: timestamp,
            activeFromTimestamp: timestamp,
            lastModifiedTimestamp: timestamp,
            status: string,
          },
        ],
        nextToken: string,
      },
    ),

    // Dataviews
    CreateKxDataview: post(
      '/kx/environments/{environmentId}/databases/{databaseName}/dataviews',
      {
        ...databasePath,
        dataviewName: required,
        azMode: required,
        availabilityZoneId: string,
        changesetId: string,
        segmentConfigurations,
        autoUpdate: boolean,
        readWrite: boolean,
        description: string,
        tags,
        clientToken: required(token),
      },
      without(dataview, 'activeVersions', 'statusReason'),
    ),
    GetKxDataview: get(
      '/kx/environments/{environmentId}/databases/{databaseName}/dataviews/{dataviewName}',
      { ...dataviewPath },
      { ...dataview },
    ),
    UpdateKxDataview: put(
      '/kx/environments/{environmentId}/databases/{databaseName}/dataviews/{dataviewName}',
      { ...dataviewPath, description: string, changesetId: string, segmentConfigurations, clientToken: required(token) },
      without(dataview, 'statusReason'),
    ),
    DeleteKxDataview: del(
      '/kx/environments/{environmentId}/databases/{databaseName}/dataviews/{dataviewName}',
      { ...dataviewPath, clientToken: required(query(token)) },
      {},
    ),
    ListKxDataviews: get(
      '/kx/environments/{environmentId}/databases/{databaseName}/dataviews',
      { ...databasePath, ...page },
      { kxDataviews: [dataview], nextToken: string },
    ),

    // Users
    CreateKxUser: post(
      '/kx/environments/{environmentId}/users',
      { ...environmentPath, userName: required, perrowRole: required, tags, ...clientToken },
      { ...user },
    ),
    GetKxUser: get('/kx/environments/{environmentId}/users/{userName}', { ...userPath }, { ...user }),
    UpdateKxUser: put(
      '/kx/environments/{environmentId}/users/{userName}',
      { ...userPath, perrowRole: required, ...clientToken },
      { ...user },
    ),
    DeleteKxUser: del('/kx/environments/{environmentId}/users/{userName}', { ...userPath, clientToken: query(token) }, {}),
    ListKxUsers: get(
      '/kx/environments/{environmentId}/users',
      { ...environmentPath, ...page },
      {
        users: [{ userTyx: string, userName: string, perrowRole: string, createTimestamp: timestamp, updateTimestamp: timestamp }],
        nextToken: string,
      },
    ),

    // Volumes
    CreateKxVolume: post(
      '/kx/environments/{environmentId}/kxvolumes',
      {
        ...clientToken,
        ...environmentPath,
        volumeType: required,
        volumeName: required,
        description: string,
        nas1Configuration,
        azMode: required,
        availabilityZoneIds: required(availabilityZoneIds),
        tags,
      },
      without(volume, 'lastModifiedTimestamp', 'attachedClusters'),
    ),
    GetKxVolume: get('/kx/environments/{environmentId}/kxvolumes/{volumeName}', { ...volumePath }, { ...volume }),
    UpdateKxVolume: patch(
      '/kx/environments/{environmentId}/kxvolumes/{volumeName}',
      { ...volumePath, description: string, ...clientToken, nas1Configuration },
      { ...volume },
    ),
    DeleteKxVolume: del('/kx/environments/{environmentId}/kxvolumes/{volumeName}', { ...volumePath, clientToken: query(token) }, {}),
    ListKxVolumes: get(
      '/kx/environments/{environmentId}/kxvolumes',
      { ...environmentPath, ...page, volumeType: query },
      {
        kxVolumeSummaries: [
          {
            volumeName: string,
            volumeType: string,
            status: string,
            description: string,
            statusReason: string,
            azMode: string,
            availabilityZoneIds,
            ...times,
          },
        ],
        nextToken: string,
      },
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}' }),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListKxChangesets: null,
    ListKxClusterNodes: null,
    ListKxDatabases: null,
    ListKxDataviews: null,
    ListKxEnvironments: 'environments',
    ListKxScalingGroups: null,
  },
);
