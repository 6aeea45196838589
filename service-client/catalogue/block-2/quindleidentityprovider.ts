/*
 * Describes, as data, an API for user pools: the sign-up and sign-in of app users, the
 * administration of those users, and the settings of pools and their clients. Small shapes for
 * identifiers, secrets and settings come first, and the operations assemble requests and answers
 * by spreading them. Operations that app users call themselves form one block that shares the
 * unsigned flags; the others keep the service-wide signing. Sign-in runs in rounds, where an
 * answer holds either a challenge to respond to or the resulting tokens. The paging table at the
 * end names operations and members by string, so it must follow any renaming in the model.
 */
import {
  anyJson,
  blob,
  boolean,
  deprecated,
  flagged,
  integer,
  long,
  map,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
} from '../../definition/notation.ts';

// Who asks, and how that is proven
const username = secret(string);
/**
 * Covers current, new and temporary passwords alike, so each of them carries the secret mark
 * wherever it is sent.
 */
const password = secret(string);
/**
 * Optional in this bare form; operations that cannot do without a client wrap it in required.
 * Where it stays optional beside a pool id, as in DescribeRiskConfiguration, a request may name
 * the pool alone.
 */
const clientId = secret(string);
/**
 * Ties the rounds of a sign-in together: the value returned with a challenge goes into the next
 * response. The software token operations accept and return it too, so that step can take place in
 * the middle of a sign-in.
 */
const session = secret(string);
/**
 * Stands for access, refresh, id and feedback tokens. Nothing in the shape tells them apart; only
 * the member name does.
 */
const token = secret(string);
/**
 * Reaches the requests only through clientUser and is optional there.
 */
const secretHash = secret(string);
/**
 * Sent in RevokeToken and returned as part of a client, with the secret mark in both directions.
 */
const clientSecret = secret(string);

/**
 * An object to spread into requests, not the shape of a single member. Answers write UserPoolId as
 * a plain optional string instead, so this constant belongs on the request side.
 */
const userPoolId = { UserPoolId: required };
/**
 * Identifies a user by pool and name, as the administrators' operations do. App users are instead
 * identified by an access token or by clientUser.
 */
const user = { ...userPoolId, Username: required(username) };
/**
 * Only the device key is required here. ConfirmDevice and UpdateDeviceStatus demand the token as
 * well, so they list their members themselves and do not spread this.
 */
const ownDevice = { AccessToken: token, DeviceKey: required };
/**
 * Identifies a user who has no access token yet or has lost the password: sign-up, its
 * confirmation, a resent code and the two steps of a forgotten password.
 */
const clientUser = { ClientId: required(clientId), SecretHash: secretHash, Username: required(username) };

/**
 * Leaves the content open, so members using it get no description of what is inside. A misspelt
 * key in ProviderDetails or ClientMetadata, for example, finds no counterpart in this model.
 */
const json = anyJson();
/**
 * Optional extras for requests that app users send. The secret mark covers UserContextData as a
 * whole, not its members one by one. Operations needing only the metadata, such as
 * UpdateUserAttributes, declare ClientMetadata alone.
 */
const requestContext = {
  AnalyticsMetadata: json,
  UserContextData: secret({ IpAddress: string, EncodedData: string }),
  ClientMetadata: json,
};
/**
 * Counterpart of requestContext for sign-ins made by an administrator's server. ContextData may be
 * omitted, but once sent it needs the address, server name, server path and headers. Headers form
 * a list of name and value pairs, not a map, and their member names start in lower case.
 */
const adminContext = {
  AnalyticsMetadata: json,
  ContextData: {
    IpAddress: required,
    ServerName: required,
    ServerPath: required,
    HttpHeaders: required([{ headerName: string, headerValue: string }]),
    EncodedData: string,
  },
  ClientMetadata: json,
};

/**
 * The whole map is secret, so it does not matter which key holds the password or token. Both ways
 * of starting a sign-in use it.
 */
const authParameters = secret(map());
/**
 * Secret as a whole like the parameters above, because an answer to a challenge can itself be a
 * password or code. The past events in authEvent use the same member name for a list of records.
 */
