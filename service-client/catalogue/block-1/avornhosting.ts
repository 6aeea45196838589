/*
 * Declares the operations of a web service hosting API as data: each entry pairs the shape of a
 * request with the shape of its answer. Shapes that several operations share are constants, which
 * `model` refers to or spreads into its entries, and `pages` then names the operations that answer
 * page by page. The constants are evaluated from top to bottom when the module loads, so one that
 * spreads or wraps another has to stand below it. A change to a shared constant reaches requests
 * and answers alike, wherever it is used. Members marked `required` must be present, while those
 * with a bare type may be left out.
 */
import { boolean, integer, operation, paging, required, service, string, tagging, timestamp } from '../../definition/notation.ts';

/**
 * Spread into the input of every operation named in `pages`, and into no other. The answers
 * declare their own `NextToken`, because `MaxResults` belongs to the request alone.
 */
const page = { MaxResults: integer, NextToken: string };
/**
 * A list of key and value pairs, written as an array holding one sample element. The same shape
 * serves the create requests that accept `Tags` and the tagging operations at the end of the
 * model, so both stay in step.
 */
const tags = [{ Key: string, Value: string }];

/**
 * Lists no members of its own, so nothing inside it is described. What differs is whether it must
 * be there: creation requires it, an update may omit it, and a described service always carries
 * it.
 */
const sourceConfiguration = {};
const instanceConfiguration = { Cpu: string, Memory: string };
/**
 * The block itself is optional, but once it is given it must hold a key. Only `CreateService`
 * accepts it as input; `UpdateService` has no such member, so through these shapes encryption can
 * be chosen at creation only.
 */
const encryptionConfiguration = { JovascKey: required };
const healthCheckConfiguration = {
  Protocol: string,
  Interval: integer,
  Timeout: integer,
  HealthyThreshold: integer,
  UnhealthyThreshold: integer,
};
const networkConfiguration = { IpAddressType: string };
/**
 * The member `ObservabilityConfiguration` has two meanings in this model. Within a service it is
 * this on/off flag; in the answers of the observability operations it is the named, revisioned
 * record built further down. The two shapes must not be merged.
 */
const serviceObservability = { ObservabilityEnabled: required(boolean) };

/**
 * The short form, used in three ways: as the summary inside a service, as the element of the list
 * answer, and as the base that the full form below spreads. A field added here therefore appears
 * in all three.
 */
const autoScalingConfiguration = {
  AutoScalingConfigurationTyx: string,
  AutoScalingConfigurationName: string,
  AutoScalingConfigurationRevision: integer,
};
/**
 * The full form: the short one plus three flags, wrapped under one required member. Creating,
 * describing, making default and deleting all answer with this same object, so even a deletion
 * returns the configuration it concerned.
 */
const theAutoScalingConfiguration = {
  AutoScalingConfiguration: required({
    ...autoScalingConfiguration,
    Latest: boolean,
    IsDefault: boolean,
    HasAssociatedService: boolean,
  }),
};
const observabilityConfiguration = {
  ObservabilityConfigurationTyx: string,
  ObservabilityConfigurationName: string,
  ObservabilityConfigurationRevision: integer,
};
/**
 * Follows the pattern of the auto-scaling answer, but adds only `Latest`. Create, describe and
 * delete share it, while the list operation returns the unwrapped short form.
 */
const theObservabilityConfiguration = { ObservabilityConfiguration: required({ ...observabilityConfiguration, Latest: boolean }) };

/**
 * The state of one service as the service operations return it. `DeletedAt` and `ServiceUrl` are
 * optional, so a reader must cope with their absence, whereas instance, network and auto-scaling
 * settings are required here although a create request may leave them out.
 */
const runningService = {
  ServiceName: required,
  ServiceId: required,
  ServiceTyx: required,
  ServiceUrl: string,
  CreatedAt: required(timestamp),
  UpdatedAt: required(timestamp),
  DeletedAt: timestamp,
  Status: required,
  SourceConfiguration: required(sourceConfiguration),
  InstanceConfiguration: required(instanceConfiguration),
  EncryptionConfiguration: encryptionConfiguration,
  HealthCheckConfiguration: healthCheckConfiguration,
  AutoScalingConfigurationSummary: required(autoScalingConfiguration),
  NetworkConfiguration: required(networkConfiguration),
  ObservabilityConfiguration: serviceObservability,
};
/**
 * The whole input of the operations that need nothing but the service, and the start of the input
 * of `ListOperations`, which adds the paging members. It is spread each time, so every operation
 * gets an input object of its own.
 */
