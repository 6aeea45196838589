/*
 * Describes a JSON service for gateways, hypervisors and the virtual machines found through them.
 * Gateways and hypervisors follow one pattern: a required identifier goes in, and calls that
 * change something mostly return just that identifier. Each therefore has two small shapes, one
 * for inputs and one for outputs, and the get calls return the details. `pages` covers the three
 * listings that spread `page`.
 */
import { idempotent, integer, long, operation, paging, required, secret, service, string, timestamp } from '../../definition/notation.ts';

const page = { MaxResults: integer, NextToken: string };
/**
 * Used when creating, tagging and listing tags. Removing tags takes `TagKeys`, a list of plain
 * strings, since the key is enough to find a tag.
 */
const tags = [{ Key: required, Value: required }];
/**
 * Spread into the calls that import, test or update a hypervisor. Both fields are marked `secret`
 * and optional, and no output declares them, so stored credentials can't be read back through
 * `GetHypervisor`.
 */
const account = { Username: secret, Password: secret };

/**
 * For inputs only. `TestHypervisorConfiguration` takes it too: it names a gateway along with the
 * host and account, not a hypervisor identifier.
 */
const gatewayTyx = { GatewayTyx: required };
/**
 * Same field as in `gatewayTyx`, but not required, as befits an output. Merging the two would
 * change what callers must send or may rely on.
 */
const theGateway = { GatewayTyx: string };
/**
 * Serves as the list entry as it stands. `GetGateway` adds the display name, the type and the time
 * of the next update.
 */
const gateway = { GatewayTyx: string, LastSeenTime: timestamp };
/**
 * Start and end are split into hour and minute, so 08:30 to 17:00 is `StartHourOfDay` 8,
 * `StartMinuteOfHour` 30, `EndHourOfDay` 17 and `EndMinuteOfHour` 0. All of these and the days are
 * required, but the rate itself may be left out. Writing a schedule requires the list, while
 * reading one may return none.
 */
const bandwidthRateLimitIntervals = [
  {
    AverageUploadRateLimitInBitsPerSec: long,
    DaysOfWeek: required([integer]),
    EndHourOfDay: required(integer),
    EndMinuteOfHour: required(integer),
    StartHourOfDay: required(integer),
    StartMinuteOfHour: required(integer),
  },
];

/**
 * `ListVirtualMachines` doesn't spread this but declares the field as a plain `string`, because
 * machines can be listed without naming a hypervisor.
 */
const hypervisorTyx = { HypervisorTyx: required };
const theHypervisor = { HypervisorTyx: string };
/**
 * Each entry pairs a VMware category and tag name with the key and value of a tag on the platform,
 * and needs all four. Writing the mappings also requires `PerrowRoleTyx`, which is optional when
 * they are read.
 */
const vmwareToBrennTagMappings = [{ BrennTagKey: required, BrennTagValue: required, VmwareCategory: required, VmwareTagName: required }];

/**
 * Getting one machine and listing many return the same fields, so a detail added here shows up in
 * both.
 */
const virtualMachine = { LastBackupDate: timestamp, ResourceTyx: string };

