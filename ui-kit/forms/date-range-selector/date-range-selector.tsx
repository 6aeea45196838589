/*
 * Shows the chosen range on a button and opens a panel below it to choose another. The range
 * itself belongs to the caller: it comes in as `value` and goes out through `onChange`. The only
 * state here is whether the panel is open. As the panel is mounted anew each time it opens, a
 * draft that was not applied is gone, and the next one starts from `value`.
 */
import { clsx } from 'clsx';
import { useState } from 'react';
import { FocusScope, mergeProps, useObjectRef } from 'react-aria';
import { Icon } from '../../display/icon/icon.tsx';
import { ButtonTrigger, type ButtonTriggerProps } from '../button-trigger/button-trigger.tsx';
import { Dropdown } from '../dropdown/dropdown.tsx';
import { type DateRange, useRangeTexts } from './date-range.ts';
import styles from './date-range-selector.module.css';
import { RangePanel, type RangePanelProps } from './range-panel.tsx';

/**
 * Leaves out the props of the trigger that are set here or that have another meaning here, like
 * `value`, which is a range and not a text.
 */
export interface DateRangeSelectorProps
  extends Omit<ButtonTriggerProps, 'isOpen' | 'inlineTokens' | 'customOption' | 'inFilteringToken' | 'value' | 'onChange' | 'children'>,
    Partial<Pick<RangePanelProps, 'unit' | 'relativeRanges' | 'isDateEnabled' | 'today' | 'clearable'>> {
  value?: DateRange;
  /** Gets nothing when the operator clears the range. */
  onChange: (range?: DateRange) => void;
  wide?: boolean;
}

/** Lets the operator choose a range of time. */
export function DateRangeSelector({
  value,
  onChange,
  unit,
  relativeRanges,
  isDateEnabled,
  today,
  clearable,
  wide,
  placeholder,
  className,
  style,
  ref,
  ...rest
}: DateRangeSelectorProps) {
  // Gives the dropdown an object to find its opener by, while the `ref` of the caller, object or
  // function, still gets the button.
  const trigger = useObjectRef(ref);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <div className={clsx(styles.root, wide && styles.wide, className)} style={style} hidden={rest.hidden}>
      <ButtonTrigger {...mergeProps(rest, { onClick: () => setOpen(!isOpen) })} ref={trigger} aria-haspopup="dialog" isOpen={isOpen}>
        <span className={clsx(styles.label, !rest.disabled && styles['label-enabled'])}>
          <span className={styles['trigger-flexbox']}>
            <span className={styles['icon-wrapper']}>
              <Icon name="calendar" height="line" variant={rest.disabled ? 'disabled' : 'normal'} />
            </span>
            {value ? <RangeText range={value} /> : <span className={styles['label-text']}>{placeholder}</span>}
          </span>
        </span>
      </ButtonTrigger>
      {isOpen && (
        // As wide as its months, also where the control is wider.
        <Dropdown opener={trigger} onClose={close} fitContent style={{ minInlineSize: 0 }}>
          <FocusScope contain autoFocus>
            <RangePanel
              {...{ value, unit, relativeRanges, isDateEnabled, today, clearable }}
              onClose={close}
              onChange={(range) => {
                // Clear comes this way too, with `undefined`, and closes the panel like Apply
                // does.
                onChange(range);
                close();
              }}
            />
          </FocusScope>
        </Dropdown>
      )}
    </div>
  );
}

/**
 * An absolute range is rewritten as text without being parsed: `2026-03-10T08:00:00` becomes
 * `2026/03/10 08:00:00`, and the month `2026-03` becomes `2026/03`. Each end is isolated as
 * left-to-right, so that right-to-left text around it cannot reorder its numbers.
 */
function RangeText({ range }: { range: DateRange }) {
  const { last } = useRangeTexts();
  if (range.type === 'relative') return last(range);
  const write = (end: string) => (
    <bdi dir="ltr" className={styles['label-token-nowrap']}>
      {end.replaceAll('-', '/').replace('T', ' ')}
    </bdi>
  );
  return (
    <span>
      {write(range.start)} – {write(range.end)}
    </span>
  );
}
