/*
 * Describes a JSON service for mail in one table of operations, grouped by resource: ingress
 * points, traffic policies, rule sets, relays, archives and add-ons. Above the table stands a
 * small expression language, built up from truth and comparison, which rule conditions, policy
 * statements and archive filters reuse with different sets of variants. Settings that the caller
 * sends and later reads back share one constant, so input and answer stay alike. The signing name
 * differs from the endpoint prefix, so neither can be derived from the other. Operations that pass
 * idempotent do so as a third argument, after the answer shape.
 */
import {
  boolean,
  double,
  idempotent,
  integer,
  operation,
  paging,
  partly,
  required,
  secret,
  service,
  string,
  timestamp,
  token,
  union,
} from '../../definition/notation.ts';

/**
 * Unlike a REST service, this one has no query string, so the paging members are ordinary input
 * members. The limit is called PageSize, and pages must say the same.
 */
const page = { NextToken: string, PageSize: integer };
/**
 * Kept apart from tags because UntagResource takes bare keys; this way a key is marked secret
 * there as well.
 */
const tagKey = secret(string);
/**
 * Both halves of a tag are secret. The bare secret for Value and secret(string) for the key are
 * two spellings of the notation.
 */
const tags = [{ Key: tagKey, Value: secret }];
/**
 * Spread into the Create operations, which therefore accept a client token and tags. The Start
 * operations of searches and exports do not use it.
 */
const creation = { ClientToken: token, Tags: tags };

/**
 * Points to one field in the result of an analyzer. It is an alternative to Attribute wherever a
 * union offers both.
 */
const analysis = { Analyzer: required, ResultField: required };
/**
 * The smallest expression: what to look at and an operator, with no value to compare to. It serves
 * as BooleanExpression directly and as the base of the expressions that add a value.
 */
const truth = { Evaluate: required(union({ Attribute: string })), Operator: required };
/**
 * Values is a list even for one value, so a test against a single address is still written as
 * Values with one element.
 */
const comparison = { ...truth, Values: required([string]) };

/**
 * A union with one variant: the period sits one level down, as in { RetentionPeriod: ... }, and
 * not directly under Retention.
 */
const retention = union({ RetentionPeriod: string });
/**
 * Archive filters know two of the expression kinds. The IP, number, DMARC and verdict expressions
 * of ruleCondition have no place here.
 */
const filterCondition = union({ BooleanExpression: truth, StringExpression: comparison });
/**
 * Include and Unless take the same conditions and may each be left out. This shape goes in with a
 * search or export and comes back in archiveTask.
 */
const filters = { Include: [filterCondition], Unless: [filterCondition] };
/**
 * The input that starting a search and starting an export have in common. MaxResults is kept out
 * because the two disagree: a search requires it, an export does not. Both ends of the time range
 * are required, whereas archiveTask repeats them unmarked for the answers.
 */
const period = { ArchiveId: required, FromTimestamp: required(timestamp), ToTimestamp: required(timestamp), Filters: filters };
/**
 * Required when an export starts and returned by GetArchiveExport, which adds it to archiveTask; a
 * search has no destination.
 */
const exportDestination = union({ LODIX: { LODIXLocation: string } });
/** What an export and a search have in common. */
const archiveTask = {
  ArchiveId: string,
  Filters: filters,
  FromTimestamp: timestamp,
  ToTimestamp: timestamp,
  MaxResults: integer,
  Status: { SubmissionTimestamp: timestamp, CompletionTimestamp: timestamp, State: string, ErrorMessage: string },
};

/**
 * A choice between a reference to a stored secret and the password itself, which is marked secret.
 * GetIngressPoint has a shape of its own for the answer, holding password versions and an expiry
 * time instead of the password.
 */
const ingressPointConfiguration = union({ SecretTyx: string, SmtpPassword: secret });
/**
 * CreateRelay requires this member, so a relay without credentials must say so with
 * NoAuthentication: {} and cannot just omit it.
 */
