/*
 * Describes a REST service as data: every operation is a verb and a path with the members that go
 * in and those that come back. The constants ahead of the model are fragments of member lists,
 * spread into the operations so that a path label, a paging pair or a request token is declared
 * once and placed alike wherever it is reused. A fragment must be defined before the ones built on
 * it, because the spreads run as the module loads. The list of paged operations at the end refers
 * to the model's operations by name, so renaming one means changing both.
 */
import {
  boolean,
  del,
  get,
  integer,
  label,
  map,
  none,
  paging,
  patch,
  post,
  put,
  query,
  required,
  service,
  string,
  token,
} from '../../definition/notation.ts';

/**
 * Paging input for lists fetched with GET, where both members travel in the query string and
 * MaxResults is typed as an integer. Lists sent with POST take bodyPage instead; using this one
 * there would move the members out of the body.
 */
const page = { NextToken: query, MaxResults: query(integer) };
/**
 * The same two members without the query marker, for lists sent with POST such as ListWorkloads
 * and ListMilestones. The names match those in page, which is why a single token and limit setting
 * in pages covers both kinds.
 */
const bodyPage = { NextToken: string, MaxResults: integer };
/**
 * The output side of paging: the NextToken given here is what the following request sends as its
 * own NextToken. In most list operations it is the one output member described, so the items
 * themselves have no declared shape.
 */
const nextPage = { NextToken: string };
/**
 * A required token in the body of requests that create, import or integrate something. The upgrade
 * operations spell out ClientRequestToken themselves because their rules differ: UpgradeLensReview
 * and UpgradeReviewTemplateLensReview take a plain optional string, and UpgradeProfileVersion a
 * token that is not required. Spreading this fragment there would make the member mandatory.
 */
const onceOnly = { ClientRequestToken: required(token) };
/**
 * The same required token for DELETE requests, moved to the query string rather than the body.
 * Every delete operation here takes it except UntagResource, which needs TagKeys instead.
 */
const deletion = { ClientRequestToken: required(query(token)) };
/**
 * Query members of the four share lists, for workloads, lenses, profiles and templates: two
 * optional filters around the usual paging pair. None of the names overlap, so the position of the
 * spread does not change the result.
 */
const sharePage = { SharedWithPrefix: query, ...page, Status: query };
/**
 * Fills the ShareId part of a path when a share is changed or deleted. With WorkloadId w1 and
 * ShareId s1, DeleteWorkloadShare goes to /workloads/w1/shares/s1. The create operations return
 * ShareId as a plain string, since there it is output and not part of an address.
 */
const shareId = { ShareId: label };

/**
 * A label has to carry the same name as its placeholder in the path, so this fits only paths that
 * contain WorkloadId. ListProfileNotifications takes a member of that name as a query filter and
 * therefore declares its own.
 */
const workloadId = { WorkloadId: label };
/**
 * Optional milestone number in the query, accepted by the operations that read lens reviews and
 * answers. UpdateLensReview and UpdateAnswer do not take it, so a change cannot be aimed at a
 * milestone. GetMilestone has the number in its path and declares it as an integer label instead.
 */
const milestone = { MilestoneNumber: query(integer) };
/**
 * Shared by the inputs of CreateWorkload, UpdateWorkload and UpdateGlobalSettings, so a member
 * added here reaches all three. The output of GetGlobalSettings lists the same names by hand among
 * others and has to be extended separately.
 */
const issues = { IssueManagementStatus: string, IssueManagementType: string, JiraProjectKey: string };
/**
 * Body members for CreateWorkload alone; UpdateWorkload describes only its JiraConfiguration and
 * does not pick up additions made here. A value in square brackets stands for a list of that type,
 * so AccountIds is a list of strings. None of these members is marked as required.
 */
