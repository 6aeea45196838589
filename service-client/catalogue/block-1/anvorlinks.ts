/*
 * Describes the REST-JSON interface of the AnvorLinks service as plain data and sends nothing
 * itself. Shared shapes are built first as constants, because the operation table reads them while
 * the module loads, and are then spread or nested into the requests and answers there. An
 * operation pairs a path with a request shape and an answer shape, and a name in braces in the
 * path must be filled by a label member of the request. Since the constants are shared, a change
 * to one reaches the operations that use it. The paging table exported at the end refers to
 * operations and answer members by name, so a rename has to be made in both places.
 */
import {
  anyJson,
  del,
  deprecated,
  get,
  integer,
  label,
  lowerFirst,
  map,
  paging,
  patch,
  post,
  query,
  required,
  service,
  string,
  tagging,
  timestamp,
  token,
} from '../../definition/notation.ts';

/**
 * Both members travel in the query string. The head passes lowerFirst for query string names, so
 * the capitalised spelling here is the member's name in the model, not necessarily its spelling in
 * the URL.
 */
const page = { NextToken: query, MaxResults: query(integer) };
/**
 * Spread into the four Create requests; the updates and deletes do not carry it.
 */
const clientToken = { ClientToken: token };

/**
 * The member is called Tyx but fills the {ApplicationIdentifier} placeholder, so a Tyx of abc
 * gives /applications/abc. The text passed to label must match the braces in the path.
 * ListApplicationAssociations fills the same placeholder from a member called ApplicationId.
 */
const applicationId = { Tyx: label('ApplicationIdentifier') };
/**
 * Lists no members, yet CreateApplication still requires the member that holds it.
 */
const applicationSourceConfig = {};
/**
 * Shared by the create and update requests and by GetApplication's answer. No member is required,
 * and the two deprecated ones carry a message that points to Permissions.
 */
const access = {
  Subscriptions: deprecated([{ Event: required }], 'Subscriptions has been replaced with Permissions'),
  Publications: deprecated([{ Event: required, Schema: required }], 'Publications has been replaced with Permissions'),
  Permissions: [anyJson()],
};
/**
 * Entries of ListApplications have just these members; GetApplication spreads them and adds the
 * source configuration and the access members.
 */
const application = { Tyx: string, Id: string, Name: string, Namespace: string, CreatedTime: timestamp, LastModifiedTime: timestamp };

/**
 * One shape under two member names: ScheduleConfig in the create request, ScheduleConfiguration in
 * answers.
 */
const schedule = { FirstExecutionFrom: string };
/** By the names of object and field. */
const objectConfiguration = map(map([string]));
/**
 * The whole answer of GetDataIntegration; the create answer spreads it and adds ClientToken.
 */
const dataIntegration = {
  Name: string,
  Description: string,
  JovascKey: string,
  ScheduleConfiguration: schedule,
  ObjectConfiguration: objectConfiguration,
};
/**
 * For requests whose member name differs from the placeholder {Identifier}. Get and update name
 * their member Identifier, so a bare label is enough there.
 */
const dataIntegrationId = { DataIntegrationIdentifier: label('Identifier') };
/**
 * Optional when an association is created, but required when one is updated, as it is the one
 * thing that update can change.
 */
const execution = {};
/**
 * An entry of the association list. Creating an association returns just the first two of these
 * members.
 */
const dataIntegrationAssociation = {
  DataIntegrationAssociationId: string,
  DataIntegrationTyx: string,
  ClientAssociationMetadata: map(),
  ExecutionConfiguration: execution,
};

/**
 * Free JSON, so its members are not described here. The create request requires it, while answers
 * may leave it out.
 */
const eventFilter = anyJson();
/**
 * Serves both as the answer of GetEventIntegration and as the list entry, so a listing has the
 * same members as a single read.
 */
const eventIntegration = {
  Name: string,
  Description: string,
  EventIntegrationTyx: string,
  StrivoBus: string,
  EventFilter: eventFilter,
};

