/*
 * Registries hold schemas, schemas have versions and code bindings, and discoverers learn schemas
 * from a source. Members are written with a capital, while the wire setting applies lowerFirst to
 * names in the path and query, so RegistryName fills {registryName} and NextToken is sent as
 * nextToken. Most resources have one fragment for their identity or description, which is spread
 * into several operations. Code generation takes several calls: PutCodeBinding replies with 202,
 * the waiter polls DescribeCodeBinding, and GetCodeBindingSource then fetches the blob.
 */
import {
  as,
  blob,
  boolean,
  del,
  failure,
  get,
  integer,
  isoTime,
  jsonText,
  label,
  long,
  lowerFirst,
  map,
  none,
  paging,
  payload,
  post,
  put,
  query,
  required,
  retry,
  service,
  string,
  success,
  token,
  waiter,
  without,
} from '../../definition/notation.ts';

/**
 * Base path of a single schema, extended with endings such as /versions, /export and
 * /language/{language}. The braces are literal text for the labels in schemaId to fill, so an
 * operation using this path must also spread schemaId. ListSchemas and SearchSchemas stay outside
 * it because they have no schema name to give.
 */
const schemaPath = '/v1/registries/name/{registryName}/schemas/name/{schemaName}';

/**
 * One shared shape gives every date in this service the same ISO format.
 */
const time = isoTime();
/**
 * Both members go into the query string, which suits the five GET operations that spread it.
 * Responses declare only NextToken.
 */
const page = { Limit: query(integer), NextToken: query };
/**
 * Paired with none as the output, for deletes and tag changes that return no body. It stands in
 * place of the service-wide status of 200.
 */
const noContent = { status: 204 };
/** Of all members in the body, only the tags travel under a name in lower case. */
const tags = as('tags', map());

/**
 * Create, describe and update return this in full. ListRegistries drops Description through
 * without, so any other member added here also turns up in the list.
 */
const registry = { Description: string, RegistryTyx: string, RegistryName: string, Tags: tags };
/**
 * Both are labels, so each must have its placeholder in the path. The names differ only in the
 * first letter, which lowerFirst settles.
 */
const schemaId = { RegistryName: label, SchemaName: label };
/**
 * Content is left out on purpose of sharing: create and update answer without the schema text, and
 * DescribeSchema adds it. ListSchemas has a shorter shape of its own, with a VersionCount in place
 * of the version.
 */
const schema = {
  Description: string,
  LastModified: time,
  SchemaTyx: string,
  SchemaName: string,
  SchemaVersion: string,
  Tags: tags,
  Type: string,
  VersionCreatedDate: time,
};
/**
 * The version is an optional query parameter here, not part of the path as in DeleteSchemaVersion.
 * Language python, registry shop, schema orders and version 3 give
 * /v1/registries/name/shop/schemas/name/orders/language/python?schemaVersion=3.
 */
const codeBindingId = { Language: label, ...schemaId, SchemaVersion: query };
/**
 * Returned by both PutCodeBinding and DescribeCodeBinding. The waiter CodeBindingExists reads
 * Status by name, so renaming it here means changing the waiter too.
 */
const codeBinding = { CreationDate: time, LastModified: time, SchemaVersion: string, Status: string };
/**
 * Create, describe and update return all of this, and the list leaves out Description. Starting
 * and stopping report only DiscovererId and State.
 */
const discoverer = {
  Description: string,
  DiscovererTyx: string,
  DiscovererId: string,
  SourceTyx: string,
  State: string,
  CrossAccount: boolean,
  Tags: tags,
};

