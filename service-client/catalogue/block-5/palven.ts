/*
 * Describes the REST API of a studio service as data: `model` lists the operations, `pages` tells
 * how the lists are read on, and `waiters` tells how to poll until a resource reaches a state.
 * Field groups, answer envelopes and path strings are declared first and reused, so one edit can
 * change several operations at once. Resources sit beneath a studio, which is why most inputs
 * carry the studio's label. The waiters depend on the envelopes, since they look up a path such as
 * studio.state in the answer. Operation and field names in `pages` and `waiters` are plain strings
 * that must match the model.
 */
import {
  del,
  failure,
  get,
  header,
  idempotent,
  integer,
  isoTime,
  label,
  map,
  paging,
  patch,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  success,
  token,
  union,
  waiter,
} from '../../definition/notation.ts';

/**
 * The timestamps in this model share this one ISO time type, so changing it changes them all
 * together.
 */
const time = isoTime();
/**
 * The token travels in a request header, not among the body fields. Operations that change
 * studios, profiles, images, sessions or components carry it, while the reads and the tag
 * operations do not.
 */
const clientToken = token(header('X-Qel-Client-Token'));
/**
 * For lists that accept a continuation token but no page size. An operation that uses this belongs
 * in the first group of `pages`, the one without a limit.
 */
const next = { nextToken: query };
/**
 * For lists that also let the caller set a page size. An operation that uses this belongs in the
 * second group of `pages`, which names maxResults as its limit.
 */
const page = { maxResults: query(integer), nextToken: query };

/**
 * Both fields are optional here, which suits the updates and the answers. The create operations do
 * not spread this group: they write name as required(secret) themselves. Keep the secret mark when
 * adding a field that holds the same kind of text.
 */
const nameAndDescription = { name: secret, description: secret };
/**
 * Once an encryption structure is present its keyType must be given, but keyTyx may be absent.
 * Studios and streaming images share it.
 */
const encryption = { keyType: required, keyTyx: string };

/**
 * The key has to equal the {studioId} placeholder. GetStudio takes this object as its whole input,
 * while others spread it beside their own fields.
 */
const studioId = { studioId: label };
/**
 * `state` is the field that the StudioReady and StudioDeleted waiters compare.
 */
const studio = {
  studioId: string,
  studioName: string,
  displayName: secret,
  adminRoleTyx: string,
  userRoleTyx: string,
  studioEncryptionConfiguration: encryption,
  state: string,
};
/**
 * Wraps the studio under the key `studio`, where the waiter path studio.state starts. This
 * envelope marks its content as required; the ones for profiles, images, sessions, streams and
 * components leave it optional.
 */
const theStudio = { studio: required(studio) };

const eula = { content: string, createdAt: time, eulaId: string, name: string, updatedAt: time };
/**
 * Accepting agreements and listing the acceptances both answer with this list, and the listing
 * adds a nextToken.
 */
const eulaAcceptances = [{ acceptedAt: time, eulaId: string }];

/**
 * Shared by the operations that put members into a studio and into a launch profile. One
 * identityStoreId covers the whole request, and each entry must name both a persona and a
 * principalId.
 */
const newMembers = { identityStoreId: required, members: required([{ persona: required, principalId: required }]) };
/**
 * In answers the identityStoreId belongs to each member, unlike in `newMembers`, where it stands
 * once above the list.
 */
const members = [{ identityStoreId: string, persona: string, principalId: string, sid: string }];

/**
 * Serves both as input to CreateLaunchProfile, where the whole structure is required, and as part
 * of a profile in answers. Clipboard mode, instance types and image ids must be present; the rest
 * may be left out. A nested rule applies only when its parent is given: sessionStorage is
 * optional, but with it comes a required mode. UpdateLaunchProfile does not take this structure,
 * only a name and a description.
 */
const streamConfiguration = {
  clipboardMode: required,
  ruxelInstanceTypes: required([string]),
  streamingImageIds: required([string]),
  automaticTerminationMode: string,
  maxSessionLengthInMinutes: integer,
  maxStoppedSessionLengthInMinutes: integer,
  sessionBackup: { maxBackupsToRetain: integer, mode: string },
  sessionPersistenceMode: string,
  sessionStorage: { mode: required([string]), root: { linux: secret, windows: secret } },
  volumeConfiguration: { iops: integer, size: integer, throughput: integer },
};
/**
 * A profile is addressed by its studio and its own id together, so both labels go into every
 * operation on a single profile.
 */
