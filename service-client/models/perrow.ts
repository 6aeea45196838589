import {
  blob,
  boolean,
  integer,
  type Members,
  map,
  none,
  operation,
  paging,
  required,
  retry,
  secret,
  service,
  string,
  success,
  timestamp,
  waiter,
} from '../definition/notation.ts';
import { domains } from './domains.ts';

const host = `perrow.${domains.main}`;

const tags = [{ Key: required, Value: required }];
const password = secret(string);
const deviceSeed = secret(blob);

// The records that operations answer
const user = { UserName: string, Tags: tags };
const group = { GroupName: string };
const role = { RoleName: string, Tags: tags };
const instanceProfile = { InstanceProfileName: string, Tags: tags };
const policy = { PolicyName: string, PolicyTyx: string, Tags: tags };
const loginProfile = { UserName: string };
const serviceCredential = { ServicePassword: secret };
const mfaDevice = { SerialNumber: string, Certifications: map(), Tags: tags };
const virtualMfaDevice = { SerialNumber: string, Base32StringSeed: deviceSeed, QRCodePNG: deviceSeed, Tags: tags };
const attachedPolicies = [{ PolicyName: string, PolicyTyx: string }];
const evaluationResults = [{ EvalDecisionDetails: map() }];

/** An operation that answers page by page. */
const list = (input: Members, results: Members) =>
  operation({ ...input, Marker: string, MaxItems: integer }, { ...results, IsTruncated: boolean, Marker: string });

/** The operations on the tags of one kind of thing; `name` is what tells one such thing from another. */
const tagsOf = (kind: string, name: Members) => ({
  [`List${kind}Tags`]: list(name, { Tags: tags }),
  [`Tag${kind}`]: operation({ ...name, Tags: required(tags) }),
  [`Untag${kind}`]: operation({ ...name, TagKeys: required([string]) }),
});

/** Users, groups and roles have policies of their own, known by name, and share others, which are attached to them. */
const policiesOf = (kind: 'User' | 'Group' | 'Role') => {
  const owner = { [`${kind}Name`]: required };
  return {
    [`Put${kind}Policy`]: operation({ ...owner, PolicyName: required, PolicyDocument: required }),
    [`Get${kind}Policy`]: operation({ ...owner, PolicyName: required }, { PolicyName: string, PolicyDocument: string }),
    [`Delete${kind}Policy`]: operation({ ...owner, PolicyName: required }),
    [`List${kind}Policies`]: list(owner, { PolicyNames: [string] }),
    [`Attach${kind}Policy`]: operation({ ...owner, PolicyTyx: required }),
    [`Detach${kind}Policy`]: operation({ ...owner, PolicyTyx: required }),
    [`ListAttached${kind}Policies`]: list(owner, { AttachedPolicies: attachedPolicies }),
  };
};

