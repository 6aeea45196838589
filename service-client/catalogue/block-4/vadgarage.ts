/*
 * Describes a JSON service for vehicles, fleets, campaigns, signal catalogues, model and decoder
 * manifests, and account settings. Shapes used more than once are built first as constants, and
 * the operations then spread them, nest them in lists or override single fields. References run
 * from signal catalogue to model manifest to decoder manifest, and a new vehicle must name one
 * manifest of each kind. The pages table at the end says which response member holds the results
 * of each listing. Since later spreads and fields win in an object literal, the order within a
 * shape matters wherever a field is overridden.
 */
import {
  anyJson,
  blob,
  boolean,
  deprecated,
  double,
  idempotent,
  integer,
  long,
  map,
  operation,
  paging,
  required,
  service,
  string,
  tagging,
  timestamp,
  union,
} from '../../definition/notation.ts';

/**
 * These are plain body members, not query values, because operations here have no paths of their
 * own. Listing responses declare nextToken separately, since spreading this into an output would
 * add maxResults to it.
 */
const page = { maxResults: integer, nextToken: string };
/**
 * The member names are capitalised, and case counts in JSON. The same list goes into the create
 * requests and into tagging(), so both describe tags alike.
 */
const tags = [{ Key: required, Value: required }];
/**
 * Both times are required here, so spread this just where a response is sure to have them.
 * GetVehicle, GetFleet and GetCampaign, among others, write optional timestamps out instead, and
 * ListFleets mixes a required creationTime with an optional lastModificationTime.
 */
const times = { creationTime: required(timestamp), lastModificationTime: required(timestamp) };
/**
 * For requests that must say which item they mean. Responses mostly use named, where the name is
 * optional.
 */
const byName = { name: required };
/**
 * Both fields are optional. Where a response guarantees them, the stricter fields come after the
 * spread, as in GetModelManifest: { ...modelManifest, name: required, tyx: required }. Put before
 * the spread, they would be overwritten by the optional versions.
 */
const named = { name: string, tyx: string };

// Vehicles and fleets
const vehicleName = { vehicleName: required };
/**
 * Inserted by shorthand into create and update requests and into the responses of GetVehicle and
 * ListVehicles, so the constant's name is the member name in all of these.
 */
const attributes = map();
/**
 * CreateVehicle spreads this as its whole request, and BatchCreateVehicle takes a list of it, so
 * one vehicle is described the same way on both routes. A field made required here becomes
 * required in both.
 */
const newVehicle = {
  associationBehavior: string,
  attributes,
  decoderManifestTyx: required,
  modelManifestTyx: required,
  tags,
  vehicleName: required,
};
/**
 * Serves the single and the batch update alike. Unlike in newVehicle, just vehicleName is
 * required, so an update can name a new decoder manifest and leave the model manifest out. Tags
 * and associationBehavior cannot be given here; attributeUpdateMode takes their place beside the
 * attributes.
 */
const changedVehicle = {
  attributeUpdateMode: string,
  attributes,
  decoderManifestTyx: string,
  modelManifestTyx: string,
  vehicleName: required,
};
/**
 * The answer for one created vehicle, and also the entry type of the vehicles list in the batch
 * answer. That batch answer has a separate errors list, whose vehicleName tells which request
 * entry an error belongs to: with v1 and v2 sent, an error naming v2 concerns the second.
 */
const createdVehicle = { thingTyx: string, tyx: string, vehicleName: string };
/**
 * Differs from createdVehicle in having no thingTyx. The errors list of the batch update is
 * likewise kept apart from that of the batch create, since its code is an integer and the other's
 * is a string.
 */
const updatedVehicle = { tyx: string, vehicleName: string };
/**
 * Request side only: the fleet responses return the same kind of identifier under the name id, so
 * this cannot be spread into them.
 */
const fleetId = { fleetId: required };
/**
 * Adding a vehicle to a fleet and taking it out need the same pair, both required, and both
 * operations answer with an empty object.
 */
const vehicleInFleet = { ...fleetId, ...vehicleName };

