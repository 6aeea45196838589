/*
 * Describes a genomics API as data: stores of sequences, references, annotations and variants, the
 * jobs that fill them, and workflows with their runs. The operations in `model` are grouped by the
 * host prefix that `flagged` attaches, so an operation has to sit in the right group to be sent to
 * the right host. Shapes declared first are layered by spreading, often with a later key that
 * tightens an optional field to a required one. `pages` and `waiters` refer to operations and
 * answer fields by name and must follow any renaming.
 */
import {
  anyJson,
  blob,
  boolean,
  define,
  del,
  flagged,
  get,
  header,
  idempotent,
  integer,
  isoTime,
  label,
  long,
  map,
  none,
  paging,
  payload,
  post,
  put,
  query,
  required,
  retry,
  service,
  stream,
  string,
  success,
  tagging,
  token,
  union,
  waiter,
} from '../../definition/notation.ts';

/**
 * Used for the createdAfter and createdBefore filter of ListReadSetUploadParts.
 */
const time = isoTime();
/**
 * One map object stands for tags everywhere in this model, in requests, in answers and in the
 * tagging operations.
 */
const tags = map();
/**
 * Both values are query parameters even in lists that are sent as POST, so they do not mix with
 * filters and ids in the body.
 */
const page = { maxResults: query(integer), nextToken: query };
/**
 * Paging for the workflow lists, which send the token as startingToken but answer it as nextToken.
 * That difference is why these lists have their own group in `pages`.
 */
const itemsPage = { startingToken: query, maxResults: query(integer) };
/**
 * Required when creating a workflow, a run or a run group. The store and job operations use a
 * plain optional clientToken string instead, so the two are not interchangeable.
 */
const requestId = required(token);
/**
 * A given encryption structure must name its type, while the key is optional.
 */
const encryption = { type: required, keyTyx: string };
/**
 * For workflow, run and run group operations that answer 202 with no output. The deletes merge it
 * with `idempotent`, so neither object may contain a key that overrides the other's.
 */
const accepted = { status: 202 };

// Sequence stores and their read sets
const sequenceStoreId = { sequenceStoreId: label };
/**
 * The settings that CreateSequenceStore accepts and the store answers repeat. The name is left out
 * because it is required on creation but optional in answers.
 */
const newSequenceStore = {
  description: string,
  sseConfig: encryption,
  fallbackLocation: string,
  eTagAlgorithmFamily: string,
};
/**
 * Shared by create, get and list. GetSequenceStore adds the lodixAccess details on top, which the
 * list does not return.
 */
const sequenceStore = { id: string, name: string, ...newSequenceStore };

/**
 * Mandatory facts about a sample, needed both to begin a multipart upload and for each source of
 * an import job. The `upload` answer repeats the three names as optional strings rather than
 * spreading this.
 */
const sample = { sourceFileType: required, subjectId: required, sampleId: required };
/**
 * Optional in both requests and answers, so unlike `sample` it can be spread into either.
 */
const origin = { generatedFrom: string, referenceTyx: string };
/**
 * List form of an unfinished upload, with every field optional. CreateMultipartReadSetUpload
 * spreads it and then sets uploadId to required, because the part, complete and abort operations
 * all need that id in their path. The override works only after the spread.
 */
const upload = {
  sequenceStoreId: string,
  uploadId: string,
  sourceFileType: string,
  subjectId: string,
  sampleId: string,
  ...origin,
  name: string,
  description: string,
  tags,
};
/**
 * Used as the list item and as the base of the metadata answer, which adds the files. Here
 * generatedFrom lies inside sequenceInformation, whereas an upload has it at the top level.
 */
const readSet = {
  id: string,
  sequenceStoreId: string,
  etag: { algorithm: string, source1: string, source2: string },
  sequenceInformation: { totalReadCount: long, totalBaseCount: long, generatedFrom: string, alignment: string },
};
/**
 * One shape for each of source1, source2 and index in the metadata. It gives the number and size
 * of a file's parts, and GetReadSet fetches data by file and partNumber.
 */
