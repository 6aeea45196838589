import { clsx } from 'clsx';
import { Button, type ButtonProps } from '../button/button.tsx';
import styles from './toggle-button.module.css';

export interface ToggleButtonProps extends Omit<ButtonProps, 'href' | 'target'> {
  variant?: 'normal' | 'icon';
  pressed: boolean;
}

/** Stays pressed until it is pressed again. Its text is the same in both states; its icon may differ. */
export function ToggleButton({ variant = 'normal', pressed, className, ...rest }: ToggleButtonProps) {
  return (
    <Button
      {...rest}
      variant={variant}
      aria-pressed={pressed}
      className={clsx(styles[`variant-${variant}`], pressed && styles.pressed, className)}
    />
  );
}
