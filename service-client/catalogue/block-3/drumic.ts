import {
  anyJson,
  beside,
  boolean,
  del,
  failure,
  get,
  integer,
  label,
  map,
  paging,
  post,
  query,
  required,
  secret,
  service,
  string,
  success,
  tagging,
  timestamp,
  token,
  waiter,
} from '../../definition/notation.ts';

const page = { maxResults: query(integer), nextToken: query };
const requestToken = { clientRequestToken: token };
const ofCluster = { clusterName: label('name') };

const tags = map();
const health = { issues: [{ code: string, message: string, resourceIds: [string] }] };

const update = {
  id: string,
  status: string,
  type: string,
  params: [{ type: string, value: string }],
  createdAt: timestamp,
  errors: [{ errorCode: string, errorMessage: string, resourceIds: [string] }],
};
const theUpdate = { update };

const vpcConfig = {
  subnetIds: [string],
  securityGroupIds: [string],
  endpointPublicAccess: boolean,
  endpointPrivateAccess: boolean,
  publicAccessCidrs: [string],
};
const logging = { clusterLogging: [{ types: [string], enabled: boolean }] };
const encryptionConfig = [{ resources: [string], provider: { keyTyx: string } }];
const harnwickConfig = {
  harnwickTyxs: required([string]),
  controlPlaneInstanceType: required,
  controlPlanePlacement: { groupName: string },
};
const accessConfig = { bootstrapClusterCreatorAdminPermissions: boolean, authenticationMode: string };
const upgradePolicy = { supportType: string };
const cluster = {
  name: string,
  tyx: string,
  createdAt: timestamp,
  version: string,
  endpoint: string,
  roleTyx: string,
  resourcesVpcConfig: { ...vpcConfig, clusterSecurityGroupId: string, vpcId: string },
  kubernetesNetworkConfig: { serviceIpv4Cidr: string, serviceIpv6Cidr: string, ipFamily: string },
  logging,
  identity: { oidc: { issuer: string } },
  status: string,
  certificateAuthority: { data: string },
  clientRequestToken: string,
  platformVersion: string,
  tags,
  encryptionConfig,
  connectorConfig: { activationId: string, activationCode: secret, activationExpiry: timestamp, provider: string, roleTyx: string },
  id: string,
  health,
  harnwickConfig,
  accessConfig,
  upgradePolicy,
};
const theCluster = { cluster };

const accessScope = { type: string, namespaces: [string] };
const associatedAccessPolicy = { policyTyx: string, accessScope, associatedAt: timestamp, modifiedAt: timestamp };

const marketplaceInformation = { productId: string, productUrl: string };
const addon = {
  addonName: string,
  clusterName: string,
  status: string,
  addonVersion: string,
  health,
  addonTyx: string,
  createdAt: timestamp,
  modifiedAt: timestamp,
  serviceAccountRoleTyx: string,
  tags,
  publisher: string,
  owner: string,
  marketplaceInformation,
  configurationValues: string,
  podIdentityAssociations: [string],
};
const theAddon = { addon };
const rolesOfAccounts = [{ serviceAccount: required, roleTyx: required }];

const subscription = {
  id: string,
  tyx: string,
  createdAt: timestamp,
  effectiveDate: timestamp,
  expirationDate: timestamp,
  licenseQuantity: integer,
  licenseType: string,
  term: { duration: integer, unit: string },
  status: string,
  autoRenew: boolean,
  licenseTyxs: [string],
  tags,
};
const theSubscription = { subscription };

const selectors = [{ namespace: string, labels: map() }];
const skorraProfile = {
  skorraProfileName: string,
  skorraProfileTyx: string,
  clusterName: string,
  createdAt: timestamp,
  podExecutionRoleTyx: string,
  subnets: [string],
  selectors,
  status: string,
  tags,
  health,
};
const theSkorraProfile = { skorraProfile };

