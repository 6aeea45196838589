import { clsx } from 'clsx';
import { type ComponentProps, useContext } from 'react';
import { mergeProps, useObjectRef } from 'react-aria';
import { useTexts } from '../../texts.ts';
import { GuideContext } from '../tutorial-panel/tutorial-guide.tsx';
import { Annotation } from './annotation.tsx';
import styles from './hotspot.module.css';

export interface HotspotProps extends Omit<ComponentProps<'button'>, 'children'> {
  /** What the steps of tutorials call it. No other hotspot in the page has the same. */
  name: string;
}

/** A small mark beside something in the page. It opens the hint of a tutorial's step, and is there while that tutorial is followed. */
export function Hotspot({ name, className, ref, ...rest }: HotspotProps) {
  const texts = useTexts().tutorials;
  const { steps, current, isHintOpen, showHint, closeHint } = useContext(GuideContext);
  const button = useObjectRef(ref);
  const index = steps[current]?.hotspot === name ? current : steps.findIndex(({ hotspot }) => hotspot === name);
  const step = steps[index];
  const isOpen = isHintOpen && index === current;
  if (!step) return null;
  return (
    <>
      <button
        type="button"
        aria-label={texts.hint(step.title)}
        aria-haspopup="dialog"
        aria-expanded={isOpen}
        {...mergeProps({ onClick: () => (isOpen ? closeHint() : showHint(index)) }, rest)}
        ref={button}
        className={clsx(styles.hotspot, className)}
      >
        <svg viewBox="0 0 16 16" aria-hidden="true" className={styles.icon}>
          <circle cx="8" cy="8" r="7" />
          <circle cx="8" cy="8" r="2" />
        </svg>
      </button>
      {isOpen && <Annotation key={index} step={step} opener={button} />}
    </>
  );
}
