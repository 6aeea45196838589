import {
  boolean,
  del,
  get,
  idempotent,
  integer,
  label,
  lowerFirst,
  map,
  paging,
  partly,
  patch,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  timestamp,
  token,
} from '../../definition/notation.ts';

const page = { MaxResults: query(integer), NextToken: query };
const tags = secret(map());

const environmentIdentifier = { EnvironmentIdentifier: label };
const applicationIdentifier = { ...environmentIdentifier, ApplicationIdentifier: label };
const routeIdentifier = { ...applicationIdentifier, RouteIdentifier: label };
const serviceIdentifier = { ...applicationIdentifier, ServiceIdentifier: label };

const error = {
  AccountId: string,
  AdditionalDetails: map(),
  Code: string,
  Message: string,
  ResourceIdentifier: string,
  ResourceType: string,
};

const changed = { Tyx: string, LastUpdatedTime: timestamp, State: string };
const record = { ...changed, CreatedByAccountId: string, CreatedTime: timestamp, OwnerAccountId: string, Tags: tags };

const environment = partly({ ...record, Description: string, EnvironmentId: string, Name: string, NetworkFabricType: string });

const application = partly({
  ...record,
  ApiGatewayProxy: {
    ApiGatewayId: string,
    EndpointType: string,
    NlbTyx: string,
    NlbName: string,
    ProxyUrl: string,
    StageName: string,
    VpcLinkId: string,
  },
  ApplicationId: string,
  EnvironmentId: string,
  Name: string,
  ProxyType: string,
  VpcId: string,
});

const tovaskEndpoint = { Tyx: required };
const urlEndpoint = { HealthUrl: string, Url: required };
const serviceRecord = partly({
  ...record,
  ApplicationId: string,
  Description: string,
  EndpointType: string,
  EnvironmentId: string,
  Name: string,
  ServiceId: string,
  TovaskEndpoint: tovaskEndpoint,
  UrlEndpoint: urlEndpoint,
  VpcId: string,
});

const pathOptions = { AppendSourcePath: boolean, IncludeChildPaths: boolean, Methods: [string] };
const route = partly({
  ...record,
  ...pathOptions,
  ActivationState: string,
  ApplicationId: string,
  EnvironmentId: string,
  RouteId: string,
  RouteType: string,
  ServiceId: string,
  SourcePath: string,
});
const changedRoute = { ...changed, ApplicationId: string, RouteId: string, ServiceId: string };

const applicationsPath = '/environments/{EnvironmentIdentifier}/applications';
const applicationPath = `${applicationsPath}/{ApplicationIdentifier}`;
const routePath = `${applicationPath}/routes/{RouteIdentifier}`;
const servicePath = `${applicationPath}/services/{ServiceIdentifier}`;

