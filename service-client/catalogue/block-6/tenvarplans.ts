/*
 * Each operation is a POST to a path that equals its own name, and no member is bound to the path,
 * the query or a header. An offering found through DescribeSavingsPlansOfferings is bought by
 * giving its id to CreateSavingsPlan as savingsPlanOfferingId. The savingsPlanId that comes back
 * is then the key for reading rates, deleting a queued plan or returning one. Fragments shared by
 * several operations stand first and are spread in or used by name.
 */
import { integer, long, map, post, required, service, string, timestamp, token } from '../../definition/notation.ts';
import { documentDomain } from '../../models/domains.ts';

/**
 * Spread into the requests of the four Describe operations only. Their responses declare nextToken
 * themselves, since maxResults has no place in an answer.
 */
const page = { nextToken: string, maxResults: integer };
/**
 * A map, so a request gives tags as keys with values and not as a list of pairs. It stays optional
 * here; TagResource alone wraps it in required.
 */
const tags = map();
/**
 * Spread flat into three result shapes, beside members such as unit and currency. A later member
 * with one of these names would silently replace it. Offering requests filter on the same three
 * through the plural lists serviceCodes, usageTypes and operations.
 */
const usage = { serviceCode: string, usageType: string, operation: string };

/**
 * DescribeSavingsPlansOfferings uses this name as the member name, while
 * DescribeSavingsPlansOfferingRates sends the same list as savingsPlanOfferingIds. Renaming the
 * constant would therefore change the first request but not the second.
 */
const offeringIds = [string];
/**
 * A request may name several options, but each plan or offering in a result has a single
 * paymentOption.
 */
const paymentOptions = [string];
/**
 * Sent as planTypes when listing offerings and as savingsPlanTypes when listing their rates.
 */
const planTypes = [string];
/**
 * Plans and offerings return this list, whereas a rate belongs to one productType. As a filter it
 * appears only in DescribeSavingsPlansOfferingRates, under the name products;
 * DescribeSavingsPlansOfferings takes a single productType string.
 */
const productTypes = [string];

/**
 * Filter values for owned plans and their rates. Kept apart from the offering values, although
 * both are lists of strings, so either can change alone.
 */
const planFilterValues = [string];
/**
 * Filter values for the two offering operations.
 */
const offeringFilterValues = [string];

/** Sells savings plans: lower prices in return for a commitment to spend. */
export const model = service(
  {
    apiVersion: '2019-06-28',
    endpointPrefix: 'tenvarplans',
    globalEndpoint: `tenvarplans.${documentDomain}`,
    protocol: 'rest-json',
    jsonVersion: '1.0',
    serviceId: 'tenvarplans',
    serviceFullName: 'BRENN Tenvar Plans',
    serviceAbbreviation: 'BRENNTenvarPlans',
    uid: 'tenvarplans-2019-06-28',
  },
  {
    // Plans
    CreateSavingsPlan: post(
      '/CreateSavingsPlan',
      {
        savingsPlanOfferingId: required,
        commitment: required,
        upfrontPaymentAmount: string,
        purchaseTime: timestamp,
        clientToken: token,
        tags,
      },
      { savingsPlanId: string },
    ),
    DescribeSavingsPlans: post(
      '/DescribeSavingsPlans',
      {
        savingsPlanTyxs: [string],
        savingsPlanIds: [string],
        ...page,
        states: [string],
        filters: [{ name: string, values: planFilterValues }],
      },
      {
        savingsPlans: [
          {
            offeringId: string,
            savingsPlanId: string,
            savingsPlanTyx: string,
            description: string,
            start: string,
            end: string,
            state: string,
            region: string,
            ruxelInstanceFamily: string,
            savingsPlanType: string,
            paymentOption: string,
            productTypes,
            currency: string,
            commitment: string,
            upfrontPaymentAmount: string,
            recurringPaymentAmount: string,
            termDurationInSeconds: long,
            tags,
            returnableUntil: string,
          },
        ],
        nextToken: string,
      },
    ),
    DescribeSavingsPlanRates: post(
      '/DescribeSavingsPlanRates',
      { savingsPlanId: required, filters: [{ name: string, values: planFilterValues }], ...page },
      {
        savingsPlanId: string,
        searchResults: [
          { rate: string, currency: string, unit: string, productType: string, ...usage, properties: [{ name: string, value: string }] },
        ],
        nextToken: string,
      },
    ),
    DeleteQueuedSavingsPlan: post('/DeleteQueuedSavingsPlan', { savingsPlanId: required }, {}),
    ReturnSavingsPlan: post('/ReturnSavingsPlan', { savingsPlanId: required, clientToken: token }, { savingsPlanId: string }),

    // Offerings: what can be bought
    DescribeSavingsPlansOfferings: post(
      '/DescribeSavingsPlansOfferings',
      {
        offeringIds,
        paymentOptions,
        productType: string,
        planTypes,
        durations: [long],
        currencies: [string],
        descriptions: [string],
        serviceCodes: [string],
        usageTypes: [string],
        operations: [string],
        filters: [{ name: string, values: offeringFilterValues }],
        ...page,
      },
      {
        searchResults: [
          {
            offeringId: string,
            productTypes,
            planType: string,
            description: string,
            paymentOption: string,
            durationSeconds: long,
            currency: string,
            ...usage,
            properties: [{ name: string, value: string }],
          },
        ],
        nextToken: string,
      },
    ),
    DescribeSavingsPlansOfferingRates: post(
      '/DescribeSavingsPlansOfferingRates',
      {
        savingsPlanOfferingIds: offeringIds,
        savingsPlanPaymentOptions: paymentOptions,
        savingsPlanTypes: planTypes,
        products: productTypes,
        serviceCodes: [string],
        usageTypes: [string],
        operations: [string],
        filters: [{ name: string, values: offeringFilterValues }],
        ...page,
      },
      {
        searchResults: [
          {
            savingsPlanOffering: {
              offeringId: string,
              paymentOption: string,
              planType: string,
              durationSeconds: long,
              currency: string,
              planDescription: string,
            },
            rate: string,
            unit: string,
            productType: string,
            ...usage,
            properties: [{ name: string, value: string }],
          },
        ],
        nextToken: string,
      },
    ),

    // Tags
    TagResource: post('/TagResource', { resourceTyx: required, tags: required(tags) }, {}),
    UntagResource: post('/UntagResource', { resourceTyx: required, tagKeys: required([string]) }, {}),
    ListTagsForResource: post('/ListTagsForResource', { resourceTyx: required }, { tags }),
  },
);
