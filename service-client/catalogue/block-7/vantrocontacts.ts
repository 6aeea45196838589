/*
 * Describes a JSON-protocol service for contacts, on-call rotations, engagements and pages, as
 * data without verbs or paths. Shapes are built from the bottom up: a time of day goes into a
 * recurrence, and the recurrence goes into the operations that create or preview a rotation.
 * Outputs share shapes in the same way, so real and previewed shifts look alike, as do pages
 * listed by contact and by engagement. `pages` comes last and names, for each paged operation, the
 * output list that holds its results.
 */
import { integer, map, operation, paging, required, service, string, timestamp, token } from '../../definition/notation.ts';

/**
 * ListPageResolutions does not spread this: it takes a NextToken but no MaxResults, which is why
 * it has a longer entry in `pages`.
 */
const page = { NextToken: string, MaxResults: integer };
/**
 * Tags are a list of pairs here, not a map, as in [{ Key: 'team', Value: 'db' }]. UntagResource
 * needs only the keys and takes a list of strings instead.
 */
const tags = [{ Key: string, Value: string }];

/**
 * Left optional. ListPagesByContact combines it with the paging fields, while
 * ListPagesByEngagement declares no id.
 */
const contact = { ContactId: string };
const channel = { ContactChannelId: string };
/**
 * Says nothing about being required; each use decides that. It is required for the members of a
 * rotation and for OverriddenContactIds, but optional for the ContactIds of a shift and the
 * NewMembers of an override.
 */
const contactIds = [string];

/**
 * A time of day without date or zone: half past eight is { HourOfDay: 8, MinuteOfHour: 30 }. The
 * zone comes from the required TimeZoneId that stands beside the recurrence in both operations
 * that take one.
 */
const handOffTime = { HourOfDay: required(integer), MinuteOfHour: required(integer) };
/**
 * CreateRotation and ListPreviewRotationShifts share this, so a recurrence can be previewed and
 * then used unchanged. Monthly and weekly entries pair a day with a hand-off time, while a daily
 * entry is the time itself: [{ HourOfDay: 9, MinuteOfHour: 0 }]. The three settings lists are all
 * optional, and the shape does not say that one of them must be there. NumberOfOnCalls and
 * RecurrenceMultiplier are required in any case.
 */
const recurrence = {
  MonthlySettings: [{ DayOfMonth: required(integer), HandOffTime: required(handOffTime) }],
  WeeklySettings: [{ DayOfWeek: required, HandOffTime: required(handOffTime) }],
  DailySettings: [handOffTime],
  NumberOfOnCalls: required(integer),
  ShiftCoverages: map([{ Start: handOffTime, End: handOffTime }]),
  RecurrenceMultiplier: required(integer),
};
/**
 * Answers both ListRotationShifts and ListPreviewRotationShifts. A shift must have a start and an
 * end, but ContactIds may be absent. ShiftDetails may be absent too; when present, it must list
 * the overridden contacts.
 */
const rotationShifts = [
  {
    ContactIds: contactIds,
    StartTime: required(timestamp),
    EndTime: required(timestamp),
    Type: string,
    ShiftDetails: { OverriddenContactIds: required(contactIds) },
  },
];

/**
 * None of the three is required, so a page can have a SentTime and still lack a ReadTime.
 */
const pageTimes = { SentTime: timestamp, DeliveryTime: timestamp, ReadTime: timestamp };
/**
 * Used by the two operations that list pages, where four fields are required. DescribePage names
 * the same fields but as plain strings, so it spreads only `pageTimes` and not this shape.
 */
const sentPages = [
  { PageTyx: required, EngagementTyx: required, ContactTyx: required, Sender: required, IncidentId: string, ...pageTimes },
];

