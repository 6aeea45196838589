/*
 * Declares the request and response shapes of a firewall policy service, and the table of
 * operations that use them. Small shapes are built first, then combined by reference or by spread
 * into larger ones, and the service call joins them with the protocol settings. The module is
 * evaluated from top to bottom, so a shape has to stand above the first literal that uses it. One
 * object often serves several operations, so a change to it reaches each of them. The paging table
 * refers to operations and response members by plain strings, which have to agree with the model.
 */
import { boolean, integer, long, map, none, operation, paging, required, service, string, timestamp } from '../../definition/notation.ts';

/**
 * Spread into a request, this adds two optional members at its top level. The response side is not
 * covered: each operation that hands out a further token declares NextToken again in its output.
 */
const page = { NextToken: string, MaxResults: integer };
/** Some lists are not given without a limit. */
const limitedPage = { NextToken: string, MaxResults: required(integer) };
/**
 * Both halves of a tag must be present here. The ResourceTags of a policy look alike but leave
 * Value optional, so the two shapes can't be exchanged.
 */
const tags = [{ Key: required, Value: required }];

/**
 * Spread into the requests that must name an administrator. GetAdminAccount returns the same key
 * as a plain string, because nothing has to be there in its response.
 */
const adminAccount = { AdminAccount: required };
/**
 * The same object is the input of PutAdminAccount and the output of GetAdminScope, so a scope that
 * was read has the form in which it is written. Accounts and organizational units have a list, an
 * "all" flag and an "exclude" flag, while regions and policy types have no flag for exclusion. All
 * members are optional, and the shape states no rule for a list that is sent together with its
 * flags.
 */
const adminScope = {
  AccountScope: { Accounts: [string], AllAccountsEnabled: boolean, ExcludeSpecifiedAccounts: boolean },
  OrganizationalUnitScope: {
    OrganizationalUnits: [string],
    AllOrganizationalUnitsEnabled: boolean,
    ExcludeSpecifiedOrganizationalUnits: boolean,
  },
  RegionScope: { Regions: [string], AllRegionsEnabled: boolean },
  PolicyTypeScope: { PolicyTypes: [string], AllPolicyTypesEnabled: boolean },
};
/**
 * The one key by which the four operations on these firewalls say which vendor's product they
 * mean. The listing adds the page members beside it.
 */
const thirdPartyFirewall = { ThirdPartyFirewall: required };

/**
 * Describes a rule without its number. Policies use it as it is, and violations wrap it in
 * entryDescription, which adds the number. Protocol, RuleAction and Egress must be given; the two
 * address blocks are both optional, and the shape doesn't demand that one of them is set.
 */
const networkAclEntry = {
  IcmpTypeCode: { Code: integer, Type: integer },
  Protocol: required,
  PortRange: { From: integer, To: integer },
  CidrBlock: string,
  Ipv6CidrBlock: string,
  RuleAction: required,
  Egress: required(boolean),
};
/**
 * Serves as both FirstEntries and LastEntries of a policy. These lists may be left out, but the
 * two ForceRemediate flags beside them may not.
 */
const networkAclEntries = [networkAclEntry];
/**
 * Shared by the two firewall kinds inside PolicyOption, so a member added here appears under both
 * NetworkFirewallPolicy and ThirdPartyFirewallPolicy.
 */
const firewallDeployment = { FirewallDeploymentModel: string };
/**
 * A map from a string key to a list of strings, such as one key with three ids under it. The
 * permitted keys are not spelled out here. IncludeMap and ExcludeMap share it and so keep the same
 * form.
 */
const accountsAndUnits = map([string]);

/**
 * For requests about a policy that exists already. Inside the policy itself PolicyId is optional,
 * since PutPolicy sends that shape too and may have no id to give.
 */
const policyId = { PolicyId: required };
/**
 * Travels in both directions: PutPolicy requires it as input, and PutPolicy and GetPolicy return
 * it inside thePolicy. A member marked as required here is therefore marked in the responses as
 * well. ResourceType must be present even when ResourceTypeList is used. PolicyOption has one
 * optional member for each kind of policy, and ManagedServiceData is a single string whose content
 * this model doesn't describe.
 */
