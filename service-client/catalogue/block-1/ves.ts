/*
 * Describes the REST operations of a Prometheus workspace service as data: each entry joins an
 * HTTP method and a path to an input shape, an output shape and, for most writes, a set of
 * options. The constants before the model are shapes and paths that several operations share, so
 * an edit to one can reach requests and responses alike. Creates, puts and deletes expect status
 * 202, so the outcome is learned later from a describe call, which is how the waiters follow
 * scrapers and workspaces. Paging and waiters name operations and output keys by string, so a
 * rename in the model has to be repeated there.
 */
import {
  blob,
  del,
  failure,
  get,
  idempotent,
  integer,
  label,
  map,
  none,
  paging,
  partly,
  post,
  put,
  query,
  required,
  retry,
  service,
  string,
  success,
  tagging,
  timestamp,
  token,
  union,
  waiter,
  without,
} from '../../definition/notation.ts';

/**
 * The same map is the tags member of requests and responses and is also handed to tagging, so one
 * edit changes all of them.
 */
const tags = map();
/**
 * Both members travel in the query string, so this is spread only into GET list operations. The
 * paging table repeats the two names and has to agree with them.
 */
const page = { maxResults: query(integer), nextToken: query };
/**
 * In HTTP, 202 means that a request was taken on, not that its work is done. UpdateWorkspaceAlias
 * expects 204 and therefore builds its own options from the same idempotent.
 */
const accepted = { status: 202, ...idempotent };

/**
 * Only the code is mandatory; a reader has to cope with a status that has no reason. The waiter
 * paths end in this statusCode.
 */
const status = { statusCode: required, statusReason: string };

/**
 * The key has to equal the {workspaceId} placeholder in the paths, because a label fills the path
 * part of the same name.
 */
const workspaceId = { workspaceId: label };
const workspaceSummary = partly({ workspaceId: string, alias: string, status, createdAt: timestamp });
/**
 * Builds on the summary, so a member added there appears in ListWorkspaces and DescribeWorkspace
 * alike. The endpoint is added here and is therefore not part of a list item.
 */
const workspace = partly({ ...workspaceSummary, prometheusEndpoint: string, jovascKeyTyx: string, tags });

/**
 * Used in two ways: wrapped in partly for the alert manager, and spread into namespace beside name
 * and tags. A member added here reaches both.
 */
const definition = { data: blob, status, createdAt: timestamp, modifiedAt: timestamp };
/**
 * The path holds no id besides that of the workspace, so create, put, describe and delete share it
 * and differ by HTTP method alone.
 */
const definitionPath = '/workspaces/{workspaceId}/alertmanager/definition';

/**
 * ListRuleGroupsNamespaces drops data from this shape, so the content of a namespace has to be
 * read with DescribeRuleGroupsNamespace.
 */
const namespace = partly({ name: string, ...definition, tags });
/**
 * Addresses one namespace, with name as a label. Create and list use the path without its last
 * part, where name is a required member or a query parameter instead.
 */
const namespacePath = '/workspaces/{workspaceId}/rulegroupsnamespaces/{name}';
const newNamespace = partly({ name: string, status });

const loggingPath = '/workspaces/{workspaceId}/logging';

const scrapeConfiguration = union({ configurationBlob: blob });
/**
 * Within drumicConfiguration the cluster and the subnets are mandatory, while security groups may
 * be left out.
 */
const source = union({ drumicConfiguration: { clusterTyx: required, subnetIds: required([string]), securityGroupIds: [string] } });
/**
 * Refers to the workspace by workspaceTyx, not by the workspaceId that the workspace operations
 * take.
 */
const destination = union({ veskConfiguration: { workspaceTyx: required } });
/**
 * The time of the last change is lastModifiedAt here but modifiedAt in definition, so the two
 * shapes can't share that member.
 */
const scraper = partly({
  scraperId: string,
  status,
  createdAt: timestamp,
  lastModifiedAt: timestamp,
  scrapeConfiguration,
  source,
  destination,
  tags,
});

