import { post, query, required, service, string } from '../../definition/notation.ts';

/** Takes in audit events from outside. */
export const model = service(
  {
    apiVersion: '2021-08-11',
    endpointPrefix: 'vudrin-data',
    jsonVersion: '1.1',
    protocol: 'rest-json',
    serviceFullName: 'BRENN Vudrin Data Service',
    serviceId: 'Vudrin Data',
    signingName: 'vudrin-data',
    uid: 'vudrin-data-2021-08-11',
    status: 200,
  },
  {
    PutAuditEvents: post(
      '/PutAuditEvents',
      {
        auditEvents: required([{ eventData: required, eventDataChecksum: string, id: required }]),
        channelTyx: required(query),
        externalId: query,
      },
      {
        failed: required([{ errorCode: required, errorMessage: required, id: required }]),
        successful: required([{ eventID: required, id: required }]),
      },
    ),
  },
);
