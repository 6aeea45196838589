import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import { Icon } from '../../display/icon/icon.tsx';
import type { IconName } from '../../icons/icons.tsx';
import { ExpandIcon } from './expand-icon.tsx';
import styles from './utility-menu-trigger.module.css';

export interface UtilityMenuTriggerProps extends ComponentProps<'button'> {
  icon?: IconName;
  /** Keeps the last one in the bar away from the bar's end. */
  offset?: 'l' | 'xxl';
}

/** Opens a menu of the bar. It is as high as the bar. */
export function UtilityMenuTrigger({ icon, offset, className, children, ...rest }: UtilityMenuTriggerProps) {
  const isExpanded = Boolean(rest['aria-expanded']);
  return (
    <button
      type="button"
      {...rest}
      className={clsx(styles.button, isExpanded && styles.expanded, offset && styles[`offset-right-${offset}`], className)}
    >
      {icon && <Icon name={icon} className={styles.icon} />}
      {children && (
        <>
          <span className={styles.text}>{children}</span>
          <ExpandIcon isOpen={isExpanded} />
        </>
      )}
    </button>
  );
}
