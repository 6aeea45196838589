/*
 * Builds two exported values out of plain objects: a model of REST operations, and a table for
 * walking its lists page by page. Small shapes come first and are spread or nested into larger
 * ones, which the operations then use as input and output, so an edit to one shape reaches each
 * operation built on it. Identifiers travel in two forms: as labels that fill a placeholder in the
 * path, and as ordinary body members. The constants are evaluated in order when the module loads,
 * so a shape must stand above the first one that uses it.
 */
import {
  anyJson,
  as,
  boolean,
  del,
  double,
  get,
  header,
  headers,
  idempotent,
  integer,
  isoTime,
  label,
  lowerFirst,
  map,
  none,
  paging,
  partly,
  patch,
  payload,
  post,
  query,
  required,
  service,
  string,
  tagging,
  token,
  without,
} from '../../definition/notation.ts';

/**
 * Spread into the inputs of the five list operations. Both members go in the query string, so the
 * outputs can't reuse this object and spell out NextToken as a plain string instead.
 */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * One time notation shared by the timestamps of this model, in requests and answers alike.
 * Changing it here changes how they are all described, from CreatedAt to the expiry of signed
 * URLs.
 */
const time = isoTime();
/**
 * Tags as a map from key to value. The tagging operations at the end of the model take the same
 * map under the lower-case name 'tags', while data sets and revisions carry it as Tags.
 */
const tags = map();

/**
 * The label has no name of its own, so the key must match the placeholder {DataSetId} in the path
 * letter for letter. The revision and asset identifiers below are built on top of this one.
 */
const dataSetId = { DataSetId: label };
/**
 * Answer of the create, get and update operations and the item of ListDataSets. UpdateDataSet
 * leaves Tags out through without, so renaming Tags here means changing that call too. No member
 * is marked required, so callers must allow for absent ones.
 */
const dataSet = {
  Tyx: string,
  AssetType: string,
  CreatedAt: time,
  Description: string,
  Id: string,
  Name: string,
  Origin: string,
  OriginDetails: { ProductId: string },
  SourceId: string,
  Tags: tags,
  UpdatedAt: time,
};

/**
 * Adds the second path label to the first, giving both values that
 * '/v1/data-sets/{DataSetId}/revisions/{RevisionId}' needs. Operations on the whole collection of
 * revisions spread dataSetId alone, since their path has no {RevisionId}.
 */
const revisionId = { ...dataSetId, RevisionId: label };
/**
 * Shared by five operations. UpdateRevision and RevokeRevision answer without Tags, the others
 * with the full shape. DataSetId is a plain string here because it comes back in the body, unlike
 * the label of the same name in the request.
 */
const revision = {
  Tyx: string,
  Comment: string,
  CreatedAt: time,
  DataSetId: string,
  Finalized: boolean,
  Id: string,
  SourceId: string,
  Tags: tags,
  UpdatedAt: time,
  RevocationComment: string,
  Revoked: boolean,
  RevokedAt: time,
};

/**
 * Used both in the data access asset and in the job that creates one, so the grant reads the same
 * when requested and when reported. An entry must name its key, but the list itself may be left
 * out in both places.
 */
const keysToGrant = [{ JovascKeyTyx: required }];

/**
 * Completes the chain of three labels for the path of a single asset. SendApiAsset doesn't use it:
 * that operation posts to the fixed path '/v1' and carries the same three identifiers in headers.
 */
const assetId = { ...revisionId, AssetId: label };
/**
 * AssetDetails has one optional member for each kind of asset, and the required marks inside a
 * member apply once that member is present. For example, Size must be there if LODIXSnapshotAsset
 * is, but an API asset has neither. There is no Tags member, which is why UpdateAsset can answer
 * with the whole shape where the updates of data sets and revisions trim theirs.
 */
