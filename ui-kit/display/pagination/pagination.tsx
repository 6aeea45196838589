import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import { passFocusOn } from '../../behaviour/focus-beside.ts';
import { useTexts } from '../../texts.ts';
import { Icon } from '../icon/icon.tsx';
import styles from './pagination.module.css';

export interface PaginationProps extends Omit<ComponentProps<'ul'>, 'onChange'> {
  /** The page that is shown, from 1 on. */
  page: number;
  /** How many pages there are, or with `openEnd` how many are known. */
  pageCount: number;
  /** Whether more pages may follow. */
  openEnd?: boolean;
  disabled?: boolean;
  onChange: (page: number) => void;
}

/** Leads from page to page of a collection. */
export function Pagination({ page, pageCount, openEnd = false, disabled = false, onChange, className, ...rest }: PaginationProps) {
  const texts = useTexts();
  // As wide as the last page needs it, so that no button moves away from under the pointer.
  const place = { minInlineSize: `max(20px, ${String(pageCount).length}ch + 2px)` };

  // Buttons that lead nowhere now keep the focus of who has pressed them: they are not `disabled`.
  const showArrow = (icon: 'angle-left' | 'angle-right', name: string, target: number, isDisabled: boolean) => (
    <li className={styles['page-item']}>
      <button
        type="button"
        aria-label={name}
        aria-disabled={isDisabled || undefined}
        onClick={() => isDisabled || onChange(target)}
        className={clsx(styles.button, styles.arrow, isDisabled && styles['button-disabled'])}
      >
        <Icon name={icon} height="line" />
      </button>
    </li>
  );

  return (
    <ul aria-label={texts.pages} {...rest} className={clsx(styles.root, disabled && styles['root-disabled'], className)}>
      {showArrow('angle-left', texts.previousPage, Math.min(page - 1, pageCount), disabled || page <= 1)}
      {placesOf(page, pageCount, openEnd).map((shown, index) =>
        shown === dots ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: dots have nothing else that tells them apart.
          <li key={`dots-${index}`} className={styles.dots} style={place}>
            …
          </li>
        ) : (
          <li key={shown} ref={passFocusOn} className={styles['page-item']} style={place}>
            <button
              type="button"
              aria-label={texts.page(shown)}
              aria-current={shown === page ? 'page' : undefined}
              aria-disabled={disabled || undefined}
              onClick={() => disabled || onChange(shown)}
              className={clsx(
                styles.button,
                styles['page-number'],
                shown === page && styles['button-current'],
                disabled && styles['button-disabled'],
              )}
            >
              {shown}
            </button>
          </li>
        ),
      )}
      {showArrow('angle-right', texts.nextPage, page + 1, disabled || (page >= pageCount && !openEnd))}
    </ul>
  );
}

/** Stands for pages that are left out, or not known. */
const dots = '…';

/** What stands between the arrows: up to seven pages, or the first, the last and those around the current one with dots between. */
function placesOf(page: number, pageCount: number, openEnd: boolean) {
  const last = Math.max(1, pageCount) + (openEnd ? 1 : 0);
  const start = Math.max(1, Math.min(page - 3, last - 6));
  const places: (number | typeof dots)[] = Array.from({ length: Math.min(last, 7) }, (_, index) => start + index);
  if (start > 1) places.splice(0, 2, 1, dots);
  if (openEnd) places.splice(-1, 1, dots);
  else if (start + 6 < last) places.splice(-2, 2, dots, last);
  return places;
}
