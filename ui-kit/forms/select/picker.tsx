/*
 * Shows a button that opens a panel with an optional filter field, a list of options and a footer.
 * Picker holds whether the panel is open; Choices is mounted only while it is, so the filter text
 * starts afresh at each opening. A choice goes from the list through Picker to the caller, and
 * closes the panel unless several may be chosen. The focus moves into the panel when there is
 * something in it to focus, and otherwise stays with the button.
 */
import { announce } from '@react-aria/live-announcer';
import { clsx } from 'clsx';
import { type KeyboardEvent, type ReactNode, type RefObject, useEffect, useId, useRef, useState } from 'react';
import { mergeProps, useObjectRef } from 'react-aria';
import { useTexts } from '../../texts.ts';
import { ButtonTrigger, type ButtonTriggerProps } from '../button-trigger/button-trigger.tsx';
import { Dropdown } from '../dropdown/dropdown.tsx';
import { DropdownFooter } from '../dropdown/dropdown-footer.tsx';
import { Input } from '../input/input.tsx';
import { findOptions, type Option, type OptionEntry, optionsOf } from '../options-list/options.ts';
import { OptionsList, type OptionsListProps } from '../options-list/options-list.tsx';
import { useOptionsList } from '../options-list/use-options-list.ts';
import styles from './select.module.css';

/** What all controls that open a list of options take. */
export interface PickerOptions
  extends Omit<ButtonTriggerProps, 'isOpen' | 'inlineTokens' | 'customOption' | 'value' | 'onChange' | 'children'>,
    Pick<OptionsListProps, 'renderOption'> {
  options: readonly OptionEntry[];
  /** Stands on the frame, where a form field around the control has no room for its label. */
  inlineLabel?: string;
  /** Shown in a field over the list, in which the operator types what to look for. Without it there is no such field. */
  filterPlaceholder?: string;
  /** How the list stands, said at its end, like "Loading services". */
  footer?: ReactNode;
  /** Whether the list may be wider than the control. */
  fitContent?: boolean;
}

interface PickerProps extends PickerOptions {
  selected: readonly string[];
  /**
   * Takes a list, since the header of a group can choose several options in one go.
   */
  onChoose: (options: readonly Option[]) => void;
  /** The list stays open after a choice, and the header of a group chooses all that is in it. */
  multiple?: boolean;
  renderRow: OptionsListProps['renderRow'];
  inlineTokens?: boolean;
  customOption?: boolean;
  children: ReactNode;
}

export function Picker({
  options,
  selected,
  onChoose,
  multiple,
  renderOption,
  renderRow,
  inlineLabel,
  filterPlaceholder,
  footer,
  fitContent,
  ref,
  ...rest
}: PickerProps) {
  // The caller may pass a callback ref or none, but Dropdown and Choices need an object whose
  // current element they can read.
  const trigger = useObjectRef(ref);
  const labelId = useId();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);

  // Both arrows open the list and do not toggle it, as a press does. Without preventDefault the
  // same key would also scroll the page.
  const openByArrow = (event: KeyboardEvent) => {
    if (rest.readOnly || (event.key !== 'ArrowDown' && event.key !== 'ArrowUp')) return;
    event.preventDefault();
    setOpen(true);
  };
  const choose = (chosen: readonly Option[]) => {
    onChoose(chosen);
    if (!multiple) close();
  };

  // The chained handlers let the caller's own onClick and onKeyDown run beside those that open the
  // list. An aria-labelledby from the caller comes later in the spread, and so wins over the
  // inline label.
  const control = (
    <ButtonTrigger
      aria-labelledby={inlineLabel && labelId}
      {...mergeProps(rest, { onClick: () => setOpen(!isOpen), onKeyDown: openByArrow })}
      ref={trigger}
      isOpen={isOpen}
    />
  );
  return (
    <>
      {inlineLabel ? (
        <div className={styles['inline-label-wrapper']} hidden={rest.hidden}>
          <span
            id={labelId}
            className={clsx(
              styles['inline-label'],
              rest.disabled && styles['inline-label-disabled'],
              rest.inlineTokens && styles['inline-label-inline-tokens'],
            )}
          >
            {inlineLabel}
          </span>
          <div className={styles['inline-label-trigger-wrapper']}>{control}</div>
        </div>
      ) : (
        control
      )}
      {isOpen && (
        <Dropdown opener={trigger} onClose={close} fitContent={fitContent}>
          <Choices
            trigger={trigger}
            onChoose={choose}
            {...{ options, selected, multiple, renderOption, renderRow, filterPlaceholder, footer }}
          />
        </Dropdown>
      )}
    </>
  );
}

interface ChoicesProps
  extends Pick<
    PickerProps,
    'options' | 'selected' | 'multiple' | 'renderOption' | 'renderRow' | 'filterPlaceholder' | 'footer' | 'onChoose'
  > {
  /**
   * Names the list, and gets the focus when the panel has nothing to focus.
   */
  trigger: RefObject<HTMLElement | null>;
}

export function Choices({ trigger, options, selected, onChoose, multiple, filterPlaceholder, footer, ...rendering }: ChoicesProps) {
  const texts = useTexts();
  const [text, setText] = useState('');
  const found = findOptions(options, text);
  const state = useOptionsList({ entries: found, selected, onChoose, interactiveGroups: multiple });
  // Counts entries, where a group is one entry; the announcement in look counts the options inside
  // the groups instead.
  const hasItems = found.length > 0;
  const label = { 'aria-labelledby': trigger.current?.getAttribute('aria-labelledby') ?? trigger.current?.id };

  // The same ref sits on the filter field or on the list, hence the joined type.
  const focused = useRef<HTMLInputElement & HTMLDivElement>(null);

  const look = (wanted: string) => {
    setText(wanted);
    // Searches again with the new text, because found still belongs to the text of the last
    // render.
    announce(texts.matches(optionsOf(findOptions(options, wanted)).length), 'polite');
  };
  const hasFilter = filterPlaceholder !== undefined;
  const hasFocusable = hasFilter || hasItems;
  // Runs when the panel opens and when hasFocusable flips, not at each key typed. Without a
  // filter, options that arrive pull the focus from the button to the list, and when they go the
  // button gets it back. With a filter the value stays true, so the field keeps the focus even if
  // nothing matches.
  useEffect(() => {
    // The options may come and go while the panel is open.
    (hasFocusable ? focused : trigger).current?.focus({ preventScroll: true });
  }, [hasFocusable, trigger]);
  // Exactly one element takes the ref and the key handling: the filter field if there is one, or
  // else the list.
  const atFocus = { ref: focused, ...state.keyProps };
  return (
    <>
      {hasFilter && (
        <div className={styles.filter}>
          <Input
            {...label}
            {...atFocus}
            type="search"
            role="combobox"
            aria-expanded={hasItems}
            aria-autocomplete="list"
            placeholder={filterPlaceholder}
            squareCorners
            value={text}
            onChange={({ target }) => look(target.value)}
          />
        </div>
      )}
      {hasItems && (
        <OptionsList
          {...label}
          {...(!hasFilter && { ...atFocus, tabIndex: 0, 'aria-controls': undefined })}
          state={state}
          match={text}
          aria-multiselectable={multiple}
          {...rendering}
        />
      )}
      {(footer || !hasItems) && <DropdownFooter hasItems={hasItems}>{footer ?? texts.noMatches}</DropdownFooter>}
    </>
  );
}
