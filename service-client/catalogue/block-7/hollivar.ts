/*
 * Describes a document sharing service over HTTP as data: its operations give a method, a path and
 * an input, and where needed an output and options such as the status. Markers on the input
 * members say where a value travels: label fills a placeholder in the path, query goes to the
 * query string, header to a header, and unmarked members belong to the body. Shapes for users,
 * folders, documents and comments are built first, from the inside out, and then reused in the
 * answers. The closing table tells which answer members hold the items of a paged list.
 */
import {
  boolean,
  del,
  deprecated,
  get,
  header,
  integer,
  label,
  long,
  lowerFirst,
  map,
  none,
  paging,
  partly,
  patch,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

/**
 * Both sign-in fragments below wrap this one shape, so the optional and the required header cannot
 * differ in how the token is treated.
 */
const authenticationToken = secret(string);
/**
 * The kinds of private values each have a constant of their own, though they are built the same
 * way, so one kind can change without touching the rest.
 */
const userName = secret(string);
const emailAddress = secret(string);
/**
 * Serves for GivenName and Surname alike, in stored users as well as in the requests that create
 * or update them.
 */
const personalName = secret(string);
/**
 * Covers text in both directions: the EmailMessage sent along when permissions are added, and the
 * StatusMessage returned for a share.
 */
const messageText = secret(string);
const commentText = secret(string);
/**
 * Names of documents and folders are secret wherever they occur here, including the components of
 * a path and the original name in an activity. Group names are plain strings.
 */
const resourceName = secret(string);
/**
 * As the argument of map in Thumbnail and Source this applies to the values. UploadUrl in the
 * answer to an upload request is covered too.
 */
const url = secret(string);
/**
 * The same shape travels in two ways: DescribeUsers and DescribeGroups wrap it in query, while
 * SearchResources is a POST and carries it in the body as QueryText.
 */
const searchQuery = secret(string);

/**
 * The member is called AuthenticationToken, but the header is called Authentication. The token is
 * optional here. The three operations on notification subscriptions carry no token member at all.
 */
const signedIn = { AuthenticationToken: header('Authentication', authenticationToken) };
/**
 * For DescribeRootFolders and GetCurrentUser, whose paths begin with /api/v1/me. No user id
 * appears in such a path, so the token is the only input that tells whose data is wanted.
 */
const mustBeSignedIn = { AuthenticationToken: required(header('Authentication', authenticationToken)) };
/**
 * Passed as the fourth argument, after the output none, to replace the 200 in the service
 * settings. Operations that create something mostly pass 201 in the same position. DeleteLabels
 * and DeleteCustomMetadata answer with an empty structure and keep the 200.
 */
const noContent = { status: 204 };
/**
 * For requests that carry the paging members in the query string. The service settings apply
 * lowerFirst to those names, so Limit becomes limit and Marker becomes marker. SearchResources has
 * members of the same names but sends them in its body, so it declares them itself as a plain
 * integer and string.
 */
const page = { Limit: query(integer), Marker: query };

/**
 * The same rule is accepted when a user is created or updated and returned inside Storage, next to
 * the number of bytes in use.
 */
const storageRule = { StorageAllocatedInBytes: long, StorageType: string };
/**
 * The full record, also embedded as Contributor in both comment shapes. A member added here
 * therefore shows up in comments and search results as well as in the user operations.
 */
const user = {
  Id: string,
  Username: userName,
  EmailAddress: emailAddress,
  GivenName: personalName,
  Surname: personalName,
  OrganizationId: string,
  RootFolderId: string,
  RecycleBinFolderId: string,
  Status: string,
  Type: string,
  CreatedTimestamp: timestamp,
  ModifiedTimestamp: timestamp,
  TimeZoneId: string,
  Locale: string,
  Storage: { StorageUtilizedInBytes: long, StorageRule: storageRule },
};
/**
 * Five of the members of the full user, for places where a person is only referred to: the
 * initiator and participants of an activity, and the owner of its resource.
 */
const userMetadata = { Id: string, Username: userName, GivenName: personalName, Surname: personalName, EmailAddress: emailAddress };
/**
 * The common answer of the operations that create, read, update or activate a user. DeactivateUser
 * and DeleteUser return nothing.
 */
const theUser = { User: user };
/**
 * Already a list, so it is used without further brackets, both for DescribeGroups and for the
 * groups that took part in an activity.
 */
const groups = [{ Id: string, Name: string }];

/**
 * CreateLabels sends this list in the body, whereas DeleteLabels wraps it in query, because there
 * the labels to remove go into the query string.
 */
const labels = [string];
/**
 * Reading returns this beside Metadata, not inside it, and the requests have to ask for it with
 * IncludeCustomMetadata. CreateCustomMetadata requires it. The requests that write or delete it
 * name the version with query, since their path has a placeholder for ResourceId only; the
 * explicit versionid in the first differs from the versionId that lowerFirst would give.
 */
const customMetadata = map();

/**
 * A folder has its Name and Signature directly on it, unlike a document, which keeps them in its
 * latest version.
 */
const folder = {
  Id: string,
  Name: resourceName,
  CreatorId: string,
  ParentFolderId: string,
  CreatedTimestamp: timestamp,
  ModifiedTimestamp: timestamp,
  ResourceState: string,
  Signature: string,
  Labels: labels,
  Size: long,
  LatestVersionSize: long,
};
const folders = [folder];

/**
 * Two pairs of times stand side by side. ContentCreatedTimestamp and ContentModifiedTimestamp are
 * also members of InitiateDocumentVersionUpload, so the caller can supply them; the pair without
 * Content is absent from that request. Has to be declared before document, which reads it while
 * the module loads.
 */
const documentVersion = {
  Id: string,
  Name: resourceName,
  ContentType: string,
  Size: long,
  Signature: string,
  Status: string,
  CreatedTimestamp: timestamp,
  ModifiedTimestamp: timestamp,
  ContentCreatedTimestamp: timestamp,
  ContentModifiedTimestamp: timestamp,
  CreatorId: string,
  Thumbnail: map(url),
  Source: map(url),
};
/**
 * Has no name, size or content type of its own: these are found in LatestVersionMetadata. To show
 * a document's name, read LatestVersionMetadata.Name.
 */
const document = {
  Id: string,
  CreatorId: string,
  ParentFolderId: string,
  CreatedTimestamp: timestamp,
  ModifiedTimestamp: timestamp,
  LatestVersionMetadata: documentVersion,
  ResourceState: string,
  Labels: labels,
};
const documents = [document];
/**
 * Fills both placeholders of a version path. With DocumentId d1 and VersionId v2,
 * /api/v1/documents/{DocumentId}/versions/{VersionId} becomes /api/v1/documents/d1/versions/v2.
 * Any path used with this fragment has to contain both names, spelled exactly so.
 */
const versionId = { DocumentId: label, VersionId: label };

/**
 * Documents and folders share this answer. The two operations that return it accept page members,
 * but the answer has no Marker, and they have no entry in the paging table.
 */
const path = { Components: [{ Id: string, Name: resourceName }] };

/**
 * CommentId is the only member sure to be there, so ParentId, ThreadId and even the text have to
 * be treated as possibly missing.
 */
const comment = {
  CommentId: required,
  ParentId: string,
  ThreadId: string,
  Text: commentText,
  Contributor: user,
  CreatedTimestamp: timestamp,
  Status: string,
  Visibility: string,
  RecipientId: string,
};
/**
 * The form used in search results and activities. It leaves out the text, calls the status
 * CommentStatus instead of Status, and adds ContributorId beside the whole contributor.
 */
const commentMetadata = {
  CommentId: string,
  Contributor: user,
  CreatedTimestamp: timestamp,
  CommentStatus: string,
  RecipientId: string,
  ContributorId: string,
};

/**
 * The answer spells EndPoint with a capital P, while CreateNotificationSubscription takes
 * Endpoint. Code that copies one to the other has to translate the name.
 */
const subscription = { SubscriptionId: string, EndPoint: string, Protocol: string };

/**
 * Describes both the resource an activity concerns and its original parent, so one reader can
 * handle the two.
 */
const activityResource = {
  Type: string,
  Name: resourceName,
  OriginalName: resourceName,
  Id: string,
  VersionId: string,
  Owner: userMetadata,
  ParentId: string,
};
/**
 * Shared by the creation and modification filters of a search. SizeRange has the same two member
 * names but holds long values, so it is written out separately.
 */
const dateRange = { StartValue: timestamp, EndValue: timestamp };

/** Documents and folders that people share, with their versions, comments and permissions. */
export const model = service(
  {
    apiVersion: '2016-05-01',
    endpointPrefix: 'hollivar',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Hollivar',
    serviceFullName: 'Quellon Hollivar',
    uid: 'hollivar-2016-05-01',
    status: 200,
    wire: { querystring: lowerFirst },
  },
  {
    // Documents
    GetDocument: get(
      '/api/v1/documents/{DocumentId}',
      { ...signedIn, DocumentId: label, IncludeCustomMetadata: query(boolean) },
      { Metadata: document, CustomMetadata: customMetadata },
    ),
    GetDocumentPath: get('/api/v1/documents/{DocumentId}/path', { ...signedIn, DocumentId: label, ...page, Fields: query }, { Path: path }),
    UpdateDocument: patch('/api/v1/documents/{DocumentId}', partly({ ...signedIn, DocumentId: label, Name: resourceName })),
    DeleteDocument: del('/api/v1/documents/{DocumentId}', { ...signedIn, DocumentId: label }, none, noContent),

    // Their versions
    InitiateDocumentVersionUpload: post(
      '/api/v1/documents',
      {
        ...signedIn,
        Id: string,
        Name: resourceName,
        ContentCreatedTimestamp: timestamp,
        ContentModifiedTimestamp: timestamp,
        ContentType: string,
        DocumentSizeInBytes: long,
        ParentFolderId: string,
      },
      { Metadata: document, UploadMetadata: { UploadUrl: url, SignedHeaders: map() } },
      { status: 201 },
    ),
    AbortDocumentVersionUpload: del('/api/v1/documents/{DocumentId}/versions/{VersionId}', { ...signedIn, ...versionId }, none, noContent),
    GetDocumentVersion: get(
      '/api/v1/documents/{DocumentId}/versions/{VersionId}',
      { ...signedIn, ...versionId, Fields: query, IncludeCustomMetadata: query(boolean) },
      partly({ CustomMetadata: customMetadata }),
    ),
    DescribeDocumentVersions: get(
      '/api/v1/documents/{DocumentId}/versions',
      { ...signedIn, DocumentId: label, ...page, Include: query, Fields: query },
      { DocumentVersions: [documentVersion], Marker: string },
    ),
    UpdateDocumentVersion: patch('/api/v1/documents/{DocumentId}/versions/{VersionId}', {
      ...signedIn,
      ...versionId,
      VersionStatus: string,
    }),
    DeleteDocumentVersion: del(
      '/api/v1/documentVersions/{DocumentId}/versions/{VersionId}',
      { ...signedIn, ...versionId, DeletePriorVersions: required(query(boolean)) },
      none,
      noContent,
    ),
    RestoreDocumentVersions: post('/api/v1/documentVersions/restore/{DocumentId}', { ...signedIn, DocumentId: label }, none, noContent),

    // Folders
    CreateFolder: post('/api/v1/folders', partly({ ...signedIn, Name: resourceName }), { Metadata: folder }, { status: 201 }),
    GetFolder: get(
      '/api/v1/folders/{FolderId}',
      { ...signedIn, FolderId: label, IncludeCustomMetadata: query(boolean) },
      { Metadata: folder, CustomMetadata: customMetadata },
    ),
    GetFolderPath: get('/api/v1/folders/{FolderId}/path', { ...signedIn, FolderId: label, ...page, Fields: query }, { Path: path }),
    DescribeFolderContents: get(
      '/api/v1/folders/{FolderId}/contents',
      { ...signedIn, FolderId: label, Sort: query, Order: query, ...page, Type: query, Include: query },
      { Folders: folders, Documents: documents, Marker: string },
    ),
    DescribeRootFolders: get('/api/v1/me/root', { ...mustBeSignedIn, ...page }, { Folders: folders, Marker: string }),
    UpdateFolder: patch('/api/v1/folders/{FolderId}', partly({ ...signedIn, FolderId: label, Name: resourceName })),
    DeleteFolder: del('/api/v1/folders/{FolderId}', { ...signedIn, FolderId: label }, none, noContent),
    DeleteFolderContents: del('/api/v1/folders/{FolderId}/contents', { ...signedIn, FolderId: label }, none, noContent),

    // Comments
    CreateComment: post(
      '/api/v1/documents/{DocumentId}/versions/{VersionId}/comment',
      partly({ ...signedIn, ...versionId, Text: commentText }),
      partly({}),
      { status: 201 },
    ),
    DescribeComments: get(
      '/api/v1/documents/{DocumentId}/versions/{VersionId}/comments',
      { ...signedIn, ...versionId, ...page },
      { Comments: [comment], Marker: string },
    ),
    DeleteComment: del(
      '/api/v1/documents/{DocumentId}/versions/{VersionId}/comment/{CommentId}',
      { ...signedIn, ...versionId, CommentId: label },
      none,
      noContent,
    ),

    // Labels and custom metadata
    CreateLabels: put('/api/v1/resources/{ResourceId}/labels', partly({ ...signedIn, ResourceId: label, Labels: labels }), {}),
    DeleteLabels: del(
      '/api/v1/resources/{ResourceId}/labels',
      { ...signedIn, ResourceId: label, Labels: query(labels), DeleteAll: query(boolean) },
      {},
    ),
    CreateCustomMetadata: put(
      '/api/v1/resources/{ResourceId}/customMetadata',
      { ...signedIn, ResourceId: label, VersionId: query('versionid'), CustomMetadata: required(customMetadata) },
      {},
    ),
    DeleteCustomMetadata: del(
      '/api/v1/resources/{ResourceId}/customMetadata',
      { ...signedIn, ResourceId: label, VersionId: query, Keys: query([string]), DeleteAll: query(boolean) },
      {},
    ),

    // Who may use what
    AddResourcePermissions: post(
      '/api/v1/resources/{ResourceId}/permissions',
      {
        ...signedIn,
        ResourceId: label,
        Principals: required([{ Id: required, Type: required, Role: required }]),
        NotificationOptions: { SendEmail: boolean, EmailMessage: messageText },
      },
      {
        ShareResults: [
          {
            PrincipalId: string,
            InviteePrincipalId: string,
            Role: string,
            Status: string,
            ShareId: string,
            StatusMessage: messageText,
          },
        ],
      },
      { status: 201 },
    ),
    DescribeResourcePermissions: get(
      '/api/v1/resources/{ResourceId}/permissions',
      { ...signedIn, ResourceId: label, PrincipalId: query, ...page },
      { Principals: [{ Id: string, Type: string, Roles: [{ Role: string, Type: string }] }], Marker: string },
    ),
    RemoveResourcePermission: del(
      '/api/v1/resources/{ResourceId}/permissions/{PrincipalId}',
      { ...signedIn, ResourceId: label, PrincipalId: label, PrincipalType: query('type') },
      none,
      noContent,
    ),
    RemoveAllResourcePermissions: del('/api/v1/resources/{ResourceId}/permissions', { ...signedIn, ResourceId: label }, none, noContent),

    // Users and groups
    CreateUser: post(
      '/api/v1/users',
      {
        ...signedIn,
        OrganizationId: string,
        Username: required(userName),
        EmailAddress: emailAddress,
        GivenName: required(personalName),
        Surname: required(personalName),
        Password: required(secret),
        TimeZoneId: string,
        StorageRule: storageRule,
      },
      theUser,
      { status: 201 },
    ),
    GetCurrentUser: get('/api/v1/me', mustBeSignedIn, theUser),
    DescribeUsers: get(
      '/api/v1/users',
      {
        ...signedIn,
        OrganizationId: query,
        UserIds: query,
        Query: query(searchQuery),
        Include: query,
        Order: query,
        Sort: query,
        ...page,
        Fields: query,
      },
      { Users: [user], TotalNumberOfUsers: deprecated(long), Marker: string },
    ),
    UpdateUser: patch(
      '/api/v1/users/{UserId}',
      {
        ...signedIn,
        UserId: label,
        GivenName: personalName,
        Surname: personalName,
        Type: string,
        StorageRule: storageRule,
        TimeZoneId: string,
        Locale: string,
        GrantPoweruserPrivileges: string,
      },
      theUser,
    ),
    ActivateUser: post('/api/v1/users/{UserId}/activation', { ...signedIn, UserId: label }, theUser),
    DeactivateUser: del('/api/v1/users/{UserId}/activation', { ...signedIn, UserId: label }, none, noContent),
    DeleteUser: del('/api/v1/users/{UserId}', { ...signedIn, UserId: label }, none, noContent),
    DescribeGroups: get(
      '/api/v1/groups',
      { ...signedIn, SearchQuery: required(query(searchQuery)), OrganizationId: query, ...page },
      { Groups: groups, Marker: string },
    ),

    // Finding things, and what happened to them
    GetResources: get(
      '/api/v1/resources',
      { ...signedIn, UserId: query, CollectionType: query, ...page },
      { Folders: folders, Documents: documents, Marker: string },
    ),
    SearchResources: post(
      '/api/v1/search',
      {
        ...signedIn,
        QueryText: searchQuery,
        QueryScopes: [string],
        OrganizationId: string,
        AdditionalResponseFields: [string],
        Filters: {
          TextLocales: [string],
          ContentCategories: [string],
          ResourceTypes: [string],
          Labels: [string],
          Principals: [{ Id: required, Roles: [string] }],
          AncestorIds: [string],
          SearchCollectionTypes: [string],
          SizeRange: { StartValue: long, EndValue: long },
          CreatedRange: dateRange,
          ModifiedRange: dateRange,
        },
        OrderBy: [{ Field: string, Order: string }],
        Limit: integer,
        Marker: string,
      },
      {
        Items: [
          {
            ResourceType: string,
            WebUrl: secret,
            DocumentMetadata: document,
            FolderMetadata: folder,
            CommentMetadata: commentMetadata,
            DocumentVersionMetadata: documentVersion,
          },
        ],
        Marker: string,
      },
    ),
    DescribeActivities: get(
      '/api/v1/activities',
      {
        ...signedIn,
        StartTime: query(timestamp),
        EndTime: query(timestamp),
        OrganizationId: query,
        ActivityTypes: query,
        ResourceId: query,
        UserId: query,
        IncludeIndirectActivities: query(boolean),
        ...page,
      },
      {
        UserActivities: [
          {
            Type: string,
            TimeStamp: timestamp,
            IsIndirectActivity: boolean,
            OrganizationId: string,
            Initiator: userMetadata,
            Participants: { Users: [userMetadata], Groups: groups },
            ResourceMetadata: activityResource,
            OriginalParent: activityResource,
            CommentMetadata: commentMetadata,
          },
        ],
        Marker: string,
      },
    ),

    // Notifications about an organization
    CreateNotificationSubscription: post(
      '/api/v1/organizations/{OrganizationId}/subscriptions',
      { OrganizationId: label, Endpoint: required, Protocol: required, SubscriptionType: required },
      { Subscription: subscription },
    ),
    DescribeNotificationSubscriptions: get(
      '/api/v1/organizations/{OrganizationId}/subscriptions',
      { OrganizationId: label, ...page },
      { Subscriptions: [subscription], Marker: string },
    ),
    DeleteNotificationSubscription: del('/api/v1/organizations/{OrganizationId}/subscriptions/{SubscriptionId}', {
      OrganizationId: label,
      SubscriptionId: label,
    }),
  },
);

/**
 * The names are those of the members, not of the query string, which is why SearchResources fits
 * here although its Marker and Limit travel in the body. DescribeFolderContents names two lists,
 * because one page can hold folders as well as documents and both share a single Marker; reading
 * just one of them would lose items. An entry has to match the output exactly, as with
 * UserActivities for DescribeActivities.
 */
export const pages = paging(
  { token: 'Marker', limit: 'Limit' },
  {
    DescribeActivities: 'UserActivities',
    DescribeComments: 'Comments',
    DescribeDocumentVersions: 'DocumentVersions',
    DescribeFolderContents: ['Folders', 'Documents'],
    DescribeGroups: 'Groups',
    DescribeNotificationSubscriptions: 'Subscriptions',
    DescribeResourcePermissions: 'Principals',
    DescribeRootFolders: 'Folders',
    DescribeUsers: 'Users',
    SearchResources: 'Items',
  },
);
