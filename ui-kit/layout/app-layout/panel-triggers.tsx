/*
 * Turns drawers into descriptions of their buttons, and shows such descriptions as items of one
 * menu. Each `onToggle` already knows its drawer, so whoever renders it passes just the wanted
 * state. The menu hands its own button to the `ref` of each trigger, so that the focus can return
 * there when a panel has no button of its own.
 */
import type { ReactElement } from 'react';
import { mergeRefs } from 'react-aria';
import { ButtonDropdown } from '../../forms/button-dropdown/button-dropdown.tsx';
import type { IconName } from '../../icons/icons.tsx';
import { useTexts } from '../../texts.ts';
import type { Drawer } from './app-layout-props.ts';
import type { FocusControl } from './focus-control.ts';

/** A button that opens a panel and closes it. */
export interface PanelTrigger {
  picture: IconName | ReactElement;
  'aria-label': string;
  'aria-controls': string;
  'aria-expanded': boolean;
  badge?: boolean;
  /** Those of one kind of panel have the same. */
  ref?: FocusControl['refs']['toggle'];
  onToggle: (isOpen: boolean) => void;
}

/**
 * Drawers without `trigger` are left out and the order stays: three drawers, one of them without,
 * give two. Missing `drawers` give an empty list.
 */
export const drawerTriggers = (
  drawers: Drawer[] | undefined,
  ref: PanelTrigger['ref'],
  isOpen: (id: string) => boolean,
  onToggle: (id: string, isOpen: boolean) => void,
): PanelTrigger[] =>
  (drawers ?? []).flatMap(({ id, label, trigger, badge }) =>
    trigger
      ? {
          picture: trigger,
          'aria-label': label,
          'aria-controls': id,
          'aria-expanded': isOpen(id),
          badge,
          ref,
          onToggle: (wanted: boolean) => onToggle(id, wanted),
        }
      : [],
  );

/** Opens the panels whose buttons have no place of their own. */
export function TriggerMenu({ triggers }: { triggers: PanelTrigger[] }) {
  const texts = useTexts().pageFrame;
  if (triggers.length === 0) return null;
  return (
    <ButtonDropdown
      variant="icon"
      icon="ellipsis"
      aria-label={texts.moreDrawers}
      ref={mergeRefs<HTMLButtonElement>(...triggers.map(({ ref }) => ref))}
      items={triggers.map(({ 'aria-label': label, 'aria-expanded': checked, onToggle }) => ({
        label,
        checked,
        // Asks for the opposite of what the item shows, so a checked one closes its panel.
        onClick: () => onToggle(!checked),
      }))}
    />
  );
}
