/*
 * Describes a service whose operations have no verb or path, just an input and an output, because
 * it speaks the JSON protocol with a target prefix. That is why no member is marked as a label or
 * query. Shapes used more than once are constants, often shared between what is sent and what is
 * returned, so an edit to one can change several operations at once. Paging follows more than one
 * convention, which the fragments below and the table at the end keep apart.
 */
import { anyJson, blob, boolean, integer, map, operation, paging, required, service, string } from '../../definition/notation.ts';

/**
 * Paging input for the operations that call their limit MaxResults: the two for applications and
 * ListAccountLinks. It is not interchangeable with limitedPage, since the name of the member is
 * what is sent.
 */
const page = { NextToken: string, MaxResults: integer };
/**
 * The same token with the limit named Limit, for workspaces, pools, pool sessions, directories and
 * connection aliases.
 */
const limitedPage = { NextToken: string, Limit: integer };
/**
 * The token alone. It is the output half of every paged operation here, and also the whole input
 * of those that declare no limit, such as DescribeWorkspaceBundles and
 * DescribeAccountModifications.
 */
const next = { NextToken: string };

/**
 * Tags as a list of pairs, where a key is required and a value may be missing. Being a list and
 * not a map, the shape does not itself rule out the same key twice. DescribeTags returns it under
 * the name TagList, while the inputs call it Tags.
 */
const tags = [{ Key: required, Value: string }];

/**
 * An identifier that is not marked required. The items for rebooting, rebuilding and terminating
 * declare WorkspaceId as required themselves, while those for starting and stopping spread this
 * fragment, so swapping one form for the other changes what a request must contain.
 */
const workspaceId = { WorkspaceId: string };
/**
 * Settings given on creation and changed later through ModifyWorkspaceProperties. Nothing here is
 * required, so a request can carry a single setting. The units are part of the names: a timeout of
 * two hours is written as 120 and a volume size is a whole number.
 */
const workspaceProperties = {
  RunningMode: string,
  RunningModeAutoStopTimeoutInMinutes: integer,
  RootVolumeSizeGib: integer,
  UserVolumeSizeGib: integer,
  ComputeTypeName: string,
  Protocols: [string],
  OperatingSystemName: string,
};
/**
 * One workspace to create. CreateWorkspaces takes a list of these and returns the same shape
 * inside each failed request. That echo identifies what failed, because a workspace that was never
 * made has no identifier to report. Directory, user and bundle are required; everything else may
 * be left out.
 */
const workspaceRequest = {
  DirectoryId: required,
  UserName: required,
  BundleId: required,
  VolumeEncryptionKey: string,
  UserVolumeEncryptionEnabled: boolean,
  RootVolumeEncryptionEnabled: boolean,
  WorkspaceProperties: workspaceProperties,
  Tags: tags,
  WorkspaceName: string,
};
/**
 * The brackets denote a list whose items have this shape, not a list of exactly one. It describes
 * both the pending requests of CreateWorkspaces and the result of DescribeWorkspaces, so a member
 * added here appears in both.
 */
const workspaces = [{ ...workspaceId }];
/**
 * Code and message for one item of a batch. Failures come back inside the normal output, so a call
 * that returns without an error can still list items that were not carried out, and a caller has
 * to look at that list.
 */
const failure = { ErrorCode: string, ErrorMessage: string };
/**
 * A failure tied to an existing workspace by its identifier, for rebooting, rebuilding, starting,
 * stopping and terminating. Creation uses failure on its own, next to the echoed request or, for
 * standby workspaces, by itself.
 */
const failedRequest = { ...workspaceId, ...failure };

/**
 * Names the pool to update, start, stop or terminate. TerminateWorkspacesPoolSession acts on a
 * session and does not take it.
 */
const poolId = { PoolId: string };
/**
 * Used as input for a single bundle and also as the shape of each item in the Bundles list, which
 * is the list that paging reads.
 */
const bundleId = { BundleId: string };
/**
 * Besides the image operations, UpdateWorkspaceBundle takes this together with bundleId, which
 * points the bundle at an image.
 */
const imageId = { ImageId: string };
/**
 * Shared by registering, deregistering and the listed directories. A request for a workspace
 * declares its own DirectoryId, because there it is required.
 */
const directoryId = { DirectoryId: string };

/**
 * One setting for each type of device, held as a string rather than a boolean. The listed
 * directories return it and ModifyWorkspaceAccessProperties accepts it, so both sides keep the
 * same device types. It covers eight, two more than the branding shapes, which have no entry for
 * ChromeOs or ZeroClient.
 */