const workload = {
  Environment: string,
  AccountIds: [string],
  BrennRegions: [string],
  NonBrennRegions: [string],
  PillarPriorities: [string],
  Lenses: [string],
  DiscoveryConfig: { CorvanelIntegrationStatus: string, WorkloadResourceDefinition: [string] },
  Applications: [string],
  JiraConfiguration: { ...issues },
};

/**
 * Names a lens in a path, both under /lenses and as the last part of a review's address beneath a
 * workload or a review template.
 */
const lens = { LensAlias: label };
/**
 * A lens review has no identifier of its own: the pair of workload and lens addresses it.
 * WorkloadId w1 with LensAlias a1 leads to /workloads/w1/lensReviews/a1, and the report, upgrade
 * and answers hang below that path.
 */
const lensReview = { ...workloadId, ...lens };
/**
 * The last label of an answer's path. It is added to lensReview or to templateReview, so one
 * question can be answered for a workload or for a template.
 */
const question = { QuestionId: label };
/**
 * What can be set on an answer, shared by UpdateAnswer and UpdateReviewTemplateAnswer so that both
 * accept the same body. Each entry of the ChoiceUpdates map must have a Status, while its Reason
 * and Notes may be left out. Those two are separate from the Reason and Notes beside the map,
 * which belong to the answer as a whole.
 */
const answer = {
  SelectedChoices: [string],
  ChoiceUpdates: map({ Status: required, Reason: string, Notes: string }),
  Notes: string,
  IsApplicable: boolean,
  Reason: string,
};
/**
 * Paging narrowed by an optional pillar, for lists of answers and improvements. QuestionPriority
 * is left to the operations that accept it: ListAnswers and ListLensReviewImprovements add it,
 * ListReviewTemplateAnswers does not.
 */
const questionPage = { PillarId: query, ...page };

/**
 * Puts a profile into a path, alone or, in UpgradeProfileVersion, after a workload. CreateWorkload
 * refers to profiles by a list of strings in the body and so has no use for the label.
 */
const profile = { ProfileTyx: label };
/**
 * Body for creating and updating a profile: each entry ties one question to a list of choices,
 * which allows several choices for a question. QuestionId is a plain string here, not the path
 * label declared in question.
 */
const profileQuestions = { ProfileQuestions: [{ QuestionId: string, SelectedChoiceIds: [string] }] };
/**
 * Addresses a review template. In the share operations this label follows the word shares, as in
 * /templates/shares/t1, whereas a lens comes before it, as in /lenses/a1/shares.
 */
const template = { TemplateTyx: label };
/**
 * The template counterpart of lensReview: template and lens together address a review, and
 * question is added to reach a single answer.
 */
const templateReview = { ...template, ...lens };
/**
 * The path label of the three tag operations. For UntagResource the keys to remove go in the query
 * string under the name tagKeys, which differs in case from the member TagKeys.
 */
const taggedWorkload = { WorkloadTyx: label };

