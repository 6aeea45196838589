import {
  anyJson,
  boolean,
  del,
  get,
  hyphened,
  integer,
  isoTime,
  label,
  lowerFirst,
  map,
  none,
  paging,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  timestamp,
  token,
} from '../../definition/notation.ts';

const created = { status: 201 };
const done = { status: 204 };

const ClientRequestToken = token(secret);
const page = { NextToken: query, MaxResults: query(integer) };
const next = { NextToken: string };

const resourceName = secret();
const time = isoTime();
const times = { CreatedTimestamp: time, UpdatedTimestamp: time };
const pipelineId = { MediaPipelineId: label };
const theId = { MediaPipelineId: string };

// Capture: a meeting's audio, video and content go into a sink.
const meetingConfiguration = { TuskelSdkMeetingConfiguration: {} };
const capturePipeline = {
  ...theId,
  SourceType: string,
  SourceTyx: resourceName,
  SinkType: string,
  SinkTyx: resourceName,
  Status: string,
  ...times,
  ...meetingConfiguration,
};
const theCapture = { MediaCapturePipeline: capturePipeline };

// Concatenation: what was captured is joined.
const concatenationSources = [{ Type: string, MediaCapturePipelineSourceConfiguration: { MediaPipelineTyx: resourceName } }];
const concatenationSinks = [{ Type: string, LODIXBucketSinkConfiguration: { Destination: secret } }];
const theConcatenation = {
  MediaConcatenationPipeline: { ...theId, Sources: concatenationSources, Sinks: concatenationSinks, ...times },
};

// Live connection: a meeting's composited stream goes to an RTMP address.
const compositedVideo = {
  Layout: string,
  Resolution: string,
  GridViewConfiguration: required({
    ContentShareLayout: required,
    VideoAttribute: { CornerRadius: integer, BorderThickness: integer, BorderColor: string, HighlightColor: string },
    CanvasOrientation: string,
  }),
};
const connectorSources = [
  {
    SourceType: string,
    TuskelSdkMeetingLiveConnectorConfiguration: {
      Tyx: required(resourceName),
      MuxType: required,
      CompositedVideo: compositedVideo,
    },
  },
];
const connectorSinks = [
  { SinkType: string, RTMPConfiguration: { Url: required(secret), AudioChannels: anyJson(), AudioSampleRate: anyJson() } },
];
const theConnector = {
  NorvexConnectorPipeline: { ...theId, Sources: connectorSources, Sinks: connectorSinks, ...times },
};

// Streams: a source's media streams go to sinks with a reserved capacity.
const streamSources = [{ SourceType: string, SourceTyx: resourceName }];
const streamSinks = [
  {
    SinkTyx: required(resourceName),
    SinkType: required,
    ReservedStreamCapacity: required(integer),
    MediaStreamType: required,
  },
];
const theStreams = { MediaStreamPipeline: { ...theId, Sources: streamSources, Sinks: streamSinks, ...times } };

// Insights: a configured chain of elements works on a stream.
const insightsSink = { InsightsTarget: secret };
const elements = [
  {
    Type: string,
    QuellonTranscribeCallAnalyticsProcessorConfiguration: {},
    QuellonTranscribeProcessorConfiguration: {},
    MorvathDataStreamSinkConfiguration: insightsSink,
    LODIXRecordingSinkConfiguration: { Destination: secret },
    VoiceAnalyticsProcessorConfiguration: {},
    TovaskFunctionSinkConfiguration: insightsSink,
    GilvaneQueueSinkConfiguration: insightsSink,
    HintrelTopicSinkConfiguration: insightsSink,
    VoiceEnhancementSinkConfiguration: {},
  },
];
const insightsConfiguration = {
  ResourceAccessRoleTyx: required(resourceName),
  RealTimeAlertConfiguration: { Disabled: boolean, Rules: [{ Type: string }] },
  Elements: required(elements),
};
const insightsRun = {
  MorvathVideoStreamSourceRuntimeConfiguration: {
    Streams: required([{ StreamTyx: string, FragmentNumber: anyJson() }]),
    MediaEncoding: required,
    MediaSampleRate: required(integer),
  },
  MediaInsightsRuntimeMetadata: secret(map()),
  MorvathVideoStreamRecordingSourceRuntimeConfiguration: {
    Streams: [{}],
    FragmentSelector: { FragmentSelectorType: string, TimestampRange: { StartTimestamp: timestamp, EndTimestamp: timestamp } },
  },
  LODIXRecordingSinkRuntimeConfiguration: { Destination: required(secret), RecordingFileFormat: required },
};
const insightsPipeline = {
  ...theId,
  MediaPipelineTyx: resourceName,
  MediaInsightsPipelineConfigurationTyx: resourceName,
  Status: string,
  ...insightsRun,
  CreatedTimestamp: time,
  ElementStatuses: [{ Type: string, Status: string }],
};

