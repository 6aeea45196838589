/*
 * Describes the HTTP interface of a code scanning service as data. CreateUploadUrl yields a
 * codeArtifactId, CreateScan takes it inside resourceId, and the scan's name then leads to its
 * state through GetScan and to its results through GetFindings. The upload itself is not an
 * operation of the model; its URL and headers are only returned, both marked secret. Findings,
 * severity figures and settings are shared shapes, so changing one affects each operation that
 * refers to it.
 */
import {
  deprecated,
  double,
  get,
  idempotent,
  integer,
  label,
  long,
  map,
  paging,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
  token,
  union,
} from '../../definition/notation.ts';

/**
 * The same map is given to CreateScan and to the tagging helper, which keeps tags set at creation
 * and tags changed later in one form.
 */
const tags = map();
/**
 * Spread into the three operations listed in the paging table; BatchGetFindings goes without it
 * because the caller names the findings wanted.
 */
const page = { maxResults: query(integer), nextToken: query };

/**
 * A union with a single choice so far, which is why the id is wrapped and not passed bare: an
 * upload that returned codeArtifactId abc is scanned with resourceId { codeArtifactId: abc }.
 * CreateScan returns the same wrapper.
 */
const resourceId = union({ codeArtifactId: string });
/**
 * The account operations require this structure in both directions, but the key within it is
 * optional. A configuration without a key is thus a valid answer, and readers must allow for it.
 */
const encryptionConfig = { jovascKeyTyx: string };

/**
 * The constant is the list, not a single finding, so it is used without further brackets.
 * GetFindings may omit it, BatchGetFindings requires it beside failedFindings. A finding does not
 * carry the scan name, so a caller who mixes scans in one batch has to match results by id. Note
 * that filePath is a structure, with the path itself one level deeper.
 */
const findings = [
  {
    createdAt: timestamp,
    description: string,
    detectorId: string,
    detectorName: string,
    detectorTags: [string],
    generatorId: string,
    id: string,
    remediation: {
      recommendation: { text: string, url: string },
      suggestedFixes: [{ code: string, description: string }],
    },
    resource: { id: string, subResourceId: string },
    ruleId: string,
    severity: string,
    status: string,
    title: string,
    type: string,
    updatedAt: timestamp,
    vulnerability: {
      filePath: {
        codeSnippet: [{ content: string, number: integer }],
        endLine: integer,
        name: string,
        path: string,
        startLine: integer,
      },
      id: string,
      itemCount: deprecated(integer, 'This shape is not used.'),
      referenceUrls: [string],
      relatedVulnerabilities: [string],
    },
  },
];

/**
 * Doubles, because the shape serves counts and averages alike: openFindings could be 4, while
 * meanTimeToClose may be 2.5. Narrowing it to integers for the counts would also cut the fractions
 * allowed in the mean.
 */
const bySeverity = { critical: double, high: double, info: double, low: double, medium: double };
/**
 * Used for two rankings in GetMetricsSummary, by open critical findings and by open findings
 * overall. The ranking by category has its own shape since its entries are keyed by categoryName.
 */
const scanCounts = [{ findingNumber: integer, scanName: string }];

/** Security scans of source code. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'ravelin-security',
    jsonVersion: '1.1',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    serviceFullName: 'Quellon Ravelin Security',
    serviceId: 'Ravelin Security',
    signingName: 'ravelin-security',
    uid: 'ravelin-security-2018-05-10',
    status: 200,
  },
  {
    // Scans
    CreateUploadUrl: post(
      '/uploadUrl',
      { scanName: required },
      { codeArtifactId: required, requestHeaders: required(secret(map())), lodixUrl: required(secret) },
    ),
    CreateScan: post(
      '/scans',
      {
        analysisType: string,
        clientToken: token,
        resourceId: required(resourceId),
        scanName: required,
        scanType: string,
        tags,
      },
      { resourceId: required(resourceId), runId: required, scanName: required, scanNameTyx: string, scanState: required },
    ),
    GetScan: get(
      '/scans/{scanName}',
      { runId: query, scanName: label },
      {
        analysisType: required,
        createdAt: required(timestamp),
        errorMessage: string,
        numberOfRevisions: long,
        runId: required,
        scanName: required,
        scanNameTyx: string,
        scanState: required,
        updatedAt: timestamp,
      },
    ),
    ListScans: get(
      '/scans',
      { ...page },
      {
        nextToken: string,
        summaries: [
          {
            createdAt: required(timestamp),
            runId: required,
            scanName: required,
            scanNameTyx: string,
            scanState: required,
            updatedAt: timestamp,
          },
        ],
      },
    ),

    // Findings
    GetFindings: get('/findings/{scanName}', { ...page, scanName: label, status: query }, { findings, nextToken: string }),
    BatchGetFindings: post(
      '/batchGetFindings',
      { findingIdentifiers: required([{ findingId: required, scanName: required }]) },
      {
        failedFindings: required([{ errorCode: required, findingId: required, message: required, scanName: required }]),
        findings: required(findings),
      },
    ),

    // Metrics of the findings
    GetMetricsSummary: get(
      '/metrics/summary',
      { date: required(query(timestamp)) },
      {
        metricsSummary: {
          categoriesWithMostFindings: [{ categoryName: string, findingNumber: integer }],
          date: timestamp,
          openFindings: bySeverity,
          scansWithMostOpenCriticalFindings: scanCounts,
          scansWithMostOpenFindings: scanCounts,
        },
      },
    ),
    ListFindingsMetrics: get(
      '/metrics/findings',
      { endDate: required(query(timestamp)), ...page, startDate: required(query(timestamp)) },
      {
        findingsMetrics: [
          { closedFindings: bySeverity, date: timestamp, meanTimeToClose: bySeverity, newFindings: bySeverity, openFindings: bySeverity },
        ],
        nextToken: string,
      },
    ),

    // Account settings
    GetAccountConfiguration: get('/accountConfiguration/get', {}, { encryptionConfig: required(encryptionConfig) }),
    UpdateAccountConfiguration: put(
      '/updateAccountConfiguration',
      { encryptionConfig: required(encryptionConfig) },
      { encryptionConfig: required(encryptionConfig) },
    ),

    // Tags
    ...tagging('resourceTyx', tags, {
      path: '/tags/{resourceTyx}',
      tag: { status: 204 },
      untag: { ...idempotent, status: 204 },
    }),
  },
);

/**
 * Each operation here names the member that holds its page of results, and the names differ:
 * ListScans returns summaries, not scans. ListFindingsMetrics also requires startDate and endDate,
 * so a follow-up request has to repeat them along with the token.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  { GetFindings: 'findings', ListFindingsMetrics: 'findingsMetrics', ListScans: 'summaries' },
);
