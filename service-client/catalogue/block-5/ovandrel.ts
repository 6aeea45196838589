import {
  anyJson,
  boolean,
  del,
  get,
  integer,
  jsonText,
  label,
  long,
  lowerFirst,
  map,
  paging,
  patch,
  post,
  query,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
  token,
} from '../../definition/notation.ts';

const page = { MaxResults: query(integer), NextToken: query };
const strings = [string];
const idsInQuery = query(strings);
const tags = [{ Key: string, Value: string }];

// The inventory of a global network

const globalNetworkId = { GlobalNetworkId: label };
const globalNetwork = { GlobalNetworkId: string, Description: string };

const location = secret({ Address: string, Latitude: string, Longitude: string });
const site = { SiteId: string, GlobalNetworkId: string, Location: location };
const siteId = { ...globalNetworkId, SiteId: label };

const device = {
  DeviceId: string,
  GlobalNetworkId: string,
  BRENNLocation: { Zone: string, SubnetTyx: string },
  Type: string,
  Vendor: string,
  Model: string,
  SerialNumber: string,
  Location: location,
  SiteId: string,
};
const deviceId = { ...globalNetworkId, DeviceId: label };

const bandwidth = { UploadSpeed: integer, DownloadSpeed: integer };
const link = { LinkId: string, GlobalNetworkId: string, SiteId: string, Type: string, Bandwidth: bandwidth, Provider: string };
const linkId = { ...globalNetworkId, LinkId: label };
const linkAssociation = { GlobalNetworkId: string, DeviceId: string, LinkId: string };

const connection = { ConnectionId: string, GlobalNetworkId: string, DeviceId: string, ConnectedDeviceId: string };
const connectionId = { ...globalNetworkId, ConnectionId: label };

const customerGatewayAssociation = { CustomerGatewayTyx: string, GlobalNetworkId: string, DeviceId: string };
const connectPeerAssociation = { ConnectPeerId: string, GlobalNetworkId: string, DeviceId: string };
const transitGatewayConnectPeerAssociation = { TransitGatewayConnectPeerTyx: string, GlobalNetworkId: string, DeviceId: string };
const transitGatewayRegistration = {
  GlobalNetworkId: string,
  TransitGatewayTyx: string,
  State: { Code: string, Message: string },
};

const resourceFilters = {
  ...globalNetworkId,
  CoreNetworkId: query,
  RegisteredGatewayTyx: query,
  BrennRegion: query,
  AccountId: query,
  ResourceType: query,
  ResourceTyx: query,
};
const metadata = map();

const segmentEdge = { CoreNetworkId: string, SegmentName: string, EdgeLocation: string };

const endpoint = { TransitGatewayAttachmentTyx: string, TransitGatewayTyx: string, IpAddress: string };
const path = {
  CompletionStatus: { ResultCode: string, ReasonCode: string, ReasonContext: map() },
  Path: [{ Sequence: integer, Resource: { IsMiddlebox: boolean }, DestinationCidrBlock: string }],
};
const routeAnalysis = {
  GlobalNetworkId: string,
  RouteAnalysisId: string,
  Source: endpoint,
  Destination: endpoint,
  StartTimestamp: timestamp,
  Status: string,
  IncludeReturnPath: boolean,
  UseMiddleboxes: boolean,
  ForwardPath: path,
  ReturnPath: path,
};

// Core networks