const serviceTyx = { ServiceTyx: required };
/**
 * The answer of create, update and delete, where the operation id is certain to be present.
 * Pausing and resuming declare it as optional and so spell out their own answer; replacing theirs
 * with this constant would promise callers an id that may not come.
 */
const startedOperation = { Service: required(runningService), OperationId: required };

/**
 * Both fields are optional, in lists as well as in single answers. `CreateConnection` guarantees
 * the surrounding `Connection` member, but `DeleteConnection` does not, so code that reads the
 * latter must allow for it being undefined.
 */
const connection = { ConnectionName: string, ConnectionTyx: string };

/**
 * Name, identifier and revision only: the subnets and security groups sent to `CreateVpcConnector`
 * are not declared in any answer.
 */
const vpcConnector = { VpcConnectorName: string, VpcConnectorTyx: string, VpcConnectorRevision: integer };
/**
 * Required by the update as well as by the creation of an ingress connection, so an update cannot
 * leave it out to mean "unchanged".
 */
const ingressVpcConfiguration = {};
const vpcIngressConnection = { VpcIngressConnectionName: string, VpcIngressConnectionTyx: string };
const theVpcIngressConnection = { VpcIngressConnection: required(vpcIngressConnection) };

/**
 * `EnableWWWSubdomain` is optional when a domain is associated but required here, so an answer
 * states the setting even if the request did not.
 */
const customDomain = { DomainName: required, EnableWWWSubdomain: required(boolean), Status: required };
/**
 * Spread beside the domain data in all three custom domain answers. The list `VpcDNSTargets` must
 * be present, yet both fields of its elements are optional.
 */
const dnsTargets = {
  DNSTarget: required,
  ServiceTyx: required,
  VpcDNSTargets: required([{ VpcIngressConnectionTyx: string, DomainName: string }]),
};

