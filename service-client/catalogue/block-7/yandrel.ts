/*
 * Builds a service model largely from the operations of another one. Most operations are passed on
 * as the same objects, so a change to them in the helpers shows up here too. A few go through
 * taking, which copies the operation and replaces chosen input members, leaving the helpers' own
 * object as it was. Sessions, recommendations and queries are described here in full, using the
 * shapes defined ahead of the model. The paging table then refers to operations from both sources
 * by name.
 */
import {
  boolean,
  double,
  get,
  integer,
  label,
  type Members,
  type Operation,
  paging,
  partly,
  post,
  query,
  required,
  secret,
  service,
  string,
  token,
  union,
} from '../../definition/notation.ts';
import { model as helpers, quickResponseContent, searchExpression, tags } from '../block-6/ralmevohelpers.ts';

/**
 * Picks out the operations to pass on or adapt. Those handed to taking get whole members replaced,
 * not merged: CreateAssistant keeps its other input, but name and type become plain strings, and
 * any marks they had in the helpers are gone. GetRecommendations is not in the list because only
 * its flags are reused, read directly where the operation is defined. CreateSession, GetSession
 * and QueryAssistant are written anew in the model.
 */
const {
  CreateAssistant,
  GetAssistant,
  DeleteAssistant,
  ListAssistants,
  CreateAssistantAssociation,
  GetAssistantAssociation,
  DeleteAssistantAssociation,
  ListAssistantAssociations,
  SearchSessions,
  NotifyRecommendationsReceived,
  CreateKnowledgeBase,
  GetKnowledgeBase,
  DeleteKnowledgeBase,
  ListKnowledgeBases,
  UpdateKnowledgeBaseTemplateUri,
  RemoveKnowledgeBaseTemplateUri,
  StartContentUpload,
  CreateContent,
  GetContent,
  GetContentSummary,
  UpdateContent,
  DeleteContent,
  ListContents,
  SearchContent,
  StartImportJob,
  GetImportJob,
  DeleteImportJob,
  ListImportJobs,
  CreateQuickResponse,
  GetQuickResponse,
  ListQuickResponses,
  SearchQuickResponses,
  UpdateQuickResponse,
  DeleteQuickResponse,
  ListTagsForResource,
  TagResource,
  UntagResource,
} = helpers.operations;

/** An operation of the helpers, with other members in place of some of its input. */
const taking = <const Input extends Members, Output, const Others extends Members>(operation: Operation<Input, Output>, others: Others) =>
  ({ ...operation, input: { ...operation.input, ...others } }) as Operation<Omit<Input, keyof Others> & Others, Output>;

/**
 * The one shape that both CreateSession and GetSession return, so a new member appears in both
 * answers. Its tags are the imported shape, which CreateSession also accepts as input.
 */
const session = partly({ description: string, name: string, sessionTyx: string, sessionId: string, tags });

/**
 * Query text is marked secret once and used in two places: as the input of QueryAssistant and
 * inside the triggers returned by GetRecommendations. Keeping one definition prevents the mark
 * from being lost on one side. Whether it is required is decided at the place of use.
 */
const queryText = secret();
/**
 * A piece of text with the ranges to highlight in it. The end of a range is exclusive, so a begin
 * of 4 and an end of 9 cover the five positions 4 to 8. Only the text is marked secret; the
 * offsets are plain integers.
 */
const excerpt = { highlights: [{ beginOffsetInclusive: integer, endOffsetExclusive: integer }], text: secret };
/**
 * What a recommendation or a query result points to. The reference to the content must be present,
 * while excerpt and title may be missing. Both have the same shape, so a title can carry
 * highlights just as an excerpt does.
 */
const document = {
  contentReference: required({ contentTyx: string, contentId: string, knowledgeBaseTyx: string, knowledgeBaseId: string }),
  excerpt,
  title: excerpt,
};

/** Assistants for agents as Ralmevo Helpers has them at the same address, with less to set and to do. */
export const model = service(
  {
    apiVersion: '2020-10-19',
    endpointPrefix: 'yandrel',
    signingName: 'yandrel',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Yandrel',
    serviceFullName: 'Quellon Yandrel',
    uid: 'yandrel-2020-10-19',
    status: 200,
    marksDeprecated: false,
  },
  {
    // Assistants and the knowledge bases that they use
    CreateAssistant: taking(CreateAssistant, { name: string, type: string }),
    GetAssistant,
    DeleteAssistant,
    ListAssistants,
    CreateAssistantAssociation,
    GetAssistantAssociation,
    DeleteAssistantAssociation,
    ListAssistantAssociations,

    // Sessions
    CreateSession: post(
      '/assistants/{assistantId}/sessions',
      partly({ assistantId: label, clientToken: token, description: string, name: string, tags }),
      { session },
    ),
    GetSession: get('/assistants/{assistantId}/sessions/{sessionId}', { assistantId: label, sessionId: label }, { session }),
    SearchSessions,

    // Recommendations and queries
    GetRecommendations: get(
      '/assistants/{assistantId}/sessions/{sessionId}/recommendations',
      { assistantId: label, maxResults: query(integer), sessionId: label, waitTimeSeconds: query(integer) },
      {
        recommendations: required([
          {
            document: required(document),
            recommendationId: required,
            relevanceLevel: string,
            relevanceScore: double,
            type: string,
          },
        ]),
        triggers: [
          {
            data: required(union({ query: { text: queryText } })),
            id: required,
            recommendationIds: required([string]),
            source: required,
            type: required,
          },
        ],
      },
      helpers.operations.GetRecommendations.flags,
    ),
    NotifyRecommendationsReceived,
    QueryAssistant: post(
      '/assistants/{assistantId}/query',
      { assistantId: label, maxResults: integer, nextToken: string, queryText: required(queryText) },
      {
        nextToken: string,
        results: required([partly({ document: required(document), relevanceScore: double, resultId: required })]),
      },
    ),

    // Knowledge bases
    CreateKnowledgeBase: taking(CreateKnowledgeBase, { knowledgeBaseType: string, name: string }),
    GetKnowledgeBase,
    DeleteKnowledgeBase,
    ListKnowledgeBases,
    UpdateKnowledgeBaseTemplateUri,
    RemoveKnowledgeBaseTemplateUri,

    // Contents
    StartContentUpload,
    CreateContent,
    GetContent,
    GetContentSummary,
    UpdateContent,
    DeleteContent,
    ListContents,
    SearchContent: taking(SearchContent, { searchExpression }),

    // Import jobs
    StartImportJob,
    GetImportJob,
    DeleteImportJob,
    ListImportJobs,

    // Quick responses
    CreateQuickResponse: taking(CreateQuickResponse, { content: quickResponseContent, name: string }),
    GetQuickResponse,
    ListQuickResponses,
    SearchQuickResponses: taking(SearchQuickResponses, {
      searchExpression: {
        filters: [{ includeNoExistence: boolean, name: string, operator: string, values: [string] }],
        orderOnField: { name: string, order: string },
        queries: [{ allowFuzziness: boolean, name: string, operator: string, priority: string, values: [string] }],
      },
    }),
    UpdateQuickResponse,
    DeleteQuickResponse,

    // Tags
    ListTagsForResource,
    TagResource,
    UntagResource,
  },
);

/**
 * Maps each paged operation to the output member that holds its items, so the values must match
 * the output names exactly. For the operations passed on, those names are set in the helpers; for
 * QueryAssistant, results is declared in the model above. GetRecommendations accepts maxResults
 * but has no nextToken in either direction, and so has no entry.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListAssistantAssociations: 'assistantAssociationSummaries',
    ListAssistants: 'assistantSummaries',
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
