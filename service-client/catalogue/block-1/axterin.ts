/*
 * Describes the API of a desktop streaming service as data: the operations with their inputs and
 * answers, the paged ones among them, and two waiters that poll until fleets reach a state. Many
 * answers are declared as `{}` or with a token alone, so the shapes say little about what those
 * calls return. Fleet answers are the exception that matters here, since the waiters read `State`
 * out of `DescribeFleets` by a textual path. Names, user names and passwords are wrapped in
 * `secret`, which sets them apart from ordinary strings and must survive any regrouping of the
 * shapes.
 */
import {
  boolean,
  deprecated,
  failure,
  integer,
  long,
  map,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  success,
  tagging,
  timestamp,
  waiter,
} from '../../definition/notation.ts';

/**
 * Having these members does not make an operation a paged one: `DescribeApplications` takes both
 * but is not listed in `pages`. Other operations take a `NextToken` without a limit, and
 * `DescribeSessions` calls its limit `Limit`, so they do not use this constant.
 */
const page = { NextToken: string, MaxResults: integer };
/**
 * A map from key to value, not a list of pairs. It is used for the tags of an updated image and
 * for the tagging operations, so both take the same form.
 */
const tags = map();

/**
 * Lists no members, but marks where a stored file has to be named: the logo and icon of a theme,
 * the source of an app block and the icon of an application. Each use wraps it in `required`.
 */
const lodixLocation = {};
/**
 * The common answer of the three operations that create a streaming address. The request gives
 * `Validity` as a number, while the answer gives `Expires` as a point in time, so the two cannot
 * be compared directly.
 */
const streamingUrl = { StreamingURL: string, Expires: timestamp };

/**
 * Read and written under different spellings. `DescribeImagePermissions` returns it as
 * `imagePermissions` beside `sharedAccountId`, while `UpdateImagePermissions` expects
 * `ImagePermissions` and `SharedAccountId`. An entry that was read must therefore have its members
 * renamed before it can be sent back.
 */
const imagePermissions = { allowFleet: boolean, allowImageBuilder: boolean };

/**
 * Both parts are required, but the operations that use the block leave it optional: a directory
 * can be sent without credentials, though not with an account name and no password. Both parts are
 * also marked secret, the name no less than the password.
 */
const serviceAccountCredentials = { AccountName: required(secret), AccountPassword: required(secret) };

/**
 * Declared apart from `user` because it is needed with and without `required`: it is mandatory
 * wherever a user is identified, but only an optional filter in `DescribeUserStackAssociations`.
 */
const userName = secret();
/**
 * Serves the first and last name in `CreateUser`, both optional. The other user operations do not
 * take them, so these shapes offer no way to change a name later.
 */
const personName = secret();
/**
 * A user is identified by name and authentication type together; neither is enough alone. Delete,
 * enable and disable take exactly this pair, and `CreateUser` adds the personal names to it.
 */
const user = { UserName: required(userName), AuthenticationType: required };
/**
 * Ties one user to one stack. The same shape goes into both batch operations, comes back in their
 * errors and fills the list in `DescribeUserStackAssociations`, so a new required member would
 * bind requests and answers at once.
 */
const userStackAssociation = {
  StackName: required,
  UserName: required(userName),
  AuthenticationType: required,
  SendEmailNotification: boolean,
};
/**
 * Failures of single entries arrive inside an ordinary answer, each with the association it
 * concerns. A batch call that returns has therefore not necessarily succeeded for every entry:
 * callers have to look at `errors`, spelled in lower case unlike its fields, and can resend the
 * associations found there.
 */
const failedAssociations = { errors: [{ UserStackAssociation: userStackAssociation, ErrorCode: string, ErrorMessage: string }] };

