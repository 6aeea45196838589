/*
 * Offers the acts on a device as a whole: two buttons to stop it and a menu for the rest. Most
 * acts open a dialog whose key is kept in state, so at most one is open at a time. Restarting the
 * display asks no question: it calls the device at once and tells the outcome as news.
 */
import { useState } from 'react';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { ButtonDropdown } from '../../../ui-kit/forms/button-dropdown/button-dropdown.tsx';
import { AddressDialog } from '../../device/address-dialog.tsx';
import { useDevice } from '../../device/device.tsx';
import { useDisabledReason } from '../../device/device-button.tsx';
import { ForgetQuestion } from '../../device/forget-question.tsx';
import { RenameDialog } from '../../device/rename-dialog.tsx';
import { useTellFailure } from '../../device/use-tell-failure.ts';
import { useText } from '../../messages/text.tsx';
import { tell } from '../../news.tsx';
import { places } from '../../place.ts';
import { RebootQuestion, ShutDownQuestion } from './stop-questions.tsx';

/**
 * The keys are also the type of the open state. Each entry is rendered with the same two props,
 * device and onClose, so a new dialog must accept these.
 */
const dialogs = {
  reboot: RebootQuestion,
  shutDown: ShutDownQuestion,
  rename: RenameDialog,
  changeAddress: AddressDialog,
  forget: ForgetQuestion,
};

/** What can be done with the device as a whole. */
export function DeviceActs() {
  const text = useText();
  const tellFailure = useTellFailure();
  const device = useDevice();
  const disabledReason = useDisabledReason();
  // Reboot and shutdown use this reason and restarting the display the plain one, which does not
  // ask for evenLocked. The other menu items have no reason and stay usable.
  const silence = useDisabledReason({ evenLocked: true });
  const [open, setOpen] = useState<keyof typeof dialogs>();
  // Undefined while nothing is open; otherwise the component itself, held under a capital so that
  // JSX takes it for one.
  const OpenDialog = open && dialogs[open];
  const { id, name } = device;

  // The failure handler is the second argument of then, so it hears only a refused call, not an
  // error thrown while the success is told.
  const restartDisplay = () =>
    bridge
      .callDevice({ id, operation: 'RebootDisplay', input: {} })
      .then(
        () => tell({ type: 'success', device: name, content: text('Overview.displayRestarts'), place: places.device(id) }),
        tellFailure(text('Overview.displayNotRestarted')),
      );
  return (
    <div className="beside">
      <Button disabledReason={silence} onClick={() => setOpen('reboot')}>
        {text('Overview.reboot')}
      </Button>
      <Button disabledReason={silence} onClick={() => setOpen('shutDown')}>
        {text('Overview.shutDown')}
      </Button>
      <ButtonDropdown
        icon="ellipsis"
        aria-label={text('Common.actionsFor', { name })}
        items={[
          { label: text('Overview.restartDisplay'), disabledReason, onClick: restartDisplay },
          { label: text('Device.rename'), onClick: () => setOpen('rename') },
          { label: text('Device.changeAddress'), onClick: () => setOpen('changeAddress') },
          { label: text('Device.forget'), onClick: () => setOpen('forget') },
        ]}
      />
      {OpenDialog && <OpenDialog device={device} onClose={() => setOpen(undefined)} />}
    </div>
  );
}
