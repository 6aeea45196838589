import { type ChangeEvent, useId, useRef } from 'react';
import { useTexts } from '../../texts.ts';

export interface SelectionProps {
  /** Whether one or several can be selected. */
  selection?: 'single' | 'multi';
  /** The keys of what is selected. Without `selection`, of what the page shows more of elsewhere, like the details of a row. */
  selected?: ReadonlySet<string>;
  onSelect?: (selected: Set<string>) => void;
}

const none: ReadonlySet<string> = new Set();

/** Gives what the controls of rows or cards need, and the one for all. Only the `keys`, in the order of the page, can be selected. */
export function useSelection({ selection, selected = none, onSelect }: SelectionProps, keys: readonly string[]) {
  const texts = useTexts();
  const name = useId();
  const last = useRef<string>(undefined);

  const select = (changed: readonly string[], isSelected: boolean) => {
    // What another page or a filter hides stays selected.
    const result = new Set(selected);
    for (const key of changed) isSelected ? result.add(key) : result.delete(key);
    onSelect?.(result);
  };

  const onChange = (key: string, { target, nativeEvent }: ChangeEvent<HTMLInputElement>) => {
    const from = keys.indexOf(last.current ?? key);
    const to = keys.indexOf(key);
    last.current = key;
    if (selection === 'single') return onSelect?.(new Set([key]));
    const isSpan = from >= 0 && (nativeEvent as MouseEvent).shiftKey;
    select(isSpan ? keys.slice(Math.min(from, to), Math.max(from, to) + 1) : [key], target.checked);
  };

  const count = keys.filter((key) => selected.has(key)).length;
  const areAllSelected = count > 0 && count === keys.length;
  return {
    /** For the control of one row or card. */
    controlOf: (key: string) => ({
      type: selection === 'single' ? ('radio' as const) : ('checkbox' as const),
      name,
      checked: selected.has(key),
      disabled: !keys.includes(key),
      onChange: (event: ChangeEvent<HTMLInputElement>) => onChange(key, event),
    }),
    /** For the control that selects all. */
    controlOfAll: {
      type: 'checkbox' as const,
      'aria-label': texts.selectAll,
      checked: areAllSelected,
      indeterminate: count > 0 && !areAllSelected,
      disabled: keys.length === 0,
      onChange: () => select(keys, !areAllSelected),
    },
  };
}
