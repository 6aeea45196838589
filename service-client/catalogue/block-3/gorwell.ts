/*
 * Describes the requests and answers of an event service as plain data, built once when the module
 * loads. Shared shapes come first because the service call reads them as it runs, and a const
 * can't be read before its declaration. They are spread or nested into operation calls, and
 * flagged takes idempotent together with the whole operation table. The pages table refers to
 * operations and output members by name, so a renaming has to be made in both places.
 */
import {
  beside,
  deprecated,
  flagged,
  idempotent,
  integer,
  map,
  none,
  operation,
  paging,
  required,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

/**
 * DescribeEventAggregates writes these two members out instead of spreading them, so a change here
 * doesn't reach it.
 */
const page = { nextToken: string, maxResults: integer };
const strings = [string];
const tagFilters = [map()];
const timeRange = { from: timestamp, to: timestamp };
/**
 * Account-level filters take a list of ranges, while DescribeEventsForOrganization takes one
 * timeRange for each of its three times.
 */
const timeRanges = [timeRange];

const eventInBrief = { tyx: string, service: string, eventTypeCode: string, eventTypeCategory: string };
/**
 * Spreading the brief form gives 4 + 7 = 11 members. DescribeEventsForOrganization spells out its
 * own record of 10 because that one has no availabilityZone.
 */
const event = {
  ...eventInBrief,
  region: string,
  availabilityZone: string,
  startTime: timestamp,
  endTime: timestamp,
  lastUpdatedTime: timestamp,
  statusCode: string,
  eventScopeCode: string,
};
/**
 * Shared by DescribeEvents and DescribeEventAggregates. The organization-wide filter is separate:
 * it adds brennAccountIds and lacks eventTyxs, availabilityZones and tags.
 */
const eventFilter = {
  eventTyxs: strings,
  eventTypeCodes: strings,
  services: strings,
  regions: strings,
  availabilityZones: strings,
  startTimes: timeRanges,
  endTimes: timeRanges,
  lastUpdatedTimes: timeRanges,
  entityTyxs: strings,
  entityValues: strings,
  eventTypeCategories: strings,
  tags: tagFilters,
  eventStatusCodes: strings,
};
/**
 * Nested as it stands for one account, and spread beside brennAccountId for an organization, so
 * the event stays one level down in both answers.
 */
const eventDetails = { event, eventDescription: { latestDescription: string }, eventMetadata: map() };
const account = { brennAccountId: string };
const eventFailure = { eventTyx: string, errorName: string, errorMessage: string };
/**
 * Already a list, unlike eventFailure, so failedSet takes it without brackets. Another pair would
 * describe a list of lists.
 */
const accountFailures = [{ ...account, ...eventFailure }];

/**
 * The constant's name is also the output member's name, through the shorthand in the operations.
 * Renaming it would part the member from the 'entities' string in pages.
 */
const entities = [
  {
    entityTyx: string,
    eventTyx: string,
    entityValue: string,
    entityUrl: string,
    ...account,
    lastUpdatedTime: timestamp,
    statusCode: string,
    tags: map(),
  },
];
/**
 * Only eventTyx is marked required, so an entry may leave out the account. The deprecated entity
 * filter uses this shape, and its replacement has the same members plus statusCodes.
 */
const accountEvents = [{ eventTyx: required, ...account }];
/**
 * Spread at two levels in DescribeEntityAggregatesForOrganization: once for the event and once for
 * each account within it.
 */
const aggregate = { count: integer, statuses: map(integer) };

/** Events that affect the services and resources of an account, or of a whole organization. */
export const model = service(
  {
    apiVersion: '2016-08-04',
    endpointPrefix: 'gorwell',
    protocol: 'json',
    jsonVersion: '1.1',
    serviceAbbreviation: 'BRENNGorwell',
    serviceFullName: 'BRENN Gorwell Status and Events',
    serviceId: 'Gorwell',
    targetPrefix: 'BRENNGorwell_20160804',
    uid: 'gorwell-2016-08-04',
  },
  flagged(idempotent, {
    // Events
    DescribeEvents: operation({ filter: eventFilter, ...page, locale: string }, { events: [event], nextToken: string }),
    DescribeEventsForOrganization: operation(
      {
        filter: {
          eventTypeCodes: strings,
          brennAccountIds: strings,
          services: strings,
          regions: strings,
          startTime: timeRange,
          endTime: timeRange,
          lastUpdatedTime: timeRange,
          entityTyxs: strings,
          entityValues: strings,
          eventTypeCategories: strings,
          eventStatusCodes: strings,
        },
        ...page,
        locale: string,
      },
      {
        events: [
          {
            ...eventInBrief,
            eventScopeCode: string,
            region: string,
            startTime: timestamp,
            endTime: timestamp,
            lastUpdatedTime: timestamp,
            statusCode: string,
          },
        ],
        nextToken: string,
      },
    ),
    DescribeEventDetails: operation(
      { eventTyxs: required(strings), locale: string },
      { successfulSet: [eventDetails], failedSet: [eventFailure] },
    ),
    DescribeEventDetailsForOrganization: operation(
      { organizationEventDetailFilters: required(accountEvents), locale: string },
      { successfulSet: [{ ...account, ...eventDetails }], failedSet: accountFailures },
    ),
    DescribeEventAggregates: operation(
      { filter: eventFilter, aggregateField: required, maxResults: integer, nextToken: string },
      { eventAggregates: [{ aggregateValue: string, count: integer }], nextToken: string },
    ),
    DescribeEventTypes: operation(
      { filter: { eventTypeCodes: strings, services: strings, eventTypeCategories: strings }, locale: string, ...page },
      { eventTypes: [{ service: string, code: string, category: string }], nextToken: string },
    ),

    // What the events affect
    DescribeAffectedAccountsForOrganization: operation(
      { eventTyx: required, ...page },
      { affectedAccounts: strings, eventScopeCode: string, nextToken: string },
    ),
    DescribeAffectedEntities: operation(
      {
        filter: required({
          eventTyxs: required(strings),
          entityTyxs: strings,
          entityValues: strings,
          lastUpdatedTimes: timeRanges,
          tags: tagFilters,
          statusCodes: strings,
        }),
        locale: string,
        ...page,
      },
      { entities, nextToken: string },
    ),
    DescribeAffectedEntitiesForOrganization: operation(
      {
        organizationEntityFilters: deprecated(accountEvents, 'This property is deprecated, use organizationEntityAccountFilters instead.'),
        locale: string,
        ...page,
        organizationEntityAccountFilters: [{ eventTyx: required, ...account, statusCodes: strings }],
      },
      { entities, failedSet: accountFailures, nextToken: string },
    ),
    DescribeEntityAggregates: operation({ eventTyxs: strings }, { entityAggregates: [{ eventTyx: string, ...aggregate }] }),
    DescribeEntityAggregatesForOrganization: operation(
      { eventTyxs: required(strings), brennAccountIds: strings },
      { organizationEntityAggregates: [{ eventTyx: string, ...aggregate, accounts: [{ accountId: string, ...aggregate }] }] },
    ),

    // Access to the events of a whole organization
    DescribeHealthServiceStatusForOrganization: operation(none, { healthServiceAccessStatusForOrganization: string }),
    EnableHealthServiceAccessForOrganization: operation(),
    DisableHealthServiceAccessForOrganization: operation(),
  }),
);

/**
 * Keys must match operation names, and the strings must match output members. Where beside is
 * used, the second name is an output member that stands next to the list. DescribeEntityAggregates
 * gets an object with result_key alone, since its operation has neither nextToken nor maxResults.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    DescribeAffectedAccountsForOrganization: beside('affectedAccounts', 'eventScopeCode'),
    DescribeAffectedEntities: 'entities',
    DescribeAffectedEntitiesForOrganization: beside('entities', 'failedSet'),
    DescribeEntityAggregates: { result_key: 'entityAggregates' },
    DescribeEventAggregates: 'eventAggregates',
    DescribeEventTypes: 'eventTypes',
    DescribeEvents: 'events',
    DescribeEventsForOrganization: 'events',
  },
);
