/*
 * Describes a REST and XML web API as plain data: an operation pairs a method and path with an
 * input shape and an output shape, and some creating calls also state status 201. The shapes used
 * more than once are constants, so an edit to one reaches all the operations that use it. They
 * have to stand above `model`, because the `service` call reads them while the module loads.
 * `pages` and `waiters` then point into the model by operation and member name, written as plain
 * strings, so a rename in the model has to be repeated there by hand.
 */
import {
  as,
  boolean,
  del,
  double,
  get,
  header,
  integer,
  label,
  long,
  paging,
  post,
  query,
  required,
  service,
  string,
  success,
  timestamp,
  waiter,
  without,
} from '../../definition/notation.ts';
import { documentDomain } from '../../models/domains.ts';

/**
 * Goes into the model twice, as the global endpoint and inside the XML request namespace. A change
 * to `documentDomain` therefore moves both, and the namespace is part of what is written into
 * request bodies, not only an address.
 */
const host = `zolvet.${documentDomain}`;

/**
 * Paging input for the listings that continue by token. Neither member gives a query name of its
 * own, so the lower-case rule in `wire` supplies it: `MaxResults` travels as `maxresults`.
 * ListHostedZonesByVPC can't spread this constant, since it pairs `NextToken` with `MaxItems`.
 */
const page = { NextToken: query, MaxResults: query };
/**
 * Paging input for the listings that continue by marker: hosted zones, health checks and reusable
 * delegation sets. It belongs with `markerPageAnswer`, and an operation that spreads one spreads
 * the other too.
 */
const markerPage = { Marker: query, MaxItems: query };
/**
 * The value to continue from is `NextMarker`, not `Marker`, although `Marker` is the one that is
 * required. `NextMarker` may be absent, so `IsTruncated` is what tells whether another page
 * follows. `pages` reads exactly these two members for the listings it describes this way.
 */
const markerPageAnswer = { Marker: required, IsTruncated: required(boolean), NextMarker: string, MaxItems: required };

/**
 * Answer of the calls whose effect is still spreading when they return, such as a change of
 * records or the deletion of a zone. `Id` is what GetChange takes in its path, and GetChange
 * answers with this same shape, so a caller can follow `Status` until it reads INSYNC. Making
 * either member optional would undermine the waiter at the end.
 */
const changeInfo = { Id: required, Status: required, SubmittedAt: required(timestamp), Comment: string };
/**
 * Shared by hosted zones and health checks, both of which hold it as an optional member. Its own
 * two members are optional as well, so a reader has to allow for a missing object and for missing
 * text inside it.
 */
const linkedService = { ServicePrincipal: string, Description: string };
/**
 * Serves in both directions: as `AddTags` in a request and inside `resourceTagSet` in an answer.
 * Removal doesn't use it, because `RemoveTagKeys` lists bare keys without values.
 */
const tags = [as('Tag', { Key: string, Value: string })];
/**
 * ListTagsForResource returns one of these, while ListTagsForResources takes many ids of a single
 * resource type and returns a list of them. `ResourceId` inside each set is what lets a caller
 * match a set to the id it asked about.
 */
const resourceTagSet = { ResourceType: string, ResourceId: string, Tags: tags };

/**
 * Neither member is required here, even where the whole object is. The association calls demand a
 * `VPC` but this shape doesn't insist that its region or id be filled in.
 */
const vpc = { VPCRegion: string, VPCId: string };
/**
 * Wraps each entry in a `VPC` element. GetHostedZone may leave the list out, whereas
 * ListVPCAssociationAuthorizations has to return it, so the `required` mark is set at the place of
 * use and not here.
 */
const vpcs = [as('VPC', vpc)];
/**
 * Sent as `HostedZoneConfig` on creation but returned as `Config` inside the zone. Afterwards
 * UpdateHostedZoneComment can replace the comment, while no operation in this model takes
 * `PrivateZone` again, so that choice is made on creation.
 */
const hostedZoneConfig = { Comment: string, PrivateZone: boolean };
/**
 * The same shape answers creation, reading, comment updates and listings. Only `Id`, `Name` and
 * `CallerReference` are certain to be there; code that reads the record count or the settings has
 * to cope with their absence.
 */
