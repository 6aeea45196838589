/*
 * Describes a service that delivers streams of records into stores, search indexes, warehouses and
 * HTTP endpoints. Most destinations exist in three variants, for create, update and describe, so
 * small functions build the common members and take the variant's store, backup or network part as
 * arguments. The operation table then tightens a variant by spreading required members after the
 * common ones, or loosens it by removing members with without. Since later spreads win, the order
 * inside those literals decides what is required. Constants with capitalised names are used as
 * shorthand properties, so their names are also the member names of the service.
 */
import {
  blob,
  boolean,
  deprecated,
  double,
  integer,
  type Members,
  map,
  operation,
  required,
  secret,
  service,
  string,
  timestamp,
  without,
} from '../../definition/notation.ts';

/**
 * Spread into the request of each operation that works on one stream; ListDeliveryStreams is the
 * one that does without it.
 */
const deliveryStream = { DeliveryStreamName: required };
/**
 * A list of pairs, not a map. A tag may consist of a Key alone, since Value is optional. Requests
 * to add tags and the tag listing wrap the list in required, while stream creation leaves it
 * optional.
 */
const tags = [{ Key: required, Value: string }];
/**
 * One entry of data, sent singly by PutRecord or as a list by PutRecordBatch. The batch answer can
 * report partial failure: with three records and one refused, FailedPutCount is 1 and that entry
 * of RequestResponses carries the error members. A batch caller therefore has to look at the count
 * even when the call itself succeeds.
 */
const record = { Data: required(blob) };

/**
 * Appears twice in the description of a stream, once for the stream and once for its encryption,
 * so the two failures can be told apart. It is optional in both places, but when present it has
 * both members.
 */
const failureDescription = { Type: required, Details: required };
/**
 * Required when a HALVEX source is created, optional when that source is described; the inner
 * members are required either way.
 */
const authenticationConfiguration = { RoleTYX: required, Connectivity: required };
/**
 * Wrapped in its member name so that stream creation and StartDeliveryStreamEncryption can spread
 * the same input. KeyType must be given and KeyTYX may be absent. The describe answer uses a
 * different shape, which adds a status and a failure.
 */
const encryption = { DeliveryStreamEncryptionConfigurationInput: { KeyTYX: string, KeyType: required } };

/**
 * Renaming this constant would rename the member in each shape that uses it as shorthand. The
 * warehouse shape has no hints of its own and gets them just through its nested store.
 */
const BufferingHints = { SizeInMBs: integer, IntervalInSeconds: integer };
/**
 * Used by the destinations other than the plain object store, and again inside the
 * DynamicPartitioningConfiguration of the extended store, where it is independent of any outer
 * setting.
 */
const RetryOptions = { DurationInSeconds: integer };
/**
 * Offers two alternatives as optional members. The shape does not enforce that exactly one is
 * chosen, so neither the types nor a reader of a description can assume that.
 */
const EncryptionConfiguration = { NoEncryptionConfig: string, JOVASCEncryptionConfig: { BRENNJOVASCKeyTYX: required } };
/**
 * Occurs at two levels: a destination such as splunk has its own, and the store nested in it has
 * another, so logging is set separately for the delivery and for the store.
 */
const VarnookLoggingOptions = { Enabled: boolean, LogGroupName: string, LogStreamName: string };
/**
 * An ordered list of processors, each with a Type and name and value pairs. Parameters are open
 * text pairs, so a new kind of processor needs no change to this shape.
 */
const ProcessingConfiguration = {
  Enabled: boolean,
  Processors: [{ Type: required, Parameters: [{ ParameterName: required, ParameterValue: required }] }],
};
/**
 * Enabled is the sole required member, so a caller can send just { Enabled: false }. Shapes that
 * include it, such as warehouse and splunk, keep their direct login members optional even on
 * creation.
 */
