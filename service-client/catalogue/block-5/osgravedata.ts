/*
 * Declares the REST-JSON calls that work on the data inside a graph database, from queries and
 * bulk loads to machine learning jobs, statistics and change streams. Parallel families, such as
 * Gremlin and openCypher or property graph and RDF, are built from the same fragments, so an edit
 * to a fragment changes each family that uses it. The notation helpers decide where a member
 * travels: in the path, the query string, a header or the body. The same member name can therefore
 * need different fragments in different calls.
 */
import {
  anyJson,
  as,
  blob,
  boolean,
  del,
  get,
  header,
  idempotent,
  integer,
  isoTime,
  label,
  long,
  type Members,
  map,
  none,
  payload,
  post,
  query,
  required,
  service,
  statusCode,
  string,
} from '../../definition/notation.ts';

/**
 * Stands for maps whose keys are not fixed here, such as event ids in streams, the loader's parser
 * settings and the engine's settings.
 */
const texts = map();
const strings = [string];

/**
 * Callers write gremlinQuery, but the member is sent as gremlin. The three Gremlin execute calls
 * include it by shorthand, so this constant's name is also the public member name, and renaming it
 * would change the requests.
 */
const gremlinQuery = required(as('gremlin'));
/**
 * Describes one query, both as the whole answer of the two status calls and as an entry in the
 * lists of running queries. The subqueries are left as free JSON because their form is not fixed
 * here.
 */
const queryEntry = {
  queryId: string,
  queryString: string,
  queryEvalStats: { waited: integer, elapsed: integer, cancelled: boolean, subqueries: anyJson() },
};
/**
 * Answers the list calls of both query languages. The counts stand beside the entries, with
 * accepted and running queries counted separately.
 */
const runningQueries = { acceptedQueryCount: integer, runningQueryCount: integer, queries: [queryEntry] };
/**
 * The version is required only inside this structure. GetEngineStatus leaves the gremlin, sparql
 * and opencypher members themselves optional, so check that a language is present before reading
 * its version.
 */
const languageVersion = { version: required };

/**
 * The payload for property graph and RDF statistics alike. Its date is an ISO time, unlike the
 * stream and job times, which are long counts of milliseconds.
 */
const statistics = {
  autoCompute: boolean,
  active: boolean,
  statisticsId: string,
  date: isoTime(),
  note: string,
  signatureInfo: { signatureCount: integer, instanceCount: integer, predicateCount: integer },
};
/**
 * The manage calls return only this id as their payload, not the full statistics above.
 */
const statisticsId = { statisticsId: string };
/**
 * Carries two different statuses: statusCode comes from the notation helper of that name, while
 * status is an ordinary string. Both delete calls spread this shape.
 */
const deletedStatistics = { statusCode, status: string, payload: { active: boolean, statisticsId: string } };

/**
 * A position in a stream is given by commitNum together with opNum, and iteratorType goes with
 * them in the query string. The encoding is the exception: it travels as the Accept-Encoding
 * header. Both stream calls spread these members, and none of them is required.
 */
const streamPosition = {
  limit: query(long),
  commitNum: query(long),
  opNum: query(long),
  iteratorType: query,
  encoding: header('Accept-Encoding'),
};
/**
 * Builds the stream response around the one part that differs, the data of a record: the property
 * graph passes id, type, key and value with optional from and to, and SPARQL passes a single stmt.
 * The const type parameter keeps the exact type of those fields. The two time members are renamed,
 * so commitTimestampInMillis is read from commitTimestamp. Only isLastOp may be absent from a
 * record.
 */
const streamOf = <const Data extends Members>(data: Data) => ({
  lastEventId: required(texts),
  lastTrxTimestampInMillis: required(as('lastTrxTimestamp', long)),
  format: required,
  records: required([
    {
      commitTimestampInMillis: required(as('commitTimestamp', long)),
      eventId: required(texts),
      data: required(data),
      op: required,
      isLastOp: boolean,
    },
  ]),
  totalRecords: required(integer),
});

/**
 * Sent in the query string by the get, cancel, delete and list calls. The calls that start
 * something send a member of the same name in the body as a plain string, so this fragment must
 * not be used there.
 */
const role = { osgravePerrowRoleTyx: query };
/**
 * The key id has to equal the {id} placeholder in the paths that use it.
 */
const job = { id: label, ...role };
/**
 * Extends the get input with an optional clean flag for the three cancel calls and
 * DeleteMLEndpoint.
 */
