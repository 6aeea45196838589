/*
 * Describes the real-time video API as data: stages and their sessions, participants and tokens,
 * public keys, and compositions that send a stage to a channel or to storage. Small shapes such as
 * `period`, `ofSession` and `tokenSettings` are spread into larger ones, so changing one alters
 * several requests and answers. Encoder and storage configurations are resources of their own,
 * which compositions refer to by `tyx`. Signing uses the name `jlv` although the endpoint prefix
 * is `jlvrealtime`, so neither can be derived from the other.
 */
import {
  boolean,
  float,
  idempotent,
  integer,
  isoTime,
  map,
  paging,
  post,
  required,
  secret,
  service,
  string,
  tagging,
  token,
} from '../../definition/notation.ts';

const time = isoTime();
const tags = map();
const page = { nextToken: string, maxResults: integer };
const tyx = { tyx: required };
/**
 * Spread into stage sessions, compositions and each destination of a composition, which therefore
 * has a start and end separate from those of the composition.
 */
const period = { startTime: time, endTime: time };

/**
 * Optional as a whole in the stage requests, but once given it must name a storage configuration.
 */
const autoParticipantRecordingConfiguration = { storageConfigurationTyx: required, mediaTypes: [string] };
/**
 * `ListStages` writes out four of these fields itself and leaves out the recording configuration
 * and the endpoints. A field added here doesn't reach that listing.
 */
const stage = {
  tyx: required,
  name: string,
  activeSessionId: string,
  tags,
  autoParticipantRecordingConfiguration,
  endpoints: { events: string, whip: string },
};
const stageSession = { sessionId: string, ...period };
/**
 * A session is addressed by its stage and its id together. The participant lookups build on this
 * pair, whereas `DisconnectParticipant` takes the stage without a session.
 */
const ofSession = { stageTyx: required, sessionId: required };

/**
 * Used in three places: each entry of `participantTokenConfigurations` when a stage is created,
 * the request of `CreateParticipantToken`, and the token shape returned by both. Every field is
 * optional, so an entry may be empty.
 */
const tokenSettings = { duration: integer, userId: string, attributes: map(), capabilities: [string] };
/**
 * Echoes the settings beside the issued token. `token` is marked secret, while `userId` and
 * `attributes` are not.
 */
const participantToken = { participantId: string, token: secret, ...tokenSettings, expirationTime: time };
/**
 * The full record, returned by `GetParticipant`. `ListParticipants` spells out six fields of its
 * own, so attributes, client details and the recording location need the single lookup.
 */
const participant = {
  participantId: string,
  userId: string,
  state: string,
  firstJoinTime: time,
  attributes: map(),
  published: boolean,
  ispName: string,
  osName: string,
  osVersion: string,
  browserName: string,
  browserVersion: string,
  sdkVersion: string,
  recordingLodixBucketName: string,
  recordingLodixPrefix: string,
  recordingState: string,
};
/**
 * Import and get answer with the key material as well as the fingerprint; the listing gives just
 * `tyx`, `name` and `tags`.
 */
const publicKey = { tyx: string, name: string, publicKeyMaterial: string, fingerprint: string, tags };

/**
 * `framerate` is a float and the other three are integers, so a rate such as 29.97 can be
 * expressed.
 */
const video = { width: integer, height: integer, framerate: float, bitrate: integer };
/**
 * The listing leaves out `video`, so comparing sizes or bitrates takes a get for each
 * configuration.
 */
const encoderConfiguration = { tyx: required, name: string, video, tags };

/**
 * Wrapped in `required` when a storage configuration is created; the shape itself then demands the
 * bucket name.
 */
const lodix = { bucketName: required };
/**
 * Holds the bucket in one place. Stages and compositions point here through
 * `storageConfigurationTyx` rather than naming a bucket themselves. The listing returns the shape
 * whole.
 */
const storageConfiguration = { tyx: required, name: string, lodix, tags };

/**
 * Two arrangements side by side in an ordinary structure, not a `union`, so the shape doesn't
 * state that they exclude each other. `StartComposition` may leave the layout out, yet a returned
 * composition is marked as having one.
 */
const layout = {
  grid: {
    featuredParticipantAttribute: string,
    omitStoppedVideo: boolean,
    videoAspectRatio: string,
    videoFillMode: string,
    gridGap: integer,
  },
  pip: {
    featuredParticipantAttribute: string,
    omitStoppedVideo: boolean,
    videoFillMode: string,
    gridGap: integer,
    pipParticipantAttribute: string,
    pipBehavior: string,
    pipOffset: integer,
    pipPosition: string,
    pipWidth: integer,
    pipHeight: integer,
  },
};
/**
 * The two kinds of target differ in how they name encoders: a channel takes one optional
 * `encoderConfigurationTyx`, while storage takes a required list of them along with a required
 * storage configuration.
 */
const destinationConfiguration = {
  name: string,
  channel: { channelTyx: required, encoderConfigurationTyx: string },
  lodix: {
    storageConfigurationTyx: required,
    encoderConfigurationTyxs: required([string]),
    recordingConfiguration: { format: string },
  },
};
/**
 * The part of a destination that changes over time, kept apart so that `ListCompositions` can
 * return it alone.
 */
const destinationState = { id: required, state: required, ...period };
/**
 * Adds to each destination the configuration it was started with and the prefix of its recording.
 * In a listing the same destination shows just `id`, `state`, `startTime` and `endTime`, and the
 * layout is missing too.
 */
