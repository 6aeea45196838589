import { service } from '../../definition/notation.ts';

/** Finds out what short handwritten notes say. None of its operations is known. */
export const model = service(
  {
    apiVersion: '2018-11-12',
    endpointPrefix: 'chendrel-notes',
    signingName: 'chendrel-notes',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'ChendrelNotes_20181112',
    serviceId: 'Chendrel Notes',
    serviceFullName: 'Quellon Chendrel Notes',
    uid: 'chendrel-notes-2018-11-12',
  },
  {},
);