const challengeResponses = secret(map());
/**
 * One answer for starting a sign-in and for responding to a challenge, by user or administrator.
 * Nothing in it is required, because either the challenge members or AuthenticationResult may be
 * filled. With a challenge, the caller sends ChallengeName and Session back along with the
 * responses, and receives this same shape again. That repeats until the tokens arrive, so callers
 * need a loop and not a single follow-up call.
 */
const challengeOrResult = {
  ChallengeName: string,
  Session: session,
  ChallengeParameters: map(),
  AuthenticationResult: {
    AccessToken: token,
    ExpiresIn: integer,
    TokenType: string,
    RefreshToken: token,
    IdToken: token,
    NewDeviceMetadata: { DeviceKey: string, DeviceGroupKey: string },
  },
};

// Users
const attributes = [{ Name: required, Value: secret }];
/**
 * Deleting attributes needs only their names, so a value never has to be sent for that.
 */
const attributeNames = [string];
/**
 * Required in SetUserSettings and AdminSetUserSettings, but optional wherever a user is returned.
 */
const mfaOptions = [{ DeliveryMedium: string, AttributeName: string }];
/**
 * Spread into both userRecord and the answer of AdminGetUser, which keeps the two in step.
 * GetUser, called by the user, does not return these members.
 */
const userState = { UserCreateDate: timestamp, UserLastModifiedDate: timestamp, Enabled: boolean, UserStatus: string };
/**
 * Element of user lists and the result of AdminCreateUser. The attributes are called Attributes
 * here but UserAttributes in GetUser and AdminGetUser, so code reading one answer does not fit the
 * other.
 */
const userRecord = { Username: username, Attributes: attributes, ...userState, MFAOptions: mfaOptions };
/**
 * What GetUser and AdminGetUser report about further factors. It is not the form in which a
 * preference is set; that is mfaPreference below.
 */
const chosenMfa = { MFAOptions: mfaOptions, PreferredMfaSetting: string, UserMFASettingList: [string] };
/**
 * Each factor has two separate switches, one to enable it and one to prefer it. The user's
 * operation adds a required access token, the administrator's adds pool and user name.
 */
const mfaPreference = {
  SMSMfaSettings: { Enabled: boolean, PreferredMfa: boolean },
  SoftwareTokenMfaSettings: { Enabled: boolean, PreferredMfa: boolean },
};
/**
 * Tells where a code was sent. Most operations return a single one, but UpdateUserAttributes
 * returns a list, since one call can change several attributes that each need a code.
 */
const codeDelivery = { Destination: string, DeliveryMedium: string, AttributeName: string };
/**
 * Same shape for the user's and the administrator's view. It is required when one device is
 * fetched and is a plain list element when devices are listed.
 */
const device = {
  DeviceKey: string,
  DeviceAttributes: attributes,
  DeviceCreateDate: timestamp,
  DeviceLastModifiedDate: timestamp,
  DeviceLastAuthenticatedDate: timestamp,
};
/**
 * Past sign-in event as an administrator sees it. EventFeedback can be absent; when it is there,
 * its value and provider are required and only the date is optional. The EventId is what the
 * feedback operations ask for.
 */
const authEvent = {
  EventId: string,
  EventType: string,
  CreationDate: timestamp,
  EventResponse: string,
  EventRisk: { RiskDecision: string, RiskLevel: string, CompromisedCredentialsDetected: boolean },
  ChallengeResponses: [{ ChallengeName: string, ChallengeResponse: string }],
  EventContextData: { IpAddress: string, DeviceName: string, Timezone: string, City: string, Country: string },
  EventFeedback: { FeedbackValue: required, Provider: required, FeedbackDate: timestamp },
};
/**
 * Returned by each operation that creates, reads, starts or stops a job, so progress can be read
 * from any of them. The three counters are long, not integer, and keep imported, skipped and
 * failed users apart.
 */
const importJob = {
  JobName: string,
  JobId: string,
  UserPoolId: string,
  PreSignedUrl: string,
  Status: string,
  TamblorLogsRoleTyx: string,
  ImportedUsers: long,
  SkippedUsers: long,
  FailedUsers: long,
  CompletionMessage: string,
};

