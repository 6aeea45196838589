/*
 * Describes a REST JSON service with three nested levels: channel groups, channels and origin
 * endpoints, the last two with policies. Labels and paths are built up in parallel, each level
 * extending the one above, so an operation must pair a path with the label set of the same depth.
 * Replies carry an ETag that the update operations can send back in a header, and creates carry a
 * client token in another. Entries in lists are slimmer than the full shapes, which is why several
 * shapes come in two forms.
 */
import {
  as,
  boolean,
  del,
  get,
  header,
  idempotent,
  integer,
  label,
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
  timestamp,
  token,
  without,
} from '../../definition/notation.ts';

/**
 * Only the query string has a naming rule in this service, so these two need no explicit names,
 * while body members keep the spelling they have here.
 */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * Both tag forms below hold this same map, so they differ in key only and not in content.
 */
const tagMap = map();
// Some operations send and read their tags under one key, some under the other.
const tags = { Tags: as('tags', tagMap) };
/**
 * Without as() the key stays Tags. The choice is made for each operation and direction:
 * CreateChannelGroup sends tags and reads Tags, whereas CreateOriginEndpoint uses Tags both ways.
 * Swapping the two forms would put the map under a key the other side doesn't use.
 */
const capitalTags = { Tags: tagMap };

/**
 * Spread into the three create operations. The token travels as a header, so it doesn't become
 * part of the body.
 */
const once = { ClientToken: token(header('x-qeln-client-token')) };
/**
 * Carries the ETag of an earlier reply with an update. It isn't marked required, and the delete
 * operations don't take it.
 */
const ifMatch = { ETag: header('x-qeln-update-if-match') };

/**
 * The keys of this and the next two must equal the placeholders in the paths. A create uses the
 * labels of the parent level and takes the new name as a required body member: CreateChannel
 * spreads the group label and adds ChannelName.
 */
const groupName = { ChannelGroupName: label };
const channelName = { ...groupName, ChannelName: label };
const endpointName = { ...channelName, OriginEndpointName: label };

/**
 * The list entry; it has no ETag, so a caller that wants one for an update has to get the group
 * first.
 */
const groupEntry = {
  ChannelGroupName: required,
  Tyx: required,
  EgressDomain: required,
  CreatedAt: required(timestamp),
  ModifiedAt: required(timestamp),
  Description: string,
};
const group = { ...groupEntry, ETag: string };

const channelEntry = {
  Tyx: required,
  ChannelName: required,
  ChannelGroupName: required,
  CreatedAt: required(timestamp),
  ModifiedAt: required(timestamp),
  Description: string,
  InputType: string,
};
/**
 * Adds what ListChannels leaves out: the ingest endpoints and the ETag.
 */
const channel = { ...channelEntry, IngestEndpoints: [{ Id: string, Url: string }], ETag: string };

/**
 * Optional in the input of an endpoint but required in its reply, so required() is applied where
 * it is used and not here. Encryption may be missing; if present, it needs a method object and a
 * key provider, though neither member of the method object is itself required.
 */
const segment = {
  SegmentDurationSeconds: integer,
  SegmentName: string,
  TsUseAudioRenditionGroup: boolean,
  IncludeIframeOnlyStreams: boolean,
  TsIncludeDvbSubtitles: boolean,
  Scte: { ScteFilter: [string] },
  Encryption: {
    ConstantInitializationVector: string,
    EncryptionMethod: required({ TsEncryptionMethod: string, CmafEncryptionMethod: string }),
    KeyRotationIntervalSeconds: integer,
    WendalKeyProvider: required({
      EncryptionContractConfiguration: required({ PresetWendal20Audio: required, PresetWendal20Video: required }),
      ResourceId: required,
      DrmSystems: required([string]),
      RoleTyx: required,
      Url: required,
    }),
  },
};

/**
 * Shared by the HLS and DASH manifests, so a new filter field applies to both.
 */
