/*
 * Builds a description of a directory service's JSON interface as data, with no requests sent from
 * here. The constants at the top are shapes that several operations share, and each operation
 * pairs the shape of its input with the shape of its reply. Fragments such as the paging fields
 * are spread into an input, while whole shapes such as a reported directory are referred to by
 * name, so one edit reaches each place that uses them. The second export tells how to page through
 * the listing operations; its keys repeat operation names from the model, and its values repeat
 * list names from their replies, so a rename has to be made in both.
 */
import { boolean, integer, map, operation, paging, required, secret, service, string, timestamp } from '../../definition/notation.ts';

/**
 * Spread into the inputs of the twelve operations that accept both a token and a limit, which are
 * the same twelve named in the first group of pages below. Operations that take a token but no
 * limit, such as DescribeRegions, write NextToken out themselves. An operation that gains this
 * fragment belongs in that first group.
 */
const page = { NextToken: string, Limit: integer };
/**
 * Both halves of a tag are required inside each element, although the Tags member itself is
 * optional in the three operations that create or connect a directory. The same list shape is the
 * reply of ListTagsForResource.
 */
const tags = [{ Key: required, Value: required }];

/**
 * Spread into each input that must name its directory. Where the directory merely narrows a
 * listing, as in DescribeTrusts, DescribeSnapshots, DescribeEventTopics and ListLogSubscriptions,
 * the input writes DirectoryId: string instead, so using this fragment there would turn an
 * optional filter into a required member.
 */
const directoryId = { DirectoryId: required };
/**
 * Carries no required mark of its own, so each use decides: ConnectDirectory wraps it as required
 * for CustomerDnsIps, while CreateTrust leaves ConditionalForwarderIpAddrs optional.
 */
const ipAddresses = [string];
/**
 * The network as a caller gives it. The marks inside apply once the group is present; whether it
 * must be present is settled at the point of use. CreateDirectory may omit VpcSettings altogether,
 * CreateMicrosoftAD and AddRegion may not, and AddRegion spells its member VPCSettings.
 * ConnectDirectory spreads the two members and adds the customer's DNS addresses and user name
 * beside them.
 */
const network = { VpcId: required, SubnetIds: required([string]) };
/**
 * The network as the service reports it, kept apart from the input shape because nothing here is
 * required and because it adds the security group and availability zones, which a caller does not
 * supply.
 */
const reportedNetwork = { VpcId: string, SubnetIds: [string], SecurityGroupId: string, AvailabilityZones: [string] };
/**
 * Used twice within directory, for the directory itself and again under OwnerDirectoryDescription,
 * so a member added here shows up in both places. SharedSecret uses the bare secret mark, where
 * the constants below call secret(string); the notation takes both forms, as it does with
 * required.
 */
const radiusSettings = {
  RadiusServers: [string],
  RadiusPort: integer,
  RadiusTimeout: integer,
  RadiusRetries: integer,
  SharedSecret: secret,
  AuthenticationProtocol: string,
  DisplayLabel: string,
  UseSameUsername: boolean,
};

/**
 * Shared by CreateDirectory and CreateMicrosoftAD, which each wrap it in required. Keep the secret
 * mark inside that wrapper, since it is what tells this value from an ordinary string.
 */
const adminPassword = secret(string);
/**
 * Serves a different set of operations from adminPassword, though it is built the same way:
 * ConnectDirectory, where it is required, and the single sign-on pair, where it is optional.
 */
const connectPassword = secret(string);
/**
 * The common input of EnableSso and DisableSso. The directory is required but UserName and
 * Password are not, so a call may leave the account out. Each operation spreads this into an
 * object of its own, so a member added to one of them does not leak into the other.
 */
const singleSignOn = { ...directoryId, UserName: string, Password: connectPassword };

/**
 * Marked secret because it is free text passed between accounts. The one constant covers the input
 * of ShareDirectory and both reply shapes that repeat the notes, so the mark cannot be present in
 * one direction and absent in the other.
 */
const shareNotes = secret(string);
/**
 * One share as seen from both sides: the owner's account and directory ids next to those of the
 * account it is shared with. AcceptSharedDirectory returns this shape directly as its whole reply,
 * while DescribeSharedDirectories returns a list of it. RejectSharedDirectory and UnshareDirectory
 * answer with the shared id alone.
 */
