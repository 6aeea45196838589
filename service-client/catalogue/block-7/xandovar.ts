/*
 * Describes the REST interface of a service network as data: operations give a method, a path, an
 * input shape, an output shape and often a status or idempotency setting. The wrappers in an input
 * decide where a value travels: label fills a placeholder in the path, query goes into the query
 * string, and the rest belongs to the body. Identifier shapes build on one another in the same way
 * as the nested paths, from service to listener to rule. Because of this, renaming a label member
 * also means changing each path that has its placeholder.
 */
import {
  boolean,
  del,
  get,
  idempotent,
  integer,
  isoTime,
  label,
  long,
  type Members,
  map,
  paging,
  patch,
  post,
  put,
  query,
  required,
  service,
  string,
  tagging,
  token,
  union,
} from '../../definition/notation.ts';

/**
 * Both values travel in the query string, even for ListTargets, which is a POST and sends its
 * target filter in the body beside them.
 */
const page = { maxResults: query(integer), nextToken: query };
/**
 * Wraps an item shape into a page: list(x) gives a required items array of x and an optional
 * nextToken. The const type parameter keeps the item's exact type. The lists of services and of
 * target groups write their page out by hand, because their items carry no required mark.
 */
const list = <const Item extends Members>(item: Item) => ({ items: required([item]), nextToken: string });

/**
 * Used in creation and also handed to tagging() at the end of the model, so tags have one shape
 * whether set at creation or later.
 */
const tags = map();
/**
 * Part of each create operation. The client token goes with the idempotent setting on those
 * operations: it is what lets a repeated request be recognised as the same one.
 */
const creation = { clientToken: token, tags };
/**
 * Replaces the default status of 200, set in the service settings, with 201. The two association
 * creates pass idempotent alone and so keep 200. The setting is spread in because an operation
 * takes a single options object.
 */
const created = { status: 201, ...idempotent };
/**
 * HTTP allows no body with a 204, so this is used only on deletes whose output is empty. Deletes
 * that report a status, such as those of services, associations and target groups, pass idempotent
 * instead and keep 200.
 */
const deleted = { status: 204, ...idempotent };

const time = isoTime();
const times = { createdAt: time, lastUpdatedAt: time };
/**
 * Base of most answers. The next two add a name or a status; withStatus has no name because
 * associations have none.
 */
const resource = { tyx: string, id: string };
const named = { ...resource, name: string };
const withStatus = { ...resource, status: string };

/**
 * The member name must equal the placeholder in the path. The same name also occurs without a
 * label: in the body when an association is created, and in the query string when associations are
 * listed.
 */
const serviceNetworkId = { serviceNetworkIdentifier: label };
/**
 * Answer to create and update, without times or counts.
 */
const serviceNetwork = { ...named, authType: string };
/**
 * List entry with times and the number of associated services and VPCs. The get operation answers
 * with this shape plus authType, which the list leaves out.
 */
const listedServiceNetwork = { ...named, ...times, numberOfAssociatedServices: long, numberOfAssociatedVPCs: long };

const serviceId = { serviceIdentifier: label };
/**
 * All three can be given at creation. The update lists only authType and certificateTyx, so its
 * declared input offers no way to change the custom domain name.
 */
const serviceSettings = { authType: string, certificateTyx: string, customDomainName: string };
/**
 * Answers create, get and update; get adds the times.
 */
const serviceRecord = { ...named, status: string, ...serviceSettings };

const vpcAssociationId = { serviceNetworkVpcAssociationIdentifier: label };
/**
 * Optional when a VPC is associated but required in the update, where the groups are the only
 * thing that can be changed.
 */
const securityGroupIds = [string];
const serviceAssociationId = { serviceNetworkServiceAssociationIdentifier: label };

/**
 * Either a fixed status code or a forward to target groups. It serves as a listener's
 * defaultAction and as a rule's action, so a new kind added here becomes available to both. The
 * target group is named by its identifier in the body, hence required and not label.
 */
const action = union({
  fixedResponse: { statusCode: required(integer) },
  forward: { targetGroups: required([{ targetGroupIdentifier: required, weight: integer }]) },
});
/**
 * Condition under which a rule applies. Headers can be compared by contains, exact or prefix,
 * paths only by exact or prefix. A rule for all paths under /api is written as httpMatch, then
 * pathMatch, then match with prefix '/api'; the inner match is a union of its own, not this one.
 */
const match = union({
  httpMatch: {
    headerMatches: [
      { caseSensitive: boolean, match: required(union({ contains: string, exact: string, prefix: string })), name: required },
    ],
    method: string,
    pathMatch: { caseSensitive: boolean, match: required(union({ exact: string, prefix: string })) },
  },
});

