import { type KeyboardEvent, useId, useState } from 'react';
import { useTypedStart } from '../../behaviour/use-typed-start.ts';
import { isGroup, labelOf, type Option, type OptionEntry } from './options.ts';

/** An option, or the header of a group. */
export interface Row {
  /** Unlike the value of an option, it is also known for headers. */
  key: string;
  label: string;
  /** What a choice of the row means: the options of the group, for a header that can be chosen. */
  options: readonly Option[];
  isHeader: boolean;
  /** The place of its group among the entries: several may have the same name, or none. */
  group?: number;
  isDisabled: boolean;
}

interface Highlight {
  key?: string;
  by?: 'keyboard' | 'pointer';
}

interface Settings {
  entries: readonly OptionEntry[];
  /** The values of the chosen options. */
  selected?: readonly string[];
  onChoose: (options: readonly Option[]) => void;
  /** Whether the header of a group stands for all options in it. */
  interactiveGroups?: boolean;
  /** Whether the first row is highlighted while none is. A field that takes any text leaves it off, or Enter would take the row instead. */
  highlightsFirst?: boolean;
}

/**
 * The rows of a list, and the one of them that is highlighted. The focus stays on one element, which takes the `keyProps`: the list, or the
 * field in which the operator types what to look for.
 */
export function useOptionsList({ entries, selected = [], onChoose, interactiveGroups = false, highlightsFirst = true }: Settings) {
  const id = useId();
  const rows = entries.flatMap((entry, place) => rowsOf(entry, place, interactiveGroups));
  const isReachable = (row: Row) => !row.isDisabled && row.options.length > 0;
  const isSelected = ({ options }: Row) => options.length > 0 && options.every(({ value }) => selected.includes(value));

  const [highlight, setHighlight] = useState<Highlight>(() => ({
    key: rows.find((row) => !row.isHeader && isReachable(row) && isSelected(row))?.key,
    by: document.body.dataset.brennuiFocusVisible === 'true' ? 'keyboard' : undefined,
  }));
  const known = rows.findIndex(({ key }) => key === highlight.key);
  const highlighted = known < 0 && highlightsFirst ? rows.findIndex(isReachable) : known;
  const move = (row?: Row) => {
    if (row) setHighlight({ key: row.key, by: 'keyboard' });
  };

  const after = (index: number) => rows.slice(Math.max(index, 0)).find(isReachable);
  const before = (index: number) => rows.slice(0, Math.max(index + 1, 0)).findLast(isReachable);
  const search = useTypedStart();
  const find = (key: string) => search(key, rows, highlighted, (row) => (isReachable(row) ? row.label : undefined));
  const choose = (row?: Row) => {
    if (row && isReachable(row)) onChoose(row.options);
  };

  const inList: Record<string, () => void> = {
    ArrowDown: () => move(after(highlighted + 1)),
    ArrowUp: () => move(before(highlighted < 0 ? rows.length : highlighted - 1)),
    PageDown: () => move(after(highlighted + 10) ?? before(rows.length)),
    PageUp: () => move(before(highlighted - 10) ?? after(0)),
    Enter: () => choose(rows[highlighted]),
  };
  const outsideText: Record<string, () => void> = {
    Home: () => move(after(0)),
    End: () => move(before(rows.length)),
    ' ': () => {
      // It may also stand in the name that is being typed.
      const typed = find(' ');
      if (typed) move(typed);
      else choose(rows[highlighted]);
    },
  };

  const onKeyDown = (event: KeyboardEvent) => {
    if (event.nativeEvent.isComposing || event.altKey || event.ctrlKey || event.metaKey) return;
    const isText = event.target instanceof HTMLInputElement;
    const act = inList[event.key] ?? (isText ? undefined : outsideText[event.key]);
    if (act) {
      // A form would be sent by Enter.
      if (event.key !== 'Enter' || highlighted >= 0) event.preventDefault();
      // A key that is still held down from opening the list chooses nothing.
      if (!event.repeat || (event.key !== 'Enter' && event.key !== ' ')) act();
    } else if (!isText && event.key.length === 1) {
      move(find(event.key));
    }
  };

  return {
    id,
    rows,
    highlighted,
    highlightedBy: highlight.by,
    isSelected,
    choose,
    forgetHighlight: () => setHighlight({}),
    highlightByPointer: (row: Row) => setHighlight({ key: row.key, by: 'pointer' }),
    rowId: (index: number) => `${id}-${index}`,
    keyProps: {
      'aria-controls': id,
      'aria-activedescendant': highlighted < 0 ? undefined : `${id}-${highlighted}`,
      onKeyDown,
    },
  };
}

export type OptionsListState = ReturnType<typeof useOptionsList>;

function rowsOf(entry: OptionEntry, place: number, interactiveGroups: boolean): Row[] {
  const rowOf = (option: Option, group?: number): Row => ({
    key: option.value,
    label: labelOf(option),
    options: [option],
    isHeader: false,
    group,
    isDisabled: Boolean(option.disabled),
  });
  if (!isGroup(entry)) return [rowOf(entry)];
  const { label, options } = entry;
  const choices = interactiveGroups ? options.filter(({ disabled }) => !disabled) : [];
  const header = { key: `group ${place} ${label}`, label, options: choices, isHeader: true, group: place, isDisabled: false };
  return [header, ...options.map((option) => rowOf(option, place))];
}
