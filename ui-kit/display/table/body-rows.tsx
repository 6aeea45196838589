import { clsx } from 'clsx';
import { Fragment, type RefObject } from 'react';
import { passFocusOn } from '../../behaviour/focus-beside.ts';
import type { Line } from './arrange-rows.ts';
import styles from './body-row.module.css';
import { BodyRow, type BodyRowProps } from './body-row.tsx';
import { useRowsInSight } from './use-rows-in-sight.ts';

interface BodyRowsProps<Row> extends Omit<BodyRowProps<Row>, 'line'> {
  lines: readonly Line<Row>[];
  table: RefObject<HTMLTableElement | null>;
  /** In each row, with the one that selects it. */
  cellCount: number;
}

export function BodyRows<Row>({ lines, table, cellCount, ...shared }: BodyRowsProps<Row>) {
  const places = useRowsInSight(table, lines);

  const renderLine = ({ index, room, ...rest }: (typeof places)[number]) => {
    const line = lines[index] as Line<Row>;
    const place = { ref: passFocusOn, ...rest, 'data-index': index, 'aria-rowindex': index + 2 };
    return (
      <Fragment key={line.key}>
        {room > 0 && (
          <tr aria-hidden>
            <td colSpan={cellCount} className={styles.spacer} style={{ blockSize: room }} />
          </tr>
        )}
        {'row' in line ? (
          <BodyRow {...shared} {...place} line={line} />
        ) : (
          <tr {...place}>
            <th colSpan={cellCount} scope="rowgroup" className={clsx(styles['body-cell'], styles['group-title'])}>
              {line.group}
            </th>
          </tr>
        )}
      </Fragment>
    );
  };

  // Each group has a body of its own, which its title names.
  const groupOf = ({ index }: (typeof places)[number]) => lines[index]?.group;
  return [...new Set(places.map(groupOf))].map((group) => (
    <tbody key={group ?? ''}>{places.filter((place) => groupOf(place) === group).map(renderLine)}</tbody>
  ));
}
