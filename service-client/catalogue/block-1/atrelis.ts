/*
 * Describes the REST-JSON interface of the Atrelis service mesh as data, in a full current version
 * and an older one limited to listings. For each kind of resource the constants follow one
 * pattern: a collection path, an item path, the members that fill the item path, a spec, and an
 * answer record. Create works on the collection path and the other single-resource operations on
 * the item path, and all of them return the same record. Paths and name shapes are built on those
 * of the parent resource, so a change to the mesh's path or name carries down to the rest.
 */
import {
  del,
  get,
  idempotent,
  integer,
  label,
  listings,
  long,
  paging,
  partly,
  payload,
  post,
  put,
  query,
  required,
  service,
  string,
  timestamp,
  token,
  union,
  without,
} from '../../definition/notation.ts';

/**
 * Placed in the query string. The size member is called limit here, and the paging tables at the
 * end must use that name.
 */
const page = { limit: query(integer), nextToken: query };
/**
 * Optional at creation and required in TagResource; ListTagsForResource returns the same pairs.
 */
const tags = [{ key: required, value: required }];
/**
 * Creates receive it through creation and updates spread it directly; deletes and tag operations
 * go without it.
 */
const clientToken = { clientToken: token };
/**
 * What a creation takes beyond names and spec. Updates spread clientToken alone, so tags on an
 * existing resource are changed through the tag operations.
 */
const creation = { ...clientToken, tags };
/**
 * Stays in the query string even in the PUT requests that add and remove tags, where the tags or
 * keys are ordinary members.
 */
const resourceTyx = { resourceTyx: required(query) };

/**
 * Required as a whole in single records. The listings spread these members directly into an entry,
 * without uid and without the metadata wrapper.
 */
const metadata = {
  tyx: required,
  createdAt: required(timestamp),
  lastUpdatedAt: required(timestamp),
  meshOwner: required,
  resourceOwner: required,
  uid: required,
  version: required(long),
};
/** What each resource's record says of it, beside its names and its spec. */
const about = { metadata: required(metadata), status: required({ status: required }) };
/** What a list says of each, beside its names. */
const listed = without(metadata, 'uid');

/**
 * An amount with its unit. Both members are optional, so a value can arrive without a unit, and a
 * reader should not assume one.
 */
const duration = { unit: string, value: long };
/**
 * For the request-based protocols; it also bounds single requests, which tcpTimeout leaves out.
 */
const timeout = { idle: duration, perRequest: duration };
/**
 * Used for tcp in node listeners and in tcpRoute, where idle time is the one limit offered.
 */
const tcpTimeout = { idle: duration };

/**
 * Required in the listeners of nodes, routers and gateways alike, with both port and protocol.
 */
const portMapping = { port: required(integer), protocol: required };
/**
 * Lists no members of its own. Node backends can carry it singly, and backendDefaults carries it
 * for nodes and gateways.
 */
const clientPolicy = partly({});
const backendDefaults = { clientPolicy };
/**
 * Shared by node and gateway listeners, so a member added here applies to both.
 */
const tls = partly({});
/**
 * One shape for every protocol of a connection pool; a limit that suits a single protocol would
 * need a shape of its own.
 */
const pool = partly({});
/**
 * Times are plain millisecond counts here, not the unit and value pairs of duration.
 */
const healthCheck = partly({ intervalMillis: long, timeoutMillis: long });
const logging = partly({});

/**
 * The root of the resource paths; the tag operations write the version prefix out themselves, so a
 * change of prefix must be made there too.
 */
const meshesPath = '/v20190125/meshes';
/**
 * Paths built on this contain {meshName}, so requests that use them must include the meshName
 * label.
 */
const meshPath = `${meshesPath}/{meshName}`;
/**
 * Used alone by UpdateMesh and DeleteMesh, which take no meshOwner.
 */
const meshName = { meshName: label };
/**
 * Adds the optional owner as a query parameter. DescribeMesh and the operations on resources
 * within a mesh build on it.
 */
const inMesh = { ...meshName, meshOwner: query };
/**
 * Optional in the mesh's create and update requests, unlike the specs of the other resources, but
 * required in the record that comes back.
 */
const meshSpec = { egressFilter: { type: required }, serviceDiscovery: { ipPreference: string } };
/**
 * The status written last replaces the one that the about spread brings in, and makes the inner
 * status optional. Placing the spread after it would restore the stricter form.
 */
const mesh = { mesh: payload({ meshName: required, ...about, spec: required(meshSpec), status: required({ status: string }) }) };

const servicesPath = `${meshPath}/virtualServices`;
const servicePath = `${servicesPath}/{virtualServiceName}`;
/**
 * For describe, update and delete, where the name is part of the path. Create uses the collection
 * path, which has no placeholder for the name, and so sends virtualServiceName as an ordinary
 * required member. The other resources follow the same split.
 */
