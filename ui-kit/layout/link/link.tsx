import { clsx } from 'clsx';
import type { ComponentProps, KeyboardEvent } from 'react';
import { mergeProps } from 'react-aria';
import { inNewWindow } from '../../behaviour/follow.ts';
import { warn } from '../../behaviour/warn.ts';
import { Icon, type IconProps } from '../../display/icon/icon.tsx';
import { useTexts } from '../../texts.ts';
import { type Look, lookStyle } from '../../tokens/properties.ts';
import styles from './link.module.css';

type Variant = 'secondary' | 'primary' | 'info' | 'value-large' | 'recovery' | 'top-navigation' | 'button';
type FontSize = 'body-s' | 'body-m' | 'heading-xs' | 'heading-s' | 'heading-m' | 'heading-l' | 'heading-xl' | 'display-l' | 'inherit';

export interface LinkProps extends ComponentProps<'a'> {
  /** `button` reads like the text of a button. `info` needs an `aria-label` that says what it informs about. */
  variant?: Variant;
  fontSize?: FontSize;
  /** For the coloured ground of a notification. */
  inverted?: boolean;
  /** Opens in a new window, and says so. */
  external?: boolean;
  look?: Pick<Look, 'color-default' | 'color-hover' | 'color-active' | `focus-ring-border-${'color' | 'radius' | 'width'}`>;
}

const fontSizes: Partial<Record<Variant, FontSize>> = { info: 'body-s', 'value-large': 'display-l' };
const iconSizes: Partial<Record<FontSize, IconProps['size']>> = { 'heading-xl': 'medium', 'display-l': 'big' };

/** Leads to an address. Without one it is a button that looks like a link. */
export function Link({ variant, fontSize, inverted, external, look, className, style, children, ...rest }: LinkProps) {
  const texts = useTexts();
  if (variant === 'info' && !rest['aria-label'] && !rest['aria-labelledby'])
    warn('Link', 'An info link needs an aria-label that says what about.');

  const size = fontSize ?? (variant && fontSizes[variant]) ?? 'body-m';
  return (
    <a
      {...(rest.href === undefined ? mergeProps(asButton, rest) : rest)}
      {...(external && inNewWindow(texts))}
      className={clsx(
        styles.link,
        variant === 'button' ? styles.button : variant && styles[`variant-${variant}`],
        styles[`font-size-${size}`],
        inverted && styles['color-inverted'],
        className,
      )}
      style={{ ...lookStyle(look), ...style }}
    >
      {children}
      {external && (
        <span aria-hidden="true" className={styles['icon-wrapper']}>
          <Icon name="external" size={iconSizes[size]} height="surroundings" className={styles.icon} />
        </span>
      )}
    </a>
  );
}

/** It stays an `a`: a `button` would not wrap with the text around it. */
const asButton = {
  role: 'button',
  tabIndex: 0,
  onKeyDown(event: KeyboardEvent<HTMLAnchorElement>) {
    if (event.key !== 'Enter' && event.key !== ' ') return;
    event.preventDefault();
    if (!event.repeat) event.currentTarget.click();
  },
};
