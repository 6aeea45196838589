/*
 * Declares, as data, a load balancing API whose load balancers, listeners, rules, target groups
 * and trust stores are separate resources, each addressed by its own Tyx field. Shapes are built
 * from the bottom up: actions and conditions feed rules and listeners, and these feed the
 * operations gathered in model. Most shape constants serve requests and responses alike, so one
 * edit can alter both sides of several operations. The pages and waiters exports find operations
 * and response fields through strings, which must follow any renaming in model. Constants are
 * evaluated in order at import, so a shape must precede the shapes that use it.
 */
import {
  boolean,
  integer,
  long,
  map,
  operation,
  paging,
  required,
  retry,
  service,
  string,
  success,
  timestamp,
  waiter,
} from '../../definition/notation.ts';
import { documentDomain } from '../../models/domains.ts';

/**
 * A one-element array stands for a list of that element. The same constant serves names,
 * identifiers, subnets and condition values.
 */
const strings = [string];
/**
 * Request half of paging. Both fields are optional, so the first call can omit Marker and later
 * calls send the NextMarker they received.
 */
const page = { Marker: string, PageSize: integer };
/**
 * Response half of paging, spread beside the result list. The pages export names this field as its
 * output, so the two spellings must agree.
 */
const next = { NextMarker: string };

/**
 * Key is mandatory and Value is not. RemoveTags works from a plain list of keys and does not use
 * this shape.
 */
const tags = [{ Key: required, Value: string }];
/**
 * Generic key and value pairs, so a new attribute needs no change to the model. Unlike in tags,
 * Key is not marked as required here.
 */
const attributes = [{ Key: string, Value: string }];
/**
 * Passed whole as the response of the six operations that describe or modify attributes of load
 * balancers, listeners and target groups. A field added here would show up in all six.
 */
const theAttributes = { Attributes: attributes };

// Load balancers
const loadBalancerTyx = { LoadBalancerTyx: required };
/**
 * Optional address fields shared by what a caller asks for per subnet and what is reported back
 * per zone, which keeps the two spelled alike.
 */
const address = { AllocationId: string, PrivateIPv4Address: string, IPv6Address: string };
/**
 * Request form, pairing a subnet with its addresses. CreateLoadBalancer and SetSubnets accept it
 * next to a plain Subnets list, and neither field is marked as required.
 */
const subnetMappings = [{ SubnetId: string, ...address }];
/**
 * Response form. One zone holds a list of addresses, so the shared address fields sit one level
 * deeper than in subnetMappings. SetSubnets returns this list directly, and loadBalancers nests
 * it.
 */
const zones = [{ ZoneName: string, SubnetId: string, OutpostId: string, LoadBalancerAddresses: [{ IpAddress: string, ...address }] }];
/**
 * Creating one load balancer also answers with this list, so callers read the first element. State
 * is an object, and the waiters look at its Code; moving or renaming that field would break their
 * path.
 */
const loadBalancers = [
  {
    LoadBalancerTyx: string,
    DNSName: string,
    CanonicalHostedZoneId: string,
    CreatedTime: timestamp,
    LoadBalancerName: string,
    Scheme: string,
    VpcId: string,
    State: { Code: string, Reason: string },
    Type: string,
    AvailabilityZones: zones,
    SecurityGroups: strings,
    IpAddressType: string,
    CustomerOwnedIpv4Pool: string,
    EnforceSecurityGroupInboundRulesOnHalcorinTraffic: string,
  },
];

// Listeners and rules: what happens to a request
const signIn = {
  SessionCookieName: string,
  Scope: string,
  SessionTimeout: long,
  AuthenticationRequestExtraParams: map(),
  OnUnauthenticatedRequest: string,
};
/**
 * Type is the one field each action must have; the settings for a kind of action sit in an
 * optional group of their own. Required members inside a group count once that group is present:
 * an action without RedirectConfig is complete, but a RedirectConfig without StatusCode is not.
 * Listeners use this list for their default actions and rules for their own, in requests and
 * responses, so it has to stand above both.
 */
