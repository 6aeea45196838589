/*
 * Describes a JSON service for containers and the CORS, lifecycle, metric and access policies
 * attached to them. Operations have no method or path, only an input and a reply; the service
 * settings give a target prefix instead. Most policies follow one pattern: put takes the container
 * name and the policy, get returns the same shape, and delete takes the name alone.
 */
import { boolean, integer, operation, paging, required, service, string, tagging, timestamp } from '../../definition/notation.ts';

/**
 * Only Key is required, so a tag may come without a value.
 */
const tags = [{ Key: required, Value: string }];
/**
 * For operations that need an existing container. DescribeContainer doesn't use it, because there
 * the name is optional.
 */
const containerName = { ContainerName: required };

/**
 * Shared by create, describe and list. TYX is written in capitals here, and the spelling matters
 * because no naming rule is passed to the service.
 */
const container = {
  Endpoint: string,
  CreationTime: timestamp,
  TYX: string,
  Name: string,
  Status: string,
  AccessLoggingEnabled: boolean,
};
/**
 * Already a list of rules, so put and get wrap it in required() directly. Origins and headers are
 * required in each rule, methods are not.
 */
const corsPolicy = [
  {
    AllowedOrigins: required([string]),
    AllowedMethods: [string],
    AllowedHeaders: required([string]),
    MaxAgeSeconds: integer,
    ExposeHeaders: [string],
  },
];
/**
 * The rules may be left out, but a rule that is given needs both its members.
 */
const metricPolicy = {
  ContainerLevelMetrics: required,
  MetricPolicyRules: [{ ObjectGroup: required, ObjectGroupName: required }],
};

/** Containers for stored media objects, and their policies. */
export const model = service(
  {
    apiVersion: '2017-09-01',
    endpointPrefix: 'olvarnshelf',
    signingName: 'olvarnshelf',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'OlvarnShelf_20170901',
    serviceId: 'OlvarnShelf',
    serviceFullName: 'BRENN Olvarn Shelf',
    serviceAbbreviation: 'OlvarnShelf',
    uid: 'olvarnshelf-2017-09-01',
  },
  {
    // Containers
    CreateContainer: operation({ ContainerName: required, Tags: tags }, { Container: required(container) }),
    DescribeContainer: operation({ ContainerName: string }, { Container: container }),
    ListContainers: operation({ NextToken: string, MaxResults: integer }, { Containers: required([container]), NextToken: string }),
    DeleteContainer: operation({ ...containerName }, {}),

    // Policies of a container
    PutContainerPolicy: operation({ ...containerName, Policy: required }, {}),
    GetContainerPolicy: operation({ ...containerName }, { Policy: required }),
    DeleteContainerPolicy: operation({ ...containerName }, {}),
    PutCorsPolicy: operation({ ...containerName, CorsPolicy: required(corsPolicy) }, {}),
    GetCorsPolicy: operation({ ...containerName }, { CorsPolicy: required(corsPolicy) }),
    DeleteCorsPolicy: operation({ ...containerName }, {}),
    PutLifecyclePolicy: operation({ ...containerName, LifecyclePolicy: required }, {}),
    GetLifecyclePolicy: operation({ ...containerName }, { LifecyclePolicy: required }),
    DeleteLifecyclePolicy: operation({ ...containerName }, {}),
    PutMetricPolicy: operation({ ...containerName, MetricPolicy: required(metricPolicy) }, {}),
    GetMetricPolicy: operation({ ...containerName }, { MetricPolicy: required(metricPolicy) }),
    DeleteMetricPolicy: operation({ ...containerName }, {}),

    // Access logging
    StartAccessLogging: operation({ ...containerName }, {}),
    StopAccessLogging: operation({ ...containerName }, {}),

    // Tags
    ...tagging('Resource', tags),
  },
);

/**
 * The names refer to members of both the input and the reply of ListContainers, apart from the
 * limit, which is input only.
 */
export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListContainers: null });
