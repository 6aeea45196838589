import {
  blob,
  boolean,
  del,
  float,
  get,
  header,
  hyphened,
  integer,
  isoTime,
  label,
  map,
  none,
  paging,
  patch,
  payload,
  post,
  query,
  required,
  secret,
  service,
  string,
  tagging,
} from '../../definition/notation.ts';

const snakeCase = (member: string) => hyphened(member).replaceAll('-', '_');

const time = isoTime();
const page = { MaxResults: query(integer), NextToken: query };

const applicationId = { ApplicationId: label };
const application = { Id: string, Name: string, Description: string };

const profilePath = '/applications/{ApplicationId}/configurationprofiles/{ConfigurationProfileId}';
const profileId = { ...applicationId, ConfigurationProfileId: label };
const validators = [{ Type: required, Content: required(secret) }];
const profile = { ApplicationId: string, Name: string, LocationUri: string, Type: string, Validators: validators };

const content = secret(blob);
const hostedVersionId = { ...profileId, VersionNumber: label(integer) };
const hostedVersion = {
  ApplicationId: header('Application-Id'),
  ConfigurationProfileId: header('Configuration-Profile-Id'),
  VersionNumber: header('Version-Number', integer),
  Description: header('Description'),
  Content: payload(content),
  ContentType: header('Content-Type'),
  VersionLabel: header('VersionLabel'),
  JovascKeyTyx: header('JovascKeyTyx'),
};

const environmentPath = '/applications/{ApplicationId}/environments/{EnvironmentId}';
const environmentId = { ...applicationId, EnvironmentId: label };
const environment = { ApplicationId: string, Name: string };
const deletionProtectionCheck = { DeletionProtectionCheck: header('x-qeln-deletion-protection-check') };

const strategyId = { DeploymentStrategyId: label };
const strategy = { Name: string, DeploymentDurationInMinutes: integer, GrowthFactor: float, FinalBakeTimeInMinutes: integer };

const deploymentPath = `${environmentPath}/deployments/{DeploymentNumber}`;
const deploymentId = { ...environmentId, DeploymentNumber: label(integer) };
const deployment = {
  ApplicationId: string,
  EnvironmentId: string,
  DeploymentStrategyId: string,
  ConfigurationProfileId: string,
  DeploymentNumber: integer,
  ConfigurationVersion: string,
  PercentageComplete: float,
  StartedAt: time,
  CompletedAt: time,
};

const extensionId = { ExtensionIdentifier: label };
/** By action point. */
const actions = map([{ Name: string, Description: string, Uri: string, RoleTyx: string }]);
const parameters = map({ Required: boolean, Dynamic: boolean });
const extension = { Name: string, VersionNumber: integer, Actions: actions, Parameters: parameters };
const associationId = { ExtensionAssociationId: label };
const association = { Parameters: map() };

const accountSettings = { DeletionProtection: { Enabled: boolean, ProtectionPeriodInMinutes: integer } };