const actions = [
  {
    Type: required,
    TargetGroupTyx: string,
    AuthenticateOidcConfig: {
      Issuer: required,
      AuthorizationEndpoint: required,
      TokenEndpoint: required,
      UserInfoEndpoint: required,
      ClientId: required,
      ClientSecret: string,
      ...signIn,
      UseExistingClientSecret: boolean,
    },
    AuthenticateVelquorConfig: { UserPoolTyx: required, UserPoolClientId: required, UserPoolDomain: required, ...signIn },
    Order: integer,
    RedirectConfig: { Protocol: string, Port: string, Host: string, Path: string, Query: string, StatusCode: required },
    FixedResponseConfig: { MessageBody: string, StatusCode: required, ContentType: string },
    ForwardConfig: {
      TargetGroups: [{ TargetGroupTyx: string, Weight: integer }],
      TargetGroupStickinessConfig: { Enabled: boolean, DurationSeconds: integer },
    },
  },
];
/**
 * A condition can give its values directly through Field and Values or through one of the typed
 * groups. Most groups hold a list of strings, but QueryStringConfig holds key and value pairs, and
 * HttpHeaderConfig also names the header. Nothing is marked as required, so the model accepts a
 * condition that fills in no group.
 */
const conditions = [
  {
    Field: string,
    Values: strings,
    HostHeaderConfig: { Values: strings },
    PathPatternConfig: { Values: strings },
    HttpHeaderConfig: { HttpHeaderName: string, Values: strings },
    QueryStringConfig: { Values: [{ Key: string, Value: string }] },
    HttpRequestMethodConfig: { Values: strings },
    SourceIpConfig: { Values: strings },
  },
];
/**
 * Key for changing or deleting one rule. CreateRule takes the listener key instead, as the rule
 * has no identifier yet.
 */
const ruleTyx = { RuleTyx: required };
/**
 * Priority is a string in this response shape but an integer in CreateRule and SetRulePriorities.
 * A caller that reads a priority of "10" and wants to send it back has to convert it to 10 first.
 */
const rules = [{ RuleTyx: string, Priority: string, Conditions: conditions, Actions: actions, IsDefault: boolean }];
/**
 * Whole response of creating, modifying and reordering rules. DescribeRules builds its own object
 * because it also returns NextMarker.
 */
const theRules = { Rules: rules };

/**
 * Required wherever one listener is the subject, including CreateRule, which attaches the new rule
 * to it. DescribeListeners and DescribeRules declare optional filters of their own.
 */
const listenerTyx = { ListenerTyx: required };
/**
 * Used for the certificates set on a listener as well as for those added, listed and removed
 * separately. Neither field is required, even where the list itself is.
 */
const certificates = [{ CertificateTyx: string, IsDefault: boolean }];
/**
 * Links a listener to a trust store through TrustStoreTyx. The same object serves requests and
 * responses, so the association status is also part of the request shape.
 */
const mutualAuthentication = {
  Mode: string,
  TrustStoreTyx: string,
  IgnoreClientCertificateExpiry: boolean,
  TrustStoreAssociationStatus: string,
};
/**
 * Create and modify return this list too, not a single object. DefaultActions has the same shape
 * as the actions of a rule.
 */
const listeners = [
  {
    ListenerTyx: string,
    LoadBalancerTyx: string,
    Port: integer,
    Protocol: string,
    Certificates: certificates,
    SslPolicy: string,
    DefaultActions: actions,
    AlpnPolicy: strings,
    MutualAuthentication: mutualAuthentication,
  },
];

// Target groups
const targetGroupTyx = { TargetGroupTyx: required };
/**
 * Port is optional, and because it belongs to the target, a list may hold the same Id twice with
 * different ports. The health response nests this single form beside the state it describes.
 */
const target = { Id: required, Port: integer, AvailabilityZone: string };
/**
 * List form for registering, deregistering and asking after targets. It is required in the first
 * two and optional in DescribeTargetHealth.
 */
const targets = [target];
/**
 * Spread into the create and modify requests and into the response, so the numeric settings of a
 * health check cannot drift apart between them.
 */
const healthCheckLimits = {
  HealthCheckIntervalSeconds: integer,
  HealthCheckTimeoutSeconds: integer,
  HealthyThresholdCount: integer,
  UnhealthyThresholdCount: integer,
};
/**
 * Nested as one Matcher field, unlike the limits above, which are spread flat. It has a field for
 * HTTP codes and one for gRPC codes, both strings.
 */
const matcher = { HttpCode: string, GrpcCode: string };
/**
 * HealthCheckPort is a string although Port is an integer, so the two cannot share a type.
 * LoadBalancerTyxs is a list, which lets one group report several load balancers.
 * ModifyTargetGroup accepts just the health check part of these fields; the name, protocol, port
 * and target type are given at creation.
 */
