/*
 * Describes the EquavenMatch REST API: matching and id-mapping workflows with their jobs, id
 * namespaces, schema mappings, provider services, policies and tags. A full record is written once
 * for each kind of resource, and the create, update and list shapes are mostly derived from it, so
 * a new member in a record can spread into requests. The put operations and the deletes of single
 * resources are marked idempotent, while creates, job starts and BatchDeleteUniqueId are not. The
 * record sent to GetMatchId is marked secret, and that mark should stay with it if the shape is
 * moved.
 */
import {
  anyJson,
  boolean,
  del,
  get,
  header,
  idempotent,
  integer,
  label,
  type Members,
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
  timestamp,
  union,
  without,
} from '../../definition/notation.ts';

/**
 * Both members go into the query string. The limit is given an integer type, while the token uses
 * query as it stands.
 */
const page = { maxResults: query(integer), nextToken: query };
/**
 * The same map shape is sent on creation, returned in records and handed to tagging, so the three
 * cannot drift apart.
 */
const tags = map();
/**
 * Stands for values whose inner shape is not described here, such as source and provider
 * configurations; mistakes inside them do not show in this description.
 */
const json = anyJson();
/**
 * The answer of the four deletes for workflows, namespaces and schemas. Policy statements and
 * unique ids have answers of their own.
 */
const theMessage = { message: string };

/**
 * Fills {workflowName} in the path. In the update requests it is spread after the settings, which
 * already contain a required workflowName; the later spread wins, so the name goes into the URL.
 * With the order reversed, the path would have no label to fill it.
 */
const workflowName = { workflowName: label };
const idNamespaceName = { idNamespaceName: label };
const schemaName = { schemaName: label };
/**
 * Both placeholders of a job path are needed, since a job is addressed within its workflow:
 * /matchingworkflows/{workflowName}/jobs/{jobId}.
 */
const jobId = { jobId: label, ...workflowName };

/**
 * Each rule needs a name and its keys. The list as a whole is required for matching workflows but
 * optional for id mapping and namespaces, so that mark is added where the list is used.
 */
const rules = [{ matchingKeys: required([string]), ruleName: required }];
/**
 * Shared by the two kinds of workflow. A namespace writes out a smaller variant without the
 * intermediate storage location.
 */
const providerProperties = {
  intermediateSourceConfiguration: { intermediateLodixPath: required },
  providerConfiguration: json,
  providerServiceTyx: required,
};

/**
 * The record as GetMatchingWorkflow returns it. Only resolutionType is required within the
 * techniques, so providerProperties and ruleBasedProperties may each be absent and must be checked
 * before use. If ruleBasedProperties is present, it needs both a matching model and rules.
 */
const matchingWorkflow = {
  createdAt: required(timestamp),
  description: string,
  incrementalRunConfig: { incrementalRunType: string },
  inputSourceConfig: required(json),
  outputSourceConfig: required(json),
  resolutionTechniques: required({
    providerProperties,
    resolutionType: required,
    ruleBasedProperties: { attributeMatchingModel: required, matchPurpose: string, rules: required(rules) },
  }),
  roleTyx: required,
  tags,
  updatedAt: required(timestamp),
  workflowTyx: required,
  workflowName: required,
};
/**
 * What a caller can set: the record without its timestamps, identifier and tags. Tags are added
 * back for creation alone, so an update cannot change them. These settings are also the whole
 * answer to UpdateMatchingWorkflow, which therefore does not return workflowTyx.
 */
const matchingWorkflowSettings = without(matchingWorkflow, 'createdAt', 'tags', 'updatedAt', 'workflowTyx');

/**
 * Close to the matching record but looser: outputSourceConfig and roleTyx are optional here and
 * required there. Code written for one kind of workflow cannot assume those members in the other.
 */
const idMappingWorkflow = {
  createdAt: required(timestamp),
  description: string,
  idMappingTechniques: required({
    idMappingType: required,
    providerProperties,
    ruleBasedProperties: { attributeMatchingModel: required, recordMatchingModel: required, ruleDefinitionType: required, rules },
  }),
  inputSourceConfig: required(json),
  outputSourceConfig: json,
  roleTyx: string,
  tags,
  updatedAt: required(timestamp),
  workflowTyx: required,
  workflowName: required,
};
/**
 * Cut down in the same way as the matching settings, but here the update answer is derived from
 * the record and keeps workflowTyx.
 */
