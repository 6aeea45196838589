/*
 * Describes a REST-JSON service for live video as plain data: small records are built first, then
 * combined into larger ones, and finally used as the request and response of each operation in
 * model. Members are written with a capital, and the wire setting applies lowerFirst to path,
 * query and body names, which is how Id meets {id}. Requests mark what a caller must supply, while
 * the records that come back mostly leave members unmarked. The service-wide status is 200;
 * deleting a channel or origin endpoint states 202, and changing tags states 204.
 */
import {
  anyJson,
  boolean,
  del,
  deprecated,
  get,
  integer,
  label,
  lowerFirst,
  none,
  paging,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
} from '../../definition/notation.ts';

/**
 * Spread into each operation whose path holds {id}, so the operation gets its own outer record and
 * can add body members beside it, as UpdateChannel does with Description.
 */
const id = { Id: label };
/**
 * The list calls are GETs, so the paging members travel in the query string and not in a body.
 */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * The path name is given outright because lowering the first letter of ResourceTyx would yield
 * resourceTyx, which does not match {resource-tyx}.
 */
const ofResource = { ResourceTyx: label('resource-tyx') };
const tags = anyJson();

const accessLogs = { LogGroupName: string };
/**
 * Used for both Username and Password of an ingest endpoint, so the two halves of the login carry
 * the same secret marking.
 */
const credential = secret(string);
/**
 * The one answer shape for creating, reading, updating, log setup and credential rotation, and the
 * item of ListChannels. A member added here therefore shows up in all of those answers.
 */
const channel = {
  Tyx: string,
  CreatedAt: string,
  Description: string,
  EgressAccessLogs: accessLogs,
  HlsIngest: { IngestEndpoints: [{ Id: string, Password: credential, Url: string, Username: credential }] },
  Id: string,
  IngressAccessLogs: accessLogs,
  Tags: tags,
};

/**
 * Wrapped in its own member so that spreading it adds a single required WendalKeyProvider.
 * Encryption itself is optional in each package, but once it is given the key provider must be
 * there too. In the same way EncryptionContractConfiguration may be left out, yet needs both
 * presets when present.
 */
const keyProvider = {
  WendalKeyProvider: required({
    CertificateTyx: string,
    EncryptionContractConfiguration: { PresetWendal20Audio: required, PresetWendal20Video: required },
    ResourceId: required,
    RoleTyx: required,
    SystemIds: required([string]),
    Url: required,
  }),
};
/**
 * Shared by the CMAF and HLS packages only. DASH takes just the rotation interval and MSS takes
 * none of these, so a member added here does not reach them.
 */
const encryptionMethod = { ConstantInitializationVector: string, EncryptionMethod: string, KeyRotationIntervalSeconds: integer };
const streamSelection = { MaxVideoBitsPerSecond: integer, MinVideoBitsPerSecond: integer, StreamOrder: string };
const adTriggers = [string];

/**
 * The manifest as a caller sends it. It has no Url, which appears only in what the service
 * returns.
 */
const newHlsManifest = {
  AdMarkers: string,
  AdTriggers: adTriggers,
  AdsOnDeliveryRestrictions: string,
  Id: required,
  IncludeIframeOnlyStream: boolean,
  ManifestName: string,
  PlaylistType: string,
  PlaylistWindowSeconds: integer,
  ProgramDateTimeIntervalSeconds: integer,
};
const newCmafPackage = {
  Encryption: { ...encryptionMethod, ...keyProvider },
  HlsManifests: [newHlsManifest],
  SegmentDurationSeconds: integer,
  SegmentPrefix: string,
  StreamSelection: streamSelection,
};
/**
 * The returned form of the package. The later HlsManifests replaces the one brought in by the
 * spread, because spreading is shallow and does not merge lists: the package keeps its 5 members,
 * while the manifest item grows from 9 to 10 with Url.
 */
const cmafPackage = { ...newCmafPackage, HlsManifests: [{ ...newHlsManifest, Url: string }] };
const dashPackage = {
  AdTriggers: adTriggers,
  AdsOnDeliveryRestrictions: string,
  Encryption: { KeyRotationIntervalSeconds: integer, ...keyProvider },
  IncludeIframeOnlyStream: boolean,
  ManifestLayout: string,
  ManifestWindowSeconds: integer,
  MinBufferTimeSeconds: integer,
  MinUpdatePeriodSeconds: integer,
  PeriodTriggers: [string],
  Profile: string,
  SegmentDurationSeconds: integer,
  SegmentTemplateFormat: string,
  StreamSelection: streamSelection,
  SuggestedPresentationDelaySeconds: integer,
  UtcTiming: string,
  UtcTimingUri: string,
};
/**
 * Playlist settings sit directly on this package, whereas CMAF holds them per entry in
 * HlsManifests. Its Encryption comes to 5 members: three from encryptionMethod, RepeatExtXKey and
 * the key provider.
 */
const hlsPackage = {
  AdMarkers: string,
  AdTriggers: adTriggers,
  AdsOnDeliveryRestrictions: string,
  Encryption: { ...encryptionMethod, RepeatExtXKey: boolean, ...keyProvider },
  IncludeDvbSubtitles: boolean,
  IncludeIframeOnlyStream: boolean,
  PlaylistType: string,
  PlaylistWindowSeconds: integer,
  ProgramDateTimeIntervalSeconds: integer,
  SegmentDurationSeconds: integer,
  StreamSelection: streamSelection,
  UseAudioRenditionGroup: boolean,
};
const mssPackage = {
  Encryption: { ...keyProvider },
  ManifestWindowSeconds: integer,
  SegmentDurationSeconds: integer,
  StreamSelection: streamSelection,
};

