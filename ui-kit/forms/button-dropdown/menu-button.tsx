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

/** The button of a menu, and the ways into the menu and back. */
export function MenuButton({ items, header, renderMenu, className, children, ref, ...rest }: Props) {
  const button = useObjectRef(ref);
  const ownId = useId();
  const { id = ownId, icon, variant, fullWidth, busy, disabledReason } = rest;
  const [focusAt, setFocusAt] = useState<MenuProps['focusAt']>();
  const isOpen = focusAt !== undefined;
  const close = () => setFocusAt(undefined);
  const leave = () => {
    button.current?.focus();
    close();
  };

  const ways = {
    // Keys, too, make a click, but one that counts none.
    onClick: ({ detail }: { detail: number }) => setFocusAt(isOpen ? undefined : detail ? 'menu' : 'first'),
    onKeyDown(event: KeyboardEvent) {
      if (event.key === 'Escape' && isOpen) {
        event.preventDefault();
        return close();
      }
      if (busy || disabledReason || (event.key !== 'ArrowDown' && event.key !== 'ArrowUp')) return;
      event.preventDefault();
      setFocusAt(event.key === 'ArrowDown' ? 'first' : 'last');
    },
  };
  return (
    <>
      <Button
        aria-haspopup="menu"
        aria-expanded={isOpen}
        {...mergeProps(rest, ways)}
        id={id}
        ref={button}
        className={clsx(styles['trigger-button'], fullWidth && styles['full-width'], (icon || busy) && styles['has-icon'], className)}
      >
        {children}
        {(children || !icon) && (
          <Icon
            name="caret-down-filled"
            height="line"
            className={clsx(styles.rotate, isOpen && styles['rotate-open'], Boolean(children) && styles['after-text'])}
          />
        )}
      </Button>
      {isOpen && renderMenu(<Menu labelId={id} {...{ items, header, variant, focusAt }} onLeave={leave} />, button, close)}
    </>
  );
}
