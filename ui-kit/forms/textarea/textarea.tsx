import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import { type Status, useField } from '../../behaviour/field.ts';
import { lookStyle } from '../../tokens/properties.ts';
import type { InputProps } from '../input/input.tsx';
import styles from './textarea.module.css';

export interface TextareaProps extends ComponentProps<'textarea'> {
  status?: Status;
  look?: InputProps['look'];
}

/** For a text of several lines. It is as high as its `rows`, until the operator draws it larger. */
export function Textarea({ status, look, className, style, ...rest }: TextareaProps) {
  const field = useField({ status, ...rest });
  return (
    <textarea
      {...rest}
      {...field.attributes}
      className={clsx(
        styles.textarea,
        rest.readOnly && styles['textarea-readonly'],
        field.status && styles[`textarea-${field.status}`],
        className,
      )}
      style={{ ...lookStyle(look), ...style }}
    />
  );
}
