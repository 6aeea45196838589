import { clsx } from 'clsx';
import { type ComponentProps, type KeyboardEvent, type MouseEvent, type ReactNode, useId, useLayoutEffect, useRef, useState } from 'react';
import { useLocale } from 'react-aria';
import { Button } from '../../forms/button/button.tsx';
import { useTexts } from '../../texts.ts';
import { type TabEntry, TabHeader, type TabHeaderProps } from './tab-header.tsx';
import styles from './tabs.module.css';
import { reveal, useTabScrolling } from './use-tab-scrolling.ts';

export interface Tab extends TabEntry {
  /** What the tab shows. */
  content?: ReactNode;
  /** The content is in the page also while another tab is shown, and keeps what was typed in it. */
  keepContent?: boolean;
}

export interface TabsProps extends Omit<ComponentProps<'div'>, 'onChange'>, Pick<TabHeaderProps, 'look' | 'lineLook'> {
  tabs: readonly Tab[];
  /** The value of the tab that is shown. */
  value: string;
  onChange?: (value: string) => void;
  /** Called when a tab with an `href` is followed in this window. Prevent the event's default to show another page without loading it. */
  onFollow?: (event: MouseEvent<HTMLElement>, tab: Tab) => void;
  /** Stand at the end of the row of tabs. */
  actions?: ReactNode;
  /** For tabs that fill a container without paddings. */
  inContainer?: boolean;
  /** Makes them as high as what they stand in; the content scrolls. */
  fitHeight?: boolean;
  disableContentPaddings?: boolean;
}

/** Several contents in one place, of which one is shown. They need an `aria-label`. */
export function Tabs({
  tabs,
  value,
  onChange,
  onFollow,
  actions,
  inContainer,
  fitHeight,
  disableContentPaddings,
  look,
  lineLook,
  className,
  'aria-label': label,
  'aria-labelledby': labelledBy,
  ...rest
}: TabsProps) {
  const texts = useTexts();
  const baseId = useId();
  const tabId = (index: number) => `${baseId}-tab-${index}`;
  const panelId = (index: number) => `${baseId}-panel-${index}`;
  const { direction } = useLocale();
  const list = useRef<HTMLDivElement>(null);
  const { isOverflowing, isAtStart, isAtEnd, lookAtEnds, turn } = useTabScrolling(list);
  const [focused, setFocused] = useState<string>();

  const active = tabs.find((tab) => tab.value === value) ?? tabs[0];
  // The Tab key stops at one tab and its own controls: the one that has the focus, else the active one.
  const stop = tabs.find((tab) => tab.value === focused) ?? active;

  const activeIndex = active ? tabs.indexOf(active) : -1;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the scroll buttons take room from the tabs.
  useLayoutEffect(() => {
    const entry = list.current?.children[activeIndex];
    if (entry) reveal(entry as HTMLElement);
  }, [activeIndex, isOverflowing]);

  const moveFocus = (event: KeyboardEvent<HTMLElement>) => {
    const entries = [...event.currentTarget.children];
    const current = entries.findIndex((entry) => entry.contains(event.target as Element));
    // An open menu has its own keys, and stands elsewhere in the page.
    if (current < 0 || event.defaultPrevented || event.altKey || event.ctrlKey || event.metaKey) return;
    const forward = direction === 'rtl' ? -1 : 1;
    const places: Record<string, number> = { ArrowRight: current + forward, ArrowLeft: current - forward, Home: 0, End: -1 };
    const place = places[event.key];
    if (place === undefined) return;
    event.preventDefault();
    entries
      .at(place % entries.length)
      ?.querySelector<HTMLElement>('[role="tab"]')
      ?.focus();
  };

  const scrollButton = (side: 'left' | 'right') => {
    const isLeft = side === 'left';
    const isUsable = !(isLeft ? isAtStart : isAtEnd);
    return (
      <div
        className={clsx(
          styles['pagination-button'],
          styles[`pagination-button-${side}`],
          isUsable && styles[`pagination-button-${side}-scrollable`],
        )}
      >
        {/* The keyboard needs no button: the list follows the focus. */}
        <Button
          variant="inline-icon"
          icon={`angle-${side}`}
          aria-label={isLeft ? texts.previousTabs : texts.nextTabs}
          tabIndex={-1}
          disabled={!isUsable}
          onClick={() => turn(isLeft ? 'start' : 'end')}
        />
      </div>
    );
  };

  const panels = tabs.map((tab, index) => (
    <div
      key={tab.value}
      id={panelId(index)}
      role="tabpanel"
      aria-labelledby={tabId(index)}
      // biome-ignore lint/a11y/noNoninteractiveTabindex: what is shown may have nothing else that the keyboard could reach and scroll.
      tabIndex={0}
      className={clsx(styles['tabs-content'], tab === active && styles['tabs-content-active'])}
    >
      {(tab === active || tab.keepContent) && tab.content}
    </div>
  ));
  const withPaddings = !disableContentPaddings && styles['with-paddings'];

  return (
    <div {...rest} className={clsx(styles.tabs, fitHeight && styles['fit-height'], className)}>
      {/* A list of tabs holds nothing but tabs. It owns them where they stand among their menus and buttons. */}
      <div role="tablist" aria-label={label} aria-labelledby={labelledBy} aria-owns={tabs.map((_, index) => tabId(index)).join(' ')} />
      <div className={styles['tabs-header']}>
        <div className={styles['tab-header-scroll-container']}>
          {isOverflowing && scrollButton('left')}
          {/* biome-ignore lint/a11y/noStaticElementInteractions: it only hears of the keys and the focus of the tabs. */}
          <div
            ref={list}
            onKeyDown={moveFocus}
            onBlur={({ currentTarget, relatedTarget }) => !currentTarget.contains(relatedTarget) && setFocused(undefined)}
            onScroll={lookAtEnds}
            className={styles['tabs-header-list']}
          >
            {tabs.map((tab, index) => (
              <TabHeader
                key={tab.value}
                tab={tab}
                id={tabId(index)}
                panelId={panelId(index)}
                isActive={tab === active}
                tabIndex={tab === stop ? 0 : -1}
                onFocus={() => setFocused(tab.value)}
                onChoose={() => onChange?.(tab.value)}
                onFollow={(event) => onFollow?.(event, tab)}
                {...{ look, lineLook }}
              />
            ))}
          </div>
          {isOverflowing && scrollButton('right')}
        </div>
        {actions && <div className={styles['actions-container']}>{actions}</div>}
      </div>
      <div className={clsx(styles['tabs-content-wrapper'], !inContainer && withPaddings)}>
        {inContainer ? <div className={clsx(styles['tabs-container-content-wrapper'], withPaddings)}>{panels}</div> : panels}
      </div>
    </div>
  );
}
