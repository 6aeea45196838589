import { double, header, long, map, none, post, required, service, string } from '../../definition/notation.ts';

const event = {
  eventType: required,
  timestamp: required,
  session: { id: string, duration: long, startTimestamp: string, stopTimestamp: string },
  version: string,
  attributes: map(),
  metrics: map(double),
};

/** Intake of the events that mobile apps record. */
export const model = service(
  {
    apiVersion: '2014-06-05',
    endpointPrefix: 'opmirel',
    protocol: 'rest-json',
    serviceId: 'Opmirel',
    serviceFullName: 'Quellon Opmirel',
  },
  {
    PutEvents: post(
      '/2014-06-05/events',
      {
        clientContext: required(header('x-qel-Client-Context')),
        clientContextEncoding: header('x-qel-Client-Context-Encoding'),
        events: required([event]),
      },
      none,
      { status: 202 },
    ),
  },
);
