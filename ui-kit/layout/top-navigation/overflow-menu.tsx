/*
 * Draws a modal dialog with the utilities that the bar passes in, as one list. Pressing a menu
 * swaps that list for the entries of the menu, and the back button swaps it again. Entries become
 * items or categories, and all of them end in the same control, which is a link or a button. The
 * handler of a plain utility or an enabled item is wrapped so that the dialog closes before the
 * handler runs.
 */
import { clsx } from 'clsx';
import { type ComponentProps, type MouseEvent, type ReactNode, type RefObject, useId, useState } from 'react';
import { FocusScope } from 'react-aria';
import { inNewWindow } from '../../behaviour/follow.ts';
import { Layer } from '../../behaviour/layer.tsx';
import { Icon } from '../../display/icon/icon.tsx';
import { Button } from '../../forms/button/button.tsx';
import type { MenuCategory, MenuEntry, MenuItem } from '../../forms/button-dropdown/menu-entries.tsx';
import type { IconName } from '../../icons/icons.tsx';
import { useTexts } from '../../texts.ts';
import { ExpandIcon } from './expand-icon.tsx';
import styles from './overflow-menu.module.css';
import type { MenuUtility, Utility } from './utilities.ts';

interface OverflowMenuProps {
  /**
   * The bar has already put these through `withFollow`, so their handlers tell the host about
   * followed links and nothing here has to.
   */
  utilities: readonly Utility[];
  opener: RefObject<HTMLElement | null>;
  /**
   * The bar renders this menu only while it is open, so a close also drops the state below. The
   * next opening starts at the full list again.
   */
  onClose: () => void;
}

/** The utilities that the bar has no room for, over the whole window. The items of one that is a menu take the place of them all. */
export function OverflowMenu({ utilities, opener, onClose }: OverflowMenuProps) {
  const texts = useTexts();
  const titleId = useId();
  // Kept apart from the name of the menu: going back clears only this, and the name stays to say
  // which control gets the focus.
  const [isInside, setInside] = useState(false);
  const [lastMenu, setLastMenu] = useState('');
  // Looked up anew at every render. If the bar grows and takes the open menu back, nothing is
  // found and the list of utilities shows instead. The name of the menu is also the key of the
  // focus scope below, so a change of list mounts a new scope, which moves the focus into that
  // list.
  const menu = utilities.find((utility): utility is MenuUtility => isInside && utility.type === 'menu' && utility.text === lastMenu);

  // First, so that a dialog that the press opens gives the focus back to the bar.
  const closeAnd = (act?: (event: MouseEvent<HTMLElement>) => void) => (event: MouseEvent<HTMLElement>) => {
    onClose();
    act?.(event);
  };
  return (
    <Layer opener={opener} onClose={onClose} modal>
      <div className={clsx('brennui-context-top-navigation', styles['overflow-menu-drawer'])}>
        <div role="dialog" aria-modal aria-labelledby={titleId} className={styles['overflow-menu']}>
          <div className={styles['overflow-menu-header']}>
            {menu && <Button variant="icon" icon="angle-left" aria-label={texts.back} onClick={() => setInside(false)} />}
            <h2 id={titleId} className={styles['overflow-menu-header-text']}>
              <span className={styles['overflow-menu-header-text--title']}>{menu ? (menu.header?.title ?? menu.text) : texts.more}</span>
              {menu?.header?.description && (
                <span className={styles['overflow-menu-header-text--secondary']}>{menu.header.description}</span>
              )}
            </h2>
            <Button variant="icon" icon="close" aria-label={texts.close} onClick={onClose} />
          </div>
          <FocusScope key={menu?.text} autoFocus>
            <ul className={styles['overflow-menu-list']}>
              {menu
                ? renderEntries(menu.items, closeAnd)
                : utilities.map((utility) => (
                    <li key={utility.text} className={clsx(styles['overflow-menu-list-item'], styles['overflow-menu-list-item-utility'])}>
                      {utility.type === 'menu' ? (
                        <Control
                          icon={utility.icon}
                          atEnd={<Icon name="angle-right" height="line" />}
                          // The way back leads to where the operator was.
                          autoFocus={utility.text === lastMenu}
                          onClick={() => {
                            // Outlives the way back. After Operator is opened and left, its
                            // control mounts again with `autoFocus`, and the focus lands there and
                            // not on the first utility.
                            setLastMenu(utility.text);
                            setInside(true);
                          }}
                        >
                          {utility.text}
                        </Control>
                      ) : (
                        <Control icon={utility.icon} href={utility.href} external={utility.external} onClick={closeAnd(utility.onClick)}>
                          {utility.text}
                        </Control>
                      )}
                    </li>
                  ))}
            </ul>
          </FocusScope>
        </div>
      </div>
    </Layer>
  );
}

/**
 * Takes the handler of an item, which may be missing, and gives one that closes the dialog first.
 * An item without a handler still closes it.
 */
type CloseAnd = (act: MenuItem['onClick']) => MenuItem['onClick'];

/**
 * Calls itself for a category without a label. The array that comes back is one child of the outer
 * array, so its indexes do not clash with the outer keys.
 */