const serviceName = { ...inMesh, virtualServiceName: label };
/**
 * A service is provided by either a node or a router, not both. The provider itself is optional.
 */
const serviceSpec = {
  provider: union({ virtualNode: { virtualNodeName: required }, virtualRouter: { virtualRouterName: required } }),
};
/**
 * The record is marked as the payload, and create, describe, update and delete all answer with it.
 */
const virtualService = {
  virtualService: payload({ meshName: required, virtualServiceName: required, ...about, spec: required(serviceSpec) }),
};

const nodesPath = `${meshPath}/virtualNodes`;
const nodePath = `${nodesPath}/{virtualNodeName}`;
const nodeName = { ...inMesh, virtualNodeName: label };
/**
 * A listener requires just its portMapping. The connection pool and timeout are unions keyed by
 * protocol, so a listener sets one protocol's form, and the tcp timeout has no perRequest. Service
 * discovery is likewise one of two forms, where dns requires a hostname and the other a namespace
 * and service name.
 */
const nodeSpec = {
  backendDefaults,
  backends: [union({ virtualService: { virtualServiceName: required, clientPolicy } })],
  listeners: [
    {
      connectionPool: union({ grpc: pool, http: pool, http2: pool, tcp: pool }),
      healthCheck,
      outlierDetection: partly({
        baseEjectionDuration: duration,
        interval: duration,
        maxEjectionPercent: integer,
        maxServerErrors: long,
      }),
      portMapping: required(portMapping),
      timeout: union({ grpc: timeout, http: timeout, http2: timeout, tcp: tcpTimeout }),
      tls,
    },
  ],
  logging,
  serviceDiscovery: union({
    brennHesparn: {
      namespaceName: required,
      serviceName: required,
      attributes: [{ key: required, value: required }],
      ipPreference: string,
    },
    dns: { hostname: required, ipPreference: string, responseType: string },
  }),
};
const virtualNode = { virtualNode: payload({ meshName: required, virtualNodeName: required, ...about, spec: required(nodeSpec) }) };

const routersPath = `${meshPath}/virtualRouters`;
const routerPath = `${routersPath}/{virtualRouterName}`;
const routerName = { ...inMesh, virtualRouterName: label };
/**
 * A router's spec holds just its listeners' ports. Where traffic goes is decided by its routes,
 * which are resources of their own.
 */
const routerSpec = { listeners: [{ portMapping: required(portMapping) }] };
const virtualRouter = {
  virtualRouter: payload({ meshName: required, virtualRouterName: required, ...about, spec: required(routerSpec) }),
};

/**
 * The segment before the name is virtualRouter in the singular, while routerPath has
 * virtualRouters. That is why this path starts again from meshPath and must not be built on
 * routerPath. In full it is /v20190125/meshes/{meshName}/virtualRouter/{virtualRouterName}/routes.
 */
const routesPath = `${meshPath}/virtualRouter/{virtualRouterName}/routes`;
const routePath = `${routesPath}/{routeName}`;
/**
 * Extends the router's name, so a route request carries the mesh, its optional owner, the router
 * and the route.
 */
const routeName = { ...routerName, routeName: label };
/**
 * A target must give its node and weight, while the port may be left out.
 */
const routeAction = { weightedTargets: [{ virtualNode: required, weight: required(integer), port: integer }] };
/**
 * Shared by the grpc, http2 and http routes. The retry policy is optional, but once given it needs
 * both maxRetries and perRetryTimeout.
 */
const requestRoute = {
  action: required(routeAction),
  match: required(partly({})),
  retryPolicy: partly({ maxRetries: required(long), perRetryTimeout: required(duration) }),
  timeout,
};
/**
 * The protocol forms are separate optional members, not a union, because priority sits beside
 * them. The tcp form is written out on its own: it has no retry policy, its match is optional, and
 * its timeout covers idle time alone.
 */
const routeSpec = {
  grpcRoute: requestRoute,
  http2Route: requestRoute,
  httpRoute: requestRoute,
  tcpRoute: { action: required(routeAction), match: { port: integer }, timeout: tcpTimeout },
  priority: integer,
};
/**
 * Carries the names of the mesh and router as well as the route's own, since a route belongs to
 * both.
 */
const route = {
  route: payload({ meshName: required, virtualRouterName: required, routeName: required, ...about, spec: required(routeSpec) }),
};

const gatewaysPath = `${meshPath}/virtualGateways`;
const gatewayPath = `${gatewaysPath}/{virtualGatewayName}`;
const gatewayName = { ...inMesh, virtualGatewayName: label };
/**
 * Unlike a node's, the listeners are required, and their connection pool offers no tcp form.
 */
