/*
 * Renders the buttons and the menu of one service. Stopping, automatic start and notifications are
 * dealt with here, the first after a question and the last in a dialog. A start is only passed up
 * through `onStart`, since it needs a form that stands elsewhere. Whether a start is under way is
 * shared through the key that `startOf` gives, by which the button shows as busy.
 */
import { useState } from 'react';
import { useDeviceAct } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton, RowMenu } from '../../device/device-button.tsx';
import { type Service, useServiceName } from '../../device/services.ts';
import { useTellFailure } from '../../device/use-tell-failure.ts';
import { isOn, stateOfService } from '../../device/words.ts';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { dismiss } from '../../news.tsx';
import { Question } from '../../parts/question.tsx';
import { Notifications } from './notifications.tsx';
import { useIsStarting } from './service-state.tsx';
import { startOf } from './use-start.ts';

interface ServiceActsProps {
  service: Service;
  /** Whether its form was closed: the button gets the focus back. */
  isFocused: boolean;
  onStart: (service: string) => void;
}

/** What can be done with a service, at the end of its row. */
export function ServiceActs({ service, isFocused, onStart }: ServiceActsProps) {
  const text = useText();
  const { inSentence } = useFormats();
  const { id, name: device } = useDevice();
  const tellFailure = useTellFailure();
  const stop = useDeviceAct('StopService');
  const update = useDeviceAct('UpdateService');
  // One value for both, so that the question and the dialog are never open together.
  const [open, setOpen] = useState<'stop' | 'notifications'>();
  const close = () => setOpen(undefined);

  const { ServiceId = '', Autostart = false } = service;
  const name = useServiceName()(ServiceId);
  const values = { service: inSentence(name) };
  // Decides both the label and the act of the first button: a service that is on leads to the
  // question, any other to `onStart`.
  const canStop = isOn(service);
  // Where the state is missing or unclear, a button to stop stands beside the first one. The
  // service may be running, and a start alone would leave no way to end it.
  const state = stateOfService(service);
  const isStarting = useIsStarting(service);
  // Sends the opposite of what the menu shows. A service that does not say counts as off, so the
  // first click switches it on.
  const changeAutostart = () =>
    update.mutateAsync({ ServiceId, Autostart: !Autostart }).catch(tellFailure(text('Services.automaticStartNotChanged')));
  return (
    <>
      <DeviceButton
        variant="inline-link"
        aria-label={text(canStop ? 'Services.stopAct' : 'Services.startAct', values)}
        autoFocus={isFocused}
        busy={isStarting && text('State.starting')}
        onClick={() => (canStop ? setOpen('stop') : onStart(ServiceId))}
      >
        {text(canStop ? 'Services.stop' : 'Services.start')}
      </DeviceButton>
      {(!state || state === 'unclear') && (
        <DeviceButton variant="inline-link" aria-label={text('Services.stopAct', values)} onClick={() => setOpen('stop')}>
          {text('Services.stop')}
        </DeviceButton>
      )}
      <RowMenu
        name={name}
        items={[
          { label: text('Services.automaticStart'), checked: Autostart, onClick: changeAutostart },
          { label: text('Services.notifications'), onClick: () => setOpen('notifications') },
        ]}
      />
      {open === 'notifications' && <Notifications service={ServiceId} onClose={close} />}
      {open === 'stop' && (
        <Question
          title={text('Services.stopTitle', values)}
          act={text('Services.stopAct', values)}
          device={device}
          onConfirm={async () => {
            await stop.mutateAsync({ ServiceId });
            // Comes after the stop, so that the news of the start stays if the device refuses to
            // stop the service.
            dismiss(startOf(id, ServiceId));
          }}
          onClose={close}
        >
          {text('Services.stopText')}
        </Question>
      )}
    </>
  );
}
