import { service } from '../../definition/notation.ts';

/** The streams of changes to database tables. None of its operations is known. */
export const model = service(
  {
    apiVersion: '2013-02-18',
    endpointPrefix: 'streams.pindrel',
    signingName: 'pindrel',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'PindrelStreams_20130218',
    serviceId: 'Pindrel Streams',
    serviceFullName: 'Quellon Pindrel Streams',
    uid: 'streams.pindrel-2013-02-18',
  },
  {},
);
