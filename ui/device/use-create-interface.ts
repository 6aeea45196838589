import type { DeviceAnswer } from '../../bridge/contract.ts';
import type { AddressAssignment } from '../parts/address-fields.tsx';
import { PageProblem } from '../parts/problem.tsx';
import { deviceQuery, useDeviceAct } from './data.ts';
import { useDevice } from './device.tsx';
import { useFollow } from './follow.ts';
import { useFindCreated } from './use-find-created.ts';
import type { VirtualInterface } from './virtual-interfaces.ts';

/** Milliseconds in which a network usually gives an address. */
const timeout = 60_000;

/** Gives what creates a virtual interface, and what waits until the network has given one its address. */
export function useCreateInterface() {
  const { id } = useDevice();
  const follow = useFollow();
  const findCreated = useFindCreated();
  const create = useDeviceAct('CreateVirtualNetworkInterface');
  const list = deviceQuery(id, 'DescribeVirtualNetworkInterfaces', {});
  return {
    /** Gives the interfaces that there are, if the device says so. What it is just telling the page may be older than the last one. */
    listInterfaces: (): Promise<readonly VirtualInterface[] | undefined> =>
      bridge.callDevice({ id, operation: 'DescribeVirtualNetworkInterfaces', input: {} }).then(
        ({ VirtualNetworkInterfaces = [] }) => VirtualNetworkInterfaces,
        () => undefined,
      ),
    /** `before`: the interfaces that were there, if that is known. */
    createInterface(port: string, assignment: AddressAssignment, before?: readonly VirtualInterface[]) {
      return create
        .mutateAsync({ PhysicalNetworkInterfaceId: port, ...assignment })
        .then(({ VirtualNetworkInterface: created }) => {
          if (created) return created;
          throw new PageProblem({ kind: 'unreadable' });
        })
        .catch(
          findCreated({
            list,
            entriesOf: ({ VirtualNetworkInterfaces }) => VirtualNetworkInterfaces,
            keyOf: ({ VirtualNetworkInterfaceTyx }) => VirtualNetworkInterfaceTyx,
            before,
            isLike: ({ PhysicalNetworkInterfaceId }) => PhysicalNetworkInterfaceId === port,
          }),
        );
    },
    async withAddress(wanted: VirtualInterface): Promise<VirtualInterface> {
      const find = ({ VirtualNetworkInterfaces: all = [] }: DeviceAnswer<'DescribeVirtualNetworkInterfaces'>) =>
        all.find(({ VirtualNetworkInterfaceTyx: tyx, IpAddress }) => tyx === wanted.VirtualNetworkInterfaceTyx && IpAddress);
      const answer = wanted.IpAddress ? undefined : await follow(list, (now) => find(now) !== undefined, timeout);
      const found = answer ? find(answer) : wanted;
      if (!found?.IpAddress) throw new PageProblem({ kind: 'noAddress' });
      return found;
    },
  };
}