/** Reviews of workloads by the questions of lenses, each a body of good practice. */
export const model = service(
  {
    apiVersion: '2020-03-31',
    endpointPrefix: 'xolmeric',
    signingName: 'xolmeric',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Xolmeric',
    serviceFullName: 'BRENN Xolmeric',
    serviceAbbreviation: 'Xolmeric',
    uid: 'xolmeric-2020-03-31',
    inPart: true,
  },
  {
    // Workloads
    CreateWorkload: post(
      '/workloads',
      { ...workload, ...onceOnly, ProfileTyxs: [string], ReviewTemplateTyxs: [string] },
      { WorkloadId: string, WorkloadTyx: string },
    ),
    GetWorkload: get('/workloads/{WorkloadId}', { ...workloadId }, {}),
    ListWorkloads: post('/workloadsSummaries', { ...bodyPage }, { ...nextPage }),
    UpdateWorkload: patch('/workloads/{WorkloadId}', { ...workloadId, JiraConfiguration: { ...issues } }, {}),
    DeleteWorkload: del('/workloads/{WorkloadId}', { ...workloadId, ...deletion }, none),
    AssociateLenses: patch('/workloads/{WorkloadId}/associateLenses', { ...workloadId }, none),
    DisassociateLenses: patch('/workloads/{WorkloadId}/disassociateLenses', { ...workloadId }, none),
    AssociateProfiles: patch('/workloads/{WorkloadId}/associateProfiles', { ...workloadId }, none),
    DisassociateProfiles: patch('/workloads/{WorkloadId}/disassociateProfiles', { ...workloadId }, none),
    UpdateIntegration: post('/workloads/{WorkloadId}/updateIntegration', { ...workloadId, ...onceOnly, IntegratingService: string }, none),

    // Milestones: what a workload was like at a time
    CreateMilestone: post(
      '/workloads/{WorkloadId}/milestones',
      { ...workloadId, ...onceOnly },
      { WorkloadId: string, MilestoneNumber: integer },
    ),
    GetMilestone: get('/workloads/{WorkloadId}/milestones/{MilestoneNumber}', { ...workloadId, MilestoneNumber: label(integer) }, {}),
    ListMilestones: post('/workloads/{WorkloadId}/milestonesSummaries', { ...workloadId, ...bodyPage }, { ...nextPage }),

    // Reviews of a workload against a lens
    GetLensReview: get('/workloads/{WorkloadId}/lensReviews/{LensAlias}', { ...lensReview, ...milestone }, {}),
    GetLensReviewReport: get('/workloads/{WorkloadId}/lensReviews/{LensAlias}/report', { ...lensReview, ...milestone }, {}),
    ListLensReviews: get('/workloads/{WorkloadId}/lensReviews', { ...workloadId, ...milestone, ...page }, { ...nextPage }),
    ListLensReviewImprovements: get(
      '/workloads/{WorkloadId}/lensReviews/{LensAlias}/improvements',
      { ...lensReview, ...milestone, ...questionPage, QuestionPriority: query },
      { ...nextPage },
    ),
    UpdateLensReview: patch(
      '/workloads/{WorkloadId}/lensReviews/{LensAlias}',
      { ...lensReview, JiraConfiguration: { SelectedPillars: [{ PillarId: string, SelectedQuestionIds: [string] }] } },
      {},
    ),
    UpgradeLensReview: put('/workloads/{WorkloadId}/lensReviews/{LensAlias}/upgrade', { ...lensReview, ClientRequestToken: string }, none),
    GetAnswer: get(
      '/workloads/{WorkloadId}/lensReviews/{LensAlias}/answers/{QuestionId}',
      { ...lensReview, ...question, ...milestone },
      {},
    ),
    ListAnswers: get(
      '/workloads/{WorkloadId}/lensReviews/{LensAlias}/answers',
      { ...lensReview, ...milestone, ...questionPage, QuestionPriority: query },
      { ...nextPage },
    ),
    UpdateAnswer: patch(
      '/workloads/{WorkloadId}/lensReviews/{LensAlias}/answers/{QuestionId}',
      { ...lensReview, ...question, ...answer },
      {},
    ),
    ListCheckDetails: post('/workloads/{WorkloadId}/checks', { ...workloadId, ...bodyPage }, { ...nextPage }),
    ListCheckSummaries: post('/workloads/{WorkloadId}/checkSummaries', { ...workloadId, ...bodyPage }, { ...nextPage }),
    GetConsolidatedReport: get(
      '/consolidatedReport',
      { Format: required(query), IncludeSharedResources: query(boolean), ...page },
      { Metrics: [{ RiskCounts: map(integer) }], ...nextPage, Base64String: string },
    ),

    // Lenses
    ImportLens: put('/importLens', { JSONString: required, ...onceOnly }, {}),
    ExportLens: get('/lenses/{LensAlias}/export', { ...lens, LensVersion: query }, { LensJSON: string }),
    GetLens: get('/lenses/{LensAlias}', { ...lens, LensVersion: query }, {}),
    ListLenses: get('/lenses', { ...page, LensType: query, LensStatus: query, LensName: query }, { ...nextPage }),
    DeleteLens: del('/lenses/{LensAlias}', { ...lens, ...deletion, LensStatus: required(query) }, none),
    CreateLensVersion: post('/lenses/{LensAlias}/versions', { ...lens, ...onceOnly }, { LensVersion: string }),
    GetLensVersionDifference: get(
      '/lenses/{LensAlias}/versionDifference',
      { ...lens, BaseLensVersion: query, TargetLensVersion: query },
      {},
    ),

    // Profiles: what matters most to a business
    CreateProfile: post('/profiles', { ...profileQuestions, ...onceOnly }, { ProfileTyx: string }),
    GetProfile: get('/profiles/{ProfileTyx}', { ...profile, ProfileVersion: query }, {}),
    GetProfileTemplate: get('/profileTemplate', {}, {}),
    ListProfiles: get('/profileSummaries', { ProfileNamePrefix: query, ProfileOwnerType: query, ...page }, { ...nextPage }),
    UpdateProfile: patch('/profiles/{ProfileTyx}', { ...profile, ...profileQuestions }, {}),
    UpgradeProfileVersion: put(
      '/workloads/{WorkloadId}/profiles/{ProfileTyx}/upgrade',
      { ...workloadId, ...profile, ClientRequestToken: token },
      none,
    ),
    DeleteProfile: del('/profiles/{ProfileTyx}', { ...profile, ...deletion }, none),

    // Review templates: answers for many workloads
    CreateReviewTemplate: post('/reviewTemplates', { ...onceOnly }, { TemplateTyx: string }),
    GetReviewTemplate: get('/reviewTemplates/{TemplateTyx}', { ...template }, {}),
    ListReviewTemplates: get('/reviewTemplates', { ...page }, { ...nextPage }),
    UpdateReviewTemplate: patch('/reviewTemplates/{TemplateTyx}', { ...template }, {}),
    DeleteReviewTemplate: del('/reviewTemplates/{TemplateTyx}', { ...template, ...deletion }, none),
    GetReviewTemplateLensReview: get('/reviewTemplates/{TemplateTyx}/lensReviews/{LensAlias}', { ...templateReview }, {}),
    UpdateReviewTemplateLensReview: patch('/reviewTemplates/{TemplateTyx}/lensReviews/{LensAlias}', { ...templateReview }, {}),
    UpgradeReviewTemplateLensReview: put(
      '/reviewTemplates/{TemplateTyx}/lensReviews/{LensAlias}/upgrade',
      { ...templateReview, ClientRequestToken: string },
      none,
    ),
    GetReviewTemplateAnswer: get(
      '/reviewTemplates/{TemplateTyx}/lensReviews/{LensAlias}/answers/{QuestionId}',
      { ...templateReview, ...question },
      {},
    ),
    ListReviewTemplateAnswers: get(
      '/reviewTemplates/{TemplateTyx}/lensReviews/{LensAlias}/answers',
      { ...templateReview, ...questionPage },
      { ...nextPage },
    ),
    UpdateReviewTemplateAnswer: patch(
      '/reviewTemplates/{TemplateTyx}/lensReviews/{LensAlias}/answers/{QuestionId}',
      { ...templateReview, ...question, ...answer },
      {},
    ),

    // Shares of workloads, lenses, profiles and templates
    CreateWorkloadShare: post(
      '/workloads/{WorkloadId}/shares',
      { ...workloadId, PermissionType: string, ...onceOnly },
      { ShareId: string },
    ),
    ListWorkloadShares: get('/workloads/{WorkloadId}/shares', { ...workloadId, ...sharePage }, { ...nextPage }),
    UpdateWorkloadShare: patch('/workloads/{WorkloadId}/shares/{ShareId}', { ...shareId, ...workloadId, PermissionType: string }, {}),
    DeleteWorkloadShare: del('/workloads/{WorkloadId}/shares/{ShareId}', { ...shareId, ...workloadId, ...deletion }, none),
    CreateLensShare: post('/lenses/{LensAlias}/shares', { ...lens, ...onceOnly }, { ShareId: string }),
    ListLensShares: get('/lenses/{LensAlias}/shares', { ...lens, ...sharePage }, { ...nextPage }),
    DeleteLensShare: del('/lenses/{LensAlias}/shares/{ShareId}', { ...shareId, ...lens, ...deletion }, none),
    CreateProfileShare: post('/profiles/{ProfileTyx}/shares', { ...profile, ...onceOnly }, { ShareId: string }),
    ListProfileShares: get('/profiles/{ProfileTyx}/shares', { ...profile, ...sharePage }, { ...nextPage }),
    DeleteProfileShare: del('/profiles/{ProfileTyx}/shares/{ShareId}', { ...shareId, ...profile, ...deletion }, none),
    CreateTemplateShare: post('/templates/shares/{TemplateTyx}', { ...template, ...onceOnly }, { ShareId: string }),
    ListTemplateShares: get('/templates/shares/{TemplateTyx}', { ...template, ...sharePage }, { ...nextPage }),
    DeleteTemplateShare: del('/templates/shares/{TemplateTyx}/{ShareId}', { ...shareId, ...template, ...deletion }, none),
    ListShareInvitations: get(
      '/shareInvitations',
      {
        WorkloadNamePrefix: query,
        LensNamePrefix: query,
        ShareResourceType: query,
        ...page,
        ProfileNamePrefix: query,
        TemplateNamePrefix: query,
      },
      { ...nextPage },
    ),
    UpdateShareInvitation: patch('/shareInvitations/{ShareInvitationId}', { ShareInvitationId: label, ShareInvitationAction: string }, {}),

    // Notifications and settings
    ListNotifications: post('/notifications', { ...bodyPage }, { ...nextPage }),
    ListProfileNotifications: get('/profileNotifications/', { WorkloadId: query, ...page }, { ...nextPage }),
    GetGlobalSettings: get('/global-settings', none, {
      JiraConfiguration: {
        IntegrationStatus: string,
        IssueManagementStatus: string,
        IssueManagementType: string,
        Subdomain: string,
        JiraProjectKey: string,
        StatusMessage: string,
      },
    }),
    UpdateGlobalSettings: patch('/global-settings', { JiraConfiguration: { ...issues, IntegrationStatus: string } }, none),

    // Tags
    TagResource: post('/tags/{WorkloadTyx}', { ...taggedWorkload }, {}),
    UntagResource: del('/tags/{WorkloadTyx}', { ...taggedWorkload, TagKeys: required(query('tagKeys', [string])) }, {}),
    ListTagsForResource: get('/tags/{WorkloadTyx}', { ...taggedWorkload }, {}),
  },
);

/**
 * Says which operations can be fetched page by page and which members carry the token and the
 * limit. The values are null, so no output member is named as the list of results.
 * GetConsolidatedReport belongs here despite its name because it takes the same paging pair, and
 * ListTagsForResource is absent because it takes none. A new paged operation needs an entry here
 * as well as in the model.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    GetConsolidatedReport: null,
    ListAnswers: null,
    ListCheckDetails: null,
    ListCheckSummaries: null,
    ListLensReviewImprovements: null,
    ListLensReviews: null,
    ListLensShares: null,
    ListLenses: null,
    ListMilestones: null,
    ListNotifications: null,
    ListProfileNotifications: null,
    ListProfileShares: null,
    ListProfiles: null,
    ListReviewTemplateAnswers: null,
    ListReviewTemplates: null,
    ListShareInvitations: null,
    ListTemplateShares: null,
    ListWorkloadShares: null,
    ListWorkloads: null,
  },
);