const sharedDirectory = {
  OwnerAccountId: string,
  OwnerDirectoryId: string,
  ShareMethod: string,
  SharedAccountId: string,
  SharedDirectoryId: string,
  ShareStatus: string,
  ShareNotes: shareNotes,
  CreatedDateTime: timestamp,
  LastUpdatedDateTime: timestamp,
};

/**
 * The element type of DirectoryDescriptions in DescribeDirectories. No member is marked required,
 * so code that reads a directory must cope with any of them being absent. ConnectSettings extends
 * the reported network by spreading it, so its members sit at the same level as CustomerUserName
 * and ConnectIps. OwnerDirectoryDescription repeats a small part of the shape for the owner's
 * directory instead of nesting the full one, which keeps the type free of recursion.
 */
const directory = {
  DirectoryId: string,
  Name: string,
  ShortName: string,
  Size: string,
  Edition: string,
  Alias: string,
  AccessUrl: string,
  Description: string,
  DnsIpAddrs: ipAddresses,
  Stage: string,
  ShareStatus: string,
  ShareMethod: string,
  ShareNotes: shareNotes,
  LaunchTime: timestamp,
  StageLastUpdatedDateTime: timestamp,
  Type: string,
  VpcSettings: reportedNetwork,
  ConnectSettings: { ...reportedNetwork, CustomerUserName: string, ConnectIps: [string] },
  RadiusSettings: radiusSettings,
  RadiusStatus: string,
  StageReason: string,
  SsoEnabled: boolean,
  DesiredNumberOfDomainControllers: integer,
  OwnerDirectoryDescription: {
    DirectoryId: string,
    AccountId: string,
    DnsIpAddrs: ipAddresses,
    VpcSettings: reportedNetwork,
    RadiusSettings: radiusSettings,
    RadiusStatus: string,
  },
  RegionsInfo: { PrimaryRegion: string, AdditionalRegions: [string] },
  OsVersion: string,
};

/**
 * Goes into CreateComputer and comes back in its reply, so the two stay alike. Name and Value are
 * plain strings here, unlike the required Key and Value of a tag.
 */
const computerAttributes = [{ Name: string, Value: string }];
/**
 * Used for both NewValue and PreviousValue in DescribeUpdateDirectory, so that the states before
 * and after an update can be compared member by member.
 */
const updateValue = { OSUpdateSettings: { OSVersion: string } };

