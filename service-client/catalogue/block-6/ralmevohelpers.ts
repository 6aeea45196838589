/*
 * Declares the HTTP interface of a service for assistants, their sessions and recommendations, and
 * the knowledge bases with contents, import jobs and quick responses that supply them. A
 * resource's full shape is defined once and returned by its create and get calls, while several
 * listings use a shorter copy made with `without`. Material enters in steps: `StartContentUpload`
 * gives out a URL and an `uploadId`, and that id is then passed to `CreateContent`,
 * `UpdateContent` or `StartImportJob`. `pages` names the result list of each paged operation and
 * must follow the names in `model`. A few shapes are exported, so changing them can affect other
 * modules too.
 */
import {
  boolean,
  del,
  double,
  get,
  idempotent,
  integer,
  label,
  map,
  paging,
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
  unixTime,
  without,
} from '../../definition/notation.ts';

/**
 * One shared definition for all times in this interface, from creation times to the expiry of
 * URLs, so their wire format is settled in this single place.
 */
const time = unixTime();
/**
 * Both members go into the query string, even for the POST searches that spread this object, such
 * as `SearchSessions` and `SearchContent`. `QueryAssistant` differs: it declares the same two
 * names itself, as plain body members.
 */
const page = { maxResults: query(integer), nextToken: query };
/**
 * Tags are a map here, as in { team: 'support' }, so a key can't occur twice. The same map is
 * handed to `tagging`, whose resource name must match the placeholder in its path.
 */
export const tags = map();
/**
 * Used when creating an assistant or a knowledge base and returned with both. No update call takes
 * it, so the key is chosen at creation.
 */
const serverSideEncryptionConfiguration = { jovascKeyId: string };

/**
 * Create and get return this under `assistant`. `ListAssistants` spreads it into a new object of
 * its own, so list entries have the same members, and a field added here appears in the listing
 * without further work.
 */
const assistant = {
  assistantTyx: required,
  assistantId: required,
  capabilityConfiguration: { type: string },
  description: string,
  integrationConfiguration: { topicIntegrationTyx: string },
  name: required,
  serverSideEncryptionConfiguration,
  status: required,
  tags,
  type: required,
};
/**
 * The stored form of a link between an assistant and a knowledge base. The request to create one
 * sends a smaller union with just `knowledgeBaseId`, while the answer's `associationData` nests
 * the id and its Tyx one level deeper, so the two can't be swapped.
 */
const assistantAssociation = {
  assistantTyx: required,
  assistantAssociationTyx: required,
  assistantAssociationId: required,
  assistantId: required,
  associationData: required(union({ knowledgeBaseAssociation: { knowledgeBaseTyx: string, knowledgeBaseId: string } })),
  associationType: required,
  tags,
};

/**
 * The value is optional, so a condition may consist of a key alone.
 */
const tagCondition = { key: required, value: string };
/**
 * This list is used at two levels of `tagFilter`: as a filter of its own and as one branch inside
 * `orConditions`.
 */
const andConditions = [tagCondition];
/**
 * A filter takes one of three forms, and nesting ends after one level of "or", so no recursion is
 * needed. "Team a and tier 1, or region x" is written { orConditions: [{ andConditions: [{ key:
 * 'team', value: 'a' }, { key: 'tier', value: '1' }] }, { tagCondition: { key: 'region', value:
 * 'x' } }] }. An "or" inside an "and" can't be expressed and has to be rewritten as branches
 * first.
 */
const tagFilter = union({ andConditions, orConditions: [union({ andConditions, tagCondition })], tagCondition });
/**
 * Returned by create, get and update. The update request accepts just the description and the tag
 * filter, so the name is fixed through this interface once the session exists. `SearchSessions`
 * answers with a short list of identifiers instead of this shape.
 */
