import { clsx } from 'clsx';
import { type ButtonProps, Button as KitButton } from '../../ui-kit/forms/button/button.tsx';

/** The kit's button. One that looks like a link has the colour of links here, so that in a row of a table it can be seen that it is pressed. */
export function Button({ variant, className, ...rest }: ButtonProps) {
  const isLink = variant === 'link' || variant === 'inline-link';
  return <KitButton {...rest} variant={variant} className={clsx(isLink && 'link-button', className)} />;
}
