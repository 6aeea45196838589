import {
  blob,
  boolean,
  del,
  deprecated,
  double,
  get,
  idempotent,
  integer,
  label,
  long,
  type Members,
  map,
  paging,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

const page = { NextToken: query, PageSize: query(integer) };
const tags = [{ Key: required, Value: required }];
const times = { CreatedTimestamp: timestamp, LastUpdatedTimestamp: timestamp };

// Messages
const text = { Data: required, Charset: string };
const messageHeaders = [{ Name: required, Value: required }];
const template = { TemplateName: string, TemplateTyx: string, TemplateData: string, Headers: messageHeaders };
const content = {
  Simple: { Subject: required(text), Body: required({ Text: text, Html: text }), Headers: messageHeaders },
  Raw: { Data: required(blob) },
  Template: template,
};
const addresses = [string];
const destination = { ToAddresses: addresses, CcAddresses: addresses, BccAddresses: addresses };
const emailTags = [{ Name: required, Value: required }];
const templateContent = { Subject: string, Text: string, Html: string };
const customVerificationTemplate = {
  TemplateName: required,
  FromEmailAddress: required,
  TemplateSubject: required,
  TemplateContent: required,
  SuccessRedirectionURL: required,
  FailureRedirectionURL: required,
};

// Identities
const identityPath = '/v2/email/identities/{EmailIdentity}';
const dkimTokens = [string];
const dkimAttributes = {
  SigningEnabled: boolean,
  Status: string,
  Tokens: dkimTokens,
  SigningAttributesOrigin: string,
  NextSigningKeyLength: string,
  CurrentSigningKeyLength: string,
  LastKeyGenerationTimestamp: timestamp,
};
const dkimSigningAttributes = { DomainSigningSelector: string, DomainSigningPrivateKey: secret, NextSigningKeyLength: string };
const policyPath = `${identityPath}/policies/{PolicyName}`;
const policies = map();

// Configuration sets
const configurationSetPath = '/v2/email/configuration-sets/{ConfigurationSetName}';
const suppressedReasons = [string];
const vdmOptions = { DashboardOptions: { EngagementMetrics: string }, GuardianOptions: { OptimizedSharedDelivery: string } };
const configurationSet = {
  ConfigurationSetName: string,
  TrackingOptions: { CustomRedirectDomain: required },
  DeliveryOptions: { TlsPolicy: string, SendingPoolName: string },
  ReputationOptions: { ReputationMetricsEnabled: boolean, LastFreshStart: timestamp },
  SendingOptions: { SendingEnabled: boolean },
  Tags: tags,
  SuppressionOptions: { SuppressedReasons: suppressedReasons },
  VdmOptions: vdmOptions,
};
const putOptions = <const Options extends Members>(path: string, options: Options) =>
  put(`${configurationSetPath}/${path}`, { ConfigurationSetName: label, ...options }, {});

const matchingEventTypes = [string];
const eventDestination = {
  Enabled: boolean,
  MatchingEventTypes: matchingEventTypes,
  MorvathVovovuzoDestination: { PerrowRoleTyx: required, DeliveryStreamTyx: required },
  VeskarroDestination: {
    DimensionConfigurations: required([{ DimensionName: required, DimensionValueSource: required, DefaultDimensionValue: required }]),
  },
  HintrelDestination: { TopicTyx: required },
  MarlistoDestination: { EventBusTyx: required },
  PinpointDestination: { ApplicationTyx: string },
};

// Contacts, suppressed addresses and dedicated IP addresses
const contactPath = '/v2/email/contact-lists/{ContactListName}/contacts/{EmailAddress}';
const topics = [{ TopicName: required, DisplayName: required, Description: string, DefaultSubscriptionStatus: required }];
const topicPreferences = [{ TopicName: required, SubscriptionStatus: required }];
const contactSettings = { TopicPreferences: topicPreferences, UnsubscribeAll: boolean, AttributesData: string };
const suppressedDestination = { EmailAddress: required, Reason: required, LastUpdateTime: required(timestamp) };
const dedicatedIp = { Ip: required, WarmupStatus: required, WarmupPercentage: required(integer), PoolName: string };

// Deliverability
const subscribedDomains = [
  { Domain: string, SubscriptionStartDate: timestamp, InboxPlacementTrackingOption: { Global: boolean, TrackedIsps: [string] } },
];
const testReport = {
  ReportId: string,
  ReportName: string,
  Subject: string,
  FromEmailAddress: string,
  CreateDate: timestamp,
  DeliverabilityTestStatus: string,
};
const placement = {
  InboxPercentage: double,
  SpamPercentage: double,
  MissingPercentage: double,
  SpfPercentage: double,
  DkimPercentage: double,
};
const campaign = {
  CampaignId: string,
  ImageUrl: string,
  Subject: string,
  FromAddress: string,
  SendingIps: [string],
  FirstSeenDateTime: timestamp,
  LastSeenDateTime: timestamp,
  InboxCount: long,
  SpamCount: long,
  ReadRate: double,
  DeleteRate: double,
  ReadDeleteRate: double,
  ProjectedVolume: long,
  Esps: [string],
};
const volumeStatistics = { InboxRawCount: long, SpamRawCount: long, ProjectedInbox: long, ProjectedSpam: long };
const domainIspPlacements = [{ IspName: string, InboxRawCount: long, SpamRawCount: long, InboxPercentage: double, SpamPercentage: double }];

// What is known of sent messages, and its export
const sentAddress = secret(string);
const sentSubject = secret(string);
const sentAddresses = [sentAddress];
const insightsFilter = {
  FromEmailAddress: sentAddresses,
  Destination: sentAddresses,
  Subject: [sentSubject],
  Isp: [string],
  LastDeliveryEvent: [string],
  LastEngagementEvent: [string],
};
const period = { StartDate: required(timestamp), EndDate: required(timestamp) };
const exportDataSource = {
  MetricsDataSource: {
    Dimensions: required(map([string])),
    Namespace: required,
    Metrics: required([{ Name: string, Aggregation: string }]),
    ...period,
  },
  MessageInsightsDataSource: { ...period, Include: insightsFilter, Exclude: insightsFilter, MaxResults: integer },
};
const exportDestination = { DataFormat: required, LODIXUrl: string };

const importDataSource = { LODIXUrl: required, DataFormat: required };
const importDestination = {
  SuppressionListDestination: { SuppressionListImportAction: required },
  ContactListDestination: { ContactListName: required, ContactListImportAction: required },
};
const failureInfo = { FailedRecordsLODIXUrl: string, ErrorMessage: string };

// The account
const websiteUrl = secret(string);
const useCaseDescription = deprecated(secret(string), 'Use case description is optional and deprecated');
const additionalContactEmailAddresses = secret([secret]);
const vdmAttributes = {
  VdmEnabled: required,
  DashboardAttributes: { EngagementMetrics: string },
  GuardianAttributes: { OptimizedSharedDelivery: string },
};

/** Sending of e-mail, with its templates, contact lists and reports on delivery. */
export const model = service(
  {
    apiVersion: '2019-09-27',
    endpointPrefix: 'emailing',
    signingName: 'olr',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'TrovanPost',
    serviceFullName: 'Quellon Trovan Post',
    serviceAbbreviation: 'Quellon Trovan Post',
    uid: 'trovanpost-2019-09-27',
  },
  {
    // Identities
    CreateEmailIdentity: post(
      '/v2/email/identities',
      { EmailIdentity: required, Tags: tags, DkimSigningAttributes: dkimSigningAttributes, ConfigurationSetName: string },
      { IdentityType: string, VerifiedForSendingStatus: boolean, DkimAttributes: dkimAttributes },
    ),
    GetEmailIdentity: get(
      identityPath,
      { EmailIdentity: label },
      {
        IdentityType: string,
        FeedbackForwardingStatus: boolean,
        VerifiedForSendingStatus: boolean,
        DkimAttributes: dkimAttributes,
        MailFromAttributes: { MailFromDomain: required, MailFromDomainStatus: required, BehaviorOnMxFailure: required },
        Policies: policies,
        Tags: tags,
        ConfigurationSetName: string,
        VerificationStatus: string,
        VerificationInfo: {
          LastCheckedTimestamp: timestamp,
          LastSuccessTimestamp: timestamp,
          ErrorType: string,
          SOARecord: { PrimaryNameServer: string, AdminEmail: string, SerialNumber: long },
        },
      },
    ),
    ListEmailIdentities: get(
      '/v2/email/identities',
      { ...page },
      {
        EmailIdentities: [{ IdentityType: string, IdentityName: string, SendingEnabled: boolean, VerificationStatus: string }],
        NextToken: string,
      },
    ),
    DeleteEmailIdentity: del(identityPath, { EmailIdentity: label }, {}),
    PutEmailIdentityConfigurationSetAttributes: put(
      `${identityPath}/configuration-set`,
      { EmailIdentity: label, ConfigurationSetName: string },
      {},
    ),
    PutEmailIdentityDkimAttributes: put(`${identityPath}/dkim`, { EmailIdentity: label, SigningEnabled: boolean }, {}),
    PutEmailIdentityDkimSigningAttributes: put(
      // The one path under v1
      '/v1/email/identities/{EmailIdentity}/dkim/signing',
      { EmailIdentity: label, SigningAttributesOrigin: required, SigningAttributes: dkimSigningAttributes },
      { DkimStatus: string, DkimTokens: dkimTokens },
    ),
    PutEmailIdentityFeedbackAttributes: put(`${identityPath}/feedback`, { EmailIdentity: label, EmailForwardingEnabled: boolean }, {}),
    PutEmailIdentityMailFromAttributes: put(
      `${identityPath}/mail-from`,
      { EmailIdentity: label, MailFromDomain: string, BehaviorOnMxFailure: string },
      {},
    ),
    CreateEmailIdentityPolicy: post(policyPath, { EmailIdentity: label, PolicyName: label, Policy: required }, {}),
    GetEmailIdentityPolicies: get(`${identityPath}/policies`, { EmailIdentity: label }, { Policies: policies }),
    UpdateEmailIdentityPolicy: put(policyPath, { EmailIdentity: label, PolicyName: label, Policy: required }, {}),
    DeleteEmailIdentityPolicy: del(policyPath, { EmailIdentity: label, PolicyName: label }, {}),

    // Configuration sets
    CreateConfigurationSet: post('/v2/email/configuration-sets', { ...configurationSet, ConfigurationSetName: required }, {}),
    GetConfigurationSet: get(configurationSetPath, { ConfigurationSetName: label }, { ...configurationSet }),
    ListConfigurationSets: get('/v2/email/configuration-sets', { ...page }, { ConfigurationSets: [string], NextToken: string }),
    DeleteConfigurationSet: del(configurationSetPath, { ConfigurationSetName: label }, {}),
    PutConfigurationSetDeliveryOptions: putOptions('delivery-options', { TlsPolicy: string, SendingPoolName: string }),
    PutConfigurationSetReputationOptions: putOptions('reputation-options', { ReputationMetricsEnabled: boolean }),
    PutConfigurationSetSendingOptions: putOptions('sending', { SendingEnabled: boolean }),
    PutConfigurationSetSuppressionOptions: putOptions('suppression-options', { SuppressedReasons: suppressedReasons }),
    PutConfigurationSetTrackingOptions: putOptions('tracking-options', { CustomRedirectDomain: string }),
    PutConfigurationSetVdmOptions: putOptions('vdm-options', { VdmOptions: vdmOptions }),

    // Event destinations
    CreateConfigurationSetEventDestination: post(
      `${configurationSetPath}/event-destinations`,
      { ConfigurationSetName: label, EventDestinationName: required, EventDestination: required(eventDestination) },
      {},
    ),
    GetConfigurationSetEventDestinations: get(
      `${configurationSetPath}/event-destinations`,
      { ConfigurationSetName: label },
      { EventDestinations: [{ Name: required, ...eventDestination, MatchingEventTypes: required(matchingEventTypes) }] },
    ),
    UpdateConfigurationSetEventDestination: put(
      `${configurationSetPath}/event-destinations/{EventDestinationName}`,
      { ConfigurationSetName: label, EventDestinationName: label, EventDestination: required(eventDestination) },
      {},
    ),
    DeleteConfigurationSetEventDestination: del(
      `${configurationSetPath}/event-destinations/{EventDestinationName}`,
      { ConfigurationSetName: label, EventDestinationName: label },
      {},
    ),

    // Sending
    SendEmail: post(
      '/v2/email/outbound-emails',
      {
        FromEmailAddress: string,
        FromEmailAddressIdentityTyx: string,
        Destination: destination,
        ReplyToAddresses: addresses,
        FeedbackForwardingEmailAddress: string,
        FeedbackForwardingEmailAddressIdentityTyx: string,
        Content: required(content),
        EmailTags: emailTags,
        ConfigurationSetName: string,
        ListManagementOptions: { ContactListName: required, TopicName: string },
      },
      { MessageId: string },
    ),
    SendBulkEmail: post(
      '/v2/email/outbound-bulk-emails',
      {
        FromEmailAddress: string,
        FromEmailAddressIdentityTyx: string,
        ReplyToAddresses: addresses,
        FeedbackForwardingEmailAddress: string,
        FeedbackForwardingEmailAddressIdentityTyx: string,
        DefaultEmailTags: emailTags,
        DefaultContent: required({ Template: template }),
        BulkEmailEntries: required([
          {
            Destination: required(destination),
            ReplacementTags: emailTags,
            ReplacementEmailContent: { ReplacementTemplate: { ReplacementTemplateData: string } },
            ReplacementHeaders: messageHeaders,
          },
        ]),
        ConfigurationSetName: string,
      },
      { BulkEmailEntryResults: required([{ Status: string, Error: string, MessageId: string }]) },
    ),

    // E-mail templates
    CreateEmailTemplate: post('/v2/email/templates', { TemplateName: required, TemplateContent: required(templateContent) }, {}),
    GetEmailTemplate: get(
      '/v2/email/templates/{TemplateName}',
      { TemplateName: label },
      { TemplateName: required, TemplateContent: required(templateContent) },
    ),
    ListEmailTemplates: get(
      '/v2/email/templates',
      { ...page },
      { TemplatesMetadata: [{ TemplateName: string, CreatedTimestamp: timestamp }], NextToken: string },
    ),
    UpdateEmailTemplate: put('/v2/email/templates/{TemplateName}', { TemplateName: label, TemplateContent: required(templateContent) }, {}),
    DeleteEmailTemplate: del('/v2/email/templates/{TemplateName}', { TemplateName: label }, {}),
    TestRenderEmailTemplate: post(
      '/v2/email/templates/{TemplateName}/render',
      { TemplateName: label, TemplateData: required },
      { RenderedTemplate: required },
    ),

    // Custom verification e-mail templates
    CreateCustomVerificationEmailTemplate: post('/v2/email/custom-verification-email-templates', { ...customVerificationTemplate }, {}),
    GetCustomVerificationEmailTemplate: get(
      '/v2/email/custom-verification-email-templates/{TemplateName}',
      { TemplateName: label },
      {
        TemplateName: string,
        FromEmailAddress: string,
        TemplateSubject: string,
        TemplateContent: string,
        SuccessRedirectionURL: string,
        FailureRedirectionURL: string,
      },
    ),
    ListCustomVerificationEmailTemplates: get(
      '/v2/email/custom-verification-email-templates',
      { ...page },
      {
        CustomVerificationEmailTemplates: [
          {
            TemplateName: string,
            FromEmailAddress: string,
            TemplateSubject: string,
            SuccessRedirectionURL: string,
            FailureRedirectionURL: string,
          },
        ],
        NextToken: string,
      },
    ),
    UpdateCustomVerificationEmailTemplate: put(
      '/v2/email/custom-verification-email-templates/{TemplateName}',
      { ...customVerificationTemplate, TemplateName: label },
      {},
    ),
    DeleteCustomVerificationEmailTemplate: del('/v2/email/custom-verification-email-templates/{TemplateName}', { TemplateName: label }, {}),
    SendCustomVerificationEmail: post(
      '/v2/email/outbound-custom-verification-emails',
      { EmailAddress: required, TemplateName: required, ConfigurationSetName: string },
      { MessageId: string },
    ),

    // Contact lists and contacts
    CreateContactList: post('/v2/email/contact-lists', { ContactListName: required, Topics: topics, Description: string, Tags: tags }, {}),
    GetContactList: get(
      '/v2/email/contact-lists/{ContactListName}',
      { ContactListName: label },
      { ContactListName: string, Topics: topics, Description: string, ...times, Tags: tags },
    ),
    ListContactLists: get(
      '/v2/email/contact-lists',
      { PageSize: query(integer), NextToken: query },
      { ContactLists: [{ ContactListName: string, LastUpdatedTimestamp: timestamp }], NextToken: string },
    ),
    UpdateContactList: put(
      '/v2/email/contact-lists/{ContactListName}',
      { ContactListName: label, Topics: topics, Description: string },
      {},
    ),
    DeleteContactList: del('/v2/email/contact-lists/{ContactListName}', { ContactListName: label }, {}),
    CreateContact: post(
      '/v2/email/contact-lists/{ContactListName}/contacts',
      { ContactListName: label, EmailAddress: required, ...contactSettings },
      {},
    ),
    GetContact: get(
      contactPath,
      { ContactListName: label, EmailAddress: label },
      {
        ContactListName: string,
        EmailAddress: string,
        TopicPreferences: topicPreferences,
        TopicDefaultPreferences: topicPreferences,
        UnsubscribeAll: boolean,
        AttributesData: string,
        ...times,
      },
    ),
    ListContacts: post(
      '/v2/email/contact-lists/{ContactListName}/contacts/list',
      {
        ContactListName: label,
        Filter: { FilteredStatus: string, TopicFilter: { TopicName: string, UseDefaultIfPreferenceUnavailable: boolean } },
        PageSize: integer,
        NextToken: string,
      },
      {
        Contacts: [
          {
            EmailAddress: string,
            TopicPreferences: topicPreferences,
            TopicDefaultPreferences: topicPreferences,
            UnsubscribeAll: boolean,
            LastUpdatedTimestamp: timestamp,
          },
        ],
        NextToken: string,
      },
    ),
    UpdateContact: put(contactPath, { ContactListName: label, EmailAddress: label, ...contactSettings }, {}),
    DeleteContact: del(contactPath, { ContactListName: label, EmailAddress: label }, {}),

    // Suppression list
    PutSuppressedDestination: put('/v2/email/suppression/addresses', { EmailAddress: required, Reason: required }, {}),
    GetSuppressedDestination: get(
      '/v2/email/suppression/addresses/{EmailAddress}',
      { EmailAddress: label },
      { SuppressedDestination: required({ ...suppressedDestination, Attributes: { MessageId: string, FeedbackId: string } }) },
    ),
    ListSuppressedDestinations: get(
      '/v2/email/suppression/addresses',
      { Reasons: query('Reason', suppressedReasons), StartDate: query(timestamp), EndDate: query(timestamp), ...page },
      { SuppressedDestinationSummaries: [suppressedDestination], NextToken: string },
    ),
    DeleteSuppressedDestination: del('/v2/email/suppression/addresses/{EmailAddress}', { EmailAddress: label }, {}),

    // Dedicated IP addresses and pools
    CreateDedicatedIpPool: post('/v2/email/dedicated-ip-pools', { PoolName: required, Tags: tags, ScalingMode: string }, {}),
    GetDedicatedIpPool: get(
      '/v2/email/dedicated-ip-pools/{PoolName}',
      { PoolName: label },
      { DedicatedIpPool: { PoolName: required, ScalingMode: required } },
    ),
    ListDedicatedIpPools: get('/v2/email/dedicated-ip-pools', { ...page }, { DedicatedIpPools: [string], NextToken: string }),
    PutDedicatedIpPoolScalingAttributes: put(
      '/v2/email/dedicated-ip-pools/{PoolName}/scaling',
      { PoolName: label, ScalingMode: required },
      {},
      idempotent,
    ),
    DeleteDedicatedIpPool: del('/v2/email/dedicated-ip-pools/{PoolName}', { PoolName: label }, {}),
    GetDedicatedIp: get('/v2/email/dedicated-ips/{IP}', { Ip: label('IP') }, { DedicatedIp: dedicatedIp }),
    GetDedicatedIps: get('/v2/email/dedicated-ips', { PoolName: query, ...page }, { DedicatedIps: [dedicatedIp], NextToken: string }),
    PutDedicatedIpInPool: put('/v2/email/dedicated-ips/{IP}/pool', { Ip: label('IP'), DestinationPoolName: required }, {}),
    PutDedicatedIpWarmupAttributes: put(
      '/v2/email/dedicated-ips/{IP}/warmup',
      { Ip: label('IP'), WarmupPercentage: required(integer) },
      {},
    ),

    // Deliverability dashboard and tests
    GetDeliverabilityDashboardOptions: get(
      '/v2/email/deliverability-dashboard',
      {},
      {
        DashboardEnabled: required(boolean),
        SubscriptionExpiryDate: timestamp,
        AccountStatus: string,
        ActiveSubscribedDomains: subscribedDomains,
        PendingExpirationSubscribedDomains: subscribedDomains,
      },
    ),
    PutDeliverabilityDashboardOption: put(
      '/v2/email/deliverability-dashboard',
      { DashboardEnabled: required(boolean), SubscribedDomains: subscribedDomains },
      {},
    ),
    CreateDeliverabilityTestReport: post(
      '/v2/email/deliverability-dashboard/test',
      { ReportName: string, FromEmailAddress: required, Content: required(content), Tags: tags },
      { ReportId: required, DeliverabilityTestStatus: required },
    ),
    GetDeliverabilityTestReport: get(
      '/v2/email/deliverability-dashboard/test-reports/{ReportId}',
      { ReportId: label },
      {
        DeliverabilityTestReport: required(testReport),
        OverallPlacement: required(placement),
        IspPlacements: required([{ IspName: string, PlacementStatistics: placement }]),
        Message: string,
        Tags: tags,
      },
    ),
    ListDeliverabilityTestReports: get(
      '/v2/email/deliverability-dashboard/test-reports',
      { ...page },
      { DeliverabilityTestReports: required([testReport]), NextToken: string },
    ),
    GetBlacklistReports: get(
      '/v2/email/deliverability-dashboard/blacklist-report',
      { BlacklistItemNames: required(query([string])) },
      { BlacklistReport: required(map([{ RblName: string, ListingTime: timestamp, Description: string }])) },
    ),
    GetDomainDeliverabilityCampaign: get(
      '/v2/email/deliverability-dashboard/campaigns/{CampaignId}',
      { CampaignId: label },
      { DomainDeliverabilityCampaign: required(campaign) },
    ),
    ListDomainDeliverabilityCampaigns: get(
      '/v2/email/deliverability-dashboard/domains/{SubscribedDomain}/campaigns',
      { StartDate: required(query(timestamp)), EndDate: required(query(timestamp)), SubscribedDomain: label, ...page },
      { DomainDeliverabilityCampaigns: required([campaign]), NextToken: string },
    ),
    GetDomainStatisticsReport: get(
      '/v2/email/deliverability-dashboard/statistics-report/{Domain}',
      { Domain: label, StartDate: required(query(timestamp)), EndDate: required(query(timestamp)) },
      {
        OverallVolume: required({ VolumeStatistics: volumeStatistics, ReadRatePercent: double, DomainIspPlacements: domainIspPlacements }),
        DailyVolumes: required([{ StartDate: timestamp, VolumeStatistics: volumeStatistics, DomainIspPlacements: domainIspPlacements }]),
      },
    ),

    // Export and import jobs
    CreateExportJob: post(
      '/v2/email/export-jobs',
      { ExportDataSource: required(exportDataSource), ExportDestination: required(exportDestination) },
      { JobId: string },
    ),
    GetExportJob: get(
      '/v2/email/export-jobs/{JobId}',
      { JobId: label },
      {
        JobId: string,
        ExportSourceType: string,
        JobStatus: string,
        ExportDestination: exportDestination,
        ExportDataSource: exportDataSource,
        CreatedTimestamp: timestamp,
        CompletedTimestamp: timestamp,
        FailureInfo: failureInfo,
        Statistics: { ProcessedRecordsCount: integer, ExportedRecordsCount: integer },
      },
    ),
    ListExportJobs: post(
      '/v2/email/list-export-jobs',
      { NextToken: string, PageSize: integer, ExportSourceType: string, JobStatus: string },
      {
        ExportJobs: [
          { JobId: string, ExportSourceType: string, JobStatus: string, CreatedTimestamp: timestamp, CompletedTimestamp: timestamp },
        ],
        NextToken: string,
      },
    ),
    CancelExportJob: put('/v2/email/export-jobs/{JobId}/cancel', { JobId: label }, {}),
    CreateImportJob: post(
      '/v2/email/import-jobs',
      { ImportDestination: required(importDestination), ImportDataSource: required(importDataSource) },
      { JobId: string },
    ),
    GetImportJob: get(
      '/v2/email/import-jobs/{JobId}',
      { JobId: label },
      {
        JobId: string,
        ImportDestination: importDestination,
        ImportDataSource: importDataSource,
        FailureInfo: failureInfo,
        JobStatus: string,
        CreatedTimestamp: timestamp,
        CompletedTimestamp: timestamp,
        ProcessedRecordsCount: integer,
        FailedRecordsCount: integer,
      },
    ),
    ListImportJobs: post(
      '/v2/email/import-jobs/list',
      { ImportDestinationType: string, NextToken: string, PageSize: integer },
      {
        ImportJobs: [
          {
            JobId: string,
            ImportDestination: importDestination,
            JobStatus: string,
            CreatedTimestamp: timestamp,
            ProcessedRecordsCount: integer,
            FailedRecordsCount: integer,
          },
        ],
        NextToken: string,
      },
    ),

    // Message insights, metrics and recommendations
    GetMessageInsights: get(
      // With a slash at the end, unlike all others
      '/v2/email/insights/{MessageId}/',
      { MessageId: label },
      {
        MessageId: string,
        FromEmailAddress: sentAddress,
        Subject: sentSubject,
        EmailTags: emailTags,
        Insights: [
          {
            Destination: sentAddress,
            Isp: string,
            Events: [
              {
                Timestamp: timestamp,
                Type: string,
                Details: {
                  Bounce: { BounceType: string, BounceSubType: string, DiagnosticCode: string },
                  Complaint: { ComplaintSubType: string, ComplaintFeedbackType: string },
                },
              },
            ],
          },
        ],
      },
    ),
    BatchGetMetricData: post(
      '/v2/email/metrics/batch',
      { Queries: required([{ Id: required, Namespace: required, Metric: required, Dimensions: map(), ...period }]) },
      { Results: [{ Id: string, Timestamps: [timestamp], Values: [long] }], Errors: [{ Id: string, Code: string, Message: string }] },
    ),
    ListRecommendations: post(
      '/v2/email/vdm/recommendations',
      { Filter: map(), NextToken: string, PageSize: integer },
      {
        Recommendations: [{ ResourceTyx: string, Type: string, Description: string, Status: string, ...times, Impact: string }],
        NextToken: string,
      },
    ),

    // Account
    GetAccount: get(
      '/v2/email/account',
      {},
      {
        DedicatedIpAutoWarmupEnabled: boolean,
        EnforcementStatus: string,
        ProductionAccessEnabled: boolean,
        SendQuota: { Max24HourSend: double, MaxSendRate: double, SentLast24Hours: double },
        SendingEnabled: boolean,
        SuppressionAttributes: { SuppressedReasons: suppressedReasons },
        Details: {
          MailType: string,
          WebsiteURL: websiteUrl,
          ContactLanguage: string,
          UseCaseDescription: useCaseDescription,
          AdditionalContactEmailAddresses: additionalContactEmailAddresses,
          ReviewDetails: { Status: string, CaseId: string },
        },
        VdmAttributes: vdmAttributes,
      },
    ),
    PutAccountDetails: post(
      '/v2/email/account/details',
      {
        MailType: required,
        WebsiteURL: required(websiteUrl),
        ContactLanguage: string,
        UseCaseDescription: useCaseDescription,
        AdditionalContactEmailAddresses: additionalContactEmailAddresses,
        ProductionAccessEnabled: boolean,
      },
      {},
    ),
    PutAccountDedicatedIpWarmupAttributes: put('/v2/email/account/dedicated-ips/warmup', { AutoWarmupEnabled: boolean }, {}),
    PutAccountSendingAttributes: put('/v2/email/account/sending', { SendingEnabled: boolean }, {}),
    PutAccountSuppressionAttributes: put('/v2/email/account/suppression', { SuppressedReasons: suppressedReasons }, {}),
    PutAccountVdmAttributes: put('/v2/email/account/vdm', { VdmAttributes: required(vdmAttributes) }, {}),

    // Tags
    TagResource: post('/v2/email/tags', { ResourceTyx: required, Tags: required(tags) }, {}),
    UntagResource: del('/v2/email/tags', { ResourceTyx: required(query), TagKeys: required(query([string])) }, {}),
    ListTagsForResource: get('/v2/email/tags', { ResourceTyx: required(query) }, { Tags: required(tags) }),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'PageSize' },
  {
    GetDedicatedIps: null,
    ListConfigurationSets: null,
    ListContactLists: null,
    ListContacts: null,
    ListCustomVerificationEmailTemplates: null,
    ListDedicatedIpPools: null,
    ListDeliverabilityTestReports: null,
    ListDomainDeliverabilityCampaigns: null,
    ListEmailIdentities: null,
    ListEmailTemplates: null,
    ListExportJobs: null,
    ListImportJobs: null,
    ListRecommendations: null,
    ListSuppressedDestinations: null,
  },
);
