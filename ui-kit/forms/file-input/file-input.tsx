import { clsx } from 'clsx';
import { type ComponentProps, type MouseEvent, useId, useState } from 'react';
import { mergeProps, useObjectRef } from 'react-aria';
import { type Status, useField } from '../../behaviour/field.ts';
import type { IconName } from '../../icons/icons.tsx';
import { Button } from '../button/button.tsx';
import styles from './file-input.module.css';

export interface FileInputProps extends Omit<ComponentProps<'input'>, 'type' | 'value' | 'defaultValue'> {
  status?: Status;
  icon?: IconName;
}

/** Opens the system's file chooser. The children are the text of its button; without them it needs an `aria-label`. */
export function FileInput({ status, icon = 'upload', className, style, children, ref, ...rest }: FileInputProps) {
  const input = useObjectRef(ref);
  const buttonId = useId();
  const [isFocused, setFocused] = useState(false);
  const { attributes } = useField({ status, ...rest });
  const labelId = attributes['aria-labelledby'] ?? (rest['aria-label'] && attributes.id);

  const inputProps = {
    onFocus: () => setFocused(true),
    onBlur: () => setFocused(false),
    // The browser says nothing when the file is chosen that the input has already.
    onClick: (event: MouseEvent<HTMLInputElement>) => {
      event.currentTarget.value = '';
    },
  };
  const open = () => {
    input.current?.focus();
    input.current?.click();
  };
  return (
    <div className={clsx(styles.root, className)} style={style} hidden={rest.hidden}>
      <input
        {...mergeProps(rest, inputProps)}
        {...attributes}
        // Both what it is for and what the button says.
        aria-labelledby={clsx(labelId, children && buttonId) || undefined}
        ref={input}
        type="file"
        className={styles['file-input']}
      />
      <Button
        id={buttonId}
        aria-hidden="true"
        aria-label={children ? undefined : rest['aria-label']}
        aria-labelledby={children ? undefined : attributes['aria-labelledby']}
        tabIndex={-1}
        variant={children ? 'normal' : 'icon'}
        icon={icon}
        disabled={rest.disabled}
        // The focus belongs to the input.
        onMouseDown={(event) => event.preventDefault()}
        onClick={open}
        className={clsx(
          styles['file-input-button'],
          isFocused && styles[children ? 'force-focus-outline-button' : 'force-focus-outline-icon'],
        )}
      >
        {children}
      </Button>
    </div>
  );
}
