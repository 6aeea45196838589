/*
 * Declares the shapes and operations of a service for game hosting, from fleets and computes to
 * sessions, matchmaking and game servers. Identifiers usually come in two forms: a required one
 * for requests and an optional one, with its Tyx, that is spread into responses. Shared shapes are
 * constants, which must be evaluated before the shapes and operations that refer to them.
 * Addresses, ports and player ids are wrapped in secret at their definition, so their users take
 * over the marking. The paging table repeats names from the model as strings and has to follow it
 * when they change.
 */
import {
  anyJson,
  blob,
  boolean,
  double,
  float,
  integer,
  long,
  map,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
  without,
} from '../../definition/notation.ts';

/**
 * The limit is called Limit in this service, and the paging table names it the same way. Responses
 * don't spread this; they declare NextToken on their own.
 */
const page = { Limit: integer, NextToken: string };
/**
 * Passed to the create operations that accept tags and also to tagging, which builds the tag
 * operations at the end of the model. One shape keeps both ways of tagging in agreement.
 */
const tags = [{ Key: required, Value: required }];
/**
 * Has the form of tags but is a separate constant, so that a change to the properties of a game
 * doesn't alter the tags of resources.
 */
const gameProperties = [{ Key: required, Value: required }];
/**
 * One shared list shape for names, ids, paths and actions. To give a single member another element
 * type, replace it there, because an edit here would change all its users.
 */
const strings = [string];

/**
 * Wrapped once here, so sessions, placements, tickets and match requests carry the marking without
 * repeating it. A plain string for a new player id member would lose it.
 */
const playerId = secret(string);
/**
 * Carries the marking into ranges as well: required(port) wraps this shape and doesn't replace it,
 * so a required port is still a secret one.
 */
const port = secret(integer);
/**
 * Shared by computes, instances, sessions and placements. The DnsName that often stands beside it
 * is a plain string and isn't marked.
 */
const ipAddress = secret(string);

// Fleets
const fleetId = { FleetId: required };
/**
 * The response counterpart of fleetId, with both members optional. The two share the key FleetId,
 * so spreading both into one object would leave only the later form in force.
 */
const fleet = { FleetId: string, FleetTyx: string };
/**
 * Sent with CreateFleet and returned among the attributes. The count applies to a period given in
 * minutes: 10 sessions and 15 minutes describe up to 10 new sessions per creator in each 15
 * minutes.
 */
const resourceCreationLimitPolicy = { NewGameSessionsPerCreator: integer, PolicyPeriodInMinutes: integer };
/**
 * The configuration as a whole may be left out of CreateFleet, but once it is given it must say
 * which type is meant.
 */
const certificateConfiguration = { CertificateType: required };
/**
 * Optional as a structure, with Cost needed inside it. Cost has no number shape of its own here,
 * so don't treat it as one without checking the notation.
 */
const anywhereConfiguration = { Cost: required };
/**
 * Both ends must be given, so a single port is written as a range that starts and ends with it,
 * for example 7000 to 7000. The range is required for the container groups of a new fleet and
 * optional in the attributes that come back.
 */
const connectionPortRange = { FromPort: required(port), ToPort: required(port) };
/**
 * Returned once by CreateFleet and as a list by DescribeFleetAttributes. It doesn't mirror the
 * request: the instance type is InstanceType here and RUXELInstanceType there, and container
 * groups come back as properties with a scheduling strategy, where the request gives only names.
 * The maximum of replica groups per instance is also found only here, while the request can set
 * the desired number.
 */
const fleetAttributes = {
  ...fleet,
  FleetType: string,
  InstanceType: string,
  Description: string,
  Name: string,
  CreationTime: timestamp,
  TerminationTime: timestamp,
  Status: string,
  BuildId: string,
  BuildTyx: string,
  ScriptId: string,
  ScriptTyx: string,
  ServerLaunchPath: string,
  ServerLaunchParameters: string,
  LogPaths: strings,
  NewGameSessionProtectionPolicy: string,
  OperatingSystem: string,
  ResourceCreationLimitPolicy: resourceCreationLimitPolicy,
  MetricGroups: strings,
  StoppedActions: strings,
  InstanceRoleTyx: string,
  CertificateConfiguration: certificateConfiguration,
  ComputeType: string,
  AnywhereConfiguration: anywhereConfiguration,
  InstanceRoleCredentialsProvider: string,
  ContainerGroupsAttributes: {
    ContainerGroupDefinitionProperties: [{ SchedulingStrategy: string, ContainerGroupDefinitionName: string }],
    ConnectionPortRange: connectionPortRange,
    ContainerGroupsPerInstance: {
      DesiredReplicaContainerGroupsPerInstance: integer,
      MaxReplicaContainerGroupsPerInstance: integer,
    },
  },
};
/**
 * The places named when a fleet is created. CreateFleetLocations and DeleteFleetLocations don't
 * use this shape but take a list of anyJson elements.
 */
const locations = [{ Location: required }];
/**
 * Reports a status for each place separately, so one place of a fleet can be in a different state
 * from another.
 */
