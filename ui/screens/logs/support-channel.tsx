/*
 * Opens and closes the support channel of a device, each through a dialog that asks for the unlock
 * material. A button sets the wanted act, which brings up the dialog; when its call succeeds, the
 * act is written to a store outside the components. The card reads that store by the id of the
 * device, so it tells the last act done here even after the page was left.
 */
import { useState } from 'react';
import { Box } from '../../../ui-kit/layout/box/box.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { useUnlock } from '../../device/unlock-dialog.tsx';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { Dialog } from '../../parts/dialog.tsx';
import { ProblemAlert, problemOf } from '../../parts/problem.tsx';
import { Status } from '../../parts/state-label.tsx';
import { createStore } from '../../store.ts';

/**
 * Gives the order of the buttons and the type Act. A new act also needs an operation below and its
 * texts under Logs.channel.
 */
const acts = ['open', 'close'] as const;
const operations = { open: 'OpenSupportChannel', close: 'CloseSupportChannel' } as const;

type Act = (typeof acts)[number];

/** What was done last with the channels of devices, and when. They don't tell whether it is open. */
const lastActs = createStore<{ readonly [device: string]: { readonly act: Act; readonly at: Date } | undefined }>({});

export function SupportChannel() {
  const text = useText();
  const { since } = useFormats();
  const { id } = useDevice();
  // Undefined until something was done with this device, and then the card says that the state is
  // unknown.
  const last = lastActs.use()[id];
  // Holds both whether a dialog is open and which one; undefined closes it.
  const [wanted, setWanted] = useState<Act>();
  return (
    <Container header={<Header>{text('Logs.channel')}</Header>}>
      <SpacingStack size="s">
        {last ? (
          <Status type={last.act === 'open' ? 'success' : 'stopped'}>
            {text(`Logs.channel.${last.act}.done`, { time: since(last.at) })}
          </Status>
        ) : (
          <div>{text('Logs.channel.unknown')}</div>
        )}
        <Box color="text-body-secondary">{text('Logs.channelText')}</Box>
        <div className="beside">
          {acts.map((act) => (
            <DeviceButton key={act} onClick={() => setWanted(act)}>
              {text(`Logs.channel.${act}`)}
            </DeviceButton>
          ))}
        </div>
      </SpacingStack>
      {wanted && <ChannelDialog act={wanted} onClose={() => setWanted(undefined)} />}
    </Container>
  );
}

function ChannelDialog({ act, onClose }: { act: Act; onClose: () => void }) {
  const text = useText();
  const { id, name: device } = useDevice();
  // The hook brings the fields and the submit, and this callback decides what the material is used
  // for: here a channel operation.
  const { unlock: pass, fields } = useUnlock(id, async ({ manifestSecret, authenticationChallenge }) => {
    const input = { ManifestSecret: manifestSecret, AuthenticationChallenge: authenticationChallenge };
    await bridge.callDevice({ id, operation: operations[act], input });
    // Runs only when the call has succeeded, so a failed one leaves the last act as it was. The
    // store is read after the wait and spread, which keeps the acts of other devices, also those
    // done in the meantime.
    lastActs.set({ ...lastActs.get(), [id]: { act, at: new Date() } });
  });
  return (
    <Dialog
      title={text(`Logs.channel.${act}.title`, { device })}
      act={text(`Logs.channel.${act}`)}
      device={device}
      problem={(error) => (
        <ProblemAlert
          error={error}
          device={device}
          title={problemOf(error).kind === 'refused' ? text('UnlockMaterial.refused.title', { device }) : undefined}
          advice={{ refused: 'UnlockMaterial.refused.text' }}
        />
      )}
      onSubmit={pass}
      onClose={onClose}
    >
      {fields}
    </Dialog>
  );
}
