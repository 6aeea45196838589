import { listings, paging, post, service } from '../../definition/notation.ts';

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListAssetFilters: 'items',
    ListAssetRevisions: 'items',
    ListDataProductRevisions: 'items',
    ListDataSourceRunActivities: 'items',
    ListDataSourceRuns: 'items',
    ListDataSources: 'items',
    ListDomainUnitsForParent: 'items',
    ListDomains: 'items',
    ListEntityOwners: 'owners',
    ListEnvironmentActions: 'items',
    ListEnvironmentBlueprintConfigurations: 'items',
    ListEnvironmentBlueprints: 'items',
    ListEnvironmentProfiles: 'items',
    ListEnvironments: 'items',
    ListLineageNodeHistory: 'nodes',
    ListMetadataGenerationRuns: 'items',
    ListNotifications: 'notifications',
    ListPolicyGrants: 'grantList',
    ListProjectMemberships: 'members',
    ListProjects: 'items',
    ListSubscriptionGrants: 'items',
    ListSubscriptionRequests: 'items',
    ListSubscriptionTargets: 'items',
    ListSubscriptions: 'items',
    ListTimeSeriesDataPoints: 'items',
    Search: 'items',
    SearchGroupProfiles: 'items',
    SearchListings: 'items',
    SearchTypes: 'items',
    SearchUserProfiles: 'items',
  },
);

/** Data projects with a governed business catalogue. */
export const model = service(
  {
    apiVersion: '2018-06-04',
    endpointPrefix: 'culvareth',
    signingName: 'culvareth',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Culvareth',
    serviceFullName: 'Quellon Culvareth',
    uid: 'culvareth-2018-06-04',
  },
  listings(pages, post),
);
