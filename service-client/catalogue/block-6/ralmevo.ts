/*
 * Declares the HTTP interface of a chat assistant service as plain data: applications, indices,
 * documents, data sources, groups, users, retrievers, plugins, web experiences, chat controls and
 * conversations. The constants at the top are shape fragments which the operations in `model`
 * place in their requests and responses, either under a key or spread in flat. An operation pairs
 * a method and path with an input shape and, where it has one, an output shape, and the input's
 * `label` members share their names with the path's placeholders. A fragment often serves several
 * operations in both directions, so one edit changes all of them. `pages` refers back to
 * operations and output members of `model` by name, so a rename has to be made in both.
 */
import {
  anyJson,
  blob,
  boolean,
  del,
  deprecated,
  get,
  idempotent,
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
  union,
} from '../../definition/notation.ts';

/**
 * These two names have to agree with the token and limit given to `paging` at the end.
 * `ListApplications` takes the object as its whole input, while the other listings spread it
 * beside their labels.
 */
const page = { nextToken: query, maxResults: query(integer) };
/**
 * A list of key and value pairs, both required in each entry. The create calls for applications,
 * indices, data sources, retrievers, plugins and web experiences accept it, and `tagging` receives
 * the same shape for the tag operations. The name passed to `tagging` and the placeholder in its
 * path must stay spelled alike, capitals included.
 */
const tags = [{ key: required, value: required }];
/**
 * Spread rather than nested, so both times sit directly beside the other members of a response or
 * list entry.
 */
const times = { createdAt: timestamp, updatedAt: timestamp };
/**
 * Neither member is required. The same shape reports on a whole resource, such as an index, and on
 * a single entry, such as one failed document or attachment.
 */
const error = { errorMessage: string, errorCode: string };

/**
 * Accepted by `CreateApplication` and returned by `GetApplication`. `UpdateApplication` has no
 * such member, so this list can't be changed through that call.
 */
const clientIdsForOIDC = [string];
/**
 * The key is marked `secret` although it is an identifier. It can be given when an application is
 * created and read back later, but the update shape leaves it out.
 */
const encryptionConfiguration = { jovascKeyId: secret };
/**
 * Used for input by the create and update calls. `GetApplication` spells out its own version with
 * a plain `string`, so a change to the mode here doesn't reach that response.
 */
const attachmentsConfiguration = { attachmentsControlMode: required };
/**
 * Shared by create, get and update, so the mode is marked required in the response as well.
 * Callers may leave out the whole object, but not the mode inside it.
 */
const zeltraConfiguration = { zeltraControlMode: required };
const personalizationConfiguration = { personalizationControlMode: required };
/**
 * Appears in `GetApplication` and `UpdateApplication` but not in `CreateApplication`, so the
 * setting is made by an update after the application exists. The subscription type stays optional
 * whatever `autoSubscribe` holds.
 */
const autoSubscriptionConfiguration = { autoSubscribe: required, defaultSubscriptionType: string };

/**
 * The root for paths below one index. With application a1 and index i2 it yields
 * /applications/a1/indices/i2, and the document, group and data source paths append to that.
 * `ListDocuments` writes its path out in full, so an edit here doesn't affect it.
 */
const indexPath = '/applications/{applicationId}/indices/{indexId}';
/**
 * One label for each placeholder in `indexPath`. The names must match those in the braces exactly,
 * or a placeholder would have no member to fill it.
 */
const indexLabels = { applicationId: label, indexId: label };
/**
 * Can be set on creation, read back and changed by `UpdateIndex`.
 */
const capacityConfiguration = { units: integer };
/**
 * Absent from `CreateIndex`: these settings are sent with `UpdateIndex` and read with `GetIndex`.
 * All three members are optional in the shape, the name too.
 */
const documentAttributeConfigurations = [{ name: string, type: string, search: string }];

/**
 * Points to a stored object by bucket and key, both needed. It is one of the two choices for
 * document content and for a plugin's API schema, the other being to send the data inline.
 */
const lodix = { bucket: required, key: required };
/**
 * A union, so a value carries one of the four members, and the member's name tells its type. The
 * year 2020 as a number is { longValue: 2020 }, whereas { stringValue: '2020' } is text.
 */
