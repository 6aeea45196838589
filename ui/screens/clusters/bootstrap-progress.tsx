/*
 * Shows the steps of a cluster from locked to ready, all derived from one number: how many are
 * done.
 */
import { StepProgress } from '../../../ui-kit/display/step-progress/step-progress.tsx';
import { isUnlocked } from '../../device/condition.ts';
import { useText } from '../../messages/text.tsx';
import type { ListedCluster, Member } from './members.ts';
import { useHasStorageJoined } from './use-cluster.ts';

/**
 * The order matters, because the number of steps done is also the index of the one that is
 * running.
 */
const steps = ['unlockDevices', 'shareData', 'joinServices', 'ready'] as const;

/** How many steps are done. */
const doneAt = new Map([
  ['METADATA_BOOTSTRAPPED', 2],
  ['POST_METADATA_BOOTSTRAPPED', 3],
  ['BOOTSTRAPPED', 4],
]);

interface BootstrapProgressProps {
  cluster: ListedCluster;
  /** Those that answer. */
  members: readonly Member[];
  bootstrap: string | undefined;
}

/** How far a cluster is on its way from locked to ready. */
export function BootstrapProgress({ cluster, members, bootstrap = '' }: BootstrapProgressProps) {
  const text = useText();
  // While one answering member is not unlocked, nothing counts as done. After that, a state
  // without an entry counts as 1, and METADATA_BOOTSTRAPPED gives 2, so joinServices is running.
  const done = members.every(isUnlocked) ? (doneAt.get(bootstrap) ?? 1) : 0;
  // Only that step uses the answer, so it is asked for only then.
  const hasStorageJoined = useHasStorageJoined(cluster, { enabled: steps[done] === 'joinServices' });
  return (
    <StepProgress
      horizontal
      aria-label={text('Clusters.progress', { cluster: cluster.name })}
      steps={steps.map((step, index) => ({
        title: text(`Clusters.step.${step}`),
        status: index < done ? 'success' : index === done ? 'loading' : 'not-started',
        details: step === 'joinServices' && index === done && hasStorageJoined === false ? text('Clusters.waitsForStorage') : undefined,
      }))}
    />
  );
}
