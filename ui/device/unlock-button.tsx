/*
 * Shows a button that opens UnlockDialog for the current device. The dialog gets its onClose from
 * useOpenDialog, so the button keeps no open state.
 */
import { passFocusOn } from '../../ui-kit/behaviour/focus-beside.ts';
import { Button } from '../../ui-kit/forms/button/button.tsx';
import { useText } from '../messages/text.tsx';
import { useOpenDialog } from '../parts/dialog-place.tsx';
import { useDevice } from './device.tsx';
import { useDisabledReason } from './device-button.tsx';
import { UnlockDialog } from './unlock-dialog.tsx';

/** The way out of a page whose device is locked. */
export function UnlockButton() {
  const text = useText();
  const device = useDevice();
  const openDialog = useOpenDialog();
  // evenLocked is set because a locked device is the very case this button is for.
  return (
    <Button
      ref={passFocusOn}
      variant="primary"
      disabledReason={useDisabledReason({ evenLocked: true })}
      onClick={() => openDialog((onClose) => <UnlockDialog device={device} onClose={onClose} />)}
    >
      {text('Button.unlock')}
    </Button>
  );
}
