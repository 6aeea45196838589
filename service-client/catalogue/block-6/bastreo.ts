/*
 * Describes a relational database service in five dated API versions, all built by one function
 * from shared shapes. The function adds members and whole operations according to the version's
 * date, so a single text yields both the current model and the older ones. Beside the models stand
 * a paging table and waiters, written for the current version. Older versions take the paging
 * entries whose operations they have, and one of them brings waiters of its own. The shapes at the
 * top must be initialised before the function is first called, and the paging table and waiters
 * before the older versions are built.
 */
import {
  as,
  boolean,
  double,
  failure,
  integer,
  long,
  type Members,
  operation,
  paging,
  partly,
  required,
  service,
  string,
  success,
  timestamp,
  waiter,
  without,
  wrapper,
} from '../../definition/notation.ts';
import { documentDomain } from '../../models/domains.ts';

/**
 * Used directly by the operations that tag an existing resource, which therefore have it in each
 * version. Inputs that tag while creating go through the dated tags in modelOf instead.
 */
const tagList = [as('Tag', { Key: string, Value: string })];

/**
 * Security groups as a request names them, by name alone. Replies use the membership lists below,
 * which add a status. ModifyOptionGroup sends this list under DBSecurityGroupMemberships, the same
 * member name under which an option group's reply holds the fuller form.
 */
const securityGroupNames = [as('DBSecurityGroupName')];
/**
 * The counterpart for VPC groups, which are given by id and not by name.
 */
const vpcSecurityGroupIds = [as('VpcSecurityGroupId')];
const securityGroupMemberships = [as('DBSecurityGroup', { DBSecurityGroupName: string, Status: string })];
const vpcSecurityGroupMemberships = [as('VpcSecurityGroupMembership', { VpcSecurityGroupId: string, Status: string })];
/**
 * Holds two kinds of grant, security groups and IP ranges, and each entry has a status of its own.
 * Authorizing and revoking both answer with the whole group, so a caller can read the state of a
 * grant from the reply.
 */
const securityGroup = wrapper({
  OwnerId: string,
  DBSecurityGroupName: string,
  DBSecurityGroupDescription: string,
  VpcId: string,
  RUXELSecurityGroups: [
    as('RUXELSecurityGroup', {
      Status: string,
      RUXELSecurityGroupName: string,
      RUXELSecurityGroupId: string,
      RUXELSecurityGroupOwnerId: string,
    }),
  ],
  IPRanges: [as('IPRange', { Status: string, CIDRIP: string })],
});
/**
 * Shared by authorizing and revoking, so that a grant is withdrawn with the same members that made
 * it. Only the group's name is marked as required: the source may be a range or another group, and
 * the shape does not say that one of them has to be there.
 */
const ingress = {
  DBSecurityGroupName: required,
  CIDRIP: string,
  RUXELSecurityGroupName: string,
  RUXELSecurityGroupId: string,
  RUXELSecurityGroupOwnerId: string,
};

/**
 * Required when a subnet group is created and also when it is modified, although the description
 * becomes optional in the second case. Replies list the subnets with zone and status instead of
 * bare ids.
 */
const subnetIds = [as('SubnetIdentifier')];

const parameterGroup = wrapper({ DBParameterGroupName: string, DBParameterGroupFamily: string, Description: string });
/**
 * Modifying and resetting answer with the group's name only. A caller who wants the new values has
 * to ask DescribeDBParameters.
 */
const changedParameterGroup = { DBParameterGroupName: string };
/**
 * Travels in both directions: as input it is required for modifying and optional for resetting,
 * and the describing operations return it. No member is required, so a request may send just the
 * few it needs. A member added here appears in requests and replies alike.
 */
const parameters = [
  as('Parameter', {
    ParameterName: string,
    ParameterValue: string,
    Description: string,
    Source: string,
    ApplyType: string,
    DataType: string,
    AllowedValues: string,
    IsModifiable: boolean,
    MinimumEngineVersion: string,
    ApplyMethod: string,
  }),
];

/**
 * One setting, not a list; the places that use it wrap it as OptionSetting, both in an option
 * group's reply and in the input of ModifyOptionGroup. The settings that
 * DescribeOptionGroupOptions returns have other member names and are written out there.
 */
const optionSetting = {
  Name: string,
  Value: string,
  DefaultValue: string,
  Description: string,
  ApplyType: string,
  DataType: string,
  AllowedValues: string,
  IsModifiable: boolean,
  IsCollection: boolean,
};

/**
 * Given as a list only when a subscription is created. Later changes go one source at a time
 * through the add and remove operations, as ModifyEventSubscription has no such member.
 */
const sourceIds = [as('SourceId')];
const eventCategories = [as('EventCategory')];
/**
 * The reply calls its lists SourceIdsList and EventCategoriesList where the requests say SourceIds
 * and EventCategories, so this shape can't be spread into an input. The creation time is a plain
 * string here, unlike the timestamps of instances and snapshots.
 */
const eventSubscription = wrapper({
  Id: string,
  CustomerBrennId: string,
  CustSubscriptionId: string,
  HintrelTopicTyx: string,
  Status: string,
  SubscriptionCreationTime: string,
  SourceType: string,
  SourceIdsList: sourceIds,
  EventCategoriesList: eventCategories,
  Enabled: boolean,
});

