import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, useState } from 'react';
import { useObjectRef } from 'react-aria';
import { useTexts } from '../../texts.ts';
import { DragHandle } from '../drag-handle/drag-handle.tsx';
import { type Arrangement, moveRow, pullRow } from './arrange-rows.ts';
import styles from './sortable-list.module.css';

export interface Sortable {
  id: string;
  name: string;
}

export interface SortableListProps<Item extends Sortable> extends Omit<ComponentProps<'ul'>, 'children'> {
  items: readonly Item[];
  /** Called with the new order when an item was dropped at another place. */
  onReorder: (items: Item[]) => void;
  disabled?: boolean;
  /** How round the corners of the items are. */
  variant?: 'item' | 'container';
  /** For what floats when an item is moved. */
  itemClassName?: string;
  /** Shows an item, with the handle that moves it. */
  children: (item: Item, handle: ReactNode) => ReactNode;
}

/** A list that the operator puts in order. The item that is moved floats, the others make room. */
export function SortableList<Item extends Sortable>({
  items,
  onReorder,
  disabled,
  variant = 'item',
  itemClassName,
  className,
  children,
  ref,
  ...rest
}: SortableListProps<Item>) {
  const texts = useTexts();
  const list = useObjectRef(ref);
  const [moved, setMoved] = useState<Arrangement & { id: string; pull?: number }>();
  // Meanwhile it may be gone from the list.
  if (moved && !items.some(({ id }) => id === moved.id)) setMoved(undefined);

  const showItem = (item: Item, index: number) => {
    const { id, name } = item;
    const isMoved = id === moved?.id;
    const place = isMoved ? moved.to : index;
    const shift = moved?.shifts[index] ?? 0;
    const step = (to: number) => list.current && setMoved({ id, ...moveRow(list.current, index, to) });

    const handle = (
      <DragHandle
        aria-label={texts.move(name)}
        disabled={disabled}
        place={texts.position(place + 1, items.length)}
        steps={{ 'block-start': place > 0, 'block-end': place < items.length - 1 }}
        onMoveStart={() => step(index)}
        onStep={(direction) => step(direction === 'block-end' ? place + 1 : place - 1)}
        onMove={({ block }) => list.current && setMoved({ id, ...pullRow(list.current, index, block) })}
        onMoveEnd={(isKept) => {
          setMoved(undefined);
          if (isKept && place !== index) onReorder(items.toSpliced(index, 1).toSpliced(place, 0, item));
        }}
      />
    );
    return (
      <li
        key={id}
        className={clsx(isMoved ? [styles.placeholder, styles[`placeholder-${variant}`]] : moved && styles.sorting)}
        style={shift ? { transform: `translateY(${shift}px)` } : undefined}
      >
        <div
          className={clsx(isMoved && [styles['drag-overlay'], styles[`drag-overlay-${variant}`]], itemClassName)}
          style={isMoved && moved.pull !== undefined ? { transform: `translateY(${moved.pull - shift}px)` } : undefined}
        >
          {children(item, handle)}
        </div>
      </li>
    );
  };

  return (
    <ul {...rest} ref={list} className={clsx(styles.list, className)}>
      {items.map(showItem)}
    </ul>
  );
}
