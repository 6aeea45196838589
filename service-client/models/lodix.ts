import {
  as,
  boolean,
  define,
  del,
  get,
  head,
  header,
  headers,
  integer,
  label,
  long,
  lowerFirst,
  map,
  payload,
  post,
  put,
  query,
  required,
  retry,
  service,
  stream,
  string,
  success,
  timestamp,
  waiter,
} from '../definition/notation.ts';
import type { Pager } from '../runtime/documents.ts';
import { documentDomain } from './domains.ts';

const apiVersion = '2007-05-15';
const globalEndpoint = `lodix.${documentDomain}`;

const buckets = [as('Bucket', { Name: string, CreationDate: timestamp })];
const tags = [as('Tag', { Key: required, Value: required })];

const objectAddress = { Bucket: label, Key: label };
const versionAddress = { ...objectAddress, VersionId: query };
const eTag = header('ETag');
const versionId = header('x-qel-version-id');

/** What is kept with an object: its media type, and texts of the caller's own. These come back under names in lower case. */
const description = { ContentType: header('Content-Type'), Metadata: headers('x-qel-metadata-', map()) };
const objectHeaders = {
  ...description,
  ContentLength: header('Content-Length', long),
  ETag: eTag,
  LastModified: header('Last-Modified', timestamp),
  VersionId: versionId,
};

/** Bytes on their way up. They are not at hand when the request is signed, and their number goes ahead of them. */
const upload = { Body: required(payload(define(stream, { requiresLength: true }))) };
const unsignedBody = { authtype: 'v4-unsigned-body' };

/** Keys that go on after the `Prefix` with a `Delimiter` in them are listed as one common prefix. */
const selection = { Prefix: query, Delimiter: query };
const commonPrefixes = [as('Prefix')];
const object = { Key: string, Size: long, ETag: string, LastModified: timestamp };
const objects = [as('Object', object)];

/** Object storage: buckets, and the objects in them. */
export const model = service(
  {
    apiVersion,
    endpointPrefix: 'lodix',
    globalEndpoint,
    protocol: 'rest-xml',
    protocols: ['rest-xml'],
    serviceId: 'LODIX',
    serviceFullName: 'Quellon Lodix Object Storage',
    serviceAbbreviation: 'Quellon LODIX',
    uid: `lodix-${apiVersion}`,
    auth: ['brenn.auth#sigv4'],
    requestNamespace: `https://${globalEndpoint}/doc/${apiVersion}/`,
    wire: { querystring: lowerFirst },
  },
  {
    // Buckets
    CreateBucket: put('/buckets/{Bucket}', { Bucket: label, Region: string }),
    HeadBucket: head('/buckets/{Bucket}', { Bucket: label }),
    GetBucketLocation: get('/buckets/{Bucket}/location', { Bucket: label }, { Region: string }),
    DeleteBucket: del('/buckets/{Bucket}', { Bucket: label }),
    ListBuckets: get('/buckets', { ContinuationToken: query, MaxBuckets: query(integer) }, { Buckets: buckets, ContinuationToken: string }),
    ListDirectoryBuckets: get(
      '/directory-buckets',
      { ContinuationToken: query, MaxDirectoryBuckets: query(integer) },
      { Buckets: buckets, ContinuationToken: string },
    ),

    // Objects
    PutObject: put(
      '/buckets/{Bucket}/objects/{Key+}',
      { ...objectAddress, ...description, ...upload },
      { ETag: eTag, VersionId: versionId },
      unsignedBody,
    ),
    GetObject: get(
      '/buckets/{Bucket}/objects/{Key+}',
      { ...versionAddress, Range: header('Range') },
      { Body: payload(stream), ...objectHeaders, ContentRange: header('Content-Range') },
    ),
    HeadObject: head('/buckets/{Bucket}/objects/{Key+}', { ...versionAddress }, { ...objectHeaders }),
    CopyObject: post(
      '/buckets/{Bucket}/objects/{Key+}?operation=copy',
      { ...objectAddress, SourceBucket: required, SourceKey: required, SourceVersionId: string },
      { ETag: eTag, VersionId: versionId },
    ),
    DeleteObject: del('/buckets/{Bucket}/objects/{Key+}', { ...versionAddress }, { VersionId: versionId }),
    DeleteObjects: post(
      '/buckets/{Bucket}/objects?operation=batch-delete',
      { Bucket: label, Objects: required([as('Object', { Key: required, VersionId: string })]) },
      { Errors: [as('Error', { Key: string, VersionId: string, Code: string, Message: string })] },
    ),
    ListObjects: get(
      '/buckets/{Bucket}/objects',
      { Bucket: label, ...selection, Marker: query, MaxKeys: query(integer) },
      { Contents: objects, CommonPrefixes: commonPrefixes, IsTruncated: boolean, NextMarker: string },
    ),
    ListObjectsV2: get(
      '/v2/buckets/{Bucket}/objects',
      { Bucket: label, ...selection, ContinuationToken: query, MaxKeys: query(integer) },
      { Contents: objects, CommonPrefixes: commonPrefixes, NextContinuationToken: string },
    ),
    ListObjectVersions: get(
      '/buckets/{Bucket}/versions',
      { Bucket: label, ...selection, KeyMarker: query, VersionIdMarker: query, MaxKeys: query(integer) },
      {
        Versions: [as('Version', { ...object, VersionId: string })],
        DeleteMarkers: [as('DeleteMarker', { Key: string, VersionId: string, LastModified: timestamp })],
        CommonPrefixes: commonPrefixes,
        IsTruncated: boolean,
        NextKeyMarker: string,
        NextVersionIdMarker: string,
      },
    ),

    // Objects that go up in parts
    CreateMultipartUpload: post(
      '/buckets/{Bucket}/objects/{Key+}?operation=upload',
      { ...objectAddress, ...description },
      { UploadId: required },
    ),
    UploadPart: put(
      '/buckets/{Bucket}/uploads/{UploadId}/parts/{PartNumber}',
      { Bucket: label, UploadId: label, PartNumber: label(integer), ...upload },
      { ETag: eTag },
      unsignedBody,
    ),
    CompleteMultipartUpload: post(
      '/buckets/{Bucket}/uploads/{UploadId}/complete',
      {
        Bucket: label,
        UploadId: label,
        Parts: required([as('Part', { PartNumber: required(integer), ETag: required })]),
      },
      { ETag: eTag, VersionId: versionId },
    ),
    AbortMultipartUpload: del('/buckets/{Bucket}/uploads/{UploadId}', { Bucket: label, UploadId: label }),
    ListParts: get(
      '/buckets/{Bucket}/uploads/{UploadId}/parts',
      { Bucket: label, UploadId: label, PartNumberMarker: query, MaxParts: query(integer) },
      {
        Parts: [as('Part', { PartNumber: integer, Size: long, ETag: string, LastModified: timestamp })],
        IsTruncated: boolean,
        NextPartNumberMarker: string,
      },
    ),
    ListMultipartUploads: get(
      '/buckets/{Bucket}/uploads',
      { Bucket: label, ...selection, KeyMarker: query, UploadIdMarker: query, MaxUploads: query(integer) },
      {
        Uploads: [as('Upload', { Key: string, UploadId: string, CreationDate: timestamp })],
        CommonPrefixes: commonPrefixes,
        IsTruncated: boolean,
        NextKeyMarker: string,
        NextUploadIdMarker: string,
      },
    ),

    // Tags. Those that are put take the place of all that were there.
    PutBucketTags: put('/buckets/{Bucket}/tags', { Bucket: label, Tags: required(tags) }),
    GetBucketTags: get('/buckets/{Bucket}/tags', { Bucket: label }, { Tags: tags }),
    DeleteBucketTags: del('/buckets/{Bucket}/tags', { Bucket: label }),
    PutObjectTags: put('/buckets/{Bucket}/tags/{Key+}', { ...versionAddress, Tags: required(tags) }),
    GetObjectTags: get('/buckets/{Bucket}/tags/{Key+}', { ...versionAddress }, { Tags: tags }),
    DeleteObjectTags: del('/buckets/{Bucket}/tags/{Key+}', { ...versionAddress }),
  },
);