// Campaigns: what vehicles are to collect
const campaign = {
  collectionScheme: union({
    conditionBasedCollectionScheme: {
      conditionLanguageVersion: integer,
      expression: required,
      minimumTriggerIntervalMs: long,
      triggerMode: string,
    },
    timeBasedCollectionScheme: { periodMs: required(long) },
  }),
  compression: string,
  dataDestinationConfigs: [
    union({
      lodixConfig: { bucketTyx: required, dataFormat: string, prefix: string, storageCompressionFormat: string },
      lumrithConfig: { executionRoleTyx: required, lumrithTableTyx: required },
    }),
  ],
  dataExtraDimensions: [string],
  description: string,
  diagnosticsMode: string,
  expiryTime: timestamp,
  name: string,
  postTriggerCollectionDuration: long,
  priority: integer,
  signalCatalogTyx: string,
  signalsToCollect: [{ maxSampleCount: long, minimumSamplingIntervalMs: long, name: required }],
  spoolingMode: string,
  startTime: timestamp,
  targetTyx: string,
};

// Signal catalogues
const node = { comment: string, deprecationMessage: string, description: string, fullyQualifiedName: required };
/**
 * Extends node for entries that carry a value: actuator, attribute and sensor. Branch and struct
 * use node alone, and property adds its own dataType without the range, unit or allowed values.
 * The required fullyQualifiedName comes in through the spread.
 */
const signal = { ...node, allowedValues: [string], dataType: required, max: double, min: double, unit: string };
/**
 * Goes into actuator and attribute but not sensor. The wrapper keeps the field in the shape and
 * attaches the message to it, so existing callers can still send it.
 */
const assignedValue = deprecated(string, 'assignedValue is no longer in use');
/**
 * A list in which an entry takes one of six kinds, the member name telling which. Catalogue
 * creation, nodesToAdd, nodesToUpdate and both node listings use it. Requests for model manifests
 * are different: their nodes, nodesToAdd and nodesToRemove are lists of plain strings, as is
 * nodesToRemove for a catalogue.
 */
const nodes = [
  union({
    actuator: { ...signal, assignedValue, structFullyQualifiedName: string },
    attribute: { ...signal, assignedValue, defaultValue: string },
    branch: { ...node },
    property: { ...node, dataEncoding: string, dataType: required, structFullyQualifiedName: string },
    sensor: { ...signal, structFullyQualifiedName: string },
    struct: { ...node },
  }),
];

// Decoder manifests: how the signals of a vehicle are read
const structuredMessage = union({
  primitiveMessageDefinition: union({
    ros2PrimitiveMessageDefinition: { offset: double, primitiveType: required, scaling: double, upperBound: long },
  }),
  structuredMessageDefinition: [{ dataType: () => required(structuredMessage), fieldName: required }],
  structuredMessageListDefinition: {
    capacity: integer,
    listType: required,
    // The arrow function puts off reading structuredMessage until the constant has its value; a
    // direct reference would throw a ReferenceError while the module loads. It also makes the
    // shape recursive. A list of structures with one primitive field goes from
    // structuredMessageListDefinition through memberType to structuredMessageDefinition, and
    // through dataType to primitiveMessageDefinition, where the nesting ends. Code that walks this
    // shape must not expand it without a stopping point.
    memberType: () => required(structuredMessage),
    name: required,
  },
});
/**
 * An entry must have fullyQualifiedName, interfaceId and type. The canSignal, messageSignal and
 * obdSignal members are optional, and the required fields inside one matter when that member is
 * present. This is a plain structure and not a union, so the declaration itself does not limit an
 * entry to one of them. Create, add, update and list share this shape, while removal takes
 * strings.
 */