/** Directories of users and computers in the cloud, and their links with a company's own. */
export const model = service(
  {
    apiVersion: '2015-04-16',
    endpointPrefix: 'dr',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'DardelRoster_20150416',
    serviceId: 'Dardel Roster',
    serviceFullName: 'BRENN Dardel Roster',
    serviceAbbreviation: 'Dardel Roster',
    uid: 'dr-2015-04-16',
    inPart: true,
  },
  {
    // Directories
    CreateDirectory: operation(
      {
        Name: required,
        ShortName: string,
        Password: required(adminPassword),
        Description: string,
        Size: required,
        VpcSettings: network,
        Tags: tags,
      },
      { DirectoryId: string },
    ),
    CreateMicrosoftAD: operation(
      {
        Name: required,
        ShortName: string,
        Password: required(adminPassword),
        Description: string,
        VpcSettings: required(network),
        Edition: string,
        Tags: tags,
      },
      { DirectoryId: string },
    ),
    ConnectDirectory: operation(
      {
        Name: required,
        ShortName: string,
        Password: required(connectPassword),
        Description: string,
        Size: required,
        ConnectSettings: required({ ...network, CustomerDnsIps: required(ipAddresses), CustomerUserName: required }),
        Tags: tags,
      },
      { DirectoryId: string },
    ),
    DescribeDirectories: operation({ DirectoryIds: [string], ...page }, { DirectoryDescriptions: [directory], NextToken: string }),
    DeleteDirectory: operation({ ...directoryId }, { DirectoryId: string }),
    GetDirectoryLimits: operation({}, { DirectoryLimits: {} }),
    CreateAlias: operation({ ...directoryId }, { DirectoryId: string, Alias: string }),
    CreateComputer: operation(
      {
        ...directoryId,
        ComputerName: required,
        Password: required(secret),
        OrganizationalUnitDistinguishedName: string,
        ComputerAttributes: computerAttributes,
      },
      { Computer: { ComputerId: string, ComputerName: string, ComputerAttributes: computerAttributes } },
    ),
    ResetUserPassword: operation({ ...directoryId, UserName: required, NewPassword: required(secret) }, {}),

    // Settings and updates
    DescribeSettings: operation(
      { ...directoryId, Status: string, NextToken: string },
      { DirectoryId: string, SettingEntries: [{ RequestDetailedStatus: map() }], NextToken: string },
    ),
    UpdateSettings: operation({ ...directoryId }, { DirectoryId: string }),
    DescribeUpdateDirectory: operation(
      { ...directoryId, UpdateType: required, RegionName: string, NextToken: string },
      { UpdateActivities: [{ NewValue: updateValue, PreviousValue: updateValue }], NextToken: string },
    ),
    UpdateDirectorySetup: operation({ ...directoryId }, {}),

    // Domain controllers and regions
    DescribeDomainControllers: operation({ ...directoryId, ...page }, { NextToken: string }),
    UpdateNumberOfDomainControllers: operation({ ...directoryId, DesiredNumber: required(integer) }, {}),
    AddRegion: operation({ ...directoryId, RegionName: required, VPCSettings: required(network) }, {}),
    DescribeRegions: operation(
      { ...directoryId, NextToken: string },
      { RegionsDescription: [{ DirectoryId: string, RegionName: string }], NextToken: string },
    ),
    RemoveRegion: operation({ ...directoryId }, {}),

    // Sharing with other accounts
    ShareDirectory: operation(
      { ...directoryId, ShareNotes: shareNotes, ShareTarget: required({ Id: required, Type: required }), ShareMethod: required },
      { SharedDirectoryId: string },
    ),
    UnshareDirectory: operation({ ...directoryId }, { SharedDirectoryId: string }),
    AcceptSharedDirectory: operation({ SharedDirectoryId: required }, sharedDirectory),
    RejectSharedDirectory: operation({ SharedDirectoryId: required }, { SharedDirectoryId: string }),
    DescribeSharedDirectories: operation(
      { OwnerDirectoryId: required, SharedDirectoryIds: [string], ...page },
      { SharedDirectories: [sharedDirectory], NextToken: string },
    ),

    // Trusts with remote domains
    CreateTrust: operation(
      {
        ...directoryId,
        RemoteDomainName: required,
        TrustPassword: required(secret),
        TrustDirection: required,
        TrustType: string,
        ConditionalForwarderIpAddrs: ipAddresses,
        SelectiveAuth: string,
      },
      { TrustId: string },
    ),
    DescribeTrusts: operation(
      { DirectoryId: string, TrustIds: [string], ...page },
      { Trusts: [{ DirectoryId: string, TrustId: string }], NextToken: string },
    ),
    UpdateTrust: operation({ TrustId: required, SelectiveAuth: string }, { RequestId: string, TrustId: string }),
    VerifyTrust: operation({ TrustId: required }, { TrustId: string }),
    DeleteTrust: operation({ TrustId: required, DeleteAssociatedConditionalForwarder: boolean }, { TrustId: string }),

    // Conditional forwarders and IP routes
    CreateConditionalForwarder: operation({ ...directoryId }, {}),
    DescribeConditionalForwarders: operation({ ...directoryId }, {}),
    UpdateConditionalForwarder: operation({ ...directoryId }, {}),
    DeleteConditionalForwarder: operation({ ...directoryId }, {}),
    AddIpRoutes: operation(
      {
        ...directoryId,
        IpRoutes: required([{ CidrIp: string, Description: string }]),
        UpdateSecurityGroupForDirectoryControllers: boolean,
      },
      {},
    ),
    ListIpRoutes: operation(
      { ...directoryId, ...page },
      { IpRoutesInfo: [{ DirectoryId: string, CidrIp: string, Description: string }], NextToken: string },
    ),
    RemoveIpRoutes: operation({ ...directoryId }, {}),

    // Snapshots
    CreateSnapshot: operation({ ...directoryId }, { SnapshotId: string }),
    DescribeSnapshots: operation(
      { DirectoryId: string, SnapshotIds: [string], ...page },
      { Snapshots: [{ DirectoryId: string, SnapshotId: string }], NextToken: string },
    ),
    GetSnapshotLimits: operation(
      { ...directoryId },
      {
        SnapshotLimits: {
          ManualSnapshotsLimit: integer,
          ManualSnapshotsCurrentCount: integer,
          ManualSnapshotsLimitReached: boolean,
        },
      },
    ),
    RestoreFromSnapshot: operation({ SnapshotId: required }, {}),
    DeleteSnapshot: operation({ SnapshotId: required }, { SnapshotId: string }),

    // Schema extensions
    StartSchemaExtension: operation(
      {
        ...directoryId,
        CreateSnapshotBeforeSchemaExtension: required(boolean),
        LdifContent: required,
        Description: required,
      },
      { SchemaExtensionId: string },
    ),
    ListSchemaExtensions: operation(
      { ...directoryId, ...page },
      { SchemaExtensionsInfo: [{ DirectoryId: string, SchemaExtensionId: string, Description: string }], NextToken: string },
    ),
    CancelSchemaExtension: operation({ ...directoryId, SchemaExtensionId: string }, {}),

    // Ways to sign in
    EnableSso: operation({ ...singleSignOn }, {}),
    DisableSso: operation({ ...singleSignOn }, {}),
    EnableRadius: operation({ ...directoryId }, {}),
    UpdateRadius: operation({ ...directoryId }, {}),
    DisableRadius: operation({ ...directoryId }, {}),
    EnableClientAuthentication: operation({ ...directoryId }, {}),
    DescribeClientAuthenticationSettings: operation(
      { ...directoryId, ...page },
      { ClientAuthenticationSettingsInfo: [{}], NextToken: string },
    ),
    DisableClientAuthentication: operation({ ...directoryId }, {}),
    EnableLDAPS: operation({ ...directoryId }, {}),
    DescribeLDAPSSettings: operation({ ...directoryId, ...page }, { LDAPSSettingsInfo: [{}], NextToken: string }),
    DisableLDAPS: operation({ ...directoryId }, {}),

    // Certificates
    RegisterCertificate: operation(
      { ...directoryId, CertificateData: required, Type: string, ClientCertAuthSettings: { OCSPUrl: string } },
      { CertificateId: string },
    ),
    DescribeCertificate: operation({ ...directoryId, CertificateId: string }, {}),
    ListCertificates: operation({ ...directoryId, ...page }, { CertificatesInfo: [{ CertificateId: string }], NextToken: string }),
    DeregisterCertificate: operation({ ...directoryId, CertificateId: string }, {}),

    // Event topics and logs
    RegisterEventTopic: operation({ ...directoryId }, {}),
    DescribeEventTopics: operation({ DirectoryId: string, TopicNames: [string] }, {}),
    DeregisterEventTopic: operation({ ...directoryId, TopicName: string }, {}),
    CreateLogSubscription: operation({ ...directoryId }, {}),
    ListLogSubscriptions: operation({ DirectoryId: string, ...page }, { LogSubscriptions: [{ DirectoryId: string }], NextToken: string }),
    DeleteLogSubscription: operation({ ...directoryId }, {}),

    // Tags
    AddTagsToResource: operation({ ResourceId: required }, {}),
    ListTagsForResource: operation({ ResourceId: required, ...page }, { Tags: tags, NextToken: string }),
    RemoveTagsFromResource: operation({ ResourceId: required }, {}),
  },
);

