import { useQueryClient } from '@tanstack/react-query';
import type { DeviceInput } from '../../../bridge/contract.ts';
import { useDeviceAct } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { useFollow } from '../../device/follow.ts';
import { type Service, serviceQuery } from '../../device/services.ts';
import { isOn, stateOfService } from '../../device/words.ts';
import { isLost, PageProblem } from '../../parts/problem.tsx';
import { sentenceCase } from '../../parts/state-label.tsx';
import type { Steps } from '../../parts/use-act.ts';
import { watchStart } from './end-of-start.ts';

/** The id of the start of a service, and of what is told of it. */
export const startOf = (device: string, service = '') => `start of ${service} on ${device}`;

/** What a service says of its state, or the state itself. */
export const detailsOf = ({ Status: { State = '', Details = sentenceCase(State) } = {} }: Service) => Details;

/** Milliseconds after which a start takes too long to be waited for. */
const timeout = 600_000;

/**
 * Gives what starts a service, waits until it runs, and gives it as it is then, or nothing where that takes too long. A service that has failed throws
 * why. One that runs already, because a colleague has started it, is left alone: a second start would move it, and change who may use it.
 */
export function useStart() {
  const { id } = useDevice();
  const queries = useQueryClient();
  const follow = useFollow();
  const start = useDeviceAct('StartService');
  return async (input: DeviceInput<'StartService'> & { ServiceId: string }, { beforehand, afterwards }: Steps) => {
    const query = serviceQuery(id, input.ServiceId);
    const before = await beforehand(queries.fetchQuery({ ...query, staleTime: 0 }).catch(() => undefined));
    const wasOnAlready = isOn(before);
    const hasBegun = (now: Service | undefined) =>
      isOn(now) || (stateOfService(now) === 'unclear' && now?.Status?.State !== before?.Status?.State);
    const startIt = () =>
      start.mutateAsync(input).catch(async (error) => {
        // Where only the answer was lost, the service starts all the same.
        if (!isLost(error) || !hasBegun(await follow(query, () => true))) throw error;
      });
    if (!wasOnAlready) await startIt();
    const hasEnded = watchStart(Date.now());
    // One that has not said how it is, and still does not, may never say it.
    const isMute = (now: Service) => !stateOfService(before) && !stateOfService(now);
    const service = await afterwards(follow(query, (now) => isMute(now) || hasEnded(now), timeout));
    if (!service) return undefined;
    const hasFailed = !['running', 'unclear'].includes(stateOfService(service) ?? 'unclear');
    if (hasFailed) throw new PageProblem({ kind: 'failed', message: detailsOf(service), code: service.Status?.State ?? '' });
    return { ...service, wasOnAlready };
  };
}
