/*
 * Places navigation at the start, drawers at the end, the main area between them and a split panel
 * at the foot or at the side. `useLayoutState` says which panels are open and how wide they are,
 * and gives the handlers that change this; `useHeight` measures the parts above and below. From
 * both come the pixel offsets that the panels get as inline styles, so those sums must agree with
 * what is rendered. A drag in progress is the only state kept here. While `isCovered` holds, the
 * mobile bar, the main area and the split panel are inert.
 */
import { clsx } from 'clsx';
import { useRef, useState } from 'react';
import { useTexts } from '../../../texts.ts';
import type { AppLayoutProps, Drawer } from '../app-layout-props.ts';
import { FrameContext } from '../frame.ts';
import { SplitPanelSlot } from '../split-panel-slot.tsx';
import { useCover } from '../use-cover.ts';
import { useHeight } from '../use-height.ts';
import { useLayoutState } from '../use-layout-state.ts';
import { pageScroller, useStickyInsets } from '../use-sticky-insets.ts';
import { ClassicDrawer } from './classic-drawer.tsx';
import contentStyles from './content-wrapper.module.css';
import drawerStyles from './drawers.module.css';
import styles from './layout-frame.module.css';
import mobileStyles from './mobile-bar.module.css';
import motionStyles from './motion.module.css';
import notificationStyles from './notifications.module.css';
import { Toggle } from './toggle.tsx';

/**
 * In pixels. The sums for `atStart` and `atEnd` rely on it, so a strip has to be drawn at this
 * width, or a split panel at the foot would lie over the strip or leave a gap beside it.
 */
const stripWidth = 40;
/** What stands beside the content: a padding and a strip on each side. */
const besideContent = 2 * (40 + stripWidth);

