import { clsx } from 'clsx';
import { Fragment, useRef } from 'react';
import type { Line } from './arrange-rows.ts';
import styles from './body-row.module.css';
import { BodyRow, type BodyRowProps } from './body-row.tsx';
import { useRowsInSight } from './use-rows-in-sight.ts';

interface BodyRowsProps<Row> extends Omit<BodyRowProps<Row>, 'line'> {
  lines: readonly Line<Row>[];
  /** In each row, with the one that selects it. */
  cellCount: number;
}

export function BodyRows<Row>({ lines, cellCount, ...shared }: BodyRowsProps<Row>) {
  // Not the table: at first that is known only after its rows have looked for it.
  const body = useRef<HTMLTableSectionElement>(null);
  const places = useRowsInSight(body, lines);

  const renderLine = ({ index, room, ...rest }: (typeof places)[number]) => {
    const line = lines[index] as Line<Row>;
    const place = { ...rest, 'data-index': index, 'aria-rowindex': index + 2 };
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
            <th colSpan={cellCount} scope="row" className={clsx(styles['body-cell'], styles['group-title'])}>
              {line.group}
            </th>
          </tr>
        )}
      </Fragment>
    );
  };

  // One body for all groups: a row that goes to another one keeps the focus, and its open menu.
  return places.length > 0 && <tbody ref={body}>{places.map(renderLine)}</tbody>;
}