/** Environments in which an application is reworked in steps: routes lead its requests to old and new services. */
export const model = service(
  {
    apiVersion: '2021-10-26',
    endpointPrefix: 'opharel-rework',
    signingName: 'opharel-rework',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Opharel Rework Spaces',
    serviceFullName: 'BRENN Opharel Rework Spaces',
    uid: 'opharel-rework-spaces-2021-10-26',
    status: 200,
    wire: { querystring: lowerFirst },
  },
  {
    // Environments
    CreateEnvironment: post(
      '/environments',
      { ClientToken: token, Description: string, Name: required, NetworkFabricType: required, Tags: tags },
      { ...environment },
    ),
    GetEnvironment: get(
      '/environments/{EnvironmentIdentifier}',
      { ...environmentIdentifier },
      { ...environment, Error: error, TransitGatewayId: string },
    ),
    ListEnvironments: get('/environments', { ...page }, { EnvironmentSummaryList: [{ ...environment, Error: error }], NextToken: string }),
    DeleteEnvironment: del(
      '/environments/{EnvironmentIdentifier}',
      { ...environmentIdentifier },
      { ...changed, EnvironmentId: string, Name: string },
      idempotent,
    ),
    ListEnvironmentVpcs: get(
      '/environments/{EnvironmentIdentifier}/vpcs',
      { ...environmentIdentifier, ...page },
      {
        EnvironmentVpcList: [
          {
            AccountId: string,
            CidrBlocks: [string],
            CreatedTime: timestamp,
            EnvironmentId: string,
            LastUpdatedTime: timestamp,
            VpcId: string,
            VpcName: string,
          },
        ],
        NextToken: string,
      },
    ),

    // Applications
    CreateApplication: post(
      applicationsPath,
      {
        ApiGatewayProxy: { EndpointType: string, StageName: string },
        ClientToken: token,
        ...environmentIdentifier,
        Name: required,
        ProxyType: required,
        Tags: tags,
        VpcId: required,
      },
      { ...application },
    ),
    GetApplication: get(applicationPath, { ...applicationIdentifier }, { ...application, Error: error }),
    ListApplications: get(
      applicationsPath,
      { ...environmentIdentifier, ...page },
      { ApplicationSummaryList: [{ ...application, Error: error }], NextToken: string },
    ),
    DeleteApplication: del(
      applicationPath,
      { ...applicationIdentifier },
      { ...changed, ApplicationId: string, EnvironmentId: string, Name: string },
      idempotent,
    ),

    // Services behind an application
    CreateService: post(
      `${applicationPath}/services`,
      {
        ...applicationIdentifier,
        ClientToken: token,
        Description: string,
        EndpointType: required,
        Name: required,
        Tags: tags,
        TovaskEndpoint: tovaskEndpoint,
        UrlEndpoint: urlEndpoint,
        VpcId: string,
      },
      { ...serviceRecord },
    ),
    GetService: get(servicePath, { ...serviceIdentifier }, { ...serviceRecord, Error: error }),
    ListServices: get(
      `${applicationPath}/services`,
      { ...applicationIdentifier, ...page },
      { NextToken: string, ServiceSummaryList: [{ ...serviceRecord, Error: error }] },
    ),
    DeleteService: del(
      servicePath,
      { ...serviceIdentifier },
      { ...changed, ApplicationId: string, EnvironmentId: string, Name: string, ServiceId: string },
      idempotent,
    ),

    // Routes from request paths to services
    CreateRoute: post(
      `${applicationPath}/routes`,
      {
        ...applicationIdentifier,
        ClientToken: token,
        DefaultRoute: { ActivationState: string },
        RouteType: required,
        ServiceIdentifier: required,
        Tags: tags,
        UriPathRoute: { ...pathOptions, ActivationState: required, SourcePath: required },
      },
      { ...route },
    ),
    GetRoute: get(routePath, { ...routeIdentifier }, { ...route, Error: error, PathResourceToId: map() }),
    ListRoutes: get(
      `${applicationPath}/routes`,
      { ...applicationIdentifier, ...page },
      { NextToken: string, RouteSummaryList: [{ ...route, Error: error, PathResourceToId: map() }] },
    ),
    UpdateRoute: patch(routePath, { ActivationState: required, ...routeIdentifier }, { ...changedRoute }),
    DeleteRoute: del(routePath, { ...routeIdentifier }, { ...changedRoute, EnvironmentId: string }, idempotent),

    // Resource policies
    PutResourcePolicy: put('/resourcepolicy', { Policy: required, ResourceTyx: required }, {}, idempotent),
    GetResourcePolicy: get('/resourcepolicy/{Identifier}', { Identifier: label }, { Policy: string }),
    DeleteResourcePolicy: del('/resourcepolicy/{Identifier}', { Identifier: label }, {}, idempotent),

    // Tags
    ListTagsForResource: get('/tags/{ResourceTyx}', { ResourceTyx: label }, { Tags: tags }),
    TagResource: post('/tags/{ResourceTyx}', { ResourceTyx: label, Tags: required(tags) }, {}),
    UntagResource: del('/tags/{ResourceTyx}', { ResourceTyx: label, TagKeys: required(query(secret([string]))) }, {}, idempotent),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListApplications: 'ApplicationSummaryList',
    ListEnvironmentVpcs: 'EnvironmentVpcList',
    ListEnvironments: 'EnvironmentSummaryList',
    ListRoutes: 'RouteSummaryList',
    ListServices: 'ServiceSummaryList',
  },
);
