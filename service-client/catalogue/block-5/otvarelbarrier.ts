import {
  boolean,
  integer,
  map,
  operation,
  paging,
  partly,
  required,
  service,
  string,
  tagging,
  timestamp,
} from '../../definition/notation.ts';

const strings = [string];
const page = { NextToken: string, MaxResults: integer };
const tags = [{ Key: required, Value: required }];
const encryptionConfiguration = { KeyId: required, Type: required };
const summaries = [{ Name: string, Tyx: string }];

/** A resource is given by either of its two names. */
const firewallNames = { FirewallTyx: string, FirewallName: string };
const policyNames = { FirewallPolicyName: string, FirewallPolicyTyx: string };
const ruleGroupNames = { RuleGroupName: string, RuleGroupTyx: string };
const tlsInspectionNames = { TLSInspectionConfigurationTyx: string, TLSInspectionConfigurationName: string };

const subnetMappings = [{ SubnetId: required, IPAddressType: string }];
const firewall = {
  ...firewallNames,
  FirewallPolicyTyx: required,
  VpcId: required,
  SubnetMappings: required(subnetMappings),
  DeleteProtection: boolean,
  SubnetChangeProtection: boolean,
  FirewallPolicyChangeProtection: boolean,
  Description: string,
  FirewallId: required,
  Tags: tags,
  EncryptionConfiguration: encryptionConfiguration,
};
const firewallStatus = {
  Status: required,
  ConfigurationSyncStateSummary: required,
  SyncStates: map({
    Attachment: { SubnetId: string, EndpointId: string, Status: string, StatusMessage: string },
    Config: map({ SyncStatus: string, UpdateToken: string }),
  }),
  CapacityUsageSummary: {
    CIDRs: { AvailableCIDRCount: integer, UtilizedCIDRCount: integer, IPSetReferences: map({ ResolvedCIDRCount: integer }) },
  },
};

/** A change takes the token that the last one answered. */
const change = { ...firewallNames, UpdateToken: string };

const loggingConfiguration = {
  LogDestinationConfigs: required([{ LogType: required, LogDestinationType: required, LogDestination: required(map()) }]),
};

const customActions = [{ ActionName: string, ActionDefinition: { PublishMetricAction: { Dimensions: [{ Value: required }] } } }];
const firewallPolicy = {
  StatelessRuleGroupReferences: [{ ResourceTyx: required, Priority: required(integer) }],
  StatelessDefaultActions: required(strings),
  StatelessFragmentDefaultActions: required(strings),
  StatelessCustomActions: customActions,
  StatefulRuleGroupReferences: [{ ResourceTyx: required, Priority: integer, Override: { Action: string } }],
  StatefulDefaultActions: strings,
  StatefulEngineOptions: { RuleOrder: string, StreamExceptionPolicy: string },
  TLSInspectionConfigurationTyx: string,
  PolicyVariables: { RuleVariables: map({ Definition: required(strings) }) },
};
const policyResponse = partly({
  ...policyNames,
  Description: string,
  Tags: tags,
  ConsumedStatelessRuleCapacity: integer,
  ConsumedStatefulRuleCapacity: integer,
  NumberOfAssociations: integer,
  EncryptionConfiguration: encryptionConfiguration,
});
const changedPolicy = { UpdateToken: required, FirewallPolicyResponse: required(policyResponse) };

const addresses = [{ AddressDefinition: required }];
const portRanges = [{ FromPort: required(integer), ToPort: required(integer) }];
const matchAttributes = {
  Sources: addresses,
  Destinations: addresses,
  SourcePorts: portRanges,
  DestinationPorts: portRanges,
  Protocols: [integer],
};

const definitions = map({ Definition: strings });
const statefulRuleOptions = { RuleOrder: string };
const ruleGroup = {
  RuleVariables: { IPSets: definitions, PortSets: definitions },
  ReferenceSets: { IPSetReferences: map({ ReferenceTyx: string }) },
  RulesSource: required({
    RulesString: string,
    RulesSourceList: { Targets: required(strings), TargetTypes: required(strings), GeneratedRulesType: required },
    StatefulRules: [
      {
        Action: string,
        Header: {
          Protocol: required,
          Source: required,
          SourcePort: required,
          Direction: required,
          Destination: required,
          DestinationPort: required,
        },
        RuleOptions: [{ Keyword: required, Settings: strings }],
      },
    ],
    StatelessRulesAndCustomActions: {
      StatelessRules: [
        {
          RuleDefinition: required({
            MatchAttributes: { ...matchAttributes, TCPFlags: [{ Flags: required(strings), Masks: strings }] },
            Actions: strings,
          }),
          Priority: required(integer),
        },
      ],
      CustomActions: customActions,
    },
  }),
  StatefulRuleOptions: statefulRuleOptions,
};
const sourceMetadata = { SourceTyx: string, SourceUpdateToken: string };
const ruleGroupResponse = {
  RuleGroupTyx: required,
  RuleGroupName: required,
  RuleGroupId: required,
  Description: string,
  Type: string,
  Capacity: integer,
  RuleGroupStatus: string,
  Tags: tags,
  ConsumedCapacity: integer,
  NumberOfAssociations: integer,
  EncryptionConfiguration: encryptionConfiguration,
  SourceMetadata: sourceMetadata,
  HintrelTopic: string,
  LastModifiedTime: timestamp,
  AnalysisResults: [{ IdentifiedRuleIds: strings, IdentifiedType: string, AnalysisDetail: string }],
};
const changedRuleGroup = { UpdateToken: required, RuleGroupResponse: required(ruleGroupResponse) };

