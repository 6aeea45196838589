import { type KeyboardEvent, useRef } from 'react';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../../ui-kit/forms/input/input.tsx';
import { Token } from '../../../ui-kit/forms/token/token.tsx';
import { TokenSet } from '../../../ui-kit/forms/token-set/token-set.tsx';
import { useText } from '../../messages/text.tsx';

interface AllowedHostsProps {
  allowed: readonly string[];
  onChange: (allowed: readonly string[]) => void;
  /** What stands in the field and is not allowed yet. */
  typed: string;
  onType: (typed: string) => void;
  errorText: string | undefined;
  /** Called when the operator wants what is typed to be allowed. */
  onAdd: () => void;
}

/** Asks who may use a file share. */
export function AllowedHosts({ allowed, onChange, typed, onType, errorText, onAdd }: AllowedHostsProps) {
  const text = useText();
  const input = useRef<HTMLInputElement>(null);
  const addByEnter = (event: KeyboardEvent) => {
    if (event.key !== 'Enter') return;
    // It does not send the form.
    event.preventDefault();
    onAdd();
  };
  return (
    <div>
      <FieldWrapper label={text('Services.allowedHosts')} error={errorText}>
        <Input
          ref={input}
          value={typed}
          placeholder={text('Services.hostHint')}
          autoComplete="off"
          onChange={({ target }) => onType(target.value)}
          onKeyDown={addByEnter}
        />
      </FieldWrapper>
      <TokenSet aria-label={text('Services.allowedHosts')} focusWhenEmpty={input}>
        {allowed.map((host) => (
          <Token key={host} option={{ value: host }} onRemove={() => onChange(allowed.filter((other) => other !== host))} />
        ))}
      </TokenSet>
    </div>
  );
}