const filterConfiguration = { ManifestFilter: string, Start: timestamp, End: timestamp, TimeDelaySeconds: integer };
const hlsManifest = {
  ManifestName: required,
  ChildManifestName: string,
  ScteHls: { AdMarkerHls: string },
  ManifestWindowSeconds: integer,
  ProgramDateTimeIntervalSeconds: integer,
  FilterConfiguration: filterConfiguration,
};
const dashManifest = {
  ManifestName: required,
  ManifestWindowSeconds: integer,
  FilterConfiguration: filterConfiguration,
  MinUpdatePeriodSeconds: integer,
  MinBufferTimeSeconds: integer,
  SuggestedPresentationDelaySeconds: integer,
  SegmentTemplateFormat: string,
  PeriodTriggers: [string],
  ScteDash: { AdMarkerDash: string },
  DrmSignaling: string,
  UtcTiming: { TimingMode: string, TimingSource: string },
};
/**
 * The input form, used for ordinary and low-latency manifests alike. It has no Url, because that
 * appears only in replies.
 */
const hlsManifests = [hlsManifest];
/**
 * The reply form: the same fields plus a required Url.
 */
const publishedHlsManifests = [{ ...hlsManifest, Url: required }];

const errorConfiguration = { EndpointErrorConditions: [string] };
/**
 * Create and update both spread this, so ContainerType has to be sent with an update too, while
 * the other members may be left out.
 */
const endpointSettings = {
  ContainerType: required,
  Segment: segment,
  Description: string,
  StartoverWindowSeconds: integer,
  HlsManifests: hlsManifests,
  LowLatencyHlsManifests: hlsManifests,
  DashManifests: [dashManifest],
  ForceEndpointErrorConfiguration: errorConfiguration,
};
/**
 * Restates the settings instead of spreading them, since Segment becomes required and the
 * manifests gain a Url. A setting added to the input therefore has to be added here as well if
 * replies should show it.
 */
const endpoint = {
  Tyx: required,
  ChannelGroupName: required,
  ChannelName: required,
  OriginEndpointName: required,
  ContainerType: required,
  Segment: required(segment),
  CreatedAt: required(timestamp),
  ModifiedAt: required(timestamp),
  Description: string,
  StartoverWindowSeconds: integer,
  HlsManifests: publishedHlsManifests,
  LowLatencyHlsManifests: publishedHlsManifests,
  DashManifests: [{ ...dashManifest, Url: required }],
  ForceEndpointErrorConfiguration: errorConfiguration,
  ETag: string,
};
/**
 * ListOriginEndpoints spreads the endpoint without three of its fields and then sets these lists,
 * which replace the fuller ones because later keys win. Url is optional here, unlike in the full
 * reply.
 */
const listedHlsManifests = [{ ManifestName: required, ChildManifestName: string, Url: string }];

/**
 * Each path below extends the one before it, so a change here moves every channel and endpoint
 * path too.
 */
const groupPath = '/channelGroup/{ChannelGroupName}';
const channelsPath = `${groupPath}/channel`;
/**
 * Has no slash at the end: the operations on one channel append it themselves, and the policy
 * operations append /policy, which would otherwise give a double slash.
 */
const channelPath = `${channelsPath}/{ChannelName}`;
const endpointsPath = `${channelPath}/originEndpoint`;
/**
 * Expands to
 * /channelGroup/{ChannelGroupName}/channel/{ChannelName}/originEndpoint/{OriginEndpointName},
 * which needs all three labels of endpointName.
 */
const endpointPath = `${endpointsPath}/{OriginEndpointName}`;

