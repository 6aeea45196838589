import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import type { Device } from '../../bridge/contract.ts';
import { useText } from '../messages/text.tsx';
import { Dialog } from '../parts/dialog.tsx';
import { ProblemAlert, problemOf } from '../parts/problem.tsx';
import { challengeOf, isComplete, noMaterial, UnlockMaterialFields } from '../parts/unlock-material.tsx';
import { renewDevice } from './data.ts';

/** Takes a device's unlock material and passes it on. It is kept nowhere. */
export function UnlockDialog({ device, onClose }: { device: Device; onClose: () => void }) {
  const text = useText();
  const queries = useQueryClient();
  const [material, setMaterial] = useState(noMaterial);
  const [hasTried, setTried] = useState(false);
  const unlock = async () => {
    setTried(true);
    if (!isComplete(material)) return false;
    await bridge.unlockDevice({
      id: device.id,
      manifestSecret: material.manifestSecret,
      authenticationChallenge: challengeOf(material),
    });
    await renewDevice(queries, device.id);
    return true;
  };
  return (
    <Dialog
      title={text('UnlockDialog.title', { device: device.name })}
      act={text('Button.unlock')}
      problem={(error) => <UnlockProblem error={error} device={device.name} />}
      onSubmit={unlock}
      onClose={onClose}
    >
      <UnlockMaterialFields value={material} onChange={setMaterial} showMissing={hasTried} />
    </Dialog>
  );
}

/** Says why unlock material was not taken. */
export function UnlockProblem({ error, device }: { error: unknown; device: string }) {
  const text = useText();
  return (
    <ProblemAlert
      error={error}
      device={device}
      title={problemOf(error).kind === 'refused' ? text('UnlockMaterial.refused.title', { device }) : undefined}
      advice={{
        refused: 'UnlockMaterial.refused.text',
        silent: 'UnlockMaterial.noClearAnswer.text',
        unreadable: 'UnlockMaterial.noClearAnswer.text',
      }}
    />
  );
}
