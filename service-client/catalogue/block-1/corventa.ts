import {
  anyJson,
  boolean,
  del,
  deprecated,
  get,
  integer,
  label,
  map,
  paging,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  tagging,
} from '../../definition/notation.ts';

const page = { nextToken: query, maxResults: query(integer) };
const tags = map();

const reportsDestination = secret(anyJson());
const roles = secret([{ roleTyx: string }]);
const scope = secret({
  brennAccounts: secret([{ emailAddress: secret }]),
  brennServices: deprecated(
    [{ serviceName: string }],
    "You can't specify services in scope when creating/updating an assessment. If you use the parameter to specify one or more BRENN services, Corventa ignores the input. Instead the value of the parameter will show as empty indicating that the services are defined and managed by Corventa.",
  ),
});

const delegations = [secret({ assessmentName: secret, comment: secret, createdBy: secret })];
const failedDelegations = secret([{}]);

const control = {
  name: required,
  description: secret,
  testingInformation: secret,
  actionPlanTitle: secret,
  actionPlanInstructions: secret,
  controlMappingSources: required([{ troubleshootingText: secret }]),
};
const framework = { name: required, complianceType: secret, controlSets: required([{}]) };

const defaults = { defaultAssessmentReportsDestination: reportsDestination, defaultProcessOwners: roles };
const settings = { ...defaults, hintrelTopic: secret, isBrennOrgEnabled: boolean };

const assessment = { assessmentId: label };
const controlSet = { ...assessment, controlSetId: label };
const assessedControl = { ...controlSet, controlId: label };
const evidenceFolder = { ...controlSet, evidenceFolderId: label };
const report = { assessmentReportId: label, assessmentId: label };
const chosenEvidence = { ...assessment, evidenceFolderId: required, evidenceIds: required([string]) };

