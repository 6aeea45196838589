/*
 * Describes a REST service for carrying live video, from flows with their sources and outputs to
 * bridges, gateways and bandwidth reservations. Most things have two shapes: a `new...` one for
 * requests, and a plain one for answers that adds what the service fills in and marks more members
 * as required. Members are written with a capital first letter and lowered on the wire in path,
 * query and body. Many changes answer with status 202 before the work is done, so the waiters at
 * the end poll `DescribeFlow` until a flow reaches the wanted state.
 */
import {
  boolean,
  del,
  double,
  failure,
  get,
  integer,
  isoTime,
  label,
  lowerFirst,
  map,
  paging,
  partly,
  post,
  put,
  query,
  required,
  retry,
  service,
  string,
  success,
  tagging,
  waiter,
} from '../../definition/notation.ts';

/**
 * Used for the `Timestamp` members of the source metadata and thumbnail answers. Other dates, such
 * as those of maintenance and reservations, are plain strings.
 */
const time = isoTime();
/**
 * Both are marked as query members because the lists are GET requests. They travel as `maxResults`
 * and `nextToken`.
 */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * Fills `{flowTyx}` in the path. The match depends on the `uri` setting, which turns `FlowTyx`
 * into `flowTyx`, so member and placeholder must be renamed together.
 */
const ofFlow = { FlowTyx: label };
/**
 * The same member as it comes back in an answer, where it is an ordinary string and not part of a
 * path.
 */
const theFlow = { FlowTyx: string };
/**
 * Bridges follow the same pattern as flows: a path label for requests, a string for answers.
 */
const ofBridge = { BridgeTyx: label };
const theBridge = { BridgeTyx: string };

/**
 * A list in itself, used by flows, bridges, gateways and instances. `DescribeFlow` differs: its
 * `Messages` is an object with a list of error strings.
 */
const messages = [{ Code: required, Message: required, ResourceName: string }];
/**
 * Flows and bridges share this, in requests as well as answers, so a change here affects all four
 * places.
 */
const sourceFailoverConfig = { FailoverMode: string, RecoveryWindow: integer, SourcePriority: { PrimarySource: string }, State: string };
const vpcInterfaceAttachment = partly({});

/**
 * Leaves out the role, the one member on which creating and updating differ.
 */
const encryptionSettings = {
  Algorithm: string,
  ConstantInitializationVector: string,
  DeviceId: string,
  KeyType: string,
  Region: string,
  ResourceId: string,
  SecretTyx: string,
  Url: string,
};
/**
 * For creating and for answers: whoever gives encryption settings at all must give the role.
 * Sources use the same shape under the name `Decryption`.
 */
const encryption = { ...encryptionSettings, RoleTyx: required };
/**
 * For updates, where the role may be omitted, so a request can change the algorithm alone.
 */
const changedEncryption = { ...encryptionSettings, RoleTyx: string };

// Media streams, and how sources and outputs carry them

const formatParameters = {
  ChannelOrder: string,
  Colorimetry: string,
  ExactFramerate: string,
  Par: string,
  Range: string,
  ScanMode: string,
  Tcs: string,
};
/**
 * In requests the format parameters may be missing; `mediaStream` makes them required in answers.
 */
const newMediaStreamAttributes = { Fmtp: formatParameters, Lang: string };
/**
 * The caller chooses the numeric id and the name. Later requests find the stream by its name,
 * which is a path label in the update and remove operations.
 */
const newMediaStream = {
  Attributes: newMediaStreamAttributes,
  ClockRate: integer,
  Description: string,
  MediaStreamId: required(integer),
  MediaStreamName: required,
  MediaStreamType: required,
  VideoFormat: string,
};
/**
 * `Attributes` must come after the spread to replace the looser request form. `Fmt` exists only in
 * answers.
 */
const mediaStream = { ...newMediaStream, Attributes: { Fmtp: required(formatParameters), Lang: string }, Fmt: required(integer) };

/**
 * Sources and outputs point to a media stream by name, so the name has to match a stream of the
 * flow.
 */
