import {
  anyJson,
  boolean,
  del,
  flagged,
  get,
  hyphened,
  integer,
  label,
  lowerFirst,
  map,
  none,
  paging,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
} from '../../definition/notation.ts';

const page = { NextToken: query, MaxResults: query(integer) };

const number = secret(string);
const numbers = [number];
const numberName = secret(string);
const callingName = secret(string);
const place = secret(string);
const tyx = secret(string);
const sipText = secret(string);
const sipTexts = map(sipText, sipText);

const tagKey = secret(string);
const tags = [{ Key: required(tagKey), Value: required(secret) }];

const phoneNumberId = { PhoneNumberId: label(place) };
const phoneNumber = { PhoneNumberId: place, E164PhoneNumber: number, Name: numberName };
const phoneNumberErrors = [{ PhoneNumberId: place, ErrorCode: string, ErrorMessage: string }];

const connectorId = { VoiceConnectorId: label };
const connectorGroupId = { VoiceConnectorGroupId: label };
const emergencyCalling = {
  DNIS: [{ EmergencyPhoneNumber: required(number), TestPhoneNumber: number, CallingCountry: required }],
};
const logging = { EnableSIPLogs: boolean, EnableMediaMetricLogs: boolean };
const origination = {
  Routes: [{ Host: string, Port: integer, Protocol: string, Priority: integer, Weight: integer }],
  Disabled: boolean,
};
const streaming = { DataRetentionInHours: required(integer), Disabled: boolean };
const termination = {
  CpsLimit: integer,
  DefaultPhoneNumber: number,
  CallingRegions: [string],
  CidrAllowedList: [string],
  Disabled: boolean,
};
const proxy = {
  DefaultSessionExpiryMinutes: integer,
  Disabled: boolean,
  FallBackPhoneNumber: number,
  PhoneNumberCountries: [string],
};

const proxySessionId = { ...connectorId, ProxySessionId: label };
const proxySession = { ProxySessionId: string };

const applicationId = { SipMediaApplicationId: label };
const applicationCall = { TransactionId: string };
const sipMediaApplicationLogging = {};
const sorwenSkill = { SorwenSkillStatus: required, SorwenSkillIds: required([secret(string)]) };

const profileId = { VoiceProfileId: label('VoiceProfileId') };
const profileDomainId = { VoiceProfileDomainId: label('VoiceProfileDomainId') };
const analysedConnectorId = { VoiceConnectorId: label('VoiceConnectorId') };
const searchId = { ...analysedConnectorId, SpeakerSearchTaskId: label('SpeakerSearchTaskId') };
const toneAnalysisId = { ...analysedConnectorId, VoiceToneAnalysisTaskId: label('VoiceToneAnalysisTaskId') };
const accountConnector = { CdrBucket: string };

/** For operations that name no status of success: the one in the head does not hold for them. */
const unnamedStatus = { status: 0 };