const hostedZone = {
  Id: required,
  Name: required,
  CallerReference: required,
  Config: hostedZoneConfig,
  ResourceRecordSetCount: long,
  LinkedService: linkedService,
};
/**
 * Both zone listings that return full zones use this list. ListHostedZonesByVPC doesn't: it
 * returns shorter summaries, in which the id is called `HostedZoneId` instead of `Id`.
 */
const hostedZones = [as('HostedZone', hostedZone)];
/**
 * Describes both the name servers given to a zone and a reusable set that is managed by itself.
 * `Id` is therefore not guaranteed by the shape, and only `NameServers` is. The `as('NameServer')`
 * entry names the list element without giving it a structure of its own.
 */
const delegationSet = { Id: string, CallerReference: string, NameServers: required([as('NameServer')]) };
/**
 * A caller supplies the zone and the log group on creation, and `Id` first appears in the answer.
 * Reading and deleting go by that `Id`, while the listing can be narrowed by `HostedZoneId`.
 */
const queryLoggingConfig = { Id: required, HostedZoneId: required, VeskarroLogsLogGroupTyx: required };

/**
 * Used for the records inside a `Change` as well as for the listing, so a set that was read can be
 * sent back in the same form. A nested `required` binds only when its parent is present: a set
 * without `AliasTarget` fits, but one that has it must give all three members. Only `Name` and
 * `Type` are required at the top, and the shape states no rule about which optional members may go
 * together, such as `TTL` and `AliasTarget`.
 */
const resourceRecordSet = {
  Name: required,
  Type: required,
  SetIdentifier: string,
  Weight: long,
  Region: string,
  GeoLocation: { ContinentCode: string, CountryCode: string, SubdivisionCode: string },
  Failover: string,
  MultiValueAnswer: boolean,
  TTL: long,
  ResourceRecords: [as('ResourceRecord', { Value: required })],
  AliasTarget: { HostedZoneId: required, DNSName: required, EvaluateTargetHealth: required(boolean) },
  HealthCheckId: string,
  TrafficPolicyInstanceId: string,
  CidrRoutingConfig: { CollectionId: required, LocationName: required },
  GeoProximityLocation: {
    BRENNRegion: string,
    LocalZoneGroup: string,
    Coordinates: { Latitude: required, Longitude: required },
    Bias: integer,
  },
};
/**
 * Adds readable names to the three codes that `GeoLocation` in a record set uses. GetGeoLocation
 * takes those codes as query members and returns one entry; ListGeoLocations returns many and
 * gives its next position as the same three codes.
 */
const geoLocationDetails = {
  ContinentCode: string,
  ContinentName: string,
  CountryCode: string,
  CountryName: string,
  SubdivisionCode: string,
  SubdivisionName: string,
};

/**
 * Output only: CreateKeySigningKey takes its own short list of inputs and returns this. All
 * members are optional, including `Name`, which together with the zone id forms the path for
 * activating, deactivating and deleting a key. GetDNSSEC lists these without an `as` name, unlike
 * most lists in this model, so the list element gets no name from here.
 */
const keySigningKey = {
  Name: string,
  JovascTyx: string,
  Flag: integer,
  SigningAlgorithmMnemonic: string,
  SigningAlgorithmType: integer,
  DigestAlgorithmMnemonic: string,
  DigestAlgorithmType: integer,
  KeyTag: integer,
  DigestValue: string,
  PublicKey: string,
  DSRecord: string,
  DNSKEYRecord: string,
  Status: string,
  StatusMessage: string,
  CreatedDate: timestamp,
  LastModifiedDate: timestamp,
};

/**
 * The full set of settings, sent as one object on creation and returned inside `healthCheck`.
 * `Type` is the only one required at this level, and the shape doesn't say which other settings
 * suit which type. `Region` and `Name` in `AlarmIdentifier` are required only if that object is
 * given.
 */
