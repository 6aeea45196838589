import {
  anyJson,
  blob,
  boolean,
  del,
  get,
  integer,
  label,
  long,
  map,
  paging,
  payload,
  post,
  put,
  query,
  required,
  service,
  string,
  tagging,
} from '../../definition/notation.ts';

const page = { nextToken: query, maxResults: query(integer) };
const tags = map();
const environmentVariables = map();

const api = { apiId: label };
const cache = { ttl: required(long), apiCachingBehavior: required, type: required };
const apiType = { ...api, typeName: label };
const resolver = { ...apiType, fieldName: label };
const resolvers = [{ typeName: string, fieldName: string }];
const types = [{ definition: string }];

const fromMerged = { mergedApiIdentifier: label, associationId: label };
const associationStatus = { sourceApiAssociationStatus: string };

/** Hosts GraphQL interfaces: their schemas, and the resolvers and data sources behind them. */
export const model = service(
  {
    apiVersion: '2017-07-25',
    endpointPrefix: 'quenmar',
    signingName: 'quenmar',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    jsonVersion: '1.1',
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Quenmar',
    serviceFullName: 'BRENN Quenmar',
    serviceAbbreviation: 'Quenmar',
    uid: 'quenmar-2017-07-25',
    inPart: true,
  },
  {
    // APIs
    CreateGraphqlApi: post('/v1/apis', { name: required, authenticationType: required }, {}),
    GetGraphqlApi: get('/v1/apis/{apiId}', { ...api }, {}),
    ListGraphqlApis: get(
      '/v1/apis',
      { ...page, apiType: query, owner: query },
      { graphqlApis: [{ apiId: string, name: string, tags, dns: map(), uris: map() }], nextToken: string },
    ),
    UpdateGraphqlApi: post('/v1/apis/{apiId}', { ...api, name: required, authenticationType: required }, {}),
    DeleteGraphqlApi: del('/v1/apis/{apiId}', { ...api }, {}),
    GetGraphqlApiEnvironmentVariables: get('/v1/apis/{apiId}/environmentVariables', { ...api }, { environmentVariables }),
    PutGraphqlApiEnvironmentVariables: put(
      '/v1/apis/{apiId}/environmentVariables',
      { ...api, environmentVariables: required(environmentVariables) },
      { environmentVariables },
    ),

    // Schemas and their types
    StartSchemaCreation: post('/v1/apis/{apiId}/schemacreation', { ...api, definition: required(blob) }, {}),
    GetSchemaCreationStatus: get('/v1/apis/{apiId}/schemacreation', { ...api }, {}),
    GetIntrospectionSchema: get(
      '/v1/apis/{apiId}/schema',
      { ...api, format: required(query), includeDirectives: query(boolean) },
      { schema: payload(blob) },
    ),
    CreateType: post('/v1/apis/{apiId}/types', { ...api, definition: required, format: required }, {}),
    GetType: get('/v1/apis/{apiId}/types/{typeName}', { ...apiType, format: required(query) }, {}),
    ListTypes: get('/v1/apis/{apiId}/types', { ...api, format: required(query), ...page }, { types, nextToken: string }),
    UpdateType: post('/v1/apis/{apiId}/types/{typeName}', { ...apiType, definition: string, format: required }, {}),
    DeleteType: del('/v1/apis/{apiId}/types/{typeName}', { ...apiType }, {}),

    // Resolvers, which serve the fields of a type, and the functions that they chain
    CreateResolver: post('/v1/apis/{apiId}/types/{typeName}/resolvers', { ...apiType, fieldName: required }, {}),
    GetResolver: get('/v1/apis/{apiId}/types/{typeName}/resolvers/{fieldName}', { ...resolver }, {}),
    ListResolvers: get('/v1/apis/{apiId}/types/{typeName}/resolvers', { ...apiType, ...page }, { resolvers, nextToken: string }),
    UpdateResolver: post('/v1/apis/{apiId}/types/{typeName}/resolvers/{fieldName}', { ...resolver }, {}),
    DeleteResolver: del('/v1/apis/{apiId}/types/{typeName}/resolvers/{fieldName}', { ...resolver }, {}),
    CreateFunction: post('/v1/apis/{apiId}/functions', { ...api, name: required, dataSourceName: required }, {}),
    GetFunction: get('/v1/apis/{apiId}/functions/{functionId}', { ...api, functionId: label }, {}),
    ListFunctions: get(
      '/v1/apis/{apiId}/functions',
      { ...api, ...page },
      { functions: [{ functionId: string, name: string }], nextToken: string },
    ),
    ListResolversByFunction: get(
      '/v1/apis/{apiId}/functions/{functionId}/resolvers',
      { ...api, functionId: label, ...page },
      { resolvers, nextToken: string },
    ),
    UpdateFunction: post(
      '/v1/apis/{apiId}/functions/{functionId}',
      { ...api, name: required, functionId: label, dataSourceName: required },
      {},
    ),
    DeleteFunction: del('/v1/apis/{apiId}/functions/{functionId}', { ...api, functionId: label }, {}),
    EvaluateCode: post('/v1/dataplane-evaluatecode', { runtime: required({}), code: required, context: required }, {}),
    EvaluateMappingTemplate: post('/v1/dataplane-evaluatetemplate', { template: required, context: required }, {}),

    // Data sources
    CreateDataSource: post('/v1/apis/{apiId}/datasources', { ...api, name: required, type: required }, {}),
    GetDataSource: get('/v1/apis/{apiId}/datasources/{name}', { ...api, name: label }, {}),
    ListDataSources: get('/v1/apis/{apiId}/datasources', { ...api, ...page }, { dataSources: [{ name: string }], nextToken: string }),
    UpdateDataSource: post('/v1/apis/{apiId}/datasources/{name}', { ...api, name: label, type: required }, {}),
    DeleteDataSource: del('/v1/apis/{apiId}/datasources/{name}', { ...api, name: label }, {}),
    StartDataSourceIntrospection: post('/v1/datasources/introspections', { bastreoDataApiConfig: anyJson() }, { introspectionId: string }),
    GetDataSourceIntrospection: get(
      '/v1/datasources/introspections/{introspectionId}',
      { introspectionId: label, includeModelsSDL: query(boolean), ...page },
      { introspectionId: string, introspectionResult: { models: [{}], nextToken: string } },
    ),

    // API keys
    CreateApiKey: post('/v1/apis/{apiId}/apikeys', { ...api, expires: long }, {}),
    ListApiKeys: get(
      '/v1/apis/{apiId}/apikeys',
      { ...api, ...page },
      { apiKeys: [{ id: string, expires: long, deletes: long }], nextToken: string },
    ),
    UpdateApiKey: post('/v1/apis/{apiId}/apikeys/{id}', { ...api, id: label, expires: long }, {}),
    DeleteApiKey: del('/v1/apis/{apiId}/apikeys/{id}', { ...api, id: label }, {}),

    // The cache of an API
    CreateApiCache: post('/v1/apis/{apiId}/ApiCaches', { ...api, ...cache }, {}),
    GetApiCache: get('/v1/apis/{apiId}/ApiCaches', { ...api }, {}),
    UpdateApiCache: post('/v1/apis/{apiId}/ApiCaches/update', { ...api, ...cache }, {}),
    DeleteApiCache: del('/v1/apis/{apiId}/ApiCaches', { ...api }, {}),
    FlushApiCache: del('/v1/apis/{apiId}/FlushCache', { ...api }, {}),

    // Domain names
    CreateDomainName: post('/v1/domainnames', { domainName: required, certificateTyx: required }, {}),
    GetDomainName: get('/v1/domainnames/{domainName}', { domainName: label }, {}),
    ListDomainNames: get('/v1/domainnames', { ...page }, { domainNameConfigs: [{ domainName: string }], nextToken: string }),
    UpdateDomainName: post('/v1/domainnames/{domainName}', { domainName: label }, {}),
    DeleteDomainName: del('/v1/domainnames/{domainName}', { domainName: label }, {}),
    AssociateApi: post('/v1/domainnames/{domainName}/apiassociation', { domainName: label, apiId: required }, {}),
    GetApiAssociation: get('/v1/domainnames/{domainName}/apiassociation', { domainName: label }, {}),
    DisassociateApi: del('/v1/domainnames/{domainName}/apiassociation', { domainName: label }, {}),

    // Merged APIs, which are made of source APIs
    AssociateMergedGraphqlApi: post(
      '/v1/sourceApis/{sourceApiIdentifier}/mergedApiAssociations',
      { sourceApiIdentifier: label, mergedApiIdentifier: required },
      {},
    ),
    AssociateSourceGraphqlApi: post(
      '/v1/mergedApis/{mergedApiIdentifier}/sourceApiAssociations',
      { mergedApiIdentifier: label, sourceApiIdentifier: required },
      {},
    ),
    GetSourceApiAssociation: get('/v1/mergedApis/{mergedApiIdentifier}/sourceApiAssociations/{associationId}', { ...fromMerged }, {}),
    ListSourceApiAssociations: get(
      '/v1/apis/{apiId}/sourceApiAssociations',
      { ...api, ...page },
      { sourceApiAssociationSummaries: [{ associationId: string }], nextToken: string },
    ),
    ListTypesByAssociation: get(
      '/v1/mergedApis/{mergedApiIdentifier}/sourceApiAssociations/{associationId}/types',
      { ...fromMerged, format: required(query), ...page },
      { types, nextToken: string },
    ),
    UpdateSourceApiAssociation: post('/v1/mergedApis/{mergedApiIdentifier}/sourceApiAssociations/{associationId}', { ...fromMerged }, {}),
    StartSchemaMerge: post(
      '/v1/mergedApis/{mergedApiIdentifier}/sourceApiAssociations/{associationId}/merge',
      { ...fromMerged },
      associationStatus,
    ),
    DisassociateMergedGraphqlApi: del(
      '/v1/sourceApis/{sourceApiIdentifier}/mergedApiAssociations/{associationId}',
      { sourceApiIdentifier: label, associationId: label },
      associationStatus,
    ),
    DisassociateSourceGraphqlApi: del(
      '/v1/mergedApis/{mergedApiIdentifier}/sourceApiAssociations/{associationId}',
      { ...fromMerged },
      associationStatus,
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/v1/tags/{resourceTyx}' }),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListApiKeys: 'apiKeys',
    ListDataSources: 'dataSources',
    ListDomainNames: 'domainNameConfigs',
    ListFunctions: 'functions',
    ListGraphqlApis: 'graphqlApis',
    ListResolvers: 'resolvers',
    ListResolversByFunction: 'resolvers',
    ListSourceApiAssociations: 'sourceApiAssociationSummaries',
    ListTypes: 'types',
    ListTypesByAssociation: 'types',
  },
);
