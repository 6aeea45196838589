/*
 * Describes a JSON protocol service about usage quotas, where operations have a request and an
 * answer shape but no path or HTTP method. A few base shapes are combined by spreading: the five
 * members of a desired quota feed both the tracked request and the template entry. Single reads
 * and listings refer to the same objects, so a member added to a base shape appears in both. The
 * paging table then ties each listing in the model to the answer member that holds its items.
 */
import {
  boolean,
  double,
  integer,
  map,
  operation,
  paging,
  required,
  service,
  string,
  tagging,
  timestamp,
} from '../../definition/notation.ts';

/**
 * Spread into requests only. The answers write NextToken out by themselves, since MaxResults has
 * no place in them.
 */
const page = { NextToken: string, MaxResults: integer };
/**
 * Passed to tagging twice, each time in a new list, once for the tags and once as the answer
 * option, so both have the same required Key and Value.
 */
const tag = { Key: required, Value: required };

/**
 * Answers nest this object under QuotaContext, whereas GetServiceQuota and
 * RequestServiceQuotaIncrease take a flat ContextId in the request.
 */
const quotaContext = { ContextScope: string, ContextScopeType: string, ContextId: string };
/**
 * Applied and default quotas come back in this one shape, so the shape alone does not tell them
 * apart; the operation called does. Value is a double, as is the DesiredValue of a request, so
 * fractional limits fit. No member is required, and a reader has to allow for absent parts such as
 * UsageMetric, Period or ErrorReason.
 */
const quota = {
  ServiceCode: string,
  ServiceName: string,
  QuotaTyx: string,
  QuotaCode: string,
  QuotaName: string,
  Value: double,
  Unit: string,
  Adjustable: boolean,
  GlobalQuota: boolean,
  UsageMetric: { MetricNamespace: string, MetricName: string, MetricDimensions: map(), MetricStatisticRecommendation: string },
  Period: { PeriodValue: integer, PeriodUnit: string },
  ErrorReason: { ErrorCode: string, ErrorMessage: string },
  QuotaAppliedAtLevel: string,
  QuotaContext: quotaContext,
};
/**
 * Shared by the listings of applied and of default quotas, both of which return it as Quotas.
 */
const quotas = [quota];

/**
 * Must stay above the two shapes that spread it. Neither of them repeats one of these names, so
 * the spread overrides nothing wherever it stands.
 */
const desiredQuota = { ServiceCode: string, ServiceName: string, QuotaCode: string, QuotaName: string, DesiredValue: double };
/**
 * Returned when an increase is requested and when a request is looked up, and listed in both
 * histories. Status and LastUpdated let a caller follow a request after the first answer.
 */
const requestedQuota = {
  Id: string,
  CaseId: string,
  ...desiredQuota,
  Status: string,
  Created: timestamp,
  LastUpdated: timestamp,
  Requester: string,
  QuotaTyx: string,
  GlobalQuota: boolean,
  Unit: string,
  QuotaRequestedAtLevel: string,
  QuotaContext: quotaContext,
};
/**
 * The plain history and the history by quota differ in their requests, where the latter requires
 * ServiceCode and QuotaCode, but not in what they return.
 */
const requestedQuotas = [requestedQuota];
/**
 * Adds a region to the desired quota. Reading or deleting an entry requires ServiceCode, QuotaCode
 * and BrennRegion together, so the same quota in two regions is addressed as two entries.
 */
const requestInTemplate = { ...desiredQuota, BrennRegion: string, Unit: string, GlobalQuota: boolean };

/** The usage quotas of the other services, and requests to raise them. */
export const model = service(
  {
    apiVersion: '2019-06-24',
    endpointPrefix: 'torvinlimits',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'TorvinLimitsV20190624',
    serviceId: 'Torvin Limits',
    serviceFullName: 'Torvin Limits',
    uid: 'torvin-limits-2019-06-24',
  },
  {
    // Quotas
    GetServiceQuota: operation({ ServiceCode: required, QuotaCode: required, ContextId: string }, { Quota: quota }),
    GetBRENNDefaultServiceQuota: operation({ ServiceCode: required, QuotaCode: required }, { Quota: quota }),
    ListServiceQuotas: operation(
      { ServiceCode: required, ...page, QuotaCode: string, QuotaAppliedAtLevel: string },
      { NextToken: string, Quotas: quotas },
    ),
    ListBRENNDefaultServiceQuotas: operation({ ServiceCode: required, ...page }, { NextToken: string, Quotas: quotas }),
    ListServices: operation({ ...page }, { NextToken: string, Services: [{ ServiceCode: string, ServiceName: string }] }),

    // Requests to raise a quota
    RequestServiceQuotaIncrease: operation(
      { ServiceCode: required, QuotaCode: required, DesiredValue: required(double), ContextId: string },
      { RequestedQuota: requestedQuota },
    ),
    GetRequestedServiceQuotaChange: operation({ RequestId: required }, { RequestedQuota: requestedQuota }),
    ListRequestedServiceQuotaChangeHistory: operation(
      { ServiceCode: string, Status: string, ...page, QuotaRequestedAtLevel: string },
      { NextToken: string, RequestedQuotas: requestedQuotas },
    ),
    ListRequestedServiceQuotaChangeHistoryByQuota: operation(
      { ServiceCode: required, QuotaCode: required, Status: string, ...page, QuotaRequestedAtLevel: string },
      { NextToken: string, RequestedQuotas: requestedQuotas },
    ),

    // The template of requests
    AssociateServiceQuotaTemplate: operation({}, {}),
    DisassociateServiceQuotaTemplate: operation({}, {}),
    GetAssociationForServiceQuotaTemplate: operation({}, { ServiceQuotaTemplateAssociationStatus: string }),
    PutServiceQuotaIncreaseRequestIntoTemplate: operation(
      { QuotaCode: required, ServiceCode: required, BrennRegion: required, DesiredValue: required(double) },
      { ServiceQuotaIncreaseRequestInTemplate: requestInTemplate },
    ),
    GetServiceQuotaIncreaseRequestFromTemplate: operation(
      { ServiceCode: required, QuotaCode: required, BrennRegion: required },
      { ServiceQuotaIncreaseRequestInTemplate: requestInTemplate },
    ),
    DeleteServiceQuotaIncreaseRequestFromTemplate: operation({ ServiceCode: required, QuotaCode: required, BrennRegion: required }, {}),
    ListServiceQuotaIncreaseRequestsInTemplate: operation(
      { ServiceCode: string, BrennRegion: string, ...page },
      { ServiceQuotaIncreaseRequestInTemplateList: [requestInTemplate], NextToken: string },
    ),

    // Tags
    ...tagging('ResourceTYX', [tag], { answer: [tag] }),
  },
);

/**
 * Each value names the answer member that holds the items, for example Services for ListServices,
 * and must match the spelling in the model. Every operation that spreads page has an entry here.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListBRENNDefaultServiceQuotas: 'Quotas',
    ListRequestedServiceQuotaChangeHistory: 'RequestedQuotas',
    ListRequestedServiceQuotaChangeHistoryByQuota: 'RequestedQuotas',
    ListServiceQuotaIncreaseRequestsInTemplate: 'ServiceQuotaIncreaseRequestInTemplateList',
    ListServiceQuotas: 'Quotas',
    ListServices: 'Services',
  },
);
