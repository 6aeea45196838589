/*
 * Describes a JSON service whose operations have no verb or path of their own: each is an input
 * shape, an output shape and, for many that change something, the `idempotent` trait. The three
 * kinds of policy share their request shapes and one detail shape, and differ in the member name
 * that wraps the answer. Reading and changing are linked by values that the answers return, such
 * as an `id`, a `policyVersion` or a `configVersion`, which later requests have to send back.
 * Several constants are used as shorthand members, so their own names become member names of the
 * requests and answers.
 */
import {
  anyJson,
  boolean,
  idempotent,
  integer,
  long,
  operation,
  paging,
  partly,
  required,
  service,
  string,
  tagging,
  token,
  without,
} from '../../definition/notation.ts';

/**
 * Renames the `token` marker so that the shorthand `clientToken` yields a member of that name. The
 * operations written out with `idempotent` all take it; `UpdateAccountSettings` has neither, so
 * keep the two together when adding an operation.
 */
const clientToken = token;
/**
 * Ordinary members of the request, spread into each of the six operations listed in `pages`. The
 * batch reads take ids, names or identifiers instead and have no paging.
 */
const page = { maxResults: integer, nextToken: string };
/**
 * Used as an optional member when a collection is created and handed to `tagging` for the tag
 * operations, so both agree on the form of an entry.
 */
const tags = [{ key: required, value: required }];
/**
 * Collections, security configurations and endpoints are created by `name` but changed and deleted
 * by `id`, so a caller has to keep the `id` returned on creation.
 */
const byId = { id: required };
/**
 * Dates are declared as whole numbers, not with a timestamp marker. An answer that has only one of
 * them, such as that of `UpdateVpcEndpoint`, names `lastModifiedDate` directly instead of
 * spreading this.
 */
const dates = { createdDate: long, lastModifiedDate: long };

// Policies of all three kinds go by name and type
const policyId = { name: required, type: required };
/**
 * `policy` must be sent, and goes out as text, although `policyDetail` describes the returned one
 * as JSON. What was read therefore cannot be assumed to be in the form that a request expects.
 */
const newPolicy = { clientToken, description: string, name: required, policy: required, type: required };
/**
 * `name` and `type` pick the policy, and `policyVersion` is required, so an update needs the
 * version from an earlier answer. `policy` and `description` may be left out, which permits
 * changing just one of them.
 */
const changedPolicy = {
  clientToken,
  description: string,
  name: required,
  policy: string,
  policyVersion: required,
  type: required,
};
/**
 * The list entries of all three kinds declare only what `policyId` needs to fetch or delete a
 * policy; the text and version come from the detail.
 */
const policySummary = partly({ name: string, type: string });
/**
 * Supplies the `policyVersion` that `changedPolicy` demands. The one shape serves all three kinds,
 * so a member added here shows up in access, lifecycle and security policies at once.
 */
const policyDetail = { ...dates, description: string, name: string, policy: anyJson(), policyVersion: string, type: string };
/**
 * Wraps the shared detail under the member name particular to access policies; create, get and
 * update all answer with it.
 */
const theAccessPolicy = { accessPolicyDetail: policyDetail };
/**
 * Returned by create and update only. Lifecycle policies are read through
 * `BatchGetLifecyclePolicy`, which lists `policyDetail` directly without this wrapper.
 */
const theLifecyclePolicy = { lifecyclePolicyDetail: policyDetail };
/**
 * The counterpart of `theAccessPolicy` for security policies, answered by create, get and update.
 */
const theSecurityPolicy = { securityPolicyDetail: policyDetail };

/**
 * `metadata` is required only once the structure is given, as `samlOptions` itself is optional
 * when creating or updating. The constant is used as a shorthand member, so renaming it would
 * rename the member in requests and answers.
 */
const samlOptions = { groupAttribute: string, metadata: required, sessionTimeout: integer, userAttribute: string };
/**
 * Returns the `id` and `configVersion` that `UpdateSecurityConfig` requires, so a change starts
 * from an earlier create, get or update answer.
 */
const theSecurityConfig = {
  securityConfigDetail: { configVersion: string, ...dates, description: string, id: string, samlOptions, type: string },
};

/**
 * The complete record, used whole only by `BatchGetCollection`. The answers to creating and
 * updating are cut down from it, so a member added here also reaches those unless it is excluded
 * below.
 */
