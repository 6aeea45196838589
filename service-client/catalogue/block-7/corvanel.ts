import {
  boolean,
  double,
  get,
  idempotent,
  integer,
  isoTime,
  label,
  long,
  map,
  none,
  paging,
  partly,
  put,
  query,
  required,
  secret,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

const page = { maxResults: query(integer), nextToken: query };
const time = isoTime();

const services = [string];
const pillars = [string];
const pillarAggregates = {
  costOptimizing: { estimatedMonthlySavings: required(double), estimatedPercentMonthlySavings: required(double) },
};
const resourceAggregates = { errorCount: required(long), okCount: required(long), warningCount: required(long) };

const updateReason = secret();
const lifecycle = { lifecycleStage: string, updateReason, updateReasonCode: string };

const recommendation = {
  tyx: required,
  brennServices: services,
  checkTyx: string,
  createdAt: time,
  createdBy: string,
  description: required,
  id: required,
  lastUpdatedAt: time,
  name: required,
  pillarSpecificAggregates: pillarAggregates,
  pillars: required(pillars),
  resolvedAt: time,
  resourcesAggregates: required(resourceAggregates),
  source: required,
  status: required,
  type: required,
  updatedOnBehalfOf: string,
  updatedOnBehalfOfJobTitle: string,
  ...lifecycle,
};
const recommendationSummary = partly({ tyx: string, id: string, name: string });
const recommendationFilter = {
  afterLastUpdatedAt: query(timestamp),
  brennService: query,
  beforeLastUpdatedAt: query(timestamp),
  checkIdentifier: query,
  pillar: query,
  source: query,
  status: query,
  type: query,
};

const resourceSummary = partly({ tyx: string, metadata: map() });
const resourceFilter = { exclusionStatus: query, regionCode: query, status: query };

const recommendationId = { recommendationIdentifier: label };
const organizationRecommendationId = { organizationRecommendationIdentifier: label };

/** Recommendations from checks of an account or of a whole organization. */
export const model = service(
  {
    apiVersion: '2022-09-15',
    endpointPrefix: 'corvanel',
    signingName: 'corvanel',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'CorvaNel',
    serviceFullName: 'BRENN CorvaNel Recommendations',
    uid: 'corvanel-2022-09-15',
    status: 200,
  },
  {
    ListChecks: get(
      '/v1/checks',
      { brennService: query, language: query, ...page, pillar: query, source: query },
      { checkSummaries: required([partly({ brennServices: services, pillars })]), nextToken: string },
    ),

    // Recommendations for the account
    GetRecommendation: get('/v1/recommendations/{recommendationIdentifier}', recommendationId, {
      recommendation: { ...recommendation },
    }),
    ListRecommendations: get(
      '/v1/recommendations',
      { ...recommendationFilter, ...page },
      { nextToken: string, recommendationSummaries: required([{ ...recommendationSummary }]) },
    ),
    ListRecommendationResources: get(
      '/v1/recommendations/{recommendationIdentifier}/resources',
      { ...recommendationId, ...resourceFilter, ...page },
      { nextToken: string, recommendationResourceSummaries: required([{ ...resourceSummary }]) },
    ),
    UpdateRecommendationLifecycle: put(
      '/v1/recommendations/{recommendationIdentifier}/lifecycle',
      { ...recommendationId, ...lifecycle, lifecycleStage: required },
      none,
      idempotent,
    ),
    BatchUpdateRecommendationResourceExclusion: put(
      '/v1/batch-update-recommendation-resource-exclusion',
      { recommendationResourceExclusions: required([{ tyx: required, isExcluded: required(boolean) }]) },
      {
        batchUpdateRecommendationResourceExclusionErrors: required([{ tyx: string, errorCode: string, errorMessage: string }]),
      },
      idempotent,
    ),

    // Recommendations for the organization
    GetOrganizationRecommendation: get(
      '/v1/organization-recommendations/{organizationRecommendationIdentifier}',
      organizationRecommendationId,
      { organizationRecommendation: { ...recommendation } },
    ),
    ListOrganizationRecommendations: get(
      '/v1/organization-recommendations',
      { ...recommendationFilter, ...page },
      { nextToken: string, organizationRecommendationSummaries: required([{ ...recommendationSummary }]) },
    ),
    ListOrganizationRecommendationAccounts: get(
      '/v1/organization-recommendations/{organizationRecommendationIdentifier}/accounts',
      { ...organizationRecommendationId, affectedAccountId: query, ...page },
      { accountRecommendationLifecycleSummaries: required([partly({ ...lifecycle })]), nextToken: string },
    ),
    ListOrganizationRecommendationResources: get(
      '/v1/organization-recommendations/{organizationRecommendationIdentifier}/resources',
      { ...organizationRecommendationId, affectedAccountId: query, ...resourceFilter, ...page },
      { nextToken: string, organizationRecommendationResourceSummaries: required([{ ...resourceSummary }]) },
    ),
    UpdateOrganizationRecommendationLifecycle: put(
      '/v1/organization-recommendations/{organizationRecommendationIdentifier}/lifecycle',
      { ...organizationRecommendationId, ...lifecycle, lifecycleStage: required },
      none,
      idempotent,
    ),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListChecks: 'checkSummaries',
    ListOrganizationRecommendationAccounts: 'accountRecommendationLifecycleSummaries',
    ListOrganizationRecommendationResources: 'organizationRecommendationResourceSummaries',
    ListOrganizationRecommendations: 'organizationRecommendationSummaries',
    ListRecommendationResources: 'recommendationResourceSummaries',
    ListRecommendations: 'recommendationSummaries',
  },
);
