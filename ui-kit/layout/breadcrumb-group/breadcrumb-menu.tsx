/*
 * Renders a button that opens a menu of path steps. The menu hook gets the entries and gives back
 * the opener's attributes, the open state and the menu element, which is rendered right after the
 * button.
 */
import { clsx } from 'clsx';
import { Icon } from '../../display/icon/icon.tsx';
import { Button } from '../../forms/button/button.tsx';
import { useMenuButton } from '../../forms/button-dropdown/menu-button.tsx';
import type { MenuItem } from '../../forms/button-dropdown/menu-entries.tsx';
import { Dropdown } from '../../forms/dropdown/dropdown.tsx';
import { useTexts } from '../../texts.ts';
import styles from './breadcrumb-group.module.css';

interface BreadcrumbMenuProps {
  /**
   * Either the hidden steps alone, for instance the second and third when two are hidden, or the
   * whole path when a title comes with it.
   */
  items: readonly MenuItem[];
  /** What the page that is shown is called, where the menu holds the whole path. */
  title?: string;
}

/** Stands for the steps of a path that have no room. */
export function BreadcrumbMenu({ items, title }: BreadcrumbMenuProps) {
  const texts = useTexts();
  const { isOpen, attributes, menu } = useMenuButton({
    items,
    variant: 'breadcrumb-group',
    renderMenu: (menu, opener, onClose) => (
      <Dropdown opener={opener} onClose={onClose} fitContent>
        {menu}
      </Dropdown>
    ),
  });
  // Only an undefined title selects the ellipsis, which needs a label because its text names
  // nothing. Both buttons must take the attributes, or the menu would have no opener.
  return (
    <>
      {title === undefined ? (
        <Button variant="breadcrumb-group" aria-label={texts.pagesBetween} {...attributes}>
          …
        </Button>
      ) : (
        <button type="button" {...attributes} className={styles['collapsed-button']}>
          <Icon name="caret-down-filled" height="line" className={clsx(styles['button-icon'], isOpen && styles['button-icon-open'])} />
          <span>{title}</span>
        </button>
      )}
      {menu}
    </>
  );
}
