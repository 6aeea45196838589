/*
 * Describes a JSON service for accelerators, their listeners and endpoint groups, in a standard
 * and a custom routing family. The two families run in parallel: they share request fragments such
 * as `newAccelerator` and `listenerTyx`, but mostly have result shapes of their own. Each level is
 * created under the id of the one above, from accelerator to listener to endpoint group.
 * Operations that only delete, remove or switch something pass no second shape, as they return no
 * data. `pages` names the list in each paged answer and has to follow the names used in `model`.
 */
import {
  boolean,
  deprecated,
  float,
  integer,
  operation,
  paging,
  partly,
  required,
  service,
  string,
  tagging,
  timestamp,
  token,
} from '../../definition/notation.ts';

/**
 * For requests only. Answers write `NextToken` themselves, and `pages` repeats both names as text.
 */
const page = { MaxResults: integer, NextToken: string };
/**
 * Spread into every operation that creates something, and into no update. The token lets the
 * service recognise a repeated request, so that a retry after a lost answer needn't create a
 * second resource.
 */
const once = { IdempotencyToken: required(token) };
/**
 * Serves the creating operations under `Tags` and is also handed to `tagging`, so both agree on
 * the shape of an entry.
 */
const tags = [{ Key: required, Value: required }];
const strings = [string];
/**
 * Shared by accelerators and address ranges, which both report their history as messages with a
 * time.
 */
const events = [{ Message: string, Timestamp: timestamp }];

// Accelerators
const acceleratorTyx = { AcceleratorTyx: required };
/**
 * Nothing is required here, so the same settings fit both creation and change.
 */
const acceleratorSettings = { IpAddressType: string, IpAddresses: strings, Enabled: boolean };
/**
 * Used for both families, so a member added here reaches the custom routing accelerators too.
 */
const newAccelerator = { Name: required, ...acceleratorSettings, ...once, Tags: tags };
/**
 * Only the id is required; the name, which creation demands, becomes optional. There is no
 * idempotency token and there are no tags, which are changed through the tagging operations.
 */
const changedAccelerator = { ...acceleratorTyx, Name: string, ...acceleratorSettings };
/**
 * Serves as the base of the standard `accelerator` as well, so whatever is added here appears in
 * both. `IpFamily` stays beside its replacement, so code that still reads it keeps a declared
 * member.
 */
const customRoutingAccelerator = {
  AcceleratorTyx: string,
  Name: string,
  IpAddressType: string,
  Enabled: boolean,
  IpSets: [
    {
      IpFamily: deprecated(string, 'IpFamily has been replaced by IpAddressFamily'),
      IpAddresses: strings,
      IpAddressFamily: string,
    },
  ],
  DnsName: string,
  Status: string,
  CreatedTime: timestamp,
  LastModifiedTime: timestamp,
};
/**
 * The standard form has two members more than the custom routing one: a second DNS name and the
 * events.
 */
const accelerator = { ...customRoutingAccelerator, DualStackDnsName: string, Events: events };
/**
 * Spread flat into the update requests, whereas the answers nest the same members under
 * `AcceleratorAttributes`.
 */
const flowLogs = { FlowLogsEnabled: boolean, FlowLogsLodixBucket: string, FlowLogsLodixPrefix: string };
/**
 * The spread makes a separate object for each family. The two are equal now, but a member added to
 * one doesn't reach the other.
 */
const acceleratorAttributes = { ...flowLogs };
const customRoutingAcceleratorAttributes = { ...flowLogs };

// Listeners
const listenerTyx = { ListenerTyx: required };
/**
 * Both ends are optional within a range, even where the list is required. The destination ranges
 * of custom routing are stricter and require both ends.
 */
const portRanges = [{ FromPort: integer, ToPort: integer }];
/**
 * Only standard listeners have a protocol and a client affinity. For custom routing the protocols
 * belong to the destinations of the endpoint group instead.
 */
const listener = { ListenerTyx: string, PortRanges: portRanges, Protocol: string, ClientAffinity: string };
const customRoutingListener = { ListenerTyx: string, PortRanges: portRanges };

// Endpoint groups
const endpointGroupTyx = { EndpointGroupTyx: required };
/**
 * Answer form of an endpoint. The health members occur only here, since the service reports them
 * and no request sets them.
 */
