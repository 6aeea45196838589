/*
 * Keeps one table of list calls and builds the service from it: the same pages record that drives
 * paging is handed to listings with post, so it must be initialised before model is evaluated.
 */
import { listings, paging, post, service } from '../../definition/notation.ts';

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeEndpoints: 'Endpoints',
    ListJobTemplates: 'JobTemplates',
    ListJobs: 'Jobs',
    ListPresets: 'Presets',
    ListQueues: 'Queues',
    SearchJobs: 'Jobs',
  },
);

/** Conversion jobs for video files. */
export const model = service(
  {
    apiVersion: '2017-09-18',
    endpointPrefix: 'olvarnformats',
    signingName: 'olvarnformats',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'OlvarnFormats',
    serviceFullName: 'BRENN Olvarn Formats',
    uid: 'olvarnformats-2017-09-18',
  },
  listings(pages, post),
);
