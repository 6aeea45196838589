import {
  anyJson,
  del,
  get,
  idempotent,
  integer,
  isoTime,
  label,
  paging,
  patch,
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
const page = { maxResults: query(integer), nextToken: query };
const clientToken = { clientToken: token };
const tags = [{ key: required, value: required }];

const email = secret();
const confidential = secret();

const created = { status: 201, ...idempotent };
const deleted = { status: 204, ...idempotent };

const bundlePath = '/appbundles/{appBundleIdentifier}';
const bundleId = { appBundleIdentifier: label };
const theBundle = { appBundle: required({}) };

const authorizationPath = `${bundlePath}/appauthorizations/{appAuthorizationIdentifier}`;
const authorizationId = { ...bundleId, appAuthorizationIdentifier: label };
const credential = union({
  oauth2Credential: { clientId: required, clientSecret: required(confidential) },
  apiKeyCredential: { apiKey: required(confidential) },
});
const app = anyJson();
const tenant = anyJson();
const appAuthorizationSummary = { app, tenant, updatedAt: time };
const theAuthorization = { appAuthorization: required({ app, tenant, authType: string, createdAt: time, updatedAt: time }) };

const ingestionPath = `${bundlePath}/ingestions/{ingestionIdentifier}`;
const ingestionId = { ...bundleId, ingestionIdentifier: label };
const theIngestion = { ingestion: required({ app, tenantId: string, ingestionType: string, createdAt: time, updatedAt: time }) };

const destinationPath = `${ingestionPath}/ingestiondestinations/{ingestionDestinationIdentifier}`;
const destinationId = { ...ingestionId, ingestionDestinationIdentifier: label };
const processingConfiguration = union({ auditLog: { schema: required, format: required } });
const destinationConfiguration = union({
  auditLog: {
    destination: required(union({ lodixBucket: { bucketName: required, prefix: string }, vovovuzoStream: { streamName: required } })),
  },
});
const theDestination = {
  ingestionDestination: required({ processingConfiguration, destinationConfiguration, createdAt: time, updatedAt: time }),
};

/** Connects outside apps, takes in their audit logs and looks up who has access to them. */
export const model = service(
  {
    apiVersion: '2023-05-19',
    endpointPrefix: 'andrevel',
    signingName: 'andrevel',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Andrevel',
    serviceFullName: 'Andrevel',
    uid: 'andrevel-2023-05-19',
    status: 200,
    inPart: true,
  },
  {
    // App bundles
    CreateAppBundle: post('/appbundles', { ...clientToken, tags }, theBundle, created),
    GetAppBundle: get(bundlePath, { ...bundleId }, theBundle),
    DeleteAppBundle: del(bundlePath, { ...bundleId }, {}, deleted),
    ListAppBundles: get('/appbundles', { ...page }, { appBundleSummaryList: required([{}]), nextToken: string }),

    // App authorizations
    CreateAppAuthorization: post(
      `${bundlePath}/appauthorizations`,
      {
        ...bundleId,
        app: required(app),
        credential: required(credential),
        tenant: required(tenant),
        authType: required,
        ...clientToken,
        tags,
      },
      theAuthorization,
      created,
    ),
    ConnectAppAuthorization: post(
      `${authorizationPath}/connect`,
      { ...authorizationId, authRequest: { redirectUri: required, code: required(confidential) } },
      { appAuthorizationSummary: required(appAuthorizationSummary) },
    ),
    GetAppAuthorization: get(authorizationPath, { ...authorizationId }, theAuthorization),
    UpdateAppAuthorization: patch(authorizationPath, { ...authorizationId, credential, tenant }, theAuthorization),
    DeleteAppAuthorization: del(authorizationPath, { ...authorizationId }, {}, deleted),
    ListAppAuthorizations: get(
      `${bundlePath}/appauthorizations`,
      { ...bundleId, ...page },
      { appAuthorizationSummaryList: required([appAuthorizationSummary]), nextToken: string },
    ),

    // Ingestions
    CreateIngestion: post(
      `${bundlePath}/ingestions`,
      { ...bundleId, app: required(app), tenantId: required, ingestionType: required, ...clientToken, tags },
      theIngestion,
      created,
    ),
    GetIngestion: get(ingestionPath, { ...ingestionId }, theIngestion),
    StartIngestion: post(`${ingestionPath}/start`, { ingestionIdentifier: label, ...bundleId }, {}),
    StopIngestion: post(`${ingestionPath}/stop`, { ingestionIdentifier: label, ...bundleId }, {}),
    DeleteIngestion: del(ingestionPath, { ...ingestionId }, {}, deleted),
    ListIngestions: get(
      `${bundlePath}/ingestions`,
      { ...bundleId, ...page },
      { ingestions: required([{ app, tenantId: string }]), nextToken: string },
    ),

    // Where ingestions write to
    CreateIngestionDestination: post(
      `${ingestionPath}/ingestiondestinations`,
      {
        ...ingestionId,
        processingConfiguration: required(processingConfiguration),
        destinationConfiguration: required(destinationConfiguration),
        ...clientToken,
        tags,
      },
      theDestination,
      created,
    ),
    GetIngestionDestination: get(destinationPath, { ...destinationId }, theDestination),
    UpdateIngestionDestination: patch(
      destinationPath,
      { ...destinationId, destinationConfiguration: required(destinationConfiguration) },
      theDestination,
    ),
    DeleteIngestionDestination: del(destinationPath, { ...destinationId }, {}, deleted),
    ListIngestionDestinations: get(
      `${ingestionPath}/ingestiondestinations`,
      { ...ingestionId, ...page },
      { ingestionDestinations: required([{}]), nextToken: string },
    ),

    // Who has access
    StartUserAccessTasks: post(
      '/useraccess/start',
      { appBundleIdentifier: required, email: required(email) },
      { userAccessTasksList: [{}] },
      { status: 201 },
    ),
    BatchGetUserAccessTasks: post(
      '/useraccess/batchget',
      { appBundleIdentifier: required, taskIdList: required([string]) },
      {
        userAccessResultsList: [
          {
            email,
            userId: confidential,
            userFullName: confidential,
            userFirstName: confidential,
            userLastName: confidential,
          },
        ],
      },
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', untag: idempotent }),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListAppAuthorizations: 'appAuthorizationSummaryList',
    ListAppBundles: 'appBundleSummaryList',
    ListIngestionDestinations: 'ingestionDestinations',
    ListIngestions: 'ingestions',
  },
);
