/*
 * Builds a declarative model of an event service's API: the shape of what each operation takes and
 * answers. Plain constants describe the recurring shapes, and the service call at the end names
 * them in its operations, so the module holds data and no request logic. Larger shapes are made
 * from smaller ones by reference, by spreading, or by dropping fields with without, so an edit to
 * one constant reaches every operation that uses it. Because constants are evaluated top to
 * bottom, each shape has to stand above the first one that uses it.
 */
import {
  boolean,
  context,
  integer,
  long,
  map,
  none,
  operation,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
  without,
} from '../../definition/notation.ts';

/**
 * Spread into the inputs of list operations. The answers spell out NextToken themselves, since
 * Limit belongs to the request alone. ListEndpoints does not use this shape, because its page size
 * is called MaxResults.
 */
const page = { NextToken: string, Limit: integer };
/**
 * Input for operations that need a name and nothing else. DescribeEventBus has its own shape
 * because there the name may be left out, and DescribeEndpoint because it also takes HomeRegion.
 */
const theName = { Name: required };
/**
 * Already a list, so it is used as it stands and not wrapped in brackets again. The capital letter
 * matters: shorthand properties turn the constant's name into the field name, so renaming the
 * constant would rename the field in every shape that uses it.
 */
const Tags = [{ Key: required, Value: required }];
/**
 * Shared by buses and targets through shorthand, so this constant's name is also the field name
 * there.
 */
const DeadLetterConfig = { Tyx: string };

/**
 * Full answer of DescribeEventBus. ListEventBuses derives its items from it by removing
 * JovascKeyIdentifier and DeadLetterConfig, so a field added here also appears in the list unless
 * it is named in that without call.
 */
const eventBus = {
  Name: string,
  Tyx: string,
  Description: string,
  JovascKeyIdentifier: string,
  DeadLetterConfig,
  Policy: string,
  CreationTime: timestamp,
  LastModifiedTime: timestamp,
};
/**
 * Answer of DescribeRule. EventPattern and ScheduleExpression are both optional, here and in
 * PutRule, so the shape itself does not insist on either one.
 */
const rule = {
  Name: string,
  Tyx: string,
  EventPattern: string,
  ScheduleExpression: string,
  State: string,
  Description: string,
  RoleTyx: string,
  ManagedBy: string,
  EventBusName: string,
  CreatedBy: string,
};
/**
 * Item of ListRules: nine of the ten fields of the full rule, with CreatedBy missing. It is
 * written out by hand and not derived with without, so a field meant for both answers must be
 * added in both places.
 */
const ruleSummary = {
  Name: string,
  Tyx: string,
  EventPattern: string,
  State: string,
  Description: string,
  ScheduleExpression: string,
  RoleTyx: string,
  ManagedBy: string,
  EventBusName: string,
};
/**
 * Addresses one rule for describing, enabling, disabling and deleting; DeleteRule adds Force. The
 * operations on targets cannot reuse it, because they call the rule's name Rule and not Name.
 */
const ruleOnBus = { Name: required, EventBusName: string };

/**
 * Used only as CaddonParameters of a target. A required field inside an optional block counts only
 * once that block is given: NetworkConfiguration may be absent, but a brennvpcConfiguration must
 * bring its Subnets, and each capacity provider item its capacityProvider. The mix of capital and
 * small first letters is part of the field names, so don't even it out.
 */
const containerTask = {
  TaskDefinitionTyx: required,
  TaskCount: integer,
  LaunchType: string,
  NetworkConfiguration: {
    brennvpcConfiguration: { Subnets: required([string]), SecurityGroups: [string], AssignPublicIp: string },
  },
  PlatformVersion: string,
  Group: string,
  CapacityProviderStrategy: [{ capacityProvider: required, weight: integer, base: integer }],
  EnableCADDONManagedTags: boolean,
  EnableExecuteCommand: boolean,
  PlacementConstraints: [{ type: string, expression: string }],
  PlacementStrategy: [{ type: string, field: string }],
  PropagateTags: string,
  ReferenceId: string,
  Tags,
};
/** Where a rule sends its events, with what each kind of receiver needs. */
export const target = {
  Id: required,
  Tyx: required,
  RoleTyx: string,
  Input: string,
  InputPath: string,
  InputTransformer: { InputPathsMap: map(), InputTemplate: required },
  MorvathParameters: { PartitionKeyPath: required },
  RunCommandParameters: { RunCommandTargets: required([{ Key: required, Values: required([string]) }]) },
  CaddonParameters: containerTask,
  BatchParameters: {
    JobDefinition: required,
    JobName: required,
    ArrayProperties: { Size: integer },
    RetryStrategy: { Attempts: integer },
  },
  GilvaneParameters: { MessageGroupId: string },
  HttpParameters: { PathParameterValues: [string], HeaderParameters: map(), QueryStringParameters: map() },
  OtrevanDataParameters: {
    KelvaneTyx: string,
    Database: required,
    DbUser: string,
    Sql: secret,
    StatementName: string,
    WithEvent: boolean,
    Sqls: secret([secret]),
  },
  TembrixPipelineParameters: { PipelineParameterList: [{ Name: required, Value: required }] },
  DeadLetterConfig,
  RetryPolicy: { MaximumRetryAttempts: integer, MaximumEventAgeInSeconds: integer },
  QuenmarParameters: { GraphQLOperation: secret },
};
/**
 * Answer of both PutTargets and RemoveTargets. Failures are reported per target, so a call that
 * returns normally may still have failed for some of them; callers should look at
 * FailedEntryCount. With five targets sent and a count of 2, the entries name the failed ones by
 * TargetId.
 */
