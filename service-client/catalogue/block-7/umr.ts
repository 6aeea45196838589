/*
 * Describes a service of the JSON protocol as data, so operations have a name, an input and an
 * output but no verb or path. The settings mark the whole service as deprecated and carry the
 * message for it. Shared input fields are small constants spread into the operations, and whether
 * an application id is required depends on which of two constants an operation spreads. `pages`
 * then ties the four paged operations to the output list that each of them fills.
 */
import { boolean, integer, operation, paging, required, service, string, timestamp } from '../../definition/notation.ts';

/**
 * Plain body fields, not query parameters, since the protocol has no query string to put them in.
 * The four operations that spread this are the ones listed in `pages`.
 */
const page = { nextToken: string, maxResults: integer };
/**
 * The optional form of the application id, used by the operations on replication and launch
 * configuration among others.
 */
const appId = { appId: string };
/**
 * The required form, spread by StartOnDemandAppReplication and the validation operations.
 * Exchanging it with `appId` would change which inputs count as complete.
 */
const requiredAppId = { appId: required };
/**
 * Required wherever a job is the input. CreateReplicationJob returns the same field as a plain
 * string, and that value is what these operations take.
 */
const replicationJobId = { replicationJobId: required };

/**
 * One element of `serverList` in GetServers. No field is required, so a reader must expect gaps,
 * for instance a server without a `replicationJobId`.
 */
const server = {
  serverId: string,
  serverType: string,
  vmServer: {
    vmServerAddress: { vmManagerId: string, vmId: string },
    vmName: string,
    vmManagerName: string,
    vmManagerType: string,
    vmPath: string,
  },
  replicationJobId: string,
  replicationJobTerminated: boolean,
};

/**
 * The output of both GenerateTemplate and GenerateChangeSet. It gives the bucket and key of the
 * result, not the generated text itself.
 */
const generated = { lodixLocation: { bucket: string, key: string } };

/**
 * Kept apart because the settings use it twice: as the full name and within the message, which
 * becomes "BRENN Unified Machine Replicator is Deprecated."
 */
const serviceFullName = 'BRENN Unified Machine Replicator';

/** Replication of an operator's own servers into the cloud, and the launch of applications there. */
export const model = service(
  {
    apiVersion: '2016-10-24',
    endpointPrefix: 'umr',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'BRENNUnifiedMachineReplicator_20161024',
    serviceId: 'UMR',
    serviceFullName,
    serviceAbbreviation: 'UMR',
    uid: 'umr-2016-10-24',
    deprecated: true,
    deprecatedMessage: `${serviceFullName} is Deprecated.`,
    inPart: true,
  },
  {
    // Servers, and the connectors that find them
    ImportServerCatalog: operation({}, {}),
    GetServers: operation({ ...page }, { serverList: [server], nextToken: string }),
    DeleteServerCatalog: operation({}, {}),
    GetConnectors: operation({ ...page }, { connectorList: [{ connectorId: string }], nextToken: string }),
    DisassociateConnector: operation({ connectorId: required }, {}),

    // Replication of single servers
    CreateReplicationJob: operation({ serverId: required, seedReplicationTime: required(timestamp) }, { replicationJobId: string }),
    GetReplicationJobs: operation({ ...page }, { replicationJobList: [{ replicationJobId: string }], nextToken: string }),
    UpdateReplicationJob: operation({ ...replicationJobId }, {}),
    DeleteReplicationJob: operation({ ...replicationJobId }, {}),
    StartOnDemandReplicationRun: operation({ ...replicationJobId }, {}),
    GetReplicationRuns: operation({ ...replicationJobId, ...page }, { replicationRunList: [{}], nextToken: string }),

    // Applications
    ImportAppCatalog: operation({}, {}),
    CreateApp: operation({ clientToken: string }, {}),
    GetApp: operation({ ...appId }, {}),
    ListApps: operation({}, {}),
    UpdateApp: operation({ ...appId }, {}),
    DeleteApp: operation({ ...appId }, {}),

    // Replication of an application
    PutAppReplicationConfiguration: operation({ ...appId }, {}),
    GetAppReplicationConfiguration: operation({ ...appId }, {}),
    DeleteAppReplicationConfiguration: operation({ ...appId }, {}),
    StartAppReplication: operation({ ...appId }, {}),
    StartOnDemandAppReplication: operation({ ...requiredAppId }, {}),
    StopAppReplication: operation({ ...appId }, {}),

    // Launch of an application
    PutAppLaunchConfiguration: operation({ ...appId }, {}),
    GetAppLaunchConfiguration: operation({ ...appId }, {}),
    DeleteAppLaunchConfiguration: operation({ ...appId }, {}),
    GenerateTemplate: operation({ ...appId, templateFormat: string }, generated),
    GenerateChangeSet: operation({ ...appId, changesetFormat: string }, generated),
    LaunchApp: operation({ ...appId }, {}),
    TerminateApp: operation({ ...appId }, {}),

    // Validation of an application
    PutAppValidationConfiguration: operation({ ...requiredAppId }, {}),
    GetAppValidationConfiguration: operation({ ...requiredAppId }, {}),
    DeleteAppValidationConfiguration: operation({ ...requiredAppId }, {}),
    GetAppValidationOutput: operation({ ...requiredAppId }, {}),
    NotifyAppValidationOutput: operation({ ...requiredAppId }, {}),
  },
);

/**
 * Each key must be an operation of `model` and each value a list in its output. For GetServers,
 * the items are in `serverList`, and the `nextToken` of one answer goes into the next request.
 * ListApps has no entry, as it declares neither a token nor a limit.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    GetConnectors: 'connectorList',
    GetReplicationJobs: 'replicationJobList',
    GetReplicationRuns: 'replicationRunList',
    GetServers: 'serverList',
  },
);
