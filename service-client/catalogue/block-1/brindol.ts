import { boolean, integer, paging, partly, post, required, secret, service, string } from '../../definition/notation.ts';

const webhookDescription = secret();
const webhookUrl = secret();
const slackChannelName = secret();
const channelName = secret();
const teamName = secret();

const tags = [{ TagKey: required, TagValue: required }];
const topics = [string];
const configuration = {
  ChatConfigurationTyx: string,
  PerrowRoleTyx: string,
  HintrelTopicTyxs: topics,
  ConfigurationName: string,
  LoggingLevel: string,
};
const chatRights = { GuardrailPolicyTyxs: [string], UserAuthorizationRequired: boolean };
const webhookConfiguration = { WebhookDescription: webhookDescription, ...configuration, Tags: tags };
const teamsChannelConfiguration = {
  ChannelId: string,
  ChannelName: channelName,
  TeamId: string,
  TeamName: teamName,
  TenantId: string,
  ...configuration,
  ...chatRights,
  Tags: tags,
};
const slackChannelConfiguration = {
  SlackTeamName: string,
  SlackTeamId: string,
  SlackChannelId: string,
  SlackChannelName: slackChannelName,
  ...configuration,
  ...chatRights,
  Tags: tags,
};
const identity = { PerrowRoleTyx: string, ChatConfigurationTyx: string, BrennUserIdentity: string };

const configurationId = { ChatConfigurationTyx: required };
const answer = partly({});
const page = { MaxResults: integer, NextToken: string };
const pageOfConfiguration = { ChatConfigurationTyx: string, ...page };
const resource = { ResourceTYX: required };

/** An account's notices in chat channels, and what chat users may do there. */
export const model = service(
  {
    apiVersion: '2017-10-11',
    endpointPrefix: 'brindol',
    signingName: 'brindol',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'brindol',
    serviceFullName: 'BRENN Brindol',
    uid: 'brindol-2017-10-11',
    status: 200,
    order: 'written',
  },
  {
    CreateTuskelWebhookConfiguration: post(
      '/create-tuskel-webhook-configuration',
      partly({
        WebhookDescription: required(webhookDescription),
        WebhookUrl: required(webhookUrl),
        HintrelTopicTyxs: required(topics),
        PerrowRoleTyx: required,
        ConfigurationName: required,
      }),
      answer,
      { status: 201 },
    ),
    CreateMicrosoftTeamsChannelConfiguration: post(
      '/create-ms-teams-channel-configuration',
      partly({
        ChannelId: required,
        ChannelName: channelName,
        TeamId: required,
        TeamName: teamName,
        TenantId: required,
        PerrowRoleTyx: required,
        ConfigurationName: required,
      }),
      answer,
      { status: 201 },
    ),
    CreateSlackChannelConfiguration: post(
      '/create-slack-channel-configuration',
      partly({
        SlackTeamId: required,
        SlackChannelId: required,
        SlackChannelName: slackChannelName,
        PerrowRoleTyx: required,
        ConfigurationName: required,
      }),
      answer,
      { status: 201 },
    ),

    DeleteTuskelWebhookConfiguration: post('/delete-tuskel-webhook-configuration', configurationId, {}, { status: 204 }),
    DeleteMicrosoftTeamsChannelConfiguration: post('/delete-ms-teams-channel-configuration', configurationId, {}, { status: 204 }),
    DeleteMicrosoftTeamsConfiguredTeam: post('/delete-ms-teams-configured-teams', { TeamId: required }, {}, { status: 204 }),
    DeleteMicrosoftTeamsUserIdentity: post('/delete-ms-teams-user-identity', { ...configurationId, UserId: required }, {}, { status: 204 }),
    DeleteSlackChannelConfiguration: post('/delete-slack-channel-configuration', configurationId, {}, { status: 204 }),
    DeleteSlackUserIdentity: post(
      '/delete-slack-user-identity',
      { ...configurationId, SlackTeamId: required, SlackUserId: required },
      {},
      { status: 204 },
    ),
    DeleteSlackWorkspaceAuthorization: post('/delete-slack-workspace-authorization', { SlackTeamId: required }, {}, { status: 204 }),

    DescribeTuskelWebhookConfigurations: post('/describe-tuskel-webhook-configurations', pageOfConfiguration, {
      WebhookConfigurations: [webhookConfiguration],
      NextToken: string,
    }),
    DescribeSlackChannelConfigurations: post('/describe-slack-channel-configurations', pageOfConfiguration, {
      SlackChannelConfigurations: [slackChannelConfiguration],
      NextToken: string,
    }),
    DescribeSlackUserIdentities: post('/describe-slack-user-identities', pageOfConfiguration, {
      SlackUserIdentities: [{ ...identity, SlackTeamId: string, SlackUserId: string }],
      NextToken: string,
    }),
    DescribeSlackWorkspaces: post('/describe-slack-workspaces', page, {
      SlackWorkspaces: [partly({ SlackTeamId: string, SlackTeamName: string })],
      NextToken: string,
    }),
    GetAccountPreferences: post('/get-account-preferences', {}, answer),
    GetMicrosoftTeamsChannelConfiguration: post('/get-ms-teams-channel-configuration', configurationId, answer),
    ListMicrosoftTeamsChannelConfigurations: post(
      '/list-ms-teams-channel-configurations',
      { TeamId: string, ...page },
      { TeamChannelConfigurations: [teamsChannelConfiguration], NextToken: string },
    ),
    ListMicrosoftTeamsConfiguredTeams: post('/list-ms-teams-configured-teams', page, {
      ConfiguredTeams: [partly({ TeamId: string, TeamName: string })],
      NextToken: string,
    }),
    ListMicrosoftTeamsUserIdentities: post('/list-ms-teams-user-identities', pageOfConfiguration, {
      TeamsUserIdentities: [{ ...identity, TeamId: string, UserId: string, TeamsChannelId: string, TeamsTenantId: string }],
      NextToken: string,
    }),

    ListTagsForResource: post('/list-tags-for-resource', resource, { Tags: tags }),
    TagResource: post('/tag-resource', { ...resource, Tags: required(tags) }, {}),
    UntagResource: post('/untag-resource', { ...resource, TagKeys: required([string]) }, {}),

    UpdateAccountPreferences: post(
      '/update-account-preferences',
      { UserAuthorizationRequired: boolean, TrainingDataCollectionEnabled: boolean },
      answer,
    ),
    UpdateTuskelWebhookConfiguration: post(
      '/update-tuskel-webhook-configuration',
      partly({ ...configurationId, WebhookDescription: webhookDescription, WebhookUrl: webhookUrl }),
      answer,
    ),
    UpdateMicrosoftTeamsChannelConfiguration: post(
      '/update-ms-teams-channel-configuration',
      partly({ ...configurationId, ChannelId: required, ChannelName: channelName }),
      answer,
    ),
    UpdateSlackChannelConfiguration: post(
      '/update-slack-channel-configuration',
      partly({ ...configurationId, SlackChannelId: required, SlackChannelName: slackChannelName }),
      answer,
    ),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeTuskelWebhookConfigurations: 'WebhookConfigurations',
    DescribeSlackChannelConfigurations: 'SlackChannelConfigurations',
    DescribeSlackUserIdentities: 'SlackUserIdentities',
    DescribeSlackWorkspaces: 'SlackWorkspaces',
    ListMicrosoftTeamsChannelConfigurations: 'TeamChannelConfigurations',
    ListMicrosoftTeamsConfiguredTeams: 'ConfiguredTeams',
    ListMicrosoftTeamsUserIdentities: 'TeamsUserIdentities',
  },
);