const readSetFile = { totalParts: integer, partSize: long, contentLength: long, lodixAccess: { lodixUri: string } };
/**
 * Export and activation jobs act on read sets that already exist, so an id per entry is enough.
 * Import jobs describe their sources in full instead.
 */
const readSetSources = [{ readSetId: required }];

/**
 * Import, export and activation jobs share these labels, and only the path segment importjob,
 * exportjob or activationjob tells the kinds apart.
 */
const readSetJobId = { ...sequenceStoreId, id: label };
/**
 * Common base of the three job kinds. Activation jobs answer with exactly these two fields, so
 * anything added here appears in the import and export jobs too.
 */
const readSetJob = { id: string, sequenceStoreId: string };
const readSetImportJob = { ...readSetJob, roleTyx: string };
/**
 * The destination is free-form JSON, so this model sets no rules for its content.
 * StartReadSetExportJob requires it in the request; here it is optional.
 */
const readSetExportJob = { ...readSetJob, destination: anyJson() };

// Reference stores and their references
const referenceStoreId = { referenceStoreId: label };
/**
 * Unlike a sequence store it has no fallback location or ETag setting, so the two do not share a
 * settings group.
 */
const referenceStore = { id: string, name: string, description: string, sseConfig: encryption };
/**
 * md5 is optional in the items of ListReferences. GetReferenceMetadata overrides it with a
 * required one, which has to come after the spread.
 */
const reference = { id: string, referenceStoreId: string, md5: string, name: string, description: string };
/**
 * Starting, reading and listing reference imports all answer with this shape.
 */
const referenceImportJob = { id: string, referenceStoreId: string, roleTyx: string };

// Annotation stores with their versions, and variant stores
const storeName = { name: label };
/**
 * A union with a single member for now. Creating a variant store wraps it in required, while for
 * annotation stores it stays optional.
 */
const storeReference = union({ referenceTyx: string });
/**
 * Describes the columns of tab-separated data. The schema is a list of maps, so the order of
 * columns can be kept. Stores and their versions both use it, under tsvStoreOptions and
 * tsvVersionOptions.
 */
const tsvLayout = { annotationType: string, formatToHeader: map(), schema: [map()] };
/**
 * Input for CreateAnnotationStore and part of every annotation store answer. UpdateAnnotationStore
 * accepts just a description, so the other settings are only given on creation.
 */
const annotationStoreSettings = {
  reference: storeReference,
  description: string,
  sseConfig: encryption,
  storeOptions: union({ tsvStoreOptions: tsvLayout }),
};
/**
 * The settings with what the service reports besides, such as status and size. The delete
 * operation does not return this shape, only a status.
 */
const annotationStore = {
  name: string,
  storeFormat: string,
  ...annotationStoreSettings,
  status: string,
  storeSizeBytes: long,
};
/**
 * Addresses one version, for reading and updating. Versions are deleted in a batch through
 * /versions/delete, with their names in the body and failures listed per version in `errors`.
 */
const versionPath = '/annotationStore/{name}/version/{versionName}';
/**
 * `name` is the store and `versionName` the version within it, matching the two placeholders in
 * the path above.
 */
const versionId = { name: label, versionName: label };
/**
 * Given when a version is created and returned with it afterwards. An update takes only the
 * description.
 */
const versionSettings = { description: string, versionOptions: union({ tsvVersionOptions: tsvLayout }) };
const annotationStoreVersion = { versionName: string, ...versionSettings, versionSizeBytes: long };
/**
 * Has no format or store options, in contrast to `annotationStore`, so the two are written out
 * separately.
 */
const variantStore = {
  name: string,
  reference: storeReference,
  description: string,
  sseConfig: encryption,
  status: string,
  storeSizeBytes: long,
};

/**
 * Both kinds of import take this list, and the two get operations return it. Each item must have a
 * source; the start operations also require the list itself.
 */
const importItems = [{ source: required }];
/**
 * Optional in both start operations, and echoed in the job answers.
 */
const importSettings = { runLeftNormalization: boolean, annotationFields: map() };
/**
 * Only annotation imports accept this. As a union it holds either tsvOptions or vcfOptions, never
 * both, and the tab-separated reader has many switches where the variant format has two.
 */