// User pools
const versionedTrigger = { TovaskVersion: required, TovaskTyx: required };
/**
 * Holds two kinds of entries. Most are a single string, while those built on versionedTrigger need
 * both a version and a target. PreTokenGeneration is the string form, and PreTokenGenerationConfig
 * is the versioned one. ListUserPools returns the triggers as well, so they belong to the short
 * view of a pool too.
 */
const triggers = {
  PreSignUp: string,
  CustomMessage: string,
  PostConfirmation: string,
  PreAuthentication: string,
  PostAuthentication: string,
  DefineAuthChallenge: string,
  CreateAuthChallenge: string,
  VerifyAuthChallengeResponse: string,
  PreTokenGeneration: string,
  UserMigration: string,
  PreTokenGenerationConfig: versionedTrigger,
  CustomSMSSender: versionedTrigger,
  CustomEmailSender: versionedTrigger,
  JOVASCKeyID: string,
};
/**
 * Used in two places, the pool's settings and its MFA configuration. Wherever it is sent,
 * HintrelCallerTyx has to be included.
 */
const smsConfiguration = { HintrelCallerTyx: required, ExternalId: string, HintrelRegion: string };
/**
 * Appears under three member names: Schema when a pool is created, SchemaAttributes when it is
 * returned and CustomAttributes when attributes are added. The limits are strings even for
 * numbers, so a maximum length of 256 is written as "256".
 */
const schema = [
  {
    Name: string,
    AttributeDataType: string,
    DeveloperOnlyAttribute: boolean,
    Mutable: boolean,
    Required: boolean,
    NumberAttributeConstraints: { MinValue: string, MaxValue: string },
    StringAttributeConstraints: { MinLength: string, MaxLength: string },
  },
];
/**
 * Settings that can be given at creation and changed later, which is why create, update and the
 * returned pool all spread them. A member added here becomes changeable through UpdateUserPool;
 * one that may be set only at creation belongs in lastingPoolSettings. Required members inside
 * apply only when their parent is sent: each recovery mechanism, for instance, needs a priority
 * and a name.
 */
const poolSettings = {
  Policies: {
    PasswordPolicy: {
      MinimumLength: integer,
      RequireUppercase: boolean,
      RequireLowercase: boolean,
      RequireNumbers: boolean,
      RequireSymbols: boolean,
      PasswordHistorySize: integer,
      TemporaryPasswordValidityDays: integer,
    },
  },
  TovaskConfig: triggers,
  SmsConfiguration: smsConfiguration,
  EmailConfiguration: {
    SourceTyx: string,
    ReplyToEmailAddress: string,
    EmailSendingAccount: string,
    From: string,
    ConfigurationSet: string,
  },
  AdminCreateUserConfig: {
    AllowAdminCreateUserOnly: boolean,
    UnusedAccountValidityDays: integer,
    InviteMessageTemplate: { SMSMessage: string, EmailMessage: string, EmailSubject: string },
  },
  UserPoolAddOns: { AdvancedSecurityMode: required, AdvancedSecurityAdditionalFlows: { CustomAuthMode: string } },
  AccountRecoverySetting: { RecoveryMechanisms: [{ Priority: required(integer), Name: required }] },
};
/**
 * CreateUserPool accepts these and the returned pool shows them, but UpdateUserPool does not
 * spread them. Merging them into poolSettings would add them to the update request.
 */
const lastingPoolSettings = {
  AliasAttributes: [json],
  UsernameAttributes: [json],
  UsernameConfiguration: { CaseSensitive: required(boolean) },
};
/**
 * Kept in the pool and in the ListUserPools entries, with the message that goes along with its
 * deprecation.
 */
const status = deprecated(string, 'This property is no longer available.');
/**
 * Full view of a pool, returned by create and describe. Its own identifier is called Id, while
 * other operations take the same value as UserPoolId. ListUserPools returns a shorter entry
 * written out separately, so a member added here does not show up in the list.
 */
const userPool = {
  Id: string,
  Name: string,
  ...poolSettings,
  ...lastingPoolSettings,
  SchemaAttributes: schema,
  Status: status,
  LastModifiedDate: timestamp,
  CreationDate: timestamp,
  EstimatedNumberOfUsers: integer,
  SmsConfigurationFailure: string,
  EmailConfigurationFailure: string,
  Domain: string,
  CustomDomain: string,
  Tyx: string,
};
/**
 * Request and answer of SetUserPoolMfaConfig, and the answer of GetUserPoolMfaConfig. What was
 * read can therefore be adjusted and sent back with the pool id added.
 */