const carried = { EncodingName: required, MediaStreamName: required };
/**
 * A reference by name to a network interface, wrapped in an object.
 */
const networkInterface = { Name: required };
/**
 * What a caller states for an input: port and interface, but no address.
 */
const input = { InputPort: required(integer), Interface: required(networkInterface) };
/**
 * A list of streams, each with a list of inputs of its own.
 */
const newSourceStreams = [{ ...carried, InputConfigurations: [input] }];
/**
 * In answers each input also has its address, `InputIp`.
 */
const sourceStreams = [{ ...carried, InputConfigurations: [{ ...input, InputIp: required }] }];

/**
 * Optional as a whole for an output stream, but compression factor and profile must come together.
 */
const encodingParameters = { CompressionFactor: required(double), EncoderProfile: required };
/**
 * Here the caller does give an address, since it is the far end that receives the stream.
 */
const destination = { DestinationIp: required, DestinationPort: required(integer), Interface: required(networkInterface) };
/**
 * The request form, without the address the stream leaves from.
 */
const newOutputStreams = [{ ...carried, DestinationConfigurations: [destination], EncodingParameters: encodingParameters }];
/**
 * Adds `OutboundIp` to each destination in answers; the rest equals the request form.
 */
const outputStreams = [
  { ...carried, DestinationConfigurations: [{ ...destination, OutboundIp: required }], EncodingParameters: encodingParameters },
];

// Sources and outputs of flows

const cidrAllowList = [string];
/**
 * Exists only in answers. Requests give these settings flat, so a `MaxLatency` sent on a new
 * source comes back as `Transport.MaxLatency` on the source. Code that copies an answer into an
 * update has to lift them out of `Transport` first.
 */
const transport = {
  CidrAllowList: cidrAllowList,
  MaxBitrate: integer,
  MaxLatency: integer,
  MaxSyncBuffer: integer,
  MinLatency: integer,
  Protocol: required,
  RemoteId: string,
  SenderControlPort: integer,
  SenderIpAddress: string,
  SmoothingLatency: integer,
  SourceListenerAddress: string,
  SourceListenerPort: integer,
  StreamId: string,
};

/**
 * The members that sit in the same place in requests and answers. `SenderControlPort` and
 * `SenderIpAddress` are found here and in `transport`, so an answer can hold them twice.
 */
const sourceSettings = {
  Description: string,
  EntitlementTyx: string,
  GatewayBridgeSource: { BridgeTyx: required, VpcInterfaceAttachment: vpcInterfaceAttachment },
  IngestPort: integer,
  SenderControlPort: integer,
  SenderIpAddress: string,
  VpcInterfaceName: string,
  WhitelistCidr: string,
};
/**
 * Shared by creating and updating. `Name` and the decryption are left out because the two differ
 * there: an update finds its source by the `SourceTyx` label and may omit the role.
 */
const newSourceSettings = {
  ...sourceSettings,
  MaxBitrate: integer,
  MaxLatency: integer,
  MaxSyncBuffer: integer,
  MediaStreamSourceConfigurations: newSourceStreams,
  MinLatency: integer,
  Protocol: string,
  SourceListenerAddress: string,
  SourceListenerPort: integer,
  StreamId: string,
};
/**
 * The name is optional here but required in the answer, as is the identifier `SourceTyx`.
 */
const newSource = { ...newSourceSettings, Decryption: encryption, Name: string };
/**
 * The list form. `CreateFlow` accepts a single `Source` as well as `Sources`, while
 * `AddFlowSources` requires the list.
 */
const newSources = [newSource];
/**
 * Joins the common settings with what only an answer has, such as `IngestIp`, and nests the
 * protocol settings in `Transport`.
 */
const source = {
  ...sourceSettings,
  DataTransferSubscriberFeePercent: integer,
  Decryption: encryption,
  IngestIp: string,
  MediaStreamSourceConfigurations: sourceStreams,
  Name: required,
  SourceTyx: required,
  Transport: transport,
};

