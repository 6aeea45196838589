import { clsx } from 'clsx';
import { type ComponentProps, createContext, type MouseEvent, type ReactNode, useContext, useId, useState } from 'react';
import { inNewWindow, isPlainClick } from '../../behaviour/follow.ts';
import { Icon } from '../../display/icon/icon.tsx';
import { useTexts } from '../../texts.ts';
import { FrameContext } from '../app-layout/frame.ts';
import { ExpandableSection } from '../expandable-section/expandable-section.tsx';
import styles from './navigation-list.module.css';

interface Page {
  text: string;
  href: string;
  /** What stands at the end of the row, like a badge with a count. */
  info?: ReactNode;
  /** Opens in a new window, and says so. */
  external?: boolean;
}

interface NavigationLink extends Page {
  type?: 'link';
}

/** A link with pages under it. */
interface LinkGroup extends Page {
  type: 'link-group';
  items: NavigationItem[];
  defaultExpanded?: boolean;
}

/** Open at first, unless it says otherwise. */
interface Section {
  type: 'section';
  text: string;
  items: NavigationItem[];
  defaultExpanded?: boolean;
}

/** Always open. */
interface SectionGroup {
  type: 'section-group';
  text: string;
  items: NavigationItem[];
}

export type NavigationItem = NavigationLink | LinkGroup | Section | SectionGroup | { type: 'divider' };

interface NavigationHeader {
  href: string;
  /** Without a text the logo is as wide as the list, and has to say the name itself. */
  text?: string;
  logo?: ReactNode;
}

export interface NavigationListProps extends ComponentProps<'nav'> {
  header?: NavigationHeader;
  /** Stands above the links, like a field that finds them. */
  itemsControl?: ReactNode;
  items: NavigationItem[];
  /** Where the operator is. What holds the link to this page opens. */
  activeHref?: string;
  /** Hears of each link that is followed in this window, and can keep the browser from it with `event.preventDefault()`. */
  onFollow?: (event: MouseEvent<HTMLAnchorElement>, item: Page | NavigationHeader) => void;
}

interface Navigation extends Pick<NavigationListProps, 'onFollow'> {
  activePage?: Page;
}

const NavigationContext = createContext<Navigation>({});

/** Leads to the pages of the application. */
export function NavigationList({ header, itemsControl, items, activeHref, onFollow, className, ...rest }: NavigationListProps) {
  const { hasToolbar } = useContext(FrameContext);
  return (
    <NavigationContext value={{ activePage: findPage(items, activeHref), onFollow }}>
      <nav aria-label={header?.text} {...rest} className={clsx(styles.root, hasToolbar && styles['with-toolbar'], className)}>
        {header && (
          <>
            <div className={styles.header}>
              <a
                href={header.href}
                onClick={(event) => isPlainClick(event) && onFollow?.(event, header)}
                className={clsx(styles['header-link'], header.logo && styles['header-link--has-logo'])}
              >
                {header.logo && (
                  <span className={clsx(styles['header-logo'], !header.text && styles['header-logo--stretched'])}>{header.logo}</span>
                )}
                {header.text && <span className={styles['header-link-text']}>{header.text}</span>}
              </a>
            </div>
            <div className={clsx(styles.divider, styles['divider-header'])} />
          </>
        )}
        {itemsControl && <div className={styles['items-control']}>{itemsControl}</div>}
        <div className={styles['list-container']}>
          <List items={items} isOutermost className={clsx(styles['list-variant-root'], styles['list-variant-root--first'])} />
        </div>
      </nav>
    </NavigationContext>
  );
}

interface ListProps extends ComponentProps<'ul'> {
  items: NavigationItem[];
  /** There is no room before it, which the carets of its groups could stand in. */
  isOutermost?: boolean;
}

function List({ items, isOutermost, className, ...rest }: ListProps) {
  const names = items.map((item) => ('href' in item ? item.href : 'text' in item ? item.text : ''));
  // Several can have the same name, like the sections of two devices.
  const keyAt = (index: number) => `${names[index]} ${names.slice(0, index).filter((name) => name === names[index]).length}`;
  return (
    <ul {...rest} className={clsx(styles.list, className)}>
      {items.map((item, index) => (
        <li key={keyAt(index)} className={styles['list-item']}>
          <Item item={item} isOutermost={isOutermost} />
        </li>
      ))}
    </ul>
  );
}

function Item({ item, isOutermost }: { item: NavigationItem; isOutermost?: boolean }) {
  const titleId = useId();
  if (item.type === 'divider') return <hr className={clsx(styles.divider, styles['divider-default'])} />;
  if (item.type === 'section' || item.type === 'link-group') return <Group item={item} isOutermost={isOutermost} />;
  if (item.type !== 'section-group') return <PageLink item={item} />;
  return (
    <>
      <h2 id={titleId} className={styles['section-group']}>
        {item.text}
      </h2>
      <List items={item.items} isOutermost={isOutermost} aria-labelledby={titleId} className={styles['list-variant-section-group']} />
    </>
  );
}

function Group({ item, isOutermost }: { item: Section | LinkGroup; isOutermost?: boolean }) {
  const { activePage } = useContext(NavigationContext);
  const isSection = item.type === 'section';
  const kind = isSection ? 'section' : 'expandable-link-group';
  const holdsActive = activePage !== undefined && findPage([item], activePage.href) === activePage;
  const [isExpanded, setExpanded] = useState(holdsActive || (item.defaultExpanded ?? isSection));
  // Opens for another page, and for a link that is added after its page is shown. The operator may close it again.
  const activeHref = holdsActive ? activePage.href : undefined;
  const [lastHref, setLastHref] = useState(activeHref);
  if (activeHref !== lastHref) {
    setLastHref(activeHref);
    if (holdsActive) setExpanded(true);
  }
  return (
    <ExpandableSection
      variant={isSection ? 'footer' : 'navigation'}
      header={isSection ? item.text : <PageLink item={item} />}
      expanded={isExpanded}
      onChange={setExpanded}
      className={clsx(styles[kind], isOutermost && styles[`${kind}--no-ident`])}
    >
      <List items={item.items} className={clsx(!isSection && styles['list-variant-expandable-link-group'])} />
    </ExpandableSection>
  );
}

function PageLink({ item }: { item: Page }) {
  const texts = useTexts();
  const { activePage, onFollow } = useContext(NavigationContext);
  const isActive = item === activePage;
  return (
    <div className={styles['link-row']}>
      <a
        href={item.href}
        aria-current={isActive ? 'page' : undefined}
        {...(item.external ? inNewWindow(texts) : { onClick: (event) => isPlainClick(event) && onFollow?.(event, item) })}
        className={clsx(styles.link, isActive && styles['link-active'])}
      >
        {item.text}
        {item.external && <Icon name="external" height="line" className={styles['external-icon']} />}
      </a>
      {item.info && <span className={styles.info}>{item.info}</span>}
    </div>
  );
}

/** The first one that leads there: only one link is that of the current page. */
function findPage(items: NavigationItem[], href: string | undefined): Page | undefined {
  for (const item of items) {
    if ('href' in item && item.href === href) return item;
    const found = 'items' in item && findPage(item.items, href);
    if (found) return found;
  }
  return undefined;
}
