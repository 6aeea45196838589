/*
 * Describes a REST JSON service that manages packaging groups, packaging configurations and
 * assets. Small shapes are combined into one package shape for each format, those into a
 * configuration, and the operation table uses the results for inputs and replies. Member names are
 * capitalised throughout, while the wire setting gives a naming rule for the path, the query
 * string and the body; that is why a path says {id} for the member Id. The paging table at the end
 * refers back to the list operations by name.
 */
import {
  anyJson,
  boolean,
  del,
  get,
  hyphened,
  integer,
  label,
  lowerFirst,
  paging,
  post,
  put,
  query,
  required,
  service,
  string,
  tagging,
  without,
} from '../../definition/notation.ts';

/**
 * No wire names are given, since the querystring rule of the service covers them.
 * ListPackagingGroups uses this object as it is; the other two lists spread it and add a
 * PackagingGroupId filter.
 */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * Used where the path names an existing item. The create operations have no placeholder and take
 * Id as a required member instead.
 */
const id = { Id: label };
/**
 * One value made once and shared by the groups, configurations, assets and the tagging operations,
 * so they can't drift apart.
 */
const tags = anyJson();

/**
 * May be left out as a whole, but both members are required once it is present.
 */
const authorization = { CdnIdentifierSecret: required, SecretsRoleTyx: required };
/**
 * Set at creation or through ConfigureLogs; UpdatePackagingGroup accepts only the authorization.
 */
const egressAccessLogs = { LogGroupName: string };
const group = {
  Tyx: string,
  Authorization: authorization,
  CreatedAt: string,
  DomainName: string,
  EgressAccessLogs: egressAccessLogs,
  Id: string,
  Tags: tags,
};
/**
 * Describe, update and list reply with the count, while create and ConfigureLogs reply with the
 * plain group. Keep the count out of the group itself, or those two would promise it as well.
 */
const countedGroup = { ApproximateAssetCount: integer, ...group };

const keyProvider = {
  EncryptionContractConfiguration: { PresetWendal20Audio: required, PresetWendal20Video: required },
  RoleTyx: required,
  SystemIds: required([string]),
  Url: required,
};
/**
 * Spread into the Encryption member of each format, so that a format can put its own fields beside
 * the key provider. DASH and MSS add none, CMAF adds an initialization vector, and HLS adds that
 * and a method.
 */
const encryption = { WendalKeyProvider: required(keyProvider) };

const streamSelection = { MaxVideoBitsPerSecond: integer, MinVideoBitsPerSecond: integer, StreamOrder: string };
/**
 * Already a list, so the CMAF and HLS packages wrap it in required() without further brackets. A
 * field added here appears in both.
 */
const hlsManifests = [
  {
    AdMarkers: string,
    IncludeIframeOnlyStream: boolean,
    ManifestName: string,
    ProgramDateTimeIntervalSeconds: integer,
    RepeatExtXKey: boolean,
    StreamSelection: streamSelection,
  },
];

const cmafPackage = {
  Encryption: { ConstantInitializationVector: string, ...encryption },
  HlsManifests: required(hlsManifests),
  IncludeEncoderConfigurationInSegments: boolean,
  SegmentDurationSeconds: integer,
};
/**
 * The manifest shape is written in place because no other format uses it; only the stream
 * selection inside is shared.
 */
const dashPackage = {
  DashManifests: required([
    {
      ManifestLayout: string,
      ManifestName: string,
      MinBufferTimeSeconds: integer,
      Profile: string,
      ScteMarkersSource: string,
      StreamSelection: streamSelection,
    },
  ]),
  Encryption: { ...encryption },
  IncludeEncoderConfigurationInSegments: boolean,
  IncludeIframeOnlyStream: boolean,
  PeriodTriggers: [string],
  SegmentDurationSeconds: integer,
  SegmentTemplateFormat: string,
};
const hlsPackage = {
  Encryption: { ConstantInitializationVector: string, EncryptionMethod: string, ...encryption },
  HlsManifests: required(hlsManifests),
  IncludeDvbSubtitles: boolean,
  SegmentDurationSeconds: integer,
  UseAudioRenditionGroup: boolean,
};
const mssPackage = {
  Encryption: { ...encryption },
  MssManifests: required([{ ManifestName: string, StreamSelection: streamSelection }]),
  SegmentDurationSeconds: integer,
};
/**
 * None of the four formats is marked required here, so the shape by itself doesn't say which of
 * them a configuration must hold.
 */