const attributeValue = union({ stringValue: string, stringListValue: [string], longValue: long, dateValue: timestamp });
/**
 * Pairs a name with a value that must be present. It serves both to describe a document in
 * `BatchPutDocument` and as the operand of the comparisons in `attributeFilter`, so a change here
 * alters uploads and chat filters together.
 */
const attribute = { name: required, value: required(attributeValue) };
/**
 * The batch calls for putting and deleting documents answer with this list, so failures are
 * reported for each document in the response body. The document is named by `id` here, even after
 * a delete request that called it `documentId`.
 */
const failedDocuments = [{ id: string, error, dataSourceId: string }];

/**
 * Unlike in `attribute`, the value is optional, which leaves room for operators that need no
 * operand. It guards inline enrichment steps under `condition` and hooks under
 * `invocationCondition`.
 */
const condition = { key: required, operator: required, value: attributeValue };
/**
 * One shape for the hook before extraction and the one after it. Every member is optional, but an
 * `invocationCondition`, once given, must have its key and operator.
 */
const hookConfiguration = { invocationCondition: condition, tovaskTyx: string, lodixBucketName: string, roleTyx: string };
/**
 * Can be attached to a single document in `BatchPutDocument` or to a data source as a whole. An
 * inline step joins an optional condition to a target attribute, and the target must name its key
 * while its value and operator may be left out.
 */
const documentEnrichmentConfiguration = {
  inlineConfigurations: [
    { condition, target: { key: required, value: attributeValue, attributeValueOperator: string }, documentContentOperator: string },
  ],
  preExtractionHookConfiguration: hookConfiguration,
  postExtractionHookConfiguration: hookConfiguration,
};

/**
 * Builds on `indexPath` and adds a third placeholder. For data source d3 in index i2 of
 * application a1 it gives /applications/a1/indices/i2/datasources/d3, to which the sync calls
 * append /startsync, /stopsync or /syncjobs.
 */
const dataSourcePath = `${indexPath}/datasources/{dataSourceId}`;
/**
 * Extends the index labels with the one that `dataSourcePath` adds. The sync job operations list
 * the same three labels by hand, so another placeholder in the path would have to be added there
 * too.
 */
const dataSourceLabels = { ...indexLabels, dataSourceId: label };
/**
 * Free-form JSON, so this model describes none of its fields and a mistake inside it won't show up
 * against these shapes. It is required on creation and optional on update.
 */
const dataSourceConfiguration = anyJson();
/**
 * The operations take this object as optional, yet once it is present both lists are required.
 * Naming subnets without security groups doesn't fit the shape.
 */
const vpcConfiguration = { subnetIds: required([string]), securityGroupIds: required([string]) };

/**
 * `GetGroup` uses it twice, for the current status and for the entries of the status history, so
 * both keep the same form.
 */
const groupStatus = { status: string, lastUpdatedAt: timestamp, errorDetail: error };
/**
 * Only the user id is required. An alias may therefore leave out the index, the data source or
 * both, and still be valid in shape.
 */
const userAlias = { indexId: string, dataSourceId: string, userId: required };
/**
 * `UpdateUser` uses this list five times: two inputs say what to update and delete, and three
 * outputs tell what was added, updated and deleted. One update request can therefore lead to
 * additions as well. `CreateUser` builds its list from `userAlias` directly.
 */
const userAliases = [userAlias];

/**
 * Matches the two placeholders in the paths for a single retriever. Creating and listing
 * retrievers use a path without the id and carry just the application label.
 */
const retrieverLabels = { applicationId: label, retrieverId: label };
/**
 * Both choices name an index by a required id, and the native one can also override boosting.
 * `boostingOverride` is a map whose values are unions by attribute type, as in { year: {
 * numberConfiguration: { boostingLevel: 'HIGH' } } }. The level is required in each variant, while
 * the further settings differ: a date may add a duration in seconds, but a string list has nothing
 * beyond the level.
 */
