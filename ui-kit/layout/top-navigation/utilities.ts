import type { MouseEvent } from 'react';
import { isPlainClick } from '../../behaviour/follow.ts';
import type { MenuEntry } from '../../forms/button-dropdown/menu-entries.tsx';
import type { IconName } from '../../icons/icons.tsx';

/** What leads somewhere, or does something. */
interface Destination {
  href?: string;
  /** Opens in a new window, and says so. */
  external?: boolean;
  onClick?: (event: MouseEvent<HTMLElement>) => void;
}

interface Named {
  /** Its name. No two have the same. */
  text: string;
  icon?: IconName;
  /** Shows only the icon in the bar. */
  iconOnly?: boolean;
}

export interface ActionUtility extends Named, Destination {
  type: 'link' | 'primary-button';
}

export interface MenuUtility extends Named {
  type: 'menu';
  items: readonly MenuEntry[];
  /** Stands over the items. */
  header?: { title: string; description?: string };
}

export type Utility = ActionUtility | MenuUtility;

export type OnFollow = (event: MouseEvent<HTMLElement>, item: { href: string }) => void;

/** The same record, but its links, and those of its items, tell when they are followed in this window. */
export function withFollow<Entry extends Destination | { items: readonly object[] }>(entry: Entry, onFollow?: OnFollow): Entry {
  if ('items' in entry) return { ...entry, items: entry.items.map((item) => withFollow(item, onFollow)) };
  const { href, external, onClick } = entry;
  return {
    ...entry,
    onClick(event: MouseEvent<HTMLElement>) {
      onClick?.(event);
      if (href !== undefined && !external && isPlainClick(event)) onFollow?.(event, { href });
    },
  };
}