const gatewaySpec = {
  backendDefaults,
  listeners: required([
    { connectionPool: union({ grpc: pool, http: pool, http2: pool }), healthCheck, portMapping: required(portMapping), tls },
  ]),
  logging,
};
const virtualGateway = {
  virtualGateway: payload({ meshName: required, virtualGatewayName: required, ...about, spec: required(gatewaySpec) }),
};

/**
 * Singular virtualGateway here as well, so this path is also built from meshPath and not from
 * gatewayPath.
 */
const gatewayRoutesPath = `${meshPath}/virtualGateway/{virtualGatewayName}/gatewayRoutes`;
const gatewayRoutePath = `${gatewayRoutesPath}/{gatewayRouteName}`;
/**
 * Builds on the gateway's name in the same way as a route's builds on the router's.
 */
const gatewayRouteName = { ...gatewayName, gatewayRouteName: label };
/**
 * One shape for the three protocols of a gateway route. Both action and match are required, and
 * the action must contain a target, while a rewrite is optional.
 */
const toService = {
  action: required({ target: required(partly({ port: integer })), rewrite: partly({}) }),
  match: required(partly({})),
};
/**
 * Offers no tcp form, in keeping with the gateway's connection pool.
 */
const gatewayRouteSpec = { grpcRoute: toService, http2Route: toService, httpRoute: toService, priority: integer };
const gatewayRoute = {
  gatewayRoute: payload({
    meshName: required,
    virtualGatewayName: required,
    gatewayRouteName: required,
    ...about,
    spec: required(gatewayRouteSpec),
  }),
};

/**
 * Shared by both API versions, which add their own apiVersion and uid. The as const keeps values
 * such as 'rest-json' as literal types, so spreading the object does not widen them to string.
 */
const head = {
  endpointPrefix: 'atrelis',
  signingName: 'atrelis',
  protocol: 'rest-json',
  jsonVersion: '1.1',
  serviceId: 'Atrelis',
  serviceFullName: 'BRENN Atrelis',
} as const;

