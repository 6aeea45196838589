import { clsx } from 'clsx';
import { type KeyboardEvent, useRef } from 'react';
import { mergeProps } from 'react-aria';
import { directions, sideOf } from '../../forms/drag-handle/directions.ts';
import { usePointerDrag } from '../../forms/drag-handle/use-pointer-drag.ts';
import { useTexts } from '../../texts.ts';
import cellStyles from './cell.module.css';
import styles from './resizer.module.css';
import type { ColumnResize } from './use-column-resize.ts';

interface ResizerProps {
  column: string;
  resize: ColumnResize;
  /** Whether nothing lies beyond its column. */
  isLast: boolean;
  isCopy: boolean;
  /** Shows the focus, which is on the one of which this is the copy. */
  hasFocus: boolean;
}

/** Pixels for each press of an arrow key. */
const step = 10;

/** Makes a column wider or narrower: the pointer pulls it. In a grid, where arrow keys lead elsewhere, Enter takes hold of it first. */
export function Resizer({ column, resize, isLast, isCopy, hasFocus }: ResizerProps) {
  const texts = useTexts();
  const button = useRef<HTMLButtonElement>(null);
  const { header, width, minWidth } = resize.of(column);
  const isHeld = resize.held?.column === column;
  const atStart = useRef(0);

  const take = (byKey: boolean) => {
    atStart.current = width;
    resize.start(column, byKey);
  };
  const isPulled = isHeld && !resize.held?.byKey;
  const pointerProps = usePointerDrag(
    button,
    isPulled,
    ({ inline }) => {
      if (!isPulled) take(false);
      resize.to(column, atStart.current + inline);
    },
    resize.end,
  );

  const onKeyDown = (event: KeyboardEvent) => {
    const direction = directions.find((known) => event.key.toLowerCase() === `arrow${sideOf(known, event.currentTarget)}`);
    if (event.key === 'Escape' && isHeld) resize.end(false);
    else if (direction?.startsWith('inline')) {
      if (!isHeld) take(true);
      resize.to(column, width + (direction === 'inline-end' ? step : -step));
    } else return;
    event.preventDefault();
  };

  const keyboardProps = {
    onKeyDown,
    onBlur: () => resize.held?.byKey && resize.end(true),
    // A click of the pointer has a detail.
    onClick: ({ detail }: { detail: number }) => detail === 0 && (isHeld ? resize.end(true) : take(true)),
  };

  return (
    <div className={clsx(styles['resizer-wrapper'], isLast && styles['is-last'])}>
      {/* biome-ignore lint/a11y/useSemanticElements: no other element can be pulled, and has a value. */}
      <button
        type="button"
        {...mergeProps(pointerProps, keyboardProps)}
        ref={button}
        role="separator"
        aria-orientation="vertical"
        aria-label={texts.columnWidth(header)}
        aria-valuenow={Math.round(width)}
        aria-valuemin={minWidth}
        aria-valuetext={texts.pixels(Math.round(width))}
        tabIndex={isCopy ? -1 : undefined}
        className={clsx(styles.resizer, hasFocus && styles['has-focus'])}
      />
      <span
        className={clsx(styles.divider, styles['divider-interactive'], isHeld && styles['divider-active'], cellStyles['resize-divider'])}
      />
    </div>
  );
}
