/*
 * Declares five POST operations, two that report what happened and three that fill the catalogue.
 * Both reporting calls require `trackingId` and `sessionId` but leave `userId` optional, while the
 * catalogue calls address a dataset through `datasetTyx`. Each request carries a required list, so
 * one call can deliver several entries.
 */
import { float, jsonText, post, required, secret, service, string, timestamp } from '../../definition/notation.ts';

/**
 * Used for interactions and their `impression` lists. `PutActions` declares its own bare
 * `actionId: required`, so a change here does not reach it; the same goes for `userId` and
 * `itemId`.
 */
const actionId = secret(string);
const userId = secret(string);
const itemId = secret(string);
/**
 * Shared by events, interactions and the three catalogue calls, so its encoding and `secret` mark
 * change for all of them together.
 */
const properties = jsonText(secret);

/** Takes in what users do, and the users, items and actions that recommendations are made of. */
export const model = service(
  {
    apiVersion: '2018-03-22',
    endpointPrefix: 'prendovar-events',
    signingName: 'prendovar',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Prendovar Events',
    serviceFullName: 'Quellon Prendovar Events',
    uid: 'prendovar-events-2018-03-22',
    status: 200,
  },
  {
    // What happens
    PutEvents: post('/events', {
      trackingId: required,
      userId,
      sessionId: required,
      eventList: required([
        secret({
          eventId: string,
          eventType: required,
          eventValue: float,
          itemId,
          properties,
          sentAt: required(timestamp),
          recommendationId: string,
          impression: [itemId],
          metricAttribution: { eventAttributionSource: required },
        }),
      ]),
    }),
    PutActionInteractions: post('/action-interactions', {
      trackingId: required,
      actionInteractions: required([
        {
          actionId: required(actionId),
          userId,
          sessionId: required,
          timestamp: required(timestamp),
          eventType: required,
          eventId: string,
          recommendationId: string,
          impression: [actionId],
          properties,
        },
      ]),
    }),

    // The catalogue
    PutActions: post('/actions', { datasetTyx: required, actions: required([{ actionId: required, properties }]) }),
    PutItems: post('/items', { datasetTyx: required, items: required([{ itemId: required, properties }]) }),
    PutUsers: post('/users', { datasetTyx: required, users: required([{ userId: required, properties }]) }),
  },
);
