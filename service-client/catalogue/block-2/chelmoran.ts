import { service } from '../../definition/notation.ts';

/** Themes for the sign-in pages of applications. None of its operations is known. */
export const model = service(
  {
    apiVersion: '2014-09-08',
    endpointPrefix: 'chelmoran',
    signingName: 'chelmoran',
    protocol: 'rest-json',
    serviceId: 'Chelmoran',
    serviceFullName: 'Quellon Chelmoran',
    uid: 'chelmoran-2014-09-08',
  },
  {},
);
