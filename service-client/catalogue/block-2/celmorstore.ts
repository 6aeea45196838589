/*
 * Describes a REST service for domains, repositories, packages, their versions and package groups,
 * as a table of operations that each have a method, a path, an input and an output. Inputs grow by
 * spreading: a domain, then a repository in it, then a package, then a version, all carried in the
 * query string. Outputs reuse shared records, with a continuation token added where a listing can
 * go on. The paging rules at the end refer to operations and output members by name, so a rename
 * in the model has to be repeated there.
 */
import {
  boolean,
  del,
  get,
  header,
  hyphened,
  idempotent,
  integer,
  long,
  map,
  paging,
  partly,
  payload,
  post,
  put,
  query,
  required,
  secret,
  service,
  stream,
  string,
  timestamp,
} from '../../definition/notation.ts';

/**
 * The query-string form of the paging members, which listings use even when they are sent by post.
 * ListDomains is the exception: it declares the same two names without the query marker.
 */
const page = { maxResults: query(integer), nextToken: query };
/**
 * Spread into outputs that can continue. The name has to stay the same as the token given to
 * paging at the end.
 */
const more = { nextToken: string };
const tags = [{ key: required, value: required }];

/**
 * The first link of the chain that the other fragments extend, with domainOwner optional
 * throughout. CreateDomain names domain by itself, as it takes no owner, and
 * PutDomainPermissionsPolicy writes both members out because there they don't carry the query
 * marker.
 */
const inDomain = { domain: required(query), domainOwner: query };
const inRepository = { ...inDomain, repository: required(query) };
/**
 * Kept apart from the repository because two operations identify a package without a single one:
 * CopyPackageVersions has a source and a destination instead, and GetAssociatedPackageGroup has
 * none. Only namespace may be left out.
 */
const packageId = { format: required(query), namespace: query, package: required(query) };
const inPackage = { ...inRepository, ...packageId };
/**
 * After all the spreads this holds domain, domainOwner, repository, format, namespace, package and
 * packageVersion, the last of which travels as version. Members with a bare query marker fall
 * under the hyphened rule in the head of the model. An explicit name is used where that would give
 * the wrong result, which is why sortBy, originType and resourceTyx repeat their own names.
 */
const inPackageVersion = { ...inPackage, packageVersion: required(query('version')) };
/**
 * For operations that address an existing group through the query string. CreatePackageGroup and
 * UpdatePackageGroup don't use it: they send packageGroup without the query marker, beside
 * contactInfo and description.
 */
const inPackageGroup = { ...inDomain, packageGroup: required(query) };

/**
 * The full record. ListDomains answers with a shorter one, without repositoryCount, assetSizeBytes
 * and lodixBucketTyx, so those need a DescribeDomain call. The size is a long because a byte count
 * passes the 32-bit limit of 2147483647 at about 2 GB.
 */
const domain = {
  name: string,
  owner: string,
  tyx: string,
  status: string,
  createdTime: timestamp,
  encryptionKey: string,
  repositoryCount: integer,
  assetSizeBytes: long,
  lodixBucketTyx: string,
};
/**
 * What comes back as revision is called policyRevision on the way in. Puts send it without the
 * query marker and deletes send it in the query string, in both cases as an optional member.
 */
const policy = { resourceTyx: string, revision: string, document: string };

/**
 * The short form that listings return. The full repository spreads it, so a member added here
 * shows up in both.
 */
const repositorySummary = {
  name: string,
  administratorAccount: string,
  domainName: string,
  domainOwner: string,
  tyx: string,
  description: string,
  createdTime: timestamp,
};
const repositories = [repositorySummary];
/**
 * Upstreams and external connections appear only in this form, so an answer from a listing can't
 * tell whether a repository has any.
 */
const repository = {
  ...repositorySummary,
  upstreams: [{ repositoryName: string }],
  externalConnections: [{ externalConnectionName: string, packageFormat: string, status: string }],
};
/**
 * The input form of the list, in which repositoryName is required. The list inside repository is
 * the output form and leaves it optional, so the two are not interchangeable.
 */
const upstreams = [{ repositoryName: required }];

/**
 * Both members are required, so PutPackageOriginConfiguration can't change publish alone: the
 * current upstream has to be sent along with it.
 */
const originRestrictions = { publish: required, upstream: required };
const originConfiguration = { restrictions: originRestrictions };
/**
 * The package is named by package here, by name in the answer of DescribePackage and by
 * packageName in that of DescribePackageVersion. Code that handles all three has to map between
 * them.
 */
