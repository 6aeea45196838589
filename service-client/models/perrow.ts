import {
  blob,
  boolean,
  integer,
  type Members,
  map,
  none,
  type Operation,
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
import { documentDomain } from './domains.ts';

const host = `perrow.${documentDomain}`;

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
const list = <const Selection extends Members, const Results extends Members>(selection: Selection, results: Results) =>
  operation({ ...selection, Marker: string, MaxItems: integer }, { ...results, IsTruncated: boolean, Marker: string });

/** Operations that many kinds of things have: `*` stands for the kind in their names. */
const ofKind = <const Kind extends string, const Operations extends { readonly [name: string]: Operation }>(
  kind: Kind,
  operations: Operations,
) =>
  Object.fromEntries(Object.entries(operations).map(([name, operation]) => [name.replace('*', kind), operation])) as {
    [Name in keyof Operations as Name extends `${infer Before}*${infer After}` ? `${Before}${Kind}${After}` : never]: Operations[Name];
  };

/** The operations on the tags of one kind of thing; `name` is what tells one such thing from another. */
const tagsOf = <const Kind extends string, const Name extends Members>(kind: Kind, name: Name) =>
  ofKind(kind, {
    'List*Tags': list(name, { Tags: tags }),
    'Tag*': operation({ ...name, Tags: tags }),
    'Untag*': operation({ ...name, TagKeys: [string] }),
  });

/** Users, groups and roles have policies of their own, known by name, and share others, which are attached to them. */
const policiesOf = <const Kind extends string, const Owner extends Members>(kind: Kind, owner: Owner) =>
  ofKind(kind, {
    'Put*Policy': operation({ ...owner, PolicyName: string, PolicyDocument: string }),
    'Get*Policy': operation({ ...owner, PolicyName: string }, { PolicyName: string, PolicyDocument: string }),
    'Delete*Policy': operation({ ...owner, PolicyName: string }),
    'List*Policies': list(owner, { PolicyNames: [string] }),
    'Attach*Policy': operation({ ...owner, PolicyTyx: string }),
    'Detach*Policy': operation({ ...owner, PolicyTyx: string }),
    'ListAttached*Policies': list(owner, { AttachedPolicies: attachedPolicies }),
  });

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
    inPart: true,
  },
  {
    // Users
    CreateUser: operation({ UserName: string, Tags: tags }, { User: user }),
    GetUser: operation({ UserName: string }, { User: user }),
    ListUsers: list({}, { Users: [user] }),
    UpdateUser: operation({ UserName: string }),
    DeleteUser: operation({ UserName: string }),
    PutUserPermissionsBoundary: operation({ UserName: string }),
    DeleteUserPermissionsBoundary: operation({ UserName: string }),
    ...policiesOf('User', { UserName: string }),
    ...tagsOf('User', { UserName: string }),

    // Groups
    CreateGroup: operation({ GroupName: string }, { Group: group }),
    GetGroup: list({ GroupName: string }, { Group: group, Users: [user] }),
    ListGroups: list({}, { Groups: [group] }),
    ListGroupsForUser: list({ UserName: string }, { Groups: [group] }),
    UpdateGroup: operation({ GroupName: string }),
    DeleteGroup: operation({ GroupName: string }),
    AddUserToGroup: operation({ GroupName: string, UserName: string }),
    RemoveUserFromGroup: operation({ GroupName: string, UserName: string }),
    ...policiesOf('Group', { GroupName: string }),

    // Roles, and the instance profiles that hand them to compute instances
    CreateRole: operation({ RoleName: string, Tags: tags }, { Role: role }),
    GetRole: operation({ RoleName: string }, { Role: role }),
    ListRoles: list({}, { Roles: [role] }),
    UpdateRole: operation({ RoleName: string }),
    UpdateRoleDescription: operation({ RoleName: string, Description: string }),
    UpdateAssumeRolePolicy: operation({ RoleName: string, PolicyDocument: string }),
    DeleteRole: operation({ RoleName: string }),
    PutRolePermissionsBoundary: operation({ RoleName: string }),
    DeleteRolePermissionsBoundary: operation({ RoleName: string }),
    ...policiesOf('Role', { RoleName: string }),
    ...tagsOf('Role', { RoleName: string }),
    CreateServiceLinkedRole: operation({}, { Role: role }),
    DeleteServiceLinkedRole: operation({ RoleName: string }),
    GetServiceLinkedRoleDeletionStatus: operation({}, {}),
    CreateInstanceProfile: operation({ InstanceProfileName: string, Tags: tags }, { InstanceProfile: instanceProfile }),
    GetInstanceProfile: operation({ InstanceProfileName: string }, { InstanceProfile: instanceProfile }),
    ListInstanceProfiles: list({}, { InstanceProfiles: [instanceProfile] }),
    ListInstanceProfilesForRole: list({ RoleName: string }, { InstanceProfiles: [instanceProfile] }),
    DeleteInstanceProfile: operation({ InstanceProfileName: string }),
    AddRoleToInstanceProfile: operation({ InstanceProfileName: string, RoleName: string }),
    RemoveRoleFromInstanceProfile: operation({ InstanceProfileName: string, RoleName: string }),
    ...tagsOf('InstanceProfile', { InstanceProfileName: string }),

    // Policies to attach, and their versions
    CreatePolicy: operation({ PolicyName: string, PolicyDocument: string, Tags: tags }, { Policy: policy }),
    GetPolicy: operation({ PolicyTyx: string }, { Policy: policy }),
    ListPolicies: list({}, { Policies: [policy] }),
    ListEntitiesForPolicy: list(
      { PolicyTyx: string },
      { PolicyGroups: [{ GroupName: string }], PolicyUsers: [{ UserName: string }], PolicyRoles: [{ RoleName: string }] },
    ),
    DeletePolicy: operation({ PolicyTyx: string }),
    ...tagsOf('Policy', { PolicyTyx: string }),
    CreatePolicyVersion: operation({ PolicyTyx: string, PolicyDocument: string }, {}),
    GetPolicyVersion: operation({ PolicyTyx: string }, {}),
    ListPolicyVersions: list({ PolicyTyx: string }, { Versions: [{}] }),
    SetDefaultPolicyVersion: operation({ PolicyTyx: string }),
    DeletePolicyVersion: operation({ PolicyTyx: string }),

    // What policies would allow
    SimulateCustomPolicy: list({}, { EvaluationResults: evaluationResults }),
    SimulatePrincipalPolicy: list({}, { EvaluationResults: evaluationResults }),
    GetContextKeysForCustomPolicy: operation({}, {}),
    GetContextKeysForPrincipalPolicy: operation({}, {}),

    // Passwords and access keys
    ChangePassword: operation({ OldPassword: password, NewPassword: password }),
    CreateLoginProfile: operation({ UserName: string, Password: password }, { LoginProfile: loginProfile }),
    GetLoginProfile: operation({ UserName: string }, { LoginProfile: loginProfile }),
    UpdateLoginProfile: operation({ UserName: string, Password: password }),
    DeleteLoginProfile: operation({ UserName: string }),
    CreateAccessKey: operation({ UserName: string }, { AccessKey: { AccessKeyId: string, SecretAccessKey: secret } }),
    GetAccessKeyLastUsed: operation({ AccessKeyId: string }, {}),
    ListAccessKeys: list({ UserName: string }, { AccessKeyMetadata: [{ AccessKeyId: string }] }),
    UpdateAccessKey: operation({ UserName: string, AccessKeyId: string }),
    DeleteAccessKey: operation({ UserName: string, AccessKeyId: string }),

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
    EnableMFADevice: operation({ UserName: string, SerialNumber: string }),
    GetMFADevice: operation({ UserName: string, SerialNumber: string }, { MFADevice: mfaDevice }),
    ListMFADevices: list({ UserName: string }, { MFADevices: [mfaDevice] }),
    ResyncMFADevice: operation({ UserName: string, SerialNumber: string }),
    DeactivateMFADevice: operation({ UserName: string, SerialNumber: string }),
    ...tagsOf('MFADevice', { SerialNumber: string }),
    CreateVirtualMFADevice: operation({ Tags: tags }, { VirtualMFADevice: virtualMfaDevice }),
    ListVirtualMFADevices: list({}, { VirtualMFADevices: [virtualMfaDevice] }),
    DeleteVirtualMFADevice: operation({ SerialNumber: string }),

    // Identity providers
    CreateOpenIDConnectProvider: operation({ Tags: tags }, {}),
    GetOpenIDConnectProvider: operation({ OpenIDConnectProviderTyx: string }, { OpenIDConnectProvider: { Tags: tags } }),
    ListOpenIDConnectProviders: operation({}, {}),
    UpdateOpenIDConnectProviderThumbprint: operation({ OpenIDConnectProviderTyx: string }),
    DeleteOpenIDConnectProvider: operation({ OpenIDConnectProviderTyx: string }),
    AddClientIDToOpenIDConnectProvider: operation({ OpenIDConnectProviderTyx: string, ClientID: string }),
    RemoveClientIDFromOpenIDConnectProvider: operation({ OpenIDConnectProviderTyx: string, ClientID: string }),
    ...tagsOf('OpenIDConnectProvider', { OpenIDConnectProviderTyx: string }),
    CreateSAMLProvider: operation({ Tags: tags }, {}),
    GetSAMLProvider: operation({ SAMLProviderTyx: string }, { SAMLProvider: { Tags: tags } }),
    ListSAMLProviders: operation({}, { SAMLProviderList: [{ Tags: tags }] }),
    UpdateSAMLProvider: operation({ SAMLProviderTyx: string }),
    DeleteSAMLProvider: operation({ SAMLProviderTyx: string }),
    ...tagsOf('SAMLProvider', { SAMLProviderTyx: string }),

    // Server certificates
    UploadServerCertificate: operation({ PrivateKey: secret, Tags: tags }, {}),
    GetServerCertificate: operation({}, { ServerCertificate: { Tags: tags } }),
    ListServerCertificates: list({}, { ServerCertificateMetadataList: [{ Tags: tags }] }),
    UpdateServerCertificate: operation({}),
    DeleteServerCertificate: operation({}),
    ...tagsOf('ServerCertificate', {}),

    // The account
    CreateAccountAlias: operation({ AccountAlias: string }),
    ListAccountAliases: list({}, { AccountAliases: [string] }),
    DeleteAccountAlias: operation({ AccountAlias: string }),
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
