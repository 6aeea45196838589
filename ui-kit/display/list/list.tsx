import { clsx } from 'clsx';
import type { ComponentProps, ReactNode } from 'react';
import { type Sortable, SortableList } from '../../forms/sortable-list/sortable-list.tsx';
import styles from './list.module.css';

export interface ListProps<Item extends Sortable> extends Omit<ComponentProps<'ul'>, 'children'> {
  items: readonly Item[];
  /** Lets the operator put the items in order. Called with the new order. */
  onReorder?: (items: Item[]) => void;
  noItemPaddings?: boolean;
  /** Leaves out the space before the first and after the last item. */
  noOuterPaddings?: boolean;
  children: (item: Item) => ReactNode;
}

/** Items under each other, with lines between them. */
export function List<Item extends Sortable>({
  items,
  onReorder,
  noItemPaddings,
  noOuterPaddings,
  className,
  children,
  ...rest
}: ListProps<Item>) {
  const list = { ...rest, className: clsx(styles.root, className) };
  const item = clsx(styles.item, noItemPaddings && styles['disable-item-paddings'], noOuterPaddings && styles['disable-paddings']);
  if (onReorder)
    return (
      <SortableList {...list} items={items} onReorder={onReorder} itemClassName={clsx(item, styles['sortable-item'])}>
        {(shown, handle) => (
          <>
            {handle}
            {children(shown)}
          </>
        )}
      </SortableList>
    );
  return (
    <ul {...list}>
      {items.map((shown) => (
        <li key={shown.id}>
          <div className={item}>{children(shown)}</div>
        </li>
      ))}
    </ul>
  );
}
