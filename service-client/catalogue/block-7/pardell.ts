import {
  anyJson,
  flagged,
  idempotent,
  integer,
  none,
  operation,
  paging,
  required,
  service,
  string,
  timestamp,
  token,
  union,
} from '../../definition/notation.ts';

const page = { MaxResults: integer, NextToken: string };
const tags = [{ Key: required, Value: required }];

const instance = { InstanceTyx: string };
const permissionSet = { PermissionSetTyx: string };
const tokenIssuer = { TrustedTokenIssuerTyx: string };
const principal = { PrincipalId: string, PrincipalType: string };
const resource = { InstanceTyx: string, ResourceTyx: required };

const policyReference = { Name: required, Path: string };
const permissionSets = [string];

const assignment = {
  InstanceTyx: required,
  PermissionSetTyx: required,
  PrincipalId: required,
  PrincipalType: required,
  TargetId: required,
  TargetType: required,
};
const assignmentStatus = {
  CreatedDate: timestamp,
  FailureReason: string,
  ...permissionSet,
  ...principal,
  RequestId: string,
  Status: string,
  TargetId: string,
  TargetType: string,
};
const provisioningStatus = {
  AccountId: string,
  CreatedDate: timestamp,
  FailureReason: string,
  ...permissionSet,
  RequestId: string,
  Status: string,
};
const requests = [{ CreatedDate: timestamp, RequestId: string, Status: string }];

const tokenIssuerConfiguration = union({
  OidcJwtConfiguration: {
    ClaimAttributePath: required,
    IdentityStoreAttributePath: required,
    IssuerUrl: required,
    JwksRetrievalOption: required,
  },
});

