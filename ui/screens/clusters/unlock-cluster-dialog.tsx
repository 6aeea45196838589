/*
 * Sends unlock material to a cluster as a whole and later tells how that ended. The dialog hands
 * over the secret, `useClusterAct` passes it on, and once it is accepted `endOfUnlocking` is
 * followed in the background. Its result becomes news, with another try offered where members are
 * still locked.
 */
import { useQueryClient } from '@tanstack/react-query';
import { UnlockDialog } from '../../device/unlock-dialog.tsx';
import { UntilUnlocked } from '../../device/until-unlocked.tsx';
import { useText } from '../../messages/text.tsx';
import { dismiss, TryAgain, tell, tellElsewhere } from '../../news.tsx';
import { places } from '../../place.ts';
import { endOfUnlocking } from './end-of-unlocking.ts';
import type { ListedCluster } from './members.ts';
import { useClusterAct } from './use-cluster-act.tsx';

interface UnlockClusterProps {
  cluster: ListedCluster;
  onClose: () => void;
}

/** Unlocks all members of a cluster at once. */
export function UnlockClusterDialog({ cluster, onClose }: UnlockClusterProps) {
  const tellEnd = useTellEnd(cluster);
  const { act: unlockCluster, choice } = useClusterAct(cluster, 'UnlockCluster');
  // Takes the shape of unlocking a single device, so that the same dialog serves a cluster; only
  // the names of the fields change.
  const send: typeof bridge.unlockDevice = async ({ manifestSecret, authenticationChallenge }) => {
    // If this rejects, the error goes back to the dialog and no end is waited for.
    await unlockCluster({ ManifestSecret: manifestSecret, AuthenticationChallenge: authenticationChallenge });
    // Not awaited, as the members may be on their way for long after they have accepted.
    void tellEnd();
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
  // One id per cluster, shared by dismissing, telling and `UntilUnlocked`, so that they all mean
  // the same news.
  const id = `unlocking ${cluster.id}`;
  return async () => {
    // What was told before is no longer so.
    dismiss(id);
    // May stay pending for as long as every member is silent; nothing is told until then.
    const { kind, devices, ids } = await endOfUnlocking(queries, cluster);
    if (kind === 'unlocked')
      return tellElsewhere(places.clusters, { id, type: 'success', content: text('Clusters.unlocked', { cluster: cluster.name }) });
    // Two of three members give "mill 2, mill 3" and a count of 2. If it concerns all of them,
    // `devices` holds just the cluster's name and the count is 1.
    const values = { cluster: cluster.name, devices: devices.join(', '), count: devices.length };
    tell({
      id,
      type: kind === 'lockedAgain' ? 'error' : 'warning',
      header: text(`Clusters.${kind}`, values),
      content: (
        <UntilUnlocked news={id} devices={ids}>
          {text(`Clusters.${kind}Text`, values)}
        </UntilUnlocked>
      ),
      action: (kind === 'lockedAgain' || kind === 'partlyLocked') && (
        <TryAgain dialog={(onClose) => <UnlockClusterDialog cluster={cluster} onClose={onClose} />} />
      ),
    });
  };
}
