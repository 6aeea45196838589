/*
 * Describes a REST and JSON API for agents, knowledge bases, prompts and flows as data built at
 * load time. Path fragments grow step by step, from `agent` to `agentVersion` to `actionGroup`, in
 * the same way as the nested paths they fill. Input fragments are shared by a create operation and
 * its update, which add a client token and the path labels respectively. Many paths serve two
 * operations and only the method separates them: PUT on `/agents/` creates an agent, while POST on
 * it lists them. `pages` at the end depends on the operation and member names in `model`.
 */
import {
  anyJson,
  boolean,
  del,
  float,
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
} from '../../definition/notation.ts';

/**
 * Spreads the `idempotent` options and adds a status, so both settings fit in one options
 * argument. Used where prompts and flows, their versions and flow aliases are created with POST.
 */
const created = { status: 201, ...idempotent };
/**
 * For changes to agents, agent aliases and knowledge bases, and for deleting a data source or
 * starting an ingestion job. `PrepareAgent` and `PrepareFlow` also answer 202 but write the status
 * alone, because they aren't marked idempotent; using this constant there would change that.
 */
const accepted = { status: 202, ...idempotent };
/**
 * Status 204 means an answer without a body, which fits the empty output of the two operations
 * that use it, `DeleteAgentActionGroup` and `DisassociateAgentKnowledgeBase`. An operation that
 * returns identifiers needs `accepted` instead.
 */
const noContent = { status: 204, ...idempotent };

/**
 * Paging for the listings made with POST. The members carry no `query` mark, unlike those in
 * `queryPage`, so the two fragments aren't interchangeable.
 */
const page = { maxResults: integer, nextToken: string };
/**
 * Paging for the listings made with GET: prompts, flows, flow versions and flow aliases. The
 * member names are the same as in `page`, which lets a single `paging` call cover both kinds.
 */
const queryPage = { maxResults: query(integer), nextToken: query };
/**
 * An optional query flag for deleting agents, agent versions, action groups, flows and flow
 * versions. Deleting an alias, of an agent or of a flow, doesn't take it.
 */
const unlessInUse = { skipResourceInUseCheck: query(boolean) };

/**
 * Base for the longer agent paths. It is for inputs only: where a result returns the identifier,
 * the operation writes `agentId: string`.
 */
const agent = { agentId: label };
/**
 * Fills both places in `/agents/{agentId}/agentversions/{agentVersion}/`. Action groups and
 * knowledge base links hang under a version, so their operations start from this fragment and not
 * from `agent`.
 */
const agentVersion = { ...agent, agentVersion: label };
/**
 * For get, update and delete. `CreateAgentAlias` and `ListAgentAliases` spread only `agent`, since
 * their path ends at `agentaliases/` and has no place for an alias identifier.
 */
const agentAlias = { ...agent, agentAliasId: label };
/**
 * Creation needs only the name from this shape. `UpdateAgent` spreads it too, but adds
 * `agentResourceRoleTyx` and `foundationModel` as required, so an update demands more than a
 * create.
 */
const agentInput = { agentName: required, instruction: secret, promptOverrideConfiguration: secret({}) };

/**
 * Three labels for the deepest agent path, used by get, update and delete. Create and list stop at
 * `agentVersion`.
 */
const actionGroup = { ...agentVersion, actionGroupId: label };
/**
 * Sent by both create and update, with only the name required. Each `union` lists alternatives:
 * the executor is `customControl` or `tovask`, and the API schema is either an inline `payload`,
 * marked secret, or a bucket name with an object key.
 */
const actionGroupInput = {
  actionGroupName: required,
  actionGroupExecutor: union({ customControl: anyJson(), tovask: anyJson() }),
  apiSchema: union({ payload: secret, lodix: { lodixBucketName: string, lodixObjectKey: string } }),
  functionSchema: union({ functions: anyJson() }),
  parentActionGroupSignature: string,
};

/**
 * Used alone, as the base of `dataSource`, and next to `agentVersion` in the paths that link an
 * agent to a knowledge base. `AssociateAgentKnowledgeBase` is the exception: its path has no such
 * label, so it sends `knowledgeBaseId` as a required body member.
 */
