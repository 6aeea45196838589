/*
 * Shows how far an update has come, as four steps with the text, action and details that fit its
 * stage. The stage comes from useUpdate and picks a row of one table; the components named there
 * fetch what they need by themselves. The view also clears the news of the same update, so that it
 * isn't told twice.
 */
import { type ReactNode, useEffect } from 'react';
import { type Step, StepProgress } from '../../../ui-kit/display/step-progress/step-progress.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useDevice } from '../../device/device.tsx';
import { UnlockButton } from '../../device/unlock-button.tsx';
import { type MessageId, useText } from '../../messages/text.tsx';
import { dismiss } from '../../news.tsx';
import type { Stage } from './stage.ts';
import { CancelUpload, Install } from './step-acts.tsx';
import { Failed, NotUploaded, Said, Started, UploadProgress } from './step-details.tsx';
import { newsOf } from './update-news.tsx';
import { useUpdate } from './use-update.ts';

interface Shown {
  /** Which of the four steps it belongs to. Those before it are done. */
  readonly step: number;
  /** How that step stands. */
  readonly status: Step['status'];
  /**
   * Gets only the device's name as a parameter. While a device is away during installing, another
   * text takes its place.
   */
  readonly about?: MessageId;
  readonly Act?: () => ReactNode;
  readonly Details?: () => ReactNode;
}

/**
 * A new stage won't compile until it has a row here. 'done' has none because UpdateSteps returns
 * before it looks anything up. 'said' offers Install although it stands at the first step, since
 * the device's own words don't tell whether the package is complete.
 */
const shown: { readonly [Name in Exclude<Stage, 'done'>]: Shown } = {
  uploading: { step: 0, status: 'loading', about: 'Updates.uploading', Act: CancelUpload, Details: UploadProgress },
  notUploaded: { step: 0, status: 'error', Act: CancelUpload, Details: NotUploaded },
  downloading: { step: 0, status: 'loading', about: 'Updates.available', Details: Started },
  said: { step: 0, status: 'pending', Act: Install, Details: Said },
  ready: { step: 1, status: 'pending', about: 'Updates.available', Act: Install },
  installing: { step: 1, status: 'loading', about: 'Updates.available', Details: Started },
  failed: { step: 1, status: 'error', Details: Failed },
  restarting: { step: 2, status: 'loading', about: 'Updates.restarting' },
  locked: { step: 3, status: 'pending', about: 'Updates.restarted', Act: UnlockButton },
  unlocking: { step: 3, status: 'loading', about: 'Device.isUnlockingText' },
};

/** The way of an update onto the device. It stays in view while the device is away. */
export function UpdateSteps() {
  const text = useText();
  const { id, name: device, status: now } = useDevice();
  const { stage, version, begun, upload } = useUpdate(id);
  const isUnderWay = stage !== undefined && stage !== 'done';
  // What was told on another page stands here.
  useEffect(() => {
    // Runs on opening and when an update gets under way, not at each change of stage.
    if (isUnderWay) dismiss(newsOf(id));
  }, [id, isUnderWay]);
  // Has to stay below the hooks, which must run in the same order on each render. It also narrows
  // `stage` to the keys of the table.
  if (!isUnderWay) return null;

  const { step, status, about, Act, Details } = shown[stage];
  // It may restart already, and have had no time to say so.
  const isAway = stage === 'installing' && now.problem;
  // A running upload counts even if nothing is remembered of it. A device that is downloading does
  // so from elsewhere, even if an upload was begun here.
  const isFromFile = stage === 'uploading' || (begun?.isUpload && stage !== 'downloading');
  // The file name stands only for the first step; from 'ready' on, the version does.
  const title =
    upload && isFromFile && step === 0 ? text('Updates.fromFile', { file: upload.fileName }) : text('Updates.toVersion', { version });
  const titles = [
    text(isFromFile ? 'Updates.upload' : 'Updates.download'),
    text('Updates.install'),
    text('Updates.restart'),
    text('Button.unlock'),
  ];
  // For 'ready', at step 1, this gives success, pending, not-started, not-started.
  const steps = titles.map((name, index): Step => {
    if (index === step) return { title: name, status };
    return { title: name, status: index < step ? 'success' : 'not-started' };
  });
  return (
    <Container
      header={
        <Header description={about && text(isAway ? 'Updates.restarting' : about, { device })} actions={Act && <Act />}>
          {title}
        </Header>
      }
    >
      <SpacingStack size="l">
        <StepProgress horizontal steps={steps} aria-label={title} />
        {Details && <Details />}
      </SpacingStack>
    </Container>
  );
}
