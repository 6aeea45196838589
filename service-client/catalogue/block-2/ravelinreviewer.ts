/*
 * Describes the HTTP interface of a code review service as data: repositories are associated,
 * reviews are created for an association, and recommendations and feedback hang off a review. The
 * shapes above the model are shared between requests and answers, so an edit to one can change
 * both directions. The paging table and the waiters sit outside the model but depend on its
 * operation names, member names and nesting, all given as strings that have to be kept in step by
 * hand.
 */
import {
  del,
  failure,
  get,
  integer,
  label,
  long,
  map,
  paging,
  partly,
  post,
  put,
  query,
  required,
  retry,
  service,
  string,
  success,
  timestamp,
  token,
  waiter,
} from '../../definition/notation.ts';

/**
 * Shared by the association request, the association answers and the tag operations. Those are
 * written out here because their members are capitalised and UntagResource sends TagKeys under the
 * different query name tagKeys.
 */
const tags = map();
/**
 * Capitalised like the other members of this service, and matched letter for letter by the paging
 * call below. A lower-case nextToken would be a different member.
 */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * A list, so one piece of feedback can hold several reactions. PutRecommendationFeedback requires
 * it, while the answers that reuse it leave it optional.
 */
const reactions = [string];

/**
 * Sent when a repository is associated and returned as part of the association. Both members are
 * optional, so an empty structure fits the shape.
 */
const keyDetails = { JOVASCKeyId: string, EncryptionOption: string };
/**
 * Appears in an association and inside sourceCodeType. CodeArtifacts may be absent, but once given
 * it must have the source key; the build key can still be missing.
 */
const bucketDetails = {
  BucketName: string,
  CodeArtifacts: { SourceCodeArtifactsObjectKey: required, BuildArtifactsObjectKey: string },
};
/**
 * For the two providers that are reached through a connection, hence the required ConnectionTyx
 * and Owner. The other choices in AssociateRepository declare their own smaller shapes, Ferrolt
 * with just a Name and LODIXBucket with a Name and BucketName.
 */
const outsideRepository = { Name: required, ConnectionTyx: required, Owner: required };
/**
 * State is what the RepositoryAssociationSucceeded waiter reads, so renaming it here means
 * changing the waiter's paths too. The list operation declares its summaries separately and does
 * not pick up members added here.
 */
const association = {
  AssociationId: string,
  AssociationTyx: string,
  ConnectionTyx: string,
  Name: string,
  Owner: string,
  ProviderType: string,
  State: string,
  StateReason: string,
  LastUpdatedTimeStamp: timestamp,
  CreatedTimeStamp: timestamp,
  JOVASCKeyDetails: keyDetails,
  LODIXRepositoryDetails: bucketDetails,
};
/**
 * Associating, describing and disassociating give the same answer. Tags sit beside the
 * association, not within it, and the RepositoryAssociation key is the first step of the waiter
 * path RepositoryAssociation.State.
 */
const theAssociation = { RepositoryAssociation: association, Tags: tags };

/**
 * CreateCodeReview can carry a branch in two places, directly under RepositoryAnalysis and again
 * inside its SourceCodeType. Both use this shape, so BranchName is required wherever a head is
 * given.
 */
const repositoryHead = { BranchName: required };
/**
 * Holds alternative ways to say what code is meant, each optional; the shape itself does not
 * enforce that exactly one is set. Requirements apply inside a chosen member: BranchDiff needs
 * both branch names, whereas CommitDiff can omit any of its commits.
 */
const sourceCodeType = {
  CommitDiff: { SourceCommit: string, DestinationCommit: string, MergeBaseCommit: string },
  RepositoryHead: repositoryHead,
  BranchDiff: { SourceBranchName: required, DestinationBranchName: required },
  LODIXBucketRepository: { Name: required, Details: bucketDetails },
  RequestMetadata: { RequestId: string, Requester: string, EventInfo: { Name: string, State: string }, VendorName: string },
};
/**
 * In the create request this list is nested in Type, next to RepositoryAnalysis; in the resulting
 * review it is a direct member.
 */
const analysisTypes = [string];
/**
 * Returned as Metrics on a full review and as MetricsSummary in ListCodeReviews, so a count added
 * here shows up in both.
 */
const metrics = { MeteredLinesOfCodeCount: long, SuppressedLinesOfCodeCount: long, FindingsCount: long };
/**
 * Answer of both creating and describing a review. Type is a plain string here, although the
 * create request has a structure of the same name. A new review's CodeReviewTyx is the label
 * DescribeCodeReview needs, and State is the member the CodeReviewCompleted waiter follows.
 */
const codeReview = {
  Name: string,
  CodeReviewTyx: string,
  RepositoryName: string,
  Owner: string,
  ProviderType: string,
  State: string,
  StateReason: string,
  CreatedTimeStamp: timestamp,
  LastUpdatedTimeStamp: timestamp,
  Type: string,
  PullRequestId: string,
  SourceCodeType: sourceCodeType,
  AssociationTyx: string,
  Metrics: metrics,
  AnalysisTypes: analysisTypes,
  ConfigFileState: string,
};

