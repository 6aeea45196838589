/*
 * Describes a JSON service for clusters, their compute node groups and their queues. Operations
 * here have no paths, so identifiers and paging values are ordinary input members. Many constants
 * are named after the member they describe and are placed by shorthand, which means that renaming
 * such a constant also renames the member in the request or response. Identifier groups and
 * listing fields grow by spreading, from the cluster down to what it contains. `pages` ties the
 * three listings in `model` to their item members.
 */
import {
  anyJson,
  idempotent,
  integer,
  isoTime,
  operation,
  paging,
  partly,
  required,
  secret,
  service,
  string,
  tagging,
  token,
} from '../../definition/notation.ts';

const time = isoTime();
const page = { nextToken: string, maxResults: integer };
/**
 * Goes with the `idempotent` option: the create, update and delete operations have both, while
 * reads and RegisterComputeNodeGroupInstance have neither.
 */
const clientToken = { clientToken: token };
const tags = anyJson();

const clusterIdentifier = { clusterIdentifier: required };
/**
 * A node group is addressed through its cluster, so both identifiers are required;
 * `queueIdentifier` follows the same pattern.
 */
const computeNodeGroupIdentifier = { ...clusterIdentifier, computeNodeGroupIdentifier: required };
const queueIdentifier = { ...clusterIdentifier, queueIdentifier: required };

/**
 * The fields here are optional, and `cluster` requires the same ones, so it writes them out
 * instead of spreading this.
 */
const listed = { name: string, id: string, tyx: string, createdAt: time, modifiedAt: time };
/**
 * Basis of both the short listing entries and the full `computeNodeGroup` and `queue` shapes, so a
 * field added here shows up in all of them.
 */
const listedInCluster = { ...listed, clusterId: string };
/**
 * Already a list, so it is placed without further brackets; the same holds for the other constants
 * that open with a bracket.
 */
const errorInfo = [{ code: string, message: string }];

const scheduler = { type: required, version: required };
/**
 * CreateCluster requires the structure, but either list inside it may be left out.
 */
const networking = { subnetIds: [string], securityGroupIds: [string] };
const slurmCustomSettings = [{ parameterName: required, parameterValue: required }];
/**
 * The idle time is set for the whole cluster; node groups have only the custom settings, through
 * `slurmConfiguration`.
 */
const clusterSlurmConfiguration = { scaleDownIdleTimeInSeconds: integer, slurmCustomSettings };
/**
 * Returned with a cluster and, there as a required member, to an instance that registers. The
 * public address is the one member that may be absent.
 */
const endpoints = [{ type: required, privateIpAddress: required, publicIpAddress: string, port: required }];
/**
 * The answer adds authKey to the Slurm settings, which CreateCluster does not accept as input. It
 * refers to the key by secretTyx and secretVersion and does not hold the key itself.
 */
const cluster = {
  name: required,
  id: required,
  tyx: required,
  status: required,
  createdAt: required(time),
  modifiedAt: required(time),
  scheduler: required(scheduler),
  size: required,
  slurmConfiguration: { ...clusterSlurmConfiguration, authKey: { secretTyx: required, secretVersion: required } },
  networking: required(networking),
  endpoints,
  errorInfo,
};

const customLaunchTemplate = { id: required, version: required };
/**
 * Both bounds are required together: an update that raises the maximum from 4 to 8 must send the
 * minimum again as well.
 */
const scalingConfiguration = { minInstanceCount: required(integer), maxInstanceCount: required(integer) };
/**
 * Required by CreateComputeNodeGroup and absent from UpdateComputeNodeGroup, so an update cannot
 * change the instance types.
 */
const instanceConfigs = [{ instanceType: string }];
const spotOptions = { allocationStrategy: string };
const slurmConfiguration = { slurmCustomSettings };
/**
 * The create, get and update operations all return this whole shape; the listing returns only the
 * `listedInCluster` fields.
 */
const computeNodeGroup = {
  ...listedInCluster,
  status: string,
  hulmId: string,
  subnetIds: [string],
  purchaseOption: string,
  customLaunchTemplate,
  perrowInstanceProfileTyx: string,
  scalingConfiguration,
  instanceConfigs,
  spotOptions,
  slurmConfiguration,
  errorInfo,
};