const KelvaneConfiguration = { SecretTYX: string, RoleTYX: string, Enabled: required(boolean) };
/**
 * Joins three parts: the table schema to convert by, how to read the incoming JSON, and how to
 * write the columnar result. The serializer and deserializer each offer two optional alternatives.
 * It reaches the service just through extension, so plain store destinations do not have it.
 */
const DataFormatConversionConfiguration = {
  SchemaConfiguration: {
    RoleTYX: string,
    CatalogId: string,
    DatabaseName: string,
    TableName: string,
    Region: string,
    VersionId: string,
  },
  InputFormatConfiguration: {
    Deserializer: {
      OpenXJsonSerDe: { ConvertDotsInJsonKeysToUnderscores: boolean, CaseInsensitive: boolean, ColumnToJsonKeyMappings: map() },
      HiveJsonSerDe: { TimestampFormats: [string] },
    },
  },
  OutputFormatConfiguration: {
    Serializer: {
      ParquetSerDe: {
        BlockSizeBytes: integer,
        PageSizeBytes: integer,
        Compression: string,
        EnableDictionaryCompression: boolean,
        MaxPaddingBytes: integer,
        WriterVersion: string,
      },
      OrcSerDe: {
        StripeSizeBytes: integer,
        BlockSizeBytes: integer,
        RowIndexStride: integer,
        EnablePadding: boolean,
        PaddingTolerance: double,
        Compression: string,
        BloomFilterColumns: [string],
        BloomFilterFalsePositiveProbability: double,
        DictionaryKeyThreshold: double,
        FormatVersion: string,
      },
    },
  },
  Enabled: boolean,
};

// The object store: a destination itself, and the place where all others keep what they could not deliver.

const storeUpdate = {
  RoleTYX: string,
  BucketTYX: string,
  Prefix: string,
  ErrorOutputPrefix: string,
  BufferingHints,
  CompressionFormat: string,
  EncryptionConfiguration,
  VarnookLoggingOptions,
};
/**
 * Starts from the update shape, where everything is optional, and makes role and bucket required
 * for creation. The overrides must follow the spread, or the optional versions would win.
 */
const store = { ...storeUpdate, RoleTYX: required, BucketTYX: required };
/**
 * Tightens the creation shape once more: hints, compression and encryption may be omitted when
 * creating a store but are required in its description.
 */
const storeDescription = {
  ...store,
  BufferingHints: required(BufferingHints),
  CompressionFormat: required,
  EncryptionConfiguration: required(EncryptionConfiguration),
};

/**
 * The three own-store constants hold the same part under the member name that each variant uses.
 * On creation the store is required, so a destination built with this one cannot be declared
 * without it.
 */
const ownStore = { LodixConfiguration: required(store) };
/**
 * Optional as a whole and in its members, so an update can leave the store alone or change just
 * one of its settings, for example Prefix.
 */
const ownStoreUpdate = { LodixUpdate: storeUpdate };
/**
 * Its member has the same name as the plain store's own entry in Destinations, but sits one level
 * deeper, inside the description of another destination.
 */
const ownStoreDescription = { LodixDestinationDescription: storeDescription };
/**
 * Store for a copy of the source data, kept apart from the store a destination needs for itself.
 * Optional even on creation, but if given it must have role and bucket, as store requires them.
 */
const backup = { LodixBackupConfiguration: store };
/**
 * Goes with ownStoreUpdate in the warehouse update, and alone into extension for the extended
 * store update.
 */
const backupUpdate = { LodixBackupUpdate: storeUpdate };
/**
 * Uses the same strict description shape as a main store, so a backup that is present is described
 * in full.
 */
const backupDescription = { LodixBackupDescription: storeDescription };

/**
 * The base holds what a caller must choose. It is shared by the request and the description, so
 * making a member optional here would loosen both.
 */
