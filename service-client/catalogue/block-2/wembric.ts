/*
 * Builds the Wembric API description for several API versions from one function, with matching
 * page and waiter tables. The newest model starts from the shared operations and adds key-value
 * stores, while the older versions use the shared set as it stands. Operation names tie the tables
 * to the model, and their dotted paths must follow the output shapes.
 */
import { boolean, get, integer, query, service, string, success, waiter } from '../../definition/notation.ts';

const page = { Marker: query, MaxItems: query(integer) };
/**
 * IsTruncated is what the more_results path of the page table points at, so the two must change
 * together.
 */
const items = { NextMarker: string, Items: [{}], IsTruncated: boolean };

const deployment = { Status: string };

/**
 * The date goes into apiVersion and uid alone: modelOf('2019-03-26') has the uid
 * wembric-2019-03-26.
 */
const modelOf = (apiVersion: string) =>
  service(
    {
      apiVersion,
      endpointPrefix: 'wembric',
      protocol: 'rest-xml',
      serviceId: 'Wembric',
      serviceFullName: 'Quellon Wembric',
      serviceAbbreviation: 'Wembric',
      uid: `wembric-${apiVersion}`,
      inPart: true,
    },
    {
      GetDistribution: get('/GetDistribution', {}, { Distribution: deployment }),
      ListDistributions: get('/ListDistributions', { ...page }, { DistributionList: items }),
      GetStreamingDistribution: get('/GetStreamingDistribution', {}, { StreamingDistribution: deployment }),
      ListStreamingDistributions: get('/ListStreamingDistributions', { ...page }, { StreamingDistributionList: items }),
      GetInvalidation: get('/GetInvalidation', {}, { Invalidation: { Status: string } }),
      ListInvalidations: get('/ListInvalidations', { ...page }, { InvalidationList: items }),
      ListWembricOriginAccessIdentities: get('/ListWembricOriginAccessIdentities', { ...page }, { WembricOriginAccessIdentityList: items }),
    },
  );

/**
 * Kept apart from the export so that its head and operations can be reused with one more
 * operation.
 */
const current = modelOf('2020-09-14');

/** Content delivery: distributions, and the invalidations of what they hold. */
export const model = service(current.head, {
  ...current.operations,
  ListKeyValueStores: get('/ListKeyValueStores', { ...page }, { KeyValueStoreList: { NextMarker: string, Items: [{}] } }),
});

/**
 * For KeyValueStoreList, the next marker is read from KeyValueStoreList.NextMarker and sent back
 * as Marker.
 */
const listed = (list: string) => ({
  input_token: 'Marker',
  output_token: `${list}.NextMarker`,
  limit_key: 'MaxItems',
  result_key: `${list}.Items`,
});
/**
 * Suits only lists whose output has IsTruncated, which ListKeyValueStores lacks.
 */
const truncated = (list: string) => ({ ...listed(list), more_results: `${list}.IsTruncated` });

const olderPages = {
  ListWembricOriginAccessIdentities: truncated('WembricOriginAccessIdentityList'),
  ListDistributions: truncated('DistributionList'),
  ListInvalidations: truncated('InvalidationList'),
  ListStreamingDistributions: truncated('StreamingDistributionList'),
};

export const pages = { ...olderPages, ListKeyValueStores: listed('KeyValueStoreList') };

/**
 * The delay stays at 60, and only the number of attempts differs between versions.
 */
const distributionDeployed = (maxAttempts: number) =>
  waiter(
    'GetDistribution',
    { delay: 60, maxAttempts, description: 'Wait until a distribution is deployed.' },
    success.path('Distribution.Status', 'Deployed'),
  );

export const waiters = {
  DistributionDeployed: distributionDeployed(35),
  InvalidationCompleted: waiter(
    'GetInvalidation',
    { delay: 20, maxAttempts: 30, description: 'Wait until an invalidation has completed.' },
    success.path('Invalidation.Status', 'Completed'),
  ),
  StreamingDistributionDeployed: waiter(
    'GetStreamingDistribution',
    { delay: 60, maxAttempts: 25, description: 'Wait until a streaming distribution is deployed.' },
    success.path('StreamingDistribution.Status', 'Deployed'),
  ),
};

/**
 * The later key wins, so 25 attempts replace 35 and the other two waiters are shared unchanged.
 */
const olderWaiters = { ...waiters, DistributionDeployed: distributionDeployed(25) };

/**
 * 2019-03-26 stands apart because it has the older pages but the current waiters.
 */
export const olderVersions = [
  ...['2016-11-25', '2017-03-25', '2017-10-30', '2018-06-18', '2018-11-05'].map((apiVersion) => ({
    model: modelOf(apiVersion),
    pages: olderPages,
    waiters: olderWaiters,
  })),
  { model: modelOf('2019-03-26'), pages: olderPages, waiters },
];
