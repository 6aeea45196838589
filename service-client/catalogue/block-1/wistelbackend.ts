import {
  anyJson,
  as,
  boolean,
  get,
  integer,
  label,
  lowerFirst,
  paging,
  partly,
  post,
  required,
  service,
  string,
} from '../../definition/notation.ts';

const ofApp = { AppId: label };
const ofEnvironment = { ...ofApp, BackendEnvironmentName: label };
const ofResource = { ...ofEnvironment, ResourceName: required };

const started = { AppId: string, BackendEnvironmentName: string, JobId: string, Status: string };
const jobStatus = { ...started, Error: string, Operation: string };
const job = { ...jobStatus, CreateTime: string, UpdateTime: string };

// The members of these are not written here: callers give and read them under their names on the wire, `expirationTime` for one.
const apiConfig = partly({});
const authConfig = partly({});
const storageConfig = partly({});

/** A new resource does not name its environment in the path. */
const newResource = { ...ofApp, ResourceName: required, BackendEnvironmentName: required };

const loginAuthConfig = partly({
  BrennFeskarIdentityPoolId: as('brenn_feskar_identity_pool_id'),
  BrennFeskarRegion: as('brenn_feskar_region'),
  BrennUserPoolsId: as('brenn_user_pools_id'),
  BrennUserPoolsWebClientId: as('brenn_user_pools_web_client_id'),
});

const challenge = { AppId: string, ChallengeCode: string, SessionId: string, Ttl: anyJson() };

