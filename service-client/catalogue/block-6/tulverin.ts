/*
 * Declares the operations of an attack-protection service as plain data: for each operation, the
 * members of its request and then those of its response. The constants at the top are shapes that
 * several operations share, so an edit to one of them changes requests and responses in more than
 * one place. The model is built from these shapes, and the paging table then refers to its list
 * operations and their response members by name. Nothing here sends a request.
 */
import { double, integer, long, operation, paging, required, service, string, tagging, timestamp } from '../../definition/notation.ts';

/**
 * Request half of paging, spread into the four list operations that the paging table names.
 * Responses write NextToken out themselves, because spreading this there would add MaxResults to
 * them as well.
 */
const page = { NextToken: string, MaxResults: integer };
/**
 * Used by both create operations and handed to the tagging helper, so the tag shape stays the same
 * whether tags come with a new resource or are set later.
 */
const tags = [{ Key: string, Value: string }];
const resourceTypes = [string];

/**
 * Two choices without settings of their own: the presence of a member carries the choice, as in {
 * Block: {} }. Enabling and updating the automatic response both require this shape, while
 * disabling takes just the resource.
 */
const action = { Block: {}, Count: {} };
/**
 * One entry of the ListProtections result and also the whole result of DescribeProtection. The
 * automatic response configuration may be absent, but when it is there both Status and Action must
 * be too.
 */
const protection = {
  Id: string,
  Name: string,
  ResourceTyx: string,
  HealthCheckIds: [string],
  ProtectionTyx: string,
  ApplicationLayerAutomaticResponseConfiguration: { Status: required, Action: required(action) },
};

/**
 * Kept apart from the group shapes because it is optional in one and required in the other.
 */
const members = [string];
/**
 * Input of both creating and updating a group; creating adds Tags. An update therefore has to send
 * Aggregation and Pattern again, even when just the member list changes.
 */
const groupSettings = { ProtectionGroupId: required, Aggregation: required, Pattern: required, ResourceType: string, Members: members };
/**
 * The order matters: the later Members replaces the optional one that the spread brings in. With
 * the spread last, the optional version would win and responses would no longer promise a member
 * list.
 */
const protectionGroup = { ...groupSettings, Members: required(members), ProtectionGroupTyx: string };

/**
 * A half-open range: from 10:00 to 11:00 takes in 10:00 but not 11:00, so adjoining ranges don't
 * overlap. In the ListAttacks request StartTime and EndTime are each such a range, whereas in its
 * response the same names are single timestamps.
 */
const timeRange = { FromInclusive: timestamp, ToExclusive: timestamp };
/**
 * DescribeAttack uses this list at three levels: for the attack as a whole, for a subresource, and
 * for one attack vector within a subresource.
 */
const counters = [{ Name: string, Max: double, Average: double, Sum: double, N: integer, Unit: string }];
/**
 * Each of the three volumes in DescribeAttackStatistics may be missing, but one that is present
 * has its Max. AttackCount beside them is required in every data item.
 */
const volume = { Max: required(double) };

/**
 * Appears twice in the DescribeSubscription response: as the optional Limits, and as the required
 * ProtectedResourceTypeLimits deep inside SubscriptionLimits.
 */
const limits = [{ Type: string, Max: long }];
/**
 * An entry needs an email address; phone number and notes may be left out. The list itself is
 * required when proactive engagement details are associated, but optional when the contact
 * settings are updated.
 */
const emergencyContactList = [{ EmailAddress: required, PhoneNumber: string, ContactNotes: string }];

