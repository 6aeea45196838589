import { clsx } from 'clsx';
import { type KeyboardEvent, type MouseEvent, type ReactNode, useId, useRef, useState } from 'react';
import { mergeProps, useFocusRing } from 'react-aria';
import { inNewWindow } from '../../behaviour/follow.ts';
import { Icon } from '../../display/icon/icon.tsx';
import { useTooltip } from '../../display/tooltip/tooltip.tsx';
import type { IconName } from '../../icons/icons.tsx';
import { useTexts } from '../../texts.ts';
import type { ButtonProps } from '../button/button.tsx';
import styles from './menu-entries.module.css';

interface Row {
  icon?: IconName;
  disabled?: boolean;
  /** Why it is disabled. */
  disabledReason?: string | false;
  /** Shown in place of the rest, with paddings of its own. */
  content?: ReactNode;
}

export interface MenuItem extends Row {
  label: string;
  /** A short text at the end of the row. */
  labelTag?: string;
  description?: string;
  /** Whether it is ticked, for an item that turns something on and off. */
  checked?: boolean;
  /** Makes it a link to this address. */
  href?: string;
  /** Opens in a new window, and says so. */
  external?: boolean;
  /** Leads to the page that is shown already. */
  current?: boolean;
  onClick?: (event: MouseEvent<HTMLElement>) => void;
}

/** If it is disabled, so are all its items. */
export interface MenuCategory extends Row {
  /** Stands over its items. Without it, lines alone set them apart. */
  label?: string;
  /** Its items are shown only when the operator opens it. */
  expandable?: boolean;
  items: readonly MenuItem[];
}

export type MenuEntry = MenuItem | MenuCategory;

const isCategory = (entry?: MenuEntry): entry is MenuCategory => entry !== undefined && 'items' in entry;

/** What its entries need to know of a menu. */
export interface Surroundings {
  /** The variant of the button that opened it: the menu of a breadcrumb holds links, and looks like it. */
  variant?: ButtonProps['variant'];
  /** Called when the operator has chosen, or goes back or on by keyboard. */
  onLeave: () => void;
}

/** Items and categories, with a line on both sides of each category. */
export const renderEntries = (entries: readonly MenuEntry[], menu: Surroundings) =>
  entries.map((entry, index) => {
    const next = entries[index + 1];
    const hasDivider = next !== undefined && (isCategory(entry) || isCategory(next));
    return isCategory(entry) ? (
      // biome-ignore lint/suspicious/noArrayIndexKey: two entries can have the same words.
      <Category key={index} category={entry} hasDivider={hasDivider} menu={menu} />
    ) : (
      // biome-ignore lint/suspicious/noArrayIndexKey: two entries can have the same words.
      <Item key={index} item={entry} hasDivider={hasDivider} menu={menu} />
    );
  });

interface ItemProps {
  item: MenuItem;
  hasDivider: boolean;
  inCategory?: boolean;
  menu: Surroundings;
}

function Item({ item, hasDivider, inCategory, menu }: ItemProps) {
  const { label, labelTag, description, icon, checked, href, external, current, content } = item;
  const texts = useTexts();
  const row = useRow(item, (event) => {
    // First, so that a dialog that the item opens gives the focus back to the menu's button.
    menu.onLeave();
    item.onClick?.(event);
  });
  const isCheckbox = checked !== undefined;
  const disabled = row.isDisabled && styles.disabled;
  return (
    <div
      className={clsx(
        styles['item-element'],
        row.state,
        hasDivider && styles['show-divider'],
        inCategory && styles['has-category-header'],
        content && styles['no-content-styling'],
      )}
    >
      <a
        {...(external && inNewWindow(texts))}
        {...row.attributes}
        {...(isCheckbox ? { role: 'menuitemcheckbox', 'aria-checked': checked } : { role: 'menuitem' })}
        aria-current={current && 'page'}
        href={row.isDisabled ? undefined : href}
        className={clsx(
          styles['menu-item'],
          menu.variant === 'breadcrumb-group' && !row.isDisabled && styles['link-style'],
          current && styles['current-breadcrumb'],
        )}
      >
        {content ?? (
          <>
            {(isCheckbox || icon) && (
              <Icon
                name={isCheckbox ? (checked ? 'check' : undefined) : icon}
                height="line"
                className={clsx(styles.icon, isCheckbox && styles.checkmark, disabled)}
              />
            )}
            <span className={styles['content-wrapper']}>
              <span className={styles['main-row']}>
                {label}
                {labelTag && <span className={clsx(styles['label-tag'], disabled)}>{labelTag}</span>}
              </span>
              {description && <span className={clsx(styles['secondary-text'], disabled)}>{description}</span>}
            </span>
            {external && <Icon name="external" height="line" className={styles['external-icon']} />}
          </>
        )}
      </a>
      {row.reason}
    </div>
  );
}

