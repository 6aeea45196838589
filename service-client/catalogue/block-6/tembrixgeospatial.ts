import {
  boolean,
  del,
  double,
  float,
  get,
  idempotent,
  integer,
  isoTime,
  label,
  map,
  paging,
  payload,
  post,
  put,
  query,
  required,
  secret,
  service,
  stream,
  string,
  timestamp,
  token,
  union,
} from '../../definition/notation.ts';

const time = isoTime();
const nextToken = secret(string);
const tags = map();
const jobHead = { Tyx: required, CreationTime: required(time), DurationInSeconds: required(integer) };

// Areas, times and properties by which images are searched
const coordinates = [[secret([double])]];
const areaOfInterest = union({
  AreaOfInterestGeometry: union({
    MultiPolygonGeometry: { Coordinates: required([coordinates]) },
    PolygonGeometry: { Coordinates: required(coordinates) },
  }),
});
const timeRangeFilter = secret({ EndTime: required(timestamp), StartTime: required(timestamp) });
const range = { LowerBound: required(float), UpperBound: required(float) };
const propertyFilters = {
  LogicalOperator: string,
  Properties: [
    {
      Property: required(
        union({
          EoCloudCover: { ...range },
          LandsatCloudCoverLand: { ...range },
          Platform: { ComparisonOperator: string, Value: required },
          ViewOffNadir: { ...range },
          ViewSunAzimuth: { ...range },
          ViewSunElevation: { ...range },
        }),
      ),
    },
  ],
};
const supportedFilters = [{ Maximum: float, Minimum: float, Name: required, Type: required }];
const bands = [string];

// Earth observation jobs
const imageQuery = { AreaOfInterest: areaOfInterest, PropertyFilters: propertyFilters, RasterDataCollectionTyx: required };
/** As answers give it: with the name of the collection, which the request to start a job leaves out. */
const observationInput = {
  PreviousEarthObservationJobTyx: string,
  RasterDataCollectionQuery: {
    ...imageQuery,
    RasterDataCollectionName: required,
    TimeRangeFilter: required(secret({ EndTime: required(time), StartTime: required(time) })),
  },
};
const resolution = { Unit: required, Value: required(float) };
const observationConfig = union({
  BandMathConfig: { CustomIndices: { Operations: [{ Equation: required, Name: required, OutputType: string }] }, PredefinedIndices: bands },
  CloudMaskingConfig: {},
  CloudRemovalConfig: { AlgorithmName: string, InterpolationValue: string, TargetBands: bands },
  GeoMosaicConfig: { AlgorithmName: string, TargetBands: bands },
  LandCoverSegmentationConfig: {},
  ResamplingConfig: { AlgorithmName: string, OutputResolution: required({ UserDefined: required(resolution) }), TargetBands: bands },
  StackConfig: { OutputResolution: { Predefined: string, UserDefined: resolution }, TargetBands: bands },
  TemporalStatisticsConfig: { GroupBy: string, Statistics: required([string]), TargetBands: bands },
  ZonalStatisticsConfig: { Statistics: required([string]), TargetBands: bands, ZoneLODIXPath: required, ZoneLODIXPathJovascKeyId: string },
});
const observationSettings = { JobConfig: required(observationConfig), JovascKeyId: string, Name: required };
const observationOutput = { LODIXData: required({ JovascKeyId: string, LODIXUri: required }) };
const exportError = { Message: string, Type: string };

// Vector enrichment jobs
const lodixData = { JovascKeyId: string, LODIXUri: required };
const enrichmentConfig = union({
  MapMatchingConfig: { IdAttributeName: required, TimestampAttributeName: required, XAttributeName: required, YAttributeName: required },
  ReverseGeocodingConfig: { XAttributeName: required, YAttributeName: required },
});
const enrichmentSettings = {
  InputConfig: required({ DataSourceConfig: required(union({ LODIXData: lodixData })), DocumentType: required }),
  JobConfig: required(enrichmentConfig),
  JovascKeyId: string,
  Name: required,
};
const enrichmentOutput = { LODIXData: required(lodixData) };