/**
 * Serves both as the single default of an engine version and as the entry of its list of supported
 * sets.
 */
const characterSet = { CharacterSetName: string, CharacterSetDescription: string };

/**
 * Left unwrapped so that the two shapes below can be derived from its plain members, each wrapped
 * on its own.
 */
const reservation = {
  ReservedDBInstanceId: string,
  ReservedDBInstancesOfferingId: string,
  DBInstanceClass: string,
  StartTime: timestamp,
  Duration: integer,
  FixedPrice: double,
  UsagePrice: double,
  CurrencyCode: string,
  DBInstanceCount: integer,
  ProductDescription: string,
  OfferingType: string,
  MultiAZ: boolean,
  State: string,
  RecurringCharges: [as('RecurringCharge', wrapper({ RecurringChargeAmount: double, RecurringChargeFrequency: string }))],
};
const reservedInstance = wrapper(reservation);
/**
 * An offering is a reservation that nobody has bought yet, so the id, start, count and state of a
 * purchase are dropped: of the 14 members 10 remain. A new member of reservation also lands here
 * unless it is named in this call.
 */
const offering = wrapper(without(reservation, 'ReservedDBInstanceId', 'StartTime', 'DBInstanceCount', 'State'));
/**
 * Search terms shared by the two describing operations. Duration is a string here but an integer
 * in reservation, so the one can't stand in for the other. Buying does not use these terms: it
 * requires the id of an offering.
 */
const wantedReservation = {
  ReservedDBInstancesOfferingId: string,
  DBInstanceClass: string,
  Duration: string,
  ProductDescription: string,
  OfferingType: string,
  MultiAZ: boolean,
};

/**
 * The service as one of its API versions has it: what came after the first stands under the version that brought it. The types
 * are those of the newest.
 */
