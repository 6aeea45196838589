/*
 * The operations of this store come from the paging table through listings(pages), so pages must
 * be declared before model.
 */
import { listings, paging, service } from '../../definition/notation.ts';
import { documentDomain } from '../../models/domains.ts';

/**
 * Select spells out its own rule without a limit, so MaxNumberOfDomains belongs to ListDomains
 * alone.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxNumberOfDomains' },
  {
    ListDomains: 'DomainNames',
    Select: { input_token: 'NextToken', output_token: 'NextToken', result_key: 'Items' },
  },
);

/** A simple store of items and their attributes. */
export const model = service(
  {
    apiVersion: '2010-03-22',
    endpointPrefix: 'thimorel',
    protocol: 'query',
    serviceId: 'Thimorel',
    serviceFullName: 'Quellon Thimorel',
    uid: 'thimorel-2010-03-22',
    xmlNamespace: `http://thimorel.${documentDomain}/doc/2010-03-22/`,
    inPart: true,
  },
  listings(pages),
);
