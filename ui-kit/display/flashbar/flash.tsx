import { announce } from '@react-aria/live-announcer';
import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, useEffect, useEffectEvent, useId, useRef } from 'react';
import { useWrapped } from '../../behaviour/use-wrapped.ts';
import { Button } from '../../forms/button/button.tsx';
import { useTexts } from '../../texts.ts';
import { type Look, lookStyle } from '../../tokens/properties.ts';
import { Icon } from '../icon/icon.tsx';
import { Spinner } from '../spinner/spinner.tsx';
import { statusIcons } from '../status-label/status-label.tsx';
import styles from './flash.module.css';

export interface FlashProps extends Omit<ComponentProps<'div'>, 'content' | 'id'> {
  type?: 'error' | 'warning' | 'success' | 'info' | 'in-progress';
  header?: ReactNode;
  content?: ReactNode;
  /** What the operator can do now: a button. */
  action?: ReactNode;
  /** Called by the button that dismisses the message, which is there only with this. */
  onDismiss?: () => void;
  look?: Pick<Look, `focus-ring-border-${'color' | 'radius' | 'width'}`>;
}

/** In one line with its action, the message is whole or cut at the end of the line. */
export type FlashLine = 'whole' | 'cut' | false | undefined;

interface Props extends FlashProps {
  line: FlashLine;
  isLeaving: boolean;
}

/** One message of a flashbar. It is read out when it comes, and when it changes its type: when what was in progress is done. */
export function Flash({ type = 'info', header, content, action, onDismiss, look, line, isLeaving, className, style, ...rest }: Props) {
  const texts = useTexts();
  const id = useId();
  const message = useRef<HTMLDivElement>(null);
  const { ref: actionRef, isWrapped } = useWrapped();

  const tell = useEffectEvent((kind: typeof type) => {
    // biome-ignore lint/performance/useDomNodeTextContent: this keeps the words of different lines apart.
    announce(`${texts.messageTypes[kind]}: ${message.current?.innerText}`, kind === 'error' ? 'assertive' : 'polite');
  });
  useEffect(() => tell(type), [type]);

  return (
    <div
      className={clsx(
        type === 'warning' ? 'brennui-context-flashbar-warning' : 'brennui-context-flashbar',
        styles.flash,
        styles[`flash-type-${type}`],
        line && styles['beside-action'],
        line === 'cut' && styles.cut,
        isLeaving && styles.exiting,
        className,
      )}
      style={{ ...lookStyle(look), ...style }}
    >
      <div className={styles['flash-body']}>
        {/* biome-ignore lint/a11y/useSemanticElements: a fieldset has a frame and a size of its own. */}
        <div role="group" aria-labelledby={`${id}-type ${id}-message`} tabIndex={-1} {...rest} className={styles['flash-focus-container']}>
          <div
            id={`${id}-type`}
            role="img"
            aria-label={texts.messageTypes[type]}
            className={clsx(styles['flash-text'], styles['flash-icon'])}
          >
            {type === 'in-progress' ? <Spinner /> : <Icon name={statusIcons[type]} height="line" />}
          </div>
          <div ref={message} id={`${id}-message`} className={clsx(styles['flash-text'], styles['flash-message'])}>
            {header && <div className={styles['flash-header']}>{header}</div>}
            {content && <div className={styles['flash-content']}>{content}</div>}
          </div>
        </div>
        {action && (
          <div ref={actionRef} className={clsx(styles['action-button-wrapper'], isWrapped && styles['action-wrapped'])}>
            {action}
          </div>
        )}
      </div>
      {onDismiss && (
        <div className={styles['dismiss-button-wrapper']}>
          <Button
            variant="flashbar-icon"
            icon="close"
            aria-label={texts.dismiss}
            aria-describedby={`${id}-message`}
            onClick={() => onDismiss()}
          />
        </div>
      )}
    </div>
  );
}
