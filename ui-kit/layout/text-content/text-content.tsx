import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import styles from './text-content.module.css';

/** Gives plain headings, paragraphs, lists, links and code the look of the kit. */
export function TextContent({ className, ...rest }: ComponentProps<'div'>) {
  return <div {...rest} className={clsx(styles['text-content'], className)} />;
}