const coreNetwork = {
  GlobalNetworkId: string,
  CoreNetworkId: string,
  CoreNetworkTyx: string,
  Description: string,
  CreatedAt: timestamp,
  State: string,
  Segments: [{ Name: string, EdgeLocations: strings, SharedSegments: strings }],
  NetworkFunctionGroups: [{ Name: string, EdgeLocations: strings, Segments: anyJson() }],
  Edges: [{ EdgeLocation: string, Asn: long, InsideCidrBlocks: strings }],
  Tags: tags,
};
const coreNetworkId = { CoreNetworkId: label };
const policyVersion = { ...coreNetworkId, PolicyVersionId: label(integer) };
const policy = {
  CoreNetworkId: string,
  PolicyVersionId: integer,
  Alias: string,
  Description: string,
  CreatedAt: timestamp,
  ChangeSetState: string,
  PolicyErrors: [{ ErrorCode: required, Message: required, Path: string }],
  PolicyDocument: jsonText,
};
const changeValues = {
  SegmentName: string,
  NetworkFunctionGroupName: string,
  EdgeLocations: strings,
  Asn: long,
  Cidr: string,
  DestinationIdentifier: string,
  InsideCidrBlocks: strings,
  SharedSegments: strings,
  ServiceInsertionActions: [
    {
      Action: string,
      Mode: string,
      WhenSentTo: { WhenSentToSegmentsList: strings },
      Via: { NetworkFunctionGroups: [{ Name: string }], WithEdgeOverrides: [{ EdgeSets: [strings], UseEdge: string }] },
    },
  ],
};

const modificationError = { Code: string, Message: string, ResourceTyx: string, RequestId: string };
const attachment = {
  CoreNetworkId: string,
  CoreNetworkTyx: string,
  AttachmentId: string,
  OwnerAccountId: string,
  AttachmentType: string,
  State: string,
  EdgeLocation: string,
  ResourceTyx: string,
  AttachmentPolicyRuleNumber: integer,
  SegmentName: string,
  NetworkFunctionGroupName: string,
  Tags: tags,
  ProposedSegmentChange: { Tags: tags, AttachmentPolicyRuleNumber: integer, SegmentName: string },
  ProposedNetworkFunctionGroupChange: { Tags: tags, AttachmentPolicyRuleNumber: integer, NetworkFunctionGroupName: string },
  CreatedAt: timestamp,
  UpdatedAt: timestamp,
  LastModificationErrors: [modificationError],
};
const attachmentId = { AttachmentId: label };
const connectOptions = { Protocol: string };
const connectAttachment = { Attachment: attachment, TransportAttachmentId: string, Options: connectOptions };
const vpnAttachment = { Attachment: attachment, VpnConnectionTyx: string };
const vpcOptions = { Ipv6Support: boolean, ApplianceModeSupport: boolean };
const vpcAttachment = { Attachment: attachment, SubnetTyxs: strings, Options: vpcOptions };
const routeTableAttachment = { Attachment: attachment, PeeringId: string, TransitGatewayRouteTableTyx: string };

const connectPeerSummary = { CoreNetworkId: string, ConnectAttachmentId: string, ConnectPeerId: string };
const connectPeer = {
  ...connectPeerSummary,
  State: string,
  Configuration: {
    CoreNetworkAddress: string,
    PeerAddress: string,
    InsideCidrBlocks: strings,
    Protocol: string,
    BgpConfigurations: [{ CoreNetworkAsn: long, PeerAsn: long, CoreNetworkAddress: string, PeerAddress: string }],
  },
};

const peering = {
  CoreNetworkId: string,
  PeeringId: string,
  PeeringType: string,
  State: string,
  EdgeLocation: string,
  LastModificationErrors: [{ ...modificationError, MissingPermissionsContext: { MissingPermission: string } }],
};
const transitGatewayPeering = { Peering: peering, TransitGatewayTyx: string, TransitGatewayPeeringAttachmentId: string };

const organizationStatus = {
  OrganizationId: string,
  OrganizationBrennServiceAccessStatus: string,
  SLRDeploymentStatus: string,
  AccountStatusList: [{ AccountId: string, SLRDeploymentStatus: string }],
};

const inGlobalNetwork = '/global-networks/{globalNetworkId}';
const inCoreNetwork = '/core-networks/{coreNetworkId}';

