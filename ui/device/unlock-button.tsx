import { useState } from 'react';
import { passFocusOn } from '../../ui-kit/behaviour/focus-beside.ts';
import { Button } from '../../ui-kit/forms/button/button.tsx';
import { useText } from '../messages/text.tsx';
import { useDevice } from './device.tsx';
import { useDisabledReason } from './device-button.tsx';
import { UnlockDialog } from './unlock-dialog.tsx';

/** The way out of a page whose device is locked. */
export function UnlockButton() {
  const text = useText();
  const device = useDevice();
  const [isUnlocking, setUnlocking] = useState(false);
  return (
    <>
      <Button
        ref={passFocusOn}
        variant="primary"
        disabledReason={useDisabledReason({ evenLocked: true })}
        onClick={() => setUnlocking(true)}
      >
        {text('Button.unlock')}
      </Button>
      {isUnlocking && <UnlockDialog device={device} onClose={() => setUnlocking(false)} />}
    </>
  );
}
