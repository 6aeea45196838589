import { StepProgress } from '../../../ui-kit/display/step-progress/step-progress.tsx';
import { useText } from '../../messages/text.tsx';
import { type ListedCluster, type Member, useClusterData } from './use-cluster.ts';

interface BootstrapProgressProps {
  cluster: ListedCluster;
  /** What the cluster says of its start. */
  state: string | undefined;
  members: readonly Member[] | undefined;
}

const steps = ['unlockDevices', 'shareData', 'joinServices', 'ready'] as const;

/** How many steps are done. */
const doneAt: { readonly [state: string]: number } = { METADATA_BOOTSTRAPPED: 2, POST_METADATA_BOOTSTRAPPED: 3, BOOTSTRAPPED: 4 };

/** How far a cluster is on its way from locked to ready. */
export function BootstrapProgress({ cluster, state = '', members = [] }: BootstrapProgressProps) {
  const text = useText();
  const isEachUnlocked = members.every(({ UnlockStatus }) => UnlockStatus?.State === 'UNLOCKED');
  const done = isEachUnlocked ? (doneAt[state] ?? 1) : 0;
  const { data } = useClusterData(cluster, 'DescribeClusteredService', { ClusteredServiceName: 'lodix' }, { enabled: done === 2 });
  return (
    <StepProgress
      horizontal
      aria-label={text('Clusters.progress', { cluster: cluster.name })}
      steps={steps.map((step, index) => ({
        title: text(`Clusters.step.${step}`),
        status: index < done ? 'success' : index === done ? 'loading' : 'not-started',
        details:
          step === 'joinServices' && index === done && data?.ServiceClusterFormed === false ? text('Clusters.waitsForStorage') : undefined,
      }))}
    />
  );
}
