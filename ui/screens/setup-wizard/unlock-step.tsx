/*
 * Builds the unlock step from what the device last reported: a form while it is not unlocking, a
 * progress view while it is, and a bare heading once it is unlocked. Pressing "Unlock" runs an act
 * that sends the material and notes the sending in the wizard's shared state, where it decides
 * whether the device stays. Moving between the three views is left to the reported lock state, not
 * to the outcome of the act. The material is forgotten only when the device reports that it is
 * unlocked.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import type { DeviceStatus } from '../../../bridge/contract.ts';
import { Alert } from '../../../ui-kit/display/alert/alert.tsx';
import { StepProgress } from '../../../ui-kit/display/step-progress/step-progress.tsx';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import type { WizardStep } from '../../../ui-kit/layout/wizard/wizard-props.ts';
import { UnlockProblem, unlockingOf, useUnlock } from '../../device/unlock-dialog.tsx';
import { useShowsUnlocking } from '../../device/unlocking-news.tsx';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { Fields } from '../../parts/fields.tsx';
import { useNow } from '../../parts/moment.tsx';
import { isLost } from '../../parts/problem.tsx';
import { useAct } from '../../parts/use-act.ts';
import { places } from '../../place.ts';
import { OtherModel } from './other-model.tsx';
import type { Setup } from './use-setup.ts';

/** Takes the unlock material, and shows how the unlocking goes. */
export function useUnlockStep(wizard: Setup): WizardStep {
  const text = useText();
  const { device, status, noteSent } = wizard;
  // The wizard calls this hook at every step, also before there is a device, hence the fallbacks
  // for id and name here and below.
  const { unlock, forget, fields } = useUnlock(device?.id ?? '');
  useShowsUnlocking(device?.id);
  const name = device?.name ?? '';
  const title = text('Button.unlock');
  const heading = text('UnlockDialog.title', { device: name });
  const { begin, isBusy, failure } = useAct({
    id: unlockingOf(device?.id ?? ''),
    what: heading,
    device: name,
    // Noted before the outcome is known, so that the device counts as staying while the request is
    // on its way. If the sending fails, isLost judges the error: a truthy answer keeps the note,
    // since the device may have taken the material, and a falsy one clears it.
    run: async () => {
      const sending = unlock();
      noteSent(sending);
      const mayHaveIt = await sending.catch(isLost);
      noteSent(mayHaveIt ? sending : undefined);
      // The same promise is returned, not the one made by catch, so that a failure still rejects
      // and reaches useAct as a problem to show. The material is sent once, though the promise is
      // used three times.
      return sending;
    },
    problem: (error) => <UnlockProblem error={error} device={name} />,
  });

  // Read from the status and not from the success of the act, so an unlocking that was begun
  // elsewhere or before a reload ends this step too.
  const isUnlocked = status.lockState === 'UNLOCKED';
  // Until then it may be needed again: some devices stop while they unlock.
  const end = useEffectEvent(forget);
  // Runs on mount and when isUnlocked changes. The effect event calls the latest forget without
  // being a dependency, so a new function on a later render does not run the effect again.
  useEffect(() => {
    if (isUnlocked) end();
  }, [isUnlocked]);

  // The early returns start only here, below all hooks, because React needs the same hooks in the
  // same order on each render.
  if (isUnlocked) return { title, heading: text('Unlocking.done', { device: name }), content: null };
  if (status.lockState === 'UNLOCKING')
    return {
      title,
      heading: text('Device.isUnlocking', { device: name }),
      description: text('SetupWizard.unlockingText'),
      content: <Unlocking name={name} status={status} />,
      actions: <Button href={places.devices}>{text('Device.allDevices')}</Button>,
    };
  // Covers every other lock state, also a status that is not there yet. The alert about a failed
  // unlocking gives way to the failure of the act itself, so that two errors do not stand
  // together.
  return {
    title,
    heading,
    description: (
      <>
        {text('SetupWizard.unlockText')} <OtherModel wizard={wizard} />
      </>
    ),
    next: text('Button.unlock'),
    busy: text('Button.unlocking'),
    isBusy,
    cancel: text('SetupWizard.unlockLater'),
    onNext: begin,
    content: (
      <SpacingStack size="l">
        {status.unlocking === 'failed' && !failure && (
          <Alert type="error" role="alert" header={text('Unlocking.failed.title', { device: name })}>
            {text('Unlocking.failed.text')}
          </Alert>
        )}
        <Container>
          <Fields disabled={isBusy}>{fields}</Fields>
        </Container>
        {failure}
      </SpacingStack>
    ),
  };
}

/**
 * Shows the middle one of three steps as running. A timeout adds a warning but ends nothing: the
 * progress below stays, and the view changes when the lock state does.
 */
function Unlocking({ name, status }: { name: string; status: DeviceStatus }) {
  const text = useText();
  const { clock, duration, moment } = useFormats();
  // Hides the timeout warning for as long as this component is mounted. It is not kept, so opening
  // the step again during the same timeout shows the warning again.
  const [waitsOn, setWaitsOn] = useState(false);
  // Both times can be absent. Without a start, the clock time and the duration are left out;
  // without an answer time, the present stands in. With a start at 10:00:00 and now at 10:02:30,
  // duration gets 150000 milliseconds.
  const { unlockingSince: since, answeredAt = new Date() } = status;
  const now = useNow(answeredAt);
  return (
    <SpacingStack size="l">
      {status.unlocking === 'timedOut' && !waitsOn && (
        <Alert
          type="warning"
          role="alert"
          header={text('Unlocking.timedOut.title', { device: name })}
          action={<Button onClick={() => setWaitsOn(true)}>{text('Unlocking.waitOn')}</Button>}
        >
          {text('Unlocking.timedOut.text')}
        </Alert>
      )}
      <Container>
        <StepProgress
          aria-label={text('Button.unlock')}
          steps={[
            { status: 'success', title: text('SetupWizard.materialAccepted'), details: since && clock(since) },
            {
              status: 'loading',
              title: text('Button.unlocking'),
              details: [
                since && text('SetupWizard.unlockingFor', { duration: duration(now.getTime() - since.getTime()) }),
                text('SetupWizard.lastAnswer', { time: moment(answeredAt, now) }),
              ]
                .filter(Boolean)
                .join(' '),
            },
            { status: 'not-started', title: text('SetupWizard.unlocked') },
          ]}
        />
      </Container>
    </SpacingStack>
  );
}