function modelOf(apiVersion: string) {
  // Dates in year-month-day form with leading zeros sort as text in the order of time, so a plain
  // string comparison is enough, and the named date itself counts. For '2013-02-12',
  // since('2013-09-09', more) gives an empty object, and spreading that adds nothing. The cast
  // keeps the full type even then, so the compiler won't warn about a member that an older version
  // lacks. The argument is built before the test, whatever its outcome.
  const since = <More extends object>(date: string, more: More) => (apiVersion >= date ? more : {}) as More;

  // Kept apart from page because some operations filter without paging, such as
  // ListTagsForResource and DescribeEventCategories. Before 2013-09-09 this is empty and the
  // Filters member does not exist; where it does, each filter needs a name and values.
  const filters = since('2013-09-09', { Filters: [as('Filter', { Name: required, Values: required([as('Value')]) })] });
  // Marker and MaxRecords are there in each version, and the paging table names them as its
  // defaults. Renaming one here would break the link to that table.
  const page = { ...filters, MaxRecords: integer, Marker: string };
  // Spread into the inputs that create, copy, restore or purchase something. From 2013-09-09 on it
  // adds one optional member, before that none.
  const tags = since('2013-09-09', { Tags: tagList });
  // For creating, modifying and restoring instances. A read replica doesn't spread it: that input
  // takes only StorageType from here, together with a subnet group name, from the same date.
  const storage = since('2014-09-01', { StorageType: string, TdeCredentialTyx: string, TdeCredentialPassword: string });
  // The two flags came at different dates, hence two calls: 2013-01-10 has neither, 2013-02-12 has
  // Persistent only, and from 2013-09-09 on both are present. Option groups and the options on
  // offer share the result.
  const permanence = { ...since('2013-02-12', { Persistent: boolean }), ...since('2013-09-09', { Permanent: boolean }) };

  // Tests for equality and does not use since, because this member belongs to the first version
  // alone and is gone from the next one on. The zone is part of subnet groups and of the orderable
  // options, so both change with it.
  const availabilityZone = wrapper({ Name: string, ...(apiVersion === '2013-01-10' ? { ProvisionedIopsCapable: boolean } : {}) });
  // Besides its own operations, each instance has one of these nested in it, so it has to be
  // defined before instance.
  const subnetGroup = wrapper({
    DBSubnetGroupName: string,
    DBSubnetGroupDescription: string,
    VpcId: string,
    SubnetGroupStatus: string,
    Subnets: [as('Subnet', { SubnetIdentifier: string, SubnetAvailabilityZone: availabilityZone, SubnetStatus: string })],
  });
  // The reply of each operation that creates, changes, restores or deletes an instance, and the
  // entry of the list. Its status is called DBInstanceStatus, not Status, which is why the
  // instance waiters need a path of their own. PendingModifiedValues repeats several member names
  // from the level above, so a reader must mind which of the two levels a path means.
  const instance = wrapper({
    DBInstanceIdentifier: string,
    DBInstanceClass: string,
    Engine: string,
    DBInstanceStatus: string,
    MasterUsername: string,
    DBName: string,
    Endpoint: { Address: string, Port: integer },
    AllocatedStorage: integer,
    InstanceCreateTime: timestamp,
    PreferredBackupWindow: string,
    BackupRetentionPeriod: integer,
    DBSecurityGroups: securityGroupMemberships,
    VpcSecurityGroups: vpcSecurityGroupMemberships,
    DBParameterGroups: [as('DBParameterGroup', { DBParameterGroupName: string, ParameterApplyStatus: string })],
    AvailabilityZone: string,
    DBSubnetGroup: subnetGroup,
    PreferredMaintenanceWindow: string,
    PendingModifiedValues: {
      DBInstanceClass: string,
      AllocatedStorage: integer,
      MasterUserPassword: string,
      Port: integer,
      BackupRetentionPeriod: integer,
      MultiAZ: boolean,
      EngineVersion: string,
      Iops: integer,
      DBInstanceIdentifier: string,
    },
    LatestRestorableTime: timestamp,
    MultiAZ: boolean,
    EngineVersion: string,
    AutoMinorVersionUpgrade: boolean,
    ReadReplicaSourceDBInstanceIdentifier: string,
    ReadReplicaDBInstanceIdentifiers: [as('ReadReplicaDBInstanceIdentifier')],
    LicenseModel: string,
    Iops: integer,
    OptionGroupMembership: { OptionGroupName: string, Status: string },
    CharacterSetName: string,
    SecondaryAvailabilityZone: string,
    PubliclyAccessible: boolean,
  });
  // Its Status member is the one that the snapshot waiters read by their default path. The last
  // five members are missing in 2013-01-10 only, since the version after it already passes the
  // date test.
  const snapshot = wrapper({
    DBSnapshotIdentifier: string,
    DBInstanceIdentifier: string,
    SnapshotCreateTime: timestamp,
    Engine: string,
    AllocatedStorage: integer,
    Status: string,
    Port: integer,
    AvailabilityZone: string,
    VpcId: string,
    InstanceCreateTime: timestamp,
    MasterUsername: string,
    EngineVersion: string,
    LicenseModel: string,
    SnapshotType: string,
    Iops: integer,
    ...since('2013-02-12', {
      OptionGroupName: string,
      PercentProgress: integer,
      SourceRegion: string,
      StorageType: string,
      TdeCredentialTyx: string,
    }),
  });
  // An option varies with the version in two ways. In 2013-01-10 it has neither flags nor
  // settings; in 2013-02-12 it gains Persistent and OptionSettings; from 2013-09-09 on Permanent
  // joins them. The two membership lists carry a status, unlike those that ModifyOptionGroup
  // accepts.
  const optionGroup = wrapper({
    OptionGroupName: string,
    OptionGroupDescription: string,
    EngineName: string,
    MajorEngineVersion: string,
    Options: [
      as('Option', {
        OptionName: string,
        OptionDescription: string,
        ...permanence,
        Port: integer,
        ...since('2013-02-12', { OptionSettings: [as('OptionSetting', optionSetting)] }),
        DBSecurityGroupMemberships: securityGroupMemberships,
        VpcSecurityGroupMemberships: vpcSecurityGroupMemberships,
      }),
    ],
    AllowsVpcAndNonVpcInstanceMemberships: boolean,
    VpcId: string,
  });

  // What both ways of restoring let a caller set on the new instance; each operation adds its own
  // identifiers for source and target. The size grows with the version: 12 members at first, 13
  // with Tags from 2013-09-09, and 16 from 2014-09-01, when storage adds three.
  const restored = {
    DBInstanceClass: string,
    Port: integer,
    AvailabilityZone: string,
    DBSubnetGroupName: string,
    MultiAZ: boolean,
    PubliclyAccessible: boolean,
    AutoMinorVersionUpgrade: boolean,
    LicenseModel: string,
    DBName: string,
    Engine: string,
    Iops: integer,
    OptionGroupName: string,
    ...tags,
    ...storage,
  };

  /** What came last is known by its lists only. Their entries are named in the singular, like those of the older lists. */
  const list = <const Results extends Members>(results: Results) => operation(page, { Marker: string, ...results });

  // The version goes into the uid and the XML namespace as well, so '2013-01-10' gives the uid
  // 'bastreo-2013-01-10'. Operations that came later are spread in through since, which means that
  // an older version does not have their names at all. The filter in olderVersion depends on that
  // absence.
  return service(
    {
      apiVersion,
      endpointPrefix: 'bastreo',
      protocol: 'query',
      protocols: ['query'],
      serviceId: 'BASTREO',
      serviceFullName: 'Quellon Bastreo Relational Databases',
      serviceAbbreviation: 'Quellon BASTREO',
      uid: `bastreo-${apiVersion}`,
      xmlNamespace: `http://bastreo.${documentDomain}/doc/${apiVersion}/`,
      auth: ['brenn.auth#sigv4'],
    },
    {
      // Instances
      CreateDBInstance: operation(
        {
          DBName: string,
          DBInstanceIdentifier: required,
          AllocatedStorage: required(integer),
          DBInstanceClass: required,
          Engine: required,
          MasterUsername: required,
          MasterUserPassword: required,
          DBSecurityGroups: securityGroupNames,
          VpcSecurityGroupIds: vpcSecurityGroupIds,
          AvailabilityZone: string,
          DBSubnetGroupName: string,
          PreferredMaintenanceWindow: string,
          DBParameterGroupName: string,
          BackupRetentionPeriod: integer,
          PreferredBackupWindow: string,
          Port: integer,
          MultiAZ: boolean,
          EngineVersion: string,
          AutoMinorVersionUpgrade: boolean,
          LicenseModel: string,
          Iops: integer,
          OptionGroupName: string,
          CharacterSetName: string,
          PubliclyAccessible: boolean,
          ...tags,
          ...storage,
        },
        { DBInstance: instance },
      ),
      CreateDBInstanceReadReplica: operation(
        {
          DBInstanceIdentifier: required,
          SourceDBInstanceIdentifier: required,
          DBInstanceClass: string,
          AvailabilityZone: string,
          Port: integer,
          AutoMinorVersionUpgrade: boolean,
          Iops: integer,
          OptionGroupName: string,
          PubliclyAccessible: boolean,
          ...tags,
          ...since('2014-09-01', { DBSubnetGroupName: string, StorageType: string }),
        },
        { DBInstance: instance },
      ),
      ModifyDBInstance: operation(
        {
          DBInstanceIdentifier: required,
          AllocatedStorage: integer,
          DBInstanceClass: string,
          DBSecurityGroups: securityGroupNames,
          VpcSecurityGroupIds: vpcSecurityGroupIds,
          ApplyImmediately: boolean,
          MasterUserPassword: string,
          DBParameterGroupName: string,
          BackupRetentionPeriod: integer,
          PreferredBackupWindow: string,
          PreferredMaintenanceWindow: string,
          MultiAZ: boolean,
          EngineVersion: string,
          AllowMajorVersionUpgrade: boolean,
          AutoMinorVersionUpgrade: boolean,
          Iops: integer,
          OptionGroupName: string,
          NewDBInstanceIdentifier: string,
          ...storage,
        },
        { DBInstance: instance },
      ),
      RebootDBInstance: operation({ DBInstanceIdentifier: required, ForceFailover: boolean }, { DBInstance: instance }),
      PromoteReadReplica: operation(
        { DBInstanceIdentifier: required, BackupRetentionPeriod: integer, PreferredBackupWindow: string },
        { DBInstance: instance },
      ),
      DeleteDBInstance: operation(
        { DBInstanceIdentifier: required, SkipFinalSnapshot: boolean, FinalDBSnapshotIdentifier: string },
        { DBInstance: instance },
      ),
      DescribeDBInstances: operation(
        { DBInstanceIdentifier: string, ...page },
        { Marker: string, DBInstances: [as('DBInstance', instance)] },
      ),
      RestoreDBInstanceFromDBSnapshot: operation(
        { DBInstanceIdentifier: required, DBSnapshotIdentifier: required, ...restored },
        { DBInstance: instance },
      ),
      RestoreDBInstanceToPointInTime: operation(
        {
          SourceDBInstanceIdentifier: required,
          TargetDBInstanceIdentifier: required,
          RestoreTime: timestamp,
          UseLatestRestorableTime: boolean,
          ...restored,
        },
        { DBInstance: instance },
      ),

      // Snapshots
      CreateDBSnapshot: operation({ DBSnapshotIdentifier: required, DBInstanceIdentifier: required, ...tags }, { DBSnapshot: snapshot }),
      CopyDBSnapshot: operation(
        { SourceDBSnapshotIdentifier: required, TargetDBSnapshotIdentifier: required, ...tags },
        { DBSnapshot: snapshot },
      ),
      DeleteDBSnapshot: operation({ DBSnapshotIdentifier: required }, { DBSnapshot: snapshot }),
      DescribeDBSnapshots: operation(
        { DBInstanceIdentifier: string, DBSnapshotIdentifier: string, SnapshotType: string, ...page },
        { Marker: string, DBSnapshots: [as('DBSnapshot', snapshot)] },
      ),

      // Parameter groups
      CreateDBParameterGroup: operation(
        { DBParameterGroupName: required, DBParameterGroupFamily: required, Description: required, ...tags },
        { DBParameterGroup: parameterGroup },
      ),
      ...since('2014-09-01', { CopyDBParameterGroup: operation(partly({}), { DBParameterGroup: parameterGroup }) }),
      ModifyDBParameterGroup: operation({ DBParameterGroupName: required, Parameters: required(parameters) }, changedParameterGroup),
      ResetDBParameterGroup: operation(
        { DBParameterGroupName: required, ResetAllParameters: boolean, Parameters: parameters },
        changedParameterGroup,
      ),
      DeleteDBParameterGroup: operation({ DBParameterGroupName: required }),
      DescribeDBParameterGroups: operation(
        { DBParameterGroupName: string, ...page },
        { Marker: string, DBParameterGroups: [as('DBParameterGroup', parameterGroup)] },
      ),
      DescribeDBParameters: operation(
        { DBParameterGroupName: required, Source: string, ...page },
        { Parameters: parameters, Marker: string },
      ),
      DescribeEngineDefaultParameters: operation(
        { DBParameterGroupFamily: required, ...page },
        { EngineDefaults: wrapper({ DBParameterGroupFamily: string, Marker: string, Parameters: parameters }) },
      ),

      // Security groups
      CreateDBSecurityGroup: operation(
        { DBSecurityGroupName: required, DBSecurityGroupDescription: required, ...tags },
        { DBSecurityGroup: securityGroup },
      ),
      AuthorizeDBSecurityGroupIngress: operation({ ...ingress }, { DBSecurityGroup: securityGroup }),
      RevokeDBSecurityGroupIngress: operation({ ...ingress }, { DBSecurityGroup: securityGroup }),
      DeleteDBSecurityGroup: operation({ DBSecurityGroupName: required }),
      DescribeDBSecurityGroups: operation(
        { DBSecurityGroupName: string, ...page },
        { Marker: string, DBSecurityGroups: [as('DBSecurityGroup', securityGroup)] },
      ),

      // Subnet groups
      CreateDBSubnetGroup: operation(
        { DBSubnetGroupName: required, DBSubnetGroupDescription: required, SubnetIds: required(subnetIds), ...tags },
        { DBSubnetGroup: subnetGroup },
      ),
      ModifyDBSubnetGroup: operation(
        { DBSubnetGroupName: required, DBSubnetGroupDescription: string, SubnetIds: required(subnetIds) },
        { DBSubnetGroup: subnetGroup },
      ),
      DeleteDBSubnetGroup: operation({ DBSubnetGroupName: required }),
      DescribeDBSubnetGroups: operation(
        { DBSubnetGroupName: string, ...page },
        { Marker: string, DBSubnetGroups: [as('DBSubnetGroup', subnetGroup)] },
      ),

      // Option groups
      CreateOptionGroup: operation(
        { OptionGroupName: required, EngineName: required, MajorEngineVersion: required, OptionGroupDescription: required, ...tags },
        { OptionGroup: optionGroup },
      ),
      ...since('2014-09-01', {
        CopyOptionGroup: operation(
          { SourceOptionGroupIdentifier: required, TargetOptionGroupIdentifier: required, TargetOptionGroupDescription: required, ...tags },
          { OptionGroup: optionGroup },
        ),
      }),
      ModifyOptionGroup: operation(
        {
          OptionGroupName: required,
          OptionsToInclude: [
            as('OptionConfiguration', {
              OptionName: required,
              Port: integer,
              DBSecurityGroupMemberships: securityGroupNames,
              VpcSecurityGroupMemberships: vpcSecurityGroupIds,
              ...since('2013-02-12', { OptionSettings: [as('OptionSetting', optionSetting)] }),
            }),
          ],
          OptionsToRemove: [string],
          ApplyImmediately: boolean,
        },
        { OptionGroup: optionGroup },
      ),
      DeleteOptionGroup: operation({ OptionGroupName: required }),
      DescribeOptionGroups: operation(
        { OptionGroupName: string, ...filters, Marker: string, MaxRecords: integer, EngineName: string, MajorEngineVersion: string },
        { OptionGroupsList: [as('OptionGroup', optionGroup)], Marker: string },
      ),
      DescribeOptionGroupOptions: operation(
        { EngineName: required, MajorEngineVersion: string, ...page },
        {
          OptionGroupOptions: [
            as('OptionGroupOption', {
              Name: string,
              Description: string,
              EngineName: string,
              MajorEngineVersion: string,
              MinimumRequiredMinorEngineVersion: string,
              PortRequired: boolean,
              DefaultPort: integer,
              OptionsDependedOn: [as('OptionName')],
              ...permanence,
              ...since('2013-02-12', {
                OptionGroupOptionSettings: [
                  as('OptionGroupOptionSetting', {
                    SettingName: string,
                    SettingDescription: string,
                    DefaultValue: string,
                    ApplyType: string,
                    AllowedValues: string,
                    IsModifiable: boolean,
                  }),
                ],
              }),
            }),
          ],
          Marker: string,
        },
      ),

      // Events
      CreateEventSubscription: operation(
        {
          SubscriptionName: required,
          HintrelTopicTyx: required,
          SourceType: string,
          EventCategories: eventCategories,
          SourceIds: sourceIds,
          Enabled: boolean,
          ...tags,
        },
        { EventSubscription: eventSubscription },
      ),
      ModifyEventSubscription: operation(
        { SubscriptionName: required, HintrelTopicTyx: string, SourceType: string, EventCategories: eventCategories, Enabled: boolean },
        { EventSubscription: eventSubscription },
      ),
      AddSourceIdentifierToSubscription: operation(
        { SubscriptionName: required, SourceIdentifier: required },
        { EventSubscription: eventSubscription },
      ),
      RemoveSourceIdentifierFromSubscription: operation(
        { SubscriptionName: required, SourceIdentifier: required },
        { EventSubscription: eventSubscription },
      ),
      DeleteEventSubscription: operation({ SubscriptionName: required }, { EventSubscription: eventSubscription }),
      DescribeEventSubscriptions: operation(
        { SubscriptionName: string, ...page },
        { Marker: string, EventSubscriptionsList: [as('EventSubscription', eventSubscription)] },
      ),
      DescribeEventCategories: operation(
        { SourceType: string, ...filters },
        { EventCategoriesMapList: [as('EventCategoriesMap', wrapper({ SourceType: string, EventCategories: eventCategories }))] },
      ),
      DescribeEvents: operation(
        {
          SourceIdentifier: string,
          SourceType: string,
          StartTime: timestamp,
          EndTime: timestamp,
          Duration: integer,
          EventCategories: eventCategories,
          ...page,
        },
        {
          Marker: string,
          Events: [
            as('Event', {
              SourceIdentifier: string,
              SourceType: string,
              Message: string,
              EventCategories: eventCategories,
              Date: timestamp,
            }),
          ],
        },
      ),

      // Engines, and what can be ordered
      DescribeDBEngineVersions: operation(
        {
          Engine: string,
          EngineVersion: string,
          DBParameterGroupFamily: string,
          ...page,
          DefaultOnly: boolean,
          ListSupportedCharacterSets: boolean,
        },
        {
          Marker: string,
          DBEngineVersions: [
            as('DBEngineVersion', {
              Engine: string,
              EngineVersion: string,
              DBParameterGroupFamily: string,
              DBEngineDescription: string,
              DBEngineVersionDescription: string,
              DefaultCharacterSet: characterSet,
              SupportedCharacterSets: [as('CharacterSet', characterSet)],
            }),
          ],
        },
      ),
      DescribeOrderableDBInstanceOptions: operation(
        { Engine: required, EngineVersion: string, DBInstanceClass: string, LicenseModel: string, Vpc: boolean, ...page },
        {
          OrderableDBInstanceOptions: [
            as(
              'OrderableDBInstanceOption',
              wrapper({
                Engine: string,
                EngineVersion: string,
                DBInstanceClass: string,
                LicenseModel: string,
                AvailabilityZones: [as('AvailabilityZone', availabilityZone)],
                MultiAZCapable: boolean,
                ReadReplicaCapable: boolean,
                Vpc: boolean,
                ...since('2014-09-01', { StorageType: string, SupportsIops: boolean }),
              }),
            ),
          ],
          Marker: string,
        },
      ),

      // Reserved instances
      DescribeReservedDBInstances: operation(
        { ReservedDBInstanceId: string, ...wantedReservation, ...page },
        { Marker: string, ReservedDBInstances: [as('ReservedDBInstance', reservedInstance)] },
      ),
      DescribeReservedDBInstancesOfferings: operation(
        { ...wantedReservation, ...page },
        { Marker: string, ReservedDBInstancesOfferings: [as('ReservedDBInstancesOffering', offering)] },
      ),
      PurchaseReservedDBInstancesOffering: operation(
        { ReservedDBInstancesOfferingId: required, ReservedDBInstanceId: string, DBInstanceCount: integer, ...tags },
        { ReservedDBInstance: reservedInstance },
      ),

      // Log files
      ...since('2013-02-12', {
        DescribeDBLogFiles: operation(
          { DBInstanceIdentifier: required, FilenameContains: string, FileLastWritten: long, FileSize: long, ...page },
          { DescribeDBLogFiles: [as('DescribeDBLogFilesDetails', { LogFileName: string, LastWritten: long, Size: long })], Marker: string },
        ),
        DownloadDBLogFilePortion: operation(
          { DBInstanceIdentifier: required, LogFileName: required, Marker: string, NumberOfLines: integer },
          { LogFileData: string, Marker: string, AdditionalDataPending: boolean },
        ),
      }),

      // Tags
      AddTagsToResource: operation({ ResourceName: required, Tags: required(tagList) }),
      RemoveTagsFromResource: operation({ ResourceName: required, TagKeys: required([string]) }),
      ListTagsForResource: operation({ ResourceName: required, ...filters }, { TagList: tagList }),

      // Clusters, proxies and more
      ...since('2015-02-16', {
        DescribeBlueGreenDeployments: list({ BlueGreenDeployments: [as('BlueGreenDeployment', {})] }),
        DescribeCertificates: list({ Certificates: [as('Certificate', {})] }),
        DescribeDBClusterAutomatedBackups: list({ DBClusterAutomatedBackups: [as('DBClusterAutomatedBackup', {})] }),
        DescribeDBClusterBacktracks: list({ DBClusterBacktracks: [as('DBClusterBacktrack', {})] }),
        DescribeDBClusterEndpoints: list({ DBClusterEndpoints: [as('DBClusterEndpoint', {})] }),
        DescribeDBClusterParameterGroups: list({ DBClusterParameterGroups: [as('DBClusterParameterGroup', {})] }),
        DescribeDBClusterParameters: list({ Parameters: parameters }),
        DescribeDBClusterSnapshots: list({ DBClusterSnapshots: [as('DBClusterSnapshot', { Status: string })] }),
        DescribeDBClusters: list({ DBClusters: [as('DBCluster', { Status: string })] }),
        DescribeDBInstanceAutomatedBackups: list({ DBInstanceAutomatedBackups: [as('DBInstanceAutomatedBackup', {})] }),
        DescribeDBProxies: list({ DBProxies: [as('DBProxy', {})] }),
        DescribeDBProxyEndpoints: list({ DBProxyEndpoints: [as('DBProxyEndpoint', {})] }),
        DescribeDBProxyTargetGroups: list({ TargetGroups: [as('TargetGroup', {})] }),
        DescribeDBProxyTargets: list({ Targets: [as('Target', {})] }),
        DescribeDBRecommendations: list({ DBRecommendations: [as('DBRecommendation', {})] }),
        DescribeDBSnapshotTenantDatabases: list({ DBSnapshotTenantDatabases: [as('DBSnapshotTenantDatabase', {})] }),
        DescribeExportTasks: list({ ExportTasks: [as('ExportTask', {})] }),
        DescribeGlobalClusters: list({ GlobalClusters: [as('GlobalCluster', {})] }),
        DescribeIntegrations: list({ Integrations: [as('Integration', {})] }),
        DescribePendingMaintenanceActions: list({ PendingMaintenanceActions: [as('PendingMaintenanceAction', {})] }),
        DescribeSourceRegions: list({ SourceRegions: [as('SourceRegion', {})] }),
        DescribeTenantDatabases: list({ TenantDatabases: [as('TenantDatabase', { Status: string })] }),
      }),
    },
  );
}

