/*
 * Turns a button into the way into a menu and back. `useMenuButton` holds a single state,
 * `focusAt`, which tells both whether the menu is open and what in it gets the focus first.
 * `MenuButton` draws the button with the attributes from that hook, and the caller decides through
 * `renderMenu` where the menu goes.
 */
import { clsx } from 'clsx';
import { type KeyboardEvent, type ReactNode, type RefObject, useId, useState } from 'react';
import { mergeProps, useObjectRef } from 'react-aria';
import { Icon } from '../../display/icon/icon.tsx';
import { Button, type ButtonProps } from '../button/button.tsx';
import styles from './button-dropdown.module.css';
import { Menu, type MenuProps } from './menu.tsx';

export interface MenuButtonProps extends Omit<ButtonProps, 'href' | 'target' | 'endIcon'>, Pick<MenuProps, 'items' | 'header'> {}

interface Props extends MenuButtonProps {
  /** Puts the open menu into the page. */
  renderMenu: (menu: ReactNode, opener: RefObject<HTMLElement | null>, onClose: () => void) => ReactNode;
}

/** The button of a menu. */
export function MenuButton({ items, header, renderMenu, className, children, ref, ...rest }: Props) {
  const { icon, fullWidth, busy } = rest;
  const { isOpen, attributes, menu } = useMenuButton({ items, header, renderMenu, ref, ...rest });
  // `mergeProps` chains the caller's handlers with those of the hook, where a plain spread would
  // drop one of them.
  return (
    <>
      <Button
        {...mergeProps(rest, attributes)}
        className={clsx(styles['trigger-button'], fullWidth && styles['full-width'], (icon || busy) && styles['has-icon'], className)}
      >
        {(children || !icon) && (
          <>
            {children}
            <Icon
              name="caret-down-filled"
              height="line"
              className={clsx(styles.rotate, isOpen && styles['rotate-open'], Boolean(children) && styles['after-text'])}
            />
          </>
        )}
      </Button>
      {menu}
    </>
  );
}

/** The ways into a menu and back, for the button that takes the `attributes`. */
export function useMenuButton({ items, header, renderMenu, ref, id, variant, busy, disabledReason }: Props) {
  const button = useObjectRef(ref);
  const ownId = useId();
  // The menu is named by the button through this id, so a caller's own id has to be used in both
  // places.
  const labelId = id ?? ownId;
  const [focusAt, setFocusAt] = useState<MenuProps['focusAt']>();
  const isOpen = focusAt !== undefined;
  const close = () => setFocusAt(undefined);
  // On Tab the menu calls this without preventing the default, so the browser moves on from the
  // button to the next stop. `close` alone leaves the focus where it is.
  const leave = () => {
    button.current?.focus();
    close();
  };

  const attributes = {
    id: labelId,
    ref: button,
    'aria-haspopup': 'menu' as const,
    'aria-expanded': isOpen,
    // Keys, too, make a click, but one that counts none.
    onClick: ({ detail }: { detail: number }) => setFocusAt(isOpen ? undefined : detail ? 'menu' : 'first'),
    onKeyDown(event: KeyboardEvent) {
      if (event.key === 'Escape' && isOpen) {
        event.preventDefault();
        return close();
      }
      // The arrows open the menu without a click, so the states that forbid it must be checked
      // here.
      if (busy || disabledReason || (event.key !== 'ArrowDown' && event.key !== 'ArrowUp')) return;
      event.preventDefault();
      setFocusAt(event.key === 'ArrowDown' ? 'first' : 'last');
    },
  };
  // Nothing is rendered while closed, so each opening mounts a new `Menu`, whose effect then sets
  // the focus.
  const menu = isOpen && renderMenu(<Menu {...{ labelId, items, header, variant, focusAt }} onLeave={leave} />, button, close);
  return { isOpen, attributes, menu };
}
