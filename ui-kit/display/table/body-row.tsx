import { clsx } from 'clsx';
import { type ComponentProps, useId } from 'react';
import { propertyStyle } from '../../tokens/properties.ts';
import { SelectionControl, type SelectionControlProps } from '../selection-control/selection-control.tsx';
import type { RowLine } from './arrange-rows.ts';
import styles from './body-row.module.css';
import cellStyles from './cell.module.css';
import type { Column } from './column.ts';
import { ExpandToggle } from './expand-toggle.tsx';
import type { HeaderProps } from './header-row.tsx';
import type { useStickyColumns } from './use-sticky-columns.ts';

export interface BodyRowProps<Row> extends ComponentProps<'tr'> {
  line: RowLine<Row>;
  variant: HeaderProps<Row>['variant'];
  columns: readonly Column<Row>[];
  selected?: ReadonlySet<string>;
  isGone: (row: Row) => boolean;
  /** Gives the control that selects a row. */
  controlOf?: (key: string) => SelectionControlProps;
  isTree: boolean;
  onExpand: (key: string, isExpanded: boolean) => void;
  /** Whether columns keep their widths, so that longer texts are cut. */
  isFixed: boolean;
  /** The column that is being resized. */
  resized?: string;
  stickyCell: ReturnType<typeof useStickyColumns>['cell'];
}

export function BodyRow<Row>({
  line,
  variant,
  columns,
  selected,
  isGone,
  controlOf,
  isTree,
  onExpand,
  isFixed,
  resized,
  stickyCell,
  ...rest
}: BodyRowProps<Row>) {
  const { key, row, level, isExpanded } = line;
  const nameId = useId();
  const control = controlOf?.(key);
  const hasGone = isGone(row);
  const selectionCell = control && stickyCell(0);
  const stickyClass = clsx(styles['sticky-body-cell'], variant === 'full-page' && styles['table-variant-full-page']);
  // Where some texts have several lines, the first ones stand beside each other.
  const isAtTop = columns.some(({ wrap }) => wrap);

  const renderCell = ({ id, value, cell = value, align, wrap }: Column<Row>, index: number) => {
    const sticky = stickyCell(index + (control ? 1 : 0));
    // The first cell names its row.
    const isHeader = index === 0;
    const Cell = isHeader ? 'th' : 'td';
    const content = cell?.(row);
    return (
      <Cell
        key={id}
        scope={isHeader ? 'row' : undefined}
        // In a table that is no grid it can take the focus of a row that goes.
        tabIndex={isHeader && !isTree && !control ? -1 : undefined}
        id={isHeader && !isTree ? nameId : undefined}
        style={sticky?.style}
        className={clsx(
          styles['body-cell'],
          align === 'end' && styles['body-cell-align-end'],
          isFixed && !wrap && styles['body-cell-cut'],
          isAtTop && styles['body-cell-top'],
          id === resized && styles.tracker,
          sticky && [stickyClass, sticky.className],
        )}
      >
        {isHeader ? (
          // The same elements whether the table is a tree or not: it may change while one of them has the focus.
          <div className={isTree ? styles.tree : styles.plain} style={propertyStyle('table-', { 'row-level': level })}>
            {isTree &&
              (isExpanded === undefined ? (
                <span className={styles['no-toggle']} />
              ) : (
                <ExpandToggle aria-expanded={isExpanded} aria-labelledby={nameId} onClick={() => onExpand(key, !isExpanded)} />
              ))}
            <div id={isTree ? nameId : undefined}>{content}</div>
          </div>
        ) : (
          content
        )}
      </Cell>
    );
  };

  return (
    <tr
      {...rest}
      aria-level={isTree ? level : undefined}
      aria-expanded={isExpanded}
      aria-selected={control?.checked}
      inert={hasGone}
      className={clsx(level > 1 && styles['sub-row'], selected?.has(key) && styles.selected, hasGone && styles.gone)}
    >
      {control && (
        <td
          className={clsx(
            styles['body-cell'],
            styles['selection-cell'],
            cellStyles['selection-control'],
            selectionCell && [stickyClass, selectionCell.className],
          )}
          style={selectionCell?.style}
        >
          <SelectionControl {...control} atTop={isAtTop} aria-labelledby={nameId} />
        </td>
      )}
      {columns.map(renderCell)}
    </tr>
  );
}