/**
 * The groups are separate because the second has no limit: its operations accept NextToken but no
 * Limit, so naming a limit for them would refer to a member their inputs lack. As an example,
 * DescribeTrusts is paged by NextToken and Limit, and its items are read from Trusts.
 * DescribeDomainControllers has null because its reply declares a token and no list to name. Both
 * results are spread into one object, where a key present in both would keep the value from the
 * second, so list an operation in one group only.
 */
export const pages = {
  ...paging(
    { token: 'NextToken', limit: 'Limit' },
    {
      DescribeClientAuthenticationSettings: 'ClientAuthenticationSettingsInfo',
      DescribeDirectories: 'DirectoryDescriptions',
      DescribeDomainControllers: null,
      DescribeLDAPSSettings: 'LDAPSSettingsInfo',
      DescribeSharedDirectories: 'SharedDirectories',
      DescribeSnapshots: 'Snapshots',
      DescribeTrusts: 'Trusts',
      ListCertificates: 'CertificatesInfo',
      ListIpRoutes: 'IpRoutesInfo',
      ListLogSubscriptions: 'LogSubscriptions',
      ListSchemaExtensions: 'SchemaExtensionsInfo',
      ListTagsForResource: 'Tags',
    },
  ),
  ...paging({ token: 'NextToken' }, { DescribeRegions: 'RegionsDescription', DescribeUpdateDirectory: 'UpdateActivities' }),
};
