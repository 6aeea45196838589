/*
 * Describes a service for marketplace agreements that speaks the plain `json` protocol: its
 * operations have no verb or path of their own, and the settings give a target prefix instead. A
 * search answers with agreement summaries, and the `agreementId` in a summary is what the other
 * two operations need to fetch the details or the terms. Search and terms are paged; the lookup of
 * a single agreement is not.
 */
import { boolean, integer, operation, paging, required, service, string, timestamp, union } from '../../definition/notation.ts';

/**
 * Serves as the entry of a search result and as the base of the `DescribeAgreement` answer, which
 * adds the estimated charges. A member added here appears in both. None is marked required, so
 * readers must allow for gaps.
 */
const agreement = {
  agreementId: string,
  agreementType: string,
  status: string,
  acceptanceTime: timestamp,
  startTime: timestamp,
  endTime: timestamp,
  acceptor: { accountId: string },
  proposer: { accountId: string },
  proposalSummary: { offerId: string, resources: [{ id: string, type: string }] },
};

/**
 * Already a list, so it is used without further brackets. A price is reached as
 * `rateCards[0].rateCard[0].price`, one list inside another.
 */
const rateCard = [{ dimensionKey: string, price: string }];
/**
 * Also a list in itself, shared by the fixed upfront and free trial terms.
 */
const grants = [{ dimensionKey: string, maxQuantity: integer }];

/**
 * A term is one of these variants, told apart by the key that is present. An agreement with a
 * legal term and a validity term therefore gives two entries in `acceptedTerms`, not one entry
 * with both keys. The required members count only once their parent is there: `renewalTerm` may
 * lack `configuration`, but a configuration must have `enableAutoRenew`.
 */
const term = union({
  byolPricingTerm: { type: string },
  configurableUpfrontPricingTerm: {
    type: string,
    configuration: {
      selectorValue: required,
      dimensions: required([{ dimensionKey: required, dimensionValue: required(integer) }]),
    },
    currencyCode: string,
    rateCards: [
      {
        constraints: { multipleDimensionSelection: string, quantityConfiguration: string },
        rateCard,
        selector: { type: string, value: string },
      },
    ],
  },
  fixedUpfrontPricingTerm: { type: string, currencyCode: string, duration: string, grants, price: string },
  freeTrialPricingTerm: { type: string, duration: string, grants },
  legalTerm: { type: string, documents: [{ type: string, url: string, version: string }] },
  paymentScheduleTerm: { type: string, currencyCode: string, schedule: [{ chargeAmount: string, chargeDate: timestamp }] },
  recurringPaymentTerm: { type: string, billingPeriod: string, currencyCode: string, price: string },
  renewalTerm: { type: string, configuration: { enableAutoRenew: required(boolean) } },
  supportTerm: { type: string, refundPolicy: string },
  usageBasedPricingTerm: { type: string, currencyCode: string, rateCards: [{ rateCard }] },
  validityTerm: { type: string, agreementDuration: string, agreementStartDate: timestamp, agreementEndDate: timestamp },
});

/**
 * Spread into the two paged inputs; the names must stay equal to those given to `paging` below.
 */
const page = { maxResults: integer, nextToken: string };

/** Agreements between the buyers and sellers of the marketplace, and their terms. */
export const model = service(
  {
    apiVersion: '2020-03-01',
    endpointPrefix: 'agreements-obrimere',
    signingName: 'brenn-obrimere',
    protocol: 'json',
    jsonVersion: '1.0',
    targetPrefix: 'ObrimereAgreements_v20200301',
    serviceAbbreviation: 'Obrimere Agreements',
    serviceId: 'Obrimere Agreements',
    serviceFullName: 'BRENN Obrimere Agreement Service',
    uid: 'obrimere-agreements-2020-03-01',
  },
  {
    DescribeAgreement: operation(
      { agreementId: required },
      { ...agreement, estimatedCharges: { agreementValue: string, currencyCode: string } },
    ),
    GetAgreementTerms: operation({ agreementId: required, ...page }, { acceptedTerms: [term], nextToken: string }),
    SearchAgreements: operation(
      { catalog: string, filters: [{ name: string, values: [string] }], sort: { sortBy: string, sortOrder: string }, ...page },
      { agreementViewSummaries: [agreement], nextToken: string },
    ),
  },
);

/**
 * The nulls mean that no item member is named for these operations, only the token and the limit.
 * The lists themselves are in `acceptedTerms` and `agreementViewSummaries`.
 */
export const pages = paging({ token: 'nextToken', limit: 'maxResults' }, { GetAgreementTerms: null, SearchAgreements: null });
