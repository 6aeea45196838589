/*
 * Describes a REST service that keeps cells, recovery groups, resource sets and readiness checks,
 * and reports readiness for them. Member names start with a capital in this code, and the wire
 * settings apply lowerFirst to path, query and body names, which is why the paths contain
 * {cellName} where the request says CellName. Base shapes leave their fields unrequired, and the
 * list operations spread them and then tighten chosen fields. The paging table at the end covers
 * the plain listings as well as status reports that carry more than a list.
 */
import {
  beside,
  del,
  get,
  integer,
  isoTime,
  label,
  lowerFirst,
  map,
  none,
  paging,
  post,
  put,
  query,
  required,
  service,
  string,
} from '../../definition/notation.ts';

/**
 * Used by the listings and also by the readiness reports, whose requests combine it with a path
 * label such as CellName.
 */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * Reused wherever a list of plain strings is needed: Cells, scopes and, inside query, the TagKeys
 * of UntagResource.
 */
const strings = [string];
/**
 * Sent when a cell, recovery group, resource set or readiness check is created, and returned with
 * each of them. The update requests have no Tags, so later changes go through TagResource and
 * UntagResource.
 */
const tags = map();
/**
 * Passed together with none by the deletes of the four main resources and by UntagResource, which
 * answer 204 with no body. DeleteCrossAccountAuthorization does not use it and has an empty object
 * as its answer instead.
 */
const noContent = { status: 204 };

/**
 * This constant is already a list, so it is used as resources or required(resources); putting it
 * in brackets would describe a list of lists. The same shape is sent by CreateResourceSet and
 * UpdateResourceSet and comes back in answers, so a change here affects both directions. No inner
 * field is marked required, neither ResourceTyx nor DnsTargetResource.
 */
const resources = [
  {
    ComponentId: string,
    DnsTargetResource: {
      DomainName: string,
      HostedZoneTyx: string,
      RecordSetId: string,
      RecordType: string,
      TargetResource: { NLBResource: { Tyx: string }, ZolvetResource: { DomainName: string, RecordSetId: string } },
    },
    ReadinessScopes: strings,
    ResourceTyx: string,
  },
];

/**
 * Answers spread this, so the fields lie at the top level and not under a Cell key. In ListCells
 * the required fields come after the spread, and the later key wins: CellName goes from string to
 * required, while Tags stays as it is here. Placing the spread last would undo that. Cells holds
 * strings, not nested cell shapes.
 */
const cell = { CellTyx: string, CellName: string, Cells: strings, ParentReadinessScopes: strings, Tags: tags };
/**
 * ListRecoveryGroups overrides Cells, RecoveryGroupTyx and RecoveryGroupName with required
 * versions, again after the spread. Only Tags keeps the form given here.
 */
const recoveryGroup = { Cells: strings, RecoveryGroupTyx: string, RecoveryGroupName: string, Tags: tags };
/**
 * Resources reuses the list above, so a set is returned with the same entry shape that was sent.
 * UpdateResourceSet needs ResourceSetType and Resources again, not just the part that changes.
 */
const resourceSet = { ResourceSetTyx: string, ResourceSetName: string, ResourceSetType: string, Resources: resources, Tags: tags };
/**
 * The linked set is called ResourceSet in answers but ResourceSetName in the create and update
 * requests. ListReadinessChecks makes ReadinessCheckTyx and ResourceSet required and leaves
 * ReadinessCheckName as it is here.
 */
const readinessCheck = { ReadinessCheckTyx: string, ReadinessCheckName: string, ResourceSet: string, Tags: tags };

/**
 * One time shape for both status reports, wrapped in required at each use. LastAuditTimestamp
 * makes its own with a separate isoTime call, so a change here does not reach it.
 */
const lastChecked = isoTime();
/**
 * Appears at the top of GetReadinessCheckStatus without required, and inside each rule of
 * GetReadinessCheckResourceStatus with it.
 */
const messages = [{ MessageText: string }];
/**
 * The cell and recovery group summaries share this short form. It has only a name and a readiness
 * value, so the details of one check come from GetReadinessCheckStatus with that name.
 */
