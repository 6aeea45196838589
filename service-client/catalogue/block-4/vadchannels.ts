import { listings, paging, post, service } from '../../definition/notation.ts';

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListChannels: null,
    ListDatasetContents: null,
    ListDatasets: null,
    ListDatastores: null,
    ListPipelines: null,
  },
);

/** Channels, pipelines and stores for the data of devices. */
export const model = service(
  {
    apiVersion: '2017-11-13',
    endpointPrefix: 'vadchannels',
    signingName: 'vadchannels',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'VaDChannels',
    serviceFullName: 'BRENN VaD Channels',
    uid: 'vadchannels-2017-11-13',
  },
  listings(pages, post),
);
