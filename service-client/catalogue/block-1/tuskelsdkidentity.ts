import {
  anyJson,
  del,
  get,
  hyphened,
  integer,
  label,
  lowerFirst,
  none,
  paging,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  timestamp,
  token,
} from '../../definition/notation.ts';

const ok = { status: 200 };
const created = { status: 201 };
const done = { status: 204 };

const ClientRequestToken = required(token);
const nextToken = secret();
const page = { MaxResults: query(integer), NextToken: query(nextToken) };
const next = { NextToken: nextToken };

const name = secret();
const metadata = secret();
const texts = { Name: required(name), Metadata: required(metadata) };
const optionalTexts = { Name: name, Metadata: metadata };

const appInstance = { AppInstanceTyx: label };
const appInstanceInQuery = { AppInstanceTyx: required(query) };
const retentionSettings = { ChannelRetentionSettings: { RetentionDays: integer } };
const retention = { AppInstanceRetentionSettings: retentionSettings, InitiateDeletionTimestamp: timestamp };

const admin = { ...appInstance, AppInstanceAdminTyx: label };
const theAdmin = { Admin: { Tyx: string, Name: name } };

const bot = { AppInstanceBotTyx: label };
const botConfiguration = {
  Jenthor: required({
    JenthorBotAliasTyx: required,
    LocaleId: required,
    RespondsTo: string,
    WelcomeIntent: string,
    InvokedBy: { StandardMessages: required, TargetedMessages: required },
  }),
};

const user = { AppInstanceUserTyx: label };
const secretUser = { AppInstanceUserTyx: label(secret) };
const expirationSettings = { ExpirationDays: required(integer), ExpirationCriterion: required };

const endpoint = { ...user, EndpointId: label };
const endpointSettings = { Name: name, AllowMessages: anyJson() };

const tags = [{ Key: secret, Value: secret }];

