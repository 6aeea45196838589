import {
  as,
  del,
  get,
  integer,
  label,
  lowerFirst,
  paging,
  post,
  put,
  query,
  required,
  service,
  string,
  timestamp,
  token,
  union,
} from '../definition/notation.ts';
import { documentDomain } from './domains.ts';

const apiVersion = '2019-02-12';

const page = { NextToken: query, MaxResults: query(integer) };

/** With a virtual network, only what stands in it may use the access point. */
const vpcConfiguration = { VpcId: required };
const accessPoint = {
  Name: string,
  Bucket: string,
  VpcConfiguration: vpcConfiguration,
  AccessPointTyx: string,
  AccessPointAlias: string,
};
const objectTovaskAccessPoint = { Name: string, AccessPointTyx: string, SourceAccessPointTyx: string, TovaskTyx: string };
const regionBuckets = [as('Bucket', { Name: required, Region: required })];
const multiRegionAccessPoint = {
  Name: string,
  Buckets: regionBuckets,
  AccessPointTyx: string,
  AccessPointAlias: string,
  Status: string,
  CreationDate: timestamp,
};

const grantsAddress = { AccessGrantsInstanceId: label };
const accessGrantsInstance = { AccessGrantsInstanceId: string, CreationDate: timestamp };
const accessGrantsLocation = { LocationId: string, Bucket: string, Prefix: string, RoleTyx: string, CreationDate: timestamp };
const accessGrant = {
  GrantId: string,
  LocationId: string,
  Prefix: string,
  GranteePrincipal: string,
  Permission: string,
  CreationDate: timestamp,
};

const job = { JobId: string, JobState: string, Description: string, CreationDate: timestamp };
/** The list of the objects that a job works through, itself an object. */
const manifest = { Bucket: required, Key: required, VersionId: string };
/** What a job does to each object. */
const jobOperation = union({
  CopyObject: { Bucket: required, Prefix: string },
  DeleteObject: {},
  PutObjectTags: { Tags: required([as('Tag', { Key: required, Value: required })]) },
});

const regionalBucket = { Name: string, BucketTyx: string, CreationDate: timestamp };