const session = {
  description: string,
  integrationConfiguration: { topicIntegrationTyx: string },
  name: required,
  sessionTyx: required,
  sessionId: required,
  tagFilter,
  tags,
};
/**
 * Shared by `SearchSessions` and `SearchContent`. The filter list must be present and each entry
 * needs all three parts. `SearchQuickResponses` has a richer expression of its own with queries
 * and ordering, so changes here don't reach it.
 */
export const searchExpression = { filters: required([{ field: required, operator: required, value: required }]) };

/**
 * Marked secret wherever a question appears: in the input of `QueryAssistant` and in the triggers
 * returned with recommendations.
 */
const queryText = secret(string);
/**
 * Covers excerpts, titles and generated completions, so the text of an answer is treated as secret
 * whichever kind of result carries it.
 */
const answerText = secret(string);
/**
 * Both members are optional, even though the results that hold this object require the object
 * itself. A reader has to cope with a missing score.
 */
const rankingData = { relevanceLevel: string, relevanceScore: double };
/**
 * Highlights are half-open ranges: the begin offset is included and the end offset is not. A range
 * from 4 to 9 covers the five positions 4 to 8, and its length is simply end minus begin.
 */
const excerpt = { highlights: [{ beginOffsetInclusive: integer, endOffsetExclusive: integer }], text: answerText };
/**
 * The title reuses the excerpt shape, so it is an object with text and highlights, not a plain
 * string.
 */
const textData = { excerpt, title: excerpt };
/**
 * Identifies a piece of content together with its knowledge base. It occurs in `document` and as
 * one of the two kinds of reference in `resultData`, with all members optional.
 */
const contentReference = { contentTyx: string, contentId: string, knowledgeBaseTyx: string, knowledgeBaseId: string };
/**
 * Stands beside `data` in recommendations and query results. Neither of the two is marked required
 * there, so code that reads a result shouldn't count on this one being present.
 */
const document = { contentReference: required(contentReference), excerpt, title: excerpt };
/**
 * A result has two required parts: `details` with what was found or generated, and `reference`
 * with where it came from. A generated answer lists its sources as further results of this same
 * shape. That reference is wrapped in a function because `resultData` can't be read while its own
 * initializer is running, and a direct mention would throw as the module loads.
 */
const resultData = {
  details: required(
    union({
      contentData: { rankingData: required(rankingData), textData: required(textData) },
      generativeData: { completion: required(answerText), rankingData: required(rankingData), references: required([() => resultData]) },
      sourceContentData: { id: required, rankingData: required(rankingData), textData: required(textData), type: required },
    }),
  ),
  reference: required(union({ contentReference, generativeReference: { generationId: string, modelId: string } })),
};
/**
 * Links triggers to the recommendations they led to. `NotifyRecommendationsReceived` takes the
 * list as required input and returns one without that mark, next to its errors for single ids.
 */
const recommendationIds = [string];
/**
 * Spread into both the request and the response of `PutFeedback`, so the answer has the same three
 * members plus the assistant's identifiers. A new member would show up on both sides.
 */
const feedback = {
  contentFeedback: required(union({ generativeContentFeedbackData: { relevance: required } })),
  targetId: required,
  targetType: required,
};

/**
 * Nested like this when a knowledge base is created or returned. The separate calls that set or
 * remove the template work on `templateUri` directly, without this wrapper.
 */
const renderingConfiguration = { templateUri: string };
/**
 * A union with a single choice still keeps its extra level: the integration goes under
 * `appIntegrations` and not directly into the configuration. The object fields may be left out.
 */
const sourceConfiguration = union({ appIntegrations: { appIntegrationTyx: required, objectFields: [string] } });
/**
 * The full form, returned by create, get and the call that sets the template URI. The summary
 * below is derived from it, so a member added here also enters the listing unless it is named
 * there.
 */