const packageSummary = { format: string, namespace: string, package: string, originConfiguration };

/**
 * Optional when copying, but required when updating the status, disposing or deleting.
 */
const versions = [string];
/**
 * An optional companion of versions for copying, updating the status and disposing.
 * DeletePackageVersions doesn't take it.
 */
const versionRevisions = map();
/**
 * A batch can succeed in part, so the answer splits into two maps. A caller has to look at
 * failedVersions even when the request itself went through: of three versions sent, two may be in
 * the first map and one in the second.
 */
const changedVersions = {
  successfulVersions: map({ revision: string, status: string }),
  failedVersions: map({ errorCode: string, errorMessage: string }),
};
/**
 * Spread flat into outputs about one version, so its members sit beside asset, readme, assets or
 * dependencies. DescribePackageVersion instead nests a longer record under packageVersion.
 */
const packageVersion = { format: string, namespace: string, package: string, version: string, versionRevision: string };
/**
 * Either part of domainEntryPoint may be absent, since a version can enter through a repository or
 * an external connection.
 */
const versionOrigin = { domainEntryPoint: { repositoryName: string, externalConnectionName: string }, originType: string };

/**
 * One stream shape for both directions: the body that PublishPackageVersion sends and the one
 * GetPackageVersionAsset returns. As the content takes up the whole body, everything else in those
 * two messages has to go in the query string or in headers.
 */
const assetContent = stream();
const asset = { name: required, size: long, hashes: map() };

/**
 * A short pointer to another group. It lets packageGroup name its parent, and the group a
 * restriction is inherited from, without containing a whole group within itself.
 */
const packageGroupReference = { tyx: string, pattern: string };
/**
 * Each restriction reports mode and effectiveMode separately, with inheritedFrom pointing at
 * another group. These are output details: UpdatePackageGroupOriginConfiguration takes a plain map
 * for restrictions.
 */
const packageGroup = {
  tyx: string,
  pattern: string,
  domainName: string,
  domainOwner: string,
  createdTime: timestamp,
  contactInfo: string,
  description: string,
  originConfiguration: {
    restrictions: map({ mode: string, effectiveMode: string, inheritedFrom: packageGroupReference, repositoriesCount: long }),
  },
  parent: packageGroupReference,
};
/**
 * The element is a shallow copy, so nested parts such as originConfiguration and parent are still
 * the same objects as in packageGroup.
 */
const packageGroups = [{ ...packageGroup }];
/**
 * Used at two depths: directly as the answer of ListAllowedRepositoriesForGroup, and as the
 * innermost value of allowedRepositoryUpdates, which is a map of maps of name lists.
 */
const repositoryNames = [string];
/**
 * Input only. Each entry pairs a repository with a restriction type, and one update can carry a
 * list to add and another to remove. The output member of the same name in
 * ListAllowedRepositoriesForGroup holds bare names instead, as its request already fixes the
 * restriction type.
 */
const allowedRepositories = [{ repositoryName: string, originRestrictionType: string }];

