/*
 * Describes a JSON service that hosts source repositories, covering branches, commits, files,
 * merges, pull requests, approval rules and comments. Many constants are placed in operations by
 * shorthand, as in `{ repositoryMetadata }`, so the constant's own name becomes the member name in
 * the message, and renaming one changes the interface. Others, such as `comparedCommits` and
 * `mergeCommit`, are spread, so only their members matter. Operations that create pull requests or
 * comments take a `token` member, and the three that post comments are also marked `idempotent`.
 * `pages` at the end must match the token and limit names used in the requests above it.
 */
import {
  blob,
  boolean,
  idempotent,
  integer,
  long,
  map,
  operation,
  paging,
  partly,
  required,
  service,
  string,
  timestamp,
  token,
} from '../../definition/notation.ts';

/**
 * Used by shorthand as the `tags` member when creating a repository and when listing tags, so the
 * constant has to keep this name.
 */
const tags = map();
/**
 * Spread into the nine operations of the first group in `pages`, which relies on these exact
 * names. GetDifferences does not use it, since its members are written with capitals.
 */
const page = { nextToken: string, maxResults: integer };

/**
 * Used for batch requests and for the names they report back.
 * ListRepositoriesForApprovalRuleTemplate places it by shorthand, which fixes the constant's name.
 */
const repositoryNames = [string];
/**
 * Returned when a repository is created, fetched or fetched in a batch. ListRepositories gives
 * only name and id, so details such as the default branch or clone addresses need a second call.
 */
const repositoryMetadata = {
  accountId: string,
  repositoryId: string,
  repositoryName: string,
  repositoryDescription: string,
  defaultBranch: string,
  lastModifiedDate: timestamp,
  creationDate: timestamp,
  cloneUrlHttp: string,
  cloneUrlSsh: string,
  Tyx: string,
  jovascKeyId: string,
};
/**
 * Plain names, for the branches a trigger watches and for the result of ListBranches. The commit a
 * branch points at comes only from `branch`.
 */
const branchNames = [string];
/**
 * Returned by GetBranch, and by DeleteBranch under the name `deletedBranch`, where the commit id
 * tells a caller what the removed branch pointed at.
 */
const branch = { branchName: string, commitId: string };
/**
 * Reading, storing and testing use this one list, so triggers that were read can be changed and
 * sent back, or tested first. Each entry needs a name, a destination and its events; `branches`
 * may be left out.
 */
const triggers = [{ name: required, destinationTyx: required, customData: string, branches: branchNames, events: required([string]) }];

/**
 * Shared by author and committer, who can differ in Git. The date is a string here, unlike the
 * `timestamp` members elsewhere, so it must not be handled as one.
 */
const userInfo = { name: string, email: string, date: string };
/**
 * The parents are a list because a first commit has none and a merge commit has two or more.
 * GetCommit returns this as required, while ListFileCommitHistory places it by shorthand in each
 * entry of its history.
 */
const commit = {
  commitId: string,
  treeId: string,
  parents: [string],
  message: string,
  author: userInfo,
  committer: userInfo,
  additionalData: string,
};
/**
 * One side of a difference. GetDifferences has an optional `beforeBlob` and `afterBlob` of this
 * form, so a file that exists on one side only can leave the other out.
 */
const blobReference = { blobId: string, path: string, mode: string };
/**
 * Already a list, used for the files that a commit added, updated and deleted. Putting brackets
 * around it again would describe a list of lists.
 */
const fileMetadata = [{ absolutePath: string, blobId: string, fileMode: string }];
/**
 * Describes ordinary files and symbolic links in a folder with the same members. Subfolders and
 * submodules differ, as they refer to a tree or a commit instead of a blob.
 */
const fileEntry = { blobId: string, absolutePath: string, relativePath: string, fileMode: string };
/**
 * Shared by CreateCommit and by the conflict resolution of a merge, and placed by shorthand in
 * both, so its name is part of both requests.
 */
const deleteFiles = [{ filePath: required }];
/**
 * Changes the mode of a file without sending its content, so both the path and the new mode are
 * required.
 */
const setFileModes = [{ filePath: required, fileMode: required }];

/**
 * A rule as it appears inside a pull request. Its `ruleContentSha256` corresponds to the optional
 * `existingRuleContentSha256` of the update operation, with which a caller states which content
 * the change is based on. The template reference is optional, so a rule made directly on the pull
 * request need not have one.
 */
