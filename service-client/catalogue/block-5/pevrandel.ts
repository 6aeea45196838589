/*
 * Declares the operations of an account-governance API as data, with reusable shapes above `model`
 * and the paging table after it. Creating an account does not return the account: the reply is a
 * status record, which `DescribeCreateAccountStatus` and `ListCreateAccountStatus` report on
 * later. Inviting an account likewise returns a handshake, which is then accepted, declined or
 * cancelled by its id. An operation without a reply is written with no second argument, and an
 * absent input is written as `none` or left out, which is distinct from the empty object given to
 * `EnableAllFeatures`.
 */
import { boolean, integer, none, operation, paging, required, secret, service, string, timestamp } from '../../definition/notation.ts';

/**
 * Most list operations spread this into their input. `ListTagsForResource` does not, since it
 * takes a token but no page size, and that is why the paging table at the end is built in two
 * parts.
 */
const page = { NextToken: string, MaxResults: integer };
/**
 * Key and value are both mandatory within an entry. Creating operations take the list as optional,
 * `TagResource` demands it, and `UntagResource` works from bare keys instead.
 */
const tags = [{ Key: required, Value: required }];

/**
 * Used at two levels: as the types available to the organization and as the types on a single
 * root. Enabling or disabling a type takes a root id and returns that root, so the change is to be
 * read from the root's list.
 */
const policyTypes = [{ Type: string, Status: string }];
/**
 * The email address of the master account is marked secret, while its id and `MasterAccountTyx`
 * are plain strings.
 */
const organization = {
  Id: string,
  Tyx: string,
  FeatureSet: string,
  MasterAccountTyx: string,
  MasterAccountId: string,
  MasterAccountEmail: secret,
  AvailablePolicyTypes: policyTypes,
};
/**
 * Has the fields of an organizational unit plus the policy types. There is no operation that
 * describes one root, so `ListRoots` is the way to find the id that `EnablePolicyType` and
 * `DisablePolicyType` require.
 */
const root = { Id: string, Tyx: string, Name: string, PolicyTypes: policyTypes };
/**
 * Carries no reference to its parent. To move up the tree, call `ListParents` with the unit's id
 * as `ChildId`; to move down, call `ListOrganizationalUnitsForParent` or `ListChildren`.
 */
const organizationalUnit = { Id: string, Tyx: string, Name: string };

/**
 * Also spread into the entries of `ListDelegatedAdministrators`, which add `DelegationEnabledDate`
 * at the same level. A field added here appears there too, and one with that name would be
 * overridden.
 */
const account = {
  Id: string,
  Tyx: string,
  Email: secret,
  Name: secret,
  Status: string,
  JoinedMethod: string,
  JoinedTimestamp: timestamp,
};
/**
 * Shared by `CreateAccount` and `CreateYorvathAccount` so that their inputs stay alike.
 * `required(secret)` joins two marks: the value must be given and it is sensitive. The name is
 * `AccountName` here and in the status record, but `Name` in `account`.
 */
const newAccount = {
  Email: required(secret),
  AccountName: required(secret),
  RoleName: string,
  PerrowUserAccessToBilling: string,
  Tags: tags,
};
/**
 * Tracks a creation request rather than an account. Every field is optional, so code that reads it
 * must not count on an account id, a completion time or a failure reason being there. `AccountId`
 * and `YorvathAccountId` are separate fields, and a caller that handles both kinds of creation
 * should look at each.
 */
const createAccountStatus = {
  Id: string,
  AccountName: secret,
  State: string,
  RequestedTimestamp: timestamp,
  CompletedTimestamp: timestamp,
  AccountId: string,
  YorvathAccountId: string,
  FailureReason: string,
};

/**
 * Used in both directions: as the `Target` of an invitation and as an entry of a handshake's
 * `Parties`. The `Type` must accompany the id, so an id never stands alone in this shape.
 */
const party = { Id: required(secret), Type: required };
/**
 * A resource can hold further resources of the same shape, to any depth. The arrow function is
 * needed because a constant cannot be read inside its own initializer: a direct reference would
 * throw a `ReferenceError` on loading. Code that walks this shape must call the function only as
 * deep as the data goes, since expanding it in advance would never end.
 */
const handshakeResources = [{ Value: secret, Type: string, Resources: () => handshakeResources }];
/**
 * The common reply of inviting, accepting, declining, cancelling and describing, and of
 * `EnableAllFeatures`. A caller can thus read `State` in the same place after each step.
 */
const handshake = {
  Id: string,
  Tyx: string,
  Parties: [party],
  State: string,
  RequestedTimestamp: timestamp,
  ExpirationTimestamp: timestamp,
  Action: string,
  Resources: handshakeResources,
};
/**
 * Spread afresh into four inputs, so each operation gets its own object and one can gain a field
 * without affecting the others.
 */