const packages = { CmafPackage: cmafPackage, DashPackage: dashPackage, HlsPackage: hlsPackage, MssPackage: mssPackage };
/**
 * The create input spreads the same packages, so a new format added there is accepted on creation
 * and returned by create, describe and list alike.
 */
const configuration = { Tyx: string, ...packages, CreatedAt: string, Id: string, PackagingGroupId: string, Tags: tags };

/**
 * ListAssets drops EgressEndpoints, so the URLs for playback come from CreateAsset or
 * DescribeAsset. Each endpoint entry names the packaging configuration it belongs to.
 */
const asset = {
  Tyx: string,
  CreatedAt: string,
  EgressEndpoints: [{ PackagingConfigurationId: string, Status: string, Url: string }],
  Id: string,
  PackagingGroupId: string,
  ResourceId: string,
  SourceTyx: string,
  SourceRoleTyx: string,
  Tags: tags,
};

/** Packaging of stored video on demand, in four formats. */
export const model = service(
  {
    version: null,
    apiVersion: '2018-11-07',
    endpointPrefix: 'olvarnondemand',
    signingName: 'olvarnondemand',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'OlvarnOnDemand',
    serviceFullName: 'BRENN Olvarn On Demand',
    serviceAbbreviation: 'OlvarnOnDemand',
    uid: 'olvarnondemand-2018-11-07',
    status: 200,
    wire: { uri: hyphened, querystring: lowerFirst, body: lowerFirst },
  },
  {
    // Packaging groups
    CreatePackagingGroup: post(
      '/packaging_groups',
      { Authorization: authorization, EgressAccessLogs: egressAccessLogs, Id: required, Tags: tags },
      { ...group },
    ),
    DescribePackagingGroup: get('/packaging_groups/{id}', { ...id }, { ...countedGroup }),
    UpdatePackagingGroup: put('/packaging_groups/{id}', { Authorization: authorization, ...id }, { ...countedGroup }),
    ConfigureLogs: put('/packaging_groups/{id}/configure_logs', { EgressAccessLogs: egressAccessLogs, ...id }, { ...group }),
    DeletePackagingGroup: del('/packaging_groups/{id}', { ...id }, {}, { status: 202 }),
    ListPackagingGroups: get('/packaging_groups', page, { NextToken: string, PackagingGroups: [countedGroup] }),

    // Packaging configurations
    CreatePackagingConfiguration: post(
      '/packaging_configurations',
      { ...packages, Id: required, PackagingGroupId: required, Tags: tags },
      { ...configuration },
    ),
    DescribePackagingConfiguration: get('/packaging_configurations/{id}', { ...id }, { ...configuration }),
    DeletePackagingConfiguration: del('/packaging_configurations/{id}', { ...id }, {}, { status: 202 }),
    ListPackagingConfigurations: get(
      '/packaging_configurations',
      { ...page, PackagingGroupId: query },
      { NextToken: string, PackagingConfigurations: [configuration] },
    ),

    // Assets
    CreateAsset: post(
      '/assets',
      { Id: required, PackagingGroupId: required, ResourceId: string, SourceTyx: required, SourceRoleTyx: required, Tags: tags },
      { ...asset },
    ),
    DescribeAsset: get('/assets/{id}', { ...id }, { ...asset }),
    DeleteAsset: del('/assets/{id}', { ...id }, {}, { status: 202 }),
    ListAssets: get('/assets', { ...page, PackagingGroupId: query }, { Assets: [without(asset, 'EgressEndpoints')], NextToken: string }),

    // Tags
    ...tagging('ResourceTyx', tags, { path: '/tags/{resource-tyx}', tag: { status: 204 }, silent: true }),
  },
);

/**
 * Each value is the reply member that holds the page of items and must match the key in that
 * operation's output, such as Assets for ListAssets.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListAssets: 'Assets', ListPackagingConfigurations: 'PackagingConfigurations', ListPackagingGroups: 'PackagingGroups' },
);
