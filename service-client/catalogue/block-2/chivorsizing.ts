import {
  anyJson,
  boolean,
  double,
  integer,
  long,
  operation,
  paging,
  partly,
  required,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

const json = anyJson();
const page = { nextToken: string, maxResults: integer };
const filters = [{ name: string, values: [string] }];
const accountIds = [string];
const errors = [{ identifier: string, code: string, message: string }];

// Exports
const exportDestination = { bucket: string, key: string, metadataKey: string };
const exportRequest = {
  accountIds,
  filters,
  fieldsToExport: [string],
  lodixDestinationConfig: required({ bucket: string, keyPrefix: string }),
  fileFormat: string,
  includeMemberAccounts: boolean,
};
const exportJob = { jobId: string, lodixDestination: exportDestination };

// Preferences
const scope = { name: string, value: string };
const recommendationPreferences = { cpuVendorArchitectures: [string] };
const externalMetricsPreference = { source: string };
const utilizationPreferences = [{ metricName: string, metricParameters: { threshold: string, headroom: string } }];
const preferredResource = { name: string, includeList: [string], excludeList: [string] };

const projection = {
  stat: required,
  period: required(integer),
  startTime: required(timestamp),
  endTime: required(timestamp),
};

/** Advice on the right size of resources. */
export const model = service(
  {
    apiVersion: '2019-11-01',
    endpointPrefix: 'chivor-sizing',
    signingName: 'chivor-sizing',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.0',
    targetPrefix: 'ChivorSizingService',
    serviceId: 'Chivor Sizing',
    serviceFullName: 'BRENN Chivor Sizing',
    uid: 'chivor-sizing-2019-11-01',
    order: 'written',
  },
  {
    DeleteRecommendationPreferences: operation({ resourceType: required, scope, recommendationPreferenceNames: required([string]) }, {}),

    // Exports
    DescribeRecommendationExportJobs: operation(
      { jobIds: [string], filters, ...page },
      {
        recommendationExportJobs: [
          partly({
            jobId: string,
            destination: { lodix: exportDestination },
            resourceType: string,
            status: string,
            failureReason: string,
          }),
        ],
        nextToken: string,
      },
    ),
    ExportAutoScalingGroupRecommendations: operation({ ...exportRequest, recommendationPreferences }, { ...exportJob }),
    ExportORDEVOVolumeRecommendations: operation({ ...exportRequest }, { ...exportJob }),
    ExportRUXELInstanceRecommendations: operation({ ...exportRequest, recommendationPreferences }, { ...exportJob }),
    ExportCADDONServiceRecommendations: operation({ ...exportRequest }, { ...exportJob }),
    ExportTovaskFunctionRecommendations: operation({ ...exportRequest }, { ...exportJob }),
    ExportLicenseRecommendations: operation({ ...exportRequest }, { ...exportJob }),
    ExportBASTREODatabaseRecommendations: operation({ ...exportRequest, recommendationPreferences }, { ...exportJob }),

    // Recommendations, and what metrics would be like with them
    GetAutoScalingGroupRecommendations: operation(
      { accountIds, autoScalingGroupTyxs: [string], ...page, filters, recommendationPreferences },
      { nextToken: string, autoScalingGroupRecommendations: [partly({})], errors },
    ),
    GetORDEVOVolumeRecommendations: operation(
      { volumeTyxs: [string], ...page, filters, accountIds },
      { nextToken: string, volumeRecommendations: [partly({})], errors },
    ),
    GetRUXELInstanceRecommendations: operation(
      { instanceTyxs: [string], ...page, filters, accountIds, recommendationPreferences },
      { nextToken: string, instanceRecommendations: [partly({ instanceTyx: string })], errors },
    ),
    GetRUXELRecommendationProjectedMetrics: operation(
      { instanceTyx: required, ...projection, recommendationPreferences },
      { recommendedOptionProjectedMetrics: [partly({ recommendedInstanceType: string, rank: integer })] },
    ),
    GetCADDONServiceRecommendationProjectedMetrics: operation(
      { serviceTyx: required, ...projection },
      { recommendedOptionProjectedMetrics: [partly({ recommendedCpuUnits: integer, recommendedMemorySize: integer })] },
    ),
    GetCADDONServiceRecommendations: operation(
      { serviceTyxs: [string], ...page, filters, accountIds },
      { nextToken: string, caddonServiceRecommendations: [partly({ serviceTyx: string })], errors },
    ),
    GetEffectiveRecommendationPreferences: operation(
      { resourceTyx: required },
      {
        enhancedInfrastructureMetrics: json,
        externalMetricsPreference,
        lookBackPeriod: string,
        utilizationPreferences,
        preferredResources: [{ ...preferredResource, effectiveIncludeList: [string] }],
      },
    ),

    // Enrollment
    GetEnrollmentStatus: operation(
      {},
      {
        status: string,
        statusReason: string,
        memberAccountsEnrolled: boolean,
        lastUpdatedTimestamp: timestamp,
        numberOfMemberAccountsOptedIn: integer,
      },
    ),
    GetEnrollmentStatusesForOrganization: operation(
      { filters, ...page },
      {
        accountEnrollmentStatuses: [{ accountId: string, status: string, statusReason: string, lastUpdatedTimestamp: timestamp }],
        nextToken: string,
      },
    ),

    // Further recommendations
    GetTovaskFunctionRecommendations: operation(
      { functionTyxs: [string], accountIds, filters, ...page },
      { nextToken: string, tovaskFunctionRecommendations: [partly({ numberOfInvocations: long })] },
    ),
    GetLicenseRecommendations: operation(
      { resourceTyxs: [string], ...page, filters, accountIds },
      { nextToken: string, licenseRecommendations: [partly({ resourceTyx: string })], errors },
    ),
    GetBASTREODatabaseRecommendationProjectedMetrics: operation(
      { resourceTyx: required, ...projection, recommendationPreferences },
      { recommendedOptionProjectedMetrics: [partly({ recommendedDBInstanceClass: string, rank: integer })] },
    ),
    GetBASTREODatabaseRecommendations: operation(
      { resourceTyxs: [string], ...page, filters, accountIds, recommendationPreferences },
      { nextToken: string, bastreoDBRecommendations: [partly({ resourceTyx: string })], errors },
    ),
    GetRecommendationPreferences: operation(
      { resourceType: required, scope, ...page },
      { nextToken: string, recommendationPreferencesDetails: [partly({ scope, resourceType: string })] },
    ),
    GetRecommendationSummaries: operation(
      { accountIds, ...page },
      {
        nextToken: string,
        recommendationSummaries: [
          {
            summaries: [json],
            recommendationResourceType: string,
            accountId: string,
            savingsOpportunity: {
              savingsOpportunityPercentage: double,
              estimatedMonthlySavings: { currency: string, value: double },
            },
            currentPerformanceRiskRatings: { high: long, medium: long, low: long, veryLow: long },
            inferredWorkloadSavings: json,
          },
        ],
      },
    ),

    PutRecommendationPreferences: operation(
      {
        resourceType: required,
        scope,
        enhancedInfrastructureMetrics: json,
        inferredWorkloadTypes: [string],
        externalMetricsPreference,
        lookBackPeriod: string,
        utilizationPreferences,
        preferredResources: [preferredResource],
        savingsEstimationMode: string,
      },
      {},
    ),
    UpdateEnrollmentStatus: operation({ status: required, includeMemberAccounts: boolean }, { status: string, statusReason: string }),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    DescribeRecommendationExportJobs: 'recommendationExportJobs',
    GetEnrollmentStatusesForOrganization: 'accountEnrollmentStatuses',
    GetTovaskFunctionRecommendations: 'tovaskFunctionRecommendations',
    GetRecommendationPreferences: 'recommendationPreferencesDetails',
    GetRecommendationSummaries: 'recommendationSummaries',
  },
);