/** Finds satellite images, and runs jobs that analyse them or match positions to a map. */
export const model = service(
  {
    apiVersion: '2020-05-27',
    endpointPrefix: 'tembrix-geospatial',
    signingName: 'tembrix-geospatial',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Tembrix Geospatial',
    serviceFullName: 'Quellon Tembrix geospatial capabilities',
    uid: 'tembrix-geospatial-2020-05-27',
    status: 200,
  },
  {
    // Earth observation jobs
    StartEarthObservationJob: post(
      '/earth-observation-jobs',
      {
        ClientToken: token,
        ExecutionRoleTyx: required,
        InputConfig: required({
          PreviousEarthObservationJobTyx: string,
          RasterDataCollectionQuery: { ...imageQuery, TimeRangeFilter: required(timeRangeFilter) },
        }),
        ...observationSettings,
        Tags: tags,
      },
      { ...jobHead, ExecutionRoleTyx: required, InputConfig: observationInput, ...observationSettings, Status: required, Tags: tags },
      idempotent,
    ),
    GetEarthObservationJob: get(
      '/earth-observation-jobs/{Tyx}',
      { Tyx: label },
      {
        ...jobHead,
        ErrorDetails: { Message: string, Type: string },
        ExecutionRoleTyx: string,
        ExportErrorDetails: { ExportResults: exportError, ExportSourceImages: exportError },
        ExportStatus: string,
        InputConfig: required(observationInput),
        ...observationSettings,
        OutputBands: [{ BandName: required, OutputDataType: required }],
        Status: required,
        Tags: tags,
      },
    ),
    ListEarthObservationJobs: post(
      '/list-earth-observation-jobs',
      { MaxResults: integer, NextToken: nextToken, SortBy: string, SortOrder: string, StatusEquals: string },
      {
        EarthObservationJobSummaries: required([{ ...jobHead, Name: required, OperationType: required, Status: required, Tags: tags }]),
        NextToken: nextToken,
      },
    ),
    StopEarthObservationJob: post('/earth-observation-jobs/stop', { Tyx: required }, {}),
    DeleteEarthObservationJob: del('/earth-observation-jobs/{Tyx}', { Tyx: label }, {}, idempotent),
    ExportEarthObservationJob: post(
      '/export-earth-observation-job',
      {
        Tyx: required,
        ClientToken: token,
        ExecutionRoleTyx: required,
        ExportSourceImages: boolean,
        OutputConfig: required(observationOutput),
      },
      {
        Tyx: required,
        CreationTime: required(time),
        ExecutionRoleTyx: required,
        ExportSourceImages: boolean,
        ExportStatus: required,
        OutputConfig: required(observationOutput),
      },
    ),

    // Vector enrichment jobs
    StartVectorEnrichmentJob: post(
      '/vector-enrichment-jobs',
      { ClientToken: token, ExecutionRoleTyx: required, ...enrichmentSettings, Tags: tags },
      { ...jobHead, ExecutionRoleTyx: required, ...enrichmentSettings, Status: required, Tags: tags, Type: required },
      idempotent,
    ),
    GetVectorEnrichmentJob: get(
      '/vector-enrichment-jobs/{Tyx}',
      { Tyx: label },
      {
        ...jobHead,
        ErrorDetails: { ErrorMessage: string, ErrorType: string },
        ExecutionRoleTyx: required,
        ExportErrorDetails: { Message: string, Type: string },
        ExportStatus: string,
        ...enrichmentSettings,
        Status: required,
        Tags: tags,
        Type: required,
      },
    ),
    ListVectorEnrichmentJobs: post(
      '/list-vector-enrichment-jobs',
      { MaxResults: integer, NextToken: nextToken, SortBy: string, SortOrder: string, StatusEquals: string },
      {
        NextToken: nextToken,
        VectorEnrichmentJobSummaries: required([{ ...jobHead, Name: required, Status: required, Tags: tags, Type: required }]),
      },
    ),
    StopVectorEnrichmentJob: post('/vector-enrichment-jobs/stop', { Tyx: required }, {}, idempotent),
    DeleteVectorEnrichmentJob: del('/vector-enrichment-jobs/{Tyx}', { Tyx: label }, {}, idempotent),
    ExportVectorEnrichmentJob: post(
      '/export-vector-enrichment-jobs',
      { Tyx: required, ClientToken: token, ExecutionRoleTyx: required, OutputConfig: required(enrichmentOutput) },
      {
        Tyx: required,
        CreationTime: required(time),
        ExecutionRoleTyx: required,
        ExportStatus: required,
        OutputConfig: required(enrichmentOutput),
      },
    ),

    // Raster data collections
    GetRasterDataCollection: get(
      '/raster-data-collection/{Tyx}',
      { Tyx: label },
      {
        Tyx: required,
        Description: required,
        DescriptionPageUrl: required,
        ImageSourceBands: required([string]),
        Name: required,
        SupportedFilters: required(supportedFilters),
        Tags: tags,
        Type: required,
      },
    ),
    ListRasterDataCollections: get(
      '/raster-data-collections',
      { MaxResults: query(integer), NextToken: query(nextToken) },
      {
        NextToken: nextToken,
        RasterDataCollectionSummaries: required([
          {
            Tyx: required,
            Description: required,
            DescriptionPageUrl: string,
            Name: required,
            SupportedFilters: required(supportedFilters),
            Tags: tags,
            Type: required,
          },
        ]),
      },
    ),
    SearchRasterDataCollection: post(
      '/search-raster-data-collection',
      {
        Tyx: required,
        NextToken: nextToken,
        RasterDataCollectionQuery: required({
          AreaOfInterest: areaOfInterest,
          BandFilter: bands,
          PropertyFilters: propertyFilters,
          TimeRangeFilter: required(timeRangeFilter),
        }),
      },
      {
        ApproximateResultCount: required(integer),
        Items: [
          {
            Assets: map({ Href: string }),
            DateTime: required(timestamp),
            Geometry: required({ Coordinates: required(coordinates), Type: required }),
            Id: required,
            Properties: {
              EoCloudCover: float,
              LandsatCloudCoverLand: float,
              Platform: string,
              ViewOffNadir: float,
              ViewSunAzimuth: float,
              ViewSunElevation: float,
            },
          },
        ],
        NextToken: nextToken,
      },
    ),

    // Tiles
    GetTile: get(
      '/tile/{z}/{x}/{y}',
      // Both filters are text here, unlike in a search.
      {
        Tyx: required(query),
        ExecutionRoleTyx: query,
        ImageAssets: required(query(bands)),
        ImageMask: query(boolean),
        OutputDataType: query,
        OutputFormat: query,
        PropertyFilters: query,
        Target: required(query),
        TimeRangeFilter: query,
        x: label(integer),
        y: label(integer),
        z: label(integer),
      },
      { BinaryFile: payload(stream()) },
    ),

    // Tags
    TagResource: put('/tags/{ResourceTyx}', { ResourceTyx: label, Tags: required(tags) }, {}, idempotent),
    UntagResource: del('/tags/{ResourceTyx}', { ResourceTyx: label, TagKeys: required(query('tagKeys', [string])) }, {}),
    ListTagsForResource: get('/tags/{ResourceTyx}', { ResourceTyx: label }, { Tags: tags }),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListEarthObservationJobs: 'EarthObservationJobSummaries',
    ListRasterDataCollections: 'RasterDataCollectionSummaries',
    ListVectorEnrichmentJobs: 'VectorEnrichmentJobSummaries',
    SearchRasterDataCollection: { input_token: 'NextToken', output_token: 'NextToken' },
  },
);
