/*
 * Checks the raw input of a compute call, then reads or changes the instances, images, addresses
 * and launch templates in the shared state. Entries are picked by id through one helper that
 * refuses unknown ids, and changes of an instance's state go through another that hands the
 * passing and the final state to the timer. Refusals come before the first change in launching,
 * starting, stopping and terminating. Answers show instances without their launch token and user
 * data.
 */
import { z } from 'zod';
import { createInstance, type Instance, instanceTypes } from '../state/compute.ts';
import { pass } from '../state/time.ts';
import type { State } from '../state.ts';
import { Refusal } from '../wire.ts';
import { checkRoom } from './capacities.ts';
import { checkIsFree } from './network.ts';
import { page, read, text } from './operation.ts';

// A form has nothing but texts.
const number = z.coerce.number().pipe(z.int().positive());
const optionalText = text.optional();
/** An empty text stands for an empty list. */
const listOf = <Item extends z.ZodType>(item: Item) => z.preprocess((value) => (value === '' ? [] : value), z.array(item));
/**
 * A list left out and an empty one differ: choose gives everything for the first and nothing for
 * the second.
 */
const optionalTexts = listOf(text).optional();
/**
 * Numbers arrive as text here: a MaxResults of '20' becomes 20, while '0' and '1.5' are refused.
 */
const paging = { NextToken: text.regex(/^\d+$/).optional(), MaxResults: number.optional() };
const instanceIds = { InstanceIds: z.array(text) };

const launchSettings = {
  ImageId: optionalText,
  InstanceType: z.enum(Object.keys(instanceTypes) as (keyof typeof instanceTypes)[]).optional(),
  KeyName: optionalText,
  SecurityGroupIds: optionalTexts,
  BlockDeviceMappings: listOf(z.object()).optional(),
  UserData: optionalText,
};