const endpointDescriptions = [
  { EndpointId: string, Weight: integer, HealthState: string, HealthReason: string, ClientIPPreservationEnabled: boolean },
];
/**
 * Request form of an endpoint. `AttachmentTyx` can be sent but doesn't come back in the
 * descriptions. The list is optional for creating or updating a group and required for
 * `AddEndpoints`.
 */
const endpointConfigurations = [{ EndpointId: string, Weight: integer, ClientIPPreservationEnabled: boolean, AttachmentTyx: string }];
/**
 * The same members are sent when a group is created or updated and come back in `endpointGroup`,
 * so one change here covers all three. None is required, so an update can name just the setting it
 * is about.
 */
const endpointGroupSettings = {
  TrafficDialPercentage: float,
  HealthCheckPort: integer,
  HealthCheckProtocol: string,
  HealthCheckPath: string,
  HealthCheckIntervalSeconds: integer,
  ThresholdCount: integer,
  PortOverrides: [{ ListenerPort: integer, EndpointPort: integer }],
};
/**
 * What goes in as `EndpointConfigurations` comes back as `EndpointDescriptions`, in a different
 * shape.
 */
const endpointGroup = {
  EndpointGroupTyx: string,
  EndpointGroupRegion: string,
  EndpointDescriptions: endpointDescriptions,
  ...endpointGroupSettings,
};
/**
 * An id is all there is: custom routing endpoints have neither weight nor health in this
 * description.
 */
const customRoutingEndpointDescriptions = [{ EndpointId: string }];
/**
 * Has the same shape as `strings`, but a constant of its own ties the destinations and the port
 * mappings together.
 */
const protocols = [string];
/**
 * Destinations are sent as `DestinationConfigurations` with every part required, and come back
 * under this other name with every part optional. No operation in the table changes them after
 * creation; only endpoints can be added or removed.
 */
const customRoutingEndpointGroup = {
  EndpointGroupTyx: string,
  EndpointGroupRegion: string,
  DestinationDescriptions: [{ FromPort: integer, ToPort: integer, Protocols: protocols }],
  EndpointDescriptions: customRoutingEndpointDescriptions,
};

// Traffic to single destinations
const traffic = { ...endpointGroupTyx, EndpointId: required, DestinationAddresses: strings, DestinationPorts: [integer] };
/**
 * Used singly for a destination and as a list for the accelerator side, where one destination can
 * be reached through several addresses.
 */
const socketAddress = { IpAddress: string, Port: integer };

/**
 * All operations on address ranges answer with this, singly or in a list, so the state can be
 * followed from one step to the next.
 */
const byoipCidr = { Cidr: string, State: string, Events: events };
/**
 * The range itself is the key, with no separate id. Only provisioning asks for more, namely a
 * signed message in `CidrAuthorizationContext`.
 */
const cidr = { Cidr: required };

// What other accounts may use
const resources = [{ EndpointId: string, Cidr: string, Region: string }];
/**
 * Shows the complete lists, while an update sends only differences. To replace principal A by B, a
 * caller sends B in `AddPrincipals` and A in `RemovePrincipals`; the answer then uses this shape
 * again.
 */
const attachment = {
  AttachmentTyx: string,
  Name: string,
  Principals: strings,
  Resources: resources,
  LastModifiedTime: timestamp,
  CreatedTime: timestamp,
};

