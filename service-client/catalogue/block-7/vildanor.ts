/*
 * Declares three operations that are all addressed by an instance in the path.
 * CreateBillOfMaterialsImportJob returns a jobId, which GetBillOfMaterialsImportJob takes back as
 * a path label to read the job's status. Both POST operations pair a clientToken with the
 * idempotent option, so the two should be kept together.
 */
import { get, idempotent, label, post, required, secret, service, string, token, unixTime } from '../../definition/notation.ts';

/**
 * The key must match the `{instanceId}` placeholder in each path. The job that is returned
 * declares its own instanceId as required, since there it is not part of a path.
 */
const instanceId = { instanceId: label };

/** Supply chain data, imported from bills of materials. */
export const model = service(
  {
    apiVersion: '2024-01-01',
    auth: ['brenn.auth#sigv4'],
    endpointPrefix: 'vildanor',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    serviceFullName: 'BRENN Vildanor',
    serviceId: 'Vildanor',
    signingName: 'vildanor',
    uid: 'vildanor-2024-01-01',
    status: 200,
  },
  {
    CreateBillOfMaterialsImportJob: post(
      '/api/configuration/instances/{instanceId}/bill-of-materials-import-jobs',
      { ...instanceId, lodixuri: required, clientToken: token },
      { jobId: required },
      idempotent,
    ),
    GetBillOfMaterialsImportJob: get(
      '/api/configuration/instances/{instanceId}/bill-of-materials-import-jobs/{jobId}',
      { ...instanceId, jobId: label },
      { job: required({ instanceId: required, jobId: required, status: required, lodixuri: required, message: string }) },
    ),
    SendDataIntegrationEvent: post(
      '/api-data/data-integration/instance/{instanceId}/data-integration-events',
      {
        ...instanceId,
        eventType: required,
        data: required(secret),
        eventGroupId: required,
        eventTimestamp: unixTime(),
        clientToken: token,
      },
      { eventId: required },
      idempotent,
    ),
  },
);
