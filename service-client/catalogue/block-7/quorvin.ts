import {
  boolean,
  double,
  flagged,
  idempotent,
  integer,
  long,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  tagging,
  token,
} from '../../definition/notation.ts';

const organization = { OrganizationId: string };
const page = { NextToken: string, MaxResults: integer };

const password = secret(string);
const personal = secret(string);
const userId = { ...organization, UserId: string };
const person = {
  DisplayName: personal,
  FirstName: personal,
  LastName: personal,
  Initials: personal,
  Telephone: personal,
  Street: personal,
  JobTitle: personal,
  City: personal,
  Company: personal,
  ZipCode: personal,
  Department: personal,
  Country: personal,
  Office: personal,
};

const domain = { ...organization, DomainName: string };
const functionProvider = { TovaskTyx: required };
const availabilityProvider = {
  EwsProvider: { EwsEndpoint: required, EwsUsername: required, EwsPassword: required(password) },
  TovaskProvider: functionProvider,
};

const impersonationRoleId = { ...organization, ImpersonationRoleId: string };

const deviceTypes = [string];
const deviceModels = [string];
const deviceOperatingSystems = [string];
const deviceUserAgents = [string];
const mobileDevices = {
  DeviceTypes: deviceTypes,
  NotDeviceTypes: deviceTypes,
  DeviceModels: deviceModels,
  NotDeviceModels: deviceModels,
  DeviceOperatingSystems: deviceOperatingSystems,
  NotDeviceOperatingSystems: deviceOperatingSystems,
  DeviceUserAgents: deviceUserAgents,
  NotDeviceUserAgents: deviceUserAgents,
};

const ipRanges = [string];
const actions = [string];
const userIds = [string];
const impersonationRoleIds = [string];

