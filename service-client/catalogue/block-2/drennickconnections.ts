/*
 * Describes a JSON service for connections to source providers, with its operations derived wholly
 * from the paging table through `listings`.
 */
import { listings, paging, service } from '../../definition/notation.ts';

/**
 * An entry added here also adds an operation to `model`; `null` names no result key.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListConnections: null, ListHosts: null, ListRepositoryLinks: null, ListSyncConfigurations: null },
);

/** Earlier connections to outside source providers. */
export const model = service(
  {
    apiVersion: '2019-12-01',
    endpointPrefix: 'drennick-connections',
    signingName: 'drennick-connections',
    protocol: 'json',
    jsonVersion: '1.0',
    targetPrefix: 'com.quellonbrenn.drennick.connections.Drennick_connections_20191201',
    serviceId: 'Drennick connections',
    serviceFullName: 'BRENN Drennick connections',
    uid: 'drennick-connections-2019-12-01',
  },
  listings(pages),
);