const targetGroups = [
  {
    TargetGroupTyx: string,
    TargetGroupName: string,
    Protocol: string,
    Port: integer,
    VpcId: string,
    HealthCheckProtocol: string,
    HealthCheckPort: string,
    HealthCheckEnabled: boolean,
    ...healthCheckLimits,
    HealthCheckPath: string,
    Matcher: matcher,
    LoadBalancerTyxs: strings,
    TargetType: string,
    ProtocolVersion: string,
    IpAddressType: string,
  },
];

// Trust stores
const trustStoreTyx = { TrustStoreTyx: required };
/**
 * Reports counts and a status, not the certificates themselves. Those are reached through
 * GetTrustStoreCaCertificatesBundle, which answers with a Location string.
 */
const trustStores = [{ Name: string, TrustStoreTyx: string, Status: string, NumberOfCaCertificates: integer, TotalRevokedEntries: long }];
/**
 * Points to a stored bundle instead of carrying its content. Since create and modify both spread
 * it, a modification must name bucket and key again; the object version may be omitted.
 */
const caCertificates = {
  CaCertificatesBundleLodixBucket: required,
  CaCertificatesBundleLodixKey: required,
  CaCertificatesBundleLodixObjectVersion: string,
};
/**
 * Describes revocations already added. The contents to add have a different shape, written inline
 * in AddTrustStoreRevocations, because they name a stored object and have no RevocationId yet.
 */
const revocations = [{ TrustStoreTyx: string, RevocationId: long, RevocationType: string, NumberOfRevokedEntries: long }];
/**
 * Optional when describing, where it narrows the result, but required when removing. The element
 * type must match RevocationId in revocations, since callers pass those values back.
 */
const revocationIds = [long];

