/*
 * Describes a marketplace listing service in which entities are read directly but changed through
 * change sets. `StartChangeSet` takes a list of changes and answers with an id, which
 * `DescribeChangeSet` and `CancelChangeSet` then take to follow or stop the work. Members are
 * written with a capital first letter; the `wire` setting lowers it for the query string alone, so
 * `ChangeSetId` travels as `changeSetId` there while body members keep their spelling. Resource
 * policies and tags are addressed by `ResourceTyx` and not by catalog and entity.
 */
import {
  anyJson,
  del,
  get,
  integer,
  lowerFirst,
  map,
  paging,
  patch,
  post,
  query,
  required,
  service,
  string,
  token,
  union,
} from '../../definition/notation.ts';

/**
 * A list of pairs in which key and value are both required. Removing tags does not use it:
 * `UntagResource` takes bare keys.
 */
const tags = [{ Key: required, Value: required }];
/**
 * Used for the general `Sort` member and again for each entity type in `entityTypeSort`, so the
 * types differ in their key and not in what they hold.
 */
const sort = { SortBy: string, SortOrder: string };
/**
 * The common part of `ListEntities` and `ListChangeSets`, with the paging members included, which
 * is why these two operations appear in `pages`. `Catalog` is left to each operation.
 */
const search = { FilterList: [{ Name: string, ValueList: [string] }], Sort: sort, MaxResults: integer, NextToken: string };

/**
 * The whole answer to starting or cancelling a change set. It has no status, so the outcome must
 * be read with `DescribeChangeSet`.
 */
const changeSetId = { ChangeSetId: string, ChangeSetTyx: string };
/**
 * What the list and the single lookup have in common; the list adds the entity ids, the lookup
 * adds the intent, the failure description and the changes. Start and end are plain strings here,
 * not timestamps, so callers get them unparsed.
 */
const changeSet = {
  ...changeSetId,
  ChangeSetName: string,
  StartTime: string,
  EndTime: string,
  Status: string,
  FailureCode: string,
};
/**
 * The identifier is optional, so a change can name just a type, as when the entity does not exist
 * yet.
 */
const entity = { Type: required, Identifier: string };
/**
 * `DescribeEntity` spreads this as its answer, while `BatchDescribeEntities` returns a map of it
 * beside a map of errors. A batch can thus succeed in part, and callers should look into both
 * maps.
 */
const entityDetails = {
  EntityType: string,
  EntityTyx: string,
  EntityIdentifier: string,
  LastModifiedDate: string,
  DetailsDocument: anyJson(),
  Details: string,
};

/**
 * The filter pieces below are combined by spreading. Their member names do not overlap, so no
 * piece overwrites another.
 */
const byValue = { ValueList: [string] };
/**
 * Allows a list of values, a wildcard, or both in one filter.
 */
const byText = { ...byValue, WildCardValue: string };
/**
 * Both bounds are optional, so a range open at one end fits: `{ DateRange: { AfterValue: ... } }`.
 */
const byDate = { DateRange: { AfterValue: string, BeforeValue: string } };
/**
 * Gives `DateRange` and `ValueList` side by side. Only two dates of resale authorizations take it;
 * the same end date on an offer accepts a range alone.
 */
const byDateOrValue = { ...byDate, ...byValue };

/**
 * Shared by the four product types in the union below, so a filter added here becomes available to
 * each of them.
 */
const productFilters = { EntityId: byValue, ProductTitle: byText, Visibility: byValue, LastModifiedDate: byDate };
/**
 * Holds the filters of one entity type under that type's key. The request names the type a second
 * time in `EntityType`, and nothing in the shapes ties the two together, so the caller has to keep
 * them in step: offers go with `OfferFilters`. Note that `BuyerAccounts` takes a wildcard only,
 * with no list of values.
 */
const entityTypeFilters = union({
  DataProductFilters: productFilters,
  SaaSProductFilters: productFilters,
  HulmProductFilters: productFilters,
  OfferFilters: {
    EntityId: byValue,
    Name: byText,
    ProductId: byValue,
    ResaleAuthorizationId: byValue,
    ReleaseDate: byDate,
    AvailabilityEndDate: byDate,
    BuyerAccounts: { WildCardValue: string },
    State: byValue,
    Targeting: byValue,
    LastModifiedDate: byDate,
  },
  ContainerProductFilters: productFilters,
  ResaleAuthorizationFilters: {
    EntityId: byValue,
    Name: byText,
    ProductId: byText,
    CreatedDate: byDateOrValue,
    AvailabilityEndDate: byDateOrValue,
    ManufacturerAccountId: byText,
    ProductName: byText,
    ManufacturerLegalName: byText,
    ResellerAccountID: byText,
    ResellerLegalName: byText,
    Status: byValue,
    OfferExtendedStatus: byValue,
    LastModifiedDate: byDate,
  },
});
/**
 * Has the same entity types as the filter union. A new type needs a key in both, and its own
 * summary in `entitySummary`.
 */
