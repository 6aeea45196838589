/*
 * Keeps the configurations that start instances from launch templates, and attaches PCI and USB
 * devices to instances. A configuration is stored only after its template has been found, and its
 * present state is derived from the instance it refers to or from a recorded failure. The
 * operations for both buses come from one function that builds their names and id fields from the
 * name of the bus.
 */
import { z } from 'zod';
import { type AutoStart, newId } from '../state/compute.ts';
import type { State } from '../state.ts';
import { Refusal } from '../wire.ts';
import { fixedAddress } from './network.ts';
import { find, type Operations, operation, optionalFlag, optionalText, optionalTexts, page, paging, text } from './operation.ts';

const assignment = z.enum(['DHCP', 'STATIC']);

/** Instances that start with the device, and hardware that is handed to instances. */
export const instanceOperations: Operations = {
  CreateAutoStartConfiguration: operation(
    {
      PhysicalConnectorType: text,
      IpAddressAssignment: assignment,
      LaunchTemplateId: text,
      StaticIpAddressConfiguration: fixedAddress,
      LaunchTemplateVersion: optionalText,
    },
    (input, { state }) => {
      const created: AutoStart = { AutoStartConfigurationTyx: newId('autostart'), Enabled: true, ...input };
      // Checked before the push, so a configuration with an unknown template is never stored.
      checkTemplate(state, created);
      state.autoStarts.push(created);
      return { AutoStartConfiguration: shown(created) };
    },
  ),
  DescribeAutoStartConfigurations: operation(paging, (input, { state }) => {
    const entries = state.autoStarts.map((entry) => ({ AutoStartConfiguration: shown(entry), AutoStartDetails: detailsOf(entry, state) }));
    return page('AutoStartConfigurations', entries, input);
  }),
  UpdateAutoStartConfiguration: operation(
    {
      AutoStartConfigurationTyx: text,
      PhysicalConnectorType: optionalText,
      IpAddressAssignment: assignment.optional(),
      StaticIpAddressConfiguration: fixedAddress,
      LaunchTemplateId: optionalText,
      LaunchTemplateVersion: optionalText,
      Enabled: optionalFlag,
    },
    (input, { state }) => {
      const changed = find(state.autoStarts, 'AutoStartConfigurationTyx', input.AutoStartConfigurationTyx);
      // The check sees the entry as it would be after the change. If only the version is given, it
      // is looked up in the template the entry already has; if only the template is given, the
      // version kept must exist there too. Nothing is written until this passes.
      checkTemplate(state, { ...changed, ...input });
      // The stored entry is changed in place. Clearing failure lets detailsOf look at the instance
      // again, instead of reporting FAILED for settings that have been replaced.
      return { AutoStartConfiguration: shown(Object.assign(changed, input, { failure: undefined })) };
    },
  ),
  DeleteAutoStartConfiguration: operation({ AutoStartConfigurationTyx: text }, (input, { state }) => {
    const deleted = find(state.autoStarts, 'AutoStartConfigurationTyx', input.AutoStartConfigurationTyx);
    state.autoStarts = state.autoStarts.filter((other) => other !== deleted);
  }),

  ...passThrough('Pci', ({ pciDevices }) => pciDevices),
  ...passThrough('Usb', ({ usbDevices }) => usbDevices),
};

/**
 * The instance and the failure are left out here because detailsOf reports them separately.
 */
const shown = ({ instanceId, failure, ...configuration }: AutoStart) => configuration;

const statesOfInstances: Record<string, string> = { running: 'RUNNING', pending: 'STARTING' };

function detailsOf({ instanceId, failure }: AutoStart, { instances }: State) {
  // A failure takes precedence, even if the entry still refers to an instance.
  if (failure) return { State: 'FAILED', StateMessage: failure };
  const instance = instances.find(({ InstanceId }) => InstanceId === instanceId);
  // An instance that is gone, or in a state the table does not have, such as 'stopping', counts as
  // STOPPED.
  return { InstanceId: instanceId, State: statesOfInstances[instance?.State.Name ?? ''] ?? 'STOPPED' };
}

function checkTemplate({ launchTemplates }: State, { LaunchTemplateId, LaunchTemplateVersion }: AutoStart) {
  const { versions } = find(launchTemplates, 'LaunchTemplateId', LaunchTemplateId);
  // A configuration without a version is accepted once its template exists.
  if (LaunchTemplateVersion) find(versions, 'LaunchTemplateVersion', LaunchTemplateVersion);
}

/**
 * InstanceId is set exactly while Status is 'ATTACHED' as far as attaching and detaching go; both
 * fields are written together.
 */
interface Hardware {
  InstanceId?: string | undefined;
  Status: string;
}

/** PCI and USB devices are handed over in the same way. */
function passThrough(bus: 'Pci' | 'Usb', devicesOf: (state: State) => (Hardware & { [id: string]: unknown })[]): Operations {
  // Serves both as the name of the input member and as the property compared on the device: for
  // 'Usb' it is UsbDeviceId.
  const id = `${bus}DeviceId`;
  const findHardware = (state: State, value: unknown) => {
    const found = devicesOf(state).find((device) => device[id] === value);
    if (!found) throw new Refusal('NotFoundException', `Nothing here has the ${id} ${value}.`);
    return found;
  };
  return {
    [`List${bus}Devices`]: operation({ InstanceIds: optionalTexts, Status: optionalText, ...paging }, (input, { state }) => {
      const { InstanceIds, Status } = input;
      // A free device has no InstanceId and becomes the text 'undefined' in the comparison, so a
      // filter by instance leaves it out.
      const devices = devicesOf(state).filter(
        (device) => (!Status || device.Status === Status) && (!InstanceIds || InstanceIds.includes(String(device.InstanceId))),
      );
      return page(`${bus}Devices`, devices, input);
    }),
    [`Attach${bus}Device`]: operation({ InstanceId: text, [id]: text }, ({ InstanceId, ...input }, { state }) => {
      const device = findHardware(state, input[id]);
      // Looked up only to refuse an unknown instance before the device is changed.
      find(state.instances, 'InstanceId', String(InstanceId));
      // This holds even for the same instance: a device must be detached before it can be attached
      // again.
      if (device.InstanceId) throw new Refusal('InUseException', `The instance ${device.InstanceId} has this device already.`);
      return { Device: Object.assign(device, { InstanceId, Status: 'ATTACHED' }) };
    }),
    [`Detach${bus}Device`]: operation({ [id]: text }, (input, { state }) => ({
      Device: Object.assign(findHardware(state, input[id]), { InstanceId: undefined, Status: 'AVAILABLE' }),
    })),
  };
}
