/*
 * Describes, starts, stops and configures the services in the device's state. Each call looks its
 * service up with `find` and changes that very object, so later calls and a restart see the
 * result. Starting and stopping hand their steps to `pass` together with the start time. The
 * settings for notifications lie on the service too, but have their own calls.
 */
import { z } from 'zod';
import { endpoint, endpointsOf, type Service } from '../state/services.ts';
import { pass } from '../state/time.ts';
import type { State } from '../state.ts';
import { capacitiesOf } from './capacities.ts';
import { checkIsFree } from './network.ts';
import { find, type Operations, operation, optionalFlag, optionalText, optionalTexts, page, paging, text } from './operation.ts';

/**
 * Each entry is a single IPv4 address or a block in CIDR notation.
 */
const hosts = z.array(z.union([z.ipv4(), z.cidrv4()])).optional();

/** Services that the device hosts, and the notifications that they send. */
export const serviceOperations: Operations = {
  ListServices: operation(paging, (input, { state }) => {
    const ids = state.services.map(({ ServiceId }) => ServiceId);
    return page('ServiceIds', ids, input);
  }),
  DescribeService: operation({ ServiceId: text, DeviceIpAddresses: optionalTexts }, (input, { state }) => {
    const found = find(state.services, 'ServiceId', input.ServiceId);
    // The notification settings are split off here, so the description does not show them.
    // `GetNotificationConfiguration` does.
    const { notifications, ...service } = found;
    const { Status } = service;
    // Endpoints have no status of their own in this answer: each one repeats that of the service.
    const endpoints = endpointsOf(found).map((endpoint) => ({ ...endpoint, DeviceId: state.deviceId, Status }));
    return { ...service, Endpoints: endpoints, Storage: storageOf(service, state) };
  }),
  StartService: operation(
    {
      ServiceId: optionalText,
      VirtualNetworkInterfaceTyxs: optionalTexts,
      ServiceConfiguration: z.strictObject({ AllowedHosts: hosts }).optional(),
      Autostart: optionalFlag,
      DeviceIpAddresses: optionalTexts,
    },
    ({ ServiceId, VirtualNetworkInterfaceTyxs = [], DeviceIpAddresses: _, ...settings }, { state }) => {
      const service = find(state.services, 'ServiceId', ServiceId);
      // The interfaces are looked up before anything is written to the service, so an unknown one
      // is refused and leaves the service as it was.
      const addresses = VirtualNetworkInterfaceTyxs.map((tyx) => {
        const { IpAddress = '' } = find(state.virtualInterfaces, 'VirtualNetworkInterfaceTyx', tyx);
        checkIsFree(state, IpAddress, service.ServiceId);
        return IpAddress;
      });
      const port = service.ServiceId === 'ruxel' ? state.computePort : undefined;
      // Compute is always reached at the first port too, since that is where the caller is.
      const first = port || addresses.length === 0 ? [state.physicalInterfaces[0]?.IpAddress ?? ''] : [];
      const endpoints = [...first, ...addresses].map((host) => endpoint(service.ServiceId, host, port));
      // The endpoints are replaced as a whole, not added to. `settings` holds no more than the
      // configuration and the autostart flag, and one that the caller left out keeps its earlier
      // value.
      Object.assign(service, settings, { Endpoints: endpoints });
      pass(state, state.startTime, service, 'Status', [{ State: 'ACTIVATING' }, { State: 'ACTIVE' }]);
    },
  ),
  StopService: operation({ ServiceId: optionalText, Terminate: optionalFlag, DeviceIpAddresses: optionalTexts }, (input, { state }) => {
    const service = find(state.services, 'ServiceId', input.ServiceId);
    // The endpoints stay on the service. `restart` looks at them and at the autostart flag, so a
    // stopped service can be active again after a restart.
    pass(state, state.startTime, service, 'Status', [{ State: 'DEACTIVATING' }, { State: 'INACTIVE' }]);
  }),
  UpdateService: operation({ ServiceId: optionalText, Autostart: optionalFlag }, (input, { state }) => {
    // The input also holds the id, but it equals the one just found, so writing it back changes
    // nothing.
    Object.assign(find(state.services, 'ServiceId', input.ServiceId), input);
  }),

  GetNotificationConfiguration: operation(
    { ServiceId: text },
    (input, { state }) => find(state.services, 'ServiceId', input.ServiceId).notifications,
  ),
  PutNotificationConfiguration: operation(
    {
      ServiceId: text,
      Enabled: z.boolean(),
      BrokerEndpoint: optionalText,
      CaCertificate: optionalText,
      Type: z.literal('EMAIL').optional(),
      Recipients: optionalTexts,
      Username: optionalText,
      Password: optionalText,
      Sender: optionalText,
    },
    ({ ServiceId, BrokerEndpoint, CaCertificate, Password, ...shown }, { state }) => {
      const service = find(state.services, 'ServiceId', ServiceId);
      // Later spreads win, so what is given replaces what was saved and the rest stays. The broker
      // is stored under another spelling, `BrokerEndPoint`, and only if it is given. The password
      // and the CA certificate are taken out above and are not kept, so they do not appear when
      // the settings are read.
      service.notifications = { ...service.notifications, ...shown, ...(BrokerEndpoint && { BrokerEndPoint: BrokerEndpoint }) };
      return { Message: 'The notification settings are saved.' };
    },
  ),
};

/** Instances lie on the fast storage where there is some, files on the other. A service that does not run has none. */
function storageOf({ ServiceId, Status }: Pick<Service, 'ServiceId' | 'Status'>, state: State) {
  if (Status.State === 'INACTIVE' || ServiceId === 'vantro') return undefined;
  const capacities = capacitiesOf(state);
  // Where no capacity has that name, as with the model "Pelliq", "ruxel" falls back to the first
  // capacity like the others.
  const storage = (ServiceId === 'ruxel' && capacities.find(({ Name }) => Name === 'Fast storage')) || capacities[0];
  return storage && { TotalSpaceBytes: storage.Total, FreeSpaceBytes: storage.Available };
}
