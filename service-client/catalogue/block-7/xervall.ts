/*
 * Builds the description of a service that filters web requests, as plain data handed to
 * service(). The constants before the model are fragments of input and output shapes, joined by
 * spreading and nesting, so an edit to one reaches each operation that uses it. A set, rule or
 * group is created empty, with little more than its name, and gets its entries through its update
 * operation. Those changes go through change(): a token from GetChangeToken is sent along, and
 * GetChangeTokenStatus takes the same token. The regional model spreads this model's head and
 * operations, so changes here show up there too.
 */
import {
  blob,
  boolean,
  integer,
  long,
  type Members,
  operation,
  partly,
  required,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

/** Every change of a filtering object takes a token and gives it back. */
const change = <const Input extends Members, const Output extends Members>(input: Input, output: Output) =>
  operation({ ...input, ChangeToken: required }, { ...output, ChangeToken: string });
/**
 * Returns an object with the single key Updates, so callers spread it beside the id of the set.
 * For example, updates({ RegexPatternString: required }) gives { Updates: required([{ Action:
 * required, RegexPatternString: required }]) }. As element is spread last, an Action inside it
 * would replace the one given here.
 */
const updates = <const Element extends Members>(element: Element) => ({ Updates: required([{ Action: required, ...element }]) });

/**
 * Neither member is required, so a first page can be asked for without a marker. Operations that
 * need more than list() offers spread this themselves, as ListTagsForResource does.
 * GetRateBasedRuleManagedKeys takes a marker but no Limit, and so spells out its own member.
 */
const page = { NextMarker: string, Limit: integer };
const list = () => operation({ ...page }, partly({ NextMarker: string }));

/**
 * Kept free of required because its uses differ: TagResource demands the list, the create
 * operations take it as optional through tags, and ListTagsForResource returns it under the name
 * TagList.
 */
const tagList = [{ Key: required, Value: required }];
const tags = { Tags: tagList };
/**
 * ResourceTYX and ResourceTyx are two distinct keys, since property names are case-sensitive. The
 * tag operations send this one, logging and permission policies the other, so merging the two
 * fragments would rename a member of a request.
 */
const taggedResource = { ResourceTYX: required };
const resource = { ResourceTyx: required };

// Match sets: what a request is compared with
const fieldToMatch = { Type: required, Data: string };
/**
 * Common part of the byte, regex, size, SQL and script tuples. Geo constraints and IP descriptors
 * leave it out and hold just Type and Value.
 */
const matched = { FieldToMatch: required(fieldToMatch), TextTransformation: required };

/**
 * The id fragment of a set serves as the whole input of get and delete and as part of the update
 * input, and here also opens the returned set. Delete can pass the object itself, because change()
 * copies it into a new object before adding the token.
 */
const byteMatchSetId = { ByteMatchSetId: required };
/**
 * Used for the entries of the returned set and for the single tuple in an update entry, so what is
 * sent and what is read back keep one shape.
 */
const byteMatchTuple = { ...matched, TargetString: required(blob), PositionalConstraint: required };
const byteMatchSet = { ...byteMatchSetId, Name: string, ByteMatchTuples: required([byteMatchTuple]) };

const geoMatchSetId = { GeoMatchSetId: required };
const geoMatchConstraint = { Type: required, Value: required };
const geoMatchSet = { ...geoMatchSetId, Name: string, GeoMatchConstraints: required([geoMatchConstraint]) };

const ipSetId = { IPSetId: required };
const ipSetDescriptor = { Type: required, Value: required };
const ipSet = { ...ipSetId, Name: string, IPSetDescriptors: required([ipSetDescriptor]) };

const regexMatchSetId = { RegexMatchSetId: required };
/**
 * Points to its patterns by the id of a pattern set instead of holding them, so several tuples can
 * share one pattern set.
 */
const regexMatchTuple = { ...matched, RegexPatternSetId: required };
/**
 * Unlike the sets around it, this one has a plain string id and a tuple list without required.
 * Spreading regexMatchSetId here would make the id required in the outputs of CreateRegexMatchSet
 * and GetRegexMatchSet.
 */
const regexMatchSet = { RegexMatchSetId: string, Name: string, RegexMatchTuples: [regexMatchTuple] };

const regexPatternSetId = { RegexPatternSetId: required };
/**
 * The entries are bare strings, not objects, which is why UpdateRegexPatternSet passes a plain
 * required member where other updates pass a nested shape.
 */
const regexPatternSet = { ...regexPatternSetId, Name: string, RegexPatternStrings: required([string]) };

const sizeConstraintSetId = { SizeConstraintSetId: required };
const sizeConstraint = { ...matched, ComparisonOperator: required, Size: required(long) };
const sizeConstraintSet = { ...sizeConstraintSetId, Name: string, SizeConstraints: required([sizeConstraint]) };

const sqlInjectionMatchSetId = { SqlInjectionMatchSetId: required };
/**
 * The copy lets a member be added for SQL matching without touching xssMatchTuple, though the
 * nested fieldToMatch is still shared by both.
 */
const sqlInjectionMatchTuple = { ...matched };
const sqlInjectionMatchSet = { ...sqlInjectionMatchSetId, Name: string, SqlInjectionMatchTuples: required([sqlInjectionMatchTuple]) };

const xssMatchSetId = { XssMatchSetId: required };
const xssMatchTuple = { ...matched };
const xssMatchSet = { ...xssMatchSetId, Name: string, XssMatchTuples: required([xssMatchTuple]) };

// Rules, and the access control lists that apply them
const ruleId = { RuleId: required };
/**
 * A rule refers to its data by id and does not embed it, so changing a match set leaves the shape
 * of the rule alone.
 */
const predicate = { Negated: required(boolean), Type: required, DataId: required };
const predicates = [predicate];
const rule = { ...ruleId, Name: string, MetricName: string, Predicates: required(predicates) };
/**
 * Carries the same kind of list as rule, but under MatchPredicates. Both kinds of rule come back
 * under the key Rule. UpdateRateBasedRule demands RateLimit on each call, even when only
 * predicates change, and has no RateKey, which is sent on creation alone.
 */
const rateBasedRule = {
  ...ruleId,
  Name: string,
  MetricName: string,
  MatchPredicates: required(predicates),
  RateKey: required,
  RateLimit: required(long),
};
const ruleSummaries = [{ ...ruleId, Name: required }];
/**
 * Same entries as updates({ Predicate: required(predicate) }) would give, but held as a bare list
 * that UpdateRule and UpdateRateBasedRule wrap in required themselves.
 */
const ruleUpdates = [{ Action: required, Predicate: required(predicate) }];

/**
 * Left unwrapped so that each use decides: CreateWebACL requires it as DefaultAction, while
 * UpdateWebACL and activatedRule do not.
 */
const action = { Type: required };
/**
 * The RuleId at this level names the rule being applied, while those inside ExcludedRules name
 * other rules one level down. The same shape serves rule groups and access control lists, both
 * when read and when updated.
 */
const activatedRule = {
  Priority: required(integer),
  ...ruleId,
  Action: action,
  OverrideAction: { Type: required },
  Type: string,
  ExcludedRules: [{ ...ruleId }],
};
const activatedRules = [activatedRule];
const ruleGroupId = { RuleGroupId: required };
/**
 * Does not hold the rules of the group. They are read page by page through
 * ListActivatedRulesInRuleGroup.
 */
const ruleGroup = { ...ruleGroupId, Name: string, MetricName: string };

/**
 * GetSampledRequests spells its member WebAclId, a different key, and so cannot use this fragment.
 */
const webAclId = { WebACLId: required };
/**
 * Here the rules do come with the object. UpdateWebACL writes its Updates list by hand, because
 * updates() would make it required, and a call may then no longer change DefaultAction alone.
 */
const webAcl = {
  ...webAclId,
  Name: string,
  MetricName: string,
  DefaultAction: required(action),
  Rules: required(activatedRules),
  WebACLTyx: string,
};

/**
 * The resource is named inside the configuration, so PutLoggingConfiguration needs no member for
 * it next to LoggingConfiguration. Get and delete send the same key at the top level.
 */
const logging = { ...resource, LogDestinationConfigs: required([string]), RedactedFields: [fieldToMatch] };
const timeWindow = { StartTime: required(timestamp), EndTime: required(timestamp) };

/** Filter rules for web requests, the same for all regions. */
export const model = service(
  {
    apiVersion: '2015-08-24',
    endpointPrefix: 'xervall',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'BRENNXervall_20150824',
    serviceId: 'XERVALL',
    serviceFullName: 'BRENN XERVALL',
    serviceAbbreviation: 'XERVALL',
    uid: 'xervall-2015-08-24',
  },
  {
    // Change tokens
    GetChangeToken: operation({}, { ChangeToken: string }),
    GetChangeTokenStatus: operation({ ChangeToken: required }, { ChangeTokenStatus: string }),

    // Byte-match sets
    CreateByteMatchSet: change({ Name: required }, { ByteMatchSet: byteMatchSet }),
    GetByteMatchSet: operation({ ...byteMatchSetId }, { ByteMatchSet: byteMatchSet }),
    ListByteMatchSets: list(),
    UpdateByteMatchSet: change({ ...byteMatchSetId, ...updates({ ByteMatchTuple: required(byteMatchTuple) }) }, {}),
    DeleteByteMatchSet: change(byteMatchSetId, {}),

    // Geo-match sets
    CreateGeoMatchSet: change({ Name: required }, { GeoMatchSet: geoMatchSet }),
    GetGeoMatchSet: operation({ ...geoMatchSetId }, { GeoMatchSet: geoMatchSet }),
    ListGeoMatchSets: list(),
    UpdateGeoMatchSet: change({ ...geoMatchSetId, ...updates({ GeoMatchConstraint: required(geoMatchConstraint) }) }, {}),
    DeleteGeoMatchSet: change(geoMatchSetId, {}),

    // IP sets
    CreateIPSet: change({ Name: required }, { IPSet: ipSet }),
    GetIPSet: operation({ ...ipSetId }, { IPSet: ipSet }),
    ListIPSets: list(),
    UpdateIPSet: change({ ...ipSetId, ...updates({ IPSetDescriptor: required(ipSetDescriptor) }) }, {}),
    DeleteIPSet: change(ipSetId, {}),

    // Regex match sets, and the sets of patterns that they use
    CreateRegexMatchSet: change({ Name: required }, { RegexMatchSet: regexMatchSet }),
    GetRegexMatchSet: operation({ ...regexMatchSetId }, { RegexMatchSet: regexMatchSet }),
    ListRegexMatchSets: list(),
    UpdateRegexMatchSet: change({ ...regexMatchSetId, ...updates({ RegexMatchTuple: required(regexMatchTuple) }) }, {}),
    DeleteRegexMatchSet: change(regexMatchSetId, {}),
    CreateRegexPatternSet: change({ Name: required }, { RegexPatternSet: regexPatternSet }),
    GetRegexPatternSet: operation({ ...regexPatternSetId }, { RegexPatternSet: regexPatternSet }),
    ListRegexPatternSets: list(),
    UpdateRegexPatternSet: change({ ...regexPatternSetId, ...updates({ RegexPatternString: required }) }, {}),
    DeleteRegexPatternSet: change(regexPatternSetId, {}),

    // Size-constraint sets
    CreateSizeConstraintSet: change({ Name: required }, { SizeConstraintSet: sizeConstraintSet }),
    GetSizeConstraintSet: operation({ ...sizeConstraintSetId }, { SizeConstraintSet: sizeConstraintSet }),
    ListSizeConstraintSets: list(),
    UpdateSizeConstraintSet: change({ ...sizeConstraintSetId, ...updates({ SizeConstraint: required(sizeConstraint) }) }, {}),
    DeleteSizeConstraintSet: change(sizeConstraintSetId, {}),

    // Match sets against injected SQL and scripts
    CreateSqlInjectionMatchSet: change({ Name: required }, { SqlInjectionMatchSet: sqlInjectionMatchSet }),
    GetSqlInjectionMatchSet: operation({ ...sqlInjectionMatchSetId }, { SqlInjectionMatchSet: sqlInjectionMatchSet }),
    ListSqlInjectionMatchSets: list(),
    UpdateSqlInjectionMatchSet: change(
      { ...sqlInjectionMatchSetId, ...updates({ SqlInjectionMatchTuple: required(sqlInjectionMatchTuple) }) },
      {},
    ),
    DeleteSqlInjectionMatchSet: change(sqlInjectionMatchSetId, {}),
    CreateXssMatchSet: change({ Name: required }, { XssMatchSet: xssMatchSet }),
    GetXssMatchSet: operation({ ...xssMatchSetId }, { XssMatchSet: xssMatchSet }),
    ListXssMatchSets: list(),
    UpdateXssMatchSet: change({ ...xssMatchSetId, ...updates({ XssMatchTuple: required(xssMatchTuple) }) }, {}),
    DeleteXssMatchSet: change(xssMatchSetId, {}),

    // Rules
    CreateRule: change({ Name: required, MetricName: required, ...tags }, { Rule: rule }),
    GetRule: operation({ ...ruleId }, { Rule: rule }),
    ListRules: operation({ ...page }, { NextMarker: string, Rules: ruleSummaries }),
    UpdateRule: change({ ...ruleId, Updates: required(ruleUpdates) }, {}),
    DeleteRule: change(ruleId, {}),
    CreateRateBasedRule: change(
      { Name: required, MetricName: required, RateKey: required, RateLimit: required(long), ...tags },
      { Rule: rateBasedRule },
    ),
    GetRateBasedRule: operation({ ...ruleId }, { Rule: rateBasedRule }),
    GetRateBasedRuleManagedKeys: operation({ ...ruleId, NextMarker: string }, { ManagedKeys: [string], NextMarker: string }),
    ListRateBasedRules: operation({ ...page }, { NextMarker: string, Rules: ruleSummaries }),
    UpdateRateBasedRule: change({ ...ruleId, Updates: required(ruleUpdates), RateLimit: required(long) }, {}),
    DeleteRateBasedRule: change(ruleId, {}),

    // Rule groups
    CreateRuleGroup: change({ Name: required, MetricName: required, ...tags }, { RuleGroup: ruleGroup }),
    GetRuleGroup: operation({ ...ruleGroupId }, { RuleGroup: ruleGroup }),
    ListRuleGroups: list(),
    ListActivatedRulesInRuleGroup: operation({ RuleGroupId: string, ...page }, { NextMarker: string, ActivatedRules: activatedRules }),
    ListSubscribedRuleGroups: list(),
    UpdateRuleGroup: change({ ...ruleGroupId, ...updates({ ActivatedRule: required(activatedRule) }) }, {}),
    DeleteRuleGroup: change(ruleGroupId, {}),

    // Web access control lists
    CreateWebACL: change({ Name: required, MetricName: required, DefaultAction: required(action), ...tags }, { WebACL: webAcl }),
    GetWebACL: operation({ ...webAclId }, { WebACL: webAcl }),
    ListWebACLs: list(),
    UpdateWebACL: change(
      { ...webAclId, Updates: [{ Action: required, ActivatedRule: required(activatedRule) }], DefaultAction: action },
      {},
    ),
    DeleteWebACL: change(webAclId, {}),
    CreateWebACLMigrationStack: operation(
      { ...webAclId, LodixBucketName: required, IgnoreUnsupportedType: required(boolean) },
      { LodixObjectUrl: required },
    ),
    GetSampledRequests: operation(
      { WebAclId: required, ...ruleId, TimeWindow: required(timeWindow), MaxItems: required(long) },
      {
        SampledRequests: [
          {
            Request: required({
              ClientIP: string,
              Country: string,
              URI: string,
              Method: string,
              HTTPVersion: string,
              Headers: [{ Name: string, Value: string }],
            }),
            Weight: required(long),
            Timestamp: timestamp,
            Action: string,
            RuleWithinRuleGroup: string,
          },
        ],
        PopulationSize: long,
        TimeWindow: timeWindow,
      },
    ),

    // Logging
    PutLoggingConfiguration: operation({ LoggingConfiguration: required(logging) }, { LoggingConfiguration: logging }),
    GetLoggingConfiguration: operation({ ...resource }, { LoggingConfiguration: logging }),
    ListLoggingConfigurations: operation({ ...page }, { LoggingConfigurations: [logging], NextMarker: string }),
    DeleteLoggingConfiguration: operation({ ...resource }, {}),

    // Permission policies
    PutPermissionPolicy: operation({ ...resource, Policy: required }, {}),
    GetPermissionPolicy: operation({ ...resource }, { Policy: string }),
    DeletePermissionPolicy: operation({ ...resource }, {}),

    // Tags
    TagResource: operation({ ...taggedResource, Tags: required(tagList) }, {}),
    UntagResource: operation({ ...taggedResource, TagKeys: required([string]) }, {}),
    ListTagsForResource: operation(
      { ...page, ...taggedResource },
      { NextMarker: string, TagInfoForResource: { ResourceTYX: string, TagList: tagList } },
    ),
  },
);
