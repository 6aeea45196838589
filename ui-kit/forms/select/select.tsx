/*
 * Lets the operator pick a single value, by wrapping Picker and translating between one string and
 * the lists that Picker works with. The chosen option is looked up from the value at each render,
 * and a choice goes back to the caller as its value alone.
 */
import type { ReactNode } from 'react';
import { Icon } from '../../display/icon/icon.tsx';
import { OptionContent } from '../options-list/option.tsx';
import { type Option, optionsOf } from '../options-list/options.ts';
import { Picker, type PickerOptions } from './picker.tsx';
import styles from './select.module.css';

export interface SelectProps extends PickerOptions {
  value?: string;
  onChange: (value: string) => void;
  /** Draws the chosen option on the control, up to its frame. */
  renderValue?: (option: Option) => ReactNode;
}

/** Lets the operator choose one of several options. */
export function Select({ value, onChange, renderValue, ...rest }: SelectProps) {
  // Looks inside the groups, too. A value that matches no option shows as if nothing were chosen.
  const chosen = optionsOf(rest.options).find((option) => option.value === value);
  // If renderValue gives nothing, the control falls back to the plain content, cut down to label
  // and icon.
  const drawn = chosen && renderValue?.(chosen);
  return (
    <Picker
      {...rest}
      customOption={Boolean(drawn)}
      selected={chosen ? [chosen.value] : []}
      onChoose={([option]) => option && onChange(option.value)}
      renderRow={(content, { isSelected }) => (
        <span className={styles.item}>
          {content}
          {isSelected && (
            <span className={styles['selected-icon']}>
              <Icon name="check" height="line" />
            </span>
          )}
        </span>
      )}
    >
      {chosen && (
        <OptionContent inTrigger option={drawn ? chosen : { value: chosen.value, label: chosen.label, icon: chosen.icon }} drawn={drawn} />
      )}
    </Picker>
  );
}
