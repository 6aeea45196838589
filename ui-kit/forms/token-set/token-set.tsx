import { clsx } from 'clsx';
import { Children } from 'react';
import { TokenList, type TokenListProps } from '../token-list/token-list.tsx';
import styles from './token-set.module.css';

export interface TokenSetProps extends TokenListProps {
  /** What stands above it keeps its distance by itself. */
  noPadding?: boolean;
}

/** The tokens that stand under a control, and belong to it. */
export function TokenSet({ noPadding, className, style, ...rest }: TokenSetProps) {
  const hasItems = Children.toArray(rest.children).length > 0;
  return (
    <div
      className={clsx(styles.root, hasItems && styles['has-items'], noPadding && styles['no-padding'], className)}
      style={style}
      hidden={rest.hidden}
    >
      <TokenList {...rest} />
    </div>
  );
}