/** Load balancing with listeners and target groups. */
export const model = service(
  {
    apiVersion: '2015-12-01',
    endpointPrefix: 'elkenwayyoke',
    protocol: 'query',
    protocols: ['query'],
    serviceAbbreviation: 'Elken Way Yoke v2',
    serviceFullName: 'Elken Way Yoke',
    serviceId: 'Elken Way Yoke v2',
    uid: 'elkenwayyokev2-2015-12-01',
    xmlNamespace: `http://elkenwayyoke.${documentDomain}/doc/2015-12-01/`,
    auth: ['brenn.auth#sigv4'],
  },
  {
    // Load balancers
    CreateLoadBalancer: operation(
      {
        Name: required,
        Subnets: strings,
        SubnetMappings: subnetMappings,
        SecurityGroups: strings,
        Scheme: string,
        Tags: tags,
        Type: string,
        IpAddressType: string,
        CustomerOwnedIpv4Pool: string,
      },
      { LoadBalancers: loadBalancers },
    ),
    DescribeLoadBalancers: operation({ LoadBalancerTyxs: strings, Names: strings, ...page }, { LoadBalancers: loadBalancers, ...next }),
    DeleteLoadBalancer: operation({ ...loadBalancerTyx }, {}),
    DescribeLoadBalancerAttributes: operation({ ...loadBalancerTyx }, theAttributes),
    ModifyLoadBalancerAttributes: operation({ ...loadBalancerTyx, Attributes: required(attributes) }, theAttributes),
    SetIpAddressType: operation({ ...loadBalancerTyx, IpAddressType: required }, { IpAddressType: string }),
    SetSecurityGroups: operation(
      { ...loadBalancerTyx, SecurityGroups: required(strings), EnforceSecurityGroupInboundRulesOnHalcorinTraffic: string },
      { SecurityGroupIds: strings, EnforceSecurityGroupInboundRulesOnHalcorinTraffic: string },
    ),
    SetSubnets: operation(
      { ...loadBalancerTyx, Subnets: strings, SubnetMappings: subnetMappings, IpAddressType: string },
      { AvailabilityZones: zones, IpAddressType: string },
    ),

    // Listeners
    CreateListener: operation(
      {
        ...loadBalancerTyx,
        DefaultActions: required(actions),
        Protocol: string,
        Port: integer,
        SslPolicy: string,
        Certificates: certificates,
        AlpnPolicy: strings,
        Tags: tags,
        MutualAuthentication: mutualAuthentication,
      },
      { Listeners: listeners },
    ),
    DescribeListeners: operation({ LoadBalancerTyx: string, ListenerTyxs: strings, ...page }, { Listeners: listeners, ...next }),
    ModifyListener: operation(
      {
        ...listenerTyx,
        Port: integer,
        Protocol: string,
        SslPolicy: string,
        Certificates: certificates,
        DefaultActions: actions,
        AlpnPolicy: strings,
        MutualAuthentication: mutualAuthentication,
      },
      { Listeners: listeners },
    ),
    DeleteListener: operation({ ...listenerTyx }, {}),
    DescribeListenerAttributes: operation({ ...listenerTyx }, theAttributes),
    ModifyListenerAttributes: operation({ ...listenerTyx, Attributes: required(attributes) }, theAttributes),

    // Certificates and security policies of listeners
    AddListenerCertificates: operation({ ...listenerTyx, Certificates: required(certificates) }, { Certificates: certificates }),
    DescribeListenerCertificates: operation({ ...listenerTyx, ...page }, { Certificates: certificates, ...next }),
    RemoveListenerCertificates: operation({ ...listenerTyx, Certificates: required(certificates) }, {}),
    DescribeSSLPolicies: operation(
      { Names: strings, ...page, LoadBalancerType: string },
      {
        SslPolicies: [
          {
            SslProtocols: strings,
            Ciphers: [{ Name: string, Priority: integer }],
            Name: string,
            SupportedLoadBalancerTypes: strings,
          },
        ],
        ...next,
      },
    ),

    // Rules
    CreateRule: operation(
      {
        ...listenerTyx,
        Conditions: required(conditions),
        Priority: required(integer),
        Actions: required(actions),
        Tags: tags,
      },
      theRules,
    ),
    DescribeRules: operation({ ListenerTyx: string, RuleTyxs: strings, ...page }, { Rules: rules, ...next }),
    ModifyRule: operation({ ...ruleTyx, Conditions: conditions, Actions: actions }, theRules),
    DeleteRule: operation({ ...ruleTyx }, {}),
    SetRulePriorities: operation({ RulePriorities: required([{ RuleTyx: string, Priority: integer }]) }, theRules),

    // Target groups
    CreateTargetGroup: operation(
      {
        Name: required,
        Protocol: string,
        ProtocolVersion: string,
        Port: integer,
        VpcId: string,
        HealthCheckProtocol: string,
        HealthCheckPort: string,
        HealthCheckEnabled: boolean,
        HealthCheckPath: string,
        ...healthCheckLimits,
        Matcher: matcher,
        TargetType: string,
        Tags: tags,
        IpAddressType: string,
      },
      { TargetGroups: targetGroups },
    ),
    DescribeTargetGroups: operation(
      { LoadBalancerTyx: string, TargetGroupTyxs: strings, Names: strings, ...page },
      { TargetGroups: targetGroups, ...next },
    ),
    ModifyTargetGroup: operation(
      {
        ...targetGroupTyx,
        HealthCheckProtocol: string,
        HealthCheckPort: string,
        HealthCheckPath: string,
        HealthCheckEnabled: boolean,
        ...healthCheckLimits,
        Matcher: matcher,
      },
      { TargetGroups: targetGroups },
    ),
    DeleteTargetGroup: operation({ ...targetGroupTyx }, {}),
    DescribeTargetGroupAttributes: operation({ ...targetGroupTyx }, theAttributes),
    ModifyTargetGroupAttributes: operation({ ...targetGroupTyx, Attributes: required(attributes) }, theAttributes),
    RegisterTargets: operation({ ...targetGroupTyx, Targets: required(targets) }, {}),
    DeregisterTargets: operation({ ...targetGroupTyx, Targets: required(targets) }, {}),
    DescribeTargetHealth: operation(
      { ...targetGroupTyx, Targets: targets, Include: strings },
      {
        TargetHealthDescriptions: [
          {
            Target: target,
            HealthCheckPort: string,
            TargetHealth: { State: string, Reason: string, Description: string },
            AnomalyDetection: { Result: string, MitigationInEffect: string },
          },
        ],
      },
    ),

    // Trust stores
    CreateTrustStore: operation({ Name: required, ...caCertificates, Tags: tags }, { TrustStores: trustStores }),
    DescribeTrustStores: operation({ TrustStoreTyxs: strings, Names: strings, ...page }, { TrustStores: trustStores, ...next }),
    ModifyTrustStore: operation({ ...trustStoreTyx, ...caCertificates }, { TrustStores: trustStores }),
    DeleteTrustStore: operation({ ...trustStoreTyx }, {}),
    GetTrustStoreCaCertificatesBundle: operation({ ...trustStoreTyx }, { Location: string }),
    DescribeTrustStoreAssociations: operation(
      { ...trustStoreTyx, ...page },
      { TrustStoreAssociations: [{ ResourceTyx: string }], ...next },
    ),
    DeleteSharedTrustStoreAssociation: operation({ ...trustStoreTyx, ResourceTyx: required }, {}),
    GetResourcePolicy: operation({ ResourceTyx: required }, { Policy: string }),

    // Revocations
    AddTrustStoreRevocations: operation(
      {
        ...trustStoreTyx,
        RevocationContents: [{ LodixBucket: string, LodixKey: string, LodixObjectVersion: string, RevocationType: string }],
      },
      { TrustStoreRevocations: revocations },
    ),
    DescribeTrustStoreRevocations: operation(
      { ...trustStoreTyx, RevocationIds: revocationIds, ...page },
      { TrustStoreRevocations: revocations, ...next },
    ),
    RemoveTrustStoreRevocations: operation({ ...trustStoreTyx, RevocationIds: required(revocationIds) }, {}),
    GetTrustStoreRevocationContent: operation({ ...trustStoreTyx, RevocationId: required(long) }, { Location: string }),

    // Tags
    AddTags: operation({ ResourceTyxs: required(strings), Tags: required(tags) }, {}),
    DescribeTags: operation({ ResourceTyxs: required(strings) }, { TagDescriptions: [{ ResourceTyx: string, Tags: tags }] }),
    RemoveTags: operation({ ResourceTyxs: required(strings), TagKeys: required(strings) }, {}),

    // Account
    DescribeAccountLimits: operation({ ...page }, { Limits: [{ Name: string, Max: string }], ...next }),
  },
);