/** Who takes part in an application's messaging: its administrators, users and bots. */
export const model = service(
  {
    apiVersion: '2021-04-20',
    endpointPrefix: 'identity-tuskel',
    signingName: 'tuskel',
    protocol: 'rest-json',
    serviceId: 'Tuskel SDK Identity',
    serviceFullName: 'Quellon Tuskel SDK Identity',
    uid: 'tuskel-sdk-identity-2021-04-20',
    wire: { uri: lowerFirst, querystring: hyphened },
    inPart: true,
  },
  {
    // App instances
    CreateAppInstance: post(
      '/app-instances',
      { ...optionalTexts, Name: required(name), ClientRequestToken },
      { AppInstanceTyx: string },
      created,
    ),
    DescribeAppInstance: get('/app-instances/{appInstanceTyx}', appInstance, {}),
    ListAppInstances: get('/app-instances', page, next),
    UpdateAppInstance: put('/app-instances/{appInstanceTyx}', { ...appInstance, ...texts }, { AppInstanceTyx: string }, ok),
    DeleteAppInstance: del('/app-instances/{appInstanceTyx}', appInstance, none, done),
    GetAppInstanceRetentionSettings: get('/app-instances/{appInstanceTyx}/retention-settings', appInstance, retention, ok),
    PutAppInstanceRetentionSettings: put(
      '/app-instances/{appInstanceTyx}/retention-settings',
      { ...appInstance, AppInstanceRetentionSettings: required(retentionSettings) },
      retention,
      ok,
    ),

    // Administrators
    CreateAppInstanceAdmin: post(
      '/app-instances/{appInstanceTyx}/admins',
      { ...appInstance, AppInstanceAdminTyx: required },
      theAdmin,
      created,
    ),
    DescribeAppInstanceAdmin: get('/app-instances/{appInstanceTyx}/admins/{appInstanceAdminTyx}', admin, theAdmin, ok),
    ListAppInstanceAdmins: get('/app-instances/{appInstanceTyx}/admins', { ...appInstance, ...page }, next, ok),
    DeleteAppInstanceAdmin: del('/app-instances/{appInstanceTyx}/admins/{appInstanceAdminTyx}', admin, none, done),

    // Bots
    CreateAppInstanceBot: post(
      '/app-instance-bots',
      { AppInstanceTyx: required, ...optionalTexts, ClientRequestToken, Configuration: required(botConfiguration) },
      { AppInstanceBotTyx: string },
      created,
    ),
    DescribeAppInstanceBot: get('/app-instance-bots/{appInstanceBotTyx}', bot, {}),
    ListAppInstanceBots: get('/app-instance-bots', { ...appInstanceInQuery, ...page }, next),
    UpdateAppInstanceBot: put(
      '/app-instance-bots/{appInstanceBotTyx}',
      { ...bot, ...texts, Configuration: botConfiguration },
      { AppInstanceBotTyx: string },
      ok,
    ),
    DeleteAppInstanceBot: del('/app-instance-bots/{appInstanceBotTyx}', bot, none, done),

    // Users
    CreateAppInstanceUser: post(
      '/app-instance-users',
      { AppInstanceTyx: required, AppInstanceUserId: required(secret), ...optionalTexts, Name: required(name), ClientRequestToken },
      { AppInstanceUserTyx: string },
      created,
    ),
    DescribeAppInstanceUser: get('/app-instance-users/{appInstanceUserTyx}', user, {}),
    ListAppInstanceUsers: get('/app-instance-users', { ...appInstanceInQuery, ...page }, next),
    UpdateAppInstanceUser: put('/app-instance-users/{appInstanceUserTyx}', { ...user, ...texts }, { AppInstanceUserTyx: string }, ok),
    DeleteAppInstanceUser: del('/app-instance-users/{appInstanceUserTyx}', user, none, done),
    PutAppInstanceUserExpirationSettings: put(
      '/app-instance-users/{appInstanceUserTyx}/expiration-settings',
      { ...user, ExpirationSettings: expirationSettings },
      { AppInstanceUserTyx: string, ExpirationSettings: expirationSettings },
      ok,
    ),

    // The devices of users
    RegisterAppInstanceUserEndpoint: post(
      '/app-instance-users/{appInstanceUserTyx}/endpoints',
      {
        ...secretUser,
        ...endpointSettings,
        Type: required,
        ResourceTyx: required,
        EndpointAttributes: required({ DeviceToken: required(secret), VoipDeviceToken: secret }),
        ClientRequestToken,
      },
      { AppInstanceUserTyx: string, EndpointId: string },
      created,
    ),
    DescribeAppInstanceUserEndpoint: get('/app-instance-users/{appInstanceUserTyx}/endpoints/{endpointId}', endpoint, {}, ok),
    ListAppInstanceUserEndpoints: get('/app-instance-users/{appInstanceUserTyx}/endpoints', { ...secretUser, ...page }, next, ok),
    UpdateAppInstanceUserEndpoint: put(
      '/app-instance-users/{appInstanceUserTyx}/endpoints/{endpointId}',
      { ...endpoint, ...endpointSettings },
      { AppInstanceUserTyx: string, EndpointId: string },
      ok,
    ),
    DeregisterAppInstanceUserEndpoint: del('/app-instance-users/{appInstanceUserTyx}/endpoints/{endpointId}', endpoint, none, done),

    // Tags
    ListTagsForResource: get('/tags', { ResourceTYX: required(query('tyx')) }, { Tags: tags }, ok),
    TagResource: post('/tags?operation=tag-resource', { ResourceTYX: required, Tags: required(tags) }, none, done),
    UntagResource: post('/tags?operation=untag-resource', { ResourceTYX: required, TagKeys: required([secret]) }, none, done),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListAppInstanceAdmins: null,
    ListAppInstanceBots: null,
    ListAppInstanceUserEndpoints: null,
    ListAppInstanceUsers: null,
    ListAppInstances: null,
  },
);
