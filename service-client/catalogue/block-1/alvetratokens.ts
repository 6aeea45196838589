import { service } from '../../definition/notation.ts';

/** Short-lived tokens for callers of hosted interfaces. None of its operations is known. */
export const model = service(
  {
    apiVersion: '2019-02-18',
    endpointPrefix: 'alvetra-tokens',
    signingName: 'alvetra-tokens',
    protocol: 'rest-json',
    serviceId: 'Alvetra Tokens',
    serviceFullName: 'Quellon Alvetra Tokens',
    uid: 'alvetra-tokens-2019-02-18',
  },
  {},
);
