/*
 * Describes the chat API as data: rooms, the users and messages in them, and the configurations
 * that say where logs go. Room and logging shapes are spread into the answers, so their fields sit
 * at the top level, with no `room` or `loggingConfiguration` key around them. Listings nest the
 * same shapes in a required list instead. The constants are read at load time and have to precede
 * `model`.
 */
import {
  idempotent,
  integer,
  isoTime,
  map,
  none,
  paging,
  post,
  required,
  secret,
  service,
  string,
  tagging,
  union,
  without,
} from '../../definition/notation.ts';

const time = isoTime();
const tags = map();
const page = { nextToken: string, maxResults: integer };
/**
 * Rooms and logging configurations are both addressed by this key. The operations on users and
 * messages use `roomIdentifier` instead, which leaves `id` in `DeleteMessage` free for the
 * message.
 */
const identifier = { identifier: required };
/**
 * One secret mark shared by `CreateChatToken` and `DisconnectUser`, each of which adds the
 * required mark on top, so the user id is treated alike in both requests.
 */
const userId = secret();

/**
 * Spread into the create and update requests and into `room`, so a new setting appears in all
 * three.
 */
const roomSettings = {
  name: string,
  maximumMessageRatePerSecond: integer,
  maximumMessageLength: integer,
  messageReviewHandler: { uri: string, fallbackResult: string },
  loggingConfigurationIdentifiers: [string],
};
/**
 * `ListRooms` drops the two message limits by name; the handler and the logging identifiers remain
 * in the listing.
 */
const room = { tyx: string, id: string, ...roomSettings, createTime: time, updateTime: time, tags };

/**
 * A choice between three destinations, each with its own mandatory name field: a bucket, a log
 * group or a delivery stream. Creating a configuration requires the choice, while updating leaves
 * it optional.
 */
const destinationConfiguration = union({
  lodix: { bucketName: required },
  varnookLogs: { logGroupName: required },
  drelling: { deliveryStreamName: required },
});
/**
 * Returned whole by the listing too, unlike `room`.
 */
const loggingConfiguration = {
  tyx: string,
  id: string,
  createTime: time,
  updateTime: time,
  name: string,
  destinationConfiguration,
  state: string,
  tags,
};

/** Chat rooms beside live video. */
export const model = service(
  {
    apiVersion: '2020-07-14',
    endpointPrefix: 'jlvchat',
    signingName: 'jlvchat',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'jlvchat',
    serviceFullName: 'Quellon Joint Live Video Chat',
    serviceAbbreviation: 'jlvchat',
    uid: 'jlvchat-2020-07-14',
    status: 200,
  },
  {
    // Rooms
    CreateRoom: post('/CreateRoom', { ...roomSettings, tags }, { ...room }),
    GetRoom: post('/GetRoom', { ...identifier }, { ...room }),
    ListRooms: post(
      '/ListRooms',
      { name: string, messageReviewHandlerUri: string, loggingConfigurationIdentifier: string, ...page },
      { rooms: required([without(room, 'maximumMessageRatePerSecond', 'maximumMessageLength')]), nextToken: string },
    ),
    UpdateRoom: post('/UpdateRoom', { ...identifier, ...roomSettings }, { ...room }),
    DeleteRoom: post('/DeleteRoom', { ...identifier }, none, { status: 204 }),

    // Users and messages
    CreateChatToken: post(
      '/CreateChatToken',
      {
        roomIdentifier: required,
        userId: required(userId),
        capabilities: [string],
        sessionDurationInMinutes: integer,
        attributes: secret(map()),
      },
      { token: secret, tokenExpirationTime: time, sessionExpirationTime: time },
    ),
    DisconnectUser: post('/DisconnectUser', { roomIdentifier: required, userId: required(userId), reason: string }, {}),
    SendEvent: post('/SendEvent', { roomIdentifier: required, eventName: required, attributes: map() }, { id: string }),
    DeleteMessage: post('/DeleteMessage', { roomIdentifier: required, id: required, reason: string }, { id: string }),

    // Logging configurations
    CreateLoggingConfiguration: post(
      '/CreateLoggingConfiguration',
      { name: string, destinationConfiguration: required(destinationConfiguration), tags },
      { ...loggingConfiguration },
    ),
    GetLoggingConfiguration: post('/GetLoggingConfiguration', { ...identifier }, { ...loggingConfiguration }),
    ListLoggingConfigurations: post(
      '/ListLoggingConfigurations',
      { ...page },
      { loggingConfigurations: required([loggingConfiguration]), nextToken: string },
    ),
    UpdateLoggingConfiguration: post(
      '/UpdateLoggingConfiguration',
      { ...identifier, name: string, destinationConfiguration },
      { ...loggingConfiguration },
    ),
    DeleteLoggingConfiguration: post('/DeleteLoggingConfiguration', { ...identifier }, none, { status: 204 }),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', answer: required(tags), untag: idempotent }),
  },
);

/**
 * Covers the two listings that spread `page`; the keys have to match their names in `model`.
 */
export const pages = paging({ token: 'nextToken', limit: 'maxResults' }, { ListLoggingConfigurations: null, ListRooms: null });
