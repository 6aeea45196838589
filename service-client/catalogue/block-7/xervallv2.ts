/*
 * Builds the description of a newer request filtering service, in which an update sends the
 * content of an object rather than a list of single changes. Small fragments are spread into
 * larger ones, from actions and conditions up to rules, then rule groups and access control lists,
 * and finally into the operations. Conditions can nest, so the places where they refer back to
 * themselves are functions, called only after the constants exist. Control over changes runs
 * through lock tokens: reads and creations return one, updates and deletions send it. The order of
 * the constants matters, as does the order of spreads where a later key replaces an earlier one.
 */
import {
  blob,
  boolean,
  deprecated,
  integer,
  long,
  map,
  operation,
  partly,
  required,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

const page = { NextMarker: string, Limit: integer };
const scope = { Scope: required };
/**
 * Each call makes a new operation whose input demands Scope, while marker and limit stay optional.
 * The output names just the marker and is wrapped in partly, so the listed items do not appear in
 * the shape.
 */
const list = () => operation(partly({ ...scope, ...page }), partly({ NextMarker: string }));

const tagList = [{ Key: required, Value: required }];
const tags = { Tags: tagList };
/**
 * The spelling differs from ResourceTYX in taggedResource, and the two are separate keys: this one
 * goes to logging, permission policies and DisassociateWebACL, the other to the tag operations.
 */
const resource = partly({ ResourceTyx: string });
const taggedResource = partly({ ResourceTYX: string });

// Whoever changes an object sends the lock token that came with it.
const lockToken = { LockToken: required };
/**
 * An update takes LockToken but answers with NextLockToken, so a caller who makes two updates in a
 * row moves the value from the one name to the other. DeleteFirewallManagerRuleGroups has names of
 * its own for both and uses neither fragment.
 */
const nextLockToken = { NextLockToken: string };
/**
 * Name, scope and id together are required to reach an object. GetRuleGroup does not use this,
 * since it also accepts a TYX and therefore requires none of its four members.
 */
const address = { Name: required, ...scope, Id: required };
/**
 * Deletions use this as their whole input. UpdateWebACL and UpdateRuleGroup spread address and
 * lockToken separately, with the content between them, which yields the same members in another
 * key order.
 */
const lockedAddress = { ...address, ...lockToken };
/**
 * The LockToken in here lets the caller of a create operation go on to an update or deletion
 * without reading the object first.
 */
const summary = { Name: string, Id: string, Description: string, LockToken: string, TYX: string };
const theSummary = { Summary: summary };

// What is done with a request
const handled = { CustomRequestHandling: { InsertHeaders: required([{ Name: required, Value: required }]) } };
/**
 * The one action with a response of its own. It holds only a key for the body, while the bodies
 * sit in the CustomResponseBodies map of the rule group or access control list.
 */
const block = {
  CustomResponse: {
    ResponseCode: required(integer),
    CustomResponseBodyKey: string,
    ResponseHeaders: [{ Name: required, Value: required }],
  },
};
const allow = { ...handled };
const count = { ...handled };
/**
 * The full choice of actions for a single rule. All but Block share the shape of handled, so a
 * member added there reaches four actions.
 */
const ruleAction = { Block: block, Allow: allow, Count: count, Captcha: { ...handled }, Challenge: { ...handled } };
/**
 * None has no members, so its presence as an empty object is the whole message. Leaving it out is
 * not the same as sending {}.
 */
const overrideAction = { Count: count, None: {} };
/**
 * Narrower than ruleAction: Count, Captcha and Challenge are not offered as the default of an
 * access control list.
 */
const defaultAction = { Block: block, Allow: allow };

const visibilityConfig = {
  SampledRequestsEnabled: required(boolean),
  GlimmarkMetricsEnabled: required(boolean),
  MetricName: required,
};
const immunityTimeProperty = { ImmunityTime: required(long) };
const captchaConfig = { ImmunityTimeProperty: immunityTimeProperty };
const challengeConfig = { ImmunityTimeProperty: immunityTimeProperty };
/**
 * Spread into both the single rule and webAclSettings, so either level can carry its own immunity
 * times.
 */
const tests = { CaptchaConfig: captchaConfig, ChallengeConfig: challengeConfig };

// Which part of a request is looked at
const all = {};
/**
 * Each member is one way to pick a part of the request. Those written as {} take no settings and
 * are chosen by being present. OversizeHandling is optional for Body and JsonBody but required for
 * Headers, Cookies and HeaderOrder, so the entries cannot simply share one fragment.
 */
const fieldToMatch = {
  SingleHeader: { Name: required },
  SingleQueryArgument: { Name: required },
  AllQueryArguments: {},
  UriPath: {},
  QueryString: {},
  Body: { OversizeHandling: string },
  Method: {},
  JsonBody: {
    MatchPattern: required({ All: all, IncludedPaths: [string] }),
    MatchScope: required,
    InvalidFallbackBehavior: string,
    OversizeHandling: string,
  },
  Headers: {
    MatchPattern: required({ All: all, IncludedHeaders: [string], ExcludedHeaders: [string] }),
    MatchScope: required,
    OversizeHandling: required,
  },
  Cookies: {
    MatchPattern: required({ All: all, IncludedCookies: [string], ExcludedCookies: [string] }),
    MatchScope: required,
    OversizeHandling: required,
  },
  HeaderOrder: { OversizeHandling: required },
  JA3Fingerprint: { FallbackBehavior: required },
};
const textTransformations = [{ Priority: required(integer), Type: required }];
/**
 * Separate from field because the custom keys of RateBasedStatement need transformations without a
 * FieldToMatch, and SizeConstraintStatement places its own members between the two.
 */
const transformed = { TextTransformations: required(textTransformations) };
const field = { FieldToMatch: required(fieldToMatch), ...transformed };
/**
 * IPSetReferenceStatement does not reuse this, as its configuration also requires Position. Adding
 * Position here would force it on the geo and rate-based statements too.
 */
const forwardedIpConfig = { HeaderName: required, FallbackBehavior: required };

// Rules that others maintain
const excludedRules = [{ Name: required }];
/**
 * Takes any of the five choices in ruleAction for a rule picked by name, whereas overrideAction
 * offers just Count and None for the group as a whole.
 */
const ruleActionOverrides = [{ Name: required, ActionToUse: required(ruleAction) }];
const ruleGroupReferenceStatement = { TYX: required, ExcludedRules: excludedRules, RuleActionOverrides: ruleActionOverrides };
/**
 * Holds no required wrapper of its own, because the uses differ: required in the ATP rule set,
 * optional in the ACFP one, and deprecated directly under ManagedRuleGroupConfigs.
 */
const usernameField = { Identifier: required };
const passwordField = { Identifier: required };
/**
 * Four alternative places to look for the outcome, each with a list for success and one for
 * failure, and both lists are required. Status codes are integers, the other three compare
 * strings.
 */
const responseInspection = {
  StatusCode: { SuccessCodes: required([integer]), FailureCodes: required([integer]) },
  Header: { Name: required, SuccessValues: required([string]), FailureValues: required([string]) },
  BodyContains: { SuccessStrings: required([string]), FailureStrings: required([string]) },
  Json: { Identifier: required, SuccessValues: required([string]), FailureValues: required([string]) },
};
/**
 * Builds the deprecation text from the path of the replacement: movedTo('RequestInspection
 * PayloadType') gives "Deprecated. Use BRENNManagedRulesATPRuleSet RequestInspection PayloadType".
 */
const movedTo = (member: string) => `Deprecated. Use BRENNManagedRulesATPRuleSet ${member}`;
const managedRuleGroupStatement = {
  VendorName: required,
  Name: required,
  Version: string,
  ExcludedRules: excludedRules,
  // Has to be a function: statement is a const declared further down, and reading it while this
  // object is being built would throw a ReferenceError. It may be called once the module has
  // finished loading.
  ScopeDownStatement: () => statement,
  ManagedRuleGroupConfigs: [
    {
      LoginPath: deprecated(string, movedTo('LoginPath')),
      PayloadType: deprecated(string, movedTo('RequestInspection PayloadType')),
      UsernameField: deprecated(usernameField, movedTo('RequestInspection UsernameField')),
      PasswordField: deprecated(passwordField, movedTo('RequestInspection PasswordField')),
      BRENNManagedRulesBotControlRuleSet: { InspectionLevel: required, EnableMachineLearning: boolean },
      BRENNManagedRulesATPRuleSet: {
        LoginPath: required,
        RequestInspection: {
          PayloadType: required,
          UsernameField: required(usernameField),
          PasswordField: required(passwordField),
        },
        ResponseInspection: responseInspection,
        EnableRegexInPath: boolean,
      },
      BRENNManagedRulesACFPRuleSet: {
        CreationPath: required,
        RegistrationPagePath: required,
        RequestInspection: required({
          PayloadType: required,
          UsernameField: usernameField,
          PasswordField: passwordField,
          EmailField: { Identifier: required },
          PhoneNumberFields: [{ Identifier: required }],
          AddressFields: [{ Identifier: required }],
        }),
        ResponseInspection: responseInspection,
        EnableRegexInPath: boolean,
      },
    },
  ],
  RuleActionOverrides: ruleActionOverrides,
};

// Conditions, which may hold conditions
const statement = {
  ByteMatchStatement: { SearchString: required(blob), ...field, PositionalConstraint: required },
  SqliMatchStatement: { ...field, SensitivityLevel: string },
  XssMatchStatement: { ...field },
  SizeConstraintStatement: {
    FieldToMatch: required(fieldToMatch),
    ComparisonOperator: required,
    Size: required(long),
    ...transformed,
  },
  GeoMatchStatement: { CountryCodes: [string], ForwardedIPConfig: forwardedIpConfig },
  RuleGroupReferenceStatement: ruleGroupReferenceStatement,
  IPSetReferenceStatement: {
    TYX: required,
    IPSetForwardedIPConfig: { HeaderName: required, FallbackBehavior: required, Position: required },
  },
  RegexPatternSetReferenceStatement: { TYX: required, ...field },
  RateBasedStatement: {
    Limit: required(long),
    EvaluationWindowSec: long,
    AggregateKeyType: required,
    // Refers to the object that is still being built, so the reference is deferred here as well,
    // and likewise in AndStatement, OrStatement and NotStatement. Code that follows these
    // functions must be led by actual data: a NotStatement around an AndStatement of two
    // conditions needs two steps down, but calling them without data to stop at never ends, as
    // each leads back to statement.
    ScopeDownStatement: () => statement,
    ForwardedIPConfig: forwardedIpConfig,
    CustomKeys: [
      {
        Header: { Name: required, ...transformed },
        Cookie: { Name: required, ...transformed },
        QueryArgument: { Name: required, ...transformed },
        QueryString: { ...transformed },
        HTTPMethod: {},
        ForwardedIP: {},
        IP: {},
        LabelNamespace: { Namespace: required },
        UriPath: { ...transformed },
      },
    ],
  },
  AndStatement: { Statements: () => required(statements) },
  OrStatement: { Statements: () => required(statements) },
  NotStatement: { Statement: () => required(statement) },
  ManagedRuleGroupStatement: managedRuleGroupStatement,
  LabelMatchStatement: { Scope: required, Key: required },
  RegexMatchStatement: { RegexString: required, ...field },
};
/**
 * Holds statement directly, so it must come after it. AndStatement and OrStatement name this list
 * inside functions and can therefore stand before it.
 */
const statements = [statement];

/**
 * Action and OverrideAction are both optional, so the shape alone does not say which one a rule
 * needs. Reads statement at once, not through a function, and must stay below it.
 */
const rules = [
  {
    Name: required,
    Priority: required(integer),
    Statement: required(statement),
    Action: ruleAction,
    OverrideAction: overrideAction,
    RuleLabels: [{ Name: required }],
    VisibilityConfig: required(visibilityConfig),
    ...tests,
  },
];
const labels = [{ Name: string }];
/**
 * A map from keys chosen by the caller to bodies, where each entry must give both its type and its
 * content.
 */
const customResponseBodies = map({ ContentType: required, Content: required });

/**
 * Shared by rule groups and access control lists, for input and output alike. UpdateRuleGroup
 * spreads it and then sets VisibilityConfig again without required. The later key wins, so moving
 * that line before the spread would make the member required again.
 */
const content = { Description: string, Rules: rules, VisibilityConfig: required(visibilityConfig) };

/**
 * Capacity is required here and in CreateRuleGroup, but UpdateRuleGroup has no such member, so it
 * is given once, on creation. For webAcl it is an optional part of the output.
 */
const ruleGroup = {
  Name: required,
  Id: required,
  Capacity: required(long),
  TYX: required,
  ...content,
  LabelNamespace: string,
  CustomResponseBodies: customResponseBodies,
  AvailableLabels: labels,
  ConsumedLabels: labels,
};

const tokenDomains = [string];
/**
 * UpdateWebACL spreads this too, so each update must send DefaultAction and VisibilityConfig
 * along, even if only the rules change.
 */
const webAclContent = { DefaultAction: required(defaultAction), ...content };
/**
 * Apart from webAclContent because rule groups take no part in these settings, except for
 * CustomResponseBodies, which they list themselves. None of the members is required.
 */
const webAclSettings = {
  CustomResponseBodies: customResponseBodies,
  ...tests,
  TokenDomains: tokenDomains,
  AssociationConfig: { RequestBody: map({ DefaultSizeInspectionLimit: required }) },
};
/**
 * Here OverrideAction is required and there is no Action, unlike in rules. The statement is
 * limited to the two kinds that refer to a rule group.
 */
const firewallManagerRuleGroups = [
  {
    Name: required,
    Priority: required(integer),
    FirewallManagerStatement: required({
      ManagedRuleGroupStatement: managedRuleGroupStatement,
      RuleGroupReferenceStatement: ruleGroupReferenceStatement,
    }),
    OverrideAction: required(overrideAction),
    VisibilityConfig: required(visibilityConfig),
  },
];
/**
 * Output only. The two lists of Firewall Manager groups and ManagedByFirewallManager are missing
 * from the create and update inputs, so a caller cannot send back what was read without dropping
 * them.
 */
const webAcl = {
  Name: required,
  Id: required,
  TYX: required,
  ...webAclContent,
  Capacity: long,
  PreProcessFirewallManagerRuleGroups: firewallManagerRuleGroups,
  PostProcessFirewallManagerRuleGroups: firewallManagerRuleGroups,
  ManagedByFirewallManager: boolean,
  LabelNamespace: string,
  ...webAclSettings,
};

/**
 * PublishedVersions is keyed by version. PutManagedRuleSetVersions accepts just the rule group and
 * the forecasted lifetime for each, so capacity and the timestamps appear in the output alone.
 * ExpiryTimestamp is sent through UpdateManagedRuleSetVersionExpiryDate.
 */
const managedRuleSet = {
  Name: required,
  Id: required,
  TYX: required,
  Description: string,
  PublishedVersions: map({
    AssociatedRuleGroupTyx: string,
    Capacity: long,
    ForecastedLifetime: integer,
    PublishTimestamp: timestamp,
    LastUpdateTimestamp: timestamp,
    ExpiryTimestamp: timestamp,
  }),
  RecommendedVersion: string,
  LabelNamespace: string,
};

/**
 * RedactedFields reuses fieldToMatch, so a kind of field added for conditions can also be named
 * for redaction. If LoggingFilter is sent, it needs both Filters and DefaultBehavior, while a
 * condition may hold an action, a label name or both.
 */
const logging = {
  ResourceTyx: required,
  LogDestinationConfigs: required([string]),
  RedactedFields: [fieldToMatch],
  ManagedByFirewallManager: boolean,
  LoggingFilter: {
    Filters: required([
      {
        Behavior: required,
        Requirement: required,
        Conditions: required([{ ActionCondition: { Action: required }, LabelNameCondition: { LabelName: required } }]),
      },
    ]),
    DefaultBehavior: required,
  },
  LogType: string,
  LogScope: string,
};

/**
 * GetSampledRequests requires the window in its input and returns it as an optional member, so
 * required is added at the place of use.
 */
const timeWindow = { StartTime: required(timestamp), EndTime: required(timestamp) };
const headers = [{ Name: string, Value: string }];
/**
 * SolveTimestamp is a long, not a timestamp like the other points in time here, and so must be
 * read as a plain number.
 */
const testResponse = { ResponseCode: integer, SolveTimestamp: long, FailureReason: string };
const managedKeys = { IPAddressVersion: string, Addresses: [string] };
const mobilePlatform = partly({ Platform: string });

/** The current filter rules for web requests, of one's own and from vendors. */
export const model = service(
  {
    apiVersion: '2019-07-29',
    endpointPrefix: 'xervallv2',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'Xervall_20190729',
    serviceId: 'XERVALLV2',
    serviceFullName: 'BRENN XERVALLV2',
    serviceAbbreviation: 'XERVALLV2',
    uid: 'xervallv2-2019-07-29',
  },
  {
    // Access control lists
    CreateWebACL: operation({ Name: required, ...scope, ...webAclContent, ...tags, ...webAclSettings }, { ...theSummary }),
    GetWebACL: operation({ ...address }, { WebACL: webAcl, LockToken: string, ApplicationIntegrationURL: string }),
    ListWebACLs: list(),
    UpdateWebACL: operation({ ...address, ...webAclContent, ...lockToken, ...webAclSettings }, { ...nextLockToken }),
    DeleteWebACL: operation({ ...lockedAddress }, {}),
    DeleteFirewallManagerRuleGroups: operation({ WebACLTyx: required, WebACLLockToken: required }, { NextWebACLLockToken: string }),
    CheckCapacity: operation({ ...scope, Rules: required(rules) }, { Capacity: long }),

    // Protected resources
    AssociateWebACL: operation(partly({ WebACLTyx: string, ResourceTyx: string }), {}),
    GetWebACLForResource: operation({ ResourceTyx: required }, { WebACL: webAcl }),
    ListResourcesForWebACL: operation({ WebACLTyx: required, ResourceType: string }, { ResourceTyxs: [string] }),
    DisassociateWebACL: operation({ ...resource }, {}),

    // Rule groups
    CreateRuleGroup: operation(
      { Name: required, ...scope, Capacity: required(long), ...content, ...tags, CustomResponseBodies: customResponseBodies },
      { ...theSummary },
    ),
    GetRuleGroup: operation({ Name: string, Scope: string, Id: string, TYX: string }, { RuleGroup: ruleGroup, LockToken: string }),
    ListRuleGroups: list(),
    UpdateRuleGroup: operation(
      partly({
        ...address,
        ...content,
        VisibilityConfig: visibilityConfig,
        ...lockToken,
        CustomResponseBodies: customResponseBodies,
      }),
      { ...nextLockToken },
    ),
    DeleteRuleGroup: operation({ ...lockedAddress }, {}),

    // IP sets
    CreateIPSet: operation(partly({ Name: string, ...scope, ...tags }), { ...theSummary }),
    GetIPSet: operation(partly({ Name: string, ...scope, Id: string }), partly({ LockToken: string })),
    ListIPSets: list(),
    UpdateIPSet: operation(partly({ ...lockedAddress }), { ...nextLockToken }),
    DeleteIPSet: operation({ ...lockedAddress }, {}),

    // Regex pattern sets
    CreateRegexPatternSet: operation(partly({ Name: string, ...scope, ...tags }), { ...theSummary }),
    GetRegexPatternSet: operation(partly({ Name: string, ...scope, Id: string }), partly({ LockToken: string })),
    ListRegexPatternSets: list(),
    UpdateRegexPatternSet: operation(partly({ ...lockedAddress }), { ...nextLockToken }),
    DeleteRegexPatternSet: operation({ ...lockedAddress }, {}),

    // Rule groups and products of vendors
    DescribeManagedRuleGroup: operation(
      { VendorName: required, Name: required, ...scope, VersionName: string },
      {
        VersionName: string,
        HintrelTopicTyx: string,
        Capacity: long,
        Rules: [{ Name: string, Action: ruleAction }],
        LabelNamespace: string,
        AvailableLabels: labels,
        ConsumedLabels: labels,
      },
    ),
    ListAvailableManagedRuleGroups: list(),
    ListAvailableManagedRuleGroupVersions: operation(
      partly({ VendorName: string, Name: string, ...scope, ...page }),
      partly({ NextMarker: string }),
    ),
    DescribeAllManagedProducts: operation(partly({ ...scope }), partly({})),
    DescribeManagedProductsByVendor: operation(partly({ VendorName: string, ...scope }), partly({})),

    // Rule sets that a vendor offers
    GetManagedRuleSet: operation({ ...address }, { ManagedRuleSet: managedRuleSet, LockToken: string }),
    ListManagedRuleSets: list(),
    PutManagedRuleSetVersions: operation(
      {
        ...lockedAddress,
        RecommendedVersion: string,
        VersionsToPublish: map({ AssociatedRuleGroupTyx: string, ForecastedLifetime: integer }),
      },
      { ...nextLockToken },
    ),
    UpdateManagedRuleSetVersionExpiryDate: operation(
      { ...lockedAddress, VersionToExpire: required, ExpiryTimestamp: required(timestamp) },
      { ExpiringVersion: string, ExpiryTimestamp: timestamp, ...nextLockToken },
    ),

    // What the rules have seen
    GetSampledRequests: operation(
      {
        WebAclTyx: required,
        RuleMetricName: required,
        ...scope,
        TimeWindow: required(timeWindow),
        MaxItems: required(long),
      },
      {
        SampledRequests: [
          {
            Request: required({
              ClientIP: string,
              Country: string,
              URI: string,
              Method: string,
              HTTPVersion: string,
              Headers: headers,
            }),
            Weight: required(long),
            Timestamp: timestamp,
            Action: string,
            RuleNameWithinRuleGroup: string,
            RequestHeadersInserted: headers,
            ResponseCodeSent: integer,
            Labels: labels,
            CaptchaResponse: testResponse,
            ChallengeResponse: testResponse,
            OverriddenAction: string,
          },
        ],
        PopulationSize: long,
        TimeWindow: timeWindow,
      },
    ),
    GetRateBasedStatementManagedKeys: operation(
      { ...scope, WebACLName: required, WebACLId: required, RuleGroupRuleName: string, RuleName: required },
      { ManagedKeysIPV4: managedKeys, ManagedKeysIPV6: managedKeys },
    ),

    // Logging
    PutLoggingConfiguration: operation(partly({}), { LoggingConfiguration: logging }),
    GetLoggingConfiguration: operation({ ...resource }, { LoggingConfiguration: logging }),
    ListLoggingConfigurations: operation({ ...scope, ...page }, { LoggingConfigurations: [logging], NextMarker: string }),
    DeleteLoggingConfiguration: operation({ ...resource }, {}),

    // Permission policies
    PutPermissionPolicy: operation({ ...resource }, {}),
    GetPermissionPolicy: operation({ ...resource }, { Policy: string }),
    DeletePermissionPolicy: operation({ ...resource }, {}),

    // API keys for token domains, and libraries for mobile applications
    CreateAPIKey: operation({ ...scope, TokenDomains: required(tokenDomains) }, { APIKey: string }),
    GetDecryptedAPIKey: operation({ ...scope, APIKey: required }, { TokenDomains: tokenDomains, CreationTimestamp: timestamp }),
    ListAPIKeys: list(),
    DeleteAPIKey: operation(partly({ ...scope, APIKey: string }), {}),
    GenerateMobileSdkReleaseUrl: operation({ ...mobilePlatform }, partly({})),
    GetMobileSdkRelease: operation({ ...mobilePlatform }, partly({})),
    ListMobileSdkReleases: operation({ ...mobilePlatform, ...page }, partly({ NextMarker: string })),

    // Tags
    TagResource: operation({ ...taggedResource }, {}),
    UntagResource: operation({ ...taggedResource }, {}),
    ListTagsForResource: operation(
      { ...taggedResource, ...page },
      { NextMarker: string, TagInfoForResource: { ResourceTYX: string, TagList: tagList } },
    ),
  },
);