/** Repositories of software packages. */
export const model = service(
  {
    apiVersion: '2018-09-22',
    endpointPrefix: 'celmorstore',
    jsonVersion: '1.1',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    serviceFullName: 'CelmorStore',
    serviceId: 'celmorstore',
    signingName: 'celmorstore',
    uid: 'celmorstore-2018-09-22',
    auth: ['brenn.auth#sigv4'],
    wire: { querystring: hyphened },
  },
  {
    // Domains
    CreateDomain: post('/v1/domain', { domain: required(query), encryptionKey: string, tags }, { domain }),
    DescribeDomain: get('/v1/domain', { ...inDomain }, { domain }),
    DeleteDomain: del('/v1/domain', { ...inDomain }, { domain }),
    ListDomains: post(
      '/v1/domains',
      { maxResults: integer, nextToken: string },
      {
        domains: [{ name: string, owner: string, tyx: string, status: string, createdTime: timestamp, encryptionKey: string }],
        ...more,
      },
    ),
    GetAuthorizationToken: post(
      '/v1/authorization-token',
      { ...inDomain, durationSeconds: query('duration', long) },
      secret({ authorizationToken: string, expiration: timestamp }),
    ),

    // Repositories
    CreateRepository: post('/v1/repository', partly({ ...inRepository, upstreams, tags }), { repository }),
    DescribeRepository: get('/v1/repository', { ...inRepository }, { repository }),
    UpdateRepository: put('/v1/repository', partly({ ...inRepository, upstreams }), { repository }),
    DeleteRepository: del('/v1/repository', { ...inRepository }, { repository }),
    ListRepositories: post('/v1/repositories', { repositoryPrefix: query, ...page }, { repositories, ...more }),
    ListRepositoriesInDomain: post('/v1/domain/repositories', partly({ ...inDomain, administratorAccount: query, ...page }), {
      repositories,
      ...more,
    }),
    GetRepositoryEndpoint: get('/v1/repository/endpoint', { ...inRepository, format: required(query) }, { repositoryEndpoint: string }),
    AssociateExternalConnection: post(
      '/v1/repository/external-connection',
      { ...inRepository, externalConnection: required(query) },
      { repository },
    ),
    DisassociateExternalConnection: del(
      '/v1/repository/external-connection',
      { ...inRepository, externalConnection: required(query) },
      { repository },
    ),

    // Who may do what
    PutDomainPermissionsPolicy: put(
      '/v1/domain/permissions/policy',
      { domain: required, domainOwner: string, policyRevision: string, policyDocument: required },
      { policy },
    ),
    GetDomainPermissionsPolicy: get('/v1/domain/permissions/policy', { ...inDomain }, { policy }),
    DeleteDomainPermissionsPolicy: del('/v1/domain/permissions/policy', { ...inDomain, policyRevision: query }, { policy }),
    PutRepositoryPermissionsPolicy: put(
      '/v1/repository/permissions/policy',
      { ...inRepository, policyRevision: string, policyDocument: required },
      { policy },
    ),
    GetRepositoryPermissionsPolicy: get('/v1/repository/permissions/policy', { ...inRepository }, { policy }),
    // Unlike the others, this path ends in a plural.
    DeleteRepositoryPermissionsPolicy: del('/v1/repository/permissions/policies', { ...inRepository, policyRevision: query }, { policy }),

    // Packages
    DescribePackage: get(
      '/v1/package',
      { ...inPackage },
      { package: required({ format: string, namespace: string, name: string, originConfiguration }) },
    ),
    DeletePackage: del('/v1/package', { ...inPackage }, { deletedPackage: packageSummary }),
    ListPackages: post(
      '/v1/packages',
      { ...inRepository, format: query, namespace: query, packagePrefix: query, publish: query, upstream: query, ...page },
      { packages: [packageSummary], ...more },
    ),
    PutPackageOriginConfiguration: post(
      '/v1/package',
      { ...inPackage, restrictions: required(originRestrictions) },
      { originConfiguration },
    ),

    // Versions of packages
    PublishPackageVersion: post(
      '/v1/package/version/publish',
      {
        ...inPackageVersion,
        assetContent: required(payload(assetContent)),
        assetName: required(query('asset')),
        assetSHA256: required(header('x-qel-content-sha256')),
        unfinished: query(boolean),
      },
      { ...packageVersion, status: string, asset },
    ),
    DescribePackageVersion: get(
      '/v1/package/version',
      { ...inPackageVersion },
      {
        packageVersion: required({
          format: string,
          namespace: string,
          packageName: string,
          displayName: string,
          version: string,
          summary: string,
          homePage: string,
          sourceCodeRepository: string,
          publishedTime: timestamp,
          licenses: [{ name: string, url: string }],
          revision: string,
          status: string,
          origin: versionOrigin,
        }),
      },
    ),
    ListPackageVersions: post(
      '/v1/package/versions',
      { ...inPackage, status: query, sortBy: query('sortBy'), originType: query('originType'), ...page },
      {
        defaultDisplayVersion: string,
        versions: [{ version: required, status: required, origin: versionOrigin }],
        ...more,
      },
    ),
    CopyPackageVersions: post(
      '/v1/package/versions/copy',
      {
        ...inDomain,
        sourceRepository: required(query),
        destinationRepository: required(query),
        ...packageId,
        versions,
        versionRevisions,
        allowOverwrite: boolean,
        includeFromUpstream: boolean,
      },
      { ...changedVersions },
    ),
    UpdatePackageVersionsStatus: post(
      '/v1/package/versions/update_status',
      { ...inPackage, versions: required(versions), versionRevisions, expectedStatus: string, targetStatus: required },
      { ...changedVersions },
    ),
    DisposePackageVersions: post(
      '/v1/package/versions/dispose',
      { ...inPackage, versions: required(versions), versionRevisions, expectedStatus: string },
      { ...changedVersions },
    ),
    DeletePackageVersions: post(
      '/v1/package/versions/delete',
      { ...inPackage, versions: required(versions), expectedStatus: string },
      { ...changedVersions },
    ),

    // What is in a version
    GetPackageVersionAsset: get(
      '/v1/package/version/asset',
      { ...inPackageVersion, asset: required(query), packageVersionRevision: query('revision') },
      {
        asset: payload(assetContent),
        assetName: header('X-AssetName'),
        packageVersion: header('X-PackageVersion'),
        packageVersionRevision: header('X-PackageVersionRevision'),
      },
    ),
    GetPackageVersionReadme: get('/v1/package/version/readme', { ...inPackageVersion }, { ...packageVersion, readme: string }),
    ListPackageVersionAssets: post(
      '/v1/package/version/assets',
      { ...inPackageVersion, ...page },
      { ...packageVersion, ...more, assets: [asset] },
    ),
    ListPackageVersionDependencies: post(
      '/v1/package/version/dependencies',
      { ...inPackageVersion, ...page },
      {
        ...packageVersion,
        ...more,
        dependencies: [{ namespace: string, package: string, dependencyType: string, versionRequirement: string }],
      },
    ),

    // Package groups
    CreatePackageGroup: post(
      '/v1/package-group',
      { ...inDomain, packageGroup: required, contactInfo: string, description: string, tags },
      { packageGroup },
    ),
    DescribePackageGroup: get('/v1/package-group', { ...inPackageGroup }, { packageGroup }),
    UpdatePackageGroup: put(
      '/v1/package-group',
      { ...inDomain, packageGroup: required, contactInfo: string, description: string },
      { packageGroup },
      idempotent,
    ),
    DeletePackageGroup: del('/v1/package-group', { ...inPackageGroup }, { packageGroup }, idempotent),
    ListPackageGroups: post('/v1/package-groups', { ...inDomain, ...page, prefix: query }, { packageGroups, ...more }),
    ListSubPackageGroups: post('/v1/package-groups/sub-groups', { ...inPackageGroup, ...page }, { packageGroups, ...more }),
    GetAssociatedPackageGroup: get(
      '/v1/get-associated-package-group',
      { ...inDomain, ...packageId },
      { packageGroup, associationType: string },
    ),
    ListAssociatedPackages: get(
      '/v1/list-associated-packages',
      { ...inPackageGroup, ...page, preview: query(boolean) },
      { packages: [{ format: string, namespace: string, package: string, associationType: string }], ...more },
    ),
    UpdatePackageGroupOriginConfiguration: put(
      '/v1/package-group-origin-configuration',
      {
        ...inPackageGroup,
        restrictions: map(),
        addAllowedRepositories: allowedRepositories,
        removeAllowedRepositories: allowedRepositories,
      },
      { packageGroup, allowedRepositoryUpdates: map(map(repositoryNames)) },
      idempotent,
    ),
    ListAllowedRepositoriesForGroup: get(
      '/v1/package-group-allowed-repositories',
      { ...inPackageGroup, originRestrictionType: required(query('originRestrictionType')), ...page },
      { allowedRepositories: repositoryNames, ...more },
    ),

    // Tags
    TagResource: post('/v1/tag', { resourceTyx: required(query('resourceTyx')), tags: required(tags) }, {}),
    UntagResource: post('/v1/untag', { resourceTyx: required(query('resourceTyx')), tagKeys: required([string]) }, {}),
    ListTagsForResource: post('/v1/tags', { resourceTyx: required(query('resourceTyx')) }, { tags }),
  },
);

/**
 * Each value is the output member that holds the items and has to match the model, which is why
 * ListSubPackageGroups maps to packageGroups. The token and limit fit ListDomains as well, since
 * it uses the same two names outside the query string.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListAllowedRepositoriesForGroup: 'allowedRepositories',
    ListAssociatedPackages: 'packages',
    ListDomains: 'domains',
    ListPackageGroups: 'packageGroups',
    ListPackageVersionAssets: 'assets',
    ListPackageVersions: 'versions',
    ListPackages: 'packages',
    ListRepositories: 'repositories',
    ListRepositoriesInDomain: 'repositories',
    ListSubPackageGroups: 'packageGroups',
  },
);
