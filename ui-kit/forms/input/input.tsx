/*
 * Draws a text field with an optional picture before and control after the text. `useField` turns
 * the status and the other props into attributes and the status to show, and the classes follow
 * from that. A search field swaps its end control for a clear button while it has a text; pressing
 * it edits the field like a key press, so the change comes back through the usual events.
 */
import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, useState } from 'react';
import { useObjectRef } from 'react-aria';
import { type Status, useField } from '../../behaviour/field.ts';
import { Icon } from '../../display/icon/icon.tsx';
import type { IconName } from '../../icons/icons.tsx';
import { useTexts } from '../../texts.ts';
import { type Look, lookStyle } from '../../tokens/properties.ts';
import { Button } from '../button/button.tsx';
import styles from './input.module.css';

export interface InputProps extends ComponentProps<'input'> {
  status?: Status;
  /** A picture at the start. */
  icon?: IconName;
  /** A small control at the end, like a button of the variant `inline-icon-pointer-target`. A search field has one that clears it. */
  endControl?: ReactNode;
  squareCorners?: boolean;
  /**
   * The colours of the focused state can't be set here, so focus looks the same in every field.
   */
  look?: Omit<Look, `${string}-active` | `focus-ring-${string}`>;
}

export function Input({
  type = 'text',
  status,
  icon,
  endControl,
  squareCorners,
  look,
  className,
  style,
  ref,
  onInput,
  ...rest
}: InputProps) {
  const texts = useTexts();
  const input = useObjectRef(ref);
  const field = useField({ status, ...rest });
  // Follows the text of a field without a `value`, just to know whether there is something to
  // clear. A given `value` wins even when it is empty: with `''` the button is gone, whatever was
  // typed.
  const [typed, setTyped] = useState(rest.defaultValue);

  const isSearch = type === 'search';
  const isClearable = isSearch && Boolean(rest.value ?? typed) && !rest.disabled && !rest.readOnly;
  const startIcon = icon ?? (isSearch ? 'search' : undefined);
  // While there is something to clear, the button takes the place of `endControl`, which returns
  // once the text is gone.
  const atEnd = isClearable ? (
    <Button variant="inline-icon-pointer-target" icon="close" aria-label={texts.clear} onClick={() => clear(input.current)} />
  ) : (
    endControl
  );

  return (
    <div className={clsx(styles['input-container'], className)} style={style} hidden={rest.hidden}>
      <input
        {...rest}
        {...field.attributes}
        ref={input}
        type={type}
        onInput={(event) => {
          // `onInput` is taken out of the other props and called from here, or this handler would
          // replace it.
          setTyped(event.currentTarget.value);
          onInput?.(event);
        }}
        className={clsx(
          styles.input,
          rest.readOnly && styles['input-readonly'],
          field.status && styles[`input-${field.status}`],
          isSearch && styles['input-type-search'],
          startIcon && styles['input-has-icon-left'],
          atEnd && styles['input-has-icon-right'],
          squareCorners && styles['input-has-no-border-radius'],
        )}
        style={lookStyle(look)}
      />
      {startIcon && (
        <span className={styles['input-icon-left']}>
          <Icon name={startIcon} height="line" />
        </span>
      )}
      {atEnd && <span className={styles['input-icon-right']}>{atEnd}</span>}
    </div>
  );
}

/** As if the operator had deleted the text, so that React tells of it. */
function clear(input: HTMLInputElement | null) {
  // The command deletes the selection where the focus is, so both come first. It raises an input
  // event and can be undone; setting `value` directly would do neither.
  input?.focus();
  input?.select();
  document.execCommand('delete');
}
