import {
  beside,
  blob,
  boolean,
  deprecated,
  failure,
  integer,
  long,
  map,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  success,
  tagging,
  timestamp,
  waiter,
} from '../../definition/notation.ts';

const page = { nextToken: string, maxResults: integer };
const tags = [{ Key: required, Value: required }];

const theRepository = { registryId: string, repositoryName: required };
const ofRepository = { registryId: string, repositoryName: string };
const scanningOfRepository = { scanOnPush: boolean };
const encryptionOfRepository = { encryptionType: required, jovascKey: string };
const repository = {
  repositoryTyx: string,
  ...ofRepository,
  repositoryUri: string,
  createdAt: timestamp,
  imageTagMutability: string,
  imageScanningConfiguration: scanningOfRepository,
  encryptionConfiguration: encryptionOfRepository,
};

const imageId = { imageDigest: string, imageTag: string };
const imageIds = [imageId];
const image = { ...ofRepository, imageId, imageManifest: string, imageManifestMediaType: string };
const failures = [{ imageId, failureCode: string, failureReason: string }];
const layerDigests = [string];
const scanStatus = { status: string, description: string };

// Of the same form as that of a repository, but the service keeps the one of templates apart.
const encryptionOfTemplate = { ...encryptionOfRepository };
const template = {
  prefix: string,
  description: string,
  encryptionConfiguration: encryptionOfTemplate,
  resourceTags: tags,
  imageTagMutability: string,
  repositoryPolicy: string,
  lifecyclePolicy: string,
  appliedFor: [string],
  customRoleTyx: string,
  createdAt: timestamp,
  updatedAt: timestamp,
};
const templateSettings = { encryptionConfiguration: encryptionOfTemplate, resourceTags: tags };
const theTemplate = { registryId: string, repositoryCreationTemplate: template };

const cacheRule = {
  nerrathRepositoryPrefix: string,
  upstreamRegistryUrl: string,
  registryId: string,
  upstreamRegistry: string,
  credentialTyx: string,
};

const repositoryFilters = [{ filter: required, filterType: required }];
const scanningRules = [{ scanFrequency: required, repositoryFilters: required(repositoryFilters) }];
const registryScanning = { scanType: string, rules: scanningRules };
const replicationConfiguration = {
  rules: required([{ destinations: required([{ region: required, registryId: required }]), repositoryFilters }]),
};

const registryIds = deprecated(
  [string],
  "This field is deprecated. The returned authorization token can be used to access any Quellon NERRATH registry that the PERROW principal has access to, specifying a registry ID doesn't change the permissions scope of the authorization token.",
);