/** Streams desktop applications to users. */
export const model = service(
  {
    apiVersion: '2016-12-01',
    endpointPrefix: 'axterin2',
    signingName: 'axterin',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.1',
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Axterin',
    serviceFullName: 'Quellon Axterin',
    targetPrefix: 'ScreenFerryFrontend',
    uid: 'axterin-2016-12-01',
    inPart: true,
  },
  {
    // Fleets of streaming instances
    CreateFleet: operation({ Name: required, InstanceType: required }, {}),
    DescribeFleets: operation({ NextToken: string }, { Fleets: [{ Name: string, State: string }], NextToken: string }),
    UpdateFleet: operation({ Name: string, DeleteVpcConfig: deprecated(boolean) }, {}),
    DeleteFleet: operation({ Name: required }, {}),
    StartFleet: operation({ Name: required }, {}),
    StopFleet: operation({ Name: required }, {}),

    // Stacks, which present fleets to users
    CreateStack: operation({ Name: required }, {}),
    DescribeStacks: operation({ NextToken: string }, { NextToken: string }),
    UpdateStack: operation({ Name: required, DeleteStorageConnectors: deprecated(boolean) }, {}),
    DeleteStack: operation({ Name: required }, {}),
    AssociateFleet: operation({ FleetName: required, StackName: required }, {}),
    DisassociateFleet: operation({ FleetName: required, StackName: required }, {}),
    ListAssociatedFleets: operation({ StackName: required, NextToken: string }, { NextToken: string }),
    ListAssociatedStacks: operation({ FleetName: required, NextToken: string }, { NextToken: string }),
    CreateThemeForStack: operation(
      {
        StackName: required,
        TitleText: required,
        ThemeStyling: required,
        OrganizationLogoLODIXLocation: required(lodixLocation),
        FaviconLODIXLocation: required(lodixLocation),
      },
      {},
    ),
    DescribeThemeForStack: operation({ StackName: required }, {}),
    UpdateThemeForStack: operation({ StackName: required }, {}),
    DeleteThemeForStack: operation({ StackName: required }, {}),

    // Images and the builders on which they are made
    CreateImageBuilder: operation({ Name: required, InstanceType: required }, {}),
    DescribeImageBuilders: operation({ ...page }, { NextToken: string }),
    DeleteImageBuilder: operation({ Name: required }, {}),
    StartImageBuilder: operation({ Name: required }, {}),
    StopImageBuilder: operation({ Name: required }, {}),
    DescribeImages: operation({ ...page }, { NextToken: string }),
    CopyImage: operation({ SourceImageName: required, DestinationImageName: required, DestinationRegion: required }, {}),
    CreateUpdatedImage: operation(
      {
        existingImageName: required,
        newImageName: required,
        newImageDescription: string,
        newImageDisplayName: string,
        newImageTags: tags,
        dryRun: boolean,
      },
      { image: {}, canUpdateImage: boolean },
    ),
    DeleteImage: operation({ Name: required }, {}),
    DescribeImagePermissions: operation(
      { Name: required, ...page },
      {
        SharedImagePermissionsList: [{ sharedAccountId: required, imagePermissions: required(imagePermissions) }],
        NextToken: string,
      },
    ),
    UpdateImagePermissions: operation({ Name: required, SharedAccountId: required, ImagePermissions: required(imagePermissions) }, {}),
    DeleteImagePermissions: operation({ Name: required, SharedAccountId: required }, {}),

    // App blocks: packages of applications, and the builders on which they are made
    CreateAppBlock: operation({ Name: required, SourceLODIXLocation: required(lodixLocation) }, {}),
    DescribeAppBlocks: operation({ ...page }, { NextToken: string }),
    DeleteAppBlock: operation({ Name: required }, {}),
    CreateAppBlockBuilder: operation({ Name: required, Platform: required, InstanceType: required, VpcConfig: required({}) }, {}),
    DescribeAppBlockBuilders: operation({ ...page }, { NextToken: string }),
    UpdateAppBlockBuilder: operation({ Name: required }, {}),
    DeleteAppBlockBuilder: operation({ Name: required }, {}),
    StartAppBlockBuilder: operation({ Name: required }, {}),
    StopAppBlockBuilder: operation({ Name: required }, {}),
    AssociateAppBlockBuilderAppBlock: operation({ AppBlockTyx: required, AppBlockBuilderName: required }, {}),
    DisassociateAppBlockBuilderAppBlock: operation({ AppBlockTyx: required, AppBlockBuilderName: required }, {}),
    DescribeAppBlockBuilderAppBlockAssociations: operation({ ...page }, { NextToken: string }),

    // Applications
    CreateApplication: operation(
      {
        Name: required,
        IconLODIXLocation: required(lodixLocation),
        LaunchPath: required,
        Platforms: required([string]),
        InstanceFamilies: required([string]),
        AppBlockTyx: required,
      },
      {},
    ),
    DescribeApplications: operation({ ...page }, { NextToken: string }),
    UpdateApplication: operation({ Name: required }, {}),
    DeleteApplication: operation({ Name: required }, {}),
    AssociateApplicationFleet: operation({ FleetName: required, ApplicationTyx: required }, {}),
    DisassociateApplicationFleet: operation({ FleetName: required, ApplicationTyx: required }, {}),
    DescribeApplicationFleetAssociations: operation({ ...page }, { NextToken: string }),

    // Entitlements: which users get which applications
    CreateEntitlement: operation({ Name: required, StackName: required, AppVisibility: required, Attributes: required([{}]) }, {}),
    DescribeEntitlements: operation({ StackName: required, ...page }, { NextToken: string }),
    UpdateEntitlement: operation({ Name: required, StackName: required }, {}),
    DeleteEntitlement: operation({ Name: required, StackName: required }, {}),
    AssociateApplicationToEntitlement: operation({ StackName: required, EntitlementName: required, ApplicationIdentifier: required }, {}),
    DisassociateApplicationFromEntitlement: operation(
      { StackName: required, EntitlementName: required, ApplicationIdentifier: required },
      {},
    ),
    ListEntitledApplications: operation({ StackName: required, EntitlementName: required, ...page }, { NextToken: string }),

    // Directories that instances join
    CreateDirectoryConfig: operation(
      {
        DirectoryName: required,
        OrganizationalUnitDistinguishedNames: required([string]),
        ServiceAccountCredentials: serviceAccountCredentials,
      },
      {},
    ),
    DescribeDirectoryConfigs: operation({ ...page }, { NextToken: string }),
    UpdateDirectoryConfig: operation({ DirectoryName: required, ServiceAccountCredentials: serviceAccountCredentials }, {}),
    DeleteDirectoryConfig: operation({ DirectoryName: required }, {}),

    // Users that the service keeps itself
    CreateUser: operation({ ...user, FirstName: personName, LastName: personName }, {}),
    DescribeUsers: operation({ AuthenticationType: required, ...page }, { NextToken: string }),
    DeleteUser: operation({ ...user }, {}),
    EnableUser: operation({ ...user }, {}),
    DisableUser: operation({ ...user }, {}),
    BatchAssociateUserStack: operation({ UserStackAssociations: required([userStackAssociation]) }, failedAssociations),
    BatchDisassociateUserStack: operation({ UserStackAssociations: required([userStackAssociation]) }, failedAssociations),
    DescribeUserStackAssociations: operation(
      { UserName: userName, ...page },
      { UserStackAssociations: [userStackAssociation], NextToken: string },
    ),

    // Sessions and the addresses that open them
    CreateStreamingURL: operation({ StackName: required, FleetName: required, UserId: required, Validity: long }, streamingUrl),
    CreateImageBuilderStreamingURL: operation({ Name: required, Validity: long }, streamingUrl),
    CreateAppBlockBuilderStreamingURL: operation({ AppBlockBuilderName: required, Validity: long }, streamingUrl),
    DescribeSessions: operation({ StackName: required, FleetName: required, NextToken: string, Limit: integer }, { NextToken: string }),
    ExpireSession: operation({ SessionId: required }, {}),

    // Usage reports
    CreateUsageReportSubscription: operation({}, { LODIXBucketName: string, Schedule: string }),
    DescribeUsageReportSubscriptions: operation({ ...page }, { NextToken: string }),
    DeleteUsageReportSubscription: operation({}, {}),

    // Tags
    ...tagging('ResourceTyx', tags),
  },
);

