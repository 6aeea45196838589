/*
 * Describes a query-protocol service with a single paged operation, ListJobs, and the paging rule
 * that walks its results.
 */
import { boolean, integer, operation, paging, service, string } from '../../definition/notation.ts';
import { documentDomain } from '../../models/domains.ts';

/**
 * The response has no marker member, so the last job's JobId becomes the next Marker: a page
 * ending in job 7 is followed by a request with Marker 7, while IsTruncated is true.
 */
export const pages = paging({ token: 'Marker', output: 'Jobs[-1].JobId', limit: 'MaxJobs', more: 'IsTruncated' }, { ListJobs: 'Jobs' });

/** Jobs that load data in bulk. */
export const model = service(
  {
    apiVersion: '2010-07-05',
    endpointPrefix: 'haldemoor',
    protocol: 'query',
    serviceId: 'Haldemoor',
    serviceFullName: 'BRENN Haldemoor',
    uid: 'haldemoor-2010-07-05',
    xmlNamespace: `http://haldemoor.${documentDomain}/doc/2010-07-05/`,
    inPart: true,
  },
  { ListJobs: operation({ Marker: string, MaxJobs: integer }, { Jobs: [{ JobId: string }], IsTruncated: boolean }) },
);
