import { listings, paging, post, service } from '../../definition/notation.ts';

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListAnalysisTemplates: 'analysisTemplateSummaries',
    ListCollaborationAnalysisTemplates: 'collaborationAnalysisTemplateSummaries',
    ListCollaborationConfiguredAudienceModelAssociations: 'collaborationConfiguredAudienceModelAssociationSummaries',
    ListCollaborationIdNamespaceAssociations: 'collaborationIdNamespaceAssociationSummaries',
    ListCollaborationPrivacyBudgetTemplates: 'collaborationPrivacyBudgetTemplateSummaries',
    ListCollaborationPrivacyBudgets: 'collaborationPrivacyBudgetSummaries',
    ListCollaborations: 'collaborationList',
    ListConfiguredAudienceModelAssociations: 'configuredAudienceModelAssociationSummaries',
    ListConfiguredTableAssociations: 'configuredTableAssociationSummaries',
    ListConfiguredTables: 'configuredTableSummaries',
    ListIdMappingTables: 'idMappingTableSummaries',
    ListIdNamespaceAssociations: 'idNamespaceAssociationSummaries',
    ListMembers: 'memberSummaries',
    ListMemberships: 'membershipSummaries',
    ListPrivacyBudgetTemplates: 'privacyBudgetTemplateSummaries',
    ListPrivacyBudgets: 'privacyBudgetSummaries',
    ListProtectedQueries: 'protectedQueries',
    ListSchemas: 'schemaSummaries',
  },
);

/** Analysis of data that several parties share without showing it to each other. */
export const model = service(
  {
    apiVersion: '2022-03-07',
    endpointPrefix: 'cadrowen',
    signingName: 'cadrowen',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Cadrowen',
    serviceFullName: 'BRENN Cadrowen',
    uid: 'cadrowen-2022-03-07',
  },
  listings(pages, post),
);