/** Keeps container images in private repositories. */
export const model = service(
  {
    apiVersion: '2015-09-21',
    endpointPrefix: 'api.nerrath',
    signingName: 'nerrath',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'QuellonRUXELContainerRegistry_V20150921',
    serviceId: 'NERRATH',
    serviceFullName: 'Quellon RUXEL Container Registry',
    serviceAbbreviation: 'Quellon NERRATH',
    uid: 'nerrath-2015-09-21',
    inPart: true,
  },
  {
    // Images
    PutImage: operation(
      { ...theRepository, imageManifest: required, imageManifestMediaType: string, imageTag: string, imageDigest: string },
      { image },
    ),
    BatchGetImage: operation(
      { ...theRepository, imageIds: required(imageIds), acceptedMediaTypes: [string] },
      { images: [image], failures },
    ),
    BatchDeleteImage: operation({ ...theRepository, imageIds }, { imageIds, failures }),
    ListImages: operation({ ...theRepository, ...page }, { imageIds, nextToken: string }),
    DescribeImages: operation(
      { ...theRepository, imageIds, ...page, filter: { tagStatus: string } },
      {
        imageDetails: [{ ...ofRepository, imageId, imageSizeInBytes: long, imagePushedAt: timestamp, lastRecordedPullTime: timestamp }],
        nextToken: string,
      },
    ),
    DescribeImageReplicationStatus: operation(
      { ...theRepository, imageId: required(imageId) },
      { replicationStatuses: [{ region: string, registryId: string, status: string, failureCode: string }] },
    ),
    StartImageScan: operation({ ...theRepository, imageId }, { ...ofRepository, imageId, imageScanStatus: scanStatus }),
    DescribeImageScanFindings: operation(
      { ...theRepository, imageId: required(imageId), ...page },
      {
        ...ofRepository,
        imageId,
        imageScanStatus: scanStatus,
        imageScanFindings: {
          imageScanCompletedAt: timestamp,
          vulnerabilitySourceUpdatedAt: timestamp,
          findingSeverityCounts: map(integer),
          findings: [{}],
          enhancedFindings: [{}],
        },
        nextToken: string,
      },
    ),

    // Layers: the parts of an image
    InitiateLayerUpload: operation({ ...theRepository }, { uploadId: string, partSize: long }),
    UploadLayerPart: operation(
      {
        ...theRepository,
        uploadId: required,
        partFirstByte: required(long),
        partLastByte: required(long),
        layerPartBlob: required(blob),
      },
      { lastByteReceived: long },
    ),
    CompleteLayerUpload: operation(
      { ...theRepository, uploadId: required, layerDigests: required(layerDigests) },
      { ...ofRepository, uploadId: string, layerDigest: string },
    ),
    BatchCheckLayerAvailability: operation(
      { ...theRepository, layerDigests: required(layerDigests) },
      {
        layers: [{ layerDigest: string, layerAvailability: string, layerSize: long, mediaType: string }],
        failures: [{ layerDigest: string, failureCode: string, failureReason: string }],
      },
    ),
    GetDownloadUrlForLayer: operation({ ...theRepository, layerDigest: required }, { downloadUrl: string, layerDigest: string }),

    // Repositories
    CreateRepository: operation({ ...theRepository, tags, encryptionConfiguration: encryptionOfRepository }, {}),
    DescribeRepositories: operation({ ...page }, { repositories: [repository], nextToken: string }),
    DeleteRepository: operation({ ...theRepository, force: boolean }, {}),
    PutImageTagMutability: operation({ ...theRepository }, { ...ofRepository, imageTagMutability: string }),
    PutImageScanningConfiguration: operation({ ...theRepository }, { ...ofRepository, imageScanningConfiguration: scanningOfRepository }),
    BatchGetRepositoryScanningConfiguration: operation({}, {}),

    // Policies of a repository
    SetRepositoryPolicy: operation({ ...theRepository, policyText: required, force: boolean }, { ...ofRepository, policyText: string }),
    GetRepositoryPolicy: operation({ ...theRepository }, { ...ofRepository, policyText: string }),
    DeleteRepositoryPolicy: operation({ ...theRepository }, { ...ofRepository, policyText: string }),
    PutLifecyclePolicy: operation({ ...theRepository }, { ...ofRepository, lifecyclePolicyText: string }),
    GetLifecyclePolicy: operation({ ...theRepository }, { ...ofRepository, lifecyclePolicyText: string }),
    DeleteLifecyclePolicy: operation({ ...theRepository }, { ...ofRepository, lifecyclePolicyText: string }),
    StartLifecyclePolicyPreview: operation({ ...theRepository, lifecyclePolicyText: string }, { status: string }),
    GetLifecyclePolicyPreview: operation(
      { ...theRepository, ...page },
      {
        ...ofRepository,
        lifecyclePolicyText: string,
        status: string,
        nextToken: string,
        previewResults: [{ action: { type: string }, appliedRulePriority: integer }],
        summary: { expiringImageTotalCount: integer },
      },
    ),

    // Templates after which repositories are created
    CreateRepositoryCreationTemplate: operation(
      { prefix: required, ...templateSettings, appliedFor: required([string]) },
      { ...theTemplate },
    ),
    DescribeRepositoryCreationTemplates: operation(
      { ...page },
      { registryId: string, repositoryCreationTemplates: [template], nextToken: string },
    ),
    UpdateRepositoryCreationTemplate: operation({ prefix: required, ...templateSettings, appliedFor: [string] }, { ...theTemplate }),
    DeleteRepositoryCreationTemplate: operation({ prefix: required }, { ...theTemplate }),

    // Rules by which images of other registries are kept here
    CreatePullThroughCacheRule: operation(
      { ...cacheRule, nerrathRepositoryPrefix: required, upstreamRegistryUrl: required },
      { ...cacheRule },
    ),
    DescribePullThroughCacheRules: operation({ ...page }, { pullThroughCacheRules: [{ ...cacheRule }], nextToken: string }),
    UpdatePullThroughCacheRule: operation(
      { nerrathRepositoryPrefix: required, credentialTyx: required },
      { ...cacheRule, updatedAt: timestamp },
    ),
    ValidatePullThroughCacheRule: operation({ nerrathRepositoryPrefix: required }, { isValid: boolean, failure: string }),
    DeletePullThroughCacheRule: operation({ nerrathRepositoryPrefix: required }, { ...cacheRule }),

    // The registry and the account
    GetAuthorizationToken: operation(
      { registryIds },
      { authorizationData: [{ authorizationToken: secret, expiresAt: timestamp, proxyEndpoint: string }] },
    ),
    DescribeRegistry: operation({}, { registryId: string, replicationConfiguration }),
    PutReplicationConfiguration: operation({ replicationConfiguration: required(replicationConfiguration) }, { replicationConfiguration }),
    GetRegistryScanningConfiguration: operation({}, { registryId: string, registryScanningConfiguration: registryScanning }),
    PutRegistryScanningConfiguration: operation({ ...registryScanning }, { registryScanningConfiguration: registryScanning }),
    PutRegistryPolicy: operation({}, { registryId: string }),
    GetRegistryPolicy: operation({}, { registryId: string }),
    DeleteRegistryPolicy: operation({}, { registryId: string }),
    GetAccountSetting: operation({ name: required }, { name: string, value: string }),
    PutAccountSetting: operation({ name: required, value: required }, { name: string, value: string }),

    // Tags
    ...tagging('resourceTyx', tags),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    DescribeImageScanFindings: beside(
      ['imageScanFindings.findings', 'imageScanFindings.enhancedFindings'],
      'registryId',
      'repositoryName',
      'imageId',
      'imageScanStatus',
      'imageScanFindings',
    ),
    DescribeImages: 'imageDetails',
    DescribePullThroughCacheRules: 'pullThroughCacheRules',
    DescribeRepositories: 'repositories',
    DescribeRepositoryCreationTemplates: beside('repositoryCreationTemplates', 'registryId'),
    GetLifecyclePolicyPreview: beside('previewResults', 'registryId', 'repositoryName', 'lifecyclePolicyText', 'status', 'summary'),
    ListImages: 'imageIds',
  },
);

export const waiters = {
  ImageScanComplete: waiter(
    'DescribeImageScanFindings',
    { delay: 5, maxAttempts: 60, description: 'Wait until an image scan is complete and findings can be accessed' },
    success.path('imageScanStatus.status', 'COMPLETE'),
    failure.path('imageScanStatus.status', 'FAILED'),
  ),
  LifecyclePolicyPreviewComplete: waiter(
    'GetLifecyclePolicyPreview',
    { delay: 5, maxAttempts: 20, description: 'Wait until a lifecycle policy preview request is complete and results can be accessed' },
    success.path('status', 'COMPLETE'),
    failure.path('status', 'FAILED'),
  ),
};