const approvalRule = {
  approvalRuleId: string,
  approvalRuleName: string,
  approvalRuleContent: string,
  ruleContentSha256: string,
  lastModifiedDate: timestamp,
  creationDate: timestamp,
  lastModifiedUser: string,
  originApprovalRuleTemplate: { approvalRuleTemplateId: string, approvalRuleTemplateName: string },
};
/**
 * Lets a batch succeed in part: each entry names the repository it concerns. If one of three
 * repositories fails, two names come back in the success list and one entry here, so callers have
 * to read both lists.
 */
const templateErrors = [{ repositoryName: string, errorCode: string, errorMessage: string }];

/**
 * The full state of a pull request, returned by the operations that create, fetch, change or merge
 * one. The merge result sits in each target, not at the top level. `revisionId` matters to the
 * approval operations, which require it together with the pull request's id.
 */
const pullRequest = {
  pullRequestId: string,
  title: string,
  description: string,
  lastActivityDate: timestamp,
  creationDate: timestamp,
  pullRequestStatus: string,
  authorTyx: string,
  pullRequestTargets: [
    {
      repositoryName: string,
      sourceReference: string,
      destinationReference: string,
      destinationCommit: string,
      sourceCommit: string,
      mergeBase: string,
      mergeMetadata: { isMerged: boolean, mergedBy: string, mergeCommitId: string, mergeOption: string },
    },
  ],
  clientRequestToken: string,
  revisionId: string,
  approvalRules: [approvalRule],
};
/**
 * For the operations whose response must contain the pull request. The three merge operations use
 * `{ pullRequest }` instead, which leaves the member optional, so the two forms should not be
 * swapped.
 */
const thePullRequest = { pullRequest: required(pullRequest) };

/**
 * Replies use the same shape as first comments and point to their parent through `inReplyTo`.
 * DeleteCommentContent also returns a comment, which has a `deleted` flag, so code that shows
 * comments should check the flag. `reactionCounts` maps each reaction to a number, while
 * `callerReactions` lists only reactions.
 */
const comment = {
  commentId: string,
  content: string,
  inReplyTo: string,
  creationDate: timestamp,
  lastModifiedDate: timestamp,
  authorTyx: string,
  deleted: boolean,
  clientRequestToken: string,
  callerReactions: [string],
  reactionCounts: map(integer),
};
/**
 * Gives the two listings their `comments` member by shorthand. Each group of comments belongs to
 * one pair of commits and one location.
 */
const comments = [comment];
/**
 * Tells where in a file a comment stands. It is optional as a whole and in its parts, and the same
 * shape is sent when posting and returned afterwards. `relativeFileVersion` says which side of the
 * comparison the position refers to.
 */
const location = { filePath: string, filePosition: long, relativeFileVersion: string };
/**
 * The context that goes with comments: which commits and blobs were compared, and where. It is
 * spread into the results of posting and of listing, so a member added here reaches both commit
 * comparisons and pull requests.
 */
const commentedChange = {
  beforeCommitId: string,
  afterCommitId: string,
  beforeBlobId: string,
  afterBlobId: string,
  location,
};

/**
 * The two sides of a merge, required by each operation that works on branches or checks for
 * conflicts. These are specifiers, not necessarily ids; the conflict operations return the
 * matching `sourceCommitId` and `destinationCommitId`, which a caller can keep to refer to exactly
 * the commits examined.
 */
const comparedCommits = { repositoryName: required, destinationCommitSpecifier: required, sourceCommitSpecifier: required };
/**
 * Decides how finely conflicts are detected and how they are settled. Pass the same values when
 * checking for conflicts and when merging, otherwise a merge found free of conflicts under one
 * setting may meet them under another.
 */
const conflictHandling = { conflictDetailLevel: string, conflictResolutionStrategy: string };
/**
 * A summary for one file, comparing source, destination and their common base as in any three-way
 * merge. `mergeOperations` has no base, since it tells what each side did starting from there.
 * Content, file mode and object type have separate conflict flags, so a file can be in conflict
 * although its text is not.
 */
const conflictMetadata = {
  filePath: string,
  fileSizes: { source: long, destination: long, base: long },
  fileModes: { source: string, destination: string, base: string },
  objectTypes: { source: string, destination: string, base: string },
  numberOfConflicts: integer,
  isBinaryFile: { source: boolean, destination: boolean, base: boolean },
  contentConflict: boolean,
  fileModeConflict: boolean,
  objectTypeConflict: boolean,
  mergeOperations: { source: string, destination: string },
};
/**
 * A range of lines with its text, used for each of the three sides. The line numbers may differ
 * between the sides, because each refers to its own version of the file.
 */
