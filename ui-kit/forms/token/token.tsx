/*
 * Draws an option inside a `TokenBox`, which adds the frame and the button that removes it. Inline
 * it shows the icon and label alone; otherwise `OptionContent` shows the option's other details
 * too. Other props of the span go to the outer element, not to the box.
 */
import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import { Icon } from '../../display/icon/icon.tsx';
import { OptionContent } from '../options-list/option.tsx';
import { labelOf, type Option } from '../options-list/options.ts';
import styles from './token.module.css';
import { TokenBox, type TokenBoxProps } from './token-box.tsx';

export interface TokenProps extends ComponentProps<'span'>, Pick<TokenBoxProps, 'onRemove' | 'readOnly' | 'disabled' | 'inline'> {
  /** The chosen value. Inline there is room for its icon and its label only. */
  option: Option;
}

/** Stands for one chosen value. */
export function Token({ option, onRemove, readOnly, disabled = option.disabled, inline, className, ...rest }: TokenProps) {
  // The icon is drawn here in both forms, so `OptionContent` gets the option without it. It also
  // gets the resolved `disabled`: a `disabled={false}` on the token overrides an option that is
  // disabled.
  const { icon, ...texts } = option;
  return (
    <span {...rest} className={clsx(styles.root, inline ? styles['token-inline'] : styles['token-normal'], className)}>
      <TokenBox name={labelOf(option)} {...{ onRemove, readOnly, disabled, inline }}>
        {icon && (
          <span className={clsx(styles.icon, inline && styles['icon-inline'])}>
            <Icon name={icon} height={inline ? 'picture' : 'line'} />
          </span>
        )}
        {inline ? (
          <span className={styles['token-option-inline']}>{labelOf(option)}</span>
        ) : (
          <OptionContent option={{ ...texts, disabled }} />
        )}
      </TokenBox>
    </span>
  );
}
