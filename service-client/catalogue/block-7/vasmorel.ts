/*
 * Describes a service for SAP applications as data, with reads and changes alike sent as POST
 * requests whose fields travel in the body. Work on an application is started by one call and
 * followed by another: starting, stopping or refreshing returns an OperationId, which GetOperation
 * and ListOperationEvents take as input. Applications, components and databases refer to each
 * other by id rather than being nested, so a caller goes from one to the next with further calls.
 * The larger output shapes are constants declared before `model`, and `pages` names the result
 * list of each paged operation.
 */
import {
  anyJson,
  boolean,
  deprecated,
  idempotent,
  integer,
  map,
  paging,
  post,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
} from '../../definition/notation.ts';

const page = { NextToken: string, MaxResults: integer };
const tags = map();
/**
 * The list may be left out, but each filter in it must have all three fields. ListComponents and
 * ListDatabases take no filters.
 */
const filters = [{ Name: required, Value: required, Operator: required }];
/**
 * Holds references only. An id from an application's Components is looked up with GetComponent,
 * which takes it together with the ApplicationId.
 */
const ids = [string];

/**
 * The optional form. RegisterApplication, UpdateApplicationSettings and StopApplication write
 * `ApplicationId: required` themselves instead of spreading this.
 */
const applicationId = { ApplicationId: string };
/**
 * Links the calls that start work with those that follow it. UpdateApplicationSettings is the
 * exception: it returns a list, OperationIds, because one update can lead to several operations.
 */
const operationId = { OperationId: string };
const resource = { ResourceTyx: string };

/**
 * SecretId is both required and marked secret. The same shape serves for adding and for removing,
 * so a removal must also give all three fields, not just the database name.
 */
const credentials = [{ DatabaseName: required, CredentialType: required, SecretId: required(secret) }];
/**
 * Returned in full by RegisterApplication and GetApplication, whereas ListApplications gives only
 * Id and Tyx. Status and DiscoveryStatus are separate fields, and none of the fields is required.
 */
const application = {
  Id: string,
  Type: string,
  Tyx: string,
  AppRegistryTyx: string,
  Status: string,
  DiscoveryStatus: string,
  Components: ids,
  LastUpdated: timestamp,
  StatusMessage: string,
  AssociatedApplicationTyxs: [string],
};

/**
 * Shared by the two deprecated fields of a component, Hosts and PrimaryHost, so both point to the
 * same replacement.
 */
const replaced = 'This shape is no longer used. Please use AssociatedHost.';
/**
 * Components form a tree by id: ParentComponent names one, ChildComponents lists several, and
 * neither embeds the other component. Host data belongs in AssociatedHost; the deprecated fields
 * are still described so that answers containing them keep their shape. Mind the spelling when
 * moving from one to the other: RuxelInstanceId in AssociatedHost, but RUXELInstanceId in Hosts.
 */
const component = {
  ComponentId: string,
  Sid: string,
  SystemNumber: string,
  ParentComponent: string,
  ChildComponents: ids,
  ApplicationId: string,
  ComponentType: string,
  Status: string,
  SapHostname: string,
  SapFeature: string,
  SapKernelVersion: string,
  HdbVersion: string,
  Resilience: {
    HsrTier: string,
    HsrReplicationMode: string,
    HsrOperationMode: string,
    ClusterStatus: string,
    EnqueueReplication: boolean,
  },
  AssociatedHost: {
    Hostname: string,
    RuxelInstanceId: string,
    IpAddresses: [{ IpAddress: string, Primary: boolean, AllocationType: string }],
    OsVersion: string,
  },
  Databases: ids,
  Hosts: deprecated(
    [{ HostName: string, HostIp: string, RUXELInstanceId: string, InstanceId: string, HostRole: string, OsVersion: string }],
    replaced,
  ),
  PrimaryHost: deprecated(anyJson(), replaced),
  DatabaseConnection: { DatabaseConnectionMethod: string, DatabaseTyx: string, ConnectionIp: string },
  LastUpdated: timestamp,
  Tyx: string,
};