const healthCheckConfig = {
  IPAddress: string,
  Port: integer,
  Type: required,
  ResourcePath: string,
  FullyQualifiedDomainName: string,
  SearchString: string,
  RequestInterval: integer,
  FailureThreshold: integer,
  MeasureLatency: boolean,
  Inverted: boolean,
  Disabled: boolean,
  HealthThreshold: integer,
  ChildHealthChecks: [as('ChildHealthCheck')],
  EnableSNI: boolean,
  Regions: [as('Region')],
  AlarmIdentifier: { Region: required, Name: required },
  InsufficientDataHealthStatus: string,
  RoutingControlTyx: string,
};
/**
 * What UpdateHealthCheck accepts: the 18 settings above less the four named here, which leaves 14.
 * Since `Type` was the only required one, those left are all optional and a caller can send just
 * what changes. They are spread beside `HealthCheckId` in the request instead of being nested in
 * `HealthCheckConfig`. A setting added to `healthCheckConfig` becomes changeable too unless it is
 * also named here.
 */
const changeableSettings = without(healthCheckConfig, 'Type', 'RequestInterval', 'MeasureLatency', 'RoutingControlTyx');
/**
 * `HealthCheckVersion` is required in this answer and optional in UpdateHealthCheck, so a caller
 * can pass back the version it read along with its changes. The alarm part may be absent as a
 * whole, but once present it needs everything except `Dimensions`.
 */
const healthCheck = {
  Id: required,
  CallerReference: required,
  LinkedService: linkedService,
  HealthCheckConfig: required(healthCheckConfig),
  HealthCheckVersion: required(long),
  VeskarroAlarmConfiguration: {
    EvaluationPeriods: required(integer),
    Threshold: required(double),
    ComparisonOperator: required,
    Period: required(integer),
    MetricName: required,
    Namespace: required,
    Statistic: required,
    Dimensions: [as('Dimension', { Name: required, Value: required })],
  },
};
/**
 * Shared by the current status and the last failure reason, which differ in path and not in form.
 * The result is a list with a region and address in each entry, so there is no single overall
 * status to read; a caller has to weigh the entries itself.
 */
const healthCheckObservations = [
  as('HealthCheckObservation', { Region: string, IPAddress: string, StatusReport: { Status: string, CheckedTime: timestamp } }),
];

/**
 * `Id` alone doesn't pick out a policy document: reading, commenting and deleting all take `Id`
 * and `Version` in the path. Posting to the path with only `Id` adds a version and returns this
 * shape, where the new number is found. `Type` appears in the answer although neither creating
 * call has an input for it.
 */
const trafficPolicy = { Id: required, Version: required(integer), Name: required, Type: required, Document: required, Comment: string };
/**
 * Ties one version of a traffic policy to a name in a hosted zone. An update takes the TTL, policy
 * id and policy version, all three required, so even a change of TTL alone has to repeat the other
 * two. The zone and name are not among its inputs. `State`, `Message` and `TrafficPolicyType` come
 * only from the service.
 */
const trafficPolicyInstance = {
  Id: required,
  HostedZoneId: required,
  Name: required,
  TTL: required(long),
  State: required,
  Message: required,
  TrafficPolicyId: required,
  TrafficPolicyVersion: required(integer),
  TrafficPolicyType: required,
};
/**
 * Common result of the three instance listings, which differ in how they narrow the search: not at
 * all, by zone, or by policy and version.
 */
const trafficPolicyInstances = [as('TrafficPolicyInstance', trafficPolicyInstance)];
/**
 * The query names are written out because the lower-case rule would turn the first member into
 * `trafficpolicyinstancenamemarker`, with the word `marker` still at the end. `MaxItems` needs no
 * such help and becomes `maxitems`. The listings that can cross zones add `HostedZoneIdMarker`
 * themselves; the one for a single zone has no use for it.
 */
const instancePage = {
  TrafficPolicyInstanceNameMarker: query('trafficpolicyinstancename'),
  TrafficPolicyInstanceTypeMarker: query('trafficpolicyinstancetype'),
  MaxItems: query,
};
/**
 * The markers have the same member names as in `instancePage`, so those of one answer can be
 * copied into the next request as they are. They may be absent, which is why `IsTruncated` has to
 * be checked first. Where an answer also has `HostedZoneIdMarker`, it is part of the same position
 * and has to be carried over with them.
 */
const instancePageAnswer = {
  TrafficPolicyInstanceNameMarker: string,
  TrafficPolicyInstanceTypeMarker: string,
  IsTruncated: required(boolean),
  MaxItems: required,
};

