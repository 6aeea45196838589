import { defaultRangeExtractor, useVirtualizer } from '@tanstack/react-virtual';
import { clsx } from 'clsx';
import { type ComponentProps, type PointerEvent, type ReactNode, type RefObject, useEffect, useState } from 'react';
import { useObjectRef } from 'react-aria';
import { OptionContent } from './option.tsx';
import type { Option } from './options.ts';
import styles from './options-list.module.css';
import itemStyles from './selectable-item.module.css';
import type { OptionsListState, Row } from './use-options-list.ts';

export interface OptionsListProps extends ComponentProps<'div'> {
  /** From `useOptionsList`. */
  state: OptionsListState;
  /** The text by which the operator looked for options. */
  match?: string;
  /** Draws an option in place of its texts, by which it is still found and read out. */
  renderOption?: (option: Option) => ReactNode;
  /** What a row shows; without it, the option alone. */
  renderRow?: (content: ReactNode, row: RowState) => ReactNode;
}

export interface RowState {
  isSelected: boolean;
  isDisabled: boolean;
}

/** More rows than these are only in the page while they can be seen. */
const mostRows = 100;

export function OptionsList({ state, match, renderOption, renderRow = (content) => content, className, ref, ...rest }: OptionsListProps) {
  const list = useObjectRef(ref);
  const hasScrollbar = useHighlightedInView(list, state);
  const Rows = state.rows.length > mostRows ? VirtualRows : AllRows;
  const options = state.rows.filter(({ isHeader }) => !isHeader);

  const renderItem = (index: number, virtual?: VirtualPlace) => {
    const row = state.rows[index] as Row;
    const isHighlighted = index === state.highlighted;
    const isSelected = state.isSelected(row);
    const isChoice = row.options.length > 0;
    const [option] = row.options as [Option];
    const content = row.isHeader ? (
      row.label
    ) : (
      <OptionContent {...{ option, match, isHighlighted, isSelected }} drawn={renderOption?.(option)} />
    );
    const role = isChoice
      ? { role: 'option', 'aria-selected': isSelected, 'aria-disabled': row.isDisabled || undefined }
      : { role: 'presentation' };
    const place = virtual && !row.isHeader && { 'aria-setsize': options.length, 'aria-posinset': options.indexOf(row) + 1 };
    // The keys go to the element that has the focus.
    const byPointer = {
      onClick: () => state.choose(row),
      onPointerMove: ({ movementX, movementY }: PointerEvent) => {
        // Rows that scroll under a resting pointer are not meant.
        if ((movementX || movementY) && isChoice && !isHighlighted) state.highlightByPointer(row);
      },
    };
    return (
      <div
        {...role}
        {...place}
        {...byPointer}
        key={row.key}
        id={state.rowId(index)}
        style={virtual && { transform: virtual.start === undefined ? undefined : `translateY(${virtual.start}px)` }}
        className={clsx(
          itemStyles['selectable-item'],
          row.isHeader && [itemStyles.parent, index > 0 && itemStyles['after-header']],
          row.isHeader && virtual?.start === undefined && [itemStyles.sticky, hasScrollbar && itemStyles['with-scrollbar']],
          row.isHeader && isChoice && itemStyles.interactiveGroups,
          !row.isHeader && row.group !== undefined && itemStyles.child,
          isHighlighted && [itemStyles.highlighted, state.highlightedBy === 'keyboard' && itemStyles['is-keyboard']],
          isSelected && itemStyles.selected,
          row.isDisabled && itemStyles.disabled,
          virtual && itemStyles.virtual,
        )}
      >
        <div className={itemStyles['selectable-item-content']}>{renderRow(content, { isSelected, isDisabled: row.isDisabled })}</div>
        {virtual && <div ref={virtual.measure} data-index={index} className={itemStyles['measure-strut']} />}
      </div>
    );
  };

  return (
    <div
      {...rest}
      ref={list}
      role="listbox"
      id={state.id}
      className={clsx(styles['options-list'], className)}
      // The focus stays where the keys are taken.
      onMouseDown={(event) => event.preventDefault()}
    >
      <Rows list={list} state={state} renderItem={renderItem} />
    </div>
  );
}

interface VirtualPlace {
  /** How far from the start of the list, except for the header that stays in view. */
  start?: number;
  measure: (strut: HTMLElement | null) => void;
}

interface RowsProps {
  list: RefObject<HTMLElement | null>;
  state: OptionsListState;
  renderItem: (index: number, virtual?: VirtualPlace) => ReactNode;
}