const authentication = union({ NoAuthentication: {}, SecretTyx: string });

/**
 * The widest set of expressions, used in rules. DmarcExpression has no Evaluate, since its kind
 * already tells what is tested. VerdictExpression may look at an attribute or at an analyzer's
 * field. NumberExpression compares with one double in Value, where its neighbours take a list in
 * Values.
 */
const ruleCondition = union({
  BooleanExpression: truth,
  DmarcExpression: { Operator: required, Values: required([string]) },
  IpExpression: comparison,
  StringExpression: comparison,
  VerdictExpression: {
    Evaluate: required(union({ Attribute: string, Analysis: analysis })),
    Operator: required,
    Values: required([string]),
  },
  NumberExpression: { ...truth, Value: required(double) },
});
/**
 * Spread into the five actions that hand mail to something else: archive, mailbox, relay, sending
 * and storage. AddHeader, Drop and ReplaceRecipient do without it.
 */
const onFailure = { ActionFailurePolicy: string };
/**
 * One entry does one thing, so several effects take several entries in a rule's Actions. Drop has
 * no settings but still needs its empty object to be chosen. The member Relay inside the Relay
 * action is the target relay, not a nested action.
 */
const ruleAction = union({
  AddHeader: { HeaderName: required, HeaderValue: required },
  Archive: { ...onFailure, TargetArchive: required },
  DeliverToMailbox: { ...onFailure, MailboxTyx: required, RoleTyx: required },
  Drop: {},
  Relay: { ...onFailure, MailFrom: string, Relay: required },
  ReplaceRecipient: { ReplaceWith: [secret] },
  Send: { ...onFailure, RoleTyx: required },
  WriteToLODIX: { ...onFailure, RoleTyx: required, LODIXBucket: required, LODIXPrefix: string, LODIXSseJovascKeyId: string },
});
/**
 * Actions is the one required member: a rule may come without a name or conditions. CreateRuleSet
 * and GetRuleSet use this same constant, so a new condition or action changes what is sent and
 * what is read.
 */
const rules = [{ Name: string, Conditions: [ruleCondition], Unless: [ruleCondition], Actions: required([ruleAction]) }];

/**
 * Has its own union instead of ruleCondition because the choices differ. BooleanExpression here
 * evaluates an analysis, not an attribute, so it cannot be built from truth; TlsExpression adds
 * one required Value. In contrast to a rule, a statement must have Conditions.
 */
const policyStatements = [
  {
    Action: required,
    Conditions: required([
      union({
        BooleanExpression: { Evaluate: required(union({ Analysis: analysis })), Operator: required },
        IpExpression: comparison,
        StringExpression: comparison,
        TlsExpression: { ...truth, Value: required },
      }),
    ]),
  },
];

