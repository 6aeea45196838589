/*
 * Renders the header row of a table, or the copy of it that sticks in its place. A click on a
 * title reports the next sort through onSort, and the caller passes the new sort back in. The
 * header reports where its focus is as a cell and a part, and the copy draws that place from its
 * focus prop, because its own controls are out of the tab order. Cell numbers include the
 * selection cell, so both rows need the same selection and columns.
 */
import { clsx } from 'clsx';
import { type FocusEvent, type Ref, useContext } from 'react';
import { passFocusOn } from '../../behaviour/focus-beside.ts';
import { StuckContext } from '../../layout/container/container.tsx';
import { Icon } from '../icon/icon.tsx';
import { SelectionControl, type SelectionControlProps } from '../selection-control/selection-control.tsx';
import cellStyles from './cell.module.css';
import type { Column, Sort } from './column.ts';
import styles from './header-cell.module.css';
import resizerStyles from './resizer.module.css';
import { Resizer } from './resizer.tsx';
import type { ColumnResize } from './use-column-resize.ts';
import type { useStickyColumns } from './use-sticky-columns.ts';

export interface HeaderProps<Row> {
  columns: readonly Column<Row>[];
  variant: 'container' | 'stacked' | 'full-page' | 'embedded' | 'borderless';
  sort?: Sort;
  /**
   * Without it no title becomes a button.
   */
  onSort?: (sort: Sort) => void;
  /** Without rows there is nothing to sort. */
  isSortingDisabled: boolean;
  isTree: boolean;
  selection?: 'single' | 'multi';
  selectAll: SelectionControlProps;
  resize?: ColumnResize;
  stickyCell: ReturnType<typeof useStickyColumns>['cell'];
}

/** Where the focus is in the header. */
export interface HeaderFocus {
  /**
   * Counts from 0 and includes the selection cell, if there is one.
   */
  cell: number;
  part: 'cell' | 'content' | 'resizer';
}

export interface HeaderRowProps<Row> extends HeaderProps<Row> {
  ref?: Ref<HTMLTableRowElement>;
  /** The header itself can't stick, because its table scrolls sideways. So a copy of it does, which only the eye and the pointer reach. */
  isCopy?: boolean;
  /**
   * For the header that has a copy: its cells get the hidden class, and it draws no lines between
   * titles.
   */
  hasCopy?: boolean;
  /** For the copy: the focus in the header that it stands for. */
  focus?: HeaderFocus;
  /**
   * Called with nothing when the focus leaves an element. A move from one cell to another
   * therefore calls it twice, first with nothing, then with the new place.
   */
  onFocusChange?: (focus?: HeaderFocus) => void;
}