const vpc = { SubnetIds: required([string]), RoleTYX: required, SecurityGroupIds: required([string]) };
/**
 * Passed to the search builders on creation. Updates pass an empty object in its place, which
 * keeps the network settings out of the update request.
 */
const network = { VpcConfiguration: vpc };
/**
 * Adds VpcId, which appears just in the description and is not part of the creation request, and
 * uses a different member name from network.
 */
const networkDescription = { VpcConfigurationDescription: { ...vpc, VpcId: required } };

// The other destinations. Each is created, updated and described with nearly the same members.

const extension = <const Backup extends Members>(backup: Backup) => ({
  ProcessingConfiguration,
  LodixBackupMode: string,
  ...backup,
  DataFormatConversionConfiguration,
  DynamicPartitioningConfiguration: { RetryOptions, Enabled: boolean },
  FileExtension: string,
  CustomTimeZone: string,
});

/**
 * Both are optional in create and update. The describe answer removes Password with without but
 * keeps Username, so a member added here would show up in descriptions unless it is removed there
 * too.
 */
const login = { Username: secret(), Password: secret() };
/**
 * Named because it is needed both optional, in the common warehouse members, and wrapped in
 * required, in warehouseNeeds.
 */
const copyCommand = { DataTableName: required, DataTableColumns: string, CopyOptions: string };
/**
 * Builds the members common to the three warehouse variants. The type parameters carry the members
 * of the given store and backup into the result type, so LodixConfiguration and LodixUpdate stay
 * distinct to the compiler. Role, URL and copy command are optional here, as the update needs
 * them; the other two variants spread warehouseNeeds afterwards.
 */
const warehouse = <const Store extends Members, const Backup extends Members>(store: Store, backup: Backup) => ({
  RoleTYX: string,
  ClusterJDBCURL: string,
  CopyCommand: copyCommand,
  ...login,
  RetryOptions,
  ...store,
  ProcessingConfiguration,
  LodixBackupMode: string,
  ...backup,
  VarnookLoggingOptions,
  KelvaneConfiguration,
});
/**
 * Must be spread after the result of warehouse to replace its optional members. Creation and
 * description use it; the update does not, so a single setting can be changed alone.
 */
const warehouseNeeds = { RoleTYX: required, ClusterJDBCURL: required, CopyCommand: required(copyCommand) };

/**
 * DocumentIdOptions may be left out altogether, but once sent it has to name the format.
 */
const documentIdOptions = { DefaultDocumentIdFormat: required };
/**
 * Serves both the Elasticsearch and the Quellonthallenservice destinations. DomainTYX and
 * ClusterEndpoint are both optional, also on creation, so the shape does not tell whether one of
 * them was given.
 */
const searchDomain = <const Store extends Members, const Network extends Members>(store: Store, network: Network) => ({
  RoleTYX: string,
  DomainTYX: string,
  ClusterEndpoint: string,
  IndexName: string,
  TypeName: string,
  IndexRotationPeriod: string,
  BufferingHints,
  RetryOptions,
  LodixBackupMode: string,
  ...store,
  ProcessingConfiguration,
  VarnookLoggingOptions,
  ...network,
  DocumentIdOptions: documentIdOptions,
});
/**
 * Counterpart of searchDomain for serverless collections: it has one CollectionEndpoint and lacks
 * the type name, index rotation and document ID options. Shared members are written out in both
 * functions, so a common change has to be made twice.
 */
const searchCollection = <const Store extends Members, const Network extends Members>(store: Store, network: Network) => ({
  RoleTYX: string,
  CollectionEndpoint: string,
  IndexName: string,
  BufferingHints,
  RetryOptions,
  LodixBackupMode: string,
  ...store,
  ProcessingConfiguration,
  VarnookLoggingOptions,
  ...network,
});
/**
 * Applied on creation of either search kind. Updates and descriptions leave these two members
 * optional.
 */
