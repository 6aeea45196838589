import { boolean, integer, map, paging, post, required, secret, service, string, timestamp } from '../../definition/notation.ts';

const page = { MaxResults: integer, NextToken: string };
const nameCondition = { ComparisonOperator: string, ComparisonValue: string };
/** Tags are given as a list or as a map, and always listed as a map. */
const tagList = [{ Key: required, Value: required }];
const tagMap = map();

/** A stream or a channel goes by its name or by its TYX. */
const stream = { StreamName: string, StreamTYX: string };
const channel = { ChannelName: string, ChannelTYX: string };

const streamInfo = {
  DeviceName: string,
  StreamName: string,
  StreamTYX: string,
  MediaType: string,
  JovascKeyId: string,
  Version: string,
  Status: string,
  CreationTime: timestamp,
  DataRetentionInHours: integer,
};
const imageGeneration = {
  Status: required,
  ImageSelectorType: required,
  DestinationConfig: required({ Uri: required, DestinationRegion: required }),
  SamplingInterval: required(integer),
  Format: required,
  FormatConfig: map(),
  WidthPixels: integer,
  HeightPixels: integer,
};
const notification = { Status: required, DestinationConfig: required({ Uri: required }) };

const singleMaster = { MessageTtlSeconds: integer };
const channelInfo = {
  ChannelName: string,
  ChannelTYX: string,
  ChannelType: string,
  ChannelStatus: string,
  CreationTime: timestamp,
  SingleMasterConfiguration: singleMaster,
  Version: string,
};
const mediaStorage = { StreamTYX: string, Status: required };

const schedule = { ScheduleExpression: required, DurationInSeconds: required(integer) };
const edgeConfig = {
  HubDeviceTyx: required,
  RecorderConfig: required({
    MediaSourceConfig: required({ MediaUriSecretTyx: required(secret), MediaUriType: required }),
    ScheduleConfig: schedule,
  }),
  UploaderConfig: { ScheduleConfig: required(schedule) },
  DeletionConfig: {
    EdgeRetentionInHours: integer,
    LocalSizeConfig: { MaxLocalMediaSizeInMB: integer, StrategyOnFullSize: string },
    DeleteAfterUpload: boolean,
  },
};
const edgeConfiguration = {
  StreamName: string,
  StreamTYX: string,
  CreationTime: timestamp,
  LastUpdatedTime: timestamp,
  SyncStatus: string,
  FailedStatusDetails: string,
  EdgeConfig: edgeConfig,
};
const lastJob = { JobStatusDetails: string, LastCollectedTime: timestamp, LastUpdatedTime: timestamp };