/** What the compute service does when it is called. */
export const computeOperations: Record<string, (input: object, state: State) => object | undefined> = {
  DescribeInstances: operation({ InstanceIds: optionalTexts, ...paging }, ({ InstanceIds, ...input }, { instances }) => {
    const reservations = choose(instances, 'InstanceId', InstanceIds).map((instance) => ({ Instances: [shown(instance)] }));
    return page('Reservations', reservations, input);
  }),
  DescribeInstanceTypes: operation(paging, (input) => {
    const types = Object.entries(instanceTypes).map(([type, { processors, memory }]) => ({
      InstanceType: type,
      VCPU: processors,
      MemoryGB: memory,
    }));
    return page('InstanceTypes', types, input);
  }),
  DescribeImages: operation({ ImageIds: optionalTexts, ...paging }, ({ ImageIds, ...input }, { images }) =>
    page('Images', choose(images, 'ImageId', ImageIds), input),
  ),

  LaunchInstances: operation(
    {
      LaunchTemplateId: optionalText,
      LaunchTemplateVersion: optionalText,
      ...launchSettings,
      InstanceCount: number.default(1),
      Tags: listOf(z.strictObject({ Key: text, Value: text })).optional(),
      ClientToken: optionalText,
    },
    ({ LaunchTemplateId, LaunchTemplateVersion, InstanceCount, ClientToken, ...settings }, state) => {
      // Who missed the answer asks again with the same token.
      const known = state.instances.filter(({ launchToken }) => launchToken && launchToken === ClientToken);
      // The instances are shown in their present state, whatever the other settings of the
      // repeated call say. Instances launched without a token never match.
      if (known.length > 0) return { Instances: known.map(shown) };

      const template = LaunchTemplateId && templateSettings(state, LaunchTemplateId, LaunchTemplateVersion);
      // Settings of the call are spread last and win over those of the template. If the template
      // names one type and the call 'small', a small instance is launched; 'small' is also the
      // type when neither names one.
      const { ImageId = '', InstanceType = 'small', KeyName, UserData, Tags } = { ...template, ...settings };
      // The result is not needed: this refuses an unknown image before any instance is made.
      choose(state.images, 'ImageId', [ImageId]);
      // The whole count is checked at once, so either all the instances are launched or none.
      checkRoom(state, InstanceType, InstanceCount);
      const launched = Array.from({ length: InstanceCount }, () =>
        createInstance({ ImageId, InstanceType, KeyName, UserData, Tags, launchToken: ClientToken }),
      );
      state.instances.push(...launched);
      return turn(state, launched, 'pending', 'running');
    },
  ),
  StartInstances: operation(instanceIds, ({ InstanceIds }, state) => {
    const instances = chooseLiving(state, InstanceIds);
    // Stopped instances take no room in capacitiesOf, so they need room again when they start.
    // Those in another state are counted there already and would otherwise be counted twice.
    for (const { InstanceType, State } of instances) if (State.Name === 'stopped') checkRoom(state, InstanceType);
    return turn(state, instances, 'pending', 'running');
  }),
  StopInstances: operation({ ...instanceIds, Force: z.enum(['true', 'false']).optional() }, ({ InstanceIds }, state) =>
    turn(state, chooseLiving(state, InstanceIds), 'stopping', 'stopped'),
  ),
  RebootInstances: operation(instanceIds, ({ InstanceIds }, state) => {
    // A reboot leaves the state untouched; the call only refuses when one of the instances is not
    // running.
    const stopped = chooseLiving(state, InstanceIds).find(({ State }) => State.Name !== 'running');
    if (stopped) throw new Refusal('IncorrectInstanceState', `The instance ${stopped.InstanceId} does not run.`);
    return undefined;
  }),
  TerminateInstances: operation(instanceIds, ({ InstanceIds }, state) => {
    // Uses choose and not chooseLiving, so that terminating an instance again is no error; turn
    // then leaves it as it is.
    const instances = choose(state.instances, 'InstanceId', InstanceIds);
    for (const instance of instances) giveBack(state, instance);
    return turn(state, instances, 'shutting-down', 'terminated');
  }),

  // The addresses are those of the virtual interfaces.
  DescribeAddresses: operation({ PublicIpAddresses: optionalTexts }, ({ PublicIpAddresses }, state) => ({
    Addresses: chooseAddresses(state, PublicIpAddresses),
  })),
  AssociateAddress: operation({ PublicIpAddress: text, InstanceId: text }, ({ PublicIpAddress, InstanceId }, state) => {
    chooseAddresses(state, [PublicIpAddress]);
    // The instance is passed as the user, so giving it the address it already has is not refused.
    // An instance holds one address, and a new one replaces the old.
    checkIsFree(state, PublicIpAddress, InstanceId);
    for (const instance of chooseLiving(state, [InstanceId])) instance.PublicIpAddress = PublicIpAddress;
    return { Address: chooseAddresses(state, [PublicIpAddress])[0] };
  }),
  DisassociateAddress: operation({ PublicIpAddress: text }, ({ PublicIpAddress }, state) => {
    for (const instance of state.instances) if (instance.PublicIpAddress === PublicIpAddress) instance.PublicIpAddress = undefined;
    return { Address: chooseAddresses(state, [PublicIpAddress])[0] };
  }),

  DescribeLaunchTemplates: operation({ LaunchTemplateIds: optionalTexts, ...paging }, ({ LaunchTemplateIds, ...input }, state) => {
    const templates = choose(state.launchTemplates, 'LaunchTemplateId', LaunchTemplateIds);
    // The number of versions serves as the latest version, just as templateSettings assumes when
    // no version is asked for.
    const described = templates.map(({ versions, ...template }) => ({ ...template, LatestVersion: versions.length }));
    return page('LaunchTemplates', described, input);
  }),
  DescribeLaunchTemplateVersions: operation({ LaunchTemplateId: text, ...paging }, ({ LaunchTemplateId, ...input }, state) => {
    const versions = choose(state.launchTemplates, 'LaunchTemplateId', [LaunchTemplateId]).flatMap((template) => template.versions);
    return page('LaunchTemplateVersions', versions, input);
  }),
};

/**
 * Wraps a handler so that it sees only input that read has checked against the members. Unlike the
 * imported function of the same name in the neighbouring files, it passes on the State itself and
 * not the device.
 */