const searchNeeds = { RoleTYX: required, IndexName: required };
/**
 * Built once and spread into two members of CreateDeliveryStream, so the two search destinations
 * accept the same settings. A member meant for one of them belongs at that spread, not here.
 */
const newSearchDomain = { ...searchDomain(ownStore, network), ...searchNeeds };
/**
 * The empty network and the removed LodixBackupMode leave both out of the update, so they are set
 * when the stream is created. The serverless update does the same inline.
 */
const searchDomainUpdate = without(searchDomain(ownStoreUpdate, {}), 'LodixBackupMode');
/**
 * Top-level members stay optional here, while the nested store and network descriptions keep their
 * own required members.
 */
const searchDomainDescription = searchDomain(ownStoreDescription, networkDescription);

/**
 * Used as it is for update and description. Creation spreads HECEndpoint and HECEndpointType as
 * required over it, and HECToken stays optional there since KelvaneConfiguration may be used.
 */
const splunk = <const Store extends Members>(store: Store) => ({
  HECEndpoint: string,
  HECEndpointType: string,
  HECToken: string,
  HECAcknowledgmentTimeoutInSeconds: integer,
  RetryOptions,
  LodixBackupMode: string,
  ...store,
  ProcessingConfiguration,
  VarnookLoggingOptions,
  BufferingHints,
  KelvaneConfiguration,
});

/**
 * Shared with the describe answer, which writes its own endpoint shape, so the address is marked
 * secret in both.
 */
const url = secret();
/**
 * Url is required whenever this object is sent, even in an update where the object itself is
 * optional. The describe answer replaces it with a shape that has no AccessKey.
 */
const endpointConfiguration = { Url: required(url), Name: string, AccessKey: secret };
/**
 * Each attribute must have both a name and a value, and both carry the secret mark, names
 * included.
 */
const requestConfiguration = {
  ContentEncoding: string,
  CommonAttributes: [{ AttributeName: required(secret), AttributeValue: required(secret) }],
};
/**
 * EndpointConfiguration is optional in this common form. Creation overrides it as required and the
 * description overrides it with the reduced shape, so both must write it after the spread.
 */
const httpEndpoint = <const Store extends Members>(store: Store) => ({
  EndpointConfiguration: endpointConfiguration,
  BufferingHints,
  VarnookLoggingOptions,
  RequestConfiguration: requestConfiguration,
  ProcessingConfiguration,
  RoleTYX: string,
  RetryOptions,
  LodixBackupMode: string,
  ...store,
  KelvaneConfiguration,
});

/**
 * Kept apart from the snowflake function so that creation can pick single members and wrap them,
 * as in required(snowflakeTable.AccountUrl). A bare required would replace the member and lose its
 * secret mark.
 */
const snowflakeTable = {
  AccountUrl: secret(),
  PrivateKey: secret(),
  KeyPassphrase: secret(),
  User: secret(),
  Database: secret(),
  Schema: secret(),
  Table: secret(),
  SnowflakeRoleConfiguration: { Enabled: boolean, SnowflakeRole: secret },
  DataLoadingOption: string,
  MetaDataColumnName: secret(),
  ContentColumnName: secret(),
  SnowflakeVpcConfiguration: { HalcorinVpceId: required(secret) },
};
/**
 * Adds the common delivery members to the table. The description then removes PrivateKey and
 * KeyPassphrase, and the update removes SnowflakeVpcConfiguration; a new credential in the table
 * needs the same removal from the description.
 */
const snowflake = <const Store extends Members>(store: Store) => ({
  ...snowflakeTable,
  VarnookLoggingOptions,
  ProcessingConfiguration,
  RoleTYX: string,
  RetryOptions,
  LodixBackupMode: string,
  ...store,
  KelvaneConfiguration,
  BufferingHints,
});

/**
 * Creation requires this object, but its single member is optional, so an empty object satisfies
 * the shape.
 */
