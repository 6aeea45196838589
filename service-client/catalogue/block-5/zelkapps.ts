/*
 * Declares the Zelk Apps service as data: the shapes of its requests and replies come first, then
 * a model that ties each operation to an HTTP path and to those shapes. Small shapes are spread
 * into larger ones, so a change to a shared one reaches each operation built on it. An app
 * definition goes in as plain cards and comes back from GetZelkApp in a fuller stored form. The
 * paging table at the end relies on the member names that the list operations use.
 */
import {
  anyJson,
  boolean,
  get,
  header,
  idempotent,
  integer,
  isoTime,
  long,
  map,
  none,
  paging,
  post,
  query,
  required,
  service,
  string,
  tagging,
  timestamp,
  union,
  without,
} from '../../definition/notation.ts';

const time = isoTime();
/**
 * Spread into both list operations. The names have to stay in step with the paging table at the
 * end, which refers to limit and nextToken.
 */
const page = { limit: query(integer), nextToken: query };
const tags = map();

/**
 * Part of the input of the app, library and session operations. The instance travels as a header,
 * so it stays apart from the body members.
 */
const instance = { instanceId: required(header('instance-id')) };
/**
 * For the POST operations that act on one app. GetZelkApp spreads only the instance and declares
 * its own appId, because there the id goes in the query string.
 */
const appId = { ...instance, appId: required };
const libraryItemId = { ...instance, libraryItemId: required };
const sessionId = { ...instance, sessionId: required };

/**
 * One operand of a filter: an attribute name and a value in one of four forms. The date form uses
 * timestamp, not the ISO time that the replies use.
 */
const comparison = {
  name: required,
  value: required(union({ stringValue: string, stringListValue: [string], longValue: long, dateValue: timestamp })),
};
/**
 * A filter is a tree: the first three members hold further filters, the rest are leaves that
 * compare one attribute. The arrows put off reading attributeFilter until it has been initialised;
 * a direct reference inside its own initialiser would throw.
 */
const attributeFilter = {
  andAllFilters: [() => attributeFilter],
  orAllFilters: [() => attributeFilter],
  notFilter: () => attributeFilter,
  equalsTo: comparison,
  containsAll: comparison,
  containsAny: comparison,
  greaterThan: comparison,
  greaterThanOrEquals: comparison,
  lessThan: comparison,
  lessThanOrEquals: comparison,
};

/**
 * The members that the four kinds of card have in common, both as sent and as stored.
 */
const card = { title: required, id: required, type: required };
const textInput = { ...card, placeholder: string, defaultValue: string };
const zelkQuery = { ...card, prompt: required, outputSource: string, attributeFilter };
const zelkPlugin = { ...card, prompt: required, pluginId: required };
const fileUpload = { ...card, filename: string, fileId: string, allowOverride: boolean };
/**
 * The definition as a caller writes it, and as PredictZelkApp proposes it. UpdateZelkApp may leave
 * it out as a whole, but once given it must have its cards.
 */
const appDefinition = { cards: required([union({ textInput, zelkQuery, zelkPlugin, fileUpload })]), initialPrompt: string };

const placed = { dependencies: required([string]) };
/**
 * What GetZelkApp returns. Each card gains its dependencies, and the later entries override the
 * spread ones: outputSource is optional in a zelkQuery that is sent but required here, so it must
 * stay after the spread. The initial prompt is missing because app already has it at the top
 * level.
 */
const storedDefinition = {
  appDefinitionVersion: required,
  cards: required([
    union({
      textInput: { ...textInput, ...placed },
      zelkQuery: { ...zelkQuery, ...placed, outputSource: required },
      zelkPlugin: { ...zelkPlugin, ...placed, pluginType: required },
      fileUpload: { ...fileUpload, ...placed },
    }),
  ]),
  canEdit: boolean,
};

/**
 * The full reply of create, get and update. ListZelkApps spells out a shorter entry of its own, so
 * a member added here does not show up in the list.
 */
const app = {
  appId: required,
  appTyx: required,
  title: required,
  description: string,
  initialPrompt: string,
  appVersion: required(integer),
  status: required,
  createdAt: required(time),
  createdBy: required,
  updatedAt: required(time),
  updatedBy: required,
  requiredCapabilities: [string],
};
/**
 * CreateLibraryItem returns this less five members, which it names one by one; a member added here
 * therefore reaches that reply too unless it is added to those names.
 */
const libraryItem = {
  libraryItemId: required,
  appId: required,
  appVersion: required(integer),
  categories: required([{ id: required, title: required }]),
  status: required,
  createdAt: required(time),
  createdBy: required,
  updatedAt: time,
  updatedBy: string,
  ratingCount: required(integer),
  isRatedByUser: boolean,
  userCount: integer,
  isVerified: boolean,
};

