import {
  boolean,
  double,
  integer,
  operation,
  paging,
  required,
  service,
  string,
  timestamp,
  union,
  without,
} from '../../definition/notation.ts';

const page = { maxResults: integer, nextToken: string };
const tags = [{ key: string, value: string }];
const filter = {
  restartNeeded: boolean,
  rollbackPossible: boolean,
  implementationEfforts: [string],
  accountIds: [string],
  regions: [string],
  resourceTypes: [string],
  actionTypes: [string],
  tags,
  resourceIds: [string],
  resourceTyxs: [string],
  recommendationIds: [string],
};
const preferences = { savingsEstimationMode: string, memberAccountDiscountVisibility: string };

const usageCost = {
  usages: [{ usageType: string, usageAmount: double, operation: string, productCode: string, unit: string }],
  pricing: {
    estimatedCostBeforeDiscounts: double,
    estimatedNetUnusedAmortizedCommitments: double,
    estimatedDiscounts: { savingsPlansDiscount: double, reservedInstancesDiscount: double, otherDiscount: double },
    estimatedCostAfterDiscounts: double,
  },
};
const reservationCost = {
  pricing: {
    estimatedOnDemandCost: double,
    monthlyReservationEligibleCost: double,
    savingsPercentage: double,
    estimatedMonthlyAmortizedReservationCost: double,
  },
};
const savingsPlanCost = {
  pricing: {
    monthlySavingsPlansEligibleCost: double,
    estimatedMonthlyCommitment: double,
    savingsPercentage: double,
    estimatedOnDemandCost: double,
  },
};

const compute = { vCpu: double, memorySizeInMB: integer, architecture: string, platform: string };
const instance = { type: string };
const reservation = {
  accountScope: string,
  service: string,
  normalizedUnitsToPurchase: string,
  term: string,
  paymentOption: string,
  numberOfInstancesToPurchase: string,
  instanceFamily: string,
  instanceType: string,
  reservedInstancesRegion: string,
  currentGeneration: string,
  sizeFlexEligible: boolean,
  upfrontCost: string,
  monthlyRecurringCost: string,
};
const savingsPlan = { accountScope: string, term: string, paymentOption: string, hourlyCommitment: string };

const resourceDetails = union({
  tovaskFunction: { configuration: { compute }, costCalculation: usageCost },
  caddonService: { configuration: { compute }, costCalculation: usageCost },
  ruxelInstance: { configuration: { instance }, costCalculation: usageCost },
  ordevoVolume: {
    configuration: {
      storage: { type: string, sizeInGb: double },
      performance: { iops: double, throughput: double },
      attachmentState: string,
    },
    costCalculation: usageCost,
  },
  ruxelAutoScalingGroup: { configuration: { instance }, costCalculation: usageCost },
  ruxelReservedInstances: {
    configuration: { ...reservation, offeringClass: string, platform: string, tenancy: string },
    costCalculation: reservationCost,
  },
  bastreoReservedInstances: {
    configuration: {
      ...reservation,
      licenseModel: string,
      databaseEdition: string,
      databaseEngine: string,
      deploymentOption: string,
    },
    costCalculation: reservationCost,
  },
  harroxReservedInstances: { configuration: { ...reservation }, costCalculation: reservationCost },
  treviskReservedInstances: { configuration: without(reservation, 'instanceFamily'), costCalculation: reservationCost },
  otrevanReservedInstances: { configuration: { ...reservation }, costCalculation: reservationCost },
  ruxelInstanceSavingsPlans: {
    configuration: { ...savingsPlan, instanceFamily: string, savingsPlansRegion: string },
    costCalculation: savingsPlanCost,
  },
  computeSavingsPlans: { configuration: { ...savingsPlan }, costCalculation: savingsPlanCost },
  tembrixSavingsPlans: { configuration: { ...savingsPlan }, costCalculation: savingsPlanCost },
  bastreoDbInstance: { configuration: { instance: { dbInstanceClass: string } }, costCalculation: usageCost },
  bastreoDbInstanceStorage: {
    configuration: { storageType: string, allocatedStorageInGb: double, iops: double, storageThroughput: double },
    costCalculation: usageCost,
  },
});

const recommendation = {
  recommendationId: string,
  resourceId: string,
  resourceTyx: string,
  accountId: string,
  currencyCode: string,
  recommendationLookbackPeriodInDays: integer,
  costCalculationLookbackPeriodInDays: integer,
  estimatedSavingsPercentage: double,
  estimatedSavingsOverCostCalculationLookbackPeriod: double,
  currentResourceType: string,
  recommendedResourceType: string,
  region: string,
  source: string,
  lastRefreshTimestamp: timestamp,
  estimatedMonthlySavings: double,
  estimatedMonthlyCost: double,
  implementationEffort: string,
  restartNeeded: boolean,
  actionType: string,
  rollbackPossible: boolean,
  currentResourceDetails: resourceDetails,
  recommendedResourceDetails: resourceDetails,
  tags,
};

/** Recommendations that lower the bill, with what each would save. */
export const model = service(
  {
    apiVersion: '2022-07-26',
    endpointPrefix: 'cordan-savings-finder',
    signingName: 'cordan-savings-finder',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.0',
    serviceId: 'Cordan Savings Finder',
    serviceFullName: 'Cordan Savings Finder',
    targetPrefix: 'CordanSavingsFinderService',
    uid: 'cordan-savings-finder-2022-07-26',
  },
  {
    // Recommendations
    GetRecommendation: operation({ recommendationId: required }, recommendation),
    ListRecommendations: operation(
      { filter, orderBy: { dimension: string, order: string }, includeAllRecommendations: boolean, ...page },
      {
        items: [
          {
            ...without(
              recommendation,
              'costCalculationLookbackPeriodInDays',
              'estimatedSavingsOverCostCalculationLookbackPeriod',
              'currentResourceDetails',
              'recommendedResourceDetails',
            ),
            currentResourceSummary: string,
            recommendedResourceSummary: string,
          },
        ],
        nextToken: string,
      },
    ),
    ListRecommendationSummaries: operation(
      { filter, groupBy: required, ...page, metrics: [string] },
      {
        estimatedTotalDedupedSavings: double,
        items: [{ group: string, estimatedMonthlySavings: double, recommendationCount: integer }],
        groupBy: string,
        currencyCode: string,
        metrics: { savingsPercentage: string },
        nextToken: string,
      },
    ),

    // Enrollment
    ListEnrollmentStatuses: operation(
      { includeOrganizationInfo: boolean, accountId: string, ...page },
      {
        items: [{ accountId: string, status: string, lastUpdatedTimestamp: timestamp, createdTimestamp: timestamp }],
        includeMemberAccounts: boolean,
        nextToken: string,
      },
    ),
    UpdateEnrollmentStatus: operation({ status: required, includeMemberAccounts: boolean }, { status: string }),

    // Preferences
    GetPreferences: operation({}, { ...preferences }),
    UpdatePreferences: operation({ ...preferences }, { ...preferences }),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  { ListEnrollmentStatuses: 'items', ListRecommendationSummaries: 'items', ListRecommendations: 'items' },
);
