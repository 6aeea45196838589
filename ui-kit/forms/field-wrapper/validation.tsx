import { announce } from '@react-aria/live-announcer';
import { type ReactNode, useEffect, useRef } from 'react';
import { Icon } from '../../display/icon/icon.tsx';
import styles from './validation.module.css';

export interface ValidationProps {
  kind: 'error' | 'warning';
  id?: string;
  children: ReactNode;
}

const icons = { error: 'status-negative', warning: 'status-warning' } as const;

/** Says what is wrong with what was filled in. It is announced when it appears, and not at every change of its words. */
export function Validation({ kind, id, children }: ValidationProps) {
  const message = useRef<HTMLSpanElement>(null);
  useEffect(() => announce(message.current?.textContent ?? '', 'polite'), []);
  return (
    <div className={styles[kind]}>
      <span className={styles[`${kind}-icon-shake-wrapper`]}>
        <span className={styles[`${kind}-icon-scale-wrapper`]}>
          <Icon name={icons[kind]} size="small" height="line" />
        </span>
      </span>
      <span ref={message} id={id} className={styles[`${kind}__message`]}>
        {children}
      </span>
    </div>
  );
}