const knowledgeBase = { knowledgeBaseId: label };
/**
 * All four members are required and the update spreads the same shape, so an update has to send
 * both configurations again along with the name and the role.
 */
const knowledgeBaseInput = {
  name: required,
  roleTyx: required,
  knowledgeBaseConfiguration: required({}),
  storageConfiguration: required({ type: string }),
};

/**
 * Two labels that also lead into the ingestion job paths, where `GetIngestionJob` adds a third,
 * `ingestionJobId`. Creating and listing data sources spread only `knowledgeBase`.
 */
const dataSource = { ...knowledgeBase, dataSourceId: label };
/**
 * The `type` stands beside one member for each kind of source in an ordinary structure, not in a
 * `union`, so the shape itself doesn't tie `type` to the member that is filled in. The prefixes
 * under `lodixConfiguration` are marked secret one by one.
 */
const dataSourceInput = {
  name: required,
  dataSourceConfiguration: required({
    type: string,
    confluenceConfiguration: {},
    lodixConfiguration: { inclusionPrefixes: [secret] },
    salesforceConfiguration: {},
    sharePointConfiguration: {},
    webConfiguration: {},
  }),
};

/**
 * Used in two places: spread into each variant of a stored prompt, and whole as the `inline`
 * source of a prompt node in a flow. A change here alters both. The template is marked secret,
 * whereas the temperature and `topP` aren't.
 */
const promptText = {
  inferenceConfiguration: union({ text: { temperature: float, topP: float } }),
  templateConfiguration: union({ text: secret({ inputVariables: secret([anyJson()]), text: secret }) }),
};
/**
 * Path label for a stored prompt. `ListPrompts` has a member of the same name but takes it from
 * the query, so it mustn't spread this.
 */
const prompt = { promptIdentifier: label };
/**
 * An optional query member for reading and deleting a prompt. Flow versions work differently: they
 * have a path of their own, and `flowVersion` is a label there.
 */
const promptVersion = { promptVersion: query };
/**
 * Shared by create and update, with only the name required. The secret mark is repeated at each
 * level, from the list of variants down to the key and value of each metadata entry.
 */
const promptInput = {
  name: required,
  variants: secret([secret({ ...promptText, metadata: secret([secret({ key: secret, value: secret })]) })]),
};

/**
 * Kept as one constant because the `retrieval` and `storage` nodes below have the same shape.
 */
const store = { serviceConfiguration: union({ lodix: {} }) };
/**
 * One alternative for each of the twelve kinds of flow node. Most are empty structures;
 * `condition`, `prompt`, `retrieval` and `storage` have members of their own. `promptText` and
 * `store` have to be declared above this point, since a `const` can't be read before its
 * declaration has run.
 */
const nodeConfiguration = union({
  agent: {},
  collector: {},
  condition: { conditions: secret([secret({ expression: secret })]) },
  input: {},
  iterator: {},
  knowledgeBase: {},
  tovaskFunction: {},
  jenthor: {},
  output: {},
  prompt: { sourceConfiguration: union({ inline: promptText, resource: anyJson() }) },
  retrieval: store,
  storage: store,
});
/**
 * Fills `{flowIdentifier}` and is the base for the version and alias paths.
 */
const flow = { flowIdentifier: label };
/**
 * For reading and deleting one version. `CreateFlowVersion` spreads only `flow`, as its path ends
 * at `/versions`.
 */
const flowVersion = { ...flow, flowVersion: label };
/**
 * The label is `aliasIdentifier`, not a name built like `agentAliasId`, because it has to match
 * the braces in `/flows/{flowIdentifier}/aliases/{aliasIdentifier}`.
 */
const flowAlias = { ...flow, aliasIdentifier: label };
/**
 * Sent by create and update, so both demand the name and the execution role, while the definition
 * may be left out. In the definition the list of nodes is marked secret as a whole, but the
 * connections aren't.
 */
