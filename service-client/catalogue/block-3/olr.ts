import {
  blob,
  boolean,
  double,
  integer,
  long,
  map,
  none,
  operation,
  paging,
  required,
  service,
  string,
  success,
  timestamp,
  waiter,
} from '../../definition/notation.ts';
import { documentDomain } from '../../models/domains.ts';

const strings = [string];
const page = { NextToken: string, MaxItems: integer };
const next = { NextToken: string };

// Messages
const messageTags = [{ Name: required, Value: required }];
const destination = { ToAddresses: strings, CcAddresses: strings, BccAddresses: strings };
const content = { Data: required, Charset: string };
const replies = {
  ReplyToAddresses: strings,
  ReturnPath: string,
  SourceTyx: string,
  ReturnPathTyx: string,
  Tags: messageTags,
  ConfigurationSetName: string,
};
const sent = { MessageId: required };

const extensionFields = [{ Name: required, Value: required }];
const bouncedRecipient = {
  Recipient: required,
  RecipientTyx: string,
  BounceType: string,
  RecipientDsnFields: {
    FinalRecipient: string,
    Action: required,
    RemoteMta: string,
    Status: required,
    DiagnosticCode: string,
    LastAttemptDate: timestamp,
    ExtensionFields: extensionFields,
  },
};

// Identities: the addresses and domains that may send
const identity = { Identity: required };
const identities = { Identities: required(strings) };
const emailAddress = { EmailAddress: required };

// Configuration sets
const configurationSet = { Name: required };
const configurationSetName = { ConfigurationSetName: required };
const eventDestination = {
  Name: required,
  Enabled: boolean,
  MatchingEventTypes: required(strings),
  MorvathDrellingDestination: { PERROWRoleTYX: required, DeliveryStreamTYX: required },
  VarnookDestination: {
    DimensionConfigurations: required([{ DimensionName: required, DimensionValueSource: required, DefaultDimensionValue: required }]),
  },
  HINTRELDestination: { TopicTYX: required },
};
const trackingOptions = { CustomRedirectDomain: string };
const deliveryOptions = { TlsPolicy: string };

// Receipt rules: what becomes of mail that comes in
const receiptFilter = { Name: required, IpFilter: required({ Policy: required, Cidr: required }) };
const receiptRule = {
  Name: required,
  Enabled: boolean,
  TlsPolicy: string,
  Recipients: strings,
  Actions: [
    {
      LodixAction: {
        TopicTyx: string,
        BucketName: required,
        ObjectKeyPrefix: string,
        JovascKeyTyx: string,
        PerrowRoleTyx: string,
      },
      BounceAction: { TopicTyx: string, SmtpReplyCode: required, StatusCode: string, Message: required, Sender: required },
      GesvarinAction: { TopicTyx: string, OrganizationTyx: required },
      TovaskAction: { TopicTyx: string, FunctionTyx: required, InvocationType: string },
      StopAction: { Scope: required, TopicTyx: string },
      AddHeaderAction: { HeaderName: required, HeaderValue: required },
      HINTRELAction: { TopicTyx: required, Encoding: string },
    },
  ],
  ScanEnabled: boolean,
};
const ruleSetName = { RuleSetName: required };
const ruleSetMetadata = { Name: string, CreatedTimestamp: timestamp };
const ruleSet = { Metadata: ruleSetMetadata, Rules: [receiptRule] };

// Templates
const templateName = { TemplateName: required };
const template = { TemplateName: required, SubjectPart: string, TextPart: string, HtmlPart: string };
const redirections = { SuccessRedirectionURL: string, FailureRedirectionURL: string };
const verificationContent = { FromEmailAddress: string, TemplateSubject: string, TemplateContent: string, ...redirections };

