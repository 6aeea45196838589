import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, useId } from 'react';
import { passFocusOn } from '../../behaviour/focus-beside.ts';
import { useWrapped } from '../../behaviour/use-wrapped.ts';
import { Button } from '../../forms/button/button.tsx';
import { useTexts } from '../../texts.ts';
import { type PropertyValues, propertyStyle } from '../../tokens/properties.ts';
import { Icon } from '../icon/icon.tsx';
import { statusIcons } from '../status-label/status-label.tsx';
import styles from './alert.module.css';

export interface AlertProps extends ComponentProps<'div'> {
  type?: 'error' | 'warning' | 'success' | 'info';
  header?: ReactNode;
  /** What the operator can do about it: a button. */
  action?: ReactNode;
  /** Called by the button that dismisses the alert, which is there only with this. */
  onDismiss?: () => void;
  iconSize?: 'normal' | 'medium' | 'big';
  look?: Omit<PropertyValues<'alert-'>, 'focus-ring-box-shadow'>;
}

/**
 * Something that is so now, said where it matters. Its message can take the focus: `ref.current.focus()` has it read out. Where it appears by
 * itself later than the page, the role `alert` does that.
 */
export function Alert({
  type = 'info',
  header,
  action,
  onDismiss,
  iconSize = 'normal',
  look = {},
  className,
  style,
  children,
  ...rest
}: AlertProps) {
  const texts = useTexts();
  const id = useId();
  const { ref: actionRef, isWrapped } = useWrapped();

  return (
    <div ref={passFocusOn} className={clsx(styles.root, className)} style={style} hidden={rest.hidden}>
      <div
        className={clsx('brennui-context-alert', styles.alert, styles[`type-${type}`], styles[`icon-size-${iconSize}`])}
        style={propertyStyle('alert-', look)}
      >
        <div className={styles['alert-wrapper']}>
          {/* biome-ignore lint/a11y/useSemanticElements: a fieldset has a frame and a size of its own. */}
          <div role="group" aria-labelledby={`${id}-type ${id}-message`} tabIndex={-1} {...rest} className={styles['alert-focus-wrapper']}>
            <div className={clsx(styles.text, styles.icon)}>
              <Icon id={`${id}-type`} name={statusIcons[type]} size={iconSize} height="line" label={texts.messageTypes[type]} />
            </div>
            <div id={`${id}-message`} className={clsx(styles.text, styles.message)}>
              {header && <div className={styles.header}>{header}</div>}
              {children}
            </div>
          </div>
          {action && (
            <div ref={actionRef} className={clsx(styles.action, isWrapped && styles['action-wrapped'])}>
              {action}
            </div>
          )}
        </div>
        {onDismiss && (
          <div className={styles.dismiss}>
            <Button variant="icon" icon="close" aria-label={texts.dismiss} aria-describedby={`${id}-message`} onClick={() => onDismiss()} />
          </div>
        )}
      </div>
    </div>
  );
}
