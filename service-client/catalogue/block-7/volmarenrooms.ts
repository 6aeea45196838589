/*
 * Declares how support cases are tied to chat channels, in three groups: channel configurations,
 * workspaces and the account's alias. Every operation is a POST with its own path under
 * `/control/`, including those that read or delete, so the path and not the HTTP method tells them
 * apart. A workspace is identified by teamId alone, a channel by teamId and channelId together.
 */
import { boolean, paging, partly, post, required, service, string } from '../../definition/notation.ts';

/**
 * Both ids are required to create, update or delete a configuration. The answer of the update
 * lists them again as optional strings instead of spreading this.
 */
const channel = { channelId: required, teamId: required };
/**
 * All four are optional here. The create operation spreads them first and then sets
 * notifyOnCaseSeverity to required; the later key wins, so moving the spread behind it would make
 * the severity optional again.
 */
const notifications = {
  notifyOnCaseSeverity: string,
  notifyOnAddCorrespondenceToCase: boolean,
  notifyOnCreateOrReopenCase: boolean,
  notifyOnResolveCase: boolean,
};

/** Support cases that are handled in channels of a chat service. */
export const model = service(
  {
    apiVersion: '2021-08-20',
    endpointPrefix: 'volmaren-rooms',
    signingName: 'volmaren-rooms',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Volmaren Rooms',
    serviceFullName: 'BRENN Volmaren Rooms',
    serviceAbbreviation: 'VolmarenRooms',
    uid: 'volmaren-rooms-2021-08-20',
    status: 200,
  },
  {
    // Channels, and the events of cases that each is told of
    CreateSlackChannelConfiguration: post(
      '/control/create-slack-channel-configuration',
      { ...channel, channelName: string, channelRoleTyx: required, ...notifications, notifyOnCaseSeverity: required },
      {},
    ),
    UpdateSlackChannelConfiguration: post(
      '/control/update-slack-channel-configuration',
      { ...channel, channelName: string, channelRoleTyx: string, ...notifications },
      { channelId: string, teamId: string, channelName: string, channelRoleTyx: string, ...notifications },
    ),
    DeleteSlackChannelConfiguration: post('/control/delete-slack-channel-configuration', { ...channel }, {}),
    ListSlackChannelConfigurations: post(
      '/control/list-slack-channel-configurations',
      { nextToken: string },
      partly({ nextToken: string }),
    ),

    // Workspaces
    RegisterSlackWorkspaceForOrganization: post(
      '/control/register-slack-workspace-for-organization',
      { teamId: required },
      { accountType: string, teamId: string, teamName: string },
    ),
    DeleteSlackWorkspaceConfiguration: post('/control/delete-slack-workspace-configuration', { teamId: required }, {}),
    ListSlackWorkspaceConfigurations: post(
      '/control/list-slack-workspace-configurations',
      { nextToken: string },
      partly({ nextToken: string }),
    ),

    // The account's alias
    PutAccountAlias: post('/control/put-account-alias', { accountAlias: required }, {}),
    GetAccountAlias: post('/control/get-account-alias', {}, { accountAlias: string }),
    DeleteAccountAlias: post('/control/delete-account-alias', {}, {}),
  },
);

/**
 * No limit is named because both list operations take only nextToken, and null stands where an
 * entry could name the result list.
 */
export const pages = paging({ token: 'nextToken' }, { ListSlackChannelConfigurations: null, ListSlackWorkspaceConfigurations: null });
