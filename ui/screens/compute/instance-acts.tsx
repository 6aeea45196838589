/*
 * Gives a row of the instance list its buttons and its menu. The state of the instance decides
 * whether stopping, starting, both or neither is offered. Starting is sent at once from the
 * button, while the other acts first open a dialog that asks or lets the operator choose.
 */
import { passFocusOn } from '../../../ui-kit/behaviour/focus-beside.ts';
import { useComputeAct } from '../../device/data.ts';
import { DeviceButton, RowMenu } from '../../device/device-button.tsx';
import type { Instance } from '../../device/instances.ts';
import { useTellFailure } from '../../device/use-tell-failure.ts';
import { stateOfInstance } from '../../device/words.ts';
import { useText } from '../../messages/text.tsx';
import { useOpenDialog } from '../../parts/dialog-place.tsx';
import { useSteadyAct } from '../../parts/steady.ts';
import { GiveAddress, Reboot, Stop, TakeAddress, Terminate } from './instance-dialogs.tsx';

/** What can be done with an instance, at the end of its row. `name`: what it is called, so that no other one is meant. */
export function InstanceActs({ instance, name }: { instance: Instance; name: string }) {
  const text = useText();
  const tellFailure = useTellFailure();
  const start = useComputeAct('StartInstances');
  const openDialog = useOpenDialog();
  // Makes the click handler for one dialog. `typeof Stop` stands for the others too, as they share
  // their props. The dialog gets the instance as it was at the click, so it has to compare with
  // the list itself where that matters.
  const open = (Dialog: typeof Stop) => () => openDialog((onClose) => <Dialog instance={instance} name={name} onClose={onClose} />);

  const state = useSteadyAct(stateOfInstance(instance), start.submittedAt);
  // When the state is not known, neither act can be ruled out. So "running" offers stopping, "off"
  // offers starting, an unclear or missing state offers both, and "ending" neither.
  const isUnclear = !state || state === 'unclear';
  const canStop = state === 'running' || isUnclear;
  const values = { instance: name };
  const input = { InstanceIds: [instance.InstanceId ?? ''] };
  // Rebooting is disabled rather than left out, and the second item is one of two, so the menu has
  // three items in any state.
  const items = [
    { label: text('Compute.reboot'), disabled: !canStop, onClick: open(Reboot) },
    instance.PublicIpAddress
      ? { label: text('Compute.takeAddress'), onClick: open(TakeAddress) }
      : { label: text('Compute.giveAddress'), onClick: open(GiveAddress) },
    { label: text('Compute.terminate'), onClick: open(Terminate) },
  ];
  // Both buttons come and go with the state, which is why they carry `passFocusOn`. Starting has
  // no dialog that could show a failure, so its `catch` hands the error to `tellFailure`.
  return (
    <>
      {canStop && (
        <DeviceButton ref={passFocusOn} variant="inline-link" aria-label={text('Compute.stopAct', values)} onClick={open(Stop)}>
          {text('Compute.stop')}
        </DeviceButton>
      )}
      {(state === 'off' || isUnclear) && (
        <DeviceButton
          ref={passFocusOn}
          variant="inline-link"
          aria-label={text('Compute.startAct', values)}
          busy={start.isPending && text('State.starting')}
          onClick={() => start.mutateAsync(input).catch(tellFailure(text('Compute.notStarted', values)))}
        >
          {text('Compute.start')}
        </DeviceButton>
      )}
      <RowMenu
        name={name}
        // The menu stays while the instance goes, and with it the focus: next to it are the acts on another instance.
        items={[{ items, disabledReason: state === 'ending' && text('State.terminating') }]}
      />
    </>
  );
}