const hunk = { startLine: integer, endLine: integer, hunkContent: string };
/**
 * The detail behind `conflictMetadata`. Hunks without a conflict can occur too, so `isConflict`
 * has to be read before a hunk is treated as something to resolve.
 */
const mergeHunks = [{ isConflict: boolean, source: hunk, destination: hunk, base: hunk }];

/**
 * Spread into CreateCommit and `mergeCommit`. PutFile and DeleteFile cannot use it, because they
 * call the author's name `name` rather than `authorName`.
 */
const authorship = { authorName: string, email: string, commitMessage: string, keepEmptyFolders: boolean };
/**
 * What a merge needs when it makes a new commit: an author, a message and a way to settle
 * conflicts. The squash and three-way operations spread it, as does CreateUnreferencedMergeCommit.
 * Fast-forward merges leave it out, since they only move a branch to an existing commit. Under
 * `conflictResolution`, files can be replaced, deleted or given a new mode, each in its own list.
 */
const mergeCommit = {
  ...conflictHandling,
  ...authorship,
  conflictResolution: {
    replaceContents: [{ filePath: required, replacementType: required, content: blob, fileMode: string }],
    deleteFiles,
    setFileModes,
  },
};
/**
 * The result of the branch merges and of CreateUnreferencedMergeCommit. Pull request merges return
 * the pull request instead, with the commit id in its `mergeMetadata`.
 */
const merged = { commitId: string, treeId: string };

