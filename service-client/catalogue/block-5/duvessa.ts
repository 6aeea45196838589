/*
 * Describes a REST-style service for hardware racks at customer sites as data, each operation
 * giving a method, a path, a request shape and a reply shape. A site is created first, since a
 * rack needs a SiteId, and orders and capacity tasks then refer to the rack. Most single-object
 * replies wrap the object under its own key, such as Duvessa, Order or Site, and listings return
 * an array with NextToken. The same object constants serve several replies, so a field added to
 * one shows up in each of them.
 */
import {
  anyJson,
  boolean,
  del,
  float,
  get,
  integer,
  label,
  map,
  paging,
  partly,
  patch,
  post,
  put,
  query,
  required,
  service,
  string,
  tagging,
  timestamp,
} from '../../definition/notation.ts';

/**
 * Stands for a list of strings in bodies and replies, and is also the base of filterBy, which must
 * therefore come after it.
 */
const strings = [string];
const tags = map();
/**
 * Sent in the query string by the GET listings. Replies carry NextToken in the body and so declare
 * it separately.
 */
const page = { NextToken: query, MaxResults: query(integer) };
/**
 * A filter that takes several values through the query string. DuvessaIdentifierFilter is declared
 * as a bare query instead, so it takes a single value.
 */
const filterBy = query(strings);

/**
 * The one shape behind the create, get, list and update replies. No member is marked required, so
 * readers should allow for absent fields.
 */
const duvessa = {
  DuvessaId: string,
  OwnerId: string,
  DuvessaTyx: string,
  SiteId: string,
  Name: string,
  Description: string,
  LifeCycleStatus: string,
  AvailabilityZone: string,
  AvailabilityZoneId: string,
  Tags: tags,
  SiteTyx: string,
  SupportedHardwareType: string,
};
/**
 * For operations whose callers pass the id under the same name as the path placeholder.
 */
const duvessaId = { DuvessaId: label };
/**
 * Callers pass DuvessaIdentifier, but the placeholder is {DuvessaId}, so label() is told which one
 * to fill. With the value 'op-1', '/duvessas/{DuvessaId}/assets' becomes '/duvessas/op-1/assets'.
 * Dropping the argument would break that link.
 */
const duvessaIdentifier = { DuvessaIdentifier: label('DuvessaId') };
/**
 * Reply shape that describes a type and its VCPUs. It holds no amount, unlike instancePools, which
 * says how many of a type are wanted.
 */
const instanceTypes = [{ InstanceType: string, VCPUs: integer }];

/**
 * Sent as InstancePools when a capacity task starts and returned as RequestedInstancePools. Both
 * fields are needed in each entry, as in [{ InstanceType: 'a.large', Count: 4 }].
 */
const instancePools = [{ InstanceType: required, Count: required(integer) }];
/**
 * Spread straight into the start and get replies, so its fields sit at the top level with no
 * CapacityTask wrapper. Failed is optional as a whole, but has a Reason whenever it is present.
 * The listing returns only four of these fields, so details need GetCapacityTask.
 */
const capacityTask = {
  CapacityTaskId: string,
  DuvessaId: string,
  OrderId: string,
  RequestedInstancePools: instancePools,
  DryRun: boolean,
  CapacityTaskStatus: string,
  Failed: { Reason: required, Type: string },
  CreationDate: timestamp,
  CompletionDate: timestamp,
  LastModifiedDate: timestamp,
};
/**
 * Get and cancel share this path and differ only in method, GET against POST. The listing lives
 * elsewhere, at '/capacity/tasks', because it isn't bound to one rack.
 */
const capacityTaskPath = '/duvessas/{DuvessaId}/capacity/{CapacityTaskId}';
/**
 * Fills both placeholders of capacityTaskPath, so the two constants have to change together.
 */
const capacityTaskId = { CapacityTaskId: label, ...duvessaIdentifier };

/**
 * Full form, returned by create and get. ListOrders gives a shorter one in which LineItems is
 * replaced by LineItemCountsByStatus, a map from status to number, such as { SHIPPED: 2 }.
 */
const order = {
  DuvessaId: string,
  OrderId: string,
  Status: string,
  LineItems: [
    {
      CatalogItemId: string,
      LineItemId: string,
      Quantity: integer,
      Status: string,
      ShipmentInformation: { ShipmentTrackingNumber: string, ShipmentCarrier: string },
      AssetInformationList: [{ AssetId: string, MacAddressList: strings }],
      PreviousLineItemId: string,
      PreviousOrderId: string,
    },
  ],
  PaymentOption: string,
  OrderSubmissionDate: timestamp,
  OrderFulfilledDate: timestamp,
  PaymentTerm: string,
  OrderType: string,
};
/**
 * Quantity is a string here but an integer in the line items of an order, so convert before
 * comparing the two. The item's CatalogItemId is what a CreateOrder line item refers to.
 */