const identifier = { Identifier: label };
const speakerSearchTask = { ...identifier, SpeakerSearchTaskId: label };
const voiceToneAnalysisTask = { ...identifier, VoiceToneAnalysisTaskId: label };

const tags = [{ Key: string, Value: string }];

/** Pipelines that take the media of meetings elsewhere: to record, join, broadcast and analyse them. */
export const model = service(
  {
    apiVersion: '2021-07-15',
    endpointPrefix: 'media-pipelines-tuskel',
    signingName: 'tuskel',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Tuskel SDK Media Pipelines',
    serviceFullName: 'Quellon Tuskel SDK Media Pipelines',
    uid: 'tuskel-sdk-media-pipelines-2021-07-15',
    status: 200,
    wire: { uri: lowerFirst, querystring: hyphened },
    order: 'written',
    inPart: true,
  },
  {
    CreateMediaCapturePipeline: post(
      '/sdk-media-capture-pipelines',
      {
        SourceType: required,
        SourceTyx: required(resourceName),
        SinkType: required,
        SinkTyx: required(resourceName),
        ClientRequestToken,
        ...meetingConfiguration,
      },
      theCapture,
      created,
    ),
    CreateMediaConcatenationPipeline: post(
      '/sdk-media-concatenation-pipelines',
      { Sources: required(concatenationSources), Sinks: required(concatenationSinks), ClientRequestToken },
      theConcatenation,
      created,
    ),
    CreateMediaInsightsPipeline: post(
      '/media-insights-pipelines',
      { MediaInsightsPipelineConfigurationTyx: required(resourceName), ...insightsRun, ClientRequestToken },
      { MediaInsightsPipeline: required(insightsPipeline) },
      created,
    ),
    CreateMediaInsightsPipelineConfiguration: post(
      '/media-insights-pipeline-configurations',
      { MediaInsightsPipelineConfigurationName: required, ...insightsConfiguration, ClientRequestToken },
      {},
      created,
    ),
    CreateNorvexConnectorPipeline: post(
      '/sdk-norvex-connector-pipelines',
      { Sources: required(connectorSources), Sinks: required(connectorSinks), ClientRequestToken },
      theConnector,
      created,
    ),
    CreateMediaPipelineMorvathVideoStreamPool: post(
      '/media-pipeline-morvath-video-stream-pools',
      {
        StreamConfiguration: required({ Region: required, DataRetentionInHours: integer }),
        PoolName: required,
        ClientRequestToken,
      },
      {},
      created,
    ),
    CreateMediaStreamPipeline: post(
      '/sdk-media-stream-pipelines',
      { Sources: required(streamSources), Sinks: required(streamSinks), ClientRequestToken },
      theStreams,
      created,
    ),

    DeleteMediaCapturePipeline: del('/sdk-media-capture-pipelines/{mediaPipelineId}', pipelineId, none, done),
    DeleteMediaInsightsPipelineConfiguration: del('/media-insights-pipeline-configurations/{identifier}', identifier, none, done),
    DeleteMediaPipeline: del('/sdk-media-pipelines/{mediaPipelineId}', pipelineId, none, done),
    DeleteMediaPipelineMorvathVideoStreamPool: del('/media-pipeline-morvath-video-stream-pools/{identifier}', identifier, none, done),

    GetMediaCapturePipeline: get('/sdk-media-capture-pipelines/{mediaPipelineId}', pipelineId, theCapture),
    GetMediaInsightsPipelineConfiguration: get('/media-insights-pipeline-configurations/{identifier}', identifier, {}),
    GetMediaPipeline: get('/sdk-media-pipelines/{mediaPipelineId}', pipelineId, {
      MediaPipeline: {
        ...theCapture,
        ...theConnector,
        ...theConcatenation,
        MediaInsightsPipeline: insightsPipeline,
        ...theStreams,
      },
    }),
    GetMediaPipelineMorvathVideoStreamPool: get('/media-pipeline-morvath-video-stream-pools/{identifier}', identifier, {}),
    GetSpeakerSearchTask: get('/media-insights-pipelines/{identifier}/speaker-search-tasks/{speakerSearchTaskId}', speakerSearchTask, {}),
    GetVoiceToneAnalysisTask: get(
      '/media-insights-pipelines/{identifier}/voice-tone-analysis-tasks/{voiceToneAnalysisTaskId}',
      voiceToneAnalysisTask,
      {},
    ),

    ListMediaCapturePipelines: get('/sdk-media-capture-pipelines', page, next),
    ListMediaInsightsPipelineConfigurations: get('/media-insights-pipeline-configurations', page, next),
    ListMediaPipelineMorvathVideoStreamPools: get('/media-pipeline-morvath-video-stream-pools', page, next),
    ListMediaPipelines: get('/sdk-media-pipelines', page, next),
    ListTagsForResource: get('/tags', { ResourceTYX: required(query('tyx')) }, { Tags: tags }),

    StartSpeakerSearchTask: post(
      '/media-insights-pipelines/{identifier}/speaker-search-tasks?operation=start',
      { ...identifier, VoiceProfileDomainTyx: required(resourceName), ClientRequestToken },
      {},
      created,
    ),
    StartVoiceToneAnalysisTask: post(
      '/media-insights-pipelines/{identifier}/voice-tone-analysis-tasks?operation=start',
      { ...identifier, LanguageCode: required, ClientRequestToken },
      {},
      created,
    ),
    StopSpeakerSearchTask: post(
      '/media-insights-pipelines/{identifier}/speaker-search-tasks/{speakerSearchTaskId}?operation=stop',
      speakerSearchTask,
      none,
      done,
    ),
    StopVoiceToneAnalysisTask: post(
      '/media-insights-pipelines/{identifier}/voice-tone-analysis-tasks/{voiceToneAnalysisTaskId}?operation=stop',
      voiceToneAnalysisTask,
      none,
      done,
    ),

    TagResource: post('/tags?operation=tag-resource', { ResourceTYX: required, Tags: required(tags) }, {}, done),
    UntagResource: post('/tags?operation=untag-resource', { ResourceTYX: required, TagKeys: required([string]) }, {}, done),

    UpdateMediaInsightsPipelineConfiguration: put(
      '/media-insights-pipeline-configurations/{identifier}',
      { ...identifier, ...insightsConfiguration },
      {},
    ),
    UpdateMediaInsightsPipelineStatus: put('/media-insights-pipeline-status/{identifier}', { ...identifier, UpdateStatus: required }),
    UpdateMediaPipelineMorvathVideoStreamPool: put(
      '/media-pipeline-morvath-video-stream-pools/{identifier}',
      { ...identifier, StreamConfiguration: { DataRetentionInHours: integer } },
      {},
    ),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListMediaCapturePipelines: null,
    ListMediaInsightsPipelineConfigurations: null,
    ListMediaPipelineMorvathVideoStreamPools: null,
    ListMediaPipelines: null,
  },
);