const jobToCancel = { ...job, clean: query(boolean) };
/**
 * Limits a listing by count only. The answers hold just ids and no token, so there is nothing to
 * continue from.
 */
const jobPage = { maxItems: query(integer), ...role };
/**
 * Optional body members common to the processing, training and transform jobs. Each start call
 * adds its own required locations beside the spread. CreateMLEndpoint does not use this fragment
 * and names only the role.
 */
const newJob = {
  osgravePerrowRoleTyx: string,
  tembrixPerrowRoleTyx: string,
  subnets: strings,
  securityGroupIds: strings,
  volumeEncryptionJOVASCKey: string,
  lodixOutputEncryptionJOVASCKey: string,
};
/**
 * The answer of all four calls that start a job or create an endpoint. Its id is the value that
 * the matching get, cancel or delete call takes in its path.
 */
const started = { id: string, tyx: string, creationTimeInMillis: long };
/**
 * Optional in both the training and the transform request, but once the structure is given its
 * source directory must be given too.
 */
const customParameters = { sourceLODIXDirectoryPath: required };

/** The data of a graph database: queries, bulk loads, change streams, statistics and machine learning. */
export const model = service(
  {
    apiVersion: '2023-08-01',
    endpointPrefix: 'osgrave-db',
    signingName: 'osgrave-db',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'osgravedata',
    serviceFullName: 'Quellon Osgrave Data',
    uid: 'osgravedata-2023-08-01',
    status: 200,
    inPart: true,
  },
  {
    // Gremlin queries
    ExecuteGremlinQuery: post(
      '/gremlin',
      { gremlinQuery, serializer: header('accept') },
      { result: anyJson(), meta: anyJson(), status: { attributes: anyJson() } },
    ),
    ExecuteGremlinExplainQuery: post('/gremlin/explain', { gremlinQuery }, { output: payload(blob) }),
    ExecuteGremlinProfileQuery: post(
      '/gremlin/profile',
      {
        gremlinQuery,
        results: as('profile.results', boolean),
        chop: as('profile.chop', integer),
        serializer: as('profile.serializer'),
        indexOps: as('profile.indexOps', boolean),
      },
      { output: payload(blob) },
    ),
    ListGremlinQueries: get('/gremlin/status', { includeWaiting: query(boolean) }, { ...runningQueries }),
    GetGremlinQueryStatus: get('/gremlin/status/{queryId}', { queryId: label }, { ...queryEntry }),
    CancelGremlinQuery: del('/gremlin/status/{queryId}', { queryId: label }, { status: string }, idempotent),

    // openCypher queries
    ExecuteOpenCypherQuery: post('/opencypher', { openCypherQuery: as('query') }, { results: required(anyJson()) }),
    ExecuteOpenCypherExplainQuery: post(
      '/opencypher/explain',
      { openCypherQuery: required(as('query')), explainMode: required(as('explain')) },
      { results: required(payload(blob)) },
    ),
    ListOpenCypherQueries: get('/opencypher/status', { includeWaiting: query(boolean) }, { ...runningQueries }),
    GetOpenCypherQueryStatus: get('/opencypher/status/{queryId}', { queryId: label }, { ...queryEntry }),
    CancelOpenCypherQuery: del(
      '/opencypher/status/{queryId}',
      { queryId: label, silent: query(boolean) },
      { status: string, payload: boolean },
      idempotent,
    ),

    // Bulk loads
    StartLoaderJob: post(
      '/loader',
      {
        source: required,
        format: required,
        lodixBucketRegion: required(as('region')),
        perrowRoleTyx: required,
        mode: string,
        failOnError: anyJson(),
        parallelism: anyJson(),
        parserConfiguration: texts,
        updateSingleCardinalityProperties: anyJson(),
        queueRequest: anyJson(),
        dependencies: strings,
        userProvidedEdgeIds: anyJson(),
      },
      { status: required, payload: required(texts) },
      idempotent,
    ),
    GetLoaderJobStatus: get(
      '/loader/{loadId}',
      { loadId: label, details: query(boolean), errors: query(boolean), page: query(integer), errorsPerPage: query(integer) },
      { status: string, payload: anyJson() },
    ),
    CancelLoaderJob: del('/loader/{loadId}', { loadId: label }, { status: string }, idempotent),
    ListLoaderJobs: get(
      '/loader',
      { limit: query(integer), includeQueuedLoads: query(boolean) },
      { status: string, payload: { loadIds: strings } },
    ),

    // Machine learning: data processing
    StartMLDataProcessingJob: post(
      '/ml/dataprocessing',
      { inputDataLODIXLocation: required, processedDataLODIXLocation: required, ...newJob },
      { ...started },
    ),
    GetMLDataProcessingJob: get('/ml/dataprocessing/{id}', { ...job }, { id: string }),
    CancelMLDataProcessingJob: del('/ml/dataprocessing/{id}', { ...jobToCancel }, { status: string }, idempotent),
    ListMLDataProcessingJobs: get('/ml/dataprocessing', { ...jobPage }, { ids: strings }),

    // Machine learning: model training
    StartMLModelTrainingJob: post(
      '/ml/modeltraining',
      {
        dataProcessingJobId: required,
        trainModelLODIXLocation: required,
        ...newJob,
        maxHPONumberOfTrainingJobs: integer,
        maxHPOParallelTrainingJobs: integer,
        enableManagedSpotTraining: boolean,
        customModelTrainingParameters: customParameters,
      },
      { ...started },
    ),
    GetMLModelTrainingJob: get('/ml/modeltraining/{id}', { ...job }, { id: string }),
    CancelMLModelTrainingJob: del('/ml/modeltraining/{id}', { ...jobToCancel }, { status: string }, idempotent),
    ListMLModelTrainingJobs: get('/ml/modeltraining', { ...jobPage }, { ids: strings }),

    // Machine learning: model transform
    StartMLModelTransformJob: post(
      '/ml/modeltransform',
      { modelTransformOutputLODIXLocation: required, ...newJob, customModelTransformParameters: customParameters },
      { ...started },
    ),
    GetMLModelTransformJob: get('/ml/modeltransform/{id}', { ...job }, { id: string }),
    CancelMLModelTransformJob: del('/ml/modeltransform/{id}', { ...jobToCancel }, { status: string }, idempotent),
    ListMLModelTransformJobs: get('/ml/modeltransform', { ...jobPage }, { ids: strings }),

    // Machine learning: endpoints that answer from a model
    CreateMLEndpoint: post('/ml/endpoints', { osgravePerrowRoleTyx: string }, { ...started }),
    GetMLEndpoint: get('/ml/endpoints/{id}', { ...job }, { id: string }),
    DeleteMLEndpoint: del('/ml/endpoints/{id}', { ...jobToCancel }, { status: string }, idempotent),
    ListMLEndpoints: get('/ml/endpoints', { ...jobPage }, { ids: strings }),

    // Property graph
    GetPropertygraphStatistics: get('/propertygraph/statistics', none, { status: string, payload: statistics }),
    ManagePropertygraphStatistics: post('/propertygraph/statistics', {}, { status: string, payload: statisticsId }, idempotent),
    DeletePropertygraphStatistics: del('/propertygraph/statistics', none, { ...deletedStatistics }, idempotent),
    GetPropertygraphSummary: get('/propertygraph/statistics/summary', { mode: query }, { statusCode }),
    GetPropertygraphStream: get(
      '/propertygraph/stream',
      { ...streamPosition },
      streamOf({ id: required, type: required, key: required, value: required(anyJson()), from: string, to: string }),
    ),

    // RDF graph
    GetSparqlStatistics: get('/sparql/statistics', none, { status: string, payload: statistics }),
    ManageSparqlStatistics: post('/sparql/statistics', {}, { status: string, payload: statisticsId }, idempotent),
    DeleteSparqlStatistics: del('/sparql/statistics', none, { ...deletedStatistics }, idempotent),
    GetRDFGraphSummary: get('/rdf/statistics/summary', { mode: query }, { statusCode }),
    GetSparqlStream: get('/sparql/stream', { ...streamPosition }, streamOf({ stmt: string })),

    // Engine
    GetEngineStatus: get('/status', none, {
      status: string,
      startTime: string,
      dbEngineVersion: string,
      role: string,
      dfeQueryEngine: string,
      gremlin: languageVersion,
      sparql: languageVersion,
      opencypher: languageVersion,
      labMode: texts,
      settings: texts,
      features: map(anyJson()),
      rollingBackTrxCount: integer,
      rollingBackTrxEarliestStartTime: string,
    }),
    ExecuteFastReset: post('/system', { action: required, token: string }, { status: required, payload: { token: string } }, idempotent),
  },
);