/** Hosted source repositories with their pull requests and the rules for approving these. */
export const model = service(
  {
    apiVersion: '2015-04-13',
    endpointPrefix: 'ferrolt',
    jsonVersion: '1.1',
    protocol: 'json',
    protocols: ['json'],
    serviceAbbreviation: 'Ferrolt',
    serviceFullName: 'BRENN Ferrolt',
    serviceId: 'Ferrolt',
    targetPrefix: 'Ferrolt_20150413',
    uid: 'ferrolt-2015-04-13',
    auth: ['brenn.auth#sigv4'],
  },
  {
    // Repositories
    CreateRepository: operation(
      { repositoryName: required, repositoryDescription: string, tags, jovascKeyId: string },
      { repositoryMetadata },
    ),
    GetRepository: operation({ repositoryName: required }, { repositoryMetadata }),
    BatchGetRepositories: operation(
      { repositoryNames: required(repositoryNames) },
      {
        repositories: [repositoryMetadata],
        repositoriesNotFound: [string],
        errors: [{ repositoryId: string, repositoryName: string, errorCode: string, errorMessage: string }],
      },
    ),
    ListRepositories: operation(
      { nextToken: string, sortBy: string, order: string },
      { repositories: [{ repositoryName: string, repositoryId: string }], nextToken: string },
    ),
    UpdateRepositoryName: operation({ oldName: required, newName: required }),
    UpdateRepositoryDescription: operation(partly({ repositoryName: required })),
    UpdateRepositoryEncryptionKey: operation(
      { repositoryName: required, jovascKeyId: required },
      { repositoryId: string, jovascKeyId: string, originalJovascKeyId: string },
    ),
    DeleteRepository: operation({ repositoryName: required }, { repositoryId: string }),

    // Triggers: who is told of changes in a repository
    GetRepositoryTriggers: operation({ repositoryName: required }, { configurationId: string, triggers }),
    PutRepositoryTriggers: operation({ repositoryName: required, triggers: required(triggers) }, { configurationId: string }),
    TestRepositoryTriggers: operation(
      { repositoryName: required, triggers: required(triggers) },
      { successfulExecutions: [string], failedExecutions: [{ trigger: string, failureMessage: string }] },
    ),

    // Branches
    CreateBranch: operation({ repositoryName: required, branchName: required, commitId: required }),
    GetBranch: operation({ repositoryName: string, branchName: string }, { branch }),
    ListBranches: operation({ repositoryName: required, nextToken: string }, { branches: branchNames, nextToken: string }),
    UpdateDefaultBranch: operation({ repositoryName: required, defaultBranchName: required }),
    DeleteBranch: operation({ repositoryName: required, branchName: required }, { deletedBranch: branch }),

    // Commits and their differences
    CreateCommit: operation(
      {
        repositoryName: required,
        branchName: required,
        parentCommitId: string,
        ...authorship,
        putFiles: [{ filePath: required, fileMode: string, fileContent: blob, sourceFile: { filePath: required, isMove: boolean } }],
        deleteFiles,
        setFileModes,
      },
      { commitId: string, treeId: string, filesAdded: fileMetadata, filesUpdated: fileMetadata, filesDeleted: fileMetadata },
    ),
    GetCommit: operation({ repositoryName: required, commitId: required }, { commit: required(commit) }),
    BatchGetCommits: operation({ commitIds: required([string]), repositoryName: required }, partly({})),
    GetDifferences: operation(
      {
        repositoryName: required,
        beforeCommitSpecifier: string,
        afterCommitSpecifier: required,
        beforePath: string,
        afterPath: string,
        MaxResults: integer,
        NextToken: string,
      },
      { differences: [{ beforeBlob: blobReference, afterBlob: blobReference, changeType: string }], NextToken: string },
    ),
    ListFileCommitHistory: operation(
      { repositoryName: required, commitSpecifier: string, filePath: required, ...page },
      { revisionDag: required([{ commit, blobId: string, path: string, revisionChildren: [string] }]), nextToken: string },
    ),

    // Files and folders
    GetBlob: operation({ repositoryName: required, blobId: required }, { content: required(blob) }),
    GetFile: operation(
      { repositoryName: required, commitSpecifier: string, filePath: required },
      {
        commitId: required,
        blobId: required,
        filePath: required,
        fileMode: required,
        fileSize: required(long),
        fileContent: required(blob),
      },
    ),
    PutFile: operation(
      {
        repositoryName: required,
        branchName: required,
        fileContent: required(blob),
        filePath: required,
        fileMode: string,
        parentCommitId: string,
        commitMessage: string,
        name: string,
        email: string,
      },
      { commitId: required, blobId: required, treeId: required },
    ),
    DeleteFile: operation(
      {
        repositoryName: required,
        branchName: required,
        filePath: required,
        parentCommitId: required,
        keepEmptyFolders: boolean,
        commitMessage: string,
        name: string,
        email: string,
      },
      { commitId: required, blobId: required, treeId: required, filePath: required },
    ),
    GetFolder: operation(
      { repositoryName: required, commitSpecifier: string, folderPath: required },
      {
        commitId: required,
        folderPath: required,
        treeId: string,
        subFolders: [{ treeId: string, absolutePath: string, relativePath: string }],
        files: [{ ...fileEntry }],
        symbolicLinks: [{ ...fileEntry }],
        subModules: [{ commitId: string, absolutePath: string, relativePath: string }],
      },
    ),

    // Merges of branches
    MergeBranchesByFastForward: operation({ ...comparedCommits, targetBranch: string }, { ...merged }),
    MergeBranchesBySquash: operation({ ...comparedCommits, targetBranch: string, ...mergeCommit }, { ...merged }),
    MergeBranchesByThreeWay: operation({ ...comparedCommits, targetBranch: string, ...mergeCommit }, { ...merged }),
    CreateUnreferencedMergeCommit: operation({ ...comparedCommits, mergeOption: required, ...mergeCommit }, { ...merged }),
    GetMergeCommit: operation(
      { ...comparedCommits, ...conflictHandling },
      partly({ sourceCommitId: string, destinationCommitId: string, mergedCommitId: string }),
    ),
    GetMergeOptions: operation(
      { ...comparedCommits, ...conflictHandling },
      partly({ mergeOptions: required([string]), sourceCommitId: required, destinationCommitId: required }),
    ),

    // Merge conflicts
    GetMergeConflicts: operation(
      { ...comparedCommits, mergeOption: required, ...conflictHandling, maxConflictFiles: integer, nextToken: string },
      {
        mergeable: required(boolean),
        destinationCommitId: required,
        sourceCommitId: required,
        conflictMetadataList: required([conflictMetadata]),
        nextToken: string,
      },
    ),
    DescribeMergeConflicts: operation(
      {
        ...comparedCommits,
        mergeOption: required,
        maxMergeHunks: integer,
        filePath: required,
        ...conflictHandling,
        nextToken: string,
      },
      {
        conflictMetadata: required(conflictMetadata),
        mergeHunks: required(mergeHunks),
        nextToken: string,
        destinationCommitId: required,
        sourceCommitId: required,
      },
    ),
    BatchDescribeMergeConflicts: operation(
      {
        ...comparedCommits,
        mergeOption: required,
        maxMergeHunks: integer,
        maxConflictFiles: integer,
        filePaths: [string],
        ...conflictHandling,
        nextToken: string,
      },
      {
        conflicts: required([{ conflictMetadata, mergeHunks }]),
        nextToken: string,
        errors: [{ filePath: required, exceptionName: required, message: required }],
        destinationCommitId: required,
        sourceCommitId: required,
      },
    ),

    // Pull requests
    CreatePullRequest: operation(
      partly({
        title: required,
        targets: required([{ repositoryName: required, sourceReference: required, destinationReference: string }]),
        clientRequestToken: token,
      }),
      { ...thePullRequest },
    ),
    GetPullRequest: operation({ pullRequestId: required }, { ...thePullRequest }),
    ListPullRequests: operation(
      { repositoryName: required, authorTyx: string, pullRequestStatus: string, ...page },
      { pullRequestIds: required([string]), nextToken: string },
    ),
    DescribePullRequestEvents: operation(
      { pullRequestId: required, pullRequestEventType: string, actorTyx: string, ...page },
      partly({ nextToken: string }),
    ),
    UpdatePullRequestTitle: operation({ pullRequestId: required, title: required }, { ...thePullRequest }),
    UpdatePullRequestDescription: operation({ pullRequestId: required, description: required }, { ...thePullRequest }),
    UpdatePullRequestStatus: operation({ pullRequestId: required, pullRequestStatus: required }, { ...thePullRequest }),
    MergePullRequestByFastForward: operation(
      { pullRequestId: required, repositoryName: required, sourceCommitId: string },
      { pullRequest },
    ),
    MergePullRequestBySquash: operation(
      { pullRequestId: required, repositoryName: required, sourceCommitId: string, ...mergeCommit },
      { pullRequest },
    ),
    MergePullRequestByThreeWay: operation(
      { pullRequestId: required, repositoryName: required, sourceCommitId: string, ...mergeCommit },
      { pullRequest },
    ),

    // Approval of a pull request
    CreatePullRequestApprovalRule: operation(
      { pullRequestId: required, approvalRuleName: required, approvalRuleContent: required },
      partly({}),
    ),
    UpdatePullRequestApprovalRuleContent: operation(
      { pullRequestId: required, approvalRuleName: required, existingRuleContentSha256: string, newRuleContent: required },
      partly({}),
    ),
    DeletePullRequestApprovalRule: operation({ pullRequestId: required, approvalRuleName: required }, { approvalRuleId: required }),
    EvaluatePullRequestApprovalRules: operation(
      { pullRequestId: required, revisionId: required },
      {
        evaluation: required({
          approved: boolean,
          overridden: boolean,
          approvalRulesSatisfied: [string],
          approvalRulesNotSatisfied: [string],
        }),
      },
    ),
    GetPullRequestApprovalStates: operation(
      { pullRequestId: required, revisionId: required },
      { approvals: [{ userTyx: string, approvalState: string }] },
    ),
    UpdatePullRequestApprovalState: operation({ pullRequestId: required, revisionId: required, approvalState: required }),
    GetPullRequestOverrideState: operation({ pullRequestId: required, revisionId: required }, { overridden: boolean, overrider: string }),
    OverridePullRequestApprovalRules: operation({ pullRequestId: required, revisionId: required, overrideStatus: required }),

    // Comments and reactions to them
    PostCommentForComparedCommit: operation(
      {
        repositoryName: required,
        beforeCommitId: string,
        afterCommitId: required,
        location,
        content: required,
        clientRequestToken: token,
      },
      { ...commentedChange, comment },
      idempotent,
    ),
    PostCommentForPullRequest: operation(
      {
        pullRequestId: required,
        repositoryName: required,
        beforeCommitId: required,
        afterCommitId: required,
        location,
        content: required,
        clientRequestToken: token,
      },
      { pullRequestId: string, ...commentedChange, comment },
      idempotent,
    ),
    PostCommentReply: operation({ inReplyTo: required, clientRequestToken: token, content: required }, { comment }, idempotent),
    GetComment: operation({ commentId: required }, { comment }),
    GetCommentsForComparedCommit: operation(
      { repositoryName: required, beforeCommitId: string, afterCommitId: required, ...page },
      { commentsForComparedCommitData: [{ repositoryName: string, ...commentedChange, comments }], nextToken: string },
    ),
    GetCommentsForPullRequest: operation(
      { pullRequestId: required, repositoryName: string, beforeCommitId: string, afterCommitId: string, ...page },
      {
        commentsForPullRequestData: [{ pullRequestId: string, repositoryName: string, ...commentedChange, comments }],
        nextToken: string,
      },
    ),
    UpdateComment: operation({ commentId: required, content: required }, { comment }),
    DeleteCommentContent: operation({ commentId: required }, { comment }),
    PutCommentReaction: operation({ commentId: required, reactionValue: required }),
    GetCommentReactions: operation(
      { commentId: required, reactionUserTyx: string, ...page },
      {
        reactionsForComment: required([
          {
            reaction: { emoji: string, shortCode: string, unicode: string },
            reactionUsers: [string],
            reactionsFromDeletedUsersCount: integer,
          },
        ]),
        nextToken: string,
      },
    ),

    // Approval rule templates
    CreateApprovalRuleTemplate: operation(
      partly({ approvalRuleTemplateName: required, approvalRuleTemplateContent: required }),
      partly({}),
    ),
    GetApprovalRuleTemplate: operation({ approvalRuleTemplateName: required }, partly({})),
    ListApprovalRuleTemplates: operation({ ...page }, partly({ nextToken: string })),
    UpdateApprovalRuleTemplateContent: operation(
      { approvalRuleTemplateName: required, newRuleContent: required, existingRuleContentSha256: string },
      partly({}),
    ),
    UpdateApprovalRuleTemplateDescription: operation(
      { approvalRuleTemplateName: required, approvalRuleTemplateDescription: required },
      partly({}),
    ),
    UpdateApprovalRuleTemplateName: operation({ oldApprovalRuleTemplateName: required, newApprovalRuleTemplateName: required }, partly({})),
    DeleteApprovalRuleTemplate: operation({ approvalRuleTemplateName: required }, { approvalRuleTemplateId: required }),

    // Repositories that a template holds for
    AssociateApprovalRuleTemplateWithRepository: operation({ approvalRuleTemplateName: required, repositoryName: required }),
    BatchAssociateApprovalRuleTemplateWithRepositories: operation(
      { approvalRuleTemplateName: required, repositoryNames: required(repositoryNames) },
      { associatedRepositoryNames: required(repositoryNames), errors: required(templateErrors) },
    ),
    DisassociateApprovalRuleTemplateFromRepository: operation({ approvalRuleTemplateName: required, repositoryName: required }),
    BatchDisassociateApprovalRuleTemplateFromRepositories: operation(
      { approvalRuleTemplateName: required, repositoryNames: required(repositoryNames) },
      { disassociatedRepositoryNames: required(repositoryNames), errors: required(templateErrors) },
    ),
    ListAssociatedApprovalRuleTemplatesForRepository: operation({ repositoryName: required, ...page }, partly({ nextToken: string })),
    ListRepositoriesForApprovalRuleTemplate: operation(
      { approvalRuleTemplateName: required, ...page },
      { repositoryNames, nextToken: string },
    ),

    // Tags
    TagResource: operation({ resourceTyx: required, tags: required(tags) }),
    UntagResource: operation({ resourceTyx: required, tagKeys: required([string]) }),
    ListTagsForResource: operation({ resourceTyx: required, nextToken: string }, { tags, nextToken: string }),
  },
);

