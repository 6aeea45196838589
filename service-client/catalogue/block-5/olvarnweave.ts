/*
 * Describes a REST JSON service with two halves: channels assembled from programs and sources, and
 * playback configurations with prefetch schedules for ads. Shapes are built from the inside out,
 * so slates and clip ranges go into ad breaks, those into programs, and shared settings into both
 * inputs and replies. Where an input and its reply differ in one member, that member is kept out
 * of the shared part and added by each side. The operation table joins these shapes with the label
 * sets and paths, and the paging table names the operations that return pages.
 */
import {
  as,
  boolean,
  del,
  get,
  idempotent,
  integer,
  label,
  long,
  lowerFirst,
  map,
  paging,
  post,
  put,
  query,
  required,
  service,
  string,
  tagging,
  unixTime,
} from '../../definition/notation.ts';

/**
 * One shared value for the time members of this service, so they all use the same format.
 */
const time = unixTime();
/**
 * Relies on the querystring rule of the service for its names. ListPlaybackConfigurations doesn't
 * use it and spells out MaxResults and NextToken, because its query keeps the capitals, and
 * ListPrefetchSchedules sends both as body members.
 */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * Spread into shapes, which brings in the member together with its wire key. The tagging
 * operations take tags.Tags, so they share this same definition.
 */
const tags = { Tags: as('tags', map()) };

/**
 * Keys in these label sets must equal the placeholders of the path they are used with. Unlike a
 * name in a body, the name of a new channel or source is part of the path, so create, describe,
 * update and delete share one set.
 */
const channelName = { ChannelName: label };
/**
 * Programs live under a channel, so both names are needed to address one.
 */
const programName = { ...channelName, ProgramName: label };
const locationName = { SourceLocationName: label };
const liveSourceName = { LiveSourceName: label, ...locationName };
const vodSourceName = { ...locationName, VodSourceName: label };
/**
 * Goes with the prefetch schedule path, which has the playback configuration first; each label is
 * tied to its placeholder by name.
 */
const scheduleName = { Name: label, PlaybackConfigurationName: label };

const logTypes = [string];
const audiences = [string];
/**
 * Points at a stored source by its location and name together. It serves as the filler of a
 * channel and as the slate of an ad break.
 */
const slate = { SourceLocationName: string, VodSourceName: string };
/**
 * May be left out of a channel, but when it is present the delay is required.
 */
const timeShift = { MaxTimeDelaySeconds: required(integer) };

/**
 * What a caller sends for one output. Both playlist blocks are optional, the manifest name and
 * source group are not.
 */
const output = {
  DashPlaylistSettings: {
    ManifestWindowSeconds: integer,
    MinBufferTimeSeconds: integer,
    MinUpdatePeriodSeconds: integer,
    SuggestedPresentationDelaySeconds: integer,
  },
  HlsPlaylistSettings: { AdMarkupType: [string], ManifestWindowSeconds: integer },
  ManifestName: required,
  SourceGroup: required,
};
const outputs = [output];
/**
 * The reply form adds PlaybackUrl, which callers never send.
 */
const playedOutputs = [{ ...output, PlaybackUrl: required }];
/**
 * The reply of create and update. It has no LogConfiguration; describe and list add that
 * themselves, so it shouldn't be moved in here unless the other two return it as well.
 */
const channel = {
  Tyx: string,
  Audiences: audiences,
  ChannelName: string,
  ChannelState: string,
  CreationTime: time,
  FillerSlate: slate,
  LastModifiedTime: time,
  Outputs: playedOutputs,
  PlaybackMode: string,
  ...tags,
  Tier: string,
  TimeShiftConfiguration: timeShift,
};
/**
 * Wraps the list for replies. ConfigureLogsForChannel takes and returns LogTypes directly, without
 * this wrapper.
 */
const logConfiguration = { LogTypes: logTypes };
/**
 * The order matters: the spread comes first, and the keys after it replace the optional versions
 * with required ones. With the spread last, Tyx, Outputs and the others would become optional
 * again.
 */
const channelEntry = {
  ...channel,
  Tyx: required,
  ChannelName: required,
  ChannelState: required,
  LogConfiguration: required(logConfiguration),
  Outputs: required(playedOutputs),
  PlaybackMode: required,
  Tier: required,
};