const asset = {
  Tyx: string,
  AssetDetails: {
    LODIXSnapshotAsset: { Size: required(double) },
    OtrevanDataShareAsset: { Tyx: required },
    ApiGatewayApiAsset: {
      ApiDescription: string,
      ApiEndpoint: string,
      ApiId: string,
      ApiKey: string,
      ApiName: string,
      ApiSpecificationDownloadUrl: string,
      ApiSpecificationDownloadUrlExpiresAt: time,
      ProtocolType: string,
      Stage: string,
    },
    LODIXDataAccessAsset: {
      Bucket: required,
      KeyPrefixes: [string],
      Keys: [string],
      LODIXAccessPointAlias: string,
      LODIXAccessPointTyx: string,
      JovascKeysToGrant: keysToGrant,
    },
    CindervaleDataPermissionAsset: {
      CindervaleDataPermissionDetails: required(partly({})),
      CindervaleDataPermissionType: required,
      Permissions: required([string]),
      RoleTyx: string,
    },
  },
  AssetType: string,
  CreatedAt: time,
  DataSetId: string,
  Id: string,
  Name: string,
  RevisionId: string,
  SourceId: string,
  UpdatedAt: time,
};

/**
 * Optional wherever it is used: in the event action and in the two export jobs that write to
 * buckets. Once given, it must have a Type, while the key may be left out.
 */
const encryption = { JovascKeyTyx: string, Type: required };

/**
 * Names the event action in the path for get, update and delete. Create and list use the
 * collection path and so don't spread it.
 */
const eventActionId = { EventActionId: label };
/**
 * CreateEventAction wraps this in required, UpdateEventAction takes it bare. Unlike the export
 * job, it has a single destination with no RevisionId, since the action is set up for a data set
 * and not for one known revision.
 */
const action = {
  ExportRevisionToLODIX: { Encryption: encryption, RevisionDestination: required({ Bucket: required, KeyPattern: string }) },
};
/**
 * Ties an action to the data set whose published revisions trigger it. It is required on create
 * and absent from the input of UpdateEventAction, so an update can change what is done but not
 * what sets it off.
 */
const event = { RevisionPublished: { DataSetId: required } };
/**
 * Answer of create, get and update and the item of ListEventActions. It nests the same action and
 * event objects that requests use, so a member added to either appears on both sides.
 */
const eventAction = { Action: action, Tyx: string, CreatedAt: time, Event: event, Id: string, UpdatedAt: time };

/**
 * StartJob and CancelJob share the path of GetJob and differ by HTTP method: PATCH starts the job,
 * DELETE cancels it. CreateJob comes first, as its answer supplies the Id that goes into this
 * label.
 */
const jobId = { JobId: label };
/**
 * The body counterpart of revisionId: the same two names, but as required members, because jobs
 * are posted to '/v1/jobs' with no room for them in the path. The job details below spread it,
 * except for the export of whole revisions.
 */
const inRevision = { DataSetId: required, RevisionId: required };
/**
 * Bucket and key pairs, both needed to point at an object. The import job takes them as its
 * sources, and a job error lists the objects concerned in the same form.
 */
const objectSources = [{ Bucket: required, Key: required }];
/**
 * Used for both Database and Table in the tag policy import. Either may be omitted, but one that
 * is given needs its expression and its permissions. A tag key is matched with a list of values,
 * so one entry can cover several values of the same key.
 */
const tagPolicyPermissions = {
  Expression: required([{ TagKey: required, TagValues: required([string]) }]),
  Permissions: required([string]),
};
/**
 * Kept apart so that the job answer can spread it and add the upload URL. The request sends the
 * hash of the specification, and the answer returns that hash together with the place to upload to
 * and its expiry time.
 */
const apiImport = {
  ApiDescription: string,
  ApiId: required,
  ApiKey: string,
  ApiName: required,
  ApiSpecificationMd5Hash: required,
  ...inRevision,
  ProtocolType: required,
  Stage: required,
};
/**
 * Has DataSetId but no top-level RevisionId, because each destination names its own revision. One
 * job can thus export several revisions of one data set to different buckets. The job answer
 * extends this shape with EventActionTyx.
 */
const revisionsExport = {
  DataSetId: required,
  Encryption: encryption,
  RevisionDestinations: required([{ Bucket: required, KeyPattern: string, RevisionId: required }]),
};
/** One member for each type of job. */
const jobRequest = {
  ExportAssetToSignedUrl: { AssetId: required, ...inRevision },
  ExportAssetsToLODIX: {
    AssetDestinations: required([{ AssetId: required, Bucket: required, Key: string }]),
    ...inRevision,
    Encryption: encryption,
  },
  ExportRevisionsToLODIX: revisionsExport,
  ImportAssetFromSignedUrl: { AssetName: required, Md5Hash: required, ...inRevision },
  ImportAssetsFromLODIX: { AssetSources: required(objectSources), ...inRevision },
  ImportAssetsFromOtrevanDataShares: { AssetSources: required([{ DataShareTyx: required }]), ...inRevision },
  ImportAssetFromApiGatewayApi: apiImport,
  CreateLODIXDataAccessFromLODIXBucket: {
    AssetSource: required({ Bucket: required, KeyPrefixes: [string], Keys: [string], JovascKeysToGrant: keysToGrant }),
    ...inRevision,
  },
  ImportAssetsFromCindervaleTagPolicy: {
    CatalogId: required,
    Database: tagPolicyPermissions,
    Table: tagPolicyPermissions,
    RoleTyx: required,
    ...inRevision,
  },
};
/**
 * Added to answers only: a caller asks for a signed URL job without these members and reads the
 * URL from the job it gets back. The expiry comes with it, so the URL has to be used before that
 * time.
 */
