/*
 * Renders the buttons and the menu of a row in the device list, and the dialog that one of them
 * asks for. Acts keeps no state: it hands the kind and the device to onAct, and whoever renders it
 * holds that act and shows ActDialog until onClose. A cluster offers links only, so an act is
 * about a single device.
 */
import { passFocusOn } from '../../../ui-kit/behaviour/focus-beside.ts';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { ButtonDropdown } from '../../../ui-kit/forms/button-dropdown/button-dropdown.tsx';
import { AddressDialog } from '../../device/address-dialog.tsx';
import { isLocked } from '../../device/condition.ts';
import { ForgetQuestion } from '../../device/forget-question.tsx';
import { RenameDialog } from '../../device/rename-dialog.tsx';
import { TrustDialog } from '../../device/trust-dialog.tsx';
import { UnlockDialog } from '../../device/unlock-dialog.tsx';
import { useText } from '../../messages/text.tsx';
import { places } from '../../place.ts';
import { type DeviceRow, isCluster, type Row } from './rows.ts';

/** A dialog about a device. */
export interface Act {
  readonly kind: 'unlock' | 'compare' | 'rename' | 'changeAddress' | 'forget';
  readonly device: DeviceRow;
}

/** What can be done with a row: its next step, if there is an obvious one, and the rest in a menu. */
export function Acts({ row, onAct }: { row: Row; onAct: (act: Act) => void }) {
  const text = useText();
  const { name, condition } = row;
  // Both kinds of row share this; a cluster adds a link to it, a device a click. The label names
  // the device, as the visible text is the same in each row.
  const unlock = {
    ref: passFocusOn,
    variant: 'inline-link',
    'aria-label': text('UnlockDialog.title', { device: name }),
    children: text('Button.unlock'),
  } as const;
  if (isCluster(row))
    return (
      <>
        {/* It is unlocked as one, on its page. */}
        {row.members.some(isLocked) && <Button {...unlock} href={places.clusters} />}
        <ButtonDropdown
          variant="icon"
          icon="ellipsis"
          aria-label={text('Common.actionsFor', { name })}
          items={[{ label: text('Devices.open'), href: places.clusters }]}
        />
      </>
    );
  // Gives a handler rather than calling onAct during rendering. Clusters have returned above, so
  // the row is a single device here, as an act needs.
  const open = (kind: Act['kind']) => () => onAct({ kind, device: row });
  return (
    <>
      {isLocked(row) && <Button {...unlock} onClick={open('unlock')} />}
      {condition.problem?.kind === 'certificate' && (
        <Button variant="inline-link" ref={passFocusOn} aria-label={text('Devices.compare', { device: name })} onClick={open('compare')}>
          {text('Trust.compare')}
        </Button>
      )}
      <ButtonDropdown
        variant="icon"
        icon="ellipsis"
        aria-label={text('Common.actionsFor', { name })}
        items={[
          { label: text('Devices.open'), href: places.device(row.id) },
          { label: text('Device.rename'), onClick: open('rename') },
          { label: text('Device.changeAddress'), onClick: open('changeAddress') },
          { label: text('Device.forget'), onClick: open('forget') },
        ]}
      />
    </>
  );
}

export function ActDialog({ act: { kind, device }, onClose }: { act: Act; onClose: () => void }) {
  // The act holds the row as it was at the click, so a later answer does not change the
  // fingerprint in an open dialog.
  const { problem } = device.condition;
  if (kind === 'unlock') return <UnlockDialog device={device} onClose={onClose} />;
  if (kind === 'rename') return <RenameDialog device={device} onClose={onClose} />;
  if (kind === 'changeAddress') return <AddressDialog device={device} onClose={onClose} />;
  if (kind === 'forget') return <ForgetQuestion device={device} onClose={onClose} />;
  // What is left is 'compare'. Without a certificate problem there is no fingerprint to compare,
  // and nothing is rendered.
  return problem?.kind === 'certificate' && <TrustDialog device={device} fingerprint={problem.fingerprint} onClose={onClose} />;
}