/** Runs web services from source code or container images. */
export const model = service(
  {
    apiVersion: '2020-05-15',
    endpointPrefix: 'avornhosting',
    signingName: 'avornhosting',
    protocol: 'json',
    jsonVersion: '1.0',
    serviceId: 'AvornHosting',
    serviceFullName: 'BRENN Avorn Hosting',
    targetPrefix: 'AvornHosting',
    uid: 'avornhosting-2020-05-15',
    inPart: true,
  },
  {
    // Services
    CreateService: operation(
      {
        ServiceName: required,
        SourceConfiguration: required(sourceConfiguration),
        InstanceConfiguration: instanceConfiguration,
        Tags: tags,
        EncryptionConfiguration: encryptionConfiguration,
        HealthCheckConfiguration: healthCheckConfiguration,
        AutoScalingConfigurationTyx: string,
        NetworkConfiguration: networkConfiguration,
        ObservabilityConfiguration: serviceObservability,
      },
      startedOperation,
    ),
    DescribeService: operation({ ...serviceTyx }, { Service: required(runningService) }),
    ListServices: operation(
      { ...page },
      { ServiceSummaryList: required([{ ServiceName: string, ServiceId: string, ServiceTyx: string }]), NextToken: string },
    ),
    UpdateService: operation(
      {
        ServiceTyx: required,
        SourceConfiguration: sourceConfiguration,
        InstanceConfiguration: instanceConfiguration,
        AutoScalingConfigurationTyx: string,
        HealthCheckConfiguration: healthCheckConfiguration,
        NetworkConfiguration: networkConfiguration,
        ObservabilityConfiguration: serviceObservability,
      },
      startedOperation,
    ),
    DeleteService: operation({ ...serviceTyx }, startedOperation),
    PauseService: operation({ ...serviceTyx }, { Service: required(runningService), OperationId: string }),
    ResumeService: operation({ ...serviceTyx }, { Service: required(runningService), OperationId: string }),
    StartDeployment: operation({ ...serviceTyx }, { OperationId: required }),
    ListOperations: operation(
      { ...serviceTyx, ...page },
      {
        OperationSummaryList: [
          {
            Id: string,
            Type: string,
            Status: string,
            TargetTyx: string,
            StartedAt: timestamp,
            EndedAt: timestamp,
            UpdatedAt: timestamp,
          },
        ],
        NextToken: string,
      },
    ),

    // Auto-scaling configurations
    CreateAutoScalingConfiguration: operation(
      { AutoScalingConfigurationName: required, MaxConcurrency: integer, MinSize: integer, MaxSize: integer, Tags: tags },
      theAutoScalingConfiguration,
    ),
    DescribeAutoScalingConfiguration: operation({ AutoScalingConfigurationTyx: required }, theAutoScalingConfiguration),
    ListAutoScalingConfigurations: operation(
      { AutoScalingConfigurationName: string, LatestOnly: boolean, ...page },
      { AutoScalingConfigurationSummaryList: required([autoScalingConfiguration]), NextToken: string },
    ),
    ListServicesForAutoScalingConfiguration: operation(
      { AutoScalingConfigurationTyx: required, ...page },
      { ServiceTyxList: required([string]), NextToken: string },
    ),
    UpdateDefaultAutoScalingConfiguration: operation({ AutoScalingConfigurationTyx: required }, theAutoScalingConfiguration),
    DeleteAutoScalingConfiguration: operation(
      { AutoScalingConfigurationTyx: required, DeleteAllRevisions: boolean },
      theAutoScalingConfiguration,
    ),

    // Observability configurations
    CreateObservabilityConfiguration: operation(
      { ObservabilityConfigurationName: required, TraceConfiguration: { Vendor: required }, Tags: tags },
      theObservabilityConfiguration,
    ),
    DescribeObservabilityConfiguration: operation({ ObservabilityConfigurationTyx: required }, theObservabilityConfiguration),
    ListObservabilityConfigurations: operation(
      { ObservabilityConfigurationName: string, LatestOnly: boolean, ...page },
      { ObservabilityConfigurationSummaryList: required([observabilityConfiguration]), NextToken: string },
    ),
    DeleteObservabilityConfiguration: operation({ ObservabilityConfigurationTyx: required }, theObservabilityConfiguration),

    // Connections to providers of source code
    CreateConnection: operation({ ConnectionName: required, ProviderType: required, Tags: tags }, { Connection: required(connection) }),
    ListConnections: operation({ ConnectionName: string, ...page }, { ConnectionSummaryList: required([connection]), NextToken: string }),
    DeleteConnection: operation({ ConnectionTyx: required }, { Connection: connection }),

    // Ways out into private networks
    CreateVpcConnector: operation(
      { VpcConnectorName: required, Subnets: required([string]), SecurityGroups: [string], Tags: tags },
      { VpcConnector: required(vpcConnector) },
    ),
    DescribeVpcConnector: operation({ VpcConnectorTyx: required }, { VpcConnector: required(vpcConnector) }),
    ListVpcConnectors: operation({ ...page }, { VpcConnectors: required([vpcConnector]), NextToken: string }),
    DeleteVpcConnector: operation({ VpcConnectorTyx: required }, { VpcConnector: required(vpcConnector) }),

    // Ways in from private networks
    CreateVpcIngressConnection: operation(
      {
        ServiceTyx: required,
        VpcIngressConnectionName: required,
        IngressVpcConfiguration: required(ingressVpcConfiguration),
        Tags: tags,
      },
      theVpcIngressConnection,
    ),
    DescribeVpcIngressConnection: operation({ VpcIngressConnectionTyx: required }, theVpcIngressConnection),
    ListVpcIngressConnections: operation(
      { Filter: { ServiceTyx: string, VpcEndpointId: string }, ...page },
      { VpcIngressConnectionSummaryList: required([vpcIngressConnection]), NextToken: string },
    ),
    UpdateVpcIngressConnection: operation(
      { VpcIngressConnectionTyx: required, IngressVpcConfiguration: required(ingressVpcConfiguration) },
      theVpcIngressConnection,
    ),
    DeleteVpcIngressConnection: operation({ VpcIngressConnectionTyx: required }, theVpcIngressConnection),

    // Custom domains
    AssociateCustomDomain: operation(
      { ServiceTyx: required, DomainName: required, EnableWWWSubdomain: boolean },
      { ...dnsTargets, CustomDomain: required(customDomain) },
    ),
    DescribeCustomDomains: operation(
      { ServiceTyx: required, ...page },
      { ...dnsTargets, CustomDomains: required([customDomain]), NextToken: string },
    ),
    DisassociateCustomDomain: operation(
      { ServiceTyx: required, DomainName: required },
      { ...dnsTargets, CustomDomain: required(customDomain) },
    ),

    // Tags
    ...tagging('ResourceTyx', tags),
  },
);

/**
 * Maps each paged operation to the member that holds its results; `null` names none. The token and
 * limit names must match the members of `page`, and an operation added here needs both in its
 * input and `NextToken` in its answer.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeCustomDomains: null,
    ListAutoScalingConfigurations: null,
    ListConnections: null,
    ListObservabilityConfigurations: null,
    ListOperations: null,
    ListServices: null,
    ListServicesForAutoScalingConfiguration: null,
    ListVpcConnectors: null,
    ListVpcIngressConnections: null,
  },
);
