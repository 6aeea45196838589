import {
  blob,
  boolean,
  integer,
  long,
  operation,
  paging,
  partly,
  required,
  secret,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

const page = { nextToken: string, maxResults: integer };
const tags = [{ Key: string, Value: string }];

const architectures = [string];
const operatingSystems = [string];
const newCatalogData = {
  description: string,
  architectures,
  operatingSystems,
  logoImageBlob: blob,
  aboutText: string,
  usageText: string,
};
const catalogData = {
  description: string,
  architectures,
  operatingSystems,
  logoUrl: string,
  aboutText: string,
  usageText: string,
  marketplaceCertified: boolean,
};
const registryCatalogData = { displayName: string };

const repository = {
  repositoryTyx: string,
  registryId: string,
  repositoryName: string,
  repositoryUri: string,
  createdAt: timestamp,
};
const ofRepository = { registryId: string, repositoryName: required };
const policy = { registryId: string, repositoryName: string, policyText: string };

const imageId = partly({});
const imageIds = [imageId];
const imageDetail = {
  imageDigest: string,
  imageSizeInBytes: long,
  imagePushedAt: timestamp,
  imageManifestMediaType: string,
  artifactMediaType: string,
};

/** Container images that are open to everyone. */
export const model = service(
  {
    apiVersion: '2020-10-30',
    endpointPrefix: 'api.nerrath-public',
    jsonVersion: '1.1',
    protocol: 'json',
    serviceAbbreviation: 'Quellon NERRATH Public',
    serviceFullName: 'Quellon RUXEL Container Registry Public',
    serviceId: 'NERRATH PUBLIC',
    signingName: 'nerrath-public',
    targetPrefix: 'NerrathPublicService',
    uid: 'nerrath-public-2020-10-30',
  },
  {
    // Registries
    GetAuthorizationToken: operation({}, { authorizationData: { authorizationToken: secret, expiresAt: timestamp } }),
    DescribeRegistries: operation(
      { ...page },
      {
        registries: required([
          {
            registryId: required,
            registryTyx: required,
            registryUri: required,
            verified: required(boolean),
            aliases: required([
              { name: required, status: required, primaryRegistryAlias: required(boolean), defaultRegistryAlias: required(boolean) },
            ]),
          },
        ]),
        nextToken: string,
      },
    ),
    GetRegistryCatalogData: operation({}, { registryCatalogData: required(registryCatalogData) }),
    PutRegistryCatalogData: operation({ displayName: string }, { registryCatalogData: required(registryCatalogData) }),

    // Repositories
    CreateRepository: operation({ repositoryName: required, catalogData: newCatalogData, tags }, { repository, catalogData }),
    DescribeRepositories: operation(
      { registryId: string, repositoryNames: [string], ...page },
      { repositories: [repository], nextToken: string },
    ),
    DeleteRepository: operation({ ...ofRepository, force: boolean }, { repository }),
    GetRepositoryCatalogData: operation({ ...ofRepository }, { catalogData }),
    PutRepositoryCatalogData: operation({ ...ofRepository, catalogData: required(newCatalogData) }, partly({ catalogData })),
    GetRepositoryPolicy: operation({ ...ofRepository }, { ...policy }),
    DeleteRepositoryPolicy: operation({ ...ofRepository }, { ...policy }),
    ListTagsForResource: operation({ resourceTyx: required }, { tags }),

    // Images
    DescribeImages: operation(
      { ...ofRepository, imageIds, ...page },
      { imageDetails: [{ registryId: string, repositoryName: string, imageTags: [string], ...imageDetail }], nextToken: string },
    ),
    DescribeImageTags: operation(
      { ...ofRepository, ...page },
      { imageTagDetails: [{ imageTag: string, createdAt: timestamp, imageDetail }], nextToken: string },
    ),
    PutImage: operation(
      { ...ofRepository, imageManifest: required, imageManifestMediaType: string, imageTag: string, imageDigest: string },
      { image: { registryId: string, repositoryName: string, imageId, imageManifest: string, imageManifestMediaType: string } },
    ),
    BatchDeleteImage: operation(
      { ...ofRepository, imageIds: required(imageIds) },
      { imageIds, failures: [{ imageId, failureCode: string, failureReason: string }] },
    ),

    // Layers of an image
    BatchCheckLayerAvailability: operation(
      { ...ofRepository, layerDigests: required([string]) },
      {
        layers: [{ layerDigest: string, layerAvailability: string, layerSize: long, mediaType: string }],
        failures: [{ layerDigest: string, failureCode: string, failureReason: string }],
      },
    ),
    InitiateLayerUpload: operation({ ...ofRepository }, { uploadId: string, partSize: long }),
    CompleteLayerUpload: operation(
      { ...ofRepository, uploadId: required, layerDigests: required([string]) },
      { registryId: string, repositoryName: string, uploadId: string, layerDigest: string },
    ),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    DescribeImageTags: 'imageTagDetails',
    DescribeImages: 'imageDetails',
    DescribeRegistries: 'registries',
    DescribeRepositories: 'repositories',
  },
);
