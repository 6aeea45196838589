import { type KeyboardEvent, useRef } from 'react';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../../ui-kit/forms/input/input.tsx';
import { Token } from '../../../ui-kit/forms/token/token.tsx';
import { TokenSet } from '../../../ui-kit/forms/token-set/token-set.tsx';
import { useText } from '../../messages/text.tsx';

export interface Hosts {
  allowed: string[];
  /** What stands in the field and is not allowed yet. */
  typed: string;
  errorText?: string | undefined;
}

interface AllowedHostsProps {
  value: Hosts;
  onChange: (value: Hosts) => void;
  /** Called when the operator wants what is typed to be allowed. */
  onAdd: () => void;
}

/** Asks who may use a file share. */
export function AllowedHosts({ value, onChange, onAdd }: AllowedHostsProps) {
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
      <FieldWrapper label={text('Services.allowedHosts')} error={value.errorText}>
        <Input
          ref={input}
          value={value.typed}
          placeholder={text('Services.hostHint')}
          autoComplete="off"
          onChange={({ target }) => onChange({ ...value, typed: target.value, errorText: undefined })}
          onKeyDown={addByEnter}
        />
      </FieldWrapper>
      <TokenSet aria-label={text('Services.allowedHosts')} focusWhenEmpty={input}>
        {value.allowed.map((host) => (
          <Token
            key={host}
            option={{ value: host }}
            onRemove={() => onChange({ ...value, allowed: value.allowed.filter((other) => other !== host) })}
          />
        ))}
      </TokenSet>
    </div>
  );
}
