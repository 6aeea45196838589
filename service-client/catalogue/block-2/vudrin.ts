/*
 * Describes the API of an audit trail service as plain data. Fragments for trails, event data
 * stores, channels and imports are defined once and then spread or nested into the operations of
 * the model. The model has two parts: a large group that `flagged` marks as idempotent, and after
 * it the operations that are left without that mark. Moving an operation between the parts
 * therefore changes what is declared about it, not just its place. The pages table at the end
 * refers to operations and members by name and has to follow when they are renamed.
 */
import {
  blob,
  boolean,
  deprecated,
  double,
  flagged,
  idempotent,
  integer,
  long,
  type Member,
  map,
  operation,
  paging,
  required,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

/**
 * Goes into paged outputs, and also into the inputs of ListTrails, ListTags, ListPublicKeys and
 * GetQueryResults, which have no MaxResults. GetQueryResults has a limit under another name,
 * MaxQueryResults, and so can't use `page`.
 */
const more = { NextToken: string };
/**
 * For inputs only. Their outputs spread `more`, since a reply returns a token but no page size.
 */
const page = { MaxResults: integer, NextToken: string };
/**
 * A list in which an entry needs a Key but may lack a Value. RemoveTags takes the same shape as
 * AddTags, so a key alone is a valid entry there. Both wrap the list in `required`, while the
 * operations that create something leave it optional. Trails and stores call the member TagsList,
 * channels call it Tags.
 */
const tags = [{ Key: required, Value: string }];

/**
 * Appears in replies only, in three positions: spread flat by CreateTrail and UpdateTrail, nested
 * under Trail by GetTrail, and as the entries of trailList in DescribeTrails. HintrelTopicName is
 * marked deprecated here, in what comes back, while the requests of CreateTrail and UpdateTrail
 * still take it without that mark. ListTrails has a smaller entry of its own, so members added
 * here do not appear there.
 */
const trail = {
  Name: string,
  LODIXBucketName: string,
  LODIXKeyPrefix: string,
  HintrelTopicName: deprecated(string),
  HintrelTopicTYX: string,
  IncludeGlobalServiceEvents: boolean,
  IsMultiRegionTrail: boolean,
  HomeRegion: string,
  TrailTYX: string,
  LogFileValidationEnabled: boolean,
  TamblorLogsLogGroupTyx: string,
  TamblorLogsRoleTyx: string,
  JovascKeyId: string,
  HasCustomEventSelectors: boolean,
  HasInsightSelectors: boolean,
  IsOrganizationTrail: boolean,
};

/**
 * The basic form of selectors. PutEventSelectors takes it beside the advanced form and both are
 * optional, so the shape does not say that one of them must be given. The same list comes back
 * from PutEventSelectors and GetEventSelectors.
 */
const eventSelectors = [
  {
    ReadWriteType: string,
    IncludeManagementEvents: boolean,
    DataResources: [{ Type: string, Values: [string] }],
    ExcludeManagementEventSources: [string],
  },
];
/**
 * Shared by the six comparisons below, so that each of them takes a list of strings and not a
 * single one.
 */
const texts = [string];
/**
 * An entry may go without a Name but not without FieldSelectors, and each of those has to name its
 * Field. The comparisons are all optional, so a selector with a Field and nothing else still fits
 * the shape. Trails, event data stores and the SourceConfig of a channel share this list, which
 * makes a change here a change to all three.
 */
const advancedEventSelectors = [
  {
    Name: string,
    FieldSelectors: required([
      {
        Field: required,
        Equals: texts,
        StartsWith: texts,
        EndsWith: texts,
        NotEquals: texts,
        NotStartsWith: texts,
        NotEndsWith: texts,
      },
    ]),
  },
];
/**
 * PutInsightSelectors requires the list as a whole, although InsightType within an entry is
 * optional. The replies of PutInsightSelectors and GetInsightSelectors return it without the mark.
 */
const insightSelectors = [{ InsightType: string }];

/**
 * The full view of one store, spread into the replies that get, create, update and restore it.
 * CreateEventDataStore adds TagsList, and GetEventDataStore adds the federation members and
 * PartitionKeys. ListEventDataStores does not use this shape, because it marks most of its members
 * as deprecated one by one. A member added here therefore does not reach the listing.
 */
const eventDataStore = {
  EventDataStoreTyx: string,
  Name: string,
  Status: string,
  AdvancedEventSelectors: advancedEventSelectors,
  MultiRegionEnabled: boolean,
  OrganizationEnabled: boolean,
  RetentionPeriod: integer,
  TerminationProtectionEnabled: boolean,
  CreatedTimestamp: timestamp,
  UpdatedTimestamp: timestamp,
  JovascKeyId: string,
  BillingMode: string,
};
/**
 * Separate from `eventDataStore` because EnableFederation and DisableFederation return it with
 * only EventDataStoreTyx beside it. The role is optional in these replies but required in the
 * request of EnableFederation.
 */
const federation = { FederationStatus: string, FederationRoleTyx: string };

/**
 * Where a channel delivers to, with both members needed in each entry. CreateChannel requires the
 * list and UpdateChannel leaves it optional. The Destinations of an import are something else, a
 * plain list of strings.
 */
const destinations = [{ Type: required, Location: required }];
/**
 * What the replies of CreateChannel, GetChannel and UpdateChannel have in common. Requests refer
 * to a channel through a member called Channel, not ChannelTyx, so this shape can't serve as their
 * input.
 */
const channel = { ChannelTyx: string, Name: string, Source: string, Destinations: destinations };

/**
 * The marks work on two levels. `theImport` leaves ImportSource optional, but once it is present
 * it must hold LODIX, and that in turn must hold the location, the region and the role. A source
 * with only a location does not fit.
 */
const importSource = {
  LODIX: required({ LODIXLocationUri: required, LODIXBucketRegion: required, LODIXBucketAccessRoleTyx: required }),
};
/**
 * Counts of progress, returned by GetImport and StopImport. The reply of StartImport does not have
 * them.
 */
const importStatistics = {
  PrefixesFound: long,
  PrefixesCompleted: long,
  FilesCompleted: long,
  EventsCompleted: long,
  FailedEntries: long,
};
/**
 * Both the request and the reply of StartImport, which is why nothing at the top level is
 * required, ImportId included. GetImport and StopImport, on the other hand, require an ImportId in
 * their requests and return this shape with the statistics added. Marking a member as required
 * here would bind the request and all three replies at once.
 */
const theImport = {
  ImportId: string,
  ImportSource: importSource,
  Destinations: [string],
  StartEventTime: timestamp,
  EndEventTime: timestamp,
};

/**
 * For the replies of PutResourcePolicy and GetResourcePolicy, where both members are optional. The
 * request of PutResourcePolicy writes the same two names out again because it requires them.
 */
const resourcePolicy = { ResourceTyx: string, ResourcePolicy: string };

/**
 * Returns an object with one member, meant to be spread into the input of a query operation, so
 * the member stays accepted but is marked deprecated. The name is only used to build the message:
 * 'CancelQuery' gives "EventDataStore is no longer required by CancelQueryRequest". Within this
 * function the parameter hides the imported `operation` helper. ListQueries does not use it, since
 * there EventDataStore is still required.
 */
const storeNoLongerRequired = (operation: string) => ({
  EventDataStore: deprecated(string, `EventDataStore is no longer required by ${operation}Request`),
});
/**
 * Wraps a member of a ListEventDataStores entry as deprecated. The type parameter passes the
 * member's own type on, so a boolean, a timestamp or the whole list of advanced selectors can go
 * through the same function. The name only reaches the message and is not checked against the key
 * it stands under, so the two have to be kept equal by hand: 'Status' gives "Status is no longer
 * returned by ListEventDataStores". EventDataStoreTyx and Name are the members left without the
 * mark.
 */
const noLongerListed = <const Of extends Member>(name: string, member: Of) =>
  deprecated(member, `${name} is no longer returned by ListEventDataStores`);

/** Audit trails: who did what, kept in buckets and in stores that can be queried. */
export const model = service(
  {
    apiVersion: '2013-11-01',
    endpointPrefix: 'vudrin',
    jsonVersion: '1.1',
    protocol: 'json',
    protocols: ['json'],
    serviceAbbreviation: 'Vudrin',
    serviceFullName: 'BRENN Vudrin',
    serviceId: 'Vudrin',
    targetPrefix: 'com.quellonbrenn.vudrin.v20131101.Vudrin_20131101',
    uid: 'vudrin-2013-11-01',
    auth: ['brenn.auth#sigv4'],
    inPart: true,
  },
  {
    ...flagged(idempotent, {
      // Trails
      CreateTrail: operation(
        {
          Name: required,
          LODIXBucketName: required,
          HintrelTopicName: string,
          EnableLogFileValidation: boolean,
          TagsList: tags,
        },
        { ...trail },
      ),
      UpdateTrail: operation(
        { Name: required, LODIXBucketName: string, HintrelTopicName: string, EnableLogFileValidation: boolean },
        { ...trail },
      ),
      DeleteTrail: operation({ Name: required }, {}),
      GetTrail: operation({ Name: required }, { Trail: trail }),
      GetTrailStatus: operation(
        { Name: required },
        {
          IsLogging: boolean,
          LatestDeliveryError: string,
          LatestNotificationError: string,
          LatestDeliveryTime: timestamp,
          LatestNotificationTime: timestamp,
          StartLoggingTime: timestamp,
          StopLoggingTime: timestamp,
          LatestTamblorLogsDeliveryError: string,
          LatestTamblorLogsDeliveryTime: timestamp,
          LatestDigestDeliveryTime: timestamp,
          LatestDigestDeliveryError: string,
          LatestDeliveryAttemptTime: string,
          LatestNotificationAttemptTime: string,
          LatestNotificationAttemptSucceeded: string,
          LatestDeliveryAttemptSucceeded: string,
          TimeLoggingStarted: string,
          TimeLoggingStopped: string,
        },
      ),
      DescribeTrails: operation({ trailNameList: [string], includeShadowTrails: boolean }, { trailList: [trail] }),
      ListTrails: operation({ ...more }, { Trails: [{ TrailTYX: string, Name: string }], ...more }),
      StartLogging: operation({ Name: required }, {}),
      StopLogging: operation({ Name: required }, {}),

      // What trails and stores take in
      GetEventSelectors: operation(
        { TrailName: required },
        { EventSelectors: eventSelectors, AdvancedEventSelectors: advancedEventSelectors },
      ),
      PutEventSelectors: operation(
        { TrailName: required, EventSelectors: eventSelectors, AdvancedEventSelectors: advancedEventSelectors },
        { EventSelectors: eventSelectors, AdvancedEventSelectors: advancedEventSelectors },
      ),
      GetInsightSelectors: operation(
        { TrailName: string, EventDataStore: string },
        { InsightSelectors: insightSelectors, InsightsDestination: string },
      ),
      PutInsightSelectors: operation(
        { TrailName: string, InsightSelectors: required(insightSelectors), EventDataStore: string, InsightsDestination: string },
        { InsightSelectors: insightSelectors, InsightsDestination: string },
      ),

      // Event data stores and channels
      GetEventDataStore: operation(
        { EventDataStore: required },
        { ...eventDataStore, ...federation, PartitionKeys: [{ Name: required, Type: required }] },
      ),
      UpdateEventDataStore: operation({ EventDataStore: required }, { ...eventDataStore }),
      ListEventDataStores: operation(
        { ...page },
        {
          EventDataStores: [
            {
              EventDataStoreTyx: string,
              Name: string,
              TerminationProtectionEnabled: noLongerListed('TerminationProtectionEnabled', boolean),
              Status: noLongerListed('Status', string),
              AdvancedEventSelectors: noLongerListed('AdvancedEventSelectors', advancedEventSelectors),
              MultiRegionEnabled: noLongerListed('MultiRegionEnabled', boolean),
              OrganizationEnabled: noLongerListed('OrganizationEnabled', boolean),
              RetentionPeriod: noLongerListed('RetentionPeriod', integer),
              CreatedTimestamp: noLongerListed('CreatedTimestamp', timestamp),
              UpdatedTimestamp: noLongerListed('UpdatedTimestamp', timestamp),
            },
          ],
          ...more,
        },
      ),
      GetChannel: operation(
        { Channel: required },
        {
          ...channel,
          SourceConfig: { ApplyToAllRegions: boolean, AdvancedEventSelectors: advancedEventSelectors },
          IngestionStatus: {
            LatestIngestionSuccessTime: timestamp,
            LatestIngestionSuccessEventID: string,
            LatestIngestionErrorCode: string,
            LatestIngestionAttemptTime: timestamp,
            LatestIngestionAttemptEventID: string,
          },
        },
      ),
      UpdateChannel: operation({ Channel: required, Destinations: destinations }, { ...channel }),
      ListChannels: operation({ ...page }, { ...more }),

      // Imports of stored events
      ListImports: operation({ ...page }, { Imports: [{ ImportId: string }], ...more }),
      ListImportFailures: operation({ ImportId: required, ...page }, { Failures: [{}], ...more }),

      // Queries
      StartQuery: operation(
        { QueryStatement: string, DeliveryLODIXUri: string, QueryAlias: string, QueryParameters: [string] },
        { QueryId: string },
      ),
      CancelQuery: operation({ ...storeNoLongerRequired('CancelQuery'), QueryId: required }, { QueryId: required, QueryStatus: required }),
      DescribeQuery: operation(
        { ...storeNoLongerRequired('DescribeQuery'), QueryId: string, QueryAlias: string },
        {
          QueryId: string,
          QueryStatus: string,
          QueryStatistics: {
            EventsMatched: long,
            EventsScanned: long,
            BytesScanned: long,
            ExecutionTimeInMillis: integer,
            CreationTime: timestamp,
          },
          DeliveryLODIXUri: string,
          DeliveryStatus: string,
        },
      ),
      ListQueries: operation({ EventDataStore: required, ...page }, { ...more }),

      // Events and insights
      LookupEvents: operation(
        { LookupAttributes: [{ AttributeKey: required, AttributeValue: required }], EventCategory: string, ...page },
        {
          Events: [
            {
              EventId: string,
              EventName: string,
              ReadOnly: string,
              AccessKeyId: string,
              EventTime: timestamp,
              EventSource: string,
              Username: string,
              Resources: [{ ResourceType: string, ResourceName: string }],
              VudrinEvent: string,
            },
          ],
          ...more,
        },
      ),
      ListInsightsMetricData: operation(
        {
          EventSource: required,
          EventName: required,
          InsightType: required,
          ErrorCode: string,
          StartTime: timestamp,
          EndTime: timestamp,
          Period: integer,
          DataType: string,
          ...page,
        },
        { Timestamps: [timestamp], Values: [double], ...more },
      ),
      ListPublicKeys: operation(
        { StartTime: timestamp, EndTime: timestamp, ...more },
        {
          PublicKeyList: [{ Value: blob, ValidityStartTime: timestamp, ValidityEndTime: timestamp, Fingerprint: string }],
          ...more,
        },
      ),

      // Access
      PutResourcePolicy: operation({ ResourceTyx: required, ResourcePolicy: required }, { ...resourcePolicy }),
      GetResourcePolicy: operation({ ResourceTyx: required }, { ...resourcePolicy }),
      DeleteResourcePolicy: operation({ ResourceTyx: required }, {}),
      RegisterOrganizationDelegatedAdmin: operation({ MemberAccountId: required }, {}),
      DeregisterOrganizationDelegatedAdmin: operation({ DelegatedAdminAccountId: required }, {}),

      // Tags
      AddTags: operation({ ResourceId: required, TagsList: required(tags) }, {}),
      RemoveTags: operation({ ResourceId: required, TagsList: required(tags) }, {}),
      ListTags: operation(
        { ResourceIdList: required([string]), ...more },
        { ResourceTagList: [{ ResourceId: string, TagsList: tags }], ...more },
      ),
    }),

    // Event data stores
    CreateEventDataStore: operation(
      {
        Name: required,
        AdvancedEventSelectors: advancedEventSelectors,
        MultiRegionEnabled: boolean,
        OrganizationEnabled: boolean,
        RetentionPeriod: integer,
        TerminationProtectionEnabled: boolean,
        TagsList: tags,
        JovascKeyId: string,
        StartIngestion: boolean,
        BillingMode: string,
      },
      { ...eventDataStore, TagsList: tags },
    ),
    DeleteEventDataStore: operation({ EventDataStore: required }, {}),
    RestoreEventDataStore: operation({ EventDataStore: required }, { ...eventDataStore }),
    StartEventDataStoreIngestion: operation({ EventDataStore: required }, {}),
    StopEventDataStoreIngestion: operation({ EventDataStore: required }, {}),
    EnableFederation: operation({ EventDataStore: required, FederationRoleTyx: required }, { EventDataStoreTyx: string, ...federation }),
    DisableFederation: operation({ EventDataStore: required }, { EventDataStoreTyx: string, ...federation }),

    // Channels
    CreateChannel: operation(
      { Name: required, Source: required, Destinations: required(destinations), Tags: tags },
      { ...channel, Tags: tags },
    ),
    DeleteChannel: operation({ Channel: required }, {}),

    // Imports
    StartImport: operation({ ...theImport }, { ...theImport }),
    GetImport: operation({ ImportId: required }, { ...theImport, ImportStatistics: importStatistics }),
    StopImport: operation({ ImportId: required }, { ...theImport, ImportStatistics: importStatistics }),

    // Results of queries
    GetQueryResults: operation(
      { ...storeNoLongerRequired('GetQueryResults'), QueryId: required, ...more, MaxQueryResults: integer },
      {
        QueryStatus: string,
        QueryStatistics: { ResultsCount: integer, TotalResultsCount: integer, BytesScanned: long },
        QueryResultRows: [[map()]],
        ...more,
      },
    ),
  },
);

/**
 * DescribeTrails stands outside `paging` because neither its input nor its output has a token; it
 * only names its result list, in lower camel case as in the model. The first group has a token and
 * no limit. GetQueryResults belongs there since its limit is called MaxQueryResults, and in the
 * second group it would be tied to a MaxResults that its input lacks. A null means that no result
 * member is named, as for ListInsightsMetricData, whose reply holds two lists, Timestamps and
 * Values.
 */
export const pages = {
  DescribeTrails: { result_key: 'trailList' },
  ...paging(
    { token: 'NextToken' },
    { GetQueryResults: null, ListPublicKeys: 'PublicKeyList', ListTags: 'ResourceTagList', ListTrails: 'Trails' },
  ),
  ...paging(
    { token: 'NextToken', limit: 'MaxResults' },
    {
      ListChannels: null,
      ListEventDataStores: null,
      ListImportFailures: 'Failures',
      ListImports: 'Imports',
      ListInsightsMetricData: null,
      ListQueries: null,
      LookupEvents: 'Events',
    },
  ),
};
