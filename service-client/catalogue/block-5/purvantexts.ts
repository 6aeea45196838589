/*
 * Describes a messaging service as data: small field groups are declared first, then spread into
 * the requests and results of the operations given to `service`. Many things come as a pair of
 * shapes, one with `required` fields that identifies the thing in a request and one with plain
 * types that reports it in a result. Since the constants are evaluated at load, each must stand
 * above its first use. Several result shapes are passed on directly, so adding a field changes
 * every operation that returns them. `pages` names the list operations again, together with the
 * field that holds their items.
 */
import {
  blob,
  boolean,
  integer,
  long,
  type Members,
  map,
  operation,
  paging,
  required,
  service,
  string,
  tagging,
  timestamp,
  token,
} from '../../definition/notation.ts';

/**
 * Takes request fields as well as results, since many listings here can be narrowed. `list({
 * ...optOutListName, ...filters }, ...)` yields a request with `OptOutListName`, `Filters`,
 * `NextToken` and `MaxResults`, while an empty input leaves just the last two. The paging fields
 * come after the spreads and would replace fields of the same name. The names must match `token`
 * and `limit` in `pages`.
 */
const list = <const Input extends Members, const Results extends Members>(input: Input, results: Results) =>
  operation({ ...input, NextToken: string, MaxResults: integer }, { ...results, NextToken: string });
/**
 * Wrapped in an object so that it can be spread into a request. The list itself is optional, but
 * every entry needs a name and a list of values. Some listings, such as `DescribeOptOutLists`, do
 * not accept filters.
 */
const filters = { Filters: [{ Name: required, Values: required([string]) }] };

/**
 * Stands for the `Tags` field in four create or request operations and is also handed to
 * `tagging`, which keeps the two in step.
 */
const tags = [{}];
/**
 * Spread into operations that create, request or associate something, and also into
 * `DisassociateOriginationIdentity`. It uses the `token` marker instead of `string`, so writing
 * the field out by hand as a string would lose that marking.
 */
const clientToken = { ClientToken: token };

/**
 * Reaches the three send operations through `message`, and the verification code request directly.
 */
const context = map();
/**
 * Left out of `message` because voice and media requests do not take it; text messages and
 * verification codes do.
 */
const destinationCountryParameters = map();
/**
 * Holds what text, voice and media messages have in common. `OriginationIdentity` stays out
 * because it is optional for text but required for voice and media. `MessageBody` is optional, so
 * the shape admits a media message that has only `MediaUrls`. Price caps also differ, with
 * `MaxPrice` for text and media and `MaxPricePerMinute` for voice.
 */
const message = {
  DestinationPhoneNumber: required,
  MessageBody: string,
  ConfigurationSetName: string,
  TimeToLive: integer,
  Context: context,
  DryRun: boolean,
  ProtectConfigurationId: string,
};

/**
 * The request form, where the id must be given. The next constant has the same field as a plain
 * string for results.
 */
const phoneNumberId = { PhoneNumberId: required };
/**
 * Returned by request, update and release, and used as the list entry, so a new field shows up in
 * all four results.
 */
const phoneNumber = { PhoneNumberId: string, MonthlyLeasingPrice: string };
/**
 * Shared by `UpdatePhoneNumber` and `UpdatePool`. No field is required, so an update can name just
 * the settings it is about. `RequestPhoneNumber` lists two of these fields itself and does not
 * accept the two-way settings.
 */
const answering = {
  TwoWayEnabled: boolean,
  TwoWayChannelTyx: string,
  TwoWayChannelRole: string,
  SelfManagedOptOutsEnabled: boolean,
  OptOutListName: string,
  DeletionProtectionEnabled: boolean,
};

/**
 * A sender is identified by id and country together, so both are required. `DescribeSenderIds`
 * takes a list of these pairs in `SenderIds`, and its result uses the same field name for entries
 * of the `sender` shape.
 */
const senderId = { SenderId: required, IsoCountryCode: required };
/**
 * The same identifying pair as reported back, with `Registered` added. Being a result shape, it
 * marks nothing as required.
 */
