/*
 * Gives `MenuButton` another place for its menu: through `renderMenu` the menu lands in a plain
 * element beside the button, in the flow of the page. The button's own state decides when that is
 * called, and passes along its element and the way to close.
 */
import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import { passFocusOn } from '../../behaviour/focus-beside.ts';
import { useCloseWhenDisabled } from '../../behaviour/use-close-when-disabled.ts';
import { MenuButton, type MenuButtonProps } from '../button-dropdown/menu-button.tsx';
import type { DropdownProps } from '../dropdown/dropdown.tsx';
import styles from './inline-dropdown-menu.module.css';

/** A button that opens a menu below itself in the page, where it covers nothing. */
export function InlineDropdownMenu({ className, style, ...rest }: MenuButtonProps) {
  // `className` and `style` go to the wrapper alone, but `hidden` to both, as it also stays in
  // `rest`.
  return (
    <div className={clsx(styles.root, className)} style={style} hidden={rest.hidden}>
      <MenuButton
        {...rest}
        renderMenu={(menu, opener, onClose) => (
          <Panel opener={opener} onClose={onClose} className={clsx(styles.dropdown, rest.noWrap && styles.nowrap)}>
            {menu}
          </Panel>
        )}
      />
    </div>
  );
}

/**
 * The opener is looked up only when `passFocusOn` asks for it, and without one the list is empty.
 * The ref is a new function with each render, so React attaches it anew each time.
 */
function Panel({ opener, onClose, ...rest }: ComponentProps<'div'> & Pick<DropdownProps, 'opener' | 'onClose'>) {
  useCloseWhenDisabled(opener, onClose);
  return <div {...rest} ref={(panel) => passFocusOn(panel, () => (opener.current ? [opener.current] : []))} />;
}
