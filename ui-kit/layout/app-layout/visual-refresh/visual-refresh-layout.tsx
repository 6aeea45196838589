/*
 * Lays out the page as one grid of navigation, main part, split panel and a side at the end, and
 * turns state and measured sizes into CSS classes and custom properties. What is open and how wide
 * it is comes from `useLayoutState`; the heights of header, footer, bar, notifications and split
 * panel are measured here. The flags computed before the markup decide both where buttons stand
 * and which gaps the content gets, so the two have to come from the same flags. While `isCovered`
 * holds, the mobile bar, the main part and the split panel are inert.
 */
import { clsx } from 'clsx';
import { useRef, useState } from 'react';
import { useTexts } from '../../../texts.ts';
import { propertyStyle } from '../../../tokens/properties.ts';
import { useWidth } from '../../../tokens/use-width.ts';
import type { AppLayoutProps } from '../app-layout-props.ts';
import { FrameContext } from '../frame.ts';
import { drawerTriggers, type PanelTrigger } from '../panel-triggers.tsx';
import { SplitPanelSlot } from '../split-panel-slot.tsx';
import { useCover } from '../use-cover.ts';
import { useHeight } from '../use-height.ts';
import { useLayoutState } from '../use-layout-state.ts';
import { pageScroller, useStickyInsets } from '../use-sticky-insets.ts';
import { EndSide } from './end-side.tsx';
import { SidePanel } from './side-panel.tsx';
import { Trigger, Triggers } from './triggers.tsx';
import { useOpeningMotion } from './use-opening-motion.ts';
import styles from './visual-refresh-layout.module.css';

/** How wide a column of round buttons is, in pixels. */
const buttonColumn = 60;
/** What stands beside the content: a gap and a column of buttons on each side. */
const besideContent = 2 * (40 + buttonColumn);