/** Global networks with their sites, devices and links, and the core networks that connect them. */
export const model = service(
  {
    apiVersion: '2019-07-05',
    endpointPrefix: 'ovandrel',
    signingName: 'ovandrel',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    jsonVersion: '1.1',
    serviceId: 'Ovandrel',
    serviceFullName: 'BRENN Ovandrel',
    serviceAbbreviation: 'Ovandrel',
    uid: 'ovandrel-2019-07-05',
    auth: ['brenn.auth#sigv4'],
    wire: { uri: lowerFirst, querystring: lowerFirst },
    inPart: true,
  },
  {
    // Global networks
    CreateGlobalNetwork: post('/global-networks', {}, { GlobalNetwork: globalNetwork }),
    UpdateGlobalNetwork: patch(inGlobalNetwork, { ...globalNetworkId, Description: string }, { GlobalNetwork: globalNetwork }),
    DeleteGlobalNetwork: del(inGlobalNetwork, { ...globalNetworkId }, { GlobalNetwork: globalNetwork }),
    DescribeGlobalNetworks: get(
      '/global-networks',
      { GlobalNetworkIds: idsInQuery, ...page },
      { GlobalNetworks: [globalNetwork], NextToken: string },
    ),

    // Sites
    CreateSite: post(`${inGlobalNetwork}/sites`, { ...globalNetworkId, Location: location }, { Site: site }),
    UpdateSite: patch(`${inGlobalNetwork}/sites/{siteId}`, { ...siteId, Location: location }, { Site: site }),
    DeleteSite: del(`${inGlobalNetwork}/sites/{siteId}`, { ...siteId }, { Site: site }),
    GetSites: get(`${inGlobalNetwork}/sites`, { ...globalNetworkId, SiteIds: idsInQuery, ...page }, { Sites: [site], NextToken: string }),

    // Devices
    CreateDevice: post(`${inGlobalNetwork}/devices`, { ...globalNetworkId, Location: location }, { Device: device }),
    UpdateDevice: patch(`${inGlobalNetwork}/devices/{deviceId}`, { ...deviceId, Location: location }, { Device: device }),
    DeleteDevice: del(`${inGlobalNetwork}/devices/{deviceId}`, { ...deviceId }, { Device: device }),
    GetDevices: get(
      `${inGlobalNetwork}/devices`,
      { ...globalNetworkId, DeviceIds: idsInQuery, SiteId: query, ...page },
      { Devices: [device], NextToken: string },
    ),

    // Links
    CreateLink: post(`${inGlobalNetwork}/links`, { ...globalNetworkId, Bandwidth: required(bandwidth), SiteId: required }, { Link: link }),
    UpdateLink: patch(`${inGlobalNetwork}/links/{linkId}`, { ...linkId }, { Link: link }),
    DeleteLink: del(`${inGlobalNetwork}/links/{linkId}`, { ...linkId }, { Link: link }),
    GetLinks: get(
      `${inGlobalNetwork}/links`,
      { ...globalNetworkId, LinkIds: idsInQuery, SiteId: query, Type: query, Provider: query, ...page },
      { Links: [link], NextToken: string },
    ),
    AssociateLink: post(
      `${inGlobalNetwork}/link-associations`,
      { ...globalNetworkId, DeviceId: required, LinkId: required },
      { LinkAssociation: linkAssociation },
    ),
    DisassociateLink: del(
      `${inGlobalNetwork}/link-associations`,
      { ...globalNetworkId, DeviceId: required(query), LinkId: required(query) },
      { LinkAssociation: linkAssociation },
    ),
    GetLinkAssociations: get(
      `${inGlobalNetwork}/link-associations`,
      { ...globalNetworkId, DeviceId: query, LinkId: query, ...page },
      { LinkAssociations: [linkAssociation], NextToken: string },
    ),

    // Connections between devices
    CreateConnection: post(
      `${inGlobalNetwork}/connections`,
      { ...globalNetworkId, DeviceId: required, ConnectedDeviceId: required },
      { Connection: connection },
    ),
    UpdateConnection: patch(`${inGlobalNetwork}/connections/{connectionId}`, { ...connectionId }, { Connection: connection }),
    DeleteConnection: del(`${inGlobalNetwork}/connections/{connectionId}`, { ...connectionId }, { Connection: connection }),
    GetConnections: get(
      `${inGlobalNetwork}/connections`,
      { ...globalNetworkId, ConnectionIds: idsInQuery, DeviceId: query, ...page },
      { Connections: [connection], NextToken: string },
    ),

    // Gateways and connect peers that belong to devices
    AssociateCustomerGateway: post(
      `${inGlobalNetwork}/customer-gateway-associations`,
      { ...globalNetworkId, CustomerGatewayTyx: required, DeviceId: required },
      { CustomerGatewayAssociation: customerGatewayAssociation },
    ),
    DisassociateCustomerGateway: del(
      `${inGlobalNetwork}/customer-gateway-associations/{customerGatewayTyx}`,
      { ...globalNetworkId, CustomerGatewayTyx: label },
      { CustomerGatewayAssociation: customerGatewayAssociation },
    ),
    GetCustomerGatewayAssociations: get(
      `${inGlobalNetwork}/customer-gateway-associations`,
      { ...globalNetworkId, CustomerGatewayTyxs: idsInQuery, ...page },
      { CustomerGatewayAssociations: [customerGatewayAssociation], NextToken: string },
    ),
    AssociateConnectPeer: post(
      `${inGlobalNetwork}/connect-peer-associations`,
      { ...globalNetworkId, ConnectPeerId: required, DeviceId: required },
      { ConnectPeerAssociation: connectPeerAssociation },
    ),
    DisassociateConnectPeer: del(
      `${inGlobalNetwork}/connect-peer-associations/{connectPeerId}`,
      { ...globalNetworkId, ConnectPeerId: label },
      { ConnectPeerAssociation: connectPeerAssociation },
    ),
    GetConnectPeerAssociations: get(
      `${inGlobalNetwork}/connect-peer-associations`,
      { ...globalNetworkId, ConnectPeerIds: idsInQuery, ...page },
      { ConnectPeerAssociations: [connectPeerAssociation], NextToken: string },
    ),
    AssociateTransitGatewayConnectPeer: post(
      `${inGlobalNetwork}/transit-gateway-connect-peer-associations`,
      { ...globalNetworkId, TransitGatewayConnectPeerTyx: required, DeviceId: required },
      { TransitGatewayConnectPeerAssociation: transitGatewayConnectPeerAssociation },
    ),
    DisassociateTransitGatewayConnectPeer: del(
      `${inGlobalNetwork}/transit-gateway-connect-peer-associations/{transitGatewayConnectPeerTyx}`,
      { ...globalNetworkId, TransitGatewayConnectPeerTyx: label },
      { TransitGatewayConnectPeerAssociation: transitGatewayConnectPeerAssociation },
    ),
    GetTransitGatewayConnectPeerAssociations: get(
      `${inGlobalNetwork}/transit-gateway-connect-peer-associations`,
      { ...globalNetworkId, TransitGatewayConnectPeerTyxs: idsInQuery, ...page },
      { TransitGatewayConnectPeerAssociations: [transitGatewayConnectPeerAssociation], NextToken: string },
    ),

    // Transit gateways
    RegisterTransitGateway: post(
      `${inGlobalNetwork}/transit-gateway-registrations`,
      { ...globalNetworkId, TransitGatewayTyx: required },
      { TransitGatewayRegistration: transitGatewayRegistration },
    ),
    DeregisterTransitGateway: del(
      `${inGlobalNetwork}/transit-gateway-registrations/{transitGatewayTyx}`,
      { ...globalNetworkId, TransitGatewayTyx: label },
      { TransitGatewayRegistration: transitGatewayRegistration },
    ),
    GetTransitGatewayRegistrations: get(
      `${inGlobalNetwork}/transit-gateway-registrations`,
      { ...globalNetworkId, TransitGatewayTyxs: idsInQuery, ...page },
      { TransitGatewayRegistrations: [transitGatewayRegistration], NextToken: string },
    ),

    // Network resources, their telemetry and routes
    GetNetworkResources: get(
      `${inGlobalNetwork}/network-resources`,
      { ...resourceFilters, ...page },
      { NetworkResources: [{ ResourceTyx: string }], NextToken: string },
    ),
    UpdateNetworkResourceMetadata: patch(
      `${inGlobalNetwork}/network-resources/{resourceTyx}/metadata`,
      { ...globalNetworkId, ResourceTyx: label, Metadata: required(metadata) },
      { ResourceTyx: string, Metadata: metadata },
    ),
    GetNetworkResourceRelationships: get(
      `${inGlobalNetwork}/network-resource-relationships`,
      { ...resourceFilters, ...page },
      { Relationships: [{ From: string, To: string }], NextToken: string },
    ),
    GetNetworkResourceCounts: get(
      `${inGlobalNetwork}/network-resource-count`,
      { ...globalNetworkId, ResourceType: query, ...page },
      { NetworkResourceCounts: [{ ResourceType: string, Count: integer }], NextToken: string },
    ),
    GetNetworkTelemetry: get(
      `${inGlobalNetwork}/network-telemetry`,
      { ...resourceFilters, ...page },
      { NetworkTelemetry: [{ ResourceTyx: string }], NextToken: string },
    ),
    GetNetworkRoutes: post(
      `${inGlobalNetwork}/network-routes`,
      {
        ...globalNetworkId,
        RouteTableIdentifier: required({
          TransitGatewayRouteTableTyx: string,
          CoreNetworkSegmentEdge: segmentEdge,
          CoreNetworkNetworkFunctionGroup: { CoreNetworkId: string, NetworkFunctionGroupName: string, EdgeLocation: string },
        }),
        ExactCidrMatches: strings,
        LongestPrefixMatches: strings,
        SubnetOfMatches: strings,
        SupernetOfMatches: strings,
        PrefixListIds: strings,
        States: strings,
        Types: strings,
        DestinationFilters: map(strings),
      },
      {
        RouteTableTyx: string,
        CoreNetworkSegmentEdge: segmentEdge,
        RouteTableType: string,
        RouteTableTimestamp: timestamp,
        NetworkRoutes: [{}],
      },
    ),
    StartRouteAnalysis: post(
      `${inGlobalNetwork}/route-analyses`,
      {
        ...globalNetworkId,
        Source: required(endpoint),
        Destination: required(endpoint),
        IncludeReturnPath: boolean,
        UseMiddleboxes: boolean,
      },
      { RouteAnalysis: routeAnalysis },
    ),
    GetRouteAnalysis: get(
      `${inGlobalNetwork}/route-analyses/{routeAnalysisId}`,
      { ...globalNetworkId, RouteAnalysisId: label },
      { RouteAnalysis: routeAnalysis },
    ),

    // Core networks
    CreateCoreNetwork: post(
      '/core-networks',
      { GlobalNetworkId: required, PolicyDocument: string, ClientToken: token },
      { CoreNetwork: coreNetwork },
    ),
    GetCoreNetwork: get(inCoreNetwork, { ...coreNetworkId }, { CoreNetwork: coreNetwork }),
    UpdateCoreNetwork: patch(inCoreNetwork, { ...coreNetworkId, Description: string }, { CoreNetwork: coreNetwork }),
    DeleteCoreNetwork: del(inCoreNetwork, { ...coreNetworkId }, { CoreNetwork: coreNetwork }),
    ListCoreNetworks: get(
      '/core-networks',
      { ...page },
      { CoreNetworks: [{ CoreNetworkId: string, CoreNetworkTyx: string, GlobalNetworkId: string }], NextToken: string },
    ),

    // Policies of core networks, and what they change
    PutCoreNetworkPolicy: post(
      `${inCoreNetwork}/core-network-policy`,
      {
        ...coreNetworkId,
        PolicyDocument: required(jsonText),
        Description: string,
        LatestVersionId: integer,
        ClientToken: token,
      },
      { CoreNetworkPolicy: policy },
    ),
    GetCoreNetworkPolicy: get(
      `${inCoreNetwork}/core-network-policy`,
      { ...coreNetworkId, PolicyVersionId: query(integer), Alias: query },
      { CoreNetworkPolicy: policy },
    ),
    ListCoreNetworkPolicyVersions: get(
      `${inCoreNetwork}/core-network-policy-versions`,
      { ...coreNetworkId, ...page },
      { CoreNetworkPolicyVersions: [{ CoreNetworkId: string, PolicyVersionId: integer }], NextToken: string },
    ),
    RestoreCoreNetworkPolicyVersion: post(
      `${inCoreNetwork}/core-network-policy-versions/{policyVersionId}/restore`,
      { ...policyVersion },
      { CoreNetworkPolicy: policy },
    ),
    DeleteCoreNetworkPolicyVersion: del(
      `${inCoreNetwork}/core-network-policy-versions/{policyVersionId}`,
      { ...policyVersion },
      { CoreNetworkPolicy: policy },
    ),
    GetCoreNetworkChangeSet: get(
      `${inCoreNetwork}/core-network-change-sets/{policyVersionId}`,
      { ...policyVersion, ...page },
      {
        CoreNetworkChanges: [
          {
            Type: string,
            Action: string,
            Identifier: string,
            IdentifierPath: string,
            PreviousValues: changeValues,
            NewValues: changeValues,
          },
        ],
        NextToken: string,
      },
    ),
    ExecuteCoreNetworkChangeSet: post(`${inCoreNetwork}/core-network-change-sets/{policyVersionId}/execute`, { ...policyVersion }, {}),
    GetCoreNetworkChangeEvents: get(
      `${inCoreNetwork}/core-network-change-events/{policyVersionId}`,
      { ...policyVersion, ...page },
      {
        CoreNetworkChangeEvents: [
          {
            Type: string,
            Action: string,
            IdentifierPath: string,
            EventTime: timestamp,
            Status: string,
            Values: {
              EdgeLocation: string,
              SegmentName: string,
              NetworkFunctionGroupName: string,
              AttachmentId: string,
              Cidr: string,
            },
          },
        ],
        NextToken: string,
      },
    ),

    // Attachments to core networks
    ListAttachments: get(
      '/attachments',
      { CoreNetworkId: query, AttachmentType: query, EdgeLocation: query, State: query, ...page },
      { Attachments: [attachment], NextToken: string },
    ),
    AcceptAttachment: post('/attachments/{attachmentId}/accept', { ...attachmentId }, { Attachment: attachment }),
    RejectAttachment: post('/attachments/{attachmentId}/reject', { ...attachmentId }, { Attachment: attachment }),
    DeleteAttachment: del('/attachments/{attachmentId}', { ...attachmentId }, { Attachment: attachment }),
    CreateConnectAttachment: post(
      '/connect-attachments',
      {
        CoreNetworkId: required,
        EdgeLocation: required,
        TransportAttachmentId: required,
        Options: required(connectOptions),
        ClientToken: token,
      },
      { ConnectAttachment: connectAttachment },
    ),
    GetConnectAttachment: get('/connect-attachments/{attachmentId}', { ...attachmentId }, { ConnectAttachment: connectAttachment }),
    CreateSiteToSiteVpnAttachment: post(
      '/site-to-site-vpn-attachments',
      { CoreNetworkId: required, VpnConnectionTyx: required, ClientToken: token },
      { SiteToSiteVpnAttachment: vpnAttachment },
    ),
    GetSiteToSiteVpnAttachment: get(
      '/site-to-site-vpn-attachments/{attachmentId}',
      { ...attachmentId },
      { SiteToSiteVpnAttachment: vpnAttachment },
    ),
    CreateVpcAttachment: post(
      '/vpc-attachments',
      { CoreNetworkId: required, VpcTyx: required, SubnetTyxs: required(strings), Options: vpcOptions, ClientToken: token },
      { VpcAttachment: vpcAttachment },
    ),
    GetVpcAttachment: get('/vpc-attachments/{attachmentId}', { ...attachmentId }, { VpcAttachment: vpcAttachment }),
    UpdateVpcAttachment: patch(
      '/vpc-attachments/{attachmentId}',
      { ...attachmentId, AddSubnetTyxs: strings, RemoveSubnetTyxs: strings, Options: vpcOptions },
      { VpcAttachment: vpcAttachment },
    ),
    CreateTransitGatewayRouteTableAttachment: post(
      '/transit-gateway-route-table-attachments',
      { PeeringId: required, TransitGatewayRouteTableTyx: required, ClientToken: token },
      { TransitGatewayRouteTableAttachment: routeTableAttachment },
    ),
    GetTransitGatewayRouteTableAttachment: get(
      '/transit-gateway-route-table-attachments/{attachmentId}',
      { ...attachmentId },
      { TransitGatewayRouteTableAttachment: routeTableAttachment },
    ),

    // Connect peers
    CreateConnectPeer: post(
      '/connect-peers',
      {
        ConnectAttachmentId: required,
        CoreNetworkAddress: string,
        PeerAddress: required,
        BgpOptions: { PeerAsn: long },
        InsideCidrBlocks: strings,
        SubnetTyx: string,
        ClientToken: token,
      },
      { ConnectPeer: connectPeer },
    ),
    GetConnectPeer: get('/connect-peers/{connectPeerId}', { ConnectPeerId: label }, { ConnectPeer: connectPeer }),
    DeleteConnectPeer: del('/connect-peers/{connectPeerId}', { ConnectPeerId: label }, { ConnectPeer: connectPeer }),
    ListConnectPeers: get(
      '/connect-peers',
      { CoreNetworkId: query, ConnectAttachmentId: query, ...page },
      { ConnectPeers: [{ ...connectPeerSummary, ConnectPeerState: string }], NextToken: string },
    ),

    // Peerings
    CreateTransitGatewayPeering: post(
      '/transit-gateway-peerings',
      { CoreNetworkId: required, TransitGatewayTyx: required, ClientToken: token },
      { TransitGatewayPeering: transitGatewayPeering },
    ),
    GetTransitGatewayPeering: get(
      '/transit-gateway-peerings/{peeringId}',
      { PeeringId: label },
      { TransitGatewayPeering: transitGatewayPeering },
    ),
    DeletePeering: del('/peerings/{peeringId}', { PeeringId: label }, { Peering: peering }),
    ListPeerings: get(
      '/peerings',
      { CoreNetworkId: query, PeeringType: query, EdgeLocation: query, State: query, ...page },
      { Peerings: [peering], NextToken: string },
    ),

    // Access of the whole organisation
    StartOrganizationServiceAccessUpdate: post(
      '/organizations/service-access',
      { Action: required },
      { OrganizationStatus: organizationStatus },
    ),
    ListOrganizationServiceAccessStatus: get(
      '/organizations/service-access',
      { ...page },
      { OrganizationStatus: organizationStatus, NextToken: string },
    ),

    // Resource policies
    PutResourcePolicy: post('/resource-policy/{resourceTyx}', { PolicyDocument: required(jsonText), ResourceTyx: label }, {}),
    GetResourcePolicy: get('/resource-policy/{resourceTyx}', { ResourceTyx: label }, { PolicyDocument: jsonText }),
    DeleteResourcePolicy: del('/resource-policy/{resourceTyx}', { ResourceTyx: label }, {}),

    // Tags
    ...tagging('ResourceTyx', tags, { path: '/tags/{resourceTyx}' }),
    ListTagsForResource: get('/tags/{resourceTyx}', { ResourceTyx: label }, { TagList: tags }),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeGlobalNetworks: 'GlobalNetworks',
    GetConnectPeerAssociations: 'ConnectPeerAssociations',
    GetConnections: 'Connections',
    GetCoreNetworkChangeEvents: 'CoreNetworkChangeEvents',
    GetCoreNetworkChangeSet: 'CoreNetworkChanges',
    GetCustomerGatewayAssociations: 'CustomerGatewayAssociations',
    GetDevices: 'Devices',
    GetLinkAssociations: 'LinkAssociations',
    GetLinks: 'Links',
    GetNetworkResourceCounts: 'NetworkResourceCounts',
    GetNetworkResourceRelationships: 'Relationships',
    GetNetworkResources: 'NetworkResources',
    GetNetworkTelemetry: 'NetworkTelemetry',
    GetSites: 'Sites',
    GetTransitGatewayConnectPeerAssociations: 'TransitGatewayConnectPeerAssociations',
    GetTransitGatewayRegistrations: 'TransitGatewayRegistrations',
    ListAttachments: 'Attachments',
    ListConnectPeers: 'ConnectPeers',
    ListCoreNetworkPolicyVersions: 'CoreNetworkPolicyVersions',
    ListCoreNetworks: 'CoreNetworks',
    ListPeerings: 'Peerings',
  },
);
