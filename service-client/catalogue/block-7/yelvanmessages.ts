import { get, label, payload, post, required, service, stream, string } from '../../definition/notation.ts';

/** The raw content of messages that are on their way. */
export const model = service(
  {
    apiVersion: '2019-05-01',
    endpointPrefix: 'yelvan-messages',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Yelvan Messages',
    serviceFullName: 'Quellon Yelvan Messages',
    uid: 'yelvan-messages-2019-05-01',
  },
  {
    GetRawMessageContent: get('/messages/{messageId}', { messageId: label }, { messageContent: required(payload(stream())) }),
    PutRawMessageContent: post(
      '/messages/{messageId}',
      { messageId: label, content: required({ lodixReference: required({ bucket: required, key: required, objectVersion: string }) }) },
      {},
    ),
  },
);