const locationStates = [{ Location: string, Status: string }];
/**
 * Given directly, without a spread, as the output of both CreateFleetLocations and
 * DeleteFleetLocations. They hold the very same object, so the answer of one can't be changed here
 * without the other.
 */
const changedLocations = { ...fleet, LocationStates: locationStates };
/**
 * A rule needs all four members. UpdateFleetPortSettings takes this list twice, once for rules to
 * add and once for rules to take away, so changing a rule means revoking the old form and
 * authorizing the new one. IpRange is marked secret without an inner shape.
 */
const ipPermissions = [{ FromPort: required(port), ToPort: required(port), IpRange: required(secret), Protocol: required }];
/**
 * Each server process states how many copies run at once, so two entries with 3 and 2
 * ConcurrentExecutions stand for five processes. UpdateRuntimeConfiguration requires the structure
 * and returns it in the same form; for CreateFleet it is optional.
 */
const runtimeConfiguration = {
  ServerProcesses: [{ LaunchPath: required, Parameters: string, ConcurrentExecutions: required(integer) }],
  MaxConcurrentGameSessionActivations: integer,
  GameSessionActivationTimeoutSeconds: integer,
};

/**
 * Used under the key FleetCapacity in two forms: DescribeFleetCapacity returns a list of these,
 * DescribeFleetLocationCapacity a single one. Instances have target numbers, DESIRED, MINIMUM and
 * MAXIMUM, next to the counts by state. Replica container groups have only the four counts by
 * state. The capitals are the member names themselves and must be kept.
 */
const fleetCapacity = {
  ...fleet,
  InstanceType: string,
  InstanceCounts: {
    DESIRED: integer,
    MINIMUM: integer,
    MAXIMUM: integer,
    PENDING: integer,
    ACTIVE: integer,
    IDLE: integer,
    TERMINATING: integer,
  },
  Location: string,
  ReplicaContainerGroupCounts: { PENDING: integer, ACTIVE: integer, IDLE: integer, TERMINATING: integer },
};
/**
 * Follows the pattern of fleetCapacity: a list for DescribeFleetUtilization and one object for a
 * single place, both under FleetUtilization. Current and maximum player sessions come together, so
 * 150 of 200 can be read as three quarters in use.
 */
const fleetUtilization = {
  ...fleet,
  ActiveServerProcessCount: integer,
  ActiveGameSessionCount: integer,
  CurrentPlayerSessionCount: integer,
  MaximumPlayerSessionCount: integer,
  Location: string,
};
/**
 * PutScalingPolicy sends it and DescribeScalingPolicies returns it. It is optional beside
 * Threshold and ScalingAdjustment, and the model doesn't state which of them goes with which
 * PolicyType.
 */
const targetConfiguration = { TargetValue: required(double) };

// Computes, and what runs on them
const theCompute = { ...fleetId, ComputeName: required };
/**
 * The response counterpart of theCompute. Besides the full description, the answers with access
 * credentials and with an auth token spread it, so both say which compute they belong to.
 */
const computeName = { ...fleet, ComputeName: string, ComputeTyx: string };
/**
 * Returned by RegisterCompute, DescribeCompute and, as a list, ListCompute. ContainerPortMappings
 * pairs the port inside a container with the one used to connect, so a client has to use
 * ConnectionPort and not ContainerPort. Both carry the secret marking of port.
 */
const compute = {
  ...computeName,
  IpAddress: ipAddress,
  DnsName: string,
  ComputeStatus: string,
  Location: string,
  CreationTime: timestamp,
  OperatingSystem: string,
  Type: string,
  StravikServiceSdkEndpoint: string,
  StravikAgentEndpoint: string,
  InstanceId: string,
  ContainerAttributes: { ContainerPortMappings: [{ ContainerPort: port, ConnectionPort: port, Protocol: string }] },
};
/**
 * Here the structure is marked as a whole, not member by member, so a member added to it falls
 * under the marking too. It serves access to a compute and uploads of a build. GetInstanceAccess
 * declares its own credentials, with a user name and a secret.
 */
const credentials = secret({ AccessKeyId: string, SecretAccessKey: string, SessionToken: string });
/**
 * CreateBuild takes it to say where the files are and also returns it. RequestUploadCredentials
 * pairs it with credentials, since an upload needs both the place and the permission.
 */
const storageLocation = { Bucket: string, Key: string, RoleTyx: string, ObjectVersion: string };
/**
 * Describes the build but not where its files are. The location comes beside it in the answer of
 * CreateBuild, while a script holds its location within itself.
 */
const build = {
  BuildId: string,
  BuildTyx: string,
  Name: string,
  Version: string,
  Status: string,
  SizeOnDisk: long,
  OperatingSystem: string,
  CreationTime: timestamp,
  ServerSdkVersion: string,
};
/**
 * Unlike a build it has no Status and no operating system. Its content can go along in the request
 * itself, as the ZipFile blob of CreateScript and UpdateScript, so no upload credentials are
 * returned for it.
 */
