import { clsx } from 'clsx';
import { ChoiceFrame, type ChoiceProps } from '../choice-frame/choice-frame.tsx';
import styles from './toggle.module.css';

/** Turns something on or off at once. What waits for a button to be pressed is a checkbox. */
export function Toggle({ className, ...rest }: ChoiceProps) {
  const { checked, disabled, readOnly } = rest;
  const stateOf = (part: 'control' | 'handle') =>
    clsx(
      styles[`toggle-${part}`],
      checked && styles[`toggle-${part}-checked`],
      disabled && styles[`toggle-${part}-disabled`],
      readOnly && styles[`toggle-${part}-readonly`],
    );
  return (
    <ChoiceFrame
      {...rest}
      type="checkbox"
      role="switch"
      className={clsx(styles.root, className)}
      controlClass={stateOf('control')}
      drawing={<span className={stateOf('handle')} />}
    />
  );
}
