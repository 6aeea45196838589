import { announce } from '@react-aria/live-announcer';
import { clsx } from 'clsx';
import { type FocusEvent, type KeyboardEvent, type MouseEvent, type PointerEvent, type ReactNode, useEffect } from 'react';
import { useObjectRef } from 'react-aria';
import { useControlledState } from 'react-stately/useControlledState';
import { useTexts } from '../../texts.ts';
import { Dropdown } from '../dropdown/dropdown.tsx';
import { DropdownFooter } from '../dropdown/dropdown-footer.tsx';
import { Input, type InputProps } from '../input/input.tsx';
import { findOptions, type Option, type OptionEntry, optionsOf } from '../options-list/options.ts';
import { OptionsList } from '../options-list/options-list.tsx';
import { useOptionsList } from '../options-list/use-options-list.ts';
import styles from './suggestion-input.module.css';

export interface SuggestionInputProps extends Omit<InputProps, 'value' | 'defaultValue' | 'onChange'> {
  value: string;
  onChange: (value: string) => void;
  /** What could be meant. Shown is what has the typed text. */
  options: readonly OptionEntry[];
  /** What is looked for, if that is not the whole text. */
  match?: string;
  /** Takes a suggestion. Without it, its value becomes the text, and the list closes. */
  onChoose?: (option: Option) => void;
  /** How the list stands, said at its end, like "Loading services". */
  footer?: ReactNode;
  /** Stands in the place of the list, where something else than a choice is asked. */
  panel?: ReactNode;
  isOpen?: boolean;
  onOpenChange?: (isOpen: boolean) => void;
}

/** Takes any text, and suggests some. */
export function SuggestionInput({
  value,
  onChange,
  options,
  match = value,
  onChoose,
  footer,
  panel,
  isOpen: givenOpen,
  onOpenChange,
  className,
  style,
  ref,
  ...rest
}: SuggestionInputProps) {
  const texts = useTexts();
  const input = useObjectRef(ref);
  const [isOpen, setOpen] = useControlledState(givenOpen, false, onOpenChange);

  const take = (option: Option) => {
    onChange(option.value);
    setOpen(false);
  };
  const found = isOpen && !panel ? findOptions(options, match) : [];
  const list = useOptionsList({ entries: found, highlightsFirst: false, onChoose: ([option]) => option && (onChoose ?? take)(option) });
  const hasItems = found.length > 0;
  const isShown = isOpen && Boolean(panel || hasItems || footer);

  const count = optionsOf(found).length;
  const isList = isOpen && !panel;
  useEffect(() => {
    if (isList) announce(texts.matches(count), 'polite');
  }, [isList, count, texts]);

  const open = () => {
    if (!rest.readOnly) setOpen(true);
  };
  const onKeyDown = (event: KeyboardEvent<HTMLInputElement>) => {
    if (hasItems) list.keyProps.onKeyDown(event);
    else if (event.key === 'ArrowDown' || event.key === 'ArrowUp') {
      event.preventDefault();
      open();
    }
    rest.onKeyDown?.(event);
  };

  return (
    <div className={clsx(styles.root, className)} style={style} hidden={rest.hidden}>
      <div className={styles['layout-strut']}>
        <Input
          autoComplete="off"
          {...rest}
          ref={input}
          role="combobox"
          aria-autocomplete="list"
          aria-expanded={isShown}
          aria-controls={hasItems ? list.id : undefined}
          aria-activedescendant={list.keyProps['aria-activedescendant']}
          value={value}
          onChange={({ target }) => {
            list.forgetHighlight();
            onChange(target.value);
            open();
          }}
          onPointerDown={(event: PointerEvent<HTMLInputElement>) => {
            // It would keep the focus, and the text could not be changed.
            if (panel) setOpen(false);
            rest.onPointerDown?.(event);
          }}
          onClick={(event: MouseEvent<HTMLInputElement>) => {
            if (!panel) open();
            rest.onClick?.(event);
          }}
          onKeyDown={onKeyDown}
          onBlur={(event: FocusEvent<HTMLInputElement>) => {
            if (!panel) setOpen(false);
            rest.onBlur?.(event);
          }}
        />
      </div>
      {isShown && (
        <Dropdown
          opener={input}
          onClose={() => setOpen(false)}
          // The focus stays in the field, unless the panel has it.
          onMouseDown={(event) => !panel && event.preventDefault()}
        >
          {panel}
          {hasItems && <OptionsList state={list} match={match} aria-label={texts.suggestions} />}
          {!panel && footer && <DropdownFooter hasItems={hasItems}>{footer}</DropdownFooter>}
        </Dropdown>
      )}
    </div>
  );
}
