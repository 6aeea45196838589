/*
 * Gallery page of the step progress: the same component vertically, horizontally, and with content
 * drawn by the caller. Three fixed lists of steps feed the rows, and some serve in more than one,
 * so that the layouts can be compared.
 */
import { Row } from '../../gallery/row.tsx';
import { ProgressBar } from '../progress-bar/progress-bar.tsx';
import { StatusLabel } from '../status-label/status-label.tsx';
import { type Step, StepProgress } from './step-progress.tsx';

/**
 * A pending step counts as running, so the third one is marked as the current step.
 */
const job: Step[] = [
  { status: 'success', title: 'Created', details: '2 Feb 2026' },
  { status: 'success', title: 'Sent to you', details: '9 Feb 2026, tracking 4410 7782 01' },
  { status: 'pending', title: 'On its way to Brenn', details: '12 May 2026, tracking 4410 9120 64' },
  { status: 'not-started', title: 'Data in your storage' },
];

const update: Step[] = [
  { status: 'loading', title: 'Upload package' },
  { status: 'not-started', title: 'Install' },
  { status: 'not-started', title: 'Restart' },
  { status: 'not-started', title: 'Unlock' },
];

/**
 * No status here counts as running, so no step is marked as current after the error.
 */
const failed: Step[] = [
  { status: 'success', title: 'Unlock material accepted', details: '14:41:07' },
  { status: 'error', title: 'Unlocking', details: 'Harbour 3 stopped while unlocking. Reboot it, and try again.' },
  { status: 'stopped', title: 'Unlocked' },
];

/**
 * The function in the last row replaces the whole content of a step, so it has to show the title
 * itself. The loading step gets a bar, the others a label.
 */
export default function StepProgresses() {
  return (
    <>
      <Row name="Vertical">
        <StepProgress steps={job} aria-label="Seabed 26, return" />
        <StepProgress steps={failed} aria-label="Unlock Harbour 3" style={{ inlineSize: 220 }} />
      </Row>
      <Row name="Horizontal">
        <StepProgress horizontal steps={update} aria-label="Update of Harbour 3" style={{ inlineSize: '100%' }} />
        <StepProgress horizontal steps={failed} aria-label="Unlock Harbour 4" style={{ inlineSize: '100%' }} />
      </Row>
      <Row name="Steps that look in a way of their own">
        <StepProgress steps={update} aria-label="Update of Pier 9" style={{ inlineSize: 320 }}>
          {({ status, title }) =>
            status === 'loading' ? <ProgressBar label={title} value={0.62} /> : <StatusLabel type={status}>{title}</StatusLabel>
          }
        </StepProgress>
      </Row>
    </>
  );
}