const sender = { SenderId: string, IsoCountryCode: string, Registered: boolean };

/**
 * Also scopes `ListPoolOriginationIdentities`, which needs a pool, whereas `DescribePools` takes
 * an optional list of pool ids.
 */
const poolId = { PoolId: required };
/**
 * Creating a pool needs this pair, so a pool starts with one identity and gains others through
 * `AssociateOriginationIdentity`. Sending and keyword operations take `OriginationIdentity`
 * without a country and so do not use this constant.
 */
const originationIdentity = { OriginationIdentity: required, IsoCountryCode: required };
/**
 * The answer to both associating and disassociating, naming the pool and the identity that the
 * call concerned.
 */
const pooled = { PoolId: string, OriginationIdentity: string, IsoCountryCode: string };

/**
 * For operations that act on a set. In a message the set is optional, so `message` declares the
 * field as a plain string instead.
 */
const configurationSetName = { ConfigurationSetName: required };
/**
 * An event destination belongs to a configuration set, so updating or deleting one takes both
 * names.
 */
const eventDestinationName = { ...configurationSetName, EventDestinationName: required };
/**
 * None of the three targets is required in itself, but a target that is given must be complete: a
 * `VigmoraLogsDestination`, for instance, needs both its role and its log group. The shape does
 * not say how many targets may be set at once. It serves requests and, through `configurationSet`,
 * results.
 */
const eventTargets = {
  VigmoraLogsDestination: { PerrowRoleTyx: required, LogGroupTyx: required },
  MorvathOstrellDestination: { PerrowRoleTyx: required, DeliveryStreamTyx: required },
  HintrelDestination: { TopicTyx: required },
};
/**
 * Used for list entries and for the answer to `DeleteConfigurationSet`, which therefore includes
 * the set's event destinations. `CreateConfigurationSet` returns the name alone. `Enabled` is
 * reported here and can be sent on update, but the create request has no such field.
 */
const configurationSet = {
  ConfigurationSetName: string,
  EventDestinations: [{ EventDestinationName: string, Enabled: boolean, MatchingEventTypes: [string], ...eventTargets }],
};

/**
 * Leaves out the origination identity because a listing is already made for a single one. Put and
 * delete add it to their results. In the put request the message is required and the action is
 * not.
 */
const keyword = { Keyword: string, KeywordMessage: string, KeywordAction: string };

/**
 * Required by `DescribeOptedOutNumbers` as well, so numbers are read one list at a time.
 */
const optOutListName = { OptOutListName: required };
/**
 * The list name is not part of this shape; put and delete add it in front, and the listing has it
 * in the request.
 */
const optedOutNumber = { OptedOutNumber: string, OptedOutTimestamp: timestamp, EndUserOptedOut: boolean };

/**
 * Combined with `configurationSetName` to associate or disassociate the two, where both names are
 * required.
 */
const protectConfigurationId = { ProtectConfigurationId: required };
/**
 * `AccountDefault` is reported here, while the operations that set or clear the account default
 * declare empty results. A caller who wants to confirm such a change has to describe the
 * configurations.
 */
const protectConfiguration = { ProtectConfigurationId: string, AccountDefault: boolean };
/**
 * A map whose entries each need a `ProtectStatus`. The update request sends it as
 * `CountryRuleSetUpdates`, and both the get and update results return it as `CountryRuleSet`.
 */
const countryRuleSet = map({ ProtectStatus: required });
/**
 * Get and update answer with the same shape. Both requests require one `NumberCapability`, so
 * rules are handled for one capability per call and the answer repeats which one.
 */
const countryRules = { ProtectConfigurationId: string, NumberCapability: string, CountryRuleSet: countryRuleSet };

/**
 * Scopes the operations on versions, field values and associations, so these calls work within a
 * single registration.
 */
const registrationId = { RegistrationId: required };
/**
 * The section and field definitions are looked up by type and not by registration id, so a caller
 * can learn which fields are needed before creating a registration.
 */
const registrationType = { RegistrationType: required };
/**
 * Tracks three version numbers separately, because the current version need not be the approved
 * one or the one last denied.
 */