const checkSummaries = [{ Readiness: string, ReadinessCheckName: string }];

/** Checks whether the resources of an application are ready to take over after a failure. */
export const model = service(
  {
    version: null,
    apiVersion: '2019-12-02',
    endpointPrefix: 'zolvet-recovery-readiness',
    signingName: 'zolvet-recovery-readiness',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Zolvet Recovery Readiness',
    serviceFullName: 'BRENN Zolvet Recovery Readiness',
    uid: 'zolvet-recovery-readiness-2019-12-02',
    status: 200,
    wire: { uri: lowerFirst, querystring: lowerFirst, body: lowerFirst },
  },
  {
    // Cells
    CreateCell: post('/cells', { CellName: required, Cells: strings, Tags: tags }, { ...cell }),
    GetCell: get('/cells/{cellName}', { CellName: label }, { ...cell }),
    UpdateCell: put('/cells/{cellName}', { CellName: label, Cells: required(strings) }, { ...cell }),
    DeleteCell: del('/cells/{cellName}', { CellName: label }, none, noContent),
    ListCells: get(
      '/cells',
      { ...page },
      {
        Cells: [{ ...cell, CellTyx: required, CellName: required, Cells: required(strings), ParentReadinessScopes: required(strings) }],
        NextToken: string,
      },
    ),

    // Recovery groups
    CreateRecoveryGroup: post('/recoverygroups', { Cells: strings, RecoveryGroupName: required, Tags: tags }, { ...recoveryGroup }),
    GetRecoveryGroup: get('/recoverygroups/{recoveryGroupName}', { RecoveryGroupName: label }, { ...recoveryGroup }),
    UpdateRecoveryGroup: put(
      '/recoverygroups/{recoveryGroupName}',
      { Cells: required(strings), RecoveryGroupName: label },
      { ...recoveryGroup },
    ),
    DeleteRecoveryGroup: del('/recoverygroups/{recoveryGroupName}', { RecoveryGroupName: label }, none, noContent),
    ListRecoveryGroups: get(
      '/recoverygroups',
      { ...page },
      {
        NextToken: string,
        RecoveryGroups: [{ ...recoveryGroup, Cells: required(strings), RecoveryGroupTyx: required, RecoveryGroupName: required }],
      },
    ),

    // Resource sets
    CreateResourceSet: post(
      '/resourcesets',
      { ResourceSetName: required, ResourceSetType: required, Resources: required(resources), Tags: tags },
      { ...resourceSet },
    ),
    GetResourceSet: get('/resourcesets/{resourceSetName}', { ResourceSetName: label }, { ...resourceSet }),
    UpdateResourceSet: put(
      '/resourcesets/{resourceSetName}',
      { ResourceSetName: label, ResourceSetType: required, Resources: required(resources) },
      { ...resourceSet },
    ),
    DeleteResourceSet: del('/resourcesets/{resourceSetName}', { ResourceSetName: label }, none, noContent),
    ListResourceSets: get(
      '/resourcesets',
      { ...page },
      {
        NextToken: string,
        ResourceSets: [
          {
            ...resourceSet,
            ResourceSetTyx: required,
            ResourceSetName: required,
            ResourceSetType: required,
            Resources: required(resources),
          },
        ],
      },
    ),

    // Readiness checks
    CreateReadinessCheck: post(
      '/readinesschecks',
      { ReadinessCheckName: required, ResourceSetName: required, Tags: tags },
      { ...readinessCheck },
    ),
    GetReadinessCheck: get('/readinesschecks/{readinessCheckName}', { ReadinessCheckName: label }, { ...readinessCheck }),
    UpdateReadinessCheck: put(
      '/readinesschecks/{readinessCheckName}',
      { ReadinessCheckName: label, ResourceSetName: required },
      { ...readinessCheck },
    ),
    DeleteReadinessCheck: del('/readinesschecks/{readinessCheckName}', { ReadinessCheckName: label }, none, noContent),
    ListReadinessChecks: get(
      '/readinesschecks',
      { ...page },
      { NextToken: string, ReadinessChecks: [{ ...readinessCheck, ReadinessCheckTyx: required, ResourceSet: required }] },
    ),

    // Readiness, by check, resource, cell and recovery group
    GetReadinessCheckStatus: get(
      '/readinesschecks/{readinessCheckName}/status',
      { ...page, ReadinessCheckName: label },
      {
        Messages: messages,
        NextToken: string,
        Readiness: string,
        Resources: [{ ComponentId: string, LastCheckedTimestamp: required(lastChecked), Readiness: required, ResourceTyx: string }],
      },
    ),
    GetReadinessCheckResourceStatus: get(
      '/readinesschecks/{readinessCheckName}/resource/{resourceIdentifier}/status',
      { ...page, ReadinessCheckName: label, ResourceIdentifier: label },
      {
        NextToken: string,
        Readiness: string,
        Rules: [{ LastCheckedTimestamp: required(lastChecked), Messages: required(messages), Readiness: required, RuleId: required }],
      },
    ),
    GetCellReadinessSummary: get(
      '/cellreadiness/{cellName}',
      { CellName: label, ...page },
      { NextToken: string, Readiness: string, ReadinessChecks: checkSummaries },
    ),
    GetRecoveryGroupReadinessSummary: get(
      '/recoverygroupreadiness/{recoveryGroupName}',
      { ...page, RecoveryGroupName: label },
      { NextToken: string, Readiness: string, ReadinessChecks: checkSummaries },
    ),

    // Rules and recommendations
    ListRules: get(
      '/rules',
      { ...page, ResourceType: query },
      { NextToken: string, Rules: [{ ResourceType: required, RuleDescription: required, RuleId: required }] },
    ),
    GetArchitectureRecommendations: get(
      '/recoverygroups/{recoveryGroupName}/architectureRecommendations',
      { ...page, RecoveryGroupName: label },
      { LastAuditTimestamp: isoTime(), NextToken: string, Recommendations: [{ RecommendationText: required }] },
    ),

    // Cross-account authorizations
    CreateCrossAccountAuthorization: post(
      '/crossaccountauthorizations',
      { CrossAccountAuthorization: required },
      { CrossAccountAuthorization: string },
    ),
    DeleteCrossAccountAuthorization: del(
      '/crossaccountauthorizations/{crossAccountAuthorization}',
      { CrossAccountAuthorization: label },
      {},
    ),
    ListCrossAccountAuthorizations: get(
      '/crossaccountauthorizations',
      { ...page },
      { CrossAccountAuthorizations: [string], NextToken: string },
    ),

    // Tags
    TagResource: post('/tags/{resource-tyx}', { ResourceTyx: label('resource-tyx'), Tags: required(tags) }, {}),
    UntagResource: del('/tags/{resource-tyx}', { ResourceTyx: label('resource-tyx'), TagKeys: required(query(strings)) }, none, noContent),
    ListTagsForResources: get('/tags/{resource-tyx}', { ResourceTyx: label('resource-tyx') }, { Tags: tags }),
  },
);

/**
 * Plain entries name the list in the answer. The entries with beside name the list first and then
 * answer members that stand next to it: GetReadinessCheckStatus has Resources as its list, with
 * Readiness and Messages beside it. Messages is a list too, so the order of the arguments matters.
 * All these names must match the capitalized member names in the model, not their form on the
 * wire.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListReadinessChecks: 'ReadinessChecks',
    ListResourceSets: 'ResourceSets',
    ListCells: 'Cells',
    ListRecoveryGroups: 'RecoveryGroups',
    ListRules: 'Rules',
    ListCrossAccountAuthorizations: 'CrossAccountAuthorizations',
    GetCellReadinessSummary: beside('ReadinessChecks', 'Readiness'),
    GetRecoveryGroupReadinessSummary: beside('ReadinessChecks', 'Readiness'),
    GetReadinessCheckStatus: beside('Resources', 'Readiness', 'Messages'),
    GetReadinessCheckResourceStatus: beside('Rules', 'Readiness'),
  },
);
