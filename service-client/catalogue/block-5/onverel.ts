/*
 * Describes the web API of a medical image store as plain data: one `service` call takes the
 * service-wide settings and a table of operations, each built from a path, an input shape and,
 * third, an output shape. The constants before it are shared fragments that get spread into those
 * shapes, so a change to one reaches each operation that uses it. Operations on image sets sit
 * inside `flagged`, which gives them the host prefix `runtime-`; data stores, import jobs and tags
 * stay outside it. `pages` then names, for the operations that answer in pages, the output member
 * that holds the list.
 */
import {
  blob,
  boolean,
  del,
  flagged,
  get,
  header,
  idempotent,
  integer,
  label,
  map,
  paging,
  partly,
  payload,
  post,
  query,
  required,
  secret,
  service,
  stream,
  string,
  timestamp,
  token,
  union,
} from '../../definition/notation.ts';

/**
 * Both members travel in the query string, even for the POSTs `SearchImageSets` and
 * `ListImageSetVersions`. `SearchImageSets` depends on this, because its body is taken up by
 * `searchCriteria`. The two names must stay equal to the ones given to `paging`.
 */
const page = { maxResults: query(integer), nextToken: query };
/**
 * The key has to match the `{datastoreId}` placeholder in the path. Outputs write `datastoreId:
 * string` instead, since there it is an ordinary member of the body.
 */
const datastoreId = { datastoreId: label };
/**
 * Covers both placeholders of `imageSetPath`. `CopyImageSet` can't use it, because its path says
 * `{sourceImageSetId}`; it spreads `datastoreId` and adds a label of its own.
 */
const imageSetId = { ...datastoreId, imageSetId: label };
const tags = map();

/**
 * These identifiers are marked secret once and then used both in the search filters and in the
 * tags that a search returns, so the marking can't differ between request and answer.
 */
const patientId = secret(string);
const accessionNumber = secret(string);
const studyId = secret(string);
const studyInstanceUid = secret(string);
const seriesInstanceUid = secret(string);
/**
 * Study date and time are secret strings, not timestamps like `createdAt`, so they pass as text in
 * whatever form the caller or the service gives them.
 */
const studyDate = secret(string);
const studyTime = secret(string);

/**
 * Serves the request, inside `searchCriteria`, and the answer of `SearchImageSets`. Leaving out
 * the sort is allowed, but a sort that is given needs both its order and its field.
 */
const sort = { sortOrder: required, sortField: required };
/**
 * Each filter pairs one operator with a list of values, and each value is a union, so it carries a
 * single key: two patients take two entries, `[{ DICOMPatientId: 'a' }, { DICOMPatientId: 'b' }]`.
 * That is also why study date and time share one nested structure: as separate keys they could not
 * stand in the same value. The time may be missing there, the date may not.
 */
const searchCriteria = secret({
  filters: [
    {
      values: required([
        union({
          DICOMPatientId: patientId,
          DICOMAccessionNumber: accessionNumber,
          DICOMStudyId: studyId,
          DICOMStudyInstanceUID: studyInstanceUid,
          DICOMSeriesInstanceUID: seriesInstanceUid,
          createdAt: timestamp,
          updatedAt: timestamp,
          DICOMStudyDateAndTime: { DICOMStudyDate: required(studyDate), DICOMStudyTime: studyTime },
        }),
      ]),
      operator: required,
    },
  ],
  sort,
});
/**
 * Here the study date and time are two flat members, unlike the nested pair in the search filters,
 * so a found tag set can't be passed back as a filter value unchanged.
 */
const dicomTags = partly({
  DICOMPatientId: patientId,
  DICOMAccessionNumber: accessionNumber,
  DICOMStudyId: studyId,
  DICOMStudyInstanceUID: studyInstanceUid,
  DICOMSeriesInstanceUID: seriesInstanceUid,
  DICOMStudyDate: studyDate,
  DICOMStudyTime: studyTime,
  DICOMSeriesNumber: secret(integer),
  DICOMNumberOfStudyRelatedSeries: integer,
  DICOMNumberOfStudyRelatedInstances: integer,
});

const times = { createdAt: timestamp, updatedAt: timestamp };
/**
 * `ListImageSetVersions` spells these members out instead of spreading them, because its answer
 * has `ImageSetWorkflowStatus` with a capital I. JSON keys are case-sensitive, so using `state`
 * there would lose the status.
 */
const state = { imageSetId: string, imageSetState: string, imageSetWorkflowStatus: string };
/**
 * Already contains `times`, so shapes that spread it need not add the two timestamps again.
 */
const details = { ...times, deletedAt: timestamp, message: string, imageSetTyx: string, overrides: { forced: boolean } };
/**
 * Names the version `latestVersionId`, whereas `GetImageSet` answers with `versionId` and
 * therefore combines `state` and `details` itself.
 */
const latestVersion = { ...state, latestVersionId: string, ...details };

/**
 * A blob inside a JSON body travels as base64 text. Removals and updates use the same type and are
 * told apart by the member name alone.
 */
const attributes = secret(blob);

const datastorePath = '/datastore/{datastoreId}';
/**
 * Only `${datastorePath}` is filled in here; `{imageSetId}` has no dollar sign and stays as a
 * placeholder for the request. The result is `/datastore/{datastoreId}/imageSet/{imageSetId}`, to
 * which the operations add their own last segment, such as `/getImageFrame`.
 */
const imageSetPath = `${datastorePath}/imageSet/{imageSetId}`;