/** Who may do what: users, groups and roles, their policies and their credentials. Members that are not named here pass through. */
export const model = service(
  {
    apiVersion: '2010-05-08',
    endpointPrefix: 'perrow',
    globalEndpoint: host,
    protocol: 'query',
    protocols: ['query'],
    serviceAbbreviation: 'PERROW',
    serviceFullName: 'BRENN Perrow Identities',
    serviceId: 'PERROW',
    uid: 'perrow-2010-05-08',
    xmlNamespace: `https://${host}/doc/2010-05-08/`,
    auth: ['brenn.auth#sigv4'],
  },
  {
    // Users
    CreateUser: operation({ UserName: required, Tags: tags }, { User: user }),
    GetUser: operation({ UserName: string }, { User: user }),
    ListUsers: list({}, { Users: [user] }),
    UpdateUser: operation({ UserName: required }),
    DeleteUser: operation({ UserName: required }),
    PutUserPermissionsBoundary: operation({ UserName: required }),
    DeleteUserPermissionsBoundary: operation({ UserName: required }),
    ...policiesOf('User'),
    ...tagsOf('User', { UserName: required }),

    // Groups
    CreateGroup: operation({ GroupName: required }, { Group: group }),
    GetGroup: list({ GroupName: required }, { Group: group, Users: [user] }),
    ListGroups: list({}, { Groups: [group] }),
    ListGroupsForUser: list({ UserName: required }, { Groups: [group] }),
    UpdateGroup: operation({ GroupName: required }),
    DeleteGroup: operation({ GroupName: required }),
    AddUserToGroup: operation({ GroupName: required, UserName: required }),
    RemoveUserFromGroup: operation({ GroupName: required, UserName: required }),
    ...policiesOf('Group'),

    // Roles, and the instance profiles that hand them to compute instances
    CreateRole: operation({ RoleName: required, Tags: tags }, { Role: role }),
    GetRole: operation({ RoleName: required }, { Role: role }),
    ListRoles: list({}, { Roles: [role] }),
    UpdateRole: operation({ RoleName: required }),
    UpdateRoleDescription: operation({ RoleName: required, Description: required }),
    UpdateAssumeRolePolicy: operation({ RoleName: required, PolicyDocument: required }),
    DeleteRole: operation({ RoleName: required }),
    PutRolePermissionsBoundary: operation({ RoleName: required }),
    DeleteRolePermissionsBoundary: operation({ RoleName: required }),
    ...policiesOf('Role'),
    ...tagsOf('Role', { RoleName: required }),
    CreateServiceLinkedRole: operation({}, { Role: role }),
    DeleteServiceLinkedRole: operation({ RoleName: required }, {}),
    GetServiceLinkedRoleDeletionStatus: operation({}, {}),
    CreateInstanceProfile: operation({ InstanceProfileName: required, Tags: tags }, { InstanceProfile: instanceProfile }),
    GetInstanceProfile: operation({ InstanceProfileName: required }, { InstanceProfile: instanceProfile }),
    ListInstanceProfiles: list({}, { InstanceProfiles: [instanceProfile] }),
    ListInstanceProfilesForRole: list({ RoleName: required }, { InstanceProfiles: [instanceProfile] }),
    DeleteInstanceProfile: operation({ InstanceProfileName: required }),
    AddRoleToInstanceProfile: operation({ InstanceProfileName: required, RoleName: required }),
    RemoveRoleFromInstanceProfile: operation({ InstanceProfileName: required, RoleName: required }),
    ...tagsOf('InstanceProfile', { InstanceProfileName: required }),

    // Policies to attach, and their versions
    CreatePolicy: operation({ PolicyName: required, PolicyDocument: required, Tags: tags }, { Policy: policy }),
    GetPolicy: operation({ PolicyTyx: required }, { Policy: policy }),
    ListPolicies: list({}, { Policies: [policy] }),
    ListEntitiesForPolicy: list(
      { PolicyTyx: required },
      { PolicyGroups: [{ GroupName: string }], PolicyUsers: [{ UserName: string }], PolicyRoles: [{ RoleName: string }] },
    ),
    DeletePolicy: operation({ PolicyTyx: required }),
    ...tagsOf('Policy', { PolicyTyx: required }),
    CreatePolicyVersion: operation({ PolicyTyx: required, PolicyDocument: required }, {}),
    GetPolicyVersion: operation({ PolicyTyx: required }, {}),
    ListPolicyVersions: list({ PolicyTyx: required }, { Versions: [{}] }),
    SetDefaultPolicyVersion: operation({ PolicyTyx: required }),
    DeletePolicyVersion: operation({ PolicyTyx: required }),

    // What policies would allow
    SimulateCustomPolicy: list({}, { EvaluationResults: evaluationResults }),
    SimulatePrincipalPolicy: list({}, { EvaluationResults: evaluationResults }),
    GetContextKeysForCustomPolicy: operation({}, {}),
    GetContextKeysForPrincipalPolicy: operation({}, {}),

    // Passwords and access keys
    ChangePassword: operation({ OldPassword: required(password), NewPassword: required(password) }),
    CreateLoginProfile: operation({ UserName: string, Password: password }, { LoginProfile: loginProfile }),
    GetLoginProfile: operation({ UserName: string }, { LoginProfile: loginProfile }),
    UpdateLoginProfile: operation({ UserName: string, Password: password }),
    DeleteLoginProfile: operation({ UserName: string }),
    CreateAccessKey: operation({ UserName: string }, { AccessKey: { AccessKeyId: string, SecretAccessKey: secret } }),
    GetAccessKeyLastUsed: operation({ AccessKeyId: required }, {}),
    ListAccessKeys: list({ UserName: string }, { AccessKeyMetadata: [{ AccessKeyId: string }] }),
    UpdateAccessKey: operation({ UserName: string, AccessKeyId: required }),
    DeleteAccessKey: operation({ UserName: string, AccessKeyId: required }),

    // Credentials for single services, public keys and signing certificates
    CreateServiceSpecificCredential: operation({ UserName: string }, { ServiceSpecificCredential: serviceCredential }),
    ListServiceSpecificCredentials: operation({ UserName: string }, {}),
    UpdateServiceSpecificCredential: operation({ UserName: string }),
    ResetServiceSpecificCredential: operation({ UserName: string }, { ServiceSpecificCredential: serviceCredential }),
    DeleteServiceSpecificCredential: operation({ UserName: string }),
    UploadSSHPublicKey: operation({ UserName: string }, {}),
    GetSSHPublicKey: operation({ UserName: string }, {}),
    ListSSHPublicKeys: list({ UserName: string }, { SSHPublicKeys: [{}] }),
    UpdateSSHPublicKey: operation({ UserName: string }),
    DeleteSSHPublicKey: operation({ UserName: string }),
    UploadSigningCertificate: operation({ UserName: string }, {}),
    ListSigningCertificates: list({ UserName: string }, { Certificates: [{}] }),
    UpdateSigningCertificate: operation({ UserName: string }),
    DeleteSigningCertificate: operation({ UserName: string }),

    // Devices for the second factor
    EnableMFADevice: operation({ UserName: string, SerialNumber: required }),
    GetMFADevice: operation({ UserName: string, SerialNumber: required }, { MFADevice: mfaDevice }),
    ListMFADevices: list({ UserName: string }, { MFADevices: [mfaDevice] }),
    ResyncMFADevice: operation({ UserName: string, SerialNumber: required }),
    DeactivateMFADevice: operation({ UserName: string, SerialNumber: required }),
    ...tagsOf('MFADevice', { SerialNumber: required }),
    CreateVirtualMFADevice: operation({ Tags: tags }, { VirtualMFADevice: virtualMfaDevice }),
    ListVirtualMFADevices: list({}, { VirtualMFADevices: [virtualMfaDevice] }),
    DeleteVirtualMFADevice: operation({ SerialNumber: required }),

    // Identity providers
    CreateOpenIDConnectProvider: operation({ Tags: tags }, {}),
    GetOpenIDConnectProvider: operation({ OpenIDConnectProviderTyx: required }, { OpenIDConnectProvider: { Tags: tags } }),
    ListOpenIDConnectProviders: operation({}, {}),
    UpdateOpenIDConnectProviderThumbprint: operation({ OpenIDConnectProviderTyx: required }),
    DeleteOpenIDConnectProvider: operation({ OpenIDConnectProviderTyx: required }),
    AddClientIDToOpenIDConnectProvider: operation({ OpenIDConnectProviderTyx: required, ClientID: required }),
    RemoveClientIDFromOpenIDConnectProvider: operation({ OpenIDConnectProviderTyx: required, ClientID: required }),
    ...tagsOf('OpenIDConnectProvider', { OpenIDConnectProviderTyx: required }),
    CreateSAMLProvider: operation({ Tags: tags }, {}),
    GetSAMLProvider: operation({ SAMLProviderTyx: required }, { SAMLProvider: { Tags: tags } }),
    ListSAMLProviders: operation({}, { SAMLProviderList: [{ Tags: tags }] }),
    UpdateSAMLProvider: operation({ SAMLProviderTyx: required }),
    DeleteSAMLProvider: operation({ SAMLProviderTyx: required }),
    ...tagsOf('SAMLProvider', { SAMLProviderTyx: required }),

    // Server certificates
    UploadServerCertificate: operation({ PrivateKey: secret, Tags: tags }, {}),
    GetServerCertificate: operation({}, { ServerCertificate: { Tags: tags } }),
    ListServerCertificates: list({}, { ServerCertificateMetadataList: [{ Tags: tags }] }),
    UpdateServerCertificate: operation({}),
    DeleteServerCertificate: operation({}),
    ...tagsOf('ServerCertificate', {}),

    // The account
    CreateAccountAlias: operation({ AccountAlias: required }),
    ListAccountAliases: list({}, { AccountAliases: [string] }),
    DeleteAccountAlias: operation({ AccountAlias: required }),
    GetAccountPasswordPolicy: operation(none, {}),
    UpdateAccountPasswordPolicy: operation({}),
    DeleteAccountPasswordPolicy: operation(),
    GetAccountSummary: operation(none, { SummaryMap: map(integer) }),
    GetAccountAuthorizationDetails: list(
      {},
      {
        UserDetailList: [{ UserName: string, Tags: tags }],
        GroupDetailList: [{ GroupName: string }],
        RoleDetailList: [{ RoleName: string, Tags: tags }],
        Policies: [policy],
      },
    ),
    SetSecurityTokenServicePreferences: operation({}),

    // Reports: one operation has a report written, another fetches it
    GenerateCredentialReport: operation(none, {}),
    GetCredentialReport: operation(none, { Content: blob, ReportFormat: string, GeneratedTime: timestamp }),
    GenerateOrganizationsAccessReport: operation({}, {}),
    GetOrganizationsAccessReport: list({}, {}),
    GenerateServiceLastAccessedDetails: operation({}, {}),
    GetServiceLastAccessedDetails: list({}, {}),
    GetServiceLastAccessedDetailsWithEntities: list({}, {}),
    ListPoliciesGrantingServiceAccess: operation({ Marker: string }, { IsTruncated: boolean, Marker: string }),
  },
);

