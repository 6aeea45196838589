import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { Alert } from './alert.tsx';
import { Dialog } from './dialog.tsx';
import { Fingerprint } from './fingerprint.tsx';
import { problemOf, problemWithNew } from './problem-text.ts';

/** Asks for a device's address and, where nobody known has signed its certificate, whether the operator trusts it. */
export function AddDevice({ onClose }: { onClose: () => void }) {
  const [address, setAddress] = useState('');
  const [name, setName] = useState('');
  const [trusted, setTrusted] = useState<string>();
  const queries = useQueryClient();
  const add = useMutation({
    mutationFn: () => bridge.addDevice({ address, name, fingerprint: trusted }),
    onSuccess: async () => {
      await queries.invalidateQueries({ queryKey: ['devices'] });
      onClose();
    },
  });
  const problem = add.error ? problemOf(add.error) : undefined;
  const message = problem && problemWithNew(address, problem);
  const fingerprint = problem?.kind === 'certificate' ? problem.fingerprint : undefined;

  return (
    <Dialog
      title="Add device"
      act={add.isPending ? 'Connecting' : 'Add device'}
      isBusy={add.isPending}
      onSubmit={add.mutate}
      onClose={onClose}
    >
      <label>
        Address
        <input
          value={address}
          required
          // A certificate is trusted for one address.
          onChange={(event) => {
            setAddress(event.target.value);
            setTrusted(undefined);
            add.reset();
          }}
        />
        <small>A number like 192.0.2.10, or a host name. A port may follow.</small>
      </label>
      <label>
        Name
        <input value={name} onChange={(event) => setName(event.target.value)} />
        <small>How this device is called in your list. Only you see it.</small>
      </label>
      {message && !fingerprint && (
        <Alert kind="error" title={message.title}>
          {message.text}
        </Alert>
      )}
      {message && fingerprint && (
        <section>
          <h3>{message.title}</h3>
          <p>{message.text}</p>
          <Fingerprint value={fingerprint} />
          <label className="choice">
            <input
              type="checkbox"
              required
              checked={trusted === fingerprint}
              onChange={(event) => setTrusted(event.target.checked ? fingerprint : undefined)}
            />
            I trust this certificate for {address}
          </label>
        </section>
      )}
    </Dialog>
  );
}