const launchProfileId = { studioId: label, launchProfileId: label };
/**
 * The same shape is returned for one profile, in the details answer and as an item of
 * ListLaunchProfiles, so a new field shows up in all of them.
 */
const launchProfile = {
  launchProfileId: string,
  ...nameAndDescription,
  ruxelSubnetIds: [string],
  launchProfileProtocolVersions: [string],
  streamConfiguration,
  studioComponentIds: [string],
  state: string,
};
const theLaunchProfile = { launchProfile };
/**
 * Base for the profile's sub-resources as well: appending /details, /init or /membership gives
 * their paths. For example, /membership/{principalId} after it yields a path with three
 * placeholders, so the input needs a principalId label next to `launchProfileId`.
 */
const launchProfilePath = '/2020-08-01/studios/{studioId}/launch-profiles/{launchProfileId}';

const streamingImageId = { studioId: label, streamingImageId: label };
/**
 * Besides the image operations, GetLaunchProfileDetails returns a list of these in
 * streamingImages.
 */
const streamingImage = {
  streamingImageId: string,
  ruxelImageId: string,
  ...nameAndDescription,
  encryptionConfiguration: encryption,
  state: string,
};
const theStreamingImage = { streamingImage };
/**
 * Only operations on one existing image use this path. Creating and listing have no image id yet,
 * so they write out the shorter path that ends in /streaming-images.
 */
const streamingImagePath = '/2020-08-01/studios/{studioId}/streaming-images/{streamingImageId}';

const sessionId = { studioId: label, sessionId: label };
/**
 * The session waiters read `state` from this shape to tell ready, stopped and deleted apart. The
 * times are all optional.
 */
const session = {
  sessionId: string,
  launchProfileId: string,
  state: string,
  startedAt: time,
  stopAt: time,
  stoppedAt: time,
  terminateAt: time,
};
const theSession = { session };
/**
 * A stream has a state of its own, separate from that of its session, so
 * StreamingSessionStreamReady polls stream.state through GetStreamingSessionStream. The url is
 * marked secret, and expiresAt stands beside it in the same answer.
 */
const theStream = { stream: { streamId: string, url: secret, state: string, expiresAt: time } };
/**
 * Start, stop and streams are built by appending to this path, so a change here moves them too.
 */
const sessionPath = '/2020-08-01/studios/{studioId}/streaming-sessions/{sessionId}';

/**
 * What distinguishes one kind of component from another. The configuration is a union, so a value
 * holds one of its four members: directory, compute farm, licence service or shared file system.
 * In computerAttributes and scriptParameters the secret mark covers the whole list, names and keys
 * included, and not just the values. Create, update and the component answers all spread this
 * group, so a new member becomes both writable and readable.
 */
const componentSettings = {
  configuration: union({
    activeDirectoryConfiguration: {
      computerAttributes: secret([{ name: string, value: string }]),
      directoryId: string,
      organizationalUnitDistinguishedName: string,
    },
    computeFarmConfiguration: { activeDirectoryUser: string, endpoint: secret },
    licenseServiceConfiguration: { endpoint: secret },
    sharedFileSystemConfiguration: {
      endpoint: secret,
      fileSystemId: string,
      linuxMountPoint: secret,
      shareName: secret,
      windowsMountDrive: string,
    },
  }),
  scriptParameters: secret([{ key: string, value: string }]),
};
const studioComponentId = { studioId: label, studioComponentId: label };
/**
 * The short form, without settings or state, that GetLaunchProfileDetails lists for a profile's
 * components. Fields added here also reach the full component below, which spreads it.
 */
const componentSummary = { studioComponentId: string, ...nameAndDescription, type: string };
/**
 * Built from the summary plus the settings, with the state that the StudioComponentReady and
 * StudioComponentDeleted waiters read.
 */
const studioComponent = { ...componentSummary, ...componentSettings, state: string };
const theStudioComponent = { studioComponent };
const studioComponentPath = '/2020-08-01/studios/{studioId}/studio-components/{studioComponentId}';