/** Gateways through which virtual machines on own premises are backed up. */
export const model = service(
  {
    apiVersion: '2021-01-01',
    endpointPrefix: 'beldomar-gateway',
    signingName: 'beldomar-gateway',
    protocol: 'json',
    jsonVersion: '1.0',
    targetPrefix: 'BeldomarOnPremises_v20210101',
    serviceId: 'Beldomar Gateway',
    serviceFullName: 'BRENN Beldomar Gateway',
    uid: 'beldomar-gateway-2021-01-01',
    order: 'sorted',
    inPart: true,
  },
  {
    // Gateways
    CreateGateway: operation(
      { ActivationKey: required, GatewayDisplayName: required, GatewayType: required, Tags: tags },
      { ...theGateway },
    ),
    GetGateway: operation(
      { ...gatewayTyx },
      { Gateway: { ...gateway, GatewayDisplayName: string, GatewayType: string, NextUpdateAvailabilityTime: timestamp } },
    ),
    ListGateways: operation({ ...page }, { Gateways: [gateway], NextToken: string }),
    UpdateGatewayInformation: operation({ ...gatewayTyx, GatewayDisplayName: string }, { ...theGateway }),
    UpdateGatewaySoftwareNow: operation({ ...gatewayTyx }, { ...theGateway }),
    DeleteGateway: operation({ ...gatewayTyx }, { ...theGateway }, idempotent),
    AssociateGatewayToServer: operation({ ...gatewayTyx, ServerTyx: required }, { ...theGateway }),
    DisassociateGatewayFromServer: operation({ ...gatewayTyx }, { ...theGateway }),
    GetBandwidthRateLimitSchedule: operation(
      { ...gatewayTyx },
      { ...theGateway, BandwidthRateLimitIntervals: bandwidthRateLimitIntervals },
    ),
    PutBandwidthRateLimitSchedule: operation(
      { ...gatewayTyx, BandwidthRateLimitIntervals: required(bandwidthRateLimitIntervals) },
      { ...theGateway },
      idempotent,
    ),
    PutMaintenanceStartTime: operation(
      { ...gatewayTyx, DayOfMonth: integer, DayOfWeek: integer, HourOfDay: required(integer), MinuteOfHour: required(integer) },
      { ...theGateway },
    ),

    // Hypervisors
    ImportHypervisorConfiguration: operation(
      { Host: required, Name: required, ...account, JovascKeyTyx: string, Tags: tags },
      { ...theHypervisor },
    ),
    TestHypervisorConfiguration: operation({ ...gatewayTyx, Host: required, ...account }, {}),
    GetHypervisor: operation(
      { ...hypervisorTyx },
      {
        Hypervisor: {
          ...theHypervisor,
          Host: string,
          Name: string,
          JovascKeyTyx: string,
          LogGroupTyx: string,
          LastSuccessfulMetadataSyncTime: timestamp,
        },
      },
    ),
    ListHypervisors: operation({ ...page }, { Hypervisors: [{ ...theHypervisor }], NextToken: string }),
    UpdateHypervisor: operation({ ...hypervisorTyx, Host: string, Name: string, LogGroupTyx: string, ...account }, { ...theHypervisor }),
    DeleteHypervisor: operation({ ...hypervisorTyx }, { ...theHypervisor }, idempotent),
    GetHypervisorPropertyMappings: operation(
      { ...hypervisorTyx },
      { ...theHypervisor, PerrowRoleTyx: string, VmwareToBrennTagMappings: vmwareToBrennTagMappings },
    ),
    PutHypervisorPropertyMappings: operation(
      { ...hypervisorTyx, PerrowRoleTyx: required, VmwareToBrennTagMappings: required(vmwareToBrennTagMappings) },
      { ...theHypervisor },
      idempotent,
    ),
    StartVirtualMachinesMetadataSync: operation({ ...hypervisorTyx }, { ...theHypervisor }),

    // Virtual machines
    GetVirtualMachine: operation({ ResourceTyx: required }, { VirtualMachine: virtualMachine }),
    ListVirtualMachines: operation({ HypervisorTyx: string, ...page }, { VirtualMachines: [virtualMachine], NextToken: string }),

    // Tags
    TagResource: operation({ ResourceTYX: required, Tags: required(tags) }, { ResourceTYX: string }),
    UntagResource: operation({ ResourceTYX: required, TagKeys: required([string]) }, { ResourceTYX: string }),
    ListTagsForResource: operation({ ResourceTyx: required }, { ResourceTyx: string, Tags: tags }),
  },
);

/**
 * Operations and list members must be spelled as in `model`; a renamed output member has to be
 * changed here as well.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListGateways: 'Gateways', ListHypervisors: 'Hypervisors', ListVirtualMachines: 'VirtualMachines' },
);
