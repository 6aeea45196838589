/*
 * Places up to four arrow buttons around a handle, so that it can be moved by clicks. A frame is
 * laid over the handle and follows it on every animation frame; the buttons are placed relative to
 * that. Where the window lacks room on a side that is needed, they all go into one column above or
 * below the handle. The handle belongs to the caller, which also does the moving when `onStep`
 * tells it the direction.
 */
import { clsx } from 'clsx';
import { type ComponentProps, type RefObject, useLayoutEffect, useState } from 'react';
import { useObjectRef } from 'react-aria';
import { Layer } from '../../behaviour/layer.tsx';
import { usePresence } from '../../behaviour/use-presence.ts';
import { Icon } from '../../display/icon/icon.tsx';
import { useTexts } from '../../texts.ts';
import styles from './direction-buttons.module.css';
import { type Direction, directions, sideOf } from './directions.ts';

interface DirectionButtonsProps extends ComponentProps<'div'> {
  isShown: boolean;
  handle: RefObject<HTMLElement | null>;
  /** `false` where it can go no further. */
  steps: Partial<Record<Direction, boolean>>;
  /**
   * Is not called for a direction whose step is `false`.
   */
  onStep: (direction: Direction) => void;
}

// Right-to-left text turns the arrows round.
const icons = { 'block-start': 'arrow-up', 'inline-start': 'arrow-left', 'inline-end': 'arrow-right', 'block-end': 'arrow-down' } as const;

/** Stand around a handle and move it without dragging. */
export function DirectionButtons({ isShown, handle, steps, onStep, ref, ...rest }: DirectionButtonsProps) {
  const texts = useTexts().dragHandle;
  const frame = useObjectRef(ref);
  // Rendering depends on `isPresent` rather than on `isShown`, so that the buttons can still be
  // there, with their exiting class, after they are no longer shown.
  const { isPresent, isLeaving } = usePresence(isShown, frame);
  // The key decides, not its value: a direction that is `false` keeps its button, disabled, while
  // one that is missing has none.
  const offered = directions.filter((direction) => direction in steps);
  // Has to stand before the early return below, as hooks must run on every render.
  const column = useFrameOver(handle, frame, offered, isPresent);
  if (!isPresent || !handle.current) return null;

  const control = handle.current;
  // The first stands at the top, also above the handle.
  const placeOf = (direction: Direction) => {
    // The place is counted among the offered buttons, so a missing direction leaves no gap. Of
    // four, the first gets 0 below the handle but 3 above it. `as 0` just satisfies the type of
    // the class names; the real number is used.
    const index = offered.indexOf(direction);
    if (column === 'bottom') return ['forced', `forced-bottom-${index as 0}`] as const;
    if (column === 'top') return ['forced', `forced-top-${(offered.length - 1 - index) as 0}`] as const;
    return [direction];
  };
  return (
    <Layer opener={handle}>
      <div className={styles['portal-overlay']}>
        {/* biome-ignore lint/a11y/useSemanticElements: a fieldset has a frame and a size of its own. */}
        <div
          {...rest}
          ref={frame}
          role="group"
          className={styles['portal-overlay-contents']}
          // The focus stays on the handle.
          onMouseDown={(event) => event.preventDefault()}
        >
          {offered.map((direction) => (
            <div
              key={direction}
              className={clsx(
                styles['direction-button-wrapper'],
                placeOf(direction).map((place) => styles[`direction-button-wrapper-${place}`]),
                styles[`direction-button-wrapper-motion-${isLeaving ? 'exiting' : 'entering'}`],
              )}
            >
              <button
                type="button"
                tabIndex={-1}
                aria-label={texts[sideOf(direction, control)]}
                aria-disabled={!steps[direction] || undefined}
                onClick={() => steps[direction] && onStep(direction)}
                className={clsx(styles['direction-button'], !steps[direction] && styles['direction-button-disabled'])}
              >
                <Icon name={icons[direction]} />
              </button>
            </div>
          ))}
        </div>
      </div>
    </Layer>
  );
}

/**
 * In pixels, like the room it is compared with.
 */
const buttonSize = 32;

/**
 * Keeps the frame of the buttons over the handle, which may move at any time. Tells where they stand in a column because the window has no
 * room around the handle.
 */
function useFrameOver(
  handle: RefObject<HTMLElement | null>,
  frame: RefObject<HTMLElement | null>,
  offered: readonly Direction[],
  isPresent: boolean,
) {
  const [column, setColumn] = useState<'top' | 'bottom'>();
  // Without dependencies it starts over after every render, and the clean-up stops the loop before
  // it, so there is one loop at a time.
  useLayoutEffect(() => {
    if (!isPresent) return;
    let request: number;
    const follow = () => {
      // Asked for before the check below, so the loop goes on while an element is missing.
      request = requestAnimationFrame(follow);
      if (!handle.current || !frame.current) return;
      const { top, right, bottom, left, width, height } = handle.current.getBoundingClientRect();
      // Written straight to the element, so following the handle needs no render.
      Object.assign(frame.current.style, { left: `${left}px`, top: `${top}px`, width: `${width}px`, height: `${height}px` });

      const { clientWidth, clientHeight } = document.documentElement;
      // The smaller of both sides counts for either, which spares finding out which is the inline
      // start. With 20 pixels on the left and 500 on the right, neither direction fits.
      const beside = Math.min(left, clientWidth - right);
      const room = { 'block-start': top, 'inline-start': beside, 'inline-end': beside, 'block-end': clientHeight - bottom };
      const fits = offered.every((direction) => room[direction] >= buttonSize);
      // The column goes to the side with more space: in a window 800 high, a handle whose top is
      // at 780 gets it above. Setting the same value again causes no further updates, so this can
      // run on every frame.
      setColumn(fits ? undefined : top > clientHeight / 2 ? 'top' : 'bottom');
    };
    // The first run is immediate, before the browser paints, so the frame does not appear in a
    // wrong place first.
    follow();
    return () => cancelAnimationFrame(request);
  });
  return column;
}
