/*
 * Sums up a stack of messages in one bar: a title, a count beside the icon of each type that
 * occurs, and a button that tells whether the stack is open. It holds no state of its own. The
 * button has no handler, so a press on it bubbles to the `div`, which takes the handlers in
 * `rest`.
 */
import { clsx } from 'clsx';
import { type ComponentProps, useId } from 'react';
import { passFocusOn } from '../../behaviour/focus-beside.ts';
import { useTexts } from '../../texts.ts';
import { Icon } from '../icon/icon.tsx';
import { statusIcons } from '../status-label/status-label.tsx';
import type { FlashProps } from './flash.tsx';
import styles from './flashbar.module.css';

/**
 * The order here is the order of the counts in the bar.
 */
const types = ['error', 'warning', 'success', 'info', 'in-progress'] as const;

interface NotificationBarProps extends ComponentProps<'div'> {
  items: readonly FlashProps[];
  isExpanded: boolean;
}

/** Tells how many messages of each type a stack has. A press anywhere on it does what its button does. */
export function NotificationBar({ items, isExpanded, ...rest }: NotificationBarProps) {
  const texts = useTexts();
  // The button holds nothing but an icon, so it takes its name from the title and the counts
  // through this id.
  const id = useId();
  // A message without a type counts as `info`: an error, an info and an untyped one give error 1
  // and info 2. Types with 0 are left out when drawn.
  const counts = types.map((type) => ({ type, count: items.filter((item) => (item.type ?? 'info') === type).length }));
  return (
    <div {...rest} className={clsx('brennui-context-flashbar', styles['notification-bar'])}>
      <div id={id} className={styles.status}>
        <span className={styles.header}>{texts.notifications}</span>
        <span className={styles['item-count']}>
          {counts.map(
            ({ type, count }) =>
              count > 0 && (
                <span key={type}>
                  <Icon name={statusIcons[type]} height="line" label={texts.messageTypes[type]} />
                  <span className={styles['count-number']}>{count}</span>
                </span>
              ),
          )}
        </span>
      </div>
      <button
        ref={passFocusToMessage}
        type="button"
        aria-expanded={isExpanded}
        aria-labelledby={id}
        className={clsx(styles.button, isExpanded && styles.expanded)}
      >
        <Icon name="angle-down" height="line" className={styles.icon} />
      </button>
    </div>
  );
}

/** One message is no stack: the bar goes, and the message gets the focus. */
function passFocusToMessage(button: HTMLElement | null) {
  // Looked up while the button still stands in the stack, because a button that was taken out has
  // no ancestors left to search. If the whole stack is gone too, there is no message to offer.
  const flashbar = button?.closest(`.${styles.flashbar}`);
  return passFocusOn(button, () => (flashbar?.isConnected ? flashbar.querySelectorAll<HTMLElement>('[role="group"]') : []));
}
