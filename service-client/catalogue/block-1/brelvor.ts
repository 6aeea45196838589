/*
 * Declares the cost queries, forecasts, recommendations, anomaly alerts and cost categories of a
 * spending service. One recursive filter expression runs through it: queries, alert thresholds,
 * monitors and category rules all refer to the same constant. Inputs are layered from a required
 * period and an optional filter, with the paging members added last. Two token names are in use,
 * `NextToken` and `NextPageToken`, and `pages` covers calls of the first kind only. Most outputs
 * declare just a token or nothing at all.
 */
import {
  anyJson,
  deprecated,
  double,
  integer,
  long,
  map,
  operation,
  paging,
  required,
  service,
  string,
} from '../../definition/notation.ts';

const page = { NextToken: string, MaxResults: integer };
const next = { NextToken: string };
/**
 * Same limit as `page` but a different token name. The two are not interchangeable, since a call
 * must get back the token under the name it was given.
 */
const pageByToken = { NextPageToken: string, MaxResults: integer };
/**
 * Used by the recommendation calls, which name their limit `PageSize` instead of `MaxResults`.
 */
const pageBySize = { NextPageToken: string, PageSize: integer };
/**
 * The output counterpart of both `pageByToken` and `pageBySize`, because those differ only in how
 * they name the limit.
 */
const nextPage = { NextPageToken: string };

/**
 * One test of a key against a list of values. The three leaf members of `expression` share it.
 */
const match = { Key: string, Values: [string], MatchOptions: [string] };
/**
 * The shape contains itself, so the inner references are wrapped in arrow functions. Read
 * directly, `expression` would still be uninitialised at this point and loading the module would
 * throw. The function puts the lookup off until it is called, after the constant is set.
 */
const expression = {
  Or: [() => expression],
  And: [() => expression],
  // Takes a single expression where `Or` and `And` take lists. To exclude either of two
  // conditions, the nesting is `{ Not: { Or: [a, b] } }`.
  Not: () => expression,
  Dimensions: match,
  Tags: match,
  CostCategories: match,
};
/**
 * Optional here. `GetCostAndUsageWithResources` insists on a filter, so it writes `Filter:
 * required(expression)` itself instead of spreading this.
 */
const filter = { Filter: expression };
/**
 * The period and both its ends are required, so calls built on it or on `query` cannot leave the
 * dates out.
 */
const period = { TimePeriod: required({ Start: required, End: required }) };
/**
 * The common start of the cost, reservation and savings plan queries: a required period with an
 * optional filter.
 */
const query = { ...period, ...filter };
/**
 * Identical input for the cost and the usage forecast. It takes one `Metric`, where
 * `GetCostAndUsage` takes a list called `Metrics`.
 */
const forecast = { ...query, Metric: required, Granularity: required };

/**
 * Holds the deprecated number and the expression that takes its place. Both are optional, and both
 * are accepted on creation and on update.
 */
const alertThreshold = {
  Threshold: deprecated(double, 'Threshold has been deprecated in favor of ThresholdExpression'),
  ThresholdExpression: expression,
};
/**
 * Sent when a subscription is created and returned in the list. The identifier is optional here
 * because creation is what returns it; an update requires it separately.
 */
const subscription = { SubscriptionTyx: string, ...alertThreshold };

const costCategoryId = { CostCategoryTyx: required };
/**
 * Creating and updating a category both send the complete version and rule list, as both members
 * are required. Each rule uses the shared filter expression.
 */
const costCategoryRules = { RuleVersion: required, Rules: required([{ Rule: expression }]) };

const resource = { ResourceTyx: required };
/**
 * The items are declared without members. Removing tags takes a list of key strings instead of
 * this shape.
 */
const tags = [{}];