const collection = {
  tyx: string,
  collectionEndpoint: string,
  ...dates,
  dashboardEndpoint: string,
  description: string,
  failureCode: string,
  failureMessage: string,
  id: string,
  jovascKeyTyx: string,
  name: string,
  standbyReplicas: anyJson(),
  status: string,
  type: string,
};
/**
 * Drops the two endpoints and the two failure members: of 14 members, 10 remain.
 * `UpdateCollection` removes two more and keeps 8. After creating a collection, its endpoints have
 * to be read with `BatchGetCollection`.
 */
const newCollection = without(collection, 'collectionEndpoint', 'dashboardEndpoint', 'failureCode', 'failureMessage');

/**
 * Common to collections and endpoints, as list entries and as delete answers. A deletion thus
 * answers with a status, not merely with an acknowledgement. Note that the constant has a member
 * of the same name; spread it, as the uses here do, to avoid nesting one in the other.
 */
const status = { id: string, name: string, status: string };
/**
 * Extended differently at each use: reading adds `vpcId`, updating adds `lastModifiedDate`.
 * Creation answers with the shorter `status` and does not return the subnets or groups.
 */
const vpcEndpoint = { ...status, securityGroupIds: [string], subnetIds: [string] };

/**
 * The same structure is sent by `UpdateAccountSettings` and returned inside the account detail.
 * Either limit may be omitted, as neither is marked required.
 */
const capacityLimits = { maxIndexingCapacityInKZU: integer, maxSearchCapacityInKZU: integer };
/**
 * Both reading and updating the settings return this, so an update already shows the resulting
 * detail without a second call.
 */
const theAccountSettings = { accountSettingsDetail: { capacityLimits } };