/** Whom to call in an incident: contacts, how they are reached and when they are on call. */
export const model = service(
  {
    apiVersion: '2021-05-03',
    endpointPrefix: 'vantro-contacts',
    signingName: 'vantro-contacts',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'VANTROContacts',
    serviceId: 'VANTRO Contacts',
    serviceFullName: 'BRENN Vantro Incident Contacts',
    serviceAbbreviation: 'VANTRO Contacts',
    uid: 'vantro-contacts-2021-05-03',
    inPart: true,
  },
  {
    // Contacts
    CreateContact: operation({ IdempotencyToken: token }, { ContactTyx: string }),
    GetContact: operation({ ...contact }, { ContactTyx: string }),
    ListContacts: operation({ ...page }, { Contacts: [{ ContactTyx: string }], NextToken: string }),
    UpdateContact: operation({ ...contact }, {}),
    DeleteContact: operation({ ...contact }, {}),
    PutContactPolicy: operation({}, {}),
    GetContactPolicy: operation({}, {}),

    // Contact channels
    CreateContactChannel: operation({ IdempotencyToken: token }, {}),
    GetContactChannel: operation({ ...channel }, {}),
    ListContactChannels: operation({ ...page }, { ContactChannels: [{}], NextToken: string }),
    UpdateContactChannel: operation({ ...channel }, {}),
    DeleteContactChannel: operation({ ...channel }, {}),
    SendActivationCode: operation({ ...channel }, {}),
    ActivateContactChannel: operation({ ...channel, ActivationCode: required }, {}),
    DeactivateContactChannel: operation({ ...channel }, {}),

    // Rotations: who is on call when
    CreateRotation: operation(
      {
        Name: required,
        ContactIds: required(contactIds),
        StartTime: timestamp,
        TimeZoneId: required,
        Recurrence: required(recurrence),
        Tags: tags,
        IdempotencyToken: string,
      },
      { RotationTyx: required },
    ),
    GetRotation: operation({}, { RotationTyx: string }),
    ListRotations: operation({ ...page }, { Rotations: [{ RotationTyx: string }], NextToken: string }),
    UpdateRotation: operation({}, {}),
    DeleteRotation: operation({}, {}),
    ListRotationShifts: operation({ ...page }, { RotationShifts: rotationShifts, NextToken: string }),
    ListPreviewRotationShifts: operation(
      {
        RotationStartTime: timestamp,
        StartTime: timestamp,
        EndTime: required(timestamp),
        Members: required(contactIds),
        TimeZoneId: required,
        Recurrence: required(recurrence),
        Overrides: [{ NewMembers: contactIds, StartTime: timestamp, EndTime: timestamp }],
        ...page,
      },
      { RotationShifts: rotationShifts, NextToken: string },
    ),

    // Exceptions to a rotation
    CreateRotationOverride: operation({ IdempotencyToken: string }, {}),
    GetRotationOverride: operation({}, {}),
    ListRotationOverrides: operation({ ...page }, { RotationOverrides: [{}], NextToken: string }),
    DeleteRotationOverride: operation({}, {}),

    // Engagements: calls for help to contacts
    StartEngagement: operation({ IdempotencyToken: token }, { EngagementTyx: string }),
    DescribeEngagement: operation({}, { EngagementTyx: string }),
    ListEngagements: operation({ ...page }, { Engagements: [{ EngagementTyx: string }], NextToken: string }),
    StopEngagement: operation({}, {}),

    // Pages: the messages of an engagement
    DescribePage: operation(
      {},
      { PageTyx: string, EngagementTyx: string, ContactTyx: string, Sender: string, IncidentId: string, ...pageTimes },
    ),
    AcceptPage: operation({ AcceptCode: required }, {}),
    ListPagesByContact: operation({ ...contact, ...page }, { Pages: sentPages, NextToken: string }),
    ListPagesByEngagement: operation({ ...page }, { Pages: sentPages, NextToken: string }),
    ListPageReceipts: operation({ ...page }, { Receipts: [{}], NextToken: string }),
    ListPageResolutions: operation({ NextToken: string }, { PageResolutions: [{}], NextToken: string }),

    // Tags
    TagResource: operation({ ResourceTYX: string, Tags: tags }, {}),
    UntagResource: operation({ ResourceTYX: string, TagKeys: [string] }, {}),
    ListTagsForResource: operation({ ResourceTYX: string }, { Tags: tags }),
  },
);

/**
 * A string names the result list and leaves token and limit to the shared first argument.
 * ListPageResolutions spells out its entry because its input has no MaxResults; the short form
 * would claim a limit that the operation does not declare.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListContactChannels: 'ContactChannels',
    ListContacts: 'Contacts',
    ListEngagements: 'Engagements',
    ListPageReceipts: 'Receipts',
    ListPageResolutions: { input_token: 'NextToken', output_token: 'NextToken', result_key: 'PageResolutions' },
    ListPagesByContact: 'Pages',
    ListPagesByEngagement: 'Pages',
    ListPreviewRotationShifts: 'RotationShifts',
    ListRotationOverrides: 'RotationOverrides',
    ListRotationShifts: 'RotationShifts',
    ListRotations: 'Rotations',
  },
);