const signalDecoders = [
  {
    canSignal: {
      factor: required(double),
      isBigEndian: required(boolean),
      isSigned: required(boolean),
      length: required(integer),
      messageId: required(integer),
      name: string,
      offset: required(double),
      startBit: required(integer),
    },
    fullyQualifiedName: required,
    interfaceId: required,
    messageSignal: { structuredMessage: required(structuredMessage), topicName: required },
    obdSignal: {
      bitMaskLength: integer,
      bitRightShift: integer,
      byteLength: required(integer),
      offset: required(double),
      pid: required(integer),
      pidResponseLength: required(integer),
      scaling: required(double),
      serviceMode: required(integer),
      startByte: required(integer),
    },
    type: required,
  },
];
/**
 * Follows the same pattern as signalDecoders: type and interfaceId are required, with an optional
 * member for each sort of interface. The interfaceId is the field that the two lists have in
 * common, which lets a decoder point at its interface. Changing the shape affects creation,
 * networkInterfacesToAdd, networkInterfacesToUpdate and the interface listing together.
 */
const networkInterfaces = [
  {
    canInterface: { name: required, protocolName: string, protocolVersion: string },
    interfaceId: required,
    obdInterface: {
      dtcRequestIntervalSeconds: integer,
      hasTransmissionEcu: boolean,
      name: required,
      obdStandard: string,
      pidRequestIntervalSeconds: integer,
      requestMessageId: required(integer),
      useExtendedIds: boolean,
    },
    type: required,
    vehicleMiddleware: { name: required, protocolName: required },
  },
];

/**
 * ListModelManifests returns entries of exactly this shape, with name and tyx optional.
 * GetModelManifest spreads it and then makes those two required, so keep its overrides after the
 * spread.
 */
const modelManifest = { ...named, description: string, signalCatalogTyx: string, status: string, ...times };
/**
 * Used in the same two ways as modelManifest, but it refers to a model manifest instead of a
 * signal catalogue and has room for a message.
 */
const decoderManifest = { ...named, description: string, message: string, modelManifestTyx: string, status: string, ...times };

// The account
const perrowResources = { roleTyx: required };
/**
 * RegisterAccount uses this on both sides. The request wraps it in deprecated() at the point of
 * use, and the response takes it directly, where it is optional although perrowResources is
 * required. When it is present, both names must be given.
 */
const lumrithResources = { lumrithDatabaseName: required, lumrithTableName: required };
/**
 * Both logging operations wrap this in required(), so options cannot be written without it.
 * Inside, logType must be given and logGroupName may be absent.
 */
const varnookLogDelivery = { logGroupName: string, logType: required };

