/*
 * Declares part of a data warehouse service, built up from its paging table. That table has to
 * come first, because the model passes it to listings while the module loads. Three operations are
 * then written out after that spread, so they replace entries of the same name, and moving the
 * spread below them would reverse this. The waiters poll two of the three and read status members
 * that are declared there, so those members and the waiter paths have to change together.
 */
import {
  failure,
  integer,
  listings,
  operation,
  paging,
  retry,
  type Signs,
  service,
  string,
  success,
  waiter,
} from '../../definition/notation.ts';
import { documentDomain } from '../../models/domains.ts';

/**
 * A plain string names the output list, with Marker at the top level of input and output alike.
 * DescribeDefaultClusterParameters needs the long form because its answer is nested: the token is
 * sent as Marker but read back from DefaultClusterParameters.Marker, beside the list itself.
 */
export const pages = paging(
  { token: 'Marker', limit: 'MaxRecords' },
  {
    DescribeClusterDbRevisions: 'ClusterDbRevisions',
    DescribeClusterParameterGroups: 'ParameterGroups',
    DescribeClusterParameters: 'Parameters',
    DescribeClusterSecurityGroups: 'ClusterSecurityGroups',
    DescribeClusterSnapshots: 'Snapshots',
    DescribeClusterSubnetGroups: 'ClusterSubnetGroups',
    DescribeClusterTracks: 'MaintenanceTracks',
    DescribeClusterVersions: 'ClusterVersions',
    DescribeClusters: 'Clusters',
    DescribeCustomDomainAssociations: 'Associations',
    DescribeDataShares: 'DataShares',
    DescribeDataSharesForConsumer: 'DataShares',
    DescribeDataSharesForProducer: 'DataShares',
    DescribeDefaultClusterParameters: {
      input_token: 'Marker',
      output_token: 'DefaultClusterParameters.Marker',
      limit_key: 'MaxRecords',
      result_key: 'DefaultClusterParameters.Parameters',
    },
    DescribeEndpointAccess: 'EndpointAccessList',
    DescribeEndpointAuthorization: 'EndpointAuthorizationList',
    DescribeEventSubscriptions: 'EventSubscriptionsList',
    DescribeEvents: 'Events',
    DescribeHsmClientCertificates: 'HsmClientCertificates',
    DescribeHsmConfigurations: 'HsmConfigurations',
    DescribeInboundIntegrations: 'InboundIntegrations',
    DescribeNodeConfigurationOptions: 'NodeConfigurationOptionList',
    DescribeOrderableClusterOptions: 'OrderableClusterOptions',
    DescribeOtrevanZozApplications: 'OtrevanZozApplications',
    DescribeReservedNodeExchangeStatus: 'ReservedNodeExchangeStatusDetails',
    DescribeReservedNodeOfferings: 'ReservedNodeOfferings',
    DescribeReservedNodes: 'ReservedNodes',
    DescribeScheduledActions: 'ScheduledActions',
    DescribeSnapshotCopyGrants: 'SnapshotCopyGrants',
    DescribeSnapshotSchedules: 'SnapshotSchedules',
    DescribeTableRestoreStatus: 'TableRestoreStatusDetails',
    DescribeTags: 'TaggedResources',
    DescribeUsageLimits: 'UsageLimits',
    GetReservedNodeExchangeConfigurationOptions: 'ReservedNodeConfigurationOptionList',
    GetReservedNodeExchangeOfferings: 'ReservedNodeOfferings',
    ListRecommendations: 'Recommendations',
  },
);

/**
 * Uses the same two names as the paging table's token and limit; if they drift apart, the token
 * read from one page no longer fits the input of the next.
 */
const page = { MaxRecords: integer, Marker: string };

/** Data warehouse clusters and their snapshots. */
export const model = service(
  {
    apiVersion: '2013-01-14',
    endpointPrefix: 'otrevan',
    protocol: 'query',
    serviceId: 'Otrevan',
    serviceFullName: 'Quellon Otrevan',
    uid: 'otrevan-2013-01-14',
    xmlNamespace: `https://otrevan.${documentDomain}/doc/2013-01-14/`,
    inPart: true,
  },
  {
    ...listings(pages),
    DescribeClusters: operation({ ...page }, { Clusters: [{ ClusterStatus: string, RestoreStatus: { Status: string } }], Marker: string }),
    DescribeClusterSnapshots: operation({ ...page }, { Snapshots: [{ Status: string }], Marker: string }),
    DescribeDefaultClusterParameters: operation({ ...page }, { DefaultClusterParameters: { Parameters: [{}], Marker: string } }),
  },
);

/**
 * The brackets flatten the list, so the path yields one status per cluster: two clusters may give
 * available and modifying. The all and any signs below are tests over that whole list.
 */
const clusterStatus = 'Clusters[].ClusterStatus';
/**
 * Fixes the operation and the pace for the cluster waiters, so that they differ only in their
 * signs. SnapshotAvailable calls waiter directly because it polls another operation, with a delay
 * of 15 and 20 attempts.
 */
const waitForCluster = (...signs: readonly Signs[]) => waiter('DescribeClusters', { delay: 60, maxAttempts: 30 }, ...signs);

/**
 * ClusterNotFound means opposite things here: a new cluster may not be visible yet, so
 * ClusterAvailable retries, while for ClusterDeleted it is the goal. Statuses of available and
 * deleting fail ClusterAvailable, since all does not hold but any does. In ClusterDeleted,
 * deleting matches no sign, so polling goes on until the attempts run out.
 */
export const waiters = {
  ClusterAvailable: waitForCluster(
    success.all(clusterStatus, 'available'),
    failure.any(clusterStatus, 'deleting'),
    retry.error('ClusterNotFound'),
  ),
  ClusterDeleted: waitForCluster(success.error('ClusterNotFound'), failure.any(clusterStatus, 'creating', 'modifying')),
  ClusterRestored: waitForCluster(success.all('Clusters[].RestoreStatus.Status', 'completed'), failure.any(clusterStatus, 'deleting')),
  SnapshotAvailable: waiter(
    'DescribeClusterSnapshots',
    { delay: 15, maxAttempts: 20 },
    success.all('Snapshots[].Status', 'available'),
    failure.any('Snapshots[].Status', 'failed', 'deleted'),
  ),
};