const policy = {
  PolicyId: string,
  PolicyName: required,
  PolicyUpdateToken: string,
  SecurityServicePolicyData: required({
    Type: required,
    ManagedServiceData: string,
    PolicyOption: {
      NetworkFirewallPolicy: firewallDeployment,
      ThirdPartyFirewallPolicy: firewallDeployment,
      NetworkAclCommonPolicy: {
        NetworkAclEntrySet: required({
          FirstEntries: networkAclEntries,
          ForceRemediateForFirstEntries: required(boolean),
          LastEntries: networkAclEntries,
          ForceRemediateForLastEntries: required(boolean),
        }),
      },
    },
  }),
  ResourceType: required,
  ResourceTypeList: [string],
  ResourceTags: [{ Key: required, Value: string }],
  ExcludeResourceTags: required(boolean),
  RemediationEnabled: required(boolean),
  DeleteUnusedQXManagedResources: boolean,
  IncludeMap: accountsAndUnits,
  ExcludeMap: accountsAndUnits,
  ResourceSetIds: [string],
  PolicyDescription: string,
  PolicyStatus: string,
};
/**
 * The common response of PutPolicy and GetPolicy. Each operation spreads it into an object of its
 * own, but the policy shape inside remains shared between them.
 */
const thePolicy = { Policy: policy, PolicyTyx: string };

/**
 * A map with no value shape given. GetComplianceDetail and ListComplianceStatus both return it as
 * IssueInfoMap, so the detail and the overview of a policy report issues in the same form.
 */
const issues = map();

// Violations: what a resource lacks or has wrong

const target = { ViolationTarget: string };
/**
 * Extends target by a text. The security group violation and the three DNS violations start from
 * it; violations that carry only the id spread target instead.
 */
const describedTarget = { ...target, ViolationTargetDescription: string };

/**
 * Brings its own remedies along, apart from the general PossibleRemediationActions of
 * resourceViolation. A remedy here holds the corrected rule itself as RemediationResult, not a
 * list of ordered steps. Its ports are long, unlike the integer PortRange of a network ACL entry.
 */
const securityGroupViolation = {
  ...describedTarget,
  PartialMatches: [{ Reference: string, TargetViolationReasons: [string] }],
  PossibleSecurityGroupRemediationActions: [
    {
      RemediationActionType: string,
      Description: string,
      RemediationResult: {
        IPV4Range: string,
        IPV6Range: string,
        PrefixListId: string,
        Protocol: string,
        FromPort: long,
        ToPort: long,
      },
      IsDefaultAction: boolean,
    },
  ],
};
/**
 * Used twice in resourceViolation: alone, for a single interface, and as the element of the list
 * in the instance violation, where one instance can report several interfaces.
 */
const networkInterfaceViolation = { ...target, ViolatingSecurityGroups: [string] };

/**
 * Four violations share this: a missing firewall and a missing subnet, each for the network
 * firewall and for firewalls of other vendors. The network is under the key VPC here, while most
 * route violations call it VpcId, and the key has to be kept as it is.
 */
const missingPart = { ...target, VPC: string, AvailabilityZone: string, TargetViolationReason: string };
/**
 * Replaces the reason of missingPart with a pair of route tables, the current and the expected
 * one. Both firewall families use it for their missing route table.
 */
const missingRouteTable = { ...target, VPC: string, AvailabilityZone: string, CurrentRouteTable: string, ExpectedRouteTable: string };

/**
 * Stateless groups use this unchanged. Stateful groups spread it and add Override, so a new member
 * here reaches both lists.
 */
const ruleGroup = { RuleGroupName: string, ResourceId: string, Priority: integer };
/**
 * Stands on both sides of NetworkFirewallPolicyModifiedViolation, as the current and as the
 * expected policy. Because the two sides are one object, they can be compared member by member.
 * Actions are plain strings in all four action lists.
 */
const firewallPolicyDescription = {
  StatelessRuleGroups: [ruleGroup],
  StatelessDefaultActions: [string],
  StatelessFragmentDefaultActions: [string],
  StatelessCustomActions: [string],
  StatefulRuleGroups: [{ ...ruleGroup, Override: { Action: string } }],
  StatefulDefaultActions: [string],
  StatefulEngineOptions: { RuleOrder: string, StreamExceptionPolicy: string },
};