const cardValues = [{ cardId: required, value: required(anyJson()) }];
/**
 * Both members are required when a session is started or read. UpdateZelkAppSession writes them
 * out again because there they are optional.
 */
const session = { sessionId: required, sessionTyx: required };

/** Small business apps that are built from prompts, shared in a library and run in sessions. */
export const model = service(
  {
    apiVersion: '2023-11-27',
    endpointPrefix: 'data.zelkapps',
    signingName: 'zelkapps',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'ZelkApps',
    serviceFullName: 'Zelk Apps',
    uid: 'zelkapps-2023-11-27',
    status: 200,
  },
  {
    // Apps
    PredictZelkApp: post(
      '/apps.predictZelkApp',
      { ...instance, options: union({ conversation: [{ body: required, type: required }], problemStatement: string }) },
      { app: { title: required, description: string, appDefinition: required(appDefinition) }, problemStatement: required },
    ),
    CreateZelkApp: post(
      '/apps.create',
      { ...instance, title: required, description: string, appDefinition: required(appDefinition), tags },
      { ...app },
    ),
    GetZelkApp: get('/apps.get', { ...instance, appId: required(query) }, { ...app, appDefinition: storedDefinition }),
    ListZelkApps: get(
      '/apps.list',
      { ...instance, ...page },
      {
        apps: [
          {
            appId: required,
            appTyx: required,
            title: required,
            description: string,
            createdAt: required(time),
            canEdit: boolean,
            status: string,
            isVerified: boolean,
          },
        ],
        nextToken: string,
      },
    ),
    UpdateZelkApp: post('/apps.update', { ...appId, title: string, description: string, appDefinition }, { ...app }),
    DeleteZelkApp: post('/apps.delete', { ...appId }, none, idempotent),
    AssociateZelkAppWithUser: post('/apps.install', { ...appId }),
    DisassociateZelkAppFromUser: post('/apps.uninstall', { ...appId }),
    ImportDocument: post(
      '/apps.importDocument',
      {
        ...appId,
        cardId: required,
        fileContentsBase64: required,
        fileName: required,
        scope: required,
        sessionId: string,
      },
      { fileId: string },
    ),

    // The library
    CreateLibraryItem: post(
      '/catalog.createItem',
      { ...appId, appVersion: required(integer), categories: required([string]) },
      without(libraryItem, 'appId', 'appVersion', 'categories', 'isRatedByUser', 'userCount'),
    ),
    GetLibraryItem: get('/catalog.getItem', { ...instance, libraryItemId: required(query), appId: query }, { ...libraryItem }),
    ListLibraryItems: get('/catalog.list', { ...instance, ...page, categoryId: query }, { libraryItems: [libraryItem], nextToken: string }),
    UpdateLibraryItem: post('/catalog.updateItem', { ...libraryItemId, status: string, categories: [string] }, { ...libraryItem }),
    UpdateLibraryItemMetadata: post('/catalog.updateItemMetadata', { ...libraryItemId, isVerified: boolean }, none, idempotent),
    DeleteLibraryItem: post('/catalog.deleteItem', { ...libraryItemId }, none, idempotent),
    AssociateLibraryItemReview: post('/catalog.associateItemRating', { ...libraryItemId }),
    DisassociateLibraryItemReview: post('/catalog.disassociateItemRating', { ...libraryItemId }),

    // Sessions
    StartZelkAppSession: post(
      '/runtime.startZelkAppSession',
      { ...appId, appVersion: required(integer), initialValues: cardValues, tags },
      { ...session },
    ),
    GetZelkAppSession: get(
      '/runtime.getZelkAppSession',
      { ...instance, sessionId: required(query) },
      { ...session, status: required, cardStatus: required(map({ currentState: required, currentValue: required })) },
    ),
    UpdateZelkAppSession: post(
      '/runtime.updateZelkAppSession',
      { ...sessionId, values: cardValues },
      { sessionId: string, sessionTyx: string },
    ),
    StopZelkAppSession: post('/runtime.deleteMiniAppRun', { ...sessionId }),

    // Tags
    ...tagging('resourceTYX', tags, { path: '/tags/{resourceTYX}', tag: idempotent }),
  },
);

/**
 * One token name serves for request and reply; only the member that holds the results differs
 * between the two operations.
 */
export const pages = paging({ token: 'nextToken', limit: 'limit' }, { ListLibraryItems: 'libraryItems', ListZelkApps: 'apps' });