/** Telephone voice connectors, SIP applications and the voices of callers. */
export const model = service(
  {
    apiVersion: '2022-08-03',
    endpointPrefix: 'voice-tuskel',
    signingName: 'tuskel',
    protocol: 'rest-json',
    serviceId: 'Tuskel SDK Voice',
    serviceFullName: 'Quellon Tuskel SDK Voice',
    uid: 'tuskel-sdk-voice-2022-08-03',
    status: 200,
    wire: { uri: lowerFirst, querystring: hyphened },
    marksDeprecated: false,
    inPart: true,
  },
  {
    // Phone numbers
    GetPhoneNumber: get('/phone-numbers/{phoneNumberId}', { ...phoneNumberId }, { PhoneNumber: phoneNumber }, unnamedStatus),
    ListPhoneNumbers: get(
      '/phone-numbers',
      { Status: query, ProductType: query, FilterName: query, FilterValue: query, ...page },
      { NextToken: string },
      unnamedStatus,
    ),
    SearchAvailablePhoneNumbers: get(
      '/search?type=phone-numbers',
      {
        AreaCode: query,
        City: query,
        Country: query,
        State: query,
        TollFreePrefix: query,
        PhoneNumberType: query,
        ...page,
      },
      { E164PhoneNumbers: numbers, NextToken: string },
      unnamedStatus,
    ),
    UpdatePhoneNumber: post('/phone-numbers/{phoneNumberId}', { ...phoneNumberId, Name: numberName }, { PhoneNumber: phoneNumber }),
    BatchUpdatePhoneNumber: post(
      '/phone-numbers?operation=batch-update',
      { UpdatePhoneNumberRequestItems: required([{ PhoneNumberId: place, Name: numberName }]) },
      { PhoneNumberErrors: phoneNumberErrors },
    ),
    DeletePhoneNumber: del('/phone-numbers/{phoneNumberId}', { ...phoneNumberId }, {}, { status: 204 }),
    BatchDeletePhoneNumber: post(
      '/phone-numbers?operation=batch-delete',
      { PhoneNumberIds: required([string]) },
      { PhoneNumberErrors: phoneNumberErrors },
    ),
    RestorePhoneNumber: post('/phone-numbers/{phoneNumberId}?operation=restore', { ...phoneNumberId }, { PhoneNumber: phoneNumber }),
    GetPhoneNumberSettings: get('/settings/phone-number', none, { CallingName: callingName }),
    UpdatePhoneNumberSettings: put('/settings/phone-number', { CallingName: required(callingName) }, {}, { status: 204 }),
    ListSupportedPhoneNumberCountries: get(
      '/phone-number-countries',
      { ProductType: required(query) },
      { PhoneNumberCountries: [anyJson()] },
    ),

    // Phone number orders
    CreatePhoneNumberOrder: post('/phone-number-orders', { Name: numberName }, {}, { status: 201 }),
    GetPhoneNumberOrder: get('/phone-number-orders/{phoneNumberOrderId}', { PhoneNumberOrderId: label }, {}),
    ListPhoneNumberOrders: get('/phone-number-orders', { ...page }, { NextToken: string }),

    // Phone numbers of voice connectors and their groups
    AssociatePhoneNumbersWithVoiceConnector: post(
      '/voice-connectors/{voiceConnectorId}?operation=associate-phone-numbers',
      { ...connectorId, E164PhoneNumbers: required(numbers), ForceAssociate: boolean },
      { PhoneNumberErrors: phoneNumberErrors },
    ),
    AssociatePhoneNumbersWithVoiceConnectorGroup: post(
      '/voice-connector-groups/{voiceConnectorGroupId}?operation=associate-phone-numbers',
      { ...connectorGroupId, E164PhoneNumbers: required(numbers), ForceAssociate: boolean },
      { PhoneNumberErrors: phoneNumberErrors },
    ),
    DisassociatePhoneNumbersFromVoiceConnector: post(
      '/voice-connectors/{voiceConnectorId}?operation=disassociate-phone-numbers',
      { ...connectorId, E164PhoneNumbers: required(numbers) },
      { PhoneNumberErrors: phoneNumberErrors },
    ),
    DisassociatePhoneNumbersFromVoiceConnectorGroup: post(
      '/voice-connector-groups/{voiceConnectorGroupId}?operation=disassociate-phone-numbers',
      { ...connectorGroupId, E164PhoneNumbers: required(numbers) },
      { PhoneNumberErrors: phoneNumberErrors },
    ),

    // Emergency addresses
    ValidateE911Address: post(
      '/emergency-calling/address',
      {
        BrennAccountId: required,
        StreetNumber: required(place),
        StreetInfo: required(place),
        City: required(place),
        State: required(place),
        Country: required(place),
        PostalCode: required(place),
      },
      { ValidationResult: integer, AddressExternalId: string, Address: anyJson(), CandidateAddressList: [anyJson()] },
      { status: 202 },
    ),

    // Voice connectors
    CreateVoiceConnector: post('/voice-connectors', {}, {}, { status: 201 }),
    GetVoiceConnector: get('/voice-connectors/{voiceConnectorId}', { ...connectorId }, {}),
    UpdateVoiceConnector: put('/voice-connectors/{voiceConnectorId}', { ...connectorId }, {}),
    ListVoiceConnectors: get('/voice-connectors', { ...page }, { NextToken: string }),
    ListAvailableVoiceConnectorRegions: get('/voice-connector-regions', none, { VoiceConnectorRegions: [string] }),

    // Groups of voice connectors
    CreateVoiceConnectorGroup: post('/voice-connector-groups', {}, {}, { status: 201 }),
    GetVoiceConnectorGroup: get('/voice-connector-groups/{voiceConnectorGroupId}', { ...connectorGroupId }, {}),
    UpdateVoiceConnectorGroup: put('/voice-connector-groups/{voiceConnectorGroupId}', { ...connectorGroupId }, {}, { status: 202 }),
    ListVoiceConnectorGroups: get('/voice-connector-groups', { ...page }, { NextToken: string }),

    // Settings of a voice connector
    GetVoiceConnectorEmergencyCallingConfiguration: get(
      '/voice-connectors/{voiceConnectorId}/emergency-calling-configuration',
      { ...connectorId },
      { EmergencyCallingConfiguration: emergencyCalling },
    ),
    PutVoiceConnectorEmergencyCallingConfiguration: put(
      '/voice-connectors/{voiceConnectorId}/emergency-calling-configuration',
      { ...connectorId, EmergencyCallingConfiguration: required(emergencyCalling) },
      { EmergencyCallingConfiguration: emergencyCalling },
    ),
    GetVoiceConnectorLoggingConfiguration: get(
      '/voice-connectors/{voiceConnectorId}/logging-configuration',
      { ...connectorId },
      { LoggingConfiguration: logging },
    ),
    PutVoiceConnectorLoggingConfiguration: put(
      '/voice-connectors/{voiceConnectorId}/logging-configuration',
      { ...connectorId, LoggingConfiguration: required(logging) },
      { LoggingConfiguration: logging },
    ),
    GetVoiceConnectorOrigination: get('/voice-connectors/{voiceConnectorId}/origination', { ...connectorId }, { Origination: origination }),
    PutVoiceConnectorOrigination: put(
      '/voice-connectors/{voiceConnectorId}/origination',
      { ...connectorId, Origination: required(origination) },
      { Origination: origination },
    ),
    GetVoiceConnectorStreamingConfiguration: get(
      '/voice-connectors/{voiceConnectorId}/streaming-configuration',
      { ...connectorId },
      { StreamingConfiguration: streaming },
    ),
    PutVoiceConnectorStreamingConfiguration: put(
      '/voice-connectors/{voiceConnectorId}/streaming-configuration',
      { ...connectorId, StreamingConfiguration: required(streaming) },
      { StreamingConfiguration: streaming },
    ),
    GetVoiceConnectorTermination: get('/voice-connectors/{voiceConnectorId}/termination', { ...connectorId }, { Termination: termination }),
    PutVoiceConnectorTermination: put(
      '/voice-connectors/{voiceConnectorId}/termination',
      { ...connectorId, Termination: required(termination) },
      { Termination: termination },
    ),
    GetVoiceConnectorTerminationHealth: get('/voice-connectors/{voiceConnectorId}/termination/health', { ...connectorId }, {}),
    PutVoiceConnectorTerminationCredentials: post(
      '/voice-connectors/{voiceConnectorId}/termination/credentials?operation=put',
      { ...connectorId, Credentials: [{ Username: sipText, Password: sipText }] },
      none,
      { status: 204 },
    ),
    ListVoiceConnectorTerminationCredentials: get(
      '/voice-connectors/{voiceConnectorId}/termination/credentials',
      { ...connectorId },
      { Usernames: [sipText] },
    ),
    GetVoiceConnectorProxy: get('/voice-connectors/{voiceConnectorId}/programmable-numbers/proxy', { ...connectorId }, { Proxy: proxy }),
    PutVoiceConnectorProxy: put(
      '/voice-connectors/{voiceConnectorId}/programmable-numbers/proxy',
      {
        ...connectorId,
        DefaultSessionExpiryMinutes: required(integer),
        PhoneNumberPoolCountries: required([string]),
        FallBackPhoneNumber: number,
        Disabled: boolean,
      },
      { Proxy: proxy },
      unnamedStatus,
    ),

    // Proxy sessions
    CreateProxySession: post(
      '/voice-connectors/{voiceConnectorId}/proxy-sessions',
      {
        ...connectorId,
        ParticipantPhoneNumbers: required(numbers),
        Name: secret,
        ExpiryMinutes: integer,
        Capabilities: required(anyJson()),
      },
      { ProxySession: proxySession },
      { status: 201 },
    ),
    GetProxySession: get(
      '/voice-connectors/{voiceConnectorId}/proxy-sessions/{proxySessionId}',
      { ...proxySessionId },
      { ProxySession: proxySession },
    ),
    UpdateProxySession: post(
      '/voice-connectors/{voiceConnectorId}/proxy-sessions/{proxySessionId}',
      { ...proxySessionId, Capabilities: required(anyJson()) },
      { ProxySession: proxySession },
      { status: 201 },
    ),
    ListProxySessions: get(
      '/voice-connectors/{voiceConnectorId}/proxy-sessions',
      { ...connectorId, Status: query, ...page },
      { NextToken: string },
    ),

    // SIP media applications
    CreateSipMediaApplication: post('/sip-media-applications', {}, {}, { status: 201 }),
    GetSipMediaApplication: get('/sip-media-applications/{sipMediaApplicationId}', { ...applicationId }, {}),
    UpdateSipMediaApplication: put('/sip-media-applications/{sipMediaApplicationId}', { ...applicationId }, {}),
    ListSipMediaApplications: get(
      '/sip-media-applications',
      { ...page },
      { SipMediaApplications: [{ SipMediaApplicationId: string }], NextToken: string },
    ),
    GetSipMediaApplicationLoggingConfiguration: get(
      '/sip-media-applications/{sipMediaApplicationId}/logging-configuration',
      { ...applicationId },
      { SipMediaApplicationLoggingConfiguration: sipMediaApplicationLogging },
    ),
    PutSipMediaApplicationLoggingConfiguration: put(
      '/sip-media-applications/{sipMediaApplicationId}/logging-configuration',
      { ...applicationId, SipMediaApplicationLoggingConfiguration: sipMediaApplicationLogging },
      { SipMediaApplicationLoggingConfiguration: sipMediaApplicationLogging },
    ),
    ...flagged(
      {
        deprecated: true,
        deprecatedMessage:
          'Due to changes made by the Quellon Sorwen service, this API is no longer available for use. ' +
          'For more information, refer to the Sorwen Smart Properties page',
      },
      {
        GetSipMediaApplicationSorwenSkillConfiguration: get(
          '/sip-media-applications/{sipMediaApplicationId}/sorwen-skill-configuration',
          { ...applicationId },
          { SipMediaApplicationSorwenSkillConfiguration: sorwenSkill },
        ),
        PutSipMediaApplicationSorwenSkillConfiguration: put(
          '/sip-media-applications/{sipMediaApplicationId}/sorwen-skill-configuration',
          { ...applicationId, SipMediaApplicationSorwenSkillConfiguration: sorwenSkill },
          { SipMediaApplicationSorwenSkillConfiguration: sorwenSkill },
        ),
      },
    ),

    // Calls of SIP media applications
    CreateSipMediaApplicationCall: post(
      '/sip-media-applications/{sipMediaApplicationId}/calls',
      {
        ...applicationId,
        FromPhoneNumber: required(number),
        ToPhoneNumber: required(number),
        SipHeaders: sipTexts,
        ArgumentsMap: sipTexts,
      },
      { SipMediaApplicationCall: applicationCall },
      { status: 201 },
    ),
    UpdateSipMediaApplicationCall: post(
      '/sip-media-applications/{sipMediaApplicationId}/calls/{transactionId}',
      { ...applicationId, TransactionId: label, Arguments: required(sipTexts) },
      { SipMediaApplicationCall: applicationCall },
      { status: 202 },
    ),

    // SIP rules
    CreateSipRule: post('/sip-rules', {}, {}, { status: 201 }),
    GetSipRule: get('/sip-rules/{sipRuleId}', { SipRuleId: label }, {}),
    UpdateSipRule: put('/sip-rules/{sipRuleId}', { SipRuleId: label }, {}, { status: 202 }),
    ListSipRules: get(
      '/sip-rules',
      { SipMediaApplicationId: query('sip-media-application'), ...page },
      { SipRules: [{ SipRuleId: string }], NextToken: string },
    ),

    // Voice profiles
    CreateVoiceProfile: post('/voice-profiles', {}, {}, { status: 201 }),
    GetVoiceProfile: get('/voice-profiles/{VoiceProfileId}', { ...profileId }, {}),
    UpdateVoiceProfile: put('/voice-profiles/{VoiceProfileId}', { ...profileId }, {}),
    DeleteVoiceProfile: del('/voice-profiles/{VoiceProfileId}', { ...profileId }, {}, { status: 204 }),
    ListVoiceProfiles: get('/voice-profiles', { VoiceProfileDomainId: required(query), ...page }, { NextToken: string }),

    // Domains of voice profiles
    CreateVoiceProfileDomain: post('/voice-profile-domains', { ClientRequestToken: string }, {}, { status: 201 }),
    GetVoiceProfileDomain: get('/voice-profile-domains/{VoiceProfileDomainId}', { ...profileDomainId }, {}),
    UpdateVoiceProfileDomain: put('/voice-profile-domains/{VoiceProfileDomainId}', { ...profileDomainId }, {}),
    DeleteVoiceProfileDomain: del('/voice-profile-domains/{VoiceProfileDomainId}', { ...profileDomainId }, {}, { status: 204 }),
    ListVoiceProfileDomains: get('/voice-profile-domains', { ...page }, { NextToken: string }),

    // Tasks: who speaks, and in what tone
    StartSpeakerSearchTask: post(
      '/voice-connectors/{VoiceConnectorId}/speaker-search-tasks',
      { ...analysedConnectorId, ClientRequestToken: string },
      {},
      { status: 201 },
    ),
    GetSpeakerSearchTask: get('/voice-connectors/{VoiceConnectorId}/speaker-search-tasks/{SpeakerSearchTaskId}', { ...searchId }, {}),
    StopSpeakerSearchTask: post(
      '/voice-connectors/{VoiceConnectorId}/speaker-search-tasks/{SpeakerSearchTaskId}?operation=stop',
      { ...searchId },
      none,
      { status: 204 },
    ),
    StartVoiceToneAnalysisTask: post(
      '/voice-connectors/{VoiceConnectorId}/voice-tone-analysis-tasks',
      { ...analysedConnectorId, ClientRequestToken: string },
      {},
      { status: 201 },
    ),
    GetVoiceToneAnalysisTask: get(
      '/voice-connectors/{VoiceConnectorId}/voice-tone-analysis-tasks/{VoiceToneAnalysisTaskId}',
      { ...toneAnalysisId, IsCaller: required(query('isCaller', boolean)) },
      {},
    ),
    StopVoiceToneAnalysisTask: post(
      '/voice-connectors/{VoiceConnectorId}/voice-tone-analysis-tasks/{VoiceToneAnalysisTaskId}?operation=stop',
      { ...toneAnalysisId },
      none,
      { status: 204 },
    ),

    // Settings of the account
    GetGlobalSettings: get('/settings', none, { VoiceConnector: accountConnector }),
    UpdateGlobalSettings: put('/settings', { VoiceConnector: accountConnector }, {}, { status: 204 }),

    // Tags
    ListTagsForResource: get('/tags', { ResourceTYX: required(query('tyx', tyx)) }, { Tags: tags }, unnamedStatus),
    TagResource: post('/tags?operation=tag-resource', { ResourceTYX: required(tyx), Tags: required(tags) }, {}, { status: 204 }),
    UntagResource: post('/tags?operation=untag-resource', { ResourceTYX: required(tyx), TagKeys: required([tagKey]) }, {}, { status: 204 }),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListPhoneNumberOrders: null,
    ListPhoneNumbers: null,
    ListProxySessions: null,
    ListSipMediaApplications: 'SipMediaApplications',
    ListSipRules: 'SipRules',
    ListVoiceConnectorGroups: null,
    ListVoiceConnectors: null,
    ListVoiceProfileDomains: null,
    ListVoiceProfiles: null,
    SearchAvailablePhoneNumbers: null,
  },
);