/**
 * A route as it was found, with one destination and one target, each accompanied by its type.
 * Expected routes have another form, since they may allow several targets.
 */
const route = { DestinationType: string, TargetType: string, Destination: string, Target: string };
/**
 * The list form for routes that are in place. NetworkFirewallInvalidRouteConfigurationViolation
 * also uses the single route, for its one ViolatingRoute.
 */
const routes = [route];
/**
 * A route that ought to exist. The destination goes into one of three separate members instead of
 * a value with a type, and AllowedTargets is a list: with two ids in it, either one is named as a
 * permitted target. A comparison with route therefore has to translate between the two forms.
 */
const expectedRoutes = [
  {
    IpV4Cidr: string,
    PrefixListId: string,
    IpV6Cidr: string,
    ContributingSubnets: [string],
    AllowedTargets: [string],
    RouteTableId: string,
  },
];
/**
 * Spread as the last part of two violations, which places these members beside their own and not
 * in a nested object. A key repeated in both would take its shape from here, because later keys
 * win. RouteHasOutOfScopeEndpointViolation lists its gateway members itself, as it has no expected
 * and actual pair.
 */
const internetGatewayRoutes = {
  InternetGatewayId: string,
  CurrentInternetGatewayRouteTable: string,
  ExpectedInternetGatewayRoutes: expectedRoutes,
  ActualInternetGatewayRoutes: routes,
  VpcId: string,
};

/**
 * Adds the rule number and the type that networkAclEntry lacks. Violations need this form because
 * they speak of the order of evaluation, which a bare entry doesn't show.
 */
const entryDescription = { EntryDetail: networkAclEntry, EntryRuleNumber: integer, EntryType: string };
/**
 * Serves the conflicts of a violation as well as the entries that an action creates or deletes, so
 * a reported entry can be matched with its remedy without conversion.
 */
const entryDescriptions = [entryDescription];

// Remedies: what can be done about a violation

const description = { Description: string };
/** The resource that an action changes or uses. */
const actionTarget = { ResourceId: string, Description: string };
/**
 * The same target, but one that an action can't do without. The marking applies to the structure
 * as a whole: ResourceId and Description inside it remain optional.
 */
const needed = required(actionTarget);
/**
 * The three ways to write a destination, each optional. The actions that create, replace and
 * delete a route spread it, so they identify a route by the same keys.
 */
const routeDestination = { DestinationCidrBlock: string, DestinationPrefixListId: string, DestinationIpv6CidrBlock: string };
/**
 * Only the four network ACL actions spread this flag. The route actions and the firewall
 * configuration action don't have it, so a reader must expect it to be absent there.
 */
const canRemediate = { QXFCanRemediate: boolean };
/**
 * One optional member for each kind of action, so the kind is told by which member is present;
 * there is no separate field for it. Description occurs on the outer level and again within each
 * action. Several steps are put in sequence by OrderedRemediationActions, which pairs each of
 * these objects with an Order. Where an action can go to alternative resources, such as SubnetId
 * or GatewayId in an association, both are optional.
 */
const remediationAction = {
  ...description,
  RUXELCreateRouteAction: {
    ...description,
    ...routeDestination,
    VpcEndpointId: actionTarget,
    GatewayId: actionTarget,
    RouteTableId: needed,
  },
  RUXELReplaceRouteAction: { ...description, ...routeDestination, GatewayId: actionTarget, RouteTableId: needed },
  RUXELDeleteRouteAction: { ...description, ...routeDestination, RouteTableId: needed },
  RUXELCopyRouteTableAction: { ...description, VpcId: needed, RouteTableId: needed },
  RUXELReplaceRouteTableAssociationAction: { ...description, AssociationId: needed, RouteTableId: needed },
  RUXELAssociateRouteTableAction: { ...description, RouteTableId: needed, SubnetId: actionTarget, GatewayId: actionTarget },
  RUXELCreateRouteTableAction: { ...description, VpcId: needed },
  QXFPolicyUpdateFirewallCreationConfigAction: { ...description, FirewallCreationConfig: string },
  CreateNetworkAclAction: { ...description, Vpc: actionTarget, ...canRemediate },
  ReplaceNetworkAclAssociationAction: { ...description, AssociationId: actionTarget, NetworkAclId: actionTarget, ...canRemediate },
  CreateNetworkAclEntriesAction: {
    ...description,
    NetworkAclId: actionTarget,
    NetworkAclEntriesToBeCreated: entryDescriptions,
    ...canRemediate,
  },
  DeleteNetworkAclEntriesAction: {
    ...description,
    NetworkAclId: actionTarget,
    NetworkAclEntriesToBeDeleted: entryDescriptions,
    ...canRemediate,
  },
};

