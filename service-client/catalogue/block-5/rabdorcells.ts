/*
 * Describes a REST JSON interface in which networks hold sites, and orders, equipment and device
 * identifiers refer back to them by their Tyx members. One constant per kind of record is used in
 * the get, list and change operations alike, so an edit to it shows in all their responses. The
 * five paged lists go through the `list` helper, which adds the paging members that `pages` names
 * at the end. Network and site deletions carry clientToken in the query, whereas the operations
 * that post or put one carry it in the body.
 */
import {
  boolean,
  del,
  double,
  get,
  idempotent,
  integer,
  isoTime,
  label,
  type Members,
  map,
  none,
  paging,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
} from '../../definition/notation.ts';

/**
 * One notation for every time in this model, such as createdAt, startAt and expiresOn, so they are
 * all written the same way.
 */
const time = isoTime();
/**
 * Here the whole map is marked secret, not just its values. Responses return it beside the record
 * and not inside it, which is why `network` and the other shapes have no tags member.
 */
const tags = secret(map());

/**
 * Builds a paged list operation, sent as a POST so that filters travel in the body. For ListOrders
 * the request becomes networkTyx, filters, maxResults and startToken, and the response orders and
 * nextToken. The paging members are spread last, so they would replace members of the same name
 * from the caller. The `const` type parameters keep the exact literal types of both shapes for the
 * resulting operation.
 */
const list = <const Input extends Members, const Results extends Members>(requestUri: string, input: Input, results: Results) =>
  post(requestUri, { ...input, filters: map([string]), maxResults: integer, startToken: string }, { ...results, nextToken: string });

/**
 * Not required as a whole when a site is activated or equipment is updated, but once given it
 * needs both members.
 */
const commitmentConfiguration = { automaticRenewal: required(boolean), commitmentLength: required };
/**
 * Every member is marked secret, the required ones too. ActivateNetworkSite demands an address;
 * StartNetworkResourceUpdate accepts one without requiring it, and orders and return details show
 * it in responses.
 */
const shippingAddress = {
  city: required(secret),
  company: secret,
  country: required(secret),
  emailAddress: secret,
  name: required(secret),
  phoneNumber: secret,
  postalCode: required(secret),
  stateOrProvince: required(secret),
  street1: required(secret),
  street2: secret,
  street3: secret,
};

/**
 * Appears in responses alone; CreateNetwork lists its own request members, so a new setting has to
 * be added there too.
 */
const network = {
  createdAt: time,
  description: string,
  networkTyx: required,
  networkName: required,
  status: required,
  statusReason: string,
};

/**
 * Already a list, so it is used without further brackets. It serves as the options of a plan, the
 * options of each resource in it, and the attributes of a piece of equipment.
 */
const options = [{ name: required, value: string }];
/**
 * Options occur on two levels: once for the plan as a whole and once for each resource definition,
 * which also needs a count and a type.
 */
const sitePlan = { options, resourceDefinitions: [{ count: required(integer), options, type: required }] };
/**
 * currentPlan and pendingPlan have the same shape but not the same role. Requests can set
 * pendingPlan, through CreateNetworkSite or UpdateNetworkSitePlan, while currentPlan is found in
 * responses alone.
 */
const networkSite = {
  availabilityZone: string,
  availabilityZoneId: string,
  createdAt: time,
  currentPlan: sitePlan,
  description: string,
  networkTyx: required,
  networkSiteTyx: required,
  networkSiteName: required,
  pendingPlan: sitePlan,
  status: required,
  statusReason: string,
};
/**
 * The answer of both site updates. Activating or deleting a site returns the site without tags.
 */
const changedSite = { networkSite, tags };

/**
 * Orders are read and acknowledged here, but no operation takes one as input.
 * AcknowledgeOrderReceipt sends just the orderTyx and gets the whole record back, including
 * acknowledgmentStatus.
 */
const order = {
  acknowledgmentStatus: string,
  createdAt: time,
  networkTyx: string,
  networkSiteTyx: string,
  orderTyx: string,
  orderedResources: [{ commitmentConfiguration, count: required(integer), type: required }],
  shippingAddress,
  trackingInformation: [{ trackingNumber: string }],
};

/**
 * Sent by ConfigureAccessPoint and returned with the equipment, so both directions agree. The
 * elevation number is accompanied by its unit and reference point; latitude and longitude stand
 * alone.
 */
const position = { elevation: double, elevationReference: string, elevationUnit: string, latitude: double, longitude: double };
/**
 * ConfigureAccessPoint returns this same record under the key accessPoint, while the other
 * operations use networkResource or networkResources. Its Tyx members lead to the network, site
 * and order it belongs to, and a return can name a second, replacement order.
 */
const networkResource = {
  attributes: options,
  commitmentInformation: { commitmentConfiguration: required(commitmentConfiguration), expiresOn: time, startAt: time },
  createdAt: time,
  description: string,
  health: string,
  model: string,
  networkTyx: string,
  networkResourceTyx: string,
  networkSiteTyx: string,
  orderTyx: string,
  position,
  returnInformation: { replacementOrderTyx: string, returnReason: string, shippingAddress, shippingLabel: string },
  serialNumber: string,
  status: string,
  statusReason: string,
  type: string,
  vendor: string,
};

/**
 * Of the two card numbers, imsi is marked secret and iccid is not. Activation returns this record
 * with tags, deactivation without them.
 */
