import { useQueryClient } from '@tanstack/react-query';
import { UnlockDialog } from '../../device/unlock-dialog.tsx';
import { useText } from '../../messages/text.tsx';
import { dismiss, TryAgain, tell, tellElsewhere } from '../../news.tsx';
import { places } from '../../place.ts';
import { endOfUnlocking } from './end-of-unlocking.ts';
import type { ListedCluster } from './use-cluster.ts';
import { useClusterAct } from './use-cluster-act.tsx';

interface UnlockClusterProps {
  cluster: ListedCluster;
  onClose: () => void;
}

/** Unlocks all members of a cluster at once. */
export function UnlockClusterDialog({ cluster, onClose }: UnlockClusterProps) {
  const tellEnd = useTellEnd(cluster);
  const { act: unlockCluster, choice } = useClusterAct(cluster, 'UnlockCluster');
  const send: typeof bridge.unlockDevice = async ({ manifestSecret, authenticationChallenge }) => {
    await unlockCluster({ ManifestSecret: manifestSecret, AuthenticationChallenge: authenticationChallenge });
    tellEnd();
  };
  return (
    <UnlockDialog device={cluster} send={send} onClose={onClose}>
      {choice}
    </UnlockDialog>
  );
}

function useTellEnd(cluster: ListedCluster) {
  const text = useText();
  const queries = useQueryClient();
  const id = `unlocking ${cluster.id}`;
  return async () => {
    // What was told before is no longer so.
    dismiss(id);
    const end = await endOfUnlocking(queries, cluster);
    const title = text(`Clusters.${end}`, { cluster: cluster.name });
    if (end === 'unlocked') return tellElsewhere(places.clusters, { id, type: 'success', content: title });
    const type = end === 'lockedAgain' ? 'error' : 'warning';
    const action = <TryAgain dialog={(onClose) => <UnlockClusterDialog cluster={cluster} onClose={onClose} />} />;
    tell({ id, type, header: title, content: text(`Clusters.${end}Text`), action });
  };
}
