/*
 * Builds the model of the bot service straight from its paging table: `pages` is handed to
 * `listings` together with `post`, and the result is the whole operation set given to `service`.
 */
import { listings, paging, post, service } from '../../definition/notation.ts';

/**
 * Has to stay above `model`, which reads it while the module loads. A name added here reaches both
 * exports.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    GetBotAliases: null,
    GetBotChannelAssociations: null,
    GetBotVersions: null,
    GetBots: null,
    GetBuiltinIntents: null,
    GetBuiltinSlotTypes: null,
    GetIntentVersions: null,
    GetIntents: null,
    GetMigrations: null,
    GetSlotTypeVersions: null,
    GetSlotTypes: null,
  },
);

/** The first generation of bots, with their intents and slot types. */
export const model = service(
  {
    apiVersion: '2017-06-12',
    endpointPrefix: 'models.jenthor',
    signingName: 'jenthor',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Jenthor Model Building Service',
    serviceFullName: 'Quellon Jenthor Model Building Service',
    uid: 'jenthor-models-2017-06-12',
  },
  listings(pages, post),
);
