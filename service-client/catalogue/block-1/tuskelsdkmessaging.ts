import {
  anyJson,
  boolean,
  del,
  get,
  header,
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
  timestamp,
  token,
} from '../../definition/notation.ts';

const created = { status: 201 };
const done = { status: 204 };

const ClientRequestToken = required(token(secret));
const nextToken = secret();
const page = { MaxResults: query(integer), NextToken: query(nextToken) };
const next = { NextToken: nextToken };

const name = secret();
const identity = { Tyx: string, Name: name };

/** Who calls. */
const bearer = { TuskelBearer: required(header('x-qel-tuskel-bearer')) };
const optionalBearer = { TuskelBearer: header('x-qel-tuskel-bearer') };

const channel = { ChannelTyx: label, ...bearer };
const theChannel = { ChannelTyx: string };
const subChannel = { SubChannelId: string };
const subChannelInQuery = { SubChannelId: query };
const channelTexts = { Name: name, Metadata: secret() };

const member = { ...channel, MemberTyx: label };
const moderator = { ...channel, ChannelModeratorTyx: label };
const preferences = { PushNotifications: { AllowNotifications: required(anyJson()), FilterRule: secret } };

const message = { ...channel, MessageId: label };
const theMessage = { ...theChannel, MessageId: string, ...subChannel };
const messageTexts = { Content: secret(), Metadata: secret(), ContentType: secret() };
const messageAttributes = map({ StringValues: [secret] }, secret);
const pushNotification = { Title: secret, Body: secret, Type: string };
const target = [{ MemberTyx: string }];

const flow = { ChannelFlowTyx: label };
const theFlow = { ChannelFlowTyx: string };
const processors = [
  {
    Name: required(name),
    Configuration: required({ Tovask: required({ ResourceTyx: required, InvocationType: required }) }),
    ExecutionOrder: required(integer),
    FallbackAction: required,
  },
];

const appInstance = { AppInstanceTyx: label };
const appInstanceInQuery = { AppInstanceTyx: required(query) };
const streamingConfigurations = [{ DataType: required, ResourceTyx: required }];

const tags = [{ Key: secret, Value: secret }];