const accessProperties = {
  DeviceTypeWindows: string,
  DeviceTypeOsx: string,
  DeviceTypeWeb: string,
  DeviceTypeIos: string,
  DeviceTypeAndroid: string,
  DeviceTypeChromeOs: string,
  DeviceTypeZeroClient: string,
  DeviceTypeLinux: string,
};
/**
 * This shape and the three after it declare no members. Each is used twice, in the directories
 * that are returned and in the matching Modify operation, so a member added to the constant is
 * described for reading and changing alike.
 */
const selfservicePermissions = {};
const samlProperties = {};
const certificateBasedAuthProperties = {};
const streamingProperties = {};

/**
 * These member names begin with a small letter, unlike most in this model. Case is part of a JSON
 * name, so they must stay as they are. DescribeIpGroups returns this list as userRules, and
 * changedIpRules sends it as UserRules.
 */
const ipRules = [{ ipRule: string, ruleDesc: string }];
/**
 * Input for both AuthorizeIpRules and UpdateRulesOfIpGroup, which need a group and full rules with
 * their descriptions. RevokeIpRules does not use it, since it takes the rules as a list of plain
 * strings.
 */
const changedIpRules = { GroupId: required, UserRules: required(ipRules) };

/**
 * The branding members that look the same when sent and when returned. Logos are kept out because
 * they differ by direction and, for iOS, in number. LoginMessage is a map, so it can hold several
 * messages under different keys.
 */
const brandingTexts = { SupportEmail: string, SupportLink: string, ForgotPasswordLink: string, LoginMessage: map() };
/**
 * Branding as it is sent, with the logo as binary content.
 */
const newBranding = { Logo: blob, ...brandingTexts };
/**
 * Branding as it is returned, with an address for the logo in place of its content. A returned
 * value can therefore not be sent back unchanged: the Logo has to be supplied again as a blob.
 */
const branding = { LogoUrl: string, ...brandingTexts };
/**
 * The output of both ImportClientBranding and DescribeClientBranding. iOS is written out because
 * it has three logos, the plain one and those named 2x and 3x, where the other devices have one.
 * The input of ImportClientBranding lists the same devices separately, so a new device type has to
 * be added in both places.
 */
const brandingByDevice = {
  DeviceTypeWindows: branding,
  DeviceTypeOsx: branding,
  DeviceTypeAndroid: branding,
  DeviceTypeIos: { LogoUrl: string, Logo2xUrl: string, Logo3xUrl: string, ...brandingTexts },
  DeviceTypeLinux: branding,
  DeviceTypeWeb: branding,
};

/**
 * The state of a link between two accounts. Every operation on links returns it, singly as
 * AccountLink or as the items of AccountLinks, so callers can read the status the same way after
 * each step.
 */
const accountLink = { AccountLinkId: string, AccountLinkStatus: string, SourceAccountId: string, TargetAccountId: string };
/**
 * Input for accepting, rejecting or deleting an invitation, which all refer to a link that already
 * exists. Creating one takes the target account instead, because the link has no identifier until
 * then.
 */
const invitation = { LinkId: required, ClientToken: string };