/** Holds the member of its kind, and what can be done about it. */
const resourceViolation = {
  BrennVPCSecurityGroupViolation: securityGroupViolation,
  BrennRuxelNetworkInterfaceViolation: networkInterfaceViolation,
  BrennRuxelInstanceViolation: { ...target, BrennRuxelNetworkInterfaceViolations: [networkInterfaceViolation] },
  NetworkFirewallMissingFirewallViolation: missingPart,
  NetworkFirewallMissingSubnetViolation: missingPart,
  NetworkFirewallMissingExpectedRTViolation: missingRouteTable,
  NetworkFirewallPolicyModifiedViolation: {
    ...target,
    CurrentPolicyDescription: firewallPolicyDescription,
    ExpectedPolicyDescription: firewallPolicyDescription,
  },
  NetworkFirewallInternetTrafficNotInspectedViolation: {
    SubnetId: string,
    SubnetAvailabilityZone: string,
    RouteTableId: string,
    ViolatingRoutes: routes,
    IsRouteTableUsedInDifferentAZ: boolean,
    CurrentFirewallSubnetRouteTable: string,
    ExpectedFirewallEndpoint: string,
    FirewallSubnetId: string,
    ExpectedFirewallSubnetRoutes: expectedRoutes,
    ActualFirewallSubnetRoutes: routes,
    ...internetGatewayRoutes,
  },
  NetworkFirewallInvalidRouteConfigurationViolation: {
    AffectedSubnets: [string],
    RouteTableId: string,
    IsRouteTableUsedInDifferentAZ: boolean,
    ViolatingRoute: route,
    CurrentFirewallSubnetRouteTable: string,
    ExpectedFirewallEndpoint: string,
    ActualFirewallEndpoint: string,
    ExpectedFirewallSubnetId: string,
    ActualFirewallSubnetId: string,
    ExpectedFirewallSubnetRoutes: expectedRoutes,
    ActualFirewallSubnetRoutes: routes,
    ...internetGatewayRoutes,
  },
  NetworkFirewallBlackHoleRouteDetectedViolation: { ...target, RouteTableId: string, VpcId: string, ViolatingRoutes: routes },
  NetworkFirewallUnexpectedFirewallRoutesViolation: {
    FirewallSubnetId: string,
    ViolatingRoutes: routes,
    RouteTableId: string,
    FirewallEndpoint: string,
    VpcId: string,
  },
  NetworkFirewallUnexpectedGatewayRoutesViolation: {
    GatewayId: string,
    ViolatingRoutes: routes,
    RouteTableId: string,
    VpcId: string,
  },
  NetworkFirewallMissingExpectedRoutesViolation: { ...target, ExpectedRoutes: expectedRoutes, VpcId: string },
  DnsRuleGroupPriorityConflictViolation: {
    ...describedTarget,
    ConflictingPriority: integer,
    ConflictingPolicyId: string,
    UnavailablePriorities: [integer],
  },
  DnsDuplicateRuleGroupViolation: { ...describedTarget },
  DnsRuleGroupLimitExceededViolation: { ...describedTarget, NumberOfRuleGroupsAlreadyAssociated: integer },
  FirewallSubnetIsOutOfScopeViolation: {
    FirewallSubnetId: string,
    VpcId: string,
    SubnetAvailabilityZone: string,
    SubnetAvailabilityZoneId: string,
    VpcEndpointId: string,
  },
  RouteHasOutOfScopeEndpointViolation: {
    SubnetId: string,
    VpcId: string,
    RouteTableId: string,
    ViolatingRoutes: routes,
    SubnetAvailabilityZone: string,
    SubnetAvailabilityZoneId: string,
    CurrentFirewallSubnetRouteTable: string,
    FirewallSubnetId: string,
    FirewallSubnetRoutes: routes,
    InternetGatewayId: string,
    CurrentInternetGatewayRouteTable: string,
    InternetGatewayRoutes: routes,
  },
  ThirdPartyFirewallMissingFirewallViolation: missingPart,
  ThirdPartyFirewallMissingSubnetViolation: missingPart,
  ThirdPartyFirewallMissingExpectedRouteTableViolation: missingRouteTable,
  FirewallSubnetMissingVPCEndpointViolation: {
    FirewallSubnetId: string,
    VpcId: string,
    SubnetAvailabilityZone: string,
    SubnetAvailabilityZoneId: string,
  },
  InvalidNetworkAclEntriesViolation: {
    Vpc: string,
    Subnet: string,
    SubnetAvailabilityZone: string,
    CurrentAssociatedNetworkAcl: string,
    EntryViolations: [
      {
        ExpectedEntry: entryDescription,
        ExpectedEvaluationOrder: string,
        ActualEvaluationOrder: string,
        EntryAtExpectedEvaluationOrder: entryDescription,
        EntriesWithConflicts: entryDescriptions,
        EntryViolationReasons: [string],
      },
    ],
  },
  PossibleRemediationActions: {
    ...description,
    Actions: [
      {
        ...description,
        OrderedRemediationActions: required([{ RemediationAction: remediationAction, Order: integer }]),
        IsDefaultAction: boolean,
      },
    ],
  },
};

