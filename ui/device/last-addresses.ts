import type { DeviceAnswer } from '../../bridge/contract.ts';
import { createKeptStore } from '../store.ts';
import { useDevice } from './device.tsx';
import { stateOfService } from './words.ts';

interface Reached {
  readonly service: string;
  readonly addresses: readonly string[];
  /** It was only to be reached there: it has not run yet. */
  readonly isTried?: boolean;
}

/** Where the services of each device were reached when they last ran. One that has stopped does not tell it, and its users expect it there. */
const kept = createKeptStore<{ readonly [device: string]: readonly Reached[] | undefined }>('last addresses', {});

export function noteAddresses(device: string, service: string, described: DeviceAnswer<'DescribeService'>) {
  const { Endpoints = [] } = described;
  const addresses = Endpoints.flatMap(({ Host }) => Host || []);
  const { [device]: all = [] } = kept.get();
  const before = all.find((each) => each.service === service);
  const isTried = stateOfService(described) !== 'running';
  // One that has never run is to use that of its last try again.
  const isItsOwn = !isTried || !before || before.isTried;
  const isKnown = before?.addresses.join() === addresses.join() && Boolean(before.isTried) === isTried;
  if (!isItsOwn || addresses.length === 0 || isKnown) return;
  kept.change({ [device]: [...all.filter((each) => each !== before), { service, addresses, isTried }] });
}

/** An interface has another address: a service that has stopped is to be reached there when it starts again. */
export function moveAddress(device: string, before: string | undefined, after: string | undefined) {
  const { [device]: all = [] } = kept.get();
  const moved = (address: string) => (after && address === before ? after : address);
  kept.change({ [device]: all.map((each) => ({ ...each, addresses: each.addresses.map(moved) })) });
}

export const forgetAddresses = (device: string) => kept.change({ [device]: undefined });

function useReached() {
  const { id } = useDevice();
  const { [id]: all = [] } = kept.use();
  return (service: string | undefined) => all.find((each) => each.service === service);
}

/** Gives those of a service of the current device. */
export function useLastAddresses() {
  const reached = useReached();
  return (service: string | undefined) => reached(service)?.addresses ?? [];
}

/** Whether a service of the current device has run before, as far as Tessary has seen it. */
export function useHasRun(service: string) {
  const reached = useReached()(service);
  return reached !== undefined && !reached.isTried;
}