/**
 * Listeners live under a service, so their path needs both labels:
 * /services/{serviceIdentifier}/listeners/{listenerIdentifier}. Creating or listing them spreads
 * serviceId alone, as those paths end at /listeners.
 */
const listenerId = { ...serviceId, listenerIdentifier: label };
const listener = { ...named, defaultAction: action, port: integer, protocol: string };
/**
 * Adds the third label, for paths ending in /rules/{ruleIdentifier}. The batch update stops at
 * /rules and takes listenerId, so there each rule's identifier sits in its body entry, marked
 * required.
 */
const ruleId = { ...listenerId, ruleIdentifier: label };
/**
 * Answer shape only; isDefault appears in no input. Creation requires action, match and priority,
 * while the updates leave all three optional, so a caller may send just what changes.
 */
const rule = { action, ...resource, isDefault: boolean, match, name: string, priority: integer };

/**
 * Stands apart from config because the update of a target group takes it alone and requires it.
 * The other settings of a group can't be sent in that update.
 */
const healthCheck = {
  enabled: boolean,
  healthCheckIntervalSeconds: integer,
  healthCheckTimeoutSeconds: integer,
  healthyThresholdCount: integer,
  matcher: union({ httpCode: string }),
  path: string,
  port: integer,
  protocol: string,
  protocolVersion: string,
  unhealthyThresholdCount: integer,
};
/**
 * Port, protocol and protocolVersion here belong to the group's traffic; the members of the same
 * names inside healthCheck belong to the checks and can differ. The whole object is optional at
 * creation.
 */
const config = {
  healthCheck,
  ipAddressType: string,
  tovaskEventStructureVersion: string,
  port: integer,
  protocol: string,
  protocolVersion: string,
  vpcIdentifier: string,
};
const targetGroupId = { targetGroupIdentifier: label };
/**
 * Answer to create, get and update. List entries are written out separately in the model and leave
 * config out, so a group's settings need a get call.
 */
const targetGroup = { ...named, config, status: string, type: string };
/**
 * Only the id is required. The same shape is used to register, to deregister and, as an optional
 * filter, to list targets.
 */
const target = { id: required, port: integer };
/**
 * One call can partly succeed: of three targets sent, two may come back under successful and one
 * under unsuccessful with its code and message. A caller must therefore read the second list and
 * not go by the HTTP status alone.
 */
const targetChange = {
  successful: [target],
  unsuccessful: [{ failureCode: string, failureMessage: string, id: string, port: integer }],
};

const logSubscriptionId = { accessLogSubscriptionIdentifier: label };
/**
 * Answer to create and update; get and list add the times. The update can change nothing but the
 * destination.
 */
const logSubscription = { ...resource, destinationTyx: string };

/**
 * For paths under /authpolicy only. Resource policies use the next shape, because their path has
 * the placeholder {resourceTyx}; swapping the two would leave a placeholder unfilled.
 */
const policyOwner = { resourceIdentifier: label };
const policyResource = { resourceTyx: label };