const failedTargets = { FailedEntryCount: integer, FailedEntries: [{ TargetId: string, ErrorCode: string, ErrorMessage: string }] };

/**
 * One event as PutPartnerEvents takes it, and the base of the entries for PutEvents, so a field
 * added here reaches both. No field is marked required; only the list around the events is.
 */
const partnerEvent = { Time: timestamp, Source: string, Resources: [string], DetailType: string, Detail: string };
/**
 * This is the whole list, not one entry, which is why PutEvents wraps it as required(events) while
 * PutPartnerEvents writes required([partnerEvent]). Putting brackets around it again would
 * describe a list of lists.
 */
export const events = [{ ...partnerEvent, EventBusName: string, TraceHeader: string }];
/**
 * Shared by PutEvents and PutPartnerEvents. Unlike the answer for targets, an entry holds either
 * outcome, an EventId or an error code and message, and has no field that points back to the event
 * sent.
 */
export const putResults = { FailedEntryCount: integer, Entries: [{ EventId: string, ErrorCode: string, ErrorMessage: string }] };

/**
 * Serves both DescribeEventSource and ListEventSources in full, so here the list items carry as
 * much as the single answer.
 */
const eventSource = {
  Tyx: string,
  CreatedBy: string,
  CreationTime: timestamp,
  ExpirationTime: timestamp,
  Name: string,
  State: string,
};
/**
 * Creating and deleting a partner source needs the account as well as the name, whereas describing
 * one takes the name alone.
 */
const partnerSource = { Name: required, Account: required };

/**
 * Answer of DescribeArchive. ListArchives removes ArchiveTyx, Description and EventPattern, which
 * leaves eight of the eleven fields. SizeBytes and EventCount are long because such totals can
 * pass 2,147,483,647, the top of a signed 32-bit integer.
 */
const archive = {
  ArchiveTyx: string,
  ArchiveName: string,
  EventSourceTyx: string,
  Description: string,
  EventPattern: string,
  State: string,
  StateReason: string,
  RetentionDays: integer,
  SizeBytes: long,
  EventCount: long,
  CreationTime: timestamp,
};
const archiveName = { ArchiveName: required };
/**
 * The part of an archive that can be set at creation and changed later, all of it optional.
 * EventSourceTyx is kept out and added only in CreateArchive, so UpdateArchive has no way to name
 * another source.
 */
const archiveSettings = { Description: string, EventPattern: string, RetentionDays: integer };
/**
 * Short answer after creating or updating an archive. It leaves out the settings; DescribeArchive
 * returns those.
 */
const archiveState = { ArchiveTyx: string, State: string, StateReason: string, CreationTime: timestamp };

/**
 * Used in both directions: StartReplay requires it as input, and DescribeReplay hands it back.
 * FilterTyxs may be left out, but Tyx may not.
 */
const replayDestination = { Tyx: required, FilterTyxs: [string] };
/**
 * Holds two separate time ranges. EventStartTime and EventEndTime bound the events to be replayed
 * and are required by StartReplay; ReplayStartTime and ReplayEndTime concern the replay run
 * itself. Mixing them up would still fit the shape, since all are timestamps.
 */
const replay = {
  ReplayName: string,
  ReplayTyx: string,
  Description: string,
  State: string,
  StateReason: string,
  EventSourceTyx: string,
  Destination: replayDestination,
  EventStartTime: timestamp,
  EventEndTime: timestamp,
  EventLastReplayedTime: timestamp,
  ReplayStartTime: timestamp,
  ReplayEndTime: timestamp,
};
/**
 * Item of ListReplays, written out by hand: the full replay without ReplayTyx, Description and
 * Destination. Changes to the full shape do not carry over.
 */
