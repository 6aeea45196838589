import { type ChangeEvent, useRef, useState } from 'react';
import { Button } from '../../ui-kit/forms/button/button.tsx';
import { FieldWrapper } from '../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { FileInput } from '../../ui-kit/forms/file-input/file-input.tsx';
import { FileTokenList } from '../../ui-kit/forms/file-token-list/file-token-list.tsx';
import { Input } from '../../ui-kit/forms/input/input.tsx';
import { RowEditor } from '../../ui-kit/forms/row-editor/row-editor.tsx';
import { SpacingStack } from '../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useText } from '../messages/text.tsx';
import { type ChallengeRow, readChallenge } from './read-challenge.ts';

export interface UnlockMaterial {
  manifestSecret: string;
  /** Where the secret was read from. */
  manifest?: File | undefined;
  challenge: readonly ChallengeRow[];
}

export const noMaterial: UnlockMaterial = { manifestSecret: '', challenge: [{ name: '', value: '' }] };

export const hasChallenge = ({ challenge }: UnlockMaterial) => challenge.length > 0 && challenge.every(({ name, value }) => name && value);
export const isComplete = (material: UnlockMaterial) => material.manifestSecret !== '' && hasChallenge(material);

/** The challenge as devices take it. */
export const challengeOf = ({ challenge }: UnlockMaterial) => Object.fromEntries(challenge.map(({ name, value }) => [name, value]));

interface FieldsProps {
  value: UnlockMaterial;
  onChange: (value: UnlockMaterial) => void;
  /** What is missing is shown once the operator has tried to go on. */
  showMissing?: boolean;
}

/** Takes what unlocks a device, typed or from files. The page keeps it only as long as these fields are there. */
export function UnlockMaterialFields(props: FieldsProps) {
  return (
    <SpacingStack size="l">
      <ManifestSecret {...props} />
      <ChallengeFields {...props} />
    </SpacingStack>
  );
}

function ManifestSecret({ value, onChange, showMissing }: FieldsProps) {
  const text = useText();
  const [isTyping, setTyping] = useState(value.manifestSecret !== '' && !value.manifest);
  const [unusable, setUnusable] = useState<string>();
  const change = (manifestSecret: string, manifest?: File) => onChange({ ...value, manifestSecret, manifest });
  const read = async ({ target }: ChangeEvent<HTMLInputElement>) => {
    const [file] = target.files ?? [];
    if (!file) return;
    const secret = (await file.text()).trim();
    setUnusable(secret ? undefined : file.name);
    if (secret) change(secret, file);
  };
  const missing = showMissing && value.manifestSecret === '' && text('UnlockMaterial.noSecret');
  const error = unusable ? text('UnlockMaterial.unusableFile', { file: unusable }) : missing;
  if (isTyping)
    return (
      <FieldWrapper label={text('UnlockMaterial.secret')} error={error}>
        <SpacingStack size="xs">
          <Input
            type="password"
            autoComplete="off"
            aria-label={text('UnlockMaterial.secret')}
            value={value.manifestSecret}
            onChange={({ target }) => change(target.value)}
          />
          <Button variant="inline-link" onClick={() => setTyping(false)}>
            {text('UnlockMaterial.readInstead')}
          </Button>
        </SpacingStack>
      </FieldWrapper>
    );
  return (
    <FieldWrapper label={text('UnlockMaterial.secret')} error={error} group>
      <SpacingStack size="xs">
        <div className="beside">
          <FileInput aria-label={text('UnlockMaterial.secret')} onChange={read}>
            {text('UnlockMaterial.chooseFile')}
          </FileInput>
          <Button
            variant="link"
            onClick={() => {
              change('');
              setTyping(true);
            }}
          >
            {text('UnlockMaterial.typeInstead')}
          </Button>
        </div>
        {value.manifest && <FileTokenList files={[{ file: value.manifest }]} showSize onRemove={() => change('')} />}
      </SpacingStack>
    </FieldWrapper>
  );
}

export function ChallengeFields({ value, onChange, showMissing }: FieldsProps) {
  const text = useText();
  const input = useRef<HTMLInputElement>(null);
  const [unusable, setUnusable] = useState<string>();
  const { challenge } = value;
  const change = (rows: readonly ChallengeRow[]) => {
    setUnusable(undefined);
    onChange({ ...value, challenge: rows });
  };
  const changeRow = (index: number, changed: Partial<ChallengeRow>) =>
    change(challenge.map((row, at) => (at === index ? { ...row, ...changed } : row)));
  const read = async ({ target }: ChangeEvent<HTMLInputElement>) => {
    const [file] = target.files ?? [];
    if (!file) return;
    try {
      change(readChallenge(await file.text()));
    } catch {
      setUnusable(file.name);
    }
    target.value = '';
  };
  const missing = (part: string) => showMissing && !part && text('UnlockMaterial.missing');
  return (
    <FieldWrapper
      label={text('UnlockMaterial.challenge')}
      error={unusable && text('UnlockMaterial.unusableFile', { file: unusable })}
      group
    >
      <SpacingStack size="xs">
        <RowEditor
          items={challenge}
          fields={[
            ({ name }, index) => ({
              label: text('UnlockMaterial.name'),
              error: missing(name),
              children: <Input value={name} autoComplete="off" onChange={({ target }) => changeRow(index, { name: target.value })} />,
            }),
            ({ value: part }, index) => ({
              label: text('UnlockMaterial.value'),
              error: missing(part),
              children: (
                <Input
                  type="password"
                  autoComplete="off"
                  value={part}
                  onChange={({ target }) => changeRow(index, { value: target.value })}
                />
              ),
            }),
          ]}
          nameOf={({ name }, index) => name || text('UnlockMaterial.row', { number: index + 1 })}
          onAdd={() => change([...challenge, { name: '', value: '' }])}
          onRemove={(index) => change(challenge.filter((_, at) => at !== index))}
          addLabel={text('UnlockMaterial.addRow')}
          empty={text('UnlockMaterial.noRows')}
        />
        <Button variant="inline-link" onClick={() => input.current?.click()}>
          {text('UnlockMaterial.readFile')}
        </Button>
        <input ref={input} type="file" hidden aria-label={text('UnlockMaterial.readFile')} onChange={read} />
      </SpacingStack>
    </FieldWrapper>
  );
}
