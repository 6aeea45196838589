import { clsx } from 'clsx';
import type { ReactNode } from 'react';
import { Icon } from '../../display/icon/icon.tsx';
import styles from './option.module.css';
import { labelOf, type Option } from './options.ts';

interface OptionContentProps {
  option: Option;
  /** The text by which the operator looked for it. */
  match?: string;
  isHighlighted?: boolean;
  isSelected?: boolean;
  /** Whether it stands in the control that opens the list, where there is room for one line. */
  inTrigger?: boolean;
  /** A picture of the option, shown in place of its texts. Assistive technology goes on reading those. */
  drawn?: ReactNode;
}

/** What a row of a list shows of its option. */
export function OptionContent({ option, match = '', isHighlighted, isSelected, inTrigger, drawn }: OptionContentProps) {
  const { __labelPrefix, labelTag, description, tags, icon, disabled } = option;
  const state = clsx(isHighlighted && styles.highlighted, isSelected && styles.selected);
  return (
    <span className={clsx(styles.option, disabled && styles.disabled, inTrigger && styles['trigger-variant'])}>
      {drawn && (
        <span aria-hidden className={styles['custom-content']}>
          {drawn}
        </span>
      )}
      {icon && !drawn && (
        <span className={styles.icon}>
          <Icon name={icon} height="line" />
        </span>
      )}
      <span className={clsx(styles.content, drawn && styles['screenreader-content'])}>
        <span className={styles['label-content']}>
          <span className={styles.label}>
            {__labelPrefix && <span className={styles['label-prefix']}>{__labelPrefix}</span>}
            {markMatches(labelOf(option), match)}
          </span>
          {labelTag && <span className={styles['label-tag']}>{markMatches(labelTag, match)}</span>}
        </span>
        {description && <span className={clsx(styles.description, state)}>{markMatches(description, match)}</span>}
        {tags && (
          <span className={clsx(styles.tags, state)}>
            {tags.map((tag) => (
              <span key={tag} className={styles.tag}>
                {markMatches(tag, match)}
              </span>
            ))}
          </span>
        )}
      </span>
    </span>
  );
}

function markMatches(text: string, match: string): ReactNode {
  if (!match) return text;
  // With brackets in the pattern, what matched stays in the result: it is every second part.
  const parts = text.split(new RegExp(`(${match.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')})`, 'i'));
  return parts.map((part, index) =>
    index % 2 === 0 ? (
      part
    ) : (
      // biome-ignore lint/suspicious/noArrayIndexKey: the parts of one text have no other names.
      <mark key={index} className={styles['filtering-match-highlight']}>
        {part}
      </mark>
    ),
  );
}
