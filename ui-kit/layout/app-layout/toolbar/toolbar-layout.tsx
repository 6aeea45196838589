/*
 * Lays out a whole page: a toolbar on top, then drawers, navigation, main content and split panel
 * around each other. `useLayoutState` says what is open and how large; together with measured
 * heights this becomes pixel offsets, given to the panels as inline styles and to sticky content
 * as insets. While one drawer is expanded the other places get the `hidden` class, and the scroll
 * position is kept for afterwards. The toolbar is shared between frames, so a frame may draw it or
 * only send its breadcrumbs to it.
 */
import { clsx } from 'clsx';
import { useLayoutEffect, useRef } from 'react';
import { createPortal } from 'react-dom';
import { propertyStyle } from '../../../tokens/properties.ts';
import type { AppLayoutProps, Drawer } from '../app-layout-props.ts';
import { FrameContext } from '../frame.ts';
import { SplitPanelSlot } from '../split-panel-slot.tsx';
import { useCover } from '../use-cover.ts';
import { useHeight } from '../use-height.ts';
import { useLayoutState } from '../use-layout-state.ts';
import { pageScroller, useStickyInsets } from '../use-sticky-insets.ts';
import { NavigationPanel } from './navigation-panel.tsx';
import notificationStyles from './notifications.module.css';
import { useSharedToolbar } from './shared-toolbar.ts';
import splitPanelStyles from './side-split-panel.module.css';
import styles from './skeleton.module.css';
import { getSplitPanelOffsets } from './split-panel-offsets.ts';
import { ToolbarDrawer } from './toolbar-drawer.tsx';
import { getToolbarProps } from './toolbar-state.ts';
import { UniversalToolbar } from './universal-toolbar.tsx';

/**
 * In pixels, and not measured: all offsets below the bar count on it, so it has to agree with the
 * height that the bar really has. Otherwise panels would overlap the bar or leave a gap.
 */
const toolbarHeight = 42;