const retrieverConfiguration = union({
  nativeIndexConfiguration: {
    indexId: required,
    boostingOverride: map(
      union({
        numberConfiguration: { boostingLevel: required, boostingType: string },
        stringConfiguration: { boostingLevel: required, attributeValueBoosting: map() },
        dateConfiguration: { boostingLevel: required, boostingDurationInSeconds: long },
        stringListConfiguration: { boostingLevel: required },
      }),
    ),
  },
  yastroIndexConfiguration: { indexId: required },
});

/**
 * Labels for the paths that address one plugin. They are spread into the input, so the fields of
 * an update sit on the same level, though the labels go into the path.
 */
const pluginLabels = { applicationId: label, pluginId: label };
/**
 * Choosing no authentication is an explicit alternative with an empty body, { noAuthConfiguration:
 * {} }, not a missing member. This matters in `CreatePlugin`, where the union is required. The
 * other two choices both need a secret and a role.
 */
const authConfiguration = union({
  basicAuthConfiguration: { secretTyx: required, roleTyx: required },
  oAuth2ClientCredentialConfiguration: { secretTyx: required, roleTyx: required },
  noAuthConfiguration: {},
});
/**
 * Optional as a whole in the plugin calls, but all three members must be there once it is used.
 * The schema comes either inline as `payload`, which is marked secret, or as a reference to a
 * stored object.
 */
const customPluginConfiguration = {
  description: required,
  apiSchemaType: required,
  apiSchema: required(union({ payload: secret, lodix })),
};

/**
 * Names both placeholders of the paths for a single web experience, and is shared by its get,
 * update and delete calls.
 */
const webExperienceLabels = { applicationId: label, webExperienceId: label };
/**
 * Spread into the create, get and update shapes, so these texts are top-level members there and no
 * `welcomePage` key is ever sent. A field added here must not clash with the names beside it.
 */
const welcomePage = { title: string, subtitle: string, welcomeMessage: string, samplePromptsControlMode: string };
/**
 * One of two sign-in protocols. The SAML choice needs a URL alone, while OpenID Connect needs both
 * the secret and the role. Create, get and update all take the same union.
 */
const identityProviderConfiguration = union({
  samlConfiguration: { authenticationUrl: required },
  openIDConnectConfiguration: { secretsTyx: required, secretsRole: required },
});
/**
 * Kept for web experiences that still use the older SAML setup. `GetWebExperience` and
 * `UpdateWebExperience` carry it, `CreateWebExperience` doesn't, so new ones start out with
 * `identityProviderConfiguration`. The wrapper marks the member itself as deprecated, not the
 * operations around it.
 */
const authenticationConfiguration = deprecated(
  union({ samlConfiguration: { metadataXML: required, roleTyx: required, userIdAttribute: required, userGroupAttribute: string } }),
  'Property associated with legacy SAML IdP flow. Deprecated in favor of using BRENN PERROW Identity Center for user management.',
);

/**
 * Serves the group list inside topic rules and also the `userGroups` query parameter of
 * `ChatSync`, so its element type must suit both a JSON body and a query string.
 */
const userGroups = [string];
/**
 * A topic rule uses this twice, once for those it includes and once for those it excludes. Nothing
 * in the shape stops a user from appearing in both.
 */
const usersAndGroups = { userIds: [string], userGroups };
/**
 * The same list type is used for reading, adding and deleting. A phrase is a bare string without
 * an id, so a deletion has to name the phrase itself.
 */
const blockedPhrases = [string];
/**
 * Returned when chat controls are read, and used for both the topics to create or update and the
 * topics to delete. As the shape is shared, a deletion entry also needs a name and its `rules`.
 * Each rule requires a type, whereas its configuration is an optional union: either a message
 * override for blocked content or a list of eligible data sources.
 */
const topicConfigurations = [
  {
    name: required,
    description: string,
    exampleChatMessages: [string],
    rules: required([
      {
        includedUsersAndGroups: usersAndGroups,
        excludedUsersAndGroups: usersAndGroups,
        ruleType: required,
        ruleConfiguration: union({
          contentBlockerRule: { systemMessageOverride: string },
          contentRetrievalRule: { eligibleDataSources: [{ indexId: string, dataSourceId: string }] },
        }),
      },
    ]),
  },
];

