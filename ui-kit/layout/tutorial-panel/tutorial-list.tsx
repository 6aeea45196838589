/*
 * Lists the tutorials, each in a box that can be unfolded to show its tasks, with a button that
 * starts it. Starting calls `follow` of `GuideContext`, and the guide then goes to the first step
 * of the first task that is not completed. The list changes nothing else outside itself.
 * `titleRef` is handed on to the heading, so that the caller can move the focus there.
 */
import { clsx } from 'clsx';
import { type RefObject, useContext, useId, useState } from 'react';
import { StatusLabel } from '../../display/status-label/status-label.tsx';
import { Button } from '../../forms/button/button.tsx';
import { useTexts } from '../../texts.ts';
import { Box } from '../box/box.tsx';
import { Header } from '../header/header.tsx';
import { GuideContext, isCompleted, type Tutorial } from './tutorial-guide.tsx';
import styles from './tutorial-list.module.css';

export function TutorialList({ tutorials, titleRef }: { tutorials: readonly Tutorial[]; titleRef: RefObject<HTMLHeadingElement | null> }) {
  const texts = useTexts().tutorials;
  return (
    <>
      <Box as="div" padding={{ bottom: 's' }}>
        <Header ref={titleRef}>{texts.title}</Header>
      </Box>
      <ul className={styles['tutorial-list']}>
        {tutorials.map((tutorial) => (
          <TutorialBox key={tutorial.title} tutorial={tutorial} />
        ))}
      </ul>
    </>
  );
}

function TutorialBox({ tutorial }: { tutorial: Tutorial }) {
  const texts = useTexts().tutorials;
  const { follow } = useContext(GuideContext);
  // The root of all ids in this box. The suffixes `title` and `details` are written out where they
  // are defined and where they are referred to, and have to agree. A button names itself first and
  // the title second, which gives "Start tutorial Unlock a device".
  const id = useId();
  // Each box has its own state, so several can be unfolded at once. The tasks are rendered in
  // either case and only a class changes, so `aria-controls` has an element to point to even while
  // the box is folded.
  const [isExpanded, setExpanded] = useState(false);
  const { title, description, tasks, download } = tutorial;
  // Each box has the same buttons: their names say which tutorial they are for.
  const nameFor = (part: string) => ({ id: `${id}${part}`, 'aria-labelledby': `${id}${part} ${id}title` });
  return (
    <li className={styles['tutorial-box']}>
      <div className={styles['tutorial-box-title']}>
        <Box variant="h3" padding="n" id={`${id}title`}>
          {title}
        </Box>
        <div className={styles['button-wrapper']}>
          <Button
            variant="icon"
            icon={isExpanded ? 'angle-up' : 'angle-down'}
            aria-label={texts.tasks}
            {...nameFor('tasks')}
            aria-expanded={isExpanded}
            aria-controls={`${id}details`}
            onClick={() => setExpanded(!isExpanded)}
          />
        </div>
      </div>
      {isCompleted(tutorial) && <StatusLabel type="success">{texts.completed}</StatusLabel>}
      <div className={styles[typeof description === 'string' ? 'tutorial-description-plaintext' : 'tutorial-description']}>
        {description}
      </div>
      <div id={`${id}details`} className={clsx(styles['expandable-section'], isExpanded && styles.expanded)}>
        <ol className={styles.tasks}>
          {tasks.map((task) => (
            <li key={task.title}>{task.title}</li>
          ))}
        </ol>
      </div>
      {download && (
        <Box as="div" padding={{ top: 'xs' }}>
          <a {...nameFor('download')} href={download} download className={styles['download-link']}>
            {texts.download}
          </a>
        </Box>
      )}
      <Box as="div" padding={{ top: 's' }}>
        <Button {...nameFor('start')} onClick={() => follow(tutorial)}>
          {texts.start}
        </Button>
      </Box>
    </li>
  );
}
