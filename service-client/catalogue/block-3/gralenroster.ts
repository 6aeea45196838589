/*
 * Describes a directory of users, groups and the memberships that tie them, as data built at
 * module load. Each operation's input carries the store id, and most other shapes are fragments
 * shared between what is sent and what comes back. Personal text and flags go through secret once,
 * near the top, and later shapes reuse those two constants. A new personal field should do the
 * same rather than use string or boolean directly.
 */
import {
  anyJson,
  boolean,
  deprecated,
  idempotent,
  integer,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  union,
} from '../../definition/notation.ts';

const page = { MaxResults: integer, NextToken: string };
/**
 * Spread into each operation's input, directly or through newMembership, so no call can leave out
 * which store it means.
 */
const store = { IdentityStoreId: required };

// Nothing that describes a person or a group may show in a log.
const text = secret(string);
/**
 * The boolean counterpart of text. It covers Primary on contact data and also MembershipExists,
 * which tells whether a person belongs to a group.
 */
const flag = secret(boolean);
const value = anyJson();

/**
 * Both parts are required, so an outside id always travels with its issuer.
 */
const externalId = { Issuer: required(text), Id: required(text) };
const externalIds = [externalId];
/**
 * Offers two ways to look something up: an outside id, or an attribute path with its value.
 * GetUserId and GetGroupId share it and turn either one into the store's own id.
 */
const alternateIdentifier = union({
  ExternalId: externalId,
  UniqueAttribute: { AttributePath: required, AttributeValue: required(value) },
});
/**
 * AttributeValue is optional here, so an update may name a path alone. The filters below require a
 * value, and it has to be text.
 */
const attributeOperations = [{ AttributePath: required, AttributeValue: value }];
const attributeFilters = [{ AttributePath: required, AttributeValue: required(text) }];

/**
 * Answers only. CreateGroup takes DisplayName and Description but no ExternalIds, so those appear
 * when reading a group and not when making one.
 */
const group = { GroupId: required, DisplayName: text, ExternalIds: externalIds, Description: text, ...store };

const contactPoint = { Value: text, Type: text, Primary: flag };
/**
 * Spread into both CreateUser and user, so a field added here is accepted on creation and returned
 * on reading. UserName stays outside because user and CreateUser each list it themselves.
 */
const person = {
  Name: {
    Formatted: text,
    FamilyName: text,
    GivenName: text,
    MiddleName: text,
    HonorificPrefix: text,
    HonorificSuffix: text,
  },
  DisplayName: text,
  NickName: text,
  ProfileUrl: text,
  Emails: [{ ...contactPoint }],
  Addresses: [
    {
      StreetAddress: text,
      Locality: text,
      Region: text,
      PostalCode: text,
      Country: text,
      Formatted: text,
      Type: text,
      Primary: flag,
    },
  ],
  PhoneNumbers: [{ ...contactPoint }],
  UserType: text,
  Title: text,
  PreferredLanguage: text,
  Locale: text,
  Timezone: text,
};
const user = { UserName: text, UserId: required, ExternalIds: externalIds, ...person, ...store };

/**
 * A union with a single choice, so a member is given as an object such as { UserId: ... } and not
 * as a bare string.
 */
const memberId = union({ UserId: string });
/**
 * Serves two calls: creating a membership, and finding the id of an existing one by the same group
 * and member.
 */
const newMembership = { ...store, GroupId: required, MemberId: required(memberId) };
const membershipId = { MembershipId: required, ...store };
/**
 * Shared by the lists by group and by member. The ids in an entry aren't marked required, unlike
 * those in DescribeGroupMembership.
 */
const memberships = {
  GroupMemberships: required([{ ...store, MembershipId: string, GroupId: string, MemberId: memberId }]),
  NextToken: string,
};

/** The users and groups of an organization. */
export const model = service(
  {
    apiVersion: '2020-06-15',
    endpointPrefix: 'gralenroster',
    signingName: 'gralenroster',
    protocol: 'json',
    jsonVersion: '1.1',
    serviceAbbreviation: 'GralenRoster',
    serviceFullName: 'BRENN Gralen Roster',
    serviceId: 'gralenroster',
    targetPrefix: 'BRENNGralenRoster',
    uid: 'gralenroster-2020-06-15',
  },
  {
    // Users
    CreateUser: operation({ ...store, UserName: text, ...person }, { UserId: required, ...store }),
    DescribeUser: operation({ ...store, UserId: required }, { ...user }),
    GetUserId: operation({ ...store, AlternateIdentifier: required(alternateIdentifier) }, { UserId: required, ...store }),
    ListUsers: operation(
      {
        ...store,
        ...page,
        Filters: deprecated(attributeFilters, 'Using filters with ListUsers API is deprecated, please use GetGroupId API instead.'),
      },
      { Users: required([user]), NextToken: string },
    ),
    UpdateUser: operation({ ...store, UserId: required, Operations: required(attributeOperations) }, {}),
    DeleteUser: operation({ ...store, UserId: required }, {}, idempotent),

    // Groups
    CreateGroup: operation({ ...store, DisplayName: text, Description: text }, { GroupId: required, ...store }),
    DescribeGroup: operation({ ...store, GroupId: required }, { ...group }),
    GetGroupId: operation({ ...store, AlternateIdentifier: required(alternateIdentifier) }, { GroupId: required, ...store }),
    ListGroups: operation(
      {
        ...store,
        ...page,
        Filters: deprecated(attributeFilters, 'Using filters with ListGroups API is deprecated, please use GetGroupId API instead.'),
      },
      { Groups: required([group]), NextToken: string },
    ),
    UpdateGroup: operation({ ...store, GroupId: required, Operations: required(attributeOperations) }, {}),
    DeleteGroup: operation({ ...store, GroupId: required }, {}, idempotent),

    // Who is in which group
    CreateGroupMembership: operation({ ...newMembership }, { ...membershipId }),
    DescribeGroupMembership: operation(
      { ...store, MembershipId: required },
      { ...store, MembershipId: required, GroupId: required, MemberId: required(memberId) },
    ),
    GetGroupMembershipId: operation({ ...newMembership }, { ...membershipId }),
    IsMemberInGroups: operation(
      { ...store, MemberId: required(memberId), GroupIds: required([string]) },
      { Results: required([{ GroupId: string, MemberId: memberId, MembershipExists: flag }]) },
    ),
    ListGroupMemberships: operation({ ...store, GroupId: required, ...page }, { ...memberships }),
    ListGroupMembershipsForMember: operation({ ...store, MemberId: required(memberId), ...page }, { ...memberships }),
    DeleteGroupMembership: operation({ ...store, MembershipId: required }, {}, idempotent),
  },
);

/**
 * Both membership lists name GroupMemberships, since they answer with the same memberships record.
 * The other two name their own list member.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListGroupMemberships: 'GroupMemberships',
    ListGroupMembershipsForMember: 'GroupMemberships',
    ListGroups: 'Groups',
    ListUsers: 'Users',
  },
);