// Lists of applications and protocols, and sets of resources

const listId = { ListId: required };
/**
 * The members that lists of applications and of protocols have in common. ListName alone is
 * required, so a list can be put without an id, times or update token, and the same shape can
 * return them.
 */
const listHead = {
  ListId: string,
  ListName: required,
  ListUpdateToken: string,
  CreateTime: timestamp,
  LastUpdateTime: timestamp,
};
/**
 * The short form for the two listing operations. It has no update token and no times, so a caller
 * who needs those has to fetch the single list.
 */
const listSummary = { ListTyx: string, ListId: string, ListName: string };
/**
 * Each application needs all three members. Port is a long here and a single number, so a range of
 * ports can't be expressed in one entry.
 */
const apps = [{ AppName: required, Protocol: required, Port: required(long) }];
/**
 * Adds the current applications and a map of earlier ones, in which each value is again a whole
 * list of applications.
 */
const appsList = { ...listHead, AppsList: required(apps), PreviousAppsList: map(apps) };
/**
 * AppsList is the full object in this response, but in ListAppsLists the same key holds only the
 * array of applications. Code that handles both has to tell them apart.
 */
const theAppsList = { AppsList: appsList, AppsListTyx: string };
/**
 * Protocols are bare strings, so the lists below need no element structure as applications do.
 */
const protocols = [string];
/**
 * Follows appsList with protocols in place of applications. The two are separate objects, and a
 * member meant for both belongs in listHead.
 */
const protocolsList = { ...listHead, ProtocolsList: required(protocols), PreviousProtocolsList: map(protocols) };
/**
 * The response of both the put and the get. As with applications, the listing uses ProtocolsList
 * for the bare array instead.
 */
const theProtocolsList = { ProtocolsList: protocolsList, ProtocolsListTyx: string };

/**
 * The key is Identifier for reading, deleting and listing the content of a set. The batch
 * operations call it ResourceSetIdentifier, and the set itself calls it Id.
 */
const resourceSetId = { Identifier: required };
/**
 * Name and ResourceTypeList are needed even for an update, since PutResourceSet has only this one
 * form. The resources are not part of it; they are listed and changed by operations of their own.
 */
const resourceSet = {
  Id: string,
  Name: required,
  Description: string,
  UpdateToken: string,
  ResourceTypeList: required([string]),
  LastUpdateTime: timestamp,
  ResourceSetStatus: string,
};
/**
 * Both members are marked as required in the response, unlike the answers for policies and lists,
 * where they are optional.
 */
const theResourceSet = { ResourceSet: required(resourceSet), ResourceSetTyx: required };
/**
 * Adding to a set and removing from it take the same request, so the operation's name alone
 * decides which of the two is done.
 */