const knowledgeBase = {
  description: string,
  knowledgeBaseTyx: required,
  knowledgeBaseId: required,
  knowledgeBaseType: required,
  lastContentModificationTime: time,
  name: required,
  renderingConfiguration,
  serverSideEncryptionConfiguration,
  sourceConfiguration,
  status: required,
  tags,
};
/**
 * Drops just the time of the last content change. Anyone who needs it has to ask for the single
 * knowledge base with `GetKnowledgeBase`.
 */
const knowledgeBaseSummary = without(knowledgeBase, 'lastContentModificationTime');

/**
 * Free key and value pairs. They are optional when content is created or updated and when an
 * import starts, but `content` marks them as required in its answer.
 */
const metadata = map();
/**
 * Marked secret since the address itself grants access for a time. Uploads, contents and import
 * jobs pair such a `url` with a `urlExpiry`, whereas `failedRecordReport` has no expiry of its
 * own.
 */
const signedUrl = secret(string);
/**
 * Returned by the create, get and update calls. The link is read as `linkOutUri` but written as
 * `overrideLinkOutUri`, and `UpdateContent` has a separate flag to remove the override.
 * `revisionId` is required here and can be sent back as an optional member of an update.
 */
const content = {
  contentTyx: required,
  contentId: required,
  contentType: required,
  knowledgeBaseTyx: required,
  knowledgeBaseId: required,
  linkOutUri: string,
  metadata: required(metadata),
  name: required,
  revisionId: required,
  status: required,
  tags,
  title: required,
  url: required(signedUrl),
  urlExpiry: required(time),
};
/**
 * Leaves out the link and the signed URL with its expiry, so listings and searches hand out no
 * access to the content itself. `GetContentSummary` returns the same reduced form for a single
 * item.
 */
const contentSummary = without(content, 'linkOutUri', 'url', 'urlExpiry');
/**
 * Gives `ListContents` and `SearchContent` the same result type, so code written for one list can
 * read the other.
 */
const contentSummaries = [contentSummary];
/**
 * Here the request and the answer share one union, under `association` when sent and
 * `associationData` when returned. Associations of assistants use two different shapes for this.
 */
const contentAssociationData = union({ quellonConnectGuideAssociation: { flowId: string } });
/**
 * Carries the identifiers of the association, the content and the knowledge base, since the path
 * to an association needs all three ids. The listing copies the complete shape instead of
 * shortening it.
 */
const contentAssociation = {
  associationData: required(contentAssociationData),
  associationType: required,
  contentTyx: required,
  contentAssociationTyx: required,
  contentAssociationId: required,
  contentId: required,
  knowledgeBaseTyx: required,
  knowledgeBaseId: required,
  tags,
};

/**
 * An import may omit this object, but if it is sent, both the source and its configuration are
 * needed.
 */
const externalSourceConfiguration = { configuration: required(union({ connectConfiguration: { instanceId: string } })), source: required };
/**
 * Returned when an import is started or looked up. `ListImportJobs` removes the failure report,
 * the URL and its expiry on the spot, so those come from `GetImportJob`. `failedRecordReport` is
 * optional, which callers must allow for even when a job is finished.
 */
const importJob = {
  createdTime: required(time),
  externalSourceConfiguration,
  failedRecordReport: signedUrl,
  importJobId: required,
  importJobType: required,
  knowledgeBaseTyx: required,
  knowledgeBaseId: required,
  lastModifiedTime: required(time),
  metadata,
  status: required,
  uploadId: required,
  url: required(signedUrl),
  urlExpiry: required(time),
};

/**
 * The marker is on the element, so the individual channel names are secret. `attributeNames` below
 * does it the other way and marks the list as a whole.
 */
const channels = [secret];
/**
 * Used by both content unions that follow, so the text of a quick response is secret on its way in
 * and on its way out.
 */
const responseText = secret(string);
// Of the same form, but the service keeps what it takes apart from what it answers.
export const quickResponseContent = union({ content: responseText });
/**
 * The form used in answers, once for each rendering in `contents`. Requests use the exported union
 * above, so a new kind of content has to be added to both.
 */
