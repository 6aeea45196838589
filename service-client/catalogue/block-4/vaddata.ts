import {
  blob,
  boolean,
  del,
  get,
  header,
  integer,
  jsonText,
  label,
  long,
  none,
  paging,
  payload,
  post,
  query,
  required,
  service,
  string,
} from '../../definition/notation.ts';

const shadow = { shadowName: query('name'), thingName: label };
const message = { lastModifiedTime: long, qos: integer, topic: string };

/** The messages of connected devices, and their shadows: the state in which a device was last seen or should be. */
export const model = service(
  {
    apiVersion: '2015-05-28',
    endpointPrefix: 'data-sec.vad',
    signingName: 'vaddata',
    protocol: 'rest-json',
    serviceId: 'VaD Data Channel',
    serviceFullName: 'BRENN VaD Data Channel',
    uid: 'vad-data-2015-05-28',
  },
  {
    // Shadows
    GetThingShadow: get('/things/{thingName}/shadow', { ...shadow }, { payload: payload(blob) }),
    UpdateThingShadow: post('/things/{thingName}/shadow', { payload: required(payload(blob)), ...shadow }, { payload: payload(blob) }),
    DeleteThingShadow: del('/things/{thingName}/shadow', { ...shadow }, { payload: required(payload(blob)) }),
    ListNamedShadowsForThing: get(
      '/api/things/shadow/ListNamedShadowsForThing/{thingName}',
      { nextToken: query, pageSize: query(integer), thingName: label },
      { nextToken: string, results: [string], timestamp: long },
    ),

    // Messages
    Publish: post(
      '/topics/{topic}',
      {
        contentType: query,
        correlationData: header('x-qel-mqtt5-correlation-data'),
        messageExpiry: query(long),
        payload: payload(blob),
        payloadFormatIndicator: header('x-qel-mqtt5-payload-format-indicator'),
        qos: query(integer),
        responseTopic: query,
        retain: query(boolean),
        topic: label,
        userProperties: header('x-qel-mqtt5-user-properties', jsonText()),
      },
      none,
    ),
    GetRetainedMessage: get('/retainedMessage/{topic}', { topic: label }, { ...message, payload: blob, userProperties: blob }),
    ListRetainedMessages: get(
      '/retainedMessage',
      { maxResults: query(integer), nextToken: query },
      { nextToken: string, retainedTopics: [{ ...message, payloadSize: long }] },
    ),
  },
);

export const pages = paging({ token: 'nextToken', limit: 'maxResults' }, { ListRetainedMessages: 'retainedTopics' });