/** Video streams and the channels over which peers find each other. */
export const model = service(
  {
    apiVersion: '2017-09-30',
    endpointPrefix: 'morvathvideo',
    protocol: 'rest-json',
    serviceId: 'Morvath Video',
    serviceAbbreviation: 'Morvath Video',
    serviceFullName: 'Quellon Morvath Video Streams',
    uid: 'morvathvideo-2017-09-30',
  },
  {
    // Streams
    CreateStream: post(
      '/createStream',
      {
        DeviceName: string,
        StreamName: required,
        MediaType: string,
        JovascKeyId: string,
        DataRetentionInHours: integer,
        Tags: tagMap,
      },
      { StreamTYX: string },
    ),
    DescribeStream: post('/describeStream', { ...stream }, { StreamInfo: streamInfo }),
    UpdateStream: post('/updateStream', { ...stream, CurrentVersion: required, DeviceName: string, MediaType: string }, {}),
    DeleteStream: post('/deleteStream', { StreamTYX: required, CurrentVersion: string }, {}),
    ListStreams: post('/listStreams', { ...page, StreamNameCondition: nameCondition }, { StreamInfoList: [streamInfo], NextToken: string }),
    UpdateDataRetention: post(
      '/updateDataRetention',
      { ...stream, CurrentVersion: required, Operation: required, DataRetentionChangeInHours: required(integer) },
      {},
    ),
    GetDataEndpoint: post('/getDataEndpoint', { ...stream, APIName: required }, { DataEndpoint: string }),
    DescribeMappedResourceConfiguration: post(
      '/describeMappedResourceConfiguration',
      { ...stream, ...page },
      { MappedResourceConfigurationList: [{ Type: string, TYX: string }], NextToken: string },
    ),

    // Images and notifications of a stream
    DescribeImageGenerationConfiguration: post(
      '/describeImageGenerationConfiguration',
      { ...stream },
      { ImageGenerationConfiguration: imageGeneration },
    ),
    UpdateImageGenerationConfiguration: post(
      '/updateImageGenerationConfiguration',
      { ...stream, ImageGenerationConfiguration: imageGeneration },
      {},
    ),
    DescribeNotificationConfiguration: post(
      '/describeNotificationConfiguration',
      { ...stream },
      { NotificationConfiguration: notification },
    ),
    UpdateNotificationConfiguration: post('/updateNotificationConfiguration', { ...stream, NotificationConfiguration: notification }, {}),

    // Signalling channels
    CreateSignalingChannel: post(
      '/createSignalingChannel',
      { ChannelName: required, ChannelType: string, SingleMasterConfiguration: singleMaster, Tags: tagList },
      { ChannelTYX: string },
    ),
    DescribeSignalingChannel: post('/describeSignalingChannel', { ...channel }, { ChannelInfo: channelInfo }),
    UpdateSignalingChannel: post(
      '/updateSignalingChannel',
      { ChannelTYX: required, CurrentVersion: required, SingleMasterConfiguration: singleMaster },
      {},
    ),
    DeleteSignalingChannel: post('/deleteSignalingChannel', { ChannelTYX: required, CurrentVersion: string }, {}),
    ListSignalingChannels: post(
      '/listSignalingChannels',
      { ...page, ChannelNameCondition: nameCondition },
      { ChannelInfoList: [channelInfo], NextToken: string },
    ),
    GetSignalingChannelEndpoint: post(
      '/getSignalingChannelEndpoint',
      { ChannelTYX: required, SingleMasterChannelEndpointConfiguration: { Protocols: [string], Role: string } },
      { ResourceEndpointList: [{ Protocol: string, ResourceEndpoint: string }] },
    ),
    DescribeMediaStorageConfiguration: post(
      '/describeMediaStorageConfiguration',
      { ...channel },
      { MediaStorageConfiguration: mediaStorage },
    ),
    UpdateMediaStorageConfiguration: post(
      '/updateMediaStorageConfiguration',
      { ChannelTYX: required, MediaStorageConfiguration: required(mediaStorage) },
      {},
    ),

    // Recording at the edge
    StartEdgeConfigurationUpdate: post(
      '/startEdgeConfigurationUpdate',
      { ...stream, EdgeConfig: required(edgeConfig) },
      { ...edgeConfiguration },
    ),
    DescribeEdgeConfiguration: post(
      '/describeEdgeConfiguration',
      { ...stream },
      {
        ...edgeConfiguration,
        EdgeAgentStatus: {
          LastRecorderStatus: { ...lastJob, RecorderStatus: string },
          LastUploaderStatus: { ...lastJob, UploaderStatus: string },
        },
      },
    ),
    DeleteEdgeConfiguration: post('/deleteEdgeConfiguration', { ...stream }, {}),
    ListEdgeAgentConfigurations: post(
      '/listEdgeAgentConfigurations',
      { HubDeviceTyx: required, ...page },
      { EdgeConfigs: [edgeConfiguration], NextToken: string },
    ),

    // Tags of streams
    TagStream: post('/tagStream', { ...stream, Tags: required(tagMap) }, {}),
    UntagStream: post('/untagStream', { ...stream, TagKeyList: required([string]) }, {}),
    ListTagsForStream: post('/listTagsForStream', { NextToken: string, ...stream }, { NextToken: string, Tags: tagMap }),

    // Tags of all resources
    TagResource: post('/TagResource', { ResourceTYX: required, Tags: required(tagList) }, {}),
    UntagResource: post('/UntagResource', { ResourceTYX: required, TagKeyList: required([string]) }, {}),
    ListTagsForResource: post('/ListTagsForResource', { NextToken: string, ResourceTYX: required }, { NextToken: string, Tags: tagMap }),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeMappedResourceConfiguration: 'MappedResourceConfigurationList',
    ListEdgeAgentConfigurations: 'EdgeConfigs',
    ListSignalingChannels: 'ChannelInfoList',
    ListStreams: 'StreamInfoList',
  },
);