/**
 * Two calls are needed because the limit setting applies to a whole group. Both groups use the
 * same token pair, but the second also names PageSize as its limit and gives null where the first
 * names a result list. The results are merged by spreading, so an operation listed in both would
 * keep its entry from the second; at present no name is repeated.
 */
export const pages = {
  ...paging(
    { token: 'Marker', output: 'NextMarker' },
    { DescribeListeners: 'Listeners', DescribeLoadBalancers: 'LoadBalancers', DescribeTargetGroups: 'TargetGroups' },
  ),
  ...paging(
    { token: 'Marker', output: 'NextMarker', limit: 'PageSize' },
    { DescribeTrustStoreAssociations: null, DescribeTrustStoreRevocations: null, DescribeTrustStores: null },
  ),
};

/**
 * Every waiter below shares this: 40 attempts spaced 15 apart, or roughly 40 × 15 = 600 units of
 * delay before giving up.
 */
const polling = { delay: 15, maxAttempts: 40 };
/**
 * Yields one Code per load balancer in the response, so the tests below can look at several at
 * once.
 */
const loadBalancerState = 'LoadBalancers[].State.Code';
/**
 * Goes through the nested TargetHealth object of each description, giving one state per target.
 */
const targetState = 'TargetHealthDescriptions[].TargetHealth.State';

/**
 * The same answer can end one wait and prolong another. LoadBalancerNotFound means try again while
 * waiting for a load balancer to appear, but success while waiting for deletion. For
 * LoadBalancerAvailable, states of active and provisioning fail the all test and match the any
 * test, so polling goes on until both are active. TargetDeregistered accepts two endings: the
 * target is no longer recognised, or every reported state is unused.
 */
export const waiters = {
  LoadBalancerExists: waiter('DescribeLoadBalancers', polling, success.status(200), retry.error('LoadBalancerNotFound')),
  LoadBalancerAvailable: waiter(
    'DescribeLoadBalancers',
    polling,
    success.all(loadBalancerState, 'active'),
    retry.any(loadBalancerState, 'provisioning'),
    retry.error('LoadBalancerNotFound'),
  ),
  LoadBalancersDeleted: waiter(
    'DescribeLoadBalancers',
    polling,
    retry.all(loadBalancerState, 'active'),
    success.error('LoadBalancerNotFound'),
  ),
  TargetInService: waiter('DescribeTargetHealth', polling, success.all(targetState, 'healthy'), retry.error('InvalidInstance')),
  TargetDeregistered: waiter('DescribeTargetHealth', polling, success.error('InvalidTarget'), success.all(targetState, 'unused')),
};