/**
 * Plays the same part for outputs as `sourceSettings` does for sources.
 */
const outputSettings = {
  Description: string,
  Destination: string,
  OutputStatus: string,
  Port: integer,
  VpcInterfaceAttachment: vpcInterfaceAttachment,
};
/**
 * Leaves out the encryption, name and protocol, which `newOutputs` and `UpdateFlowOutput` add in
 * their own ways.
 */
const newOutputSettings = {
  ...outputSettings,
  CidrAllowList: cidrAllowList,
  MaxLatency: integer,
  MediaStreamOutputConfigurations: newOutputStreams,
  MinLatency: integer,
  RemoteId: string,
  SenderControlPort: integer,
  SmoothingLatency: integer,
  StreamId: string,
};
/**
 * A new output must state its protocol; an update may leave it out. For a source the protocol is
 * optional even on creation.
 */
const newOutputs = [{ ...newOutputSettings, Encryption: encryption, Name: string, Protocol: required }];
/**
 * Several members can be set only by the service as far as these requests go, among them
 * `BridgePorts`, `EntitlementTyx` and `GrevinInputTyx`.
 */
const output = {
  ...outputSettings,
  BridgePorts: [integer],
  BridgeTyx: string,
  DataTransferSubscriberFeePercent: integer,
  Encryption: encryption,
  EntitlementTyx: string,
  GrevinInputTyx: string,
  ListenerAddress: string,
  MediaStreamOutputConfigurations: outputStreams,
  Name: required,
  OutputTyx: required,
  Transport: transport,
};

// Flows

const newEntitlement = {
  DataTransferSubscriberFeePercent: integer,
  Description: string,
  Encryption: encryption,
  EntitlementStatus: string,
  Name: string,
  Subscribers: required([string]),
};
/**
 * Used when a flow is created and when entitlements are granted later, so both accept the same
 * members.
 */
const newEntitlements = [newEntitlement];
/**
 * `Name` follows the spread, so the required form replaces the optional one.
 */
const entitlement = { ...newEntitlement, EntitlementTyx: string, Name: required };

/**
 * Base of the two lists below. The interface type is left out because a request may omit it and an
 * answer may not.
 */
const newVpcInterface = { Name: required, RoleTyx: required, SecurityGroupIds: required([string]), SubnetId: required };
/**
 * The type is added as optional here.
 */
const newVpcInterfaces = [{ ...newVpcInterface, NetworkInterfaceType: string }];
/**
 * Answers also list the ids of the network interfaces behind each entry. On removal, ids that
 * remain are reported in `NonDeletedNetworkInterfaceIds`.
 */
const vpcInterfaces = [{ ...newVpcInterface, NetworkInterfaceIds: required([string]), NetworkInterfaceType: required }];

/**
 * Written for `UpdateFlow`, where any part may be changed alone. `CreateFlow` spells out its own
 * form instead, with day and start hour required and no scheduled date.
 */
const maintenance = { MaintenanceDay: string, MaintenanceScheduledDate: string, MaintenanceStartHour: string };
/**
 * Used unchanged for creating, updating and reading a flow.
 */
const sourceMonitoringConfig = { ThumbnailState: string };
/**
 * The full answer about a flow. A single `Source` is always part of it, whereas the `Sources` list
 * is optional, so readers should not count on the list. `Status` is the member that the waiters
 * watch.
 */
const flow = {
  AvailabilityZone: required,
  Description: string,
  EgressIp: string,
  Entitlements: required([entitlement]),
  FlowTyx: required,
  Maintenance: { ...maintenance, MaintenanceDeadline: string },
  MediaStreams: [mediaStream],
  Name: required,
  Outputs: required([output]),
  Source: required(source),
  SourceFailoverConfig: sourceFailoverConfig,
  SourceMonitoringConfig: sourceMonitoringConfig,
  Sources: [source],
  Status: required,
  VpcInterfaces: vpcInterfaces,
};
/**
 * The short answer to starting, stopping and deleting. The status lies at the top level here, not
 * under `Flow`, and it may still be a passing one, since these operations answer with 202.
 */
