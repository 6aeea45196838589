import { clsx } from 'clsx';
import { Children, type ComponentProps, type ReactElement, type ReactNode, type RefObject, useState } from 'react';
import { mergeProps, useObjectRef } from 'react-aria';
import { useTexts } from '../../texts.ts';
import styles from './token-list.module.css';
import { useFocusAfterRemoval } from './use-focus-after-removal.ts';

export interface TokenListProps extends ComponentProps<'ul'> {
  /** How the tokens stand. In `inline` what follows them stands in the same row. */
  layout?: 'horizontal' | 'vertical' | 'grid' | 'inline';
  /** More tokens than that are shown on request only. */
  limit?: number;
  /** Gets the focus when the last token was removed. Leave the list in the page then: it shows nothing. */
  focusWhenEmpty?: RefObject<HTMLElement | null>;
  /** Follows an `inline` list behind a line. */
  after?: ReactNode;
  /** Each child is a token with a key. */
  children: ReactNode;
}

/** Several tokens. When one is removed, the focus goes to the button that removes the next. */
export function TokenList({
  layout = 'horizontal',
  limit = Infinity,
  focusWhenEmpty,
  after,
  className,
  style,
  children,
  ref,
  ...rest
}: TokenListProps) {
  const texts = useTexts();
  const list = useObjectRef(ref);
  const focusProps = useFocusAfterRemoval(list, focusWhenEmpty);
  const [isExpanded, setExpanded] = useState(false);

  const tokens = Children.toArray(children) as ReactElement[];
  if (tokens.length === 0) return null;

  const isInline = layout === 'inline';
  const toggle = tokens.length > limit && (
    <button type="button" aria-expanded={isExpanded} onClick={() => setExpanded(!isExpanded)} className={styles.toggle}>
      {isExpanded ? texts.showFewer : texts.showMore} {!isExpanded && <span className={styles.description}>({tokens.length - limit})</span>}
    </button>
  );
  return (
    <div className={clsx(styles.root, isInline ? styles.horizontal : styles.vertical, className)} style={style} hidden={rest.hidden}>
      <ul {...mergeProps(rest, focusProps)} ref={list} className={clsx(styles.list, layout !== 'inline' && styles[layout])}>
        {tokens.slice(0, isExpanded ? undefined : limit).map((token) => (
          <li key={token.key} className={styles['list-item']}>
            {token}
          </li>
        ))}
      </ul>
      {toggle && isInline ? <div className={styles['toggle-container-inline']}>{toggle}</div> : toggle}
      {isInline && after && (
        <>
          <span aria-hidden="true" className={styles.separator} />
          {after}
        </>
      )}
    </div>
  );
}
