/*
 * Renders the bar from a state that the page frames share, so it shows nothing until there is one.
 * The AI trigger and the navigation button come first, then the breadcrumbs, then the buttons of
 * the split panel and the drawers. Those last ones are built as one list, which is cut at the
 * number of places that the measured width allows; the rest goes into a menu. No open state is
 * kept here: each click hands the wanted state to a handler of the frame, and the buttons follow
 * when the shared state changes.
 */
import { clsx } from 'clsx';
import { type ComponentProps, Fragment, type ReactNode, useRef } from 'react';
import { useTexts } from '../../../texts.ts';
import { useMobile } from '../../../tokens/use-mobile.ts';
import { useWidth } from '../../../tokens/use-width.ts';
import { drawerTriggers, type PanelTrigger, TriggerMenu } from '../panel-triggers.tsx';
import { breadcrumbsSlot, useToolbarState } from './shared-toolbar.ts';
import type { ToolbarState } from './toolbar-state.ts';
import { ToolbarTrigger } from './toolbar-trigger.tsx';
import styles from './universal-toolbar.module.css';

interface UniversalToolbarProps extends ComponentProps<'nav'> {
  /** Those of the page frame that it stands in. Other frames put theirs into its second place. */
  breadcrumbs?: ReactNode;
  /** The AI drawer of that frame stands beside it. */
  besideAiDrawer: boolean;
  /**
   * Only adds a class to the bar; no scrolling is blocked from here.
   */
  disableBodyScroll?: boolean;
}

/** One bar for all page frames on the page: the path to the page, and what opens their panels. */
export function UniversalToolbar({ breadcrumbs, besideAiDrawer, disableBodyScroll, className, ...rest }: UniversalToolbarProps) {
  const texts = useTexts().pageFrame;
  const isMobile = useMobile();
  const toolbar = useRef<HTMLElement>(null);
  // A width of 800 pixels gives 10 places: half of it is 400, and 400 / 38 is 10.5, rounded down.
  // However narrow the bar is, one place remains.
  const places = useWidth(toolbar, placesFor);
  const { state, aiFrame } = useToolbarState();
  // Has to stay below the hooks: React needs the same ones in the same order on every render, also
  // while there is no state.
  if (!state) return null;

  // The order of this list decides who keeps a button: what comes last is the first to move into
  // the menu.
  const all = triggersOf(state, texts.splitPanel);
  // With 12 panels and 10 places, ten get a button and two go into the menu. As there is at least
  // one place, this is empty only when there are no panels at all, so the block below can depend
  // on it without losing the menu.
  const triggers = all.slice(0, places);
  const inMenu = all.slice(places);
  const withAi = besideAiDrawer && styles['with-ai-drawer'];
  const aiDrawer = aiFrame?.aiDrawer;
  // There is a button only if a frame has an AI drawer and that drawer has a trigger. Its open
  // state and its handler both come from aiFrame, which need not be there when state is.
  const aiTrigger = aiFrame && aiDrawer?.trigger && (
    <ToolbarTrigger
      ref={state.aiDrawerFocusRef}
      picture={aiDrawer.trigger}
      aria-label={aiDrawer.label}
      aria-controls={aiDrawer.id}
      aria-expanded={aiFrame.aiDrawerOpen}
      badge={aiDrawer.badge}
      selected={aiFrame.aiDrawerOpen}
      onClick={() => aiFrame.onAiDrawerToggle(!aiFrame.aiDrawerOpen)}
    />
  );
  // A trigger given as an element stands in a place of its own before the container, an icon name
  // beside the navigation button. Both places test this, so that the trigger is rendered in one of
  // them and not twice.
  const hasOwnAiPlace = typeof aiDrawer?.trigger === 'object';
  return (
    <nav
      {...rest}
      ref={toolbar}
      aria-label={texts.toolbar}
      className={clsx(styles['universal-toolbar'], withAi, disableBodyScroll && styles['disable-body-scroll'], className)}
    >
      {hasOwnAiPlace && <div className={styles['universal-toolbar-ai-custom']}>{aiTrigger}</div>}
      <div className={clsx(styles['toolbar-container'], withAi)}>
        {(state.hasNavigation || (aiTrigger && !hasOwnAiPlace)) && (
          <div className={styles['universal-toolbar-nav']}>
            {!hasOwnAiPlace && aiTrigger}
            {state.hasNavigation && (
              <ToolbarTrigger
                ref={state.navigationFocusRef}
                picture="menu"
                aria-label={state.ariaLabels?.navigation ?? texts.navigation}
                aria-expanded={state.navigationOpen ?? false}
                onClick={() => state.onNavigationToggle?.(!state.navigationOpen)}
              />
            )}
          </div>
        )}
        {state.hasBreadcrumbsPortal && (
          <div className={styles['universal-toolbar-breadcrumbs']}>
            <div className={styles['breadcrumbs-own']}>{breadcrumbs}</div>
            <div ref={breadcrumbsSlot} className={styles['breadcrumbs-discovered']} />
          </div>
        )}
        {triggers.length > 0 && (
          <div className={styles['universal-toolbar-drawers']}>
            <div className={styles[`drawers-${isMobile ? 'mobile' : 'desktop'}-triggers-container`]}>
              <div className={styles['drawers-trigger-content']}>
                {triggers.map(({ onToggle, ...trigger }, index) => (
                  <Fragment key={trigger['aria-controls']}>
                    {index > 0 && trigger.ref !== triggers[index - 1]?.ref && <div className={styles['group-divider']} />}
                    <div className={styles['drawers-trigger']}>
                      <ToolbarTrigger
                        {...trigger}
                        selected={trigger['aria-expanded']}
                        onClick={() => onToggle(!trigger['aria-expanded'])}
                      />
                    </div>
                  </Fragment>
                ))}
                <TriggerMenu triggers={inMenu} />
              </div>
            </div>
          </div>
        )}
      </div>
    </nav>
  );
}

