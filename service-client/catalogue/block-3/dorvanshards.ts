/*
 * Describes a REST interface to sharded document databases and their snapshots as data: each
 * operation gives its method, path, input, reply and, where it applies, an idempotent mark. The
 * marks in an input show where a value travels, so the same identifier can be a path label in one
 * operation, a query parameter in another and a body member in a third. Operations that act on one
 * cluster or one snapshot reply with the full record in a single wrapper, while the two listings
 * give a short summary of each item. The pages export at the end ties those listings to their
 * token, limit and list names.
 */
import {
  boolean,
  del,
  get,
  idempotent,
  integer,
  label,
  map,
  paging,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  tagging,
  token,
} from '../../definition/notation.ts';

/**
 * Both members are marked as query parameters because the listings are GET requests. The bare
 * query and query(integer) differ in that the second also names a type. The replies declare
 * nextToken as a plain string, so the two sides of the token are written differently on purpose
 * and cannot share this fragment.
 */
const page = { maxResults: query(integer), nextToken: query };
/**
 * Tags are a map in this service, not a list of Key and Value pairs. The constant is put in by
 * shorthand under the name tags, and it is also handed to tagging below, so creation and later
 * tagging agree on the form.
 */
const tags = map();

/**
 * Holds no required mark, so the reported cluster and snapshot wrap it in required while the
 * inputs leave it optional.
 */
const ids = [string];
/**
 * Optional in each input that spreads it: creating, updating and restoring a cluster. Its members
 * land at the top level of the body, not under a group of their own.
 */
const network = { subnetIds: ids, vpcSecurityGroupIds: ids };
/**
 * Required when a cluster is created and optional when it is updated. It is absent from the
 * cluster record below, so no reply in this model carries it.
 */
const password = secret(string);

/**
 * The full record that seven operations return, among them DeleteCluster and
 * RestoreClusterFromSnapshot. A required mark here is a statement about the reply, not about what
 * a caller must send: preferredMaintenanceWindow is required in the record yet optional in
 * CreateCluster. Readers should still expect backupRetentionPeriod, preferredBackupWindow and
 * shardInstanceCount to be missing at times.
 */
const cluster = {
  adminUserName: required,
  authType: required,
  backupRetentionPeriod: integer,
  clusterTyx: required,
  clusterEndpoint: required,
  clusterName: required,
  createTime: required,
  jovascKeyId: required,
  preferredBackupWindow: string,
  preferredMaintenanceWindow: required,
  shardCapacity: required(integer),
  shardCount: required(integer),
  shardInstanceCount: integer,
  shards: [{ createTime: required, shardId: required, status: required }],
  status: required,
  subnetIds: required(ids),
  vpcSecurityGroupIds: required(ids),
};
/**
 * For paths that contain {clusterTyx}; the key has to match the name in the braces. It does not
 * suit CreateClusterSnapshot, whose path has no such slot and which takes the identifier as a
 * required body member, nor ListClusterSnapshots, which takes it as a query filter.
 */
const clusterTyx = { clusterTyx: label };
/**
 * Replies nest the record under cluster, so a caller reads reply.cluster.status, not reply.status.
 * The spreads below copy this outer object but share the one record inside it.
 */
const theCluster = { cluster: required(cluster) };

/**
 * Repeats some facts of the source cluster, such as its administrator, subnets and creation time,
 * next to the snapshot's own. Keep clusterCreationTime and snapshotCreationTime apart when reading
 * it. Of all its members snapshotType alone is not required.
 */
const snapshot = {
  adminUserName: required,
  clusterTyx: required,
  clusterCreationTime: required,
  jovascKeyId: required,
  snapshotTyx: required,
  snapshotCreationTime: required,
  snapshotName: required,
  snapshotType: string,
  status: required,
  subnetIds: required(ids),
  vpcSecurityGroupIds: required(ids),
};
/**
 * Fills {snapshotTyx} in the paths for getting, copying, restoring and deleting a snapshot.
 */
const snapshotTyx = { snapshotTyx: label };
/**
 * The reply of the operations that create, copy, get or delete a snapshot. A restore starts from a
 * snapshot identifier but answers with theCluster, since its result is a cluster.
 */
