import {
  del,
  get,
  idempotent,
  integer,
  isoTime,
  label,
  map,
  none,
  paging,
  patch,
  payload,
  post,
  put,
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
const times = { createdAt: time, modifiedAt: time };
const tags = map();

const environmentPath = '/app/{appId}/environment/{environmentName}';
const ofEnvironment = { appId: label, environmentName: label };
const itemId = { ...ofEnvironment, id: label };
const clientToken = { clientToken: token(query) };
const page = { nextToken: query, maxResults: query(integer) };

const identity = { appId: string, environmentName: string, id: string };
const componentContent = { overrides: map(map()) };
const component = { ...identity, ...componentContent, ...times };
const form = { ...identity };
const theme = { ...identity, ...times };

/** What the pieces are turned into: code for one framework. */
const renderConfig = union({
  react: {
    dependencies: map(),
    apiConfiguration: union({
      graphQLConfig: {
        typesFilePath: required,
        queriesFilePath: required,
        mutationsFilePath: required,
        subscriptionsFilePath: required,
        fragmentsFilePath: required,
      },
      dataStoreConfig: {},
      noApiConfig: {},
    }),
  },
});
const codegenJob = { ...identity, renderConfig, ...times };

const credential = secret();

/** Components, forms and themes of apps, and the code that is generated from them. */
export const model = service(
  {
    apiVersion: '2021-08-11',
    endpointPrefix: 'wistelscreens',
    signingName: 'wistelscreens',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'WistelScreens',
    serviceFullName: 'BRENN Wistel Screens',
    uid: 'wistelscreens-2021-08-11',
    status: 200,
    inPart: true,
  },
  {
    // Components
    CreateComponent: post(
      `${environmentPath}/components`,
      { ...ofEnvironment, ...clientToken, componentToCreate: required(payload(componentContent)) },
      { entity: payload(component) },
      idempotent,
    ),
    GetComponent: get(`${environmentPath}/components/{id}`, { ...itemId }, { component: payload(component) }),
    ListComponents: get(
      `${environmentPath}/components`,
      { ...ofEnvironment, ...page },
      { entities: required([identity]), nextToken: string },
    ),
    UpdateComponent: patch(
      `${environmentPath}/components/{id}`,
      { ...itemId, ...clientToken, updatedComponent: required(payload(componentContent)) },
      { entity: payload(component) },
      idempotent,
    ),
    DeleteComponent: del(`${environmentPath}/components/{id}`, { ...itemId }, none, idempotent),
    ExportComponents: get(
      `/export${environmentPath}/components`,
      { ...ofEnvironment, nextToken: query },
      { entities: required([component]), nextToken: string },
    ),

    // Forms
    CreateForm: post(
      `${environmentPath}/forms`,
      { ...ofEnvironment, ...clientToken, formToCreate: required(payload({})) },
      { entity: payload(form) },
      idempotent,
    ),
    GetForm: get(`${environmentPath}/forms/{id}`, { ...itemId }, { form: payload(form) }),
    ListForms: get(`${environmentPath}/forms`, { ...ofEnvironment, ...page }, { entities: required([identity]), nextToken: string }),
    UpdateForm: patch(
      `${environmentPath}/forms/{id}`,
      { ...itemId, ...clientToken, updatedForm: required(payload({})) },
      { entity: payload(form) },
      idempotent,
    ),
    DeleteForm: del(`${environmentPath}/forms/{id}`, { ...itemId }, none, idempotent),
    ExportForms: get(
      `/export${environmentPath}/forms`,
      { ...ofEnvironment, nextToken: query },
      { entities: required([form]), nextToken: string },
    ),

    // Themes
    CreateTheme: post(
      `${environmentPath}/themes`,
      { ...ofEnvironment, ...clientToken, themeToCreate: required(payload({})) },
      { entity: payload(theme) },
      idempotent,
    ),
    GetTheme: get(`${environmentPath}/themes/{id}`, { ...itemId }, { theme: payload(theme) }),
    ListThemes: get(`${environmentPath}/themes`, { ...ofEnvironment, ...page }, { entities: required([identity]), nextToken: string }),
    UpdateTheme: patch(
      `${environmentPath}/themes/{id}`,
      { ...itemId, ...clientToken, updatedTheme: required(payload({})) },
      { entity: payload(theme) },
      idempotent,
    ),
    DeleteTheme: del(`${environmentPath}/themes/{id}`, { ...itemId }, none, idempotent),
    ExportThemes: get(
      `/export${environmentPath}/themes`,
      { ...ofEnvironment, nextToken: query },
      { entities: required([theme]), nextToken: string },
    ),

    // Code generation
    StartCodegenJob: post(
      `${environmentPath}/codegen-jobs`,
      { ...ofEnvironment, ...clientToken, codegenJobToCreate: required(payload({ renderConfig })) },
      { entity: payload(codegenJob) },
    ),
    GetCodegenJob: get(`${environmentPath}/codegen-jobs/{id}`, { ...itemId }, { job: payload(codegenJob) }),
    ListCodegenJobs: get(
      `${environmentPath}/codegen-jobs`,
      { ...ofEnvironment, ...page },
      { entities: required([{ ...identity, ...times }]), nextToken: string },
    ),

    // Feature flags of an environment
    GetMetadata: get(`${environmentPath}/metadata`, { ...ofEnvironment }, { features: required(map()) }),
    PutMetadataFlag: put(
      `${environmentPath}/metadata/features/{featureName}`,
      { ...ofEnvironment, featureName: label, body: required(payload({ newValue: required })) },
      none,
      idempotent,
    ),

    // Access tokens of other providers
    ExchangeCodeForToken: post(
      '/tokens/{provider}',
      { provider: label, request: required(payload({ code: credential, clientId: credential })) },
      { accessToken: required(credential), expiresIn: required(integer), refreshToken: required(credential) },
    ),
    RefreshToken: post(
      '/tokens/{provider}/refresh',
      { provider: label, refreshTokenBody: required(payload({ token: credential, clientId: credential })) },
      { accessToken: required(credential), expiresIn: required(integer) },
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', answer: required(tags), tag: idempotent }),
  },
);

export const pages = {
  ...paging({ token: 'nextToken' }, { ExportComponents: 'entities', ExportForms: 'entities', ExportThemes: 'entities' }),
  ...paging(
    { token: 'nextToken', limit: 'maxResults' },
    { ListCodegenJobs: 'entities', ListComponents: 'entities', ListForms: 'entities', ListThemes: 'entities' },
  ),
};