const renderEntries = (entries: readonly MenuEntry[], closeAnd: CloseAnd): ReactNode =>
  entries.map((entry, index) => {
    // biome-ignore-start lint/suspicious/noArrayIndexKey: two entries can have the same words.
    if (!('items' in entry)) return <Item key={index} item={entry} kind="submenu" closeAnd={closeAnd} />;
    // Without a label there is nothing to press, so the items join the list around them. They go
    // through `itemsOf` first, or they would lose the disabled state of their category.
    if (!entry.label) return renderEntries(itemsOf(entry), closeAnd);
    return <Category key={index} category={entry} closeAnd={closeAnd} />;
    // biome-ignore-end lint/suspicious/noArrayIndexKey: two entries can have the same words.
  });

/** Those of a disabled category are disabled too. */
const itemsOf = ({ items, disabled, disabledReason }: MenuCategory) =>
  disabled || disabledReason ? items.map((item) => ({ ...item, disabled, disabledReason })) : items;

/** Its items stand below it. The operator can put them away. */
function Category({ category, closeAnd }: { category: MenuCategory; closeAnd: CloseAnd }) {
  const { label, icon, expandable } = category;
  // Only an expandable category starts closed; one that leaves `expandable` out starts open.
  // Either can be toggled afterwards, because this is just the first value.
  const [isOpen, setOpen] = useState(!expandable);
  return (
    <li
      className={clsx(
        styles['overflow-menu-list-item'],
        styles['overflow-menu-list-item-submenu'],
        styles['overflow-menu-list-item-expandable'],
      )}
    >
      <Control
        icon={icon}
        atEnd={<ExpandIcon isOpen={isOpen} />}
        aria-expanded={isOpen}
        className={styles['overflow-menu-control-expandable-menu-trigger']}
        onClick={() => setOpen(!isOpen)}
      >
        {label}
      </Control>
      {isOpen && (
        <ul className={clsx(styles['overflow-menu-list'], styles['overflow-menu-list-submenu'])}>
          {itemsOf(category).map((item, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two items can have the same words.
            <Item key={index} item={item} kind="dropdown-menu" closeAnd={closeAnd} />
          ))}
        </ul>
      )}
    </li>
  );
}

interface ItemProps {
  item: MenuItem;
  /**
   * Picks the class of the list item: `submenu` for an entry directly in the menu, `dropdown-menu`
   * for one below a category.
   */
  kind: 'submenu' | 'dropdown-menu';
  closeAnd: CloseAnd;
}

function Item({ item, kind, closeAnd }: ItemProps) {
  const { label, labelTag, description, icon, checked, href, external, current, content, disabled, disabledReason, onClick } = item;
  // A reason alone is enough to disable an item. It then loses its `href` and its handler, so it
  // becomes a button that does nothing, neither leading anywhere nor closing the dialog. It is
  // marked with `aria-disabled` and not `disabled`, so it can still take the focus and its reason
  // can be read.
  const isDisabled = Boolean(disabled || disabledReason);
  // The reason takes the place of the description while there is one. Neither shows when the item
  // brings its own `content`.
  const explanation = disabledReason || description;
  return (
    <li className={clsx(styles['overflow-menu-list-item'], styles[`overflow-menu-list-item-${kind}`])}>
      <Control
        icon={checked ? 'check' : icon}
        href={isDisabled ? undefined : href}
        external={external}
        atEnd={labelTag}
        aria-disabled={isDisabled || undefined}
        aria-pressed={checked}
        aria-current={current && 'page'}
        onClick={isDisabled ? undefined : closeAnd(onClick)}
      >
        {content ?? (
          <>
            {label}
            {explanation && <span className={styles.explanation}>{explanation}</span>}
          </>
        )}
      </Control>
    </li>
  );
}

/**
 * Anchor props serve for both elements, as the control turns into a button when there is no
 * `href`.
 */
interface ControlProps extends ComponentProps<'a'> {
  icon?: IconName;
  external?: boolean;
  atEnd?: ReactNode;
}

/**
 * Props of the caller are spread after those for a new window, so they win where both set the same
 * one. The class name is taken out and joined, so that it adds to the look of the control.
 */
function Control({ icon, external, atEnd, className, children, ...rest }: ControlProps) {
  const texts = useTexts();
  // Compared with `undefined`, so an empty `href` still makes a link.
  const isLink = rest.href !== undefined;
  // The cast lets the props be checked as those of a link, whichever element is rendered.
  const Element = (isLink ? 'a' : 'button') as 'a';
  return (
    <Element
      {...(!isLink && { type: 'button' })}
      {...(external && inNewWindow(texts))}
      {...rest}
      className={clsx(styles['overflow-menu-control'], isLink && styles['overflow-menu-control-link'], className)}
    >
      {icon && <Icon name={icon} height="line" className={styles['overflow-menu-list-item-icon']} />}
      <span className={styles['overflow-menu-list-item-text']}>{children}</span>
      {external && <Icon name="external" height="line" />}
      {atEnd}
    </Element>
  );
}