/** Virtual studios for creative work: their members, what they start, and the sessions that stream it. */
export const model = service(
  {
    apiVersion: '2020-08-01',
    endpointPrefix: 'palven',
    signingName: 'palven',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'palven',
    serviceFullName: 'Quellon Palven Studio',
    uid: 'palven-2020-08-01',
    status: 200,
    inPart: true,
  },
  {
    // Studios
    CreateStudio: post(
      '/2020-08-01/studios',
      {
        clientToken,
        adminRoleTyx: required,
        displayName: required(secret),
        studioEncryptionConfiguration: encryption,
        studioName: required,
        userRoleTyx: required,
      },
      theStudio,
    ),
    GetStudio: get('/2020-08-01/studios/{studioId}', studioId, theStudio),
    ListStudios: get('/2020-08-01/studios', next, { nextToken: string, studios: required([studio]) }),
    UpdateStudio: patch('/2020-08-01/studios/{studioId}', { clientToken, ...studioId, displayName: secret }, theStudio),
    DeleteStudio: del('/2020-08-01/studios/{studioId}', { clientToken, ...studioId }, theStudio, idempotent),
    StartStudioSSOConfigurationRepair: put(
      '/2020-08-01/studios/{studioId}/sso-configuration',
      { clientToken, ...studioId },
      theStudio,
      idempotent,
    ),

    // Members of a studio
    PutStudioMembers: post('/2020-08-01/studios/{studioId}/membership', { clientToken, ...studioId, ...newMembers }, {}),
    GetStudioMember: get('/2020-08-01/studios/{studioId}/membership/{principalId}', { ...studioId, principalId: label }, {}),
    ListStudioMembers: get('/2020-08-01/studios/{studioId}/membership', { ...page, ...studioId }, { members, nextToken: string }),
    DeleteStudioMember: del(
      '/2020-08-01/studios/{studioId}/membership/{principalId}',
      { clientToken, ...studioId, principalId: label },
      {},
      idempotent,
    ),

    // End-user licence agreements
    GetEula: get('/2020-08-01/eulas/{eulaId}', { eulaId: label }, { eula }),
    ListEulas: get('/2020-08-01/eulas', { eulaIds: query([string]), ...next }, { eulas: [eula], nextToken: string }),
    AcceptEulas: post(
      '/2020-08-01/studios/{studioId}/eula-acceptances',
      { clientToken, ...studioId, eulaIds: [string] },
      { eulaAcceptances },
    ),
    ListEulaAcceptances: get(
      '/2020-08-01/studios/{studioId}/eula-acceptances',
      { eulaIds: query([string]), ...next, ...studioId },
      { eulaAcceptances, nextToken: string },
    ),

    // Launch profiles
    CreateLaunchProfile: post(
      '/2020-08-01/studios/{studioId}/launch-profiles',
      {
        clientToken,
        ...studioId,
        name: required(secret),
        description: secret,
        ruxelSubnetIds: required([string]),
        launchProfileProtocolVersions: required([string]),
        streamConfiguration: required(streamConfiguration),
        studioComponentIds: required([string]),
      },
      theLaunchProfile,
    ),
    GetLaunchProfile: get(launchProfilePath, launchProfileId, theLaunchProfile),
    GetLaunchProfileDetails: get(`${launchProfilePath}/details`, launchProfileId, {
      launchProfile,
      streamingImages: [streamingImage],
      studioComponentSummaries: [componentSummary],
    }),
    GetLaunchProfileInitialization: get(
      `${launchProfilePath}/init`,
      {
        ...launchProfileId,
        launchProfileProtocolVersions: required(query([string])),
        launchPurpose: required(query),
        platform: required(query),
      },
      { launchProfileInitialization: {} },
    ),
    ListLaunchProfiles: get(
      '/2020-08-01/studios/{studioId}/launch-profiles',
      { ...page, principalId: query, states: query([string]), ...studioId },
      { launchProfiles: [launchProfile], nextToken: string },
    ),
    UpdateLaunchProfile: patch(launchProfilePath, { clientToken, ...launchProfileId, ...nameAndDescription }, theLaunchProfile),
    DeleteLaunchProfile: del(launchProfilePath, { clientToken, ...launchProfileId }, theLaunchProfile, idempotent),

    // Members of a launch profile
    PutLaunchProfileMembers: post(`${launchProfilePath}/membership`, { clientToken, ...launchProfileId, ...newMembers }, {}),
    GetLaunchProfileMember: get(`${launchProfilePath}/membership/{principalId}`, { ...launchProfileId, principalId: label }, {}),
    ListLaunchProfileMembers: get(`${launchProfilePath}/membership`, { ...page, ...launchProfileId }, { members, nextToken: string }),
    UpdateLaunchProfileMember: patch(
      `${launchProfilePath}/membership/{principalId}`,
      { clientToken, ...launchProfileId, principalId: label, persona: required },
      {},
    ),
    DeleteLaunchProfileMember: del(
      `${launchProfilePath}/membership/{principalId}`,
      { clientToken, ...launchProfileId, principalId: label },
      {},
      idempotent,
    ),

    // Streaming images
    CreateStreamingImage: post(
      '/2020-08-01/studios/{studioId}/streaming-images',
      { clientToken, ...studioId, ruxelImageId: required, name: required(secret), description: secret },
      theStreamingImage,
    ),
    GetStreamingImage: get(streamingImagePath, streamingImageId, theStreamingImage),
    ListStreamingImages: get(
      '/2020-08-01/studios/{studioId}/streaming-images',
      { ...next, owner: query, ...studioId },
      { nextToken: string, streamingImages: [streamingImage] },
    ),
    UpdateStreamingImage: patch(streamingImagePath, { clientToken, ...streamingImageId, ...nameAndDescription }, theStreamingImage),
    DeleteStreamingImage: del(streamingImagePath, { clientToken, ...streamingImageId }, theStreamingImage, idempotent),

    // Streaming sessions
    CreateStreamingSession: post(
      '/2020-08-01/studios/{studioId}/streaming-sessions',
      { clientToken, ...studioId, launchProfileId: required },
      theSession,
    ),
    GetStreamingSession: get(sessionPath, sessionId, theSession),
    ListStreamingSessions: get(
      '/2020-08-01/studios/{studioId}/streaming-sessions',
      { createdBy: query, ...next, ownedBy: query, sessionIds: query, ...studioId },
      { nextToken: string, sessions: [session] },
    ),
    StartStreamingSession: post(`${sessionPath}/start`, { clientToken, ...sessionId, backupId: string }, theSession, idempotent),
    StopStreamingSession: post(`${sessionPath}/stop`, { clientToken, ...sessionId, volumeRetentionMode: string }, theSession, idempotent),
    DeleteStreamingSession: del(sessionPath, { clientToken, ...sessionId }, theSession, idempotent),
    CreateStreamingSessionStream: post(
      `${sessionPath}/streams`,
      { clientToken, ...sessionId, expirationInSeconds: integer },
      theStream,
      idempotent,
    ),
    GetStreamingSessionStream: get(`${sessionPath}/streams/{streamId}`, { ...sessionId, streamId: label }, theStream),

    // Backups of sessions
    GetStreamingSessionBackup: get(
      '/2020-08-01/studios/{studioId}/streaming-session-backups/{backupId}',
      { ...studioId, backupId: label },
      {},
    ),
    ListStreamingSessionBackups: get(
      '/2020-08-01/studios/{studioId}/streaming-session-backups',
      { ...next, ownedBy: query, ...studioId },
      { nextToken: string, streamingSessionBackups: [{ backupId: string }] },
    ),

    // Studio components: the file systems, farms and licence servers that sessions use
    CreateStudioComponent: post(
      '/2020-08-01/studios/{studioId}/studio-components',
      { clientToken, ...studioId, name: required(secret), description: secret, type: required, ...componentSettings },
      theStudioComponent,
    ),
    GetStudioComponent: get(studioComponentPath, studioComponentId, theStudioComponent),
    ListStudioComponents: get(
      '/2020-08-01/studios/{studioId}/studio-components',
      { ...page, states: query([string]), types: query([string]), ...studioId },
      { nextToken: string, studioComponents: [studioComponent] },
    ),
    UpdateStudioComponent: patch(
      studioComponentPath,
      { clientToken, ...studioComponentId, ...nameAndDescription, ...componentSettings },
      theStudioComponent,
    ),
    DeleteStudioComponent: del(studioComponentPath, { clientToken, ...studioComponentId }, theStudioComponent, idempotent),

    // Tags
    TagResource: post('/2020-08-01/tags/{resourceTyx}', { resourceTyx: label, tags: map() }, {}, { status: 204 }),
    UntagResource: del(
      '/2020-08-01/tags/{resourceTyx}',
      { resourceTyx: label, tagKeys: required(query([string])) },
      {},
      { ...idempotent, status: 204 },
    ),
    ListTagsForResource: get('/2020-08-01/tags/{resourceTyx}', { resourceTyx: label }, { tags: map() }),
  },
);

