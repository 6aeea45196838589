import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, useContext, useRef } from 'react';
import { passFocusOn } from '../../behaviour/focus-beside.ts';
import { ReadOut } from '../../behaviour/read-out.tsx';
import { StatusLabel } from '../../display/status-label/status-label.tsx';
import { propertyStyle } from '../../tokens/properties.ts';
import { FrameContext } from '../app-layout/frame.ts';
import { useHeight } from '../app-layout/use-height.ts';
import styles from './help-panel.module.css';

export interface HelpPanelProps extends ComponentProps<'div'> {
  header?: ReactNode;
  /** Where to read on: a heading and a list of links. */
  footer?: ReactNode;
  /** What is not there yet, like "Loading help". Shown in place of all else. */
  loading?: string | false;
}

/** Help for the page, in plain headings, paragraphs, lists and links, which get the look of the kit. */
export function HelpPanel({ header, footer, loading, className, style, children, ...rest }: HelpPanelProps) {
  const { hasToolbar } = useContext(FrameContext);
  const headerPart = useRef<HTMLDivElement>(null);
  const headerHeight = useHeight(headerPart);
  return (
    <div
      {...rest}
      className={clsx(styles['help-panel'], hasToolbar && styles['with-toolbar'], className)}
      style={{ ...propertyStyle('sticky-inset', { '': `${headerHeight}px` }), ...style }}
    >
      {loading ? (
        <ReadOut className={styles.loading}>
          <StatusLabel type="loading">{loading}</StatusLabel>
        </ReadOut>
      ) : (
        <>
          {header && (
            <div ref={headerPart} className={styles.header}>
              <h2>{header}</h2>
            </div>
          )}
          <div ref={passFocusOn} className={styles.content}>
            {children}
          </div>
          {footer && (
            <div ref={passFocusOn} className={styles.footer}>
              <hr />
              {footer}
            </div>
          )}
        </>
      )}
    </div>
  );
}