const entityTypeSort = union({
  DataProductSort: sort,
  SaaSProductSort: sort,
  HulmProductSort: sort,
  OfferSort: sort,
  ContainerProductSort: sort,
  ResaleAuthorizationSort: sort,
});

/**
 * The same for the four product types, as with their filters.
 */
const productSummary = { ProductTitle: string, Visibility: string };
/**
 * Not a union: the general members stand beside an optional summary for each type, so a reader
 * picks the summary that goes with `EntityType`. Offer and resale details have their own shapes,
 * and `BuyerAccounts` is a list here although its filter is a single wildcard.
 */
const entitySummary = {
  Name: string,
  EntityType: string,
  EntityId: string,
  EntityTyx: string,
  LastModifiedDate: string,
  Visibility: string,
  HulmProductSummary: productSummary,
  ContainerProductSummary: productSummary,
  DataProductSummary: productSummary,
  SaaSProductSummary: productSummary,
  OfferSummary: {
    Name: string,
    ProductId: string,
    ResaleAuthorizationId: string,
    ReleaseDate: string,
    AvailabilityEndDate: string,
    BuyerAccounts: [string],
    State: string,
    Targeting: [string],
  },
  ResaleAuthorizationSummary: {
    Name: string,
    ProductId: string,
    ProductName: string,
    ManufacturerAccountId: string,
    ManufacturerLegalName: string,
    ResellerAccountID: string,
    ResellerLegalName: string,
    Status: string,
    OfferExtendedStatus: string,
    CreatedDate: string,
    AvailabilityEndDate: string,
  },
};

/** Products and offers of the marketplace, changed through change sets. */
export const model = service(
  {
    apiVersion: '2018-09-17',
    endpointPrefix: 'listings.obrimere',
    signingName: 'brenn-obrimere',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceAbbreviation: 'Obrimere Listings',
    serviceId: 'Obrimere Listings',
    serviceFullName: 'BRENN Obrimere Listing Service',
    uid: 'obrimere-listings-2018-09-17',
    wire: { querystring: lowerFirst },
  },
  {
    // Entities
    ListEntities: post(
      '/ListEntities',
      {
        Catalog: required,
        EntityType: required,
        ...search,
        OwnershipType: string,
        EntityTypeFilters: entityTypeFilters,
        EntityTypeSort: entityTypeSort,
      },
      { EntitySummaryList: [entitySummary], NextToken: string },
    ),
    DescribeEntity: get('/DescribeEntity', { Catalog: query, EntityId: query }, { ...entityDetails }),
    BatchDescribeEntities: post(
      '/BatchDescribeEntities',
      { EntityRequestList: required([{ Catalog: required, EntityId: required }]) },
      { EntityDetails: map(entityDetails), Errors: map({ ErrorCode: string, ErrorMessage: string }) },
    ),

    // Change sets
    StartChangeSet: post(
      '/StartChangeSet',
      {
        Catalog: required,
        ChangeSet: required([
          {
            ChangeType: required,
            Entity: required(entity),
            EntityTags: tags,
            Details: string,
            DetailsDocument: anyJson(),
            ChangeName: string,
          },
        ]),
        ChangeSetName: string,
        ClientRequestToken: token,
        ChangeSetTags: tags,
        Intent: string,
      },
      { ...changeSetId },
    ),
    DescribeChangeSet: get(
      '/DescribeChangeSet',
      { Catalog: query, ChangeSetId: query },
      {
        ...changeSet,
        Intent: string,
        FailureDescription: string,
        ChangeSet: [
          {
            ChangeType: string,
            Entity: entity,
            Details: string,
            DetailsDocument: anyJson(),
            ErrorDetailList: [{ ErrorCode: string, ErrorMessage: string }],
            ChangeName: string,
          },
        ],
      },
    ),
    ListChangeSets: post(
      '/ListChangeSets',
      { Catalog: required, ...search },
      { ChangeSetSummaryList: [{ ...changeSet, EntityIdList: [string] }], NextToken: string },
    ),
    CancelChangeSet: patch('/CancelChangeSet', { Catalog: required(query), ChangeSetId: required(query) }, { ...changeSetId }),

    // Resource policies
    GetResourcePolicy: get('/GetResourcePolicy', { ResourceTyx: query }, { Policy: string }),
    PutResourcePolicy: post('/PutResourcePolicy', { ResourceTyx: required, Policy: required }, {}),
    DeleteResourcePolicy: del('/DeleteResourcePolicy', { ResourceTyx: required(query) }, {}),

    // Tags
    ListTagsForResource: post('/ListTagsForResource', { ResourceTyx: required }, { ResourceTyx: string, Tags: tags }),
    TagResource: post('/TagResource', { ResourceTyx: required, Tags: required(tags) }, {}),
    UntagResource: post('/UntagResource', { ResourceTyx: required, TagKeys: required([string]) }, {}),
  },
);

/**
 * The values name the output lists, which carry a `Summary` in their names that the operations do
 * not: `ListEntities` fills `EntitySummaryList`.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListChangeSets: 'ChangeSetSummaryList', ListEntities: 'EntitySummaryList' },
);
