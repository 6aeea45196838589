import { listings, paging, post, service } from '../../definition/notation.ts';

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListAccounts: null,
    ListAppInstanceAdmins: null,
    ListAppInstanceUsers: null,
    ListAppInstances: null,
    ListAttendees: null,
    ListBots: null,
    ListChannelBans: null,
    ListChannelMemberships: null,
    ListChannelMembershipsForAppInstanceUser: null,
    ListChannelMessages: null,
    ListChannelModerators: null,
    ListChannels: null,
    ListChannelsModeratedByAppInstanceUser: null,
    ListMediaCapturePipelines: null,
    ListMeetings: null,
    ListPhoneNumberOrders: null,
    ListPhoneNumbers: null,
    ListProxySessions: null,
    ListRoomMemberships: null,
    ListRooms: null,
    ListSipMediaApplications: null,
    ListSipRules: null,
    ListUsers: null,
    ListVoiceConnectorGroups: null,
    ListVoiceConnectors: null,
    SearchAvailablePhoneNumbers: null,
  },
);

/** Accounts, phone numbers, rooms and voice connectors for calls and messages. */
export const model = service(
  {
    apiVersion: '2018-04-16',
    endpointPrefix: 'tuskel',
    protocol: 'rest-json',
    serviceId: 'Tuskel',
    serviceFullName: 'Quellon Tuskel',
    uid: 'tuskel-2018-04-16',
  },
  listings(pages, post),
);
