import type { ReactNode } from 'react';
import styles from './gallery.module.css';

/** One row of an example, with its name over it. */
export function Row({ name, children }: { name: string; children: ReactNode }) {
  return (
    <section className={styles.row}>
      <h2 className={styles.name}>{name}</h2>
      {children}
    </section>
  );
}
