import { clsx } from 'clsx';
import type { ReactNode } from 'react';
import { ExpandableSection } from '../../layout/expandable-section/expandable-section.tsx';
import styles from './series-detail-list.module.css';
import { SeriesMarker, type SeriesMarkerProps } from './series-marker.tsx';

export interface SubItem {
  key: ReactNode;
  value: ReactNode;
}

export interface Detail extends SubItem {
  /** The series that it tells of, if it is one, and that series' sign. */
  title?: string;
  color?: string;
  markerType?: SeriesMarkerProps['type'];
  subItems?: readonly SubItem[];
  /** The sub-items show when the operator opens them. It names this detail among the others. */
  expandableId?: string;
  dimmed?: boolean;
}

/** What series have at one place. */
export function SeriesDetailList({ details }: { details: readonly Detail[] }) {
  return (
    <div className={styles.root}>
      <ul className={styles.list}>
        {details.map((detail, index) => (
          <Item key={detail.title ?? index} detail={detail} />
        ))}
      </ul>
    </div>
  );
}

function Item({ detail }: { detail: Detail }) {
  const { color, markerType, subItems = [], expandableId } = detail;
  const isExpandable = expandableId !== undefined && styles.expandable;
  const name = (
    <span className={styles.key}>
      {markerType && color && <SeriesMarker type={markerType} color={color} />}
      <span>{detail.key}</span>
    </span>
  );
  const amount = <span className={clsx(styles.value, isExpandable)}>{detail.value}</span>;
  const parts = subItems.length > 0 && (
    <ul className={clsx(styles['sub-items'], isExpandable)}>
      {subItems.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they have no other name, and no state.
        <li key={index} className={styles['inner-list-item']}>
          <span className={styles.key}>{item.key}</span>
          <span className={styles.value}>{item.value}</span>
        </li>
      ))}
    </ul>
  );
  return (
    <li className={clsx(styles['list-item'], parts && styles['with-sub-items'], isExpandable, detail.dimmed && styles.dimmed)}>
      {isExpandable ? (
        <ExpandableSection variant="compact" header={name} headerActions={amount}>
          {parts}
        </ExpandableSection>
      ) : (
        <>
          <div className={styles['key-value-pair']}>
            {name}
            {amount}
          </div>
          {parts}
        </>
      )}
    </li>
  );
}
