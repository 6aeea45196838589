/*
 * Draws a choice twice, as a row of segments and as a select, and the styles show the one that
 * fits the window. Both get the same value and report through the same `onChange`, so they cannot
 * disagree. The focus is led along when one gives way to the other. Within the row the arrow keys
 * choose and move the focus together, and Tab stops at one segment.
 */
import { clsx } from 'clsx';
import { type ComponentProps, type FocusEvent, type KeyboardEvent, useRef } from 'react';
import { mergeProps, useLocale } from 'react-aria';
import { FieldContext, useField } from '../../behaviour/field.ts';
import { Icon } from '../../display/icon/icon.tsx';
import type { IconName } from '../../icons/icons.tsx';
import { type Look, lookStyle } from '../../tokens/properties.ts';
import { Select } from '../select/select.tsx';
import styles from './segmented-control.module.css';

export interface Segment {
  value: string;
  /** What the operator reads, or only hears where there is an icon alone. */
  label: string;
  icon?: IconName;
  /**
   * Needs an `icon`: the label is then no longer drawn and only becomes the `aria-label`.
   */
  iconOnly?: boolean;
  disabled?: boolean;
}

export interface SegmentedControlProps extends Omit<ComponentProps<'div'>, 'onChange'> {
  /** Two to six. */
  segments: readonly Segment[];
  value: string;
  /**
   * Also called when the chosen segment is pressed again.
   */
  onChange: (value: string) => void;
  look?: Pick<
    Look,
    `${'background' | 'color'}-${'default' | 'hover' | 'active' | 'disabled'}` | `focus-ring-border-${'color' | 'radius' | 'width'}`
  >;
}

/** A choice among few, all in sight. In a narrow window a select takes its place. */
export function SegmentedControl({ segments, value, onChange, look, className, style, ...rest }: SegmentedControlProps) {
  const { status, attributes } = useField(rest);
  const { direction } = useLocale();
  const row = useRef<HTMLDivElement>(null);
  const select = useRef<HTMLButtonElement>(null);
  // Where the window gets narrower or wider, the focus goes from what is hidden to what takes its place.
  const followShown = {
    onBlur: ({ target }: FocusEvent) => {
      // An ordinary loss of focus, where the element is still in sight, is left alone. Without
      // this the focus could never leave the control.
      if (target.checkVisibility()) return;
      // If a segment was hidden, the select takes over; otherwise the select was hidden, and the
      // segment that Tab reaches takes over.
      if (row.current?.contains(target)) select.current?.focus();
      else row.current?.querySelector<HTMLElement>('[tabindex="0"]')?.focus();
    },
  };

  // Chooses the segment `step` places on and focuses it, going round at both ends.
  const moveBy = (step: number) => {
    // Disabled segments are skipped, but the chosen one stays in even if disabled, because the
    // step is counted from its place.
    const open = segments.filter((segment) => !segment.disabled || segment.value === value);
    // `at` counts negative numbers from the end. With three segments, a step back from the first
    // gives -1, the last; a step on from the last gives 3 % 3 = 0, the first. An empty list gives
    // undefined, and nothing happens.
    const next = open.at((open.findIndex((segment) => segment.value === value) + step) % open.length);
    if (!next) return;
    onChange(next.value);
    // The place is looked up in `segments`, not in `open`, because disabled segments have buttons
    // too.
    row.current?.querySelectorAll('button')[segments.indexOf(next)]?.focus();
  };
  // Left and right follow the writing direction; up and down do not.
  const forward = direction === 'rtl' ? -1 : 1;
  const steps: Record<string, number> = { ArrowRight: forward, ArrowLeft: -forward, ArrowDown: 1, ArrowUp: -1 };
  const onKeyDown = (event: KeyboardEvent) => {
    const step = steps[event.key];
    // Other keys, like Tab, keep what the browser does with them.
    if (!step) return;
    // Otherwise the arrow key could scroll the page as well.
    event.preventDefault();
    moveBy(step);
  };

  // The one segment with `tabIndex` 0. A disabled button cannot take the focus, so if the chosen
  // segment is disabled, the first enabled one stands in for it. If all are disabled there is
  // none, and Tab passes the row by.
  const reachable = segments.find((segment) => segment.value === value && !segment.disabled) ?? segments.find(({ disabled }) => !disabled);
  return (
    <div {...followShown} className={clsx(styles.root, className)} style={{ ...lookStyle(look), ...style }} hidden={rest.hidden}>
      <div
        {...mergeProps(rest, { onFocus: passFocusOn, onKeyDown })}
        {...attributes}
        ref={row}
        role="radiogroup"
        tabIndex={-1}
        className={clsx(styles['segment-part'], styles[`segment-count-${segments.length as 2}`])}
      >
        {segments.map((segment) => {
          const isSelected = segment.value === value;
          return (
            // biome-ignore lint/a11y/useSemanticElements: a segment draws itself, which a native one would not.
            <button
              key={segment.value}
              type="button"
              role="radio"
              aria-checked={isSelected}
              aria-label={segment.iconOnly ? segment.label : undefined}
              disabled={segment.disabled}
              tabIndex={segment === reachable ? 0 : -1}
              onClick={() => onChange(segment.value)}
              className={clsx(styles.segment, isSelected && styles.selected, segment.disabled && styles.disabled)}
            >
              {segment.icon && (
                <span className={segment.iconOnly ? styles['with-no-text'] : styles['with-text']}>
                  <Icon name={segment.icon} height="line" />
                </span>
              )}
              {!segment.iconOnly && segment.label}
            </button>
          );
        })}
      </div>
      <div className={styles.select}>
        <FieldContext value={{}}>
          <Select
            aria-label={rest['aria-label']}
            aria-labelledby={attributes['aria-labelledby']}
            aria-describedby={attributes['aria-describedby']}
            ref={select}
            status={status}
            options={segments}
            value={value}
            onChange={onChange}
          />
        </FieldContext>
      </div>
    </div>
  );
}

/** Whoever puts the focus on a field, like a form on its first invalid one, knows the group only. */
function passFocusOn({ target, currentTarget }: FocusEvent<HTMLElement>) {
  // Focus events of the segments come through here too, with the segment as `target`. They must be
  // left alone, or a focus on any segment would jump to the one that Tab reaches.
  if (target === currentTarget) currentTarget.querySelector<HTMLElement>('[tabindex="0"]')?.focus();
}