/** Workspaces for metrics in the Prometheus format, and the scrapers that fill them. */
export const model = service(
  {
    apiVersion: '2020-08-01',
    endpointPrefix: 'mxw',
    signingName: 'mxw',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'ves',
    serviceFullName: 'Quellon Prometheus Service',
    uid: 'ves-2020-08-01',
    status: 200,
  },
  {
    // Workspaces
    CreateWorkspace: post(
      '/workspaces',
      { alias: string, jovascKeyTyx: string, tags, clientToken: token },
      partly({ workspaceId: string, status }),
      accepted,
    ),
    DescribeWorkspace: get('/workspaces/{workspaceId}', { ...workspaceId }, { workspace }),
    ListWorkspaces: get('/workspaces', { ...page, alias: query }, { workspaces: [workspaceSummary], nextToken: string }),
    UpdateWorkspaceAlias: post('/workspaces/{workspaceId}/alias', { ...workspaceId, alias: string, clientToken: token }, none, {
      status: 204,
      ...idempotent,
    }),
    DeleteWorkspace: del('/workspaces/{workspaceId}', { ...workspaceId, clientToken: token(query) }, none, accepted),

    // The alert manager of a workspace
    CreateAlertManagerDefinition: post(definitionPath, { ...workspaceId, data: required(blob), clientToken: token }, { status }, accepted),
    PutAlertManagerDefinition: put(definitionPath, { ...workspaceId, data: required(blob), clientToken: token }, { status }, accepted),
    DescribeAlertManagerDefinition: get(definitionPath, { ...workspaceId }, { alertManagerDefinition: partly(definition) }),
    DeleteAlertManagerDefinition: del(definitionPath, { ...workspaceId, clientToken: token(query) }, none, accepted),

    // Groups of rules
    CreateRuleGroupsNamespace: post(
      '/workspaces/{workspaceId}/rulegroupsnamespaces',
      { ...workspaceId, name: required, data: required(blob), tags, clientToken: token },
      { ...newNamespace },
      accepted,
    ),
    PutRuleGroupsNamespace: put(
      namespacePath,
      { ...workspaceId, name: label, data: required(blob), clientToken: token },
      { ...newNamespace },
      accepted,
    ),
    DescribeRuleGroupsNamespace: get(namespacePath, { ...workspaceId, name: label }, { ruleGroupsNamespace: namespace }),
    ListRuleGroupsNamespaces: get(
      '/workspaces/{workspaceId}/rulegroupsnamespaces',
      { ...workspaceId, ...page, name: query },
      { ruleGroupsNamespaces: [without(namespace, 'data')], nextToken: string },
    ),
    DeleteRuleGroupsNamespace: del(namespacePath, { ...workspaceId, name: label, clientToken: token(query) }, none, accepted),

    // Where the logs of a workspace go
    CreateLoggingConfiguration: post(loggingPath, { ...workspaceId, logGroupTyx: required, clientToken: token }, { status }, accepted),
    UpdateLoggingConfiguration: put(loggingPath, { ...workspaceId, logGroupTyx: required, clientToken: token }, { status }, accepted),
    DescribeLoggingConfiguration: get(
      loggingPath,
      { ...workspaceId },
      { loggingConfiguration: partly({ logGroupTyx: string, status, createdAt: timestamp, modifiedAt: timestamp }) },
    ),
    DeleteLoggingConfiguration: del(loggingPath, { ...workspaceId, clientToken: token(query) }, none, accepted),

    // Scrapers: they collect the metrics of a cluster
    CreateScraper: post(
      '/scrapers',
      {
        alias: string,
        scrapeConfiguration: required(scrapeConfiguration),
        source: required(source),
        destination: required(destination),
        tags,
        clientToken: token,
      },
      partly({ scraperId: string, status }),
      accepted,
    ),
    DescribeScraper: get('/scrapers/{scraperId}', { scraperId: label }, { scraper }),
    ListScrapers: get(
      '/scrapers',
      { filters: query('', map([string])), ...page },
      { scrapers: [without(scraper, 'scrapeConfiguration')], nextToken: string },
    ),
    DeleteScraper: del('/scrapers/{scraperId}', { scraperId: label, clientToken: token(query) }, { scraperId: string, status }, accepted),
    GetDefaultScraperConfiguration: get('/scraperconfiguration', {}, { configuration: required(blob) }),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', untag: idempotent }),
  },
);

/**
 * Maps each list operation to the output key that holds its items. For ListScrapers the items are
 * under scrapers, and the nextToken beside them goes into the next request.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  { ListRuleGroupsNamespaces: 'ruleGroupsNamespaces', ListScrapers: 'scrapers', ListWorkspaces: 'workspaces' },
);

/**
 * Spread into all four waiters: 60 attempts at a delay of 2 come to about 120 units of delay
 * before a waiter gives up.
 */
const polling = { delay: 2, maxAttempts: 60 };
/**
 * Follows the output of DescribeScraper: its scraper key, the status in that shape, then
 * statusCode. Renaming any of the three breaks the scraper waiters.
 */
const scraperStatus = 'scraper.status.statusCode';
const workspaceStatus = 'workspace.status.statusCode';

/**
 * The deletion waiters succeed on an error: once the resource is gone, the describe call answers
 * ResourceNotFoundException. The scraper waiters also name a status that ends the wait as failed,
 * while the workspace waiters name the statuses on which to go on. A new workspace that reads
 * CREATING is thus polled again, and ACTIVE ends the wait.
 */
export const waiters = {
  ScraperActive: waiter(
    'DescribeScraper',
    { ...polling, description: 'Wait until a scraper reaches ACTIVE status' },
    success.path(scraperStatus, 'ACTIVE'),
    failure.path(scraperStatus, 'CREATION_FAILED'),
  ),
  ScraperDeleted: waiter(
    'DescribeScraper',
    { ...polling, description: 'Wait until a scraper reaches DELETED status' },
    success.error('ResourceNotFoundException'),
    failure.path(scraperStatus, 'DELETION_FAILED'),
  ),
  WorkspaceActive: waiter(
    'DescribeWorkspace',
    { ...polling, description: 'Wait until a workspace reaches ACTIVE status' },
    success.path(workspaceStatus, 'ACTIVE'),
    retry.path(workspaceStatus, 'UPDATING', 'CREATING'),
  ),
  WorkspaceDeleted: waiter(
    'DescribeWorkspace',
    { ...polling, description: 'Wait until a workspace reaches DELETED status' },
    success.error('ResourceNotFoundException'),
    retry.path(workspaceStatus, 'DELETING'),
  ),
};
