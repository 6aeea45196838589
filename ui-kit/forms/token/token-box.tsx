import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import { Icon } from '../../display/icon/icon.tsx';
import { useTexts } from '../../texts.ts';
import styles from './token.module.css';

export interface TokenBoxProps extends ComponentProps<'span'> {
  /** What the token stands for. The button that removes it is called after it. */
  name: string;
  /** Without it the token has no button that removes it. */
  onRemove?: () => void;
  readOnly?: boolean;
  disabled?: boolean;
  /** As high as a line of text. */
  inline?: boolean;
  /** The content comes up to the frame. */
  disablePadding?: boolean;
}

/** The frame of a token, around a content of your own. */
export function TokenBox({ name, onRemove, readOnly, disabled, inline, disablePadding, className, children, ...rest }: TokenBoxProps) {
  const texts = useTexts();
  return (
    <span
      aria-disabled={disabled || undefined}
      {...rest}
      className={clsx(
        inline ? styles['token-box-inline'] : styles['token-box'],
        !onRemove && styles['token-box-without-dismiss'],
        disablePadding && styles['disable-padding'],
        readOnly && styles['token-box-readonly'],
        disabled && styles['token-box-disabled'],
        className,
      )}
    >
      {children}
      {onRemove && (
        <button
          type="button"
          aria-label={texts.remove(name)}
          disabled={readOnly || disabled}
          onClick={onRemove}
          className={clsx(styles['dismiss-button'], inline && styles['dismiss-button-inline'])}
        >
          <Icon name="close" height={inline ? 'picture' : 'line'} />
        </button>
      )}
    </span>
  );
}