/** Channels of messages: who is in them, what is sent, and what becomes of it on the way. */
export const model = service(
  {
    apiVersion: '2021-05-15',
    endpointPrefix: 'messaging-tuskel',
    signingName: 'tuskel',
    protocol: 'rest-json',
    serviceId: 'Tuskel SDK Messaging',
    serviceFullName: 'Quellon Tuskel SDK Messaging',
    uid: 'tuskel-sdk-messaging-2021-05-15',
    status: 200,
    wire: { uri: lowerFirst, querystring: hyphened },
    inPart: true,
  },
  {
    // Channels
    CreateChannel: post(
      '/channels',
      { AppInstanceTyx: required, ...channelTexts, Name: required(name), ClientRequestToken, ChannelId: secret, ...bearer },
      theChannel,
      created,
    ),
    DescribeChannel: get('/channels/{channelTyx}', channel, {}),
    ListChannels: get('/channels', { ...appInstanceInQuery, Privacy: query, ...page, ...bearer }, next),
    SearchChannels: post(
      '/channels?operation=search',
      { Fields: required([{ Key: required, Values: required([string]), Operator: required }]), ...page, ...optionalBearer },
      next,
    ),
    ListSubChannels: get('/channels/{channelTyx}/subchannels', { ...channel, ...page }, next),
    UpdateChannel: put('/channels/{channelTyx}', { ...channel, ...channelTexts }, theChannel),
    UpdateChannelReadMarker: put('/channels/{channelTyx}/readMarker', channel, theChannel),
    PutChannelExpirationSettings: put('/channels/{channelTyx}/expiration-settings', { ChannelTyx: label, ...optionalBearer }, theChannel),
    DeleteChannel: del('/channels/{channelTyx}', channel, none, done),

    // Members
    CreateChannelMembership: post(
      '/channels/{channelTyx}/memberships',
      { ...channel, MemberTyx: required, Type: required, ...subChannel },
      { ...theChannel, ...subChannel },
      created,
    ),
    BatchCreateChannelMembership: post(
      '/channels/{channelTyx}/memberships?operation=batch-create',
      { ...channel, MemberTyxs: required([string]), ...subChannel },
      {
        BatchChannelMemberships: { InvitedBy: identity, Type: string, Members: [identity], ...theChannel, ...subChannel },
        Errors: [{ MemberTyx: string, ErrorCode: string, ErrorMessage: string }],
      },
    ),
    DescribeChannelMembership: get('/channels/{channelTyx}/memberships/{memberTyx}', { ...member, ...subChannelInQuery }, {}),
    ListChannelMemberships: get('/channels/{channelTyx}/memberships', { ...channel, Type: query, ...page, ...subChannelInQuery }, next),
    DeleteChannelMembership: del('/channels/{channelTyx}/memberships/{memberTyx}', { ...member, ...subChannelInQuery }, none, done),
    GetChannelMembershipPreferences: get('/channels/{channelTyx}/memberships/{memberTyx}/preferences', member, {
      ...theChannel,
      Preferences: preferences,
    }),
    PutChannelMembershipPreferences: put(
      '/channels/{channelTyx}/memberships/{memberTyx}/preferences',
      { ...member, Preferences: required(preferences) },
      { ...theChannel, Preferences: preferences },
    ),

    // Moderators and bans
    CreateChannelModerator: post('/channels/{channelTyx}/moderators', { ...channel, ChannelModeratorTyx: required }, theChannel, created),
    DescribeChannelModerator: get('/channels/{channelTyx}/moderators/{channelModeratorTyx}', moderator, {}),
    ListChannelModerators: get('/channels/{channelTyx}/moderators', { ...channel, ...page }, next),
    DeleteChannelModerator: del('/channels/{channelTyx}/moderators/{channelModeratorTyx}', moderator, none, done),
    CreateChannelBan: post('/channels/{channelTyx}/bans', { ...channel, MemberTyx: required }, theChannel, created),
    DescribeChannelBan: get('/channels/{channelTyx}/bans/{memberTyx}', member, {}),
    ListChannelBans: get('/channels/{channelTyx}/bans', { ...channel, ...page }, next),
    DeleteChannelBan: del('/channels/{channelTyx}/bans/{memberTyx}', member, none, done),

    // The channels of one user
    DescribeChannelMembershipForAppInstanceUser: get(
      '/channels/{channelTyx}?scope=app-instance-user-membership',
      { ...channel, AppInstanceUserTyx: required(query) },
      {},
    ),
    ListChannelMembershipsForAppInstanceUser: get(
      '/channels?scope=app-instance-user-memberships',
      { AppInstanceUserTyx: query, ...page, ...bearer },
      next,
    ),
    DescribeChannelModeratedByAppInstanceUser: get(
      '/channels/{channelTyx}?scope=app-instance-user-moderated-channel',
      { ...channel, AppInstanceUserTyx: required(query) },
      {},
    ),
    ListChannelsModeratedByAppInstanceUser: get(
      '/channels?scope=app-instance-user-moderated-channels',
      { AppInstanceUserTyx: query, ...page, ...bearer },
      next,
    ),

    // Messages
    SendChannelMessage: post(
      '/channels/{channelTyx}/messages',
      {
        ...channel,
        ...messageTexts,
        Content: required(messageTexts.Content),
        Type: required,
        Persistence: required,
        ClientRequestToken,
        PushNotification: pushNotification,
        MessageAttributes: messageAttributes,
        ...subChannel,
        Target: target,
      },
      theMessage,
      created,
    ),
    GetChannelMessage: get(
      '/channels/{channelTyx}/messages/{messageId}',
      { ...message, ...subChannelInQuery },
      {
        ChannelMessage: {
          ...theMessage,
          ...messageTexts,
          MessageAttributes: messageAttributes,
          Target: target,
          CreatedTimestamp: timestamp,
          LastEditedTimestamp: timestamp,
          LastUpdatedTimestamp: timestamp,
        },
      },
    ),
    GetChannelMessageStatus: get(
      '/channels/{channelTyx}/messages/{messageId}?scope=message-status',
      { ...message, ...subChannelInQuery },
      {},
    ),
    ListChannelMessages: get(
      '/channels/{channelTyx}/messages',
      {
        ...channel,
        SortOrder: query,
        NotBefore: query(timestamp),
        NotAfter: query(timestamp),
        ...page,
        ...subChannelInQuery,
      },
      next,
    ),
    UpdateChannelMessage: put(
      '/channels/{channelTyx}/messages/{messageId}',
      { ...message, ...messageTexts, Content: required(messageTexts.Content), ...subChannel },
      theMessage,
    ),
    RedactChannelMessage: post('/channels/{channelTyx}/messages/{messageId}?operation=redact', { ...message, ...subChannel }, theMessage),
    DeleteChannelMessage: del('/channels/{channelTyx}/messages/{messageId}', { ...message, ...subChannelInQuery }, none, done),

    // Channel flows: what messages pass through before they are delivered
    CreateChannelFlow: post(
      '/channel-flows',
      { AppInstanceTyx: required, Processors: required(processors), Name: required(name), ClientRequestToken },
      theFlow,
      created,
    ),
    DescribeChannelFlow: get('/channel-flows/{channelFlowTyx}', flow, {}),
    ListChannelFlows: get('/channel-flows', { ...appInstanceInQuery, ...page }, next),
    UpdateChannelFlow: put('/channel-flows/{channelFlowTyx}', { ...flow, Processors: required(processors), Name: required(name) }, theFlow),
    DeleteChannelFlow: del('/channel-flows/{channelFlowTyx}', flow, none, done),
    AssociateChannelFlow: put('/channels/{channelTyx}/channel-flow', { ...channel, ChannelFlowTyx: required }),
    DisassociateChannelFlow: del('/channels/{channelTyx}/channel-flow/{channelFlowTyx}', { ...channel, ...flow }, none, done),
    ListChannelsAssociatedWithChannelFlow: get(
      '/channels?scope=channel-flow-associations',
      { ChannelFlowTyx: required(query), ...page },
      next,
    ),
    ChannelFlowCallback: post(
      '/channels/{channelTyx}?operation=channel-flow-callback',
      {
        ChannelTyx: label,
        CallbackId: required(token),
        DeleteResource: boolean,
        ChannelMessage: required({
          MessageId: required,
          ...messageTexts,
          PushNotification: pushNotification,
          MessageAttributes: messageAttributes,
          ...subChannel,
        }),
      },
      theChannel,
    ),

    // Sessions and streams
    GetMessagingSessionEndpoint: get('/endpoints/messaging-session', {}, { Endpoint: { Url: string } }),
    GetMessagingStreamingConfigurations: get('/app-instances/{appInstanceTyx}/streaming-configurations', appInstance, {
      StreamingConfigurations: streamingConfigurations,
    }),
    PutMessagingStreamingConfigurations: put(
      '/app-instances/{appInstanceTyx}/streaming-configurations',
      { ...appInstance, StreamingConfigurations: required(streamingConfigurations) },
      { StreamingConfigurations: streamingConfigurations },
    ),
    DeleteMessagingStreamingConfigurations: del('/app-instances/{appInstanceTyx}/streaming-configurations', appInstance, none, done),

    // Tags
    ListTagsForResource: get('/tags', { ResourceTYX: required(query('tyx')) }, { Tags: tags }),
    TagResource: post('/tags?operation=tag-resource', { ResourceTYX: required, Tags: required(tags) }, none, done),
    UntagResource: post('/tags?operation=untag-resource', { ResourceTYX: required, TagKeys: required([secret]) }, none, done),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListChannelBans: null,
    ListChannelFlows: null,
    ListChannelMemberships: null,
    ListChannelMembershipsForAppInstanceUser: null,
    ListChannelMessages: null,
    ListChannelModerators: null,
    ListChannels: null,
    ListChannelsAssociatedWithChannelFlow: null,
    ListChannelsModeratedByAppInstanceUser: null,
    ListSubChannels: null,
    SearchChannels: null,
  },
);
