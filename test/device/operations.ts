/**
 * What the device does when it is called. A new operation is one more entry of the record: the members that it takes, and a
 * function that changes the state and gives the members of the answer, if there are any. Its name then leaves `notSimulated`.
 */
import { randomInt, randomUUID } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';
import { z } from 'zod';
import type { Device } from './device.ts';
import { type Addressing, addressFromNetwork } from './state.ts';
import { type Answer, type Call, jsonAnswer, Refusal } from './wire.ts';

const text = z.string();
const optionalText = text.optional();
const optionalTexts = z.array(text).optional();
const optionalFlag = z.boolean().optional();
const paging = { MaxResults: z.int().positive().optional(), NextToken: text.regex(/^\d+$/).optional() };
const challenge = { AuthenticationChallenge: z.record(text, text) };
const tags = { Tags: z.array(z.strictObject({ Key: text, Value: text })) };
const addressing = {
  IpAddressAssignment: z.enum(['DHCP', 'STATIC']),
  StaticIpAddressConfiguration: z.strictObject({ IpAddress: z.ipv4(), Netmask: z.ipv4(), DefaultGateway: z.ipv4().optional() }).optional(),
};

const operations: Record<string, (input: object, device: Device) => Answer> = {
  UnlockDevice: operation({ ManifestSecret: text, ...challenge }, (material, { state, unlockMaterial }) => {
    if (!isDeepStrictEqual(material, unlockMaterial)) {
      // Real devices are as careless with what they were given.
      const secrets = [material.ManifestSecret, ...Object.values(material.AuthenticationChallenge)];
      throw new Refusal('WrongUnlockMaterialException', `This device is not unlocked by ${secrets.join(', ')}.`);
    }
    if (state.lockState === 'LOCKED') state.lockState = 'UNLOCKING';
  }),
  DescribeDevice: operation({}, (_, { state }) => ({
    DeviceId: 'KD-2045-0017',
    DeviceType: 'Korrin',
    UnlockStatus: { State: state.lockState },
    ActiveNetworkInterface: { IpAddress: state.physicalInterfaces[0]?.IpAddress },
    PhysicalNetworkInterfaces: state.physicalInterfaces,
    ClusterAssociation: { ClusterId: 'none', State: 'NOT_ASSOCIATED' },
    DeviceCapacities: state.capacities,
    Tags: state.tags,
  })),
  RebootDevice: operation({}, (_, { state }) => {
    state.lockState = 'LOCKED';
  }),
  ShutdownDevice: operation({}, (_, { state }) => {
    state.isShutDown = true;
  }),

  DescribeFeatures: operation({}, (_, { state }) => state.features),
  SetFeatures: operation({ RemoteManagementState: optionalText, RemoteMonitoringState: optionalText }, (features, { state }) =>
    Object.assign(state.features, features),
  ),
  DescribeDeviceSoftware: operation({}, (_, { state }) => state.software),
  // The update's bytes were counted and digested while they came in.
  StageOfflineUpdates: operation({ LocalUpdates: z.object() }, () => {}),

  DescribePhysicalNetworkInterfaces: operation(paging, (input, { state }) =>
    page('PhysicalNetworkInterfaces', state.physicalInterfaces, input),
  ),
  UpdatePhysicalNetworkConfiguration: operation({ PhysicalNetworkInterfaceId: text, ...addressing }, (input, { state }) => {
    const port = find(state.physicalInterfaces, 'PhysicalNetworkInterfaceId', input.PhysicalNetworkInterfaceId);
    return { PhysicalNetworkInterface: Object.assign(port, addressFrom(input)) };
  }),
  UpdateMtuSize: operation({ PhysicalNetworkInterfaceId: text, MtuSize: z.int() }, (input, { state }) => {
    const port = find(state.physicalInterfaces, 'PhysicalNetworkInterfaceId', input.PhysicalNetworkInterfaceId);
    return { PhysicalNetworkInterface: Object.assign(port, input) };
  }),
  CreateVirtualNetworkInterface: operation({ PhysicalNetworkInterfaceId: text, ...addressing }, (input, { state }) => {
    const port = find(state.physicalInterfaces, 'PhysicalNetworkInterfaceId', input.PhysicalNetworkInterfaceId);
    const created = {
      VirtualNetworkInterfaceTyx: `virtual-${randomUUID()}`,
      PhysicalNetworkInterfaceId: port.PhysicalNetworkInterfaceId,
      MacAddress: port.MacAddress,
      MtuSize: port.MtuSize,
      ...addressFrom(input),
    };
    state.virtualInterfaces.push(created);
    return { VirtualNetworkInterface: created };
  }),
  DescribeVirtualNetworkInterfaces: operation(paging, (input, { state }) =>
    page('VirtualNetworkInterfaces', state.virtualInterfaces, input),
  ),
  UpdateVirtualNetworkInterface: operation({ VirtualNetworkInterfaceTyx: text, ...addressing }, (input, { state }) => {
    Object.assign(find(state.virtualInterfaces, 'VirtualNetworkInterfaceTyx', input.VirtualNetworkInterfaceTyx), addressFrom(input));
  }),
  DeleteVirtualNetworkInterface: operation({ VirtualNetworkInterfaceTyx: text }, (input, { state }) => {
    const deleted = find(state.virtualInterfaces, 'VirtualNetworkInterfaceTyx', input.VirtualNetworkInterfaceTyx);
    state.virtualInterfaces = state.virtualInterfaces.filter((other) => other !== deleted);
  }),

  ListServices: operation(paging, (input, { state }) => {
    const ids = state.services.map((service) => service.ServiceId);
    return page('ServiceIds', ids, input);
  }),
  DescribeService: operation({ ServiceId: text, DeviceIpAddresses: optionalTexts }, (input, { state }) =>
    find(state.services, 'ServiceId', input.ServiceId),
  ),
  StartService: operation(
    {
      ServiceId: optionalText,
      VirtualNetworkInterfaceTyxs: optionalTexts,
      ServiceConfiguration: z.strictObject({ AllowedHosts: optionalTexts }).optional(),
      Autostart: optionalFlag,
      DeviceIpAddresses: optionalTexts,
    },
    (input, { state }) => {
      const { VirtualNetworkInterfaceTyxs = [], DeviceIpAddresses: _, ...changes } = input;
      const service = find(state.services, 'ServiceId', input.ServiceId);
      const interfaces = VirtualNetworkInterfaceTyxs.map((tyx) => find(state.virtualInterfaces, 'VirtualNetworkInterfaceTyx', tyx));
      Object.assign(service, changes, { Status: { State: 'ACTIVE' } });
      const [endpoint] = service.Endpoints;
      if (endpoint && interfaces.length > 0) service.Endpoints = interfaces.map(({ IpAddress }) => ({ ...endpoint, Host: IpAddress }));
    },
  ),
  StopService: operation({ ServiceId: optionalText, Terminate: optionalFlag, DeviceIpAddresses: optionalTexts }, (input, { state }) => {
    find(state.services, 'ServiceId', input.ServiceId).Status = { State: 'INACTIVE' };
  }),
  UpdateService: operation({ ServiceId: optionalText, Autostart: optionalFlag }, (input, { state }) => {
    Object.assign(find(state.services, 'ServiceId', input.ServiceId), input);
  }),

  CreateTags: operation(tags, ({ Tags }, { state }) => {
    state.tags = [...without(state.tags, Tags), ...Tags];
  }),
  DescribeTags: operation(paging, (input, { state }) => page('Tags', state.tags, input)),
  DeleteTags: operation(tags, ({ Tags }, { state }) => {
    state.tags = without(state.tags, Tags);
  }),

  ListAlerts: operation(
    {
      Namespace: optionalText,
      Name: optionalText,
      State: optionalText,
      Level: optionalText,
      SubscriptionState: optionalText,
      SubscriptionChannel: optionalText,
    },
    ({ SubscriptionState, SubscriptionChannel, ...filter }, { state }) => ({
      Alerts: state.alerts.filter(
        (alert) =>
          // A filter that would change nothing fits.
          isDeepStrictEqual({ ...alert, ...filter }, alert) &&
          (SubscriptionState ?? alert.Subscription.State) === alert.Subscription.State &&
          (!SubscriptionChannel || alert.Subscription.Channels.includes(SubscriptionChannel)),
      ),
    }),
  ),

  ListLogs: operation({ ...challenge, ...paging }, (input, { state, unlockMaterial }) => {
    checkChallenge(input, unlockMaterial);
    return page('Logs', state.logs, input);
  }),
  GetLog(input, { state, unlockMaterial }) {
    const { LogTyx, ...given } = read({ LogTyx: text, ...challenge }, input);
    checkChallenge(given, unlockMaterial);
    const log = find(state.logs, 'LogTyx', LogTyx);
    const headers = { 'content-type': 'application/octet-stream', 'content-disposition': `attachment; filename="${log.LogType}.log"` };
    return { status: 200, headers, size: log.EstimatedSizeBytes, body: endlessLog() };
  },
};

