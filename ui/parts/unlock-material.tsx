/*
 * Holds the secret and the named challenge values that unlock a device, and shows the fields in
 * which they are typed or read from files. The material itself lives with the caller: the fields
 * get it as a value and hand back functions that turn the material before into the next one, so
 * the secret and the challenge can change independently. Only display matters, such as whether
 * text is legible or which file was unusable, are state in here. Text is kept as entered and
 * trimmed only when it is checked or taken out for use, so callers should read it through the
 * exported helpers.
 */
import { type ChangeEvent, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { Button } from '../../ui-kit/forms/button/button.tsx';
import { FieldWrapper } from '../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { FileInput } from '../../ui-kit/forms/file-input/file-input.tsx';
import { FileTokenList } from '../../ui-kit/forms/file-token-list/file-token-list.tsx';
import { Input } from '../../ui-kit/forms/input/input.tsx';
import { RowEditor } from '../../ui-kit/forms/row-editor/row-editor.tsx';
import { SpacingStack } from '../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useText } from '../messages/text.tsx';
import { type ChallengeRow, readChallenge } from './read-challenge.ts';

interface UnlockMaterial {
  manifestSecret: string;
  /** Where the secret was read from. */
  manifest?: File | undefined;
  challenge: readonly ChallengeRow[];
}

/**
 * One object serves for each blank row, so a row must be copied when it changes and never written
 * to, as `changeRow` does.
 */
const emptyRow: ChallengeRow = { name: '', value: '' };
/**
 * Starts with one blank row, so there is something to fill in, and `isComplete` is false for it.
 */
export const noMaterial: UnlockMaterial = { manifestSecret: '', challenge: [emptyRow] };

// What was pasted may have blanks around it. Devices get it without them.

export const secretOf = ({ manifestSecret }: UnlockMaterial) => manifestSecret.trim();
/**
 * Where two names are equal after trimming, the later row wins: " a " with "1" and then "a" with
 * "2" give { a: "2" }.
 */
export const challengeOf = ({ challenge }: UnlockMaterial) =>
  Object.fromEntries(challenge.map(({ name, value }) => [name.trim(), value.trim()]));

/**
 * A name or value of blanks alone counts as missing. A list without rows would pass, so this
 * relies on the fields keeping at least one.
 */
export const hasChallenge = ({ challenge }: UnlockMaterial) => challenge.every(({ name, value }) => name.trim() && value.trim());
export const isComplete = (material: UnlockMaterial) => secretOf(material) !== '' && hasChallenge(material);

export interface FieldsProps {
  value: UnlockMaterial;
  /** Gets a function, because a file may be read while the operator types. */
  onChange: (change: (before: UnlockMaterial) => UnlockMaterial) => void;
  /** What is missing is shown once the operator has tried to go on. */
  showMissing?: boolean;
}

/** Takes what unlocks a device, typed or from files. The page keeps it only as long as these fields are there. */
export function UnlockMaterialFields(props: FieldsProps) {
  // Both parts get the same `onChange`, and each replaces only its own share of the material.
  return (
    <SpacingStack size="l">
      <ManifestSecret {...props} />
      <ChallengeFields {...props} />
    </SpacingStack>
  );
}

function ManifestSecret({ value, onChange, showMissing }: FieldsProps) {
  const text = useText();
  const chooser = useRef<HTMLInputElement>(null);
  const input = useRef<HTMLInputElement>(null);
  // A secret that was typed before is shown in the input again. One that came from a file is shown
  // as that file instead.
  const [isTyping, setTyping] = useState(value.manifestSecret !== '' && !value.manifest);
  const [isShown, setShown] = useState(false);
  const [unusable, setUnusable] = useState<string>();
  // Without a second argument this clears `manifest`, so as soon as a secret is typed over, it no
  // longer passes for the content of a file.
  const change = (manifestSecret: string, manifest?: File) => {
    setUnusable(undefined);
    onChange((before) => ({ ...before, manifestSecret, manifest }));
  };
  const read = async ({ target }: ChangeEvent<HTMLInputElement>) => {
    const [file] = target.files ?? [];
    // The list of files can be empty, for instance when a choice is withdrawn. What was there
    // before then stays.
    if (!file) return;
    // It cannot be read when its disk was pulled out.
    const secret = await file.text().catch(() => '');
    // A file that failed to be read and one with nothing but blanks both end here. The secret
    // before is kept, and the error names the file.
    if (!secret.trim()) return setUnusable(file.name);
    change(secret, file);
    setTyping(false);
  };
  const type = () => {
    // The input exists only while `isTyping` is true. Without a synchronous render its ref would
    // still be null below, and the focus would not move.
    flushSync(() => {
      change('');
      setTyping(true);
    });
    input.current?.focus();
  };
  const remove = () => {
    // The focus moves first, because the file's entry, from which removal is started, disappears
    // once `manifest` is cleared.
    chooser.current?.focus();
    change('');
  };
  // An unusable file takes precedence over this in the error that is shown.
  const isMissing = showMissing && !secretOf(value);
  return (
    <FieldWrapper
      label={text('UnlockMaterial.secret')}
      error={unusable ? text('UnlockMaterial.unusableFile', { file: unusable }) : isMissing && text('UnlockMaterial.noSecret')}
      group
    >
      <SpacingStack size="xxs">
        {isTyping && (
          <Input
            ref={input}
            type={isShown ? 'text' : 'password'}
            autoComplete="off"
            aria-label={text('UnlockMaterial.secret')}
            value={value.manifestSecret}
            onChange={({ target }) => change(target.value)}
          />
        )}
        <div className="beside">
          <FileInput ref={chooser} aria-label={text('UnlockMaterial.secret')} onChange={read}>
            {text('UnlockMaterial.chooseFile')}
          </FileInput>
          {isTyping ? (
            <ShowButton isShown={isShown} onChange={setShown} />
          ) : (
            <Button variant="link" onClick={type}>
              {text('UnlockMaterial.typeInstead')}
            </Button>
          )}
        </div>
        {value.manifest && <FileTokenList files={[{ file: value.manifest }]} showSize layout="horizontal" onRemove={remove} />}
      </SpacingStack>
    </FieldWrapper>
  );
}

export function ChallengeFields({ value: { challenge }, onChange, showMissing }: FieldsProps) {
  const text = useText();
  const chooser = useRef<HTMLInputElement>(null);
  const [isShown, setShown] = useState(false);
  const [unusable, setUnusable] = useState<string>();
  // Takes the full list of rows, not a change to it. The secret comes from `before`, so one that
  // was read in the meantime is not lost.
  const change = (rows: readonly ChallengeRow[]) => {
    setUnusable(undefined);
    onChange((before) => ({ ...before, challenge: rows }));
  };
  // Copies only the row at `index`; the others stay the same objects.
  const changeRow = (index: number, changed: Partial<ChallengeRow>) =>
    change(challenge.map((row, at) => (at === index ? { ...row, ...changed } : row)));
  const read = async ({ target }: ChangeEvent<HTMLInputElement>) => {
    const [file] = target.files ?? [];
    if (!file) return;
    try {
      // Rows from a file replace all that were there. If reading or parsing throws, `change` is
      // not called and the rows stay as they were.
      change(readChallenge(await file.text()));
    } catch {
      setUnusable(file.name);
    }
    // The browser says nothing when the same file is chosen again.
    target.value = '';
  };
  // Goes by the same trimming as `hasChallenge`, so each part that keeps the material incomplete
  // gets its message, but only once `showMissing` is set.
  const missing = (part: string) => showMissing && !part.trim() && text('UnlockMaterial.missing');
  return (
    <FieldWrapper
      label={text('UnlockMaterial.challenge')}
      error={unusable && text('UnlockMaterial.unusableFile', { file: unusable })}
      group
    >
      <RowEditor
        items={challenge}
        fields={[
          ({ name }, index) => ({
            label: text('UnlockMaterial.name'),
            error: missing(name),
            children: <Input value={name} autoComplete="off" onChange={({ target }) => changeRow(index, { name: target.value })} />,
          }),
          ({ value }, index) => ({
            label: text('UnlockMaterial.value'),
            error: missing(value),
            children: (
              <Input
                type={isShown ? 'text' : 'password'}
                autoComplete="off"
                value={value}
                onChange={({ target }) => changeRow(index, { value: target.value })}
              />
            ),
          }),
        ]}
        nameOf={({ name }, index) => name || text('UnlockMaterial.row', { number: index + 1 })}
        onAdd={() => change([...challenge, emptyRow])}
        // A challenge has a row at least: the last one is emptied.
        onRemove={(index) => change(challenge.length > 1 ? challenge.filter((_, at) => at !== index) : [emptyRow])}
        addLabel={text('UnlockMaterial.addRow')}
        besideAdd={
          <>
            <Button variant="link" onClick={() => chooser.current?.click()}>
              {text('UnlockMaterial.readFile')}
            </Button>
            <input ref={chooser} type="file" hidden aria-label={text('UnlockMaterial.readFile')} onChange={read} />
            <ShowButton isShown={isShown} onChange={setShown} />
          </>
        }
        empty={null}
      />
    </FieldWrapper>
  );
}

/** Long secrets are typed from paper: whoever stands alone beside the device can compare them. */
function ShowButton({ isShown, onChange }: { isShown: boolean; onChange: (isShown: boolean) => void }) {
  // Keeps no state of its own: the secret and the challenge values are shown or hidden separately,
  // each by the part that holds `isShown`.
  const text = useText();
  return (
    <Button variant="link" onClick={() => onChange(!isShown)}>
      {text(isShown ? 'UnlockMaterial.hide' : 'UnlockMaterial.show')}
    </Button>
  );
}
