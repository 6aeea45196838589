import { clsx } from 'clsx';
import { type ComponentProps, useContext, useRef, useState } from 'react';
import { CloseButton } from '../close-button.tsx';
import { type FocusControl, usePanelFocus } from '../focus-control.ts';
import { FrameContext } from '../frame.ts';
import styles from './visual-refresh-layout.module.css';

interface SidePanelProps extends Pick<ComponentProps<'div'>, 'children'> {
  kind: 'navigation' | 'tools';
  id: string;
  label: string;
  isOpen: boolean;
  /** Its opening motion runs. */
  isMoving: boolean;
  onClose: () => void;
  focusControl: FocusControl;
  /** The column of buttons stays beside it. */
  hasButtonsBeside?: boolean;
}

/** The navigation or the help of the page. What is in it stays when it is closed. */
export function SidePanel({ kind, id, label, isOpen, isMoving, onClose, focusControl, hasButtonsBeside, children }: SidePanelProps) {
  const { isMobile } = useContext(FrameContext);
  const panel = useRef<HTMLElement>(null);
  // Navigation takes the focus only where it covers the page.
  usePanelFocus({ panel, id, isOpen, control: focusControl, isWanted: isMobile || kind === 'tools' });
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen && !wasOpen) setWasOpen(true);
  return (
    <section
      ref={panel}
      id={id}
      // Navigation in it is a landmark by itself.
      aria-label={kind === 'tools' ? label : undefined}
      tabIndex={-1}
      className={clsx(
        styles[kind],
        isOpen && styles[`is-${kind}-open`],
        isMoving && styles.animating,
        hasButtonsBeside && styles['has-tools-form-persistence'],
      )}
    >
      <div className={styles[`hide-${kind}`]}>
        <CloseButton panel={label} onClick={onClose} />
      </div>
      <div className={clsx(styles['animated-content'], styles['content-container'])}>{wasOpen && children}</div>
    </section>
  );
}