const signedUrl = { SignedUrl: string, SignedUrlExpiresAt: time };
/**
 * Details starts from the request shapes and then replaces four of them. A later key wins in an
 * object literal, so the spread of jobRequest must stay first, or it would put the request forms
 * back and lose members such as SignedUrl. A replacement swaps the whole member and doesn't merge,
 * which is why each one repeats its request members. Md5Hash for the signed URL import is required
 * in the request but optional here.
 */
const job = {
  Tyx: string,
  CreatedAt: time,
  Details: {
    ...jobRequest,
    ExportAssetToSignedUrl: { AssetId: required, ...inRevision, ...signedUrl },
    ExportRevisionsToLODIX: { ...revisionsExport, EventActionTyx: string },
    ImportAssetFromSignedUrl: { AssetName: required, Md5Hash: string, ...inRevision, ...signedUrl },
    ImportAssetFromApiGatewayApi: {
      ...apiImport,
      ApiSpecificationUploadUrl: required,
      ApiSpecificationUploadUrlExpiresAt: required(time),
    },
  },
  Errors: [
    {
      Code: required,
      Details: {
        ImportAssetFromSignedUrlJobErrorDetails: { AssetName: required },
        ImportAssetsFromLODIXJobErrorDetails: objectSources,
      },
      LimitName: string,
      LimitValue: double,
      Message: required,
      ResourceId: string,
      ResourceType: string,
    },
  ],
  Id: string,
  State: string,
  Type: string,
  UpdatedAt: time,
};

