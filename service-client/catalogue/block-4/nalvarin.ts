/*
 * Describes a REST service for maps, places, routes, geofences, trackers and API keys. Operations
 * are grouped by host: those that manage a resource sit under a prefix beginning with cp, and
 * those that use it sit under the plain one, while keys and tags have just a managing group. Each
 * resource has a name constant and a path constant that belong together, because the placeholder
 * in the path takes its value from the label of the same name. Shared shapes are spread or nested,
 * so one edit can change several groups.
 */
import {
  blob,
  boolean,
  del,
  deprecated,
  double,
  flagged,
  float,
  get,
  header,
  idempotent,
  integer,
  isoTime,
  label,
  lowerFirst,
  map,
  paging,
  patch,
  payload,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  tagging,
} from '../../definition/notation.ts';

/**
 * Made once and reused for the time members of requests and results, so they agree on one format.
 */
const time = isoTime();
/**
 * Goes into requests only; each paged result declares its own NextToken.
 */
const page = { NextToken: string, MaxResults: integer };
/**
 * Makes the mark that flagged gives to a whole group. For example, at('cp.maps.') returns {
 * endpoint: { hostPrefix: 'cp.maps.' } }. The argument is used unchanged, so the closing dot must
 * be part of it.
 */
const at = (hostPrefix: string) => ({ endpoint: { hostPrefix } });
/**
 * The key travels in the query string even for a POST such as CalculateRoute, and is marked
 * secret. The map, place and route groups under the plain prefixes accept it; the geofencing and
 * tracking groups don't.
 */
const apiKey = { Key: query(secret) };

/**
 * Request side of the plan, for creating and updating maps, place indexes and route calculators.
 * The result side is a separate constant because its deprecation text differs.
 */
const wantedPlan = { PricingPlan: deprecated(string, 'Deprecated. If included, the only allowed value is RequestBasedUsage.') };
/**
 * Geofence collections and trackers also take a data source. The spread copies wantedPlan while
 * the module loads, so this must stand below it.
 */
const wantedPlanSource = { ...wantedPlan, PricingPlanDataSource: deprecated(string, 'Deprecated. No longer allowed.') };
/**
 * Spread into the describe results and into each entry of the list results.
 */
const plan = { PricingPlan: deprecated(string, 'Deprecated. Always returns RequestBasedUsage.') };
/**
 * Result side for geofence collections and trackers, built on plan and therefore declared after
 * it.
 */
const planSource = { ...plan, PricingPlanDataSource: deprecated(string, 'Deprecated. Unused.') };

/**
 * A position is a list of numbers, and the secret mark wraps the list as a whole. As positions and
 * rings nest this constant, the mark goes with it into routes and polygons.
 */
const position = secret([double]);
/**
 * A run of points, used for the waypoints of a route and for the line of a leg. With points [1, 2]
 * and [3, 4] the value is [[1, 2], [3, 4]].
 */
const positions = [position];
/**
 * One level deeper than positions, as a polygon is a list of rings and each ring a list of points.
 * A polygon with a single ring still needs the outer list: [[[1, 2], [3, 4], [5, 6], [1, 2]]].
 */
const rings = [positions];

/**
 * Needed by each operation whose path contains {MapName}. CreateMap declares MapName as a plain
 * string instead, since its path has no placeholder to fill.
 */
const mapName = { MapName: label };
/**
 * The braces are literal text for the notation to fill, not a template expression. Longer paths
 * build on it: with `${mapPath}/tiles/{Z}/{X}/{Y}` only the part after the dollar sign is replaced
 * here, and {Z}, {X} and {Y} remain placeholders.
 */
const mapPath = '/maps/v0/maps/{MapName}';
/**
 * Used for creating and describing a map. UpdateMap writes its own shape without Style, so an
 * update offers no way to change the style.
 */
const mapConfiguration = { Style: required, PoliticalView: string, CustomLayers: [string] };
/**
 * Result of the four operations that fetch glyphs, sprites, the style descriptor and tiles. The
 * body is the raw data, so the content type and cache rule have to come from headers.
 */
const mapData = { Blob: payload(blob), ContentType: header('Content-Type'), CacheControl: header('Cache-Control') };

/**
 * Spread into the requests for one index, both for managing it and for searching in it.
 */
const indexName = { IndexName: label };
/**
 * Base of the place lookup and the three searches as well. Listing uses a path of its own that
 * ends in list-indexes, so it can't be built from this.
 */
const indexPath = '/places/v0/indexes/{IndexName}';

/**
 * CalculateRoute and CalculateRouteMatrix need this label too, because both paths start with
 * calculatorPath.
 */
