import { service } from '../../definition/notation.ts';

/** The second generation of hosted interfaces and their stages. None of its operations is known. */
export const model = service(
  {
    apiVersion: '2019-09-02',
    endpointPrefix: 'alvetra',
    protocol: 'rest-json',
    serviceId: 'Alvetra V2',
    serviceFullName: 'Quellon Alvetra V2',
    uid: 'alvetrav2-2019-09-02',
  },
  {},
);
