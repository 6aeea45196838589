/*
 * No operation is written out here: listings builds them from the paging table, with post passed
 * along for these calls. The table therefore has to be initialised before the model.
 */
import { listings, paging, post, service } from '../../definition/notation.ts';

/**
 * An entry pairs an operation with the response member that holds its list, and also brings the
 * operation into the model. The member cannot be derived from the operation's name:
 * DescribeStandardsControls delivers Controls, and GetFindingHistory delivers Records.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeActionTargets: 'ActionTargets',
    DescribeProducts: 'Products',
    DescribeStandards: 'Standards',
    DescribeStandardsControls: 'Controls',
    GetEnabledStandards: 'StandardsSubscriptions',
    GetFindingHistory: 'Records',
    GetFindings: 'Findings',
    GetInsights: 'Insights',
    ListConfigurationPolicies: 'ConfigurationPolicySummaries',
    ListConfigurationPolicyAssociations: 'ConfigurationPolicyAssociationSummaries',
    ListEnabledProductsForImport: 'ProductSubscriptions',
    ListFindingAggregators: 'FindingAggregators',
    ListInvitations: 'Invitations',
    ListMembers: 'Members',
    ListOrganizationAdminAccounts: 'AdminAccounts',
    ListSecurityControlDefinitions: 'SecurityControlDefinitions',
    ListStandardsControlAssociations: 'StandardsControlAssociationSummaries',
  },
);

/** Security findings gathered from many services. */
export const model = service(
  {
    apiVersion: '2018-11-05',
    endpointPrefix: 'tilvarden',
    signingName: 'tilvarden',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Tilvarden',
    serviceFullName: 'BRENN Tilvarden',
    uid: 'tilvarden-2018-11-05',
  },
  listings(pages, post),
);