const mfaConfig = {
  SmsMfaConfiguration: { SmsAuthenticationMessage: string, SmsConfiguration: smsConfiguration },
  SoftwareTokenMfaConfiguration: { Enabled: boolean },
  MfaConfiguration: string,
};
/**
 * Optional when a domain is created but required when it is updated. If it is sent at all, the
 * certificate must be named.
 */
const customDomainConfig = { CertificateTyx: required };
/**
 * Each entry must state its level and event source. The three destinations are optional members
 * side by side, and nothing in the shape demands exactly one.
 */
const logConfigurations = [
  {
    LogLevel: required,
    EventSource: required,
    TamblorLogsConfiguration: { LogGroupTyx: string },
    LODIXConfiguration: { BucketTyx: string },
    VelmontConfiguration: { StreamTyx: string },
  },
];
/**
 * Already contains the pool id, so SetLogDeliveryConfiguration spreads this alone, without
 * userPoolId. Both operations also return it nested under LogDeliveryConfiguration.
 */
const logDelivery = { UserPoolId: required, LogConfigurations: required(logConfigurations) };

/**
 * One template for the three mails about a suspicious sign-in. The subject is required and both
 * bodies are optional.
 */
const email = { Subject: required, HtmlBody: string, TextBody: string };
/**
 * Applied to each of the three risk levels. A level that is given must say both what to do and
 * whether to notify.
 */
const takeoverAction = { Notify: required(boolean), EventAction: required };
/**
 * The three risk blocks are optional on their own, yet some of their members are not. A request
 * with AccountTakeoverRiskConfiguration must include Actions, though Actions may hold only
 * HighAction. NotifyConfiguration can be left out, but needs SourceTyx if it is sent. ClientId is
 * optional, so settings can be addressed to a pool without naming a client.
 */
const riskSettings = {
  ClientId: clientId,
  CompromisedCredentialsRiskConfiguration: { EventFilter: json, Actions: required({ EventAction: required }) },
  AccountTakeoverRiskConfiguration: {
    NotifyConfiguration: {
      SourceTyx: required,
      From: string,
      ReplyTo: string,
      BlockEmail: email,
      NoActionEmail: email,
      MfaEmail: email,
    },
    Actions: required({ LowAction: takeoverAction, MediumAction: takeoverAction, HighAction: takeoverAction }),
  },
  RiskExceptionConfiguration: { BlockedIPRangeList: [string], SkippedIPRangeList: [string] },
};
/**
 * Answer form of the settings, with the pool's id and the time of the last change added. In the
 * request the pool id is required and the time has no place.
 */
const riskConfiguration = { UserPoolId: string, ...riskSettings, LastModifiedDate: timestamp };
/**
 * Both customization operations return this as a required member, so callers can read
 * UICustomization after setting it just as after getting it.
 */
const customization = { UserPoolId: string, ClientId: clientId, CSS: string };

// What belongs to a pool
const clientSettings = {
  RefreshTokenValidity: integer,
  AccessTokenValidity: integer,
  IdTokenValidity: integer,
  AuthSessionValidity: integer,
  // The unit of each, not a token.
  TokenValidityUnits: { AccessToken: string, IdToken: string, RefreshToken: string },
  DefaultRedirectURI: string,
  AllowedOAuthFlows: [string],
  AllowedOAuthScopes: [string],
  AllowedOAuthFlowsUserPoolClient: boolean,
  AnalyticsConfiguration: {
    ApplicationId: string,
    ApplicationTyx: string,
    RoleTyx: string,
    ExternalId: string,
    UserDataShared: boolean,
  },
  PreventUserExistenceErrors: string,
  EnableTokenRevocation: boolean,
  EnablePropagateAdditionalUserContextData: boolean,
};
/**
 * Complete view of a client, including its secret, as returned by create, describe and update.
 * ListUserPoolClients returns only the client and pool ids, so the settings or the secret need a
 * further describe call.
 */
