import { type QueryClient, QueryObserver, useQueryClient } from '@tanstack/react-query';
import { computeQuery, renewDevice } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { type Instance, instanceName } from '../../device/instances.ts';
import type { VirtualInterface } from '../../device/virtual-interfaces.ts';
import { type MessageId, useText } from '../../messages/text.tsx';
import { tell } from '../../news.tsx';

/** Milliseconds after which Tessary no longer waits for an instance. */
const patience = 600_000;

/** Why an instance does not run, by the state that it has instead. */
const reasons: { readonly [state: string]: MessageId } = {
  '': 'Compute.notRunning.slow',
  stopping: 'Compute.notRunning.stopped',
  stopped: 'Compute.notRunning.stopped',
};

/**
 * Gives what follows a launched instance until it runs, gives it the address of a virtual interface, and tells the operator how it went. It goes
 * on when the page is left.
 */
export function useFollowLaunch() {
  const text = useText();
  const queries = useQueryClient();
  const { id, name: device } = useDevice();
  return async (launched: Instance, { VirtualNetworkInterfaceTyx, IpAddress: address = '' }: VirtualInterface) => {
    const { InstanceId = '' } = launched;
    const instance = instanceName(launched);
    const giveAddress = () =>
      bridge.callCompute({ id, operation: 'AssociateAddress', input: { PublicIpAddress: address, InstanceId } }).then(
        () => true,
        () => false,
      );
    // The sooner it has its address, the less somebody else takes it; but some devices give one only to an instance that runs.
    let hasAddress = VirtualNetworkInterfaceTyx !== undefined && (await giveAddress());
    const state = await stateAfterStart(queries, id, InstanceId);
    if (state !== 'running') {
      const reason = reasons[state ?? ''] ?? 'Compute.notRunning.terminated';
      return tell({ type: 'warning', header: text('Compute.notRunning', { instance }), content: text(reason) });
    }
    if (!VirtualNetworkInterfaceTyx) return tell({ type: 'success', content: text('Compute.runs', { instance }) });
    hasAddress ||= await giveAddress();
    await renewDevice(queries, id);
    if (hasAddress) return tell({ type: 'success', content: text('Compute.runsAt', { instance, address }) });
    tell({
      type: 'warning',
      header: text('Compute.addressNotGiven', { instance }),
      content: text('Compute.addressNotGivenText', { device, address }),
    });
  };
}

/** Waits until an instance no longer starts, and gives the state that it is in then; none when that takes too long. */
const stateAfterStart = (queries: QueryClient, id: string, instance: string) =>
  new Promise<string | undefined>((resolve) => {
    const end = Date.now() + patience;
    const observer = new QueryObserver(queries, computeQuery(id, 'DescribeInstances', {}));
    observer.subscribe(({ data }) => {
      const instances = data?.Reservations?.flatMap(({ Instances = [] }) => Instances) ?? [];
      const state = instances.find(({ InstanceId }) => InstanceId === instance)?.State?.Name;
      const isStarting = state === undefined || state === 'pending';
      if (isStarting && Date.now() < end) return;
      observer.destroy();
      resolve(isStarting ? undefined : state);
    });
  });
