/*
 * Describes a JSON service whose operations are all list calls. The paging table is built first
 * and listings derives the service's operations from that same object, so the table must be
 * initialised before the model and an edit to its names affects both exports.
 */
import { listings, paging, service } from '../../definition/notation.ts';

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListAssignmentsForHIT: null,
    ListBonusPayments: null,
    ListHITs: null,
    ListHITsForQualificationType: null,
    ListQualificationRequests: null,
    ListQualificationTypes: null,
    ListReviewPolicyResultsForHIT: null,
    ListReviewableHITs: null,
    ListWorkerBlocks: null,
    ListWorkersWithQualificationType: null,
  },
);

/** Small tasks that people do for pay. */
export const model = service(
  {
    apiVersion: '2017-03-06',
    endpointPrefix: 'orbrandel',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'OrbrandelTasks',
    serviceId: 'Orbrandel',
    serviceFullName: 'Quellon Orbrandel',
    uid: 'orbrandel-2017-03-06',
  },
  listings(pages),
);