const registration = {
  RegistrationId: string,
  RegistrationType: string,
  CurrentVersionNumber: long,
  ApprovedVersionNumber: long,
  LatestDeniedVersionNumber: long,
};
/**
 * Shared by denial reasons and field hints. Only the short description is required; the field that
 * heads each use, `Reason` or `Title`, is added where it is spread.
 */
const explanation = { ShortDescription: required, LongDescription: string, DocumentationTitle: string, DocumentationLink: string };
/**
 * Creating, submitting and discarding a version return this with the registration id in front.
 * `DeniedReasons` is a list, so one version can carry several reasons.
 */
const registrationVersion = { VersionNumber: long, DeniedReasons: [{ Reason: required, ...explanation }] };
/**
 * Names one field of one registration for putting and deleting a value. Listing values takes the
 * registration id alone.
 */
const fieldPath = { ...registrationId, FieldPath: required };
/**
 * A value may come as choices, text or an attachment id, and none of them is marked required.
 * `PutRegistrationFieldValue` repeats these three fields in its request, so a new kind of value
 * has to be added there as well as here.
 */
const fieldValue = { FieldPath: string, SelectChoices: [string], TextValue: string, RegistrationAttachmentId: string };
/**
 * Tells a caller how to fill in a field, whose `FieldPath` is then used to put the value. The
 * select and text validations are each optional, but one that is present must have all its parts:
 * a `SelectValidation` with `MinChoices` and `MaxChoices` still needs `Options`. `DisplayHints` is
 * required, and within it `Title` and, from `explanation`, `ShortDescription`.
 */
const fieldDefinition = {
  SectionPath: required,
  FieldPath: required,
  FieldType: required,
  FieldRequirement: required,
  SelectValidation: { MinChoices: required(integer), MaxChoices: required(integer), Options: required([string]) },
  TextValidation: { MinLength: required(integer), MaxLength: required(integer), Pattern: required },
  DisplayHints: required({
    Title: required,
    ...explanation,
    SelectOptionDescriptions: [{ Option: required, Title: string, Description: string }],
    TextValidationDescription: string,
    ExampleTextValue: string,
  }),
};
/**
 * `RegistrationAttachmentId` links an attachment to a field value: it comes back from the create
 * call and can then be sent in `PutRegistrationFieldValue`.
 */
const attachment = { RegistrationAttachmentId: string, AttachmentStatus: string, AttachmentUploadErrorReason: string };

/**
 * Comes from `CreateVerifiedDestinationNumber`, which must therefore be called first. The id is
 * then needed to send the code, to verify it and to delete the number.
 */
const verifiedNumberId = { VerifiedDestinationNumberId: required };
/**
 * Verifying returns the same two fields as creating, so the shape itself does not show whether a
 * number has been verified.
 */
const verifiedNumber = { VerifiedDestinationNumberId: string, DestinationPhoneNumber: string };

/**
 * One operation value is listed under three names, for text, voice and media. An edit here changes
 * all three, so a limit that needs fields of its own needs its own `operation`.
 */
const setSpendLimit = operation({ MonthlyLimit: required(long) }, { MonthlyLimit: long });
/**
 * Takes no input, since the operation name alone tells which limit is meant. It is shared by the
 * same three message kinds and returns a `MonthlyLimit`.
 */
const deleteSpendLimit = operation({}, { MonthlyLimit: long });