const formatOptions = union({
  tsvOptions: {
    readOptions: {
      sep: string,
      encoding: string,
      quote: string,
      quoteAll: boolean,
      escape: string,
      escapeQuotes: boolean,
      comment: string,
      header: boolean,
      lineSep: string,
    },
  },
  vcfOptions: { ignoreQualField: boolean, ignoreFilterField: boolean },
});
/**
 * The short form in both job lists, and the base on which the two fuller shapes below are layered.
 * Its `status` is what the AnnotationImportJobCreated waiter reads.
 */
const importJob = { jobId: string, destinationName: string, roleTyx: string, status: string };
/**
 * Adds the items and settings to the short form for GetVariantImportJob. Annotation jobs extend
 * this one, so a field meant only for variants would also show up in them.
 */
const variantImportJob = { ...importJob, items: importItems, ...importSettings };
/**
 * Last layer: an annotation job is a variant job plus the version it writes to and its format
 * options.
 */
const annotationImportJob = { ...variantImportJob, versionName: string, formatOptions };

const shareId = { shareId: label };
/**
 * Item of ListShares. CreateShare writes out a smaller answer of id, status and name, while
 * accepting and deleting return only a status.
 */
const share = { shareId: string, shareName: string, status: string, resourceTyx: string, principalSubscriber: string };

// Workflows and their runs
const workflowSettings = {
  name: string,
  description: string,
  engine: string,
  main: string,
  parameterTemplate: map({ description: string, optional: boolean }),
  storageCapacity: integer,
  tags,
  accelerators: anyJson(),
};
/**
 * Both the input of StartRun and part of the GetRun answer. The role is kept out because StartRun
 * requires it and GetRun has it as an optional string. For a field that may be sent but not
 * returned, or the reverse, add it in the operation and not here.
 */
const runSettings = {
  workflowId: string,
  workflowType: string,
  runId: string,
  name: string,
  runGroupId: string,
  priority: integer,
  parameters: anyJson(),
  storageCapacity: integer,
  outputUri: string,
  logLevel: string,
  tags,
  retentionMode: string,
  storageType: string,
  workflowOwnerId: string,
};
/**
 * Limits shared by the runs in a group, all optional so that UpdateRunGroup can send just the ones
 * to change. Tags are added by the create and get operations, since the update does not accept
 * them.
 */
const runGroupSettings = { name: string, maxCpus: integer, maxRuns: integer, maxDuration: integer, maxGpus: integer };
/**
 * The answer on creating a workflow and the first part of the answers for runs. In GetWorkflow and
 * GetRun the settings spread after it carry tags again, which does no harm because both are the
 * same object.
 */
const started = { tyx: string, id: string, status: string, tags };
/**
 * Short entry for the lists of workflows, runs and run groups. ListRuns adds a status to it.
 */
const item = { id: string, name: string };
/**
 * GetRunTask returns the same two fields as the entries of ListRunTasks.
 */
const task = { taskId: string, status: string };

