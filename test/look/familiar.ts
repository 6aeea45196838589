/** The simulated devices are all on this computer, in folders that nobody knows. The page shows addresses and paths as an operator has them. */
import type { Bridge } from '../../bridge/contract.ts';
import type { Device } from '../device/types.ts';

type Replace = (text: string) => string;

export function withFamiliarNames(calls: Bridge, devices: { readonly [name: string]: Device }): Bridge {
  const addresses = Object.values(devices).map(({ address }, index) => [address, `10.20.4.${60 + index}`] as const);
  const find: Replace = (typed) => addresses.find(([, shown]) => shown === typed)?.[0] ?? typed;
  const file = [process.env.BRENN_CREDENTIALS_FILE ?? '', '/home/alma/.brenn/credentials'] as const;

  /** `id`: the device that answers. What it says of its own ports has no port number. */
  const show = async (id: string | undefined): Promise<Replace> => {
    const device = id && (await calls.listDevices()).devices.find((listed) => listed.id === id);
    const own = addresses.find(([real]) => device && real === device.address)?.[1];
    const pairs = [...addresses, file, ...(own ? [['127.0.0.1', own] as const] : [])];
    return (text) => pairs.reduce((changed, [real, shown]) => changed.replaceAll(real, shown), text);
  };

  const translated = Object.entries(calls).map(([name, call]) => [
    name,
    async (input: { id?: string } | undefined) => {
      try {
        const answer = await (call as (input: unknown) => Promise<unknown>)(inAll(input, find));
        return inAll(answer, await show(input?.id));
      } catch (error) {
        throw Object.assign(error as Error, inAll({ ...(error as Error) }, await show(input?.id)));
      }
    },
  ]);
  return Object.fromEntries(translated);
}

/** Replaces the texts in a value, however deep they are. */
function inAll(value: unknown, replace: Replace): unknown {
  if (typeof value === 'string') return replace(value);
  if (Array.isArray(value)) return value.map((item) => inAll(item, replace));
  if (value === null || typeof value !== 'object' || Object.getPrototypeOf(value) !== Object.prototype) return value;
  return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, inAll(member, replace)]));
}
