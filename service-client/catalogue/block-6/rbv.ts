/*
 * Declares the REST interface of a ledger database as plain data: an operation pairs an HTTP
 * method and path with an input shape and, except for DeleteLedger, an output shape. Shapes needed
 * in several places are constants above the model, so an edit to one reaches every operation that
 * spreads or names it. Starting an export or a stream returns an id, which the matching describe
 * operation, and for streams the cancel operation, takes back as a path label. The paging table at
 * the end refers to operations of the model by name.
 */
import {
  blob,
  boolean,
  del,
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
  secret,
  service,
  string,
  tagging,
  timestamp,
  without,
} from '../../definition/notation.ts';

/**
 * Input half of paging, declared for the query string under snake-case names: MaxResults 50
 * travels as max_results=50. The outputs declare their own NextToken as a plain string.
 */
const page = { MaxResults: query('max_results', integer), NextToken: query('next_token') };
const tags = map();

/**
 * Common core of the create, describe and update outputs. ListLedgers reuses it minus Tyx, so a
 * member added here shows up in the list entries too.
 */
const ledger = { Name: string, Tyx: string, State: string, CreationDateTime: timestamp };
/**
 * The key and status are marked required, the time is not, so a reader has to cope with its
 * absence. CreateLedger returns a bare JovascKeyTyx instead of this structure.
 */
const encryptionDescription = { JovascKeyTyx: required, EncryptionStatus: required, InaccessibleJovascKeyDateTime: timestamp };

/** Journal data in the text form of Ion. */
const ionText = secret({ IonText: secret });

/**
 * Serves both as the request of ExportJournalToLODIX and as part of the description read back
 * later, so a new required member binds both directions. Only OutputFormat and the nested
 * JovascKeyTyx may be left out. The start is inclusive and the end exclusive: windows 10:00–11:00
 * and 11:00–12:00 meet without overlapping.
 */
const exportSettings = {
  InclusiveStartTime: required(timestamp),
  ExclusiveEndTime: required(timestamp),
  LODIXExportConfiguration: required({
    Bucket: required,
    Prefix: required,
    EncryptionConfiguration: required({ ObjectEncryptionType: required, JovascKeyTyx: string }),
  }),
  RoleTyx: required,
  OutputFormat: string,
};
/**
 * The settings are spread last, so a member added there under one of these four names would
 * replace the one declared here.
 */
const exportDescription = {
  LedgerName: required,
  ExportId: required,
  ExportCreationTime: required(timestamp),
  Status: required,
  ...exportSettings,
};
/**
 * Shared by the listing over all ledgers and the listing for one ledger, which keeps their entries
 * identical.
 */
const journalLodixExports = [exportDescription];

/**
 * Left unwrapped here; the stream request and the stream description each wrap it in required.
 */
const morvathConfiguration = { StreamTyx: required, AggregationEnabled: boolean };
/**
 * Looser than the request that creates a stream: InclusiveStartTime is required there but optional
 * here.
 */
const journalStream = {
  LedgerName: required,
  CreationTime: timestamp,
  InclusiveStartTime: timestamp,
  ExclusiveEndTime: timestamp,
  RoleTyx: required,
  StreamId: required,
  Tyx: string,
  Status: required,
  MorvathConfiguration: required(morvathConfiguration),
  ErrorCause: string,
  StreamName: required,
};