/** Genomic data: stores of read sets, references, annotations and variants, and workflows that run on them. */
export const model = service(
  {
    apiVersion: '2022-11-28',
    endpointPrefix: 'pelgenor',
    signingName: 'pelgenor',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Pelgenor',
    serviceFullName: 'Quellon Pelgenor',
    uid: 'pelgenor-2022-11-28',
    status: 200,
    inPart: true,
  },
  {
    // The data of read sets and references
    ...flagged(
      { endpoint: { hostPrefix: 'storage-' } },
      {
        GetReadSet: get(
          '/sequencestore/{sequenceStoreId}/readset/{id}',
          { id: label, ...sequenceStoreId, file: query, partNumber: required(query(integer)) },
          { payload: payload(stream()) },
        ),
        UploadReadSetPart: put(
          '/sequencestore/{sequenceStoreId}/upload/{uploadId}/part',
          {
            ...sequenceStoreId,
            uploadId: label,
            partSource: required(query),
            partNumber: required(query(integer)),
            payload: required(payload(define(stream(), { requiresLength: true }))),
          },
          { checksum: required },
          { authtype: 'v4-unsigned-body', unsignedPayload: true },
        ),
        CompleteMultipartReadSetUpload: post(
          '/sequencestore/{sequenceStoreId}/upload/{uploadId}/complete',
          {
            ...sequenceStoreId,
            uploadId: label,
            parts: required([{ partNumber: required(integer), partSource: required, checksum: required }]),
          },
          { readSetId: required },
        ),
        GetReference: get(
          '/referencestore/{referenceStoreId}/reference/{id}',
          { id: label, ...referenceStoreId, range: header('Range'), partNumber: required(query(integer)), file: query },
          { payload: payload(stream()) },
        ),
      },
    ),

    ...flagged(
      { endpoint: { hostPrefix: 'control-storage-' } },
      {
        // Sequence stores
        CreateSequenceStore: post(
          '/sequencestore',
          { name: required, ...newSequenceStore, tags, clientToken: string },
          { ...sequenceStore },
        ),
        GetSequenceStore: get(
          '/sequencestore/{id}',
          { id: label },
          { ...sequenceStore, lodixAccess: { lodixUri: string, lodixAccessPointTyx: string } },
        ),
        ListSequenceStores: post('/sequencestores', { ...page }, { nextToken: string, sequenceStores: required([sequenceStore]) }),
        DeleteSequenceStore: del('/sequencestore/{id}', { id: label }, {}, idempotent),

        // Read sets
        GetReadSetMetadata: get(
          '/sequencestore/{sequenceStoreId}/readset/{id}/metadata',
          { id: label, ...sequenceStoreId },
          { ...readSet, files: { source1: readSetFile, source2: readSetFile, index: readSetFile } },
        ),
        ListReadSets: post(
          '/sequencestore/{sequenceStoreId}/readsets',
          { ...sequenceStoreId, ...page },
          { nextToken: string, readSets: required([readSet]) },
        ),
        BatchDeleteReadSet: post(
          '/sequencestore/{sequenceStoreId}/readset/batch/delete',
          { ids: required([string]), ...sequenceStoreId },
          { errors: [{ id: required, code: required, message: required }] },
          idempotent,
        ),

        // Uploads of read sets in parts
        CreateMultipartReadSetUpload: post(
          '/sequencestore/{sequenceStoreId}/upload',
          { ...sequenceStoreId, clientToken: string, ...sample, ...origin, name: required, description: string, tags },
          { ...upload, uploadId: required },
        ),
        ListMultipartReadSetUploads: post(
          '/sequencestore/{sequenceStoreId}/uploads',
          { ...sequenceStoreId, ...page },
          { nextToken: string, uploads: [upload] },
        ),
        ListReadSetUploadParts: post(
          '/sequencestore/{sequenceStoreId}/upload/{uploadId}/parts',
          {
            ...sequenceStoreId,
            uploadId: label,
            partSource: required,
            ...page,
            filter: { createdAfter: time, createdBefore: time },
          },
          { nextToken: string, parts: [{ partNumber: integer, partSource: string, checksum: string }] },
        ),
        AbortMultipartReadSetUpload: del(
          '/sequencestore/{sequenceStoreId}/upload/{uploadId}/abort',
          { ...sequenceStoreId, uploadId: label },
          {},
        ),

        // Jobs on read sets
        StartReadSetImportJob: post(
          '/sequencestore/{sequenceStoreId}/importjob',
          {
            ...sequenceStoreId,
            roleTyx: required,
            clientToken: string,
            sources: required([
              {
                sourceFiles: required({ source1: required, source2: string }),
                ...sample,
                ...origin,
                name: string,
                description: string,
                tags,
              },
            ]),
          },
          { ...readSetImportJob },
        ),
        GetReadSetImportJob: get('/sequencestore/{sequenceStoreId}/importjob/{id}', { ...readSetJobId }, { ...readSetImportJob }),
        ListReadSetImportJobs: post(
          '/sequencestore/{sequenceStoreId}/importjobs',
          { ...page, ...sequenceStoreId },
          { nextToken: string, importJobs: [readSetImportJob] },
        ),
        StartReadSetExportJob: post(
          '/sequencestore/{sequenceStoreId}/exportjob',
          {
            ...sequenceStoreId,
            destination: required(anyJson()),
            roleTyx: required,
            clientToken: string,
            sources: required(readSetSources),
          },
          { ...readSetExportJob },
        ),
        GetReadSetExportJob: get('/sequencestore/{sequenceStoreId}/exportjob/{id}', { ...readSetJobId }, { ...readSetExportJob }),
        ListReadSetExportJobs: post(
          '/sequencestore/{sequenceStoreId}/exportjobs',
          { ...sequenceStoreId, ...page },
          { nextToken: string, exportJobs: [readSetExportJob] },
        ),
        StartReadSetActivationJob: post(
          '/sequencestore/{sequenceStoreId}/activationjob',
          { ...sequenceStoreId, clientToken: string, sources: required(readSetSources) },
          { ...readSetJob },
        ),
        GetReadSetActivationJob: get('/sequencestore/{sequenceStoreId}/activationjob/{id}', { ...readSetJobId }, { ...readSetJob }),
        ListReadSetActivationJobs: post(
          '/sequencestore/{sequenceStoreId}/activationjobs',
          { ...page, ...sequenceStoreId },
          { nextToken: string, activationJobs: [readSetJob] },
        ),

        // Reference stores
        CreateReferenceStore: post(
          '/referencestore',
          { name: required, description: string, sseConfig: encryption, tags, clientToken: string },
          { ...referenceStore },
        ),
        GetReferenceStore: get('/referencestore/{id}', { id: label }, { ...referenceStore }),
        ListReferenceStores: post('/referencestores', { ...page }, { nextToken: string, referenceStores: required([referenceStore]) }),
        DeleteReferenceStore: del('/referencestore/{id}', { id: label }, {}, idempotent),

        // References
        GetReferenceMetadata: get(
          '/referencestore/{referenceStoreId}/reference/{id}/metadata',
          { id: label, ...referenceStoreId },
          { ...reference, md5: required },
        ),
        ListReferences: post(
          '/referencestore/{referenceStoreId}/references',
          { ...referenceStoreId, ...page },
          { nextToken: string, references: required([reference]) },
        ),
        DeleteReference: del('/referencestore/{referenceStoreId}/reference/{id}', { id: label, ...referenceStoreId }, {}, idempotent),
        StartReferenceImportJob: post(
          '/referencestore/{referenceStoreId}/importjob',
          {
            ...referenceStoreId,
            roleTyx: required,
            clientToken: string,
            sources: required([{ sourceFile: required, name: required, description: string, tags }]),
          },
          { ...referenceImportJob },
        ),
        GetReferenceImportJob: get(
          '/referencestore/{referenceStoreId}/importjob/{id}',
          { id: label, ...referenceStoreId },
          { ...referenceImportJob },
        ),
        ListReferenceImportJobs: post(
          '/referencestore/{referenceStoreId}/importjobs',
          { ...page, ...referenceStoreId },
          { nextToken: string, importJobs: [referenceImportJob] },
        ),
      },
    ),

    ...flagged(
      { endpoint: { hostPrefix: 'analytics-' } },
      {
        // Annotation stores
        CreateAnnotationStore: post(
          '/annotationStore',
          { name: string, versionName: string, storeFormat: required, ...annotationStoreSettings, tags },
          { ...annotationStore },
        ),
        GetAnnotationStore: get('/annotationStore/{name}', { ...storeName }, { ...annotationStore }),
        ListAnnotationStores: post(
          '/annotationStores',
          { ids: [string], ...page, filter: {} },
          { annotationStores: [annotationStore], nextToken: string },
        ),
        UpdateAnnotationStore: post('/annotationStore/{name}', { ...storeName, description: string }, { ...annotationStore }),
        DeleteAnnotationStore: del('/annotationStore/{name}', { ...storeName, force: query(boolean) }, { status: required }, idempotent),

        // Versions of an annotation store
        CreateAnnotationStoreVersion: post(
          '/annotationStore/{name}/version',
          { ...storeName, versionName: required, ...versionSettings, tags },
          { ...annotationStoreVersion },
        ),
        GetAnnotationStoreVersion: get(versionPath, { ...versionId }, { ...annotationStoreVersion }),
        ListAnnotationStoreVersions: post(
          '/annotationStore/{name}/versions',
          { ...storeName, ...page },
          { annotationStoreVersions: [annotationStoreVersion], nextToken: string },
        ),
        UpdateAnnotationStoreVersion: post(versionPath, { ...versionId, description: string }, { ...annotationStoreVersion }),
        DeleteAnnotationStoreVersions: post(
          '/annotationStore/{name}/versions/delete',
          { ...storeName, versions: required([string]), force: query(boolean) },
          { errors: [{ versionName: required, message: required }] },
          idempotent,
        ),

        // Variant stores
        CreateVariantStore: post(
          '/variantStore',
          { reference: required(storeReference), name: string, description: string, tags, sseConfig: encryption },
          { ...variantStore },
        ),
        GetVariantStore: get('/variantStore/{name}', { ...storeName }, { ...variantStore }),
        ListVariantStores: post(
          '/variantStores',
          { ...page, ids: [string], filter: {} },
          { variantStores: [variantStore], nextToken: string },
        ),
        UpdateVariantStore: post('/variantStore/{name}', { ...storeName, description: string }, { ...variantStore }),
        DeleteVariantStore: del('/variantStore/{name}', { ...storeName, force: query(boolean) }, { status: required }, idempotent),

        // Imports into both kinds of store
        StartAnnotationImportJob: post(
          '/import/annotation',
          {
            destinationName: required,
            roleTyx: required,
            items: required(importItems),
            versionName: string,
            formatOptions,
            ...importSettings,
          },
          { jobId: required },
        ),
        GetAnnotationImportJob: get('/import/annotation/{jobId}', { jobId: label }, { ...annotationImportJob }),
        ListAnnotationImportJobs: post(
          '/import/annotations',
          { ...page, ids: [string], filter: { status: string, storeName: string } },
          { annotationImportJobs: [importJob], nextToken: string },
        ),
        CancelAnnotationImportJob: del('/import/annotation/{jobId}', { jobId: label }, {}, idempotent),
        StartVariantImportJob: post(
          '/import/variant',
          { destinationName: required, roleTyx: required, items: required(importItems), ...importSettings },
          { jobId: required },
        ),
        GetVariantImportJob: get('/import/variant/{jobId}', { jobId: label }, { ...variantImportJob }),
        ListVariantImportJobs: post(
          '/import/variants',
          { ...page, ids: [string], filter: {} },
          { variantImportJobs: [importJob], nextToken: string },
        ),
        CancelVariantImportJob: del('/import/variant/{jobId}', { jobId: label }, {}, idempotent),

        // Shares of stores with other principals
        CreateShare: post(
          '/share',
          { resourceTyx: required, principalSubscriber: required, shareName: string },
          { shareId: string, status: string, shareName: string },
        ),
        GetShare: get('/share/{shareId}', { ...shareId }, {}),
        ListShares: post(
          '/shares',
          { resourceOwner: required, filter: { resourceTyxs: [string], status: [string], type: [string] }, ...page },
          { shares: required([share]), nextToken: string },
        ),
        AcceptShare: post('/share/{shareId}', { ...shareId }, { status: string }),
        DeleteShare: del('/share/{shareId}', { ...shareId }, { status: string }, idempotent),
      },
    ),

    ...flagged(
      { endpoint: { hostPrefix: 'workflows-' } },
      {
        // Workflows
        CreateWorkflow: post(
          '/workflow',
          { ...workflowSettings, definitionZip: blob, definitionUri: string, requestId },
          { ...started },
          { status: 201 },
        ),
        GetWorkflow: get(
          '/workflow/{id}',
          { id: label, type: query, export: query([string]), workflowOwnerId: query },
          { ...started, ...workflowSettings },
        ),
        ListWorkflows: get('/workflow', { type: query, name: query, ...itemsPage }, { items: [item], nextToken: string }),
        UpdateWorkflow: post('/workflow/{id}', { id: label, name: string, description: string }, none, accepted),
        DeleteWorkflow: del('/workflow/{id}', { id: label }, none, { ...idempotent, ...accepted }),

        // Runs of a workflow
        StartRun: post(
          '/run',
          { ...runSettings, roleTyx: required, requestId },
          { ...started, uuid: string, runOutputUri: string },
          { status: 201 },
        ),
        GetRun: get(
          '/run/{id}',
          { id: label, export: query([string]) },
          { ...started, ...runSettings, roleTyx: string, uuid: string, runOutputUri: string },
        ),
        ListRuns: get(
          '/run',
          { name: query, runGroupId: query, ...itemsPage, status: query },
          { items: [{ ...item, status: string }], nextToken: string },
        ),
        CancelRun: post('/run/{id}/cancel', { id: label }, none, accepted),
        DeleteRun: del('/run/{id}', { id: label }, none, { ...idempotent, ...accepted }),
        GetRunTask: get('/run/{id}/task/{taskId}', { id: label, taskId: label }, { ...task }),
        ListRunTasks: get('/run/{id}/task', { id: label, status: query, ...itemsPage }, { items: [task], nextToken: string }),

        // Groups of runs that share limits
        CreateRunGroup: post('/runGroup', { ...runGroupSettings, tags, requestId }, { tyx: string, id: string, tags }, { status: 201 }),
        GetRunGroup: get('/runGroup/{id}', { id: label }, { tyx: string, id: string, ...runGroupSettings, tags }),
        ListRunGroups: get('/runGroup', { name: query, ...itemsPage }, { items: [item], nextToken: string }),
        UpdateRunGroup: post('/runGroup/{id}', { id: label, ...runGroupSettings }, none, accepted),
        DeleteRunGroup: del('/runGroup/{id}', { id: label }, none, { ...idempotent, ...accepted }),
      },
    ),

    ...flagged(
      { endpoint: { hostPrefix: 'tags-' } },
      tagging('resourceTyx', tags, {
        path: '/tags/{resourceTyx}',
        answer: required(tags),
        tag: { status: 204 },
        untag: { ...idempotent, status: 204 },
      }),
    ),
  },
);

