/*
 * Derives most of a REST-JSON service from its paging table: listings turns the entries of pages
 * into operations using post, and one operation is written out by hand. That operation's status is
 * what the waiter polls.
 */
import { listings, paging, post, service, string, success, waiter } from '../../definition/notation.ts';

/**
 * Must stay above model, which reads it while the module loads. There are two groups because the
 * operations in the second name no limit member; their spreads merge into one table.
 */
export const pages = {
  ...paging(
    { token: 'nextToken', limit: 'maxResults' },
    {
      DescribeBuckets: 'buckets',
      GetUsageStatistics: 'records',
      ListAllowLists: 'allowLists',
      ListAutomatedDiscoveryAccounts: 'items',
      ListClassificationJobs: 'items',
      ListCustomDataIdentifiers: 'items',
      ListFindings: 'findingIds',
      ListFindingsFilters: 'findingsFilterListItems',
      ListInvitations: 'invitations',
      ListMembers: 'members',
      ListOrganizationAdminAccounts: 'adminAccounts',
      ListResourceProfileDetections: 'detections',
      ListSensitivityInspectionTemplates: 'sensitivityInspectionTemplates',
      SearchResources: 'matchingResources',
    },
  ),
  ...paging(
    { token: 'nextToken' },
    { ListClassificationScopes: 'classificationScopes', ListManagedDataIdentifiers: 'items', ListResourceProfileArtifacts: 'artifacts' },
  ),
};

/** Finds sensitive data in storage. */
export const model = service(
  {
    apiVersion: '2020-02-10',
    endpointPrefix: 'nolmaric',
    signingName: 'nolmaric',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Nolmaric',
    serviceFullName: 'Quellon Nolmaric',
    uid: 'nolmaric-2020-02-10',
    inPart: true,
  },
  {
    ...listings(pages, post),
    GetSensitiveDataOccurrences: post('/GetSensitiveDataOccurrences', {}, { status: string }),
  },
);

/**
 * Both SUCCESS and ERROR end the wait as a success, so a caller must still read status to learn
 * which it was.
 */
export const waiters = {
  FindingRevealed: waiter(
    'GetSensitiveDataOccurrences',
    { delay: 2, maxAttempts: 60, description: 'Wait until the sensitive data of a finding can be shown.' },
    success.path('status', 'SUCCESS', 'ERROR'),
  ),
};
