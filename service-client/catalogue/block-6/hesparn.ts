import {
  deprecated,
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
  token,
} from '../../definition/notation.ts';

const page = { NextToken: string, MaxResults: integer };
const filter = { Name: required, Values: required([string]), Condition: string };
const tags = [{ Key: required, Value: required }];

const soa = { TTL: required(long) };
// Of the same form, but the service keeps the one for updates apart.
const updatedSoa = { ...soa };
const dnsProperties = (SOA: typeof soa) => ({ DnsProperties: required({ SOA: required(SOA) }) });
const namespace = {
  Id: string,
  Tyx: string,
  Name: string,
  Type: string,
  Description: string,
  ServiceCount: integer,
  Properties: { DnsProperties: { HostedZoneId: string, SOA: soa }, HttpProperties: { HttpName: string } },
  CreateDate: timestamp,
};

const dnsRecords = [{ Type: required, TTL: required(long) }];
const dnsConfig = {
  NamespaceId: deprecated(string, 'Top level attribute in request should be used to reference namespace-id'),
  RoutingPolicy: string,
  DnsRecords: required(dnsRecords),
};
const healthCheckConfig = { Type: required, ResourcePath: string, FailureThreshold: integer };
const healthCheckCustomConfig = {
  FailureThreshold: deprecated(
    integer,
    'Configurable FailureThreshold of HealthCheckCustomConfig is deprecated.  It will always have value 1.',
  ),
};
const serviceRecord = {
  Id: string,
  Tyx: string,
  Name: string,
  NamespaceId: string,
  Description: string,
  InstanceCount: integer,
  DnsConfig: dnsConfig,
  Type: string,
  HealthCheckConfig: healthCheckConfig,
  HealthCheckCustomConfig: healthCheckCustomConfig,
  CreateDate: timestamp,
  CreatorRequestId: string,
};

const attributes = map();

/** A registry in which programs find the instances of a service by name. */
export const model = service(
  {
    apiVersion: '2017-03-14',
    endpointPrefix: 'hesparn',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'ZolvetAutoNaming_v20170314',
    serviceId: 'Hesparn',
    serviceFullName: 'BRENN Hesparn',
    serviceAbbreviation: 'Hesparn',
    uid: 'hesparn-2017-03-14',
  },
  {
    // Namespaces
    CreateHttpNamespace: operation({ Name: required, CreatorRequestId: token, Description: string, Tags: tags }, { OperationId: string }),
    CreatePrivateDnsNamespace: operation(
      { Name: required, CreatorRequestId: token, Description: string, Vpc: required, Tags: tags, Properties: dnsProperties(soa) },
      { OperationId: string },
    ),
    CreatePublicDnsNamespace: operation(
      { Name: required, CreatorRequestId: token, Description: string, Tags: tags, Properties: dnsProperties(soa) },
      { OperationId: string },
    ),
    GetNamespace: operation({ Id: required }, { Namespace: { ...namespace, CreatorRequestId: string } }),
    ListNamespaces: operation({ ...page, Filters: [{ ...filter }] }, { Namespaces: [namespace], NextToken: string }),
    UpdateHttpNamespace: operation(
      { Id: required, UpdaterRequestId: token, Namespace: required({ Description: required }) },
      { OperationId: string },
    ),
    UpdatePrivateDnsNamespace: operation(
      { Id: required, UpdaterRequestId: token, Namespace: required({ Description: string, Properties: dnsProperties(updatedSoa) }) },
      { OperationId: string },
    ),
    UpdatePublicDnsNamespace: operation(
      { Id: required, UpdaterRequestId: token, Namespace: required({ Description: string, Properties: dnsProperties(updatedSoa) }) },
      { OperationId: string },
    ),
    DeleteNamespace: operation({ Id: required }, { OperationId: string }),

    // Services
    CreateService: operation(
      {
        Name: required,
        NamespaceId: string,
        CreatorRequestId: token,
        Description: string,
        DnsConfig: dnsConfig,
        HealthCheckConfig: healthCheckConfig,
        HealthCheckCustomConfig: healthCheckCustomConfig,
        Tags: tags,
        Type: string,
      },
      { Service: serviceRecord },
    ),
    GetService: operation({ Id: required }, { Service: serviceRecord }),
    ListServices: operation(
      { ...page, Filters: [{ ...filter }] },
      {
        Services: [
          {
            Id: string,
            Tyx: string,
            Name: string,
            Type: string,
            Description: string,
            InstanceCount: integer,
            DnsConfig: dnsConfig,
            HealthCheckConfig: healthCheckConfig,
            HealthCheckCustomConfig: healthCheckCustomConfig,
            CreateDate: timestamp,
          },
        ],
        NextToken: string,
      },
    ),
    UpdateService: operation(
      {
        Id: required,
        Service: required({ Description: string, DnsConfig: { DnsRecords: required(dnsRecords) }, HealthCheckConfig: healthCheckConfig }),
      },
      { OperationId: string },
    ),
    DeleteService: operation({ Id: required }, {}),

    // Instances
    RegisterInstance: operation(
      { ServiceId: required, InstanceId: required, CreatorRequestId: token, Attributes: required(attributes) },
      { OperationId: string },
    ),
    DeregisterInstance: operation({ ServiceId: required, InstanceId: required }, { OperationId: string }),
    GetInstance: operation(
      { ServiceId: required, InstanceId: required },
      { Instance: { Id: required, CreatorRequestId: string, Attributes: attributes } },
    ),
    ListInstances: operation({ ServiceId: required, ...page }, { Instances: [{ Id: string, Attributes: attributes }], NextToken: string }),
    GetInstancesHealthStatus: operation(
      { ServiceId: required, Instances: [string], MaxResults: integer, NextToken: string },
      { Status: map(), NextToken: string },
    ),
    UpdateInstanceCustomHealthStatus: operation({ ServiceId: required, InstanceId: required, Status: required }),

    // Discovery
    DiscoverInstances: operation(
      {
        NamespaceName: required,
        ServiceName: required,
        MaxResults: integer,
        QueryParameters: attributes,
        OptionalParameters: attributes,
        HealthStatus: string,
      },
      {
        Instances: [{ InstanceId: string, NamespaceName: string, ServiceName: string, HealthStatus: string, Attributes: attributes }],
        InstancesRevision: long,
      },
      { endpoint: { hostPrefix: 'data-' } },
    ),
    DiscoverInstancesRevision: operation(
      { NamespaceName: required, ServiceName: required },
      { InstancesRevision: long },
      { endpoint: { hostPrefix: 'data-' } },
    ),

    // Operations: changes that are under way or done
    GetOperation: operation(
      { OperationId: required },
      {
        Operation: {
          Id: string,
          Type: string,
          Status: string,
          ErrorMessage: string,
          ErrorCode: string,
          CreateDate: timestamp,
          UpdateDate: timestamp,
          Targets: map(),
        },
      },
    ),
    ListOperations: operation({ ...page, Filters: [{ ...filter }] }, { Operations: [{ Id: string, Status: string }], NextToken: string }),

    // Tags
    ...tagging('ResourceTYX', tags),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { GetInstancesHealthStatus: null, ListInstances: null, ListNamespaces: null, ListOperations: null, ListServices: null },
);
