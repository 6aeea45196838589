/*
 * Opens a popover with an editor for one new token and hands the token on when it is submitted.
 * The draft lives here while the popover is open; the editor reports changes to it, and closing
 * throws it away. Groups are turned off, so there is nothing to capture or release.
 */
import { useRef, useState } from 'react';
import { PopoverBox } from '../../display/popover/popover-box.tsx';
import { Button } from '../button/button.tsx';
import type { InternalToken } from './build-filter-model.ts';
import { newToken, TokenEditor, type TokenEditorSettings } from './token-editor.tsx';

interface AddTokenProps extends TokenEditorSettings {
  disabled?: boolean;
  onAdd: (token: InternalToken) => void;
}

/** The way to a new token without typing. */
export function AddToken({ disabled, onAdd, ...settings }: AddTokenProps) {
  const { addToken, dismissAriaLabel } = settings.i18nStrings;
  const opener = useRef<HTMLButtonElement>(null);
  // Undefined means closed. It is a list because the editor works on lists, though one token is
  // put in.
  const [tokens, setTokens] = useState<readonly InternalToken[]>();
  const close = () => setTokens(undefined);
  const [token] = tokens ?? [];
  return (
    <>
      <Button
        ref={opener}
        disabled={disabled}
        aria-haspopup="dialog"
        aria-expanded={Boolean(tokens)}
        onClick={() => setTokens(tokens ? undefined : [newToken(settings)])}
      >
        {addToken}
      </Button>
      {token && (
        <PopoverBox opener={opener} onClose={close} header={addToken} dismissLabel={dismissAriaLabel} side="bottom" size="large" fixedWidth>
          <TokenEditor
            {...settings}
            supportsGroups={false}
            tokens={[token]}
            onChangeTokens={setTokens}
            tokensToCapture={[]}
            onCapture={() => undefined}
            onRelease={() => undefined}
            onDismiss={close}
            onSubmit={() => {
              // The draft is handed over before closing clears it.
              onAdd(token);
              close();
            }}
          />
        </PopoverBox>
      )}
    </>
  );
}