/** Protects resources against network attacks, and tells what attacks there were. */
export const model = service(
  {
    apiVersion: '2016-06-02',
    endpointPrefix: 'tulverin',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    // The date is not that of the API version.
    targetPrefix: 'BRENNTulverin_20160616',
    serviceId: 'Tulverin',
    serviceFullName: 'BRENN Tulverin',
    serviceAbbreviation: 'BRENN Tulverin',
    uid: 'tulverin-2016-06-02',
  },
  {
    // Protections
    CreateProtection: operation({ Name: required, ResourceTyx: required, Tags: tags }, { ProtectionId: string }),
    DescribeProtection: operation({ ProtectionId: string, ResourceTyx: string }, { Protection: protection }),
    ListProtections: operation(
      { ...page, InclusionFilters: { ResourceTyxs: [string], ProtectionNames: [string], ResourceTypes: resourceTypes } },
      { Protections: [protection], NextToken: string },
    ),
    DeleteProtection: operation({ ProtectionId: required }, {}),
    AssociateHealthCheck: operation({ ProtectionId: required, HealthCheckTyx: required }, {}),
    DisassociateHealthCheck: operation({ ProtectionId: required, HealthCheckTyx: required }, {}),

    // Application-layer automatic response
    EnableApplicationLayerAutomaticResponse: operation({ ResourceTyx: required, Action: required(action) }, {}),
    UpdateApplicationLayerAutomaticResponse: operation({ ResourceTyx: required, Action: required(action) }, {}),
    DisableApplicationLayerAutomaticResponse: operation({ ResourceTyx: required }, {}),

    // Protection groups
    CreateProtectionGroup: operation({ ...groupSettings, Tags: tags }, {}),
    DescribeProtectionGroup: operation({ ProtectionGroupId: required }, { ProtectionGroup: required(protectionGroup) }),
    ListProtectionGroups: operation(
      {
        ...page,
        InclusionFilters: { ProtectionGroupIds: [string], Patterns: [string], ResourceTypes: resourceTypes, Aggregations: [string] },
      },
      { ProtectionGroups: required([protectionGroup]), NextToken: string },
    ),
    UpdateProtectionGroup: operation({ ...groupSettings }, {}),
    DeleteProtectionGroup: operation({ ProtectionGroupId: required }, {}),
    ListResourcesInProtectionGroup: operation(
      { ProtectionGroupId: required, ...page },
      { ResourceTyxs: required([string]), NextToken: string },
    ),

    // Attacks
    DescribeAttack: operation(
      { AttackId: required },
      {
        Attack: {
          AttackId: string,
          ResourceTyx: string,
          SubResources: [
            { Type: string, Id: string, AttackVectors: [{ VectorType: required, VectorCounters: counters }], Counters: counters },
          ],
          StartTime: timestamp,
          EndTime: timestamp,
          AttackCounters: counters,
          AttackProperties: [
            {
              AttackLayer: string,
              AttackPropertyIdentifier: string,
              TopContributors: [{ Name: string, Value: long }],
              Unit: string,
              Total: long,
            },
          ],
          Mitigations: [{ MitigationName: string }],
        },
      },
    ),
    DescribeAttackStatistics: operation(
      {},
      {
        TimeRange: required(timeRange),
        DataItems: required([
          { AttackVolume: { BitsPerSecond: volume, PacketsPerSecond: volume, RequestsPerSecond: volume }, AttackCount: required(long) },
        ]),
      },
    ),
    ListAttacks: operation(
      { ResourceTyxs: [string], StartTime: timeRange, EndTime: timeRange, ...page },
      {
        AttackSummaries: [
          { AttackId: string, ResourceTyx: string, StartTime: timestamp, EndTime: timestamp, AttackVectors: [{ VectorType: required }] },
        ],
        NextToken: string,
      },
    ),

    // Subscription
    CreateSubscription: operation({}, {}),
    DescribeSubscription: operation(
      {},
      {
        Subscription: {
          StartTime: timestamp,
          EndTime: timestamp,
          TimeCommitmentInSeconds: long,
          AutoRenew: string,
          Limits: limits,
          ProactiveEngagementStatus: string,
          SubscriptionLimits: required({
            ProtectionLimits: required({ ProtectedResourceTypeLimits: required(limits) }),
            ProtectionGroupLimits: required({
              MaxProtectionGroups: required(long),
              PatternTypeLimits: required({ ArbitraryPatternLimits: required({ MaxMembers: required(long) }) }),
            }),
          }),
          SubscriptionTyx: string,
        },
      },
    ),
    GetSubscriptionState: operation({}, { SubscriptionState: required }),
    UpdateSubscription: operation({ AutoRenew: string }, {}),
    DeleteSubscription: operation({}, {}, { deprecated: true }),

    // Access for the DRT: a role, and buckets with logs
    AssociateDRTRole: operation({ RoleTyx: required }, {}),
    DisassociateDRTRole: operation({}, {}),
    AssociateDRTLogBucket: operation({ LogBucket: required }, {}),
    DisassociateDRTLogBucket: operation({ LogBucket: required }, {}),
    DescribeDRTAccess: operation({}, { RoleTyx: string, LogBucketList: [string] }),

    // Emergency contacts and proactive engagement
    AssociateProactiveEngagementDetails: operation({ EmergencyContactList: required(emergencyContactList) }, {}),
    DescribeEmergencyContactSettings: operation({}, { EmergencyContactList: emergencyContactList }),
    UpdateEmergencyContactSettings: operation({ EmergencyContactList: emergencyContactList }, {}),
    EnableProactiveEngagement: operation({}, {}),
    DisableProactiveEngagement: operation({}, {}),

    // Tags
    ...tagging('ResourceTYX', tags),
  },
);

/**
 * The token and limit names must match those in the shared page shape. 'AttackSummaries' and
 * 'Protections' are the response members that hold the items, so renaming either one in the model
 * means changing it here too. The two protection group operations have null and name no such
 * member.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListAttacks: 'AttackSummaries', ListProtectionGroups: null, ListProtections: 'Protections', ListResourcesInProtectionGroup: null },
);
