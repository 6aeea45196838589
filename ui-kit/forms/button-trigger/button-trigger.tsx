import { clsx } from 'clsx';
import { type ComponentProps, useId } from 'react';
import { type Status, useField } from '../../behaviour/field.ts';
import { Icon } from '../../display/icon/icon.tsx';
import styles from './button-trigger.module.css';

export interface ButtonTriggerProps extends ComponentProps<'button'> {
  isOpen: boolean;
  status?: Status;
  /** Can be reached and read, but opens nothing. */
  readOnly?: boolean;
  /** Shown while there is nothing else. */
  placeholder?: string;
  /** Whether it shows a row of tokens. */
  inlineTokens?: boolean;
  /** Whether its caller draws the value, up to the frame. */
  customOption?: boolean;
  /** Stands at the start of a token of the query filter, or of a token in a group there. */
  inFilteringToken?: 'root' | 'nested';
}

/** Looks like a field, shows a value and opens a list. */
export function ButtonTrigger({
  isOpen,
  status,
  readOnly = false,
  placeholder,
  inlineTokens,
  customOption,
  inFilteringToken,
  disabled = false,
  className,
  children,
  onClick,
  ...rest
}: ButtonTriggerProps) {
  const field = useField({ status, ...rest });
  const { id, 'aria-labelledby': labelId = rest['aria-label'] && id } = field.attributes;
  const valueId = useId();
  return (
    <button
      type="button"
      aria-haspopup="listbox"
      aria-expanded={isOpen}
      {...rest}
      {...field.attributes}
      // Both what it is for and what it shows.
      aria-labelledby={labelId && `${labelId} ${valueId}`}
      aria-disabled={readOnly || undefined}
      disabled={disabled}
      onClick={readOnly ? undefined : onClick}
      className={clsx(
        styles['button-trigger'],
        isOpen && styles.pressed,
        disabled && styles.disabled,
        readOnly && styles.readonly,
        field.status && styles[field.status],
        inlineTokens && styles['inline-tokens'],
        customOption && styles['custom-option'],
        inFilteringToken && styles['in-filtering-token'],
        inFilteringToken === 'nested' && styles['in-filtering-token-nested'],
        className,
      )}
    >
      <span id={valueId} className={clsx(styles.value, !children && styles.placeholder)}>
        {children || placeholder}
      </span>
      <span className={styles.arrow}>
        <Icon name="caret-down-filled" height="line" />
      </span>
    </button>
  );
}
