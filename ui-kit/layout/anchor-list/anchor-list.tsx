import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import { isPlainClick } from '../../behaviour/follow.ts';
import styles from './anchor-list.module.css';
import { useSectionInView } from './use-section-in-view.ts';

interface Anchor {
  text: string;
  /** `#` and the id of the section. */
  href: string;
  /** 1, if nothing is said, for a section that is part of no other. */
  level?: number;
  /** A few letters beside the text, like "New". */
  info?: string;
}

export interface AnchorListProps extends ComponentProps<'nav'> {
  /** In the order in which the sections stand in the page. */
  items: readonly Anchor[];
}

/** Leads to the sections of a page, and shows which one is being read. It needs an `aria-label`. */
export function AnchorList({ items, className, ...rest }: AnchorListProps) {
  const { active, choose } = useSectionInView(items.map(({ href }) => href));
  return (
    <nav {...rest} className={clsx(styles.root, className)}>
      <ol className={styles['anchor-list']}>
        {items.map((item) => {
          const isActive = item.href === active;
          return (
            <li
              key={item.href}
              className={clsx(styles['anchor-item'], isActive && styles['anchor-item--active'])}
              style={{ paddingInlineStart: 16 * (item.level ?? 1) }}
            >
              <a
                href={item.href}
                onClick={(event) => isPlainClick(event) && choose(item.href)}
                aria-current={isActive ? 'location' : undefined}
                className={clsx(styles['anchor-link'], isActive && styles['anchor-link--active'])}
              >
                <span className={styles['anchor-link-text']}>{item.text}</span>
                {item.info && <span className={styles['anchor-link-info']}>{item.info}</span>}
              </a>
            </li>
          );
        })}
      </ol>
    </nav>
  );
}