const flowStatus = { ...theFlow, Status: string };

// Bridges and gateways

const networkOutput = {
  IpAddress: required,
  Name: required,
  NetworkName: required,
  Port: required(integer),
  Protocol: required,
  Ttl: required(integer),
};
/**
 * Requests can add network outputs only.
 */
const newBridgeOutputs = [{ NetworkOutput: networkOutput }];
/**
 * In answers an output may also be a flow output, which links to a flow and one of its sources.
 */
const bridgeOutput = { FlowOutput: { FlowSourceTyx: required, FlowTyx: required, Name: required }, NetworkOutput: networkOutput };

/**
 * Names the flow that feeds a bridge, and the name under which the bridge knows this source.
 */
const flowSource = { FlowTyx: required, FlowVpcInterfaceAttachment: vpcInterfaceAttachment, Name: required };
/**
 * A multicast source on a gateway network. It is like a network output but has no `Ttl`, which
 * matters only for sending.
 */
const networkSource = {
  MulticastIp: required,
  Name: required,
  NetworkName: required,
  Port: required(integer),
  Protocol: required,
};
/**
 * An entry has a member for each kind of source, both optional. This is no union, so the shape
 * does not insist on exactly one.
 */
const newBridgeSources = [{ FlowSource: flowSource, NetworkSource: networkSource }];
/**
 * The answer adds the flow output that supplies the bridge.
 */
const bridgeSource = { FlowSource: { ...flowSource, OutputTyx: string }, NetworkSource: networkSource };

/**
 * Both gateway members are optional, but the limits inside them are required. A bridge for ingress
 * thus reports a bitrate and an output limit, one for egress a bitrate only.
 */
const bridge = {
  BridgeMessages: messages,
  BridgeState: required,
  BridgeTyx: required,
  EgressGatewayBridge: { InstanceId: string, MaxBitrate: required(integer) },
  IngressGatewayBridge: { InstanceId: string, MaxBitrate: required(integer), MaxOutputs: required(integer) },
  Name: required,
  Outputs: [bridgeOutput],
  PlacementTyx: required,
  SourceFailoverConfig: sourceFailoverConfig,
  Sources: [bridgeSource],
};
/**
 * The request form of the same two members, with optional limits. Because creating and updating
 * share it, an update can change a single limit.
 */
const gatewayBridges = {
  EgressGatewayBridge: { InstanceId: string, MaxBitrate: integer },
  IngressGatewayBridge: { InstanceId: string, MaxBitrate: integer, MaxOutputs: integer },
};

/**
 * Kept without the `required` marker, which is added in both the request and the answer.
 */
const egressCidrBlocks = [string];
/**
 * `NetworkName` in bridge sources and outputs refers to a network by a name such as these.
 */
const networks = [{ CidrBlock: required, Name: required }];
/**
 * The networks and address blocks come back in the form in which `CreateGateway` took them.
 */
const gateway = {
  EgressCidrBlocks: required(egressCidrBlocks),
  GatewayMessages: messages,
  GatewayState: string,
  GatewayTyx: required,
  Name: required,
  Networks: required(networks),
};

// Offerings

const offering = {
  CurrencyCode: required,
  Duration: required(integer),
  DurationUnits: required,
  OfferingDescription: required,
  OfferingTyx: required,
  PricePerUnit: required,
  PriceUnits: required,
  ResourceSpecification: required({ ReservedBitrate: integer, ResourceType: required }),
};
/**
 * Repeats the whole offering, so a reservation can be read without a second lookup. The buyer
 * sends only the name and the start; the end, state and identifier are found in the answer alone.
 */
const reservation = {
  ...offering,
  End: required,
  ReservationName: required,
  ReservationState: required,
  ReservationTyx: required,
  Start: required,
};

