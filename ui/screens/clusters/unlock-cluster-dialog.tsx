import { useState } from 'react';
import { UnlockProblem } from '../../device/unlock-dialog.tsx';
import { useText } from '../../messages/text.tsx';
import { Dialog } from '../../parts/dialog.tsx';
import { challengeOf, isComplete, noMaterial, secretOf, UnlockMaterialFields } from '../../parts/unlock-material.tsx';
import { type ListedCluster, useClusterAct } from './use-cluster.ts';

/** Unlocks all members of a cluster at once. */
export function UnlockClusterDialog({ cluster, onClose }: { cluster: ListedCluster; onClose: () => void }) {
  const text = useText();
  const unlockCluster = useClusterAct(cluster, 'UnlockCluster');
  const [material, setMaterial] = useState(noMaterial);
  const [hasTried, setTried] = useState(false);
  const unlock = async () => {
    setTried(true);
    if (!isComplete(material)) return false;
    return unlockCluster.mutateAsync({ ManifestSecret: secretOf(material), AuthenticationChallenge: challengeOf(material) });
  };
  return (
    <Dialog
      title={text('UnlockDialog.title', { device: cluster.name })}
      act={text('Button.unlock')}
      problem={(error) => <UnlockProblem error={error} device={cluster.name} />}
      onSubmit={unlock}
      onClose={onClose}
    >
      <UnlockMaterialFields value={material} onChange={setMaterial} showMissing={hasTried} />
    </Dialog>
  );
}