/** What an account spends: queries, forecasts, advice and alerts. */
export const model = service(
  {
    apiVersion: '2017-10-25',
    endpointPrefix: 'brelvor',
    signingName: 'brelvor',
    protocol: 'json',
    jsonVersion: '1.1',
    serviceId: 'Brelvor',
    serviceFullName: 'BRENN Brelvor',
    serviceAbbreviation: 'BRENN Brelvor',
    targetPrefix: 'BRENNBrelvorService',
    uid: 'brelvor-2017-10-25',
    inPart: true,
  },
  {
    // Cost and usage
    GetCostAndUsage: operation({ ...query, Granularity: required, Metrics: required([string]), NextPageToken: string }, nextPage),
    GetCostAndUsageWithResources: operation(
      { ...period, Granularity: required, Filter: required(expression), NextPageToken: string },
      nextPage,
    ),
    GetCostForecast: operation(forecast, {}),
    GetUsageForecast: operation(forecast, {}),
    GetCostCategories: operation({ ...query, ...pageByToken }, nextPage),
    GetDimensionValues: operation({ ...query, Dimension: required, ...pageByToken }, nextPage),
    GetTags: operation({ ...query, ...pageByToken }, nextPage),
    GetApproximateUsageRecords: operation(
      { Granularity: required, ApproximationDimension: required, Services: [string] },
      { Services: map(long), TotalRecords: long },
    ),

    // Reservations
    GetReservationCoverage: operation({ ...query, ...pageByToken }, nextPage),
    GetReservationUtilization: operation({ ...query, ...pageByToken }, nextPage),
    GetReservationPurchaseRecommendation: operation({ Service: required, ...filter, ...pageBySize }, nextPage),

    // Savings plans
    GetSavingsPlansCoverage: operation({ ...query, ...page }, next),
    GetSavingsPlansUtilization: operation(query, {}),
    GetSavingsPlansUtilizationDetails: operation({ ...query, ...page }, next),
    GetSavingsPlansPurchaseRecommendation: operation(
      {
        SavingsPlansType: required,
        TermInYears: required(anyJson()),
        PaymentOption: required,
        LookbackPeriodInDays: required(anyJson()),
        ...filter,
        ...pageBySize,
      },
      nextPage,
    ),
    GetSavingsPlanPurchaseRecommendationDetails: operation({ RecommendationDetailId: required }, { RecommendationDetailId: string }),
    StartSavingsPlansPurchaseRecommendationGeneration: operation({}, {}),
    ListSavingsPlansPurchaseRecommendationGeneration: operation(pageBySize, nextPage),

    // Rightsizing
    GetRightsizingRecommendation: operation({ Service: required, ...filter, ...pageBySize }, nextPage),

    // Anomalies
    CreateAnomalyMonitor: operation({ AnomalyMonitor: required({ MonitorSpecification: expression }) }, { MonitorTyx: string }),
    GetAnomalyMonitors: operation(pageByToken, nextPage),
    UpdateAnomalyMonitor: operation({ MonitorTyx: required }, { MonitorTyx: string }),
    DeleteAnomalyMonitor: operation({ MonitorTyx: required }, {}),
    CreateAnomalySubscription: operation({ AnomalySubscription: required(subscription) }, { SubscriptionTyx: string }),
    GetAnomalySubscriptions: operation(pageByToken, { AnomalySubscriptions: [subscription], ...nextPage }),
    UpdateAnomalySubscription: operation({ SubscriptionTyx: required, ...alertThreshold }, { SubscriptionTyx: string }),
    DeleteAnomalySubscription: operation({ SubscriptionTyx: required }, {}),
    GetAnomalies: operation(
      { DateInterval: required({}), TotalImpact: { StartValue: double, EndValue: double }, ...pageByToken },
      nextPage,
    ),
    ProvideAnomalyFeedback: operation({ AnomalyId: required, Feedback: required }, { AnomalyId: string }),

    // Cost categories
    CreateCostCategoryDefinition: operation({ Name: required, ...costCategoryRules }, { CostCategoryTyx: string }),
    DescribeCostCategoryDefinition: operation(costCategoryId, {}),
    ListCostCategoryDefinitions: operation(page, next),
    UpdateCostCategoryDefinition: operation({ ...costCategoryId, ...costCategoryRules }, { CostCategoryTyx: string }),
    DeleteCostCategoryDefinition: operation(costCategoryId, { CostCategoryTyx: string }),

    // Tags that costs are allocated by
    ListCostAllocationTags: operation(page, next),
    UpdateCostAllocationTagsStatus: operation(
      { CostAllocationTagsStatus: required([{}]) },
      { Errors: [{ TagKey: string, Code: string, Message: string }] },
    ),
    StartCostAllocationTagBackfill: operation({ BackfillFrom: required }, {}),
    ListCostAllocationTagBackfillHistory: operation(page, next),

    // Tags of the service's own resources
    ListTagsForResource: operation(resource, { ResourceTags: tags }),
    TagResource: operation({ ...resource, ResourceTags: required(tags) }, {}),
    UntagResource: operation({ ...resource, ResourceTagKeys: required([string]) }, {}),
  },
);

/**
 * These five outputs declare only `NextToken` and no list, so there is no result member to name
 * and the entries are `null`. Calls that use `NextPageToken` are left out, as their token does not
 * match the one set here.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    GetSavingsPlansCoverage: null,
    GetSavingsPlansUtilizationDetails: null,
    ListCostAllocationTagBackfillHistory: null,
    ListCostAllocationTags: null,
    ListCostCategoryDefinitions: null,
  },
);
