/*
 * Renders one tutorial as an ordered list of its tasks, with a button that leads back, a count of
 * completed tasks and, at the end, the congratulation. Where the operator stands comes from
 * `GuideContext`: a click on a step calls `showHint`, the guide moves `current`, and the tasks
 * mark themselves anew from it. The only state kept here is whether a task is unfolded. Steps are
 * compared by identity, so `tutorial` has to hold the same step objects as `steps` of the context.
 */
import { clsx } from 'clsx';
import { type RefObject, useContext, useId, useState } from 'react';
import { ReadOut } from '../../behaviour/read-out.tsx';
import { Icon } from '../../display/icon/icon.tsx';
import { StatusLabel } from '../../display/status-label/status-label.tsx';
import { Button } from '../../forms/button/button.tsx';
import { useTexts } from '../../texts.ts';
import { Box } from '../box/box.tsx';
import { ExpandableSection } from '../expandable-section/expandable-section.tsx';
import { Link } from '../link/link.tsx';
import styles from './tutorial-details.module.css';
import { GuideContext, isCompleted, type Tutorial, type TutorialTask } from './tutorial-guide.tsx';

export function TutorialDetails({ tutorial, titleRef }: { tutorial: Tutorial; titleRef: RefObject<HTMLHeadingElement | null> }) {
  const texts = useTexts().tutorials;
  const { steps, current, follow } = useContext(GuideContext);
  const { title, tasks, congratulation } = tutorial;
  // After the last step the guide leaves `current` where it is, so without this check the last
  // task would still count as the current one. A tutorial without tasks is done from the start,
  // because `every` holds for an empty list.
  const isDone = isCompleted(tutorial);
  return (
    <div className={styles['tutorial-list']}>
      <div className={styles['tutorial-title']}>
        <Button variant="icon" icon="arrow-left" aria-label={texts.back} onClick={() => follow()} />
        <Box variant="h2" ref={titleRef} tabIndex={-1}>
          {title}
        </Box>
      </div>
      <ReadOut>
        <Box color="text-body-secondary">{texts.progress(tasks.filter(({ completed }) => completed).length, tasks.length)}</Box>
      </ReadOut>
      <Box as="div" padding={{ vertical: 'm' }}>
        <div className={styles.divider} />
      </Box>
      <ol className={styles['tutorial-list']}>
        {tasks.map((task) => (
          <Task key={task.title} task={task} isCurrent={!isDone && task.steps.some((step) => step === steps[current])} />
        ))}
      </ol>
      {isDone && (
        <>
          <Box as="div" padding={{ vertical: 'm' }}>
            <div className={styles.divider} />
          </Box>
          <ReadOut className={styles['congratulation-message']}>
            <Icon name="status-positive" height="line" className={styles['congratulation-message--status']} />
            {texts.congratulation}
          </ReadOut>
          <div className={typeof congratulation === 'string' ? styles['plaintext-congratulation-description'] : undefined}>
            {congratulation}
          </div>
        </>
      )}
    </div>
  );
}

function Task({ task, isCurrent }: { task: TutorialTask; isCurrent: boolean }) {
  const texts = useTexts();
  // `steps` runs through all tasks, and so does the index that a link hands to `showHint`: with
  // tasks of one and two steps, the last step has the index 2, not 1.
  const { steps, current, showHint } = useContext(GuideContext);
  const id = useId();
  const [isExpanded, setExpanded] = useState(isCurrent);
  // Remembers the value of the last render, so that the task unfolds at the moment it becomes
  // current. It does not fold again when it stops being current, and what the operator folds stays
  // folded until the next such moment.
  const [wasCurrent, setWasCurrent] = useState(isCurrent);
  // Setting state while rendering is allowed here only because of this comparison: React renders
  // again at once, finds both equal and stops. An effect would first show the task folded.
  if (isCurrent !== wasCurrent) {
    setWasCurrent(isCurrent);
    if (isCurrent) setExpanded(true);
  }
  // Being completed outweighs being current: when the operator returns to a step of a completed
  // task, it keeps its `success` status.
  const status = task.completed ? 'success' : isCurrent ? 'in-progress' : 'not-started';
  return (
    <li className={clsx(styles.task, isCurrent && styles['current-task'], task.completed && styles['successful-task'])}>
      <div className={styles['task-title']}>
        <StatusLabel type={status} iconLabel={texts.stepStatus[status]} className={styles['task-title--status']} />
        <h3 id={id}>{task.title}</h3>
      </div>
      <ExpandableSection
        className={styles['expandable-section-wrapper']}
        variant="footer"
        headingLevel="h4"
        header={<span className={styles['expandable-section-header']}>{texts.tutorials.steps}</span>}
        aria-describedby={id}
        expanded={isExpanded}
        onChange={setExpanded}
      >
        <ol className={styles['step-list']}>
          {task.steps.map((step) => {
            const isCurrentStep = isCurrent && step === steps[current];
            return (
              <li key={step.title} aria-current={isCurrentStep ? 'step' : undefined} className={styles.step}>
                <Box as="span" fontWeight={isCurrentStep ? 'bold' : undefined}>
                  <Link onClick={() => showHint(steps.indexOf(step))}>{step.title}</Link>
                </Box>
              </li>
            );
          })}
        </ol>
      </ExpandableSection>
    </li>
  );
}