const script = {
  ScriptId: string,
  ScriptTyx: string,
  Name: string,
  Version: string,
  SizeOnDisk: long,
  CreationTime: timestamp,
  StorageLocation: storageLocation,
};
/**
 * A place as a resource with a name and a Tyx. Elsewhere a Location member is just a string,
 * except in the answer of CreateLocation, where the same key holds this structure.
 */
const location = { LocationName: string, LocationTyx: string };

/**
 * ContainerName, ImageUri and whatever is marked within an optional part are needed: a HealthCheck
 * without Command is incomplete, and so is a port range without its protocol. DependsOn refers to
 * another container by its name and adds the condition to wait for. CreateContainerGroupDefinition
 * takes this shape without ResolvedImageDigest, so a new member here becomes part of the request
 * as well unless it is left out there too.
 */
const containerDefinition = {
  ContainerName: required,
  ImageUri: required,
  ResolvedImageDigest: string,
  MemoryLimits: { SoftLimit: integer, HardLimit: integer },
  PortConfiguration: { ContainerPortRanges: required([{ FromPort: required(port), ToPort: required(port), Protocol: required }]) },
  Cpu: integer,
  HealthCheck: { Command: required(strings), Interval: integer, Timeout: integer, Retries: integer, StartPeriod: integer },
  Command: strings,
  Essential: boolean,
  EntryPoint: strings,
  WorkingDirectory: string,
  Environment: [{ Name: required, Value: required }],
  DependsOn: [{ ContainerName: required, Condition: required }],
};
/**
 * The result form of a group, in which the name, limits and operating system are optional although
 * the create request demands them. The two totals belong to the group, whereas the limits of
 * single containers are inside ContainerDefinitions. StatusReason gives text to go with Status.
 */
const containerGroupDefinition = {
  ContainerGroupDefinitionTyx: string,
  CreationTime: timestamp,
  OperatingSystem: string,
  Name: string,
  SchedulingStrategy: string,
  TotalMemoryLimit: integer,
  TotalCpuLimit: integer,
  ContainerDefinitions: [containerDefinition],
  Status: string,
  StatusReason: string,
};

// Games and their players
const routingStrategy = { Type: string, FleetId: string, Message: string };
/**
 * An alias reaches its fleet only through RoutingStrategy, whose FleetId is optional because a
 * strategy can carry a Message instead. ResolveAlias returns the fleet's own id and Tyx, so
 * callers needn't interpret the strategy themselves.
 */
const alias = {
  AliasId: string,
  Name: string,
  AliasTyx: string,
  Description: string,
  RoutingStrategy: routingStrategy,
  CreationTime: timestamp,
  LastUpdatedTime: timestamp,
};
/**
 * The common result for creating, describing, searching and updating sessions. GameSessionDetails
 * wraps it to add the protection policy, which is not a member here. MatchmakerData comes back in
 * this shape but can't be sent with CreateGameSession. Current and maximum player counts together
 * show the room left: 6 of 10 leaves four places.
 */
const gameSession = {
  GameSessionId: string,
  Name: string,
  ...fleet,
  CreationTime: timestamp,
  TerminationTime: timestamp,
  CurrentPlayerSessionCount: integer,
  MaximumPlayerSessionCount: integer,
  Status: string,
  StatusReason: string,
  GameProperties: gameProperties,
  IpAddress: ipAddress,
  DnsName: string,
  Port: port,
  PlayerSessionCreationPolicy: string,
  CreatorId: string,
  GameSessionData: string,
  MatchmakerData: string,
  Location: string,
};
/**
 * Repeats the address, DNS name and port of the game session, so a player can connect from this
 * answer alone without first looking up the session by GameSessionId.
 */
const playerSession = {
  PlayerSessionId: string,
  PlayerId: playerId,
  GameSessionId: string,
  ...fleet,
  CreationTime: timestamp,
  TerminationTime: timestamp,
  Status: string,
  IpAddress: ipAddress,
  DnsName: string,
  Port: port,
  PlayerData: string,
};
/**
 * Returned by creating, updating and describing queues. The units differ within it: latencies are
 * in milliseconds, while the queue's timeout and the duration of each latency policy are in
 * seconds. Several policies can be listed, for example 50 ms for 60 seconds and then 120 ms for
 * another 60. AllowedLocations filters places, whereas PriorityConfiguration only ranks them.
 */
const gameSessionQueue = {
  Name: string,
  GameSessionQueueTyx: string,
  TimeoutInSeconds: integer,
  PlayerLatencyPolicies: [{ MaximumIndividualPlayerLatencyMilliseconds: integer, PolicyDurationSeconds: integer }],
  Destinations: [{ DestinationTyx: string }],
  FilterConfiguration: { AllowedLocations: strings },
  PriorityConfiguration: { PriorityOrder: strings, LocationOrder: strings },
  CustomEventData: string,
  NotificationTarget: string,
};
/**
 * Links a player to the session created for that player. Placements and matchmaking tickets return
 * the same pairs, under PlacedPlayerSessions and MatchedPlayerSessions.
 */
const placedPlayers = [{ PlayerId: playerId, PlayerSessionId: string }];
/**
 * One row holds one player and one region, so two players measured against three regions give six
 * rows. Matchmaking records the same kind of data differently, as a map of whole numbers within
 * each player, and the two can't be passed on to each other unchanged.
 */