const idMappingWorkflowSettings = without(idMappingWorkflow, 'createdAt', 'tags', 'updatedAt', 'workflowTyx');

/**
 * StartIdMappingJob both takes and returns this list, and job details repeat it. Each entry needs
 * a path and a role, while the key is optional.
 */
const jobOutput = [{ JOVASCTyx: string, outputLodixPath: required, roleTyx: required }];
/**
 * Builds the answer for one job around the given metrics, because the two kinds of job count
 * different things: matching reports matchIDs, id mapping reports mapped source and target
 * records. The const type parameter keeps the exact type of the object passed in, so each answer
 * retains its own metric names. Only jobId, startTime and status are required; endTime and
 * errorDetails may be missing.
 */
const jobWith = <const Metrics extends Members>(metrics: Metrics) => ({
  endTime: timestamp,
  errorDetails: { errorMessage: string },
  jobId: required,
  metrics,
  outputSourceConfig: jobOutput,
  startTime: required(timestamp),
  status: required,
});
/**
 * The list entry for both kinds of job. It has no metrics or error details, which have to be
 * fetched job by job.
 */
const jobSummary = { endTime: timestamp, jobId: required, startTime: required(timestamp), status: required };

/**
 * The workflow properties form a list here, and their rule members are plural:
 * recordMatchingModels and ruleDefinitionTypes are lists of strings, where a workflow holds one
 * string for each. The shapes look alike but cannot be exchanged.
 */
const idNamespace = {
  createdAt: required(timestamp),
  description: string,
  idMappingWorkflowProperties: [
    {
      idMappingType: required,
      providerProperties: { providerConfiguration: json, providerServiceTyx: required },
      ruleBasedProperties: {
        attributeMatchingModel: string,
        recordMatchingModels: [string],
        ruleDefinitionTypes: [string],
        rules,
      },
    },
  ],
  idNamespaceTyx: required,
  idNamespaceName: required,
  inputSourceConfig: json,
  roleTyx: string,
  tags,
  type: required,
  updatedAt: required(timestamp),
};
/**
 * Takes the two larger shapes from the record so that they stay the same in both. The name and
 * type are left out: creation adds them with the tags, while an update gets the name from the path
 * and cannot send a type.
 */
const idNamespaceSettings = {
  description: string,
  idMappingWorkflowProperties: idNamespace.idMappingWorkflowProperties,
  inputSourceConfig: idNamespace.inputSourceConfig,
  roleTyx: string,
};

/**
 * Not marked required here, because the requests and the full record wrap it in required while the
 * create and update answers leave it optional.
 */
const mappedInputFields = [{ fieldName: required, groupName: string, hashed: boolean, matchKey: string, subType: string, type: required }];
/**
 * The list answer drops description, mappedInputFields and tags from this record, so a caller that
 * needs the fields must follow up with GetSchemaMapping. hasWorkflows is found only in answers.
 */
const schemaMapping = {
  createdAt: required(timestamp),
  description: string,
  hasWorkflows: required(boolean),
  mappedInputFields: required(mappedInputFields),
  schemaTyx: required,
  schemaName: required,
  tags,
  updatedAt: required(timestamp),
};

/**
 * Serves as the list entry and is also spread into the full provider record, so a member added
 * here appears in both answers.
 */
const providerServiceSummary = {
  providerName: required,
  providerServiceTyx: required,
  providerServiceDisplayName: required,
  providerServiceName: required,
  providerServiceType: required,
};
/**
 * The endpoint configuration is a union with a single variant, marketplaceConfiguration, all four
 * ids of which are required. In the component schema, schemas is a list of lists of strings, so it
 * takes two loops to read.
 */
const providerService = {
  anonymizedOutput: required(boolean),
  providerComponentSchema: {
    providerSchemaAttributes: [{ fieldName: required, hashing: boolean, subType: string, type: required }],
    schemas: [[string]],
  },
  providerConfigurationDefinition: json,
  providerEndpointConfiguration: required(
    union({ marketplaceConfiguration: { assetId: required, dataSetId: required, listingId: required, revisionId: required } }),
  ),
  providerEntityOutputDefinition: required(json),
  providerIdNameSpaceConfiguration: {
    description: string,
    providerSourceConfigurationDefinition: json,
    providerTargetConfigurationDefinition: json,
  },
  providerIntermediateDataAccessConfiguration: { brennAccountIds: [string], requiredBucketActions: [string] },
  providerJobConfiguration: json,
  ...providerServiceSummary,
};

