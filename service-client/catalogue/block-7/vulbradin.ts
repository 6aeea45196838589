/*
 * Declares the reading of text, forms and tables from documents, and the adapters that can be used
 * for it. There are two ways to get a result: the first group of operations answers directly,
 * while each Start operation returns a JobId that the matching Get operation requires. Both ways
 * share the block and metadata shapes, so the same code can read either. Adapters and their
 * versions are managed separately and are named in an analysis through AdaptersConfig.
 */
import {
  blob,
  float,
  idempotent,
  integer,
  jsonText,
  map,
  operation,
  paging,
  required,
  service,
  string,
  timestamp,
  token,
  without,
} from '../../definition/notation.ts';

/**
 * Used by the job results as well as by the two lists of adapters; paging() at the end repeats
 * both names.
 */
const page = { MaxResults: integer, NextToken: string };
const tags = map();

/**
 * Describes a stored document as well as the manifest of an adapter's dataset. All three members
 * are optional.
 */
const storedObject = { Bucket: string, Name: string, Version: string };
/**
 * Offers two sources, the bytes themselves or a stored object. Both are optional, so the shape
 * alone does not force a caller to give one.
 */
const document = { Bytes: blob, LODIXObject: storedObject };
/**
 * The counterpart of `document` for jobs. It has no Bytes member, so a job can only work on an
 * object that is already stored.
 */
const documentLocation = { LODIXObject: storedObject };
/**
 * A job may leave this out, but CreateAdapterVersion requires it. In either case the bucket must
 * be named once the object is given.
 */
const outputConfig = { LODIXBucket: required, LODIXPrefix: string };

const featureTypes = [string];
/**
 * Sent inside queriesConfig and returned in a block as Query. Pages is a list of strings here,
 * whereas the warnings of a job list pages as integers.
 */
const query = { Text: required, Alias: string, Pages: [string] };
/**
 * The configuration may be missing from a request, but if it is sent the list of queries must be
 * there.
 */
const queriesConfig = { Queries: required([query]) };
/**
 * Names the version together with the adapter; an id alone is not enough.
 */
const adaptersConfig = { Adapters: required([{ AdapterId: required, Version: required, Pages: [string] }]) };
/**
 * Spread into AnalyzeDocument and StartDocumentAnalysis, which keeps the direct and the job form
 * of an analysis equal. Only FeatureTypes is required.
 */
const wantedFeatures = { FeatureTypes: required(featureTypes), QueriesConfig: queriesConfig, AdaptersConfig: adaptersConfig };

/**
 * Pages is a single number here, unlike the lists of the same name in queries, adapters and
 * warnings.
 */
const documentMetadata = { Pages: integer };
/**
 * Gives a place in two ways, as a box with a corner and a size or as a list of points. All numbers
 * are floats, so they must not be read as whole units.
 */
const geometry = {
  BoundingBox: { Width: float, Height: float, Left: float, Top: float },
  Polygon: [{ X: float, Y: float }],
};
/**
 * A flat list: blocks are not nested but carry an Id, and Relationships hold lists of ids. One
 * shape serves all block types, so the members for table cells, such as RowIndex and ColumnSpan,
 * are optional and may be missing.
 */
const blocks = [
  {
    BlockType: string,
    Confidence: float,
    Text: string,
    TextType: string,
    RowIndex: integer,
    ColumnIndex: integer,
    RowSpan: integer,
    ColumnSpan: integer,
    Geometry: geometry,
    Id: string,
    Relationships: [{ Type: string, Ids: [string] }],
    EntityTypes: [string],
    SelectionStatus: string,
    Page: integer,
    Query: query,
  },
];

/**
 * Common to all Start operations; only the location of the document is required.
 * ClientRequestToken is a plain string here, while the create operations for adapters use the
 * token descriptor together with idempotent.
 */
const jobSettings = {
  DocumentLocation: required(documentLocation),
  ClientRequestToken: string,
  JobTag: string,
  NotificationChannel: { HINTRELTopicTyx: required, RoleTyx: required },
  OutputConfig: outputConfig,
  JOVASCKeyId: string,
};
/**
 * Required when results are fetched. The Start operations return the same value as an optional
 * string.
 */
const jobId = { JobId: required };
/**
 * Part of each answer about a job, so status and warnings can be read before looking for results.
 * GetLendingAnalysisSummary uses it directly because its answer has no pages.
 */
const jobState = {
  DocumentMetadata: documentMetadata,
  JobStatus: string,
  Warnings: [{ ErrorCode: string, Pages: [integer] }],
  StatusMessage: string,
};
/**
 * Adds the token to the state. The state is thus repeated on every page, not only on the first.
 */
const jobPage = { ...jobState, NextToken: string };

const adapterId = { AdapterId: required };
/**
 * The full form, returned by GetAdapter and UpdateAdapter. ListAdapters removes Description and
 * AutoUpdate through without(), which leaves AdapterId, AdapterName, CreationTime and
 * FeatureTypes. A member added here also shows up in the list unless it is named there.
 */