/**
 * An entry can name a live source or a stored one, and both names are optional for that reason;
 * the location is required either way. Durations here are in seconds, whereas programs use
 * milliseconds, so 90 here corresponds to 90000 there.
 */
const scheduleEntry = {
  ApproximateDurationSeconds: long,
  ApproximateStartTime: time,
  Tyx: required,
  Audiences: audiences,
  ChannelName: required,
  LiveSourceName: string,
  ProgramName: required,
  ScheduleAdBreaks: [{ ApproximateDurationSeconds: long, ApproximateStartTime: time, SourceLocationName: string, VodSourceName: string }],
  ScheduleEntryType: string,
  SourceLocationName: required,
  VodSourceName: string,
};

/**
 * Used for programs and, through the alternate media, for single audiences. OffsetMillis is the
 * only required member of a break. Both message blocks are optional, and the shape doesn't tie
 * either of them to MessageType.
 */
const adBreaks = [
  {
    AdBreakMetadata: [{ Key: required, Value: required }],
    MessageType: string,
    OffsetMillis: required(long),
    Slate: slate,
    SpliceInsertMessage: { AvailNum: integer, AvailsExpected: integer, SpliceEventId: integer, UniqueProgramId: integer },
    TimeSignalMessage: {
      SegmentationDescriptors: [
        {
          SegmentNum: integer,
          SegmentationEventId: integer,
          SegmentationTypeId: integer,
          SegmentationUpid: string,
          SegmentationUpidType: integer,
          SegmentsExpected: integer,
          SubSegmentNum: integer,
          SubSegmentsExpected: integer,
        },
      ],
    },
  },
];
/**
 * Both ends are optional, and both are in milliseconds.
 */
const clipRange = { EndOffsetMillis: long, StartOffsetMillis: long };
/**
 * Two lists deep: each audience has its own list of alternate media, and each of those can carry
 * its own ad breaks and clip range in the same shapes as the program.
 */
const audienceMedia = [
  {
    AlternateMedia: [
      {
        AdBreaks: adBreaks,
        ClipRange: clipRange,
        DurationMillis: long,
        LiveSourceName: string,
        ScheduledStartTimeMillis: long,
        SourceLocationName: string,
        VodSourceName: string,
      },
    ],
    Audience: string,
  },
];
/**
 * Input only. The clip range sits inside this object on the way in but directly on the program in
 * the reply, and the start goes in as ScheduledStartTimeMillis, a number, and comes back as
 * ScheduledStartTime, a time. Transition needs a position and a type; RelativeProgram may be left
 * out.
 */
const scheduleConfiguration = {
  ClipRange: clipRange,
  Transition: required({
    DurationMillis: long,
    RelativePosition: required,
    RelativeProgram: string,
    ScheduledStartTimeMillis: long,
    Type: required,
  }),
};
/**
 * One reply shape for create, describe and update. The transition isn't part of it, so a caller
 * can't read it back from here.
 */
const program = {
  AdBreaks: adBreaks,
  Tyx: string,
  AudienceMedia: audienceMedia,
  ChannelName: string,
  ClipRange: clipRange,
  CreationTime: time,
  DurationMillis: long,
  LiveSourceName: string,
  ProgramName: string,
  ScheduledStartTime: time,
  SourceLocationName: string,
  VodSourceName: string,
};

/**
 * Required when sent but not in the reply, so it is kept out of the location settings and each
 * side adds it in its own form.
 */
const httpConfiguration = { BaseUrl: required };
/**
 * Accepted by create and update and returned in the location, so a setting added here reaches all
 * of them. Tags are left out because UpdateSourceLocation doesn't take them.
 */
const locationSettings = {
  AccessConfiguration: {
    AccessType: string,
    KelvaneAccessTokenConfiguration: { HeaderName: string, SecretTyx: string, SecretStringKey: string },
  },
  DefaultSegmentDeliveryConfiguration: { BaseUrl: string },
  SegmentDeliveryConfigurations: [{ BaseUrl: string, Name: string }],
};
/**
 * Also the entry of ListSourceLocations, so the list returns as much as DescribeSourceLocation
 * does.
 */
const location = {
  ...locationSettings,
  Tyx: string,
  CreationTime: time,
  HttpConfiguration: httpConfiguration,
  LastModifiedTime: time,
  SourceLocationName: string,
  ...tags,
};
/**
 * Updates require the whole list again, just as creation does, and each entry needs all three
 * members.
 */
