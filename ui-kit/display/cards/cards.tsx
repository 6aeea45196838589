import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, useId, useRef } from 'react';
import { passFocusOn } from '../../behaviour/focus-beside.ts';
import { ReadOut } from '../../behaviour/read-out.tsx';
import { Container } from '../../layout/container/container.tsx';
import { useWidth } from '../../tokens/use-width.ts';
import { Card } from '../card/card.tsx';
import { SelectionControl } from '../selection-control/selection-control.tsx';
import { type SelectionProps, useSelection } from '../selection-control/use-selection.ts';
import { StatusLabel } from '../status-label/status-label.tsx';
import type { Column } from '../table/column.ts';
import styles from './cards.module.css';

/** A fact about each row, under its title. The columns of a table will do. */
export interface Section<Row> extends Pick<Column<Row>, 'id' | 'value' | 'cell'> {
  header?: string;
  /** How much of the card's width it takes, in percent, where others stand beside it. */
  share?: number;
}

export interface CardsProps<Row> extends Omit<ComponentProps<'ul'>, 'children' | 'onSelect'>, SelectionProps {
  'aria-label': string;
  /** The header has a frame like the cards, or lies on the page. */
  variant?: 'cards' | 'full-page';
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  /** What a card is called. */
  titleOf: (row: Row) => ReactNode;
  sections?: readonly Section<Row>[];
  /** Its title, what can be done, and the tools with which cards are found. */
  header?: ReactNode;
  stickyHeader?: boolean;
  pagination?: ReactNode;
  /** Which cards can be selected. */
  canSelect?: (row: Row) => boolean;
  /** Stands in place of the cards until they are there, like "Loading instances". */
  loading?: string | false;
  /** Stands in place of the cards when there are none. */
  empty?: ReactNode;
}

/** Shows a collection as cards, as many in a row as there is room for. */
export function Cards<Row>({
  variant = 'cards',
  rows,
  keyOf,
  titleOf,
  sections = [],
  header,
  stickyHeader,
  pagination,
  selection,
  selected,
  onSelect,
  canSelect = () => true,
  loading,
  empty,
  className,
  style,
  ...rest
}: CardsProps<Row>) {
  const content = useRef<HTMLDivElement>(null);
  const perRow = useWidth(content, fitting);
  const id = useId();
  const selectable = rows.filter(canSelect).map(keyOf);
  const { controlOf } = useSelection({ selection, selected, onSelect }, selectable);

  const renderCard = (row: Row, index: number) => {
    const key = keyOf(row);
    const titleId = `${id}-${index}`;
    return (
      <li key={key} ref={passFocusOn} className={styles.card}>
        <Card
          selected={selection && selected?.has(key)}
          header={
            <div className={styles['card-header']}>
              <div id={titleId} className={clsx(styles['card-header-inner'], selection && styles['card-header-inner-selectable'])}>
                {titleOf(row)}
              </div>
            </div>
          }
        >
          {selection && (
            <div className={styles['selection-control']}>
              <SelectionControl {...controlOf(key)} aria-labelledby={titleId} />
            </div>
          )}
          {sections.length > 0 && (
            <div className={styles.sections}>
              {sections.map(({ id, header, value, cell = value, share = 100 }) => (
                <div key={id} className={styles.section} style={{ inlineSize: `${share}%` }}>
                  {header && <div className={styles['section-header']}>{header}</div>}
                  {cell?.(row)}
                </div>
              ))}
            </div>
          )}
        </Card>
      </li>
    );
  };

  const isFullPage = variant === 'full-page';
  const look = isFullPage && styles['header-variant-full-page'];
  return (
    <Container
      headerVariant={variant}
      stickyHeader={stickyHeader}
      disableHeaderPaddings={isFullPage}
      disableContentPaddings
      className={className}
      style={style}
      hidden={rest.hidden}
      header={header && <div className={clsx(look)}>{header}</div>}
    >
      <div ref={content} className={clsx(header && [styles['has-header'], look])}>
        {rows.length > 0 ? (
          <ul {...rest} className={clsx(styles.list, styles[`list-grid-${perRow}`])}>
            {rows.map(renderCard)}
          </ul>
        ) : (
          <ReadOut className={styles[loading ? 'loading' : 'empty']}>
            {loading ? <StatusLabel type="loading">{loading}</StatusLabel> : empty}
          </ReadOut>
        )}
        {pagination && <div className={styles['footer-pagination']}>{pagination}</div>}
      </div>
    </Container>
  );
}

/** A card needs this much with its gutter, in pixels. */
const narrowest = 300;

const counts = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20] as const;

const fitting = (width: number) => counts.findLast((count) => count * narrowest <= width) ?? 1;
