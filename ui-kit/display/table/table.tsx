import { clsx } from 'clsx';
import { type ComponentProps, type FocusEvent, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { mergeProps, useObjectRef } from 'react-aria';
import { focusBeside, passFocusOn, placeOf } from '../../behaviour/focus-beside.ts';
import { ReadOut } from '../../behaviour/read-out.tsx';
import { Container } from '../../layout/container/container.tsx';
import { propertyStyle } from '../../tokens/properties.ts';
import { type SelectionProps, useSelection } from '../selection-control/use-selection.ts';
import { StatusLabel } from '../status-label/status-label.tsx';
import { StickyScrollbar } from '../sticky-scrollbar/sticky-scrollbar.tsx';
import { type Arrangement, arrangeRows } from './arrange-rows.ts';
import bodyStyles from './body-row.module.css';
import { BodyRows } from './body-rows.tsx';
import type { Column, Sort } from './column.ts';
import { type Records, type TableState, useComponentConfiguration } from './component-configuration.ts';
import { type HeaderFocus, type HeaderProps, HeaderRow } from './header-row.tsx';
import resizerStyles from './resizer.module.css';
import { getTableRoleProps } from './role-props.ts';
import { StickyHeader } from './sticky-header.tsx';
import styles from './table.module.css';
import { TableControls } from './table-controls.tsx';
import { useCellWidths } from './use-cell-widths.ts';
import { useColumnResize } from './use-column-resize.ts';
import { useGridKeys } from './use-grid-keys.ts';
import { mostRows } from './use-rows-in-sight.ts';
import { type StickyColumns, useStickyColumns } from './use-sticky-columns.ts';

export interface TableProps<Row> extends Omit<ComponentProps<'table'>, 'children' | 'onSelect'>, Arrangement<Row>, SelectionProps {
  'aria-label': string;
  /** With a frame of its own, one that it shares with its neighbours, as wide as the page, in another component, or with nothing around it. */
  variant?: 'container' | 'stacked' | 'full-page' | 'embedded' | 'borderless';
  columns: readonly Column<Row>[];
  rows: readonly Row[];
  /** Its title and what can be done. */
  header?: ReactNode;
  filter?: ReactNode;
  pagination?: ReactNode;
  preferences?: ReactNode;
  footer?: ReactNode;
  /** Stands at the end of the footer. */
  footerPagination?: ReactNode;
  sort?: Sort;
  /** Called when the operator wants the rows in another order. */
  onSort?: (sort: Sort) => void;
  /** Which rows can be selected. */
  canSelect?: (row: Row) => boolean;
  /** Which rows stand for what is no longer there. They can't be pressed. */
  isGone?: (row: Row) => boolean;
  /** Called with the keys of the rows that are now expanded. */
  onExpand?: (expanded: Set<string>) => void;
  /** Stands in place of the rows until they are there, like "Loading instances". */
  loading?: string | false;
  /** Stands in place of the rows when there are none. */
  empty?: ReactNode;
  /** Stands after the last row and brings more. */
  loader?: ReactNode;
  /** Keeps the titles of the columns in view while the rows scroll by. */
  stickyHeader?: boolean;
  /** How many columns stay in view at either edge while the others scroll sideways. */
  stickyColumns?: StickyColumns;
  /** Whether the operator can make columns wider and narrower. */
  resizable?: boolean;
  /** Makes its rows lower than the rest of the page has them. */
  compact?: boolean;
  records?: Records;
  analyticsMetadata?: TableState['analyticsMetadata'];
}

export function Table<Row>({
  variant = 'container',
  columns,
  rows,
  keyOf,
  groups,
  groupOf,
  childrenOf,
  expanded,
  onExpand,
  header,
  filter,
  pagination,
  preferences,
  footer,
  footerPagination,
  sort,
  onSort,
  selection,
  selected,
  onSelect,
  canSelect = () => true,
  isGone = () => false,
  loading,
  empty,
  loader,
  stickyHeader = false,
  stickyColumns = {},
  resizable = false,
  compact,
  records,
  analyticsMetadata,
  className,
  style,
  ref,
  ...rest
}: TableProps<Row>) {
  const table = useObjectRef(ref);
  const wrapper = useRef<HTMLDivElement>(null);
  const headerRow = useRef<HTMLTableRowElement>(null);
  const [headerFocus, setHeaderFocus] = useState<HeaderFocus>();

  const lines = arrangeRows(rows, { keyOf, groups, groupOf, childrenOf, expanded });
  const selectable = lines.flatMap((line) => ('row' in line && canSelect(line.row) && !isGone(line.row) ? [line.key] : []));
  const { controlOf, controlOfAll } = useSelection({ selection, selected, onSelect }, selectable);
  const cellCount = columns.length + (selection ? 1 : 0);
  const isTree = childrenOf !== undefined;
  const isGrid = isTree || selection !== undefined;
  const onKeyDown = useGridKeys(table, isGrid);

  // Rows that come into sight must not change the columns, nor must a filter that leaves a few.
  const [wasLong, setWasLong] = useState(false);
  if (lines.length > mostRows && !wasLong) setWasLong(true);
  const isFixed = resizable || wasLong;

  const isMeasured = resizable || stickyHeader || stickyColumns.first || stickyColumns.last;
  const widths = useCellWidths(headerRow, isMeasured ? [selection, ...columns.map(({ id }) => id)].join() : '');
  const resize = useColumnResize(columns, widths.slice(-columns.length));
  const { cell: stickyCell, covered } = useStickyColumns(stickyColumns, selection !== undefined, widths, wrapper);

  useComponentConfiguration({
    variant,
    analyticsMetadata,
    sortingColumn: sort && { sortingField: sort.column },
    sortingDescending: sort?.descending,
    selectedItems: selected,
    records,
  });

  useLayoutEffect(() => {
    const gone = document.activeElement?.closest('tr[inert]');
    if (gone && table.current?.contains(gone)) focusBeside(placeOf(gone));
  });

  const isEmpty = rows.length === 0;
  const hasControls = Boolean(header || filter || pagination || preferences);
  const hasFooter = Boolean(footer || footerPagination);
  const headerProps: HeaderProps<Row> = {
    columns,
    variant,
    sort,
    onSort,
    isSortingDisabled: isEmpty,
    isTree,
    selection,
    selectAll: controlOfAll,
    resize: resizable ? resize : undefined,
    stickyCell,
  };
  const colgroup = (
    <colgroup>
      {selection && <col />}
      {columns.map((column, index) => {
        const width = resize.widthOf(column);
        // The last one takes what the others leave.
        const inlineSize = isFixed && index === columns.length - 1 ? undefined : width;
        // Where columns have no fixed widths, long texts would shrink to one word a line.
        return <col key={column.id} style={{ inlineSize, minInlineSize: column.wrap ? width : undefined }} />;
      })}
    </colgroup>
  );

  return (
    <Container
      variant={variant === 'stacked' ? 'stacked' : 'default'}
      headerVariant={containerHeaders[variant]}
      stickyHeader={stickyHeader}
      disableHeaderPaddings
      disableContentPaddings
      className={clsx(
        styles.root,
        compact && 'brennui-context-compact-table',
        resize.held && [resizerStyles['resize-active'], resize.held.byKey && resizerStyles['resize-active-with-focus']],
        className,
      )}
      style={style}
      hidden={rest.hidden}
      header={
        (hasControls || stickyHeader) && (
          <>
            {hasControls && <TableControls {...{ variant, header, filter, pagination, preferences }} />}
            {stickyHeader && <StickyHeader {...headerProps} {...{ wrapper, widths }} hasControls={hasControls} focus={headerFocus} />}
          </>
        )
      }
    >
      <div
        ref={wrapper}
        className={clsx(
          styles.wrapper,
          styles[`variant-${variant}`],
          (hasControls || stickyHeader) && styles['has-header'],
          hasFooter && styles['has-footer'],
          stickyCell(0) && styles['start-sticks'],
        )}
      >
        <table
          {...getTableRoleProps({
            tableRole: isTree ? 'treegrid' : isGrid ? 'grid' : 'table',
            ariaLabel: rest['aria-label'],
            ariaLabelledby: rest['aria-labelledby'],
            totalItemsCount: lines.length,
            totalColumnsCount: cellCount,
          })}
          ref={table}
          className={clsx(styles.table, isFixed && styles['table-layout-fixed'], selection && styles['has-selection'])}
          style={propertyStyle('table-', {
            'columns-width': `${resize.total}px`,
            'covered-start': `${covered.start}px`,
            'covered-end': `${covered.end}px`,
          })}
          {...mergeProps(rest, { onFocus: revealCell, onKeyDown })}
        >
          {colgroup}
          <thead>
            <HeaderRow {...headerProps} ref={headerRow} hasCopy={stickyHeader} onFocusChange={stickyHeader ? setHeaderFocus : undefined} />
          </thead>
          {isEmpty && (loading || empty) && (
            <tbody>
              <tr ref={passFocusOn}>
                <td colSpan={cellCount} className={styles['cell-merged']}>
                  <ReadOut className={styles['cell-merged-content']}>
                    {loading ? <StatusLabel type="loading">{loading}</StatusLabel> : <div className={styles.empty}>{empty}</div>}
                  </ReadOut>
                </td>
              </tr>
            </tbody>
          )}
          <BodyRows
            {...{ lines, variant, columns, cellCount, isTree, isFixed, stickyCell, selected, isGone }}
            controlOf={selection && controlOf}
            resized={resize.held?.column}
            onExpand={(key, isExpanded) => {
              const others = [...(expanded ?? [])].filter((other) => other !== key);
              onExpand?.(new Set(isExpanded ? [...others, key] : others));
            }}
          />
          {loader && (
            <tbody>
              <tr ref={passFocusOn}>
                <td colSpan={cellCount} className={bodyStyles['body-cell']}>
                  <span className={styles['items-loader']}>{loader}</span>
                </td>
              </tr>
            </tbody>
          )}
        </table>
      </div>
      <StickyScrollbar wrapper={wrapper} />
      {hasFooter && (
        <div className={clsx(styles['footer-wrapper'], styles[`variant-${variant}`])}>
          <div className={clsx(styles.footer, footerPagination && styles['footer-with-pagination'])}>
            <div>{footer}</div>
            {footerPagination && <div className={styles['footer-pagination']}>{footerPagination}</div>}
          </div>
        </div>
      )}
    </Container>
  );
}

const containerHeaders = {
  container: undefined,
  stacked: undefined,
  'full-page': 'full-page',
  embedded: 'embedded',
  borderless: 'embedded',
} as const;

/** Scrolls the cell to which the keyboard has brought the focus out from under the columns that stay in view. */
function revealCell({ target }: FocusEvent) {
  if (target.matches(':focus-visible')) target.closest('td, th')?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}
