/*
 * Describes the live video API as plain data. Shapes for channels, keys, streams, policies and
 * recordings are built first, then spread or nested into the request and answer of each operation
 * passed to `service`. The constants are read while the module loads, so a shape must stand above
 * whatever uses it. Since shapes are shared, a field added to one turns up in several operations
 * at once. Listings mostly answer with a trimmed shape, and the paging table at the end refers to
 * them by operation name.
 */
import {
  boolean,
  idempotent,
  integer,
  isoTime,
  long,
  map,
  none,
  paging,
  post,
  required,
  secret,
  service,
  string,
  tagging,
  without,
} from '../../definition/notation.ts';

const time = isoTime();
const tags = map();
/**
 * Request half of paging, spread into the listings. The answers write out their own `nextToken`,
 * and both names have to agree with the `token` and `limit` given to `paging` below.
 */
const page = { nextToken: string, maxResults: integer };
/**
 * Makes the identifier mandatory in requests about one existing resource. An update joins it with
 * a settings shape whose fields carry no such mark, so `UpdateChannel` demands `tyx` and nothing
 * else.
 */
const tyx = { tyx: required };
const tyxs = { tyxs: required([string]) };
const channelTyx = { channelTyx: required };
/**
 * The two batch lookups answer with this list beside the items found, each entry carrying the
 * `tyx` it concerns. A caller has to read both lists to account for everything it asked for.
 */
const errors = [{ tyx: string, code: string, message: string }];
/**
 * Overrides the status of 200 in the service description. It goes together with `none`, as a 204
 * response has no body; operations that answer with `{}`, such as `StopStream`, keep the 200.
 */
const noContent = { status: 204 };

/**
 * What a caller may set on a channel. A field added here enters the create request, the update
 * request and the `channel` answer together.
 */
const channelSettings = {
  name: string,
  latencyMode: string,
  type: string,
  authorized: boolean,
  recordingConfigurationTyx: string,
  insecureIngest: boolean,
  preset: string,
  playbackRestrictionPolicyTyx: string,
};
/**
 * `ListChannels` takes this shape minus `ingestEndpoint`, `playbackUrl` and `srt`. The omission
 * works by name, so a new field here also shows in the listing unless it is added to that
 * `without` call.
 */
const channel = {
  tyx: string,
  ...channelSettings,
  ingestEndpoint: string,
  playbackUrl: string,
  tags,
  srt: { endpoint: string, passphrase: secret },
};

/**
 * `value` is marked secret and is dropped from `ListStreamKeys`; it comes back from the create,
 * get and batch get operations.
 */
const streamKey = { tyx: string, value: secret, channelTyx: string, tags };

/**
 * Looked up by channel: `GetStream` takes a `channelTyx` and no stream id. The listing leaves out
 * `playbackUrl`.
 */
const stream = {
  channelTyx: string,
  streamId: string,
  playbackUrl: string,
  startTime: time,
  state: string,
  health: string,
  viewerCount: long,
};

/**
 * Request side of a policy. The lists are optional here for both create and update, unlike in the
 * answer shape that follows.
 */
const policySettings = { allowedCountries: [string], allowedOrigins: [string], enableStrictOriginEnforcement: boolean, name: string };
/**
 * Not a spread of `policySettings`, because the identifier and both lists are required in an
 * answer. A new setting therefore has to be written in both places. The listing returns this shape
 * whole.
 */
const playbackRestrictionPolicy = {
  tyx: required,
  allowedCountries: required([string]),
  allowedOrigins: required([string]),
  enableStrictOriginEnforcement: boolean,
  name: string,
  tags,
};

/**
 * The key material travels one way: `ImportPlaybackKeyPair` takes `publicKeyMaterial`, while
 * answers carry a `fingerprint` in its place, and the listing drops even that.
 */
const keyPair = { tyx: string, name: string, fingerprint: string, tags };

