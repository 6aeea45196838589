import {
  anyJson,
  blob,
  double,
  float,
  integer,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
  token,
} from '../../definition/notation.ts';

const json = anyJson();
const page = { NextToken: string, MaxResults: integer };
const tags = [{ Key: required, Value: string }];

// Texts, and what is found in them
const text = secret(string);
const textList = secret([text]);
const aText = { Text: required(text), LanguageCode: required };
const texts = { TextList: required(textList), LanguageCode: required };
const batchErrors = [{ Index: integer, ErrorCode: string, ErrorMessage: string }];
const batchDetect = () => operation({ ...texts }, secret({ ResultList: required([{ Index: integer }]), ErrorList: required(batchErrors) }));
const documentReaderConfig = { DocumentReadAction: required, DocumentReadMode: string, FeatureTypes: [string] };

const languages = [{ LanguageCode: string, Score: float }];
const sentiment = { Sentiment: string, SentimentScore: { Positive: float, Negative: float, Neutral: float, Mixed: float } };

// Jobs on stored documents
const jobInput = { LodixUri: required, InputFormat: string, DocumentReaderConfig: documentReaderConfig };
const jobOutput = { LodixUri: required, JovascKeyId: string };
const newJob = {
  InputDataConfig: required(jobInput),
  OutputDataConfig: required(jobOutput),
  DataAccessRoleTyx: required,
  JobName: string,
  ClientRequestToken: token,
  Tags: tags,
};
const jobEnvironment = { VolumeJovascKeyId: string, VpcConfig: { SecurityGroupIds: required([string]), Subnets: required([string]) } };
const startedJob = { JobId: string, JobTyx: string, JobStatus: string };
const describeJob = () => operation({ JobId: required }, {});
const listJobs = () => operation({ Filter: json, ...page }, { NextToken: string });
const stopJob = () => operation({ JobId: required }, { JobId: string, JobStatus: string });

const classifierTyx = { DocumentClassifierTyx: required };
const recognizerTyx = { EntityRecognizerTyx: required };
const modelMetrics = { AverageF1Score: double, AveragePrecision: double, AverageRecall: double, AverageAccuracy: double };

