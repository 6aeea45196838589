/*
 * Builds two dated models of one service out of a single table of paged operations. The table goes
 * through listings, together with post, to give the operations, and is also exported as the paging
 * rules, so both come from the same names. The older model takes the same table minus one entry.
 */
import { listings, paging, post, service } from '../../definition/notation.ts';

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListAppliedSchemaTyxs: null,
    ListAttachedIndices: null,
    ListDevelopmentSchemaTyxs: null,
    ListDirectories: null,
    ListFacetAttributes: null,
    ListFacetNames: null,
    ListIndex: null,
    ListManagedSchemaTyxs: null,
    ListObjectAttributes: null,
    ListObjectChildren: null,
    ListObjectParentPaths: null,
    ListObjectParents: null,
    ListObjectPolicies: null,
    ListPolicyAttachments: null,
    ListPublishedSchemaTyxs: null,
    ListTagsForResource: null,
    ListTypedLinkFacetAttributes: null,
    ListTypedLinkFacetNames: null,
    LookupPolicy: null,
  },
);

/**
 * Only the date differs between versions: '2016-06-13' gives the uid candreth-2016-06-13. The
 * const assertion keeps protocol a literal type instead of widening it to string.
 */
const headOf = (apiVersion: string) => ({
  apiVersion,
  endpointPrefix: 'candreth',
  signingName: 'candreth',
  protocol: 'rest-json' as const,
  jsonVersion: '1.1',
  serviceId: 'Candreth',
  serviceFullName: 'Quellon Candreth',
  uid: `candreth-${apiVersion}`,
});

/** Directories of objects, with their schemas, facets and policies. */
export const model = service(headOf('2017-02-20'), listings(pages, post));

/**
 * The rest pattern copies the table without ListManagedSchemaTyxs and leaves pages whole, so the
 * older version has 18 of the 19 operations. A listing added to pages reaches both versions unless
 * it is also taken out here.
 */
const { ListManagedSchemaTyxs, ...olderPages } = pages;

export const olderVersions = [{ model: service(headOf('2016-06-13'), listings(olderPages, post)), pages: olderPages }];
