import { clsx } from 'clsx';
import { useId } from 'react';
import { Icon } from '../../display/icon/icon.tsx';
import { OptionContent } from '../options-list/option.tsx';
import { optionsOf } from '../options-list/options.ts';
import { Picker, type PickerOptions } from './picker.tsx';
import styles from './select.module.css';

export interface SelectProps extends PickerOptions {
  value?: string;
  onChange: (value: string) => void;
  /** Stands on the frame, where a form field around the select has no room for its label. */
  inlineLabel?: string;
}

/** Lets the operator choose one of several options. */
export function Select({ value, onChange, inlineLabel, ...rest }: SelectProps) {
  const labelId = useId();
  const chosen = optionsOf(rest.options).find((option) => option.value === value);
  const picker = (
    <Picker
      aria-labelledby={inlineLabel && labelId}
      {...rest}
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
      {chosen && <OptionContent inTrigger option={{ value: chosen.value, label: chosen.label, icon: chosen.icon }} />}
    </Picker>
  );
  if (!inlineLabel) return picker;
  return (
    <div className={styles['inline-label-wrapper']}>
      <span id={labelId} className={clsx(styles['inline-label'], rest.disabled && styles['inline-label-disabled'])}>
        {inlineLabel}
      </span>
      <div className={styles['inline-label-trigger-wrapper']}>{picker}</div>
    </div>
  );
}
