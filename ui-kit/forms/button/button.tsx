/*
 * Draws a button, or a link that looks like one, and decides what a press may do. The reasons for
 * being disabled are first folded into two flags: whether a press is blocked, and whether the
 * control stays reachable all the same. These flags then choose the element's attributes, its
 * classes and the path of a click. A reason goes to the tooltip and to a hidden description, and a
 * busy text is announced to screen readers.
 */
import { announce } from '@react-aria/live-announcer';
import { clsx } from 'clsx';
import { type ComponentProps, type MouseEvent, useEffect, useId } from 'react';
import { mergeProps, useObjectRef } from 'react-aria';
import { warn } from '../../behaviour/warn.ts';
import { Icon } from '../../display/icon/icon.tsx';
import { Spinner } from '../../display/spinner/spinner.tsx';
import { useTooltip } from '../../display/tooltip/tooltip.tsx';
import type { IconName } from '../../icons/icons.tsx';
import { type Look, lookStyle } from '../../tokens/properties.ts';
import styles from './button.module.css';

export interface ButtonProps extends ComponentProps<'button'> {
  variant?:
    | 'normal'
    | 'primary'
    | 'link'
    | 'icon'
    | 'inline-icon'
    | 'inline-icon-pointer-target'
    | 'inline-link'
    | 'modal-dismiss'
    | 'flashbar-icon'
    | 'breadcrumb-group'
    | 'menu-trigger';
  /** A picture before the text. A button that shows nothing else needs an `aria-label`. */
  icon?: IconName;
  /** A picture after the text. */
  endIcon?: IconName;
  /** Makes the button a link to this address. */
  href?: string;
  /**
   * Reaches the element with the remaining props, and means something only together with `href`.
   */
  target?: string;
  /** Why the button is disabled. It can still be reached by keyboard, so that everybody can learn the reason. */
  disabledReason?: string | false;
  /** What the button is busy with, like "Starting file share". It takes no press meanwhile. */
  busy?: string | false;
  noWrap?: boolean;
  fullWidth?: boolean;
  /**
   * Leaves out keys that end in `-focus` or `-readonly` or start with `placeholder-`; a key like
   * `background-hover` stays.
   */
  look?: Omit<Look, `${string}-${'focus' | 'readonly'}` | `placeholder-${string}`>;
}

export function Button({
  variant = 'normal',
  icon,
  endIcon,
  href,
  disabled = false,
  disabledReason,
  busy,
  noWrap,
  fullWidth,
  look,
  className,
  style,
  children,
  onClick,
  ref,
  ...rest
}: ButtonProps) {
  // The tooltip needs the element as well as the caller, so both share it through one ref object.
  const control = useObjectRef(ref);
  const reasonId = useId();
  const reason = useTooltip(disabledReason, control);
  // Speaks when the text appears or changes, not on each render, and stays silent when the work
  // ends.
  useEffect(() => {
    if (busy) announce(busy, 'polite');
  }, [busy]);
  if (!children && !rest['aria-label'] && !rest['aria-labelledby']) warn('Button', 'A button without text needs an aria-label.');

  const isDisabled = disabled || Boolean(disabledReason) || Boolean(busy);
  // A button with `disabled` and a reason stays reachable; with `disabled` alone it does not.
  const staysReachable = Boolean(disabledReason) || Boolean(busy);
  const isLink = href !== undefined;
  const Element = (isLink ? 'a' : 'button') as 'button';
  // A link knows no `disabled` attribute, so it loses its address instead, and then needs its role
  // and tab stop set by hand. A button that must stay reachable is not disabled natively, because
  // it would lose focus and clicks. The remaining props are spread after these, so a caller's
  // `type="submit"` wins over `button`.
  const kind = isLink
    ? { href: isDisabled ? undefined : href, role: isDisabled ? 'link' : undefined, tabIndex: staysReachable ? 0 : undefined }
    : { type: 'button' as const, disabled: isDisabled && !staysReachable };

  // While blocked, the press is cancelled so that it submits no form, and stopped so that no
  // handler further up takes it.
  const press = (event: MouseEvent<HTMLButtonElement>) => {
    if (!isDisabled) return onClick?.(event);
    event.preventDefault();
    event.stopPropagation();
    // A finger cannot hover.
    if (disabledReason) reason.show();
  };

  // Icon and spinner share this class, so the text does not move when one replaces the other.
  const slot = children ? styles['icon-left'] : styles.icon;
  return (
    <>
      <Element
        {...kind}
        {...mergeProps(rest, reason.controlProps)}
        ref={control}
        onClick={press}
        aria-disabled={(isDisabled && (isLink || staysReachable)) || undefined}
        aria-describedby={clsx(rest['aria-describedby'], disabledReason && reasonId) || undefined}
        className={clsx(
          styles.button,
          styles[`variant-${variant}`],
          (variant === 'link' || variant === 'inline-link') && styles['link-colour'],
          isLink && styles.link,
          isDisabled && styles.disabled,
          disabledReason && styles['disabled-with-reason'],
          !children && styles['button-no-text'],
          noWrap && styles['button-no-wrap'],
          fullWidth && styles['full-width'],
          className,
        )}
        style={{ ...lookStyle(look), ...style }}
      >
        {busy ? <Spinner className={slot} /> : icon && <Icon name={icon} height="line" className={slot} />}
        {children}
        {endIcon && <Icon name={endIcon} height="line" className={styles['icon-right']} />}
        {disabledReason && (
          <span id={reasonId} hidden>
            {disabledReason}
          </span>
        )}
      </Element>
      {reason.tooltip}
    </>
  );
}