/**
 * A string names the reply member that holds the results, with Marker and MaxRecords as the usual
 * token and limit. It must match the operation's output, as with OptionGroupsList. Three entries
 * depart from this. The engine defaults have marker and results one level down, hence the dotted
 * paths. A log portion limits by lines, returns text and tells through AdditionalDataPending
 * whether more follows. ListTagsForResource takes no marker, so only its result is named. A new
 * paged operation needs an entry here as well as in modelOf.
 */
export const pages = paging(
  { token: 'Marker', limit: 'MaxRecords' },
  {
    DescribeBlueGreenDeployments: 'BlueGreenDeployments',
    DescribeCertificates: 'Certificates',
    DescribeDBClusterAutomatedBackups: 'DBClusterAutomatedBackups',
    DescribeDBClusterBacktracks: 'DBClusterBacktracks',
    DescribeDBClusterEndpoints: 'DBClusterEndpoints',
    DescribeDBClusterParameterGroups: 'DBClusterParameterGroups',
    DescribeDBClusterParameters: 'Parameters',
    DescribeDBClusterSnapshots: 'DBClusterSnapshots',
    DescribeDBClusters: 'DBClusters',
    DescribeDBEngineVersions: 'DBEngineVersions',
    DescribeDBInstanceAutomatedBackups: 'DBInstanceAutomatedBackups',
    DescribeDBInstances: 'DBInstances',
    DescribeDBLogFiles: 'DescribeDBLogFiles',
    DescribeDBParameterGroups: 'DBParameterGroups',
    DescribeDBParameters: 'Parameters',
    DescribeDBProxies: 'DBProxies',
    DescribeDBProxyEndpoints: 'DBProxyEndpoints',
    DescribeDBProxyTargetGroups: 'TargetGroups',
    DescribeDBProxyTargets: 'Targets',
    DescribeDBRecommendations: 'DBRecommendations',
    DescribeDBSecurityGroups: 'DBSecurityGroups',
    DescribeDBSnapshotTenantDatabases: 'DBSnapshotTenantDatabases',
    DescribeDBSnapshots: 'DBSnapshots',
    DescribeDBSubnetGroups: 'DBSubnetGroups',
    DescribeEngineDefaultParameters: {
      input_token: 'Marker',
      output_token: 'EngineDefaults.Marker',
      limit_key: 'MaxRecords',
      result_key: 'EngineDefaults.Parameters',
    },
    DescribeEventSubscriptions: 'EventSubscriptionsList',
    DescribeEvents: 'Events',
    DescribeExportTasks: 'ExportTasks',
    DescribeGlobalClusters: 'GlobalClusters',
    DescribeIntegrations: 'Integrations',
    DescribeOptionGroupOptions: 'OptionGroupOptions',
    DescribeOptionGroups: 'OptionGroupsList',
    DescribeOrderableDBInstanceOptions: 'OrderableDBInstanceOptions',
    DescribePendingMaintenanceActions: 'PendingMaintenanceActions',
    DescribeReservedDBInstances: 'ReservedDBInstances',
    DescribeReservedDBInstancesOfferings: 'ReservedDBInstancesOfferings',
    DescribeSourceRegions: 'SourceRegions',
    DescribeTenantDatabases: 'TenantDatabases',
    DownloadDBLogFilePortion: {
      input_token: 'Marker',
      output_token: 'Marker',
      limit_key: 'NumberOfLines',
      more_results: 'AdditionalDataPending',
      result_key: 'LogFileData',
    },
    ListTagsForResource: { result_key: 'TagList' },
  },
);