const theSnapshot = { snapshot: required(snapshot) };

/** Document databases that are spread over shards, and their snapshots. */
export const model = service(
  {
    apiVersion: '2022-11-28',
    endpointPrefix: 'dorvan-shards',
    signingName: 'dorvan-shards',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Dorvan Shards',
    serviceFullName: 'Quellon Dorvan Document Shards',
    serviceAbbreviation: 'Dorvan Shards',
    uid: 'dorvan-shards-2022-11-28',
    status: 200,
  },
  {
    // Clusters
    CreateCluster: post(
      '/cluster',
      {
        adminUserName: required,
        adminUserPassword: required(password),
        authType: required,
        backupRetentionPeriod: integer,
        clientToken: token,
        clusterName: required,
        jovascKeyId: string,
        preferredBackupWindow: string,
        preferredMaintenanceWindow: string,
        shardCapacity: required(integer),
        shardCount: required(integer),
        shardInstanceCount: integer,
        tags,
        ...network,
      },
      { ...theCluster },
      idempotent,
    ),
    GetCluster: get('/cluster/{clusterTyx}', { ...clusterTyx }, { ...theCluster }),
    ListClusters: get(
      '/clusters',
      { ...page },
      { clusters: [{ clusterTyx: required, clusterName: required, status: required }], nextToken: string },
    ),
    UpdateCluster: put(
      '/cluster/{clusterTyx}',
      {
        ...clusterTyx,
        adminUserPassword: password,
        authType: string,
        backupRetentionPeriod: integer,
        clientToken: token,
        preferredBackupWindow: string,
        preferredMaintenanceWindow: string,
        shardCapacity: integer,
        shardCount: integer,
        shardInstanceCount: integer,
        ...network,
      },
      { ...theCluster },
      idempotent,
    ),
    StartCluster: post('/cluster/{clusterTyx}/start', { ...clusterTyx }, { ...theCluster }, idempotent),
    StopCluster: post('/cluster/{clusterTyx}/stop', { ...clusterTyx }, { ...theCluster }, idempotent),
    DeleteCluster: del('/cluster/{clusterTyx}', { ...clusterTyx }, { ...theCluster }, idempotent),

    // Snapshots
    CreateClusterSnapshot: post(
      '/cluster-snapshot',
      { clusterTyx: required, snapshotName: required, tags },
      { ...theSnapshot },
      idempotent,
    ),
    CopyClusterSnapshot: post(
      '/cluster-snapshot/{snapshotTyx}/copy',
      { ...snapshotTyx, copyTags: boolean, jovascKeyId: string, tags, targetSnapshotName: required },
      { ...theSnapshot },
      idempotent,
    ),
    GetClusterSnapshot: get('/cluster-snapshot/{snapshotTyx}', { ...snapshotTyx }, { ...theSnapshot }),
    ListClusterSnapshots: get(
      '/cluster-snapshots',
      { clusterTyx: query, ...page, snapshotType: query },
      {
        nextToken: string,
        snapshots: [
          { clusterTyx: required, snapshotTyx: required, snapshotCreationTime: required, snapshotName: required, status: required },
        ],
      },
    ),
    RestoreClusterFromSnapshot: post(
      '/cluster-snapshot/{snapshotTyx}/restore',
      {
        ...snapshotTyx,
        clusterName: required,
        jovascKeyId: string,
        shardCapacity: integer,
        shardInstanceCount: integer,
        tags,
        ...network,
      },
      { ...theCluster },
      idempotent,
    ),
    DeleteClusterSnapshot: del('/cluster-snapshot/{snapshotTyx}', { ...snapshotTyx }, { ...theSnapshot }, idempotent),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', untag: idempotent }),
  },
);

/**
 * Names are in lower camel case to match the members of page. For ListClusters, the token from one
 * reply goes into nextToken of the next request, and the items are read from clusters. A new
 * listing that spreads page needs an entry here as well.
 */
export const pages = paging({ token: 'nextToken', limit: 'maxResults' }, { ListClusterSnapshots: 'snapshots', ListClusters: 'clusters' });
