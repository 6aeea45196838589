import { clsx } from 'clsx';
import { type ComponentProps, type MouseEvent, type RefObject, useLayoutEffect, useRef } from 'react';
import { mergeProps } from 'react-aria';
import styles from './chart-plot.module.css';
import { moveFocusAttributes } from './move-focus-attributes.ts';

export type Arrow = 'ArrowLeft' | 'ArrowRight' | 'ArrowUp' | 'ArrowDown';

const isArrow = (key: string): key is Arrow => /^Arrow(Left|Right|Up|Down)$/.test(key);

export interface ChartPlotProps extends Omit<ComponentProps<'svg'>, 'onBlur'> {
  'aria-label': string;
  /** The item that the keyboard has reached. When it changes, the focus goes there. */
  current: unknown;
  /** What is drawn of that item. It has the role and names that are read out. */
  item: RefObject<Element | null>;
  /** The room that the item takes. */
  outline?: { x: number; y: number; width: number; height: number };
  /** Called when an arrow key leads on, and without one when the keyboard comes in. */
  onWalk: (arrow?: Arrow) => void;
  /** Called on Enter and Space. */
  onPress: () => void;
  onLeave: () => void;
}

/** The drawing of a chart. The Tab key stops at it once, and arrow keys lead through what it shows. */
export function ChartPlot({ current, item, outline, onWalk, onPress, onLeave, className, children, ...rest }: ChartPlotProps) {
  // The drawing changes under the focus, so something else has it. Two take turns: a screen reader reads what the focus moves to.
  const first = useRef<SVGGElement>(null);
  const second = useRef<SVGGElement>(null);
  useLayoutEffect(() => {
    if (current === undefined || !first.current || !second.current) return;
    const isFirst = document.activeElement === first.current;
    const [target, other] = isFirst ? [second.current, first.current] : [first.current, second.current];
    moveFocusAttributes(target, item.current);
    other.setAttribute('tabindex', '-1');
    other.setAttribute('aria-hidden', 'true');
  }, [current, item]);

  const keys: ComponentProps<'svg'> = {
    onKeyDown(event) {
      if (!isArrow(event.key) && event.key !== 'Enter' && event.key !== ' ') return;
      event.preventDefault();
      if (isArrow(event.key)) onWalk(event.key);
      else onPress();
    },
    onFocus: () => current === undefined && onWalk(),
    onBlur: ({ currentTarget, relatedTarget }) => !currentTarget.contains(relatedTarget) && onLeave(),
  };
  // Voice control and screen readers press what has the focus.
  const press = (event: MouseEvent) => {
    event.stopPropagation();
    onPress();
  };
  return (
    <svg {...mergeProps(rest, keys)} role="application" className={clsx(styles.root, rest.onClick && styles.clickable, className)}>
      {children}
      {outline && <rect {...outline} rx={2} className={styles['focus-outline']} />}
      {/* biome-ignore lint/a11y/useSemanticElements: a drawing has no native button. */}
      <g ref={first} role="button" aria-label={rest['aria-label']} tabIndex={0} className={styles['stand-in']} onClick={press} />
      <g ref={second} aria-hidden="true" tabIndex={-1} className={styles['stand-in']} onClick={press} />
    </svg>
  );
}