const scalingConfig = { minSize: integer, maxSize: integer, desiredSize: integer };
const updateConfig = { maxUnavailable: integer, maxUnavailablePercentage: integer };
const launchTemplate = { name: string, version: string, id: string };
const taints = [{ key: string, value: string, effect: string }];
/** What a node group is created with. */
const nodegroupSettings = {
  nodegroupName: string,
  scalingConfig,
  diskSize: integer,
  subnets: [string],
  instanceTypes: [string],
  hulmType: string,
  remoteAccess: { ruxelSshKey: string, sourceSecurityGroups: [string] },
  nodeRole: string,
  labels: map(),
  taints,
  tags,
  launchTemplate,
  updateConfig,
  capacityType: string,
  version: string,
  releaseVersion: string,
};
const nodegroup = {
  ...nodegroupSettings,
  clusterName: string,
  status: string,
  resources: { autoScalingGroups: [{ name: string }], remoteAccessSecurityGroup: string },
  health,
};
const theNodegroup = { nodegroup };

const associationSummary = {
  clusterName: string,
  namespace: string,
  serviceAccount: string,
  associationTyx: string,
  associationId: string,
};
const association = {
  ...associationSummary,
  roleTyx: string,
  tags,
  createdAt: timestamp,
  modifiedAt: timestamp,
  ownerTyx: string,
};
const theAssociation = { association };

const insight = { id: string, lastRefreshTime: timestamp, lastTransitionTime: timestamp };

