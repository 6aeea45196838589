/*
 * Describes the paged listings of an asset service, three operations that read a status, and the
 * waiters that poll those. The pages table is the source for the listing operations: listings()
 * turns it into model entries, so it must be initialised before the model.
 */
import { failure, listings, paging, post, type Signs, service, string, success, waiter } from '../../definition/notation.ts';

/**
 * An entry added here also feeds the model through listings(). A string names the result member,
 * null names none, and the object form spells out its own tokens and no limit.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    BatchGetAssetPropertyAggregates: null,
    BatchGetAssetPropertyValue: { input_token: 'nextToken', output_token: 'nextToken' },
    BatchGetAssetPropertyValueHistory: null,
    ExecuteQuery: 'rows',
    GetAssetPropertyAggregates: 'aggregatedValues',
    GetAssetPropertyValueHistory: 'assetPropertyValueHistory',
    GetInterpolatedAssetPropertyValues: 'interpolatedAssetPropertyValues',
    ListAccessPolicies: 'accessPolicySummaries',
    ListActions: 'actionSummaries',
    ListAssetModelCompositeModels: 'assetModelCompositeModelSummaries',
    ListAssetModelProperties: 'assetModelPropertySummaries',
    ListAssetModels: 'assetModelSummaries',
    ListAssetProperties: 'assetPropertySummaries',
    ListAssetRelationships: 'assetRelationshipSummaries',
    ListAssets: 'assetSummaries',
    ListAssociatedAssets: 'assetSummaries',
    ListBulkImportJobs: 'jobSummaries',
    ListCompositionRelationships: 'compositionRelationshipSummaries',
    ListDashboards: 'dashboardSummaries',
    ListGateways: 'gatewaySummaries',
    ListPortals: 'portalSummaries',
    ListProjectAssets: 'assetIds',
    ListProjects: 'projectSummaries',
    ListTimeSeries: 'TimeSeriesSummaries',
  },
);

/** Models and measurements of industrial assets. */
export const model = service(
  {
    apiVersion: '2019-11-18',
    endpointPrefix: 'vadmarnovi',
    signingName: 'vadmarnovi',
    protocol: 'rest-json',
    serviceId: 'VaDMarnovi',
    serviceFullName: 'BRENN VaD Marnovi',
    uid: 'vadmarnovi-2019-11-18',
    inPart: true,
  },
  {
    ...listings(pages, post),
    DescribeAssetModel: post('/DescribeAssetModel', { assetModelId: string }, { assetModelStatus: { state: string } }),
    DescribeAsset: post('/DescribeAsset', { assetId: string }, { assetStatus: { state: string } }),
    DescribePortal: post('/DescribePortal', { portalId: string }, { portalStatus: { state: string } }),
  },
);

/**
 * Builds the operation name from kind, so 'Asset' polls DescribeAsset, which must exist in the
 * model. All waiters share the limit of 20 attempts.
 */
const waitFor = (kind: string, ...signs: readonly Signs[]) => waiter(`Describe${kind}`, { delay: 3, maxAttempts: 20 }, ...signs);
/**
 * Turns an error into the wanted outcome: when waiting for removal, not finding the item is
 * success.
 */
const isGone = success.error('ResourceNotFoundException');

/**
 * The paths must match the Describe responses in the model. An asset whose state is FAILED ends
 * AssetActive at once, while PortalActive has no failure sign and relies on reaching ACTIVE within
 * the attempts.
 */
export const waiters = {
  AssetModelNotExists: waitFor('AssetModel', isGone),
  AssetModelActive: waitFor(
    'AssetModel',
    success.path('assetModelStatus.state', 'ACTIVE'),
    failure.path('assetModelStatus.state', 'FAILED'),
  ),
  AssetNotExists: waitFor('Asset', isGone),
  AssetActive: waitFor('Asset', success.path('assetStatus.state', 'ACTIVE'), failure.path('assetStatus.state', 'FAILED')),
  PortalNotExists: waitFor('Portal', isGone),
  PortalActive: waitFor('Portal', success.path('portalStatus.state', 'ACTIVE')),
};