/** Carries live video in flows between senders, networks and accounts. */
export const model = service(
  {
    version: null,
    apiVersion: '2018-11-14',
    endpointPrefix: 'olvarncarry',
    signingName: 'olvarncarry',
    protocol: 'rest-json',
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'OlvarnCarry',
    serviceFullName: 'BRENN Olvarn Carry',
    uid: 'olvarncarry-2018-11-14',
    status: 200,
    wire: { uri: lowerFirst, querystring: lowerFirst, body: lowerFirst },
  },
  {
    // Flows
    CreateFlow: post(
      '/v1/flows',
      {
        AvailabilityZone: string,
        Entitlements: newEntitlements,
        Maintenance: { MaintenanceDay: required, MaintenanceStartHour: required },
        MediaStreams: [newMediaStream],
        Name: required,
        Outputs: newOutputs,
        Source: newSource,
        SourceFailoverConfig: sourceFailoverConfig,
        SourceMonitoringConfig: sourceMonitoringConfig,
        Sources: newSources,
        VpcInterfaces: newVpcInterfaces,
      },
      { Flow: flow },
      { status: 201 },
    ),
    DescribeFlow: get('/v1/flows/{flowTyx}', { ...ofFlow }, { Flow: flow, Messages: { Errors: required([string]) } }),
    UpdateFlow: put(
      '/v1/flows/{flowTyx}',
      { ...ofFlow, Maintenance: maintenance, SourceFailoverConfig: sourceFailoverConfig, SourceMonitoringConfig: sourceMonitoringConfig },
      { Flow: flow },
      { status: 202 },
    ),
    DeleteFlow: del('/v1/flows/{flowTyx}', { ...ofFlow }, { ...flowStatus }, { status: 202 }),
    ListFlows: get('/v1/flows', { ...page }, { Flows: [partly({ FlowTyx: string, Name: string })], NextToken: string }),
    StartFlow: post('/v1/flows/start/{flowTyx}', { ...ofFlow }, { ...flowStatus }, { status: 202 }),
    StopFlow: post('/v1/flows/stop/{flowTyx}', { ...ofFlow }, { ...flowStatus }, { status: 202 }),
    DescribeFlowSourceMetadata: get(
      '/v1/flows/{flowTyx}/source-metadata',
      { ...ofFlow },
      {
        ...theFlow,
        Messages: messages,
        Timestamp: time,
        TransportMediaInfo: {
          Programs: required([
            {
              PcrPid: required(integer),
              ProgramName: string,
              ProgramNumber: required(integer),
              ProgramPid: required(integer),
              Streams: required([
                {
                  Channels: integer,
                  Codec: string,
                  FrameRate: string,
                  FrameResolution: { FrameHeight: required(integer), FrameWidth: required(integer) },
                  Pid: required(integer),
                  SampleRate: integer,
                  SampleSize: integer,
                  StreamType: required,
                },
              ]),
            },
          ]),
        },
      },
    ),
    DescribeFlowSourceThumbnail: get(
      '/v1/flows/{flowTyx}/source-thumbnail',
      { ...ofFlow },
      {
        ThumbnailDetails: {
          FlowTyx: required,
          Thumbnail: string,
          ThumbnailMessages: required(messages),
          Timecode: string,
          Timestamp: time,
        },
      },
    ),

    // Sources of a flow
    AddFlowSources: post(
      '/v1/flows/{flowTyx}/source',
      { ...ofFlow, Sources: required(newSources) },
      { ...theFlow, Sources: [source] },
      { status: 201 },
    ),
    UpdateFlowSource: put(
      '/v1/flows/{flowTyx}/source/{sourceTyx}',
      { ...ofFlow, SourceTyx: label, ...newSourceSettings, Decryption: changedEncryption },
      { ...theFlow, Source: source },
      { status: 202 },
    ),
    RemoveFlowSource: del(
      '/v1/flows/{flowTyx}/source/{sourceTyx}',
      { ...ofFlow, SourceTyx: label },
      { ...theFlow, SourceTyx: string },
      { status: 202 },
    ),

    // Outputs of a flow
    AddFlowOutputs: post(
      '/v1/flows/{flowTyx}/outputs',
      { ...ofFlow, Outputs: required(newOutputs) },
      { ...theFlow, Outputs: [output] },
      { status: 201 },
    ),
    UpdateFlowOutput: put(
      '/v1/flows/{flowTyx}/outputs/{outputTyx}',
      { ...ofFlow, OutputTyx: label, ...newOutputSettings, Encryption: changedEncryption, Protocol: string, SenderIpAddress: string },
      { ...theFlow, Output: output },
      { status: 202 },
    ),
    RemoveFlowOutput: del(
      '/v1/flows/{flowTyx}/outputs/{outputTyx}',
      { ...ofFlow, OutputTyx: label },
      { ...theFlow, OutputTyx: string },
      { status: 202 },
    ),

    // Media streams of a flow
    AddFlowMediaStreams: post(
      '/v1/flows/{flowTyx}/mediaStreams',
      { ...ofFlow, MediaStreams: required([newMediaStream]) },
      { ...theFlow, MediaStreams: [mediaStream] },
      { status: 201 },
    ),
    UpdateFlowMediaStream: put(
      '/v1/flows/{flowTyx}/mediaStreams/{mediaStreamName}',
      {
        ...ofFlow,
        MediaStreamName: label,
        Attributes: newMediaStreamAttributes,
        ClockRate: integer,
        Description: string,
        MediaStreamType: string,
        VideoFormat: string,
      },
      { ...theFlow, MediaStream: mediaStream },
      { status: 202 },
    ),
    RemoveFlowMediaStream: del(
      '/v1/flows/{flowTyx}/mediaStreams/{mediaStreamName}',
      { ...ofFlow, MediaStreamName: label },
      { ...theFlow, MediaStreamName: string },
    ),

    // Network interfaces of a flow
    AddFlowVpcInterfaces: post(
      '/v1/flows/{flowTyx}/vpcInterfaces',
      { ...ofFlow, VpcInterfaces: required(newVpcInterfaces) },
      { ...theFlow, VpcInterfaces: vpcInterfaces },
      { status: 201 },
    ),
    RemoveFlowVpcInterface: del(
      '/v1/flows/{flowTyx}/vpcInterfaces/{vpcInterfaceName}',
      { ...ofFlow, VpcInterfaceName: label },
      { ...theFlow, NonDeletedNetworkInterfaceIds: [string], VpcInterfaceName: string },
    ),

    // Entitlements: other accounts that may take from a flow
    GrantFlowEntitlements: post(
      '/v1/flows/{flowTyx}/entitlements',
      { ...ofFlow, Entitlements: required(newEntitlements) },
      { ...theFlow, Entitlements: [entitlement] },
    ),
    UpdateFlowEntitlement: put(
      '/v1/flows/{flowTyx}/entitlements/{entitlementTyx}',
      {
        ...ofFlow,
        EntitlementTyx: label,
        Description: string,
        Encryption: changedEncryption,
        EntitlementStatus: string,
        Subscribers: [string],
      },
      { ...theFlow, Entitlement: entitlement },
      { status: 202 },
    ),
    RevokeFlowEntitlement: del(
      '/v1/flows/{flowTyx}/entitlements/{entitlementTyx}',
      { ...ofFlow, EntitlementTyx: label },
      { ...theFlow, EntitlementTyx: string },
      { status: 202 },
    ),
    ListEntitlements: get(
      '/v1/entitlements',
      { ...page },
      {
        Entitlements: [{ DataTransferSubscriberFeePercent: integer, EntitlementName: string, EntitlementTyx: string }],
        NextToken: string,
      },
    ),

    // Bridges between flows and networks on premises
    CreateBridge: post(
      '/v1/bridges',
      {
        ...gatewayBridges,
        Name: required,
        Outputs: newBridgeOutputs,
        PlacementTyx: required,
        SourceFailoverConfig: sourceFailoverConfig,
        Sources: required(newBridgeSources),
      },
      { Bridge: bridge },
      { status: 201 },
    ),
    DescribeBridge: get('/v1/bridges/{bridgeTyx}', { ...ofBridge }, { Bridge: bridge }),
    UpdateBridge: put(
      '/v1/bridges/{bridgeTyx}',
      { ...ofBridge, ...gatewayBridges, SourceFailoverConfig: sourceFailoverConfig },
      { Bridge: bridge },
      { status: 202 },
    ),
    UpdateBridgeState: put(
      '/v1/bridges/{bridgeTyx}/state',
      { ...ofBridge, DesiredState: required },
      { ...theBridge, DesiredState: string },
      { status: 202 },
    ),
    DeleteBridge: del('/v1/bridges/{bridgeTyx}', { ...ofBridge }, { ...theBridge }),
    ListBridges: get(
      '/v1/bridges',
      { FilterTyx: query, ...page },
      { Bridges: [partly({ BridgeTyx: string, Name: string })], NextToken: string },
    ),
    AddBridgeOutputs: post(
      '/v1/bridges/{bridgeTyx}/outputs',
      { ...ofBridge, Outputs: required(newBridgeOutputs) },
      { ...theBridge, Outputs: [bridgeOutput] },
      { status: 202 },
    ),
    UpdateBridgeOutput: put(
      '/v1/bridges/{bridgeTyx}/outputs/{outputName}',
      {
        ...ofBridge,
        OutputName: label,
        NetworkOutput: { IpAddress: string, Name: string, NetworkName: string, Port: integer, Protocol: string, Ttl: integer },
      },
      { ...theBridge, Output: bridgeOutput },
      { status: 202 },
    ),
    RemoveBridgeOutput: del(
      '/v1/bridges/{bridgeTyx}/outputs/{outputName}',
      { ...ofBridge, OutputName: label },
      { ...theBridge, OutputName: string },
      { status: 202 },
    ),
    AddBridgeSources: post(
      '/v1/bridges/{bridgeTyx}/sources',
      { ...ofBridge, Sources: required(newBridgeSources) },
      { ...theBridge, Sources: [bridgeSource] },
      { status: 202 },
    ),
    UpdateBridgeSource: put(
      '/v1/bridges/{bridgeTyx}/sources/{sourceName}',
      {
        ...ofBridge,
        SourceName: label,
        FlowSource: { FlowTyx: string, FlowVpcInterfaceAttachment: vpcInterfaceAttachment, Name: string },
        NetworkSource: { MulticastIp: string, Name: string, NetworkName: string, Port: integer, Protocol: string },
      },
      { ...theBridge, Source: bridgeSource },
      { status: 202 },
    ),
    RemoveBridgeSource: del(
      '/v1/bridges/{bridgeTyx}/sources/{sourceName}',
      { ...ofBridge, SourceName: label },
      { ...theBridge, SourceName: string },
      { status: 202 },
    ),

    // Gateways and their instances
    CreateGateway: post(
      '/v1/gateways',
      { EgressCidrBlocks: required(egressCidrBlocks), Name: required, Networks: required(networks) },
      { Gateway: gateway },
      { status: 201 },
    ),
    DescribeGateway: get('/v1/gateways/{gatewayTyx}', { GatewayTyx: label }, { Gateway: gateway }),
    DeleteGateway: del('/v1/gateways/{gatewayTyx}', { GatewayTyx: label }, { GatewayTyx: string }),
    ListGateways: get('/v1/gateways', { ...page }, { Gateways: [partly({ GatewayTyx: string, Name: string })], NextToken: string }),
    DescribeGatewayInstance: get(
      '/v1/gateway-instances/{gatewayInstanceTyx}',
      { GatewayInstanceTyx: label },
      {
        GatewayInstance: {
          BridgePlacement: required,
          ConnectionStatus: required,
          GatewayInstanceTyx: required,
          GatewayTyx: required,
          InstanceId: required,
          InstanceMessages: messages,
          InstanceState: required,
          RunningBridgeCount: required(integer),
        },
      },
    ),
    UpdateGatewayInstance: put(
      '/v1/gateway-instances/{gatewayInstanceTyx}',
      { GatewayInstanceTyx: label, BridgePlacement: string },
      { BridgePlacement: string, GatewayInstanceTyx: string },
    ),
    DeregisterGatewayInstance: del(
      '/v1/gateway-instances/{gatewayInstanceTyx}',
      { GatewayInstanceTyx: label, Force: query(boolean) },
      { GatewayInstanceTyx: string, InstanceState: string },
      { status: 202 },
    ),
    ListGatewayInstances: get(
      '/v1/gateway-instances',
      { FilterTyx: query, ...page },
      { Instances: [partly({ GatewayInstanceTyx: string, GatewayTyx: string, InstanceId: string })], NextToken: string },
    ),

    // Offerings of bandwidth, and their reservations
    DescribeOffering: get('/v1/offerings/{offeringTyx}', { OfferingTyx: label }, { Offering: offering }),
    ListOfferings: get('/v1/offerings', { ...page }, { NextToken: string, Offerings: [offering] }),
    PurchaseOffering: post(
      '/v1/offerings/{offeringTyx}',
      { OfferingTyx: label, ReservationName: required, Start: required },
      { Reservation: reservation },
      { status: 201 },
    ),
    DescribeReservation: get('/v1/reservations/{reservationTyx}', { ReservationTyx: label }, { Reservation: reservation }),
    ListReservations: get('/v1/reservations', { ...page }, { NextToken: string, Reservations: [reservation] }),

    // Tags
    ...tagging('ResourceTyx', map(), { path: '/tags/{resourceTyx}', tag: { status: 204 }, silent: true }),
  },
);

