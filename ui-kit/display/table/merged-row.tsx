/*
 * Fills the body with a single cell that holds a message, whose element goes to useReadOut by ref.
 * cellCount has to include a selection cell, or the message doesn't span the whole row.
 */
import type { ReactNode } from 'react';
import { useReadOut } from '../../behaviour/use-read-out.ts';
import styles from './table.module.css';

/** Says in place of the rows why there are none. */
export function MergedRow({ cellCount, children }: { cellCount: number; children: ReactNode }) {
  const content = useReadOut<HTMLDivElement>();
  return (
    <tbody>
      <tr>
        <td colSpan={cellCount} className={styles['cell-merged']}>
          <div ref={content} className={styles['cell-merged-content']}>
            {children}
          </div>
        </td>
      </tr>
    </tbody>
  );
}