const destinationConfiguration = { lodix: { bucketName: required } };
/**
 * Shared by the create request and the full configuration, but kept out of the summary, so a
 * listing doesn't show these settings.
 */
const recordingSettings = {
  thumbnailConfiguration: { recordingMode: string, targetIntervalSeconds: long, resolution: string, storage: [string] },
  recordingReconnectWindowSeconds: integer,
  renditionConfiguration: { renditionSelection: string, renditions: [string] },
};
/**
 * The shape `ListRecordingConfigurations` returns, and the base of the full one. A field belongs
 * here only if listings should carry it too.
 */
const recordingConfigurationSummary = {
  tyx: required,
  name: string,
  destinationConfiguration: required(destinationConfiguration),
  state: required,
  tags,
};
/**
 * Both parts are spread, so the settings sit beside `tyx` and `state` at one level, and the
 * required marks of the summary carry over.
 */
const recordingConfiguration = { ...recordingConfigurationSummary, ...recordingSettings };

/**
 * Embeds the full `channel` and `recordingConfiguration`, so changes to those shapes reach
 * `GetStreamSession` as well. `ListStreamSessions` doesn't trim this shape but writes its own four
 * fields, with the flag `hasErrorEvent` where this one has the list of events.
 */
const streamSession = {
  streamId: string,
  startTime: time,
  endTime: time,
  channel,
  ingestConfiguration: {
    video: {
      avcProfile: string,
      avcLevel: string,
      codec: string,
      encoder: string,
      targetBitrate: long,
      targetFramerate: long,
      videoHeight: long,
      videoWidth: long,
    },
    audio: { codec: string, targetBitrate: long, sampleRate: long, channels: long },
  },
  recordingConfiguration,
  truncatedEvents: [{ name: string, type: string, eventTime: time }],
};

/**
 * The pair that names a viewer. The errors of the batch revocation repeat it so that a failure can
 * be matched to its entry.
 */
const viewer = { channelTyx: required, viewerId: required };
/**
 * One shape for the single request and for each entry of the batch; the version bound is optional
 * in both.
 */
const viewerSession = { ...viewer, viewerSessionVersionsLessThanOrEqualTo: integer };

