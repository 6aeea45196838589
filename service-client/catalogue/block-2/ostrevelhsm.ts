/*
 * Describes a JSON API whose operations have no paths of their own: they are told apart by name,
 * with targetPrefix set once for the service. Resources follow the same round of create, describe,
 * modify, delete and list, and most calls pass or return an identifier ending in Tyx. The whole
 * table goes through flagged, which takes one deprecation notice for the lot, so an operation must
 * be added inside that call to be covered by it. Lists return strings, and details come from the
 * describe operations.
 */
import { flagged, operation, required, service, string } from '../../definition/notation.ts';

/**
 * Serves as input and output of the three paged lists: the token from one answer goes into the
 * next request under the same name. There is no limit member, so callers can't ask for a page
 * size. ListAvailableZones doesn't spread it and returns its zones in one answer.
 */
const page = { NextToken: string };
/**
 * Required both when tags are added and when they are listed. Removal doesn't use it, since
 * RemoveTagsFromResource takes keys alone in TagKeyList.
 */
const tagList = [{ Key: required, Value: required }];
/**
 * Used for ListHsms and for the three lists in DescribeHapg that sort modules by failed action,
 * pending deletion and pending registration. Its entries are plain strings, so a module's status
 * has to be read through DescribeHsm.
 */
const hsmList = [string];
/**
 * Read through DescribeHapg and set through ModifyHapg. CreateHapg accepts a label and nothing
 * else, so giving a new group its partitions takes a second call.
 */
const partitionSerialList = [string];
/**
 * ListHapgs returns it and GetConfig requires it, so both sides keep the same list of strings.
 * GetConfig also needs the client and its version, which means the client must have been created
 * first.
 */
const hapgList = [string];

/** Hardware security modules, their partition groups and the clients that use them. */
export const model = service(
  {
    apiVersion: '2014-05-30',
    endpointPrefix: 'ostrevelhsm',
    jsonVersion: '1.1',
    protocol: 'json',
    serviceAbbreviation: 'OstrevelHSM',
    serviceFullName: 'Quellon OstrevelHSM',
    serviceId: 'OstrevelHSM',
    targetPrefix: 'OstrevelHsmGateService',
    uid: 'ostrevelhsm-2014-05-30',
    marksDeprecated: false,
  },
  flagged(
    { deprecated: true, deprecatedMessage: 'This API is deprecated.' },
    {
      // Modules
      CreateHsm: operation(
        {
          SubnetId: required,
          SshKey: required,
          EniIp: string,
          PerrowRoleTyx: required,
          ExternalId: string,
          SubscriptionType: required,
          ClientToken: string,
          SyslogIp: string,
        },
        { HsmTyx: string },
      ),
      DescribeHsm: operation(
        { HsmTyx: string, HsmSerialNumber: string },
        {
          HsmTyx: string,
          Status: string,
          StatusDetails: string,
          AvailabilityZone: string,
          EniId: string,
          EniIp: string,
          SubscriptionType: string,
          SubscriptionStartDate: string,
          SubscriptionEndDate: string,
          VpcId: string,
          SubnetId: string,
          PerrowRoleTyx: string,
          SerialNumber: string,
          VendorName: string,
          HsmType: string,
          SoftwareVersion: string,
          SshPublicKey: string,
          SshKeyLastUpdated: string,
          ServerCertUri: string,
          ServerCertLastUpdated: string,
          Partitions: [string],
        },
      ),
      ModifyHsm: operation(
        { HsmTyx: required, SubnetId: string, EniIp: string, PerrowRoleTyx: string, ExternalId: string, SyslogIp: string },
        { HsmTyx: string },
      ),
      DeleteHsm: operation({ HsmTyx: required }, { Status: required }),
      ListHsms: operation({ ...page }, { HsmList: hsmList, ...page }),
      ListAvailableZones: operation({}, { AZList: [string] }),

      // Partition groups
      CreateHapg: operation({ Label: required }, { HapgTyx: string }),
      DescribeHapg: operation(
        { HapgTyx: required },
        {
          HapgTyx: string,
          HapgSerial: string,
          HsmsLastActionFailed: hsmList,
          HsmsPendingDeletion: hsmList,
          HsmsPendingRegistration: hsmList,
          Label: string,
          LastModifiedTimestamp: string,
          PartitionSerialList: partitionSerialList,
          State: string,
        },
      ),
      ModifyHapg: operation({ HapgTyx: required, Label: string, PartitionSerialList: partitionSerialList }, { HapgTyx: string }),
      DeleteHapg: operation({ HapgTyx: required }, { Status: required }),
      ListHapgs: operation({ ...page }, { HapgList: required(hapgList), ...page }),

      // Clients
      CreateLunaClient: operation({ Label: string, Certificate: required }, { ClientTyx: string }),
      DescribeLunaClient: operation(
        { ClientTyx: string, CertificateFingerprint: string },
        { ClientTyx: string, Certificate: string, CertificateFingerprint: string, LastModifiedTimestamp: string, Label: string },
      ),
      ModifyLunaClient: operation({ ClientTyx: required, Certificate: required }, { ClientTyx: string }),
      DeleteLunaClient: operation({ ClientTyx: required }, { Status: required }),
      ListLunaClients: operation({ ...page }, { ClientList: required([string]), ...page }),
      GetConfig: operation(
        { ClientTyx: required, ClientVersion: required, HapgList: required(hapgList) },
        { ConfigType: string, ConfigFile: string, ConfigCred: string },
      ),

      // Tags
      AddTagsToResource: operation({ ResourceTyx: required, TagList: required(tagList) }, { Status: required }),
      RemoveTagsFromResource: operation({ ResourceTyx: required, TagKeyList: required([string]) }, { Status: required }),
      ListTagsForResource: operation({ ResourceTyx: required }, { TagList: required(tagList) }),
    },
  ),
);
