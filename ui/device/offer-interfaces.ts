import type { Port } from './ports.ts';
import type { VirtualInterface } from './virtual-interfaces.ts';

/** What is known of a device's interfaces just now. */
export interface Known {
  readonly ports: readonly Port[] | undefined;
  readonly virtual: readonly VirtualInterface[] | undefined;
  /** Gives what is reached at an address: nothing if it is empty, and undefined as long as that is not known. */
  readonly usersOf: (address: string | undefined) => string | undefined;
  /** Where the service that is to be started was reached when it last ran. */
  readonly lastAddresses: readonly string[];
}

interface Chosen {
  readonly port?: Port | undefined;
  readonly virtual?: VirtualInterface | undefined;
}

/** Whether something may still be told that changes what there is to choose. */
export const isUnclear = ({ ports, virtual, usersOf }: Known) =>
  !ports || !virtual || virtual.some(({ IpAddress }) => !IpAddress || usersOf(IpAddress) === undefined);

/** `isLate`: what is unclear by now is waited for no longer. A device refuses an address that is taken. */
export function offerInterfaces(known: Known, isLate: boolean, chosen: Chosen = {}) {
  const { ports, virtual, usersOf, lastAddresses } = known;
  const isFree = (address: string | undefined) => {
    const users = usersOf(address);
    return users === undefined && !isLate ? undefined : !users;
  };
  const last = virtual?.find(({ IpAddress = '' }) => lastAddresses.includes(IpAddress));
  const lastPort = ports?.find(({ PhysicalNetworkInterfaceId: id }) => id === last?.PhysicalNetworkInterfaceId);
  const canUseLast = () => {
    if (lastAddresses.length === 0) return false;
    if (!virtual || !ports) return undefined;
    if (last && lastPort) return isFree(last.IpAddress);
    // One may be about to get it from the network.
    return virtual.every(({ IpAddress }) => IpAddress) || isLate ? false : undefined;
  };

  const port = chosen.port?.PhysicalNetworkInterfaceId;
  const onPort = virtual?.filter(({ PhysicalNetworkInterfaceId: id }) => id === port) ?? [];
  const free = onPort.filter(({ IpAddress }) => isFree(IpAddress));
  const existing = chosen.virtual ?? free.find((each) => each === last) ?? free.find(({ IpAddress }) => IpAddress) ?? free[0];
  const existingNow = virtual?.find(({ VirtualNetworkInterfaceTyx: tyx }) => tyx === existing?.VirtualNetworkInterfaceTyx);
  // It may have got its address after it was chosen.
  const address = existing?.IpAddress ?? existingNow?.IpAddress;
  const isTaken = !existingNow || existingNow.IpAddress !== address || Boolean(usersOf(address));
  return {
    isFree,
    /** Whether the service can be reached where it was last, and undefined as long as nobody knows. */
    canUseLast: canUseLast(),
    usualPort: lastPort ?? ports?.find(({ IpAddress }) => IpAddress) ?? ports?.[0],
    /** The virtual interfaces of the chosen port. */
    onPort,
    /** The one that was chosen, else the one to be offered first. */
    existing,
    address,
    /** What was chosen can't be had any more. */
    isPortGone: chosen.port !== undefined && (ports?.every(({ PhysicalNetworkInterfaceId: id }) => id !== port) ?? false),
    isAddressGone: existing !== undefined && virtual !== undefined && isTaken,
  };
}
