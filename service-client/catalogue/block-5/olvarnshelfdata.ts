/*
 * Describes the data side of the container service, deriving its operations from the paging table.
 */
import { listings, paging, post, service } from '../../definition/notation.ts';

/**
 * Has to stand before the model, which reads it while the module loads.
 */
export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListItems: null });

/** Media objects in containers. */
export const model = service(
  {
    apiVersion: '2017-09-12',
    endpointPrefix: 'data.olvarnshelf',
    signingName: 'olvarnshelf',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'OlvarnShelf Data',
    serviceFullName: 'BRENN Olvarn Shelf Data',
    uid: 'olvarnshelf-data-2017-09-12',
  },
  listings(pages, post),
);