const playerLatencies = [{ PlayerId: playerId, RegionIdentifier: string, LatencyInMilliseconds: float }];
/**
 * Starting, describing and stopping a placement all return this, so a caller can follow Status
 * with the same code each time. The caller chooses PlacementId, which the start request demands,
 * and uses it again for the later calls. The session's id and connection members are optional, so
 * they mustn't be counted on before they are present.
 */
const gameSessionPlacement = {
  PlacementId: string,
  GameSessionQueueName: string,
  Status: string,
  GameProperties: gameProperties,
  MaximumPlayerSessionCount: integer,
  GameSessionName: string,
  GameSessionId: string,
  GameSessionTyx: string,
  GameSessionRegion: string,
  PlayerLatencies: playerLatencies,
  StartTime: timestamp,
  EndTime: timestamp,
  IpAddress: ipAddress,
  DnsName: string,
  Port: port,
  PlacedPlayerSessions: placedPlayers,
  GameSessionData: string,
  MatchmakerData: string,
};

// Matchmaking
const matchmakingConfiguration = {
  Name: string,
  ConfigurationTyx: string,
  Description: string,
  GameSessionQueueTyxs: strings,
  RequestTimeoutSeconds: integer,
  AcceptanceTimeoutSeconds: integer,
  AcceptanceRequired: boolean,
  RuleSetName: string,
  RuleSetTyx: string,
  NotificationTarget: string,
  AdditionalPlayerCount: integer,
  CustomEventData: string,
  CreationTime: timestamp,
  GameProperties: gameProperties,
  GameSessionData: string,
  BackfillMode: string,
  KestrumMode: string,
};
/**
 * Of the seventeen members this leaves fourteen, without those that only a response has. Creating
 * and updating spread it first and then repeat some keys as required. That order matters: a later
 * key wins, and with the spread at the end Name would be an optional string again. A member added
 * to the configuration becomes part of both requests unless it is excluded here.
 */
const matchmakingSettings = without(matchmakingConfiguration, 'ConfigurationTyx', 'RuleSetTyx', 'CreationTime');
/**
 * RuleSetBody is required even in responses, while the name and the Tyx are optional. The create
 * request calls the name Name, but it returns as RuleSetName. ValidateMatchmakingRuleSet takes the
 * body alone, so rules can be checked before a set is created.
 */
const ruleSet = { RuleSetName: string, RuleSetTyx: string, RuleSetBody: required, CreationTime: timestamp };
/**
 * Required when matchmaking or a backfill starts, and returned in the ticket. Each attribute is a
 * structure with separate slots for a string, a number, a list of strings and a map of numbers, so
 * a value has to go into the slot of its type. LatencyInMs maps a key to whole milliseconds, for
 * instance one region to 45.
 */
const players = [
  {
    PlayerId: playerId,
    PlayerAttributes: map({ S: string, N: double, SL: strings, SDM: map(double) }),
    Team: string,
    LatencyInMs: map(integer),
  },
];
/**
 * TicketId is optional when matching starts but required to accept or stop it, so a caller who
 * sent none has to take it from this answer. DescribeMatchmaking returns tickets for a list of ids
 * and has no paging. GameSessionConnectionInfo is optional, and a client has to check for it
 * before connecting.
 */
const matchmakingTicket = {
  TicketId: string,
  ConfigurationName: string,
  ConfigurationTyx: string,
  Status: string,
  StatusReason: string,
  StatusMessage: string,
  StartTime: timestamp,
  EndTime: timestamp,
  Players: players,
  GameSessionConnectionInfo: {
    GameSessionTyx: string,
    IpAddress: ipAddress,
    DnsName: string,
    Port: integer,
    MatchedPlayerSessions: placedPlayers,
  },
  EstimatedWaitTime: integer,
};

// Game servers
const groupName = { GameServerGroupName: required };
/**
 * The response counterpart of groupName, spread into groups, their servers and the list of
 * instances, so each of these says which group it belongs to.
 */
const group = { GameServerGroupName: string, GameServerGroupTyx: string };
/**
 * Required to create a group and optional in what is returned. WeightedCapacity is a string, so it
 * has to be converted before it is used in arithmetic.
 */
const instanceDefinitions = [{ InstanceType: required, WeightedCapacity: string }];
/**
 * All operations on a group that return one use this, and DeleteGameServerGroup does too, so the
 * state of a group can still be read from the answer to its deletion. The sizes and the launch
 * template of the create request are not among its members. SuspendedActions shows what
 * SuspendGameServerGroup and ResumeGameServerGroup act upon.
 */
const gameServerGroup = {
  ...group,
  RoleTyx: string,
  InstanceDefinitions: instanceDefinitions,
  BalancingStrategy: string,
  GameServerProtectionPolicy: string,
  AutoScalingGroupTyx: string,
  Status: string,
  StatusReason: string,
  SuspendedActions: strings,
  CreationTime: timestamp,
  LastUpdatedTime: timestamp,
};
/**
 * A server is addressed by its group and its id together. ClaimGameServer spreads groupName alone
 * and declares no server id, so the caller learns from the response which server it was given.
 */
