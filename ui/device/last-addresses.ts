import type { DeviceAnswer } from '../../bridge/contract.ts';
import { createKeptStore } from '../store.ts';
import { useDevice } from './device.tsx';
import { stateOfService } from './words.ts';

interface Reached {
  readonly service: string;
  readonly addresses: readonly string[];
}

/** Where the services of each device were reached when they last ran. One that has stopped does not tell it, and its users expect it there. */
const kept = createKeptStore<{ readonly [device: string]: readonly Reached[] | undefined }>('last addresses', {});

export function noteAddresses(device: string, service: string, described: DeviceAnswer<'DescribeService'>) {
  const { Endpoints = [] } = described;
  const addresses = Endpoints.flatMap(({ Host }) => Host || []);
  const { [device]: all = [] } = kept.get();
  const before = all.find((each) => each.service === service);
  // One that has never run is to use that of its last try again.
  const isItsOwn = stateOfService(described) === 'running' || !before;
  if (!isItsOwn || addresses.length === 0 || before?.addresses.join() === addresses.join()) return;
  kept.change({ [device]: [...all.filter((each) => each !== before), { service, addresses }] });
}

/** An interface has another address: a service that has stopped is to be reached there when it starts again. */
export function moveAddress(device: string, before: string | undefined, after: string | undefined) {
  const { [device]: all = [] } = kept.get();
  const moved = (address: string) => (after && address === before ? after : address);
  kept.change({ [device]: all.map(({ service, addresses }) => ({ service, addresses: addresses.map(moved) })) });
}

export const forgetAddresses = (device: string) => kept.change({ [device]: undefined });

/** Gives those of a service of the current device. */
export function useLastAddresses() {
  const { id } = useDevice();
  const { [id]: all = [] } = kept.use();
  return (service: string | undefined) => all.find((each) => each.service === service)?.addresses ?? [];
}