/** One bar on top with the path to the page; panels stand under it, beside the content. */
export function ToolbarLayout(props: AppLayoutProps) {
  const { navigation, splitPanel, notifications, contentHeader, contentType, disableContentPaddings, disableBodyScroll } = props;
  // The element of the whole frame. It is also what scrolls when `disableBodyScroll` is set.
  const root = useRef<HTMLDivElement>(null);
  const layout = useLayoutState(props, root);
  const { isMobile, isCovered, sizing, expandedDrawerId } = layout;
  // The page's own `ariaLabels` replace those in the layout state, because `getToolbarProps` takes
  // labels from the state once there is one. Names that the page leaves out thus stay out, and
  // cannot override those of another frame when the states are merged.
  const toolbar = useSharedToolbar(root, {
    ...getToolbarProps(
      { ...props, navigationHide: !navigation, toolsHide: !props.tools },
      { widgetizedState: { ...layout, ariaLabels: props.ariaLabels } },
    ),
    layout,
  });
  useCover(isCovered, layout.closeCover, styles['block-body-scroll']);

  const above = useHeight(props.pageHeader);
  const below = useHeight(props.pageFooter);
  const notificationsCell = useRef<HTMLDivElement>(null);
  const notificationsHeight = useHeight(notificationsCell);
  const splitPanelCell = useRef<HTMLDivElement>(null);
  const splitPanelHeight = useHeight(splitPanelCell);
  const openBottomDrawer = layout.activeGlobalBottomDrawerId;
  // On mobile an open bottom drawer is placed like the other panels, over the full height, so
  // nothing has to make room for it and it counts as 0.
  const bottomDrawerHeight = openBottomDrawer && !isMobile ? sizing(openBottomDrawer, 'foot').size : 0;
  // Depends on whether a toolbar is shown, not on who owns it: a frame under the toolbar of
  // another one leaves the same room.
  const bar = toolbar.isShown ? toolbarHeight : 0;

  /** Where what sticks stops: at the page's own header and footer, or at the edges of the frame if that scrolls by itself. */
  const top = disableBodyScroll ? 0 : above;
  // Only the starting points become 0 when the frame scrolls by itself. The panel heights in
  // `placeBetween` subtract `above` and `below` either way, as the frame itself is shorter by that
  // much.
  const bottom = disableBodyScroll ? 0 : below;
  // With 40 for the footer, a bottom drawer of 200 and a split panel of 300 at the bottom, sticky
  // content keeps 540 from the foot and the main content gets 300 of padding. Without the split
  // panel it is 240 and no padding.
  const { stickyVerticalBottomOffset, mainContentPaddingBlockEnd } = getSplitPanelOffsets({
    hasSplitPanel: Boolean(splitPanel),
    splitPanelPosition: layout.splitPanelPosition,
    splitPanelOpen: layout.splitPanelOpen,
    // It is measured as it is: when closed it is as high as its header.
    splitPanelFullHeight: splitPanelHeight,
    splitPanelHeaderHeight: splitPanelHeight,
    placement: { insetBlockEnd: bottom + bottomDrawerHeight },
  });
  /** The place of a panel in the window, which it keeps while the page scrolls. */
  const placeBetween = (head: number, foot: number) => ({
    insetBlockStart: top + head,
    blockSize: `calc(100vh - ${above + below + head + foot}px)`,
  });
  // On mobile a panel covers the toolbar.
  const underToolbar = placeBetween(isMobile ? 0 : bar, 0);
  // The toolbar of another frame goes across this one.
  const besideToolbar = toolbar.isOwner ? placeBetween(0, 0) : underToolbar;
  // With a header of 60, a footer of 40, a bar of 42 and a bottom drawer of 200, the panel starts
  // at 102 and is `calc(100vh - 342px)` high.
  const overBottomDrawer = placeBetween(isMobile ? 0 : bar, bottomDrawerHeight);

  // Saving the scroll position, restoring it and the sticky insets all have to use the same
  // scroller, so it is chosen once here.
  const scroller = disableBodyScroll ? root : pageScroller;
  // Notifications that scroll away with the page take no room from sticky content, hence 0. Sticky
  // ones do: a header of 60, a bar of 42 and notifications of 50 put the top inset at 152.
  const stickyNotifications = props.stickyNotifications ? notificationsHeight : 0;
  const stickyInsets = useStickyInsets(scroller, isCovered, top + bar + stickyNotifications, stickyVerticalBottomOffset);

  // The page is short while a drawer fills it. Afterwards it is where it was.
  const scrolled = useRef(0);
  // A layout effect runs once the content is back in the page and before the browser paints, so no
  // jump is seen. `scrollBy` adds to the present position: a page saved at 480 that stands at 0
  // returns to 480. The reset to 0 keeps a later run from scrolling a second time, and makes the
  // first run on mount move nothing.
  useLayoutEffect(() => {
    if (expandedDrawerId !== null) return;
    scroller.current?.scrollBy(0, scrolled.current);
    scrolled.current = 0;
  }, [expandedDrawerId, scroller]);

  // What drawers of all kinds have in common. Only the bottom drawers pass `foot`, which has to
  // match the `sizing` call for `bottomDrawerHeight`, or the room left for the drawer would differ
  // from its size.
  const drawerProps = (drawer: Drawer, place?: 'foot') => ({
    drawer,
    isMobile,
    sizing: sizing(drawer.id, place),
    isExpanded: drawer.id === expandedDrawerId,
    // The position is read before the state changes, while the page still has its full length. On
    // collapsing it is left alone, since the layout effect has yet to use it.
    onExpand(expand: boolean) {
      if (expand) scrolled.current = scroller.current?.scrollTop ?? 0;
      layout.setExpandedDrawerId(expand ? drawer.id : null);
    },
  });

  // While nothing is expanded the id is null, which equals no drawer's id, so this is false for
  // each list.
  const expandedIn = (drawers: Drawer[]) => drawers.some(({ id }) => id === expandedDrawerId);
  // Either false, which `clsx` skips, or the class. `cell` leaves it out for the place that holds
  // the expanded drawer; navigation, main part and split panel hold none and take it as it is.
  const hidden = expandedDrawerId !== null && styles.hidden;
  /** A place for drawers is hidden while it has nothing to show, or another one fills the page. */
  const cell = (name: 'ai-drawer' | 'tools' | 'global-tools' | 'bottom-tool', isOpen: boolean, drawers: Drawer[]) =>
    clsx(styles[name], !isOpen && styles['panel-hidden'], !expandedIn(drawers) && hidden);

  // The last entry of `activeGlobalDrawersIds` counts as the drawer opened last, whereas the
  // drawers are drawn in the order of `globalDrawers`. With drawers a, b, c and active ids c, a,
  // the last opened is a, yet a still has c as a next sibling.
  const { aiDrawer, drawers, globalDrawers, bottomDrawers, activeGlobalDrawersIds } = layout;
  const isSideways = layout.splitPanelPosition === 'side';
  // A list of one or none, so that `expandedIn` and `cell` treat the assistant like the other
  // groups.
  const aiDrawers = aiDrawer ? [aiDrawer] : [];
  // True only when the help panel is the sole drawer. It then fills the place around it and gets
  // no test id; with a second drawer beside it, it is treated like any other.
  const isLegacy = drawers.length === 1 && drawers[0]?.id === 'tools';
  // Without `maxContentWidth` the last spread adds nothing, and 0 counts as not given.
  const widths = {
    ...propertyStyle('navigation-', { width: `${layout.navigationWidth}px` }),
    ...propertyStyle('tools-', { width: `${sizing('tools').size}px` }),
    ...(props.maxContentWidth && propertyStyle('max-content-', { width: `${props.maxContentWidth}px` })),
  };
  // Closed panels stay mounted and are hidden by class, so their state survives. A frame that
  // scrolls by itself gets a fixed `blockSize`, since it could not scroll if it grew with its
  // content; otherwise `minBlockSize` lets it grow with the page. Only the owner of the toolbar
  // has the `main` role, which keeps nested frames from adding a second main landmark. The main
  // part and the split panel are inert while a panel covers them.
  return (
    <FrameContext value={{ hasToolbar: true, isMobile }}>
      <div
        ref={root}
        className={clsx(
          styles.root,
          'brennui-context-app-layout-toolbar',
          contentType === 'dashboard' && styles['has-adaptive-widths-dashboard'],
          (contentType ?? 'default') === 'default' && styles['has-adaptive-widths-default'],
          expandedDrawerId !== null && styles['drawer-expanded-mode'],
          expandedIn(aiDrawers) && styles['ai-drawer-expanded-mode'],
          expandedIn(bottomDrawers) && styles['bottom-drawer-expanded-mode'],
          disableBodyScroll && styles['scrolls-itself'],
        )}
        style={{ ...widths, [disableBodyScroll ? 'blockSize' : 'minBlockSize']: `calc(100vh - ${above + below}px)` }}
      >
        {toolbar.isOwner && toolbar.isShown && (
          <UniversalToolbar
            breadcrumbs={props.breadcrumbs}
            besideAiDrawer={layout.aiDrawerOpen}
            disableBodyScroll={disableBodyScroll}
            inert={isCovered}
            className={clsx(styles['toolbar-container'], expandedIn(aiDrawers) && hidden)}
            style={{ insetBlockStart: top }}
          />
        )}
        {toolbar.slot && createPortal(props.breadcrumbs, toolbar.slot)}
        {aiDrawer && (
          <div className={cell('ai-drawer', layout.aiDrawerOpen, aiDrawers)}>
            <ToolbarDrawer
              {...drawerProps(aiDrawer)}
              kind="ai"
              isOpen={layout.aiDrawerOpen}
              onClose={() => layout.onAiDrawerToggle(false)}
              focusControl={layout.aiDrawerFocusControl}
              style={besideToolbar}
            />
          </div>
        )}
        {navigation && (
          <div className={clsx(styles.navigation, !layout.navigationOpen && styles['panel-hidden'], hidden)}>
            <NavigationPanel layout={layout} style={overBottomDrawer}>
              {navigation}
            </NavigationPanel>
          </div>
        )}
        {/* Frames within this one stand in its main part. */}
        <div
          role={toolbar.isOwner ? 'main' : undefined}
          style={stickyInsets}
          inert={isCovered}
          className={clsx(styles['main-landmark'], isCovered && styles['unfocusable-mobile'], hidden)}
        >
          {notifications && (
            <>
              <div className={styles['notifications-background']} />
              <div
                ref={notificationsCell}
                className={clsx(
                  styles['notifications-container'],
                  notificationStyles['has-notifications-content'],
                  props.stickyNotifications && notificationStyles['sticky-notifications'],
                  props.stickyNotifications && notificationStyles['sticky-notifications-with-background'],
                )}
                style={{ insetBlockStart: top + bar }}
              >
                {notifications}
              </div>
            </>
          )}
          <div
            className={clsx(styles.main, disableContentPaddings && styles['main-disable-paddings'])}
            style={{ paddingBlockEnd: mainContentPaddingBlockEnd }}
          >
            {contentHeader && <div className={styles['content-header']}>{contentHeader}</div>}
            <div className={styles.content}>{props.children}</div>
          </div>
        </div>
        {splitPanel && (
          <SplitPanelSlot
            ref={splitPanelCell}
            layout={layout}
            frame={{ hasOwnOpener: true, disableContentPaddings: disableContentPaddings ?? false }}
            inert={isCovered}
            className={clsx(
              styles[`split-panel-${layout.splitPanelPosition}`],
              isSideways && splitPanelStyles['split-panel-side'],
              isSideways && !layout.splitPanelOpen && styles['panel-hidden'],
              hidden,
            )}
            style={isSideways ? overBottomDrawer : { insetBlockEnd: bottom + bottomDrawerHeight }}
          >
            {splitPanel}
          </SplitPanelSlot>
        )}
        {drawers.length > 0 && (
          <div className={clsx(cell('tools', Boolean(layout.activeDrawer), drawers), layout.activeDrawer && styles['tools-open'])}>
            {drawers.map((drawer) => (
              <ToolbarDrawer
                key={drawer.id}
                {...drawerProps(drawer)}
                kind="tool"
                legacy={isLegacy}
                isOpen={drawer === layout.activeDrawer}
                onClose={() => layout.onActiveDrawerChange(null)}
                focusControl={layout.drawersFocusControl}
                style={overBottomDrawer}
              />
            ))}
          </div>
        )}
        {globalDrawers.length > 0 && (
          <div className={cell('global-tools', activeGlobalDrawersIds.length > 0, globalDrawers)}>
            {globalDrawers.map((drawer, index) => (
              <ToolbarDrawer
                key={drawer.id}
                {...drawerProps(drawer)}
                kind="global"
                isOpen={activeGlobalDrawersIds.includes(drawer.id)}
                isLastOpened={drawer.id === activeGlobalDrawersIds.at(-1)}
                hasNextSiblings={globalDrawers.slice(index + 1).some(({ id }) => activeGlobalDrawersIds.includes(id))}
                onClose={() => layout.onActiveGlobalDrawersChange(drawer.id, false)}
                focusControl={layout.globalDrawersFocusControl}
                style={underToolbar}
              />
            ))}
          </div>
        )}
        {bottomDrawers.length > 0 && (
          <div className={cell('bottom-tool', Boolean(openBottomDrawer), bottomDrawers)} style={{ insetBlockEnd: bottom }}>
            {bottomDrawers.map((drawer) => (
              <ToolbarDrawer
                key={drawer.id}
                {...drawerProps(drawer, 'foot')}
                kind="bottom"
                isOpen={drawer.id === openBottomDrawer}
                onClose={() => layout.onActiveGlobalBottomDrawerChange(null)}
                focusControl={layout.bottomDrawersFocusControl}
                style={isMobile || drawer.id === expandedDrawerId ? underToolbar : undefined}
              />
            ))}
          </div>
        )}
      </div>
    </FrameContext>
  );
}