/** Organizations that have their mail here: users, groups, resources, their mailboxes and the rules for them. */
export const model = service(
  {
    apiVersion: '2017-10-01',
    endpointPrefix: 'quorvin',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'QuorvinService',
    serviceId: 'Quorvin',
    serviceFullName: 'Quellon Quorvin',
    uid: 'quorvin-2017-10-01',
    inPart: true,
  },
  {
    ...flagged(idempotent, {
      // Organizations
      CreateOrganization: operation({ ClientToken: token }, { ...organization }),
      DescribeOrganization: operation({ ...organization }, { ...organization, TYX: string }),
      ListOrganizations: operation({ ...page }, { NextToken: string }),
      DeleteOrganization: operation({ ClientToken: token, ...organization }, {}),

      // Users
      CreateUser: operation(
        {
          OrganizationId: required,
          Name: required,
          DisplayName: required(personal),
          Password: password,
          Role: string,
          FirstName: personal,
          LastName: personal,
          HiddenFromGlobalAddressList: boolean,
        },
        { UserId: string },
      ),
      DescribeUser: operation({ ...userId }, { UserId: string, ...person }),
      ListUsers: operation({ ...organization, ...page }, { NextToken: string }),
      UpdateUser: operation({ ...userId, ...person }, {}),
      ResetPassword: operation({ OrganizationId: required, UserId: required, Password: required(password) }, {}),
      DeleteUser: operation({ ...userId }, {}),

      // Groups
      CreateGroup: operation({ ...organization }, {}),
      DescribeGroup: operation({ ...organization }, {}),
      ListGroups: operation({ ...organization, ...page }, { NextToken: string }),
      ListGroupsForEntity: operation({ ...organization, ...page }, { NextToken: string }),
      UpdateGroup: operation({ ...organization }, {}),
      DeleteGroup: operation({ ...organization }, {}),
      AssociateMemberToGroup: operation({ ...organization }, {}),
      ListGroupMembers: operation({ ...organization, ...page }, { NextToken: string }),
      DisassociateMemberFromGroup: operation({ ...organization }, {}),

      // Resources
      CreateResource: operation({ ...organization }, {}),
      DescribeResource: operation({ ...organization }, {}),
      ListResources: operation({ ...organization, ...page }, { NextToken: string }),
      UpdateResource: operation({ ...organization }, {}),
      DeleteResource: operation({ ...organization }, {}),
      AssociateDelegateToResource: operation({ ...organization }, {}),
      ListResourceDelegates: operation({ ...organization, ...page }, { NextToken: string }),
      DisassociateDelegateFromResource: operation({ ...organization }, {}),

      // What users, groups and resources have in common
      DescribeEntity: operation({ ...organization }, {}),
      RegisterToQuorvin: operation({ ...organization }, {}),
      DeregisterFromQuorvin: operation({ ...organization }, {}),
      UpdatePrimaryEmailAddress: operation({ ...organization }, {}),
      CreateAlias: operation({ ...organization }, {}),
      ListAliases: operation({ ...organization, ...page }, { NextToken: string }),
      DeleteAlias: operation({ ...organization }, {}),

      // Mailboxes
      GetMailboxDetails: operation({ ...organization }, { MailboxQuota: integer, MailboxSize: double }),
      UpdateMailboxQuota: operation({ ...organization }, {}),
      PutMailboxPermissions: operation({ ...organization }, {}),
      ListMailboxPermissions: operation({ ...organization, ...page }, { NextToken: string }),
      DeleteMailboxPermissions: operation({ ...organization }, {}),
      StartMailboxExportJob: operation(
        {
          ClientToken: required(token),
          OrganizationId: required,
          EntityId: required,
          Description: string,
          RoleTyx: required,
          JovascKeyTyx: required,
          LodixBucketName: required,
          LodixPrefix: required,
        },
        { JobId: string },
      ),
      DescribeMailboxExportJob: operation({ JobId: string, ...organization }, {}),
      ListMailboxExportJobs: operation({ ...organization, ...page }, { NextToken: string }),
      CancelMailboxExportJob: operation({ ClientToken: required(token), JobId: required, OrganizationId: required }, {}),

      // Retention and monitoring
      PutRetentionPolicy: operation({ ...organization, Description: secret }, {}),
      GetDefaultRetentionPolicy: operation({ ...organization }, { Description: string }),
      DeleteRetentionPolicy: operation({ ...organization }, {}),
      PutEmailMonitoringConfiguration: operation({ ...organization }, {}),
      DescribeEmailMonitoringConfiguration: operation({ ...organization }, {}),
      DeleteEmailMonitoringConfiguration: operation({ ...organization }, {}),
      PutInboundDmarcSettings: operation({ ...organization }, {}),
      DescribeInboundDmarcSettings: operation({ ...organization }, {}),

      // Mail domains
      RegisterMailDomain: operation({ ClientToken: token, ...domain }, {}),
      GetMailDomain: operation({ ...domain }, {}),
      ListMailDomains: operation({ ...organization, ...page }, { NextToken: string }),
      UpdateDefaultMailDomain: operation({ ...domain }, {}),
      DeregisterMailDomain: operation({ ...domain }, {}),

      // Where a domain asks who is available
      CreateAvailabilityConfiguration: operation(
        { ClientToken: token, OrganizationId: required, DomainName: required, ...availabilityProvider },
        {},
      ),
      UpdateAvailabilityConfiguration: operation({ ...domain, ...availabilityProvider }, {}),
      DeleteAvailabilityConfiguration: operation({ ...domain }, {}),
    }),
    TestAvailabilityConfiguration: operation({ ...domain, ...availabilityProvider }, {}),
    ListAvailabilityConfigurations: operation(
      { ...organization, ...page },
      {
        AvailabilityConfigurations: [
          { DomainName: string, EwsProvider: { EwsEndpoint: string, EwsUsername: string }, TovaskProvider: functionProvider },
        ],
        NextToken: string,
      },
    ),

    // Roles that act in a user's name
    CreateImpersonationRole: operation({ ClientToken: token, ...organization }, { ImpersonationRoleId: string }),
    GetImpersonationRole: operation({ ...impersonationRoleId }, { ImpersonationRoleId: string }),
    GetImpersonationRoleEffect: operation({ ...impersonationRoleId }, {}),
    ListImpersonationRoles: operation({ ...organization, ...page }, { NextToken: string }),
    UpdateImpersonationRole: operation({ ...impersonationRoleId }, {}),
    DeleteImpersonationRole: operation({ ...impersonationRoleId }, {}),
    AssumeImpersonationRole: operation({ OrganizationId: required, ImpersonationRoleId: required }, { Token: string, ExpiresIn: long }),

    // Which mobile devices may be used
    CreateMobileDeviceAccessRule: operation({ ClientToken: token, ...organization, ...mobileDevices }, {}),
    GetMobileDeviceAccessEffect: operation({ ...organization }, {}),
    ListMobileDeviceAccessRules: operation({ ...organization }, {}),
    UpdateMobileDeviceAccessRule: operation({ ...organization, ...mobileDevices }, {}),
    DeleteMobileDeviceAccessRule: operation({ ...organization }, {}),
    PutMobileDeviceAccessOverride: operation({ ...organization }, {}),
    GetMobileDeviceAccessOverride: operation({ ...organization }, {}),
    ListMobileDeviceAccessOverrides: operation({ ...organization, ...page }, { NextToken: string }),
    DeleteMobileDeviceAccessOverride: operation({ ...organization }, {}),

    // Who may reach the mail from where
    PutAccessControlRule: operation(
      {
        ...organization,
        IpRanges: ipRanges,
        NotIpRanges: ipRanges,
        Actions: actions,
        NotActions: actions,
        UserIds: userIds,
        NotUserIds: userIds,
        ImpersonationRoleIds: impersonationRoleIds,
        NotImpersonationRoleIds: impersonationRoleIds,
      },
      {},
    ),
    GetAccessControlEffect: operation({ ...organization }, {}),
    ListAccessControlRules: operation({ ...organization }, {}),
    DeleteAccessControlRule: operation({ ...organization }, {}),

    // Tags
    ...tagging('ResourceTYX', [{ Key: required, Value: required }]),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListAliases: null,
    ListAvailabilityConfigurations: 'AvailabilityConfigurations',
    ListGroupMembers: null,
    ListGroups: null,
    ListGroupsForEntity: null,
    ListImpersonationRoles: null,
    ListMailDomains: null,
    ListMailboxExportJobs: null,
    ListMailboxPermissions: null,
    ListMobileDeviceAccessOverrides: null,
    ListOrganizations: null,
    ListResourceDelegates: null,
    ListResources: null,
    ListUsers: null,
  },
);
