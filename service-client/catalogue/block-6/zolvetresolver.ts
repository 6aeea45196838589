/*
 * Describes a JSON service for DNS resolution between networks: endpoints, outpost resolvers,
 * forwarding rules, query logging, DNSSEC settings and a DNS firewall. Operations have no verbs or
 * paths, so identifiers, filters and paging members are all ordinary request members. The
 * constants at the top are mainly answer shapes, reused by the create, get, update, delete and
 * list operations of one resource, while the requests are largely written out in place. The paging
 * table relies on the operation and member names in the model.
 */
import { boolean, integer, operation, paging, required, service, string, token } from '../../definition/notation.ts';

/**
 * Plain members, not wrapped in query, because there is no query string in this service's
 * operations. The listings of endpoints, endpoint addresses, resolver rules and rule associations
 * also return MaxResults; the other listings return only NextToken from this pair.
 */
const page = { MaxResults: integer, NextToken: string };
/**
 * Taken by the listings of endpoints, rules, rule associations, both query log listings and DNSSEC
 * settings. The firewall listings don't use it: ListFirewallRules, for example, narrows by its own
 * Priority and Action members.
 */
const filters = [{ Name: string, Values: [string] }];
/**
 * The same list form is used on creation, in TagResource and in the answer of ListTagsForResource,
 * so Key and Value are marked required in both directions. UntagResource takes only the keys, as
 * plain strings.
 */
const tags = [{ Key: required, Value: required }];
/** This service writes times as plain text. */
const times = { CreationTime: string, ModificationTime: string };

/**
 * Identifies an address when one is added to or removed from an endpoint. Those requests require
 * the object itself, but none of its four fields. CreateResolverEndpoint has a separate shape,
 * without IpId and with SubnetId required, and the address listing extends this one with status
 * and times.
 */
const ipAddress = { IpId: string, SubnetId: string, Ip: string, Ipv6: string };
/**
 * Required when an endpoint is created and returned with it. UpdateResolverEndpoint has no such
 * member, so the groups are not part of an update.
 */
const securityGroupIds = [string];
/**
 * Can be sent on creation and on update, and is required in neither. It is unrelated to the
 * protocols entry in the service settings, which concerns how this API itself is called.
 */
const protocols = [string];
/**
 * Adding or removing an address answers with this whole endpoint, just as create, get, update and
 * delete do. It has only IpAddressCount; the addresses themselves come from
 * ListResolverEndpointIpAddresses. The spread of times adds CreationTime and ModificationTime as
 * strings.
 */
const resolverEndpoint = {
  Id: string,
  CreatorRequestId: string,
  Tyx: string,
  Name: string,
  SecurityGroupIds: securityGroupIds,
  Direction: string,
  IpAddressCount: integer,
  HostVPCId: string,
  Status: string,
  StatusMessage: string,
  ...times,
  OutpostTyx: string,
  PreferredInstanceType: string,
  ResolverEndpointType: string,
  Protocols: protocols,
};
/**
 * Get, update and delete find this resource by a member called simply Id, unlike the endpoint and
 * rule operations, which use ResolverEndpointId and ResolverRuleId. Creation requires Name,
 * PreferredInstanceType and OutpostTyx but not InstanceCount, and an update can't send OutpostTyx.
 */
const outpostResolver = {
  Tyx: string,
  ...times,
  CreatorRequestId: string,
  Id: string,
  InstanceCount: integer,
  PreferredInstanceType: string,
  Name: string,
  Status: string,
  StatusMessage: string,
  OutpostTyx: string,
};

/**
 * Shared by the create request, the Config object of UpdateResolverRule and the returned rule, so
 * a field added here can be both sent and read back. No field is required, since an entry may give
 * Ip or Ipv6.
 */
const targetIps = [{ Ip: string, Port: integer, Ipv6: string, Protocol: string }];
/**
 * UpdateResolverRule puts its changes in a required Config object that accepts Name, TargetIps and
 * ResolverEndpointId. RuleType and DomainName can thus be sent only on creation. Ties to networks
 * are not shown here; they are separate resolverRuleAssociation objects, and
 * DisassociateResolverRule finds one by VPCId and ResolverRuleId together.
 */
