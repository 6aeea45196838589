import { listings, paging, post, service } from '../../definition/notation.ts';

export const pages = paging({ token: 'nextToken', limit: 'maxResults' }, { ListPlacements: 'placements', ListProjects: 'projects' });

/** Projects of simple devices and their placements. */
export const model = service(
  {
    apiVersion: '2018-05-21',
    endpointPrefix: 'beacons.vad',
    signingName: 'vadbeacons',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'VaD Beacons',
    serviceFullName: 'BRENN VaD Beacons',
    uid: 'vadbeacons-2018-05-21',
  },
  listings(pages, post),
);
