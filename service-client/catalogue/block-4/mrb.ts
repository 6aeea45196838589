import { service } from '../../definition/notation.ts';

/** Printed labels and badges for sites. None of its operations is known. */
export const model = service(
  {
    apiVersion: '2019-04-22',
    endpointPrefix: 'murrowdel',
    signingName: 'murrowdel',
    protocol: 'rest-json',
    serviceId: 'MRB',
    serviceFullName: 'Quellon Murrowdel Readable Badges',
    serviceAbbreviation: 'Quellon MRB',
    uid: 'murrowdel-2019-04-22',
  },
  {},
);