/** Video packaging by groups of channels. */
export const model = service(
  {
    apiVersion: '2022-12-25',
    endpointPrefix: 'olvarnpackgroups',
    signingName: 'olvarnpackgroups',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    serviceId: 'OlvarnPackGroups',
    serviceFullName: 'BRENN Olvarn Pack Groups',
    serviceAbbreviation: 'olvarnpackgroups',
    uid: 'olvarnpackgroups-2022-12-25',
    status: 200,
    wire: { querystring: lowerFirst },
  },
  {
    // Channel groups
    CreateChannelGroup: post(
      '/channelGroup',
      { ChannelGroupName: required, ...once, Description: string, ...tags },
      { ...group, ...capitalTags },
      idempotent,
    ),
    GetChannelGroup: get(groupPath, { ...groupName }, { ...group, ...tags }),
    UpdateChannelGroup: put(groupPath, { ...groupName, ...ifMatch, Description: string }, { ...group, ...tags }, idempotent),
    DeleteChannelGroup: del(groupPath, { ...groupName }, {}, idempotent),
    ListChannelGroups: get('/channelGroup', page, { Items: [groupEntry], NextToken: string }),

    // Channels
    CreateChannel: post(
      channelsPath,
      { ...groupName, ChannelName: required, ...once, InputType: string, Description: string, ...tags },
      { ...channel, ...capitalTags },
      idempotent,
    ),
    GetChannel: get(`${channelPath}/`, { ...channelName }, { ...channel, ...capitalTags }),
    UpdateChannel: put(`${channelPath}/`, { ...channelName, ...ifMatch, Description: string }, { ...channel, ...tags }, idempotent),
    DeleteChannel: del(`${channelPath}/`, { ...channelName }, {}, idempotent),
    ListChannels: get(channelsPath, { ...groupName, ...page }, { Items: [channelEntry], NextToken: string }),

    // Channel policies
    PutChannelPolicy: put(`${channelPath}/policy`, { ...channelName, Policy: required }, {}, idempotent),
    GetChannelPolicy: get(
      `${channelPath}/policy`,
      { ...channelName },
      {
        ChannelGroupName: required,
        ChannelName: required,
        Policy: required,
      },
    ),
    DeleteChannelPolicy: del(`${channelPath}/policy`, { ...channelName }, {}, idempotent),

    // Origin endpoints
    CreateOriginEndpoint: post(
      endpointsPath,
      { ...channelName, OriginEndpointName: required, ...endpointSettings, ...once, ...capitalTags },
      { ...endpoint, ...capitalTags },
      idempotent,
    ),
    GetOriginEndpoint: get(endpointPath, { ...endpointName }, { ...endpoint, ...capitalTags }),
    UpdateOriginEndpoint: put(endpointPath, { ...endpointName, ...endpointSettings, ...ifMatch }, { ...endpoint, ...tags }, idempotent),
    DeleteOriginEndpoint: del(endpointPath, { ...endpointName }, {}, idempotent),
    ListOriginEndpoints: get(
      endpointsPath,
      { ...channelName, ...page },
      {
        Items: [
          {
            ...without(endpoint, 'Segment', 'StartoverWindowSeconds', 'ETag'),
            CreatedAt: timestamp,
            ModifiedAt: timestamp,
            HlsManifests: listedHlsManifests,
            LowLatencyHlsManifests: listedHlsManifests,
            DashManifests: [{ ManifestName: required, Url: string }],
          },
        ],
        NextToken: string,
      },
    ),

    // Origin endpoint policies
    PutOriginEndpointPolicy: post(`${endpointPath}/policy`, { ...endpointName, Policy: required }, {}, idempotent),
    GetOriginEndpointPolicy: get(
      `${endpointPath}/policy`,
      { ...endpointName },
      {
        ChannelGroupName: required,
        ChannelName: required,
        OriginEndpointName: required,
        Policy: required,
      },
    ),
    DeleteOriginEndpointPolicy: del(`${endpointPath}/policy`, { ...endpointName }, {}, idempotent),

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
 * The three lists return their entries under the same key, Items; the value must follow if an
 * output key is renamed.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListChannelGroups: 'Items', ListChannels: 'Items', ListOriginEndpoints: 'Items' },
);
