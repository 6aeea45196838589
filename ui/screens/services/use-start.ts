import { useQueryClient } from '@tanstack/react-query';
import type { DeviceInput } from '../../../bridge/contract.ts';
import { useDeviceAct } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { useFollow } from '../../device/follow.ts';
import { isOn, type Service, serviceQuery } from '../../device/services.ts';
import { isLost } from '../../parts/problem.tsx';

/** Milliseconds after which a start takes long. */
const timeout = 600_000;

/**
 * Gives what starts a service, waits until it runs or has failed, and gives it as it is then. It goes on when the page is left. `onSlow` is called
 * when that takes very long. One that runs by then, because a colleague has started it, is left alone: a second start would move it, and change who may use it.
 */
export function useStart(onSlow: () => void) {
  const { id } = useDevice();
  const queries = useQueryClient();
  const follow = useFollow();
  const start = useDeviceAct('StartService');
  return async (input: DeviceInput<'StartService'> & { ServiceId: string }) => {
    const query = serviceQuery(id, input.ServiceId);
    const wasOnAlready = isOn(await queries.fetchQuery({ ...query, staleTime: 0 }).catch(() => undefined));
    const startIt = () =>
      start.mutateAsync(input).catch(async (error) => {
        // Where only the answer was lost, the service starts all the same.
        if (!isLost(error) || !isOn(await follow(query, () => true))) throw error;
      });
    if (!wasOnAlready) await startIt();
    let hasBegun = false;
    const isOver = ({ Status: { State: state } = {} }: Service) => {
      if (state === 'ACTIVATING') hasBegun = true;
      return state === 'ACTIVE' || state === 'ERROR' || (hasBegun && state !== undefined && state !== 'ACTIVATING');
    };
    const ended = await follow(query, isOver, timeout);
    if (!ended) onSlow();
    const service = ended ?? (await follow(query, isOver));
    return { ...service, wasOnAlready };
  };
}
