import { clsx } from 'clsx';
import { useLayoutEffect } from 'react';
import { useObjectRef } from 'react-aria';
import { ChoiceFrame, type ChoiceProps } from '../choice-frame/choice-frame.tsx';
import styles from './checkbox.module.css';
import { CheckboxGlyph } from './checkbox-glyph.tsx';

export interface CheckboxProps extends ChoiceProps {
  /** Whether only some of what it stands for is chosen. */
  indeterminate?: boolean;
}

export function Checkbox({ indeterminate = false, className, ref, ...rest }: CheckboxProps) {
  const input = useObjectRef(ref);
  // Each time, because the browser ends this state at every press.
  useLayoutEffect(() => {
    if (input.current) input.current.indeterminate = indeterminate;
  });
  const { checked, disabled, readOnly } = rest;
  return (
    <ChoiceFrame
      {...rest}
      ref={input}
      type="checkbox"
      className={clsx(styles.root, className)}
      controlClass={styles['checkbox-control']}
      drawing={<CheckboxGlyph {...{ checked, indeterminate, disabled, readOnly }} />}
    />
  );
}