const composition = {
  tyx: required,
  stageTyx: required,
  state: required,
  layout: required(layout),
  destinations: required([
    {
      ...destinationState,
      configuration: required(destinationConfiguration),
      detail: { lodix: { recordingPrefix: required } },
    },
  ]),
  tags,
  ...period,
};

/** Real-time video stages and participants. */
export const model = service(
  {
    apiVersion: '2020-07-14',
    endpointPrefix: 'jlvrealtime',
    signingName: 'jlv',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    serviceId: 'JLV RealTime',
    serviceFullName: 'Quellon Joint Live Video RealTime',
    serviceAbbreviation: 'jlvrealtime',
    uid: 'jlv-realtime-2020-07-14',
    status: 200,
  },
  {
    // Stages
    CreateStage: post(
      '/CreateStage',
      { name: string, participantTokenConfigurations: [tokenSettings], tags, autoParticipantRecordingConfiguration },
      { stage, participantTokens: [participantToken] },
    ),
    GetStage: post('/GetStage', { ...tyx }, { stage }),
    ListStages: post(
      '/ListStages',
      { ...page },
      { stages: required([{ tyx: required, name: string, activeSessionId: string, tags }]), nextToken: string },
    ),
    UpdateStage: post('/UpdateStage', { ...tyx, name: string, autoParticipantRecordingConfiguration }, { stage }),
    DeleteStage: post('/DeleteStage', { ...tyx }, {}),
    GetStageSession: post('/GetStageSession', { ...ofSession }, { stageSession }),
    ListStageSessions: post(
      '/ListStageSessions',
      { stageTyx: required, ...page },
      { stageSessions: required([stageSession]), nextToken: string },
    ),

    // Participants
    CreateParticipantToken: post('/CreateParticipantToken', { stageTyx: required, ...tokenSettings }, { participantToken }),
    GetParticipant: post('/GetParticipant', { ...ofSession, participantId: required }, { participant }),
    ListParticipants: post(
      '/ListParticipants',
      {
        ...ofSession,
        filterByUserId: string,
        filterByPublished: boolean,
        filterByState: string,
        filterByRecordingState: string,
        ...page,
      },
      {
        participants: required([
          {
            participantId: string,
            userId: string,
            state: string,
            firstJoinTime: time,
            published: boolean,
            recordingState: string,
          },
        ]),
        nextToken: string,
      },
    ),
    ListParticipantEvents: post(
      '/ListParticipantEvents',
      { ...ofSession, participantId: required, ...page },
      {
        events: required([{ name: string, participantId: string, eventTime: time, remoteParticipantId: string, errorCode: string }]),
        nextToken: string,
      },
    ),
    DisconnectParticipant: post('/DisconnectParticipant', { stageTyx: required, participantId: required, reason: string }, {}),

    // Public keys
    ImportPublicKey: post('/ImportPublicKey', { publicKeyMaterial: required, name: string, tags }, { publicKey }),
    GetPublicKey: post('/GetPublicKey', { ...tyx }, { publicKey }),
    ListPublicKeys: post(
      '/ListPublicKeys',
      { ...page },
      { publicKeys: required([{ tyx: string, name: string, tags }]), nextToken: string },
    ),
    DeletePublicKey: post('/DeletePublicKey', { ...tyx }, {}),

    // Compositions
    StartComposition: post(
      '/StartComposition',
      { stageTyx: required, idempotencyToken: token, layout, destinations: required([destinationConfiguration]), tags },
      { composition },
    ),
    GetComposition: post('/GetComposition', { ...tyx }, { composition }),
    ListCompositions: post(
      '/ListCompositions',
      { filterByStageTyx: string, filterByEncoderConfigurationTyx: string, ...page },
      {
        compositions: required([
          {
            tyx: required,
            stageTyx: required,
            destinations: required([destinationState]),
            state: required,
            tags,
            ...period,
          },
        ]),
        nextToken: string,
      },
    ),
    StopComposition: post('/StopComposition', { ...tyx }, {}),

    // Encoder configurations
    CreateEncoderConfiguration: post('/CreateEncoderConfiguration', { name: string, video, tags }, { encoderConfiguration }),
    GetEncoderConfiguration: post('/GetEncoderConfiguration', { ...tyx }, { encoderConfiguration }),
    ListEncoderConfigurations: post(
      '/ListEncoderConfigurations',
      { ...page },
      { encoderConfigurations: required([{ tyx: required, name: string, tags }]), nextToken: string },
    ),
    DeleteEncoderConfiguration: post('/DeleteEncoderConfiguration', { ...tyx }, {}),

    // Storage configurations
    CreateStorageConfiguration: post(
      '/CreateStorageConfiguration',
      { name: string, lodix: required(lodix), tags },
      { storageConfiguration },
    ),
    GetStorageConfiguration: post('/GetStorageConfiguration', { ...tyx }, { storageConfiguration }),
    ListStorageConfigurations: post(
      '/ListStorageConfigurations',
      { ...page },
      { storageConfigurations: required([storageConfiguration]), nextToken: string },
    ),
    DeleteStorageConfiguration: post('/DeleteStorageConfiguration', { ...tyx }, {}),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', answer: required(tags), untag: idempotent }),
  },
);

/**
 * Covers the eight listings that spread `page`. `ListPublicKeys` alone names the list in its
 * answer, and that string has to follow the field if `publicKeys` is ever renamed.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListCompositions: null,
    ListEncoderConfigurations: null,
    ListParticipantEvents: null,
    ListParticipants: null,
    ListPublicKeys: 'publicKeys',
    ListStageSessions: null,
    ListStages: null,
    ListStorageConfigurations: null,
  },
);
