import { service } from '../../definition/notation.ts';

/** Conversations with bots. None of its operations is known. */
export const model = service(
  {
    apiVersion: '2017-01-20',
    endpointPrefix: 'runtime.jenthor',
    signingName: 'jenthor',
    protocol: 'rest-json',
    serviceId: 'Jenthor Runtime',
    serviceFullName: 'Quellon Jenthor Runtime',
    uid: 'runtime.jenthor-2017-01-20',
  },
  {},
);