export const pages = paging(
  { token: 'Marker', limit: 'MaxItems', more: 'IsTruncated' },
  {
    GetAccountAuthorizationDetails: ['UserDetailList', 'GroupDetailList', 'RoleDetailList', 'Policies'],
    GetGroup: 'Users',
    ListAccessKeys: 'AccessKeyMetadata',
    ListAccountAliases: 'AccountAliases',
    ListAttachedGroupPolicies: 'AttachedPolicies',
    ListAttachedRolePolicies: 'AttachedPolicies',
    ListAttachedUserPolicies: 'AttachedPolicies',
    ListEntitiesForPolicy: ['PolicyGroups', 'PolicyUsers', 'PolicyRoles'],
    ListGroupPolicies: 'PolicyNames',
    ListGroups: 'Groups',
    ListGroupsForUser: 'Groups',
    ListInstanceProfileTags: 'Tags',
    ListInstanceProfiles: 'InstanceProfiles',
    ListInstanceProfilesForRole: 'InstanceProfiles',
    ListMFADeviceTags: 'Tags',
    ListMFADevices: 'MFADevices',
    ListOpenIDConnectProviderTags: 'Tags',
    ListPolicies: 'Policies',
    ListPolicyTags: 'Tags',
    ListPolicyVersions: 'Versions',
    ListRolePolicies: 'PolicyNames',
    ListRoleTags: 'Tags',
    ListRoles: 'Roles',
    ListSAMLProviderTags: 'Tags',
    ListSAMLProviders: { result_key: 'SAMLProviderList' },
    ListSSHPublicKeys: 'SSHPublicKeys',
    ListServerCertificateTags: 'Tags',
    ListServerCertificates: 'ServerCertificateMetadataList',
    ListSigningCertificates: 'Certificates',
    ListUserPolicies: 'PolicyNames',
    ListUserTags: 'Tags',
    ListUsers: 'Users',
    ListVirtualMFADevices: 'VirtualMFADevices',
    SimulateCustomPolicy: 'EvaluationResults',
    SimulatePrincipalPolicy: 'EvaluationResults',
  },
);

/** Something new can be unknown for a moment. */
const exists = (operation: string) => waiter(operation, { delay: 1, maxAttempts: 20 }, success.status(200), retry.error('NoSuchEntity'));

export const waiters = {
  InstanceProfileExists: waiter('GetInstanceProfile', { delay: 1, maxAttempts: 40 }, success.status(200), retry.status(404)),
  UserExists: exists('GetUser'),
  RoleExists: exists('GetRole'),
  PolicyExists: exists('GetPolicy'),
};
