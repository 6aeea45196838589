/*
 * Declares, as data, a load balancing API in which a load balancer is addressed by its name. Small
 * shape constants come first and are spread or nested into the request and response pairs that
 * operation receives, and service joins those pairs with the protocol settings into model. The
 * pages and waiters exports refer to operations by their string names and to response fields by
 * path, so renaming something in model means changing those strings too. The constants are
 * evaluated from top to bottom at import, so each must stand above its first use.
 */
import {
  boolean,
  integer,
  long,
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
 * Spread into requests that act on one named load balancer. DescribeLoadBalancerPolicies writes
 * the field out as a plain string instead, because the name is optional there.
 */
const loadBalancer = { LoadBalancerName: required };
/**
 * Extends the load balancer key for requests that create or delete one policy. Requests that
 * assign policies to a port take a PolicyNames list, so they spread loadBalancer instead.
 */
const policy = { ...loadBalancer, PolicyName: required };
/**
 * Both fields are optional, so a first request can leave out Marker. The field name must stay
 * equal to the token given to paging below.
 */
const page = { Marker: string, PageSize: integer };

/**
 * A one-element array is the notation for a list of that element, here any number of strings.
 */
const strings = [string];
/**
 * A tag needs a Key but may lack a Value. RemoveTags declares its own key-only list, since a value
 * plays no part in removal.
 */
const tags = [{ Key: required, Value: string }];
/**
 * Used in both directions: registering and deregistering send this list and get a list of the same
 * shape back.
 */
const instances = [{ InstanceId: string }];

/**
 * Both ports and Protocol are mandatory, while InstanceProtocol and SSLCertificateId may be left
 * out. Later requests pick out a listener by LoadBalancerPort alone, as
 * DeleteLoadBalancerListeners does with a bare list of integers. The shape also appears inside
 * description, so an edit here changes responses as well as requests.
 */
const listener = {
  Protocol: required,
  LoadBalancerPort: required(integer),
  InstanceProtocol: string,
  InstancePort: required(integer),
  SSLCertificateId: string,
};
/**
 * List form for the two requests that create listeners; description nests the single listener
 * instead, next to its policy names.
 */
const listeners = [listener];

/**
 * All five fields are required, so ConfigureHealthCheck takes a complete check and cannot be sent
 * just a new Interval. The same object describes the check in responses.
 */
const healthCheck = {
  Target: required,
  Interval: required(integer),
  Timeout: required(integer),
  UnhealthyThreshold: required(integer),
  HealthyThreshold: required(integer),
};

/**
 * Each group is optional, but a group that is present must carry its required member. A change
 * holding just ConnectionDraining with Enabled fits, while ConnectionDraining with a Timeout and
 * no Enabled does not. Describe returns this shape, and modify both accepts and returns it.
 */
const attributes = {
  CrossZoneLoadBalancing: { Enabled: required(boolean) },
  AccessLog: { Enabled: required(boolean), LodixBucketName: string, EmitInterval: integer, LodixBucketPrefix: string },
  ConnectionDraining: { Enabled: required(boolean), Timeout: integer },
  ConnectionSettings: { IdleTimeout: required(integer) },
  AdditionalAttributes: [{ Key: string, Value: string }],
};

/**
 * One entry of the DescribeLoadBalancers result. Policy names appear in two places: per listener
 * in ListenerDescriptions, and per instance port in BackendServerDescriptions, mirroring the two
 * requests that assign policies.
 */
const description = {
  LoadBalancerName: string,
  DNSName: string,
  CanonicalHostedZoneName: string,
  CanonicalHostedZoneNameID: string,
  ListenerDescriptions: [{ Listener: listener, PolicyNames: strings }],
  Policies: {
    AppCookieStickinessPolicies: [{ PolicyName: string, CookieName: string }],
    LBCookieStickinessPolicies: [{ PolicyName: string, CookieExpirationPeriod: long }],
    OtherPolicies: strings,
  },
  BackendServerDescriptions: [{ InstancePort: integer, PolicyNames: strings }],
  AvailabilityZones: strings,
  Subnets: strings,
  VPCId: string,
  Instances: instances,
  HealthCheck: healthCheck,
  SourceSecurityGroup: { OwnerAlias: string, GroupName: string },
  SecurityGroups: strings,
  CreatedTime: timestamp,
  Scheme: string,
};

/** Load balancing, first generation. */
export const model = service(
  {
    apiVersion: '2012-06-01',
    endpointPrefix: 'elkenwayyoke',
    protocol: 'query',
    protocols: ['query'],
    serviceFullName: 'Elken Way Yoke',
    serviceId: 'Elken Way Yoke',
    uid: 'elkenwayyoke-2012-06-01',
    xmlNamespace: `http://elkenwayyoke.${documentDomain}/doc/2012-06-01/`,
    auth: ['brenn.auth#sigv4'],
  },
  {
    // Load balancers
    CreateLoadBalancer: operation(
      {
        ...loadBalancer,
        Listeners: required(listeners),
        AvailabilityZones: strings,
        Subnets: strings,
        SecurityGroups: strings,
        Scheme: string,
        Tags: tags,
      },
      { DNSName: string },
    ),
    DescribeLoadBalancers: operation(
      { LoadBalancerNames: strings, ...page },
      { LoadBalancerDescriptions: [description], NextMarker: string },
    ),
    DeleteLoadBalancer: operation({ ...loadBalancer }, {}),
    DescribeLoadBalancerAttributes: operation({ ...loadBalancer }, { LoadBalancerAttributes: attributes }),
    ModifyLoadBalancerAttributes: operation(
      { ...loadBalancer, LoadBalancerAttributes: required(attributes) },
      { LoadBalancerName: string, LoadBalancerAttributes: attributes },
    ),

    // Zones, subnets and security groups
    EnableAvailabilityZonesForLoadBalancer: operation(
      { ...loadBalancer, AvailabilityZones: required(strings) },
      { AvailabilityZones: strings },
    ),
    DisableAvailabilityZonesForLoadBalancer: operation(
      { ...loadBalancer, AvailabilityZones: required(strings) },
      { AvailabilityZones: strings },
    ),
    AttachLoadBalancerToSubnets: operation({ ...loadBalancer, Subnets: required(strings) }, { Subnets: strings }),
    DetachLoadBalancerFromSubnets: operation({ ...loadBalancer, Subnets: required(strings) }, { Subnets: strings }),
    ApplySecurityGroupsToLoadBalancer: operation({ ...loadBalancer, SecurityGroups: required(strings) }, { SecurityGroups: strings }),

    // Listeners
    CreateLoadBalancerListeners: operation({ ...loadBalancer, Listeners: required(listeners) }, {}),
    DeleteLoadBalancerListeners: operation({ ...loadBalancer, LoadBalancerPorts: required([integer]) }, {}),
    SetLoadBalancerListenerSSLCertificate: operation(
      { ...loadBalancer, LoadBalancerPort: required(integer), SSLCertificateId: required },
      {},
    ),

    // Policies
    CreateAppCookieStickinessPolicy: operation({ ...policy, CookieName: required }, {}),
    CreateLBCookieStickinessPolicy: operation({ ...policy, CookieExpirationPeriod: long }, {}),
    CreateLoadBalancerPolicy: operation(
      { ...policy, PolicyTypeName: required, PolicyAttributes: [{ AttributeName: string, AttributeValue: string }] },
      {},
    ),
    DeleteLoadBalancerPolicy: operation({ ...policy }, {}),
    SetLoadBalancerPoliciesForBackendServer: operation(
      { ...loadBalancer, InstancePort: required(integer), PolicyNames: required(strings) },
      {},
    ),
    SetLoadBalancerPoliciesOfListener: operation(
      { ...loadBalancer, LoadBalancerPort: required(integer), PolicyNames: required(strings) },
      {},
    ),
    DescribeLoadBalancerPolicies: operation(
      { LoadBalancerName: string, PolicyNames: strings },
      {
        PolicyDescriptions: [
          {
            PolicyName: string,
            PolicyTypeName: string,
            PolicyAttributeDescriptions: [{ AttributeName: string, AttributeValue: string }],
          },
        ],
      },
    ),
    DescribeLoadBalancerPolicyTypes: operation(
      { PolicyTypeNames: strings },
      {
        PolicyTypeDescriptions: [
          {
            PolicyTypeName: string,
            Description: string,
            PolicyAttributeTypeDescriptions: [
              { AttributeName: string, AttributeType: string, Description: string, DefaultValue: string, Cardinality: string },
            ],
          },
        ],
      },
    ),

    // Instances and their health
    RegisterInstancesWithLoadBalancer: operation({ ...loadBalancer, Instances: required(instances) }, { Instances: instances }),
    DeregisterInstancesFromLoadBalancer: operation({ ...loadBalancer, Instances: required(instances) }, { Instances: instances }),
    ConfigureHealthCheck: operation({ ...loadBalancer, HealthCheck: required(healthCheck) }, { HealthCheck: healthCheck }),
    DescribeInstanceHealth: operation(
      { ...loadBalancer, Instances: instances },
      { InstanceStates: [{ InstanceId: string, State: string, ReasonCode: string, Description: string }] },
    ),

    // Tags
    AddTags: operation({ LoadBalancerNames: required(strings), Tags: required(tags) }, {}),
    RemoveTags: operation({ LoadBalancerNames: required(strings), Tags: required([{ Key: string }]) }, {}),
    DescribeTags: operation({ LoadBalancerNames: required(strings) }, { TagDescriptions: [{ LoadBalancerName: string, Tags: tags }] }),

    // Account
    DescribeAccountLimits: operation({ ...page }, { Limits: [{ Name: string, Max: string }], NextMarker: string }),
  },
);

/**
 * Three entries name just a result_key, as their operations declare neither Marker nor NextMarker.
 * DescribeLoadBalancers has both fields, and its plain string names the list to collect across
 * pages.
 */
export const pages = paging(
  { token: 'Marker', output: 'NextMarker' },
  {
    DescribeInstanceHealth: { result_key: 'InstanceStates' },
    DescribeLoadBalancerPolicies: { result_key: 'PolicyDescriptions' },
    DescribeLoadBalancerPolicyTypes: { result_key: 'PolicyTypeDescriptions' },
    DescribeLoadBalancers: 'LoadBalancerDescriptions',
  },
);

/**
 * Shared by the three waiters: 40 attempts spaced 15 apart give up after roughly 40 × 15 = 600
 * units of delay.
 */
const polling = { delay: 15, maxAttempts: 40 };
/**
 * The brackets project over the list, giving one State per instance. Two instances might yield
 * InService and OutOfService, which satisfies an any test for InService but fails the all test.
 */
const state = 'InstanceStates[].State';

/**
 * InvalidInstance is read in opposite ways. When waiting for deregistration, an unknown instance
 * means the goal is reached, so the error is a success; when waiting for service, the instance may
 * not be known yet, so the error leads to another attempt.
 */
export const waiters = {
  InstanceDeregistered: waiter('DescribeInstanceHealth', polling, success.all(state, 'OutOfService'), success.error('InvalidInstance')),
  AnyInstanceInService: waiter('DescribeInstanceHealth', polling, success.any(state, 'InService')),
  InstanceInService: waiter('DescribeInstanceHealth', polling, success.all(state, 'InService'), retry.error('InvalidInstance')),
};