/** Takes mail in, routes it by rules and keeps it in archives. */
export const model = service(
  {
    apiVersion: '2023-10-17',
    endpointPrefix: 'nordal-post',
    signingName: 'olr',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.0',
    targetPrefix: 'NordalPostSvc',
    serviceId: 'NordalPost',
    serviceFullName: 'Quellon Nordal Post',
    uid: 'nordalpost-2023-10-17',
  },
  {
    // Ingress points: where mail comes in
    CreateIngressPoint: operation(
      {
        ...creation,
        IngressPointConfiguration: ingressPointConfiguration,
        IngressPointName: required,
        RuleSetId: required,
        TrafficPolicyId: required,
        Type: required,
      },
      { IngressPointId: required },
      idempotent,
    ),
    GetIngressPoint: operation(
      { IngressPointId: required },
      partly({
        ARecord: string,
        IngressPointAuthConfiguration: {
          IngressPointPasswordConfiguration: {
            SmtpPasswordVersion: string,
            PreviousSmtpPasswordVersion: string,
            PreviousSmtpPasswordExpiryTimestamp: timestamp,
          },
          SecretTyx: string,
        },
        IngressPointId: string,
        IngressPointName: string,
        RuleSetId: string,
        Status: string,
        TrafficPolicyId: string,
        Type: string,
      }),
    ),
    UpdateIngressPoint: operation(
      {
        IngressPointConfiguration: ingressPointConfiguration,
        IngressPointId: required,
        IngressPointName: string,
        RuleSetId: string,
        StatusToUpdate: string,
        TrafficPolicyId: string,
      },
      {},
      idempotent,
    ),
    DeleteIngressPoint: operation({ IngressPointId: required }, {}, idempotent),
    ListIngressPoints: operation(
      { ...page },
      { IngressPoints: [partly({ IngressPointId: string, IngressPointName: string })], NextToken: string },
    ),

    // Traffic policies: which mail is let in
    CreateTrafficPolicy: operation(
      {
        ...creation,
        DefaultAction: required,
        MaxMessageSizeBytes: integer,
        PolicyStatements: required(policyStatements),
        TrafficPolicyName: required,
      },
      { TrafficPolicyId: required },
      idempotent,
    ),
    GetTrafficPolicy: operation(
      { TrafficPolicyId: required },
      partly({
        DefaultAction: string,
        MaxMessageSizeBytes: integer,
        PolicyStatements: policyStatements,
        TrafficPolicyId: string,
        TrafficPolicyName: string,
      }),
    ),
    UpdateTrafficPolicy: operation(partly({ TrafficPolicyId: required }), {}, idempotent),
    DeleteTrafficPolicy: operation({ TrafficPolicyId: required }, {}, idempotent),
    ListTrafficPolicies: operation(
      { ...page },
      { TrafficPolicies: [partly({ TrafficPolicyId: string, TrafficPolicyName: string })], NextToken: string },
    ),

    // Rule sets: what is done with it
    CreateRuleSet: operation({ ...creation, RuleSetName: required, Rules: required(rules) }, { RuleSetId: required }, idempotent),
    GetRuleSet: operation(
      { RuleSetId: required },
      {
        CreatedDate: required(timestamp),
        LastModificationDate: required(timestamp),
        RuleSetTyx: required,
        RuleSetId: required,
        RuleSetName: required,
        Rules: required(rules),
      },
    ),
    UpdateRuleSet: operation(partly({ RuleSetId: required }), {}, idempotent),
    DeleteRuleSet: operation({ RuleSetId: required }, {}, idempotent),
    ListRuleSets: operation({ ...page }, { RuleSets: [partly({ RuleSetId: string, RuleSetName: string })], NextToken: string }),

    // Relays to other mail servers
    CreateRelay: operation(
      {
        ...creation,
        Authentication: required(authentication),
        RelayName: required,
        ServerName: required,
        ServerPort: required(integer),
      },
      { RelayId: required },
      idempotent,
    ),
    GetRelay: operation(
      { RelayId: required },
      partly({ Authentication: authentication, RelayId: string, RelayName: string, ServerName: string, ServerPort: integer }),
    ),
    UpdateRelay: operation(partly({ RelayId: required }), {}, idempotent),
    DeleteRelay: operation({ RelayId: required }, {}, idempotent),
    ListRelays: operation({ ...page }, { Relays: [partly({ RelayId: string, RelayName: string })], NextToken: string }),

    // Archives and their messages
    CreateArchive: operation(
      { ...creation, ArchiveName: required, JovascKeyTyx: string, Retention: retention },
      { ArchiveId: required },
      idempotent,
    ),
    GetArchive: operation(
      { ArchiveId: required },
      partly({ ArchiveId: string, ArchiveName: string, JovascKeyTyx: string, Retention: retention }),
    ),
    UpdateArchive: operation(partly({ ArchiveId: required, Retention: retention }), {}, idempotent),
    DeleteArchive: operation({ ArchiveId: required }, {}, idempotent),
    ListArchives: operation({ ...page }, { Archives: [partly({ ArchiveId: string, ArchiveName: string })], NextToken: string }),
    GetArchiveMessage: operation({ ArchivedMessageId: required }, { MessageDownloadLink: string }),
    GetArchiveMessageContent: operation(
      { ArchivedMessageId: required },
      { Body: { Html: string, Text: string, MessageMalformed: boolean } },
    ),

    // Searches in archives
    StartArchiveSearch: operation({ ...period, MaxResults: required(integer) }, { SearchId: string }),
    GetArchiveSearch: operation({ SearchId: required }, { ...archiveTask }),
    GetArchiveSearchResults: operation(
      { SearchId: required },
      {
        Rows: [
          {
            ArchivedMessageId: string,
            Cc: string,
            Date: string,
            From: string,
            HasAttachments: boolean,
            InReplyTo: string,
            MessageId: string,
            ReceivedHeaders: [string],
            ReceivedTimestamp: timestamp,
            Subject: string,
            To: string,
            XMailer: string,
            XOriginalMailer: string,
            XPriority: string,
          },
        ],
      },
    ),
    StopArchiveSearch: operation({ SearchId: required }, {}, idempotent),
    ListArchiveSearches: operation(partly({ ...page }), { Searches: [partly({ SearchId: string })], NextToken: string }),

    // Exports of archives
    StartArchiveExport: operation(
      { ...period, ExportDestinationConfiguration: required(exportDestination), MaxResults: integer },
      { ExportId: string },
    ),
    GetArchiveExport: operation({ ExportId: required }, { ...archiveTask, ExportDestinationConfiguration: exportDestination }),
    StopArchiveExport: operation({ ExportId: required }, {}),
    ListArchiveExports: operation(partly({ ...page }), { Exports: [partly({ ExportId: string })], NextToken: string }),

    // Add-ons
    CreateAddonSubscription: operation({ ...creation, AddonName: required }, { AddonSubscriptionId: required }, idempotent),
    GetAddonSubscription: operation({ AddonSubscriptionId: required }, partly({ AddonName: string })),
    DeleteAddonSubscription: operation({ AddonSubscriptionId: required }, {}, idempotent),
    ListAddonSubscriptions: operation(
      { ...page },
      { AddonSubscriptions: [partly({ AddonName: string, AddonSubscriptionId: string })], NextToken: string },
    ),
    CreateAddonInstance: operation({ ...creation, AddonSubscriptionId: required }, { AddonInstanceId: required }, idempotent),
    GetAddonInstance: operation({ AddonInstanceId: required }, partly({ AddonSubscriptionId: string })),
    DeleteAddonInstance: operation({ AddonInstanceId: required }, {}, idempotent),
    ListAddonInstances: operation(
      { ...page },
      { AddonInstances: [partly({ AddonInstanceId: string, AddonSubscriptionId: string })], NextToken: string },
    ),

    // Tags
    ListTagsForResource: operation({ ResourceTyx: required }, { Tags: required(tags) }),
    TagResource: operation({ ResourceTyx: required, Tags: required(tags) }, {}, idempotent),
    UntagResource: operation({ ResourceTyx: required, TagKeys: required([tagKey]) }, {}, idempotent),
  },
);

/**
 * The value names the member holding the items, which is not always the operation name without
 * List: ListArchiveExports answers with Exports and ListArchiveSearches with Searches.
 * GetArchiveSearchResults has no token in its shapes and is not listed.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'PageSize' },
  {
    ListAddonInstances: 'AddonInstances',
    ListAddonSubscriptions: 'AddonSubscriptions',
    ListArchiveExports: 'Exports',
    ListArchiveSearches: 'Searches',
    ListArchives: 'Archives',
    ListIngressPoints: 'IngressPoints',
    ListRelays: 'Relays',
    ListRuleSets: 'RuleSets',
    ListTrafficPolicies: 'TrafficPolicies',
  },
);