/** Panels stand at the sides of the page, from top to bottom. Round buttons beside the content open them, on mobile those of a bar on top. */
export function VisualRefreshLayout(props: AppLayoutProps) {
  const { navigation, breadcrumbs, notifications, contentHeader, splitPanel, contentType = 'default' } = props;
  const { maxContentWidth, darkHeader = false, disableContentPaddings = false, disableBodyScroll = false } = props;
  const texts = useTexts().pageFrame;
  const root = useRef<HTMLDivElement>(null);
  // Rounded to whole pixels. It goes to the stylesheet as `layout-width` and also decides how many
  // buttons fit into the mobile bar.
  const width = useWidth(root, Math.round);
  // `besideContent` comes to 2 * (40 + 60) = 200 pixels. It follows `buttonColumn`, which
  // `startWidth` uses too, so a wider column has to be changed in one place.
  const layout = useLayoutState(props, root, besideContent);
  const { isMobile, isCovered, drawers, activeDrawer, navigationOpen, splitPanelOpen, splitPanelPosition, sizing } = layout;
  // This hangs on the same flag that makes parts of the page inert further down, so both begin and
  // end together.
  useCover(isCovered, layout.closeCover, styles['block-body-scroll']);

  // These two heights enter the sticky insets only when the page itself scrolls. The stylesheet
  // gets them in either case.
  const above = useHeight(props.pageHeader);
  const below = useHeight(props.pageFooter);
  const mobileToolbar = useRef<HTMLElement>(null);
  // The bar exists on mobile alone, and the top inset adds this height without asking for
  // `isMobile`. It therefore relies on 0 while there is no bar.
  const mobileToolbarHeight = useHeight(mobileToolbar);
  const notificationsPlace = useRef<HTMLDivElement>(null);
  // This is the outer element, the one that sticks, so its height is what the content has to keep
  // clear of.
  const notificationsHeight = useHeight(notificationsPlace);
  // There may be none in it at the moment.
  const notificationsContent = useRef<HTMLDivElement>(null);
  // The inner element is measured because `notifications` is set even for a flashbar without
  // messages. With a height of 0 the page gets the classes of one without notifications.
  const hasNotifications = useHeight(notificationsContent) > 0;

  const isSideways = splitPanelPosition === 'side';
  const splitPanelPlace = useRef<HTMLDivElement>(null);
  const splitPanelHeight = useHeight(splitPanelPlace);
  // At the side the panel takes nothing from the foot of the page, whatever its own height is. The
  // bottom inset, `split-panel-height` and the side at the end all use this value.
  const atFoot = isSideways ? 0 : splitPanelHeight;
  // From this height it grows when it opens.
  const [closedHeight, setClosedHeight] = useState(0);
  // Setting state while rendering makes React render again at once, and the comparison keeps that
  // from going on for ever. While the panel is open the value stands still: closed at 40 pixels
  // and opened to 300, it remains 40.
  if (!splitPanelOpen && closedHeight !== atFoot) setClosedHeight(atFoot);

  const startSide = useRef<HTMLDivElement>(null);
  const isNavigationMoving = useOpeningMotion(navigationOpen, startSide);
  // The flag adds the class `animating` to the panel while it holds. The ref has to be on the
  // element that moves, which here is the slot itself.
  const isSplitPanelMoving = useOpeningMotion(splitPanelOpen, splitPanelPlace);

  // This button is offered only when the panel stands at the side. The slot hears of it through
  // `hasOwnOpener`, so the two conditions have to stay the same.
  const splitPanelTrigger: PanelTrigger = {
    picture: 'view-vertical',
    'aria-label': texts.splitPanel,
    'aria-controls': layout.splitPanelControlId,
    'aria-expanded': splitPanelOpen,
    ref: layout.splitPanelFocusControl.refs.toggle,
    onToggle: layout.onSplitPanelToggle,
  };
  // The split panel comes first, then the drawers in their given order. Opening a drawer passes on
  // its id and closing it passes null, so at most one drawer is active.
  const triggers = [
    ...(splitPanel && isSideways ? [splitPanelTrigger] : []),
    ...drawerTriggers(
      drawers,
      layout.drawersFocusControl.refs.toggle,
      (id) => id === activeDrawer?.id,
      (id, isOpen) => layout.onActiveDrawerChange(isOpen ? id : null),
    ),
  ];
  const hasNavigationTrigger = Boolean(navigation) && !props.navigationTriggerHide;
  // The same element goes into the mobile bar or beside the content, depending on `isMobile`. It
  // carries the ref through which the focus returns, so it must not be rendered in both places at
  // once.
  const navigationTrigger = hasNavigationTrigger && (
    <Trigger
      ref={layout.navigationFocusControl.refs.toggle}
      picture="menu"
      aria-label={layout.ariaLabels.navigation}
      aria-controls={layout.navigationId}
      aria-expanded={navigationOpen}
      onToggle={layout.onNavigationToggle}
    />
  );

  const hasOpenDrawer = activeDrawer !== undefined;
  // A split panel at the foot does not count here, even when it is open, because it takes no room
  // at the end.
  const isEndOpen = hasOpenDrawer || (isSideways && splitPanelOpen);
  /** The only button at the end goes while its panel is open. */
  const hasEndTriggers = triggers.length > 1 || triggers.some((trigger) => !trigger['aria-expanded']);
  // Both flags speak of buttons that stand beside the content, which needs a wide window and a
  // closed side. With one drawer, open, `triggers` has length 1 and nothing unexpanded, so
  // `hasEndTriggers` is false; with two it is true in any case.
  const hasButtonsAtStart = !isMobile && hasNavigationTrigger && !navigationOpen;
  const hasButtonsAtEnd = !isMobile && hasEndTriggers && !isEndOpen;
  // An open navigation of 280 pixels gives 280. A closed one gives 60 where its button stands
  // beside the content, and 0 on mobile or without a button.
  const startWidth = navigationOpen ? layout.navigationWidth : hasButtonsAtStart ? buttonColumn : 0;

  // Header and footer count only when the page scrolls, since a frame that scrolls by itself has
  // them outside its scroller. With a header of 50 and sticky notifications of 40 the top inset is
  // 90 in a wide window, but 40 when `disableBodyScroll` is set. On mobile the notifications are
  // left out.
  const stickyInsets = useStickyInsets(
    disableBodyScroll ? root : pageScroller,
    isCovered,
    (disableBodyScroll ? 0 : above) + mobileToolbarHeight + (props.stickyNotifications && !isMobile ? notificationsHeight : 0),
    (disableBodyScroll ? 0 : below) + atFoot,
  );
  // A missing `maxContentWidth` is written as `0px`, which is not meant as a limit: the class
  // `has-max-content-width` is left off then. That class asks for undefined, so an explicit 0
  // still sets it.
  const properties = propertyStyle('', {
    'header-height': `${above}px`,
    'footer-height': `${below}px`,
    'layout-width': `${width}px`,
    'main-offset-left': `${startWidth}px`,
    'max-content-width': `${maxContentWidth ?? 0}px`,
    'min-content-width': `${layout.minContentWidth}px`,
    'navigation-width': `${layout.navigationWidth}px`,
    'tools-width': `${sizing('tools').size}px`,
    'split-panel-height': `${atFoot}px`,
  });
  // Goes together with `inert` on the same elements. When nothing is covered it is false, which
  // `clsx` leaves out.
  const covered = isCovered && styles.unfocusable;
  const context = darkHeader && 'brennui-context-content-header';

  // The order of the markup gives the order of the Tab key: bar, navigation, main part, split
  // panel, end. Breadcrumbs go either into the bar or into the main part, by `isMobile`. Half of
  // the bar is divided into places of 40 pixels, less one: a width of 688 gives 8 - 1 = 7, and
  // below 160 at least 1 remains. The slot of the split panel keeps its place in the tree when the
  // position changes, which lets React keep what was typed into it.
  return (
    <FrameContext value={{ hasToolbar: false, isMobile, hasDarkHeader: darkHeader }}>
      <div
        ref={root}
        className={clsx(
          styles.layout,
          contentType !== 'default' && styles[`content-type-${contentType}`],
          maxContentWidth !== undefined && styles['has-max-content-width'],
          hasNotifications && styles['content-first-child-notifications'],
          !hasNotifications && !contentHeader && styles['content-first-child-main'],
          breadcrumbs && styles['has-breadcrumbs'],
          contentHeader ? styles['has-header'] : styles['is-overlap-disabled'],
          !hasButtonsAtStart && styles['has-content-gap-left'],
          !hasButtonsAtEnd && styles['has-content-gap-right'],
          disableContentPaddings && [
            styles['disable-content-paddings'],
            hasButtonsAtStart && styles['has-left-toggles-gutter'],
            hasButtonsAtEnd && styles['has-right-toggles-gutter'],
          ],
          disableBodyScroll && styles['disable-body-scroll'],
        )}
        style={properties}
      >
        <div className={styles.background}>
          <div className={clsx(styles['scrolling-background'], context)} />
        </div>
        {isMobile && (breadcrumbs || hasNavigationTrigger || triggers.length > 0) && (
          <section
            ref={mobileToolbar}
            aria-label={texts.toolbar}
            inert={isCovered}
            className={clsx(styles['mobile-toolbar'], !darkHeader && styles['remove-high-contrast-header'], covered)}
          >
            {navigationTrigger && <div className={styles['mobile-toolbar-nav']}>{navigationTrigger}</div>}
            <div className={styles['mobile-toolbar-breadcrumbs']}>{breadcrumbs}</div>
            {triggers.length > 0 && (
              <div className={clsx(styles['mobile-toolbar-tools'], styles['drawers-mobile-triggers-container'])}>
                {/* Half of the bar belongs to the path. */}
                <Triggers triggers={triggers} places={Math.max(Math.floor(width / 2 / 40) - 1, 1)} />
              </div>
            )}
          </section>
        )}
        {navigation && (
          <div ref={startSide} className={styles['navigation-container']}>
            {navigationTrigger && !isMobile && (
              <nav
                aria-label={layout.ariaLabels.navigation}
                className={clsx(
                  styles['show-navigation'],
                  navigationOpen && styles['is-navigation-open'],
                  isNavigationMoving && styles.animating,
                )}
              >
                {navigationTrigger}
              </nav>
            )}
            <SidePanel
              kind="navigation"
              id={layout.navigationId}
              label={layout.ariaLabels.navigation}
              isOpen={navigationOpen}
              isMoving={isNavigationMoving}
              onClose={() => layout.onNavigationToggle(false)}
              focusControl={layout.navigationFocusControl}
            >
              {navigation}
            </SidePanel>
          </div>
        )}
        <main inert={isCovered} className={clsx(styles['main-landmark'], covered)} style={stickyInsets}>
          {notifications && (
            <div
              ref={notificationsPlace}
              className={clsx(
                styles.notifications,
                hasNotifications && styles['has-notification-content'],
                props.stickyNotifications && styles['sticky-notifications'],
                darkHeader && styles['high-contrast'],
                context,
              )}
            >
              <div ref={notificationsContent}>{notifications}</div>
            </div>
          )}
          {breadcrumbs && !isMobile && <div className={clsx(styles.breadcrumbs, context)}>{breadcrumbs}</div>}
          {contentHeader && <header className={clsx(styles.content, context)}>{contentHeader}</header>}
          <div
            className={clsx(
              styles.container,
              disableContentPaddings && styles['disable-content-paddings'],
              navigationOpen && styles['is-navigation-open'],
              hasOpenDrawer && styles['has-active-drawer'],
              isSideways && splitPanelOpen && [styles['split-panel-position-side'], styles['is-split-panel-open']],
            )}
          >
            {props.children}
          </div>
        </main>
        {splitPanel && (
          <SplitPanelSlot
            ref={splitPanelPlace}
            layout={layout}
            frame={{ hasOwnOpener: isSideways, hasButtonsAtStart, hasButtonsAtEnd, disableContentPaddings }}
            inert={isCovered}
            className={clsx(
              styles[`split-panel-${splitPanelPosition}`],
              splitPanelOpen && styles['is-split-panel-open'],
              isSplitPanelMoving && styles.animating,
              !isMobile && navigationOpen && styles['is-navigation-open'],
              !isMobile && hasOpenDrawer && styles['has-open-drawer'],
              disableBodyScroll && styles['disable-body-scroll'],
              covered,
            )}
            style={propertyStyle('split-panel-', {
              'min-width': `${sizing(layout.splitPanelControlId).min}px`,
              'max-width': `${sizing(layout.splitPanelControlId).max}px`,
              'reported-size': `${sizing(layout.splitPanelControlId, 'foot').size}px`,
              'reported-header-size': `${closedHeight}px`,
            })}
          >
            {splitPanel}
          </SplitPanelSlot>
        )}
        <EndSide layout={layout} triggers={triggers} hasTriggers={hasEndTriggers} isOpen={isEndOpen} atFoot={atFoot} />
      </div>
    </FrameContext>
  );
}