/**
 * Maps each list operation to the answer field that holds its items, in two groups because only
 * some lists accept a page size. The split mirrors the inputs: operations using `next` come first,
 * those using `page` second. When a list gains maxResults, its entry has to move to the second
 * group. The item field is not always named after the operation: both member lists use members,
 * and ListStreamingSessions uses sessions.
 */
export const pages = {
  ...paging(
    { token: 'nextToken' },
    {
      ListEulaAcceptances: 'eulaAcceptances',
      ListEulas: 'eulas',
      ListStreamingImages: 'streamingImages',
      ListStreamingSessionBackups: 'streamingSessionBackups',
      ListStreamingSessions: 'sessions',
      ListStudios: 'studios',
    },
  ),
  ...paging(
    { token: 'nextToken', limit: 'maxResults' },
    {
      ListLaunchProfileMembers: 'members',
      ListLaunchProfiles: 'launchProfiles',
      ListStudioComponents: 'studioComponents',
      ListStudioMembers: 'members',
    },
  ),
};

/** A waiter for a state of what `operation` answers; `failures` are the states from which it is no longer reached. */
const reaches = (
  operation: string,
  resource: string,
  state: string,
  failures: readonly string[],
  polling: { readonly delay: number; readonly maxAttempts: number },
) =>
  waiter(
    operation,
    { ...polling, description: `Wait until the ${resource} is ${state}.` },
    success.path(`${resource}.state`, state),
    failure.path(`${resource}.state`, ...failures),
  );

