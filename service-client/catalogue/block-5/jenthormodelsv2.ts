/*
 * Describes the part of a bot-building service that lists things and waits for them to become
 * ready. The table of paged operations is declared first because the model passes it to listings
 * to obtain its list operations. The describe operations declare just the status member that the
 * waiters poll, so each status name has to agree between model and waiter.
 */
import { failure, listings, paging, post, retry, type Signs, service, string, success, waiter } from '../../definition/notation.ts';

/**
 * This table feeds both the paging and the model, so a list operation is added or removed here
 * alone. The null values name no result member for the entries.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListAggregatedUtterances: null,
    ListBotAliasReplicas: null,
    ListBotAliases: null,
    ListBotLocales: null,
    ListBotRecommendations: null,
    ListBotResourceGenerations: null,
    ListBotVersionReplicas: null,
    ListBotVersions: null,
    ListBots: null,
    ListBuiltInIntents: null,
    ListBuiltInSlotTypes: null,
    ListCustomVocabularyItems: null,
    ListExports: null,
    ListImports: null,
    ListIntentMetrics: null,
    ListIntentStageMetrics: null,
    ListIntents: null,
    ListRecommendedIntents: null,
    ListSessionAnalyticsData: null,
    ListSessionMetrics: null,
    ListSlotTypes: null,
    ListSlots: null,
    ListTestExecutionResultItems: null,
    ListTestExecutions: null,
    ListTestSetRecords: null,
    ListTestSets: null,
    ListUtteranceAnalyticsData: null,
    ListUtteranceMetrics: null,
  },
);

/** Bots that hold conversations: their versions, languages, intents and tests. */
export const model = service(
  {
    apiVersion: '2020-09-21',
    endpointPrefix: 'models-v2-jenthor',
    signingName: 'jenthor',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Jenthor Models V2',
    serviceFullName: 'Quellon Jenthor Model Building V2',
    serviceAbbreviation: 'Jenthor Models V2',
    uid: 'models.jenthor.v2-2020-09-21',
    inPart: true,
  },
  {
    ...listings(pages, post),
    DescribeBot: post('/DescribeBot', {}, { botStatus: string }),
    DescribeBotAlias: post('/DescribeBotAlias', {}, { botAliasStatus: string }),
    DescribeBotLocale: post('/DescribeBotLocale', {}, { botLocaleStatus: string }),
    DescribeBotVersion: post('/DescribeBotVersion', {}, { botStatus: string }),
    DescribeExport: post('/DescribeExport', {}, { exportStatus: string }),
    DescribeImport: post('/DescribeImport', {}, { importStatus: string }),
  },
);

/**
 * Polls 35 times at 10 second intervals, which gives about 350 seconds, just under six minutes.
 * Extra signs come after the success and failure statuses.
 */
const waitFor = (
  operation: string,
  description: string,
  status: string,
  ready: readonly string[],
  failed: readonly string[],
  ...others: readonly Signs[]
) =>
  waiter(
    operation,
    { delay: 10, maxAttempts: 35, description },
    success.path(status, ...ready),
    failure.path(status, ...failed),
    ...others,
  );

/**
 * Fixes the operation and status member for the three locale waiters, which differ only in the
 * statuses they accept.
 */
const waitForLocale = (description: string, ready: readonly string[], failed: readonly string[]) =>
  waitFor('DescribeBotLocale', description, 'botLocaleStatus', ready, failed);

/**
 * The same status can mean different things: NotBuilt is a failure when waiting for a build or a
 * quick test, but a success for BotLocaleCreated, which only needs the language to exist.
 * ReadyExpressTesting is in neither list of BotLocaleBuilt. BotVersionAvailable adds a retry on
 * 404, so a version that cannot be found yet does not end the wait.
 */
export const waiters = {
  BotAvailable: waitFor('DescribeBot', 'Wait until a bot is available.', 'botStatus', ['Available'], ['Deleting', 'Failed', 'Inactive']),
  BotAliasAvailable: waitFor(
    'DescribeBotAlias',
    'Wait until an alias of a bot is available.',
    'botAliasStatus',
    ['Available'],
    ['Failed', 'Deleting'],
  ),
  BotExportCompleted: waitFor('DescribeExport', 'Wait until an export is complete.', 'exportStatus', ['Completed'], ['Deleting', 'Failed']),
  BotImportCompleted: waitFor('DescribeImport', 'Wait until an import is complete.', 'importStatus', ['Completed'], ['Deleting', 'Failed']),
  BotLocaleBuilt: waitForLocale('Wait until a language of a bot is built.', ['Built'], ['Deleting', 'Failed', 'NotBuilt']),
  BotLocaleExpressTestingAvailable: waitForLocale(
    'Wait until a language of a bot is ready for a quick test.',
    ['Built', 'ReadyExpressTesting'],
    ['Deleting', 'Failed', 'NotBuilt'],
  ),
  BotVersionAvailable: waitFor(
    'DescribeBotVersion',
    'Wait until a version of a bot is available.',
    'botStatus',
    ['Available'],
    ['Deleting', 'Failed'],
    retry.status(404),
  ),
  BotLocaleCreated: waitForLocale(
    'Wait until a language of a bot exists.',
    ['Built', 'ReadyExpressTesting', 'NotBuilt'],
    ['Deleting', 'Failed'],
  ),
};
