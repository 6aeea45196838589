import { type KeyboardEvent as ReactKeyboardEvent, type RefObject, useEffect } from 'react';
import { sideOf } from '../../forms/drag-handle/directions.ts';
import resizerStyles from './resizer.module.css';

const controls = 'a[href], button:enabled, input:enabled, select:enabled, textarea:enabled, [tabindex]:not(td, th, :disabled)';

/** Controls that need the arrow keys themselves. So the arrows lead to their cell only. */
const fields = 'input:not([type="checkbox"], [type="radio"]), select, textarea, [role="combobox"], [role="slider"]';

const radio = '[type="radio"]';

/**
 * Makes one Tab stop of a whole table. Arrow keys, Home and End lead from cell to cell, and through the controls in them. Enter, F2 and Tab lead
 * from a cell into its field, Escape and F2 back.
 */
export function useGridKeys(table: RefObject<HTMLTableElement | null>, isGrid: boolean) {
  useEffect(() => {
    const grid = table.current;
    if (!isGrid || !grid) return;

    const stopsIn = (cell: HTMLElement) => {
      const found = [...cell.querySelectorAll<HTMLElement>(controls)].map((control) => (control.matches(fields) ? cell : control));
      return found.length > 0 ? [...new Set(found)] : [cell];
    };
    const stopsOf = (row?: HTMLTableRowElement) => [...(row?.cells ?? [])].flatMap(stopsIn);
    const rows = () => [...grid.rows].filter((row) => !row.ariaHidden);

    /** What had the focus last. */
    let visited = document.activeElement as HTMLElement | null;
    /** Where Tab leads. */
    let current: HTMLElement | undefined;
    const settle = () => {
      const stops = rows().flatMap(stopsOf);
      // A cell that has got a control is no stop any more.
      if (current) current.tabIndex = -1;
      current = visited && stops.includes(visited) ? visited : firstOf(stops);
      for (const stop of stops) stop.tabIndex = stop === current ? 0 : -1;
      for (const field of grid.querySelectorAll<HTMLElement>(fields)) field.tabIndex = field.closest('td, th') === current ? 0 : -1;
    };

    /** Where up and down lead, also over rows that have fewer cells. */
    let column = 0;
    const onFocusIn = (event: FocusEvent) => {
      const target = event.target as HTMLElement;
      const cell = target.closest<HTMLTableCellElement>('td, th');
      // A press beside what a cell holds gives the focus to the table itself.
      if (!cell) return;
      visited = target.matches(fields) ? cell : target;
      if (cell.colSpan === 1) column = cell.cellIndex;
      settle();
    };

    const onKeyDown = (event: KeyboardEvent) => {
      const target = event.target as HTMLElement;
      const row = target.closest('tr');
      const needsArrows = target.matches(fields) || grid.closest(`.${resizerStyles['resize-active']}`);
      if (!row || event.altKey || event.metaKey || needsArrows) return;
      const all = rows();
      const stops = stopsOf(row);
      const at = stops.indexOf(target);
      const inRow = (offset: number) => {
        const cells = all[all.indexOf(row) + offset]?.cells;
        return cells && stopsIn(cells[Math.min(column, cells.length - 1)] as HTMLElement)[0];
      };
      const goals: Record<string, () => HTMLElement | undefined> = {
        [sideOf('inline-end', grid)]: () => stops[at + 1],
        [sideOf('inline-start', grid)]: () => stops[at - 1],
        up: () => inRow(-1),
        down: () => inRow(1),
        home: () => (event.ctrlKey ? stopsOf(all[0]) : stops)[0],
        end: () => (event.ctrlKey ? stopsOf(all.at(-1)) : stops).at(-1),
      };
      const goal = goals[event.key.toLowerCase().replace('arrow', '')];
      if (!goal) return;
      // Else the control would take it: a menu would open.
      event.preventDefault();
      event.stopPropagation();
      const next = goal();
      next?.focus();
      // As radios do everywhere.
      if (target.matches(radio) && next?.matches(radio)) next.click();
    };

    settle();
    const observer = new MutationObserver(settle);
    observer.observe(grid, { childList: true, subtree: true, attributeFilter: ['disabled'] });
    grid.addEventListener('focusin', onFocusIn);
    grid.addEventListener('keydown', onKeyDown, true);
    return () => {
      observer.disconnect();
      grid.removeEventListener('focusin', onFocusIn);
      grid.removeEventListener('keydown', onKeyDown, true);
      // A table that is no grid any more has as many Tab stops as controls.
      for (const element of grid.querySelectorAll<HTMLElement>('[tabindex]')) element.tabIndex = element.matches('td, th') ? -1 : 0;
    };
  }, [table, isGrid]);
  return isGrid ? enterOrLeaveField : undefined;
}

function enterOrLeaveField(event: ReactKeyboardEvent<HTMLElement>) {
  const target = event.target as HTMLElement;
  // A list that is open closes first.
  if (event.defaultPrevented || target.ariaExpanded === 'true' || !event.currentTarget.contains(target)) return;
  const isInField = target.matches(fields);
  if (event.key !== 'F2' && event.key !== (isInField ? 'Escape' : 'Enter')) return;
  const goal = isInField ? target.closest<HTMLElement>('td, th') : target.matches('td, th') && target.querySelector<HTMLElement>(fields);
  if (!goal) return;
  event.preventDefault();
  // First the field takes back what was typed, and may go: one that loses the focus may save it.
  queueMicrotask(() => target.isConnected && goal.focus());
}

/** Who enters a table comes to what is chosen, else to its first control. */
const firstOf = (stops: HTMLElement[]) =>
  stops.find((stop) => stop.matches(`${radio}:checked`)) ?? stops.find((stop) => stop.matches(controls)) ?? stops[0];