/** Sends text, voice and media messages to phones, and keeps the numbers and registrations that they are sent from. */
export const model = service(
  {
    apiVersion: '2022-03-31',
    endpointPrefix: 'purvan-texts',
    signingName: 'purvan-texts',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.0',
    targetPrefix: 'PurvanTextsV2',
    serviceId: 'Purvan Texts',
    serviceFullName: 'Quellon Purvan Texts',
    uid: 'purvan-texts-2022-03-31',
    inPart: true,
  },
  {
    // Sending
    SendTextMessage: operation(
      {
        ...message,
        OriginationIdentity: string,
        MessageType: string,
        Keyword: string,
        MaxPrice: string,
        DestinationCountryParameters: destinationCountryParameters,
      },
      { MessageId: string },
    ),
    SendVoiceMessage: operation(
      { ...message, OriginationIdentity: required, MessageBodyTextType: string, VoiceId: string, MaxPricePerMinute: string },
      { MessageId: string },
    ),
    SendMediaMessage: operation(
      { ...message, OriginationIdentity: required, MediaUrls: [string], MaxPrice: string },
      { MessageId: string },
    ),

    // Phone numbers
    RequestPhoneNumber: operation(
      {
        IsoCountryCode: required,
        MessageType: required,
        NumberCapabilities: required([string]),
        NumberType: required,
        OptOutListName: string,
        PoolId: string,
        RegistrationId: string,
        DeletionProtectionEnabled: boolean,
        Tags: tags,
        ...clientToken,
      },
      phoneNumber,
    ),
    DescribePhoneNumbers: list({ PhoneNumberIds: [string], ...filters }, { PhoneNumbers: [phoneNumber] }),
    UpdatePhoneNumber: operation({ ...phoneNumberId, ...answering }, phoneNumber),
    ReleasePhoneNumber: operation({ ...phoneNumberId }, phoneNumber),

    // Sender ids
    RequestSenderId: operation(
      { ...senderId, MessageTypes: [string], DeletionProtectionEnabled: boolean, Tags: tags, ...clientToken },
      sender,
    ),
    DescribeSenderIds: list({ SenderIds: [senderId], ...filters }, { SenderIds: [sender] }),
    UpdateSenderId: operation({ ...senderId }, sender),
    ReleaseSenderId: operation({ ...senderId }, sender),

    // Pools
    CreatePool: operation({ ...originationIdentity, MessageType: required, ...clientToken }, { PoolId: string }),
    DescribePools: list({ PoolIds: [string], ...filters }, { Pools: [{ PoolId: string }] }),
    UpdatePool: operation({ ...poolId, ...answering, SharedRoutesEnabled: boolean }, { PoolId: string }),
    DeletePool: operation({ ...poolId }, { PoolId: string }),
    AssociateOriginationIdentity: operation({ ...poolId, ...originationIdentity, ...clientToken }, pooled),
    DisassociateOriginationIdentity: operation({ ...poolId, ...originationIdentity, ...clientToken }, pooled),
    ListPoolOriginationIdentities: list(
      { ...poolId, ...filters },
      { OriginationIdentities: [{ OriginationIdentity: string, IsoCountryCode: string }] },
    ),

    // Configuration sets
    CreateConfigurationSet: operation({ ...configurationSetName, ...clientToken }, { ConfigurationSetName: string }),
    DescribeConfigurationSets: list({ ...filters }, { ConfigurationSets: [configurationSet] }),
    DeleteConfigurationSet: operation({ ...configurationSetName }, configurationSet),
    SetDefaultMessageType: operation(
      { ...configurationSetName, MessageType: required },
      { ConfigurationSetName: string, MessageType: string },
    ),
    DeleteDefaultMessageType: operation({ ...configurationSetName }, { ConfigurationSetName: string, MessageType: string }),
    SetDefaultSenderId: operation({ ...configurationSetName, SenderId: required }, { ConfigurationSetName: string, SenderId: string }),
    DeleteDefaultSenderId: operation({ ...configurationSetName }, { ConfigurationSetName: string, SenderId: string }),

    // Where their events go
    CreateEventDestination: operation(
      { ...eventDestinationName, MatchingEventTypes: required([string]), ...eventTargets, ...clientToken },
      { ConfigurationSetName: string },
    ),
    UpdateEventDestination: operation({ ...eventDestinationName, Enabled: boolean, ...eventTargets }, { ConfigurationSetName: string }),
    DeleteEventDestination: operation({ ...eventDestinationName }, { ConfigurationSetName: string }),

    // Keywords
    PutKeyword: operation(
      { OriginationIdentity: required, Keyword: required, KeywordMessage: required, KeywordAction: string },
      { OriginationIdentity: string, ...keyword },
    ),
    DescribeKeywords: list({ OriginationIdentity: required, ...filters }, { Keywords: [keyword] }),
    DeleteKeyword: operation({ OriginationIdentity: required, Keyword: required }, { OriginationIdentity: string, ...keyword }),

    // Opt-out lists
    CreateOptOutList: operation({ ...optOutListName, ...clientToken }, { OptOutListName: string }),
    DescribeOptOutLists: list({ OptOutListNames: [string] }, { OptOutLists: [{ OptOutListName: string }] }),
    DeleteOptOutList: operation({ ...optOutListName }, { OptOutListName: string }),
    PutOptedOutNumber: operation({ ...optOutListName, OptedOutNumber: required }, { OptOutListName: string, ...optedOutNumber }),
    DescribeOptedOutNumbers: list({ ...optOutListName, ...filters }, { OptedOutNumbers: [optedOutNumber] }),
    DeleteOptedOutNumber: operation({ ...optOutListName, OptedOutNumber: required }, { OptOutListName: string, ...optedOutNumber }),

    // Protect configurations
    CreateProtectConfiguration: operation({ ...clientToken, DeletionProtectionEnabled: boolean, Tags: tags }, protectConfiguration),
    DescribeProtectConfigurations: list({ ...filters }, { ProtectConfigurations: [protectConfiguration] }),
    UpdateProtectConfiguration: operation({ ...protectConfigurationId }, protectConfiguration),
    DeleteProtectConfiguration: operation({ ...protectConfigurationId }, protectConfiguration),
    AssociateProtectConfiguration: operation(
      { ...protectConfigurationId, ...configurationSetName },
      { ConfigurationSetName: string, ProtectConfigurationId: string },
    ),
    DisassociateProtectConfiguration: operation(
      { ...protectConfigurationId, ...configurationSetName },
      { ConfigurationSetName: string, ProtectConfigurationId: string },
    ),
    SetAccountDefaultProtectConfiguration: operation({ ...protectConfigurationId }, {}),
    DeleteAccountDefaultProtectConfiguration: operation({}, {}),
    GetProtectConfigurationCountryRuleSet: operation({ ...protectConfigurationId, NumberCapability: required }, countryRules),
    UpdateProtectConfigurationCountryRuleSet: operation(
      { ...protectConfigurationId, NumberCapability: required, CountryRuleSetUpdates: required(countryRuleSet) },
      countryRules,
    ),

    // Registrations
    CreateRegistration: operation({ ...registrationType, ...clientToken }, registration),
    DescribeRegistrations: list({ ...filters }, { Registrations: [registration] }),
    DeleteRegistration: operation({ ...registrationId }, registration),
    CreateRegistrationAssociation: operation({ ...registrationId, ResourceId: required }, { RegistrationId: string, ResourceId: string }),
    ListRegistrationAssociations: list({ ...registrationId, ...filters }, { RegistrationAssociations: [{ ResourceId: string }] }),
    DescribeRegistrationTypeDefinitions: list({ ...filters }, { RegistrationTypeDefinitions: [{ RegistrationType: string }] }),

    // Their versions
    CreateRegistrationVersion: operation({ ...registrationId }, { RegistrationId: string, ...registrationVersion }),
    DescribeRegistrationVersions: list(
      { ...registrationId, VersionNumbers: [long], ...filters },
      { RegistrationVersions: [registrationVersion] },
    ),
    SubmitRegistrationVersion: operation({ ...registrationId }, { RegistrationId: string, ...registrationVersion }),
    DiscardRegistrationVersion: operation({ ...registrationId }, { RegistrationId: string, ...registrationVersion }),

    // Their fields
    DescribeRegistrationSectionDefinitions: list({ ...registrationType }, { RegistrationSectionDefinitions: [{ SectionPath: string }] }),
    DescribeRegistrationFieldDefinitions: list({ ...registrationType }, { RegistrationFieldDefinitions: [fieldDefinition] }),
    PutRegistrationFieldValue: operation(
      { ...fieldPath, SelectChoices: [string], TextValue: string, RegistrationAttachmentId: string },
      { RegistrationId: string, ...fieldValue },
    ),
    DescribeRegistrationFieldValues: list({ ...registrationId }, { RegistrationFieldValues: [fieldValue] }),
    DeleteRegistrationFieldValue: operation({ ...fieldPath }, { RegistrationId: string, ...fieldValue }),

    // Their attachments
    CreateRegistrationAttachment: operation({ AttachmentBody: blob, AttachmentUrl: string, Tags: tags, ...clientToken }, attachment),
    DescribeRegistrationAttachments: list({ ...filters }, { RegistrationAttachments: [attachment] }),
    DeleteRegistrationAttachment: operation({ RegistrationAttachmentId: required }, attachment),

    // Verified destination numbers
    CreateVerifiedDestinationNumber: operation({ DestinationPhoneNumber: required, ...clientToken }, verifiedNumber),
    DescribeVerifiedDestinationNumbers: list({ ...filters }, { VerifiedDestinationNumbers: [verifiedNumber] }),
    SendDestinationNumberVerificationCode: operation(
      {
        ...verifiedNumberId,
        VerificationChannel: required,
        LanguageCode: string,
        OriginationIdentity: string,
        ConfigurationSetName: string,
        Context: context,
        DestinationCountryParameters: destinationCountryParameters,
      },
      { MessageId: required },
    ),
    VerifyDestinationNumber: operation({ ...verifiedNumberId, VerificationCode: required }, verifiedNumber),
    DeleteVerifiedDestinationNumber: operation({ ...verifiedNumberId }, verifiedNumber),

    // The account
    DescribeAccountAttributes: list({}, { AccountAttributes: [{ Name: string, Value: string }] }),
    DescribeAccountLimits: list({}, { AccountLimits: [{ Name: string, Used: long, Max: long }] }),
    DescribeSpendLimits: list({}, { SpendLimits: [{ Name: string, EnforcedLimit: long, MaxLimit: long, Overridden: boolean }] }),
    SetTextMessageSpendLimitOverride: setSpendLimit,
    SetVoiceMessageSpendLimitOverride: setSpendLimit,
    SetMediaMessageSpendLimitOverride: setSpendLimit,
    DeleteTextMessageSpendLimitOverride: deleteSpendLimit,
    DeleteVoiceMessageSpendLimitOverride: deleteSpendLimit,
    DeleteMediaMessageSpendLimitOverride: deleteSpendLimit,

    // Tags
    ...tagging('ResourceTyx', tags),
  },
);

