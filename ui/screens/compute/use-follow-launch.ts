import { useQueryClient } from '@tanstack/react-query';
import { computeQuery, renewDevice } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { useFollow } from '../../device/follow.ts';
import { type Instance, instanceName, instancesOf } from '../../device/instances.ts';
import type { VirtualInterface } from '../../device/virtual-interfaces.ts';
import { useText } from '../../messages/text.tsx';
import { dismiss, type News, tell } from '../../news.tsx';
import { perform } from '../../parts/use-act.ts';
import { places } from '../../place.ts';
import { type LaunchProgress, watchLaunch } from './launch-progress.ts';

const newsOf = (instance: string) => `launch of ${instance}`;

/** What was told of the launch of an instance, like its address, is no longer so. */
export const forgetLaunch = ({ InstanceId = '' }: Instance) => dismiss(newsOf(InstanceId));

/** The instances that the operator stops or deletes herself: that they do not run is no news. */
const ended = new Set<string>();

/** Goes along with `act`, which stops or deletes an instance. */
export async function endLaunch(instance: Instance, act: Promise<unknown>) {
  const { InstanceId = '' } = instance;
  ended.add(InstanceId);
  await act.catch((error) => {
    ended.delete(InstanceId);
    throw error;
  });
  forgetLaunch(instance);
}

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

    const progressIn = watchLaunch(InstanceId);
    /** Waits until it is no longer as before, and gives how it is then. */
    const goOnFrom = async (before: LaunchProgress) => {
      let progress = before;
      await follow(computeQuery(id, 'DescribeInstances', {}), (answer) => {
        progress = progressIn(answer);
        return progress !== before;
      });
      return progress as Exclude<LaunchProgress, 'starting'>;
    };
    const tellReason = (reason: Exclude<LaunchProgress, 'starting' | 'running'>) => {
      if (ended.has(InstanceId)) return;
      tellOf({ type: 'warning', header: text('Compute.notRunning', { instance }), content: text(`Compute.notRunning.${reason}`) });
    };
    const goOn = async () => {
      let progress = await goOnFrom('starting');
      if (progress === 'slow') {
        tellReason(progress);
        progress = await goOnFrom(progress);
      }
      if (progress !== 'running') return tellReason(progress);
      if (!VirtualNetworkInterfaceTyx) return tellOf({ type: 'success', content: text('Compute.runs', { instance }) });
      hasAddress ||= await giveAddress();
      await renewDevice(queries, id);
      const instances = instancesOf(queries.getQueryData(computeQuery(id, 'DescribeInstances', {}).queryKey) ?? {});
      // A colleague may have given it to another one meanwhile.
      const isTaken = instances.some(({ InstanceId: other, PublicIpAddress }) => other !== InstanceId && PublicIpAddress === address);
      if (hasAddress && !isTaken) return tellOf({ type: 'success', content: text('Compute.runsAt', { instance, address }) });
      tellOf({
        type: 'warning',
        header: text('Compute.addressNotGiven', { instance }),
        content: text('Compute.addressNotGivenText', { address }),
      });
    };
    if (hasAddress || !VirtualNetworkInterfaceTyx) return goOn();
    // Closing Tessary before would leave it without one.
    return perform(`launch of ${InstanceId} on ${id}`, text('Compute.giveAddressTo', { instance }), goOn);
  };
}