const deviceIdentifier = {
  createdAt: time,
  deviceIdentifierTyx: string,
  iccid: string,
  imsi: secret,
  networkTyx: string,
  orderTyx: string,
  status: string,
  trafficGroupTyx: string,
  vendor: string,
};

/** Private cellular networks on a company's own sites: what is ordered, set up and connected. */
export const model = service(
  {
    apiVersion: '2021-12-03',
    endpointPrefix: 'rabdor-cells',
    signingName: 'rabdor-cells',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'RabdorCells',
    serviceFullName: 'BRENN Rabdor Cells',
    uid: 'rabdorcells-2021-12-03',
    status: 200,
  },
  {
    Ping: get('/ping', none, { status: string }),

    // Networks
    CreateNetwork: post(
      '/v1/networks',
      { clientToken: string, description: string, networkName: required, tags },
      { network, tags },
      idempotent,
    ),
    GetNetwork: get('/v1/networks/{networkTyx}', { networkTyx: label }, { network, tags }),
    ListNetworks: list('/v1/networks/list', {}, { networks: [network] }),
    DeleteNetwork: del('/v1/networks/{networkTyx}', { clientToken: query, networkTyx: label }, { network }, idempotent),

    // Sites
    CreateNetworkSite: post(
      '/v1/network-sites',
      {
        availabilityZone: string,
        availabilityZoneId: string,
        clientToken: string,
        description: string,
        networkTyx: required,
        networkSiteName: required,
        pendingPlan: sitePlan,
        tags,
      },
      { networkSite, tags },
      idempotent,
    ),
    GetNetworkSite: get('/v1/network-sites/{networkSiteTyx}', { networkSiteTyx: label }, { networkSite, tags }),
    ListNetworkSites: list('/v1/network-sites/list', { networkTyx: required }, { networkSites: [networkSite] }),
    ActivateNetworkSite: post(
      '/v1/network-sites/activate',
      {
        clientToken: string,
        commitmentConfiguration,
        networkSiteTyx: required,
        shippingAddress: required(shippingAddress),
      },
      { networkSite },
      idempotent,
    ),
    UpdateNetworkSite: put(
      '/v1/network-sites/site',
      { clientToken: string, description: string, networkSiteTyx: required },
      changedSite,
      idempotent,
    ),
    UpdateNetworkSitePlan: put(
      '/v1/network-sites/plan',
      { clientToken: string, networkSiteTyx: required, pendingPlan: required(sitePlan) },
      changedSite,
      idempotent,
    ),
    DeleteNetworkSite: del(
      '/v1/network-sites/{networkSiteTyx}',
      { clientToken: query, networkSiteTyx: label },
      { networkSite },
      idempotent,
    ),

    // Orders
    GetOrder: get('/v1/orders/{orderTyx}', { orderTyx: label }, { order, tags }),
    ListOrders: list('/v1/orders/list', { networkTyx: required }, { orders: [order] }),
    AcknowledgeOrderReceipt: post('/v1/orders/acknowledge', { orderTyx: required }, { order }),

    // Radio units and other equipment
    GetNetworkResource: get('/v1/network-resources/{networkResourceTyx}', { networkResourceTyx: label }, { networkResource, tags }),
    ListNetworkResources: list('/v1/network-resources', { networkTyx: required }, { networkResources: [networkResource] }),
    ConfigureAccessPoint: post(
      '/v1/network-resources/configure',
      {
        accessPointTyx: required,
        cpiSecretKey: secret,
        cpiUserId: secret,
        cpiUserPassword: secret,
        cpiUsername: secret,
        position,
      },
      { accessPoint: networkResource },
      idempotent,
    ),
    StartNetworkResourceUpdate: post(
      '/v1/network-resources/update',
      {
        commitmentConfiguration,
        networkResourceTyx: required,
        returnReason: string,
        shippingAddress,
        updateType: required,
      },
      { networkResource },
      idempotent,
    ),

    // Device identifiers
    GetDeviceIdentifier: get('/v1/device-identifiers/{deviceIdentifierTyx}', { deviceIdentifierTyx: label }, { deviceIdentifier, tags }),
    ListDeviceIdentifiers: list('/v1/device-identifiers/list', { networkTyx: required }, { deviceIdentifiers: [deviceIdentifier] }),
    ActivateDeviceIdentifier: post(
      '/v1/device-identifiers/activate',
      { clientToken: string, deviceIdentifierTyx: required },
      { deviceIdentifier, tags },
      idempotent,
    ),
    DeactivateDeviceIdentifier: post(
      '/v1/device-identifiers/deactivate',
      { clientToken: string, deviceIdentifierTyx: required },
      { deviceIdentifier },
      idempotent,
    ),

    // Tags
    ListTagsForResource: get('/tags/{resourceTyx}', { resourceTyx: label }, { tags }),
    TagResource: post('/tags/{resourceTyx}', { resourceTyx: label, tags: required(tags) }, {}),
    UntagResource: del('/tags/{resourceTyx}', { resourceTyx: label, tagKeys: required(query(secret([string]))) }, {}),
  },
);

/**
 * The token changes its name between answer and request, so both are given: the nextToken of one
 * ListOrders response goes into the startToken of the next request. Each value must match the
 * result key passed to `list`.
 */
export const pages = paging(
  { token: 'startToken', output: 'nextToken', limit: 'maxResults' },
  {
    ListDeviceIdentifiers: 'deviceIdentifiers',
    ListNetworkResources: 'networkResources',
    ListNetworkSites: 'networkSites',
    ListNetworks: 'networks',
    ListOrders: 'orders',
  },
);