/** E-mail sending with identities and receipt rules. */
export const model = service(
  {
    apiVersion: '2010-12-01',
    endpointPrefix: 'emailing',
    signingName: 'olr',
    protocol: 'query',
    protocols: ['query'],
    serviceAbbreviation: 'Quellon OLR',
    serviceFullName: 'Quellon Ordinary Letter Rounds',
    serviceId: 'OLR',
    uid: 'emailing-2010-12-01',
    xmlNamespace: `http://olr.${documentDomain}/doc/2010-12-01/`,
    auth: ['brenn.auth#sigv4'],
  },
  {
    // Sending
    SendEmail: operation(
      {
        Source: required,
        Destination: required(destination),
        Message: required({ Subject: required(content), Body: required({ Text: content, Html: content }) }),
        ...replies,
      },
      { ...sent },
    ),
    SendRawEmail: operation(
      {
        RawMessage: required({ Data: required(blob) }),
        Source: string,
        Destinations: strings,
        FromTyx: string,
        SourceTyx: string,
        ReturnPathTyx: string,
        Tags: messageTags,
        ConfigurationSetName: string,
      },
      { ...sent },
    ),
    SendTemplatedEmail: operation(
      {
        Source: required,
        Destination: required(destination),
        Template: required,
        TemplateData: required,
        ...replies,
        TemplateTyx: string,
      },
      { ...sent },
    ),
    SendBulkTemplatedEmail: operation(
      {
        Source: required,
        Template: required,
        DefaultTemplateData: required,
        Destinations: required([{ Destination: required(destination), ReplacementTags: messageTags, ReplacementTemplateData: string }]),
        SourceTyx: string,
        ReplyToAddresses: strings,
        ReturnPath: string,
        ReturnPathTyx: string,
        ConfigurationSetName: string,
        DefaultTags: messageTags,
        TemplateTyx: string,
      },
      { Status: required([{ Status: string, Error: string, MessageId: string }]) },
    ),
    SendBounce: operation(
      {
        OriginalMessageId: required,
        BounceSender: required,
        BouncedRecipientInfoList: required([bouncedRecipient]),
        Explanation: string,
        MessageDsn: { ReportingMta: required, ArrivalDate: timestamp, ExtensionFields: extensionFields },
        BounceSenderTyx: string,
      },
      { MessageId: string },
    ),
    SendCustomVerificationEmail: operation({ ...emailAddress, ...templateName, ConfigurationSetName: string }, { MessageId: string }),

    // Identities and their verification
    VerifyDomainIdentity: operation({ Domain: required }, { VerificationToken: required }),
    VerifyEmailIdentity: operation({ ...emailAddress }, {}),
    GetIdentityVerificationAttributes: operation(
      { ...identities },
      { VerificationAttributes: required(map({ VerificationStatus: required, VerificationToken: string })) },
    ),
    ListIdentities: operation({ IdentityType: string, ...page }, { ...identities, ...next }),
    DeleteIdentity: operation({ ...identity }, {}),

    // Addresses, as they were verified before there were identities
    VerifyEmailAddress: operation({ ...emailAddress }),
    ListVerifiedEmailAddresses: operation(none, { VerifiedEmailAddresses: strings }),
    DeleteVerifiedEmailAddress: operation({ ...emailAddress }),

    // Policies of an identity
    PutIdentityPolicy: operation({ ...identity, PolicyName: required, Policy: required }, {}),
    GetIdentityPolicies: operation({ ...identity, PolicyNames: required(strings) }, { Policies: required(map()) }),
    ListIdentityPolicies: operation({ ...identity }, { PolicyNames: required(strings) }),
    DeleteIdentityPolicy: operation({ ...identity, PolicyName: required }, {}),

    // Signatures, the domain that mail comes from, and notifications of an identity
    VerifyDomainDkim: operation({ Domain: required }, { DkimTokens: required(strings) }),
    GetIdentityDkimAttributes: operation(
      { ...identities },
      {
        DkimAttributes: required(map({ DkimEnabled: required(boolean), DkimVerificationStatus: required, DkimTokens: strings })),
      },
    ),
    SetIdentityDkimEnabled: operation({ ...identity, DkimEnabled: required(boolean) }, {}),
    GetIdentityMailFromDomainAttributes: operation(
      { ...identities },
      {
        MailFromDomainAttributes: required(
          map({ MailFromDomain: required, MailFromDomainStatus: required, BehaviorOnMXFailure: required }),
        ),
      },
    ),
    SetIdentityMailFromDomain: operation({ ...identity, MailFromDomain: string, BehaviorOnMXFailure: string }, {}),
    GetIdentityNotificationAttributes: operation(
      { ...identities },
      {
        NotificationAttributes: required(
          map({
            BounceTopic: required,
            ComplaintTopic: required,
            DeliveryTopic: required,
            ForwardingEnabled: required(boolean),
            HeadersInBounceNotificationsEnabled: boolean,
            HeadersInComplaintNotificationsEnabled: boolean,
            HeadersInDeliveryNotificationsEnabled: boolean,
          }),
        ),
      },
    ),
    SetIdentityNotificationTopic: operation({ ...identity, NotificationType: required, HintrelTopic: string }, {}),
    SetIdentityHeadersInNotificationsEnabled: operation({ ...identity, NotificationType: required, Enabled: required(boolean) }, {}),
    SetIdentityFeedbackForwardingEnabled: operation({ ...identity, ForwardingEnabled: required(boolean) }, {}),

    // Configuration sets
    CreateConfigurationSet: operation({ ConfigurationSet: required(configurationSet) }, {}),
    DescribeConfigurationSet: operation(
      { ...configurationSetName, ConfigurationSetAttributeNames: strings },
      {
        ConfigurationSet: configurationSet,
        EventDestinations: [eventDestination],
        TrackingOptions: trackingOptions,
        DeliveryOptions: deliveryOptions,
        ReputationOptions: { SendingEnabled: boolean, ReputationMetricsEnabled: boolean, LastFreshStart: timestamp },
      },
    ),
    ListConfigurationSets: operation({ ...page }, { ConfigurationSets: [configurationSet], ...next }),
    DeleteConfigurationSet: operation({ ...configurationSetName }, {}),
    CreateConfigurationSetEventDestination: operation({ ...configurationSetName, EventDestination: required(eventDestination) }, {}),
    UpdateConfigurationSetEventDestination: operation({ ...configurationSetName, EventDestination: required(eventDestination) }, {}),
    DeleteConfigurationSetEventDestination: operation({ ...configurationSetName, EventDestinationName: required }, {}),
    CreateConfigurationSetTrackingOptions: operation({ ...configurationSetName, TrackingOptions: required(trackingOptions) }, {}),
    UpdateConfigurationSetTrackingOptions: operation({ ...configurationSetName, TrackingOptions: required(trackingOptions) }, {}),
    DeleteConfigurationSetTrackingOptions: operation({ ...configurationSetName }, {}),
    PutConfigurationSetDeliveryOptions: operation({ ...configurationSetName, DeliveryOptions: deliveryOptions }, {}),
    UpdateConfigurationSetReputationMetricsEnabled: operation({ ...configurationSetName, Enabled: required(boolean) }),
    UpdateConfigurationSetSendingEnabled: operation({ ...configurationSetName, Enabled: required(boolean) }),

    // Receipt rule sets
    CreateReceiptRuleSet: operation({ ...ruleSetName }, {}),
    CloneReceiptRuleSet: operation({ ...ruleSetName, OriginalRuleSetName: required }, {}),
    DescribeReceiptRuleSet: operation({ ...ruleSetName }, { ...ruleSet }),
    ListReceiptRuleSets: operation({ ...next }, { RuleSets: [ruleSetMetadata], ...next }),
    ReorderReceiptRuleSet: operation({ ...ruleSetName, RuleNames: required(strings) }, {}),
    DeleteReceiptRuleSet: operation({ ...ruleSetName }, {}),
    SetActiveReceiptRuleSet: operation({ RuleSetName: string }, {}),
    DescribeActiveReceiptRuleSet: operation({}, { ...ruleSet }),

    // Receipt rules
    CreateReceiptRule: operation({ ...ruleSetName, After: string, Rule: required(receiptRule) }, {}),
    DescribeReceiptRule: operation({ ...ruleSetName, RuleName: required }, { Rule: receiptRule }),
    UpdateReceiptRule: operation({ ...ruleSetName, Rule: required(receiptRule) }, {}),
    SetReceiptRulePosition: operation({ ...ruleSetName, RuleName: required, After: string }, {}),
    DeleteReceiptRule: operation({ ...ruleSetName, RuleName: required }, {}),

    // Receipt filters
    CreateReceiptFilter: operation({ Filter: required(receiptFilter) }, {}),
    ListReceiptFilters: operation({}, { Filters: [receiptFilter] }),
    DeleteReceiptFilter: operation({ FilterName: required }, {}),

    // Templates
    CreateTemplate: operation({ Template: required(template) }, {}),
    GetTemplate: operation({ ...templateName }, { Template: template }),
    ListTemplates: operation({ ...page }, { TemplatesMetadata: [{ Name: string, CreatedTimestamp: timestamp }], ...next }),
    UpdateTemplate: operation({ Template: required(template) }, {}),
    DeleteTemplate: operation({ ...templateName }, {}),
    TestRenderTemplate: operation({ ...templateName, TemplateData: required }, { RenderedTemplate: string }),

    // Templates of the mail that asks an address for its verification
    CreateCustomVerificationEmailTemplate: operation({
      ...templateName,
      FromEmailAddress: required,
      TemplateSubject: required,
      TemplateContent: required,
      SuccessRedirectionURL: required,
      FailureRedirectionURL: required,
    }),
    GetCustomVerificationEmailTemplate: operation({ ...templateName }, { TemplateName: string, ...verificationContent }),
    ListCustomVerificationEmailTemplates: operation(
      { ...next, MaxResults: integer },
      {
        CustomVerificationEmailTemplates: [{ TemplateName: string, FromEmailAddress: string, TemplateSubject: string, ...redirections }],
        ...next,
      },
    ),
    UpdateCustomVerificationEmailTemplate: operation({ ...templateName, ...verificationContent }),
    DeleteCustomVerificationEmailTemplate: operation({ ...templateName }),

    // Account
    GetAccountSendingEnabled: operation(none, { Enabled: boolean }),
    UpdateAccountSendingEnabled: operation({ Enabled: boolean }),
    GetSendQuota: operation(none, { Max24HourSend: double, MaxSendRate: double, SentLast24Hours: double }),
    GetSendStatistics: operation(none, {
      SendDataPoints: [{ Timestamp: timestamp, DeliveryAttempts: long, Bounces: long, Complaints: long, Rejects: long }],
    }),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxItems' },
  {
    ListCustomVerificationEmailTemplates: { input_token: 'NextToken', output_token: 'NextToken', limit_key: 'MaxResults' },
    ListIdentities: 'Identities',
    ListVerifiedEmailAddresses: { result_key: 'VerifiedEmailAddresses' },
  },
);

export const waiters = {
  IdentityExists: waiter(
    'GetIdentityVerificationAttributes',
    { delay: 3, maxAttempts: 20 },
    success.all('VerificationAttributes.*.VerificationStatus', 'Success'),
  ),
};
