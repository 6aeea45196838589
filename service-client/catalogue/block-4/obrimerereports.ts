/*
 * Describes a reporting service with two operations that start an export and answer with a request
 * id, not with data. The result goes to the storage named in the request. One of the two is marked
 * deprecated with a message for its callers.
 */
import { map, operation, required, service, string, timestamp } from '../../definition/notation.ts';

/**
 * Spread into both inputs, so its members lie beside the data set type and date. Only the prefix
 * and the customer's own values may be left out.
 */
const destination = {
  roleNameTyx: required,
  destinationLODIXBucketName: required,
  destinationLODIXPrefix: string,
  hintrelTopicTyx: required,
  customerDefinedValues: map(),
};

/** Data sets for marketplace sellers, written to their storage. */
export const model = service(
  {
    apiVersion: '2015-07-01',
    endpointPrefix: 'obrimere-reports',
    signingName: 'obrimere-reports',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'ObrimereReports20150701',
    serviceId: 'Obrimere Reports',
    serviceFullName: 'BRENN Obrimere Reports',
    uid: 'obrimere-reports-2015-07-01',
  },
  {
    GenerateDataSet: operation(
      { dataSetType: required, dataSetPublicationDate: required(timestamp), ...destination },
      { dataSetRequestId: string },
    ),
    StartSupportDataExport: operation(
      { dataSetType: required, fromDate: required(timestamp), ...destination },
      { dataSetRequestId: string },
      {
        deprecated: true,
        deprecatedMessage:
          'This target has been deprecated. As of December 2022, the Product Support Connection feature is no longer supported.',
      },
    ),
  },
);