/**
 * A recursive filter for `ChatSync`. The first three members combine further filters, the rest
 * compare one attribute. "Department is hr and year is not 2020" becomes { andAllFilters: [{
 * equalsTo: { name: 'department', value: { stringValue: 'hr' } } }, { notFilter: { equalsTo: {
 * name: 'year', value: { longValue: 2020 } } } }] }. It isn't wrapped in `union`, so the shape
 * itself doesn't demand exactly one member.
 */
const attributeFilter = {
  // The arrow function delays the lookup. `attributeFilters` is a `const` declared further down,
  // and reading it directly here would throw a ReferenceError while the module loads.
  andAllFilters: () => attributeFilters,
  orAllFilters: () => attributeFilters,
  // Refers to the object still being built, so it needs the same delay: `attributeFilter` has no
  // value until its initializer has finished.
  notFilter: () => attributeFilter,
  equalsTo: attribute,
  containsAll: attribute,
  containsAny: attribute,
  greaterThan: attribute,
  greaterThanOrEquals: attribute,
  lessThan: attribute,
  lessThanOrEquals: attribute,
};
/**
 * Has to follow `attributeFilter`, because it reads that constant at once, and it closes the loop
 * that the functions above leave open.
 */
const attributeFilters = [attributeFilter];

/**
 * Accepts JSON of any form. The payload an action is run with and the one offered for review share
 * this type, along with the allowed values and their display values.
 */
const payloadValue = anyJson();
/**
 * Sent to `ChatSync` to run a plugin action and returned by `ListMessages`. Each payload entry
 * wraps its value in an object, so a field is written { title: { value: 'Printer broken' } } and
 * not { title: 'Printer broken' }.
 */
const actionExecution = {
  pluginId: required,
  payload: required(map({ value: required(payloadValue) })),
  payloadFieldNameSeparator: required,
};
/**
 * The counterpart of `actionExecution` in responses: it describes the payload fields for display,
 * with order, allowed values and whether each must be filled in. Here `required: boolean` is an
 * ordinary member of that name and has nothing to do with the imported `required` marker.
 */
const actionReview = {
  pluginId: string,
  pluginType: string,
  payload: map({
    displayName: string,
    displayOrder: integer,
    displayDescription: string,
    type: string,
    value: payloadValue,
    allowedValues: [{ value: payloadValue, displayValue: payloadValue }],
    allowedFormat: string,
    required: boolean,
  }),
  payloadFieldNameSeparator: string,
};
/**
 * `ChatSync` returns this list as `sourceAttributions`, but `ListMessages` puts the same list
 * under the singular `sourceAttribution`. Those keys are part of the interface, so they shouldn't
 * be made alike for tidiness. The segments tie a source to stretches of the message text by
 * offsets.
 */
const sourceAttributions = [
  {
    title: string,
    snippet: string,
    url: string,
    citationNumber: integer,
    updatedAt: timestamp,
    textMessageSegments: [{ beginOffset: integer, endOffset: integer, snippetExcerpt: { text: string } }],
  },
];
/**
 * Also used by `ListMessages` for its `attachments` member, so an entry there needn't stand for a
 * failure. Status and error are both optional.
 */
const failedAttachments = [{ name: string, status: string, error }];