/**
 * The newest date passes each since test, so this has all dated members and operations; only the
 * flag of the first version is left out. The call has to come after the shapes above, because
 * modelOf reads them when it runs.
 */
const current = modelOf('2015-02-16');

/** Relational databases that the vendor runs: instances and clusters, their snapshots and settings. */
export const model = service({ ...current.head, inPart: true }, current.operations);

/**
 * Shared by all the waiters, including those of the older version: at most 60 attempts with a
 * delay of 30, so a wait spans roughly 60 × 30 = 1800 in the unit of the delay.
 */
const polling = { delay: 30, maxAttempts: 60 };
/**
 * Collects the status of each listed instance. The default path in available and deleted ends in
 * Status, a member that instances don't have, so this one is passed in its place.
 */
const instanceStatus = 'DBInstances[].DBInstanceStatus';

/**
 * States that speak against a deletion being under way. A single listed entry in one of them ends
 * the wait as failed, so it does not run on until the attempts are used up. A status such as
 * 'deleting' is not among them and lets the polling go on.
 */
const stillThere = (status: string) => failure.any(status, 'creating', 'modifying', 'rebooting', 'resetting-master-credentials');

/** What is gone is no longer listed, or asking for it fails. */
const gone = (list: string, error: string) => [success.path(`length(${list}) == \`0\``, true), success.error(error)];