function operation<Members extends z.ZodRawShape>(
  members: Members,
  run: (input: ReturnType<typeof read<Members>>, state: State) => object | undefined,
) {
  return (input: object, state: State) => run(read(members, input), state);
}

const codes: Record<string, string> = {
  InstanceId: 'InvalidInstanceID.NotFound',
  ImageId: 'InvalidHULMID.NotFound',
};

/** Gives all entries, or those with the wanted ids. */
function choose<Name extends string, Entry extends { [name in Name]: string }>(entries: readonly Entry[], name: Name, wanted?: string[]) {
  const missing = wanted?.find((id) => !entries.some((entry) => entry[name] === id));
  if (missing !== undefined) throw new Refusal(codes[name] ?? 'NotFound', `Nothing here has the ${name} ${missing}.`);
  return entries.filter((entry) => !wanted || wanted.includes(entry[name]));
}

/**
 * For operations that an ended instance cannot take part in. One such instance among the ids
 * refuses the call for all of them.
 */
function chooseLiving(state: State, ids: string[]) {
  const instances = choose(state.instances, 'InstanceId', ids);
  const ended = instances.find(({ State }) => ['shutting-down', 'terminated'].includes(State.Name));
  if (ended) throw new Refusal('IncorrectInstanceState', `The instance ${ended.InstanceId} was terminated.`);
  return instances;
}

function chooseAddresses({ virtualInterfaces, instances }: State, wanted?: string[]) {
  // The owner is found by comparing addresses, since interfaces do not record their instance. An
  // address that no instance uses has InstanceId and PrivateIpAddress undefined.
  const addresses = virtualInterfaces.map(({ IpAddress = '' }) => {
    const { InstanceId, PrivateIpAddress } = instances.find(({ PublicIpAddress }) => PublicIpAddress === IpAddress) ?? {};
    return { PublicIpAddress: IpAddress, PrivateIpAddress, InstanceId };
  });
  return choose(addresses, 'PublicIpAddress', wanted);
}

export function templateSettings({ launchTemplates }: State, id: string, wanted?: string) {
  const versions = choose(launchTemplates, 'LaunchTemplateId', [id]).flatMap((template) => template.versions);
  // Without a wanted version the last one is taken: with three versions, '3' is looked up. This
  // holds as long as versions are numbered from 1 without gaps.
  const [version] = choose(versions, 'LaunchTemplateVersion', [wanted ?? String(versions.length)]);
  if (!version) throw new Refusal('NotFound', `The launch template ${id} has no version.`);
  // Only the image and the type come from a template; a key name or user data must be given in the
  // launch itself.
  return { ImageId: version.ImageId, InstanceType: version.InstanceType };
}

const shown = ({ launchToken, UserData, ...instance }: Instance) => ({
  ...instance,
  CpuOptions: { CoreCount: instanceTypes[instance.InstanceType].processors, ThreadsPerCore: 1 },
});

/** Instances that are there already, or on their way, stay as they are. */
function turn(state: State, instances: Instance[], meanwhile: string, afterwards: string) {
  // Stopping a running instance hands 'stopping' and 'stopped' to pass, while one that is already
  // stopping keeps its UpdatedAt and its timer. The answer covers all the instances, including
  // those passed over.
  for (const instance of instances) {
    if ([meanwhile, afterwards].includes(instance.State.Name)) continue;
    instance.UpdatedAt = new Date();
    pass(state, state.startTime, instance, 'State', [{ Name: meanwhile }, { Name: afterwards }]);
  }
  return { Instances: instances.map(shown) };
}

/** What a terminated instance had is free for others. */
function giveBack({ pciDevices, usbDevices, directInterfaces }: State, instance: Instance) {
  instance.PublicIpAddress = undefined;
  const isIts = ({ InstanceId }: { InstanceId?: string | undefined }) => InstanceId === instance.InstanceId;
  // InstanceId and Status must change together, as attaching and listing rely on both. Direct
  // interfaces have no Status, so for them clearing the id is enough.
  for (const device of [...pciDevices, ...usbDevices].filter(isIts)) Object.assign(device, { InstanceId: undefined, Status: 'AVAILABLE' });
  for (const direct of directInterfaces.filter(isIts)) direct.InstanceId = undefined;
}
