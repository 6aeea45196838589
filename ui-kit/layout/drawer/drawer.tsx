import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, useContext, useRef } from 'react';
import { passFocusOn } from '../../behaviour/focus-beside.ts';
import { ReadOut } from '../../behaviour/read-out.tsx';
import { StatusLabel } from '../../display/status-label/status-label.tsx';
import { propertyStyle } from '../../tokens/properties.ts';
import { FrameContext } from '../app-layout/frame.ts';
import { useHeight } from '../app-layout/use-height.ts';
import styles from './drawer.module.css';

export interface DrawerProps extends ComponentProps<'div'> {
  header?: ReactNode;
  headerActions?: ReactNode;
  footer?: ReactNode;
  /** The footer stays in view while the content scrolls by under it. */
  stickyFooter?: boolean;
  /** What is not there yet, like "Loading logs". Shown in place of the content. */
  loading?: string | false;
  disableContentPaddings?: boolean;
}

/** What stands in a drawer of the page frame, which closes and resizes it. */
export function Drawer({
  header,
  headerActions,
  footer,
  stickyFooter,
  loading,
  disableContentPaddings,
  className,
  style,
  children,
  ...rest
}: DrawerProps) {
  const { hasToolbar, hasExpandButton } = useContext(FrameContext);
  const headerPart = useRef<HTMLDivElement>(null);
  const headerHeight = useHeight(headerPart);
  const footerPart = useRef<HTMLDivElement>(null);
  const footerHeight = useHeight(footerPart);
  return (
    <div
      {...rest}
      className={clsx(styles.drawer, footer && styles['with-footer'], hasToolbar && styles['with-toolbar'], className)}
      style={{ ...propertyStyle('sticky-inset', { '': `${headerHeight}px`, '-end': `${stickyFooter ? footerHeight : 0}px` }), ...style }}
    >
      {header && (
        <div
          ref={headerPart}
          className={clsx(
            styles.header,
            hasExpandButton && styles['with-additional-action'],
            hasToolbar && headerActions && styles['with-runtime-context'],
          )}
        >
          <h2>{header}</h2>
          {headerActions && <div className={styles['header-actions']}>{headerActions}</div>}
        </div>
      )}
      <div
        // Another element for each: the one that goes passes the focus on.
        key={loading ? 'loading' : 'content'}
        ref={passFocusOn}
        className={clsx(styles.content, !disableContentPaddings && styles['content-with-paddings'])}
      >
        {loading ? (
          <ReadOut>
            <StatusLabel type="loading">{loading}</StatusLabel>
          </ReadOut>
        ) : (
          children
        )}
      </div>
      {footer && (
        <div ref={footerPart} className={clsx(styles.footer, stickyFooter && styles['is-sticky'])}>
          {footer}
        </div>
      )}
    </div>
  );
}
