import { clsx } from 'clsx';
import { type ComponentProps, type KeyboardEvent, type PointerEvent, useEffect, useEffectEvent, useState } from 'react';
import { mergeProps } from 'react-aria';
import { Icon } from '../../display/icon/icon.tsx';
import { sideOf } from '../../forms/drag-handle/directions.ts';
import { useTexts } from '../../texts.ts';
import styles from './panel-slider.module.css';

export interface PanelSliderProps extends ComponentProps<'div'> {
  /** Names it, like "Resize details". */
  'aria-label': string;
  /** The id of the panel. */
  'aria-controls': string;
  /** Where the panel stands that it makes larger and smaller: at the bottom, at the end of the lines of text, or at their start. */
  side: 'bottom' | 'side' | 'side-start';
  /** In pixels, like its limits. */
  size: number;
  min: number;
  max: number;
  onResize: (size: number) => void;
  /** Called when the pointer begins and ends to drag it. */
  onDragChange?: (isDragging: boolean) => void;
}

/** How far an arrow key leads. */
const step = 20;

/** Resizes a panel, by the pointer or by arrow keys. Stands at the edge of the panel that moves. */
export function PanelSlider({ side, size, min, max, onResize, onDragChange, className, ...rest }: PanelSliderProps) {
  const texts = useTexts();
  const change = (next: number) => onResize(Math.round(Math.max(Math.min(next, max), min)));
  const dragProps = useDrag({ side, size, onResize: change, onDragChange });

  const onKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    if (event.altKey || event.ctrlKey || event.metaKey) return;
    const larger = sideOf(growing[side], event.currentTarget);
    const sizes = { [`arrow${larger}`]: size + step, [`arrow${opposite[larger]}`]: size - step, home: min, end: max };
    const next = sizes[event.key.toLowerCase()];
    if (next === undefined) return;
    event.preventDefault();
    change(next);
  };
  return (
    // biome-ignore lint/a11y/useSemanticElements: a line has no focus and no value.
    <div
      role="separator"
      tabIndex={0}
      aria-orientation={side === 'bottom' ? 'horizontal' : 'vertical'}
      aria-valuenow={size}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuetext={texts.pixels(size)}
      {...mergeProps(rest, dragProps, { onKeyDown })}
      className={clsx(styles.slider, side !== 'bottom' && styles[`slider-${side}`], className)}
    >
      <Icon>
        <svg viewBox="0 0 16 16" aria-hidden="true" focusable="false">
          <path d={side === 'bottom' ? 'M2 6h12M2 10h12' : 'M6 2v12M10 2v12'} />
        </svg>
      </Icon>
    </div>
  );
}

/** Where the slider goes when the panel grows. */
const growing = { bottom: 'block-start', side: 'inline-start', 'side-start': 'inline-end' } as const;
const opposite = { up: 'down', down: 'up', left: 'right', right: 'left' } as const;

/** Panels keep their place in the window, so that it does not matter here how far the page has been scrolled. */
function useDrag({ side, size, onResize, onDragChange }: Pick<PanelSliderProps, 'side' | 'size' | 'onResize' | 'onDragChange'>) {
  const [start, setStart] = useState<{ x: number; y: number; size: number }>();
  const isDragging = start !== undefined;
  const report = useEffectEvent((value: boolean) => onDragChange?.(value));
  useEffect(() => {
    if (!isDragging) return;
    report(true);
    // Also when the panel goes meanwhile.
    return () => report(false);
  }, [isDragging]);

  return {
    onPointerDown({ button, currentTarget, pointerId, clientX, clientY }: PointerEvent<HTMLElement>) {
      if (button !== 0) return;
      currentTarget.setPointerCapture(pointerId);
      setStart({ x: clientX, y: clientY, size });
    },
    onPointerMove({ currentTarget, clientX, clientY }: PointerEvent<HTMLElement>) {
      if (!start) return;
      const right = clientX - start.x;
      const down = clientY - start.y;
      const pulled = { up: -down, down, left: -right, right };
      onResize(start.size + pulled[sideOf(growing[side], currentTarget)]);
    },
    onLostPointerCapture: () => setStart(undefined),
  };
}