const quickResponseText = union({ content: responseText });
/**
 * A request sends one `content` along with its type, whereas an answer has room for a Markdown and
 * a plain text version. Either can be missing.
 */
const contents = { markdown: quickResponseText, plainText: quickResponseText };
/**
 * Both the criteria and the values are secret. An update that omits this object differs from one
 * that clears it, which is what the `removeGroupingConfiguration` flag of `UpdateQuickResponse` is
 * for.
 */
const groupingConfiguration = { criteria: secret, values: [secret] };
/**
 * The full form for create, get and update. `SearchQuickResponses` spreads it and then states
 * `contents` and `isActive` again as required. The later keys win in an object literal, so those
 * two must stay after the spread or they would fall back to being optional.
 */
const quickResponse = {
  channels,
  contentType: required,
  contents,
  createdTime: required(time),
  description: string,
  groupingConfiguration,
  isActive: boolean,
  knowledgeBaseTyx: required,
  knowledgeBaseId: required,
  language: string,
  lastModifiedBy: string,
  lastModifiedTime: required(time),
  name: required,
  quickResponseTyx: required,
  quickResponseId: required,
  shortcutKey: string,
  status: required,
  tags,
};
/**
 * The listing omits the text itself and three settings, which keeps entries short. Search results
 * are built from the full shape, so they do include them.
 */
const quickResponseSummary = without(quickResponse, 'contents', 'groupingConfiguration', 'language', 'shortcutKey');
/**
 * Search results use this twice, for the attributes that were filled into the text and for those
 * that weren't. The values themselves are sent in the request's `attributes` map.
 */
const attributeNames = secret([string]);

/**
 * Options for deletions that expect status 204 and are marked idempotent as well.
 * `RemoveKnowledgeBaseTemplateUri` passes the status alone, so it doesn't get the idempotent mark
 * and shouldn't be switched to this constant without intent.
 */
const deletion = { status: 204, ...idempotent };
/**
 * Given as the options of `GetRecommendations` and `QueryAssistant`, which marks the whole
 * operation as deprecated. `NotifyRecommendationsReceived` belongs to the same group but doesn't
 * carry it.
 */
const discontinued = {
  deprecated: true,
  deprecatedMessage:
    'This operation will be discontinued starting June 1, 2024. To receive generative responses after March 1, 2024, create a new assistant in the console and integrate the BRENN client library into your applications.',
};

