/*
 * Draws a box at the height its owner passes, and asks for another through `onHeightChange`. It
 * keeps no current height itself, so an owner that ignores the call leaves the box as it is.
 * During a pull, `before` holds the height at its start, which both the moves and a cancelled pull
 * go back to.
 */
import { clsx } from 'clsx';
import { type ComponentProps, useRef, useState } from 'react';
import { useTexts } from '../../texts.ts';
import { DragHandle } from '../drag-handle/drag-handle.tsx';
import styles from './resizable-box.module.css';

export interface ResizableBoxProps extends ComponentProps<'div'> {
  /** In pixels, like the limits. */
  height: number;
  minHeight: number;
  maxHeight?: number;
  onHeightChange: (height: number) => void;
  /** Names the handle, like "Resize log". */
  handleLabel: string;
}

/** How far an arrow key leads. */
const step = 20;

/** A box whose height the operator changes, by pulling the handle in its corner or by its arrow keys. */
export function ResizableBox({
  height,
  minHeight,
  maxHeight = Number.POSITIVE_INFINITY,
  onHeightChange,
  handleLabel,
  className,
  style,
  children,
  ...rest
}: ResizableBoxProps) {
  const texts = useTexts();
  // `block` is the distance since the start of the pull, so it is added to this height. Added to
  // the current one, it would count the earlier moves again.
  const before = useRef(height);
  const [isPulled, setPulled] = useState(false);
  // With limits of 100 and 230, 260 becomes 230 and 80 becomes 100. Should the limits cross, the
  // maximum wins.
  const change = (next: number) => onHeightChange(Math.round(Math.min(Math.max(next, minHeight), maxHeight)));
  return (
    <div
      {...rest}
      className={clsx(styles['resizable-box'], isPulled && styles['cursor-active'], className)}
      style={{ ...style, blockSize: height }}
    >
      {children}
      <div className={styles['resizable-box-handle']}>
        <DragHandle
          variant="resize-vertical"
          size="small"
          aria-label={handleLabel}
          place={texts.height(height)}
          steps={{ 'block-start': height > minHeight, 'block-end': height < maxHeight }}
          onMoveStart={() => {
            before.current = height;
          }}
          onMove={({ block }) => {
            // Set by a move and not at the start, so a mere press leaves the look alone.
            setPulled(true);
            change(before.current + block);
          }}
          onStep={(direction) => change(height + (direction === 'block-end' ? step : -step))}
          onMoveEnd={(isKept) => {
            setPulled(false);
            // The height from before was the owner's own, so it goes back without being limited or
            // rounded.
            if (!isKept) onHeightChange(before.current);
          }}
        />
      </div>
    </div>
  );
}
