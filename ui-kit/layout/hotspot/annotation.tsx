import { type RefObject, useContext, useId, useLayoutEffect, useState } from 'react';
import { PopoverBox } from '../../display/popover/popover-box.tsx';
import { Button } from '../../forms/button/button.tsx';
import { useTexts } from '../../texts.ts';
import { Box } from '../box/box.tsx';
import { GuideContext, type TutorialStep } from '../tutorial-panel/tutorial-guide.tsx';
import styles from './annotation.module.css';

interface AnnotationProps {
  /** The current one. */
  step: TutorialStep;
  opener: RefObject<HTMLElement | null>;
}

/** The hint of the current step, and the way to those around it. */
export function Annotation({ step, opener }: AnnotationProps) {
  const texts = useTexts().tutorials;
  const { steps, current, showHint, closeHint, completeStep } = useContext(GuideContext);
  const id = useId();
  const counter = texts.step(current + 1, steps.length);

  // The opener comes into view first, and has the focus, which then returns to it from the hint.
  const [isReady, setReady] = useState(false);
  useLayoutEffect(() => {
    opener.current?.focus();
    setReady(true);
  }, [opener]);
  if (!isReady) return null;
  return (
    <PopoverBox
      opener={opener}
      variant="annotation"
      // On either side it could cover what it speaks of.
      side="top"
      header={step.title}
      aria-label={`${step.title}, ${counter}`}
      aria-describedby={id}
      stays
      onClose={closeHint}
    >
      <div id={id} className={styles.description}>
        {step.hint}
      </div>
      <Box as="div" padding={{ vertical: 's' }}>
        <div className={styles.divider} />
      </Box>
      <div className={styles.actionBar}>
        <span className={styles.stepCounter}>{counter}</span>
        <span>
          {current > 0 && (
            <Button variant="link" onClick={() => showHint(current - 1)}>
              {texts.previous}
            </Button>
          )}
          <Button ref={takeFocus} onClick={completeStep}>
            {current < steps.length - 1 ? texts.next : texts.finish}
          </Button>
        </span>
      </div>
    </PopoverBox>
  );
}

/** Enter leads on from hint to hint. */
const takeFocus = (button: HTMLElement | null) => button?.focus({ preventScroll: true });
