/*
 * Shows the form that unlocks a device and sends its content over the bridge. Secret and challenge
 * live in the state of this component, and a file merely fills the same fields that can be typed
 * in. After a success the device's status is fetched again and the dialog closes; after a failure
 * it stays open with the entries kept and the reason below them.
 */
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { type ChangeEvent, useState } from 'react';
import type { Device } from '../../../bridge/contract.ts';
import { Alert } from './alert.tsx';
import { Dialog } from './dialog.tsx';
import { Field } from './field.tsx';
import { type Message, problemOf, problemWith } from './problem-text.ts';
import { readChallenge } from './read-challenge.ts';

/** Takes a device's unlock material, typed or from files, and passes it on. It is kept nowhere. */
export function UnlockDevice({ device, onClose }: { device: Device; onClose: () => void }) {
  const [manifestSecret, setManifestSecret] = useState('');
  // There is always at least one row: "Remove" shows up from two rows on, and `readChallenge`
  // throws on an empty object.
  const [challenge, setChallenge] = useState([{ name: '', value: '' }]);
  const [fileProblem, setFileProblem] = useState<Message>();
  const queries = useQueryClient();
  const unlock = useMutation({
    // The rows become an object keyed by name, so of two rows with the same name the lower one
    // counts: `a` = 1 and `a` = 2 send just `a` = 2.
    mutationFn: () =>
      bridge.unlockDevice({
        id: device.id,
        manifestSecret,
        authenticationChallenge: Object.fromEntries(challenge.map(({ name, value }) => [name, value])),
      }),
    // Returning the promise keeps the mutation pending until the refetch is over. `onClose`, given
    // to `mutate`, runs after that, so the dialog does not close on a list that still shows the
    // old state.
    onSuccess: () => queries.invalidateQueries({ queryKey: ['device', device.id] }),
  });
  // A file problem covers an earlier refusal. When it is cleared, the refusal shows again until
  // the next submit resets the mutation.
  const message = fileProblem ?? (unlock.error ? refusal(device.name, unlock.error) : undefined);

  const change = (index: number, changed: { name?: string; value?: string }) =>
    setChallenge(challenge.map((row, at) => (at === index ? { ...row, ...changed } : row)));

  // Takes what to do with the text and gives back a change handler, so both file fields share the
  // same reading and the same error handling.
  const read = (use: (text: string) => void) => async (event: ChangeEvent<HTMLInputElement>) => {
    const [file] = event.target.files ?? [];
    setFileProblem(undefined);
    try {
      // If the picker was cancelled there is no file and nothing changes. `use` runs inside the
      // `try`, so a file that `readChallenge` rejects ends in the same message as one that cannot
      // be read. It throws before `setChallenge` is called, so the rows typed so far remain.
      if (file) use(await file.text());
    } catch {
      setFileProblem({ title: `${file?.name} cannot be used`, text: 'Choose the file that came with this device, or type what it holds.' });
    }
  };

  return (
    <Dialog
      title={`Unlock ${device.name}`}
      act={unlock.isPending ? 'Unlocking' : 'Unlock'}
      isBusy={unlock.isPending}
      onSubmit={() => {
        setFileProblem(undefined);
        unlock.mutate(undefined, { onSuccess: onClose });
      }}
      onClose={onClose}
    >
      <Field
        label="Manifest secret"
        type="password"
        autoComplete="off"
        required
        value={manifestSecret}
        onChange={(event) => setManifestSecret(event.target.value)}
      />
      <Field label="Read the manifest secret from a file" type="file" onChange={read((text) => setManifestSecret(text.trim()))} />
      <fieldset>
        <legend>Authentication challenge</legend>
        {challenge.map(({ name, value }, index) => (
          // Rows have no identity but their place.
          // biome-ignore lint/suspicious/noArrayIndexKey: see above
          <div className="pair" key={index}>
            <input
              aria-label="Name"
              placeholder="Name"
              required
              value={name}
              onChange={(event) => change(index, { name: event.target.value })}
            />
            <input
              aria-label="Value"
              placeholder="Value"
              type="password"
              autoComplete="off"
              required
              value={value}
              onChange={(event) => change(index, { value: event.target.value })}
            />
            {challenge.length > 1 && (
              <button type="button" className="button" onClick={() => setChallenge(challenge.filter((_, at) => at !== index))}>
                Remove
              </button>
            )}
          </div>
        ))}
        <button type="button" className="button" onClick={() => setChallenge([...challenge, { name: '', value: '' }])}>
          Add row
        </button>
      </fieldset>
      <Field
        label="Read the authentication challenge from a file"
        type="file"
        onChange={read((text) => setChallenge(readChallenge(text)))}
      />
      {message && (
        <Alert kind="error" title={message.title}>
          {message.text}
        </Alert>
      )}
    </Dialog>
  );
}

/**
 * Rewords the kinds that mean something special for unlocking and leaves the rest to
 * `problemWith`, without a time of the last answer.
 */
function refusal(name: string, error: unknown): Message {
  const problem = problemOf(error);
  if (problem.kind === 'refused') {
    return {
      title: `${name} did not accept the unlock material`,
      text: `Check that manifest and challenge both belong to this device. It says: ${problem.message}`,
    };
  }
  // Here the request may have arrived and just the answer been lost, so the text must not claim
  // that the unlocking failed.
  if (problem.kind === 'silent' || problem.kind === 'unreadable') {
    return {
      title: `${name} gave no clear answer`,
      text: 'It may have accepted all the same. Look at its state in your list, and unlock it again if it stays locked.',
    };
  }
  return problemWith(name, problem);
}