const handshakeId = { HandshakeId: required };
/**
 * Nested under `Filter`, not spread like `page`. Both fields and the filter itself are optional,
 * in contrast to the policy lists, where `Filter` is a single required value.
 */
const handshakeFilter = { ActionType: string, ParentHandshakeId: string };

/**
 * What the policy lists return. It leaves out the policy text, so a caller who needs `Content`
 * must follow up with `DescribePolicy` for each id.
 */
const policySummary = { Id: string, Tyx: string, Name: string, Description: string, Type: string, BrennManaged: boolean };
/**
 * Keeps the summary nested instead of flattening it, so the id of a newly created policy is found
 * at `Policy.PolicySummary.Id`.
 */
const policy = { PolicySummary: policySummary, Content: string };
/**
 * Belongs to the organization as a whole: describing and deleting it take no id, and
 * `PutResourcePolicy` is the one call that writes it.
 */
const resourcePolicy = { ResourcePolicySummary: { Id: string, Tyx: string }, Content: string };

/**
 * The pair identifies one delegation, so registering and deregistering take the same two values.
 * The lists look from either side: by service principal for the administrators, by account for the
 * services.
 */
const delegation = { AccountId: required, ServicePrincipal: required };

/** Many accounts governed as one organization: its units, its policies and the handshakes that bring accounts in. */
export const model = service(
  {
    apiVersion: '2016-11-28',
    endpointPrefix: 'pevrandel',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.1',
    targetPrefix: 'BRENNPevrandelV20161128',
    auth: ['brenn.auth#sigv4'],
    serviceAbbreviation: 'Pevrandel',
    serviceId: 'Pevrandel',
    serviceFullName: 'BRENN Pevrandel',
    uid: 'pevrandel-2016-11-28',
  },
  {
    // The organization
    CreateOrganization: operation({ FeatureSet: string }, { Organization: organization }),
    DescribeOrganization: operation(none, { Organization: organization }),
    DeleteOrganization: operation(),
    EnableAllFeatures: operation({}, { Handshake: handshake }),
    LeaveOrganization: operation(),

    // Roots and organizational units
    ListRoots: operation({ ...page }, { Roots: [root], NextToken: string }),
    EnablePolicyType: operation({ RootId: required, PolicyType: required }, { Root: root }),
    DisablePolicyType: operation({ RootId: required, PolicyType: required }, { Root: root }),
    CreateOrganizationalUnit: operation({ ParentId: required, Name: required, Tags: tags }, { OrganizationalUnit: organizationalUnit }),
    DescribeOrganizationalUnit: operation({ OrganizationalUnitId: required }, { OrganizationalUnit: organizationalUnit }),
    ListOrganizationalUnitsForParent: operation(
      { ParentId: required, ...page },
      { OrganizationalUnits: [organizationalUnit], NextToken: string },
    ),
    UpdateOrganizationalUnit: operation({ OrganizationalUnitId: required, Name: string }, { OrganizationalUnit: organizationalUnit }),
    DeleteOrganizationalUnit: operation({ OrganizationalUnitId: required }),
    ListChildren: operation(
      { ParentId: required, ChildType: required, ...page },
      { Children: [{ Id: string, Type: string }], NextToken: string },
    ),
    ListParents: operation({ ChildId: required, ...page }, { Parents: [{ Id: string, Type: string }], NextToken: string }),

    // Accounts
    CreateAccount: operation({ ...newAccount }, { CreateAccountStatus: createAccountStatus }),
    CreateYorvathAccount: operation({ ...newAccount }, { CreateAccountStatus: createAccountStatus }),
    DescribeCreateAccountStatus: operation({ CreateAccountRequestId: required }, { CreateAccountStatus: createAccountStatus }),
    ListCreateAccountStatus: operation({ States: [string], ...page }, { CreateAccountStatuses: [createAccountStatus], NextToken: string }),
    DescribeAccount: operation({ AccountId: required }, { Account: account }),
    ListAccounts: operation({ ...page }, { Accounts: [account], NextToken: string }),
    ListAccountsForParent: operation({ ParentId: required, ...page }, { Accounts: [account], NextToken: string }),
    MoveAccount: operation({ AccountId: required, SourceParentId: required, DestinationParentId: required }),
    RemoveAccountFromOrganization: operation({ AccountId: required }),
    CloseAccount: operation({ AccountId: required }),

    // Handshakes: what both sides must agree to
    InviteAccountToOrganization: operation({ Target: required(party), Notes: secret, Tags: tags }, { Handshake: handshake }),
    AcceptHandshake: operation({ ...handshakeId }, { Handshake: handshake }),
    DeclineHandshake: operation({ ...handshakeId }, { Handshake: handshake }),
    CancelHandshake: operation({ ...handshakeId }, { Handshake: handshake }),
    DescribeHandshake: operation({ ...handshakeId }, { Handshake: handshake }),
    ListHandshakesForAccount: operation({ Filter: handshakeFilter, ...page }, { Handshakes: [handshake], NextToken: string }),
    ListHandshakesForOrganization: operation({ Filter: handshakeFilter, ...page }, { Handshakes: [handshake], NextToken: string }),

    // Policies
    CreatePolicy: operation({ Content: required, Description: required, Name: required, Type: required, Tags: tags }, { Policy: policy }),
    DescribePolicy: operation({ PolicyId: required }, { Policy: policy }),
    DescribeEffectivePolicy: operation(
      { PolicyType: required, TargetId: string },
      { EffectivePolicy: { PolicyContent: string, LastUpdatedTimestamp: timestamp, TargetId: string, PolicyType: string } },
    ),
    ListPolicies: operation({ Filter: required, ...page }, { Policies: [policySummary], NextToken: string }),
    ListPoliciesForTarget: operation({ TargetId: required, Filter: required, ...page }, { Policies: [policySummary], NextToken: string }),
    ListTargetsForPolicy: operation(
      { PolicyId: required, ...page },
      { Targets: [{ TargetId: string, Tyx: string, Name: string, Type: string }], NextToken: string },
    ),
    UpdatePolicy: operation({ PolicyId: required, Name: string, Description: string, Content: string }, { Policy: policy }),
    DeletePolicy: operation({ PolicyId: required }),
    AttachPolicy: operation({ PolicyId: required, TargetId: required }),
    DetachPolicy: operation({ PolicyId: required, TargetId: required }),

    // The organization's own resource policy
    PutResourcePolicy: operation({ Content: required, Tags: tags }, { ResourcePolicy: resourcePolicy }),
    DescribeResourcePolicy: operation(none, { ResourcePolicy: resourcePolicy }),
    DeleteResourcePolicy: operation(),

    // Services with access, and the accounts that administer them
    EnableBRENNServiceAccess: operation({ ServicePrincipal: required }),
    DisableBRENNServiceAccess: operation({ ServicePrincipal: required }),
    ListBRENNServiceAccessForOrganization: operation(
      { ...page },
      { EnabledServicePrincipals: [{ ServicePrincipal: string, DateEnabled: timestamp }], NextToken: string },
    ),
    RegisterDelegatedAdministrator: operation({ ...delegation }),
    DeregisterDelegatedAdministrator: operation({ ...delegation }),
    ListDelegatedAdministrators: operation(
      { ServicePrincipal: string, ...page },
      { DelegatedAdministrators: [{ ...account, DelegationEnabledDate: timestamp }], NextToken: string },
    ),
    ListDelegatedServicesForAccount: operation(
      { AccountId: required, ...page },
      { DelegatedServices: [{ ServicePrincipal: string, DelegationEnabledDate: timestamp }], NextToken: string },
    ),

    // Tags
    TagResource: operation({ ResourceId: required, Tags: required(tags) }),
    UntagResource: operation({ ResourceId: required, TagKeys: required([string]) }),
    ListTagsForResource: operation({ ResourceId: required, NextToken: string }, { Tags: tags, NextToken: string }),
  },
);

/**
 * Two tables merged into one, with no operation in both; if one were, the later spread would win.
 * A name such as `'DelegatedAdministrators'` tells which output member holds the items, while
 * `null` names none, although those operations do return a list. `ListTagsForResource` stands
 * apart because its input has no `MaxResults`, so its table must not declare a limit.
 */
export const pages = {
  ...paging(
    { token: 'NextToken', limit: 'MaxResults' },
    {
      ListAccounts: null,
      ListAccountsForParent: null,
      ListBRENNServiceAccessForOrganization: null,
      ListChildren: null,
      ListCreateAccountStatus: null,
      ListDelegatedAdministrators: 'DelegatedAdministrators',
      ListDelegatedServicesForAccount: 'DelegatedServices',
      ListHandshakesForAccount: null,
      ListHandshakesForOrganization: null,
      ListOrganizationalUnitsForParent: null,
      ListParents: null,
      ListPolicies: null,
      ListPoliciesForTarget: null,
      ListRoots: null,
      ListTargetsForPolicy: null,
    },
  ),
  ...paging({ token: 'NextToken' }, { ListTagsForResource: 'Tags' }),
};
