import { useQueryClient } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import type { Device } from '../../bridge/contract.ts';
import { useText } from '../messages/text.tsx';
import { Dialog } from '../parts/dialog.tsx';
import { ProblemAlert, problemOf } from '../parts/problem.tsx';
import { challengeOf, isComplete, noMaterial, secretOf, UnlockMaterialFields } from '../parts/unlock-material.tsx';
import { useStateOf } from '../parts/use-state-of.ts';
import { renewDevice } from './data.ts';
import { statusQuery } from './status.ts';
import { useDistinctName } from './use-distinct-name.ts';

type Send = typeof bridge.unlockDevice;

/** The fields for a device's unlock material, and what passes it on: to unlock the device, or with `send` to something else. It answers false while something is missing. */
export function useUnlock(id: string, send: Send = bridge.unlockDevice) {
  const queries = useQueryClient();
  const [material, setMaterial] = useStateOf(id, noMaterial);
  const [hasTried, setTried] = useStateOf(id, false);
  const unlock = async () => {
    setTried(() => true);
    if (!isComplete(material)) return false;
    await send({
      id,
      manifestSecret: secretOf(material),
      authenticationChallenge: challengeOf(material),
    });
    // It is followed from then on, also on a page that shows nothing of it.
    await Promise.all([renewDevice(queries, id), queries.getQueryCache().find(statusQuery(id))?.fetch()]);
    return true;
  };
  /** For a page that stays open: the material is kept nowhere once it is not needed. */
  const forget = () => {
    setMaterial(() => noMaterial);
    setTried(() => false);
  };
  return { unlock, forget, fields: <UnlockMaterialFields value={material} onChange={setMaterial} showMissing={hasTried} /> };
}

/** The id of passing on unlock material. It can be begun on several pages, and two clusters may have one name. */
export const unlockingOf = (device: string) => `unlock material for ${device}`;

interface UnlockDialogProps {
  device: Pick<Device, 'id' | 'name'>;
  send?: Send;
  onClose: () => void;
  /** What else there is to choose. */
  children?: ReactNode;
}

export function UnlockDialog({ device, send, onClose, children }: UnlockDialogProps) {
  const text = useText();
  const distinctName = useDistinctName(device);
  const { unlock, fields } = useUnlock(device.id, send);
  return (
    <Dialog
      id={unlockingOf(device.id)}
      title={text('UnlockDialog.title', { device: distinctName })}
      act={text('Button.unlock')}
      device={device.name}
      problem={(error) => <UnlockProblem error={error} device={device.name} />}
      onSubmit={unlock}
      onClose={onClose}
    >
      {fields}
      {children}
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