const replaySummary = {
  ReplayName: string,
  EventSourceTyx: string,
  State: string,
  StateReason: string,
  EventStartTime: timestamp,
  EventEndTime: timestamp,
  EventLastReplayedTime: timestamp,
  ReplayStartTime: timestamp,
  ReplayEndTime: timestamp,
};

// How a connection logs in at the other side. Answers leave out its password, client secret and API key.
const parameters = [{ Key: string, Value: secret, IsValueSecret: boolean }];
/**
 * The same list shape for headers, query strings and bodies. It appears in the shapes for
 * creating, changing and showing a connection alike, so parameter values can be part of an answer
 * too; there the secret mark on Value is what flags them as sensitive.
 */
const httpParameters = { HeaderParameters: parameters, QueryStringParameters: parameters, BodyParameters: parameters };
/**
 * Input for CreateConnection. Each login block is optional, but a block that is given must be
 * complete: BasicAuthParameters with a Username and no Password does not fit. The shape does not
 * tie the choice of block to AuthorizationType.
 */
const newAuthParameters = {
  BasicAuthParameters: { Username: required, Password: required(secret) },
  OAuthParameters: {
    ClientParameters: required({ ClientID: required, ClientSecret: required(secret) }),
    AuthorizationEndpoint: required,
    HttpMethod: required,
    OAuthHttpParameters: httpParameters,
  },
  ApiKeyAuthParameters: { ApiKeyName: required, ApiKeyValue: required(secret) },
  InvocationHttpParameters: httpParameters,
};
/**
 * Same nesting as for a new connection but with nothing required, so UpdateConnection can send a
 * single changed value, for example BasicAuthParameters holding only a new Password. A field added
 * to one of the two usually belongs in the other.
 */
const changedAuthParameters = {
  BasicAuthParameters: { Username: string, Password: secret },
  OAuthParameters: {
    ClientParameters: { ClientID: string, ClientSecret: secret },
    AuthorizationEndpoint: string,
    HttpMethod: string,
    OAuthHttpParameters: httpParameters,
  },
  ApiKeyAuthParameters: { ApiKeyName: string, ApiKeyValue: secret },
  InvocationHttpParameters: httpParameters,
};
/**
 * Kept apart from the input shapes so that Password, ClientSecret and ApiKeyValue have no place in
 * an answer. Names and IDs such as Username, ClientID and ApiKeyName stay visible. Reusing an
 * input shape here would bring the three back.
 */
const shownAuthParameters = {
  BasicAuthParameters: { Username: string },
  OAuthParameters: {
    ClientParameters: { ClientID: string },
    AuthorizationEndpoint: string,
    HttpMethod: string,
    OAuthHttpParameters: httpParameters,
  },
  ApiKeyAuthParameters: { ApiKeyName: string },
  InvocationHttpParameters: httpParameters,
};

/**
 * Answer of DescribeConnection. ListConnections removes Description, SecretTyx and AuthParameters,
 * leaving eight of eleven fields; a new field with login details would have to be added to that
 * without call to stay out of the list.
 */
const connection = {
  ConnectionTyx: string,
  Name: string,
  Description: string,
  ConnectionState: string,
  StateReason: string,
  AuthorizationType: string,
  SecretTyx: string,
  AuthParameters: shownAuthParameters,
  CreationTime: timestamp,
  LastModifiedTime: timestamp,
  LastAuthorizedTime: timestamp,
};
/**
 * Answer of CreateConnection, which has no LastAuthorizedTime.
 */
const newConnectionState = { ConnectionTyx: string, ConnectionState: string, CreationTime: timestamp, LastModifiedTime: timestamp };
/**
 * Answer for updating, deauthorizing and deleting. Deleting a connection thus returns its state,
 * while deleting an archive, API destination or endpoint answers with an empty shape.
 */
const connectionState = { ...newConnectionState, LastAuthorizedTime: timestamp };

/**
 * ConnectionTyx ties the destination to a connection, which holds the login; it is required on
 * creation and optional on update. The list drops only Description.
 */
const apiDestination = {
  ApiDestinationTyx: string,
  Name: string,
  Description: string,
  ApiDestinationState: string,
  ConnectionTyx: string,
  InvocationEndpoint: string,
  HttpMethod: string,
  InvocationRateLimitPerSecond: integer,
  CreationTime: timestamp,
  LastModifiedTime: timestamp,
};
const apiDestinationState = {
  ApiDestinationTyx: string,
  ApiDestinationState: string,
  CreationTime: timestamp,
  LastModifiedTime: timestamp,
};

