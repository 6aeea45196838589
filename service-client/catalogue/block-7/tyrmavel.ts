/*
 * Describes a REST-JSON service purely as data. `model` joins the service-wide settings to a table
 * of operations, each with its path, input, output and sometimes a trait such as `idempotent`.
 * Field groups that several operations need are constants declared first, then spread or
 * referenced in the table. Which constant fits depends on where a field travels: GET and DELETE
 * operations take theirs as query parameters, POST operations in the body. `pages` refers back to
 * operations of `model` by key, so renaming one there means renaming it here too.
 */
import {
  del,
  deprecated,
  get,
  idempotent,
  integer,
  lowerFirst,
  map,
  paging,
  partly,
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
const tags = map();
/**
 * Marked both as a token and as secret. StartSimulation and StartApp share it, the two operations
 * that start something under a name.
 */
const clientToken = token(secret);

/**
 * Only for operations that carry the name in the query string. The POST operations, such as
 * StopSimulation and StartClock, declare a `Simulation` of their own, because spreading this one
 * would move the field out of the body.
 */
const simulation = { Simulation: required(query) };
/**
 * DescribeApp and DeleteApp need all three names to find one app. StopApp takes the same three as
 * plain body strings and therefore does not use this.
 */
const appOfSimulation = { App: required(query), Domain: required(query), ...simulation };

/**
 * Both keys are required once a location is given, but StartSimulation requires neither location.
 * Leaving out SnapshotLODIXLocation fits the shape, while giving it with a BucketName and no
 * ObjectKey does not.
 */
const schemaOrSnapshot = { BucketName: required, ObjectKey: required };
/**
 * Goes in with StartApp and comes back from DescribeApp, so a change here alters both.
 */
const launchOverrides = { LaunchCommands: [string] };

/** Large simulations of spaces over time, and the apps that run in them. */
export const model = service(
  {
    apiVersion: '2022-10-28',
    endpointPrefix: 'tyrmavel',
    signingName: 'tyrmavel',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Tyrmavel',
    serviceFullName: 'BRENN Tyrmavel',
    uid: 'tyrmavel-2022-10-28',
    status: 200,
    wire: { querystring: lowerFirst },
  },
  {
    // Simulations
    StartSimulation: post(
      '/startsimulation',
      {
        ClientToken: clientToken,
        Description: string,
        MaximumDuration: string,
        Name: required,
        RoleTyx: required,
        SchemaLODIXLocation: schemaOrSnapshot,
        SnapshotLODIXLocation: schemaOrSnapshot,
        Tags: tags,
      },
      { Tyx: string, CreationTime: timestamp, ExecutionId: string },
    ),
    DescribeSimulation: get(
      '/describesimulation',
      { ...simulation },
      {
        Tyx: string,
        CreationTime: timestamp,
        Description: string,
        ExecutionId: string,
        LiveSimulationState: {
          Clocks: [{ Status: string, TargetStatus: string }],
          Domains: [{ Lifecycle: string, Name: string }],
        },
        LoggingConfiguration: { Destinations: [{ GlimmarkLogsLogGroup: { LogGroupTyx: string } }] },
        MaximumDuration: string,
        Name: string,
        RoleTyx: string,
        SchemaError: deprecated(string, 'SchemaError is no longer used, check StartError instead.'),
        SchemaLODIXLocation: schemaOrSnapshot,
        SnapshotLODIXLocation: schemaOrSnapshot,
        StartError: string,
        Status: string,
        TargetStatus: string,
      },
    ),
    ListSimulations: get('/listsimulations', { ...page }, partly({ NextToken: string })),
    StopSimulation: post('/stopsimulation', partly({ Simulation: string }), partly({})),
    DeleteSimulation: del('/deletesimulation', { ...simulation }, partly({}), idempotent),
    CreateSnapshot: post(
      '/createsnapshot',
      { Destination: required({ BucketName: required, ObjectKeyPrefix: string }), Simulation: required },
      {},
    ),

    // The clock of a simulation
    StartClock: post('/startclock', partly({ Simulation: string }), partly({})),
    StopClock: post('/stopclock', partly({ Simulation: string }), partly({})),

    // Apps
    StartApp: post(
      '/startapp',
      {
        ClientToken: clientToken,
        Description: string,
        Domain: required,
        LaunchOverrides: launchOverrides,
        Name: required,
        Simulation: required,
      },
      { Domain: string, Name: string, Simulation: string },
    ),
    DescribeApp: get(
      '/describeapp',
      { ...appOfSimulation },
      partly({
        Domain: string,
        EndpointInfo: { Address: string, IngressPortMappings: [{ Actual: integer, Declared: integer }] },
        LaunchOverrides: launchOverrides,
        Name: string,
        Simulation: string,
      }),
    ),
    ListApps: get('/listapps', { Domain: query, ...page, ...simulation }, partly({ NextToken: string })),
    StopApp: post('/stopapp', partly({ App: string, Domain: string, Simulation: string }), partly({})),
    DeleteApp: del('/deleteapp', { ...appOfSimulation }, partly({}), idempotent),

    // Tags
    ...tagging('ResourceTyx', tags, { path: '/tags/{ResourceTyx}' }),
  },
);

/**
 * The value of an entry is the output member that holds the results. It is null for these two
 * because their declared outputs name only NextToken.
 */
export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListApps: null, ListSimulations: null });
