import { type KeyboardEvent, type PointerEvent, useEffect, useId, useRef } from 'react';
import { useTypedStart } from '../../behaviour/use-typed-start.ts';
import styles from './menu.module.css';
import { type MenuEntry, renderEntries, type Surroundings } from './menu-entries.tsx';

export interface MenuProps extends Surroundings {
  /** The id of what names it. */
  labelId: string;
  items: readonly MenuEntry[];
  /** Stands over the items. */
  header?: { title: string; description?: string };
  /** What has the focus first. On the menu itself, no item is highlighted yet. */
  focusAt: 'first' | 'last' | 'menu';
}

export function Menu({ labelId, items, header, variant, focusAt, onLeave }: MenuProps) {
  const list = useRef<HTMLDivElement>(null);
  const headerId = useId();
  const search = useTypedStart();

  useEffect(() => {
    const rows = rowsIn(list.current);
    const target = { first: rows[0], last: rows.at(-1), menu: undefined }[focusAt];
    (target ?? list.current)?.focus();
  }, [focusAt]);

  const onKeyDown = (event: KeyboardEvent) => {
    if (event.altKey || event.ctrlKey || event.metaKey) return;
    if (event.key === 'Tab') return onLeave();
    const rows = rowsIn(list.current);
    const current = rows.indexOf(document.activeElement as HTMLElement);
    const press = () => {
      // A key that is still held down from opening the menu chooses nothing.
      if (!event.repeat) rows[current]?.click();
    };
    const typedRow = () => search(event.key, rows, current, (row) => row.textContent);
    const keys: Record<string, () => void> = {
      ArrowDown: () => (rows[current + 1] ?? rows[0])?.focus(),
      ArrowUp: () => (rows[current - 1] ?? rows.at(-1))?.focus(),
      Home: () => rows[0]?.focus(),
      End: () => rows.at(-1)?.focus(),
      Enter: press,
      ' ': () => {
        // It may also stand in the name that is being typed.
        const typed = typedRow();
        if (typed) typed.focus();
        else press();
      },
      Escape: onLeave,
    };
    const act = keys[event.key];
    if (act) {
      event.preventDefault();
      act();
    } else if (event.key.length === 1) {
      typedRow()?.focus();
    }
  };
  const focusByPointer = ({ target, movementX, movementY }: PointerEvent) => {
    const row = (target as Element).closest<HTMLElement>(rowSelector);
    // Rows that scroll under a resting pointer are not meant.
    if ((movementX || movementY) && row !== document.activeElement) row?.focus({ preventScroll: true });
  };

  return (
    <div
      ref={list}
      role="menu"
      aria-labelledby={labelId}
      aria-describedby={header && headerId}
      tabIndex={-1}
      onKeyDown={onKeyDown}
      onPointerMove={focusByPointer}
      className={styles['items-list-container']}
    >
      {header && (
        <div id={headerId} className={styles.header}>
          <span className={styles.title}>{header.title}</span>
          {header.description && <span className={styles.description}>{header.description}</span>}
        </div>
      )}
      {renderEntries(items, { variant, onLeave })}
    </div>
  );
}

const rowSelector = '[role^="menuitem"]';

/** All that can be reached now, in the order in which it stands. */
const rowsIn = (list: HTMLElement | null) => [...(list?.querySelectorAll<HTMLElement>(rowSelector) ?? [])];