interface CategoryProps {
  category: MenuCategory;
  hasDivider: boolean;
  menu: Surroundings;
}

function Category({ category, hasDivider, menu }: CategoryProps) {
  const { label, icon, expandable, items, content, disabled, disabledReason } = category;
  const headerId = useId();
  const [isOpen, setOpen] = useState(false);
  const row = useRow(category, () => setOpen(!isOpen));
  const hasHeader = Boolean(label ?? content);

  const onKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    if (row.isDisabled) return;
    const isRightToLeft = getComputedStyle(event.currentTarget).direction === 'rtl';
    if (event.key === (isRightToLeft ? 'ArrowLeft' : 'ArrowRight')) setOpen(true);
    if (event.key === (isRightToLeft ? 'ArrowRight' : 'ArrowLeft')) {
      row.attributes.ref.current?.focus();
      setOpen(false);
    }
  };
  return (
    <div
      {...(expandable && { onKeyDown })}
      className={clsx(styles.category, expandable && styles.expandable, menu.variant === 'menu-trigger' && styles['variant-navigation'])}
    >
      {hasHeader && (
        <div
          id={headerId}
          {...(expandable && { ...row.attributes, role: 'menuitem', 'aria-expanded': isOpen })}
          className={clsx(
            styles.header,
            expandable && [styles['expandable-header'], isOpen && styles['rolled-down']],
            row.state,
            content && styles['no-content-styling'],
          )}
        >
          {content ?? (
            <span className={styles['header-content']}>
              {icon && <Icon name={icon} height="line" className={styles['icon-wrapper']} />}
              {label}
            </span>
          )}
          {expandable && (
            <Icon name="caret-down-filled" height="line" className={clsx(styles['expand-icon'], isOpen && styles['expand-icon-up'])} />
          )}
        </div>
      )}
      {expandable && row.reason}
      {(isOpen || !expandable) && (
        // biome-ignore lint/a11y/useSemanticElements: a menu may not hold a fieldset.
        <div
          role="group"
          aria-labelledby={hasHeader ? headerId : undefined}
          aria-disabled={row.isDisabled || undefined}
          className={styles['items-list-container']}
        >
          {items.map((item, index) => (
            <Item
              // biome-ignore lint/suspicious/noArrayIndexKey: two items can have the same words.
              key={index}
              item={row.isDisabled ? { ...item, disabled, disabledReason } : item}
              hasDivider={hasDivider && index === items.length - 1}
              inCategory={hasHeader}
              menu={menu}
            />
          ))}
        </div>
      )}
    </div>
  );
}

/** What an item and the header of a category that can be opened have in common: they can be reached, and pressed unless they are disabled. */
function useRow({ disabled, disabledReason }: Row, onPress: (event: MouseEvent<HTMLElement>) => void) {
  const ref = useRef<HTMLAnchorElement & HTMLDivElement>(null);
  const reasonId = useId();
  const reason = useTooltip(disabledReason, ref, 'end');
  const { isFocused, isFocusVisible, focusProps } = useFocusRing();
  const isDisabled = Boolean(disabled || disabledReason);

  const press = (event: MouseEvent<HTMLElement>) => {
    if (!isDisabled) return onPress(event);
    event.preventDefault();
    // A finger cannot hover.
    if (disabledReason) reason.show();
  };
  return {
    isDisabled,
    attributes: {
      ...mergeProps(focusProps, reason.controlProps),
      ref,
      tabIndex: -1,
      onClick: press,
      'aria-disabled': isDisabled || undefined,
      'aria-describedby': disabledReason ? reasonId : undefined,
    },
    state: clsx(isFocused && styles.highlighted, isFocusVisible && styles['is-focused'], isDisabled && styles.disabled),
    reason: disabledReason && (
      <>
        <span id={reasonId} hidden>
          {disabledReason}
        </span>
        {reason.tooltip}
      </>
    ),
  };
}