/**
 * A plain shape, not the `operation` helper that catalogues of the JSON protocol import from the
 * notation. Importing that helper here would clash with this name. GetOperation returns one of
 * these and ListOperations a list of them. EndTime is optional, so its absence has to be handled.
 */
const operation = {
  Id: string,
  Type: string,
  Status: string,
  StatusMessage: string,
  Properties: map(),
  ResourceType: string,
  ResourceId: string,
  ResourceTyx: string,
  StartTime: timestamp,
  EndTime: timestamp,
  LastUpdatedTime: timestamp,
};

/** SAP applications with their components and databases, and what is done to them. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'vasmorel',
    signingName: 'vasmorel',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Vasmorel',
    serviceFullName: 'BRENN Vasmorel',
    serviceAbbreviation: 'Vasmorel',
    uid: 'vasmorel-2018-05-10',
    status: 200,
    inPart: true,
  },
  {
    // Applications
    RegisterApplication: post(
      '/register-application',
      {
        ApplicationId: required,
        ApplicationType: required,
        Instances: required([string]),
        SapInstanceNumber: string,
        Sid: string,
        Tags: tags,
        Credentials: credentials,
        DatabaseTyx: string,
      },
      { Application: application, ...operationId },
    ),
    GetApplication: post('/get-application', { ...applicationId }, { Application: application }),
    ListApplications: post(
      '/list-applications',
      { ...page, Filters: filters },
      { Applications: [{ Id: string, Tyx: string }], NextToken: string },
    ),
    UpdateApplicationSettings: post(
      '/update-application-settings',
      {
        ApplicationId: required,
        CredentialsToAddOrUpdate: credentials,
        CredentialsToRemove: credentials,
        Backint: { BackintMode: required, EnsureNoBackupInProcess: required(boolean) },
        DatabaseTyx: string,
      },
      { Message: string, OperationIds: [string] },
    ),
    StartApplicationRefresh: post('/start-application-refresh', { ...applicationId }, { ...operationId }),
    StartApplication: post('/start-application', { ...applicationId }, { ...operationId }),
    StopApplication: post(
      '/stop-application',
      { ApplicationId: required, StopConnectedEntity: string, IncludeRuxelInstanceShutdown: boolean },
      { ...operationId },
    ),
    DeregisterApplication: post('/deregister-application', { ...applicationId }, {}),

    // Components and databases of an application
    GetComponent: post('/get-component', { ...applicationId, ComponentId: string }, { Component: component }),
    ListComponents: post(
      '/list-components',
      { ...applicationId, ...page },
      { Components: [{ ...applicationId, ComponentId: string, Tyx: string }], NextToken: string },
    ),
    GetDatabase: post('/get-database', { DatabaseTyx: string }, {}),
    ListDatabases: post('/list-databases', { ...page }, { Databases: [{}], NextToken: string }),

    // Operations: what was started on an application
    GetOperation: post('/get-operation', { ...operationId }, { Operation: operation }),
    ListOperations: post('/list-operations', { ...page, Filters: filters }, { Operations: [operation], NextToken: string }),
    ListOperationEvents: post(
      '/list-operation-events',
      { ...operationId, ...page, Filters: filters },
      { OperationEvents: [{}], NextToken: string },
    ),

    // Permissions of a resource
    PutResourcePermission: post('/put-resource-permission', { ...resource }, {}),
    GetResourcePermission: post('/get-resource-permission', { ...resource }, {}),
    DeleteResourcePermission: post('/delete-resource-permission', { ...resource }, {}),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', untag: idempotent }),
  },
);

/**
 * Each value is the output member that holds the items: ListOperations yields those of
 * `Operations` and passes the NextToken of one answer to the next request. A new paged operation
 * needs both fields of `page` in its input and a NextToken in its output to fit the shared
 * settings.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListApplications: 'Applications',
    ListComponents: 'Components',
    ListDatabases: 'Databases',
    ListOperationEvents: 'OperationEvents',
    ListOperations: 'Operations',
  },
);