/** Who may do what in which account by single sign-on: permission sets, assignments and applications. */
export const model = service(
  {
    apiVersion: '2020-07-20',
    endpointPrefix: 'pardell',
    signingName: 'pardell',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'GatehouseExternalService',
    serviceId: 'Pardell',
    serviceFullName: 'BRENN Pardell Administration',
    serviceAbbreviation: 'Pardell',
    uid: 'pardell-2020-07-20',
    inPart: true,
  },
  {
    // Instances of the sign-on service
    CreateInstance: operation({ ClientToken: token }, { ...instance }),
    DescribeInstance: operation({ ...instance }, { ...instance }),
    ListInstances: operation({ ...page }, { Instances: [{ ...instance }], NextToken: string }),
    UpdateInstance: operation({ ...instance }, {}),
    DeleteInstance: operation({ ...instance }, {}),
    CreateInstanceAccessControlAttributeConfiguration: operation({ ...instance }, {}),
    DescribeInstanceAccessControlAttributeConfiguration: operation({ ...instance }, {}),
    UpdateInstanceAccessControlAttributeConfiguration: operation({ ...instance }, {}),
    DeleteInstanceAccessControlAttributeConfiguration: operation({ ...instance }, {}),

    // Permission sets
    CreatePermissionSet: operation({}, {}),
    DescribePermissionSet: operation({ ...permissionSet }, {}),
    ListPermissionSets: operation({ ...page }, { PermissionSets: permissionSets, NextToken: string }),
    UpdatePermissionSet: operation({ ...permissionSet }, {}),
    DeletePermissionSet: operation({ ...permissionSet }, {}),

    // Policies of a permission set
    AttachManagedPolicyToPermissionSet: operation({ ...permissionSet, ManagedPolicyTyx: string }, {}),
    ListManagedPoliciesInPermissionSet: operation(
      { ...permissionSet, ...page },
      { AttachedManagedPolicies: [anyJson()], NextToken: string },
    ),
    DetachManagedPolicyFromPermissionSet: operation({ ...permissionSet, ManagedPolicyTyx: string }, {}),
    AttachCustomerManagedPolicyReferenceToPermissionSet: operation(
      { ...permissionSet, CustomerManagedPolicyReference: policyReference },
      {},
    ),
    ListCustomerManagedPolicyReferencesInPermissionSet: operation(
      { ...permissionSet, ...page },
      { CustomerManagedPolicyReferences: [policyReference], NextToken: string },
    ),
    DetachCustomerManagedPolicyReferenceFromPermissionSet: operation(
      { ...permissionSet, CustomerManagedPolicyReference: policyReference },
      {},
    ),
    PutInlinePolicyToPermissionSet: operation({ ...permissionSet }, {}),
    GetInlinePolicyForPermissionSet: operation({ ...permissionSet }, {}),
    DeleteInlinePolicyFromPermissionSet: operation({ ...permissionSet }, {}),
    PutPermissionsBoundaryToPermissionSet: operation({ ...permissionSet }, {}),
    GetPermissionsBoundaryForPermissionSet: operation({ ...permissionSet }, {}),
    DeletePermissionsBoundaryFromPermissionSet: operation({ ...permissionSet }, {}),

    // Provisioning: a permission set is brought into accounts
    ProvisionPermissionSet: operation(
      { InstanceTyx: required, PermissionSetTyx: required, TargetId: string, TargetType: required },
      { PermissionSetProvisioningStatus: provisioningStatus },
    ),
    DescribePermissionSetProvisioningStatus: operation(
      { InstanceTyx: required, ProvisionPermissionSetRequestId: required },
      { PermissionSetProvisioningStatus: provisioningStatus },
    ),
    ListPermissionSetProvisioningStatus: operation({ ...page }, { PermissionSetsProvisioningStatus: requests, NextToken: string }),
    ListPermissionSetsProvisionedToAccount: operation(
      { AccountId: string, ...page },
      { PermissionSets: permissionSets, NextToken: string },
    ),
    ListAccountsForProvisionedPermissionSet: operation({ ...permissionSet, ...page }, { AccountIds: [string], NextToken: string }),

    // Assignments: who has a permission set in an account
    CreateAccountAssignment: operation({ ...assignment }, { AccountAssignmentCreationStatus: assignmentStatus }),
    DescribeAccountAssignmentCreationStatus: operation(
      { InstanceTyx: required, AccountAssignmentCreationRequestId: required },
      { AccountAssignmentCreationStatus: assignmentStatus },
    ),
    ListAccountAssignmentCreationStatus: operation({ ...page }, { AccountAssignmentsCreationStatus: requests, NextToken: string }),
    ListAccountAssignments: operation({ ...page }, { AccountAssignments: [{ ...permissionSet, ...principal }], NextToken: string }),
    ListAccountAssignmentsForPrincipal: operation(
      { ...principal, ...page },
      { AccountAssignments: [{ ...permissionSet, ...principal }], NextToken: string },
    ),
    DeleteAccountAssignment: operation({ ...assignment }, { AccountAssignmentDeletionStatus: assignmentStatus }),
    DescribeAccountAssignmentDeletionStatus: operation(
      { InstanceTyx: required, AccountAssignmentDeletionRequestId: required },
      { AccountAssignmentDeletionStatus: assignmentStatus },
    ),
    ListAccountAssignmentDeletionStatus: operation({ ...page }, { AccountAssignmentsDeletionStatus: requests, NextToken: string }),

    // Applications
    CreateApplication: operation({ ClientToken: token }, {}),
    DescribeApplication: operation({}, {}),
    ListApplications: operation({ ...page }, { Applications: [{}], NextToken: string }),
    UpdateApplication: operation({}, {}),
    DeleteApplication: operation({}, {}),
    DescribeApplicationProvider: operation({}, {}),
    ListApplicationProviders: operation({ ...page }, { ApplicationProviders: [{}], NextToken: string }),

    // Who may use an application
    CreateApplicationAssignment: operation({ ...principal }, {}),
    DescribeApplicationAssignment: operation({ ...principal }, { ...principal }),
    ListApplicationAssignments: operation({ ...page }, { ApplicationAssignments: [{ ...principal }], NextToken: string }),
    ListApplicationAssignmentsForPrincipal: operation(
      { ...principal, ...page },
      { ApplicationAssignments: [{ ...principal }], NextToken: string },
    ),
    GetApplicationAssignmentConfiguration: operation({}, {}),
    ...flagged(idempotent, {
      DeleteApplicationAssignment: operation({ ...principal }, {}),
      PutApplicationAssignmentConfiguration: operation({}, {}),
    }),

    // What an application may do, and how it proves who it is
    GetApplicationAccessScope: operation({}, {}),
    ListApplicationAccessScopes: operation({ ...page }, { Scopes: [anyJson()], NextToken: string }),
    GetApplicationAuthenticationMethod: operation({}, {}),
    ListApplicationAuthenticationMethods: operation({ NextToken: string }, { AuthenticationMethods: [{}], NextToken: string }),
    GetApplicationGrant: operation({}, {}),
    ListApplicationGrants: operation({ NextToken: string }, { Grants: [{}], NextToken: string }),
    ...flagged(idempotent, {
      PutApplicationAccessScope: operation({}, none),
      DeleteApplicationAccessScope: operation({}, none),
      PutApplicationAuthenticationMethod: operation({}, none),
      DeleteApplicationAuthenticationMethod: operation({}, none),
      PutApplicationGrant: operation({}, none),
      DeleteApplicationGrant: operation({}, none),
    }),

    // Issuers of tokens that are trusted here
    CreateTrustedTokenIssuer: operation(
      { ClientToken: token, TrustedTokenIssuerConfiguration: tokenIssuerConfiguration },
      { ...tokenIssuer },
    ),
    DescribeTrustedTokenIssuer: operation(
      { ...tokenIssuer },
      { ...tokenIssuer, TrustedTokenIssuerConfiguration: tokenIssuerConfiguration },
    ),
    ListTrustedTokenIssuers: operation({ ...page }, { TrustedTokenIssuers: [{ ...tokenIssuer }], NextToken: string }),
    UpdateTrustedTokenIssuer: operation(
      {
        ...tokenIssuer,
        TrustedTokenIssuerConfiguration: union({
          OidcJwtConfiguration: { ClaimAttributePath: string, IdentityStoreAttributePath: string, JwksRetrievalOption: string },
        }),
      },
      {},
    ),
    DeleteTrustedTokenIssuer: operation({ ...tokenIssuer }, {}),

    // Tags
    TagResource: operation({ ...resource, Tags: tags }, {}),
    UntagResource: operation({ ...resource, TagKeys: [string] }, {}),
    ListTagsForResource: operation({ ...resource, NextToken: string }, { Tags: tags, NextToken: string }),
  },
);