function AllRows({ state, renderItem }: RowsProps) {
  return renderGroups(state, [...state.rows.keys()], (index) => renderItem(index));
}

function VirtualRows({ list, state, renderItem }: RowsProps) {
  const { rows, highlighted } = state;
  const virtualizer = useVirtualizer({
    count: rows.length,
    getScrollElement: () => list.current,
    estimateSize: (index) => (rows[index]?.isHeader ? 38 : 31),
    // Until its size is known, so that the highlighted row is there from the start.
    initialRect: { width: 0, height: 400 },
    getItemKey: (index) => (rows[index] as Row).key,
    // The highlighted row and the name of its group are always there for assistive technology. The header of the first group in view stays over it.
    rangeExtractor: (range) => {
      const indexes = new Set([
        headerOf(rows, range.startIndex),
        headerOf(rows, highlighted),
        highlighted,
        ...defaultRangeExtractor(range),
      ]);
      return [...indexes].filter((index) => index >= 0).sort((a, b) => a - b);
    },
  });
  // The height of a row is known once it is in view. Rows above the view grow upwards, and so do those above a highlighted row in view.
  virtualizer.shouldAdjustScrollPositionOnItemSizeChange = ({ index, start }) => {
    const { scrollTop = 0, clientHeight = 0 } = list.current ?? {};
    const isHighlightedInView = (virtualizer.measurementsCache[highlighted]?.start ?? 0) < scrollTop + clientHeight;
    return start < scrollTop || (index < highlighted && isHighlightedInView);
  };
  const items = new Map(virtualizer.getVirtualItems().map((item) => [item.index, item]));
  const stuck = headerOf(rows, virtualizer.range?.startIndex ?? 0);
  return (
    <div className={styles.virtual} style={{ blockSize: virtualizer.getTotalSize() }}>
      {renderGroups(state, [...items.keys()], (index) =>
        renderItem(index, {
          measure: virtualizer.measureElement,
          start: index === stuck ? undefined : items.get(index)?.start,
        }),
      )}
    </div>
  );
}

/** The place of the header over a row, or -1 for a row without one. */
const headerOf = (rows: readonly Row[], index: number) => rows.findIndex(({ isHeader, group }) => isHeader && group === rows[index]?.group);

/** Puts the rows of each group into an element that is named by its header. */
function renderGroups({ rows, rowId }: OptionsListState, indexes: number[], renderItem: (index: number) => ReactNode) {
  const runs: number[][] = [];
  for (const index of indexes) {
    const run = runs.at(-1);
    if (run && rows[index]?.group === rows[run[0] as number]?.group) run.push(index);
    else runs.push([index]);
  }
  return runs.map((run) => {
    const group = rows[run[0] as number]?.group;
    const items = run.map(renderItem);
    if (group === undefined) return items;
    const header = headerOf(rows, run[0] as number);
    return (
      // biome-ignore lint/a11y/useSemanticElements: a list of options may not hold a fieldset.
      <div key={rows[header]?.key} role="group" aria-labelledby={rowId(header)} className={styles['option-group']}>
        {items}
      </div>
    );
  });
}

/** Scrolls the highlighted row into view, below the header of its group, which stays there. Gives whether a scrollbar takes room in it. */
function useHighlightedInView(list: RefObject<HTMLElement | null>, { highlighted, highlightedBy, rowId }: OptionsListState) {
  const [hasScrollbar, setHasScrollbar] = useState(false);
  const id = rowId(highlighted);
  useEffect(() => {
    const element = list.current;
    if (!element) return;
    const reveal = () => {
      setHasScrollbar(element.offsetWidth > element.clientWidth);
      const row = highlightedBy !== 'pointer' && document.getElementById(id);
      if (!row) return;
      const header = row.parentElement?.querySelector(`:scope > .${itemStyles.parent}`);
      const edges = element.getBoundingClientRect();
      const { top, bottom } = row.getBoundingClientRect();
      const hiddenAbove = edges.top + (header && header !== row ? header.clientHeight : 0) - top;
      if (hiddenAbove > 0) element.scrollTop -= hiddenAbove;
      else element.scrollTop += Math.max(0, bottom - edges.bottom);
      // The browser tells of it only with the next frame. Until then, rows that turn out higher would be made up for at the old place.
      element.dispatchEvent(new Event('scroll'));
    };
    // The list gets its height only when the dropdown around it has found its place.
    const observer = new ResizeObserver(reveal);
    observer.observe(element);
    return () => observer.disconnect();
  }, [list, id, highlightedBy]);
  return hasScrollbar;
}