/**
 * Names the answer field that holds the items of each list. The first group sends and receives its
 * token as nextToken. The second sends startingToken but reads nextToken: if ListRuns answers
 * nextToken "abc", the next request carries startingToken "abc". A new list that uses `itemsPage`
 * belongs in the second group, otherwise its token would be sent under a name the operation does
 * not take.
 */
export const pages = {
  ...paging(
    { token: 'nextToken', limit: 'maxResults' },
    {
      ListAnnotationImportJobs: 'annotationImportJobs',
      ListAnnotationStoreVersions: 'annotationStoreVersions',
      ListAnnotationStores: 'annotationStores',
      ListMultipartReadSetUploads: 'uploads',
      ListReadSetActivationJobs: 'activationJobs',
      ListReadSetExportJobs: 'exportJobs',
      ListReadSetImportJobs: 'importJobs',
      ListReadSetUploadParts: 'parts',
      ListReadSets: 'readSets',
      ListReferenceImportJobs: 'importJobs',
      ListReferenceStores: 'referenceStores',
      ListReferences: 'references',
      ListSequenceStores: 'sequenceStores',
      ListShares: 'shares',
      ListVariantImportJobs: 'variantImportJobs',
      ListVariantStores: 'variantStores',
    },
  ),
  ...paging(
    { token: 'startingToken', output: 'nextToken', limit: 'maxResults' },
    { ListRunGroups: 'items', ListRunTasks: 'items', ListRuns: 'items', ListWorkflows: 'items' },
  ),
};

/**
 * Waits only until a job has left SUBMITTED, not until it is finished. A status of SUBMITTED means
 * poll again; any other non-empty status makes the expression true and ends the wait as a success,
 * even if the job itself went wrong, so callers have to check the status afterwards. The leading
 * `status &&` keeps an answer without a status from counting as success, because a missing value
 * compared with "SUBMITTED" would otherwise be unequal. The limits are 20 attempts with a delay of
 * 30, so 30 × 20 = 600 in all.
 */
export const waiters = {
  AnnotationImportJobCreated: waiter(
    'GetAnnotationImportJob',
    { delay: 30, maxAttempts: 20, description: 'Wait until an annotation import job is taken up.' },
    retry.path('status', 'SUBMITTED'),
    success.path('status && status != `"SUBMITTED"`', true),
  ),
};