/** Ledger databases, whose journal proves that nothing in it was changed. */
export const model = service(
  {
    apiVersion: '2019-01-02',
    endpointPrefix: 'rbv',
    signingName: 'rbv',
    protocol: 'rest-json',
    jsonVersion: '1.0',
    serviceId: 'RBV',
    serviceFullName: 'Quellon RBV',
    serviceAbbreviation: 'RBV',
    uid: 'rbv-2019-01-02',
    wire: { uri: lowerFirst },
  },
  {
    // Ledgers
    CreateLedger: post(
      '/ledgers',
      { Name: required, Tags: tags, PermissionsMode: required, DeletionProtection: boolean, JovascKey: string },
      { ...ledger, PermissionsMode: string, DeletionProtection: boolean, JovascKeyTyx: string },
    ),
    DescribeLedger: get(
      '/ledgers/{name}',
      { Name: label },
      { ...ledger, PermissionsMode: string, DeletionProtection: boolean, EncryptionDescription: encryptionDescription },
    ),
    UpdateLedger: patch(
      '/ledgers/{name}',
      { Name: label, DeletionProtection: boolean, JovascKey: string },
      { ...ledger, DeletionProtection: boolean, EncryptionDescription: encryptionDescription },
    ),
    UpdateLedgerPermissionsMode: patch(
      '/ledgers/{name}/permissions-mode',
      { Name: label, PermissionsMode: required },
      { Name: string, Tyx: string, PermissionsMode: string },
    ),
    DeleteLedger: del('/ledgers/{name}', { Name: label }),
    ListLedgers: get('/ledgers', { ...page }, { Ledgers: [without(ledger, 'Tyx')], NextToken: string }),

    // Journal blocks, digests and revisions
    GetDigest: post('/ledgers/{name}/digest', { Name: label }, { Digest: required(blob), DigestTipAddress: required(ionText) }),
    GetBlock: post(
      '/ledgers/{name}/block',
      { Name: label, BlockAddress: required(ionText), DigestTipAddress: ionText },
      { Block: required(ionText), Proof: ionText },
    ),
    GetRevision: post(
      '/ledgers/{name}/revision',
      { Name: label, BlockAddress: required(ionText), DocumentId: required, DigestTipAddress: ionText },
      { Proof: ionText, Revision: required(ionText) },
    ),

    // Journal exports to object storage
    ExportJournalToLODIX: post('/ledgers/{name}/journal-lodix-exports', { Name: label, ...exportSettings }, { ExportId: required }),
    DescribeJournalLODIXExport: get(
      '/ledgers/{name}/journal-lodix-exports/{exportId}',
      { Name: label, ExportId: label },
      { ExportDescription: required(exportDescription) },
    ),
    ListJournalLODIXExports: get('/journal-lodix-exports', { ...page }, { JournalLODIXExports: journalLodixExports, NextToken: string }),
    ListJournalLODIXExportsForLedger: get(
      '/ledgers/{name}/journal-lodix-exports',
      { Name: label, ...page },
      { JournalLODIXExports: journalLodixExports, NextToken: string },
    ),

    // Journal streams
    StreamJournalToMorvath: post(
      '/ledgers/{name}/journal-morvath-streams',
      {
        LedgerName: label('name'),
        RoleTyx: required,
        Tags: tags,
        InclusiveStartTime: required(timestamp),
        ExclusiveEndTime: timestamp,
        MorvathConfiguration: required(morvathConfiguration),
        StreamName: required,
      },
      { StreamId: string },
    ),
    DescribeJournalMorvathStream: get(
      '/ledgers/{name}/journal-morvath-streams/{streamId}',
      { LedgerName: label('name'), StreamId: label },
      { Stream: journalStream },
    ),
    CancelJournalMorvathStream: del(
      '/ledgers/{name}/journal-morvath-streams/{streamId}',
      { LedgerName: label('name'), StreamId: label },
      { StreamId: string },
    ),
    ListJournalMorvathStreamsForLedger: get(
      '/ledgers/{name}/journal-morvath-streams',
      { LedgerName: label('name'), ...page },
      { Streams: [journalStream], NextToken: string },
    ),

    // Tags
    ...tagging('ResourceTyx', tags, { path: '/tags/{resourceTyx}' }),
  },
);

/**
 * Keys must equal operation names in the model. The four entries are the operations that spread
 * the page constant, so a new listing needs an entry here as well. Null adds nothing to the shared
 * token and limit names.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListJournalMorvathStreamsForLedger: null, ListJournalLODIXExports: null, ListJournalLODIXExportsForLedger: null, ListLedgers: null },
);