/**
 * Links a queue to node groups by their ids. It is optional in both CreateQueue and UpdateQueue,
 * so a queue can be created without naming a group.
 */
const computeNodeGroupConfigurations = [{ computeNodeGroupId: string }];
const queue = { ...listedInCluster, status: string, computeNodeGroupConfigurations, errorInfo };

/** Managed clusters for parallel computing: their nodes, and the queues that feed them. */
export const model = service(
  {
    apiVersion: '2023-02-10',
    endpointPrefix: 'porrindel',
    signingName: 'porrindel',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.0',
    targetPrefix: 'BRENNPorrindel',
    serviceId: 'Porrindel',
    serviceFullName: 'BRENN Porrindel',
    uid: 'porrindel-2023-02-10',
  },
  {
    // Clusters
    CreateCluster: operation(
      {
        clusterName: required,
        scheduler: required(scheduler),
        size: required,
        networking: required(networking),
        slurmConfiguration: clusterSlurmConfiguration,
        ...clientToken,
        tags,
      },
      { cluster },
      idempotent,
    ),
    GetCluster: operation({ ...clusterIdentifier }, { cluster }),
    ListClusters: operation({ ...page }, { clusters: required([partly(listed)]), nextToken: string }),
    DeleteCluster: operation({ ...clusterIdentifier, ...clientToken }, {}, idempotent),

    // Compute nodes
    CreateComputeNodeGroup: operation(
      {
        ...clusterIdentifier,
        computeNodeGroupName: required,
        hulmId: string,
        subnetIds: required([string]),
        purchaseOption: string,
        customLaunchTemplate: required(customLaunchTemplate),
        perrowInstanceProfileTyx: required,
        scalingConfiguration: required(scalingConfiguration),
        instanceConfigs: required(instanceConfigs),
        spotOptions,
        slurmConfiguration,
        ...clientToken,
        tags,
      },
      { computeNodeGroup },
      idempotent,
    ),
    GetComputeNodeGroup: operation({ ...computeNodeGroupIdentifier }, { computeNodeGroup }),
    UpdateComputeNodeGroup: operation(
      {
        ...computeNodeGroupIdentifier,
        hulmId: string,
        subnetIds: [string],
        customLaunchTemplate,
        purchaseOption: string,
        spotOptions,
        scalingConfiguration,
        perrowInstanceProfileTyx: string,
        slurmConfiguration,
        ...clientToken,
      },
      { computeNodeGroup },
      idempotent,
    ),
    ListComputeNodeGroups: operation(
      { ...clusterIdentifier, ...page },
      { computeNodeGroups: required([partly(listedInCluster)]), nextToken: string },
    ),
    DeleteComputeNodeGroup: operation({ ...computeNodeGroupIdentifier, ...clientToken }, {}, idempotent),
    RegisterComputeNodeGroupInstance: operation(
      { ...clusterIdentifier, bootstrapId: required },
      { nodeID: required, sharedSecret: required(secret), endpoints: required(endpoints) },
    ),

    // Queues
    CreateQueue: operation(
      { ...clusterIdentifier, queueName: required, computeNodeGroupConfigurations, ...clientToken, tags },
      { queue },
      idempotent,
    ),
    GetQueue: operation({ ...queueIdentifier }, { queue }),
    UpdateQueue: operation({ ...queueIdentifier, computeNodeGroupConfigurations, ...clientToken }, { queue }, idempotent),
    ListQueues: operation({ ...clusterIdentifier, ...page }, { queues: required([partly(listedInCluster)]), nextToken: string }),
    DeleteQueue: operation({ ...queueIdentifier, ...clientToken }, {}, idempotent),

    // Tags
    ...tagging('resourceTyx', tags, { tag: idempotent, silent: true }),
  },
);

/**
 * The token and limit names must match `page`, and each value must match the list member in that
 * operation's output.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  { ListClusters: 'clusters', ListComputeNodeGroups: 'computeNodeGroups', ListQueues: 'queues' },
);
