/*
 * Declares a service through its paging table alone: listings receives the table and post, and
 * supplies the operations for the model.
 */
import { listings, paging, post, service } from '../../definition/notation.ts';

/**
 * Must stand above the model, which reads it while the module loads. A null entry keeps the
 * operation in the table without naming a member for its items.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeMalwareScans: 'Scans',
    DescribeOrganizationConfiguration: null,
    GetUsageStatistics: null,
    ListCoverage: 'Resources',
    ListDetectors: 'DetectorIds',
    ListFilters: 'FilterNames',
    ListFindings: 'FindingIds',
    ListIPSets: 'IpSetIds',
    ListInvitations: 'Invitations',
    ListMembers: 'Members',
    ListOrganizationAdminAccounts: 'AdminAccounts',
    ListPublishingDestinations: null,
    ListThreatIntelSets: 'ThreatIntelSetIds',
  },
);

/** Threats that are found in accounts and workloads. */
export const model = service(
  {
    apiVersion: '2017-12-04',
    endpointPrefix: 'sivurn',
    signingName: 'sivurn',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Sivurn',
    serviceFullName: 'Quellon Sivurn',
    uid: 'sivurn-2017-12-04',
  },
  listings(pages, post),
);
