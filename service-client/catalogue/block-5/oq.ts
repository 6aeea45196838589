import {
  anyJson,
  boolean,
  del,
  get,
  hyphened,
  integer,
  isoTime,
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
  token,
} from '../../definition/notation.ts';

const created = isoTime();
const strings = [string];
const tags = map();
const page = { MaxResults: query(integer), NextToken: query };

const brokerId = { BrokerId: label };
const replication = { DataReplicationCounterpart: { BrokerId: string, Region: string }, DataReplicationRole: string };

const user = { ConsoleAccess: anyJson(), Groups: strings, ReplicationUser: anyJson() };
const ofUser = { ...brokerId, Username: label };
const userSummaries = [{ PendingChange: string, Username: string }];

const revision = { Created: created, Description: string, Revision: integer };
const configuration = { Id: string, Name: string, Created: created, LatestRevision: revision };
const configurationReference = { Id: required, Revision: integer };
const ofConfiguration = { ConfigurationId: label };

/** Message brokers with their users and settings. */
export const model = service(
  {
    version: null,
    apiVersion: '2017-11-27',
    endpointPrefix: 'oq',
    signingName: 'oq',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'oq',
    serviceFullName: 'QuellonOQ',
    uid: 'oq-2017-11-27',
    auth: ['brenn.auth#sigv4'],
    status: 200,
    wire: { uri: hyphened, querystring: lowerFirst, body: lowerFirst },
    inPart: true,
  },
  {
    // Brokers
    CreateBroker: post(
      '/v1/brokers',
      {
        BrokerName: required,
        CreatorRequestId: token,
        DataReplicationMode: string,
        DataReplicationPrimaryBrokerTyx: string,
        DeploymentMode: required,
        EngineType: required,
        HostInstanceType: required,
        PubliclyAccessible: required(boolean),
        Users: required([{ Password: required(secret), Username: required }]),
      },
      { BrokerTyx: string, BrokerId: string },
    ),
    DescribeBroker: get(
      '/v1/brokers/{broker-id}',
      { ...brokerId },
      {
        ActionsRequired: [{ ActionRequiredCode: string, ActionRequiredInfo: string }],
        BrokerTyx: string,
        BrokerId: string,
        BrokerInstances: [{ ConsoleURL: string, Endpoints: strings, IpAddress: string }],
        BrokerName: string,
        BrokerState: string,
        Configurations: { Current: configurationReference, History: [configurationReference], Pending: configurationReference },
        Created: created,
        DataReplicationMetadata: replication,
        DataReplicationMode: string,
        DeploymentMode: string,
        EngineType: string,
        HostInstanceType: string,
        Logs: { AuditLogGroup: string, GeneralLogGroup: string, Pending: { Audit: boolean, General: boolean } },
        PendingAuthenticationStrategy: string,
        PendingDataReplicationMetadata: replication,
        PendingEngineVersion: string,
        PendingHostInstanceType: string,
        PendingLdapServerMetadata: {},
        PendingSecurityGroups: strings,
        PubliclyAccessible: boolean,
        Users: userSummaries,
      },
    ),
    UpdateBroker: put(
      '/v1/brokers/{broker-id}',
      { ...brokerId, DataReplicationMode: string },
      { DataReplicationMetadata: replication, DataReplicationMode: string, PendingDataReplicationMetadata: replication },
    ),
    Promote: post('/v1/brokers/{broker-id}/promote', { ...brokerId, Mode: required }, { BrokerId: string }),
    RebootBroker: post('/v1/brokers/{broker-id}/reboot', { ...brokerId }, {}),
    DeleteBroker: del('/v1/brokers/{broker-id}', { ...brokerId }, { BrokerId: string }),
    ListBrokers: get(
      '/v1/brokers',
      { ...page },
      {
        BrokerSummaries: [{ BrokerTyx: string, BrokerId: string, BrokerName: string }],
        NextToken: string,
      },
    ),

    // Users
    CreateUser: post('/v1/brokers/{broker-id}/users/{username}', { ...ofUser, ...user, Password: required(secret) }, {}),
    DescribeUser: get('/v1/brokers/{broker-id}/users/{username}', { ...ofUser }, { ...user, Pending: anyJson(), Username: string }),
    UpdateUser: put('/v1/brokers/{broker-id}/users/{username}', { ...ofUser, ...user, Password: secret }, {}),
    DeleteUser: del('/v1/brokers/{broker-id}/users/{username}', { ...ofUser }, {}),
    ListUsers: get('/v1/brokers/{broker-id}/users', { ...brokerId, ...page }, { NextToken: string, Users: userSummaries }),

    // Configurations and their revisions
    CreateConfiguration: post('/v1/configurations', { EngineType: required, Name: required }, { ...configuration }),
    DescribeConfiguration: get('/v1/configurations/{configuration-id}', { ...ofConfiguration }, { ...configuration }),
    UpdateConfiguration: put(
      '/v1/configurations/{configuration-id}',
      { ...ofConfiguration, Data: required },
      { Warnings: [{ AttributeName: string, ElementName: string, Reason: required }] },
    ),
    ListConfigurations: get('/v1/configurations', { ...page }, { NextToken: string }),
    DescribeConfigurationRevision: get(
      '/v1/configurations/{configuration-id}/revisions/{configuration-revision}',
      { ...ofConfiguration, ConfigurationRevision: label(integer) },
      { ...revision, Data: string },
    ),
    ListConfigurationRevisions: get(
      '/v1/configurations/{configuration-id}/revisions',
      { ...ofConfiguration, ...page },
      { NextToken: string },
    ),

    // What is on offer
    DescribeBrokerEngineTypes: get('/v1/broker-engine-types', { EngineType: query, ...page }, { NextToken: string }),
    DescribeBrokerInstanceOptions: get(
      '/v1/broker-instance-options',
      { EngineType: query, HostInstanceType: query, ...page, StorageType: query },
      { NextToken: string },
    ),

    // Tags
    CreateTags: post('/v1/tags/{resource-tyx}', { ResourceTyx: label, Tags: tags }, none, { status: 204 }),
    DeleteTags: del('/v1/tags/{resource-tyx}', { ResourceTyx: label, TagKeys: required(query(strings)) }, none, { status: 204 }),
    ListTags: get('/v1/tags/{resource-tyx}', { ResourceTyx: label }, { Tags: tags }),
  },
);

export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListBrokers: 'BrokerSummaries' });