/** Keeps the schemas of events, learns them from events that pass by, and generates code for them. */
export const model = service(
  {
    version: null,
    apiVersion: '2019-12-02',
    endpointPrefix: 'tesmoril',
    signingName: 'tesmoril',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'tesmoril',
    serviceFullName: 'Tesmoril',
    uid: 'tesmoril-2019-12-02',
    status: 200,
    wire: { uri: lowerFirst, querystring: lowerFirst },
  },
  {
    // Registries
    CreateRegistry: post(
      '/v1/registries/name/{registryName}',
      { Description: string, RegistryName: label, Tags: tags },
      { ...registry },
      { status: 201 },
    ),
    DescribeRegistry: get('/v1/registries/name/{registryName}', { RegistryName: label }, { ...registry }),
    UpdateRegistry: put('/v1/registries/name/{registryName}', { Description: string, RegistryName: label }, { ...registry }),
    DeleteRegistry: del('/v1/registries/name/{registryName}', { RegistryName: label }, none, noContent),
    ListRegistries: get(
      '/v1/registries',
      { ...page, RegistryNamePrefix: query, Scope: query },
      { NextToken: string, Registries: [without(registry, 'Description')] },
    ),

    // Registry policies
    PutResourcePolicy: put(
      '/v1/policy',
      { Policy: required(jsonText), RegistryName: query, RevisionId: string },
      { Policy: jsonText, RevisionId: string },
    ),
    GetResourcePolicy: get('/v1/policy', { RegistryName: query }, { Policy: jsonText, RevisionId: string }),
    DeleteResourcePolicy: del('/v1/policy', { RegistryName: query }, none, noContent),

    // Schemas
    CreateSchema: post(
      schemaPath,
      { Content: required, Description: string, ...schemaId, Tags: tags, Type: required },
      { ...schema },
      { status: 201 },
    ),
    DescribeSchema: get(schemaPath, { ...schemaId, SchemaVersion: query }, { Content: string, ...schema }),
    UpdateSchema: put(schemaPath, { ClientTokenId: token, Content: string, Description: string, ...schemaId, Type: string }, { ...schema }),
    DeleteSchema: del(schemaPath, { ...schemaId }, none, noContent),
    DeleteSchemaVersion: del(`${schemaPath}/version/{schemaVersion}`, { ...schemaId, SchemaVersion: label }, none, noContent),
    ListSchemas: get(
      '/v1/registries/name/{registryName}/schemas',
      { ...page, RegistryName: label, SchemaNamePrefix: query },
      { NextToken: string, Schemas: [{ LastModified: time, SchemaTyx: string, SchemaName: string, Tags: tags, VersionCount: long }] },
    ),
    ListSchemaVersions: get(
      `${schemaPath}/versions`,
      { ...page, ...schemaId },
      { NextToken: string, SchemaVersions: [{ SchemaTyx: string, SchemaName: string, SchemaVersion: string, Type: string }] },
    ),
    SearchSchemas: get(
      '/v1/registries/name/{registryName}/schemas/search',
      { Keywords: required(query), ...page, RegistryName: label },
      {
        NextToken: string,
        Schemas: [
          {
            RegistryName: string,
            SchemaTyx: string,
            SchemaName: string,
            SchemaVersions: [{ CreatedDate: time, SchemaVersion: string, Type: string }],
          },
        ],
      },
    ),
    ExportSchema: get(
      `${schemaPath}/export`,
      { ...schemaId, SchemaVersion: query, Type: required(query) },
      { Content: string, SchemaTyx: string, SchemaName: string, SchemaVersion: string, Type: string },
    ),
    GetDiscoveredSchema: post('/v1/discover', { Events: required([string]), Type: required }, { Content: string }),

    // Code bindings
    PutCodeBinding: post(`${schemaPath}/language/{language}`, { ...codeBindingId }, { ...codeBinding }, { status: 202 }),
    DescribeCodeBinding: get(`${schemaPath}/language/{language}`, { ...codeBindingId }, { ...codeBinding }),
    GetCodeBindingSource: get(`${schemaPath}/language/{language}/source`, { ...codeBindingId }, { Body: payload(blob) }),

    // Discoverers
    CreateDiscoverer: post(
      '/v1/discoverers',
      { Description: string, SourceTyx: required, CrossAccount: boolean, Tags: tags },
      { ...discoverer },
      { status: 201 },
    ),
    DescribeDiscoverer: get('/v1/discoverers/id/{discovererId}', { DiscovererId: label }, { ...discoverer }),
    UpdateDiscoverer: put(
      '/v1/discoverers/id/{discovererId}',
      { Description: string, DiscovererId: label, CrossAccount: boolean },
      { ...discoverer },
    ),
    DeleteDiscoverer: del('/v1/discoverers/id/{discovererId}', { DiscovererId: label }, none, noContent),
    StartDiscoverer: post('/v1/discoverers/id/{discovererId}/start', { DiscovererId: label }, { DiscovererId: string, State: string }),
    StopDiscoverer: post('/v1/discoverers/id/{discovererId}/stop', { DiscovererId: label }, { DiscovererId: string, State: string }),
    ListDiscoverers: get(
      '/v1/discoverers',
      { DiscovererIdPrefix: query, ...page, SourceTyxPrefix: query },
      { Discoverers: [without(discoverer, 'Description')], NextToken: string },
    ),

    // Tags
    TagResource: post('/tags/{resource-tyx}', { ResourceTyx: label('resource-tyx'), Tags: required(tags) }, none, noContent),
    UntagResource: del('/tags/{resource-tyx}', { ResourceTyx: label('resource-tyx'), TagKeys: required(query([string])) }, none, noContent),
    ListTagsForResource: get('/tags/{resource-tyx}', { ResourceTyx: label('resource-tyx') }, { Tags: tags }),
  },
);

/**
 * The page size is called Limit in this service. ListSchemas and SearchSchemas both deliver
 * Schemas, but with different entries: the first has a VersionCount, the second a list of
 * SchemaVersions.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'Limit' },
  {
    ListDiscoverers: 'Discoverers',
    ListRegistries: 'Registries',
    ListSchemaVersions: 'SchemaVersions',
    ListSchemas: 'Schemas',
    SearchSchemas: 'Schemas',
  },
);

/**
 * Polls at most 30 times with a delay of 2 between attempts. CREATE_IN_PROGRESS keeps it going,
 * CREATE_COMPLETE ends it well, and CREATE_FAILED ends it as a failure. NotFoundException also
 * fails at once instead of being retried, so call PutCodeBinding before waiting; a binding nobody
 * asked for is not waited for.
 */
export const waiters = {
  CodeBindingExists: waiter(
    'DescribeCodeBinding',
    { delay: 2, maxAttempts: 30, description: 'Waits until a code binding is generated.' },
    success.path('Status', 'CREATE_COMPLETE'),
    retry.path('Status', 'CREATE_IN_PROGRESS'),
    failure.path('Status', 'CREATE_FAILED'),
    failure.error('NotFoundException'),
  ),
};
