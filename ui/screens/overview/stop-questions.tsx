/*
 * Asks before a device is restarted or shut down, and tells afterwards what became of it. Both
 * questions share a shell that says what stops and holds back the confirmation meanwhile. Once
 * confirmed, the command is awaited first; following the device then goes on by itself, so the
 * question need not stay open for it. The news about one device share one id, from the command to
 * the return.
 */
import type { ComponentProps } from 'react';
import type { DeviceStatus } from '../../../bridge/contract.ts';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import type { CurrentDevice } from '../../device/device.tsx';
import { useFollow } from '../../device/follow.ts';
import { statusQuery } from '../../device/status.ts';
import { UntilUnlocked } from '../../device/until-unlocked.tsx';
import { useDistinctName } from '../../device/use-distinct-name.ts';
import { type MessageId, useText } from '../../messages/text.tsx';
import { dismiss, tell } from '../../news.tsx';
import { useProblemText } from '../../parts/problem.tsx';
import { Question } from '../../parts/question.tsx';
import { places } from '../../place.ts';
import { useWhatStops } from './use-what-stops.tsx';

interface StopQuestionProps {
  device: CurrentDevice;
  onClose: () => void;
}

/**
 * A locked device counts as back too: only `away` and `problem` matter here.
 */
const isBack = ({ away, problem }: DeviceStatus) => !away && !problem;

/** Whether a device that was told to restart needs somebody: it is away for too long, or comes back as another one. */
const isInTrouble = ({ away, problem }: DeviceStatus) =>
  !away && problem !== undefined && ['silent', 'certificate', 'otherDevice'].includes(problem.kind);

const newsOf = (id: string) => `restart of ${id}`;

interface Return {
  /**
   * Left out where a proper return is no news; the earlier news is then dismissed.
   */
  readonly done?: MessageId;
  /**
   * Told as an error when the device is back and says that it has not restarted.
   */
  readonly notDone: MessageId;
  /** What the device says, where it is back already. */
  readonly status?: DeviceStatus | undefined;
}

/** Gives what waits until a device is back that was told to go, and tells what became of it. */
function useTellReturn({ id, name: device }: CurrentDevice) {
  const text = useText();
  const follow = useFollow();
  return async ({ done, notDone, status }: Return) => {
    // A status that is handed in is used as it is. Following again would mean waiting for another
    // answer, which may take its time.
    const { hasRestarted } = status ?? (await follow(statusQuery(id), isBack)) ?? {};
    const news = { id: newsOf(id) };
    // Undefined has to be handled before `!hasRestarted`, or a device that does not say whether it
    // restarted would be told as one that did not.
    if (hasRestarted === undefined) tell({ ...news, type: 'info', content: text('Overview.answersAgain', { device }) });
    else if (!hasRestarted) tell({ ...news, type: 'error', header: text(notDone, { device }), content: text('Overview.notTold') });
    else if (done)
      tell({
        ...news,
        type: 'info',
        content: (
          <UntilUnlocked news={news.id} devices={[id]}>
            {text(done, { device })}
          </UntilUnlocked>
        ),
        place: places.device(id),
      });
    else dismiss(news.id);
  };
}

export function RebootQuestion({ device, onClose }: StopQuestionProps) {
  const text = useText();
  const problemText = useProblemText();
  const follow = useFollow();
  const tellReturn = useTellReturn(device);
  const { id, name } = device;
  const distinctName = useDistinctName(device);
  const tellEnd = async () => {
    // Ends at whichever comes first, return or trouble. A silent device that is still `away` is
    // neither, so the wait goes on.
    const status = await follow(statusQuery(id), (now) => isBack(now) || isInTrouble(now));
    const texts = { done: 'Overview.restarted', notDone: 'Overview.notRestarted' } as const;
    // Back without a problem: this status already holds `hasRestarted`, so it is passed on.
    if (!status?.problem) return tellReturn({ ...texts, status });
    const { title, text: advice } = problemText(status.problem, name);
    tell({ id: newsOf(id), type: 'warning', header: title, content: advice });
    // The status at hand has a problem and is left out on purpose, so that the device is followed
    // until it is really back. After a warning about its certificate, for example, a later status
    // without a problem replaces the warning with the outcome.
    await tellReturn(texts);
  };
  const reboot = async () => {
    // If this is rejected, nothing below runs, and no restart is told that was never accepted.
    await bridge.callDevice({ id, operation: 'RebootDevice', input: {} });
    const header = text('Overview.restarting', { device: name });
    tell({ id: newsOf(id), type: 'in-progress', header, content: text('Overview.restartingText') });
    // Comes after the progress news, which would otherwise overwrite what this tells under the
    // same id.
    void tellEnd();
  };
  return (
    <StopQuestion
      title={text('Overview.rebootTitle', { device: distinctName })}
      act={text('Overview.rebootAct', { device: distinctName })}
      device={name}
      onConfirm={reboot}
      onClose={onClose}
    >
      {text('Overview.rebootText')}
    </StopQuestion>
  );
}

export function ShutDownQuestion({ device, onClose }: StopQuestionProps) {
  const text = useText();
  const follow = useFollow();
  const tellReturn = useTellReturn(device);
  const { id, name } = device;
  const distinctName = useDistinctName(device);
  const tellEnd = async () => {
    // Takes the first status that comes, whatever it says, as a device that shuts down need not
    // come back.
    const { away, problem } = (await follow(statusQuery(id), () => true)) ?? {};
    // Silence without `away` is not explained by the shutdown, so the news only says that the
    // device may be off.
    const isCutOff = !away && problem?.kind === 'silent';
    tell({
      id: newsOf(id),
      type: isCutOff ? 'warning' : 'info',
      header: text(isCutOff ? 'Problem.silent.title' : 'Overview.shuttingDown', { device: name }),
      content: text(isCutOff ? 'Overview.maybeShutDown' : 'Overview.shutDownText'),
    });
    // Somebody may switch it on again.
    await tellReturn({ notDone: 'Overview.notShutDown' });
  };
  const shutDown = async () => {
    await bridge.callDevice({ id, operation: 'ShutdownDevice', input: {} });
    void tellEnd();
  };
  return (
    <StopQuestion
      title={text('Overview.shutDownTitle', { device: distinctName })}
      act={text('Overview.shutDownAct', { device: distinctName })}
      device={name}
      onConfirm={shutDown}
      onClose={onClose}
    >
      {text('Overview.shutDownText')}
    </StopQuestion>
  );
}

/** It can be confirmed when the device has said what stops with it, or takes too long for that. */
function StopQuestion({ children, ...question }: ComponentProps<typeof Question>) {
  // Takes the device from the page, not from a prop, so the question must be shown on the page of
  // the device that it names.
  const { isAsking, whatStops } = useWhatStops();
  return (
    <Question {...question} canConfirm={!isAsking}>
      <SpacingStack size="s">
        {whatStops}
        <div>{children}</div>
      </SpacingStack>
    </Question>
  );
}