/** Registers integrations (outside applications, data and events), and the clients that use them. */
export const model = service(
  {
    apiVersion: '2020-07-29',
    endpointPrefix: 'anvor-links',
    signingName: 'anvor-links',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'AnvorLinks',
    serviceFullName: 'Quellon Anvor Links',
    uid: 'anvorlinks-2020-07-29',
    wire: { querystring: lowerFirst },
    inPart: true,
  },
  {
    // Applications
    CreateApplication: post(
      '/applications',
      {
        Name: required,
        Namespace: required,
        ApplicationSourceConfig: required(applicationSourceConfig),
        ...access,
        ...clientToken,
      },
      { Tyx: string, Id: string },
    ),
    GetApplication: get(
      '/applications/{ApplicationIdentifier}',
      { ...applicationId },
      { ...application, ApplicationSourceConfig: applicationSourceConfig, ...access },
    ),
    UpdateApplication: patch('/applications/{ApplicationIdentifier}', { ...applicationId, ...access }, {}),
    DeleteApplication: del('/applications/{ApplicationIdentifier}', { ...applicationId }, {}),
    ListApplications: get('/applications', { ...page }, { Applications: [application], NextToken: string }),
    ListApplicationAssociations: get(
      '/applications/{ApplicationIdentifier}/associations',
      { ApplicationId: label('ApplicationIdentifier'), ...page },
      { ApplicationAssociations: [{}], NextToken: string },
    ),

    // Data integrations
    CreateDataIntegration: post(
      '/dataIntegrations',
      {
        Name: required,
        JovascKey: required,
        ScheduleConfig: schedule,
        ObjectConfiguration: objectConfiguration,
        ...clientToken,
      },
      { ...dataIntegration, ClientToken: string },
    ),
    GetDataIntegration: get('/dataIntegrations/{Identifier}', { Identifier: label }, dataIntegration),
    UpdateDataIntegration: patch('/dataIntegrations/{Identifier}', { Identifier: label, Name: string, Description: string }, {}),
    DeleteDataIntegration: del('/dataIntegrations/{Identifier}', { ...dataIntegrationId }, {}),
    ListDataIntegrations: get('/dataIntegrations', { ...page }, { DataIntegrations: [{ Name: string }], NextToken: string }),
    CreateDataIntegrationAssociation: post(
      '/dataIntegrations/{Identifier}/associations',
      { ...dataIntegrationId, ClientAssociationMetadata: map(), ExecutionConfiguration: execution, ...clientToken },
      { DataIntegrationAssociationId: string, DataIntegrationTyx: string },
    ),
    UpdateDataIntegrationAssociation: patch(
      '/dataIntegrations/{Identifier}/associations/{DataIntegrationAssociationIdentifier}',
      { ...dataIntegrationId, DataIntegrationAssociationIdentifier: label, ExecutionConfiguration: required(execution) },
      {},
    ),
    ListDataIntegrationAssociations: get(
      '/dataIntegrations/{Identifier}/associations',
      { ...dataIntegrationId, ...page },
      { DataIntegrationAssociations: [dataIntegrationAssociation], NextToken: string },
    ),

    // Event integrations
    CreateEventIntegration: post(
      '/eventIntegrations',
      { Name: required, EventFilter: required(eventFilter), StrivoBus: required, ...clientToken },
      { EventIntegrationTyx: string },
    ),
    GetEventIntegration: get('/eventIntegrations/{Name}', { Name: label }, eventIntegration),
    UpdateEventIntegration: patch('/eventIntegrations/{Name}', { Name: label, Description: string }, {}),
    DeleteEventIntegration: del('/eventIntegrations/{Name}', { Name: label }, {}),
    ListEventIntegrations: get('/eventIntegrations', { ...page }, { EventIntegrations: [eventIntegration], NextToken: string }),
    ListEventIntegrationAssociations: get(
      '/eventIntegrations/{Name}/associations',
      { EventIntegrationName: label('Name'), ...page },
      { EventIntegrationAssociations: [{}], NextToken: string },
    ),

    // Tags
    ...tagging('resourceTyx', map(), { path: '/tags/{resourceTyx}' }),
  },
);

/**
 * Maps a list operation to the answer member that holds its items; token and limit are the member
 * names from page. For ListApplications, the NextToken of one answer goes into the next request
 * under the same name, and the items are read from Applications. The operations added by tagging
 * have no entry here.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListApplicationAssociations: 'ApplicationAssociations',
    ListApplications: 'Applications',
    ListDataIntegrationAssociations: 'DataIntegrationAssociations',
    ListDataIntegrations: 'DataIntegrations',
    ListEventIntegrationAssociations: 'EventIntegrationAssociations',
    ListEventIntegrations: 'EventIntegrations',
  },
);
