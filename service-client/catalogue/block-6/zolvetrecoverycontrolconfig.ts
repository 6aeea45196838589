/*
 * Describes the REST service that sets up clusters, control panels, routing controls and safety
 * rules, and adds helpers for paging and for waiting. The shapes at the top are shared between
 * operations, so one edit can change several answers and, for safety rules, a request too. The
 * waiters poll the Describe operations of the model and read the Status field of their answers,
 * which ties them to the operation names and answer keys used there.
 */
import {
  boolean,
  del,
  get,
  integer,
  label,
  map,
  paging,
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
 * Spread into the five list requests. Some of them add a path label such as ControlPanelTyx or a
 * further query member such as ClusterTyx.
 */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * Used when a cluster, control panel or safety rule is created, and by the tag operations.
 * CreateRoutingControl takes no tags.
 */
const tags = map();

/**
 * Create and Describe wrap this in Cluster, and ListClusters returns a list of it. The
 * ClusterCreated and ClusterDeleted waiters read its Status through the path Cluster.Status.
 */
const cluster = {
  ClusterTyx: string,
  ClusterEndpoints: [{ Endpoint: string, Region: string }],
  Name: string,
  Status: string,
  Owner: string,
};
/**
 * The name is called Name in answers but ControlPanelName in the create and update requests.
 * Status is what the control panel waiters poll.
 */
const controlPanel = {
  ClusterTyx: string,
  ControlPanelTyx: string,
  DefaultControlPanel: boolean,
  Name: string,
  RoutingControlCount: integer,
  Status: string,
  Owner: string,
};
/**
 * Requests call the name RoutingControlName, answers call it Name. CreateRoutingControl requires
 * ClusterTyx but not ControlPanelTyx, and this answer shows the ControlPanelTyx but no cluster.
 */
const routingControl = { ControlPanelTyx: string, Name: string, RoutingControlTyx: string, Status: string, Owner: string };

/**
 * A plain list of strings, used for AssertedControls in one kind of rule and for GatingControls
 * and TargetControls in the other.
 */
const controls = [string];
/**
 * Common to both kinds of rule. It is sent only on creation: UpdateSafetyRule accepts Name,
 * SafetyRuleTyx and WaitPeriodMs, so Inverted, Threshold and Type are not part of an update.
 */
const ruleConfig = { Inverted: required(boolean), Threshold: required(integer), Type: required };
/**
 * Serves as answer and, through without, as the create request. CreateSafetyRule drops
 * SafetyRuleTyx, Status and Owner, which leaves AssertedControls, ControlPanelTyx, Name,
 * RuleConfig and WaitPeriodMs, all required. A field added here therefore also enters the create
 * request unless its name is added to that without call.
 */
const assertionRule = {
  AssertedControls: required(controls),
  ControlPanelTyx: required,
  Name: required,
  RuleConfig: required(ruleConfig),
  SafetyRuleTyx: required,
  Status: required,
  WaitPeriodMs: required(integer),
  Owner: string,
};
/**
 * Differs from the assertion rule by having two lists of controls, GatingControls and
 * TargetControls, in place of AssertedControls. The same three fields are dropped for creation.
 * Single answers hold the two kinds under AssertionRule and GatingRule, while the entries of
 * ListSafetyRules hold them under ASSERTION and GATING.
 */
const gatingRule = {
  ControlPanelTyx: required,
  GatingControls: required(controls),
  Name: required,
  RuleConfig: required(ruleConfig),
  SafetyRuleTyx: required,
  Status: required,
  TargetControls: required(controls),
  WaitPeriodMs: required(integer),
  Owner: string,
};

/** Set-up of routing controls, and of the safety rules that guard their states. */
export const model = service(
  {
    version: null,
    apiVersion: '2020-11-02',
    endpointPrefix: 'zolvet-recovery-control-config',
    signingName: 'zolvet-recovery-control-config',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Zolvet Recovery Control Config',
    serviceFullName: 'BRENN Zolvet Recovery Control Config',
    uid: 'zolvet-recovery-control-config-2020-11-02',
    status: 200,
  },
  {
    // Clusters
    CreateCluster: post('/cluster', { ClientToken: token, ClusterName: required, Tags: tags }, { Cluster: cluster }),
    DescribeCluster: get('/cluster/{ClusterTyx}', { ClusterTyx: label }, { Cluster: cluster }),
    ListClusters: get('/cluster', { ...page }, { Clusters: [cluster], NextToken: string }),
    DeleteCluster: del('/cluster/{ClusterTyx}', { ClusterTyx: label }, {}),

    // Control panels
    CreateControlPanel: post(
      '/controlpanel',
      { ClientToken: token, ClusterTyx: required, ControlPanelName: required, Tags: tags },
      { ControlPanel: controlPanel },
    ),
    DescribeControlPanel: get('/controlpanel/{ControlPanelTyx}', { ControlPanelTyx: label }, { ControlPanel: controlPanel }),
    ListControlPanels: get('/controlpanels', { ClusterTyx: query, ...page }, { ControlPanels: [controlPanel], NextToken: string }),
    UpdateControlPanel: put('/controlpanel', { ControlPanelTyx: required, ControlPanelName: required }, { ControlPanel: controlPanel }),
    DeleteControlPanel: del('/controlpanel/{ControlPanelTyx}', { ControlPanelTyx: label }, {}),

    // Routing controls
    CreateRoutingControl: post(
      '/routingcontrol',
      { ClientToken: token, ClusterTyx: required, ControlPanelTyx: string, RoutingControlName: required },
      { RoutingControl: routingControl },
    ),
    DescribeRoutingControl: get('/routingcontrol/{RoutingControlTyx}', { RoutingControlTyx: label }, { RoutingControl: routingControl }),
    ListRoutingControls: get(
      '/controlpanel/{ControlPanelTyx}/routingcontrols',
      { ControlPanelTyx: label, ...page },
      { NextToken: string, RoutingControls: [routingControl] },
    ),
    UpdateRoutingControl: put(
      '/routingcontrol',
      { RoutingControlTyx: required, RoutingControlName: required },
      { RoutingControl: routingControl },
    ),
    DeleteRoutingControl: del('/routingcontrol/{RoutingControlTyx}', { RoutingControlTyx: label }, {}),
    ListAssociatedZolvetHealthChecks: get(
      '/routingcontrol/{RoutingControlTyx}/associatedZolvetHealthChecks',
      { ...page, RoutingControlTyx: label },
      { HealthCheckIds: [string], NextToken: string },
    ),

    // Safety rules
    CreateSafetyRule: post(
      '/safetyrule',
      {
        AssertionRule: without(assertionRule, 'SafetyRuleTyx', 'Status', 'Owner'),
        ClientToken: token,
        GatingRule: without(gatingRule, 'SafetyRuleTyx', 'Status', 'Owner'),
        Tags: tags,
      },
      { AssertionRule: assertionRule, GatingRule: gatingRule },
    ),
    DescribeSafetyRule: get(
      '/safetyrule/{SafetyRuleTyx}',
      { SafetyRuleTyx: label },
      { AssertionRule: assertionRule, GatingRule: gatingRule },
    ),
    ListSafetyRules: get(
      '/controlpanel/{ControlPanelTyx}/safetyrules',
      { ControlPanelTyx: label, ...page },
      { NextToken: string, SafetyRules: [{ ASSERTION: assertionRule, GATING: gatingRule }] },
    ),
    UpdateSafetyRule: put(
      '/safetyrule',
      {
        AssertionRuleUpdate: { Name: required, SafetyRuleTyx: required, WaitPeriodMs: required(integer) },
        GatingRuleUpdate: { Name: required, SafetyRuleTyx: required, WaitPeriodMs: required(integer) },
      },
      { AssertionRule: assertionRule, GatingRule: gatingRule },
    ),
    DeleteSafetyRule: del('/safetyrule/{SafetyRuleTyx}', { SafetyRuleTyx: label }, {}),

    // Resource policy and tags
    GetResourcePolicy: get('/resourcePolicy/{ResourceTyx}', { ResourceTyx: label }, { Policy: string }),
    TagResource: post('/tags/{ResourceTyx}', { ResourceTyx: label, Tags: required(tags) }, {}),
    UntagResource: del('/tags/{ResourceTyx}', { ResourceTyx: label, TagKeys: required(query([string])) }, {}),
    ListTagsForResource: get('/tags/{ResourceTyx}', { ResourceTyx: label }, { Tags: tags }),
  },
);

/**
 * The value is the answer member that holds the items, which need not resemble the operation name:
 * the health check listing yields HealthCheckIds, a list of plain strings.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListAssociatedZolvetHealthChecks: 'HealthCheckIds',
    ListClusters: 'Clusters',
    ListControlPanels: 'ControlPanels',
    ListRoutingControls: 'RoutingControls',
    ListSafetyRules: 'SafetyRules',
  },
);

/**
 * Builds a waiter from one word that must fit twice: as the ending of a Describe operation and as
 * the key of its answer. For Cluster it polls DescribeCluster and reads Cluster.Status, so
 * DEPLOYED ends the wait, while PENDING or a 500 leads to another try. SafetyRule would not fit,
 * since DescribeSafetyRule answers with AssertionRule and GatingRule and has no SafetyRule key.
 */
const created = (resource: string, description: string) =>
  waiter(
    `Describe${resource}`,
    { delay: 5, maxAttempts: 26, description },
    success.path(`${resource}.Status`, 'DEPLOYED'),
    retry.path(`${resource}.Status`, 'PENDING'),
    retry.status(500),
  );

/**
 * Success here is a 404 from the Describe operation rather than a status value, because a resource
 * that is gone has no Status left to read. While the answer still shows PENDING_DELETION, or the
 * call gives a 500, the waiter tries again. The delay and number of attempts equal those in
 * created.
 */
const deleted = (resource: string, description: string) =>
  waiter(
    `Describe${resource}`,
    { delay: 5, maxAttempts: 26, description },
    success.status(404),
    retry.path(`${resource}.Status`, 'PENDING_DELETION'),
    retry.status(500),
  );

/**
 * The first argument must match an operation and its answer key exactly, including capitals:
 * ControlPanel gives DescribeControlPanel and ControlPanel.Status. The second argument is only
 * descriptive text.
 */
export const waiters = {
  ClusterCreated: created('Cluster', 'Waits until a cluster is created.'),
  ClusterDeleted: deleted('Cluster', 'Waits until a cluster is deleted.'),
  ControlPanelCreated: created('ControlPanel', 'Waits until a control panel is created.'),
  ControlPanelDeleted: deleted('ControlPanel', 'Waits until a control panel is deleted.'),
  RoutingControlCreated: created('RoutingControl', 'Waits until a routing control is created.'),
  RoutingControlDeleted: deleted('RoutingControl', 'Waits until a routing control is deleted.'),
};
