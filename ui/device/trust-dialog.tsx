/*
 * Shows the fingerprint of a changed certificate and, on submit, tells the bridge to trust it. If
 * that fails because another device answers, the problem offers a button that swaps this dialog
 * for the one that changes the address.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import type { Device } from '../../bridge/contract.ts';
import { Button } from '../../ui-kit/forms/button/button.tsx';
import { useText } from '../messages/text.tsx';
import { Dialog } from '../parts/dialog.tsx';
import { Fingerprint } from '../parts/fingerprint.tsx';
import { ProblemAlert, problemOf } from '../parts/problem.tsx';
import { AddressDialog } from './address-dialog.tsx';
import { renewDevice } from './data.ts';
import { useDistinctName } from './use-distinct-name.ts';

interface TrustDialogProps {
  device: Device;
  /** Of the certificate that the device shows now. */
  fingerprint: string;
  onClose: () => void;
}

/** Lets the operator compare the new certificate of a device, and trust it. It may turn out to be that of another device. */
export function TrustDialog({ device, fingerprint, onClose }: TrustDialogProps) {
  const text = useText();
  const queries = useQueryClient();
  const [hasMoved, setMoved] = useState(false);
  const { id, name } = device;
  const distinctName = useDistinctName(device);
  const trust = async () => {
    // The fingerprint sent is the one on display, so the operator agrees to exactly what was
    // compared. If this throws, the device is not renewed.
    await bridge.trustDevice({ id, fingerprint });
    await renewDevice(queries, id);
  };
  // Stands below the hooks, since React needs the same hooks in each render. Both dialogs share
  // onClose, so closing the second ends the whole matter.
  if (hasMoved) return <AddressDialog device={device} onClose={onClose} />;
  return (
    <Dialog
      title={text('Problem.certificate.title', { device: distinctName })}
      act={text('Trust.again')}
      device={name}
      problem={(error) => (
        <ProblemAlert
          error={error}
          device={name}
          action={problemOf(error).kind === 'otherDevice' && <Button onClick={() => setMoved(true)}>{text('Device.changeAddress')}</Button>}
        />
      )}
      onSubmit={trust}
      onClose={onClose}
    >
      <div>{text('Problem.certificate.text')}</div>
      <Fingerprint value={fingerprint} />
    </Dialog>
  );
}