/** Live video channels and stream keys. */
export const model = service(
  {
    apiVersion: '2020-07-14',
    endpointPrefix: 'jlv',
    signingName: 'jlv',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'jlv',
    serviceFullName: 'Quellon Joint Live Video',
    serviceAbbreviation: 'Quellon JLV',
    uid: 'jlv-2020-07-14',
    status: 200,
  },
  {
    // Channels
    CreateChannel: post('/CreateChannel', { ...channelSettings, tags }, { channel, streamKey }),
    GetChannel: post('/GetChannel', { ...tyx }, { channel }),
    BatchGetChannel: post('/BatchGetChannel', { ...tyxs }, { channels: [channel], errors }),
    ListChannels: post(
      '/ListChannels',
      {
        filterByName: string,
        filterByRecordingConfigurationTyx: string,
        filterByPlaybackRestrictionPolicyTyx: string,
        ...page,
      },
      { channels: required([without(channel, 'ingestEndpoint', 'playbackUrl', 'srt')]), nextToken: string },
    ),
    UpdateChannel: post('/UpdateChannel', { ...tyx, ...channelSettings }, { channel }),
    DeleteChannel: post('/DeleteChannel', { ...tyx }, none, noContent),

    // Stream keys
    CreateStreamKey: post('/CreateStreamKey', { ...channelTyx, tags }, { streamKey }),
    GetStreamKey: post('/GetStreamKey', { ...tyx }, { streamKey }),
    BatchGetStreamKey: post('/BatchGetStreamKey', { ...tyxs }, { streamKeys: [streamKey], errors }),
    ListStreamKeys: post(
      '/ListStreamKeys',
      { ...channelTyx, ...page },
      { streamKeys: required([without(streamKey, 'value')]), nextToken: string },
    ),
    DeleteStreamKey: post('/DeleteStreamKey', { ...tyx }, none, noContent),

    // Streams
    GetStream: post('/GetStream', { ...channelTyx }, { stream }),
    ListStreams: post(
      '/ListStreams',
      { filterBy: { health: string }, ...page },
      { streams: required([without(stream, 'playbackUrl')]), nextToken: string },
    ),
    StopStream: post('/StopStream', { ...channelTyx }, {}),
    PutMetadata: post('/PutMetadata', { ...channelTyx, metadata: required(secret) }, none, noContent),
    GetStreamSession: post('/GetStreamSession', { ...channelTyx, streamId: string }, { streamSession }),
    ListStreamSessions: post(
      '/ListStreamSessions',
      { ...channelTyx, ...page },
      {
        streamSessions: required([{ streamId: string, startTime: time, endTime: time, hasErrorEvent: boolean }]),
        nextToken: string,
      },
    ),

    // Who may watch
    CreatePlaybackRestrictionPolicy: post('/CreatePlaybackRestrictionPolicy', { ...policySettings, tags }, { playbackRestrictionPolicy }),
    GetPlaybackRestrictionPolicy: post('/GetPlaybackRestrictionPolicy', { ...tyx }, { playbackRestrictionPolicy }),
    ListPlaybackRestrictionPolicies: post(
      '/ListPlaybackRestrictionPolicies',
      { ...page },
      { playbackRestrictionPolicies: required([playbackRestrictionPolicy]), nextToken: string },
    ),
    UpdatePlaybackRestrictionPolicy: post('/UpdatePlaybackRestrictionPolicy', { ...tyx, ...policySettings }, { playbackRestrictionPolicy }),
    DeletePlaybackRestrictionPolicy: post('/DeletePlaybackRestrictionPolicy', { ...tyx }, none, noContent),
    ImportPlaybackKeyPair: post('/ImportPlaybackKeyPair', { publicKeyMaterial: required, name: string, tags }, { keyPair }),
    GetPlaybackKeyPair: post('/GetPlaybackKeyPair', { ...tyx }, { keyPair }),
    ListPlaybackKeyPairs: post(
      '/ListPlaybackKeyPairs',
      { ...page },
      { keyPairs: required([without(keyPair, 'fingerprint')]), nextToken: string },
    ),
    DeletePlaybackKeyPair: post('/DeletePlaybackKeyPair', { ...tyx }, {}),
    StartViewerSessionRevocation: post('/StartViewerSessionRevocation', { ...viewerSession }, {}),
    BatchStartViewerSessionRevocation: post(
      '/BatchStartViewerSessionRevocation',
      { viewerSessions: required([viewerSession]) },
      { errors: [{ ...viewer, code: string, message: string }] },
    ),

    // Recording configurations
    CreateRecordingConfiguration: post(
      '/CreateRecordingConfiguration',
      { name: string, destinationConfiguration: required(destinationConfiguration), tags, ...recordingSettings },
      { recordingConfiguration },
    ),
    GetRecordingConfiguration: post('/GetRecordingConfiguration', { ...tyx }, { recordingConfiguration }),
    ListRecordingConfigurations: post(
      '/ListRecordingConfigurations',
      { ...page },
      { recordingConfigurations: required([recordingConfigurationSummary]), nextToken: string },
    ),
    DeleteRecordingConfiguration: post('/DeleteRecordingConfiguration', { ...tyx }, none, noContent),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', answer: required(tags), untag: idempotent }),
  },
);

/**
 * Keys must equal operation names in `model`. The seven listings that spread `page` are all here,
 * so a new listing needs an entry as well as its operation.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListChannels: null,
    ListPlaybackKeyPairs: null,
    ListPlaybackRestrictionPolicies: null,
    ListRecordingConfigurations: null,
    ListStreamKeys: null,
    ListStreamSessions: null,
    ListStreams: null,
  },
);
