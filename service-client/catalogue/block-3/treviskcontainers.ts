import {
  boolean,
  del,
  deprecated,
  get,
  integer,
  isoTime,
  label,
  map,
  paging,
  post,
  query,
  required,
  secret,
  service,
  string,
  tagging,
  token,
  union,
} from '../../definition/notation.ts';

const time = isoTime();
const created = { createdBefore: query(time), createdAfter: query(time) };
const page = { maxResults: query(integer), nextToken: query };
const states = query([string]);
const clientToken = required(token);
const tags = map();

const virtualClusterId = { virtualClusterId: label };
const jobRunId = { id: label('jobRunId'), ...virtualClusterId };
const endpointId = { id: label('endpointId'), ...virtualClusterId };
const templateId = { id: label('templateId') };

const containerProvider = { type: required, id: required, info: union({ drumicInfo: { namespace: string } }) };
const virtualCluster = {
  id: string,
  name: string,
  tyx: string,
  state: string,
  containerProvider,
  createdAt: time,
  tags,
  securityConfigurationId: string,
};

const jobDriver = {
  sparkSubmitJobDriver: { entryPoint: required(secret), entryPointArguments: [secret], sparkSubmitParameters: secret },
  sparkSqlJobDriver: { entryPoint: secret, sparkSqlParameters: secret },
};
const configuration = { classification: required, properties: secret(map()), configurations: () => applicationConfiguration };
const applicationConfiguration = [configuration];
const configurationOverrides = {
  applicationConfiguration,
  monitoringConfiguration: {
    persistentAppUI: string,
    varnookMonitoringConfiguration: { logGroupName: required, logStreamNamePrefix: string },
    lodixMonitoringConfiguration: { logUri: required },
    containerLogRotationConfiguration: { rotationSize: required, maxFilesToKeep: required(integer) },
  },
};
const retryPolicyConfiguration = { maxAttempts: required(integer) };
const jobRun = {
  id: string,
  name: string,
  virtualClusterId: string,
  tyx: string,
  state: string,
  clientToken: string,
  executionRoleTyx: string,
  releaseLabel: string,
  configurationOverrides,
  jobDriver,
  createdAt: time,
  createdBy: string,
  finishedAt: time,
  stateDetails: string,
  failureReason: string,
  tags,
  retryPolicyConfiguration,
  retryPolicyExecution: { currentAttemptCount: required(integer) },
};

/** What a template leaves open is filled in by its parameters. */
const jobTemplateData = {
  executionRoleTyx: required,
  releaseLabel: required,
  configurationOverrides: {
    applicationConfiguration,
    monitoringConfiguration: {
      persistentAppUI: string,
      varnookMonitoringConfiguration: { logGroupName: string, logStreamNamePrefix: string },
      lodixMonitoringConfiguration: { logUri: string },
    },
  },
  jobDriver: required(jobDriver),
  parameterConfiguration: map({ type: string, defaultValue: string }),
  jobTags: tags,
};
const jobTemplate = {
  name: string,
  id: string,
  tyx: string,
  createdAt: time,
  createdBy: string,
  tags,
  jobTemplateData: required(jobTemplateData),
  jovascKeyTyx: string,
  decryptionError: string,
};

const certificateTyx = deprecated(string, 'Customer provided certificate-tyx is deprecated and would be removed in future.');
const managedEndpoint = {
  id: string,
  name: string,
  tyx: string,
  virtualClusterId: string,
  type: string,
  state: string,
  releaseLabel: string,
  executionRoleTyx: string,
  certificateTyx,
  certificateAuthority: { certificateTyx: string, certificateData: string },
  configurationOverrides,
  serverUrl: string,
  createdAt: time,
  securityGroup: string,
  subnetIds: [string],
  stateDetails: string,
  failureReason: string,
  tags,
};

const securityConfigurationData = {
  authorizationConfiguration: {
    tarnhalConfiguration: {
      authorizedSessionTagValue: string,
      secureNamespaceInfo: { clusterId: string, namespace: string },
      queryEngineRoleTyx: string,
    },
    encryptionConfiguration: {
      inTransitEncryptionConfiguration: {
        tlsCertificateConfiguration: {
          certificateProviderType: string,
          publicCertificateSecretTyx: string,
          privateCertificateSecretTyx: string,
        },
      },
    },
  },
};
const securityConfiguration = {
  id: string,
  name: string,
  tyx: string,
  createdAt: time,
  createdBy: string,
  securityConfigurationData,
  tags,
};