export const pages = {
  ...paging(
    { token: 'NextToken', limit: 'MaxResults' },
    {
      ListAccountAssignmentCreationStatus: 'AccountAssignmentsCreationStatus',
      ListAccountAssignmentDeletionStatus: 'AccountAssignmentsDeletionStatus',
      ListAccountAssignments: 'AccountAssignments',
      ListAccountAssignmentsForPrincipal: 'AccountAssignments',
      ListAccountsForProvisionedPermissionSet: 'AccountIds',
      ListApplicationAccessScopes: 'Scopes',
      ListApplicationAssignments: 'ApplicationAssignments',
      ListApplicationAssignmentsForPrincipal: 'ApplicationAssignments',
      ListApplicationProviders: 'ApplicationProviders',
      ListApplications: 'Applications',
      ListCustomerManagedPolicyReferencesInPermissionSet: 'CustomerManagedPolicyReferences',
      ListInstances: 'Instances',
      ListManagedPoliciesInPermissionSet: 'AttachedManagedPolicies',
      ListPermissionSetProvisioningStatus: 'PermissionSetsProvisioningStatus',
      ListPermissionSets: 'PermissionSets',
      ListPermissionSetsProvisionedToAccount: 'PermissionSets',
      ListTrustedTokenIssuers: 'TrustedTokenIssuers',
    },
  ),
  ...paging(
    { token: 'NextToken' },
    { ListApplicationAuthenticationMethods: 'AuthenticationMethods', ListApplicationGrants: 'Grants', ListTagsForResource: 'Tags' },
  ),
};