const theGameServer = { ...groupName, GameServerId: required };
/**
 * ClaimStatus and UtilizationStatus are separate members, so a server can be claimed without yet
 * being in use. The times of registration, last claim and last health check are kept apart for the
 * same reason: none of them can be derived from another.
 */
const gameServer = {
  ...group,
  GameServerId: string,
  InstanceId: string,
  ConnectionInfo: string,
  GameServerData: string,
  ClaimStatus: string,
  UtilizationStatus: string,
  RegistrationTime: timestamp,
  LastClaimTime: timestamp,
  LastHealthCheckTime: timestamp,
};

/**
 * Names both accounts, although the request to create it gives only StravikBrennAccountId and
 * PeerVpcId. The same pair is used to delete it. It can expire, so a caller should compare
 * ExpirationTime before asking for a peering connection, which is a separate operation that takes
 * a fleet, the peer account and the peer network.
 */
const vpcPeeringAuthorization = {
  StravikBrennAccountId: string,
  PeerVpcBrennAccountId: string,
  PeerVpcId: string,
  CreationTime: timestamp,
  ExpirationTime: timestamp,
};

/** Fleets of game servers, game sessions and matchmaking. */
export const model = service(
  {
    apiVersion: '2015-10-01',
    endpointPrefix: 'stravik',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'Stravik',
    serviceId: 'Stravik',
    serviceFullName: 'Quellon Stravik',
    uid: 'stravik-2015-10-01',
    inPart: true,
  },
  {
    // Fleets
    CreateFleet: operation(
      {
        Name: required,
        Description: string,
        BuildId: string,
        ScriptId: string,
        ServerLaunchPath: string,
        ServerLaunchParameters: string,
        LogPaths: strings,
        RUXELInstanceType: string,
        RUXELInboundPermissions: ipPermissions,
        NewGameSessionProtectionPolicy: string,
        RuntimeConfiguration: runtimeConfiguration,
        ResourceCreationLimitPolicy: resourceCreationLimitPolicy,
        MetricGroups: strings,
        PeerVpcBrennAccountId: string,
        PeerVpcId: string,
        FleetType: string,
        InstanceRoleTyx: string,
        CertificateConfiguration: certificateConfiguration,
        Locations: locations,
        Tags: tags,
        ComputeType: string,
        AnywhereConfiguration: anywhereConfiguration,
        InstanceRoleCredentialsProvider: string,
        ContainerGroupsConfiguration: {
          ContainerGroupDefinitionNames: required(strings),
          ConnectionPortRange: required(connectionPortRange),
          DesiredReplicaContainerGroupsPerInstance: integer,
        },
      },
      { FleetAttributes: fleetAttributes, LocationStates: locationStates },
    ),
    ListFleets: operation({ ...page }, { FleetIds: strings, NextToken: string }),
    DescribeFleetAttributes: operation({ ...page }, { FleetAttributes: [fleetAttributes], NextToken: string }),
    UpdateFleetAttributes: operation({ ...fleetId }, { ...fleet }),
    DescribeFleetEvents: operation(
      { ...fleetId, ...page },
      {
        Events: [
          {
            EventId: string,
            ResourceId: string,
            EventCode: string,
            Message: string,
            EventTime: timestamp,
            PreSignedLogUrl: string,
            Count: long,
          },
        ],
        NextToken: string,
      },
    ),
    StartFleetActions: operation({ ...fleetId, Actions: required(strings) }, { ...fleet }),
    StopFleetActions: operation({ ...fleetId, Actions: required(strings) }, { ...fleet }),
    DeleteFleet: operation({ ...fleetId }),

    // Places and ports of a fleet, and what its instances run
    CreateFleetLocations: operation({ ...fleetId, Locations: required([anyJson()]) }, changedLocations),
    DescribeFleetLocationAttributes: operation(
      { ...fleetId, ...page },
      { ...fleet, LocationAttributes: [{ StoppedActions: strings, UpdateStatus: string }], NextToken: string },
    ),
    DeleteFleetLocations: operation({ ...fleetId, Locations: required([anyJson()]) }, changedLocations),
    DescribeFleetPortSettings: operation(
      { ...fleetId },
      { ...fleet, InboundPermissions: ipPermissions, UpdateStatus: string, Location: string },
    ),
    UpdateFleetPortSettings: operation(
      { ...fleetId, InboundPermissionAuthorizations: ipPermissions, InboundPermissionRevocations: ipPermissions },
      { ...fleet },
    ),
    DescribeRuntimeConfiguration: operation({ ...fleetId }, { RuntimeConfiguration: runtimeConfiguration }),
    UpdateRuntimeConfiguration: operation(
      { ...fleetId, RuntimeConfiguration: required(runtimeConfiguration) },
      { RuntimeConfiguration: runtimeConfiguration },
    ),

    // Capacity and scaling
    DescribeFleetCapacity: operation({ ...page }, { FleetCapacity: [fleetCapacity], NextToken: string }),
    DescribeFleetLocationCapacity: operation({ ...fleetId, Location: required }, { FleetCapacity: fleetCapacity }),
    UpdateFleetCapacity: operation({ ...fleetId }, { ...fleet, Location: string }),
    DescribeFleetUtilization: operation({ ...page }, { FleetUtilization: [fleetUtilization], NextToken: string }),
    DescribeFleetLocationUtilization: operation({ ...fleetId, Location: required }, { FleetUtilization: fleetUtilization }),
    DescribeRUXELInstanceLimits: operation(
      { RUXELInstanceType: string, Location: string },
      { RUXELInstanceLimits: [{ RUXELInstanceType: string, CurrentInstances: integer, InstanceLimit: integer, Location: string }] },
    ),
    PutScalingPolicy: operation(
      {
        Name: required,
        FleetId: required,
        ScalingAdjustment: integer,
        ScalingAdjustmentType: string,
        Threshold: double,
        ComparisonOperator: string,
        EvaluationPeriods: integer,
        MetricName: required,
        PolicyType: string,
        TargetConfiguration: targetConfiguration,
      },
      { Name: string },
    ),
    DescribeScalingPolicies: operation(
      { ...fleetId, ...page },
      {
        ScalingPolicies: [
          {
            ...fleet,
            Name: string,
            Status: string,
            ScalingAdjustment: integer,
            ScalingAdjustmentType: string,
            ComparisonOperator: string,
            Threshold: double,
            EvaluationPeriods: integer,
            MetricName: string,
            PolicyType: string,
            TargetConfiguration: targetConfiguration,
            UpdateStatus: string,
            Location: string,
          },
        ],
        NextToken: string,
      },
    ),
    DeleteScalingPolicy: operation({ Name: required, FleetId: required }),

    // Instances and other computes
    DescribeInstances: operation(
      { ...fleetId, ...page },
      {
        Instances: [
          {
            ...fleet,
            InstanceId: string,
            IpAddress: ipAddress,
            DnsName: string,
            OperatingSystem: string,
            Type: string,
            Status: string,
            CreationTime: timestamp,
            Location: string,
          },
        ],
        NextToken: string,
      },
    ),
    GetInstanceAccess: operation(
      { ...fleetId, InstanceId: required },
      {
        InstanceAccess: {
          FleetId: string,
          InstanceId: string,
          IpAddress: ipAddress,
          OperatingSystem: string,
          Credentials: secret({ UserName: string, Secret: string }),
        },
      },
    ),
    RegisterCompute: operation(
      { ...theCompute, CertificatePath: string, DnsName: string, IpAddress: ipAddress, Location: string },
      { Compute: compute },
    ),
    ListCompute: operation({ ...fleetId, ...page }, { ComputeList: [compute], NextToken: string }),
    DescribeCompute: operation({ ...theCompute }, { Compute: compute }),
    GetComputeAccess: operation({ ...theCompute }, { ...computeName, Credentials: credentials, Target: string }),
    GetComputeAuthToken: operation({ ...theCompute }, { ...computeName, AuthToken: string, ExpirationTimestamp: timestamp }),
    DeregisterCompute: operation({ ...theCompute }, {}),

    // Places of the customer's own
    CreateLocation: operation({ LocationName: required }, { Location: location }),
    ListLocations: operation({ ...page }, { Locations: [location], NextToken: string }),
    DeleteLocation: operation({ LocationName: required }, {}),

    // Container groups
    CreateContainerGroupDefinition: operation(
      {
        Name: required,
        TotalMemoryLimit: required(integer),
        TotalCpuLimit: required(integer),
        ContainerDefinitions: required([without(containerDefinition, 'ResolvedImageDigest')]),
        OperatingSystem: required,
      },
      { ContainerGroupDefinition: containerGroupDefinition },
    ),
    ListContainerGroupDefinitions: operation({ ...page }, { ContainerGroupDefinitions: [containerGroupDefinition], NextToken: string }),
    DescribeContainerGroupDefinition: operation({ Name: required }, { ContainerGroupDefinition: containerGroupDefinition }),
    DeleteContainerGroupDefinition: operation({ Name: required }),

    // Builds and scripts
    CreateBuild: operation(
      {
        Name: string,
        Version: string,
        StorageLocation: storageLocation,
        OperatingSystem: string,
        Tags: tags,
        ServerSdkVersion: string,
      },
      { Build: build, UploadCredentials: credentials, StorageLocation: storageLocation },
    ),
    RequestUploadCredentials: operation({ BuildId: required }, { UploadCredentials: credentials, StorageLocation: storageLocation }),
    ListBuilds: operation({ ...page }, { Builds: [build], NextToken: string }),
    DescribeBuild: operation({ BuildId: required }, { Build: build }),
    UpdateBuild: operation({ BuildId: required }, { Build: build }),
    DeleteBuild: operation({ BuildId: required }),
    CreateScript: operation({ ZipFile: blob }, { Script: script }),
    ListScripts: operation({ ...page }, { Scripts: [script], NextToken: string }),
    DescribeScript: operation({ ScriptId: required }, { Script: script }),
    UpdateScript: operation({ ScriptId: required, ZipFile: blob }, { Script: script }),
    DeleteScript: operation({ ScriptId: required }),

    // Aliases of fleets
    CreateAlias: operation({ Name: required, RoutingStrategy: required(routingStrategy) }, { Alias: alias }),
    ListAliases: operation({ ...page }, { Aliases: [alias], NextToken: string }),
    DescribeAlias: operation({ AliasId: required }, { Alias: alias }),
    ResolveAlias: operation({ AliasId: required }, { ...fleet }),
    UpdateAlias: operation({ AliasId: required }, { Alias: alias }),
    DeleteAlias: operation({ AliasId: required }),

    // Game sessions
    CreateGameSession: operation(
      {
        FleetId: string,
        AliasId: string,
        MaximumPlayerSessionCount: required(integer),
        Name: string,
        GameProperties: gameProperties,
        CreatorId: string,
        GameSessionId: string,
        IdempotencyToken: string,
        GameSessionData: string,
        Location: string,
      },
      { GameSession: gameSession },
    ),
    DescribeGameSessions: operation({ ...page }, { GameSessions: [gameSession], NextToken: string }),
    DescribeGameSessionDetails: operation(
      { ...page },
      { GameSessionDetails: [{ GameSession: gameSession, ProtectionPolicy: string }], NextToken: string },
    ),
    SearchGameSessions: operation(
      { FilterExpression: string, SortExpression: string, ...page },
      { GameSessions: [gameSession], NextToken: string },
    ),
    GetGameSessionLogUrl: operation({ GameSessionId: required }, { PreSignedUrl: string }),
    UpdateGameSession: operation({ GameSessionId: required }, { GameSession: gameSession }),

    // Player sessions
    CreatePlayerSession: operation({ GameSessionId: required, PlayerId: required(playerId) }, { PlayerSession: playerSession }),
    CreatePlayerSessions: operation(
      { GameSessionId: required, PlayerIds: required(secret([playerId])), PlayerDataMap: map() },
      { PlayerSessions: [playerSession] },
    ),
    DescribePlayerSessions: operation({ ...page }, { PlayerSessions: [playerSession], NextToken: string }),

    // Queues and placements of game sessions
    CreateGameSessionQueue: operation({ Name: required }, { GameSessionQueue: gameSessionQueue }),
    DescribeGameSessionQueues: operation({ ...page }, { GameSessionQueues: [gameSessionQueue], NextToken: string }),
    UpdateGameSessionQueue: operation({ Name: required }, { GameSessionQueue: gameSessionQueue }),
    DeleteGameSessionQueue: operation({ Name: required }, {}),
    StartGameSessionPlacement: operation(
      {
        PlacementId: required,
        GameSessionQueueName: required,
        MaximumPlayerSessionCount: required(integer),
        GameProperties: gameProperties,
        GameSessionName: string,
        PlayerLatencies: playerLatencies,
        GameSessionData: string,
        DesiredPlayerSessions: [{ PlayerId: playerId, PlayerData: string }],
      },
      { GameSessionPlacement: gameSessionPlacement },
    ),
    DescribeGameSessionPlacement: operation({ PlacementId: required }, { GameSessionPlacement: gameSessionPlacement }),
    StopGameSessionPlacement: operation({ PlacementId: required }, { GameSessionPlacement: gameSessionPlacement }),

    // Configurations and rules of matchmaking
    CreateMatchmakingConfiguration: operation(
      {
        ...matchmakingSettings,
        Name: required,
        RequestTimeoutSeconds: required(integer),
        AcceptanceRequired: required(boolean),
        RuleSetName: required,
        Tags: tags,
      },
      { Configuration: matchmakingConfiguration },
    ),
    DescribeMatchmakingConfigurations: operation({ ...page }, { Configurations: [matchmakingConfiguration], NextToken: string }),
    UpdateMatchmakingConfiguration: operation({ ...matchmakingSettings, Name: required }, { Configuration: matchmakingConfiguration }),
    DeleteMatchmakingConfiguration: operation({ Name: required }, {}),
    CreateMatchmakingRuleSet: operation({ Name: required, RuleSetBody: required }, { RuleSet: required(ruleSet) }),
    DescribeMatchmakingRuleSets: operation({ ...page }, { RuleSets: required([ruleSet]), NextToken: string }),
    ValidateMatchmakingRuleSet: operation({ RuleSetBody: required }, { Valid: boolean }),
    DeleteMatchmakingRuleSet: operation({ Name: required }, {}),

    // Matches
    StartMatchmaking: operation(
      { TicketId: string, ConfigurationName: required, Players: required(players) },
      { MatchmakingTicket: matchmakingTicket },
    ),
    StartMatchBackfill: operation(
      { TicketId: string, ConfigurationName: required, GameSessionTyx: string, Players: required(players) },
      { MatchmakingTicket: matchmakingTicket },
    ),
    DescribeMatchmaking: operation({ TicketIds: required(strings) }, { TicketList: [matchmakingTicket] }),
    AcceptMatch: operation({ TicketId: required, PlayerIds: required(secret([playerId])), AcceptanceType: required }, {}),
    StopMatchmaking: operation({ TicketId: required }, {}),

    // Groups of game servers
    CreateGameServerGroup: operation(
      {
        ...groupName,
        RoleTyx: required,
        MinSize: required(integer),
        MaxSize: required(integer),
        LaunchTemplate: required({ LaunchTemplateId: string, LaunchTemplateName: string, Version: string }),
        InstanceDefinitions: required(instanceDefinitions),
        BalancingStrategy: string,
        GameServerProtectionPolicy: string,
        AutoScalingPolicy: {
          EstimatedInstanceWarmup: integer,
          TargetTrackingConfiguration: required({ TargetValue: required(double) }),
        },
        VpcSubnets: strings,
        Tags: tags,
      },
      { GameServerGroup: gameServerGroup },
    ),
    ListGameServerGroups: operation({ ...page }, { GameServerGroups: [gameServerGroup], NextToken: string }),
    DescribeGameServerGroup: operation({ ...groupName }, { GameServerGroup: gameServerGroup }),
    UpdateGameServerGroup: operation({ ...groupName }, { GameServerGroup: gameServerGroup }),
    ResumeGameServerGroup: operation({ ...groupName, ResumeActions: required(strings) }, { GameServerGroup: gameServerGroup }),
    SuspendGameServerGroup: operation({ ...groupName, SuspendActions: required(strings) }, { GameServerGroup: gameServerGroup }),
    DeleteGameServerGroup: operation({ ...groupName }, { GameServerGroup: gameServerGroup }),
    DescribeGameServerInstances: operation(
      { ...groupName, ...page },
      { GameServerInstances: [{ ...group, InstanceId: string, InstanceStatus: string }], NextToken: string },
    ),

    // Game servers
    RegisterGameServer: operation({ ...theGameServer, InstanceId: required }, { GameServer: gameServer }),
    ClaimGameServer: operation({ ...groupName, FilterOption: { InstanceStatuses: strings } }, { GameServer: gameServer }),
    ListGameServers: operation({ ...groupName, ...page }, { GameServers: [gameServer], NextToken: string }),
    DescribeGameServer: operation({ ...theGameServer }, { GameServer: gameServer }),
    UpdateGameServer: operation({ ...theGameServer }, { GameServer: gameServer }),
    DeregisterGameServer: operation({ ...theGameServer }),

    // Connections between private networks
    CreateVpcPeeringAuthorization: operation(
      { StravikBrennAccountId: required, PeerVpcId: required },
      { VpcPeeringAuthorization: vpcPeeringAuthorization },
    ),
    DescribeVpcPeeringAuthorizations: operation({}, { VpcPeeringAuthorizations: [vpcPeeringAuthorization] }),
    DeleteVpcPeeringAuthorization: operation({ StravikBrennAccountId: required, PeerVpcId: required }, {}),
    CreateVpcPeeringConnection: operation({ ...fleetId, PeerVpcBrennAccountId: required, PeerVpcId: required }, {}),
    DescribeVpcPeeringConnections: operation(
      {},
      {
        VpcPeeringConnections: [
          {
            ...fleet,
            IpV4CidrBlock: string,
            VpcPeeringConnectionId: string,
            Status: { Code: string, Message: string },
            PeerVpcId: string,
            StravikVpcId: string,
          },
        ],
      },
    ),
    DeleteVpcPeeringConnection: operation({ ...fleetId, VpcPeeringConnectionId: required }, {}),

    // Tags
    ...tagging('ResourceTYX', tags),
  },
);

