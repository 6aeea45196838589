import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import { warn } from '../../behaviour/warn.ts';
import { type IconName, icons } from '../../icons/icons.tsx';
import styles from './icon.module.css';

export interface IconProps extends ComponentProps<'span'> {
  /** A picture of the kit. A drawing or an image of your own goes in as a child instead. */
  name?: IconName;
  size?: 'small' | 'normal' | 'medium' | 'big' | 'large';
  variant?: 'normal' | 'disabled' | 'inverted' | 'subtle' | 'warning' | 'error' | 'success' | 'link';
  /** How high the box is: as its picture, as the line of text beside it, or as its surroundings make it. */
  height?: 'picture' | 'line' | 'surroundings';
  /** A dot that says: there is something new. */
  badge?: boolean;
  /** What the picture says to those who don't see it, where no text beside it does. */
  label?: string;
}

export function Icon({
  name,
  size = 'normal',
  variant = 'normal',
  height = 'picture',
  badge,
  label,
  className,
  children,
  ...rest
}: IconProps) {
  const isKnown = name !== undefined && Object.hasOwn(icons, name);
  if (name && !isKnown) warn('Icon', `There is no icon called "${name}".`);
  return (
    <span
      {...(label && { role: 'img', 'aria-label': label })}
      {...rest}
      className={clsx(
        styles.icon,
        styles[`size-${size}`],
        styles[`variant-${variant}`],
        height === 'line' && styles[`size-${size}-mapped-height`],
        height === 'surroundings' && styles['icon-flex-height'],
        (styles as Partial<Record<string, string>>)[`name-${name}`],
        badge && styles.badge,
        className,
      )}
    >
      {isKnown ? icons[name] : children}
    </span>
  );
}