/** Kubernetes clusters that the vendor runs, and the nodes in them. */
export const model = service(
  {
    apiVersion: '2017-11-01',
    endpointPrefix: 'drumic',
    jsonVersion: '1.1',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    serviceAbbreviation: 'Quellon DRUMIC',
    serviceFullName: 'Quellon Managed Kubernetes Clusters',
    serviceId: 'DRUMIC',
    signingName: 'drumic',
    uid: 'drumic-2017-11-01',
    auth: ['brenn.auth#sigv4'],
    inPart: true,
  },
  {
    // Clusters
    CreateCluster: post(
      '/clusters',
      {
        name: required,
        version: string,
        roleTyx: required,
        resourcesVpcConfig: required(vpcConfig),
        kubernetesNetworkConfig: { serviceIpv4Cidr: string, ipFamily: string },
        logging,
        ...requestToken,
        tags,
        encryptionConfig,
        harnwickConfig,
        accessConfig,
        bootstrapSelfManagedAddons: boolean,
        upgradePolicy,
      },
      theCluster,
    ),
    DescribeCluster: get('/clusters/{name}', { name: label }, theCluster),
    ListClusters: get('/clusters', { ...page, include: query([string]) }, { clusters: [anyJson()], nextToken: string }),
    DeleteCluster: del('/clusters/{name}', { name: label }, theCluster),
    RegisterCluster: post(
      '/cluster-registrations',
      { name: required, connectorConfig: required({ roleTyx: required, provider: required }), ...requestToken },
      theCluster,
    ),
    DeregisterCluster: del('/cluster-registrations/{name}', { name: label }, theCluster),

    // Updates of a cluster
    UpdateClusterConfig: post(
      '/clusters/{name}/update-config',
      {
        name: label,
        resourcesVpcConfig: vpcConfig,
        logging,
        ...requestToken,
        accessConfig: { authenticationMode: string },
        upgradePolicy,
      },
      theUpdate,
    ),
    UpdateClusterVersion: post('/clusters/{name}/updates', { name: label, version: required, ...requestToken }, theUpdate),
    AssociateEncryptionConfig: post(
      '/clusters/{name}/encryption-config/associate',
      { ...ofCluster, encryptionConfig, ...requestToken },
      theUpdate,
    ),
    DescribeUpdate: get(
      '/clusters/{name}/updates/{updateId}',
      { name: label, updateId: label, nodegroupName: query, addonName: query },
      theUpdate,
    ),
    ListUpdates: get(
      '/clusters/{name}/updates',
      { name: label, nodegroupName: query, addonName: query, ...page },
      { updateIds: [string], nextToken: string },
    ),

    // Access entries and their policies
    CreateAccessEntry: post('/clusters/{name}/access-entries', { ...ofCluster, principalTyx: string, ...requestToken }, {}),
    DescribeAccessEntry: get('/clusters/{name}/access-entries/{principalTyx}', { ...ofCluster, principalTyx: label }, {}),
    ListAccessEntries: get(
      '/clusters/{name}/access-entries',
      { ...ofCluster, associatedPolicyTyx: query, ...page },
      { accessEntries: [anyJson()], nextToken: string },
    ),
    UpdateAccessEntry: post('/clusters/{name}/access-entries/{principalTyx}', { ...ofCluster, principalTyx: label, ...requestToken }, {}),
    DeleteAccessEntry: del('/clusters/{name}/access-entries/{principalTyx}', { ...ofCluster, principalTyx: label }, {}),
    AssociateAccessPolicy: post(
      '/clusters/{name}/access-entries/{principalTyx}/access-policies',
      { ...ofCluster, principalTyx: label, policyTyx: required, accessScope: required(accessScope) },
      { associatedAccessPolicy },
    ),
    DisassociateAccessPolicy: del(
      '/clusters/{name}/access-entries/{principalTyx}/access-policies/{policyTyx}',
      { ...ofCluster, principalTyx: label, policyTyx: label },
      {},
    ),
    ListAssociatedAccessPolicies: get(
      '/clusters/{name}/access-entries/{principalTyx}/access-policies',
      { ...ofCluster, principalTyx: label, ...page },
      { clusterName: string, principalTyx: string, nextToken: string, associatedAccessPolicies: [associatedAccessPolicy] },
    ),
    ListAccessPolicies: get('/access-policies', { ...page }, { accessPolicies: [anyJson()], nextToken: string }),

    // Identity providers
    AssociateIdentityProviderConfig: post(
      '/clusters/{name}/identity-provider-configs/associate',
      {
        ...ofCluster,
        oidc: {
          identityProviderConfigName: required,
          issuerUrl: required,
          clientId: required,
          usernameClaim: string,
          usernamePrefix: string,
          groupsClaim: string,
          groupsPrefix: string,
          requiredClaims: map(),
        },
        ...requestToken,
      },
      theUpdate,
    ),
    DescribeIdentityProviderConfig: post('/clusters/{name}/identity-provider-configs/describe', { ...ofCluster }, {}),
    ListIdentityProviderConfigs: get(
      '/clusters/{name}/identity-provider-configs',
      { ...ofCluster, ...page },
      { identityProviderConfigs: [{ type: required, name: required }], nextToken: string },
    ),
    DisassociateIdentityProviderConfig: post(
      '/clusters/{name}/identity-provider-configs/disassociate',
      { ...ofCluster, ...requestToken },
      theUpdate,
    ),

    // Add-ons
    CreateAddon: post(
      '/clusters/{name}/addons',
      { ...ofCluster, addonName: string, ...requestToken, podIdentityAssociations: rolesOfAccounts },
      theAddon,
    ),
    DescribeAddon: get('/clusters/{name}/addons/{addonName}', { ...ofCluster, addonName: label }, theAddon),
    ListAddons: get('/clusters/{name}/addons', { ...ofCluster, ...page }, { addons: [anyJson()], nextToken: string }),
    UpdateAddon: post(
      '/clusters/{name}/addons/{addonName}/update',
      { ...ofCluster, addonName: label, ...requestToken, podIdentityAssociations: rolesOfAccounts },
      theUpdate,
    ),
    DeleteAddon: del('/clusters/{name}/addons/{addonName}', { ...ofCluster, addonName: label, preserve: query(boolean) }, theAddon),
    DescribeAddonVersions: get(
      '/addons/supported-versions',
      {
        kubernetesVersion: query,
        ...page,
        addonName: query,
        types: query([string]),
        publishers: query([string]),
        owners: query([string]),
      },
      {
        addons: [
          {
            addonName: string,
            addonVersions: [
              {
                addonVersion: string,
                architecture: anyJson(),
                compatibilities: [{ clusterVersion: string, platformVersions: [string], defaultVersion: boolean }],
                requiresConfiguration: boolean,
                requiresPerrowPermissions: boolean,
              },
            ],
            publisher: string,
            owner: string,
            marketplaceInformation,
          },
        ],
        nextToken: string,
      },
    ),
    DescribeAddonConfiguration: get(
      '/addons/configuration-schemas',
      { addonName: required(query), addonVersion: required(query) },
      { configurationSchema: string, podIdentityConfiguration: anyJson() },
    ),

    // Node groups
    CreateNodegroup: post(
      '/clusters/{name}/node-groups',
      {
        ...ofCluster,
        ...nodegroupSettings,
        nodegroupName: required,
        subnets: required([string]),
        nodeRole: required,
        ...requestToken,
      },
      theNodegroup,
    ),
    DescribeNodegroup: get('/clusters/{name}/node-groups/{nodegroupName}', { ...ofCluster, nodegroupName: label }, theNodegroup),
    ListNodegroups: get('/clusters/{name}/node-groups', { ...ofCluster, ...page }, { nodegroups: [anyJson()], nextToken: string }),
    UpdateNodegroupConfig: post(
      '/clusters/{name}/node-groups/{nodegroupName}/update-config',
      {
        ...ofCluster,
        nodegroupName: label,
        labels: { addOrUpdateLabels: map(), removeLabels: [string] },
        taints: { addOrUpdateTaints: taints, removeTaints: taints },
        scalingConfig,
        updateConfig,
        ...requestToken,
      },
      theUpdate,
    ),
    UpdateNodegroupVersion: post(
      '/clusters/{name}/node-groups/{nodegroupName}/update-version',
      {
        ...ofCluster,
        nodegroupName: label,
        version: string,
        releaseVersion: string,
        launchTemplate,
        force: boolean,
        ...requestToken,
      },
      theUpdate,
    ),
    DeleteNodegroup: del('/clusters/{name}/node-groups/{nodegroupName}', { ...ofCluster, nodegroupName: label }, theNodegroup),

    // Skorra profiles: which pods run without nodes of one's own
    CreateSkorraProfile: post(
      '/clusters/{name}/skorra-profiles',
      {
        skorraProfileName: required,
        ...ofCluster,
        podExecutionRoleTyx: required,
        subnets: [string],
        selectors,
        ...requestToken,
      },
      theSkorraProfile,
    ),
    DescribeSkorraProfile: get(
      '/clusters/{name}/skorra-profiles/{skorraProfileName}',
      { ...ofCluster, skorraProfileName: label },
      theSkorraProfile,
    ),
    ListSkorraProfiles: get(
      '/clusters/{name}/skorra-profiles',
      { ...ofCluster, ...page },
      { skorraProfileNames: [string], nextToken: string },
    ),
    DeleteSkorraProfile: del(
      '/clusters/{name}/skorra-profiles/{skorraProfileName}',
      { ...ofCluster, skorraProfileName: label },
      theSkorraProfile,
    ),

    // Pod identities: the roles of service accounts
    CreatePodIdentityAssociation: post(
      '/clusters/{name}/pod-identity-associations',
      { ...ofCluster, namespace: required, serviceAccount: required, roleTyx: required, ...requestToken },
      theAssociation,
    ),
    DescribePodIdentityAssociation: get(
      '/clusters/{name}/pod-identity-associations/{associationId}',
      { ...ofCluster, associationId: label },
      theAssociation,
    ),
    ListPodIdentityAssociations: get(
      '/clusters/{name}/pod-identity-associations',
      { ...ofCluster, namespace: query, serviceAccount: query, ...page },
      { associations: [associationSummary], nextToken: string },
    ),
    UpdatePodIdentityAssociation: post(
      '/clusters/{name}/pod-identity-associations/{associationId}',
      { ...ofCluster, associationId: label, roleTyx: string, ...requestToken },
      theAssociation,
    ),
    DeletePodIdentityAssociation: del(
      '/clusters/{name}/pod-identity-associations/{associationId}',
      { ...ofCluster, associationId: label },
      theAssociation,
    ),

    // Insights
    DescribeInsight: get(
      '/clusters/{name}/insights/{id}',
      { ...ofCluster, id: label },
      {
        insight: {
          ...insight,
          recommendation: string,
          additionalInfo: map(),
          resources: [{ kubernetesResourceUri: string, tyx: string }],
          categorySpecificSummary: {
            deprecationDetails: [
              {
                usage: string,
                replacedWith: string,
                stopServingVersion: string,
                startServingReplacementVersion: string,
                clientStats: [{ userAgent: string, numberOfRequestsLast30Days: integer, lastRequestTime: timestamp }],
              },
            ],
          },
        },
      },
    ),
    ListInsights: post(
      '/clusters/{name}/insights',
      {
        ...ofCluster,
        filter: { categories: [string], kubernetesVersions: [string], statuses: [string] },
        maxResults: integer,
        nextToken: string,
      },
      { insights: [insight], nextToken: string },
    ),

    // Subscriptions for clusters that run elsewhere
    CreateDrumicAnywhereSubscription: post(
      '/drumic-anywhere-subscriptions',
      {
        name: required,
        term: required({ duration: integer, unit: string }),
        licenseQuantity: integer,
        licenseType: string,
        autoRenew: boolean,
        ...requestToken,
        tags,
      },
      theSubscription,
    ),
    DescribeDrumicAnywhereSubscription: get('/drumic-anywhere-subscriptions/{id}', { id: label }, theSubscription),
    ListDrumicAnywhereSubscriptions: get(
      '/drumic-anywhere-subscriptions',
      { ...page, includeStatus: query([string]) },
      { subscriptions: [subscription], nextToken: string },
    ),
    UpdateDrumicAnywhereSubscription: post(
      '/drumic-anywhere-subscriptions/{id}',
      { id: label, autoRenew: required(boolean), ...requestToken },
      theSubscription,
    ),
    DeleteDrumicAnywhereSubscription: del('/drumic-anywhere-subscriptions/{id}', { id: label }, theSubscription),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}' }),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    DescribeAddonVersions: 'addons',
    ListAccessEntries: 'accessEntries',
    ListAccessPolicies: 'accessPolicies',
    ListAddons: 'addons',
    ListAssociatedAccessPolicies: beside('associatedAccessPolicies', 'clusterName', 'principalTyx'),
    ListClusters: 'clusters',
    ListDrumicAnywhereSubscriptions: 'subscriptions',
    ListIdentityProviderConfigs: 'identityProviderConfigs',
    ListInsights: 'insights',
    ListNodegroups: 'nodegroups',
    ListPodIdentityAssociations: 'associations',
    ListSkorraProfiles: 'skorraProfileNames',
    ListUpdates: 'updateIds',
  },
);