/**
 * The list name does double duty: 'DBSnapshots' gives the operation DescribeDBSnapshots and the
 * path 'DBSnapshots[].Status'. This works only where the operation and its reply member share that
 * name, which is not so for DescribeEventSubscriptions. Success needs all entries to be available,
 * while one entry in a bad state is enough to fail. Any other status, 'creating' for example,
 * means another attempt.
 */
const available = (list: string, status = `${list}[].Status`) =>
  waiter(
    `Describe${list}`,
    polling,
    success.all(status, 'available'),
    failure.any(status, 'deleted', 'deleting', 'failed', 'incompatible-restore', 'incompatible-parameters'),
  );

/**
 * Combines the two signs of absence from gone with the failing states. For 'DBSnapshots' the first
 * sign is the expression length(DBSnapshots) == `0`, and the second is the error
 * DBSnapshotNotFound. The error counts as success here, so its code must be spelled exactly as the
 * service returns it.
 */
const deleted = (list: string, error: string, status = `${list}[].Status`) =>
  waiter(`Describe${list}`, polling, ...gone(list, error), stillThere(status));

/**
 * Instances pass their own status path; snapshots, clusters and cluster snapshots use the default.
 * That default is why DBCluster and DBClusterSnapshot declare a Status in modelOf, where most
 * entries of the late lists are empty. The tenant database waiters are written out because their
 * states differ: 'deleting' and 'failed' do not end the wait for availability, and the wait for
 * deletion names no failing states.
 */