const notSimulated = `
  UnlockCluster AssociateDevice DisassociateDevice DescribeCluster DescribeClusteredService
  CreateClusterBootstrap StartClusterBootstrap UpdateClusterBootstrap DescribeClusterBootstrap
  RebootDisplay DescribeTimeSources UpdateTimeServers
  CreateDirectNetworkInterface DescribeDirectNetworkInterfaces UpdateDirectNetworkInterface DeleteDirectNetworkInterface
  GetNotificationConfiguration PutNotificationConfiguration
  CreateAutoStartConfiguration DescribeAutoStartConfigurations UpdateAutoStartConfiguration DeleteAutoStartConfiguration
  ListPciDevices AttachPciDevice DetachPciDevice ListUsbDevices AttachUsbDevice DetachUsbDevice
  CheckForUpdates DownloadUpdates InstallUpdates ConfigureAutoUpdateStrategy DescribeAutoUpdateStrategies
  ListAccessKeys GetSecretAccessKey ListCertificates GetCertificate DeleteCertificate
  SetAlertSubscription ListAlertHistory DescribeLogsExport StartLogsExport StopLogsExport
  OpenSupportChannel CloseSupportChannel DescribeReturnShippingLabel GetReturnShippingLabel
`.split(/\s+/);

const answeredWhileLocked = ['DescribeDevice', 'UnlockDevice', 'RebootDevice', 'ShutdownDevice'];

