import { clsx } from 'clsx';
import type { ComponentProps, ReactNode } from 'react';
import { propertyStyle } from '../../tokens/properties.ts';
import styles from './content-layout.module.css';

export interface ContentLayoutProps extends ComponentProps<'div'> {
  notifications?: ReactNode;
  breadcrumbs?: ReactNode;
  /** The head of the page. */
  header?: ReactNode;
  /** A line under the header. The content begins right below it. */
  headerDivider?: boolean;
  /** Draws the newer look's header in the colours of dark mode. The content then stands half on it. */
  darkHeader?: boolean;
  /** Fills the ground behind all that stands above the content, like a picture. */
  headerBackground?: ReactNode;
  /** The content begins under the header's ground. */
  disableOverlap?: boolean;
  /** For a page that stands in no page frame with paddings of its own. */
  defaultPadding?: boolean;
  /** In pixels. Wider pages show the content in their middle. */
  maxContentWidth?: number;
}

/** Puts what a page consists of in its places. */
export function ContentLayout({
  notifications,
  breadcrumbs,
  header,
  headerDivider,
  darkHeader,
  headerBackground,
  disableOverlap,
  defaultPadding,
  maxContentWidth,
  className,
  style,
  children,
  ...rest
}: ContentLayoutProps) {
  const withoutOverlap = disableOverlap && styles['is-overlap-disabled'];
  const context = darkHeader && 'brennui-context-content-header';
  const width = maxContentWidth === undefined ? '100%' : `${maxContentWidth}px`;
  return (
    <div
      {...rest}
      className={clsx(
        styles.layout,
        defaultPadding && styles['default-padding'],
        header && styles['has-header'],
        notifications && styles['has-notifications'],
        withoutOverlap,
        className,
      )}
      style={{ ...propertyStyle('content-layout-', { 'max-content-width': width }), ...style }}
    >
      <div className={clsx(styles.background, !headerBackground && styles['has-default-background'], withoutOverlap, context)}>
        {headerBackground && <div className={styles['header-background']}>{headerBackground}</div>}
      </div>
      {notifications && <div className={clsx(styles.notifications, context)}>{notifications}</div>}
      {breadcrumbs && <div className={clsx(styles.breadcrumbs, context)}>{breadcrumbs}</div>}
      {header && <div className={clsx(styles['header-wrapper'], headerDivider && styles['with-divider'], context)}>{header}</div>}
      <div className={styles.content}>{children}</div>
    </div>
  );
}
