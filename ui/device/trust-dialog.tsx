import { useQueryClient } from '@tanstack/react-query';
import { useText } from '../messages/text.tsx';
import { Dialog } from '../parts/dialog.tsx';
import { Fingerprint } from '../parts/fingerprint.tsx';
import { renewDevice } from './data.ts';

interface TrustDialogProps {
  id: string;
  name: string;
  /** Of the certificate that the device shows now. */
  fingerprint: string;
  onClose: () => void;
}

/** Lets the operator compare the new certificate of a device, and trust it. */
export function TrustDialog({ id, name, fingerprint, onClose }: TrustDialogProps) {
  const text = useText();
  const queries = useQueryClient();
  const trust = async () => {
    await bridge.trustDevice({ id, fingerprint });
    await renewDevice(queries, id);
  };
  return (
    <Dialog
      title={text('Problem.certificate.title', { device: name })}
      act={text('Trust.again')}
      device={name}
      onSubmit={trust}
      onClose={onClose}
    >
      <div>{text('Problem.certificate.text')}</div>
      <Fingerprint value={fingerprint} />
    </Dialog>
  );
}