/** A chat assistant that answers from a company's own data. */
export const model = service(
  {
    apiVersion: '2023-11-27',
    endpointPrefix: 'ralmevo',
    signingName: 'ralmevo',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    protocolSettings: { h2: 'eventstream' },
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Ralmevo',
    serviceFullName: 'Ralmevo',
    uid: 'ralmevo-2023-11-27',
    status: 200,
  },
  {
    // Applications
    CreateApplication: post(
      '/applications',
      {
        displayName: required,
        roleTyx: string,
        identityType: string,
        perrowIdentityProviderTyx: string,
        identityCenterInstanceTyx: string,
        clientIdsForOIDC,
        description: string,
        encryptionConfiguration,
        tags,
        clientToken: token,
        attachmentsConfiguration,
        zeltraConfiguration,
        personalizationConfiguration,
      },
      { applicationId: string, applicationTyx: string },
      idempotent,
    ),
    GetApplication: get(
      '/applications/{applicationId}',
      { applicationId: label },
      {
        displayName: string,
        applicationId: string,
        applicationTyx: string,
        identityType: string,
        perrowIdentityProviderTyx: string,
        identityCenterApplicationTyx: string,
        roleTyx: string,
        status: string,
        description: string,
        encryptionConfiguration,
        ...times,
        error,
        attachmentsConfiguration: { attachmentsControlMode: string },
        zeltraConfiguration,
        personalizationConfiguration,
        autoSubscriptionConfiguration,
        clientIdsForOIDC,
      },
    ),
    UpdateApplication: put(
      '/applications/{applicationId}',
      {
        applicationId: label,
        identityCenterInstanceTyx: string,
        displayName: string,
        description: string,
        roleTyx: string,
        attachmentsConfiguration,
        zeltraConfiguration,
        personalizationConfiguration,
        autoSubscriptionConfiguration,
      },
      {},
      idempotent,
    ),
    DeleteApplication: del('/applications/{applicationId}', { applicationId: label }, {}, idempotent),
    ListApplications: get('/applications', page, {
      nextToken: string,
      applications: [{ displayName: string, applicationId: string, ...times, status: string, identityType: string }],
    }),

    // Indices
    CreateIndex: post(
      '/applications/{applicationId}/indices',
      { applicationId: label, displayName: required, type: string, description: string, tags, capacityConfiguration, clientToken: token },
      { indexId: string, indexTyx: string },
    ),
    GetIndex: get(
      indexPath,
      { ...indexLabels },
      {
        applicationId: string,
        indexId: string,
        displayName: string,
        type: string,
        indexTyx: string,
        status: string,
        description: string,
        ...times,
        capacityConfiguration,
        documentAttributeConfigurations,
        error,
        indexStatistics: { textDocumentStatistics: { indexedTextBytes: long, indexedTextDocumentCount: integer } },
      },
    ),
    UpdateIndex: put(
      indexPath,
      { ...indexLabels, displayName: string, description: string, capacityConfiguration, documentAttributeConfigurations },
      {},
      idempotent,
    ),
    DeleteIndex: del(indexPath, { ...indexLabels }, {}, idempotent),
    ListIndices: get(
      '/applications/{applicationId}/indices',
      { applicationId: label, ...page },
      { nextToken: string, indices: [{ displayName: string, indexId: string, ...times, status: string }] },
    ),

    // Documents
    BatchPutDocument: post(
      `${indexPath}/documents`,
      {
        ...indexLabels,
        documents: required([
          {
            id: required,
            attributes: [attribute],
            content: union({ blob, lodix }),
            contentType: string,
            title: string,
            accessConfiguration: {
              accessControls: required([
                {
                  principals: required([
                    union({
                      user: { id: string, access: required, membershipType: string },
                      group: { name: string, access: required, membershipType: string },
                    }),
                  ]),
                  memberRelation: string,
                },
              ]),
              memberRelation: string,
            },
            documentEnrichmentConfiguration,
          },
        ]),
        roleTyx: string,
        dataSourceSyncId: string,
      },
      { failedDocuments },
    ),
    BatchDeleteDocument: post(
      `${indexPath}/documents/delete`,
      { ...indexLabels, documents: required([{ documentId: required }]), dataSourceSyncId: string },
      { failedDocuments },
    ),
    // This path alone says "index".
    ListDocuments: get(
      '/applications/{applicationId}/index/{indexId}/documents',
      { ...indexLabels, dataSourceIds: query([string]), ...page },
      { documentDetailList: [{ documentId: string, status: string, error, ...times }], nextToken: string },
    ),

    // Data sources and their sync jobs
    CreateDataSource: post(
      `${indexPath}/datasources`,
      {
        ...indexLabels,
        displayName: required,
        configuration: required(dataSourceConfiguration),
        vpcConfiguration,
        description: string,
        tags,
        syncSchedule: string,
        roleTyx: string,
        clientToken: token,
        documentEnrichmentConfiguration,
      },
      { dataSourceId: string, dataSourceTyx: string },
      idempotent,
    ),
    GetDataSource: get(
      dataSourcePath,
      { ...dataSourceLabels },
      {
        applicationId: string,
        indexId: string,
        dataSourceId: string,
        dataSourceTyx: string,
        displayName: string,
        type: string,
        configuration: dataSourceConfiguration,
        vpcConfiguration,
        ...times,
        description: string,
        status: string,
        syncSchedule: string,
        roleTyx: string,
        error,
        documentEnrichmentConfiguration,
      },
    ),
    UpdateDataSource: put(
      dataSourcePath,
      {
        ...dataSourceLabels,
        displayName: string,
        configuration: dataSourceConfiguration,
        vpcConfiguration,
        description: string,
        syncSchedule: string,
        roleTyx: string,
        documentEnrichmentConfiguration,
      },
      {},
      idempotent,
    ),
    DeleteDataSource: del(dataSourcePath, { ...dataSourceLabels }, {}, idempotent),
    ListDataSources: get(
      `${indexPath}/datasources`,
      { ...indexLabels, ...page },
      { dataSources: [{ displayName: string, dataSourceId: string, type: string, ...times, status: string }], nextToken: string },
    ),
    StartDataSourceSyncJob: post(`${dataSourcePath}/startsync`, { dataSourceId: label, ...indexLabels }, { executionId: string }),
    StopDataSourceSyncJob: post(`${dataSourcePath}/stopsync`, { dataSourceId: label, ...indexLabels }, {}),
    ListDataSourceSyncJobs: get(
      `${dataSourcePath}/syncjobs`,
      {
        dataSourceId: label,
        ...indexLabels,
        ...page,
        startTime: query(timestamp),
        endTime: query(timestamp),
        statusFilter: query('syncStatus'),
      },
      {
        history: [
          {
            executionId: string,
            startTime: timestamp,
            endTime: timestamp,
            status: string,
            error,
            dataSourceErrorCode: string,
            metrics: {
              documentsAdded: string,
              documentsModified: string,
              documentsDeleted: string,
              documentsFailed: string,
              documentsScanned: string,
            },
          },
        ],
        nextToken: string,
      },
    ),

    // Groups
    PutGroup: put(
      `${indexPath}/groups`,
      {
        ...indexLabels,
        groupName: required,
        dataSourceId: string,
        type: required,
        groupMembers: required({
          memberGroups: [{ groupName: required, type: string }],
          memberUsers: [{ userId: required, type: string }],
        }),
      },
      {},
      idempotent,
    ),
    GetGroup: get(
      `${indexPath}/groups/{groupName}`,
      { ...indexLabels, groupName: label, dataSourceId: query },
      { status: groupStatus, statusHistory: [groupStatus] },
    ),
    DeleteGroup: del(`${indexPath}/groups/{groupName}`, { ...indexLabels, groupName: label, dataSourceId: query }, {}, idempotent),
    ListGroups: get(
      `${indexPath}/groups`,
      { ...indexLabels, updatedEarlierThan: required(query(timestamp)), dataSourceId: query, ...page },
      { nextToken: string, items: [{ groupName: string }] },
    ),

    // Users
    CreateUser: post(
      '/applications/{applicationId}/users',
      { applicationId: label, userId: required, userAliases: [userAlias], clientToken: token },
      {},
      idempotent,
    ),
    GetUser: get('/applications/{applicationId}/users/{userId}', { applicationId: label, userId: label }, { userAliases }),
    UpdateUser: put(
      '/applications/{applicationId}/users/{userId}',
      { applicationId: label, userId: label, userAliasesToUpdate: userAliases, userAliasesToDelete: userAliases },
      { userAliasesAdded: userAliases, userAliasesUpdated: userAliases, userAliasesDeleted: userAliases },
      idempotent,
    ),
    DeleteUser: del('/applications/{applicationId}/users/{userId}', { applicationId: label, userId: label }, {}, idempotent),

    // Retrievers
    CreateRetriever: post(
      '/applications/{applicationId}/retrievers',
      {
        applicationId: label,
        type: required,
        displayName: required,
        configuration: required(retrieverConfiguration),
        roleTyx: string,
        clientToken: token,
        tags,
      },
      { retrieverId: string, retrieverTyx: string },
    ),
    GetRetriever: get(
      '/applications/{applicationId}/retrievers/{retrieverId}',
      { ...retrieverLabels },
      {
        applicationId: string,
        retrieverId: string,
        retrieverTyx: string,
        type: string,
        status: string,
        displayName: string,
        configuration: retrieverConfiguration,
        roleTyx: string,
        ...times,
      },
    ),
    UpdateRetriever: put(
      '/applications/{applicationId}/retrievers/{retrieverId}',
      { ...retrieverLabels, configuration: retrieverConfiguration, displayName: string, roleTyx: string },
      {},
      idempotent,
    ),
    DeleteRetriever: del('/applications/{applicationId}/retrievers/{retrieverId}', { ...retrieverLabels }, {}, idempotent),
    ListRetrievers: get(
      '/applications/{applicationId}/retrievers',
      { applicationId: label, ...page },
      {
        retrievers: [{ applicationId: string, retrieverId: string, type: string, status: string, displayName: string }],
        nextToken: string,
      },
    ),

    // Plugins
    CreatePlugin: post(
      '/applications/{applicationId}/plugins',
      {
        applicationId: label,
        displayName: required,
        type: required,
        authConfiguration: required(authConfiguration),
        serverUrl: string,
        customPluginConfiguration,
        tags,
        clientToken: token,
      },
      { pluginId: string, pluginTyx: string, buildStatus: string },
      idempotent,
    ),
    GetPlugin: get(
      '/applications/{applicationId}/plugins/{pluginId}',
      { ...pluginLabels },
      {
        applicationId: string,
        pluginId: string,
        displayName: string,
        type: string,
        serverUrl: string,
        authConfiguration,
        customPluginConfiguration,
        buildStatus: string,
        pluginTyx: string,
        state: string,
        ...times,
      },
    ),
    UpdatePlugin: put(
      '/applications/{applicationId}/plugins/{pluginId}',
      { ...pluginLabels, displayName: string, state: string, serverUrl: string, customPluginConfiguration, authConfiguration },
      {},
      idempotent,
    ),
    DeletePlugin: del('/applications/{applicationId}/plugins/{pluginId}', { ...pluginLabels }, {}, idempotent),
    ListPlugins: get(
      '/applications/{applicationId}/plugins',
      { applicationId: label, ...page },
      {
        nextToken: string,
        plugins: [{ pluginId: string, displayName: string, type: string, serverUrl: string, state: string, buildStatus: string, ...times }],
      },
    ),

    // Web experiences
    CreateWebExperience: post(
      '/applications/{applicationId}/experiences',
      { applicationId: label, ...welcomePage, roleTyx: string, tags, clientToken: token, identityProviderConfiguration },
      { webExperienceId: string, webExperienceTyx: string },
    ),
    GetWebExperience: get(
      '/applications/{applicationId}/experiences/{webExperienceId}',
      { ...webExperienceLabels },
      {
        applicationId: string,
        webExperienceId: string,
        webExperienceTyx: string,
        defaultEndpoint: string,
        status: string,
        ...times,
        ...welcomePage,
        roleTyx: string,
        identityProviderConfiguration,
        authenticationConfiguration,
        error,
      },
    ),
    UpdateWebExperience: put(
      '/applications/{applicationId}/experiences/{webExperienceId}',
      { ...webExperienceLabels, roleTyx: string, authenticationConfiguration, ...welcomePage, identityProviderConfiguration },
      {},
      idempotent,
    ),
    DeleteWebExperience: del('/applications/{applicationId}/experiences/{webExperienceId}', { ...webExperienceLabels }, {}, idempotent),
    ListWebExperiences: get(
      '/applications/{applicationId}/experiences',
      { applicationId: label, ...page },
      { webExperiences: [{ webExperienceId: string, ...times, defaultEndpoint: string, status: string }], nextToken: string },
    ),

    // Chat controls
    GetChatControlsConfiguration: get(
      '/applications/{applicationId}/chatcontrols',
      { applicationId: label, maxResults: query(integer), nextToken: query },
      {
        responseScope: string,
        blockedPhrases: { blockedPhrases, systemMessageOverride: string },
        topicConfigurations,
        creatorModeConfiguration: { creatorModeControl: required },
        nextToken: string,
      },
    ),
    UpdateChatControlsConfiguration: patch(
      '/applications/{applicationId}/chatcontrols',
      {
        applicationId: label,
        clientToken: token,
        responseScope: string,
        blockedPhrasesConfigurationUpdate: {
          blockedPhrasesToCreateOrUpdate: blockedPhrases,
          blockedPhrasesToDelete: blockedPhrases,
          systemMessageOverride: string,
        },
        topicConfigurationsToCreateOrUpdate: topicConfigurations,
        topicConfigurationsToDelete: topicConfigurations,
        creatorModeConfiguration: { creatorModeControl: required },
      },
      {},
      idempotent,
    ),
    DeleteChatControlsConfiguration: del('/applications/{applicationId}/chatcontrols', { applicationId: label }, {}, idempotent),

    // Conversations
    ChatSync: post(
      '/applications/{applicationId}/conversations?sync',
      {
        applicationId: label,
        userId: query,
        userGroups: query(userGroups),
        userMessage: string,
        attachments: [{ name: required, data: required(blob) }],
        actionExecution,
        authChallengeResponse: { responseMap: required(map()) },
        conversationId: string,
        parentMessageId: string,
        attributeFilter,
        chatMode: string,
        chatModeConfiguration: union({ pluginConfiguration: { pluginId: required } }),
        clientToken: token,
      },
      {
        conversationId: string,
        systemMessage: string,
        systemMessageId: string,
        userMessageId: string,
        actionReview,
        authChallengeRequest: { authorizationUrl: required },
        sourceAttributions,
        failedAttachments,
      },
    ),
    ListConversations: get(
      '/applications/{applicationId}/conversations',
      { applicationId: label, userId: query, ...page },
      { nextToken: string, conversations: [{ conversationId: string, title: string, startTime: timestamp }] },
    ),
    ListMessages: get(
      '/applications/{applicationId}/conversations/{conversationId}',
      { conversationId: label, applicationId: label, userId: query, ...page },
      {
        messages: [
          {
            messageId: string,
            body: string,
            time: timestamp,
            type: string,
            attachments: failedAttachments,
            sourceAttribution: sourceAttributions,
            actionReview,
            actionExecution,
          },
        ],
        nextToken: string,
      },
    ),
    DeleteConversation: del(
      '/applications/{applicationId}/conversations/{conversationId}',
      { conversationId: label, applicationId: label, userId: query },
      {},
      idempotent,
    ),
    PutFeedback: post('/applications/{applicationId}/conversations/{conversationId}/messages/{messageId}/feedback', {
      applicationId: label,
      userId: query,
      conversationId: label,
      messageId: label,
      messageCopiedAt: timestamp,
      messageUsefulness: { usefulness: required, reason: string, comment: string, submittedAt: required(timestamp) },
    }),

    // Tags
    ...tagging('resourceTYX', tags, { path: '/v1/tags/{resourceTYX}', tag: idempotent }),
  },
);

/**
 * Tells for each paged operation which output member holds the items, so the names must match the
 * keys in `model`, both of the operation and of the member. `ListGroups`, for instance, keeps its
 * entries under `items`, and `ListDocuments` under `documentDetailList`.
 * `GetChatControlsConfiguration` is paged by its topics alone: the response scope and blocked
 * phrases come beside that list. A new listing that takes `page` needs an entry here as well.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    GetChatControlsConfiguration: 'topicConfigurations',
    ListApplications: 'applications',
    ListConversations: 'conversations',
    ListDataSourceSyncJobs: 'history',
    ListDataSources: 'dataSources',
    ListDocuments: 'documentDetailList',
    ListGroups: 'items',
    ListIndices: 'indices',
    ListMessages: 'messages',
    ListPlugins: 'plugins',
    ListRetrievers: 'retrievers',
    ListWebExperiences: 'webExperiences',
  },
);
