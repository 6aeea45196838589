/*
 * Describes a REST API as data: each operation has a verb, a path, an input and an output. Input
 * fields marked `label` fill the placeholder of the same name in the path, and those marked
 * `query` go into the query string. Paths and id shapes are kept as constants so that related
 * operations stay in step. `partly` wraps output shapes only, and such a shape may name few
 * members or, as in `ListApplicationInstanceDependencies`, none. Templates and package imports run
 * as jobs: creating one returns a `JobId` to describe it by.
 */
import {
  blob,
  boolean,
  del,
  get,
  integer,
  label,
  map,
  paging,
  partly,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
  union,
} from '../../definition/notation.ts';

/** The two ways in which operations write the same query keys. */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * Callers still write `MaxResults` and `NextToken`; only the key in the URL changes, so a
 * `MaxResults` of 25 is sent as `maxResults=25`. Choose between this and `page` by what the
 * endpoint expects, because the swap would alter the request without altering the caller's code.
 * As the field names agree, one paging table serves both.
 */
const lowerCasePage = { MaxResults: query('maxResults', integer), NextToken: query('nextToken') };
/**
 * Tags are a map from key to value here, not a list of pairs. The same constant is handed to
 * `tagging`, so the tag operations and the resources agree on the form.
 */
const tags = map();
/**
 * Attaches tags to what a job will produce, grouped by resource type. The list may be omitted, but
 * an entry must have both its type and its map. The two kinds of job take it on creation and show
 * it again when described.
 */
const jobTags = [{ ResourceType: required, Tags: required(tags) }];

/**
 * A union with a single member, so `PayloadData` is the only form a manifest can take here.
 * Creating an instance requires it, while `DescribeApplicationInstanceDetails` returns it as an
 * optional field.
 */
const manifestPayload = union({ PayloadData: string });
/**
 * Built like the manifest but kept as a separate union, so either can gain a member without the
 * other. Overrides are optional on creation.
 */
const manifestOverridesPayload = union({ PayloadData: string });
/**
 * Spread into the creation input and, through `applicationInstance`, into two replies, so a field
 * added here is both accepted and returned. `DefaultRuntimeContextDevice` is left out because it
 * differs between the two: required on the way in, a plain string on the way out.
 */
const instanceSettings = { ApplicationInstanceIdToReplace: string, Description: string, Name: string, RuntimeRoleTyx: string, Tags: tags };
/**
 * The part that both describing operations share. `DescribeApplicationInstance` adds health and
 * status to it, and `DescribeApplicationInstanceDetails` adds the manifest and its overrides.
 */
const applicationInstance = { ApplicationInstanceId: string, DefaultRuntimeContextDevice: string, ...instanceSettings };
/**
 * The braces are literal text here, since the string is not a template. The longer paths insert it
 * with `${instancePath}`, which leaves the placeholder intact: adding `/details` gives
 * `/application-instances/{ApplicationInstanceId}/details`.
 */
const instancePath = '/application-instances/{ApplicationInstanceId}';
/**
 * Goes with `instancePath`: the field name must match the placeholder exactly, or the path cannot
 * be filled. Operations that use the path spread this into their input.
 */
const instanceId = { ApplicationInstanceId: label };

/**
 * The static address block may be absent, but once given it must be complete: gateway, DNS
 * servers, address and mask. Nothing in the shape links `ConnectionType` to the presence of that
 * block.
 */
const ethernet = {
  ConnectionType: required,
  StaticIpConnectionInfo: { DefaultGateway: required, Dns: required([string]), IpAddress: required, Mask: required },
};
/**
 * Both ports share one shape and each is optional, as is `Ntp`; if `Ntp` is present, its server
 * list is required. It is set by `ProvisionDevice` and read back by `DescribeDevice`, while
 * `UpdateDeviceMetadata` takes only a description and so cannot change it.
 */
const networkingConfiguration = { Ethernet0: ethernet, Ethernet1: ethernet, Ntp: { NtpServers: required([string]) } };
/**
 * The reported state of a port, as opposed to the configured one. `DescribeDevice` returns both,
 * under `CurrentNetworkingStatus` and `NetworkingConfiguration`, so the two can be compared.
 */
