import { clsx } from 'clsx';
import { type KeyboardEvent, type MouseEvent, type ReactNode, useId, useRef } from 'react';
import { mergeProps } from 'react-aria';
import { passFocusOn } from '../../behaviour/focus-beside.ts';
import { isPlainClick } from '../../behaviour/follow.ts';
import { useTooltip } from '../../display/tooltip/tooltip.tsx';
import { Button } from '../../forms/button/button.tsx';
import { ButtonDropdown, type ButtonDropdownProps } from '../../forms/button-dropdown/button-dropdown.tsx';
import { useTexts } from '../../texts.ts';
import { type Look, lookStyle, type PropertyValues, propertyStyle } from '../../tokens/properties.ts';
import styles from './tabs.module.css';
import { reveal } from './use-tab-scrolling.ts';

export interface TabEntry {
  value: string;
  label: ReactNode;
  /** Makes the tab a link to this address. */
  href?: string;
  /** Why the tab cannot be chosen. The keyboard still reaches it, so that everybody can learn the reason. */
  disabledReason?: string | false;
  /** What else can be done with what the tab stands for. */
  menu?: ButtonDropdownProps['items'];
  /** Gives the tab a button that dismisses it. */
  onDismiss?: () => void;
}

export interface TabHeaderProps {
  tab: TabEntry;
  id: string;
  panelId: string;
  isActive: boolean;
  tabIndex: 0 | -1;
  onFocus: () => void;
  onChoose: () => void;
  onFollow: (event: MouseEvent<HTMLElement>) => void;
  look?: Pick<
    Look,
    | `${'background' | 'border-color' | 'color'}-${'default' | 'hover' | 'active' | 'disabled'}`
    | `focus-ring-border-${'color' | 'radius' | 'width'}`
  >;
  /** Another look of the lines under the active tab and between the tabs. */
  lineLook?: PropertyValues<'style-tabs-'>;
}

/** A tab with its menu and the button that dismisses it. */
export function TabHeader({ tab, id, panelId, isActive, tabIndex, onFocus, onChoose, onFollow, look, lineLook = {} }: TabHeaderProps) {
  const { label, href, disabledReason, menu, onDismiss } = tab;
  const texts = useTexts();
  const ownId = useId();
  const link = useRef<HTMLButtonElement>(null);
  const reason = useTooltip(disabledReason, link);

  const choose = (event: MouseEvent<HTMLElement>) => {
    // A finger cannot hover.
    if (disabledReason) reason.show();
    else if (href === undefined) onChoose();
    else if (isPlainClick(event)) onFollow(event);
  };
  const onKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    // A link by itself hears of Enter only.
    if (event.key !== ' ' || href === undefined) return;
    event.preventDefault();
    if (!event.repeat) event.currentTarget.click();
  };

  const Element = (href === undefined ? 'button' : 'a') as 'button';
  const kind = href === undefined ? { type: 'button' as const } : { href: disabledReason ? undefined : href };
  const state = clsx(isActive && styles['tabs-tab-active'], disabledReason && styles['tabs-tab-disabled']);
  /** "More actions, Images": the control's own words, then those of the tab. */
  const control = (name: string, text: string) => ({
    id: ownId + name,
    'aria-label': text,
    'aria-labelledby': `${ownId + name} ${id}`,
    tabIndex,
  });
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only hears of the focus of what is in it.
    <div
      ref={keepFocusNear}
      onFocus={({ target, currentTarget }) => {
        onFocus();
        // A tab that moved away under the pointer would miss the press.
        if (target.matches(':focus-visible')) reveal(currentTarget);
      }}
      className={styles['tabs-tab']}
    >
      <div className={clsx(styles['tabs-tab-header-container'], state)} style={propertyStyle('style-tabs-', lineLook)}>
        <Element
          {...kind}
          {...mergeProps(reason.controlProps, { onKeyDown })}
          ref={link}
          id={id}
          role="tab"
          aria-selected={isActive}
          aria-controls={panelId}
          aria-disabled={Boolean(disabledReason) || undefined}
          aria-describedby={disabledReason ? `${ownId}reason` : undefined}
          tabIndex={tabIndex}
          onClick={choose}
          className={clsx(styles['tabs-tab-link'], state)}
          style={lookStyle(look)}
        >
          <span className={styles['tabs-tab-label']}>{label}</span>
          {disabledReason && (
            <span id={`${ownId}reason`} hidden>
              {disabledReason}
            </span>
          )}
        </Element>
        {menu && (
          <span className={styles['tabs-tab-action']}>
            <ButtonDropdown variant="inline-icon" icon="ellipsis" items={menu} {...control('menu', texts.moreActions)} />
          </span>
        )}
        {onDismiss && (
          <span className={styles['tabs-tab-dismiss']}>
            <Button variant="inline-icon" icon="close" onClick={onDismiss} {...control('dismiss', texts.dismiss)} />
          </span>
        )}
      </div>
      {reason.tooltip}
    </div>
  );
}

/** The tab beside one that is dismissed gets the focus. */
function keepFocusNear(entry: HTMLElement | null) {
  const list = entry?.parentElement;
  // All the tabs may have gone together.
  return passFocusOn(entry, () => (list?.isConnected ? list.querySelectorAll<HTMLElement>('[role="tab"]') : []));
}
