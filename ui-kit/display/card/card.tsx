import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, useId } from 'react';
import styles from './card.module.css';

export interface CardProps extends ComponentProps<'div'> {
  /** Names the card. */
  header?: ReactNode;
  description?: ReactNode;
  actions?: ReactNode;
  /** Looks selected. What selects the card has to say so. */
  selected?: boolean;
  disableHeaderPaddings?: boolean;
  disableContentPaddings?: boolean;
}

/** One thing among others, as high as its place. */
export function Card({
  header,
  description,
  actions,
  selected,
  disableHeaderPaddings,
  disableContentPaddings,
  className,
  children,
  ...rest
}: CardProps) {
  const titleId = useId();
  const hasHeader = Boolean(header || description || actions);
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is for controls.
    <div
      role="group"
      aria-labelledby={header ? titleId : undefined}
      {...rest}
      className={clsx(
        styles.root,
        !hasHeader && styles['no-header'],
        !children && styles['no-content'],
        selected && styles.selected,
        className,
      )}
    >
      {/* Empty ones keep the text away from the edges. */}
      <div className={clsx(styles.header, actions && styles['with-actions'], disableHeaderPaddings && styles['no-padding'])}>
        <div>
          {header && (
            <div id={titleId} className={styles['header-inner']}>
              {header}
            </div>
          )}
          {description && <div className={styles.description}>{description}</div>}
        </div>
        {actions}
      </div>
      <div className={clsx(styles.body, disableContentPaddings && styles['no-padding'])}>{children}</div>
    </div>
  );
}
