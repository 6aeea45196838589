import { clsx } from 'clsx';
import { type ComponentProps, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { mergeProps } from 'react-aria';
import { focusBeside, placeOf } from '../../behaviour/focus-beside.ts';
import { usePresence } from '../../behaviour/use-presence.ts';
import { useTexts } from '../../texts.ts';
import { type Look, lookStyle, propertyStyle } from '../../tokens/properties.ts';
import { Flash, type FlashLine, type FlashProps } from './flash.tsx';
import styles from './flashbar.module.css';
import { NotificationBar } from './notification-bar.tsx';
import { slide } from './slide.ts';
import { useLeavingItems } from './use-leaving-items.ts';

export interface FlashMessage extends FlashProps {
  id: string;
}

export interface FlashbarProps extends Omit<ComponentProps<'div'>, 'children'> {
  /** The messages, the newest first. */
  items: readonly FlashMessage[];
  /** Lays several messages over each other, until the operator wants to see them all. */
  stacked?: boolean;
  /** It hangs over the page, and keeps no space below it. A message has one line, until the operator reads it or opens the stack. */
  floating?: boolean;
  /** Replaces the colours of the bar below a stack. */
  look?: Pick<Look, `${'background' | 'border-color' | 'color'}-${'default' | 'hover' | 'active'}`>;
}

/** How many messages of a collapsed stack can be seen. */
const depth = 3;

/** The news of a page: what was started has ended, or goes on. */
export function Flashbar({ items, stacked, floating, look, className, ...rest }: FlashbarProps) {
  const texts = useTexts();
  const list = useRef<HTMLUListElement>(null);
  const bar = useRef<HTMLDivElement>(null);
  const { shown, forget } = useLeavingItems(items);
  const [isExpanded, setExpanded] = useState(false);
  /** The pointer has come to a message. This lasts while it goes on to the bar, which would move away from it. */
  const [isRead, setRead] = useState(false);

  const isStack = stacked && items.length > 1;
  if (isExpanded && !isStack) setExpanded(false);
  const layout = isStack && (isExpanded ? 'expanded' : 'collapsed');
  const toggle = () => {
    slide([...(list.current?.children ?? []), bar.current] as HTMLElement[], () => setExpanded(!isExpanded));
  };

  const coversPage = floating && isExpanded;
  useEffect(() => {
    if (!coversPage) return;
    const closeOver = ({ target }: FocusEvent) => {
      const stack = list.current?.parentElement;
      // Menus and dialogs lie over it.
      const isInPage = (target as Element).closest('body > *') === stack?.closest('body > *');
      if (isInPage && !stack?.contains(target as Element)) setExpanded(false);
    };
    document.addEventListener('focusin', closeOver);
    return () => document.removeEventListener('focusin', closeOver);
  }, [coversPage]);

  return (
    <div
      {...mergeProps(rest, { onMouseLeave: () => setRead(false) })}
      className={clsx(
        styles.flashbar,
        isStack && styles.stack,
        layout === 'expanded' && styles.expanded,
        floating && styles.floating,
        items.length < depth && styles['short-list'],
        className,
      )}
    >
      {shown.length > 0 && (
        <ul
          ref={list}
          aria-label={texts.notifications}
          className={clsx(styles['flash-list'], layout && styles[layout])}
          style={propertyStyle('flashbar-', { 'stack-depth': depth })}
        >
          {shown.map((item) => (
            <Entry
              key={item.id}
              item={item}
              index={items.findIndex(({ id }) => id === item.id)}
              isCollapsed={layout === 'collapsed'}
              line={floating && (layout === 'expanded' || isRead ? 'whole' : 'cut')}
              onRead={() => setRead(true)}
              onFocusCovered={() => setExpanded(true)}
              onLeft={() => forget(item.id)}
            />
          ))}
        </ul>
      )}
      {isStack && <NotificationBar ref={bar} items={items} isExpanded={isExpanded} onClick={toggle} style={lookStyle(look)} />}
    </div>
  );
}

interface EntryProps {
  item: FlashMessage;
  /** Its place from the front, or -1 when it leaves. */
  index: number;
  isCollapsed: boolean;
  line: FlashLine;
  /** Called when the pointer comes to it. */
  onRead: () => void;
  /** Called when others come to lie over a message that has the focus. */
  onFocusCovered: () => void;
  /** Called when it has moved out. */
  onLeft: () => void;
}

function Entry({ item: { id, ...flash }, index, isCollapsed, line, onRead, onFocusCovered, onLeft }: EntryProps) {
  const entry = useRef<HTMLLIElement>(null);
  const isLeaving = index < 0;
  const isCovered = isCollapsed && index > 0;
  const { isPresent } = usePresence(!isLeaving, entry);

  const leave = useEffectEvent(onLeft);
  useEffect(() => {
    if (!isPresent) leave();
  }, [isPresent]);

  const showAll = useEffectEvent(onFocusCovered);
  useLayoutEffect(() => {
    if (!entry.current?.contains(document.activeElement)) return;
    if (isCovered) showAll();
    if (isLeaving) passFocusOn(entry.current);
  }, [isCovered, isLeaving]);

  if (!isPresent) return null;
  return (
    <li
      ref={entry}
      hidden={flash.hidden}
      inert={isLeaving || isCovered}
      onMouseEnter={onRead}
      className={clsx(isLeaving ? styles.leaving : styles.item, isCollapsed && index >= depth && styles['initial-hidden'])}
      style={propertyStyle('flashbar-', { 'stack-index': index })}
    >
      <Flash {...flash} line={line} isLeaving={isLeaving} />
    </li>
  );
}

/** To the next message, else to the one before, else to what is near in the page. */
function passFocusOn(entry: HTMLElement) {
  focusBeside(placeOf(entry), entry.parentElement?.querySelectorAll<HTMLElement>('[role="group"]'));
}