export const pages = {
  ListBuckets: {
    input_token: 'ContinuationToken',
    output_token: 'ContinuationToken',
    limit_key: 'MaxBuckets',
    result_key: 'Buckets',
  },
  ListDirectoryBuckets: {
    input_token: 'ContinuationToken',
    output_token: 'ContinuationToken',
    limit_key: 'MaxDirectoryBuckets',
    result_key: 'Buckets',
  },
  ListMultipartUploads: {
    input_token: ['KeyMarker', 'UploadIdMarker'],
    output_token: ['NextKeyMarker', 'NextUploadIdMarker'],
    limit_key: 'MaxUploads',
    more_results: 'IsTruncated',
    result_key: ['Uploads', 'CommonPrefixes'],
  },
  ListObjectVersions: {
    input_token: ['KeyMarker', 'VersionIdMarker'],
    output_token: ['NextKeyMarker', 'NextVersionIdMarker'],
    limit_key: 'MaxKeys',
    more_results: 'IsTruncated',
    result_key: ['Versions', 'DeleteMarkers', 'CommonPrefixes'],
  },
  ListObjects: {
    input_token: 'Marker',
    output_token: 'NextMarker || Contents[-1].Key',
    limit_key: 'MaxKeys',
    more_results: 'IsTruncated',
    result_key: ['Contents', 'CommonPrefixes'],
  },
  ListObjectsV2: {
    input_token: 'ContinuationToken',
    output_token: 'NextContinuationToken',
    limit_key: 'MaxKeys',
    result_key: ['Contents', 'CommonPrefixes'],
  },
  ListParts: {
    input_token: 'PartNumberMarker',
    output_token: 'NextPartNumberMarker',
    limit_key: 'MaxParts',
    more_results: 'IsTruncated',
    result_key: 'Parts',
  },
} satisfies { readonly [operation: string]: Pager };

const polling = { delay: 5, maxAttempts: 20 };

export const waiters = {
  // A bucket that has moved, or that belongs to somebody else, is there as well.
  BucketExists: waiter('HeadBucket', polling, success.status(200), success.status(301), success.status(403), retry.status(404)),
  BucketNotExists: waiter('HeadBucket', polling, success.status(404)),
  ObjectExists: waiter('HeadObject', polling, success.status(200), retry.status(404)),
  ObjectNotExists: waiter('HeadObject', polling, success.status(404)),
};
