import type { ComputeAnswer } from '../../../bridge/contract.ts';
import { instancesOf } from '../../device/instances.ts';

export type LaunchProgress = 'starting' | 'slow' | 'running' | 'stopped' | 'terminated' | 'gone' | 'neverListed';

/** Milliseconds after which an instance takes long to start. */
const usualTime = 600_000;

/** So many answers in a row may leave an instance out: a new one takes a while to be listed. They come every two seconds, or more slowly. */
const patience = { withNew: 30, withListed: 5 };

const progressOf = new Map<string | undefined, LaunchProgress>([
  ['running', 'running'],
  ['stopping', 'stopped'],
  ['stopped', 'stopped'],
  ['shutting-down', 'terminated'],
  ['terminated', 'terminated'],
]);

/** Gives what reads from each answer of a compute service how the launch of an instance goes. A device that is silent says nothing of that. */
export function watchLaunch(id: string) {
  const begin = performance.now();
  let progress: LaunchProgress = 'starting';
  let wasListed = false;
  let missing = 0;
  return (answer: ComputeAnswer<'DescribeInstances'>) => {
    const instance = instancesOf(answer).find(({ InstanceId }) => InstanceId === id);
    if (instance) {
      wasListed = true;
      missing = 0;
      progress = progressOf.get(instance.State?.Name) ?? (performance.now() - begin < usualTime ? 'starting' : 'slow');
    } else {
      missing++;
      if (missing > (wasListed ? patience.withListed : patience.withNew)) progress = wasListed ? 'gone' : 'neverListed';
    }
    return progress;
  };
}