const client = { UserPoolId: string, ClientName: string, ClientId: clientId, ClientSecret: clientSecret, ...clientSettings };
/**
 * Answer form of a group, where nothing is required. Lists of a pool's groups and of a user's
 * groups both consist of it.
 */
const group = { GroupName: string, UserPoolId: string };
/**
 * Request form, with both parts required because a group name is looked up within its pool. The
 * two constants are not interchangeable, although their members are the same.
 */
const groupId = { GroupName: required, UserPoolId: required };
/**
 * Providers are addressed by pool and name, and also by IdpIdentifier in
 * GetIdentityProviderByIdentifier. The details stay open because they are declared as json.
 */
const identityProvider = { UserPoolId: string, ProviderName: string, ProviderType: string, ProviderDetails: json };
/**
 * The operations that create, find or update a provider spread this as their whole answer. Listing
 * does not use it and returns only the names.
 */
const theIdentityProvider = { IdentityProvider: required(identityProvider) };
/**
 * Unlike providers, resource servers are listed in this full form, so the list and the single
 * answers share one shape.
 */
const resourceServer = { UserPoolId: string, Identifier: string, Name: string };
/**
 * Wraps the server in the member under which create, describe and update return it. The outer
 * member is required, while those inside are optional.
 */
const theResourceServer = { ResourceServer: required(resourceServer) };

/**
 * Passed once to flagged together with the block of operations below, not to each operation.
 * Signing therefore depends on placement: an operation moved into that block takes these flags,
 * and one moved out falls back to the service-wide signing. The operations inside identify their
 * caller by token, client or session instead.
 */
const unsigned = { authtype: 'none', auth: ['wrenfold.api#noAuth'] };

