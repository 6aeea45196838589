import { useState } from 'react';
import { passFocusOn } from '../../../ui-kit/behaviour/focus-beside.ts';
import { useComputeAct } from '../../device/data.ts';
import { DeviceButton, RowMenu } from '../../device/device-button.tsx';
import type { Instance } from '../../device/instances.ts';
import { useTellFailure } from '../../device/use-tell-failure.ts';
import { useText } from '../../messages/text.tsx';
import { GiveAddress, Reboot, Stop, TakeAddress, Terminate } from './instance-dialogs.tsx';

const dialogs = { reboot: Reboot, giveAddress: GiveAddress, takeAddress: TakeAddress, stop: Stop, terminate: Terminate };

/** What can be done with an instance, at the end of its row. `name`: what it is called, so that no other one is meant. */
export function InstanceActs({ instance, name }: { instance: Instance; name: string }) {
  const text = useText();
  const tellFailure = useTellFailure();
  const start = useComputeAct('StartInstances');
  const [open, setOpen] = useState<keyof typeof dialogs>();
  const OpenDialog = open && dialogs[open];

  const state = instance.State?.Name;
  const values = { instance: name };
  const input = { InstanceIds: [instance.InstanceId ?? ''] };
  const address = instance.PublicIpAddress ? 'takeAddress' : 'giveAddress';
  const items = [
    { label: text('Compute.reboot'), disabled: state !== 'running', onClick: () => setOpen('reboot') },
    { label: text(`Compute.${address}`), onClick: () => setOpen(address) },
    { label: text('Compute.terminate'), onClick: () => setOpen('terminate') },
  ];
  return (
    <>
      {state === 'running' && (
        <DeviceButton ref={passFocusOn} variant="inline-link" aria-label={text('Compute.stopAct', values)} onClick={() => setOpen('stop')}>
          {text('Compute.stop')}
        </DeviceButton>
      )}
      {state === 'stopped' && (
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
        items={[{ items, disabledReason: state === 'shutting-down' && text('State.terminating') }]}
      />
      {OpenDialog && <OpenDialog instance={instance} name={name} onClose={() => setOpen(undefined)} />}
    </>
  );
}