const catalogItem = {
  CatalogItemId: string,
  ItemStatus: string,
  RUXELCapacities: [{ Family: string, MaxSize: string, Quantity: string }],
  PowerKva: float,
  WeightLbs: integer,
  SupportedUplinkGbps: [integer],
  SupportedStorage: anyJson(),
};

/**
 * CreateSite may omit either address, but one that is given needs its five required fields: first
 * line, city, state or region, postal code and country code. UpdateSiteAddress requires a whole
 * address, so a changed postal code can't be sent alone.
 */
const address = {
  ContactName: string,
  ContactPhoneNumber: string,
  AddressLine1: required,
  AddressLine2: string,
  AddressLine3: string,
  City: required,
  StateOrRegion: required,
  DistrictOrCounty: string,
  PostalCode: required,
  CountryCode: required,
  Municipality: string,
};
/**
 * All values are strings, even the counts and weights. CreateSite and site nest this object, while
 * UpdateSiteRackPhysicalProperties spreads it flat after siteId. A key called SiteId added here
 * would override the path label there, because the later spread wins.
 */
const rackPhysicalProperties = {
  PowerDrawKva: string,
  PowerPhase: string,
  PowerConnector: string,
  PowerFeedDrop: string,
  UplinkGbps: string,
  UplinkCount: string,
  FiberOpticCableType: string,
  OpticalStandard: string,
  MaximumSupportedWeightLbs: string,
};
/**
 * Holds only the country, region and city of the operating address. The full address comes from
 * GetSiteAddress, which needs an AddressType to choose which one.
 */
const site = {
  SiteId: string,
  AccountId: string,
  Name: string,
  Description: string,
  Tags: tags,
  SiteTyx: string,
  Notes: string,
  OperatingAddressCountryCode: string,
  OperatingAddressStateOrRegion: string,
  OperatingAddressCity: string,
  RackPhysicalProperties: rackPhysicalProperties,
};
/**
 * For paths that contain {SiteId}. CreateDuvessa sends SiteId in its body and so declares it
 * separately.
 */
const siteId = { SiteId: label };

