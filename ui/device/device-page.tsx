import { Activity, type ReactNode, useState } from 'react';
import { passFocusOn } from '../../ui-kit/behaviour/focus-beside.ts';
import { Alert } from '../../ui-kit/display/alert/alert.tsx';
import { Button } from '../../ui-kit/forms/button/button.tsx';
import { Container } from '../../ui-kit/layout/container/container.tsx';
import type { HeaderProps } from '../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useFormats } from '../messages/formats.ts';
import { type MessageId, useText } from '../messages/text.tsx';
import { useOpenDialog } from '../parts/dialog-place.tsx';
import { GuideLink } from '../parts/document-link.tsx';
import { Empty } from '../parts/empty.tsx';
import { Page } from '../parts/page.tsx';
import { askedAgain, useProblemText } from '../parts/problem.tsx';
import { AddressDialog } from './address-dialog.tsx';
import { useDevice } from './device.tsx';
import { TrustDialog } from './trust-dialog.tsx';
import { UnlockButton } from './unlock-button.tsx';

interface DevicePageProps extends Pick<HeaderProps, 'counter' | 'info' | 'actions' | 'description'> {
  title: string;
  /** What unlocking the device is good for on this page: "Unlock it to see and launch instances." */
  lockedText: MessageId | undefined;
  /** What is so now, and comes and goes by itself. Where it offers to unlock the device, `lockedText` is left out. */
  alerts?: ReactNode;
  /** What is shown also while the device is locked. */
  always?: ReactNode;
  children: ReactNode;
}

/** There, keys that were meant for what is hidden now do nothing. The focus may also be in a dialog that was opened there: it is hidden as well. */
const passFocusToTitle = () => () => {
  const focused = document.activeElement as HTMLElement;
  if (focused !== document.body) passFocusOn(focused, () => document.querySelectorAll('h1'))();
};

/** A page of the current device. While the device is silent the last known data stay, in grey; while it is locked the way out stands in their place. */
export function DevicePage({ title, lockedText, alerts, always, children, ...header }: DevicePageProps) {
  const { status } = useDevice();
  const isLocked = status.lockState !== undefined && status.lockState !== 'UNLOCKED';
  const isOpen = !isLocked && status.answeredAt !== undefined;
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen && !wasOpen) setWasOpen(true);
  return (
    <Page
      title={title}
      alerts={
        <>
          <Silence />
          {alerts}
        </>
      }
      {...header}
    >
      {always}
      {isLocked && lockedText && <Locked text={lockedText} />}
      {wasOpen && (
        // Power may go while a form is open: what was typed is there again once the device is unlocked.
        <Activity mode={isOpen ? 'visible' : 'hidden'}>
          <SpacingStack ref={passFocusToTitle} size="l" className={status.problem && 'stale'}>
            {children}
          </SpacingStack>
        </Activity>
      )}
    </Page>
  );
}

/** Says since when the current device is silent, if it is. */
export function Silence() {
  const text = useText();
  const problemText = useProblemText();
  const { clock, since } = useFormats();
  const openDialog = useOpenDialog();
  const device = useDevice();
  const { name, status } = device;
  const { problem, answeredAt, away } = status;
  if (!problem) return null;
  const message = problemText(problem, name);
  const lasting = askedAgain[problem.kind];
  const isToday = answeredAt?.toDateString() === new Date().toDateString();
  const time = answeredAt && (isToday ? clock(answeredAt) : since(answeredAt));
  if (time && away)
    return (
      <Alert type="info">
        {text(away.reason === 'shutDown' ? 'Problem.silent.shutDown' : 'Problem.silent.restarting', { device: name, time })}
      </Alert>
    );
  const compare = (fingerprint: string) =>
    openDialog((onClose) => <TrustDialog device={device} fingerprint={fingerprint} onClose={onClose} />);
  const move = () => openDialog((onClose) => <AddressDialog device={device} onClose={onClose} />);
  return (
    <Alert
      type="warning"
      role="alert"
      header={message.title}
      action={
        (problem.kind === 'certificate' && <Button onClick={() => compare(problem.fingerprint)}>{text('Trust.compare')}</Button>) ||
        (problem.kind === 'otherDevice' && <Button onClick={move}>{text('Device.changeAddress')}</Button>)
      }
    >
      {problem.kind === 'silent' && time ? text('Problem.silent.since', { time }) : lasting ? text(lasting) : message.text}{' '}
      <GuideLink model={status.description?.DeviceType} part="trouble" />
    </Alert>
  );
}

function Locked({ text: lockedText }: { text: MessageId }) {
  const text = useText();
  const { name: device, status } = useDevice();
  return (
    <Container ref={passFocusOn}>
      {status.lockState === 'UNLOCKING' && !status.away ? (
        <Empty title={text('Device.isUnlocking', { device })}>{text('Device.isUnlockingText')}</Empty>
      ) : (
        <Empty title={text('Device.isLocked', { device })} action={<UnlockButton />}>
          {text(lockedText)} <GuideLink model={status.description?.DeviceType} part="power-cut" />
        </Empty>
      )}
    </Container>
  );
}
