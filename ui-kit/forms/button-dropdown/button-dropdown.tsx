/*
 * Puts a menu button into the page, either alone or as the second half of a control that starts
 * with a main action. `MenuButton` keeps track of whether the menu is open and hands the menu to
 * `renderMenu`, which wraps it in a `Dropdown`.
 */
import { clsx } from 'clsx';
import { useRef } from 'react';
import { useTexts } from '../../texts.ts';
import { Button, type ButtonProps } from '../button/button.tsx';
import { Dropdown } from '../dropdown/dropdown.tsx';
import styles from './button-dropdown.module.css';
import { MenuButton, type MenuButtonProps } from './menu-button.tsx';

export interface ButtonDropdownProps extends MenuButtonProps {
  /** Stands before the menu's button as one control with it: what most people want. Without items it stands alone. */
  mainAction?: ButtonProps;
}

/** A button that opens a menu. */
export function ButtonDropdown({ mainAction, className, style, ...rest }: ButtonDropdownProps) {
  const texts = useTexts();
  // Anchors the menu to both halves together, while `opener` remains the button that was pressed.
  const control = useRef<HTMLDivElement>(null);
  const { variant = 'normal', fullWidth } = rest;
  const half = clsx(styles['trigger-item'], variant === 'normal' && styles['variant-normal']);

  // The order of the props matters: a caller's own `aria-label` replaces the default one, but
  // `fullWidth` is overruled, because beside a main action it is the main action that stretches.
  const menuButton = (
    <MenuButton
      aria-label={mainAction && texts.moreActions}
      {...rest}
      fullWidth={fullWidth && !mainAction}
      renderMenu={(menu, opener, onClose) => (
        <Dropdown opener={opener} anchor={control} onClose={onClose} fitContent>
          {menu}
        </Dropdown>
      )}
    />
  );
  // `hidden` is needed here too, or the main action would stay in sight without its menu.
  return (
    <div
      ref={control}
      className={clsx(styles['button-dropdown'], fullWidth && styles['full-width'], className)}
      style={style}
      hidden={rest.hidden}
    >
      {mainAction ? (
        <div className={styles['split-trigger-wrapper']}>
          <div className={clsx(half, fullWidth && styles['main-action-full-width'])}>
            <Button
              variant={variant}
              fullWidth={fullWidth}
              {...mainAction}
              className={clsx(styles['trigger-button'], !mainAction.children && styles['has-no-text'], mainAction.className)}
            />
          </div>
          {rest.items.length > 0 && <div className={half}>{menuButton}</div>}
        </div>
      ) : (
        menuButton
      )}
    </div>
  );
}
