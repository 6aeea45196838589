import { clsx } from 'clsx';
import { type ComponentProps, type MouseEvent, useRef } from 'react';
import { useObjectRef } from 'react-aria';
import { isPlainClick } from '../../behaviour/follow.ts';
import { Icon } from '../../display/icon/icon.tsx';
import { useTooltip } from '../../display/tooltip/tooltip.tsx';
import { Button } from '../../forms/button/button.tsx';
import { useTexts } from '../../texts.ts';
import { Breadcrumb } from './breadcrumb.tsx';
import styles from './breadcrumb-group.module.css';
import { BreadcrumbMenu } from './breadcrumb-menu.tsx';
import { useFit } from './use-fit.ts';

interface BreadcrumbItem {
  text: string;
  href: string;
}

export interface BreadcrumbGroupProps extends ComponentProps<'nav'> {
  /** From the top of the application down to the page that is shown. */
  items: readonly BreadcrumbItem[];
  /** Called for a click that follows a link in this window. Who shows the page without loading it prevents the event's default. */
  onFollow?: (event: MouseEvent<HTMLElement>, item: BreadcrumbItem) => void;
}

/** The path to the page that is shown, always in one line: what has no room in it stands in a menu. It takes the width that it is given. */
export function BreadcrumbGroup({ items, onFollow, className, ref, ...rest }: BreadcrumbGroupProps) {
  const texts = useTexts();
  const root = useObjectRef(ref);
  const copy = useRef<HTMLOListElement>(null);
  const { hidden, isCut } = useFit(root, copy);
  const current = useRef<HTMLAnchorElement>(null);
  const last = items.length - 1;
  const { controlProps, tooltip } = useTooltip(isCut && items[last]?.text, current);

  const linkTo = (item: BreadcrumbItem) => ({
    href: item.href,
    onClick: (event: MouseEvent<HTMLElement>) => {
      if (isPlainClick(event)) onFollow?.(event, item);
    },
  });
  const entries = items.map((item, index) => ({ label: item.text, ...(index === last ? { current: true } : linkTo(item)) }));
  const [first, ...others] = items.map((item, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: two steps can lead to the same page.
    <li key={index} className={clsx(styles.item, index > 0 && index <= hidden && styles.hide)}>
      <Breadcrumb
        {...(index === last ? { ...controlProps, ref: current, 'aria-current': 'page', isLast: true } : linkTo(item))}
        text={item.text}
      />
    </li>
  ));
  const separator = <Icon name="angle-right" height="line" className={styles.icon} />;

  return (
    <nav aria-label={texts.breadcrumbs} {...rest} ref={root} className={clsx(styles['breadcrumb-group'], className)}>
      {hidden > 0 && hidden === last ? (
        <BreadcrumbMenu items={entries} title={items[last]?.text} />
      ) : (
        <ol className={styles['breadcrumb-group-list']}>
          {first}
          {hidden > 0 && (
            <li className={clsx(styles.ellipsis, styles.visible)}>
              <BreadcrumbMenu items={entries.slice(1, hidden + 1)} />
              {separator}
            </li>
          )}
          {others}
        </ol>
      )}
      <ol ref={copy} inert aria-hidden="true" className={clsx(styles['breadcrumb-group-list'], styles.ghost)}>
        <li className={clsx(styles.ellipsis, styles.visible)}>
          <Button variant="breadcrumb-group">…</Button>
          {separator}
        </li>
        {items.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two steps can lead to the same page.
          <li key={index} className={styles['ghost-item']}>
            <Breadcrumb text={item.text} isLast={index === last} isGhost />
          </li>
        ))}
      </ol>
      {tooltip}
    </nav>
  );
}