export function HeaderRow<Row>({
  columns,
  variant,
  sort,
  onSort,
  isSortingDisabled,
  isTree,
  selection,
  selectAll,
  resize,
  stickyCell,
  ref,
  isCopy = false,
  hasCopy = false,
  focus,
  onFocusChange,
}: HeaderRowProps<Row>) {
  // The context is read before isCopy is tested, because a hook has to run in each render.
  const isStuck = useContext(StuckContext) && isCopy;
  const cellClass = clsx(
    styles['header-cell'],
    styles[`header-cell-variant-${variant}`],
    isCopy && styles['header-cell-sticky'],
    isStuck && styles['header-cell-stuck'],
    hasCopy && styles['header-cell-hidden'],
  );
  // Without a focus the first comparison fails, so focus.part isn't read.
  const hasFocus = (cell: number, part: HeaderFocus['part']) => focus?.cell === cell && focus.part === part;

  const renderCell = (column: Column<Row>, index: number) => {
    // Undefined after the last column, which therefore gets no line and marks its resizer as the
    // last.
    const next = columns[index + 1];
    // A line stands between titles only, not before buttons.
    const hasLine = !resize && !hasCopy && next && !next.hideHeader;
    // With a selection cell the first column is cell 1. stickyCell and hasFocus both expect this
    // number, not the index of the column.
    const cell = index + (selection ? 1 : 0);
    const isSorted = sort?.column === column.id;
    // Rows are sorted by value, so a column without one, such as one of buttons, keeps a plain
    // title.
    const isSortable = Boolean(onSort && column.value);
    const direction = sort?.descending ? 'descending' : 'ascending';
    const sticky = stickyCell(cell);
    const Content = isSortable ? 'button' : 'div';
    return (
      <th
        key={column.id}
        ref={passFocusOn}
        scope="col"
        aria-sort={isSortable ? (isSorted ? direction : 'none') : undefined}
        style={sticky?.style}
        className={clsx(
          cellClass,
          isSortable && styles['header-cell-sortable'],
          isSorted && styles['header-cell-sorted'],
          isSortingDisabled && styles['header-cell-disabled'],
          resize && styles['header-cell-resizable'],
          isTree && index === 0 && styles['header-cell-content-expandable'],
          column.align === 'end' && styles['header-cell-align-end'],
          hasFocus(cell, 'cell') && styles['header-cell-fake-focus'],
          sticky && [styles['sticky-header-cell'], sticky.className],
        )}
      >
        <Content
          {...(isSortable && {
            type: 'button',
            tabIndex: isCopy ? -1 : undefined,
            'aria-disabled': isSortingDisabled || undefined,
            // A disabled title can still be focused and clicked, as it only has aria-disabled, so
            // the click is stopped here. A column that isn't sorted yet starts with descending
            // false. On the sorted one each click turns the order: undefined or false gives true,
            // and true gives false.
            onClick: () => isSortingDisabled || onSort?.({ column: column.id, descending: isSorted && !sort.descending }),
          })}
          className={clsx(styles['header-cell-content'], hasFocus(cell, 'content') && styles['header-cell-fake-focus'])}
        >
          <span
            className={
              column.hideHeader ? styles['hidden-text'] : clsx(styles['header-cell-text'], column.wrap && styles['header-cell-text-wrap'])
            }
          >
            {column.header}
          </span>
          {column.editable && (
            <span className={styles['edit-icon']}>
              <Icon name="edit" />
            </span>
          )}
          {isSortable && (
            <span className={styles['sorting-icon']}>
              <Icon name={isSorted ? sortIcons[direction] : 'caret-down'} />
            </span>
          )}
        </Content>
        {resize && <Resizer column={column.id} resize={resize} isLast={!next} isCopy={isCopy} hasFocus={hasFocus(cell, 'resizer')} />}
        {hasLine && <span className={clsx(resizerStyles.divider, resizerStyles['divider-disabled'], cellStyles['resize-divider'])} />}
      </th>
    );
  };

  // Focus events bubble in React, so one handler on the row serves all its cells.
  const onFocus = ({ target }: FocusEvent) => {
    const cell = target.closest('td, th') as HTMLTableCellElement;
    // The resizer is known by its separator role. Whatever else has the focus inside a cell, be it
    // a sort button or the control that selects all, counts as content.
    const part = target === cell ? 'cell' : target.role === 'separator' ? 'resizer' : 'content';
    // cellIndex counts the selection cell too, so it matches the numbers that renderCell compares
    // with.
    onFocusChange?.({ cell: cell.cellIndex, part });
  };

  const selectionCell = selection && stickyCell(0);
  return (
    <tr ref={ref} onFocus={onFocus} onBlur={() => onFocusChange?.()}>
      {selection && (
        <td
          className={clsx(
            cellClass,
            styles['header-cell-selection'],
            cellStyles['selection-control'],
            selectionCell && [styles['sticky-header-cell'], selectionCell.className],
          )}
          style={selectionCell?.style}
        >
          {selection === 'multi' && (
            <SelectionControl {...selectAll} tabIndex={isCopy ? -1 : undefined} showOutline={hasFocus(0, 'content')} />
          )}
        </td>
      )}
      {columns.map(renderCell)}
    </tr>
  );
}

/**
 * For the sorted column only; other sortable titles show caret-down.
 */
const sortIcons = { ascending: 'caret-up-filled', descending: 'caret-down-filled' } as const;