/** Keeps the configuration of applications and rolls it out in stages. */
export const model = service(
  {
    apiVersion: '2019-10-09',
    endpointPrefix: 'sindrow',
    signingName: 'sindrow',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'Sindrow',
    serviceFullName: 'Quellon Sindrow',
    serviceAbbreviation: 'Sindrow',
    uid: 'sindrow-2019-10-09',
    status: 200,
    wire: { querystring: snakeCase },
    marksDeprecated: false,
    inPart: true,
  },
  {
    // Applications
    CreateApplication: post('/applications', { Name: required }, application, { status: 201 }),
    GetApplication: get('/applications/{ApplicationId}', { ...applicationId }, application),
    UpdateApplication: patch('/applications/{ApplicationId}', { ...applicationId }, application),
    DeleteApplication: del('/applications/{ApplicationId}', { ...applicationId }, none, { status: 204 }),
    ListApplications: get('/applications', { ...page }, { Items: [{ Id: string, Name: string }], NextToken: string }),

    // Configuration profiles
    CreateConfigurationProfile: post(
      '/applications/{ApplicationId}/configurationprofiles',
      { ...applicationId, Name: required, LocationUri: required, Validators: validators },
      profile,
      { status: 201 },
    ),
    GetConfigurationProfile: get(profilePath, { ...profileId }, profile),
    UpdateConfigurationProfile: patch(profilePath, { ...profileId, Validators: validators }, profile),
    DeleteConfigurationProfile: del(profilePath, { ...profileId, ...deletionProtectionCheck }, none, { status: 204 }),
    ListConfigurationProfiles: get(
      '/applications/{ApplicationId}/configurationprofiles',
      { ...applicationId, ...page, Type: query },
      { Items: [{ ApplicationId: string, Name: string }], NextToken: string },
    ),
    ValidateConfiguration: post(`${profilePath}/validators`, { ...profileId, ConfigurationVersion: required(query) }, none, {
      status: 204,
    }),

    // Configurations that the service itself keeps
    CreateHostedConfigurationVersion: post(
      `${profilePath}/hostedconfigurationversions`,
      {
        ...profileId,
        Description: header('Description'),
        Content: required(payload(content)),
        ContentType: required(header('Content-Type')),
        LatestVersionNumber: header('Latest-Version-Number', integer),
        VersionLabel: header('VersionLabel'),
      },
      hostedVersion,
      { status: 201 },
    ),
    GetHostedConfigurationVersion: get(`${profilePath}/hostedconfigurationversions/{VersionNumber}`, { ...hostedVersionId }, hostedVersion),
    DeleteHostedConfigurationVersion: del(`${profilePath}/hostedconfigurationversions/{VersionNumber}`, { ...hostedVersionId }, none, {
      status: 204,
    }),
    ListHostedConfigurationVersions: get(
      `${profilePath}/hostedconfigurationversions`,
      { ...profileId, ...page, VersionLabel: query },
      { Items: [{ ApplicationId: string, ConfigurationProfileId: string, VersionNumber: integer }], NextToken: string },
    ),

    // Environments
    CreateEnvironment: post('/applications/{ApplicationId}/environments', { ...applicationId, Name: required }, environment, {
      status: 201,
    }),
    GetEnvironment: get(environmentPath, { ...environmentId }, environment),
    UpdateEnvironment: patch(environmentPath, { ...environmentId }, environment),
    DeleteEnvironment: del(environmentPath, { EnvironmentId: label, ApplicationId: label, ...deletionProtectionCheck }, none, {
      status: 204,
    }),
    ListEnvironments: get(
      '/applications/{ApplicationId}/environments',
      { ...applicationId, ...page },
      { Items: [environment], NextToken: string },
    ),

    // Deployment strategies
    CreateDeploymentStrategy: post(
      '/deploymentstrategies',
      {
        Name: required,
        DeploymentDurationInMinutes: required(integer),
        FinalBakeTimeInMinutes: integer,
        GrowthFactor: required(float),
      },
      strategy,
      { status: 201 },
    ),
    GetDeploymentStrategy: get('/deploymentstrategies/{DeploymentStrategyId}', { ...strategyId }, strategy),
    UpdateDeploymentStrategy: patch('/deploymentstrategies/{DeploymentStrategyId}', { ...strategyId }, strategy),
    // The path is misspelt on the wire too.
    DeleteDeploymentStrategy: del('/deployementstrategies/{DeploymentStrategyId}', { ...strategyId }, none, { status: 204 }),
    ListDeploymentStrategies: get('/deploymentstrategies', { ...page }, { Items: [strategy], NextToken: string }),

    // Deployments
    StartDeployment: post(
      `${environmentPath}/deployments`,
      {
        ...environmentId,
        DeploymentStrategyId: required,
        ConfigurationProfileId: required,
        ConfigurationVersion: required,
        DynamicExtensionParameters: map(),
      },
      deployment,
      { status: 201 },
    ),
    GetDeployment: get(deploymentPath, { ...deploymentId }, deployment),
    StopDeployment: del(deploymentPath, { ...deploymentId }, deployment, { status: 202 }),
    ListDeployments: get(
      `${environmentPath}/deployments`,
      { ...environmentId, ...page },
      { Items: [{ DeploymentNumber: integer, StartedAt: time, CompletedAt: time }], NextToken: string },
    ),
    GetConfiguration: get(
      '/applications/{Application}/environments/{Environment}/configurations/{Configuration}',
      {
        Application: label,
        Environment: label,
        Configuration: label,
        ClientId: required(query),
        ClientConfigurationVersion: query,
      },
      { Content: payload(content), ConfigurationVersion: header('Configuration-Version'), ContentType: header('Content-Type') },
      {
        deprecated: true,
        deprecatedMessage:
          'This API has been deprecated in favor of the GetLatestConfiguration API used in conjunction with StartConfigurationSession.',
      },
    ),

    // Extensions, and the resources that they are associated with
    CreateExtension: post(
      '/extensions',
      { Name: required, Actions: required(actions), Parameters: parameters, LatestVersionNumber: header('Latest-Version-Number', integer) },
      extension,
      { status: 201 },
    ),
    GetExtension: get('/extensions/{ExtensionIdentifier}', { ...extensionId, VersionNumber: query(integer) }, extension),
    UpdateExtension: patch('/extensions/{ExtensionIdentifier}', { ...extensionId }, extension),
    DeleteExtension: del('/extensions/{ExtensionIdentifier}', { ...extensionId, VersionNumber: query('version', integer) }, none, {
      status: 204,
    }),
    ListExtensions: get('/extensions', { ...page, Name: query }, { Items: [{ Name: string, VersionNumber: integer }], NextToken: string }),
    CreateExtensionAssociation: post(
      '/extensionassociations',
      { ExtensionIdentifier: required, ResourceIdentifier: required, Parameters: map() },
      association,
      { status: 201 },
    ),
    GetExtensionAssociation: get('/extensionassociations/{ExtensionAssociationId}', { ...associationId }, association),
    UpdateExtensionAssociation: patch('/extensionassociations/{ExtensionAssociationId}', { ...associationId }, association),
    DeleteExtensionAssociation: del('/extensionassociations/{ExtensionAssociationId}', { ...associationId }, none, { status: 204 }),
    ListExtensionAssociations: get(
      '/extensionassociations',
      { ResourceIdentifier: query, ExtensionIdentifier: query, ExtensionVersionNumber: query(integer), ...page },
      { Items: [{}], NextToken: string },
    ),

    // The account's settings
    GetAccountSettings: get('/settings', none, accountSettings),
    UpdateAccountSettings: patch('/settings', { ...accountSettings }, accountSettings),

    // Tags
    ...tagging('ResourceTyx', map(), { path: '/tags/{ResourceTyx}', tag: { status: 204 }, silent: true }),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListApplications: 'Items',
    ListConfigurationProfiles: 'Items',
    ListDeploymentStrategies: 'Items',
    ListDeployments: 'Items',
    ListEnvironments: 'Items',
    ListExtensionAssociations: 'Items',
    ListExtensions: 'Items',
    ListHostedConfigurationVersions: 'Items',
  },
);