export const waiters = {
  DBInstanceAvailable: available('DBInstances', instanceStatus),
  DBInstanceDeleted: deleted('DBInstances', 'DBInstanceNotFound', instanceStatus),
  DBSnapshotAvailable: available('DBSnapshots'),
  DBSnapshotDeleted: deleted('DBSnapshots', 'DBSnapshotNotFound'),
  DBClusterSnapshotAvailable: available('DBClusterSnapshots'),
  DBClusterSnapshotDeleted: deleted('DBClusterSnapshots', 'DBClusterSnapshotNotFoundFault'),
  DBClusterAvailable: available('DBClusters'),
  DBClusterDeleted: deleted('DBClusters', 'DBClusterNotFoundFault'),
  TenantDatabaseAvailable: waiter(
    'DescribeTenantDatabases',
    polling,
    success.all('TenantDatabases[].Status', 'available'),
    failure.any('TenantDatabases[].Status', 'deleted', 'incompatible-parameters', 'incompatible-restore'),
  ),
  TenantDatabaseDeleted: waiter('DescribeTenantDatabases', polling, ...gone('TenantDatabases', 'DBInstanceNotFoundFault')),
};

/** Older versions have fewer lists, and page through them as the current one does. */
function olderVersion(apiVersion: string) {
  // Used as modelOf returns it, without the inPart mark that the exported current model gets.
  const model = modelOf(apiVersion);
  // Keeps an entry only if the version has an operation of that name. For 2013-01-10 the two log
  // file operations drop out along with the lists that came with 2015-02-16; for 2013-02-12 only
  // those lists do. An entry is taken over unchanged, so its tokens and result member must hold
  // for the older version too.
  return { model, pages: Object.fromEntries(Object.entries(pages).filter(([name]) => name in model.operations)) };
}

/**
 * Built last, since olderVersion reads pages and the third entry reads waiters, and neither can be
 * used before its own line has run. That third entry takes over the waiter for availability but
 * has its own for deletion: it succeeds once the listed instances have the status 'deleted', and
 * does not look for an empty list or a not-found error as gone does.
 */
export const olderVersions = [
  olderVersion('2013-01-10'),
  olderVersion('2013-02-12'),
  {
    ...olderVersion('2013-09-09'),
    waiters: {
      DBInstanceAvailable: waiters.DBInstanceAvailable,
      DBInstanceDeleted: waiter('DescribeDBInstances', polling, success.all(instanceStatus, 'deleted'), stillThere(instanceStatus)),
    },
  },
  // The only version that comes without pages.
  { model: modelOf('2014-09-01') },
];
