/*
 * Adds a device in one or two tries. The first goes out without a fingerprint; if it fails over
 * the certificate, the dialog shows the fingerprint with a box to tick, and the next submit sends
 * it along. Any other problem is shown as an error, and the operator can submit again.
 */
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { Alert } from './alert.tsx';
import { Dialog } from './dialog.tsx';
import { Field } from './field.tsx';
import { Fingerprint } from './fingerprint.tsx';
import { problemOf, problemWithNew } from './problem-text.ts';

/** Asks for a device's address and, where nobody known has signed its certificate, whether the operator trusts it. */
export function AddDevice({ onClose }: { onClose: () => void }) {
  const [address, setAddress] = useState('');
  const [name, setName] = useState('');
  // Holds the fingerprint that was ticked, not a yes or no. If the next try brings a different
  // one, the two are no longer equal and the box shows unticked.
  const [trusted, setTrusted] = useState<string>();
  const queries = useQueryClient();
  const add = useMutation({
    mutationFn: () => bridge.addDevice({ address, name, fingerprint: trusted }),
    // This runs even if the dialog was closed while the device was being added, so the list is
    // still asked for again.
    onSuccess: () => queries.invalidateQueries({ queryKey: ['devices'] }),
  });
  const problem = add.error ? problemOf(add.error) : undefined;
  const message = problem && problemWithNew(address, problem);
  const fingerprint = problem?.kind === 'certificate' ? problem.fingerprint : undefined;

  return (
    <Dialog
      title="Add device"
      act={add.isPending ? 'Connecting' : 'Add device'}
      isBusy={add.isPending}
      // Unlike the mutation's own, this is not called any more when the dialog was closed in the meantime.
      onSubmit={() => add.mutate(undefined, { onSuccess: onClose })}
      onClose={onClose}
    >
      <Field
        label="Address"
        hint="A number like 192.0.2.10, or a host name. A port may follow."
        value={address}
        required
        readOnly={add.isPending}
        onChange={(event) => {
          setAddress(event.target.value);
          // A certificate is trusted for one address.
          setTrusted(undefined);
          // The message and the fingerprint below come from the error of the mutation, so this
          // removes what was said of the earlier address. The field is read-only during a try, so
          // typing does not reset one under way.
          add.reset();
        }}
      />
      <Field
        label="Name"
        hint="How this device is called in your list. Only you see it."
        value={name}
        onChange={(event) => setName(event.target.value)}
      />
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