/** Half of the toolbar belongs to the path. A button and the gap beside it take 38 pixels. */
const placesFor = (width: number) => Math.max(1, Math.floor(width / 2 / 38));

/**
 * Brings the split panel and the three kinds of drawers into one form, so that the toolbar can cut
 * and render them alike. The toolbar draws a divider where the refs of two neighbours differ, so
 * the ref handed in for a group also matters for where the dividers stand.
 */
function triggersOf(state: ToolbarState, splitPanel: string): PanelTrigger[] {
  const { splitPanelToggleProps: split } = state;
  // Without toggle props there is no split panel to open, and the list starts with the drawers.
  // The picture follows the side on which the panel stands.
  const splitPanelTrigger: PanelTrigger | undefined = split && {
    picture: split.position === 'side' ? 'view-vertical' : 'view-horizontal',
    'aria-label': splitPanel,
    'aria-controls': split.controlId,
    'aria-expanded': split.active,
    ref: state.splitPanelFocusRef,
    // A frame may leave out its handler; the button is then still there, but a click on it changes
    // nothing.
    onToggle: (isOpen) => state.onSplitPanelToggle?.(isOpen),
  };
  // Of the drawers, and of the bottom drawers, one can be open at a time: opening passes its id
  // and closing passes null. Global drawers can be open together, so they are looked up in a list,
  // and their handler gets the id with the wanted state: closing "a" calls it with "a" and false.
  return [
    ...(splitPanelTrigger ? [splitPanelTrigger] : []),
    ...drawerTriggers(
      state.drawers,
      state.drawersFocusRef,
      (id) => id === state.activeDrawerId,
      (id, isOpen) => state.onActiveDrawerChange?.(isOpen ? id : null),
    ),
    ...drawerTriggers(
      state.globalDrawers,
      state.globalDrawersFocusControl?.refs.toggle,
      (id) => state.activeGlobalDrawersIds?.includes(id) ?? false,
      (id, isOpen) => state.onActiveGlobalDrawersChange?.(id, isOpen),
    ),
    ...drawerTriggers(
      state.bottomDrawers,
      state.bottomDrawersFocusRef,
      (id) => id === state.activeGlobalBottomDrawerId,
      (id, isOpen) => state.onActiveGlobalBottomDrawerChange?.(isOpen ? id : null),
    ),
  ];
}