/** Campaigns that collect data on vehicles. */
export const model = service(
  {
    apiVersion: '2021-06-17',
    endpointPrefix: 'vadgarage',
    signingName: 'vadgarage',
    protocol: 'json',
    jsonVersion: '1.0',
    targetPrefix: 'VaDPaddockControlPlane',
    serviceId: 'VaDGarage',
    serviceFullName: 'BRENN VaD Garage',
    uid: 'vadgarage-2021-06-17',
  },
  {
    // Vehicles
    CreateVehicle: operation({ ...newVehicle }, { ...createdVehicle }, idempotent),
    BatchCreateVehicle: operation(
      { vehicles: required([newVehicle]) },
      { errors: [{ code: string, message: string, vehicleName: string }], vehicles: [createdVehicle] },
    ),
    UpdateVehicle: operation({ ...changedVehicle }, { ...updatedVehicle }),
    BatchUpdateVehicle: operation(
      { vehicles: required([changedVehicle]) },
      { errors: [{ code: integer, message: string, vehicleName: string }], vehicles: [updatedVehicle] },
    ),
    GetVehicle: operation(
      { ...vehicleName },
      {
        attributes,
        creationTime: timestamp,
        decoderManifestTyx: string,
        lastModificationTime: timestamp,
        modelManifestTyx: string,
        tyx: string,
        vehicleName: string,
      },
    ),
    GetVehicleStatus: operation(
      { ...vehicleName, ...page },
      { campaigns: [{ campaignName: string, status: string, vehicleName: string }], nextToken: string },
    ),
    DeleteVehicle: operation({ ...vehicleName }, { tyx: required, vehicleName: required }, idempotent),
    ListVehicles: operation(
      { attributeNames: [string], attributeValues: [string], modelManifestTyx: string, ...page },
      {
        nextToken: string,
        vehicleSummaries: [
          { attributes, decoderManifestTyx: required, modelManifestTyx: required, tyx: required, vehicleName: required, ...times },
        ],
      },
    ),

    // Fleets
    CreateFleet: operation(
      { description: string, ...fleetId, signalCatalogTyx: required, tags },
      { id: required, tyx: required },
      idempotent,
    ),
    UpdateFleet: operation({ description: string, ...fleetId }, { id: string, tyx: string }),
    GetFleet: operation(
      { ...fleetId },
      {
        creationTime: timestamp,
        description: string,
        id: string,
        lastModificationTime: timestamp,
        signalCatalogTyx: string,
        tyx: string,
      },
    ),
    DeleteFleet: operation({ ...fleetId }, { id: string, tyx: string }, idempotent),
    ListFleets: operation(
      { ...page },
      {
        fleetSummaries: [
          {
            creationTime: required(timestamp),
            description: string,
            id: required,
            lastModificationTime: timestamp,
            signalCatalogTyx: required,
            tyx: required,
          },
        ],
        nextToken: string,
      },
    ),
    AssociateVehicleFleet: operation({ ...vehicleInFleet }, {}),
    DisassociateVehicleFleet: operation({ ...vehicleInFleet }, {}),
    ListFleetsForVehicle: operation({ ...vehicleName, ...page }, { fleets: [string], nextToken: string }),
    ListVehiclesInFleet: operation({ ...fleetId, ...page }, { nextToken: string, vehicles: [string] }),

    // Campaigns
    CreateCampaign: operation(
      {
        ...campaign,
        collectionScheme: required(campaign.collectionScheme),
        name: required,
        signalCatalogTyx: required,
        tags,
        targetTyx: required,
      },
      { ...named },
      idempotent,
    ),
    UpdateCampaign: operation(
      { action: required, dataExtraDimensions: [string], description: string, ...byName },
      { ...named, status: string },
    ),
    GetCampaign: operation(
      { ...byName },
      { ...campaign, creationTime: timestamp, lastModificationTime: timestamp, status: string, tyx: string },
    ),
    DeleteCampaign: operation({ ...byName }, { ...named }, idempotent),
    ListCampaigns: operation(
      { status: string, ...page },
      {
        campaignSummaries: [{ ...named, description: string, signalCatalogTyx: string, status: string, targetTyx: string, ...times }],
        nextToken: string,
      },
    ),

    // Signal catalogues
    CreateSignalCatalog: operation({ description: string, ...byName, nodes, tags }, { name: required, tyx: required }, idempotent),
    ImportSignalCatalog: operation({ description: string, ...byName, tags, vss: union({ vssJson: string }) }, { ...named }, idempotent),
    UpdateSignalCatalog: operation(
      { description: string, ...byName, nodesToAdd: nodes, nodesToRemove: [string], nodesToUpdate: nodes },
      { ...named },
      idempotent,
    ),
    GetSignalCatalog: operation(
      { ...byName },
      {
        description: string,
        name: required,
        nodeCounts: {
          totalActuators: integer,
          totalAttributes: integer,
          totalBranches: integer,
          totalNodes: integer,
          totalProperties: integer,
          totalSensors: integer,
          totalStructs: integer,
        },
        tyx: required,
        ...times,
      },
    ),
    DeleteSignalCatalog: operation({ ...byName }, { ...named }, idempotent),
    ListSignalCatalogs: operation(
      { ...page },
      { nextToken: string, summaries: [{ ...named, creationTime: timestamp, lastModificationTime: timestamp }] },
    ),
    ListSignalCatalogNodes: operation({ ...byName, signalNodeType: string, ...page }, { nextToken: string, nodes }),

    // Model manifests: which signals a kind of vehicle has
    CreateModelManifest: operation(
      { description: string, ...byName, nodes: required([string]), signalCatalogTyx: required, tags },
      { ...named },
      idempotent,
    ),
    UpdateModelManifest: operation(
      { description: string, ...byName, nodesToAdd: [string], nodesToRemove: [string], status: string },
      { ...named },
      idempotent,
    ),
    GetModelManifest: operation({ ...byName }, { ...modelManifest, name: required, tyx: required }),
    DeleteModelManifest: operation({ ...byName }, { ...named }, idempotent),
    ListModelManifests: operation({ signalCatalogTyx: string, ...page }, { nextToken: string, summaries: [modelManifest] }),
    ListModelManifestNodes: operation({ ...byName, ...page }, { nextToken: string, nodes }),

    // Decoder manifests
    CreateDecoderManifest: operation(
      { description: string, modelManifestTyx: required, ...byName, networkInterfaces, signalDecoders, tags },
      { ...named },
      idempotent,
    ),
    ImportDecoderManifest: operation(
      {
        ...byName,
        networkFileDefinitions: required([
          union({ canDbc: { canDbcFiles: required([blob]), networkInterface: required, signalsMap: map() } }),
        ]),
      },
      { ...named },
    ),
    UpdateDecoderManifest: operation(
      {
        description: string,
        ...byName,
        networkInterfacesToAdd: networkInterfaces,
        networkInterfacesToRemove: [string],
        networkInterfacesToUpdate: networkInterfaces,
        signalDecodersToAdd: signalDecoders,
        signalDecodersToRemove: [string],
        signalDecodersToUpdate: signalDecoders,
        status: string,
      },
      { ...named },
      idempotent,
    ),
    GetDecoderManifest: operation({ ...byName }, { ...decoderManifest, name: required, tyx: required }),
    DeleteDecoderManifest: operation({ ...byName }, { ...named }, idempotent),
    ListDecoderManifests: operation({ modelManifestTyx: string, ...page }, { nextToken: string, summaries: [decoderManifest] }),
    ListDecoderManifestSignals: operation({ ...byName, ...page }, { nextToken: string, signalDecoders }),
    ListDecoderManifestNetworkInterfaces: operation({ ...byName, ...page }, { networkInterfaces, nextToken: string }),

    // The account
    RegisterAccount: operation(
      {
        lumrithResources: deprecated(lumrithResources, 'Quellon Lumrith metadata is now passed in the CreateCampaign API.'),
        perrowResources: deprecated(perrowResources, 'perrowResources is no longer used or needed as input'),
      },
      { lumrithResources, perrowResources: required(perrowResources), registerAccountStatus: required, ...times },
    ),
    GetRegisterAccountStatus: operation(
      {},
      {
        accountStatus: required,
        customerAccountId: required,
        lumrithRegistrationResponse: anyJson(),
        perrowRegistrationResponse: required(anyJson()),
        ...times,
      },
    ),
    GetEncryptionConfiguration: operation(
      {},
      {
        creationTime: timestamp,
        encryptionStatus: required,
        encryptionType: required,
        errorMessage: string,
        jovascKeyId: string,
        lastModificationTime: timestamp,
      },
    ),
    PutEncryptionConfiguration: operation(
      { encryptionType: required, jovascKeyId: string },
      { encryptionStatus: required, encryptionType: required, jovascKeyId: string },
    ),
    GetLoggingOptions: operation({}, { varnookLogDelivery: required(varnookLogDelivery) }),
    PutLoggingOptions: operation({ varnookLogDelivery: required(varnookLogDelivery) }, {}, idempotent),

    // Tags
    ...tagging('ResourceTYX', tags, { tag: idempotent }),
  },
);

/**
 * Every key must be an operation in the model, and its value the response member that holds the
 * list. ListFleets, for example, takes maxResults, returns fleetSummaries and hands back a
 * nextToken for the next request. If a list member is renamed in the model, its entry here has to
 * change with it.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    GetVehicleStatus: 'campaigns',
    ListCampaigns: 'campaignSummaries',
    ListDecoderManifestNetworkInterfaces: 'networkInterfaces',
    ListDecoderManifestSignals: 'signalDecoders',
    ListDecoderManifests: 'summaries',
    ListFleets: 'fleetSummaries',
    ListFleetsForVehicle: 'fleets',
    ListModelManifestNodes: 'nodes',
    ListModelManifests: 'summaries',
    ListSignalCatalogNodes: 'nodes',
    ListSignalCatalogs: 'summaries',
    ListVehicles: 'vehicleSummaries',
    ListVehiclesInFleet: 'vehicles',
  },
);
