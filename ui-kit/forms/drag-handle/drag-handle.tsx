import { announce } from '@react-aria/live-announcer';
import { clsx } from 'clsx';
import {
  type ComponentProps,
  type FocusEvent,
  type KeyboardEvent,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useId,
  useRef,
  useState,
} from 'react';
import { mergeProps, useObjectRef } from 'react-aria';
import { Icon } from '../../display/icon/icon.tsx';
import type { IconName } from '../../icons/icons.tsx';
import { useTexts } from '../../texts.ts';
import { DirectionButtons } from './direction-buttons.tsx';
import { type Direction, directions, sideOf } from './directions.ts';
import styles from './drag-handle.module.css';
import { type Offset, usePointerDrag } from './use-pointer-drag.ts';

type Variant = 'drag-indicator' | 'resize-area' | 'resize-horizontal' | 'resize-vertical';

export interface DragHandleProps extends ComponentProps<'button'> {
  'aria-label': string;
  /** It moves its item, or changes a size: in both directions, across, or up and down. */
  variant?: Variant;
  size?: 'normal' | 'small';
  /** Where the item is now, or how large, like "Position 2 of 5". Each change that a key or a button makes is announced. */
  place: string;
  /** The directions in which arrow keys and buttons lead: `false` where it can go no further. */
  steps: Partial<Record<Direction, boolean>>;
  onMoveStart?: () => void;
  /** How far the pointer has pulled it since the start. */
  onMove: (offset: Offset) => void;
  onStep: (direction: Direction) => void;
  /** Unless it is kept, all goes back to how it was at the start. */
  onMoveEnd: (isKept: boolean) => void;
}

/**
 * Moves or resizes something: the pointer drags it; a press, Space or Enter picks it up for the arrow keys and for the buttons that then stand
 * around it.
 */
export function DragHandle({
  variant = 'drag-indicator',
  size = 'normal',
  place,
  steps,
  onMoveStart,
  onMove,
  onStep,
  onMoveEnd,
  className,
  style,
  ref,
  ...rest
}: DragHandleProps) {
  const isMover = variant === 'drag-indicator';
  const texts = useTexts().dragHandle;
  const handle = useObjectRef(ref);
  const buttons = useRef<HTMLDivElement>(null);
  const buttonsId = useId();
  const [held, setHeld] = useState<'by pointer' | 'by key'>();
  const isPickedUp = held === 'by key';

  const take = (how: typeof held) => {
    setHeld(how);
    onMoveStart?.();
  };
  const letGo = (isKept: boolean) => {
    setHeld(undefined);
    onMoveEnd(isKept);
  };

  const pull = (offset: Offset) => {
    // It is dropped where the keys brought it. The next pull starts from there.
    if (isPickedUp) return letGo(true);
    if (!held) take('by pointer');
    onMove(offset);
  };
  const pointerProps = usePointerDrag(handle, held === 'by pointer', pull, letGo);

  const onClick = () => {
    if (held) letGo(true);
    else take('by key');
    announce(held ? texts.dropped(place) : texts.pickedUp(place));
  };

  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && held) {
      event.preventDefault();
      letGo(false);
      announce(texts.putBack);
    }
    const direction = directions.find((known) => event.key.toLowerCase() === `arrow${sideOf(known, event.currentTarget)}`);
    if (!direction || held === 'by pointer' || (isMover && !held)) return;
    event.preventDefault();
    if (!steps[direction]) return;
    if (!held) take('by key');
    onStep(direction);
  };

  const onBlur = ({ relatedTarget }: FocusEvent) => {
    const hasFocus = [handle, buttons].some(({ current }) => current?.contains(relatedTarget));
    if (isPickedUp && !hasFocus) letGo(true);
  };

  const announcePlace = useEffectEvent((now: string) => {
    if (isPickedUp) announce(now);
  });
  useEffect(() => announcePlace(place), [place]);

  // After each step and each pull.
  useEffect(() => {
    if (held) handle.current?.scrollIntoView({ block: 'nearest' });
  });

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the handle and its buttons have one set of keys.
    <span
      className={clsx(styles['drag-handle'], className)}
      style={style}
      hidden={rest.hidden}
      onKeyDown={onKeyDown}
      onBlur={onBlur}
      aria-owns={isPickedUp ? buttonsId : undefined}
    >
      <button
        type="button"
        aria-pressed={isPickedUp}
        {...mergeProps(rest, pointerProps, { onClick })}
        ref={handle}
        className={clsx(
          styles.handle,
          styles[`handle-${variant}`],
          styles[`handle-size-${size}`],
          rest.disabled && styles['handle-disabled'],
          held === 'by pointer' && styles.active,
          isMover && isPickedUp && styles['hide-focus'],
        )}
      >
        <Icon name={icons[variant]} size={size} height="line" variant={rest.disabled ? 'disabled' : 'normal'}>
          {resizeBars[variant]}
        </Icon>
      </button>
      <DirectionButtons
        id={buttonsId}
        ref={buttons}
        isShown={isPickedUp}
        handle={handle}
        steps={steps}
        onStep={onStep}
        aria-label={rest['aria-label']}
      />
    </span>
  );
}

const icons: Partial<Record<Variant, IconName>> = { 'drag-indicator': 'drag-indicator', 'resize-area': 'resize-area' };

const bars = (path: string) => (
  <svg viewBox="0 0 16 16" aria-hidden="true" focusable="false">
    <path d={path} />
  </svg>
);
const resizeBars: Partial<Record<Variant, ReactNode>> = {
  'resize-horizontal': bars('M6 2v12M10 2v12'),
  'resize-vertical': bars('M2 6h12M2 10h12'),
};