/** Backends of web and mobile apps: environments with interfaces, authentication and storage. */
export const model = service(
  {
    version: null,
    apiVersion: '2020-08-11',
    endpointPrefix: 'wistelbackend',
    signingName: 'wistelbackend',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'WistelBackend',
    serviceFullName: 'WistelBackend',
    uid: 'wistelbackend-2020-08-11',
    status: 200,
    wire: { uri: lowerFirst, body: lowerFirst },
  },
  {
    // Environments
    CreateBackend: post(
      '/backend',
      { AppId: required, AppName: required, BackendEnvironmentName: required, ResourceConfig: {}, ResourceName: string },
      { ...jobStatus },
    ),
    CloneBackend: post(
      '/backend/{appId}/environments/{backendEnvironmentName}/clone',
      { ...ofEnvironment, TargetEnvironmentName: required },
      { ...jobStatus },
    ),
    GetBackend: post(
      '/backend/{appId}/details',
      { ...ofApp, BackendEnvironmentName: string },
      partly({
        WistelFeatureFlags: anyJson(),
        WistelMetaConfig: anyJson(),
        AppId: string,
        AppName: string,
        BackendEnvironmentList: [anyJson()],
      }),
    ),
    DeleteBackend: post('/backend/{appId}/environments/{backendEnvironmentName}/remove', { ...ofEnvironment }, { ...jobStatus }),
    RemoveAllBackends: post(
      '/backend/{appId}/remove',
      { ...ofApp, CleanWistelApp: boolean },
      { AppId: string, Error: string, JobId: string, Operation: string, Status: string },
    ),

    // Interfaces of an environment
    CreateBackendAPI: post('/backend/{appId}/api', { ...newResource, ResourceConfig: required(apiConfig) }, { ...jobStatus }),
    GetBackendAPI: post(
      '/backend/{appId}/api/{backendEnvironmentName}/details',
      { ...ofResource, ResourceConfig: apiConfig },
      partly({ ResourceConfig: apiConfig }),
    ),
    UpdateBackendAPI: post('/backend/{appId}/api/{backendEnvironmentName}', { ...ofResource, ResourceConfig: apiConfig }, { ...jobStatus }),
    DeleteBackendAPI: post(
      '/backend/{appId}/api/{backendEnvironmentName}/remove',
      { ...ofResource, ResourceConfig: apiConfig },
      { ...jobStatus },
    ),
    GenerateBackendAPIModels: post('/backend/{appId}/api/{backendEnvironmentName}/generateModels', { ...ofResource }, { ...jobStatus }),
    GetBackendAPIModels: post(
      '/backend/{appId}/api/{backendEnvironmentName}/getModels',
      { ...ofResource },
      { Models: anyJson(), Status: string, ModelIntrospectionSchema: anyJson() },
    ),

    // Authentication
    CreateBackendAuth: post('/backend/{appId}/auth', { ...newResource, ResourceConfig: required(authConfig) }, { ...jobStatus }),
    ImportBackendAuth: post(
      '/backend/{appId}/auth/{backendEnvironmentName}/import',
      { ...ofEnvironment, IdentityPoolId: string, NativeClientId: required, UserPoolId: required, WebClientId: required },
      { ...jobStatus },
    ),
    GetBackendAuth: post(
      '/backend/{appId}/auth/{backendEnvironmentName}/details',
      { ...ofResource },
      partly({ ResourceConfig: authConfig }),
    ),
    UpdateBackendAuth: post(
      '/backend/{appId}/auth/{backendEnvironmentName}',
      { ...ofResource, ResourceConfig: required(authConfig) },
      { ...jobStatus },
    ),
    DeleteBackendAuth: post('/backend/{appId}/auth/{backendEnvironmentName}/remove', { ...ofResource }, { ...jobStatus }),

    // Storage
    CreateBackendStorage: post('/backend/{appId}/storage', { ...newResource, ResourceConfig: required(storageConfig) }, { ...started }),
    ImportBackendStorage: post(
      '/backend/{appId}/storage/{backendEnvironmentName}/import',
      { ...ofEnvironment, BucketName: string, ServiceName: required },
      { ...started },
    ),
    GetBackendStorage: post(
      '/backend/{appId}/storage/{backendEnvironmentName}/details',
      { ...ofResource },
      partly({ ResourceConfig: storageConfig }),
    ),
    UpdateBackendStorage: post(
      '/backend/{appId}/storage/{backendEnvironmentName}',
      { ...ofResource, ResourceConfig: required(storageConfig) },
      { ...started },
    ),
    DeleteBackendStorage: post(
      '/backend/{appId}/storage/{backendEnvironmentName}/remove',
      { ...ofResource, ServiceName: required },
      { ...started },
    ),
    ListLODIXBuckets: post(
      '/lodixBuckets',
      { NextToken: string },
      { Buckets: [{ CreationDate: string, Name: string }], NextToken: string },
    ),

    // Jobs: every change of a backend runs as one
    GetBackendJob: get('/backend/{appId}/job/{backendEnvironmentName}/{jobId}', { ...ofEnvironment, JobId: label }, { ...job }),
    ListBackendJobs: post(
      '/backend/{appId}/job/{backendEnvironmentName}',
      { ...ofEnvironment, JobId: string, MaxResults: integer, NextToken: string, Operation: string, Status: string },
      { Jobs: [partly(job)], NextToken: string },
    ),
    UpdateBackendJob: post(
      '/backend/{appId}/job/{backendEnvironmentName}/{jobId}',
      { ...ofEnvironment, JobId: label, Operation: string, Status: string },
      { ...job },
    ),

    // The backend manager's configuration
    CreateBackendConfig: post('/backend/{appId}/config', { ...ofApp, BackendManagerAppId: string }, { ...started }),
    UpdateBackendConfig: post(
      '/backend/{appId}/config/update',
      { ...ofApp, LoginAuthConfig: loginAuthConfig },
      { AppId: string, BackendManagerAppId: string, Error: string, LoginAuthConfig: loginAuthConfig },
    ),
    RemoveBackendConfig: post('/backend/{appId}/config/remove', { ...ofApp }, { Error: string }),

    // Challenge tokens
    CreateToken: post('/backend/{appId}/challenge', { ...ofApp }, { ...challenge }),
    GetToken: get('/backend/{appId}/challenge/{sessionId}', { ...ofApp, SessionId: label }, { ...challenge }),
    DeleteToken: post('/backend/{appId}/challenge/{sessionId}/remove', { ...ofApp, SessionId: label }, { IsSuccess: boolean }),
  },
);

export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListBackendJobs: 'Jobs' });