/** User pools: sign-up and sign-in of app users, and all that is set for them. */
export const model = service(
  {
    apiVersion: '2016-04-18',
    endpointPrefix: 'quindle-idp',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'BRENNQuindleIdentityProviderService',
    serviceId: 'Quindle Identity Provider',
    serviceFullName: 'Quellon Quindle Identity Provider',
    uid: 'quindle-idp-2016-04-18',
    inPart: true,
  },
  {
    // What app users do themselves
    ...flagged(unsigned, {
      // Sign-up
      SignUp: operation(
        { ...clientUser, Password: required(password), UserAttributes: attributes, ValidationData: attributes, ...requestContext },
        { UserConfirmed: required(boolean), UserSub: required, CodeDeliveryDetails: codeDelivery },
      ),
      ConfirmSignUp: operation({ ...clientUser, ConfirmationCode: required, ForceAliasCreation: boolean, ...requestContext }, {}),
      ResendConfirmationCode: operation({ ...clientUser, ...requestContext }, { CodeDeliveryDetails: codeDelivery }),

      // Sign-in and sign-out
      InitiateAuth: operation(
        { AuthFlow: required, AuthParameters: authParameters, ClientId: required(clientId), ...requestContext },
        { ...challengeOrResult },
      ),
      RespondToAuthChallenge: operation(
        {
          ClientId: required(clientId),
          ChallengeName: required,
          Session: session,
          ChallengeResponses: challengeResponses,
          ...requestContext,
        },
        { ...challengeOrResult },
      ),
      UpdateAuthEventFeedback: operation({ ...user, EventId: required, FeedbackToken: required(token), FeedbackValue: required }, {}),
      GlobalSignOut: operation({ AccessToken: required(token) }, {}),
      RevokeToken: operation({ Token: required(token), ClientId: required(clientId), ClientSecret: clientSecret }, {}),

      // Passwords
      ChangePassword: operation(
        { PreviousPassword: required(password), ProposedPassword: required(password), AccessToken: required(token) },
        {},
      ),
      ForgotPassword: operation({ ...clientUser, ...requestContext }, { CodeDeliveryDetails: codeDelivery }),
      ConfirmForgotPassword: operation({ ...clientUser, ConfirmationCode: required, Password: required(password), ...requestContext }, {}),

      // The user and its attributes
      GetUser: operation(
        { AccessToken: required(token) },
        { Username: required(username), UserAttributes: required(attributes), ...chosenMfa },
      ),
      DeleteUser: operation({ AccessToken: required(token) }),
      UpdateUserAttributes: operation(
        { UserAttributes: required(attributes), AccessToken: required(token), ClientMetadata: json },
        { CodeDeliveryDetailsList: [codeDelivery] },
      ),
      DeleteUserAttributes: operation({ UserAttributeNames: required(attributeNames), AccessToken: required(token) }, {}),
      GetUserAttributeVerificationCode: operation(
        { AccessToken: required(token), AttributeName: required, ClientMetadata: json },
        { CodeDeliveryDetails: codeDelivery },
      ),
      VerifyUserAttribute: operation({ AccessToken: required(token), AttributeName: required, Code: required }, {}),

      // Further factors
      AssociateSoftwareToken: operation({ AccessToken: token, Session: session }, { SecretCode: secret, Session: session }),
      VerifySoftwareToken: operation(
        { AccessToken: token, Session: session, UserCode: required(secret), FriendlyDeviceName: string },
        { Status: string, Session: session },
      ),
      SetUserMFAPreference: operation({ ...mfaPreference, AccessToken: required(token) }, {}),
      SetUserSettings: operation({ AccessToken: required(token), MFAOptions: required(mfaOptions) }, {}),

      // Devices
      ConfirmDevice: operation(
        {
          AccessToken: required(token),
          DeviceKey: required,
          DeviceSecretVerifierConfig: { PasswordVerifier: string, Salt: string },
          DeviceName: string,
        },
        { UserConfirmationNecessary: boolean },
      ),
      GetDevice: operation({ ...ownDevice }, { Device: required(device) }),
      ListDevices: operation(
        { AccessToken: required(token), Limit: integer, PaginationToken: string },
        { Devices: [device], PaginationToken: string },
      ),
      UpdateDeviceStatus: operation({ AccessToken: required(token), DeviceKey: required, DeviceRememberedStatus: string }, {}),
      ForgetDevice: operation({ ...ownDevice }),
    }),

    // What administrators do for a user
    AdminCreateUser: operation(
      {
        ...user,
        UserAttributes: attributes,
        ValidationData: attributes,
        TemporaryPassword: password,
        ForceAliasCreation: boolean,
        MessageAction: string,
        DesiredDeliveryMediums: [string],
        ClientMetadata: json,
      },
      { User: userRecord },
    ),
    AdminConfirmSignUp: operation({ ...user }, {}),
    AdminGetUser: operation({ ...user }, { Username: required(username), UserAttributes: attributes, ...userState, ...chosenMfa }),
    AdminEnableUser: operation({ ...user }, {}),
    AdminDisableUser: operation({ ...user }, {}),
    AdminDeleteUser: operation({ ...user }),
    AdminUpdateUserAttributes: operation({ ...user, UserAttributes: required(attributes) }, {}),
    AdminDeleteUserAttributes: operation({ ...user, UserAttributeNames: required(attributeNames) }, {}),
    AdminSetUserPassword: operation({ ...user, Password: required(password), Permanent: boolean }, {}),
    AdminResetUserPassword: operation({ ...user }, {}),
    AdminSetUserMFAPreference: operation({ ...mfaPreference, ...user }, {}),
    AdminSetUserSettings: operation({ ...user, MFAOptions: required(mfaOptions) }, {}),
    AdminLinkProviderForUser: operation({ ...userPoolId, DestinationUser: required(json), SourceUser: required(json) }, {}),
    AdminDisableProviderForUser: operation({ ...userPoolId, User: required(json) }, {}),

    AdminInitiateAuth: operation(
      { ...userPoolId, ClientId: required(clientId), AuthFlow: required, AuthParameters: authParameters, ...adminContext },
      { ...challengeOrResult },
    ),
    AdminRespondToAuthChallenge: operation(
      {
        ...userPoolId,
        ClientId: required(clientId),
        ChallengeName: required,
        ChallengeResponses: challengeResponses,
        Session: session,
        ...adminContext,
      },
      { ...challengeOrResult },
    ),
    AdminUserGlobalSignOut: operation({ ...user }, {}),
    AdminListUserAuthEvents: operation({ ...user, MaxResults: integer, NextToken: string }, { AuthEvents: [authEvent], NextToken: string }),
    AdminUpdateAuthEventFeedback: operation({ ...user, EventId: required, FeedbackValue: required }, {}),

    AdminGetDevice: operation({ DeviceKey: required, ...user }, { Device: required(device) }),
    AdminListDevices: operation({ ...user, Limit: integer, PaginationToken: string }, { Devices: [device], PaginationToken: string }),
    AdminUpdateDeviceStatus: operation({ ...user, DeviceKey: required }, {}),
    AdminForgetDevice: operation({ ...user, DeviceKey: required }),

    // Users and their groups
    ListUsers: operation(
      { ...userPoolId, AttributesToGet: [string], Limit: integer, PaginationToken: string, Filter: string },
      { Users: [userRecord], PaginationToken: string },
    ),
    CreateGroup: operation({ ...groupId }, {}),
    GetGroup: operation({ ...groupId }, {}),
    ListGroups: operation({ ...userPoolId, Limit: integer, NextToken: string }, { Groups: [group], NextToken: string }),
    UpdateGroup: operation({ ...groupId }, {}),
    DeleteGroup: operation({ ...groupId }),
    ListUsersInGroup: operation({ ...groupId, Limit: integer, NextToken: string }, { Users: [userRecord], NextToken: string }),
    AdminAddUserToGroup: operation({ ...user, GroupName: required }),
    AdminRemoveUserFromGroup: operation({ ...user, GroupName: required }),
    AdminListGroupsForUser: operation({ ...user, Limit: integer, NextToken: string }, { Groups: [group], NextToken: string }),

    // Import of users
    GetCSVHeader: operation({ ...userPoolId }, { UserPoolId: string, CSVHeader: [string] }),
    CreateUserImportJob: operation({ JobName: required, ...userPoolId, TamblorLogsRoleTyx: required }, { UserImportJob: importJob }),
    DescribeUserImportJob: operation({ ...userPoolId, JobId: required }, { UserImportJob: importJob }),
    ListUserImportJobs: operation(
      { ...userPoolId, MaxResults: required(integer), PaginationToken: string },
      { UserImportJobs: [importJob], PaginationToken: string },
    ),
    StartUserImportJob: operation({ ...userPoolId, JobId: required }, { UserImportJob: importJob }),
    StopUserImportJob: operation({ ...userPoolId, JobId: required }, { UserImportJob: importJob }),

    // User pools
    CreateUserPool: operation({ PoolName: required, ...poolSettings, ...lastingPoolSettings, Schema: schema }, { UserPool: userPool }),
    DescribeUserPool: operation({ ...userPoolId }, { UserPool: userPool }),
    ListUserPools: operation(
      { NextToken: string, MaxResults: required(integer) },
      {
        UserPools: [
          { Id: string, Name: string, TovaskConfig: triggers, Status: status, LastModifiedDate: timestamp, CreationDate: timestamp },
        ],
        NextToken: string,
      },
    ),
    UpdateUserPool: operation({ ...userPoolId, ...poolSettings }, {}),
    DeleteUserPool: operation({ ...userPoolId }),
    AddCustomAttributes: operation({ ...userPoolId, CustomAttributes: required(schema) }, {}),
    GetSigningCertificate: operation({ ...userPoolId }, {}),

    // Settings of a pool
    GetUserPoolMfaConfig: operation({ ...userPoolId }, { ...mfaConfig }),
    SetUserPoolMfaConfig: operation({ ...userPoolId, ...mfaConfig }, { ...mfaConfig }),
    DescribeRiskConfiguration: operation({ ...userPoolId, ClientId: clientId }, { RiskConfiguration: required(riskConfiguration) }),
    SetRiskConfiguration: operation({ ...userPoolId, ...riskSettings }, { RiskConfiguration: required(riskConfiguration) }),
    GetLogDeliveryConfiguration: operation({ ...userPoolId }, { LogDeliveryConfiguration: logDelivery }),
    SetLogDeliveryConfiguration: operation({ ...logDelivery }, { LogDeliveryConfiguration: logDelivery }),
    GetUICustomization: operation({ ...userPoolId, ClientId: clientId }, { UICustomization: required(customization) }),
    SetUICustomization: operation(
      { ...userPoolId, ClientId: clientId, CSS: string, ImageFile: blob },
      { UICustomization: required(customization) },
    ),

    // App clients
    CreateUserPoolClient: operation(
      { ...userPoolId, ClientName: required, GenerateSecret: boolean, ...clientSettings },
      { UserPoolClient: client },
    ),
    DescribeUserPoolClient: operation({ ...userPoolId, ClientId: required(clientId) }, { UserPoolClient: client }),
    ListUserPoolClients: operation(
      { ...userPoolId, MaxResults: integer, NextToken: string },
      { UserPoolClients: [{ ClientId: clientId, UserPoolId: string }], NextToken: string },
    ),
    UpdateUserPoolClient: operation(
      { ...userPoolId, ClientId: required(clientId), ClientName: string, ...clientSettings },
      { UserPoolClient: client },
    ),
    DeleteUserPoolClient: operation({ ...userPoolId, ClientId: required(clientId) }),

    // Domains
    CreateUserPoolDomain: operation({ Domain: required, ...userPoolId, CustomDomainConfig: customDomainConfig }, { WembricDomain: string }),
    DescribeUserPoolDomain: operation(
      { Domain: required },
      {
        DomainDescription: {
          UserPoolId: string,
          BRENNAccountId: string,
          Domain: string,
          LODIXBucket: string,
          WembricDistribution: string,
          Version: string,
          Status: string,
          CustomDomainConfig: customDomainConfig,
        },
      },
    ),
    UpdateUserPoolDomain: operation(
      { Domain: required, ...userPoolId, CustomDomainConfig: required(customDomainConfig) },
      { WembricDomain: string },
    ),
    DeleteUserPoolDomain: operation({ Domain: required, ...userPoolId }, {}),

    // Identity providers
    CreateIdentityProvider: operation(
      { ...userPoolId, ProviderName: required, ProviderType: required, ProviderDetails: required(json) },
      { ...theIdentityProvider },
    ),
    DescribeIdentityProvider: operation({ ...userPoolId, ProviderName: required }, { ...theIdentityProvider }),
    GetIdentityProviderByIdentifier: operation({ ...userPoolId, IdpIdentifier: required }, { ...theIdentityProvider }),
    ListIdentityProviders: operation(
      { ...userPoolId, MaxResults: integer, NextToken: string },
      { Providers: required([{ ProviderName: string }]), NextToken: string },
    ),
    UpdateIdentityProvider: operation({ ...userPoolId, ProviderName: required }, { ...theIdentityProvider }),
    DeleteIdentityProvider: operation({ ...userPoolId, ProviderName: required }),

    // Resource servers
    CreateResourceServer: operation({ ...userPoolId, Identifier: required, Name: required }, { ...theResourceServer }),
    DescribeResourceServer: operation({ ...userPoolId, Identifier: required }, { ...theResourceServer }),
    ListResourceServers: operation(
      { ...userPoolId, MaxResults: integer, NextToken: string },
      { ResourceServers: required([resourceServer]), NextToken: string },
    ),
    UpdateResourceServer: operation({ ...userPoolId, Identifier: required, Name: required }, { ...theResourceServer }),
    DeleteResourceServer: operation({ ...userPoolId, Identifier: required }),

    // Tags
    ...tagging('ResourceTyx', json),
  },
);

/**
 * Three separate calls are needed because the member names differ by operation: ListUsers
 * continues with PaginationToken, the group lists use NextToken with Limit, and the rest use
 * NextToken with MaxResults. The spreads merge them into one table keyed by operation. If an
 * operation appeared in two groups, the later one would silently win, so each belongs in exactly
 * one. For example, ListUsers sends Limit, reads Users and passes the returned PaginationToken on.
 */
export const pages = {
  ...paging({ token: 'NextToken', limit: 'Limit' }, { AdminListGroupsForUser: 'Groups', ListGroups: 'Groups', ListUsersInGroup: 'Users' }),
  ...paging({ token: 'PaginationToken', limit: 'Limit' }, { ListUsers: 'Users' }),
  ...paging(
    { token: 'NextToken', limit: 'MaxResults' },
    {
      AdminListUserAuthEvents: 'AuthEvents',
      ListIdentityProviders: 'Providers',
      ListResourceServers: 'ResourceServers',
      ListUserPoolClients: 'UserPoolClients',
      ListUserPools: 'UserPools',
    },
  ),
};
