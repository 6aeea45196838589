import { clsx } from 'clsx';
import { Checkbox, type CheckboxProps } from '../../forms/checkbox/checkbox.tsx';
import { RadioControl } from '../../forms/radio-group/radio-control.tsx';
import styles from './selection-control.module.css';

export interface SelectionControlProps extends Omit<CheckboxProps, 'label' | 'description'> {
  type: 'checkbox' | 'radio';
  /** Stands at the first line of the texts beside it. */
  atTop?: boolean;
}

/** Selects the row or card that it stands in. A press anywhere in its area, which has to be positioned, reaches it. */
export function SelectionControl({ type, atTop = false, indeterminate, ...rest }: SelectionControlProps) {
  return (
    <>
      {/* biome-ignore lint/a11y/noLabelWithoutControl: the control is in the component. */}
      <label className={clsx(styles.label, atTop && styles['label-top'])}>
        {type === 'radio' ? <RadioControl {...rest} inLabel /> : <Checkbox {...rest} inLabel indeterminate={indeterminate} />}
      </label>
      <span className={styles.stud} />
    </>
  );
}