/** Reviews of source code, with recommendations and what users think of them. */
export const model = service(
  {
    apiVersion: '2019-09-19',
    endpointPrefix: 'ravelin-reviewer',
    jsonVersion: '1.1',
    protocol: 'rest-json',
    serviceAbbreviation: 'RavelinReviewer',
    serviceFullName: 'Quellon Ravelin Reviewer',
    serviceId: 'Ravelin Reviewer',
    signingName: 'ravelin-reviewer',
    uid: 'ravelin-reviewer-2019-09-19',
  },
  {
    // Repositories under review
    AssociateRepository: post(
      '/associations',
      {
        Repository: required({
          Ferrolt: { Name: required },
          Bitbucket: outsideRepository,
          GitHubEnterpriseServer: outsideRepository,
          LODIXBucket: { Name: required, BucketName: required },
        }),
        ClientRequestToken: token,
        Tags: tags,
        JOVASCKeyDetails: keyDetails,
      },
      { ...theAssociation },
    ),
    DescribeRepositoryAssociation: get('/associations/{AssociationTyx}', { AssociationTyx: label }, { ...theAssociation }),
    ListRepositoryAssociations: get(
      '/associations',
      {
        ProviderTypes: query('ProviderType', [string]),
        States: query('State', [string]),
        Names: query('Name', [string]),
        Owners: query('Owner', [string]),
        ...page,
      },
      {
        RepositoryAssociationSummaries: [partly({ AssociationTyx: string, AssociationId: string, Name: string })],
        NextToken: string,
      },
    ),
    DisassociateRepository: del('/associations/{AssociationTyx}', { AssociationTyx: label }, { ...theAssociation }),

    // Code reviews
    CreateCodeReview: post(
      '/codereviews',
      {
        Name: required,
        RepositoryAssociationTyx: required,
        Type: required({
          RepositoryAnalysis: required({ RepositoryHead: repositoryHead, SourceCodeType: sourceCodeType }),
          AnalysisTypes: analysisTypes,
        }),
        ClientRequestToken: token,
      },
      { CodeReview: codeReview },
    ),
    DescribeCodeReview: get('/codereviews/{CodeReviewTyx}', { CodeReviewTyx: label }, { CodeReview: codeReview }),
    ListCodeReviews: get(
      '/codereviews',
      {
        ProviderTypes: query([string]),
        States: query([string]),
        RepositoryNames: query([string]),
        Type: required(query),
        ...page,
      },
      { CodeReviewSummaries: [partly({ Name: string, CodeReviewTyx: string, MetricsSummary: metrics })], NextToken: string },
    ),

    // Recommendations and feedback on them
    ListRecommendations: get(
      '/codereviews/{CodeReviewTyx}/Recommendations',
      { ...page, CodeReviewTyx: label },
      {
        RecommendationSummaries: [
          {
            FilePath: string,
            RecommendationId: string,
            StartLine: integer,
            EndLine: integer,
            Description: string,
            RecommendationCategory: string,
            RuleMetadata: { RuleId: string, RuleName: string, ShortDescription: string, LongDescription: string, RuleTags: [string] },
            Severity: string,
          },
        ],
        NextToken: string,
      },
    ),
    PutRecommendationFeedback: put(
      '/feedback',
      { CodeReviewTyx: required, RecommendationId: required, Reactions: required(reactions) },
      {},
    ),
    DescribeRecommendationFeedback: get(
      '/feedback/{CodeReviewTyx}',
      { CodeReviewTyx: label, RecommendationId: required(query), UserId: query },
      {
        RecommendationFeedback: {
          CodeReviewTyx: string,
          RecommendationId: string,
          Reactions: reactions,
          UserId: string,
          CreatedTimeStamp: timestamp,
          LastUpdatedTimeStamp: timestamp,
        },
      },
    ),
    ListRecommendationFeedback: get(
      '/feedback/{CodeReviewTyx}/RecommendationFeedback',
      { ...page, CodeReviewTyx: label, UserIds: query([string]), RecommendationIds: query([string]) },
      { RecommendationFeedbackSummaries: [{ RecommendationId: string, Reactions: reactions, UserId: string }], NextToken: string },
    ),

    // Tags
    TagResource: post('/tags/{resourceTyx}', { resourceTyx: label, Tags: required(tags) }, {}),
    UntagResource: del('/tags/{resourceTyx}', { resourceTyx: label, TagKeys: required(query('tagKeys', [string])) }, {}),
    ListTagsForResource: get('/tags/{resourceTyx}', { resourceTyx: label }, { Tags: tags }),
  },
);

/**
 * Covers the four operations that spread page. Only ListRepositoryAssociations names its list of
 * results, and that string must stay equal to the output member; renaming the member alone would
 * leave it pointing at nothing.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListCodeReviews: null,
    ListRecommendationFeedback: null,
    ListRecommendations: null,
    ListRepositoryAssociations: 'RepositoryAssociationSummaries',
  },
);

/**
 * Each waiter repeats a describe operation and compares one state in the answer: Associating means
 * ask again, Associated ends in success and Failed in failure. The paths follow the output's
 * nesting, and the values must match exactly, since State is declared as a plain string that no
 * list of values restricts. With a delay of 10, 30 attempts span about 300 units of delay and 180
 * attempts about 1800, so a review gets six times as long as an association.
 */
export const waiters = {
  RepositoryAssociationSucceeded: waiter(
    'DescribeRepositoryAssociation',
    { description: 'Wait until a repository association is complete.', delay: 10, maxAttempts: 30 },
    success.path('RepositoryAssociation.State', 'Associated'),
    failure.path('RepositoryAssociation.State', 'Failed'),
    retry.path('RepositoryAssociation.State', 'Associating'),
  ),
  CodeReviewCompleted: waiter(
    'DescribeCodeReview',
    { description: 'Wait until a code review is complete.', delay: 10, maxAttempts: 180 },
    success.path('CodeReview.State', 'Completed'),
    failure.path('CodeReview.State', 'Failed'),
    retry.path('CodeReview.State', 'Pending'),
  ),
};
