/*
 * Switches between the list of tutorials and the details of the one followed, as `GuideContext`
 * says, and moves the focus to the title after each switch. Both views get the same ref, which
 * points to whichever is mounted.
 */
import { clsx } from 'clsx';
import { type ComponentProps, useContext, useEffect, useRef } from 'react';
import { TutorialDetails } from './tutorial-details.tsx';
import { GuideContext } from './tutorial-guide.tsx';
import { TutorialList } from './tutorial-list.tsx';
import styles from './tutorial-panel.module.css';

/** Shows the tutorials of the `TutorialGuide` around it, or the tasks of the one that the operator follows. */
export function TutorialPanel({ className, ...rest }: ComponentProps<'div'>) {
  const { tutorials, tutorial } = useContext(GuideContext);
  const shown = tutorial?.title ?? '';
  const title = useRef<HTMLHeadingElement>(null);
  // Starts with what is shown first, so that the panel does not take the focus when the page
  // loads.
  const before = useRef(shown);
  useEffect(() => {
    if (before.current !== shown) title.current?.focus();
    before.current = shown;
  }, [shown]);
  return (
    <div {...rest} className={clsx(styles['tutorial-panel'], className)}>
      <div key={shown} className={styles['content-enter']}>
        {tutorial ? <TutorialDetails tutorial={tutorial} titleRef={title} /> : <TutorialList tutorials={tutorials} titleRef={title} />}
      </div>
    </div>
  );
}