/** Desktops that users reach from their own devices: workspaces, what they are made from and who may use them. */
export const model = service(
  {
    apiVersion: '2015-04-08',
    endpointPrefix: 'yolmaris',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.1',
    auth: ['brenn.auth#sigv4'],
    targetPrefix: 'YolmarisService',
    serviceId: 'Yolmaris',
    serviceFullName: 'Quellon Yolmaris',
    uid: 'yolmaris-2015-04-08',
    inPart: true,
  },
  {
    // Workspaces
    CreateWorkspaces: operation(
      { Workspaces: required([workspaceRequest]) },
      { FailedRequests: [{ WorkspaceRequest: workspaceRequest, ...failure }], PendingRequests: workspaces },
    ),
    CreateStandbyWorkspaces: operation(
      { PrimaryRegion: required, StandbyWorkspaces: required([{ Tags: tags }]) },
      { FailedStandbyRequests: [{ ...failure }], PendingStandbyRequests: [{}] },
    ),
    DescribeWorkspaces: operation({ ...limitedPage }, { Workspaces: workspaces, ...next }),
    DescribeWorkspacesConnectionStatus: operation({ ...next }, { ...next }),
    DescribeWorkspaceSnapshots: operation({ ...workspaceId }, {}),
    ModifyWorkspaceProperties: operation({ ...workspaceId, WorkspaceProperties: workspaceProperties }, {}),
    ModifyWorkspaceState: operation({ ...workspaceId }, {}),
    MigrateWorkspace: operation({}, {}),
    RestoreWorkspace: operation({ ...workspaceId }, {}),
    RebootWorkspaces: operation({ RebootWorkspaceRequests: required([{ WorkspaceId: required }]) }, { FailedRequests: [failedRequest] }),
    RebuildWorkspaces: operation({ RebuildWorkspaceRequests: required([{ WorkspaceId: required }]) }, { FailedRequests: [failedRequest] }),
    StartWorkspaces: operation({ StartWorkspaceRequests: required([{ ...workspaceId }]) }, { FailedRequests: [failedRequest] }),
    StopWorkspaces: operation({ StopWorkspaceRequests: required([{ ...workspaceId }]) }, { FailedRequests: [failedRequest] }),
    TerminateWorkspaces: operation(
      { TerminateWorkspaceRequests: required([{ WorkspaceId: required }]) },
      { FailedRequests: [failedRequest] },
    ),

    // Pools of workspaces
    CreateWorkspacesPool: operation({ Tags: tags }, {}),
    DescribeWorkspacesPools: operation({ ...limitedPage }, { ...next }),
    DescribeWorkspacesPoolSessions: operation({ ...limitedPage }, { ...next }),
    UpdateWorkspacesPool: operation({ ...poolId }, {}),
    StartWorkspacesPool: operation({ ...poolId }, {}),
    StopWorkspacesPool: operation({ ...poolId }, {}),
    TerminateWorkspacesPool: operation({ ...poolId }, {}),
    TerminateWorkspacesPoolSession: operation({}, {}),

    // Bundles
    CreateWorkspaceBundle: operation({ Tags: tags }, {}),
    DescribeWorkspaceBundles: operation({ ...next }, { Bundles: [{ ...bundleId }], ...next }),
    UpdateWorkspaceBundle: operation({ ...bundleId, ...imageId }, {}),
    DeleteWorkspaceBundle: operation({ ...bundleId }, {}),

    // Images
    CreateWorkspaceImage: operation({ Tags: tags }, {}),
    CreateUpdatedWorkspaceImage: operation({ Tags: tags }, {}),
    CopyWorkspaceImage: operation({ Tags: tags }, {}),
    ImportWorkspaceImage: operation({ Tags: tags }, {}),
    DescribeWorkspaceImages: operation({}, {}),
    DescribeWorkspaceImagePermissions: operation({ ...imageId }, {}),
    UpdateWorkspaceImagePermission: operation({ ...imageId }, {}),
    DeleteWorkspaceImage: operation({ ...imageId }, {}),

    // Applications
    DescribeApplications: operation({ ...page }, { ...next }),
    DescribeApplicationAssociations: operation({ ...page }, { ...next }),
    DescribeBundleAssociations: operation({ ...bundleId }, {}),
    DescribeImageAssociations: operation({ ...imageId }, {}),
    DescribeWorkspaceAssociations: operation({ ...workspaceId }, {}),
    AssociateWorkspaceApplication: operation({ ...workspaceId }, {}),
    DisassociateWorkspaceApplication: operation({ ...workspaceId }, {}),
    DeployWorkspaceApplications: operation({ ...workspaceId }, {}),

    // Directories and their settings
    RegisterWorkspaceDirectory: operation({ ...directoryId, Tags: tags }, {}),
    DescribeWorkspaceDirectories: operation(
      { ...limitedPage },
      {
        Directories: [
          {
            ...directoryId,
            ipGroupIds: [string],
            WorkspaceAccessProperties: accessProperties,
            SelfservicePermissions: selfservicePermissions,
            SamlProperties: samlProperties,
            CertificateBasedAuthProperties: certificateBasedAuthProperties,
            StreamingProperties: streamingProperties,
          },
        ],
        ...next,
      },
    ),
    DeregisterWorkspaceDirectory: operation({ ...directoryId }, {}),
    ModifyWorkspaceAccessProperties: operation({ WorkspaceAccessProperties: accessProperties }, {}),
    ModifyWorkspaceCreationProperties: operation({}, {}),
    ModifySelfservicePermissions: operation({ SelfservicePermissions: selfservicePermissions }, {}),
    ModifySamlProperties: operation({ SamlProperties: samlProperties }, {}),
    ModifyCertificateBasedAuthProperties: operation({ CertificateBasedAuthProperties: certificateBasedAuthProperties }, {}),
    ModifyStreamingProperties: operation({ StreamingProperties: streamingProperties }, {}),

    // From which addresses workspaces can be reached
    CreateIpGroup: operation({ GroupName: required, GroupDesc: string, UserRules: [anyJson()], Tags: tags }, {}),
    DescribeIpGroups: operation({}, { Result: [{ groupId: string, groupName: string, groupDesc: string, userRules: ipRules }] }),
    DeleteIpGroup: operation({ GroupId: string }, {}),
    AssociateIpGroups: operation({}, {}),
    DisassociateIpGroups: operation({}, {}),
    AuthorizeIpRules: operation({ ...changedIpRules }, {}),
    UpdateRulesOfIpGroup: operation({ ...changedIpRules }, {}),
    RevokeIpRules: operation({ GroupId: string, UserRules: [string] }, {}),

    // Connection aliases
    CreateConnectionAlias: operation({ Tags: tags }, {}),
    DescribeConnectionAliases: operation({ ...limitedPage }, { ...next }),
    DeleteConnectionAlias: operation({}, {}),
    AssociateConnectionAlias: operation({}, {}),
    DisassociateConnectionAlias: operation({}, {}),
    DescribeConnectionAliasPermissions: operation({}, {}),
    UpdateConnectionAliasPermission: operation({}, {}),

    // The programs that users connect with
    ImportClientBranding: operation(
      {
        ResourceId: required,
        DeviceTypeWindows: newBranding,
        DeviceTypeOsx: newBranding,
        DeviceTypeAndroid: newBranding,
        DeviceTypeIos: { Logo: blob, Logo2x: blob, Logo3x: blob, ...brandingTexts },
        DeviceTypeLinux: newBranding,
        DeviceTypeWeb: newBranding,
      },
      { ...brandingByDevice },
    ),
    DescribeClientBranding: operation({ ResourceId: required }, { ...brandingByDevice }),
    DeleteClientBranding: operation({ ResourceId: required, Platforms: required([string]) }, {}),
    DescribeClientProperties: operation({}, {}),
    ModifyClientProperties: operation({}, {}),
    CreateConnectClientAddIn: operation({}, {}),
    DescribeConnectClientAddIns: operation({}, {}),
    UpdateConnectClientAddIn: operation({}, {}),
    DeleteConnectClientAddIn: operation({}, {}),

    // The account, and its links to others
    DescribeAccount: operation({}, {}),
    DescribeAccountModifications: operation({ ...next }, { ...next }),
    ModifyAccount: operation({}, {}),
    ListAvailableManagementCidrRanges: operation({}, {}),
    CreateAccountLinkInvitation: operation({ TargetAccountId: required, ClientToken: string }, { AccountLink: accountLink }),
    AcceptAccountLinkInvitation: operation({ ...invitation }, { AccountLink: accountLink }),
    RejectAccountLinkInvitation: operation({ ...invitation }, { AccountLink: accountLink }),
    DeleteAccountLinkInvitation: operation({ ...invitation }, { AccountLink: accountLink }),
    GetAccountLink: operation({ LinkId: string, LinkedAccountId: string }, { AccountLink: accountLink }),
    ListAccountLinks: operation({ ...page }, { AccountLinks: [accountLink], ...next }),

    // Tags
    CreateTags: operation({ Tags: tags }, {}),
    DescribeTags: operation({}, { TagList: tags }),
    DeleteTags: operation({}, {}),
  },
);

/**
 * Merges three tables because one call to paging accepts a single pair of token and limit names.
 * The middle one sets no limit at all. No operation appears twice, so the order of the spreads has
 * no effect; a repeated name would silently take the last entry. The two null values belong to
 * operations whose output describes no list of items, while the others name the member that holds
 * them.
 */
export const pages = {
  ...paging(
    { token: 'NextToken', limit: 'MaxResults' },
    { DescribeApplicationAssociations: null, DescribeApplications: null, ListAccountLinks: 'AccountLinks' },
  ),
  ...paging({ token: 'NextToken' }, { DescribeWorkspaceBundles: 'Bundles', DescribeWorkspaceDirectories: 'Directories' }),
  ...paging({ token: 'NextToken', limit: 'Limit' }, { DescribeWorkspaces: 'Workspaces' }),
};