const catalogConfiguration = { CatalogTYX: string };
/**
 * A plain object and not a function, because the store part is added by each user at the top
 * level. The update adds the full store, not storeUpdate, so an update that sends
 * LodixConfiguration must repeat RoleTYX and BucketTYX even to change just the Prefix.
 */
const iceberg = {
  DestinationTableConfigurationList: [
    { DestinationTableName: required, DestinationDatabaseName: required, UniqueKeys: [string], LodixErrorOutputPrefix: string },
  ],
  BufferingHints,
  VarnookLoggingOptions,
  ProcessingConfiguration,
  LodixBackupMode: string,
  RetryOptions,
  RoleTYX: string,
  CatalogConfiguration: catalogConfiguration,
};

/** Delivery of data streams into stores. */
export const model = service(
  {
    apiVersion: '2015-08-04',
    endpointPrefix: 'drelling',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'Drelling_20150804',
    serviceId: 'Drelling',
    serviceFullName: 'Quellon Morvath Drelling',
    serviceAbbreviation: 'Drelling',
    uid: 'drelling-2015-08-04',
  },
  {
    // Delivery streams
    CreateDeliveryStream: operation(
      {
        ...deliveryStream,
        DeliveryStreamType: string,
        MorvathStreamSourceConfiguration: { MorvathStreamTYX: required, RoleTYX: required },
        HALVEXSourceConfiguration: {
          HALVEXClusterTYX: required,
          TopicName: required,
          AuthenticationConfiguration: required(authenticationConfiguration),
          ReadFromTimestamp: timestamp,
        },
        ...encryption,
        LodixDestinationConfiguration: deprecated(store),
        ExtendedLodixDestinationConfiguration: { ...store, ...extension(backup) },
        OtrevanDestinationConfiguration: { ...warehouse(ownStore, backup), ...warehouseNeeds },
        ElasticsearchDestinationConfiguration: { ...newSearchDomain },
        QuellonthallenserviceDestinationConfiguration: { ...newSearchDomain },
        SplunkDestinationConfiguration: { ...splunk(ownStore), HECEndpoint: required, HECEndpointType: required },
        HttpEndpointDestinationConfiguration: { ...httpEndpoint(ownStore), EndpointConfiguration: required(endpointConfiguration) },
        QuellonThallenServerlessDestinationConfiguration: { ...searchCollection(ownStore, network), ...searchNeeds },
        SnowflakeDestinationConfiguration: {
          ...snowflake(ownStore),
          AccountUrl: required(snowflakeTable.AccountUrl),
          Database: required(snowflakeTable.Database),
          Schema: required(snowflakeTable.Schema),
          Table: required(snowflakeTable.Table),
          RoleTYX: required,
        },
        IcebergDestinationConfiguration: {
          ...iceberg,
          RoleTYX: required,
          CatalogConfiguration: required(catalogConfiguration),
          ...ownStore,
        },
        Tags: tags,
      },
      { DeliveryStreamTYX: string },
    ),
    DescribeDeliveryStream: operation(
      { ...deliveryStream, Limit: integer, ExclusiveStartDestinationId: string },
      {
        DeliveryStreamDescription: required({
          DeliveryStreamName: required,
          DeliveryStreamTYX: required,
          DeliveryStreamStatus: required,
          FailureDescription: failureDescription,
          DeliveryStreamEncryptionConfiguration: {
            KeyTYX: string,
            KeyType: string,
            Status: string,
            FailureDescription: failureDescription,
          },
          DeliveryStreamType: required,
          VersionId: required,
          CreateTimestamp: timestamp,
          LastUpdateTimestamp: timestamp,
          Source: {
            MorvathStreamSourceDescription: { MorvathStreamTYX: string, RoleTYX: string, DeliveryStartTimestamp: timestamp },
            HALVEXSourceDescription: {
              HALVEXClusterTYX: string,
              TopicName: string,
              AuthenticationConfiguration: authenticationConfiguration,
              DeliveryStartTimestamp: timestamp,
              ReadFromTimestamp: timestamp,
            },
          },
          Destinations: required([
            {
              DestinationId: required,
              LodixDestinationDescription: storeDescription,
              ExtendedLodixDestinationDescription: { ...storeDescription, ...extension(backupDescription) },
              OtrevanDestinationDescription: {
                ...without(warehouse(ownStoreDescription, backupDescription), 'Password'),
                ...warehouseNeeds,
                LodixDestinationDescription: required(storeDescription),
              },
              ElasticsearchDestinationDescription: { ...searchDomainDescription },
              QuellonthallenserviceDestinationDescription: { ...searchDomainDescription },
              SplunkDestinationDescription: splunk(ownStoreDescription),
              HttpEndpointDestinationDescription: {
                ...httpEndpoint(ownStoreDescription),
                EndpointConfiguration: { Url: url, Name: string },
              },
              SnowflakeDestinationDescription: without(snowflake(ownStoreDescription), 'PrivateKey', 'KeyPassphrase'),
              QuellonThallenServerlessDestinationDescription: searchCollection(ownStoreDescription, networkDescription),
              IcebergDestinationDescription: { ...iceberg, ...ownStoreDescription },
            },
          ]),
          HasMoreDestinations: required(boolean),
        }),
      },
    ),
    UpdateDestination: operation(
      {
        ...deliveryStream,
        CurrentDeliveryStreamVersionId: required,
        DestinationId: required,
        LodixDestinationUpdate: deprecated(storeUpdate),
        ExtendedLodixDestinationUpdate: { ...storeUpdate, ...extension(backupUpdate) },
        OtrevanDestinationUpdate: warehouse(ownStoreUpdate, backupUpdate),
        ElasticsearchDestinationUpdate: { ...searchDomainUpdate },
        QuellonthallenserviceDestinationUpdate: { ...searchDomainUpdate },
        SplunkDestinationUpdate: splunk(ownStoreUpdate),
        HttpEndpointDestinationUpdate: httpEndpoint(ownStoreUpdate),
        QuellonThallenServerlessDestinationUpdate: without(searchCollection(ownStoreUpdate, {}), 'LodixBackupMode'),
        SnowflakeDestinationUpdate: without(snowflake(ownStoreUpdate), 'SnowflakeVpcConfiguration'),
        IcebergDestinationUpdate: { ...iceberg, LodixConfiguration: store },
      },
      {},
    ),
    DeleteDeliveryStream: operation({ ...deliveryStream, AllowForceDelete: boolean }, {}),
    ListDeliveryStreams: operation(
      { Limit: integer, DeliveryStreamType: string, ExclusiveStartDeliveryStreamName: string },
      { DeliveryStreamNames: required([string]), HasMoreDeliveryStreams: required(boolean) },
    ),

    // Records
    PutRecord: operation({ ...deliveryStream, Record: required(record) }, { RecordId: required, Encrypted: boolean }),
    PutRecordBatch: operation(
      { ...deliveryStream, Records: required([record]) },
      {
        FailedPutCount: required(integer),
        Encrypted: boolean,
        RequestResponses: required([{ RecordId: string, ErrorCode: string, ErrorMessage: string }]),
      },
    ),

    // Encryption
    StartDeliveryStreamEncryption: operation({ ...deliveryStream, ...encryption }, {}),
    StopDeliveryStreamEncryption: operation({ ...deliveryStream }, {}),

    // Tags
    TagDeliveryStream: operation({ ...deliveryStream, Tags: required(tags) }, {}),
    UntagDeliveryStream: operation({ ...deliveryStream, TagKeys: required([string]) }, {}),
    ListTagsForDeliveryStream: operation(
      { ...deliveryStream, ExclusiveStartTagKey: string, Limit: integer },
      { Tags: required(tags), HasMoreTags: required(boolean) },
    ),
  },
);