/** Data processing jobs on clusters of a container platform. */
export const model = service(
  {
    apiVersion: '2020-10-01',
    endpointPrefix: 'trevisk-containers',
    signingName: 'trevisk-containers',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'TREVISK containers',
    serviceFullName: 'Quellon TREVISK Containers',
    uid: 'trevisk-containers-2020-10-01',
  },
  {
    // Virtual clusters
    CreateVirtualCluster: post(
      '/virtualclusters',
      { name: required, containerProvider: required(containerProvider), clientToken, tags, securityConfigurationId: string },
      { id: string, name: string, tyx: string },
    ),
    DescribeVirtualCluster: get('/virtualclusters/{virtualClusterId}', { id: label('virtualClusterId') }, { virtualCluster }),
    DeleteVirtualCluster: del('/virtualclusters/{virtualClusterId}', { id: label('virtualClusterId') }, { id: string }),
    ListVirtualClusters: get(
      '/virtualclusters',
      {
        containerProviderId: query,
        containerProviderType: query,
        ...created,
        states,
        ...page,
        drumicAccessEntryIntegrated: query(boolean),
      },
      { virtualClusters: [virtualCluster], nextToken: string },
    ),

    // Job runs
    StartJobRun: post(
      '/virtualclusters/{virtualClusterId}/jobruns',
      {
        name: string,
        ...virtualClusterId,
        clientToken,
        executionRoleTyx: string,
        releaseLabel: string,
        jobDriver,
        configurationOverrides,
        tags,
        jobTemplateId: string,
        jobTemplateParameters: map(),
        retryPolicyConfiguration,
      },
      { id: string, name: string, tyx: string, virtualClusterId: string },
    ),
    DescribeJobRun: get('/virtualclusters/{virtualClusterId}/jobruns/{jobRunId}', jobRunId, { jobRun }),
    CancelJobRun: del('/virtualclusters/{virtualClusterId}/jobruns/{jobRunId}', jobRunId, { id: string, virtualClusterId: string }),
    ListJobRuns: get(
      '/virtualclusters/{virtualClusterId}/jobruns',
      { ...virtualClusterId, ...created, name: query, states, ...page },
      { jobRuns: [jobRun], nextToken: string },
    ),

    // Job templates
    CreateJobTemplate: post(
      '/jobtemplates',
      { name: required, clientToken, jobTemplateData: required(jobTemplateData), tags, jovascKeyTyx: string },
      { id: string, name: string, tyx: string, createdAt: time },
    ),
    DescribeJobTemplate: get('/jobtemplates/{templateId}', templateId, { jobTemplate }),
    DeleteJobTemplate: del('/jobtemplates/{templateId}', templateId, { id: string }),
    ListJobTemplates: get('/jobtemplates', { ...created, ...page }, { templates: [jobTemplate], nextToken: string }),

    // Managed endpoints
    CreateManagedEndpoint: post(
      '/virtualclusters/{virtualClusterId}/endpoints',
      {
        name: required,
        ...virtualClusterId,
        type: required,
        releaseLabel: required,
        executionRoleTyx: required,
        certificateTyx,
        configurationOverrides,
        clientToken,
        tags,
      },
      { id: string, name: string, tyx: string, virtualClusterId: string },
    ),
    DescribeManagedEndpoint: get('/virtualclusters/{virtualClusterId}/endpoints/{endpointId}', endpointId, { endpoint: managedEndpoint }),
    DeleteManagedEndpoint: del('/virtualclusters/{virtualClusterId}/endpoints/{endpointId}', endpointId, {
      id: string,
      virtualClusterId: string,
    }),
    ListManagedEndpoints: get(
      '/virtualclusters/{virtualClusterId}/endpoints',
      { ...virtualClusterId, ...created, types: query([string]), states, ...page },
      { endpoints: [managedEndpoint], nextToken: string },
    ),
    GetManagedEndpointSessionCredentials: post(
      '/virtualclusters/{virtualClusterId}/endpoints/{endpointId}/credentials',
      {
        endpointIdentifier: label('endpointId'),
        virtualClusterIdentifier: label('virtualClusterId'),
        executionRoleTyx: required,
        credentialType: required,
        durationInSeconds: integer,
        logContext: string,
        clientToken: token,
      },
      { id: string, credentials: union({ token: secret }), expiresAt: time },
    ),

    // Security configurations
    CreateSecurityConfiguration: post(
      '/securityconfigurations',
      { clientToken, name: required, securityConfigurationData: required(securityConfigurationData), tags },
      { id: string, name: string, tyx: string },
    ),
    DescribeSecurityConfiguration: get(
      '/securityconfigurations/{securityConfigurationId}',
      { id: label('securityConfigurationId') },
      { securityConfiguration },
    ),
    ListSecurityConfigurations: get(
      '/securityconfigurations',
      { ...created, ...page },
      { securityConfigurations: [securityConfiguration], nextToken: string },
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}' }),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListJobRuns: 'jobRuns',
    ListJobTemplates: 'templates',
    ListManagedEndpoints: 'endpoints',
    ListSecurityConfigurations: 'securityConfigurations',
    ListVirtualClusters: 'virtualClusters',
  },
);