/** Service meshes: their virtual services, nodes, routers and gateways, and the routes between them. */
export const model = service(
  { ...head, apiVersion: '2019-01-25', uid: 'atrelis-2019-01-25', status: 200, order: 'sorted' },
  {
    // Meshes
    CreateMesh: put(meshesPath, { meshName: required, spec: meshSpec, ...creation }, mesh, idempotent),
    DescribeMesh: get(meshPath, { ...inMesh }, mesh),
    UpdateMesh: put(meshPath, { ...meshName, spec: meshSpec, ...clientToken }, mesh, idempotent),
    DeleteMesh: del(meshPath, { ...meshName }, mesh, idempotent),
    ListMeshes: get(meshesPath, { ...page }, { meshes: [{ meshName: required, ...listed }], nextToken: string }),

    // Virtual services
    CreateVirtualService: put(
      servicesPath,
      { ...inMesh, virtualServiceName: required, spec: required(serviceSpec), ...creation },
      virtualService,
      idempotent,
    ),
    DescribeVirtualService: get(servicePath, { ...serviceName }, virtualService),
    UpdateVirtualService: put(servicePath, { ...serviceName, spec: required(serviceSpec), ...clientToken }, virtualService, idempotent),
    DeleteVirtualService: del(servicePath, { ...serviceName }, virtualService, idempotent),
    ListVirtualServices: get(
      servicesPath,
      { ...inMesh, ...page },
      { virtualServices: [{ meshName: required, virtualServiceName: required, ...listed }], nextToken: string },
    ),

    // Virtual nodes
    CreateVirtualNode: put(
      nodesPath,
      { ...inMesh, virtualNodeName: required, spec: required(nodeSpec), ...creation },
      virtualNode,
      idempotent,
    ),
    DescribeVirtualNode: get(nodePath, { ...nodeName }, virtualNode),
    UpdateVirtualNode: put(nodePath, { ...nodeName, spec: required(nodeSpec), ...clientToken }, virtualNode, idempotent),
    DeleteVirtualNode: del(nodePath, { ...nodeName }, virtualNode, idempotent),
    ListVirtualNodes: get(
      nodesPath,
      { ...inMesh, ...page },
      { virtualNodes: [{ meshName: required, virtualNodeName: required, ...listed }], nextToken: string },
    ),

    // Virtual routers
    CreateVirtualRouter: put(
      routersPath,
      { ...inMesh, virtualRouterName: required, spec: required(routerSpec), ...creation },
      virtualRouter,
      idempotent,
    ),
    DescribeVirtualRouter: get(routerPath, { ...routerName }, virtualRouter),
    UpdateVirtualRouter: put(routerPath, { ...routerName, spec: required(routerSpec), ...clientToken }, virtualRouter, idempotent),
    DeleteVirtualRouter: del(routerPath, { ...routerName }, virtualRouter, idempotent),
    ListVirtualRouters: get(
      routersPath,
      { ...inMesh, ...page },
      { virtualRouters: [{ meshName: required, virtualRouterName: required, ...listed }], nextToken: string },
    ),

    // Routes of a router
    CreateRoute: put(routesPath, { ...routerName, routeName: required, spec: required(routeSpec), ...creation }, route, idempotent),
    DescribeRoute: get(routePath, { ...routeName }, route),
    UpdateRoute: put(routePath, { ...routeName, spec: required(routeSpec), ...clientToken }, route, idempotent),
    DeleteRoute: del(routePath, { ...routeName }, route, idempotent),
    ListRoutes: get(
      routesPath,
      { ...routerName, ...page },
      {
        routes: [{ meshName: required, virtualRouterName: required, routeName: required, ...listed }],
        nextToken: string,
      },
    ),

    // Virtual gateways
    CreateVirtualGateway: put(
      gatewaysPath,
      { ...inMesh, virtualGatewayName: required, spec: required(gatewaySpec), ...creation },
      virtualGateway,
      idempotent,
    ),
    DescribeVirtualGateway: get(gatewayPath, { ...gatewayName }, virtualGateway),
    UpdateVirtualGateway: put(gatewayPath, { ...gatewayName, spec: required(gatewaySpec), ...clientToken }, virtualGateway, idempotent),
    DeleteVirtualGateway: del(gatewayPath, { ...gatewayName }, virtualGateway, idempotent),
    ListVirtualGateways: get(
      gatewaysPath,
      { ...inMesh, ...page },
      { virtualGateways: [{ meshName: required, virtualGatewayName: required, ...listed }], nextToken: string },
    ),

    // Routes of a gateway
    CreateGatewayRoute: put(
      gatewayRoutesPath,
      { ...gatewayName, gatewayRouteName: required, spec: required(gatewayRouteSpec), ...creation },
      gatewayRoute,
      idempotent,
    ),
    DescribeGatewayRoute: get(gatewayRoutePath, { ...gatewayRouteName }, gatewayRoute),
    UpdateGatewayRoute: put(
      gatewayRoutePath,
      { ...gatewayRouteName, spec: required(gatewayRouteSpec), ...clientToken },
      gatewayRoute,
      idempotent,
    ),
    DeleteGatewayRoute: del(gatewayRoutePath, { ...gatewayRouteName }, gatewayRoute, idempotent),
    ListGatewayRoutes: get(
      gatewayRoutesPath,
      { ...gatewayName, ...page },
      {
        gatewayRoutes: [{ meshName: required, virtualGatewayName: required, gatewayRouteName: required, ...listed }],
        nextToken: string,
      },
    ),

    // Tags
    ListTagsForResource: get('/v20190125/tags', { ...resourceTyx, ...page }, { tags, nextToken: string }),
    TagResource: put('/v20190125/tag', { ...resourceTyx, tags: required(tags) }, {}, idempotent),
    UntagResource: put('/v20190125/untag', { ...resourceTyx, tagKeys: required([string]) }, {}, idempotent),
  },
);

/**
 * Used in three places: as part of the current paging table, as the older version's table, and as
 * the source from which listings builds the older version's operations. An entry added here
 * therefore changes both versions.
 */
const olderPages = paging(
  { token: 'nextToken', limit: 'limit' },
  { ListMeshes: 'meshes', ListRoutes: 'routes', ListVirtualNodes: 'virtualNodes', ListVirtualRouters: 'virtualRouters' },
);

/**
 * Joins the four older listings with four that the older version lacks. The two sets share no key,
 * so the order of the spreads makes no difference. ListTagsForResource belongs here because its
 * request and answer carry a token in this service.
 */
export const pages = {
  ...olderPages,
  ...paging(
    { token: 'nextToken', limit: 'limit' },
    {
      ListGatewayRoutes: 'gatewayRoutes',
      ListTagsForResource: 'tags',
      ListVirtualGateways: 'virtualGateways',
      ListVirtualServices: 'virtualServices',
    },
  ),
};

/**
 * The older model has no operation table of its own: its operations come from olderPages and use
 * post, where the current version lists with get. It also omits the status and order settings that
 * the current head adds.
 */
export const olderVersions = [
  {
    model: service({ ...head, apiVersion: '2018-08-20', uid: 'atrelis-2018-08-20' }, listings(olderPages, post)),
    pages: olderPages,
  },
];