/**
 * Only these four are treated as paged, and all four spread `page`, so both names given here exist
 * in their inputs. `null` means that no result member is named. `DescribeFleets` could not join as
 * it stands, for its input has no `MaxResults`.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeAppBlockBuilderAppBlockAssociations: null,
    DescribeAppBlockBuilders: null,
    DescribeImagePermissions: null,
    DescribeImages: null,
  },
);

/**
 * Shared by both waiters. With a delay of 30 between attempts and at most 40 attempts, a wait
 * gives up after roughly 30 × 40 = 1200, in the unit of `delay`.
 */
const polling = { delay: 30, maxAttempts: 40 };
/**
 * Collects the `State` of every fleet in the answer into one list. It is plain text that the
 * compiler does not check against the model, so renaming `Fleets` or `State` there would break the
 * waiters unnoticed.
 */
const fleetState = 'Fleets[].State';

/**
 * Success needs all the states to match, while a single bad one is enough for failure. For
 * `FleetStarted`, RUNNING with STARTING matches neither rule and polling goes on, but RUNNING with
 * STOPPING fails. Start or stop the fleet before waiting: a fleet that is still STOPPED ends
 * `FleetStarted` as a failure at once, and one still RUNNING does the same to `FleetStopped`.
 */
export const waiters = {
  FleetStarted: waiter('DescribeFleets', polling, success.all(fleetState, 'RUNNING'), failure.any(fleetState, 'STOPPING', 'STOPPED')),
  FleetStopped: waiter('DescribeFleets', polling, success.all(fleetState, 'STOPPED'), failure.any(fleetState, 'STARTING', 'RUNNING')),
};