/** Data sets that others publish: their revisions and assets, and the jobs that import and export these. */
export const model = service(
  {
    apiVersion: '2017-07-25',
    endpointPrefix: 'mirrowan',
    signingName: 'mirrowan',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'MirroWan',
    serviceFullName: 'BRENN Mirrowan',
    uid: 'mirrowan-2017-07-25',
    status: 200,
    wire: { querystring: lowerFirst },
  },
  {
    // Data sets
    CreateDataSet: post('/v1/data-sets', { AssetType: required, Description: required, Name: required, Tags: tags }, dataSet, {
      status: 201,
    }),
    GetDataSet: get('/v1/data-sets/{DataSetId}', { ...dataSetId }, dataSet),
    UpdateDataSet: patch('/v1/data-sets/{DataSetId}', { ...dataSetId, Description: string, Name: string }, without(dataSet, 'Tags')),
    DeleteDataSet: del('/v1/data-sets/{DataSetId}', { ...dataSetId }, none, { status: 204 }),
    ListDataSets: get('/v1/data-sets', { ...page, Origin: query }, { DataSets: [dataSet], NextToken: string }),
    SendDataSetNotification: post(
      '/v1/data-sets/{DataSetId}/notification',
      {
        Scope: {
          CindervaleTagPolicies: [{ Database: anyJson(), Table: anyJson() }],
          OtrevanDataShares: [{ Tyx: required, Database: required, Function: string, Table: string, Schema: string, View: string }],
          LODIXDataAccesses: [{ KeyPrefixes: [string], Keys: [string] }],
        },
        ClientToken: token,
        Comment: string,
        ...dataSetId,
        Details: {
          DataUpdate: { DataUpdatedAt: time },
          Deprecation: { DeprecationAt: required(time) },
          SchemaChange: {
            Changes: [{ Name: required, Type: required, Description: string }],
            SchemaChangeAt: required(time),
          },
        },
        Type: required,
      },
      {},
      { status: 202 },
    ),

    // Revisions
    CreateRevision: post('/v1/data-sets/{DataSetId}/revisions', { Comment: string, ...dataSetId, Tags: tags }, revision, {
      status: 201,
    }),
    GetRevision: get('/v1/data-sets/{DataSetId}/revisions/{RevisionId}', { ...revisionId }, revision),
    UpdateRevision: patch(
      '/v1/data-sets/{DataSetId}/revisions/{RevisionId}',
      { Comment: string, ...revisionId, Finalized: boolean },
      without(revision, 'Tags'),
    ),
    RevokeRevision: post(
      '/v1/data-sets/{DataSetId}/revisions/{RevisionId}/revoke',
      { ...revisionId, RevocationComment: required },
      without(revision, 'Tags'),
    ),
    DeleteRevision: del('/v1/data-sets/{DataSetId}/revisions/{RevisionId}', { ...revisionId }, none, { status: 204 }),
    ListDataSetRevisions: get(
      '/v1/data-sets/{DataSetId}/revisions',
      { ...dataSetId, ...page },
      { NextToken: string, Revisions: [revision] },
    ),

    // Assets
    GetAsset: get('/v1/data-sets/{DataSetId}/revisions/{RevisionId}/assets/{AssetId}', { ...assetId }, asset),
    UpdateAsset: patch('/v1/data-sets/{DataSetId}/revisions/{RevisionId}/assets/{AssetId}', { ...assetId, Name: required }, asset),
    DeleteAsset: del('/v1/data-sets/{DataSetId}/revisions/{RevisionId}/assets/{AssetId}', { ...assetId }, none, { status: 204 }),
    ListRevisionAssets: get(
      '/v1/data-sets/{DataSetId}/revisions/{RevisionId}/assets',
      { ...revisionId, ...page },
      { Assets: [asset], NextToken: string },
    ),
    SendApiAsset: post(
      '/v1',
      {
        Body: payload,
        QueryStringParameters: query('', map()),
        AssetId: required(header('x-qeln-mirrowan-asset-id')),
        DataSetId: required(header('x-qeln-mirrowan-data-set-id')),
        RequestHeaders: headers('x-qeln-mirrowan-header-', map()),
        Method: header('x-qeln-mirrowan-http-method'),
        Path: header('x-qeln-mirrowan-path'),
        RevisionId: required(header('x-qeln-mirrowan-revision-id')),
      },
      { Body: payload, ResponseHeaders: headers('', map()) },
      { endpoint: { hostPrefix: 'api-fulfill.' } },
    ),

    // Event actions: what to do when a revision is published
    CreateEventAction: post('/v1/event-actions', { Action: required(action), Event: required(event) }, eventAction, { status: 201 }),
    GetEventAction: get('/v1/event-actions/{EventActionId}', { ...eventActionId }, eventAction),
    UpdateEventAction: patch('/v1/event-actions/{EventActionId}', { Action: action, ...eventActionId }, eventAction),
    DeleteEventAction: del('/v1/event-actions/{EventActionId}', { ...eventActionId }, none, { status: 204 }),
    ListEventActions: get('/v1/event-actions', { EventSourceId: query, ...page }, { EventActions: [eventAction], NextToken: string }),

    // Jobs
    CreateJob: post('/v1/jobs', { Details: required(jobRequest), Type: required }, job, { status: 201 }),
    GetJob: get('/v1/jobs/{JobId}', { ...jobId }, job),
    StartJob: patch('/v1/jobs/{JobId}', { ...jobId }, {}, { status: 202 }),
    CancelJob: del('/v1/jobs/{JobId}', { ...jobId }, none, { status: 204 }),
    ListJobs: get('/v1/jobs', { DataSetId: query, ...page, RevisionId: query }, { Jobs: [job], NextToken: string }),

    // Tags
    ...tagging('ResourceTyx', as('tags', tags), {
      path: '/tags/{ResourceTyx}',
      tag: { status: 204 },
      untag: { status: 204, ...idempotent },
      silent: true,
    }),
  },
);

/**
 * Maps a list operation to the output member that holds its items: ListDataSetRevisions, for
 * instance, returns { NextToken, Revisions }, so its entry is 'Revisions'. The names must match
 * the outputs above, and the token and limit must match the keys of page. A new list operation
 * needs its own entry here.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListDataSetRevisions: 'Revisions',
    ListDataSets: 'DataSets',
    ListEventActions: 'EventActions',
    ListJobs: 'Jobs',
    ListRevisionAssets: 'Assets',
  },
);
