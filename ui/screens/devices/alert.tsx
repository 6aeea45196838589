/*
 * Renders a message box that screen readers speak when it appears.
 */
import type { ReactNode } from 'react';
import { Icon } from './icon.tsx';

/**
 * The keys are also the kinds that Alert takes and the class names it sets.
 */
const icons = { warning: 'status-warning', error: 'status-negative' } as const;

/** Something that is so now, where it matters. */
export function Alert({ kind, title, children }: { kind: keyof typeof icons; title: string; children?: ReactNode }) {
  return (
    <div className={`alert ${kind}`} role="alert">
      <Icon name={icons[kind]} />
      <div>
        <strong>{title}</strong>
        <div>{children}</div>
      </div>
    </div>
  );
}