/** Panels stand at the sides of the page, from top to bottom. A closed one leaves a strip with its button there, on mobile a button in a bar on top. */
export function ClassicLayout(props: AppLayoutProps) {
  const { breadcrumbs, notifications, contentHeader, maxContentWidth, splitPanel, disableContentPaddings, disableBodyScroll } = props;
  const texts = useTexts().pageFrame;
  const root = useRef<HTMLDivElement>(null);
  // `besideContent` comes to 2 * (40 + 40) = 160 pixels, whether or not both strips are there at
  // the moment.
  const layout = useLayoutState(props, root, besideContent);
  const { isMobile, isCovered, drawers, activeDrawer, sizing } = layout;
  useCover(isCovered, layout.closeCover, mobileStyles['block-body-scroll']);
  // What the pointer resizes now, undefined while it resizes nothing. It chooses `resize-side` or
  // `resize-bottom` on the root, beside `resize-active`. The drawers report 'side' and the split
  // panel its position; the navigation gets no `onDragChange` and leaves this alone.
  const [dragged, setDragged] = useState<'side' | 'bottom'>();

  // The root is shorter than the window by both heights: 60 above and 40 below give `calc(100vh -
  // 100px)`.
  const above = useHeight(props.pageHeader);
  const below = useHeight(props.pageFooter);
  // The bar is rendered on mobile only. On a wide window this ref stays empty, and `top` needs a
  // height of 0 then.
  const mobileBar = useRef<HTMLElement>(null);
  const mobileBarHeight = useHeight(mobileBar);
  const notificationsPlace = useRef<HTMLDivElement>(null);
  const notificationsHeight = useHeight(notificationsPlace);
  const splitPanelPlace = useRef<HTMLDivElement>(null);
  const splitPanelHeight = useHeight(splitPanelPlace);

  const isSideways = layout.splitPanelPosition === 'side';
  // A split panel at the foot floats over the main area, so its height comes back as padding
  // there, and the end of the content can be scrolled clear of it. One at the side takes nothing
  // from the foot.
  const atFoot = isSideways ? 0 : splitPanelHeight;
  /** Where what sticks to the top of the main area begins. */
  const top = disableBodyScroll ? 0 : above + mobileBarHeight;
  const main = useRef<HTMLElement>(null);
  // The page header and footer count only while the page itself scrolls. With `disableBodyScroll`
  // the main area scrolls between them. Take a header of 60, a footer of 40, sticky notifications
  // of 50, a split panel of 300 at the foot and no mobile bar: the insets are 110 and 340 for the
  // page, but 50 and 300 for the main area.
  const stickyInsets = useStickyInsets(
    disableBodyScroll ? main : pageScroller,
    isCovered,
    top + (props.stickyNotifications ? notificationsHeight : 0),
    atFoot + (disableBodyScroll ? 0 : below),
  );
  // Shared by the navigation, the drawers and the column of buttons, so that all of them begin
  // under the page header and end above the footer.
  const place = { insetBlockStart: above, insetBlockEnd: below };

  const hasNavigation = Boolean(props.navigation);
  // `navigationTriggerHide` takes away the button, not the panel: the navigation is still rendered
  // and can be open.
  const hasNavigationStrip = hasNavigation && !props.navigationTriggerHide;
  // In the shape of a drawer, so that `ClassicDrawer` and `Toggle` can serve it too.
  const navigation: Drawer = { id: layout.navigationId, label: layout.ariaLabels.navigation, trigger: 'menu', content: props.navigation };
  // A drawer without `trigger` gets no button, but is rendered below all the same and can be the
  // active one.
  const withTrigger = drawers.filter(({ trigger }) => trigger);
  /** The only drawer with a button has it in its own place, as the navigation has. Several have a column for theirs, which stays. */
  const hasTriggerColumn = withTrigger.length > 1;
  // With a single button the strip goes while its own drawer is open, and stays while another one
  // is. The comparison is by identity, so `activeDrawer` has to be the very object from `drawers`.
  const hasStripAtEnd = hasTriggerColumn || withTrigger.some((drawer) => drawer !== activeDrawer);
  // An open navigation of 280 gives 280, a closed one 40 with its button and 0 without.
  const atStart = layout.navigationOpen ? layout.navigationWidth : hasNavigationStrip ? stripWidth : 0;
  // An open drawer of 290 beside the column of buttons gives 290 + 40 = 330. With 280 at the
  // start, a split panel at the foot is then `calc(100% - 610px)` wide.
  const atEnd = (activeDrawer ? sizing(activeDrawer.id).size : 0) + (hasStripAtEnd ? stripWidth : 0);
  // At the side the panel fills the height between page header and footer. At the foot it fits
  // between the other panels, except on mobile, where the buttons are in the bar and it takes the
  // full width.
  const splitPanelStyle = isSideways
    ? { insetBlockStart: above, blockSize: `calc(100vh - ${above + below}px)` }
    : {
        insetBlockEnd: below,
        insetInlineStart: isMobile ? 0 : atStart,
        inlineSize: isMobile ? '100%' : `calc(100% - ${atStart + atEnd}px)`,
      };

  // Built once for two places, of which one at most is rendered: the bar on mobile, or the column
  // on a wide window with several buttons. A single button on a wide window is left to its
  // `ClassicDrawer` through `hasStrip`. All share one `ref`, and the focus control tells them
  // apart by `aria-controls`.
  const drawerToggles = withTrigger.map((drawer) => {
    const isOpen = drawer === activeDrawer;
    return (
      <Toggle
        key={drawer.id}
        drawer={drawer}
        isOpen={isOpen}
        ref={layout.drawersFocusControl.refs.toggle}
        onClick={() => layout.onActiveDrawerChange(isOpen ? null : drawer.id)}
        className={
          isMobile
            ? clsx(mobileStyles['mobile-toggle'], mobileStyles[`mobile-toggle-type-${drawer.id === 'tools' ? 'tools' : 'drawer'}`])
            : clsx(drawerStyles['drawer-trigger'], isOpen && drawerStyles['drawer-trigger-active'])
        }
      />
    );
  });

  const covered = isCovered && styles.unfocusable;
  // On mobile the breadcrumbs stand in the bar, so they don't count for the head, which may then
  // be missing altogether.
  const hasBreadcrumbs = Boolean(breadcrumbs) && !isMobile;
  const hasHead = hasBreadcrumbs || Boolean(contentHeader);
  // Falsy without a head, since there would be nothing to darken. The notifications get the same
  // class because the dark area reaches behind them.
  const context = hasHead && props.darkHeader && 'brennui-context-content-header';
  // Breadcrumbs alone don't let the content overlap the dark area; it takes a `contentHeader`.
  const isOverlapped = Boolean(context && contentHeader);
  // Head and content share these classes, and `width` below, so that their edges line up. With
  // `disableContentPaddings` only the content goes without them.
  const wrapper = clsx(
    contentStyles['content-wrapper'],
    isMobile && contentStyles['content-wrapper-mobile'],
    props.contentType === 'dashboard' && contentStyles['content-type-dashboard'],
  );
  const width = maxContentWidth === undefined ? undefined : { maxInlineSize: maxContentWidth, marginInline: 'auto' };
  // With `disableBodyScroll` the root has a fixed height instead of a least one. Otherwise long
  // content would make the page grow, and the main area would have nothing to scroll.
  return (
    <FrameContext value={{ hasToolbar: false, isMobile }}>
      <div
        ref={root}
        className={clsx(
          styles.root,
          disableBodyScroll && styles['root-no-scroll'],
          dragged && [motionStyles['resize-active'], motionStyles[`resize-${dragged}`]],
        )}
        style={{ [disableBodyScroll ? 'blockSize' : 'minBlockSize']: `calc(100vh - ${above + below}px)` }}
      >
        {isMobile && (
          <nav
            ref={mobileBar}
            aria-label={texts.toolbar}
            inert={isCovered}
            className={clsx(mobileStyles['mobile-bar'], covered)}
            style={{ insetBlockStart: above }}
          >
            {hasNavigationStrip && (
              <Toggle
                drawer={navigation}
                isOpen={layout.navigationOpen}
                ref={layout.navigationFocusControl.refs.toggle}
                onClick={() => layout.onNavigationToggle(true)}
                className={clsx(mobileStyles['mobile-toggle'], mobileStyles['mobile-toggle-type-navigation'])}
              />
            )}
            <div className={mobileStyles['mobile-bar-breadcrumbs']}>{breadcrumbs}</div>
            <div className={mobileStyles['drawers-container']}>{drawerToggles}</div>
          </nav>
        )}
        <div className={clsx(styles.layout, disableBodyScroll && styles['layout-no-scroll'])}>
          {hasNavigation && (
            <ClassicDrawer
              drawer={navigation}
              isNavigation
              isOpen={layout.navigationOpen}
              onToggle={layout.onNavigationToggle}
              sizing={{ ...sizing(navigation.id), size: layout.navigationWidth }}
              focusControl={layout.navigationFocusControl}
              hasStrip={hasNavigationStrip}
              place={place}
            />
          )}
          <main
            ref={main}
            inert={isCovered}
            className={clsx(styles['layout-main'], disableBodyScroll && styles['layout-main-scrollable'], covered)}
            style={{ ...stickyInsets, paddingBlockEnd: atFoot }}
          >
            {notifications && (
              <div
                ref={notificationsPlace}
                className={clsx(
                  notificationStyles.notifications,
                  props.stickyNotifications && notificationStyles['notifications-sticky'],
                  disableContentPaddings && notificationStyles['no-content-paddings'],
                  context,
                )}
                style={{ insetBlockStart: props.stickyNotifications ? top : 0 }}
              >
                {notifications}
              </div>
            )}
            {hasHead && (
              <div
                className={clsx(context && [styles['dark-header'], context], isOverlapped && styles['with-overlap'])}
                // It reaches under the notifications.
                style={context ? { marginBlockStart: -notificationsHeight, paddingBlockStart: notificationsHeight } : undefined}
              >
                <div className={clsx(wrapper, !hasBreadcrumbs && styles['content-extra-top-padding'])} style={width}>
                  {hasBreadcrumbs && <div className={styles['breadcrumbs-desktop']}>{breadcrumbs}</div>}
                  {contentHeader && <div className={styles['content-header-wrapper']}>{contentHeader}</div>}
                </div>
              </div>
            )}
            <div
              className={clsx(
                !disableContentPaddings && [wrapper, styles['content-wrapper'], !hasHead && styles['content-extra-top-padding']],
                isOverlapped && styles['content-overlapped'],
              )}
              style={width}
            >
              {props.children}
            </div>
          </main>
          {splitPanel && (
            <SplitPanelSlot
              ref={splitPanelPlace}
              layout={layout}
              frame={{
                hasOwnOpener: false,
                // The end of a drag has to set undefined, or the root would keep its resize
                // classes.
                onDragChange: (isDragging) => setDragged(isDragging ? layout.splitPanelPosition : undefined),
                isFloating: true,
                motionClass: isSideways ? undefined : motionStyles['with-motion-vertical'],
                disableContentPaddings: disableContentPaddings ?? false,
              }}
              inert={isCovered}
              className={clsx(styles[`split-panel-${layout.splitPanelPosition}`], motionStyles['with-motion-horizontal'])}
              style={splitPanelStyle}
            >
              {splitPanel}
            </SplitPanelSlot>
          )}
          {drawers.map((drawer) => (
            <ClassicDrawer
              key={drawer.id}
              drawer={drawer}
              isOpen={drawer === activeDrawer}
              onToggle={(isOpen) => layout.onActiveDrawerChange(isOpen ? drawer.id : null)}
              sizing={sizing(drawer.id)}
              onDragChange={(isDragging) => setDragged(isDragging ? 'side' : undefined)}
              focusControl={layout.drawersFocusControl}
              hasStrip={!hasTriggerColumn && Boolean(drawer.trigger)}
              place={place}
            />
          ))}
          {!isMobile && hasTriggerColumn && (
            <nav aria-label={texts.toolbar} className={clsx(drawerStyles.drawer, drawerStyles['drawer-closed'])}>
              <div className={drawerStyles['drawer-content']} style={place}>
                <div className={drawerStyles['drawer-triggers-wrapper']}>{drawerToggles}</div>
              </div>
            </nav>
          )}
        </div>
      </div>
    </FrameContext>
  );
}