const httpPackages = [{ Path: required, SourceGroup: required, Type: required }];
/**
 * The common part of live and stored sources. It has no name of its own; the two shapes below each
 * add one under a different key.
 */
const source = {
  Tyx: string,
  CreationTime: time,
  HttpPackageConfigurations: httpPackages,
  LastModifiedTime: time,
  SourceLocationName: string,
  ...tags,
};
const liveSource = { ...source, LiveSourceName: string };
/**
 * DescribeVodSource adds AdBreakOpportunities on top of this, so create, update and list don't
 * return them.
 */
const vodSource = { ...source, VodSourceName: string };

/**
 * Both the input and the reply of PutPlaybackConfiguration spread this. DashConfiguration is
 * missing on purpose of sharing: the reply has an endpoint prefix in it that the input doesn't
 * accept. ConfigurationAliases is a map whose values are maps themselves.
 */
const playbackSettings = {
  AdDecisionServerUrl: string,
  AvailSuppression: { FillPolicy: string, Mode: string, Value: string },
  Bumper: { EndUrl: string, StartUrl: string },
  CdnConfiguration: { AdSegmentUrlPrefix: string, ContentSegmentUrlPrefix: string },
  ConfigurationAliases: map(map()),
  InsertionMode: string,
  LivePreRollConfiguration: { AdDecisionServerUrl: string, MaxDurationSeconds: integer },
  ManifestProcessingRules: { AdMarkerPassthrough: { Enabled: boolean } },
  PersonalizationThresholdSeconds: integer,
  SlateAdUrl: string,
  ...tags,
  TranscodeProfileName: string,
  VideoContentSourceUrl: string,
};
/**
 * The part of the DASH block that callers may set. The reply spreads it next to
 * ManifestEndpointPrefix.
 */
const dashSettings = { MpdLocation: string, OriginManifestType: string };
/**
 * Adds what callers can't send with PutPlaybackConfiguration: the endpoint prefixes, the
 * identifier and the log configuration. The log percentage is an input of
 * ConfigureLogsForPlaybackConfiguration instead.
 */
const playbackConfiguration = {
  ...playbackSettings,
  DashConfiguration: { ManifestEndpointPrefix: string, ...dashSettings },
  HlsConfiguration: { ManifestEndpointPrefix: string },
  LogConfiguration: { PercentEnabled: required(integer) },
  Name: string,
  PlaybackConfigurationTyx: string,
  PlaybackEndpointPrefix: string,
  SessionInitializationEndpointPrefix: string,
};

/**
 * The end is required, the start may be left out. Consumption and retrieval both spread it, so
 * each has its own window under the same rule.
 */
const prefetchWindow = { EndTime: required(time), StartTime: time };
/**
 * The matching criteria are optional, but each one given needs both a variable and an operator.
 */
const consumption = { AvailMatchingCriteria: [{ DynamicVariable: required, Operator: required }], ...prefetchWindow };
/**
 * DynamicVariables is a map here, whereas the criteria for consumption name one variable per
 * entry.
 */
const retrieval = { DynamicVariables: map(), ...prefetchWindow };
/**
 * Consumption and Retrieval are optional in this reply, while CreatePrefetchSchedule wraps the
 * same shapes in required().
 */
const prefetchSchedule = {
  Tyx: string,
  Consumption: consumption,
  Name: string,
  PlaybackConfigurationName: string,
  Retrieval: retrieval,
  StreamId: string,
};

/**
 * Programs, policies, the schedule and start and stop all hang below this path. ListChannels
 * doesn't: it uses /channels.
 */
const channelPath = '/channel/{ChannelName}';
const programPath = `${channelPath}/program/{ProgramName}`;
/**
 * Both kinds of source extend this path. Their lists append a plural, liveSources or vodSources,
 * and therefore need only the location label.
 */
const locationPath = '/sourceLocation/{SourceLocationName}';
const liveSourcePath = `${locationPath}/liveSource/{LiveSourceName}`;
/**
 * Expands to /sourceLocation/{SourceLocationName}/vodSource/{VodSourceName}, matching the two
 * labels in vodSourceName.
 */
const vodSourcePath = `${locationPath}/vodSource/{VodSourceName}`;
/**
 * For a single schedule. ListPrefetchSchedules uses the same path without the last part and writes
 * it out, with its own label for the playback configuration.
 */