/**
 * Each entry gives the result field in which an operation returns its items. The field cannot
 * always be worked out from the operation name: `ListPoolOriginationIdentities` returns
 * `OriginationIdentities`, not a name that begins with `Pool`. The entries repeat strings from
 * `model`, so a rename has to be made in both. The paging names are capitalised here, unlike those
 * of the Prendovar service.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeAccountAttributes: 'AccountAttributes',
    DescribeAccountLimits: 'AccountLimits',
    DescribeConfigurationSets: 'ConfigurationSets',
    DescribeKeywords: 'Keywords',
    DescribeOptOutLists: 'OptOutLists',
    DescribeOptedOutNumbers: 'OptedOutNumbers',
    DescribePhoneNumbers: 'PhoneNumbers',
    DescribePools: 'Pools',
    DescribeProtectConfigurations: 'ProtectConfigurations',
    DescribeRegistrationAttachments: 'RegistrationAttachments',
    DescribeRegistrationFieldDefinitions: 'RegistrationFieldDefinitions',
    DescribeRegistrationFieldValues: 'RegistrationFieldValues',
    DescribeRegistrationSectionDefinitions: 'RegistrationSectionDefinitions',
    DescribeRegistrationTypeDefinitions: 'RegistrationTypeDefinitions',
    DescribeRegistrationVersions: 'RegistrationVersions',
    DescribeRegistrations: 'Registrations',
    DescribeSenderIds: 'SenderIds',
    DescribeSpendLimits: 'SpendLimits',
    DescribeVerifiedDestinationNumbers: 'VerifiedDestinationNumbers',
    ListPoolOriginationIdentities: 'OriginationIdentities',
    ListRegistrationAssociations: 'RegistrationAssociations',
  },
);
