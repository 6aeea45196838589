/*
 * Describes the Elvan Reels REST API for transcoding jobs, pipelines and presets, with its paging
 * and a waiter for finished jobs. Constants are built from small parts up to whole records, then
 * wrapped under the names the answers use, and the service call combines them with paths and
 * status codes. Requests and answers share shapes where they can; a job's outputs are cut down and
 * its playlists extended to tell the two apart. Each constant must stay above its first use, since
 * it is read as the module loads.
 */
import {
  define,
  del,
  deprecated,
  failure,
  get,
  integer,
  label,
  long,
  map,
  paging,
  post,
  put,
  query,
  required,
  service,
  string,
  success,
  waiter,
  without,
} from '../../definition/notation.ts';

/**
 * The three create operations answer with HTTP 201 instead of a plain 200.
 */
const created = { status: 201 };
/**
 * HTTP 202 says that the request was taken on, not that the work is done. The cancel and delete
 * operations pass an empty answer shape first so that this lands in the fourth argument.
 */
const accepted = { status: 202 };

/**
 * The member name must equal the {Id} placeholder in the paths, as its value fills that part of
 * the URL.
 */
const id = { Id: label };
/**
 * Both travel in the query string. There is no page size member, which is why the paging table
 * gives no limit name.
 */
const page = { Ascending: query, PageToken: query };
/**
 * The answer calls its token NextPageToken while the next request expects it as PageToken, so
 * paging needs both names.
 */
const next = { NextPageToken: string };

const encryption = { Mode: string, Key: string, KeyMd5: string, InitializationVector: string };
/**
 * Limits are strings here, unlike the measured Width and Height of an output, which are integers.
 */
const size = { MaxWidth: string, MaxHeight: string, SizingPolicy: string };

// Jobs
const timeSpan = { StartTime: string, Duration: string };
/**
 * The CaptionSources list is used again for outputs, where it is marked deprecated.
 */
const captions = {
  MergePolicy: string,
  CaptionSources: [{ Key: string, Language: string, TimeOffset: string, Label: string, Encryption: encryption }],
};
/**
 * Requests and answers share this shape unchanged, so DetectedProperties may also be sent.
 * FrameRate is a string at both levels, while the other detected values are numbers.
 */
const jobInput = {
  Key: string,
  FrameRate: string,
  Resolution: string,
  AspectRatio: string,
  Interlaced: string,
  Container: string,
  Encryption: encryption,
  TimeSpan: timeSpan,
  InputCaptions: captions,
  DetectedProperties: { Width: integer, Height: integer, FrameRate: string, FileSize: long, DurationMillis: long },
};
const jobInputs = [jobInput];

const watermarks = [{ PresetWatermarkId: string, InputKey: string, Encryption: encryption }];
const albumArt = {
  MergePolicy: string,
  Artwork: [
    {
      InputKey: string,
      ...size,
      PaddingPolicy: string,
      AlbumArtFormat: string,
      Encryption: encryption,
    },
  ],
};
/**
 * The list and its element are each marked deprecated through define, and jobOutput marks the
 * member that holds the list as well.
 */
const composition = define([define({ TimeSpan: timeSpan }, { deprecated: true })], { deprecated: true });
/**
 * MergePolicy and CaptionSources remain describable but deprecated; CaptionFormats is the member
 * without that mark.
 */
const outputCaptions = {
  MergePolicy: deprecated(string),
  CaptionSources: deprecated(captions.CaptionSources),
  CaptionFormats: [{ Format: string, Pattern: string, Encryption: encryption }],
};
const jobOutput = {
  Id: string,
  Key: string,
  ThumbnailPattern: string,
  ThumbnailEncryption: encryption,
  Rotate: string,
  PresetId: string,
  SegmentDuration: string,
  Status: string,
  StatusDetail: string,
  Duration: long,
  Width: integer,
  Height: integer,
  FrameRate: string,
  FileSize: long,
  DurationMillis: long,
  Watermarks: watermarks,
  AlbumArt: albumArt,
  Composition: deprecated(composition),
  Captions: outputCaptions,
  Encryption: encryption,
  AppliedColorSpaceConversion: string,
};
/**
 * The output as a caller may ask for it: 10 of the 21 members of jobOutput are results and are
 * taken away, leaving 11 such as Key, PresetId and Rotate. A result member added to jobOutput must
 * be listed here too, or CreateJob will accept it.
 */
