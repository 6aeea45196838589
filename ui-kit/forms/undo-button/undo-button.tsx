import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import { type Look, lookStyle } from '../../tokens/properties.ts';
import styles from './undo-button.module.css';

export interface UndoButtonProps extends ComponentProps<'button'> {
  look?: Pick<Look, 'color-default' | 'color-hover' | 'color-active'>;
}

/** Takes back what the text beside it tells. It looks like a link, in the size of that text. */
export function UndoButton({ look, className, style, ...rest }: UndoButtonProps) {
  return <button type="button" {...rest} className={clsx(styles['undo-button'], className)} style={{ ...lookStyle(look), ...style }} />;
}