const schedulePath = '/prefetchSchedule/{PlaybackConfigurationName}/{Name}';

/** Ads that are put into a stream, and channels that are assembled from stored and live sources. */
export const model = service(
  {
    apiVersion: '2018-04-23',
    endpointPrefix: 'api.olvarnweave',
    signingName: 'olvarnweave',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'OlvarnWeave',
    serviceFullName: 'BRENN Olvarn Weave',
    serviceAbbreviation: 'OlvarnWeave',
    uid: 'olvarnweave-2018-04-23',
    status: 200,
    wire: { querystring: lowerFirst },
  },
  {
    // Channels
    CreateChannel: post(
      channelPath,
      {
        ...channelName,
        Audiences: audiences,
        FillerSlate: slate,
        Outputs: required(outputs),
        PlaybackMode: required,
        ...tags,
        Tier: string,
        TimeShiftConfiguration: timeShift,
      },
      { ...channel },
      idempotent,
    ),
    DescribeChannel: get(channelPath, { ...channelName }, { ...channel, LogConfiguration: required(logConfiguration) }),
    UpdateChannel: put(
      channelPath,
      { ...channelName, Audiences: audiences, FillerSlate: slate, Outputs: required(outputs), TimeShiftConfiguration: timeShift },
      { ...channel },
      idempotent,
    ),
    DeleteChannel: del(channelPath, { ...channelName }, {}, idempotent),
    ListChannels: get('/channels', { ...page }, { Items: [channelEntry], NextToken: string }),
    StartChannel: put(`${channelPath}/start`, { ...channelName }, {}, idempotent),
    StopChannel: put(`${channelPath}/stop`, { ...channelName }, {}, idempotent),
    GetChannelSchedule: get(
      `${channelPath}/schedule`,
      { Audience: query, ...channelName, DurationMinutes: query, ...page },
      { Items: [scheduleEntry], NextToken: string },
    ),
    ConfigureLogsForChannel: put(
      '/configureLogs/channel',
      { ChannelName: required, LogTypes: required(logTypes) },
      { ChannelName: string, LogTypes: logTypes },
    ),

    // Channel policies
    PutChannelPolicy: put(`${channelPath}/policy`, { ...channelName, Policy: required }, {}, idempotent),
    GetChannelPolicy: get(`${channelPath}/policy`, { ...channelName }, { Policy: string }),
    DeleteChannelPolicy: del(`${channelPath}/policy`, { ...channelName }, {}, idempotent),

    // Programs
    CreateProgram: post(
      programPath,
      {
        ...programName,
        AdBreaks: adBreaks,
        AudienceMedia: audienceMedia,
        LiveSourceName: string,
        ScheduleConfiguration: required(scheduleConfiguration),
        SourceLocationName: required,
        VodSourceName: string,
      },
      { ...program },
      idempotent,
    ),
    DescribeProgram: get(programPath, { ...programName }, { ...program }),
    UpdateProgram: put(
      programPath,
      {
        ...programName,
        AdBreaks: adBreaks,
        AudienceMedia: audienceMedia,
        ScheduleConfiguration: required(scheduleConfiguration),
      },
      { ...program },
      idempotent,
    ),
    DeleteProgram: del(programPath, { ...programName }, {}, idempotent),

    // Source locations
    CreateSourceLocation: post(
      locationPath,
      { ...locationName, ...locationSettings, HttpConfiguration: required(httpConfiguration), ...tags },
      { ...location },
      idempotent,
    ),
    DescribeSourceLocation: get(locationPath, { ...locationName }, { ...location }),
    UpdateSourceLocation: put(
      locationPath,
      { ...locationName, ...locationSettings, HttpConfiguration: required(httpConfiguration) },
      { ...location },
      idempotent,
    ),
    DeleteSourceLocation: del(locationPath, { ...locationName }, {}, idempotent),
    ListSourceLocations: get('/sourceLocations', { ...page }, { Items: [location], NextToken: string }),

    // Live sources
    CreateLiveSource: post(
      liveSourcePath,
      { ...liveSourceName, HttpPackageConfigurations: required(httpPackages), ...tags },
      { ...liveSource },
      idempotent,
    ),
    DescribeLiveSource: get(liveSourcePath, { ...liveSourceName }, { ...liveSource }),
    UpdateLiveSource: put(
      liveSourcePath,
      { ...liveSourceName, HttpPackageConfigurations: required(httpPackages) },
      { ...liveSource },
      idempotent,
    ),
    DeleteLiveSource: del(liveSourcePath, { ...liveSourceName }, {}, idempotent),
    ListLiveSources: get(`${locationPath}/liveSources`, { ...locationName, ...page }, { Items: [liveSource], NextToken: string }),

    // On-demand sources
    CreateVodSource: post(
      vodSourcePath,
      { ...vodSourceName, HttpPackageConfigurations: required(httpPackages), ...tags },
      { ...vodSource },
      idempotent,
    ),
    DescribeVodSource: get(vodSourcePath, { ...vodSourceName }, { ...vodSource, AdBreakOpportunities: [{ OffsetMillis: required(long) }] }),
    UpdateVodSource: put(
      vodSourcePath,
      { ...vodSourceName, HttpPackageConfigurations: required(httpPackages) },
      { ...vodSource },
      idempotent,
    ),
    DeleteVodSource: del(vodSourcePath, { ...vodSourceName }, {}, idempotent),
    ListVodSources: get(`${locationPath}/vodSources`, { ...locationName, ...page }, { Items: [vodSource], NextToken: string }),

    // Playback configurations
    PutPlaybackConfiguration: put(
      '/playbackConfiguration',
      { ...playbackSettings, DashConfiguration: dashSettings, Name: required },
      { ...playbackConfiguration },
      idempotent,
    ),
    GetPlaybackConfiguration: get('/playbackConfiguration/{Name}', { Name: label }, { ...playbackConfiguration }),
    DeletePlaybackConfiguration: del('/playbackConfiguration/{Name}', { Name: label }, {}, { status: 204, ...idempotent }),
    ListPlaybackConfigurations: get(
      '/playbackConfigurations',
      { MaxResults: query('MaxResults', integer), NextToken: query('NextToken') },
      { Items: [playbackConfiguration], NextToken: string },
    ),
    ConfigureLogsForPlaybackConfiguration: put(
      '/configureLogs/playbackConfiguration',
      { PercentEnabled: required(integer), PlaybackConfigurationName: required },
      { PercentEnabled: required(integer), PlaybackConfigurationName: string },
      idempotent,
    ),

    // Prefetch schedules: ads that are fetched before they are due
    CreatePrefetchSchedule: post(
      schedulePath,
      { ...scheduleName, Consumption: required(consumption), Retrieval: required(retrieval), StreamId: string },
      { ...prefetchSchedule },
      idempotent,
    ),
    GetPrefetchSchedule: get(schedulePath, { ...scheduleName }, { ...prefetchSchedule }),
    DeletePrefetchSchedule: del(schedulePath, { ...scheduleName }, {}, { status: 204, ...idempotent }),
    ListPrefetchSchedules: post(
      '/prefetchSchedule/{PlaybackConfigurationName}',
      { MaxResults: integer, NextToken: string, PlaybackConfigurationName: label, StreamId: string },
      { Items: [prefetchSchedule], NextToken: string },
    ),

    // Alerts
    ListAlerts: get(
      '/alerts',
      { ...page, ResourceTyx: required(query) },
      {
        Items: [
          {
            AlertCode: required,
            AlertMessage: required,
            Category: string,
            LastModifiedTime: required(time),
            RelatedResourceTyxs: required([string]),
            ResourceTyx: required,
          },
        ],
        NextToken: string,
      },
    ),

    // Tags
    ...tagging('ResourceTyx', tags.Tags, {
      path: '/tags/{ResourceTyx}',
      tag: { status: 204 },
      untag: { status: 204, ...idempotent },
      silent: true,
    }),
  },
);

/**
 * The names of the token and limit are those of the members, so ListPrefetchSchedules fits in
 * although it sends them in the body. Items is the reply key in each case, and a new paged
 * operation needs an entry here as well as in the table above.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    GetChannelSchedule: 'Items',
    ListAlerts: 'Items',
    ListChannels: 'Items',
    ListLiveSources: 'Items',
    ListPlaybackConfigurations: 'Items',
    ListPrefetchSchedules: 'Items',
    ListSourceLocations: 'Items',
    ListVodSources: 'Items',
  },
);