/** Search collections without clusters of one's own, and the policies that govern them. */
export const model = service(
  {
    apiVersion: '2021-11-01',
    endpointPrefix: 'thallen-serverless',
    signingName: 'thallen-serverless',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.0',
    targetPrefix: 'ThallenServerless',
    auth: ['brenn.auth#sigv4'],
    serviceId: 'ThallenServerless',
    serviceFullName: 'Thallen Service Serverless',
    uid: 'thallen-serverless-2021-11-01',
  },
  {
    // Collections
    CreateCollection: operation(
      { clientToken, description: string, name: required, standbyReplicas: anyJson(), tags, type: string },
      { createCollectionDetail: newCollection },
      idempotent,
    ),
    BatchGetCollection: operation(
      { ids: [string], names: [string] },
      {
        collectionDetails: [collection],
        collectionErrorDetails: [{ errorCode: string, errorMessage: string, id: string, name: string }],
      },
    ),
    ListCollections: operation(
      { collectionFilters: { name: string, status: string }, ...page },
      { collectionSummaries: [{ tyx: string, ...status }], nextToken: string },
    ),
    UpdateCollection: operation(
      { clientToken, description: string, ...byId },
      { updateCollectionDetail: without(newCollection, 'jovascKeyTyx', 'standbyReplicas') },
      idempotent,
    ),
    DeleteCollection: operation({ clientToken, ...byId }, { deleteCollectionDetail: { ...status } }, idempotent),

    // Access policies
    CreateAccessPolicy: operation({ ...newPolicy }, { ...theAccessPolicy }, idempotent),
    GetAccessPolicy: operation({ ...policyId }, { ...theAccessPolicy }),
    ListAccessPolicies: operation(
      { ...page, resource: [string], type: required },
      { accessPolicySummaries: [policySummary], nextToken: string },
    ),
    UpdateAccessPolicy: operation({ ...changedPolicy }, { ...theAccessPolicy }, idempotent),
    DeleteAccessPolicy: operation({ clientToken, ...policyId }, {}, idempotent),

    // Lifecycle policies
    CreateLifecyclePolicy: operation({ ...newPolicy }, { ...theLifecyclePolicy }, idempotent),
    BatchGetLifecyclePolicy: operation(
      { identifiers: required([policyId]) },
      {
        lifecyclePolicyDetails: [policyDetail],
        lifecyclePolicyErrorDetails: [partly({ errorCode: string, errorMessage: string, name: string, type: string })],
      },
    ),
    BatchGetEffectiveLifecyclePolicy: operation(
      { resourceIdentifiers: required([{ resource: required, type: required }]) },
      {
        effectiveLifecyclePolicyDetails: [
          {
            noMinRetentionPeriod: boolean,
            policyName: string,
            resource: string,
            resourceType: string,
            retentionPeriod: string,
            type: string,
          },
        ],
        effectiveLifecyclePolicyErrorDetails: [partly({ errorCode: string, errorMessage: string, resource: string, type: string })],
      },
    ),
    ListLifecyclePolicies: operation(
      { ...page, resources: [string], type: required },
      { lifecyclePolicySummaries: [policySummary], nextToken: string },
    ),
    UpdateLifecyclePolicy: operation({ ...changedPolicy }, { ...theLifecyclePolicy }, idempotent),
    DeleteLifecyclePolicy: operation({ clientToken, ...policyId }, {}, idempotent),

    // Security policies
    CreateSecurityPolicy: operation({ ...newPolicy }, { ...theSecurityPolicy }, idempotent),
    GetSecurityPolicy: operation({ ...policyId }, { ...theSecurityPolicy }),
    ListSecurityPolicies: operation(
      { ...page, resource: [string], type: required },
      { nextToken: string, securityPolicySummaries: [policySummary] },
    ),
    UpdateSecurityPolicy: operation({ ...changedPolicy }, { ...theSecurityPolicy }, idempotent),
    DeleteSecurityPolicy: operation({ clientToken, ...policyId }, {}, idempotent),

    // Security configurations
    CreateSecurityConfig: operation(
      { clientToken, description: string, name: required, samlOptions, type: required },
      { ...theSecurityConfig },
      idempotent,
    ),
    GetSecurityConfig: operation({ ...byId }, { ...theSecurityConfig }),
    ListSecurityConfigs: operation(
      { ...page, type: required },
      { nextToken: string, securityConfigSummaries: [partly({ id: string, type: string })] },
    ),
    UpdateSecurityConfig: operation(
      { clientToken, configVersion: required, description: string, ...byId, samlOptions },
      { ...theSecurityConfig },
      idempotent,
    ),
    DeleteSecurityConfig: operation({ clientToken, ...byId }, {}, idempotent),

    // Endpoints in private networks
    CreateVpcEndpoint: operation(
      { clientToken, name: required, securityGroupIds: [string], subnetIds: required([string]), vpcId: required },
      { createVpcEndpointDetail: { ...status } },
      idempotent,
    ),
    BatchGetVpcEndpoint: operation(
      { ids: required([string]) },
      {
        vpcEndpointDetails: [partly({ ...vpcEndpoint, vpcId: string })],
        vpcEndpointErrorDetails: [{ errorCode: string, errorMessage: string, id: string }],
      },
    ),
    ListVpcEndpoints: operation(
      { ...page, vpcEndpointFilters: { status: string } },
      { nextToken: string, vpcEndpointSummaries: [{ ...status }] },
    ),
    UpdateVpcEndpoint: operation(
      {
        addSecurityGroupIds: [string],
        addSubnetIds: [string],
        clientToken,
        ...byId,
        removeSecurityGroupIds: [string],
        removeSubnetIds: [string],
      },
      { UpdateVpcEndpointDetail: { ...vpcEndpoint, lastModifiedDate: long } },
      idempotent,
    ),
    DeleteVpcEndpoint: operation({ clientToken, ...byId }, { deleteVpcEndpointDetail: { ...status } }, idempotent),

    // The account
    GetAccountSettings: operation({}, { ...theAccountSettings }),
    UpdateAccountSettings: operation({ capacityLimits }, { ...theAccountSettings }),
    GetPoliciesStats: operation(
      {},
      {
        AccessPolicyStats: { DataPolicyCount: long },
        LifecyclePolicyStats: { RetentionPolicyCount: long },
        SecurityConfigStats: { SamlConfigCount: long },
        SecurityPolicyStats: { EncryptionPolicyCount: long, NetworkPolicyCount: long },
        TotalPolicyCount: long,
      },
    ),

    // Tags
    ...tagging('resourceTyx', tags),
  },
);

/**
 * The names must equal the token and limit members of `page`, lower-case first letter included.
 * `null` names no result member, even though each of these outputs declares a list of summaries
 * beside its token.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListAccessPolicies: null,
    ListCollections: null,
    ListLifecyclePolicies: null,
    ListSecurityConfigs: null,
    ListSecurityPolicies: null,
    ListVpcEndpoints: null,
  },
);