const ethernetStatus = { ConnectionStatus: string, HwAddress: string, IpAddress: string };
/**
 * For operations whose path contains `{DeviceId}`. The list operations filter by device through
 * the query string instead and must not use this shape.
 */
const deviceId = { DeviceId: label };

/**
 * Appears only in replies, when a package is created or described. The marks apply inside the
 * shape: `StorageLocation` itself is not required, but a location that is present has all five
 * parts.
 */
const storageLocation = {
  BinaryPrefixLocation: required,
  Bucket: required,
  GeneratedPrefixLocation: required,
  ManifestPrefixLocation: required,
  RepoPrefixLocation: required,
};
/**
 * Registering and deregistering share this path and differ by verb, `PUT` against `DELETE`.
 * Package `p1`, version `1.0` and patch `a` give `/packages/p1/versions/1.0/patch/a`.
 * `DescribePackageVersion` has its own path under `/packages/metadata` and takes the patch as an
 * optional query value.
 */
const patchPath = '/packages/{PackageId}/versions/{PackageVersion}/patch/{PatchVersion}';
/**
 * Fills the two placeholders that the version paths have in common. On its own it suits
 * `DescribePackageVersion`, where the patch is not part of the path.
 */
const versionId = { PackageId: label, PackageVersion: label };
/**
 * Adds the third label that `patchPath` needs. Used with a path that lacks `{PatchVersion}`, the
 * label would have no place to go.
 */
const patchId = { ...versionId, PatchVersion: label };

/**
 * Bucket and key are required once a location is given, and the region is optional. Creation wraps
 * the whole shape in `required`, yet the inner `PackageVersionInputConfig` carries no mark of its
 * own. The same shape comes back when the job is described.
 */
const inputConfig = {
  PackageVersionInputConfig: { LODIXLocation: { BucketName: required, ObjectKey: required, Region: string } },
};
/**
 * Names the package version that an import should produce. This is the requested target; the ids
 * that result are reported apart from it, in the `Output` of `DescribePackageImportJob`.
 */
const outputConfig = {
  PackageVersionOutputConfig: { MarkLatest: boolean, PackageName: required, PackageVersion: required },
};
/**
 * Marked secret because the parameters travel both ways: `CreateNodeFromTemplateJob` requires them
 * and `DescribeNodeFromTemplateJob` returns them. Sharing one constant keeps the mark on both
 * sides.
 */
const templateParameters = map(secret);