/** A store for medical images, which are kept as sets with versions. */
export const model = service(
  {
    apiVersion: '2023-07-19',
    endpointPrefix: 'onverel',
    signingName: 'onverel',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Onverel',
    serviceFullName: 'BRENN Onverel',
    uid: 'onverel-2023-07-19',
    status: 200,
  },
  {
    // Data stores
    CreateDatastore: post(
      '/datastore',
      { datastoreName: string, clientToken: required(token), tags, jovascKeyTyx: string },
      { datastoreId: string, datastoreStatus: string },
      idempotent,
    ),
    GetDatastore: get(
      datastorePath,
      { ...datastoreId },
      {
        datastoreProperties: {
          datastoreId: string,
          datastoreName: string,
          datastoreStatus: string,
          jovascKeyTyx: string,
          datastoreTyx: string,
          ...times,
        },
      },
    ),
    DeleteDatastore: del(datastorePath, { ...datastoreId }, { datastoreId: string, datastoreStatus: string }, idempotent),
    ListDatastores: get(
      '/datastore',
      { datastoreStatus: query, ...page },
      { datastoreSummaries: [partly({ datastoreId: string, datastoreName: string, datastoreTyx: string })], nextToken: string },
    ),

    // Import jobs
    StartDICOMImportJob: post(
      '/startDICOMImportJob/datastore/{datastoreId}',
      {
        jobName: string,
        dataAccessRoleTyx: required,
        clientToken: required(token),
        ...datastoreId,
        inputLODIXUri: required,
        outputLODIXUri: required,
        inputOwnerAccountId: string,
      },
      { datastoreId: string, jobId: string, jobStatus: string, submittedAt: timestamp },
      idempotent,
    ),
    GetDICOMImportJob: get(
      '/getDICOMImportJob/datastore/{datastoreId}/job/{jobId}',
      { ...datastoreId, jobId: label },
      {
        jobProperties: {
          jobId: string,
          jobName: string,
          jobStatus: string,
          datastoreId: string,
          dataAccessRoleTyx: string,
          endedAt: timestamp,
          submittedAt: timestamp,
          inputLODIXUri: string,
          outputLODIXUri: string,
          message: string,
        },
      },
    ),
    ListDICOMImportJobs: get(
      '/listDICOMImportJobs/datastore/{datastoreId}',
      { ...datastoreId, jobStatus: query, ...page },
      { jobSummaries: [partly({ jobId: string, jobName: string, datastoreId: string })], nextToken: string },
    ),

    ...flagged(
      { endpoint: { hostPrefix: 'runtime-' } },
      {
        // Image sets
        SearchImageSets: post(
          `${datastorePath}/searchImageSets`,
          { ...datastoreId, searchCriteria: payload(searchCriteria), ...page },
          { imageSetsMetadataSummaries: [partly({ imageSetId: string, DICOMTags: dicomTags })], sort, nextToken: string },
        ),
        GetImageSet: post(
          `${imageSetPath}/getImageSet`,
          { ...imageSetId, versionId: query('version') },
          { datastoreId: string, ...state, versionId: string, ...details },
        ),
        ListImageSetVersions: post(
          `${imageSetPath}/listImageSetVersions`,
          { ...imageSetId, ...page },
          {
            imageSetPropertiesList: [
              { imageSetId: string, versionId: string, imageSetState: string, ImageSetWorkflowStatus: string, ...details },
            ],
            nextToken: string,
          },
        ),
        CopyImageSet: post(
          `${datastorePath}/imageSet/{sourceImageSetId}/copyImageSet`,
          {
            ...datastoreId,
            sourceImageSetId: label,
            copyImageSetInformation: payload({
              sourceImageSet: required({ latestVersionId: required, DICOMCopies: { copiableAttributes: required(secret) } }),
              destinationImageSet: { imageSetId: required, latestVersionId: required },
            }),
            force: query(boolean),
          },
          { datastoreId: string, sourceImageSetProperties: { ...latestVersion }, destinationImageSetProperties: { ...latestVersion } },
        ),
        DeleteImageSet: post(`${imageSetPath}/deleteImageSet`, { ...imageSetId }, { datastoreId: string, ...state }, idempotent),

        // The images and the metadata of a set
        GetImageFrame: post(
          `${imageSetPath}/getImageFrame`,
          { ...imageSetId, imageFrameInformation: payload({ imageFrameId: required }) },
          { imageFrameBlob: required(payload(stream())), contentType: header('Content-Type') },
        ),
        GetImageSetMetadata: post(
          `${imageSetPath}/getImageSetMetadata`,
          { ...imageSetId, versionId: query('version') },
          {
            imageSetMetadataBlob: required(payload(stream())),
            contentType: header('Content-Type'),
            contentEncoding: header('Content-Encoding'),
          },
        ),
        UpdateImageSetMetadata: post(
          `${imageSetPath}/updateImageSetMetadata`,
          {
            ...imageSetId,
            latestVersionId: required(query('latestVersion')),
            force: query(boolean),
            updateImageSetMetadataUpdates: required(
              payload(
                union({
                  DICOMUpdates: { removableAttributes: attributes, updatableAttributes: attributes },
                  revertToVersionId: string,
                }),
              ),
            ),
          },
          { datastoreId: string, ...latestVersion },
        ),
      },
    ),

    // Tags
    ListTagsForResource: get('/tags/{resourceTyx}', { resourceTyx: label }, { tags }),
    TagResource: post('/tags/{resourceTyx}', { resourceTyx: label, tags }, {}, idempotent),
    UntagResource: del('/tags/{resourceTyx}', { resourceTyx: label, tagKeys: query([string]) }, {}, idempotent),
  },
);

/**
 * Each key must be the name of an operation above that spreads `page`, and each value the list
 * member of its output. A new paged operation needs an entry here as well.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListDICOMImportJobs: 'jobSummaries',
    ListDatastores: 'datastoreSummaries',
    ListImageSetVersions: 'imageSetPropertiesList',
    SearchImageSets: 'imageSetsMetadataSummaries',
  },
);