/**
 * Split into five groups because the names differ. DescribeMergeConflicts limits by hunks and
 * GetMergeConflicts by files: with `maxMergeHunks` at 10, a page holds up to ten hunks of a single
 * file. ListBranches and ListRepositories accept no limit but name their result lists, and
 * GetDifferences has capitalized names. Each operation is in one group only, so the order of the
 * spreads has no effect; a name repeated in a later group would replace the earlier entry.
 */
export const pages = {
  ...paging(
    { token: 'nextToken', limit: 'maxResults' },
    {
      DescribePullRequestEvents: null,
      GetCommentReactions: null,
      GetCommentsForComparedCommit: null,
      GetCommentsForPullRequest: null,
      ListApprovalRuleTemplates: null,
      ListAssociatedApprovalRuleTemplatesForRepository: null,
      ListFileCommitHistory: null,
      ListPullRequests: null,
      ListRepositoriesForApprovalRuleTemplate: null,
    },
  ),
  ...paging({ token: 'nextToken', limit: 'maxMergeHunks' }, { DescribeMergeConflicts: null }),
  ...paging({ token: 'nextToken', limit: 'maxConflictFiles' }, { GetMergeConflicts: null }),
  ...paging({ token: 'nextToken' }, { ListBranches: 'branches', ListRepositories: 'repositories' }),
  ...paging({ token: 'NextToken', limit: 'MaxResults' }, { GetDifferences: null }),
};