/**
 * Each operation here is a GET whose input spreads `page`. The values follow the outputs and not
 * the operation names: `ListGatewayInstances` returns its items in `Instances`. A new list needs
 * an entry here as well as in the model.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListBridges: 'Bridges',
    ListEntitlements: 'Entitlements',
    ListFlows: 'Flows',
    ListGatewayInstances: 'Instances',
    ListGateways: 'Gateways',
    ListOfferings: 'Offerings',
    ListReservations: 'Reservations',
  },
);

/**
 * Spread into each waiter before its description. With the delay in seconds, as is usual for
 * waiters, 40 tries that are 3 apart cover about 2 minutes.
 */
const polling = { delay: 3, maxAttempts: 40 };
/**
 * Follows the answer of `DescribeFlow`, where the status is inside `Flow`. The path would not fit
 * the short answers of starting or stopping, which have it at the top.
 */
const statusPath = 'Flow.Status';
/**
 * Rules that apply whatever state is awaited. A 500 or 503 says nothing about the flow, so polling
 * goes on; the status `ERROR` ends the wait at once instead of using up the remaining tries.
 */
const troubles = [retry.status(500), retry.status(503), failure.path(statusPath, 'ERROR')];

/**
 * Each waiter lists the state that ends it and the passing states on the way there. For a deletion
 * the end is a 404, because the flow can then no longer be described: `DeleteFlow` is accepted,
 * polls see `DELETING` and go on, and the 404 counts as success. A waiter does not start the
 * change itself. `FlowStandby` has a rule for `STOPPING` but none for `ACTIVE`, so `StopFlow`
 * should be called before it.
 */
export const waiters = {
  FlowActive: waiter(
    'DescribeFlow',
    { ...polling, description: 'Wait until a flow is active.' },
    success.path(statusPath, 'ACTIVE'),
    retry.path(statusPath, 'STARTING', 'UPDATING'),
    ...troubles,
  ),
  FlowStandby: waiter(
    'DescribeFlow',
    { ...polling, description: 'Wait until a flow is in standby mode.' },
    success.path(statusPath, 'STANDBY'),
    retry.path(statusPath, 'STOPPING'),
    ...troubles,
  ),
  FlowDeleted: waiter(
    'DescribeFlow',
    { ...polling, description: 'Wait until a flow is deleted.' },
    success.status(404),
    retry.path(statusPath, 'DELETING'),
    ...troubles,
  ),
};