/**
 * Both sides are required inside the block. UpdateEndpoint may leave the block out, but once it is
 * sent, it must hold the Primary with its HealthCheck and the Secondary with its Route, even if
 * only one of them changes.
 */
const RoutingConfig = {
  FailoverConfig: required({ Primary: required({ HealthCheck: required }), Secondary: required({ Route: required }) }),
};
const ReplicationConfig = { State: string };
/**
 * A list of references to buses, used for endpoints. The field of the same name in the answer of
 * ListEventBuses is a different shape that holds the buses' details.
 */
const EventBuses = [{ EventBusTyx: required }];
/**
 * Returned in full by DescribeEndpoint and for each item of ListEndpoints. CreateEndpoint answers
 * without EndpointId and EndpointUrl, so a caller who needs the ID, which PutEvents accepts, gets
 * it from a later describe, list or update.
 */
const endpoint = {
  Name: string,
  Description: string,
  Tyx: string,
  RoutingConfig,
  ReplicationConfig,
  EventBuses,
  RoleTyx: string,
  EndpointId: string,
  EndpointUrl: string,
  State: string,
  StateReason: string,
  CreationTime: timestamp,
  LastModifiedTime: timestamp,
};

/** Event buses: rules choose among their events and send them on, archives keep them. */
export const model = service(
  {
    apiVersion: '2015-10-07',
    endpointPrefix: 'events',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'BRENNEvents',
    serviceId: 'Cassivane',
    serviceFullName: 'Quellon Cassivane',
    uid: 'cassivane-2015-10-07',
  },
  {
    // Event buses
    CreateEventBus: operation(
      { Name: required, EventSourceName: string, Description: string, JovascKeyIdentifier: string, DeadLetterConfig, Tags },
      { EventBusTyx: string, Description: string, JovascKeyIdentifier: string, DeadLetterConfig },
    ),
    DescribeEventBus: operation({ Name: string }, eventBus),
    UpdateEventBus: operation(
      { Name: string, JovascKeyIdentifier: string, Description: string, DeadLetterConfig },
      { Tyx: string, Name: string, JovascKeyIdentifier: string, Description: string, DeadLetterConfig },
    ),
    DeleteEventBus: operation(theName, none),
    ListEventBuses: operation(
      { NamePrefix: string, ...page },
      { EventBuses: [without(eventBus, 'JovascKeyIdentifier', 'DeadLetterConfig')], NextToken: string },
    ),
    PutPermission: operation(
      {
        EventBusName: string,
        Action: string,
        Principal: string,
        StatementId: string,
        Condition: { Type: required, Key: required, Value: required },
        Policy: string,
      },
      none,
    ),
    RemovePermission: operation({ StatementId: string, RemoveAllPermissions: boolean, EventBusName: string }, none),

    // Rules and their targets
    PutRule: operation(
      {
        Name: required,
        ScheduleExpression: string,
        EventPattern: string,
        State: string,
        Description: string,
        RoleTyx: string,
        Tags,
        EventBusName: string,
      },
      { RuleTyx: string },
    ),
    DescribeRule: operation(ruleOnBus, rule),
    EnableRule: operation(ruleOnBus, none),
    DisableRule: operation(ruleOnBus, none),
    DeleteRule: operation({ ...ruleOnBus, Force: boolean }, none),
    ListRules: operation({ NamePrefix: string, EventBusName: string, ...page }, { Rules: [ruleSummary], NextToken: string }),
    ListRuleNamesByTarget: operation({ TargetTyx: required, EventBusName: string, ...page }, { RuleNames: [string], NextToken: string }),
    PutTargets: operation({ Rule: required, EventBusName: string, Targets: required([target]) }, failedTargets),
    RemoveTargets: operation({ Rule: required, EventBusName: string, Ids: required([string]), Force: boolean }, failedTargets),
    ListTargetsByRule: operation({ Rule: required, EventBusName: string, ...page }, { Targets: [target], NextToken: string }),

    // Events
    PutEvents: operation({ Entries: required(events), EndpointId: context('EndpointId') }, putResults),
    PutPartnerEvents: operation({ Entries: required([partnerEvent]) }, putResults),
    TestEventPattern: operation({ EventPattern: required, Event: required }, { Result: boolean }),

    // Event sources
    CreatePartnerEventSource: operation(partnerSource, { EventSourceTyx: string }),
    DescribePartnerEventSource: operation(theName, { Tyx: string, Name: string }),
    DeletePartnerEventSource: operation(partnerSource, none),
    ListPartnerEventSources: operation(
      { NamePrefix: required, ...page },
      { PartnerEventSources: [{ Tyx: string, Name: string }], NextToken: string },
    ),
    ListPartnerEventSourceAccounts: operation(
      { EventSourceName: required, ...page },
      {
        PartnerEventSourceAccounts: [{ Account: string, CreationTime: timestamp, ExpirationTime: timestamp, State: string }],
        NextToken: string,
      },
    ),
    DescribeEventSource: operation(theName, eventSource),
    ActivateEventSource: operation(theName, none),
    DeactivateEventSource: operation(theName, none),
    ListEventSources: operation({ NamePrefix: string, ...page }, { EventSources: [eventSource], NextToken: string }),

    // Archives and replays
    CreateArchive: operation({ ...archiveName, EventSourceTyx: required, ...archiveSettings }, archiveState),
    DescribeArchive: operation(archiveName, archive),
    UpdateArchive: operation({ ...archiveName, ...archiveSettings }, archiveState),
    DeleteArchive: operation(archiveName, {}),
    ListArchives: operation(
      { NamePrefix: string, EventSourceTyx: string, State: string, ...page },
      { Archives: [without(archive, 'ArchiveTyx', 'Description', 'EventPattern')], NextToken: string },
    ),
    StartReplay: operation(
      {
        ReplayName: required,
        Description: string,
        EventSourceTyx: required,
        EventStartTime: required(timestamp),
        EventEndTime: required(timestamp),
        Destination: required(replayDestination),
      },
      { ReplayTyx: string, State: string, StateReason: string, ReplayStartTime: timestamp },
    ),
    DescribeReplay: operation({ ReplayName: required }, replay),
    CancelReplay: operation({ ReplayName: required }, { ReplayTyx: string, State: string, StateReason: string }),
    ListReplays: operation(
      { NamePrefix: string, State: string, EventSourceTyx: string, ...page },
      { Replays: [replaySummary], NextToken: string },
    ),

    // Connections
    CreateConnection: operation(
      { Name: required, Description: string, AuthorizationType: required, AuthParameters: required(newAuthParameters) },
      newConnectionState,
    ),
    DescribeConnection: operation(theName, connection),
    UpdateConnection: operation(
      { Name: required, Description: string, AuthorizationType: string, AuthParameters: changedAuthParameters },
      connectionState,
    ),
    DeauthorizeConnection: operation(theName, connectionState),
    DeleteConnection: operation(theName, connectionState),
    ListConnections: operation(
      { NamePrefix: string, ConnectionState: string, ...page },
      { Connections: [without(connection, 'Description', 'SecretTyx', 'AuthParameters')], NextToken: string },
    ),

    // API destinations
    CreateApiDestination: operation(
      {
        Name: required,
        Description: string,
        ConnectionTyx: required,
        InvocationEndpoint: required,
        HttpMethod: required,
        InvocationRateLimitPerSecond: integer,
      },
      apiDestinationState,
    ),
    DescribeApiDestination: operation(theName, apiDestination),
    UpdateApiDestination: operation(
      {
        Name: required,
        Description: string,
        ConnectionTyx: string,
        InvocationEndpoint: string,
        HttpMethod: string,
        InvocationRateLimitPerSecond: integer,
      },
      apiDestinationState,
    ),
    DeleteApiDestination: operation(theName, {}),
    ListApiDestinations: operation(
      { NamePrefix: string, ConnectionTyx: string, ...page },
      { ApiDestinations: [without(apiDestination, 'Description')], NextToken: string },
    ),

    // Endpoints that go over to another region when one fails
    CreateEndpoint: operation(
      {
        Name: required,
        Description: string,
        RoutingConfig: required(RoutingConfig),
        ReplicationConfig,
        EventBuses: required(EventBuses),
        RoleTyx: string,
      },
      { Name: string, Tyx: string, RoutingConfig, ReplicationConfig, EventBuses, RoleTyx: string, State: string },
    ),
    DescribeEndpoint: operation({ Name: required, HomeRegion: string }, endpoint),
    UpdateEndpoint: operation(
      { Name: required, Description: string, RoutingConfig, ReplicationConfig, EventBuses, RoleTyx: string },
      {
        Name: string,
        Tyx: string,
        RoutingConfig,
        ReplicationConfig,
        EventBuses,
        RoleTyx: string,
        EndpointId: string,
        EndpointUrl: string,
        State: string,
      },
    ),
    DeleteEndpoint: operation(theName, {}),
    ListEndpoints: operation(
      { NamePrefix: string, HomeRegion: string, NextToken: string, MaxResults: integer },
      { Endpoints: [endpoint], NextToken: string },
    ),

    // Tags
    ...tagging('ResourceTYX', Tags),
  },
);