export function perform({ operation, input }: Call, device: Device): Answer {
  const run = operations[operation];
  if (!run && !notSimulated.includes(operation)) throw new Refusal('UnknownOperationException', `There is no operation ${operation}.`);
  if (device.state.lockState !== 'UNLOCKED' && !answeredWhileLocked.includes(operation)) {
    throw new Refusal('DeviceLockedException', `The device is locked. Unlock it before you call ${operation}.`);
  }
  if (!run) throw new Refusal('NotSimulatedException', `${operation} is not simulated yet.`);
  return run(input, device);
}

function operation<Members extends z.ZodRawShape>(
  members: Members,
  run: (input: ReturnType<typeof read<Members>>, device: Device) => object | undefined,
) {
  return (input: object, device: Device) => jsonAnswer(200, run(read(members, input), device) ?? {});
}

function read<Members extends z.ZodRawShape>(members: Members, input: object) {
  const result = z.strictObject(members).safeParse(input);
  if (result.success) return result.data;
  const reasons = result.error.issues.map(({ path, message }) => [...path, message].join(': '));
  throw new Refusal('BadRequestException', reasons.join('; '));
}

function find<Name extends string, Entry extends { [name in Name]: string }>(entries: Entry[], name: Name, value: string | undefined) {
  const found = entries.find((entry) => entry[name] === value);
  if (!found) throw new Refusal('NotFoundException', `Nothing here has the ${name} ${value}.`);
  return found;
}

function page(name: string, entries: object[] | string[], { MaxResults = entries.length, NextToken = '0' }) {
  const end = Number(NextToken) + MaxResults;
  return { [name]: entries.slice(Number(NextToken), end), NextToken: end < entries.length ? String(end) : undefined };
}

function addressFrom({ IpAddressAssignment, StaticIpAddressConfiguration: fixed }: z.infer<z.ZodObject<typeof addressing>>): Addressing {
  if (IpAddressAssignment === 'DHCP') return addressFromNetwork(randomInt(100, 255));
  if (!fixed) throw new Refusal('BadRequestException', 'A static address needs a StaticIpAddressConfiguration.');
  return { IpAddressAssignment, DefaultGateway: undefined, ...fixed };
}

type Tag = z.infer<typeof tags.Tags>[number];
const without = (all: Tag[], some: Tag[]) => all.filter(({ Key }) => !some.some((tag) => tag.Key === Key));

function checkChallenge(given: { AuthenticationChallenge: object }, { AuthenticationChallenge }: Device['unlockMaterial']) {
  if (isDeepStrictEqual(given.AuthenticationChallenge, AuthenticationChallenge)) return;
  throw new Refusal('WrongUnlockMaterialException', 'The authentication challenge is not the one of this device.');
}

function* endlessLog() {
  for (let hour = 1; ; hour++) yield Buffer.from(`hour ${hour}: all is well\n`.repeat(1000));
}
