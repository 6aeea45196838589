import { clsx } from 'clsx';
import { MenuButton, type MenuButtonProps } from '../button-dropdown/menu-button.tsx';
import styles from './inline-dropdown-menu.module.css';

/** A button that opens a menu below itself in the page, where it covers nothing. */
export function InlineDropdownMenu({ className, style, ...rest }: MenuButtonProps) {
  return (
    <div className={clsx(styles.root, className)} style={style} hidden={rest.hidden}>
      <MenuButton {...rest} renderMenu={(menu) => <div className={clsx(styles.dropdown, rest.noWrap && styles.nowrap)}>{menu}</div>} />
    </div>
  );
}