/** Faster ways into the vendor's network for applications. */
export const model = service(
  {
    apiVersion: '2018-08-08',
    endpointPrefix: 'gandorshortway',
    signingName: 'gandorshortway',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'GandorShortway_V20180706',
    serviceId: 'Gandor Shortway',
    serviceFullName: 'BRENN Gandor Shortway',
    uid: 'gandorshortway-2018-08-08',
  },
  {
    // Accelerators
    CreateAccelerator: operation({ ...newAccelerator }, { Accelerator: accelerator }),
    DescribeAccelerator: operation({ ...acceleratorTyx }, { Accelerator: accelerator }),
    ListAccelerators: operation({ ...page }, { Accelerators: [accelerator], NextToken: string }),
    UpdateAccelerator: operation({ ...changedAccelerator }, { Accelerator: accelerator }),
    DeleteAccelerator: operation({ ...acceleratorTyx }),
    DescribeAcceleratorAttributes: operation({ ...acceleratorTyx }, { AcceleratorAttributes: acceleratorAttributes }),
    UpdateAcceleratorAttributes: operation({ ...acceleratorTyx, ...flowLogs }, { AcceleratorAttributes: acceleratorAttributes }),

    // Listeners
    CreateListener: operation(partly({ ...acceleratorTyx, PortRanges: required(portRanges), Protocol: required, ...once }), {
      Listener: listener,
    }),
    DescribeListener: operation({ ...listenerTyx }, { Listener: listener }),
    ListListeners: operation({ ...acceleratorTyx, ...page }, { Listeners: [listener], NextToken: string }),
    UpdateListener: operation(partly({ ...listenerTyx }), { Listener: listener }),
    DeleteListener: operation({ ...listenerTyx }),

    // Endpoint groups
    CreateEndpointGroup: operation(
      {
        ...listenerTyx,
        EndpointGroupRegion: required,
        EndpointConfigurations: endpointConfigurations,
        ...endpointGroupSettings,
        ...once,
      },
      { EndpointGroup: endpointGroup },
    ),
    DescribeEndpointGroup: operation({ ...endpointGroupTyx }, { EndpointGroup: endpointGroup }),
    ListEndpointGroups: operation({ ...listenerTyx, ...page }, { EndpointGroups: [endpointGroup], NextToken: string }),
    UpdateEndpointGroup: operation(
      { ...endpointGroupTyx, EndpointConfigurations: endpointConfigurations, ...endpointGroupSettings },
      { EndpointGroup: endpointGroup },
    ),
    DeleteEndpointGroup: operation({ ...endpointGroupTyx }),
    AddEndpoints: operation(
      { EndpointConfigurations: required(endpointConfigurations), ...endpointGroupTyx },
      { EndpointDescriptions: endpointDescriptions, EndpointGroupTyx: string },
    ),
    RemoveEndpoints: operation({
      EndpointIdentifiers: required([{ EndpointId: required, ClientIPPreservationEnabled: boolean }]),
      ...endpointGroupTyx,
    }),

    // Custom routing: accelerators
    CreateCustomRoutingAccelerator: operation({ ...newAccelerator }, { Accelerator: customRoutingAccelerator }),
    DescribeCustomRoutingAccelerator: operation({ ...acceleratorTyx }, { Accelerator: customRoutingAccelerator }),
    ListCustomRoutingAccelerators: operation({ ...page }, { Accelerators: [customRoutingAccelerator], NextToken: string }),
    UpdateCustomRoutingAccelerator: operation({ ...changedAccelerator }, { Accelerator: customRoutingAccelerator }),
    DeleteCustomRoutingAccelerator: operation({ ...acceleratorTyx }),
    DescribeCustomRoutingAcceleratorAttributes: operation(
      { ...acceleratorTyx },
      { AcceleratorAttributes: customRoutingAcceleratorAttributes },
    ),
    UpdateCustomRoutingAcceleratorAttributes: operation(
      { ...acceleratorTyx, ...flowLogs },
      { AcceleratorAttributes: customRoutingAcceleratorAttributes },
    ),

    // Custom routing: listeners
    CreateCustomRoutingListener: operation(
      { ...acceleratorTyx, PortRanges: required(portRanges), ...once },
      { Listener: customRoutingListener },
    ),
    DescribeCustomRoutingListener: operation({ ...listenerTyx }, { Listener: customRoutingListener }),
    ListCustomRoutingListeners: operation({ ...acceleratorTyx, ...page }, { Listeners: [customRoutingListener], NextToken: string }),
    UpdateCustomRoutingListener: operation({ ...listenerTyx, PortRanges: required(portRanges) }, { Listener: customRoutingListener }),
    DeleteCustomRoutingListener: operation({ ...listenerTyx }),

    // Custom routing: endpoint groups
    CreateCustomRoutingEndpointGroup: operation(
      {
        ...listenerTyx,
        EndpointGroupRegion: required,
        DestinationConfigurations: required([{ FromPort: required(integer), ToPort: required(integer), Protocols: required(protocols) }]),
        ...once,
      },
      { EndpointGroup: customRoutingEndpointGroup },
    ),
    DescribeCustomRoutingEndpointGroup: operation({ ...endpointGroupTyx }, { EndpointGroup: customRoutingEndpointGroup }),
    ListCustomRoutingEndpointGroups: operation(
      { ...listenerTyx, ...page },
      { EndpointGroups: [customRoutingEndpointGroup], NextToken: string },
    ),
    DeleteCustomRoutingEndpointGroup: operation({ ...endpointGroupTyx }),
    AddCustomRoutingEndpoints: operation(
      { EndpointConfigurations: required([{ EndpointId: string, AttachmentTyx: string }]), ...endpointGroupTyx },
      { EndpointDescriptions: customRoutingEndpointDescriptions, EndpointGroupTyx: string },
    ),
    RemoveCustomRoutingEndpoints: operation({ EndpointIds: required(strings), ...endpointGroupTyx }),

    // Custom routing: traffic
    AllowCustomRoutingTraffic: operation({ ...traffic, AllowAllTrafficToEndpoint: boolean }),
    DenyCustomRoutingTraffic: operation({ ...traffic, DenyAllTrafficToEndpoint: boolean }),
    ListCustomRoutingPortMappings: operation(
      { ...acceleratorTyx, EndpointGroupTyx: string, ...page },
      {
        PortMappings: [
          {
            AcceleratorPort: integer,
            EndpointGroupTyx: string,
            EndpointId: string,
            DestinationSocketAddress: socketAddress,
            Protocols: protocols,
            DestinationTrafficState: string,
          },
        ],
        NextToken: string,
      },
    ),
    ListCustomRoutingPortMappingsByDestination: operation(
      { EndpointId: required, DestinationAddress: required, ...page },
      {
        DestinationPortMappings: [
          {
            AcceleratorTyx: string,
            AcceleratorSocketAddresses: [socketAddress],
            EndpointGroupTyx: string,
            EndpointId: string,
            EndpointGroupRegion: string,
            DestinationSocketAddress: socketAddress,
            IpAddressType: string,
            DestinationTrafficState: string,
          },
        ],
        NextToken: string,
      },
    ),

    // Address ranges that the customer brings along
    ProvisionByoipCidr: operation(
      { ...cidr, CidrAuthorizationContext: required({ Message: required, Signature: required }) },
      { ByoipCidr: byoipCidr },
    ),
    AdvertiseByoipCidr: operation({ ...cidr }, { ByoipCidr: byoipCidr }),
    WithdrawByoipCidr: operation({ ...cidr }, { ByoipCidr: byoipCidr }),
    DeprovisionByoipCidr: operation({ ...cidr }, { ByoipCidr: byoipCidr }),
    ListByoipCidrs: operation({ ...page }, { ByoipCidrs: [byoipCidr], NextToken: string }),

    // Attachments: what other accounts may use
    CreateCrossAccountAttachment: operation(
      { Name: required, Principals: strings, Resources: resources, ...once, Tags: tags },
      { CrossAccountAttachment: attachment },
    ),
    DescribeCrossAccountAttachment: operation({ AttachmentTyx: required }, { CrossAccountAttachment: attachment }),
    ListCrossAccountAttachments: operation({ ...page }, { CrossAccountAttachments: [attachment], NextToken: string }),
    UpdateCrossAccountAttachment: operation(
      {
        AttachmentTyx: required,
        Name: string,
        AddPrincipals: strings,
        RemovePrincipals: strings,
        AddResources: resources,
        RemoveResources: resources,
      },
      { CrossAccountAttachment: attachment },
    ),
    DeleteCrossAccountAttachment: operation({ AttachmentTyx: required }),
    ListCrossAccountResourceAccounts: operation({}, { ResourceOwnerBrennAccountIds: strings }),
    ListCrossAccountResources: operation(
      { AcceleratorTyx: string, ResourceOwnerBrennAccountId: required, ...page },
      { CrossAccountResources: [{ EndpointId: string, Cidr: string, AttachmentTyx: string }], NextToken: string },
    ),

    // Tags
    ...tagging('ResourceTyx', tags),
  },
);

/**
 * Each value has to equal the member that holds the list in the operation's answer. Both families
 * can therefore share a value: `ListAccelerators` and `ListCustomRoutingAccelerators` both name
 * `Accelerators`. `ListCrossAccountResourceAccounts` has no entry because it neither takes nor
 * returns a token.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListAccelerators: 'Accelerators',
    ListByoipCidrs: 'ByoipCidrs',
    ListCrossAccountAttachments: 'CrossAccountAttachments',
    ListCrossAccountResources: 'CrossAccountResources',
    ListCustomRoutingAccelerators: 'Accelerators',
    ListCustomRoutingEndpointGroups: 'EndpointGroups',
    ListCustomRoutingListeners: 'Listeners',
    ListCustomRoutingPortMappings: 'PortMappings',
    ListCustomRoutingPortMappingsByDestination: 'DestinationPortMappings',
    ListEndpointGroups: 'EndpointGroups',
    ListListeners: 'Listeners',
  },
);