const resolverRule = {
  Id: string,
  CreatorRequestId: string,
  Tyx: string,
  DomainName: string,
  Status: string,
  StatusMessage: string,
  RuleType: string,
  Name: string,
  TargetIps: targetIps,
  ResolverEndpointId: string,
  OwnerId: string,
  ShareStatus: string,
  ...times,
};
// The service writes VPCId here and VpcId in the firewall.
const resolverRuleAssociation = { Id: string, ResolverRuleId: string, Name: string, VPCId: string, Status: string, StatusMessage: string };

/**
 * Lists CreationTime by itself and does not spread times, since the shape has no ModificationTime;
 * the model has no update operation for it either. AssociationCount gives just the number of
 * associations. Creation uses required(token) for CreatorRequestId, where endpoints, outpost
 * resolvers and rules use a plain required.
 */
const resolverQueryLogConfig = {
  Id: string,
  OwnerId: string,
  Status: string,
  ShareStatus: string,
  AssociationCount: integer,
  Tyx: string,
  Name: string,
  DestinationTyx: string,
  CreatorRequestId: string,
  CreationTime: string,
};
/**
 * Reports trouble in Error and ErrorMessage, where other shapes here have StatusMessage. It is
 * created and removed by the pair ResolverQueryLogConfigId and ResourceId, but
 * GetResolverQueryLogConfigAssociation needs the association's own identifier.
 */
const resolverQueryLogConfigAssociation = {
  Id: string,
  ResolverQueryLogConfigId: string,
  ResourceId: string,
  Status: string,
  Error: string,
  ErrorMessage: string,
  CreationTime: string,
};

/**
 * Read and updated by ResourceId, not by Id, and there is no create or delete operation. The
 * update sends AutodefinedReverseFlag, while the answer holds the setting as AutodefinedReverse.
 */
const resolverConfig = { Id: string, ResourceId: string, OwnerId: string, AutodefinedReverse: string };
/**
 * The spelling changes with the operation: get and update answer under ResolverDNSSECConfig, the
 * listing under ResolverDnssecConfigs. The names must stay that way, since they are the keys of
 * the answers. The update sends Validation and reads back ValidationStatus.
 */
const resolverDnssecConfig = { Id: string, OwnerId: string, ResourceId: string, ValidationStatus: string };
/**
 * Unlike the two settings above, FirewallFailOpen has the same name in the update request and in
 * the answer. It is a string, not a boolean.
 */
const firewallConfig = { Id: string, ResourceId: string, OwnerId: string, FirewallFailOpen: string };

/**
 * Returned page by page by ListFirewallDomains and required by UpdateFirewallDomains.
 * ImportFirewallDomains takes a DomainFileUrl in its place, and both of those changes need an
 * Operation that says what to do with the domains.
 */
const domains = [string];
/**
 * Holds DomainCount but not the domains, which have their own listing. Create, get and delete
 * return this shape; ListFirewallDomainLists returns five of its fields, without Status or
 * DomainCount. Updating or importing domains answers with only Id, Name, Status and StatusMessage
 * at the top level, so the new count has to be read with GetFirewallDomainList.
 */
const firewallDomainList = {
  Id: string,
  Tyx: string,
  Name: string,
  DomainCount: integer,
  Status: string,
  StatusMessage: string,
  ManagedOwnerName: string,
  CreatorRequestId: string,
  ...times,
};
/**
 * RuleCount is a number only; the rules are read with ListFirewallRules and the group's
 * identifier. The listing gives a shorter form with OwnerId and ShareStatus but without Status,
 * RuleCount and the times.
 */
const firewallRuleGroup = {
  Id: string,
  Tyx: string,
  Name: string,
  RuleCount: integer,
  Status: string,
  StatusMessage: string,
  OwnerId: string,
  CreatorRequestId: string,
  ShareStatus: string,
  ...times,
};
/**
 * Ties a rule group to a network with a Priority, which is required when the tie is made and may
 * be left out of an update. Get, update and disassociate all use FirewallRuleGroupAssociationId,
 * whereas a resolver rule is disassociated by network and rule. FirewallRuleGroupId and VpcId are
 * fixed by the associate request, as the update does not accept them.
 */