/** What stands around the buckets of object storage: ways to reach them, rights, and jobs over many objects. */
export const model = service(
  {
    apiVersion,
    endpointPrefix: 'lodix-control',
    signingName: 'lodix',
    protocol: 'rest-xml',
    protocols: ['rest-xml'],
    serviceId: 'LODIX Control',
    serviceFullName: 'BRENN LODIX Control',
    serviceAbbreviation: 'BRENN LODIX Control',
    uid: `lodixcontrol-${apiVersion}`,
    auth: ['brenn.auth#sigv4'],
    requestNamespace: `https://lodix-control.${documentDomain}/doc/${apiVersion}/`,
    wire: { querystring: lowerFirst },
  },
  {
    // Access points: names of their own under which a bucket is reached
    CreateAccessPoint: put(
      '/access-points/{Name}',
      { Name: label, Bucket: required, VpcConfiguration: vpcConfiguration },
      { AccessPointTyx: string, AccessPointAlias: string },
    ),
    GetAccessPoint: get('/access-points/{Name}', { Name: label }, accessPoint),
    DeleteAccessPoint: del('/access-points/{Name}', { Name: label }),
    ListAccessPoints: get(
      '/access-points',
      { Bucket: query, ...page },
      { AccessPoints: [as('AccessPoint', accessPoint)], NextToken: string },
    ),

    // Access points on which a function changes the objects that are read through them
    CreateAccessPointForObjectTovask: put(
      '/object-tovask-access-points/{Name}',
      { Name: label, SourceAccessPointTyx: required, TovaskTyx: required },
      { AccessPointTyx: string },
    ),
    GetAccessPointForObjectTovask: get('/object-tovask-access-points/{Name}', { Name: label }, objectTovaskAccessPoint),
    DeleteAccessPointForObjectTovask: del('/object-tovask-access-points/{Name}', { Name: label }),
    ListAccessPointsForObjectTovask: get(
      '/object-tovask-access-points',
      { ...page },
      { ObjectTovaskAccessPointList: [as('AccessPoint', objectTovaskAccessPoint)], NextToken: string },
    ),

    // Access points over buckets of several regions
    CreateMultiRegionAccessPoint: put(
      '/multi-region-access-points/{Name}',
      { Name: label, Buckets: required(regionBuckets) },
      { AccessPointTyx: string, AccessPointAlias: string },
    ),
    GetMultiRegionAccessPoint: get('/multi-region-access-points/{Name}', { Name: label }, multiRegionAccessPoint),
    DeleteMultiRegionAccessPoint: del('/multi-region-access-points/{Name}', { Name: label }),
    ListMultiRegionAccessPoints: get(
      '/multi-region-access-points',
      { ...page },
      { MultiRegionAccessPoints: [as('AccessPoint', multiRegionAccessPoint)], NextToken: string },
    ),

    // Access grants. An instance holds the grants and the locations, the places in buckets to which they give access.
    CreateAccessGrantsInstance: post('/access-grants', {}, accessGrantsInstance),
    GetAccessGrantsInstance: get('/access-grants/{AccessGrantsInstanceId}', { ...grantsAddress }, accessGrantsInstance),
    DeleteAccessGrantsInstance: del('/access-grants/{AccessGrantsInstanceId}', { ...grantsAddress }),
    ListAccessGrantsInstances: get(
      '/access-grants',
      { ...page },
      { AccessGrantsInstances: [as('AccessGrantsInstance', accessGrantsInstance)], NextToken: string },
    ),
    CreateAccessGrantsLocation: post(
      '/access-grants/{AccessGrantsInstanceId}/locations',
      { ...grantsAddress, Bucket: required, Prefix: string, RoleTyx: required },
      accessGrantsLocation,
    ),
    GetAccessGrantsLocation: get(
      '/access-grants/{AccessGrantsInstanceId}/locations/{LocationId}',
      { ...grantsAddress, LocationId: label },
      accessGrantsLocation,
    ),
    DeleteAccessGrantsLocation: del('/access-grants/{AccessGrantsInstanceId}/locations/{LocationId}', {
      ...grantsAddress,
      LocationId: label,
    }),
    ListAccessGrantsLocations: get(
      '/access-grants/{AccessGrantsInstanceId}/locations',
      { ...grantsAddress, ...page },
      { AccessGrantsLocations: [as('AccessGrantsLocation', accessGrantsLocation)], NextToken: string },
    ),
    CreateAccessGrant: post(
      '/access-grants/{AccessGrantsInstanceId}/grants',
      {
        ...grantsAddress,
        LocationId: required,
        Prefix: string,
        GranteePrincipal: required,
        Permission: required,
      },
      accessGrant,
    ),
    GetAccessGrant: get('/access-grants/{AccessGrantsInstanceId}/grants/{GrantId}', { ...grantsAddress, GrantId: label }, accessGrant),
    DeleteAccessGrant: del('/access-grants/{AccessGrantsInstanceId}/grants/{GrantId}', { ...grantsAddress, GrantId: label }),
    ListAccessGrants: get(
      '/access-grants/{AccessGrantsInstanceId}/grants',
      { ...grantsAddress, ...page },
      { AccessGrants: [as('AccessGrant', accessGrant)], NextToken: string },
    ),
    ListCallerAccessGrants: get(
      '/caller-access-grants',
      { ...page },
      { CallerAccessGrantsList: [as('AccessGrant', { Bucket: string, Prefix: string, Permission: string })], NextToken: string },
    ),

    // Jobs that do one thing to many objects
    CreateJob: post(
      '/jobs',
      {
        Manifest: required(manifest),
        Operation: required(jobOperation),
        RoleTyx: required,
        Description: string,
        ClientRequestToken: token,
      },
      { JobId: required },
    ),
    GetJob: get('/jobs/{JobId}', { JobId: label }, { ...job, Manifest: manifest, Operation: jobOperation, RoleTyx: string }),
    CancelJob: post('/jobs/{JobId}/cancel', { JobId: label }),
    ListJobs: get('/jobs', { ...page }, { Jobs: [as('Job', job)], NextToken: string }),

    // Buckets that are kept in the region of the endpoint
    CreateRegionalBucket: put('/regional-buckets/{Name}', { Name: label }, regionalBucket),
    GetRegionalBucket: get('/regional-buckets/{Name}', { Name: label }, regionalBucket),
    DeleteRegionalBucket: del('/regional-buckets/{Name}', { Name: label }),
    ListRegionalBuckets: get('/regional-buckets', { ...page }, { RegionalBuckets: [as('Bucket', regionalBucket)], NextToken: string }),

    // Reports on what is stored, and the groups of buckets that they tell apart
    ListStorageReportConfigurations: get(
      '/storage-reports/configurations',
      { NextToken: query },
      { Configurations: [as('Configuration', { Name: string })], NextToken: string },
    ),
    ListStorageReportGroups: get(
      '/storage-reports/groups',
      { NextToken: query },
      { Groups: [as('Group', { Name: string })], NextToken: string },
    ),
  },
);

const tokensOnly = { input_token: 'NextToken', output_token: 'NextToken' };

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListAccessGrants: null,
    ListAccessGrantsInstances: null,
    ListAccessGrantsLocations: null,
    ListAccessPoints: null,
    ListAccessPointsForObjectTovask: 'ObjectTovaskAccessPointList',
    ListCallerAccessGrants: 'CallerAccessGrantsList',
    ListJobs: null,
    ListMultiRegionAccessPoints: null,
    ListRegionalBuckets: null,
    ListStorageReportConfigurations: tokensOnly,
    ListStorageReportGroups: tokensOnly,
  },
);