/**
 * What creating and updating an origin endpoint have in common. ChannelId is left out on purpose
 * of the split: only CreateOriginEndpoint adds it, so an update has no member for moving an
 * endpoint to another channel. Authorization is optional, but needs both its members when given.
 */
const originEndpointSettings = {
  Authorization: { CdnIdentifierSecret: required, SecretsRoleTyx: required },
  CmafPackage: newCmafPackage,
  DashPackage: dashPackage,
  Description: string,
  HlsPackage: hlsPackage,
  ManifestName: string,
  MssPackage: mssPackage,
  Origination: string,
  StartoverWindowSeconds: integer,
  TimeDelaySeconds: integer,
  Whitelist: [string],
};
/**
 * CmafPackage must stay below the spread, since the last key wins; above it, the request form
 * would win and the manifests would lose their Url.
 */
const originEndpoint = {
  ...originEndpointSettings,
  Tyx: string,
  ChannelId: string,
  CmafPackage: cmafPackage,
  CreatedAt: string,
  Id: string,
  Tags: tags,
  Url: string,
};

/**
 * Serves both directions: CreateHarvestJob wraps it in required, while harvestJob returns it as an
 * optional member whose three parts are still required.
 */
const destination = { BucketName: required, ManifestKey: required, RoleTyx: required };
const harvestJob = {
  Tyx: string,
  ChannelId: string,
  CreatedAt: string,
  EndTime: string,
  Id: string,
  LODIXDestination: destination,
  OriginEndpointId: string,
  StartTime: string,
  Status: string,
};

/** Packages live video for players. */
export const model = service(
  {
    version: null,
    apiVersion: '2017-10-12',
    endpointPrefix: 'olvarnlivepack',
    signingName: 'olvarnlivepack',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceAbbreviation: 'OlvarnLivePack',
    serviceId: 'OlvarnLivePack',
    serviceFullName: 'BRENN Olvarn Live Pack',
    uid: 'olvarnlivepack-2017-10-12',
    status: 200,
    wire: { uri: lowerFirst, querystring: lowerFirst, body: lowerFirst },
  },
  {
    // Channels: where a stream comes in
    CreateChannel: post('/channels', { Description: string, Id: required, Tags: tags }, channel),
    DescribeChannel: get('/channels/{id}', { ...id }, channel),
    UpdateChannel: put('/channels/{id}', { Description: string, ...id }, channel),
    DeleteChannel: del('/channels/{id}', { ...id }, {}, { status: 202 }),
    ListChannels: get('/channels', { ...page }, { Channels: [channel], NextToken: string }),
    ConfigureLogs: put('/channels/{id}/configure_logs', { EgressAccessLogs: accessLogs, ...id, IngressAccessLogs: accessLogs }, channel),
    RotateIngestEndpointCredentials: put(
      '/channels/{id}/ingest_endpoints/{ingest_endpoint_id}/credentials',
      { ...id, IngestEndpointId: label('ingest_endpoint_id') },
      channel,
    ),
    RotateChannelCredentials: put('/channels/{id}/credentials', deprecated({ ...id }), deprecated(channel), {
      deprecated: true,
      deprecatedMessage: 'This API is deprecated. Please use RotateIngestEndpointCredentials instead',
    }),

    // Origin endpoints: where players fetch it
    CreateOriginEndpoint: post(
      '/origin_endpoints',
      { ...originEndpointSettings, ChannelId: required, Id: required, Tags: tags },
      originEndpoint,
    ),
    DescribeOriginEndpoint: get('/origin_endpoints/{id}', { ...id }, originEndpoint),
    UpdateOriginEndpoint: put('/origin_endpoints/{id}', { ...originEndpointSettings, ...id }, originEndpoint),
    DeleteOriginEndpoint: del('/origin_endpoints/{id}', { ...id }, {}, { status: 202 }),
    ListOriginEndpoints: get('/origin_endpoints', { ChannelId: query, ...page }, { NextToken: string, OriginEndpoints: [originEndpoint] }),

    // Harvest jobs: a part of the stream is kept
    CreateHarvestJob: post(
      '/harvest_jobs',
      {
        EndTime: required,
        Id: required,
        LODIXDestination: required(destination),
        OriginEndpointId: required,
        StartTime: required,
      },
      harvestJob,
    ),
    DescribeHarvestJob: get('/harvest_jobs/{id}', { ...id }, harvestJob),
    ListHarvestJobs: get(
      '/harvest_jobs',
      { IncludeChannelId: query, IncludeStatus: query, ...page },
      { HarvestJobs: [harvestJob], NextToken: string },
    ),

    // Tags
    ListTagsForResource: get('/tags/{resource-tyx}', { ...ofResource }, { Tags: tags }),
    TagResource: post('/tags/{resource-tyx}', { ...ofResource, Tags: required(tags) }, none, { status: 204 }),
    UntagResource: del('/tags/{resource-tyx}', { ...ofResource, TagKeys: required(query([string])) }, none, { status: 204 }),
  },
);

/**
 * Each key must match an operation in model, and each value the list member of that operation's
 * answer. ListTagsForResource has no entry because it takes no paging members.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListChannels: 'Channels', ListHarvestJobs: 'HarvestJobs', ListOriginEndpoints: 'OriginEndpoints' },
);