const calculatorName = { CalculatorName: label };
/**
 * Renaming the placeholder means renaming the label in calculatorName as well, or the path would
 * have no member to take its value from.
 */
const calculatorPath = '/routes/v0/calculators/{CalculatorName}';
/**
 * CarModeOptions is exactly this shape, while TruckModeOptions spreads it and adds Dimensions and
 * Weight. A member added here is offered for both.
 */
const avoided = { AvoidFerries: boolean, AvoidTolls: boolean };

/**
 * Used by the operations on a whole collection, including the batch ones, whose paths hold no
 * geofence name.
 */
const collectionName = { CollectionName: label };
/**
 * Common start of the geofence paths. The batch operations add endings such as put-geofences,
 * whereas a single geofence lies under geofences/{GeofenceId}.
 */
const collectionPath = '/geofencing/v0/collections/{CollectionName}';
/**
 * Holds both labels of the path to a single geofence. PutGeofence and GetGeofence share that path
 * and differ by HTTP method.
 */
const geofenceId = { CollectionName: label, GeofenceId: label };
/**
 * Three ways to give one area, none marked as required. Each form is secret: the polygon through
 * position, the circle as a whole so that its radius is covered too, and the encoded form
 * directly. PutGeofence sends this shape and GetGeofence returns it.
 */
const geometry = {
  Polygon: rings,
  Circle: secret({ Center: required(position), Radius: required(double) }),
  /** The geometry in the Geobuf encoding. */
  Geobuf: secret(blob),
};
/**
 * Written by PutGeofence and returned by GetGeofence and in each event of ForecastGeofenceEvents,
 * with the secret mark in all three places.
 */
const geofenceProperties = secret(map());
/**
 * Answer of PutGeofence and entry type of Successes in BatchPutGeofence. GetGeofence spreads it
 * and adds the geometry and the properties, which the two writing operations don't send back.
 */
const storedGeofence = { GeofenceId: string, CreateTime: time, UpdateTime: time };

/**
 * Also needed by the consumer and device operations, which spread it and add labels of their own,
 * such as DeviceId.
 */
const trackerName = { TrackerName: label };
/**
 * Shared by the managing group and the tracking group. The path is the same in both, and only the
 * host prefix of the group differs.
 */
const trackerPath = '/tracking/v0/trackers/{TrackerName}';
/**
 * Horizontal is required wherever an accuracy is given, though the shapes that nest it leave the
 * accuracy itself optional.
 */
const accuracy = { Horizontal: required(double) };
/**
 * One stored reading, returned alone by GetDevicePosition and in lists by three other operations.
 * SampleTime is required and ReceivedTime isn't. VerifyDevicePosition declares its own
 * DeviceState, which also takes network signals and marks none of its direct members as required.
 */
const devicePosition = {
  DeviceId: required,
  SampleTime: required(time),
  ReceivedTime: time,
  Position: required(position),
  Accuracy: accuracy,
  PositionProperties: secret(map()),
};

/**
 * Nested in the three failure shapes below. CalculateRouteMatrix writes its own Error because
 * there Code is required.
 */
const batchError = { Code: string, Message: string };
/**
 * For batches keyed by geofence. The member is called Errors in all three failure shapes, so a
 * result can spread just one of them: a second would replace the first.
 */
const failedGeofences = { Errors: [{ GeofenceId: string, Error: batchError }] };
/**
 * For batches that read or delete by device, where DeviceId is enough to tell which entry failed.
 */
const failedDevices = { Errors: [{ DeviceId: string, Error: batchError }] };
/**
 * Adds SampleTime for the batches that handle position readings, so that an error can be matched
 * to one reading and not just to a device. A batch with readings of one device at 10:00 and 10:05
 * needs that to tell them apart.
 */
const failedSamples = { Errors: [{ DeviceId: string, SampleTime: time, Error: batchError }] };

/**
 * Names a key resource in a path. It isn't the Key of apiKey, which is the secret value that
 * CreateKey and DescribeKey return.
 */
const keyName = { KeyName: label };
/**
 * Describing, updating and deleting a key share this path and differ by HTTP method.
 */
const keyPath = '/metadata/v0/keys/{KeyName}';
/**
 * The same shape is sent on create and update and returned by DescribeKey. A restriction needs
 * actions and resources; referers may be left out.
 */
const restrictions = { AllowActions: required([string]), AllowResources: required([string]), AllowReferers: [string] };