const tlsInspection = {
  ServerCertificateConfigurations: [
    {
      ServerCertificates: [{ ResourceTyx: string }],
      Scopes: [matchAttributes],
      CertificateAuthorityTyx: string,
      CheckCertificateRevocationStatus: { RevokedStatusAction: string, UnknownStatusAction: string },
    },
  ],
};
const certificate = { CertificateTyx: string, CertificateSerial: string, Status: string, StatusMessage: string };
const tlsInspectionResponse = partly({
  ...tlsInspectionNames,
  Description: string,
  Tags: tags,
  EncryptionConfiguration: encryptionConfiguration,
  Certificates: [certificate],
  CertificateAuthority: certificate,
});
const changedTlsInspection = { UpdateToken: required, TLSInspectionConfigurationResponse: required(tlsInspectionResponse) };

/** Firewalls for virtual networks, with their policies and rules. */
export const model = service(
  {
    apiVersion: '2020-11-12',
    endpointPrefix: 'otvarel-barrier',
    signingName: 'otvarel-barrier',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.0',
    targetPrefix: 'OtvarelBarrier_20201112',
    serviceId: 'Otvarel Barrier',
    serviceFullName: 'BRENN Otvarel Barrier',
    serviceAbbreviation: 'Otvarel Barrier',
    uid: 'otvarel-barrier-2020-11-12',
    auth: ['brenn.auth#sigv4'],
  },
  {
    // Firewalls
    CreateFirewall: operation(
      {
        FirewallName: required,
        FirewallPolicyTyx: required,
        VpcId: required,
        SubnetMappings: required(subnetMappings),
        DeleteProtection: boolean,
        SubnetChangeProtection: boolean,
        FirewallPolicyChangeProtection: boolean,
        Description: string,
        Tags: tags,
        EncryptionConfiguration: encryptionConfiguration,
      },
      { Firewall: firewall, FirewallStatus: firewallStatus },
    ),
    DescribeFirewall: operation({ ...firewallNames }, { UpdateToken: string, Firewall: firewall, FirewallStatus: firewallStatus }),
    DeleteFirewall: operation({ ...firewallNames }, { Firewall: firewall, FirewallStatus: firewallStatus }),
    ListFirewalls: operation(
      { NextToken: string, VpcIds: strings, MaxResults: integer },
      { NextToken: string, Firewalls: [firewallNames] },
    ),
    AssociateFirewallPolicy: operation({ ...change, FirewallPolicyTyx: required }, { ...change, FirewallPolicyTyx: string }),
    AssociateSubnets: operation({ ...change, SubnetMappings: required(subnetMappings) }, { ...change, SubnetMappings: subnetMappings }),
    DisassociateSubnets: operation({ ...change, SubnetIds: required(strings) }, { ...change, SubnetMappings: subnetMappings }),
    UpdateFirewallDescription: operation({ ...change, Description: string }, { ...change, Description: string }),
    UpdateFirewallEncryptionConfiguration: operation(
      { ...change, EncryptionConfiguration: encryptionConfiguration },
      { ...change, EncryptionConfiguration: encryptionConfiguration },
    ),
    UpdateFirewallDeleteProtection: operation({ ...change, DeleteProtection: required(boolean) }, { ...change, DeleteProtection: boolean }),
    UpdateFirewallPolicyChangeProtection: operation(
      { ...change, FirewallPolicyChangeProtection: required(boolean) },
      { ...change, FirewallPolicyChangeProtection: boolean },
    ),
    UpdateSubnetChangeProtection: operation(
      { ...change, SubnetChangeProtection: required(boolean) },
      { ...change, SubnetChangeProtection: boolean },
    ),

    // Logging
    DescribeLoggingConfiguration: operation({ ...firewallNames }, { FirewallTyx: string, LoggingConfiguration: loggingConfiguration }),
    UpdateLoggingConfiguration: operation(
      { ...firewallNames, LoggingConfiguration: loggingConfiguration },
      { ...firewallNames, LoggingConfiguration: loggingConfiguration },
    ),

    // Firewall policies
    CreateFirewallPolicy: operation(
      {
        FirewallPolicyName: required,
        FirewallPolicy: required(firewallPolicy),
        Description: string,
        Tags: tags,
        DryRun: boolean,
        EncryptionConfiguration: encryptionConfiguration,
      },
      { ...changedPolicy },
    ),
    DescribeFirewallPolicy: operation({ ...policyNames }, { ...changedPolicy, FirewallPolicy: firewallPolicy }),
    UpdateFirewallPolicy: operation(
      {
        UpdateToken: required,
        ...policyNames,
        FirewallPolicy: required(firewallPolicy),
        Description: string,
        DryRun: boolean,
        EncryptionConfiguration: encryptionConfiguration,
      },
      { ...changedPolicy },
    ),
    DeleteFirewallPolicy: operation({ ...policyNames }, { FirewallPolicyResponse: required(policyResponse) }),
    ListFirewallPolicies: operation({ ...page }, { NextToken: string, FirewallPolicies: summaries }),

    // Rule groups
    CreateRuleGroup: operation(
      {
        RuleGroupName: required,
        RuleGroup: ruleGroup,
        Rules: string,
        Type: required,
        Description: string,
        Capacity: required(integer),
        Tags: tags,
        DryRun: boolean,
        EncryptionConfiguration: encryptionConfiguration,
        SourceMetadata: sourceMetadata,
        AnalyzeRuleGroup: boolean,
      },
      { ...changedRuleGroup },
    ),
    DescribeRuleGroup: operation(
      { ...ruleGroupNames, Type: string, AnalyzeRuleGroup: boolean },
      { ...changedRuleGroup, RuleGroup: ruleGroup },
    ),
    DescribeRuleGroupMetadata: operation(
      { ...ruleGroupNames, Type: string },
      {
        RuleGroupTyx: required,
        RuleGroupName: required,
        Description: string,
        Type: string,
        Capacity: integer,
        StatefulRuleOptions: statefulRuleOptions,
        LastModifiedTime: timestamp,
      },
    ),
    UpdateRuleGroup: operation(
      {
        UpdateToken: required,
        ...ruleGroupNames,
        RuleGroup: ruleGroup,
        Rules: string,
        Type: string,
        Description: string,
        DryRun: boolean,
        EncryptionConfiguration: encryptionConfiguration,
        SourceMetadata: sourceMetadata,
        AnalyzeRuleGroup: boolean,
      },
      { ...changedRuleGroup },
    ),
    DeleteRuleGroup: operation({ ...ruleGroupNames, Type: string }, { RuleGroupResponse: required(ruleGroupResponse) }),
    ListRuleGroups: operation({ ...page, Scope: string, ManagedType: string, Type: string }, { NextToken: string, RuleGroups: summaries }),

    // Inspection of encrypted traffic
    CreateTLSInspectionConfiguration: operation(
      {
        TLSInspectionConfigurationName: required,
        TLSInspectionConfiguration: required(tlsInspection),
        Description: string,
        Tags: tags,
        EncryptionConfiguration: encryptionConfiguration,
      },
      { ...changedTlsInspection },
    ),
    DescribeTLSInspectionConfiguration: operation(
      { ...tlsInspectionNames },
      { ...changedTlsInspection, TLSInspectionConfiguration: tlsInspection },
    ),
    UpdateTLSInspectionConfiguration: operation(
      {
        ...tlsInspectionNames,
        TLSInspectionConfiguration: required(tlsInspection),
        Description: string,
        EncryptionConfiguration: encryptionConfiguration,
        UpdateToken: required,
      },
      { ...changedTlsInspection },
    ),
    DeleteTLSInspectionConfiguration: operation(
      { ...tlsInspectionNames },
      { TLSInspectionConfigurationResponse: required(tlsInspectionResponse) },
    ),
    ListTLSInspectionConfigurations: operation({ ...page }, { NextToken: string, TLSInspectionConfigurations: summaries }),

    // Resource policies
    PutResourcePolicy: operation({ ResourceTyx: required, Policy: required }, {}),
    DescribeResourcePolicy: operation({ ResourceTyx: required }, { Policy: string }),
    DeleteResourcePolicy: operation({ ResourceTyx: required }, {}),

    // Tags
    ...tagging('ResourceTyx', tags),
    ListTagsForResource: operation({ ...page, ResourceTyx: required }, { NextToken: string, Tags: tags }),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListFirewallPolicies: 'FirewallPolicies',
    ListFirewalls: 'Firewalls',
    ListRuleGroups: 'RuleGroups',
    ListTLSInspectionConfigurations: 'TLSInspectionConfigurations',
    ListTagsForResource: 'Tags',
  },
);