/** Racks of the vendor's hardware on a customer's own premises. */
export const model = service(
  {
    apiVersion: '2019-12-03',
    endpointPrefix: 'duvessa',
    signingName: 'duvessa',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceAbbreviation: 'Duvessa',
    serviceId: 'Duvessa',
    serviceFullName: 'BRENN Duvessa',
    uid: 'duvessa-2019-12-03',
  },
  {
    // Racks
    CreateDuvessa: post(
      '/duvessas',
      {
        Name: required,
        Description: string,
        SiteId: required,
        AvailabilityZone: string,
        AvailabilityZoneId: string,
        Tags: tags,
        SupportedHardwareType: string,
      },
      { Duvessa: duvessa },
    ),
    GetDuvessa: get('/duvessas/{DuvessaId}', { ...duvessaId }, { Duvessa: duvessa }),
    ListDuvessas: get(
      '/duvessas',
      { ...page, LifeCycleStatusFilter: filterBy, AvailabilityZoneFilter: filterBy, AvailabilityZoneIdFilter: filterBy },
      { Duvessas: [duvessa], NextToken: string },
    ),
    UpdateDuvessa: patch(
      '/duvessas/{DuvessaId}',
      { ...duvessaId, Name: string, Description: string, SupportedHardwareType: string },
      { Duvessa: duvessa },
    ),
    DeleteDuvessa: del('/duvessas/{DuvessaId}', { ...duvessaId }, {}),

    // What a rack holds
    GetDuvessaInstanceTypes: get(
      '/duvessas/{DuvessaId}/instanceTypes',
      { ...duvessaId, ...page },
      { InstanceTypes: instanceTypes, NextToken: string, DuvessaId: string, DuvessaTyx: string },
    ),
    GetDuvessaSupportedInstanceTypes: get(
      '/duvessas/{DuvessaId}/supportedInstanceTypes',
      { ...duvessaIdentifier, OrderId: required(query), ...page },
      { InstanceTypes: instanceTypes, NextToken: string },
    ),
    ListAssets: get(
      '/duvessas/{DuvessaId}/assets',
      { ...duvessaIdentifier, HostIdFilter: filterBy, ...page, StatusFilter: filterBy },
      {
        Assets: [
          {
            AssetId: string,
            RackId: string,
            AssetType: string,
            ComputeAttributes: { HostId: string, State: string, InstanceFamilies: strings },
            AssetLocation: { RackElevation: float },
          },
        ],
        NextToken: string,
      },
    ),

    // Capacity tasks: which instances the rack makes room for
    StartCapacityTask: post(
      '/duvessas/{DuvessaId}/capacity',
      { ...duvessaIdentifier, OrderId: required, InstancePools: required(instancePools), DryRun: boolean },
      { ...capacityTask },
    ),
    GetCapacityTask: get(capacityTaskPath, { ...capacityTaskId }, { ...capacityTask }),
    ListCapacityTasks: get(
      '/capacity/tasks',
      { DuvessaIdentifierFilter: query, ...page, CapacityTaskStatusFilter: filterBy },
      {
        CapacityTasks: [partly({ CapacityTaskId: string, DuvessaId: string, OrderId: string, CapacityTaskStatus: string })],
        NextToken: string,
      },
    ),
    CancelCapacityTask: post(capacityTaskPath, { ...capacityTaskId }, {}),

    // Orders and what can be ordered
    CreateOrder: post(
      '/orders',
      {
        DuvessaIdentifier: required,
        LineItems: required([{ CatalogItemId: string, Quantity: anyJson() }]),
        PaymentOption: required,
        PaymentTerm: string,
      },
      { Order: order },
    ),
    GetOrder: get('/orders/{OrderId}', { OrderId: label }, { Order: order }),
    ListOrders: get(
      '/list-orders',
      { DuvessaIdentifierFilter: query, ...page },
      { Orders: [partly({ DuvessaId: string, OrderId: string, Status: string, LineItemCountsByStatus: map(integer) })], NextToken: string },
    ),
    CancelOrder: post('/orders/{OrderId}/cancel', { OrderId: label }, {}),
    GetCatalogItem: get('/catalog/item/{CatalogItemId}', { CatalogItemId: label }, { CatalogItem: catalogItem }),
    ListCatalogItems: get(
      '/catalog/items',
      { ...page, ItemClassFilter: filterBy, SupportedStorageFilter: filterBy, RUXELFamilyFilter: filterBy },
      { CatalogItems: [catalogItem], NextToken: string },
    ),

    // Sites: where racks stand
    CreateSite: post(
      '/sites',
      {
        Name: required,
        Description: string,
        Notes: string,
        Tags: tags,
        OperatingAddress: address,
        ShippingAddress: address,
        RackPhysicalProperties: rackPhysicalProperties,
      },
      { Site: site },
    ),
    GetSite: get('/sites/{SiteId}', { ...siteId }, { Site: site }),
    ListSites: get(
      '/sites',
      {
        ...page,
        OperatingAddressCountryCodeFilter: filterBy,
        OperatingAddressStateOrRegionFilter: filterBy,
        OperatingAddressCityFilter: filterBy,
      },
      { Sites: [site], NextToken: string },
    ),
    UpdateSite: patch('/sites/{SiteId}', { ...siteId, Name: string, Description: string, Notes: string }, { Site: site }),
    UpdateSiteRackPhysicalProperties: patch(
      '/sites/{SiteId}/rackPhysicalProperties',
      { ...siteId, ...rackPhysicalProperties },
      { Site: site },
    ),
    DeleteSite: del('/sites/{SiteId}', { ...siteId }, {}),
    GetSiteAddress: get(
      '/sites/{SiteId}/address',
      { ...siteId, AddressType: required(query) },
      { SiteId: string, AddressType: string, Address: address },
    ),
    UpdateSiteAddress: put(
      '/sites/{SiteId}/address',
      { ...siteId, AddressType: required, Address: required(address) },
      { AddressType: string, Address: address },
    ),

    // Tunnel connections to an asset
    StartConnection: post(
      '/connections',
      {
        DeviceSerialNumber: string,
        AssetId: required,
        ClientPublicKey: required,
        NetworkInterfaceDeviceIndex: required(integer),
      },
      { ConnectionId: string, UnderlayIpAddress: string },
    ),
    GetConnection: get(
      '/connections/{ConnectionId}',
      { ConnectionId: label },
      {
        ConnectionId: string,
        ConnectionDetails: {
          ClientPublicKey: string,
          ServerPublicKey: string,
          ServerEndpoint: string,
          ClientTunnelAddress: string,
          ServerTunnelAddress: string,
          AllowedIps: strings,
        },
      },
    ),

    // Tags
    ...tagging('ResourceTyx', tags, { path: '/tags/{ResourceTyx}' }),
  },
);

/**
 * Each value must match the array's key in that operation's reply. Both instance type operations
 * point at InstanceTypes, so the member name can't be worked out from the operation name. A
 * listing added above needs page in its request, NextToken in its reply and an entry here.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    GetDuvessaInstanceTypes: 'InstanceTypes',
    GetDuvessaSupportedInstanceTypes: 'InstanceTypes',
    ListAssets: 'Assets',
    ListCapacityTasks: 'CapacityTasks',
    ListCatalogItems: 'CatalogItems',
    ListDuvessas: 'Duvessas',
    ListOrders: 'Orders',
    ListSites: 'Sites',
  },
);