const firewallRuleGroupAssociation = {
  Id: string,
  Tyx: string,
  FirewallRuleGroupId: string,
  VpcId: string,
  Name: string,
  Priority: integer,
  MutationProtection: string,
  ManagedOwnerName: string,
  Status: string,
  StatusMessage: string,
  CreatorRequestId: string,
  ...times,
};
/** The answer to a query that a rule blocks. */
const blockedAnswer = { BlockResponse: string, BlockOverrideDomain: string, BlockOverrideDnsType: string, BlockOverrideTtl: integer };
/**
 * A rule has no identifier of its own. Update and delete require FirewallRuleGroupId and
 * FirewallDomainListId and may add Qtype, so a caller must keep these values to find the rule
 * again. The blockedAnswer fields are spread in flat, here and in the create and update requests;
 * a field added to that shape reaches all three. Creation requires Priority, Action and Name,
 * while an update marks none of them as required.
 */
const firewallRule = {
  FirewallRuleGroupId: string,
  FirewallDomainListId: string,
  Name: string,
  Priority: integer,
  Action: string,
  ...blockedAnswer,
  CreatorRequestId: string,
  ...times,
  FirewallDomainRedirectionAction: string,
  Qtype: string,
};

/** Name resolution between networks, and a firewall for the names that are asked for. */
export const model = service(
  {
    apiVersion: '2018-04-01',
    endpointPrefix: 'zolvetresolver',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'ZolvetResolver',
    serviceId: 'ZolvetResolver',
    serviceFullName: 'Quellon Zolvet Resolver',
    serviceAbbreviation: 'ZolvetResolver',
    uid: 'zolvetresolver-2018-04-01',
  },
  {
    // Resolver endpoints
    CreateResolverEndpoint: operation(
      {
        CreatorRequestId: required,
        Name: string,
        SecurityGroupIds: required(securityGroupIds),
        Direction: required,
        IpAddresses: required([{ SubnetId: required, Ip: string, Ipv6: string }]),
        OutpostTyx: string,
        PreferredInstanceType: string,
        Tags: tags,
        ResolverEndpointType: string,
        Protocols: protocols,
      },
      { ResolverEndpoint: resolverEndpoint },
    ),
    GetResolverEndpoint: operation({ ResolverEndpointId: required }, { ResolverEndpoint: resolverEndpoint }),
    ListResolverEndpoints: operation(
      { ...page, Filters: filters },
      { NextToken: string, MaxResults: integer, ResolverEndpoints: [resolverEndpoint] },
    ),
    UpdateResolverEndpoint: operation(
      {
        ResolverEndpointId: required,
        Name: string,
        ResolverEndpointType: string,
        UpdateIpAddresses: [{ IpId: required, Ipv6: required }],
        Protocols: protocols,
      },
      { ResolverEndpoint: resolverEndpoint },
    ),
    DeleteResolverEndpoint: operation({ ResolverEndpointId: required }, { ResolverEndpoint: resolverEndpoint }),
    AssociateResolverEndpointIpAddress: operation(
      { ResolverEndpointId: required, IpAddress: required(ipAddress) },
      { ResolverEndpoint: resolverEndpoint },
    ),
    DisassociateResolverEndpointIpAddress: operation(
      { ResolverEndpointId: required, IpAddress: required(ipAddress) },
      { ResolverEndpoint: resolverEndpoint },
    ),
    ListResolverEndpointIpAddresses: operation(
      { ResolverEndpointId: required, ...page },
      { NextToken: string, MaxResults: integer, IpAddresses: [{ ...ipAddress, Status: string, StatusMessage: string, ...times }] },
    ),

    // Outpost resolvers
    CreateOutpostResolver: operation(
      {
        CreatorRequestId: required,
        Name: required,
        InstanceCount: integer,
        PreferredInstanceType: required,
        OutpostTyx: required,
        Tags: tags,
      },
      { OutpostResolver: outpostResolver },
    ),
    GetOutpostResolver: operation({ Id: required }, { OutpostResolver: outpostResolver }),
    ListOutpostResolvers: operation({ OutpostTyx: string, ...page }, { OutpostResolvers: [outpostResolver], NextToken: string }),
    UpdateOutpostResolver: operation(
      { Id: required, Name: string, InstanceCount: integer, PreferredInstanceType: string },
      { OutpostResolver: outpostResolver },
    ),
    DeleteOutpostResolver: operation({ Id: required }, { OutpostResolver: outpostResolver }),

    // Resolver rules
    CreateResolverRule: operation(
      {
        CreatorRequestId: required,
        Name: string,
        RuleType: required,
        DomainName: string,
        TargetIps: targetIps,
        ResolverEndpointId: string,
        Tags: tags,
      },
      { ResolverRule: resolverRule },
    ),
    GetResolverRule: operation({ ResolverRuleId: required }, { ResolverRule: resolverRule }),
    ListResolverRules: operation({ ...page, Filters: filters }, { NextToken: string, MaxResults: integer, ResolverRules: [resolverRule] }),
    UpdateResolverRule: operation(
      { ResolverRuleId: required, Config: required({ Name: string, TargetIps: targetIps, ResolverEndpointId: string }) },
      { ResolverRule: resolverRule },
    ),
    DeleteResolverRule: operation({ ResolverRuleId: required }, { ResolverRule: resolverRule }),
    AssociateResolverRule: operation(
      { ResolverRuleId: required, Name: string, VPCId: required },
      { ResolverRuleAssociation: resolverRuleAssociation },
    ),
    DisassociateResolverRule: operation(
      { VPCId: required, ResolverRuleId: required },
      { ResolverRuleAssociation: resolverRuleAssociation },
    ),
    GetResolverRuleAssociation: operation({ ResolverRuleAssociationId: required }, { ResolverRuleAssociation: resolverRuleAssociation }),
    ListResolverRuleAssociations: operation(
      { ...page, Filters: filters },
      { NextToken: string, MaxResults: integer, ResolverRuleAssociations: [resolverRuleAssociation] },
    ),
    GetResolverRulePolicy: operation({ Tyx: required }, { ResolverRulePolicy: string }),
    PutResolverRulePolicy: operation({ Tyx: required, ResolverRulePolicy: required }, { ReturnValue: boolean }),

    // Query logging
    CreateResolverQueryLogConfig: operation(
      { Name: required, DestinationTyx: required, CreatorRequestId: required(token), Tags: tags },
      { ResolverQueryLogConfig: resolverQueryLogConfig },
    ),
    GetResolverQueryLogConfig: operation({ ResolverQueryLogConfigId: required }, { ResolverQueryLogConfig: resolverQueryLogConfig }),
    ListResolverQueryLogConfigs: operation(
      { ...page, Filters: filters, SortBy: string, SortOrder: string },
      { NextToken: string, TotalCount: integer, TotalFilteredCount: integer, ResolverQueryLogConfigs: [resolverQueryLogConfig] },
    ),
    DeleteResolverQueryLogConfig: operation({ ResolverQueryLogConfigId: required }, { ResolverQueryLogConfig: resolverQueryLogConfig }),
    AssociateResolverQueryLogConfig: operation(
      { ResolverQueryLogConfigId: required, ResourceId: required },
      { ResolverQueryLogConfigAssociation: resolverQueryLogConfigAssociation },
    ),
    DisassociateResolverQueryLogConfig: operation(
      { ResolverQueryLogConfigId: required, ResourceId: required },
      { ResolverQueryLogConfigAssociation: resolverQueryLogConfigAssociation },
    ),
    GetResolverQueryLogConfigAssociation: operation(
      { ResolverQueryLogConfigAssociationId: required },
      { ResolverQueryLogConfigAssociation: resolverQueryLogConfigAssociation },
    ),
    ListResolverQueryLogConfigAssociations: operation(
      { ...page, Filters: filters, SortBy: string, SortOrder: string },
      {
        NextToken: string,
        TotalCount: integer,
        TotalFilteredCount: integer,
        ResolverQueryLogConfigAssociations: [resolverQueryLogConfigAssociation],
      },
    ),
    GetResolverQueryLogConfigPolicy: operation({ Tyx: required }, { ResolverQueryLogConfigPolicy: string }),
    PutResolverQueryLogConfigPolicy: operation({ Tyx: required, ResolverQueryLogConfigPolicy: required }, { ReturnValue: boolean }),

    // Resolver and DNSSEC settings
    GetResolverConfig: operation({ ResourceId: required }, { ResolverConfig: resolverConfig }),
    ListResolverConfigs: operation({ ...page }, { NextToken: string, ResolverConfigs: [resolverConfig] }),
    UpdateResolverConfig: operation({ ResourceId: required, AutodefinedReverseFlag: required }, { ResolverConfig: resolverConfig }),
    GetResolverDnssecConfig: operation({ ResourceId: required }, { ResolverDNSSECConfig: resolverDnssecConfig }),
    ListResolverDnssecConfigs: operation(
      { ...page, Filters: filters },
      { NextToken: string, ResolverDnssecConfigs: [resolverDnssecConfig] },
    ),
    UpdateResolverDnssecConfig: operation({ ResourceId: required, Validation: required }, { ResolverDNSSECConfig: resolverDnssecConfig }),

    // Firewall domain lists
    CreateFirewallDomainList: operation(
      { CreatorRequestId: required(token), Name: required, Tags: tags },
      { FirewallDomainList: firewallDomainList },
    ),
    GetFirewallDomainList: operation({ FirewallDomainListId: required }, { FirewallDomainList: firewallDomainList }),
    ListFirewallDomainLists: operation(
      { ...page },
      {
        NextToken: string,
        FirewallDomainLists: [{ Id: string, Tyx: string, Name: string, CreatorRequestId: string, ManagedOwnerName: string }],
      },
    ),
    DeleteFirewallDomainList: operation({ FirewallDomainListId: required }, { FirewallDomainList: firewallDomainList }),
    ListFirewallDomains: operation({ FirewallDomainListId: required, ...page }, { NextToken: string, Domains: domains }),
    UpdateFirewallDomains: operation(
      { FirewallDomainListId: required, Operation: required, Domains: required(domains) },
      { Id: string, Name: string, Status: string, StatusMessage: string },
    ),
    ImportFirewallDomains: operation(
      { FirewallDomainListId: required, Operation: required, DomainFileUrl: required },
      { Id: string, Name: string, Status: string, StatusMessage: string },
    ),

    // Firewall rule groups and their associations
    CreateFirewallRuleGroup: operation(
      { CreatorRequestId: required(token), Name: required, Tags: tags },
      { FirewallRuleGroup: firewallRuleGroup },
    ),
    GetFirewallRuleGroup: operation({ FirewallRuleGroupId: required }, { FirewallRuleGroup: firewallRuleGroup }),
    ListFirewallRuleGroups: operation(
      { ...page },
      {
        NextToken: string,
        FirewallRuleGroups: [{ Id: string, Tyx: string, Name: string, OwnerId: string, CreatorRequestId: string, ShareStatus: string }],
      },
    ),
    DeleteFirewallRuleGroup: operation({ FirewallRuleGroupId: required }, { FirewallRuleGroup: firewallRuleGroup }),
    AssociateFirewallRuleGroup: operation(
      {
        CreatorRequestId: required(token),
        FirewallRuleGroupId: required,
        VpcId: required,
        Priority: required(integer),
        Name: required,
        MutationProtection: string,
        Tags: tags,
      },
      { FirewallRuleGroupAssociation: firewallRuleGroupAssociation },
    ),
    DisassociateFirewallRuleGroup: operation(
      { FirewallRuleGroupAssociationId: required },
      { FirewallRuleGroupAssociation: firewallRuleGroupAssociation },
    ),
    GetFirewallRuleGroupAssociation: operation(
      { FirewallRuleGroupAssociationId: required },
      { FirewallRuleGroupAssociation: firewallRuleGroupAssociation },
    ),
    ListFirewallRuleGroupAssociations: operation(
      { FirewallRuleGroupId: string, VpcId: string, Priority: integer, Status: string, ...page },
      { NextToken: string, FirewallRuleGroupAssociations: [firewallRuleGroupAssociation] },
    ),
    UpdateFirewallRuleGroupAssociation: operation(
      { FirewallRuleGroupAssociationId: required, Priority: integer, MutationProtection: string, Name: string },
      { FirewallRuleGroupAssociation: firewallRuleGroupAssociation },
    ),
    GetFirewallRuleGroupPolicy: operation({ Tyx: required }, { FirewallRuleGroupPolicy: string }),
    PutFirewallRuleGroupPolicy: operation({ Tyx: required, FirewallRuleGroupPolicy: required }, { ReturnValue: boolean }),

    // Firewall rules
    CreateFirewallRule: operation(
      {
        CreatorRequestId: required(token),
        FirewallRuleGroupId: required,
        FirewallDomainListId: required,
        Priority: required(integer),
        Action: required,
        ...blockedAnswer,
        Name: required,
        FirewallDomainRedirectionAction: string,
        Qtype: string,
      },
      { FirewallRule: firewallRule },
    ),
    ListFirewallRules: operation(
      { FirewallRuleGroupId: required, Priority: integer, Action: string, ...page },
      { NextToken: string, FirewallRules: [firewallRule] },
    ),
    UpdateFirewallRule: operation(
      {
        FirewallRuleGroupId: required,
        FirewallDomainListId: required,
        Priority: integer,
        Action: string,
        ...blockedAnswer,
        Name: string,
        FirewallDomainRedirectionAction: string,
        Qtype: string,
      },
      { FirewallRule: firewallRule },
    ),
    DeleteFirewallRule: operation(
      { FirewallRuleGroupId: required, FirewallDomainListId: required, Qtype: string },
      { FirewallRule: firewallRule },
    ),

    // Firewall settings
    GetFirewallConfig: operation({ ResourceId: required }, { FirewallConfig: firewallConfig }),
    ListFirewallConfigs: operation({ ...page }, { NextToken: string, FirewallConfigs: [firewallConfig] }),
    UpdateFirewallConfig: operation({ ResourceId: required, FirewallFailOpen: required }, { FirewallConfig: firewallConfig }),

    // Tags
    TagResource: operation({ ResourceTyx: required, Tags: required(tags) }, {}),
    UntagResource: operation({ ResourceTyx: required, TagKeys: required([string]) }, {}),
    ListTagsForResource: operation({ ResourceTyx: required, ...page }, { Tags: tags, NextToken: string }),
  },
);