/**
 * Each operation that spreads page has an entry, and a new one needs a line here as well. The
 * value is the response member with the items, which needn't resemble the operation's name:
 * ListFleets yields FleetIds, and SearchGameSessions yields GameSessions just as
 * DescribeGameSessions does. DescribeFleetLocationAttributes has null and so names no item member,
 * although its pages are still linked by NextToken.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'Limit' },
  {
    DescribeFleetAttributes: 'FleetAttributes',
    DescribeFleetCapacity: 'FleetCapacity',
    DescribeFleetEvents: 'Events',
    DescribeFleetLocationAttributes: null,
    DescribeFleetUtilization: 'FleetUtilization',
    DescribeGameServerInstances: 'GameServerInstances',
    DescribeGameSessionDetails: 'GameSessionDetails',
    DescribeGameSessionQueues: 'GameSessionQueues',
    DescribeGameSessions: 'GameSessions',
    DescribeInstances: 'Instances',
    DescribeMatchmakingConfigurations: 'Configurations',
    DescribeMatchmakingRuleSets: 'RuleSets',
    DescribePlayerSessions: 'PlayerSessions',
    DescribeScalingPolicies: 'ScalingPolicies',
    ListAliases: 'Aliases',
    ListBuilds: 'Builds',
    ListCompute: 'ComputeList',
    ListContainerGroupDefinitions: 'ContainerGroupDefinitions',
    ListFleets: 'FleetIds',
    ListGameServerGroups: 'GameServerGroups',
    ListGameServers: 'GameServers',
    ListLocations: 'Locations',
    ListScripts: 'Scripts',
    SearchGameSessions: 'GameSessions',
  },
);