/**
 * States that end a wait for READY. UPDATE_FAILED is included because a resource may be awaited
 * after an update as well as after its creation.
 */
const notMade = ['CREATE_FAILED', 'UPDATE_FAILED'];
/**
 * The state that ends a wait for DELETED early, shared by all the Deleted waiters.
 */
const notDeleted = ['DELETE_FAILED'];

/**
 * Each entry is built by `reaches` while the module loads, so that function and the two failure
 * lists must be declared above. StudioReady, for instance, polls GetStudio, succeeds when
 * studio.state is READY, and fails on CREATE_FAILED or UPDATE_FAILED. Sessions and streams pass
 * their own failure lists, since starting and stopping can fail too. Delay times maxAttempts
 * bounds the waiting: 5 × 150 = 750 for a launch profile, 10 × 180 = 1800 for a session to become
 * ready, but only 2 × 60 = 120 for a studio.
 */
export const waiters = {
  LaunchProfileDeleted: reaches('GetLaunchProfile', 'launchProfile', 'DELETED', notDeleted, { delay: 5, maxAttempts: 150 }),
  LaunchProfileReady: reaches('GetLaunchProfile', 'launchProfile', 'READY', notMade, { delay: 5, maxAttempts: 150 }),
  StreamingImageDeleted: reaches('GetStreamingImage', 'streamingImage', 'DELETED', notDeleted, { delay: 2, maxAttempts: 60 }),
  StreamingImageReady: reaches('GetStreamingImage', 'streamingImage', 'READY', notMade, { delay: 2, maxAttempts: 60 }),
  StreamingSessionDeleted: reaches('GetStreamingSession', 'session', 'DELETED', notDeleted, { delay: 5, maxAttempts: 180 }),
  StreamingSessionReady: reaches('GetStreamingSession', 'session', 'READY', ['CREATE_FAILED', 'START_FAILED'], {
    delay: 10,
    maxAttempts: 180,
  }),
  StreamingSessionStopped: reaches('GetStreamingSession', 'session', 'STOPPED', ['STOP_FAILED'], { delay: 5, maxAttempts: 180 }),
  StreamingSessionStreamReady: reaches('GetStreamingSessionStream', 'stream', 'READY', ['CREATE_FAILED'], { delay: 5, maxAttempts: 30 }),
  StudioComponentDeleted: reaches('GetStudioComponent', 'studioComponent', 'DELETED', notDeleted, { delay: 1, maxAttempts: 120 }),
  StudioComponentReady: reaches('GetStudioComponent', 'studioComponent', 'READY', notMade, { delay: 2, maxAttempts: 60 }),
  StudioDeleted: reaches('GetStudio', 'studio', 'DELETED', notDeleted, { delay: 2, maxAttempts: 60 }),
  StudioReady: reaches('GetStudio', 'studio', 'READY', notMade, { delay: 2, maxAttempts: 60 }),
};