/** Maps, places and routes, and where devices are. */
export const model = service(
  {
    apiVersion: '2020-11-19',
    endpointPrefix: 'whereabouts',
    signingName: 'whereabouts',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    serviceId: 'Nalvarin',
    serviceFullName: 'Quellon Nalvarin',
    uid: 'nalvarin-2020-11-19',
    status: 200,
    wire: { querystring: lowerFirst },
    inPart: true,
  },
  {
    // Maps
    ...flagged(at('cp.maps.'), {
      CreateMap: post(
        '/maps/v0/maps',
        { MapName: string, Configuration: mapConfiguration, ...wantedPlan },
        { MapName: string },
        idempotent,
      ),
      DescribeMap: get(mapPath, { ...mapName }, { MapName: string, Configuration: mapConfiguration, ...plan }),
      UpdateMap: patch(
        mapPath,
        { ...mapName, ConfigurationUpdate: { PoliticalView: string, CustomLayers: [string] }, ...wantedPlan },
        { MapName: string },
        idempotent,
      ),
      DeleteMap: del(mapPath, { ...mapName }, {}, idempotent),
      ListMaps: post('/maps/v0/list-maps', { ...page }, { Entries: [{ MapName: string, ...plan }], NextToken: string }),
    }),
    ...flagged(at('maps.'), {
      GetMapGlyphs: get(
        `${mapPath}/glyphs/{FontStack}/{FontUnicodeRange}`,
        { ...mapName, FontStack: label, FontUnicodeRange: label, ...apiKey },
        mapData,
      ),
      GetMapSprites: get(`${mapPath}/sprites/{FileName}`, { ...mapName, FileName: label, ...apiKey }, mapData),
      GetMapStyleDescriptor: get(`${mapPath}/style-descriptor`, { ...mapName, ...apiKey }, mapData),
      GetMapTile: get(`${mapPath}/tiles/{Z}/{X}/{Y}`, { ...mapName, Z: label, X: label, Y: label, ...apiKey }, mapData),
    }),

    // Places
    ...flagged(at('cp.places.'), {
      CreatePlaceIndex: post(
        '/places/v0/indexes',
        { IndexName: string, DataSource: required, DataSourceConfiguration: { IntendedUse: string }, ...wantedPlan },
        { IndexName: string },
        idempotent,
      ),
      DescribePlaceIndex: get(indexPath, { ...indexName }, { IndexName: string, ...plan }),
      UpdatePlaceIndex: patch(indexPath, { ...indexName, ...wantedPlan }, { IndexName: string }, idempotent),
      DeletePlaceIndex: del(indexPath, { ...indexName }, {}, idempotent),
      ListPlaceIndexes: post('/places/v0/list-indexes', { ...page }, { Entries: [{ IndexName: string, ...plan }], NextToken: string }),
    }),
    ...flagged(at('places.'), {
      GetPlace: get(`${indexPath}/places/{PlaceId}`, { ...indexName, PlaceId: label, Language: query, ...apiKey }, {}),
      SearchPlaceIndexForPosition: post(`${indexPath}/search/position`, { ...indexName, Language: string, ...apiKey }, {}),
      SearchPlaceIndexForSuggestions: post(
        `${indexPath}/search/suggestions`,
        { ...indexName, Text: secret, Language: string, ...apiKey },
        {},
      ),
      SearchPlaceIndexForText: post(`${indexPath}/search/text`, { ...indexName, Text: secret, Language: string, ...apiKey }, {}),
    }),

    // Routes
    ...flagged(at('cp.routes.'), {
      CreateRouteCalculator: post(
        '/routes/v0/calculators',
        { CalculatorName: string, ...wantedPlan },
        { CalculatorName: string },
        idempotent,
      ),
      DescribeRouteCalculator: get(calculatorPath, { ...calculatorName }, { CalculatorName: string, ...plan }),
      UpdateRouteCalculator: patch(calculatorPath, { ...calculatorName, ...wantedPlan }, { CalculatorName: string }, idempotent),
      DeleteRouteCalculator: del(calculatorPath, { ...calculatorName }, {}, idempotent),
      ListRouteCalculators: post(
        '/routes/v0/list-calculators',
        { ...page },
        { Entries: [{ CalculatorName: string, ...plan }], NextToken: string },
      ),
    }),
    ...flagged(at('routes.'), {
      CalculateRoute: post(
        `${calculatorPath}/calculate/route`,
        {
          ...calculatorName,
          DeparturePosition: required(position),
          DestinationPosition: required(position),
          WaypointPositions: positions,
          TravelMode: string,
          DepartureTime: time,
          DepartNow: boolean,
          DistanceUnit: string,
          IncludeLegGeometry: boolean,
          CarModeOptions: avoided,
          TruckModeOptions: {
            ...avoided,
            Dimensions: { Length: double, Height: double, Width: double, Unit: string },
            Weight: { Total: double, Unit: string },
          },
          ArrivalTime: time,
          OptimizeFor: string,
          ...apiKey,
        },
        {
          Legs: [
            {
              StartPosition: position,
              EndPosition: position,
              Distance: double,
              DurationSeconds: double,
              Geometry: { LineString: positions },
              Steps: [{ GeometryOffset: integer }],
            },
          ],
          Summary: { RouteBBox: secret([double]), DataSource: string, Distance: double, DurationSeconds: double, DistanceUnit: string },
        },
      ),
      CalculateRouteMatrix: post(
        `${calculatorPath}/calculate/route-matrix`,
        { ...calculatorName, ...apiKey },
        {
          RouteMatrix: [[{ Distance: double, DurationSeconds: double, Error: { Code: required, Message: string } }]],
          Summary: { DataSource: string, RouteCount: integer, ErrorCount: integer, DistanceUnit: string },
        },
      ),
    }),

    // Geofences
    ...flagged(at('cp.geofencing.'), {
      CreateGeofenceCollection: post(
        '/geofencing/v0/collections',
        { CollectionName: string, JovascKeyId: string, ...wantedPlanSource },
        { CollectionName: string },
        idempotent,
      ),
      DescribeGeofenceCollection: get(collectionPath, { ...collectionName }, { CollectionName: string, ...planSource }),
      UpdateGeofenceCollection: patch(collectionPath, { ...collectionName, ...wantedPlanSource }, { CollectionName: string }, idempotent),
      DeleteGeofenceCollection: del(collectionPath, { ...collectionName }, {}, idempotent),
      ListGeofenceCollections: post(
        '/geofencing/v0/list-collections',
        { ...page },
        { Entries: [{ CollectionName: string, ...planSource }], NextToken: string },
      ),
    }),
    ...flagged(at('geofencing.'), {
      PutGeofence: put(
        `${collectionPath}/geofences/{GeofenceId}`,
        { ...geofenceId, Geometry: geometry, GeofenceProperties: geofenceProperties },
        storedGeofence,
      ),
      GetGeofence: get(
        `${collectionPath}/geofences/{GeofenceId}`,
        { ...geofenceId },
        { ...storedGeofence, Geometry: geometry, GeofenceProperties: geofenceProperties },
      ),
      ListGeofences: post(
        `${collectionPath}/list-geofences`,
        { ...collectionName, ...page },
        { Entries: [{ GeofenceId: string }], NextToken: string },
      ),
      BatchPutGeofence: post(`${collectionPath}/put-geofences`, { ...collectionName }, { Successes: [storedGeofence], ...failedGeofences }),
      BatchDeleteGeofence: post(`${collectionPath}/delete-geofences`, { ...collectionName }, { ...failedGeofences }),
      BatchEvaluateGeofences: post(`${collectionPath}/positions`, { ...collectionName }, { ...failedSamples }),
      ForecastGeofenceEvents: post(
        `${collectionPath}/forecast-geofence-events`,
        {
          ...collectionName,
          DeviceState: { Position: position, Speed: double },
          TimeHorizonMinutes: double,
          DistanceUnit: string,
          SpeedUnit: string,
          ...page,
        },
        {
          ForecastedEvents: [
            {
              EventId: string,
              GeofenceId: string,
              IsDeviceInGeofence: boolean,
              NearestDistance: double,
              EventType: string,
              ForecastedBreachTime: time,
              GeofenceProperties: geofenceProperties,
            },
          ],
          NextToken: string,
          DistanceUnit: string,
          SpeedUnit: string,
        },
      ),
    }),

    // Trackers, and the positions of their devices
    ...flagged(at('cp.tracking.'), {
      CreateTracker: post(
        '/tracking/v0/trackers',
        {
          TrackerName: string,
          JovascKeyId: string,
          PositionFiltering: string,
          SolwickEnabled: boolean,
          JovascKeyEnableGeospatialQueries: boolean,
          ...wantedPlanSource,
        },
        { TrackerName: string },
        idempotent,
      ),
      DescribeTracker: get(trackerPath, { ...trackerName }, { TrackerName: string, ...planSource }),
      UpdateTracker: patch(trackerPath, { ...trackerName, ...wantedPlanSource }, { TrackerName: string }, idempotent),
      DeleteTracker: del(trackerPath, { ...trackerName }, {}, idempotent),
      ListTrackers: post(
        '/tracking/v0/list-trackers',
        { ...page },
        { Entries: [{ TrackerName: string, ...planSource }], NextToken: string },
      ),
      AssociateTrackerConsumer: post(`${trackerPath}/consumers`, { ...trackerName, ConsumerTyx: string }, {}),
      DisassociateTrackerConsumer: del(`${trackerPath}/consumers/{ConsumerTyx}`, { ...trackerName, ConsumerTyx: label }, {}),
      ListTrackerConsumers: post(
        `${trackerPath}/list-consumers`,
        { ...trackerName, ...page },
        { ConsumerTyxs: [string], NextToken: string },
      ),
    }),
    ...flagged(at('tracking.'), {
      BatchUpdateDevicePosition: post(`${trackerPath}/positions`, { ...trackerName }, { ...failedSamples }),
      BatchGetDevicePosition: post(
        `${trackerPath}/get-positions`,
        { ...trackerName },
        { DevicePositions: [devicePosition], ...failedDevices },
      ),
      BatchDeleteDevicePositionHistory: post(`${trackerPath}/delete-positions`, { ...trackerName }, { ...failedDevices }),
      GetDevicePosition: get(`${trackerPath}/devices/{DeviceId}/positions/latest`, { ...trackerName, DeviceId: label }, devicePosition),
      GetDevicePositionHistory: post(
        `${trackerPath}/devices/{DeviceId}/list-positions`,
        { ...trackerName, DeviceId: label, StartTimeInclusive: time, EndTimeExclusive: time, ...page },
        { DevicePositions: [devicePosition], NextToken: string },
      ),
      ListDevicePositions: post(
        `${trackerPath}/list-positions`,
        { ...trackerName, FilterGeometry: { Polygon: rings }, ...page },
        { Entries: [devicePosition], NextToken: string },
      ),
      VerifyDevicePosition: post(
        `${trackerPath}/positions/verify`,
        {
          ...trackerName,
          DeviceState: {
            DeviceId: string,
            SampleTime: time,
            Position: position,
            Accuracy: accuracy,
            Ipv4Address: string,
            WiFiAccessPoints: [{ MacAddress: string, Rss: integer }],
            CellSignals: {
              LteCellDetails: [
                {
                  CellId: integer,
                  Mcc: integer,
                  Mnc: integer,
                  LocalId: { Earfcn: integer, Pci: integer },
                  NetworkMeasurements: [{ Earfcn: integer, CellId: integer, Pci: integer, Rsrp: integer, Rsrq: float }],
                  TimingAdvance: integer,
                  NrCapable: boolean,
                  Rsrp: integer,
                  Rsrq: float,
                  Tac: integer,
                },
              ],
            },
          },
        },
        {
          InferredState: { Position: position, Accuracy: accuracy, DeviationDistance: double, ProxyDetected: required(boolean) },
          DeviceId: string,
          SampleTime: time,
          ReceivedTime: time,
          DistanceUnit: string,
        },
      ),
    }),

    // API keys and tags
    ...flagged(at('cp.metadata.'), {
      CreateKey: post(
        '/metadata/v0/keys',
        { KeyName: string, Restrictions: restrictions, ExpireTime: time, NoExpiry: boolean },
        { Key: secret, KeyName: string },
        idempotent,
      ),
      DescribeKey: get(keyPath, { ...keyName }, { Key: secret, KeyName: string, Restrictions: restrictions }),
      UpdateKey: patch(
        keyPath,
        { ...keyName, Restrictions: restrictions, ExpireTime: time, NoExpiry: boolean, ForceUpdate: boolean },
        { KeyName: string },
        idempotent,
      ),
      DeleteKey: del(keyPath, { ...keyName, ForceDelete: query(boolean) }, {}, idempotent),
      ListKeys: post('/metadata/v0/list-keys', { KeyStatus: string, ...page }, { Entries: [{ KeyName: string }], NextToken: string }),
      ...tagging('ResourceTyx', map(), { path: '/tags/{ResourceTyx}', untag: idempotent }),
    }),
  },
);

/**
 * Each value must match the list member of that operation's result, mostly Entries.
 * BatchGetDevicePosition also returns DevicePositions but takes no page, so it has no place here.
 * A new list operation needs both the spread of page in its request and a line in this table.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ForecastGeofenceEvents: 'ForecastedEvents',
    GetDevicePositionHistory: 'DevicePositions',
    ListDevicePositions: 'Entries',
    ListGeofenceCollections: 'Entries',
    ListGeofences: 'Entries',
    ListKeys: 'Entries',
    ListMaps: 'Entries',
    ListPlaceIndexes: 'Entries',
    ListRouteCalculators: 'Entries',
    ListTrackerConsumers: 'ConsumerTyxs',
    ListTrackers: 'Entries',
  },
);
