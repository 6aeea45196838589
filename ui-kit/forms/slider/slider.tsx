/*
 * Draws a number slider around a native range input, which does the dragging and the keys. The
 * value, given by the caller or held here, is first brought onto a step; the filled range, the
 * bubble at the knob, the marks and the spoken text then all derive from that one number. A change
 * goes from the input into the own state and on to the caller, unless the slider is read-only.
 */
import { clsx } from 'clsx';
import { type ChangeEvent, type ComponentProps, useId, useRef, useState } from 'react';
import { mergeProps, useFocus, useHover } from 'react-aria';
import { type Status, useField } from '../../behaviour/field.ts';
import { warn } from '../../behaviour/warn.ts';
import { PopoverBox } from '../../display/popover/popover-box.tsx';
import { useTexts } from '../../texts.ts';
import { type PropertyValues, propertyName, propertyStyle } from '../../tokens/properties.ts';
import { Labels, Ticks } from './scale.tsx';
import styles from './slider.module.css';

export interface SliderProps extends Omit<ComponentProps<'input'>, 'type' | 'min' | 'max' | 'step' | 'value' | 'defaultValue'> {
  min?: number;
  max?: number;
  step?: number;
  value?: number;
  defaultValue?: number;
  /** Writes a value for people, like "40 GB". */
  format?: (value: number) => string;
  /** Draws a mark at each step. */
  ticks?: boolean;
  /** Values between the ends that have a label, too. */
  references?: number[];
  status?: Status;
  look?: PropertyValues<'style-slider-'>;
}

/** Picks a number between two others. */
export function Slider({
  min = 0,
  max = 100,
  step = 1,
  value,
  defaultValue = min,
  format = String,
  ticks = false,
  references = [],
  status,
  look = {},
  className,
  style,
  onChange,
  ...rest
}: SliderProps) {
  const texts = useTexts();
  // Ties the input to a text that lists the ends and the references, since the drawn labels are
  // hidden from screen readers.
  const scaleId = useId();
  const knob = useRef<HTMLDivElement>(null);
  // Counts only while the caller passes no value.
  const [own, setOwn] = useState(defaultValue);
  const [isActive, setActive] = useState(false);
  const { disabled, readOnly } = rest;
  const { focusProps } = useFocus({ onFocusChange: setActive });
  const { hoverProps, isHovered } = useHover({ isDisabled: disabled });
  const field = useField({ status, ...rest, 'aria-describedby': clsx(rest['aria-describedby'], scaleId) });

  // Rounding removes the error of decimal division: 0.3 / 0.1 gives 2.9999999999999996, which
  // would be floored to 2 steps instead of 3.
  const exactSteps = Number(((max - min) / step).toFixed(6));
  // A last step that does not fit is dropped: 0 to 100 by 30 has 3 steps and ends at 90. At least
  // one remains, even for an empty range.
  const steps = Math.max(1, Math.floor(exactSteps));
  if (ticks && steps !== exactSteps) warn('Slider', 'Ticks need a range that is a whole number of steps.');
  // The nearest step, kept between the ends: 250 on a scale by 100 is 2.5 steps, taken as 3, so
  // 300 is shown.
  const stepsTaken = Math.min(Math.max(Math.round(((value ?? own) - min) / step), 0), steps);
  // As the browser rounds it, and without the crumbs of decimal steps.
  const current = Number((min + stepsTaken * step).toFixed(10));
  // Where both ends are equal the share is 0, which avoids dividing by zero.
  const share = max > min ? (current - min) / (max - min) : 0;

  // One state shows at a time.
  const fixed = disabled ? 'disabled' : readOnly ? 'readonly' : undefined;
  const fault = field.status === 'invalid' ? 'error' : field.status;
  const operated = fault ? (`${fault}-active` as const) : 'active';
  // The knob shows no active variant; the filled range and the marks do, through state.
  const knobState = fixed ?? fault;
  // Being disabled or read-only outranks a fault, and a fault is drawn in its active form while
  // the slider has the focus.
  const state = fixed ?? (isActive ? operated : fault);
  const stateStyle = state && styles[state];

  // The value is always the component's own, so that React puts it back if it must not change.
  const change = (event: ChangeEvent<HTMLInputElement>) => {
    // Leaves before the state is set and the caller is told, so the input falls back to the
    // current value.
    if (readOnly) return;
    setOwn(event.target.valueAsNumber);
    onChange?.(event);
  };
  // The caller's class and style go to the outer box, and other input attributes to the input.
  // Type, range and value come after them there, so they cannot be overridden.
  return (
    <div className={clsx(styles.root, className)} style={{ ...propertyStyle('style-slider-', look), ...style }} hidden={rest.hidden}>
      <div
        ref={knob}
        className={clsx(styles['tooltip-thumb'], fixed === 'readonly' && styles.readonly)}
        style={{ [propertyName('slider-tooltip-position')]: `calc(${share * 100}% - ${fixed === 'readonly' ? 12 : 16}px)` }}
      />
      {(isActive || isHovered) && (
        <PopoverBox opener={knob} side="top" size="small" aria-hidden>
          {format(current)}
        </PopoverBox>
      )}
      <div className={styles.slider}>
        <div className={clsx(styles['slider-track'], fixed && styles[fixed])} />
        <div
          className={clsx(styles['slider-range'], stateStyle)}
          style={{ [propertyName('slider-range-inline-size')]: `${share * 100}%` }}
        />
        <input
          {...mergeProps(rest, focusProps, hoverProps)}
          {...field.attributes}
          type="range"
          min={min}
          max={max}
          step={step}
          value={current}
          onChange={change}
          aria-valuetext={format(current)}
          aria-readonly={readOnly || undefined}
          className={clsx(styles.thumb, knobState && styles[knobState])}
        />
      </div>
      {ticks && <Ticks steps={steps} taken={stepsTaken} state={stateStyle} isFixed={Boolean(fixed)} />}
      <Labels {...{ min, max, steps, references, format }} />
      <div id={scaleId} className={styles['labels-aria-description']}>
        {texts.scale([min, ...references, max].map(format).join(', '))}
      </div>
    </div>
  );
}