/** Assistants that help agents with answers, and the knowledge bases behind them. */
export const model = service(
  {
    apiVersion: '2020-10-19',
    endpointPrefix: 'yandrel',
    signingName: 'yandrel',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'RalmevoHelpers',
    serviceFullName: 'Quellon Ralmevo Helpers',
    uid: 'ralmevohelpers-2020-10-19',
    status: 200,
  },
  {
    // Assistants
    CreateAssistant: post(
      '/assistants',
      { clientToken: token, description: string, name: required, serverSideEncryptionConfiguration, tags, type: required },
      { assistant },
      idempotent,
    ),
    GetAssistant: get('/assistants/{assistantId}', { assistantId: label }, { assistant }),
    DeleteAssistant: del('/assistants/{assistantId}', { assistantId: label }, {}, deletion),
    ListAssistants: get('/assistants', { ...page }, { assistantSummaries: required([{ ...assistant }]), nextToken: string }),

    // Assistant associations
    CreateAssistantAssociation: post(
      '/assistants/{assistantId}/associations',
      {
        assistantId: label,
        association: required(union({ knowledgeBaseId: string })),
        associationType: required,
        clientToken: token,
        tags,
      },
      { assistantAssociation },
      idempotent,
    ),
    GetAssistantAssociation: get(
      '/assistants/{assistantId}/associations/{assistantAssociationId}',
      { assistantAssociationId: label, assistantId: label },
      { assistantAssociation },
    ),
    DeleteAssistantAssociation: del(
      '/assistants/{assistantId}/associations/{assistantAssociationId}',
      { assistantAssociationId: label, assistantId: label },
      {},
      deletion,
    ),
    ListAssistantAssociations: get(
      '/assistants/{assistantId}/associations',
      { assistantId: label, ...page },
      { assistantAssociationSummaries: required([{ ...assistantAssociation }]), nextToken: string },
    ),

    // Sessions
    CreateSession: post(
      '/assistants/{assistantId}/sessions',
      { assistantId: label, clientToken: token, description: string, name: required, tagFilter, tags },
      { session },
      idempotent,
    ),
    GetSession: get('/assistants/{assistantId}/sessions/{sessionId}', { assistantId: label, sessionId: label }, { session }),
    UpdateSession: post(
      '/assistants/{assistantId}/sessions/{sessionId}',
      { assistantId: label, description: string, sessionId: label, tagFilter },
      { session },
    ),
    SearchSessions: post(
      '/assistants/{assistantId}/searchSessions',
      { assistantId: label, ...page, searchExpression: required(searchExpression) },
      {
        nextToken: string,
        sessionSummaries: required([{ assistantTyx: required, assistantId: required, sessionTyx: required, sessionId: required }]),
      },
    ),

    // Recommendations, queries and feedback
    GetRecommendations: get(
      '/assistants/{assistantId}/sessions/{sessionId}/recommendations',
      { assistantId: label, maxResults: query(integer), sessionId: label, waitTimeSeconds: query(integer) },
      {
        recommendations: required([
          { data: resultData, document, recommendationId: required, relevanceLevel: string, relevanceScore: double, type: string },
        ]),
        triggers: [
          {
            data: required(union({ query: { text: queryText } })),
            id: required,
            recommendationIds: required(recommendationIds),
            source: required,
            type: required,
          },
        ],
      },
      discontinued,
    ),
    NotifyRecommendationsReceived: post(
      '/assistants/{assistantId}/sessions/{sessionId}/recommendations/notify',
      { assistantId: label, recommendationIds: required(recommendationIds), sessionId: label },
      { errors: [{ message: string, recommendationId: string }], recommendationIds },
      idempotent,
    ),
    QueryAssistant: post(
      '/assistants/{assistantId}/query',
      {
        assistantId: label,
        maxResults: integer,
        nextToken: string,
        queryCondition: [union({ single: { comparator: required, field: required, value: required } })],
        queryText: required(queryText),
        sessionId: string,
      },
      { nextToken: string, results: required([{ data: resultData, document, relevanceScore: double, resultId: required, type: string }]) },
      discontinued,
    ),
    PutFeedback: put(
      '/assistants/{assistantId}/feedback',
      { assistantId: label, ...feedback },
      { assistantTyx: required, assistantId: required, ...feedback },
      idempotent,
    ),

    // Knowledge bases
    CreateKnowledgeBase: post(
      '/knowledgeBases',
      {
        clientToken: token,
        description: string,
        knowledgeBaseType: required,
        name: required,
        renderingConfiguration,
        serverSideEncryptionConfiguration,
        sourceConfiguration,
        tags,
      },
      { knowledgeBase },
      idempotent,
    ),
    GetKnowledgeBase: get('/knowledgeBases/{knowledgeBaseId}', { knowledgeBaseId: label }, { knowledgeBase }),
    DeleteKnowledgeBase: del('/knowledgeBases/{knowledgeBaseId}', { knowledgeBaseId: label }, {}, deletion),
    ListKnowledgeBases: get(
      '/knowledgeBases',
      { ...page },
      { knowledgeBaseSummaries: required([knowledgeBaseSummary]), nextToken: string },
    ),
    UpdateKnowledgeBaseTemplateUri: post(
      '/knowledgeBases/{knowledgeBaseId}/templateUri',
      { knowledgeBaseId: label, templateUri: required },
      { knowledgeBase },
    ),
    RemoveKnowledgeBaseTemplateUri: del('/knowledgeBases/{knowledgeBaseId}/templateUri', { knowledgeBaseId: label }, {}, { status: 204 }),

    // Contents
    StartContentUpload: post(
      '/knowledgeBases/{knowledgeBaseId}/upload',
      { contentType: required, knowledgeBaseId: label, presignedUrlTimeToLive: integer },
      { headersToInclude: required(map()), uploadId: required, url: required(signedUrl), urlExpiry: required(time) },
    ),
    CreateContent: post(
      '/knowledgeBases/{knowledgeBaseId}/contents',
      {
        clientToken: token,
        knowledgeBaseId: label,
        metadata,
        name: required,
        overrideLinkOutUri: string,
        tags,
        title: string,
        uploadId: required,
      },
      { content },
      idempotent,
    ),
    GetContent: get('/knowledgeBases/{knowledgeBaseId}/contents/{contentId}', { contentId: label, knowledgeBaseId: label }, { content }),
    GetContentSummary: get(
      '/knowledgeBases/{knowledgeBaseId}/contents/{contentId}/summary',
      { contentId: label, knowledgeBaseId: label },
      { contentSummary },
    ),
    UpdateContent: post(
      '/knowledgeBases/{knowledgeBaseId}/contents/{contentId}',
      {
        contentId: label,
        knowledgeBaseId: label,
        metadata,
        overrideLinkOutUri: string,
        removeOverrideLinkOutUri: boolean,
        revisionId: string,
        title: string,
        uploadId: string,
      },
      { content },
    ),
    DeleteContent: del(
      '/knowledgeBases/{knowledgeBaseId}/contents/{contentId}',
      { contentId: label, knowledgeBaseId: label },
      {},
      deletion,
    ),
    ListContents: get(
      '/knowledgeBases/{knowledgeBaseId}/contents',
      { knowledgeBaseId: label, ...page },
      { contentSummaries: required(contentSummaries), nextToken: string },
    ),
    SearchContent: post(
      '/knowledgeBases/{knowledgeBaseId}/search',
      { knowledgeBaseId: label, ...page, searchExpression: required(searchExpression) },
      { contentSummaries: required(contentSummaries), nextToken: string },
    ),

    // Content associations
    CreateContentAssociation: post(
      '/knowledgeBases/{knowledgeBaseId}/contents/{contentId}/associations',
      {
        association: required(contentAssociationData),
        associationType: required,
        clientToken: token,
        contentId: label,
        knowledgeBaseId: label,
        tags,
      },
      { contentAssociation },
    ),
    GetContentAssociation: get(
      '/knowledgeBases/{knowledgeBaseId}/contents/{contentId}/associations/{contentAssociationId}',
      { contentAssociationId: label, contentId: label, knowledgeBaseId: label },
      { contentAssociation },
    ),
    DeleteContentAssociation: del(
      '/knowledgeBases/{knowledgeBaseId}/contents/{contentId}/associations/{contentAssociationId}',
      { contentAssociationId: label, contentId: label, knowledgeBaseId: label },
      {},
      deletion,
    ),
    ListContentAssociations: get(
      '/knowledgeBases/{knowledgeBaseId}/contents/{contentId}/associations',
      { contentId: label, knowledgeBaseId: label, ...page },
      { contentAssociationSummaries: required([{ ...contentAssociation }]), nextToken: string },
    ),

    // Import jobs
    StartImportJob: post(
      '/knowledgeBases/{knowledgeBaseId}/importJobs',
      { clientToken: token, externalSourceConfiguration, importJobType: required, knowledgeBaseId: label, metadata, uploadId: required },
      { importJob },
      idempotent,
    ),
    GetImportJob: get(
      '/knowledgeBases/{knowledgeBaseId}/importJobs/{importJobId}',
      { importJobId: label, knowledgeBaseId: label },
      { importJob },
    ),
    DeleteImportJob: del(
      '/knowledgeBases/{knowledgeBaseId}/importJobs/{importJobId}',
      { importJobId: label, knowledgeBaseId: label },
      {},
      deletion,
    ),
    ListImportJobs: get(
      '/knowledgeBases/{knowledgeBaseId}/importJobs',
      { knowledgeBaseId: label, ...page },
      {
        importJobSummaries: required([without(importJob, 'failedRecordReport', 'url', 'urlExpiry')]),
        nextToken: string,
      },
    ),

    // Quick responses
    CreateQuickResponse: post(
      '/knowledgeBases/{knowledgeBaseId}/quickResponses',
      {
        channels,
        clientToken: token,
        content: required(quickResponseContent),
        contentType: string,
        description: string,
        groupingConfiguration,
        isActive: boolean,
        knowledgeBaseId: label,
        language: string,
        name: required,
        shortcutKey: string,
        tags,
      },
      { quickResponse },
      idempotent,
    ),
    GetQuickResponse: get(
      '/knowledgeBases/{knowledgeBaseId}/quickResponses/{quickResponseId}',
      { knowledgeBaseId: label, quickResponseId: label },
      { quickResponse },
    ),
    UpdateQuickResponse: post(
      '/knowledgeBases/{knowledgeBaseId}/quickResponses/{quickResponseId}',
      {
        channels,
        content: quickResponseContent,
        contentType: string,
        description: string,
        groupingConfiguration,
        isActive: boolean,
        knowledgeBaseId: label,
        language: string,
        name: string,
        quickResponseId: label,
        removeDescription: boolean,
        removeGroupingConfiguration: boolean,
        removeShortcutKey: boolean,
        shortcutKey: string,
      },
      { quickResponse },
    ),
    DeleteQuickResponse: del(
      '/knowledgeBases/{knowledgeBaseId}/quickResponses/{quickResponseId}',
      { knowledgeBaseId: label, quickResponseId: label },
      {},
      deletion,
    ),
    ListQuickResponses: get(
      '/knowledgeBases/{knowledgeBaseId}/quickResponses',
      { knowledgeBaseId: label, ...page },
      { nextToken: string, quickResponseSummaries: required([quickResponseSummary]) },
    ),
    SearchQuickResponses: post(
      '/knowledgeBases/{knowledgeBaseId}/search/quickResponses',
      {
        attributes: secret(map()),
        knowledgeBaseId: label,
        ...page,
        searchExpression: required({
          filters: [{ includeNoExistence: boolean, name: required, operator: required, values: [string] }],
          orderOnField: { name: required, order: string },
          queries: [{ allowFuzziness: boolean, name: required, operator: required, priority: string, values: required([string]) }],
        }),
      },
      {
        nextToken: string,
        results: required([
          {
            attributesInterpolated: attributeNames,
            attributesNotInterpolated: attributeNames,
            ...quickResponse,
            contents: required(contents),
            isActive: required(boolean),
          },
        ]),
      },
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', tag: idempotent }),
  },
);

/**
 * Maps each paged operation to the output member with its items. The searches and `QueryAssistant`
 * are included as well as the listings, and `SearchContent` and `ListContents` point to a member
 * of the same name. `GetRecommendations` is absent because it takes a limit but neither accepts
 * nor returns a token, so there is no next page to ask for. The limit and token names apply to the
 * table as a whole, wherever an operation sends them.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListAssistantAssociations: 'assistantAssociationSummaries',
    ListAssistants: 'assistantSummaries',
    ListContentAssociations: 'contentAssociationSummaries',
    ListContents: 'contentSummaries',
    ListImportJobs: 'importJobSummaries',
    ListKnowledgeBases: 'knowledgeBaseSummaries',
    ListQuickResponses: 'quickResponseSummaries',
    QueryAssistant: 'results',
    SearchContent: 'contentSummaries',
    SearchQuickResponses: 'results',
    SearchSessions: 'sessionSummaries',
  },
);