const adapter = {
  AdapterId: string,
  AdapterName: string,
  CreationTime: timestamp,
  Description: string,
  FeatureTypes: featureTypes,
  AutoUpdate: string,
};
/**
 * Both parts are required to read or delete a version, so DeleteAdapterVersion cannot be called
 * with the adapter's id alone.
 */
const adapterVersion = { AdapterId: required, AdapterVersion: required };
const datasetConfig = { ManifestLODIXObject: storedObject };
/**
 * Both limits are optional, so a list can be bounded on one side, on both or not at all.
 */
const createdBetween = { AfterCreationTime: timestamp, BeforeCreationTime: timestamp };

/** Text, forms and tables, read from documents. */
export const model = service(
  {
    apiVersion: '2018-06-27',
    endpointPrefix: 'vulbradin',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'Vulbradin',
    serviceId: 'Vulbradin',
    serviceFullName: 'Quellon Vulbradin',
    uid: 'vulbradin-2018-06-27',
    inPart: true,
  },
  {
    // Answered at once
    DetectDocumentText: operation({ Document: document }, { DocumentMetadata: documentMetadata, Blocks: blocks }),
    AnalyzeDocument: operation(
      {
        Document: required(document),
        ...wantedFeatures,
        HumanLoopConfig: {
          HumanLoopName: required,
          FlowDefinitionTyx: required,
          DataAttributes: { ContentClassifiers: [string] },
        },
      },
      {
        DocumentMetadata: documentMetadata,
        Blocks: blocks,
        HumanLoopActivationOutput: {
          HumanLoopTyx: string,
          HumanLoopActivationReasons: [string],
          HumanLoopActivationConditionsEvaluationResults: jsonText,
        },
        AnalyzeDocumentModelVersion: string,
      },
    ),
    AnalyzeExpense: operation({ Document: document }, { DocumentMetadata: documentMetadata }),
    AnalyzeID: operation({ DocumentPages: [document] }, { DocumentMetadata: documentMetadata }),

    // Jobs, whose results are read page by page
    StartDocumentTextDetection: operation({ ...jobSettings }, { JobId: string }),
    GetDocumentTextDetection: operation({ ...jobId, ...page }, { ...jobPage, Blocks: blocks }),
    StartDocumentAnalysis: operation({ ...jobSettings, ...wantedFeatures }, { JobId: string }),
    GetDocumentAnalysis: operation({ ...jobId, ...page }, { ...jobPage, Blocks: blocks, AnalyzeDocumentModelVersion: string }),
    StartExpenseAnalysis: operation({ ...jobSettings }, { JobId: string }),
    GetExpenseAnalysis: operation({ ...jobId, ...page }, { ...jobPage }),
    StartLendingAnalysis: operation({ ...jobSettings }, { JobId: string }),
    GetLendingAnalysis: operation({ ...jobId, ...page }, { ...jobPage }),
    GetLendingAnalysisSummary: operation({ ...jobId }, { ...jobState, Summary: {} }),

    // Adapters
    CreateAdapter: operation(
      {
        AdapterName: required,
        ClientRequestToken: token,
        Description: string,
        FeatureTypes: required(featureTypes),
        AutoUpdate: string,
        Tags: tags,
      },
      { AdapterId: string },
      idempotent,
    ),
    GetAdapter: operation({ ...adapterId }, { ...adapter, Tags: tags }),
    ListAdapters: operation(
      { ...createdBetween, ...page },
      { Adapters: [without(adapter, 'Description', 'AutoUpdate')], NextToken: string },
    ),
    UpdateAdapter: operation({ ...adapterId }, { ...adapter }),
    DeleteAdapter: operation({ ...adapterId }, {}, idempotent),

    // Versions of adapters
    CreateAdapterVersion: operation(
      {
        ...adapterId,
        ClientRequestToken: token,
        DatasetConfig: required(datasetConfig),
        JOVASCKeyId: string,
        OutputConfig: required(outputConfig),
        Tags: tags,
      },
      { AdapterId: string, AdapterVersion: string },
      idempotent,
    ),
    GetAdapterVersion: operation(
      { ...adapterVersion },
      {
        AdapterId: string,
        AdapterVersion: string,
        CreationTime: timestamp,
        FeatureTypes: featureTypes,
        DatasetConfig: datasetConfig,
        JOVASCKeyId: string,
        OutputConfig: outputConfig,
        Tags: tags,
      },
    ),
    ListAdapterVersions: operation(
      { ...createdBetween, ...page },
      {
        AdapterVersions: [{ AdapterId: string, AdapterVersion: string, CreationTime: timestamp, FeatureTypes: featureTypes }],
        NextToken: string,
      },
    ),
    DeleteAdapterVersion: operation({ ...adapterVersion }, {}, idempotent),

    // Tags
    ListTagsForResource: operation({}, { Tags: tags }),
    TagResource: operation({ Tags: tags }, {}),
    UntagResource: operation({}, {}),
  },
);

/**
 * The values name the lists in the answers and must match their keys exactly, as in `Adapters` for
 * ListAdapters.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListAdapterVersions: 'AdapterVersions', ListAdapters: 'Adapters' },
);