const flowInput = {
  name: required,
  executionRoleTyx: required,
  definition: {
    connections: [{ configuration: union({ conditional: {}, data: {} }) }],
    nodes: secret([{ configuration: nodeConfiguration }]),
  },
};
/**
 * Create and update both require the name and the routing list, so renaming an alias means sending
 * its routing again. The entries are described only as free JSON.
 */
const flowAliasInput = { name: required, routingConfiguration: required([anyJson()]) };

/** Builds agents, knowledge bases, prompts and flows on generative models. */
export const model = service(
  {
    apiVersion: '2023-06-05',
    endpointPrefix: 'sollum-agent',
    signingName: 'sollum',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Sollum Agent',
    serviceFullName: 'Quellon Sollum Agent Building',
    uid: 'sollum-agent-2023-06-05',
    status: 200,
    inPart: true,
  },
  {
    // Agents
    CreateAgent: put('/agents/', { ...agentInput, clientToken: token }, {}, accepted),
    GetAgent: get('/agents/{agentId}/', { ...agent }, {}),
    ListAgents: post('/agents/', { ...page }, { agentSummaries: [{ agentId: string }], nextToken: string }),
    UpdateAgent: put(
      '/agents/{agentId}/',
      { ...agent, ...agentInput, agentResourceRoleTyx: required, foundationModel: required },
      {},
      accepted,
    ),
    PrepareAgent: post('/agents/{agentId}/', { ...agent }, { agentId: string }, { status: 202 }),
    DeleteAgent: del('/agents/{agentId}/', { ...agent, ...unlessInUse }, { agentId: string }, accepted),

    // Versions of agents
    GetAgentVersion: get('/agents/{agentId}/agentversions/{agentVersion}/', { ...agentVersion }, {}),
    ListAgentVersions: post(
      '/agents/{agentId}/agentversions/',
      { ...agent, ...page },
      { agentVersionSummaries: [{ agentVersion: string }], nextToken: string },
    ),
    DeleteAgentVersion: del(
      '/agents/{agentId}/agentversions/{agentVersion}/',
      { ...agentVersion, ...unlessInUse },
      { agentId: string, agentVersion: string },
      accepted,
    ),

    // Aliases of agents
    CreateAgentAlias: put('/agents/{agentId}/agentaliases/', { ...agent, agentAliasName: required, clientToken: token }, {}, accepted),
    GetAgentAlias: get('/agents/{agentId}/agentaliases/{agentAliasId}/', { ...agentAlias }, {}),
    ListAgentAliases: post(
      '/agents/{agentId}/agentaliases/',
      { ...agent, ...page },
      { agentAliasSummaries: [{ agentAliasId: string }], nextToken: string },
    ),
    UpdateAgentAlias: put('/agents/{agentId}/agentaliases/{agentAliasId}/', { ...agentAlias, agentAliasName: required }, {}, accepted),
    DeleteAgentAlias: del(
      '/agents/{agentId}/agentaliases/{agentAliasId}/',
      { ...agentAlias },
      { agentId: string, agentAliasId: string },
      accepted,
    ),

    // Action groups: what an agent can call
    CreateAgentActionGroup: put(
      '/agents/{agentId}/agentversions/{agentVersion}/actiongroups/',
      { ...agentVersion, ...actionGroupInput, clientToken: token },
      {},
      idempotent,
    ),
    GetAgentActionGroup: get('/agents/{agentId}/agentversions/{agentVersion}/actiongroups/{actionGroupId}/', { ...actionGroup }, {}),
    ListAgentActionGroups: post(
      '/agents/{agentId}/agentversions/{agentVersion}/actiongroups/',
      { ...agentVersion, ...page },
      { actionGroupSummaries: [{ actionGroupId: string }], nextToken: string },
    ),
    UpdateAgentActionGroup: put(
      '/agents/{agentId}/agentversions/{agentVersion}/actiongroups/{actionGroupId}/',
      { ...actionGroup, ...actionGroupInput },
      {},
      idempotent,
    ),
    DeleteAgentActionGroup: del(
      '/agents/{agentId}/agentversions/{agentVersion}/actiongroups/{actionGroupId}/',
      { ...actionGroup, ...unlessInUse },
      {},
      noContent,
    ),

    // Knowledge bases of agents
    AssociateAgentKnowledgeBase: put(
      '/agents/{agentId}/agentversions/{agentVersion}/knowledgebases/',
      { ...agentVersion, description: required, knowledgeBaseId: required },
      {},
      idempotent,
    ),
    GetAgentKnowledgeBase: get(
      '/agents/{agentId}/agentversions/{agentVersion}/knowledgebases/{knowledgeBaseId}/',
      { ...agentVersion, ...knowledgeBase },
      {},
    ),
    ListAgentKnowledgeBases: post(
      '/agents/{agentId}/agentversions/{agentVersion}/knowledgebases/',
      { ...agentVersion, ...page },
      { agentKnowledgeBaseSummaries: [{ knowledgeBaseId: string }], nextToken: string },
    ),
    UpdateAgentKnowledgeBase: put(
      '/agents/{agentId}/agentversions/{agentVersion}/knowledgebases/{knowledgeBaseId}/',
      { ...agentVersion, ...knowledgeBase },
      {},
      idempotent,
    ),
    DisassociateAgentKnowledgeBase: del(
      '/agents/{agentId}/agentversions/{agentVersion}/knowledgebases/{knowledgeBaseId}/',
      { ...agentVersion, ...knowledgeBase },
      {},
      noContent,
    ),

    // Knowledge bases
    CreateKnowledgeBase: put('/knowledgebases/', { ...knowledgeBaseInput, clientToken: token }, {}, accepted),
    GetKnowledgeBase: get('/knowledgebases/{knowledgeBaseId}', { ...knowledgeBase }, {}),
    ListKnowledgeBases: post('/knowledgebases/', { ...page }, { knowledgeBaseSummaries: [{ knowledgeBaseId: string }], nextToken: string }),
    UpdateKnowledgeBase: put('/knowledgebases/{knowledgeBaseId}', { ...knowledgeBase, ...knowledgeBaseInput }, {}, accepted),
    DeleteKnowledgeBase: del('/knowledgebases/{knowledgeBaseId}', { ...knowledgeBase }, { knowledgeBaseId: string }, accepted),

    // Data sources, and the jobs that load them
    CreateDataSource: put(
      '/knowledgebases/{knowledgeBaseId}/datasources/',
      { ...knowledgeBase, ...dataSourceInput, clientToken: token },
      {},
      idempotent,
    ),
    GetDataSource: get('/knowledgebases/{knowledgeBaseId}/datasources/{dataSourceId}', { ...dataSource }, {}),
    ListDataSources: post(
      '/knowledgebases/{knowledgeBaseId}/datasources/',
      { ...knowledgeBase, ...page },
      { dataSourceSummaries: [{ dataSourceId: string }], nextToken: string },
    ),
    UpdateDataSource: put(
      '/knowledgebases/{knowledgeBaseId}/datasources/{dataSourceId}',
      { ...dataSource, ...dataSourceInput },
      {},
      idempotent,
    ),
    DeleteDataSource: del(
      '/knowledgebases/{knowledgeBaseId}/datasources/{dataSourceId}',
      { ...dataSource },
      { knowledgeBaseId: string, dataSourceId: string },
      accepted,
    ),
    StartIngestionJob: put(
      '/knowledgebases/{knowledgeBaseId}/datasources/{dataSourceId}/ingestionjobs/',
      { ...dataSource, clientToken: token },
      {},
      accepted,
    ),
    GetIngestionJob: get(
      '/knowledgebases/{knowledgeBaseId}/datasources/{dataSourceId}/ingestionjobs/{ingestionJobId}',
      { ...dataSource, ingestionJobId: label },
      {},
    ),
    ListIngestionJobs: post(
      '/knowledgebases/{knowledgeBaseId}/datasources/{dataSourceId}/ingestionjobs/',
      { ...dataSource, ...page },
      { ingestionJobSummaries: [{ ingestionJobId: string }], nextToken: string },
    ),

    // Prompts
    CreatePrompt: post('/prompts/', { ...promptInput, clientToken: token }, {}, created),
    CreatePromptVersion: post('/prompts/{promptIdentifier}/versions', { ...prompt, clientToken: token }, {}, created),
    GetPrompt: get('/prompts/{promptIdentifier}/', { ...prompt, ...promptVersion }, {}),
    ListPrompts: get('/prompts/', { ...queryPage, promptIdentifier: query }, { promptSummaries: [{}], nextToken: string }),
    UpdatePrompt: put('/prompts/{promptIdentifier}/', { ...prompt, ...promptInput }, {}, idempotent),
    DeletePrompt: del('/prompts/{promptIdentifier}/', { ...prompt, ...promptVersion }, {}, idempotent),

    // Flows
    CreateFlow: post('/flows/', { ...flowInput, clientToken: token }, {}, created),
    GetFlow: get('/flows/{flowIdentifier}/', { ...flow }, {}),
    ListFlows: get('/flows/', { ...queryPage }, { flowSummaries: [{}], nextToken: string }),
    UpdateFlow: put('/flows/{flowIdentifier}/', { ...flow, ...flowInput }, {}, idempotent),
    PrepareFlow: post('/flows/{flowIdentifier}/', { ...flow }, {}, { status: 202 }),
    DeleteFlow: del('/flows/{flowIdentifier}/', { ...flow, ...unlessInUse }, {}, idempotent),

    // Versions of flows
    CreateFlowVersion: post('/flows/{flowIdentifier}/versions', { ...flow, clientToken: token }, {}, created),
    GetFlowVersion: get('/flows/{flowIdentifier}/versions/{flowVersion}/', { ...flowVersion }, {}),
    ListFlowVersions: get('/flows/{flowIdentifier}/versions', { ...flow, ...queryPage }, { flowVersionSummaries: [{}], nextToken: string }),
    DeleteFlowVersion: del('/flows/{flowIdentifier}/versions/{flowVersion}/', { ...flowVersion, ...unlessInUse }, {}, idempotent),

    // Aliases of flows
    CreateFlowAlias: post('/flows/{flowIdentifier}/aliases', { ...flow, ...flowAliasInput, clientToken: token }, {}, created),
    GetFlowAlias: get('/flows/{flowIdentifier}/aliases/{aliasIdentifier}', { ...flowAlias }, {}),
    ListFlowAliases: get('/flows/{flowIdentifier}/aliases', { ...flow, ...queryPage }, { flowAliasSummaries: [{}], nextToken: string }),
    UpdateFlowAlias: put('/flows/{flowIdentifier}/aliases/{aliasIdentifier}', { ...flowAlias, ...flowAliasInput }, {}, idempotent),
    DeleteFlowAlias: del('/flows/{flowIdentifier}/aliases/{aliasIdentifier}', { ...flowAlias }, {}, idempotent),

    // Tags
    ...tagging('resourceTyx', map(), { path: '/tags/{resourceTyx}', untag: idempotent }),
  },
);

/**
 * Ties each listing to the output member that holds its items; for `ListFlows` that is
 * `flowSummaries`, and each value has to match the output in `model`. The same two names work for
 * the eight POST listings, which use `page`, and the four GET listings, which use `queryPage`. A
 * new paged listing needs an entry here as well as its operation above.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListAgentActionGroups: 'actionGroupSummaries',
    ListAgentAliases: 'agentAliasSummaries',
    ListAgentKnowledgeBases: 'agentKnowledgeBaseSummaries',
    ListAgentVersions: 'agentVersionSummaries',
    ListAgents: 'agentSummaries',
    ListDataSources: 'dataSourceSummaries',
    ListFlowAliases: 'flowAliasSummaries',
    ListFlowVersions: 'flowVersionSummaries',
    ListFlows: 'flowSummaries',
    ListIngestionJobs: 'ingestionJobSummaries',
    ListKnowledgeBases: 'knowledgeBaseSummaries',
    ListPrompts: 'promptSummaries',
  },
);