const wantedOutput = without(
  jobOutput,
  'Id',
  'Status',
  'StatusDetail',
  'Duration',
  'Width',
  'Height',
  'FrameRate',
  'FileSize',
  'DurationMillis',
  'AppliedColorSpaceConversion',
);

/**
 * Works the other way round from outputs: this is the request shape, and job adds Status and
 * StatusDetail to it.
 */
const wantedPlaylist = {
  Name: string,
  Format: string,
  OutputKeys: [string],
  HlsContentProtection: {
    Method: string,
    Key: string,
    KeyMd5: string,
    InitializationVector: string,
    LicenseAcquisitionUrl: string,
    KeyStoragePolicy: string,
  },
  PlayReadyDrm: {
    Format: string,
    Key: string,
    KeyMd5: string,
    KeyId: string,
    InitializationVector: string,
    LicenseAcquisitionUrl: string,
  },
};
const userMetadata = map();
/**
 * Input and Inputs, like Output and Outputs, exist side by side, so code that reads a job has to
 * consider the single and the list form. The JobComplete waiter reads Status.
 */
const job = {
  Id: string,
  Tyx: string,
  PipelineId: string,
  Input: jobInput,
  Inputs: jobInputs,
  Output: jobOutput,
  Outputs: [jobOutput],
  OutputKeyPrefix: string,
  Playlists: [{ ...wantedPlaylist, Status: string, StatusDetail: string }],
  Status: string,
  UserMetadata: userMetadata,
  Timing: { SubmitTimeMillis: long, StartTimeMillis: long, FinishTimeMillis: long },
};
const theJob = { Job: job };
const jobs = { Jobs: [job], ...next };

// Pipelines
const notifications = { Progressing: string, Completed: string, Warning: string, Error: string };
const storage = {
  Bucket: string,
  StorageClass: string,
  Permissions: [{ GranteeType: string, Grantee: string, Access: [string] }],
};
/**
 * Spread into the pipeline record and into its create and update requests. OutputBucket is left
 * out because UpdatePipeline does not take it.
 */
const settings = { BrennJovascKeyTyx: string, Notifications: notifications, ContentConfig: storage, ThumbnailConfig: storage };
const pipeline = {
  Id: string,
  Tyx: string,
  Name: string,
  Status: string,
  InputBucket: string,
  OutputBucket: string,
  Role: string,
  ...settings,
};
const thePipeline = { Pipeline: pipeline };
/**
 * Create, read and update can report warnings beside the pipeline; the notification and status
 * updates answer with thePipeline alone.
 */
const thePipelineWithWarnings = { ...thePipeline, Warnings: [{ Code: string, Message: string }] };

// Presets
const audio = {
  Codec: string,
  SampleRate: string,
  BitRate: string,
  Channels: string,
  AudioPackingMode: string,
  CodecOptions: { Profile: string, BitDepth: string, BitOrder: string, Signed: string },
};
/**
 * CodecOptions is an open map here, whereas audio names a fixed set of options.
 */
const video = {
  Codec: string,
  CodecOptions: map(),
  KeyframesMaxDist: string,
  FixedGOP: string,
  BitRate: string,
  FrameRate: string,
  MaxFrameRate: string,
  Resolution: string,
  AspectRatio: string,
  MaxWidth: string,
  MaxHeight: string,
  DisplayAspectRatio: string,
  SizingPolicy: string,
  PaddingPolicy: string,
  Watermarks: [
    {
      Id: string,
      ...size,
      HorizontalAlign: string,
      HorizontalOffset: string,
      VerticalAlign: string,
      VerticalOffset: string,
      Opacity: string,
      Target: string,
    },
  ],
};
const thumbnails = {
  Format: string,
  Interval: string,
  Resolution: string,
  AspectRatio: string,
  ...size,
  PaddingPolicy: string,
};
const preset = {
  Id: string,
  Tyx: string,
  Name: string,
  Description: string,
  Container: string,
  Audio: audio,
  Video: video,
  Thumbnails: thumbnails,
  Type: string,
};
const thePreset = { Preset: preset };