/** Appliances on site that analyse camera video, and the applications that run on them. */
export const model = service(
  {
    apiVersion: '2019-07-24',
    endpointPrefix: 'pildaren',
    signingName: 'pildaren',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceAbbreviation: 'Pildaren',
    serviceId: 'Pildaren',
    serviceFullName: 'BRENN Pildaren',
    uid: 'pildaren-2019-07-24',
    status: 200,
  },
  {
    // Applications on an appliance
    CreateApplicationInstance: post(
      '/application-instances',
      {
        ...instanceSettings,
        DefaultRuntimeContextDevice: required,
        ManifestOverridesPayload: manifestOverridesPayload,
        ManifestPayload: required(manifestPayload),
      },
      { ApplicationInstanceId: string },
    ),
    DescribeApplicationInstance: get(
      instancePath,
      { ...instanceId },
      partly({
        ...applicationInstance,
        HealthStatus: string,
        Status: string,
        StatusDescription: string,
        RuntimeContextStates: [
          {
            DesiredState: required,
            DeviceReportedStatus: required,
            DeviceReportedTime: required(timestamp),
            RuntimeContextName: required,
          },
        ],
      }),
    ),
    DescribeApplicationInstanceDetails: get(
      `${instancePath}/details`,
      { ...instanceId },
      partly({ ...applicationInstance, ManifestOverridesPayload: manifestOverridesPayload, ManifestPayload: manifestPayload }),
    ),
    ListApplicationInstances: get(
      '/application-instances',
      { DeviceId: query('deviceId'), ...lowerCasePage, StatusFilter: query('statusFilter') },
      { ApplicationInstances: [partly({ ApplicationInstanceId: string, Name: string })], NextToken: string },
    ),
    ListApplicationInstanceDependencies: get(
      `${instancePath}/package-dependencies`,
      { ...instanceId, ...lowerCasePage },
      { NextToken: string, PackageObjects: [partly({})] },
    ),
    ListApplicationInstanceNodeInstances: get(
      `${instancePath}/node-instances`,
      { ...instanceId, ...lowerCasePage },
      { NextToken: string, NodeInstances: [partly({ NodeInstanceId: string })] },
    ),
    SignalApplicationInstanceNodeInstances: put(
      `${instancePath}/node-signals`,
      { ...instanceId, NodeSignals: required([{ NodeInstanceId: required, Signal: required }]) },
      { ApplicationInstanceId: string },
    ),
    RemoveApplicationInstance: del(instancePath, { ...instanceId }, {}),

    // Appliances
    ProvisionDevice: post(
      '/devices',
      { Description: string, Name: required, NetworkingConfiguration: networkingConfiguration, Tags: tags },
      { Tyx: string, Certificates: blob, DeviceId: string, VadThingName: string, Status: string },
    ),
    DescribeDevice: get(
      '/devices/{DeviceId}',
      { ...deviceId },
      partly({
        Tyx: string,
        DeviceId: string,
        Name: string,
        Description: string,
        Tags: tags,
        NetworkingConfiguration: networkingConfiguration,
        CurrentNetworkingStatus: {
          Ethernet0Status: ethernetStatus,
          Ethernet1Status: ethernetStatus,
          LastUpdatedTime: timestamp,
          NtpStatus: { ConnectionStatus: string, IpAddress: string, NtpServerName: string },
        },
      }),
    ),
    ListDevices: get(
      '/devices',
      { DeviceAggregatedStatusFilter: query, ...page, NameFilter: query, SortBy: query, SortOrder: query },
      { Devices: [partly({ DeviceId: string, Name: string })], NextToken: string },
    ),
    UpdateDeviceMetadata: put('/devices/{DeviceId}', { Description: string, ...deviceId }, { DeviceId: string }),
    DeleteDevice: del('/devices/{DeviceId}', { ...deviceId }, { DeviceId: string }),

    // Jobs that update appliances
    CreateJobForDevices: post(
      '/jobs',
      {
        DeviceIds: required([string]),
        DeviceJobConfig: { OTAJobConfig: { AllowMajorVersionUpdate: boolean, ImageVersion: required } },
        JobType: required,
      },
      { Jobs: [{ DeviceId: string, JobId: string }] },
    ),
    DescribeDeviceJob: get(
      '/jobs/{JobId}',
      { JobId: label },
      {
        CreatedTime: timestamp,
        DeviceTyx: string,
        DeviceId: string,
        DeviceName: string,
        DeviceType: string,
        ImageVersion: string,
        JobId: string,
        JobType: string,
        Status: string,
      },
    ),
    ListDevicesJobs: get(
      '/jobs',
      { DeviceId: query, ...page },
      { DeviceJobs: [partly({ DeviceId: string, JobId: string })], NextToken: string },
    ),

    // Nodes: the parts that applications are made of
    DescribeNode: get(
      '/nodes/{NodeId}',
      { NodeId: label, OwnerAccount: query },
      partly({
        NodeId: string,
        NodeInterface: {
          Inputs: [{ DefaultValue: string, Description: string, MaxConnections: integer, Name: string, Type: string }],
          Outputs: [{ Description: string, Name: string, Type: string }],
        },
      }),
    ),
    ListNodes: get(
      '/nodes',
      {
        Category: query('category'),
        ...lowerCasePage,
        OwnerAccount: query('ownerAccount'),
        PackageName: query('packageName'),
        PackageVersion: query('packageVersion'),
        PatchVersion: query('patchVersion'),
      },
      { NextToken: string, Nodes: [partly({ NodeId: string })] },
    ),
    CreateNodeFromTemplateJob: post(
      '/packages/template-job',
      {
        JobTags: jobTags,
        NodeDescription: string,
        NodeName: required,
        OutputPackageName: required,
        OutputPackageVersion: required,
        TemplateParameters: required(templateParameters),
        TemplateType: required,
      },
      { JobId: string },
    ),
    DescribeNodeFromTemplateJob: get(
      '/packages/template-job/{JobId}',
      { JobId: label },
      partly({
        JobId: string,
        JobTags: jobTags,
        NodeDescription: string,
        NodeName: string,
        OutputPackageName: string,
        OutputPackageVersion: string,
        Status: string,
        StatusMessage: string,
        TemplateParameters: templateParameters,
        TemplateType: string,
      }),
    ),
    ListNodeFromTemplateJobs: get(
      '/packages/template-job',
      { ...page },
      { NextToken: string, NodeFromTemplateJobs: [partly({ JobId: string })] },
    ),

    // Packages of nodes
    CreatePackage: post(
      '/packages',
      { PackageName: required, Tags: tags },
      { Tyx: string, PackageId: string, StorageLocation: storageLocation },
    ),
    DescribePackage: get(
      '/packages/metadata/{PackageId}',
      { PackageId: label },
      partly({
        Tyx: string,
        PackageId: string,
        PackageName: string,
        ReadAccessPrincipalTyxs: [string],
        StorageLocation: storageLocation,
        Tags: tags,
        WriteAccessPrincipalTyxs: [string],
      }),
    ),
    ListPackages: get(
      '/packages',
      { ...lowerCasePage },
      { NextToken: string, Packages: [partly({ PackageId: string, PackageName: string })] },
    ),
    DeletePackage: del('/packages/{PackageId}', { ForceDelete: query(boolean), PackageId: label }, {}),
    DescribePackageVersion: get(
      '/packages/metadata/{PackageId}/versions/{PackageVersion}',
      { OwnerAccount: query, ...versionId, PatchVersion: query },
      {
        IsLatestPatch: boolean,
        OwnerAccount: string,
        PackageTyx: string,
        PackageId: string,
        PackageName: string,
        PackageVersion: string,
        PatchVersion: string,
        RegisteredTime: timestamp,
        Status: string,
        StatusDescription: string,
      },
    ),
    RegisterPackageVersion: put(patchPath, { MarkLatest: boolean, OwnerAccount: string, ...patchId }, {}),
    DeregisterPackageVersion: del(patchPath, { OwnerAccount: query, ...patchId, UpdatedLatestPatchVersion: query }, {}),

    // Imports of packages
    CreatePackageImportJob: post(
      '/packages/import-jobs',
      {
        ClientToken: required,
        InputConfig: required(inputConfig),
        JobTags: jobTags,
        JobType: required,
        OutputConfig: required(outputConfig),
      },
      { JobId: string },
    ),
    DescribePackageImportJob: get(
      '/packages/import-jobs/{JobId}',
      { JobId: label },
      partly({
        ClientToken: string,
        InputConfig: inputConfig,
        JobId: string,
        JobTags: jobTags,
        JobType: string,
        Output: {
          OutputLODIXLocation: { BucketName: string, ObjectKey: string },
          PackageId: string,
          PackageVersion: string,
          PatchVersion: string,
        },
        OutputConfig: outputConfig,
        Status: string,
        StatusMessage: string,
      }),
    ),
    ListPackageImportJobs: get('/packages/import-jobs', { ...page }, { NextToken: string, PackageImportJobs: [partly({ JobId: string })] }),

    // Tags
    ...tagging('ResourceTyx', tags, { path: '/tags/{ResourceTyx}' }),
  },
);

/**
 * Lists the nine list operations of the model. Each entry is `null`, so no output member is named
 * as the holder of the items, and a caller has to know it: `DeviceJobs` for `ListDevicesJobs`, for
 * example, or `PackageObjects` for the dependencies. Token and limit are given as field names, not
 * as query keys, which is why operations with either key style fit here.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListApplicationInstanceDependencies: null,
    ListApplicationInstanceNodeInstances: null,
    ListApplicationInstances: null,
    ListDevices: null,
    ListDevicesJobs: null,
    ListNodeFromTemplateJobs: null,
    ListNodes: null,
    ListPackageImportJobs: null,
    ListPackages: null,
  },
);