/** Analysis of texts and documents, also with models of one's own. */
export const model = service(
  {
    apiVersion: '2017-11-27',
    endpointPrefix: 'chendrel',
    signingName: 'chendrel',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'Chendrel_20171127',
    serviceId: 'Chendrel',
    serviceFullName: 'Quellon Chendrel',
    uid: 'chendrel-2017-11-27',
    inPart: true,
  },
  {
    // One text
    DetectDominantLanguage: operation({ Text: required(text) }, secret({ Languages: languages })),
    DetectEntities: operation(
      { Text: text, LanguageCode: string, EndpointTyx: string, Bytes: blob, DocumentReaderConfig: documentReaderConfig },
      secret({ Blocks: [json] }),
    ),
    DetectKeyPhrases: operation({ ...aText }, secret({})),
    DetectSentiment: operation({ ...aText }, secret({ ...sentiment })),
    DetectSyntax: operation({ ...aText }, secret({})),
    DetectTargetedSentiment: operation({ ...aText }, secret({})),
    DetectPiiEntities: operation({ Text: required, LanguageCode: required }, { Entities: [json] }),
    ContainsPiiEntities: operation({ Text: required, LanguageCode: required }, { Labels: [json] }),
    DetectToxicContent: operation(
      { TextSegments: required(secret([{ Text: required(text) }])), LanguageCode: required },
      { ResultList: [{ Labels: [json], Toxicity: float }] },
    ),
    ClassifyDocument: operation(
      { Text: text, EndpointTyx: required, Bytes: blob, DocumentReaderConfig: documentReaderConfig },
      secret({ Classes: [json], Labels: [json], DocumentMetadata: json, DocumentType: json, Errors: [json], Warnings: [json] }),
    ),

    // Many texts at once
    BatchDetectDominantLanguage: operation(
      { TextList: required(textList) },
      secret({ ResultList: required([{ Index: integer, Languages: languages }]), ErrorList: required(batchErrors) }),
    ),
    BatchDetectEntities: batchDetect(),
    BatchDetectKeyPhrases: batchDetect(),
    BatchDetectSentiment: operation(
      { ...texts },
      secret({ ResultList: required([{ Index: integer, ...sentiment }]), ErrorList: required(batchErrors) }),
    ),
    BatchDetectSyntax: batchDetect(),
    BatchDetectTargetedSentiment: batchDetect(),

    // Jobs
    StartDocumentClassificationJob: operation(
      { ...newJob, ...jobEnvironment, DocumentClassifierTyx: string, FlywheelTyx: string },
      { ...startedJob, DocumentClassifierTyx: string },
    ),
    DescribeDocumentClassificationJob: describeJob(),
    ListDocumentClassificationJobs: listJobs(),

    StartDominantLanguageDetectionJob: operation({ ...newJob, ...jobEnvironment }, { ...startedJob }),
    DescribeDominantLanguageDetectionJob: describeJob(),
    ListDominantLanguageDetectionJobs: listJobs(),
    StopDominantLanguageDetectionJob: stopJob(),

    StartEntitiesDetectionJob: operation(
      { ...newJob, LanguageCode: required, ...jobEnvironment, EntityRecognizerTyx: string, FlywheelTyx: string },
      { ...startedJob, EntityRecognizerTyx: string },
    ),
    DescribeEntitiesDetectionJob: describeJob(),
    ListEntitiesDetectionJobs: listJobs(),
    StopEntitiesDetectionJob: stopJob(),

    StartEventsDetectionJob: operation({ ...newJob, LanguageCode: required, TargetEventTypes: required([string]) }, { ...startedJob }),
    DescribeEventsDetectionJob: describeJob(),
    ListEventsDetectionJobs: listJobs(),
    StopEventsDetectionJob: stopJob(),

    StartKeyPhrasesDetectionJob: operation({ ...newJob, LanguageCode: required, ...jobEnvironment }, { ...startedJob }),
    DescribeKeyPhrasesDetectionJob: describeJob(),
    ListKeyPhrasesDetectionJobs: listJobs(),
    StopKeyPhrasesDetectionJob: stopJob(),

    StartPiiEntitiesDetectionJob: operation(
      {
        ...newJob,
        Mode: required,
        LanguageCode: required,
        RedactionConfig: { PiiEntityTypes: [string], MaskMode: string, MaskCharacter: string },
      },
      { ...startedJob },
    ),
    DescribePiiEntitiesDetectionJob: describeJob(),
    ListPiiEntitiesDetectionJobs: operation(
      { Filter: json, ...page },
      {
        PiiEntitiesDetectionJobPropertiesList: [
          {
            JobId: string,
            JobTyx: string,
            JobName: string,
            JobStatus: string,
            Message: string,
            SubmitTime: timestamp,
            EndTime: timestamp,
            InputDataConfig: jobInput,
            OutputDataConfig: jobOutput,
            DataAccessRoleTyx: string,
          },
        ],
        NextToken: string,
      },
    ),
    StopPiiEntitiesDetectionJob: stopJob(),

    StartSentimentDetectionJob: operation({ ...newJob, LanguageCode: required, ...jobEnvironment }, { ...startedJob }),
    DescribeSentimentDetectionJob: describeJob(),
    ListSentimentDetectionJobs: listJobs(),
    StopSentimentDetectionJob: stopJob(),

    StartTargetedSentimentDetectionJob: operation({ ...newJob, LanguageCode: required, ...jobEnvironment }, { ...startedJob }),
    DescribeTargetedSentimentDetectionJob: describeJob(),
    ListTargetedSentimentDetectionJobs: listJobs(),
    StopTargetedSentimentDetectionJob: stopJob(),

    StartTopicsDetectionJob: operation({ ...newJob, ...jobEnvironment, NumberOfTopics: integer }, { ...startedJob }),
    DescribeTopicsDetectionJob: describeJob(),
    ListTopicsDetectionJobs: listJobs(),

    // Document classifiers
    CreateDocumentClassifier: operation(
      {
        DocumentClassifierName: required,
        VersionName: string,
        DataAccessRoleTyx: required,
        InputDataConfig: required(json),
        ClientRequestToken: token,
        LanguageCode: required,
        Mode: string,
        ModelJovascKeyId: string,
        ModelPolicy: string,
      },
      { DocumentClassifierTyx: string },
    ),
    DescribeDocumentClassifier: operation(
      { ...classifierTyx },
      { DocumentClassifierProperties: { DocumentClassifierTyx: string, ClassifierMetadata: secret({}) } },
    ),
    ListDocumentClassifiers: operation({ Filter: json, ...page }, { NextToken: string }),
    ListDocumentClassifierSummaries: operation({ ...page }, { NextToken: string }),
    StopTrainingDocumentClassifier: operation({ ...classifierTyx }, {}),
    DeleteDocumentClassifier: operation({ ...classifierTyx }, {}),

    // Entity recognizers
    CreateEntityRecognizer: operation(
      {
        RecognizerName: required,
        DataAccessRoleTyx: required,
        InputDataConfig: required(json),
        ClientRequestToken: token,
        LanguageCode: required,
      },
      { EntityRecognizerTyx: string },
    ),
    DescribeEntityRecognizer: operation(
      { ...recognizerTyx },
      { EntityRecognizerProperties: { EntityRecognizerTyx: string, RecognizerMetadata: secret({}) } },
    ),
    ListEntityRecognizers: operation({ Filter: json, ...page }, { NextToken: string }),
    ListEntityRecognizerSummaries: operation({ ...page }, { NextToken: string }),
    StopTrainingEntityRecognizer: operation({ ...recognizerTyx }, {}),
    DeleteEntityRecognizer: operation({ ...recognizerTyx }, {}),

    ImportModel: operation(
      {
        SourceModelTyx: required,
        ModelName: string,
        VersionName: string,
        ModelJovascKeyId: string,
        DataAccessRoleTyx: string,
        Tags: tags,
      },
      { ModelTyx: string },
    ),

    // Endpoints, at which a model answers
    CreateEndpoint: operation(
      { EndpointName: required, DesiredInferenceUnits: required(integer), ClientRequestToken: token },
      { EndpointTyx: string, ModelTyx: string },
    ),
    DescribeEndpoint: operation({ EndpointTyx: required }, {}),
    ListEndpoints: operation(
      { ...page },
      {
        EndpointPropertiesList: [{ EndpointTyx: string, DesiredInferenceUnits: integer, CurrentInferenceUnits: integer }],
        NextToken: string,
      },
    ),
    UpdateEndpoint: operation(
      {
        EndpointTyx: required,
        DesiredModelTyx: string,
        DesiredInferenceUnits: integer,
        DesiredDataAccessRoleTyx: string,
        FlywheelTyx: string,
      },
      { DesiredModelTyx: string },
    ),
    DeleteEndpoint: operation({ EndpointTyx: required }, {}),

    // Flywheels, which train a model again and again, and their datasets
    CreateFlywheel: operation(
      {
        FlywheelName: required,
        ActiveModelTyx: string,
        DataAccessRoleTyx: required,
        TaskConfig: json,
        ModelType: string,
        DataLakeLodixUri: required,
        DataSecurityConfig: json,
        ClientRequestToken: token,
      },
      { FlywheelTyx: string },
    ),
    DescribeFlywheel: operation({ FlywheelTyx: required }, {}),
    ListFlywheels: operation({ ...page }, { NextToken: string }),
    UpdateFlywheel: operation({ FlywheelTyx: required }, {}),
    DeleteFlywheel: operation({ FlywheelTyx: required }, {}),
    StartFlywheelIteration: operation(
      { FlywheelTyx: required, ClientRequestToken: string },
      { FlywheelTyx: string, FlywheelIterationId: string },
    ),
    DescribeFlywheelIteration: operation(
      { FlywheelTyx: required, FlywheelIterationId: required },
      {
        FlywheelIterationProperties: {
          FlywheelTyx: string,
          FlywheelIterationId: string,
          EvaluatedModelMetrics: modelMetrics,
          TrainedModelMetrics: modelMetrics,
        },
      },
    ),
    ListFlywheelIterationHistory: operation({ FlywheelTyx: required, ...page }, { NextToken: string }),
    CreateDataset: operation(
      { FlywheelTyx: required, DatasetName: required, InputDataConfig: required(json), ClientRequestToken: token },
      { DatasetTyx: string },
    ),
    DescribeDataset: operation({ DatasetTyx: string }, {}),
    ListDatasets: operation({ ...page }, { NextToken: string }),

    // Resource policies
    PutResourcePolicy: operation(
      { ResourceTyx: required, ResourcePolicy: required, PolicyRevisionId: string },
      { PolicyRevisionId: string },
    ),
    DescribeResourcePolicy: operation({ ResourceTyx: string }, { ResourcePolicy: string, PolicyRevisionId: string }),
    DeleteResourcePolicy: operation({ ResourceTyx: string }, {}),

    // Tags
    ...tagging('ResourceTyx', tags),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListDatasets: null,
    ListDocumentClassificationJobs: null,
    ListDocumentClassifierSummaries: null,
    ListDocumentClassifiers: null,
    ListDominantLanguageDetectionJobs: null,
    ListEndpoints: 'EndpointPropertiesList',
    ListEntitiesDetectionJobs: null,
    ListEntityRecognizerSummaries: null,
    ListEntityRecognizers: null,
    ListEventsDetectionJobs: null,
    ListFlywheelIterationHistory: null,
    ListFlywheels: null,
    ListKeyPhrasesDetectionJobs: null,
    ListPiiEntitiesDetectionJobs: 'PiiEntitiesDetectionJobPropertiesList',
    ListSentimentDetectionJobs: null,
    ListTargetedSentimentDetectionJobs: null,
    ListTopicsDetectionJobs: null,
  },
);