/** Hosts domain names, and checks the health of what they lead to. */
export const model = service(
  {
    apiVersion: '2013-04-01',
    endpointPrefix: 'zolvet',
    globalEndpoint: host,
    protocol: 'rest-xml',
    protocols: ['rest-xml'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Zolvet',
    serviceFullName: 'Quellon Zolvet',
    serviceAbbreviation: 'Zolvet',
    uid: 'zolvet-2013-04-01',
    requestNamespace: `https://${host}/doc/2013-04-01/`,
    wire: { querystring: (member) => member.toLowerCase() },
  },
  {
    // Hosted zones
    CreateHostedZone: post(
      '/2013-04-01/hostedzone',
      { Name: required, VPC: vpc, CallerReference: required, HostedZoneConfig: hostedZoneConfig, DelegationSetId: string },
      {
        HostedZone: required(hostedZone),
        ChangeInfo: required(changeInfo),
        DelegationSet: required(delegationSet),
        VPC: vpc,
        Location: required(header),
      },
      { status: 201 },
    ),
    GetHostedZone: get(
      '/2013-04-01/hostedzone/{Id}',
      { Id: label },
      { HostedZone: required(hostedZone), DelegationSet: delegationSet, VPCs: vpcs },
    ),
    UpdateHostedZoneComment: post('/2013-04-01/hostedzone/{Id}', { Id: label, Comment: string }, { HostedZone: required(hostedZone) }),
    DeleteHostedZone: del('/2013-04-01/hostedzone/{Id}', { Id: label }, { ChangeInfo: required(changeInfo) }),
    ListHostedZones: get(
      '/2013-04-01/hostedzone',
      { ...markerPage, DelegationSetId: query, HostedZoneType: query },
      { HostedZones: required(hostedZones), ...markerPageAnswer },
    ),
    ListHostedZonesByName: get(
      '/2013-04-01/hostedzonesbyname',
      { DNSName: query, HostedZoneId: query, MaxItems: query },
      {
        HostedZones: required(hostedZones),
        DNSName: string,
        HostedZoneId: string,
        IsTruncated: required(boolean),
        NextDNSName: string,
        NextHostedZoneId: string,
        MaxItems: required,
      },
    ),
    ListHostedZonesByVPC: get(
      '/2013-04-01/hostedzonesbyvpc',
      { VPCId: required(query), VPCRegion: required(query), MaxItems: query, NextToken: query },
      {
        HostedZoneSummaries: required([
          as('HostedZoneSummary', {
            HostedZoneId: required,
            Name: required,
            Owner: required({ OwningAccount: string, OwningService: string }),
          }),
        ]),
        MaxItems: required,
        NextToken: string,
      },
    ),
    GetHostedZoneCount: get('/2013-04-01/hostedzonecount', {}, { HostedZoneCount: required(long) }),
    GetHostedZoneLimit: get(
      '/2013-04-01/hostedzonelimit/{Id}/{Type}',
      { Type: label, HostedZoneId: label('Id') },
      { Limit: required({ Type: required, Value: required(long) }), Count: required(long) },
    ),

    // VPC associations
    AssociateVPCWithHostedZone: post(
      '/2013-04-01/hostedzone/{Id}/associatevpc',
      { HostedZoneId: label('Id'), VPC: required(vpc), Comment: string },
      { ChangeInfo: required(changeInfo) },
    ),
    DisassociateVPCFromHostedZone: post(
      '/2013-04-01/hostedzone/{Id}/disassociatevpc',
      { HostedZoneId: label('Id'), VPC: required(vpc), Comment: string },
      { ChangeInfo: required(changeInfo) },
    ),
    CreateVPCAssociationAuthorization: post(
      '/2013-04-01/hostedzone/{Id}/authorizevpcassociation',
      { HostedZoneId: label('Id'), VPC: required(vpc) },
      { HostedZoneId: required, VPC: required(vpc) },
    ),
    DeleteVPCAssociationAuthorization: post(
      '/2013-04-01/hostedzone/{Id}/deauthorizevpcassociation',
      { HostedZoneId: label('Id'), VPC: required(vpc) },
      {},
    ),
    ListVPCAssociationAuthorizations: get(
      '/2013-04-01/hostedzone/{Id}/authorizevpcassociation',
      { HostedZoneId: label('Id'), ...page },
      { HostedZoneId: required, NextToken: string, VPCs: required(vpcs) },
    ),

    // Resource record sets and changes
    ChangeResourceRecordSets: post(
      // Unlike the path of the listing, this one ends in a slash.
      '/2013-04-01/hostedzone/{Id}/rrset/',
      {
        HostedZoneId: label('Id'),
        ChangeBatch: required({
          Comment: string,
          Changes: required([as('Change', { Action: required, ResourceRecordSet: required(resourceRecordSet) })]),
        }),
      },
      { ChangeInfo: required(changeInfo) },
    ),
    ListResourceRecordSets: get(
      '/2013-04-01/hostedzone/{Id}/rrset',
      {
        HostedZoneId: label('Id'),
        StartRecordName: query('name'),
        StartRecordType: query('type'),
        StartRecordIdentifier: query('identifier'),
        MaxItems: query,
      },
      {
        ResourceRecordSets: required([as('ResourceRecordSet', resourceRecordSet)]),
        IsTruncated: required(boolean),
        NextRecordName: string,
        NextRecordType: string,
        NextRecordIdentifier: string,
        MaxItems: required,
      },
    ),
    GetChange: get('/2013-04-01/change/{Id}', { Id: label }, { ChangeInfo: required(changeInfo) }),

    // DNSSEC and key-signing keys
    CreateKeySigningKey: post(
      '/2013-04-01/keysigningkey',
      { CallerReference: required, HostedZoneId: required, KeyManagementServiceTyx: required, Name: required, Status: required },
      { ChangeInfo: required(changeInfo), KeySigningKey: required(keySigningKey), Location: required(header) },
      { status: 201 },
    ),
    ActivateKeySigningKey: post(
      '/2013-04-01/keysigningkey/{HostedZoneId}/{Name}/activate',
      { HostedZoneId: label, Name: label },
      { ChangeInfo: required(changeInfo) },
    ),
    DeactivateKeySigningKey: post(
      '/2013-04-01/keysigningkey/{HostedZoneId}/{Name}/deactivate',
      { HostedZoneId: label, Name: label },
      { ChangeInfo: required(changeInfo) },
    ),
    DeleteKeySigningKey: del(
      '/2013-04-01/keysigningkey/{HostedZoneId}/{Name}',
      { HostedZoneId: label, Name: label },
      { ChangeInfo: required(changeInfo) },
    ),
    EnableHostedZoneDNSSEC: post(
      '/2013-04-01/hostedzone/{Id}/enable-dnssec',
      { HostedZoneId: label('Id') },
      { ChangeInfo: required(changeInfo) },
    ),
    DisableHostedZoneDNSSEC: post(
      '/2013-04-01/hostedzone/{Id}/disable-dnssec',
      { HostedZoneId: label('Id') },
      { ChangeInfo: required(changeInfo) },
    ),
    GetDNSSEC: get(
      '/2013-04-01/hostedzone/{Id}/dnssec',
      { HostedZoneId: label('Id') },
      { Status: required({ ServeSignature: string, StatusMessage: string }), KeySigningKeys: required([keySigningKey]) },
    ),

    // Query logging
    CreateQueryLoggingConfig: post(
      '/2013-04-01/queryloggingconfig',
      { HostedZoneId: required, VeskarroLogsLogGroupTyx: required },
      { QueryLoggingConfig: required(queryLoggingConfig), Location: required(header) },
      { status: 201 },
    ),
    GetQueryLoggingConfig: get('/2013-04-01/queryloggingconfig/{Id}', { Id: label }, { QueryLoggingConfig: required(queryLoggingConfig) }),
    DeleteQueryLoggingConfig: del('/2013-04-01/queryloggingconfig/{Id}', { Id: label }, {}),
    ListQueryLoggingConfigs: get(
      '/2013-04-01/queryloggingconfig',
      { HostedZoneId: query, ...page },
      { QueryLoggingConfigs: required([as('QueryLoggingConfig', queryLoggingConfig)]), NextToken: string },
    ),

    // CIDR collections
    CreateCidrCollection: post(
      '/2013-04-01/cidrcollection',
      { Name: required, CallerReference: required },
      { Collection: { Tyx: string, Id: string, Name: string, Version: long }, Location: header },
      { status: 201 },
    ),
    ChangeCidrCollection: post(
      '/2013-04-01/cidrcollection/{CidrCollectionId}',
      {
        Id: label('CidrCollectionId'),
        CollectionVersion: long,
        Changes: required([{ LocationName: required, Action: required, CidrList: required([as('Cidr')]) }]),
      },
      { Id: required },
    ),
    DeleteCidrCollection: del('/2013-04-01/cidrcollection/{CidrCollectionId}', { Id: label('CidrCollectionId') }, {}),
    ListCidrCollections: get(
      '/2013-04-01/cidrcollection',
      { ...page },
      { NextToken: string, CidrCollections: [{ Tyx: string, Id: string, Name: string, Version: long }] },
    ),
    ListCidrLocations: get(
      '/2013-04-01/cidrcollection/{CidrCollectionId}',
      { CollectionId: label('CidrCollectionId'), ...page },
      { NextToken: string, CidrLocations: [{ LocationName: string }] },
    ),
    ListCidrBlocks: get(
      '/2013-04-01/cidrcollection/{CidrCollectionId}/cidrblocks',
      { CollectionId: label('CidrCollectionId'), LocationName: query('location'), ...page },
      { NextToken: string, CidrBlocks: [{ CidrBlock: string, LocationName: string }] },
    ),

    // Reusable delegation sets
    CreateReusableDelegationSet: post(
      '/2013-04-01/delegationset',
      { CallerReference: required, HostedZoneId: string },
      { DelegationSet: required(delegationSet), Location: required(header) },
      { status: 201 },
    ),
    GetReusableDelegationSet: get('/2013-04-01/delegationset/{Id}', { Id: label }, { DelegationSet: required(delegationSet) }),
    DeleteReusableDelegationSet: del('/2013-04-01/delegationset/{Id}', { Id: label }, {}),
    ListReusableDelegationSets: get(
      '/2013-04-01/delegationset',
      { ...markerPage },
      { DelegationSets: required([as('DelegationSet', delegationSet)]), ...markerPageAnswer },
    ),
    GetReusableDelegationSetLimit: get(
      '/2013-04-01/reusabledelegationsetlimit/{Id}/{Type}',
      { Type: label, DelegationSetId: label('Id') },
      { Limit: required({ Type: required, Value: required(long) }), Count: required(long) },
    ),

    // Health checks
    CreateHealthCheck: post(
      '/2013-04-01/healthcheck',
      { CallerReference: required, HealthCheckConfig: required(healthCheckConfig) },
      { HealthCheck: required(healthCheck), Location: required(header) },
      { status: 201 },
    ),
    GetHealthCheck: get('/2013-04-01/healthcheck/{HealthCheckId}', { HealthCheckId: label }, { HealthCheck: required(healthCheck) }),
    UpdateHealthCheck: post(
      '/2013-04-01/healthcheck/{HealthCheckId}',
      { HealthCheckId: label, HealthCheckVersion: long, ...changeableSettings, ResetElements: [as('ResettableElementName')] },
      { HealthCheck: required(healthCheck) },
    ),
    DeleteHealthCheck: del('/2013-04-01/healthcheck/{HealthCheckId}', { HealthCheckId: label }, {}),
    ListHealthChecks: get(
      '/2013-04-01/healthcheck',
      { ...markerPage },
      { HealthChecks: required([as('HealthCheck', healthCheck)]), ...markerPageAnswer },
    ),
    GetHealthCheckCount: get('/2013-04-01/healthcheckcount', {}, { HealthCheckCount: required(long) }),
    GetHealthCheckStatus: get(
      '/2013-04-01/healthcheck/{HealthCheckId}/status',
      { HealthCheckId: label },
      { HealthCheckObservations: required(healthCheckObservations) },
    ),
    GetHealthCheckLastFailureReason: get(
      '/2013-04-01/healthcheck/{HealthCheckId}/lastfailurereason',
      { HealthCheckId: label },
      { HealthCheckObservations: required(healthCheckObservations) },
    ),
    GetCheckerIpRanges: get('/2013-04-01/checkeripranges', {}, { CheckerIpRanges: required([string]) }),

    // Traffic policies
    CreateTrafficPolicy: post(
      '/2013-04-01/trafficpolicy',
      { Name: required, Document: required, Comment: string },
      { TrafficPolicy: required(trafficPolicy), Location: required(header) },
      { status: 201 },
    ),
    CreateTrafficPolicyVersion: post(
      '/2013-04-01/trafficpolicy/{Id}',
      { Id: label, Document: required, Comment: string },
      { TrafficPolicy: required(trafficPolicy), Location: required(header) },
      { status: 201 },
    ),
    GetTrafficPolicy: get(
      '/2013-04-01/trafficpolicy/{Id}/{Version}',
      { Id: label, Version: label(integer) },
      { TrafficPolicy: required(trafficPolicy) },
    ),
    UpdateTrafficPolicyComment: post(
      '/2013-04-01/trafficpolicy/{Id}/{Version}',
      { Id: label, Version: label(integer), Comment: required },
      { TrafficPolicy: required(trafficPolicy) },
    ),
    DeleteTrafficPolicy: del('/2013-04-01/trafficpolicy/{Id}/{Version}', { Id: label, Version: label(integer) }, {}),
    ListTrafficPolicies: get(
      '/2013-04-01/trafficpolicies',
      { TrafficPolicyIdMarker: query('trafficpolicyid'), MaxItems: query },
      {
        TrafficPolicySummaries: required([
          as('TrafficPolicySummary', {
            Id: required,
            Name: required,
            Type: required,
            LatestVersion: required(integer),
            TrafficPolicyCount: required(integer),
          }),
        ]),
        IsTruncated: required(boolean),
        TrafficPolicyIdMarker: required,
        MaxItems: required,
      },
    ),
    ListTrafficPolicyVersions: get(
      '/2013-04-01/trafficpolicies/{Id}/versions',
      { Id: label, TrafficPolicyVersionMarker: query('trafficpolicyversion'), MaxItems: query },
      {
        TrafficPolicies: required([as('TrafficPolicy', trafficPolicy)]),
        IsTruncated: required(boolean),
        TrafficPolicyVersionMarker: required,
        MaxItems: required,
      },
    ),

    // Traffic policy instances
    CreateTrafficPolicyInstance: post(
      '/2013-04-01/trafficpolicyinstance',
      { HostedZoneId: required, Name: required, TTL: required(long), TrafficPolicyId: required, TrafficPolicyVersion: required(integer) },
      { TrafficPolicyInstance: required(trafficPolicyInstance), Location: required(header) },
      { status: 201 },
    ),
    GetTrafficPolicyInstance: get(
      '/2013-04-01/trafficpolicyinstance/{Id}',
      { Id: label },
      { TrafficPolicyInstance: required(trafficPolicyInstance) },
    ),
    UpdateTrafficPolicyInstance: post(
      '/2013-04-01/trafficpolicyinstance/{Id}',
      { Id: label, TTL: required(long), TrafficPolicyId: required, TrafficPolicyVersion: required(integer) },
      { TrafficPolicyInstance: required(trafficPolicyInstance) },
    ),
    DeleteTrafficPolicyInstance: del('/2013-04-01/trafficpolicyinstance/{Id}', { Id: label }, {}),
    ListTrafficPolicyInstances: get(
      '/2013-04-01/trafficpolicyinstances',
      { HostedZoneIdMarker: query('hostedzoneid'), ...instancePage },
      { TrafficPolicyInstances: required(trafficPolicyInstances), HostedZoneIdMarker: string, ...instancePageAnswer },
    ),
    ListTrafficPolicyInstancesByHostedZone: get(
      '/2013-04-01/trafficpolicyinstances/hostedzone',
      { HostedZoneId: required(query('id')), ...instancePage },
      { TrafficPolicyInstances: required(trafficPolicyInstances), ...instancePageAnswer },
    ),
    ListTrafficPolicyInstancesByPolicy: get(
      '/2013-04-01/trafficpolicyinstances/trafficpolicy',
      {
        TrafficPolicyId: required(query('id')),
        TrafficPolicyVersion: required(query('version', integer)),
        HostedZoneIdMarker: query('hostedzoneid'),
        ...instancePage,
      },
      { TrafficPolicyInstances: required(trafficPolicyInstances), HostedZoneIdMarker: string, ...instancePageAnswer },
    ),
    GetTrafficPolicyInstanceCount: get('/2013-04-01/trafficpolicyinstancecount', {}, { TrafficPolicyInstanceCount: required(integer) }),

    // Account limits, geographic locations, tags and answer testing
    GetAccountLimit: get(
      '/2013-04-01/accountlimit/{Type}',
      { Type: label },
      { Limit: required({ Type: required, Value: required(long) }), Count: required(long) },
    ),
    GetGeoLocation: get(
      '/2013-04-01/geolocation',
      { ContinentCode: query, CountryCode: query, SubdivisionCode: query },
      { GeoLocationDetails: required(geoLocationDetails) },
    ),
    ListGeoLocations: get(
      '/2013-04-01/geolocations',
      { StartContinentCode: query, StartCountryCode: query, StartSubdivisionCode: query, MaxItems: query },
      {
        GeoLocationDetailsList: required([as('GeoLocationDetails', geoLocationDetails)]),
        IsTruncated: required(boolean),
        NextContinentCode: string,
        NextCountryCode: string,
        NextSubdivisionCode: string,
        MaxItems: required,
      },
    ),
    ChangeTagsForResource: post(
      '/2013-04-01/tags/{ResourceType}/{ResourceId}',
      { ResourceType: label, ResourceId: label, AddTags: tags, RemoveTagKeys: [as('Key')] },
      {},
    ),
    ListTagsForResource: get(
      '/2013-04-01/tags/{ResourceType}/{ResourceId}',
      { ResourceType: label, ResourceId: label },
      { ResourceTagSet: required(resourceTagSet) },
    ),
    ListTagsForResources: post(
      '/2013-04-01/tags/{ResourceType}',
      { ResourceType: label, ResourceIds: required([as('ResourceId')]) },
      { ResourceTagSets: required([as('ResourceTagSet', resourceTagSet)]) },
    ),
    TestDNSAnswer: get(
      '/2013-04-01/testdnsanswer',
      {
        HostedZoneId: required(query),
        RecordName: required(query),
        RecordType: required(query),
        ResolverIP: query,
        EDNS0ClientSubnetIP: query,
        EDNS0ClientSubnetMask: query,
      },
      {
        Nameserver: required,
        RecordName: required,
        RecordType: required,
        RecordData: required([as('RecordDataEntry')]),
        ResponseCode: required,
        Protocol: required,
      },
    ),
  },
);

/**
 * Maps a listing to the members that continue it and the member that holds its results. The first
 * group names no `output`, as its answers call the token `NextToken` just like the requests.
 * Record sets are written out by hand because their position has three parts: one name can have
 * several types, and one type several identifiers. The two token lists are matched by place, so
 * `NextRecordType`, second in one, must feed `StartRecordType`, second in the other. Listings that
 * aren't named here, such as those of traffic policies, have to be continued by the caller.
 */
export const pages = {
  ...paging(
    { token: 'NextToken', limit: 'MaxResults' },
    {
      ListCidrBlocks: 'CidrBlocks',
      ListCidrCollections: 'CidrCollections',
      ListCidrLocations: 'CidrLocations',
      ListQueryLoggingConfigs: 'QueryLoggingConfigs',
    },
  ),
  ...paging(
    { token: 'Marker', output: 'NextMarker', limit: 'MaxItems', more: 'IsTruncated' },
    { ListHealthChecks: 'HealthChecks', ListHostedZones: 'HostedZones' },
  ),
  ListResourceRecordSets: {
    input_token: ['StartRecordName', 'StartRecordType', 'StartRecordIdentifier'],
    output_token: ['NextRecordName', 'NextRecordType', 'NextRecordIdentifier'],
    limit_key: 'MaxItems',
    more_results: 'IsTruncated',
    result_key: 'ResourceRecordSets',
  },
};

/**
 * Calls GetChange until `ChangeInfo.Status` is INSYNC, which is the only outcome listed; any other
 * status means another try. With the delay in seconds, as is usual for waiters, 60 tries at 30
 * seconds come to about 1800 seconds, or half an hour, before it gives up.
 */
export const waiters = {
  ResourceRecordSetsChanged: waiter('GetChange', { delay: 30, maxAttempts: 60 }, success.path('ChangeInfo.Status', 'INSYNC')),
};