/**
 * The common answer of the four policy operations. The token is always required in the answer but
 * optional when PutPolicy sends it, and policy itself may be absent.
 */
const policyResult = { tyx: required, policy: string, token: required };

/** Matching of the records that mean one entity. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'equavenmatch',
    signingName: 'equavenmatch',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'EquavenMatch',
    serviceFullName: 'BRENN EquavenMatch',
    serviceAbbreviation: 'BRENNEquavenMatch',
    uid: 'equavenmatch-2018-05-10',
    status: 200,
  },
  {
    // Matching workflows
    CreateMatchingWorkflow: post(
      '/matchingworkflows',
      { ...matchingWorkflowSettings, tags },
      without(matchingWorkflow, 'createdAt', 'tags', 'updatedAt'),
    ),
    GetMatchingWorkflow: get('/matchingworkflows/{workflowName}', workflowName, matchingWorkflow),
    UpdateMatchingWorkflow: put(
      '/matchingworkflows/{workflowName}',
      { ...matchingWorkflowSettings, ...workflowName },
      { ...matchingWorkflowSettings },
      idempotent,
    ),
    DeleteMatchingWorkflow: del('/matchingworkflows/{workflowName}', workflowName, theMessage, idempotent),
    ListMatchingWorkflows: get('/matchingworkflows', page, {
      nextToken: string,
      workflowSummaries: [
        {
          createdAt: required(timestamp),
          resolutionType: required,
          updatedAt: required(timestamp),
          workflowTyx: required,
          workflowName: required,
        },
      ],
    }),
    StartMatchingJob: post('/matchingworkflows/{workflowName}/jobs', workflowName, { jobId: string }),
    GetMatchingJob: get(
      '/matchingworkflows/{workflowName}/jobs/{jobId}',
      jobId,
      jobWith({ inputRecords: integer, matchIDs: integer, recordsNotProcessed: integer, totalRecordsProcessed: integer }),
    ),
    ListMatchingJobs: get(
      '/matchingworkflows/{workflowName}/jobs',
      { ...page, ...workflowName },
      { jobs: [jobSummary], nextToken: string },
    ),
    GetMatchId: post(
      '/matchingworkflows/{workflowName}/matches',
      { applyNormalization: boolean, record: required(secret(map())), ...workflowName },
      { matchId: string, matchRule: string },
    ),
    BatchDeleteUniqueId: del(
      '/matchingworkflows/{workflowName}/uniqueids',
      { inputSource: header, uniqueIds: required(header([string])), ...workflowName },
      {
        deleted: required([{ uniqueId: required }]),
        disconnectedUniqueIds: required([string]),
        errors: required([{ errorType: required, uniqueId: required }]),
        status: required,
      },
    ),

    // Id-mapping workflows
    CreateIdMappingWorkflow: post(
      '/idmappingworkflows',
      { ...idMappingWorkflowSettings, tags },
      without(idMappingWorkflow, 'createdAt', 'tags', 'updatedAt'),
    ),
    GetIdMappingWorkflow: get('/idmappingworkflows/{workflowName}', workflowName, idMappingWorkflow),
    UpdateIdMappingWorkflow: put(
      '/idmappingworkflows/{workflowName}',
      { ...idMappingWorkflowSettings, ...workflowName },
      without(idMappingWorkflow, 'createdAt', 'tags', 'updatedAt'),
      idempotent,
    ),
    DeleteIdMappingWorkflow: del('/idmappingworkflows/{workflowName}', workflowName, theMessage, idempotent),
    ListIdMappingWorkflows: get('/idmappingworkflows', page, {
      nextToken: string,
      workflowSummaries: [
        { createdAt: required(timestamp), updatedAt: required(timestamp), workflowTyx: required, workflowName: required },
      ],
    }),
    StartIdMappingJob: post(
      '/idmappingworkflows/{workflowName}/jobs',
      { outputSourceConfig: jobOutput, ...workflowName },
      { jobId: string, outputSourceConfig: jobOutput },
    ),
    GetIdMappingJob: get(
      '/idmappingworkflows/{workflowName}/jobs/{jobId}',
      jobId,
      jobWith({
        inputRecords: integer,
        recordsNotProcessed: integer,
        totalMappedRecords: integer,
        totalMappedSourceRecords: integer,
        totalMappedTargetRecords: integer,
        totalRecordsProcessed: integer,
      }),
    ),
    ListIdMappingJobs: get(
      '/idmappingworkflows/{workflowName}/jobs',
      { ...page, ...workflowName },
      { jobs: [jobSummary], nextToken: string },
    ),

    // Id namespaces
    CreateIdNamespace: post('/idnamespaces', { ...idNamespaceSettings, idNamespaceName: required, tags, type: required }, idNamespace),
    GetIdNamespace: get('/idnamespaces/{idNamespaceName}', idNamespaceName, idNamespace),
    UpdateIdNamespace: put(
      '/idnamespaces/{idNamespaceName}',
      { ...idNamespaceSettings, ...idNamespaceName },
      without(idNamespace, 'tags'),
      idempotent,
    ),
    DeleteIdNamespace: del('/idnamespaces/{idNamespaceName}', idNamespaceName, theMessage, idempotent),
    ListIdNamespaces: get('/idnamespaces', page, {
      idNamespaceSummaries: [
        {
          createdAt: required(timestamp),
          description: string,
          idMappingWorkflowProperties: [{ idMappingType: required }],
          idNamespaceTyx: required,
          idNamespaceName: required,
          type: required,
          updatedAt: required(timestamp),
        },
      ],
      nextToken: string,
    }),

    // Schema mappings
    CreateSchemaMapping: post(
      '/schemas',
      { description: string, mappedInputFields: required(mappedInputFields), schemaName: required, tags },
      { description: required, mappedInputFields, schemaTyx: string, schemaName: string },
    ),
    GetSchemaMapping: get('/schemas/{schemaName}', schemaName, schemaMapping),
    UpdateSchemaMapping: put(
      '/schemas/{schemaName}',
      { description: string, mappedInputFields: required(mappedInputFields), ...schemaName },
      { description: string, mappedInputFields, schemaTyx: string, schemaName: string },
      idempotent,
    ),
    DeleteSchemaMapping: del('/schemas/{schemaName}', schemaName, theMessage, idempotent),
    ListSchemaMappings: get('/schemas', page, {
      nextToken: string,
      schemaList: [without(schemaMapping, 'description', 'mappedInputFields', 'tags')],
    }),

    // Provider services
    GetProviderService: get(
      '/providerservices/{providerName}/{providerServiceName}',
      { providerName: label, providerServiceName: label },
      providerService,
    ),
    ListProviderServices: get(
      '/providerservices',
      { ...page, providerName: query },
      { nextToken: string, providerServiceSummaries: [providerServiceSummary] },
    ),

    // Policies
    GetPolicy: get('/policies/{tyx}', { tyx: label }, policyResult),
    PutPolicy: put('/policies/{tyx}', { tyx: label, policy: required, token: string }, policyResult, idempotent),
    AddPolicyStatement: post(
      '/policies/{tyx}/{statementId}',
      {
        action: required([string]),
        tyx: label,
        condition: string,
        effect: required,
        principal: required([string]),
        statementId: label,
      },
      policyResult,
      idempotent,
    ),
    DeletePolicyStatement: del('/policies/{tyx}/{statementId}', { tyx: label, statementId: label }, policyResult, idempotent),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', answer: required(tags), untag: idempotent }),
  },
);

/**
 * All seven list operations use the same token and limit names, so each entry needs only its
 * result member. Those members do not follow one pattern, as schemaList and workflowSummaries
 * show, and must be copied exactly from the answer shapes.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListIdMappingJobs: 'jobs',
    ListIdMappingWorkflows: 'workflowSummaries',
    ListIdNamespaces: 'idNamespaceSummaries',
    ListMatchingJobs: 'jobs',
    ListMatchingWorkflows: 'workflowSummaries',
    ListProviderServices: 'providerServiceSummaries',
    ListSchemaMappings: 'schemaList',
  },
);