/** Transcodes media files by pipelines. */
export const model = service(
  {
    apiVersion: '2012-09-25',
    endpointPrefix: 'elvanreels',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    serviceFullName: 'Quellon Elvan Reels',
    serviceId: 'Elvan Reels',
    uid: 'elvanreels-2012-09-25',
    auth: ['brenn.auth#sigv4'],
  },
  {
    // Jobs
    CreateJob: post(
      '/2012-09-25/jobs',
      {
        PipelineId: required,
        Input: jobInput,
        Inputs: jobInputs,
        Output: wantedOutput,
        Outputs: [wantedOutput],
        OutputKeyPrefix: string,
        Playlists: [wantedPlaylist],
        UserMetadata: userMetadata,
      },
      theJob,
      created,
    ),
    ReadJob: get('/2012-09-25/jobs/{Id}', { ...id }, theJob),
    ListJobsByPipeline: get('/2012-09-25/jobsByPipeline/{PipelineId}', { PipelineId: label, ...page }, jobs),
    ListJobsByStatus: get('/2012-09-25/jobsByStatus/{Status}', { Status: label, ...page }, jobs),
    CancelJob: del('/2012-09-25/jobs/{Id}', { ...id }, {}, accepted),

    // Pipelines
    CreatePipeline: post(
      '/2012-09-25/pipelines',
      { Name: required, InputBucket: required, Role: required, OutputBucket: string, ...settings },
      thePipelineWithWarnings,
      created,
    ),
    ReadPipeline: get('/2012-09-25/pipelines/{Id}', { ...id }, thePipelineWithWarnings),
    ListPipelines: get('/2012-09-25/pipelines', { ...page }, { Pipelines: [pipeline], ...next }),
    UpdatePipeline: put(
      '/2012-09-25/pipelines/{Id}',
      { ...id, Name: string, InputBucket: string, Role: string, ...settings },
      thePipelineWithWarnings,
      { status: 200 },
    ),
    UpdatePipelineNotifications: post(
      '/2012-09-25/pipelines/{Id}/notifications',
      { ...id, Notifications: required(notifications) },
      thePipeline,
    ),
    UpdatePipelineStatus: post('/2012-09-25/pipelines/{Id}/status', { ...id, Status: required }, thePipeline),
    DeletePipeline: del('/2012-09-25/pipelines/{Id}', { ...id }, {}, accepted),
    TestRole: post(
      '/2012-09-25/roleTests',
      { Role: required, InputBucket: required, OutputBucket: required, Topics: required([string]) },
      { Success: string, Messages: [string] },
      { status: 200, deprecated: true },
    ),

    // Presets
    CreatePreset: post(
      '/2012-09-25/presets',
      { Name: required, Container: required, Description: string, Video: video, Audio: audio, Thumbnails: thumbnails },
      { ...thePreset, Warning: string },
      created,
    ),
    ReadPreset: get('/2012-09-25/presets/{Id}', { ...id }, thePreset),
    ListPresets: get('/2012-09-25/presets', { ...page }, { Presets: [preset], ...next }),
    DeletePreset: del('/2012-09-25/presets/{Id}', { ...id }, {}, accepted),
  },
);

/**
 * The values are the list members of each answer, so ListPresets yields the entries of Presets.
 */
export const pages = paging(
  { token: 'PageToken', output: 'NextPageToken' },
  { ListJobsByPipeline: 'Jobs', ListJobsByStatus: 'Jobs', ListPipelines: 'Pipelines', ListPresets: 'Presets' },
);

/**
 * Polls ReadJob with a delay of 30 for up to 120 attempts, about 30 × 120 = 3600 units of delay in
 * all. Canceled and Error end the wait as failures at once; without that rule a job that can no
 * longer complete would be polled to the last attempt.
 */
export const waiters = {
  JobComplete: waiter(
    'ReadJob',
    { delay: 30, maxAttempts: 120 },
    success.path('Job.Status', 'Complete'),
    failure.path('Job.Status', 'Canceled', 'Error'),
  ),
};
