import { useQueryClient } from '@tanstack/react-query';
import type { ComputeAnswer } from '../../../bridge/contract.ts';
import { computeQuery, renewDevice } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { useFollow } from '../../device/follow.ts';
import { type Instance, instanceName, instancesOf } from '../../device/instances.ts';
import type { VirtualInterface } from '../../device/virtual-interfaces.ts';
import { type MessageId, useText } from '../../messages/text.tsx';
import { type News, tell } from '../../news.tsx';
import { places } from '../../place.ts';

/** Milliseconds after which an instance takes long to start. */
const timeout = 600_000;

/** Why an instance does not run, by the state that it has instead. */
const reasons = new Map<string | undefined, MessageId>([
  ['stopping', 'Compute.notRunning.stopped'],
  ['stopped', 'Compute.notRunning.stopped'],
]);

/** What was told of the launch of an instance. */
export const newsOf = (instance: string) => `launch of ${instance}`;

/**
 * Gives what follows a launched instance until it runs, gives it the address of a virtual interface, and tells the operator how it went. It goes
 * on when the page is left.
 */
export function useFollowLaunch() {
  const text = useText();
  const queries = useQueryClient();
  const follow = useFollow();
  const { id, name: device } = useDevice();
  return async (launched: Instance, { VirtualNetworkInterfaceTyx, IpAddress: address = '' }: VirtualInterface) => {
    const { InstanceId = '' } = launched;
    const instance = instanceName(launched);
    const tellOf = (news: News) => tell({ id: newsOf(InstanceId), device, place: places.device(id, 'compute'), ...news });
    const giveAddress = () =>
      bridge.callCompute({ id, operation: 'AssociateAddress', input: { PublicIpAddress: address, InstanceId } }).then(
        () => true,
        () => false,
      );
    // The sooner it has its address, the less somebody else takes it; but some devices give one only to an instance that runs.
    let hasAddress = VirtualNetworkInterfaceTyx !== undefined && (await giveAddress());

    let state: string | undefined;
    const hasStarted = (answer: ComputeAnswer<'DescribeInstances'>) => {
      state = instancesOf(answer).find((each) => each.InstanceId === InstanceId)?.State?.Name;
      return state !== undefined && state !== 'pending';
    };
    const all = computeQuery(id, 'DescribeInstances', {});
    if (!(await follow(all, hasStarted, timeout))) {
      tellOf({ type: 'warning', header: text('Compute.notRunning', { instance }), content: text('Compute.notRunning.slow') });
      await follow(all, hasStarted);
    }
    if (state !== 'running') {
      const reason = reasons.get(state) ?? 'Compute.notRunning.terminated';
      return tellOf({ type: 'warning', header: text('Compute.notRunning', { instance }), content: text(reason) });
    }
    if (!VirtualNetworkInterfaceTyx) return tellOf({ type: 'success', content: text('Compute.runs', { instance }) });
    hasAddress ||= await giveAddress();
    await renewDevice(queries, id);
    if (hasAddress) return tellOf({ type: 'success', content: text('Compute.runsAt', { instance, address }) });
    tellOf({
      type: 'warning',
      header: text('Compute.addressNotGiven', { instance }),
      content: text('Compute.addressNotGivenText', { address }),
    });
  };
}