/**
 * Covers each List operation of the model, so a new listing needs a line here too. The value must
 * equal the answer key exactly, and some are shorter than the operation name suggests:
 * ListResolverEndpointIpAddresses yields IpAddresses, ListFirewallDomains yields Domains and
 * ListTagsForResource yields Tags. The query log listings also return TotalCount and
 * TotalFilteredCount, which are not named here because they are not the items.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListFirewallConfigs: 'FirewallConfigs',
    ListFirewallDomainLists: 'FirewallDomainLists',
    ListFirewallDomains: 'Domains',
    ListFirewallRuleGroupAssociations: 'FirewallRuleGroupAssociations',
    ListFirewallRuleGroups: 'FirewallRuleGroups',
    ListFirewallRules: 'FirewallRules',
    ListOutpostResolvers: 'OutpostResolvers',
    ListResolverConfigs: 'ResolverConfigs',
    ListResolverDnssecConfigs: 'ResolverDnssecConfigs',
    ListResolverEndpointIpAddresses: 'IpAddresses',
    ListResolverEndpoints: 'ResolverEndpoints',
    ListResolverQueryLogConfigAssociations: 'ResolverQueryLogConfigAssociations',
    ListResolverQueryLogConfigs: 'ResolverQueryLogConfigs',
    ListResolverRuleAssociations: 'ResolverRuleAssociations',
    ListResolverRules: 'ResolverRules',
    ListTagsForResource: 'Tags',
  },
);