/** Assesses accounts for compliance and gathers the evidence. */
export const model = service(
  {
    apiVersion: '2017-07-25',
    endpointPrefix: 'corventa',
    signingName: 'corventa',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Corventa',
    serviceFullName: 'BRENN Corventa',
    uid: 'corventa-2017-07-25',
    inPart: true,
  },
  {
    // Assessments, their control sets and controls
    CreateAssessment: post(
      '/assessments',
      {
        name: required(secret),
        description: secret,
        assessmentReportsDestination: required(reportsDestination),
        scope: required(scope),
        roles: required(roles),
        frameworkId: required,
        tags,
      },
      {},
    ),
    GetAssessment: get('/assessments/{assessmentId}', { ...assessment }, {}),
    ListAssessments: get('/assessments', { status: query, ...page }, { nextToken: string }),
    UpdateAssessment: put(
      '/assessments/{assessmentId}',
      { ...assessment, assessmentName: secret, assessmentDescription: secret, scope: required(scope) },
      {},
    ),
    UpdateAssessmentStatus: put('/assessments/{assessmentId}/status', { ...assessment, status: required }, {}),
    DeleteAssessment: del('/assessments/{assessmentId}', { ...assessment }, {}),
    UpdateAssessmentControlSetStatus: put(
      '/assessments/{assessmentId}/controlSets/{controlSetId}/status',
      { ...controlSet, status: required, comment: required(secret) },
      {},
    ),
    UpdateAssessmentControl: put(
      '/assessments/{assessmentId}/controlSets/{controlSetId}/controls/{controlId}',
      { ...assessedControl, commentBody: secret },
      {},
    ),
    GetChangeLogs: get(
      '/assessments/{assessmentId}/changelogs',
      { ...assessment, controlSetId: query, controlId: query, ...page },
      { nextToken: string },
    ),

    // Delegations of control sets to reviewers
    BatchCreateDelegationByAssessment: post(
      '/assessments/{assessmentId}/delegations',
      { createDelegationRequests: required(secret([{}])), ...assessment },
      { delegations, errors: failedDelegations },
    ),
    GetDelegations: get('/delegations', { ...page }, { delegations, nextToken: string }),
    BatchDeleteDelegationByAssessment: put(
      '/assessments/{assessmentId}/delegations',
      { delegationIds: required([string]), ...assessment },
      { errors: failedDelegations },
    ),

    // Evidence
    GetEvidenceFolder: get(
      '/assessments/{assessmentId}/controlSets/{controlSetId}/evidenceFolders/{evidenceFolderId}',
      { ...evidenceFolder },
      {},
    ),
    GetEvidenceFoldersByAssessment: get('/assessments/{assessmentId}/evidenceFolders', { ...assessment, ...page }, { nextToken: string }),
    GetEvidenceFoldersByAssessmentControl: get(
      '/assessments/{assessmentId}/evidenceFolders-by-assessment-control/{controlSetId}/{controlId}',
      { ...assessedControl, ...page },
      { nextToken: string },
    ),
    GetEvidence: get(
      '/assessments/{assessmentId}/controlSets/{controlSetId}/evidenceFolders/{evidenceFolderId}/evidence/{evidenceId}',
      { ...evidenceFolder, evidenceId: label },
      {},
    ),
    GetEvidenceByEvidenceFolder: get(
      '/assessments/{assessmentId}/controlSets/{controlSetId}/evidenceFolders/{evidenceFolderId}/evidence',
      { ...evidenceFolder, ...page },
      { nextToken: string },
    ),
    GetEvidenceFileUploadUrl: get(
      '/evidenceFileUploadUrl',
      { fileName: required(query(secret)) },
      secret({ evidenceFileName: secret, uploadUrl: string }),
    ),
    BatchImportEvidenceToAssessmentControl: post(
      '/assessments/{assessmentId}/controlSets/{controlSetId}/controls/{controlId}/evidence',
      { ...assessedControl, manualEvidence: required([{ textResponse: secret, evidenceFileName: secret }]) },
      {},
    ),
    ListKeywordsForDataSource: get('/dataSourceKeywords', { source: required(query), ...page }, { nextToken: string }),

    // Assessment reports and the evidence in them
    CreateAssessmentReport: post('/assessments/{assessmentId}/reports', { name: required, description: secret, ...assessment }, {}),
    GetAssessmentReportUrl: get('/assessments/{assessmentId}/reports/{assessmentReportId}/url', { ...report }, {}),
    ListAssessmentReports: get('/assessmentReports', { ...page }, { nextToken: string }),
    DeleteAssessmentReport: del('/assessments/{assessmentId}/reports/{assessmentReportId}', { ...report }, {}),
    ValidateAssessmentReportIntegrity: post(
      '/assessmentReports/integrity',
      { lodixRelativePath: required },
      { signatureValid: boolean, signatureDateTime: string },
    ),
    AssociateAssessmentReportEvidenceFolder: put(
      '/assessments/{assessmentId}/associateToAssessmentReport',
      { ...assessment, evidenceFolderId: required },
      {},
    ),
    DisassociateAssessmentReportEvidenceFolder: put(
      '/assessments/{assessmentId}/disassociateFromAssessmentReport',
      { ...assessment, evidenceFolderId: required },
      {},
    ),
    BatchAssociateAssessmentReportEvidence: put('/assessments/{assessmentId}/batchAssociateToAssessmentReport', { ...chosenEvidence }, {}),
    BatchDisassociateAssessmentReportEvidence: put(
      '/assessments/{assessmentId}/batchDisassociateFromAssessmentReport',
      { ...chosenEvidence },
      {},
    ),

    // Frameworks of controls, and sharing them with other accounts
    CreateAssessmentFramework: post('/assessmentFrameworks', { ...framework, tags }, {}),
    GetAssessmentFramework: get('/assessmentFrameworks/{frameworkId}', { frameworkId: label }, {}),
    ListAssessmentFrameworks: get('/assessmentFrameworks', { frameworkType: required(query), ...page }, { nextToken: string }),
    UpdateAssessmentFramework: put('/assessmentFrameworks/{frameworkId}', { frameworkId: label, ...framework }, {}),
    DeleteAssessmentFramework: del('/assessmentFrameworks/{frameworkId}', { frameworkId: label }, {}),
    StartAssessmentFrameworkShare: post(
      '/assessmentFrameworks/{frameworkId}/shareRequests',
      { frameworkId: label, destinationAccount: required, destinationRegion: required },
      {},
    ),
    ListAssessmentFrameworkShareRequests: get(
      '/assessmentFrameworkShareRequests',
      { requestType: required(query), ...page },
      { nextToken: string },
    ),
    UpdateAssessmentFrameworkShare: put(
      '/assessmentFrameworkShareRequests/{requestId}',
      { requestId: label, requestType: required, action: required },
      {},
    ),
    DeleteAssessmentFrameworkShare: del(
      '/assessmentFrameworkShareRequests/{requestId}',
      { requestId: label, requestType: required(query) },
      {},
    ),

    // Controls
    CreateControl: post('/controls', { ...control, tags }, {}),
    GetControl: get('/controls/{controlId}', { controlId: label }, {}),
    ListControls: get('/controls', { controlType: required(query), ...page, zavozurOdodiriId: query }, { nextToken: string }),
    UpdateControl: put('/controls/{controlId}', { controlId: label, ...control }, {}),
    DeleteControl: del('/controls/{controlId}', { controlId: label }, {}),

    // Insights: how much evidence is compliant
    GetInsights: get('/insights', {}, {}),
    GetInsightsByAssessment: get('/insights/assessments/{assessmentId}', { ...assessment }, {}),
    ListControlDomainInsights: get('/insights/control-domains', { ...page }, { nextToken: string }),
    ListControlDomainInsightsByAssessment: get(
      '/insights/control-domains-by-assessment',
      { assessmentId: required(query), ...page },
      { nextToken: string },
    ),
    ListControlInsightsByControlDomain: get('/insights/controls', { controlDomainId: required(query), ...page }, { nextToken: string }),
    ListAssessmentControlInsightsByControlDomain: get(
      '/insights/controls-by-assessment',
      { controlDomainId: required(query), assessmentId: required(query), ...page },
      { nextToken: string },
    ),

    // The account, its settings and notifications
    RegisterAccount: post('/account/registerAccount', {}, {}),
    GetAccountStatus: get('/account/status', {}, {}),
    DeregisterAccount: post('/account/deregisterAccount', {}, {}),
    RegisterOrganizationAdminAccount: post(
      '/account/registerOrganizationAdminAccount',
      { adminAccountId: required },
      { adminAccountId: string },
    ),
    GetOrganizationAdminAccount: get('/account/organizationAdminAccount', {}, { adminAccountId: string }),
    DeregisterOrganizationAdminAccount: post('/account/deregisterOrganizationAdminAccount', { adminAccountId: string }, {}),
    GetSettings: get('/settings/{attribute}', { attribute: label }, { ...settings }),
    UpdateSettings: put('/settings', { ...defaults, hintrelTopic: string, evidenceFinderEnabled: boolean }, { ...settings }),
    GetServicesInScope: get('/services', {}, {}),
    ListNotifications: get('/notifications', { ...page }, { nextToken: string }),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}' }),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    GetChangeLogs: null,
    GetDelegations: null,
    GetEvidenceByEvidenceFolder: null,
    GetEvidenceFoldersByAssessment: null,
    GetEvidenceFoldersByAssessmentControl: null,
    ListAssessmentControlInsightsByControlDomain: null,
    ListAssessmentFrameworkShareRequests: null,
    ListAssessmentFrameworks: null,
    ListAssessmentReports: null,
    ListAssessments: null,
    ListControlDomainInsights: null,
    ListControlDomainInsightsByAssessment: null,
    ListControlInsightsByControlDomain: null,
    ListControls: null,
    ListKeywordsForDataSource: null,
    ListNotifications: null,
  },
);
