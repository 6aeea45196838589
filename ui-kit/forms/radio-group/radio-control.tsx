/*
 * Draws a single radio as two circles and leaves the input and its behaviour to ChoiceFrame.
 * Choosing among several is not handled here.
 */
import { clsx } from 'clsx';
import { ChoiceFrame, type ChoiceProps } from '../choice-frame/choice-frame.tsx';
import styles from './radio-control.module.css';

/** One of several, of which one is chosen. Those that belong together share a `name`. */
export function RadioControl(props: ChoiceProps) {
  const { checked, disabled, readOnly } = props;
  // Both circles get these classes. The inner one is drawn even when unchecked, and only a further
  // class marks it as chosen.
  const state = clsx(disabled && styles['styled-circle-disabled'], readOnly && styles['styled-circle-readonly']);
  return (
    <ChoiceFrame
      {...props}
      type="radio"
      controlClass={styles['radio-control']}
      drawing={
        <svg viewBox="0 0 14 14" aria-hidden="true" className={styles.drawing}>
          <circle cx="7" cy="7" r="6.5" className={clsx(styles['styled-circle-border'], state)} />
          <circle
            cx="7"
            cy="7"
            r="5"
            strokeWidth="4"
            className={clsx(styles['styled-circle-fill'], state, checked && styles['styled-circle-checked'])}
          />
        </svg>
      }
    />
  );
}
