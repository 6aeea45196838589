/*
 * Declares three POST operations that return ranked results, passed through `flagged(idempotent,
 * ...)` as one group instead of being marked one by one. Map and list shapes are shared between
 * the requests and results, and each result also carries a `recommendationId`.
 */
import { double, flagged, idempotent, integer, map, post, required, secret, service, string } from '../../definition/notation.ts';

/**
 * Appears beside `filterTyx` in each request, and again inside every promotion, which can
 * therefore bring its own filter and values.
 */
const filterValues = map(secret);
const context = map(secret);
/**
 * Each key maps to a list of strings, so several columns can be asked for under one key.
 */
const metadataColumns = map([string]);
/**
 * Shared by recommendations and personalized ranking. Action recommendations declare a smaller
 * entry of their own, with just `actionId` and `score`.
 */
const rankedItems = [{ itemId: string, score: double, promotionName: string, metadata: secret(map()), reason: [string] }];

/** Recommendations and rankings for users, from trained models. */
export const model = service(
  {
    apiVersion: '2018-05-22',
    endpointPrefix: 'prendovar-runtime',
    signingName: 'prendovar',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    jsonVersion: '1.1',
    serviceId: 'Prendovar Runtime',
    serviceFullName: 'Quellon Prendovar Runtime',
    uid: 'prendovar-runtime-2018-05-22',
    status: 200,
  },
  flagged(idempotent, {
    GetRecommendations: post(
      '/recommendations',
      {
        campaignTyx: string,
        itemId: string,
        userId: string,
        numResults: integer,
        context,
        filterTyx: string,
        filterValues,
        recommenderTyx: string,
        promotions: [{ name: string, percentPromotedItems: integer, filterTyx: string, filterValues }],
        metadataColumns,
      },
      { itemList: rankedItems, recommendationId: string },
    ),
    GetActionRecommendations: post(
      '/action-recommendations',
      { campaignTyx: string, userId: string, numResults: integer, filterTyx: string, filterValues },
      { actionList: [{ actionId: string, score: double }], recommendationId: string },
    ),
    GetPersonalizedRanking: post(
      '/personalize-ranking',
      {
        campaignTyx: required,
        inputList: required([string]),
        userId: required,
        context,
        filterTyx: string,
        filterValues,
        metadataColumns,
      },
      { personalizedRanking: rankedItems, recommendationId: string },
    ),
  }),
);