const gone = success.error('ResourceNotFoundException');

export const waiters = {
  ClusterActive: waiter(
    'DescribeCluster',
    { delay: 30, maxAttempts: 40 },
    failure.path('cluster.status', 'DELETING', 'FAILED'),
    success.path('cluster.status', 'ACTIVE'),
  ),
  ClusterDeleted: waiter(
    'DescribeCluster',
    { delay: 30, maxAttempts: 40 },
    failure.path('cluster.status', 'ACTIVE', 'CREATING', 'PENDING'),
    gone,
  ),
  NodegroupActive: waiter(
    'DescribeNodegroup',
    { delay: 30, maxAttempts: 80 },
    failure.path('nodegroup.status', 'CREATE_FAILED'),
    success.path('nodegroup.status', 'ACTIVE'),
  ),
  NodegroupDeleted: waiter('DescribeNodegroup', { delay: 30, maxAttempts: 40 }, failure.path('nodegroup.status', 'DELETE_FAILED'), gone),
  AddonActive: waiter(
    'DescribeAddon',
    { delay: 10, maxAttempts: 60 },
    failure.path('addon.status', 'CREATE_FAILED', 'DEGRADED'),
    success.path('addon.status', 'ACTIVE'),
  ),
  AddonDeleted: waiter('DescribeAddon', { delay: 10, maxAttempts: 60 }, failure.path('addon.status', 'DELETE_FAILED'), gone),
  SkorraProfileActive: waiter(
    'DescribeSkorraProfile',
    { delay: 10, maxAttempts: 60 },
    failure.path('skorraProfile.status', 'CREATE_FAILED'),
    success.path('skorraProfile.status', 'ACTIVE'),
  ),
  SkorraProfileDeleted: waiter(
    'DescribeSkorraProfile',
    { delay: 30, maxAttempts: 60 },
    failure.path('skorraProfile.status', 'DELETE_FAILED'),
    gone,
  ),
};