const resourcesOfSet = { ResourceSetIdentifier: required, Items: required([string]) };
/**
 * Failures are reported per resource in the response. If five items are sent and two are refused,
 * FailedItems is the place for those two, so a caller has to read it and not rely on the call
 * having returned.
 */
const failedResources = { ResourceSetIdentifier: required, FailedItems: required([{ URI: string, Reason: string }]) };

/** Firewall policies for all accounts of an organization. */
export const model = service(
  {
    apiVersion: '2018-01-01',
    endpointPrefix: 'qxf',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'BRENNQXF_20180101',
    serviceId: 'QXF',
    serviceFullName: 'Fence Policy Office',
    serviceAbbreviation: 'QXF',
    uid: 'qxf-2018-01-01',
  },
  {
    // Administrators and their members
    AssociateAdminAccount: operation({ ...adminAccount }, none),
    DisassociateAdminAccount: operation({}, none),
    GetAdminAccount: operation({}, { AdminAccount: string, RoleStatus: string }),
    PutAdminAccount: operation({ ...adminAccount, AdminScope: adminScope }, none),
    GetAdminScope: operation({ ...adminAccount }, { AdminScope: adminScope, Status: string }),
    ListAdminAccountsForOrganization: operation(
      { ...page },
      { AdminAccounts: [{ AdminAccount: string, DefaultAdmin: boolean, Status: string }], NextToken: string },
    ),
    ListAdminsManagingAccount: operation({ ...page }, { AdminAccounts: [string], NextToken: string }),
    ListMemberAccounts: operation({ ...page }, { MemberAccounts: [string], NextToken: string }),

    // Firewalls of other vendors
    AssociateThirdPartyFirewall: operation({ ...thirdPartyFirewall }, { ThirdPartyFirewallStatus: string }),
    DisassociateThirdPartyFirewall: operation({ ...thirdPartyFirewall }, { ThirdPartyFirewallStatus: string }),
    GetThirdPartyFirewallAssociationStatus: operation(
      { ...thirdPartyFirewall },
      { ThirdPartyFirewallStatus: string, MarketplaceOnboardingStatus: string },
    ),
    ListThirdPartyFirewallFirewallPolicies: operation(
      { ...thirdPartyFirewall, ...limitedPage },
      { ThirdPartyFirewallFirewallPolicies: [{ FirewallPolicyId: string, FirewallPolicyName: string }], NextToken: string },
    ),

    // The channel for notifications
    PutNotificationChannel: operation({ HintrelTopicTyx: required, HintrelRoleName: required }, none),
    GetNotificationChannel: operation({}, { HintrelTopicTyx: string, HintrelRoleName: string }),
    DeleteNotificationChannel: operation({}, none),

    // Policies
    PutPolicy: operation({ Policy: required(policy), TagList: tags }, { ...thePolicy }),
    GetPolicy: operation({ ...policyId }, { ...thePolicy }),
    DeletePolicy: operation({ ...policyId, DeleteAllPolicyResources: boolean }, none),
    ListPolicies: operation(
      { ...page },
      {
        PolicyList: [
          {
            PolicyTyx: string,
            PolicyId: string,
            PolicyName: string,
            ResourceType: string,
            SecurityServiceType: string,
            RemediationEnabled: boolean,
            DeleteUnusedQXManagedResources: boolean,
            PolicyStatus: string,
          },
        ],
        NextToken: string,
      },
    ),

    // Compliance
    GetComplianceDetail: operation(
      { ...policyId, MemberAccount: required },
      {
        PolicyComplianceDetail: {
          PolicyOwner: string,
          PolicyId: string,
          MemberAccount: string,
          Violators: [{ ResourceId: string, ViolationReason: string, ResourceType: string, Metadata: map() }],
          EvaluationLimitExceeded: boolean,
          ExpiredAt: timestamp,
          IssueInfoMap: issues,
        },
      },
    ),
    ListComplianceStatus: operation(
      { ...policyId, ...page },
      {
        PolicyComplianceStatusList: [
          {
            PolicyOwner: string,
            PolicyId: string,
            PolicyName: string,
            MemberAccount: string,
            EvaluationResults: [{ ComplianceStatus: string, ViolatorCount: long, EvaluationLimitExceeded: boolean }],
            LastUpdated: timestamp,
            IssueInfoMap: issues,
          },
        ],
        NextToken: string,
      },
    ),
    GetProtectionStatus: operation(
      { ...policyId, MemberAccountId: string, StartTime: timestamp, EndTime: timestamp, ...page },
      { AdminAccountId: string, ServiceType: string, Data: string, NextToken: string },
    ),
    GetViolationDetails: operation(
      { ...policyId, MemberAccount: required, ResourceId: required, ResourceType: required },
      {
        ViolationDetail: {
          PolicyId: required,
          MemberAccount: required,
          ResourceId: required,
          ResourceType: required,
          ResourceViolations: required([resourceViolation]),
          ResourceTags: tags,
          ResourceDescription: string,
        },
      },
    ),
    ListDiscoveredResources: operation(
      { MemberAccountIds: required([string]), ResourceType: required, ...page },
      { Items: [{ URI: string, AccountId: string, Type: string, Name: string }], NextToken: string },
    ),

    // Lists of applications
    PutAppsList: operation({ AppsList: required(appsList), TagList: tags }, { ...theAppsList }),
    GetAppsList: operation({ ...listId, DefaultList: boolean }, { ...theAppsList }),
    DeleteAppsList: operation({ ...listId }, none),
    ListAppsLists: operation(
      { DefaultLists: boolean, ...limitedPage },
      { AppsLists: [{ ...listSummary, AppsList: apps }], NextToken: string },
    ),

    // Lists of protocols
    PutProtocolsList: operation({ ProtocolsList: required(protocolsList), TagList: tags }, { ...theProtocolsList }),
    GetProtocolsList: operation({ ...listId, DefaultList: boolean }, { ...theProtocolsList }),
    DeleteProtocolsList: operation({ ...listId }, none),
    ListProtocolsLists: operation(
      { DefaultLists: boolean, ...limitedPage },
      { ProtocolsLists: [{ ...listSummary, ProtocolsList: protocols }], NextToken: string },
    ),

    // Sets of resources
    PutResourceSet: operation({ ResourceSet: required(resourceSet), TagList: tags }, { ...theResourceSet }),
    GetResourceSet: operation({ ...resourceSetId }, { ...theResourceSet }),
    DeleteResourceSet: operation({ ...resourceSetId }, none),
    ListResourceSets: operation(
      { ...page },
      {
        ResourceSets: [{ Id: string, Name: string, Description: string, LastUpdateTime: timestamp, ResourceSetStatus: string }],
        NextToken: string,
      },
    ),
    ListResourceSetResources: operation(
      { ...resourceSetId, ...page },
      { Items: required([{ URI: required, AccountId: string }]), NextToken: string },
    ),
    BatchAssociateResource: operation({ ...resourcesOfSet }, { ...failedResources }),
    BatchDisassociateResource: operation({ ...resourcesOfSet }, { ...failedResources }),

    // Tags
    TagResource: operation({ ResourceTyx: required, TagList: required(tags) }, {}),
    UntagResource: operation({ ResourceTyx: required, TagKeys: required([string]) }, {}),
    ListTagsForResource: operation({ ResourceTyx: required }, { TagList: tags }),
  },
);

/**
 * Maps an operation to the response member that holds its items, such as ListPolicies to
 * PolicyList. The token and limit names apply to the whole table, which fits page and limitedPage
 * alike. Taking page members doesn't put an operation here: GetProtectionStatus,
 * ListDiscoveredResources, ListResourceSets and ListResourceSetResources also return a NextToken
 * but have no entry.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListAdminAccountsForOrganization: 'AdminAccounts',
    ListAdminsManagingAccount: 'AdminAccounts',
    ListAppsLists: 'AppsLists',
    ListComplianceStatus: 'PolicyComplianceStatusList',
    ListMemberAccounts: 'MemberAccounts',
    ListPolicies: 'PolicyList',
    ListProtocolsLists: 'ProtocolsLists',
    ListThirdPartyFirewallFirewallPolicies: 'ThirdPartyFirewallFirewallPolicies',
  },
);