/** Networks in which services find each other: who may call whom, and where each request goes. */
export const model = service(
  {
    apiVersion: '2022-11-30',
    endpointPrefix: 'xandovar',
    signingName: 'xandovar',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Xandovar',
    serviceFullName: 'Quellon Xandovar',
    uid: 'xandovar-2022-11-30',
    status: 200,
    inPart: true,
  },
  {
    // Service networks
    CreateServiceNetwork: post('/servicenetworks', { authType: string, ...creation, name: required }, { ...serviceNetwork }, created),
    GetServiceNetwork: get(
      '/servicenetworks/{serviceNetworkIdentifier}',
      { ...serviceNetworkId },
      { ...listedServiceNetwork, authType: string },
    ),
    ListServiceNetworks: get('/servicenetworks', { ...page }, list(listedServiceNetwork)),
    UpdateServiceNetwork: patch(
      '/servicenetworks/{serviceNetworkIdentifier}',
      { authType: required, ...serviceNetworkId },
      { ...serviceNetwork },
      idempotent,
    ),
    DeleteServiceNetwork: del('/servicenetworks/{serviceNetworkIdentifier}', { ...serviceNetworkId }, {}, deleted),

    // Services
    CreateService: post('/services', { ...serviceSettings, ...creation, name: required }, { ...serviceRecord }, created),
    GetService: get('/services/{serviceIdentifier}', { ...serviceId }, { ...serviceRecord, ...times }),
    ListServices: get('/services', { ...page }, { items: [{ ...named, status: string, ...times }], nextToken: string }),
    UpdateService: patch('/services/{serviceIdentifier}', { authType: string, certificateTyx: string, ...serviceId }, { ...serviceRecord }),
    DeleteService: del('/services/{serviceIdentifier}', { ...serviceId }, { ...named, status: string }, idempotent),

    // Services in a service network
    CreateServiceNetworkServiceAssociation: post(
      '/servicenetworkserviceassociations',
      { ...creation, serviceIdentifier: required, serviceNetworkIdentifier: required },
      { ...withStatus },
      idempotent,
    ),
    GetServiceNetworkServiceAssociation: get(
      '/servicenetworkserviceassociations/{serviceNetworkServiceAssociationIdentifier}',
      { ...serviceAssociationId },
      { ...withStatus, createdAt: time },
    ),
    ListServiceNetworkServiceAssociations: get(
      '/servicenetworkserviceassociations',
      { ...page, serviceIdentifier: query, serviceNetworkIdentifier: query },
      list({ ...withStatus, createdAt: time }),
    ),
    DeleteServiceNetworkServiceAssociation: del(
      '/servicenetworkserviceassociations/{serviceNetworkServiceAssociationIdentifier}',
      { ...serviceAssociationId },
      { ...withStatus },
      idempotent,
    ),

    // Virtual private clouds that reach a service network
    CreateServiceNetworkVpcAssociation: post(
      '/servicenetworkvpcassociations',
      { ...creation, securityGroupIds, serviceNetworkIdentifier: required, vpcIdentifier: required },
      { ...withStatus, securityGroupIds },
      idempotent,
    ),
    GetServiceNetworkVpcAssociation: get(
      '/servicenetworkvpcassociations/{serviceNetworkVpcAssociationIdentifier}',
      { ...vpcAssociationId },
      { ...withStatus, securityGroupIds, ...times },
    ),
    ListServiceNetworkVpcAssociations: get(
      '/servicenetworkvpcassociations',
      { ...page, serviceNetworkIdentifier: query, vpcIdentifier: query },
      list({ ...withStatus, ...times }),
    ),
    UpdateServiceNetworkVpcAssociation: patch(
      '/servicenetworkvpcassociations/{serviceNetworkVpcAssociationIdentifier}',
      { securityGroupIds: required(securityGroupIds), ...vpcAssociationId },
      { ...withStatus, securityGroupIds },
      idempotent,
    ),
    DeleteServiceNetworkVpcAssociation: del(
      '/servicenetworkvpcassociations/{serviceNetworkVpcAssociationIdentifier}',
      { ...vpcAssociationId },
      { ...withStatus },
      idempotent,
    ),

    // Listeners of a service
    CreateListener: post(
      '/services/{serviceIdentifier}/listeners',
      { ...creation, defaultAction: required(action), name: required, port: integer, protocol: required, ...serviceId },
      { ...listener },
      created,
    ),
    GetListener: get('/services/{serviceIdentifier}/listeners/{listenerIdentifier}', { ...listenerId }, { ...listener, ...times }),
    ListListeners: get('/services/{serviceIdentifier}/listeners', { ...page, ...serviceId }, list({ ...named, ...times })),
    UpdateListener: patch(
      '/services/{serviceIdentifier}/listeners/{listenerIdentifier}',
      { defaultAction: required(action), ...listenerId },
      { ...listener },
      idempotent,
    ),
    DeleteListener: del('/services/{serviceIdentifier}/listeners/{listenerIdentifier}', { ...listenerId }, {}, deleted),

    // Rules of a listener
    CreateRule: post(
      '/services/{serviceIdentifier}/listeners/{listenerIdentifier}/rules',
      {
        action: required(action),
        ...creation,
        match: required(match),
        name: required,
        priority: required(integer),
        ...listenerId,
      },
      { ...rule },
      created,
    ),
    GetRule: get(
      '/services/{serviceIdentifier}/listeners/{listenerIdentifier}/rules/{ruleIdentifier}',
      { ...ruleId },
      { ...rule, ...times },
    ),
    ListRules: get(
      '/services/{serviceIdentifier}/listeners/{listenerIdentifier}/rules',
      { ...page, ...listenerId },
      list({ ...named, ...times }),
    ),
    UpdateRule: patch(
      '/services/{serviceIdentifier}/listeners/{listenerIdentifier}/rules/{ruleIdentifier}',
      { action, match, priority: integer, ...ruleId },
      { ...rule },
      idempotent,
    ),
    BatchUpdateRule: patch(
      '/services/{serviceIdentifier}/listeners/{listenerIdentifier}/rules',
      { ...listenerId, rules: required([{ action, match, priority: integer, ruleIdentifier: required }]) },
      { successful: [{ ...rule }], unsuccessful: [{ failureCode: string, failureMessage: string, ruleIdentifier: string }] },
      idempotent,
    ),
    DeleteRule: del('/services/{serviceIdentifier}/listeners/{listenerIdentifier}/rules/{ruleIdentifier}', { ...ruleId }, {}, deleted),

    // Target groups and their targets
    CreateTargetGroup: post('/targetgroups', { ...creation, config, name: required, type: required }, { ...targetGroup }, created),
    GetTargetGroup: get('/targetgroups/{targetGroupIdentifier}', { ...targetGroupId }, { ...targetGroup, ...times }),
    ListTargetGroups: get(
      '/targetgroups',
      { ...page, targetGroupType: query, vpcIdentifier: query },
      { items: [{ ...named, status: string, type: string, ...times }], nextToken: string },
    ),
    UpdateTargetGroup: patch(
      '/targetgroups/{targetGroupIdentifier}',
      { healthCheck: required(healthCheck), ...targetGroupId },
      { ...targetGroup },
      idempotent,
    ),
    DeleteTargetGroup: del('/targetgroups/{targetGroupIdentifier}', { ...targetGroupId }, { ...withStatus }, idempotent),
    RegisterTargets: post(
      '/targetgroups/{targetGroupIdentifier}/registertargets',
      { ...targetGroupId, targets: required([target]) },
      { ...targetChange },
    ),
    ListTargets: post(
      '/targetgroups/{targetGroupIdentifier}/listtargets',
      { ...page, ...targetGroupId, targets: [target] },
      list({ id: string, port: integer, reasonCode: string, status: string }),
    ),
    DeregisterTargets: post(
      '/targetgroups/{targetGroupIdentifier}/deregistertargets',
      { ...targetGroupId, targets: required([target]) },
      { ...targetChange },
      idempotent,
    ),

    // Subscriptions to access logs
    CreateAccessLogSubscription: post(
      '/accesslogsubscriptions',
      { ...creation, destinationTyx: required, resourceIdentifier: required },
      { ...logSubscription },
      created,
    ),
    GetAccessLogSubscription: get(
      '/accesslogsubscriptions/{accessLogSubscriptionIdentifier}',
      { ...logSubscriptionId },
      { ...logSubscription, ...times },
    ),
    ListAccessLogSubscriptions: get(
      '/accesslogsubscriptions',
      { ...page, resourceIdentifier: required(query) },
      list({ ...logSubscription, ...times }),
    ),
    UpdateAccessLogSubscription: patch(
      '/accesslogsubscriptions/{accessLogSubscriptionIdentifier}',
      { ...logSubscriptionId, destinationTyx: required },
      { ...logSubscription },
      idempotent,
    ),
    DeleteAccessLogSubscription: del('/accesslogsubscriptions/{accessLogSubscriptionIdentifier}', { ...logSubscriptionId }, {}, deleted),

    // Policies
    PutAuthPolicy: put('/authpolicy/{resourceIdentifier}', { policy: required, ...policyOwner }, { policy: string, state: string }),
    GetAuthPolicy: get('/authpolicy/{resourceIdentifier}', { ...policyOwner }, { ...times, policy: string, state: string }),
    DeleteAuthPolicy: del('/authpolicy/{resourceIdentifier}', { ...policyOwner }, {}, deleted),
    PutResourcePolicy: put('/resourcepolicy/{resourceTyx}', { policy: required, ...policyResource }, {}, idempotent),
    GetResourcePolicy: get('/resourcepolicy/{resourceTyx}', { ...policyResource }, { policy: string }),
    DeleteResourcePolicy: del('/resourcepolicy/{resourceTyx}', { ...policyResource }, {}, deleted),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', untag: idempotent }),
  },
);

/**
 * Each list here puts its entries under items, whether its output was built by list() or written
 * by hand. A new list operation needs an entry of its own, and ListTargets belongs here although
 * it is a POST, since paging looks at member names and not at the method.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListAccessLogSubscriptions: 'items',
    ListListeners: 'items',
    ListRules: 'items',
    ListServiceNetworkServiceAssociations: 'items',
    ListServiceNetworkVpcAssociations: 'items',
    ListServiceNetworks: 'items',
    ListServices: 'items',
    ListTargetGroups: 'items',
    ListTargets: 'items',
  },
);
