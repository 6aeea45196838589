/*
 * Draws options as radios of which one can be chosen. `useRadioGroup` turns the props into those
 * of the surrounding element and a function that gives each radio its own; the component adds the
 * classes. The empty `FieldContext` hides the surrounding field's context from the radios, since
 * the group already carries its attributes.
 */
import { clsx } from 'clsx';
import { FieldContext } from '../../behaviour/field.ts';
import { RadioControl } from './radio-control.tsx';
import styles from './radio-group.module.css';
import { type RadioGroupOptions, type RadioOption, useRadioGroup } from './use-radio-group.ts';

export interface RadioGroupProps extends RadioGroupOptions {
  /**
   * Each value must occur once: it is the React key, and two options with the chosen value would
   * both be checked.
   */
  options: readonly RadioOption[];
  horizontal?: boolean;
}

/** A choice among a few that are all in sight, each with room for a description. */
export function RadioGroup({ options, horizontal, className, ...rest }: RadioGroupProps) {
  const { groupProps, radioProps } = useRadioGroup(rest);
  return (
    <div {...groupProps} className={clsx(styles['radio-group'], horizontal && styles['horizontal-group'], className)}>
      <FieldContext value={{}}>
        {options.map((option) => (
          <RadioControl
            key={option.value}
            {...radioProps(option)}
            className={clsx(styles.radio, option.description && styles['radio--has-description'], horizontal && styles.horizontal)}
          />
        ))}
      </FieldContext>
    </div>
  );
}
