import { type RefObject, useId, useState } from 'react';
import { useControlledState } from 'react-stately/useControlledState';
import { useTexts } from '../../texts.ts';
import { useMobile } from '../../tokens/use-mobile.ts';
import { useWidth } from '../../tokens/use-width.ts';
import type { AppLayoutProps, Drawer } from './app-layout-props.ts';
import { useFocusControl } from './focus-control.ts';
import { useWindowHeight } from './use-height.ts';
import { useRoom } from './use-room.ts';

export type LayoutState = ReturnType<typeof useLayoutState>;

type Position = 'bottom' | 'side';

/** In pixels. A panel at the foot can be lower than one at the side is wide. */
const minSize = { side: 280, foot: 160 };
const defaultSize = 320;
/** Panels at the foot leave at least this much of the window free, for the toolbar and what is above them. */
const minHeightAbove = 200;

/**
 * A scroll bar counts as room. It can go when a panel makes room, as the page gets shorter: were there more room then, the panel would come back,
 * and the scroll bar with it, again and again.
 */
const widthWithScrollBars = (_width: number, frame?: HTMLElement) =>
  frame ? frame.offsetWidth + window.innerWidth - document.documentElement.clientWidth : 0;

/** What all page frames have in common: which panels are open, how large they are, and what their buttons do. */
export function useLayoutState(
  {
    minContentWidth = 280,
    navigationWidth = 240,
    tools,
    drawers: ownDrawers = [],
    globalDrawers = [],
    bottomDrawers = [],
    aiDrawer,
    ...props
  }: AppLayoutProps,
  root: RefObject<HTMLElement | null>,
  /** What the frame itself puts beside the content, in pixels. */
  besideContent = 0,
) {
  const isMobile = useMobile();
  const windowHeight = useWindowHeight();
  const width = useWidth(root, widthWithScrollBars) || Number.POSITIVE_INFINITY;
  const texts = useTexts().pageFrame;
  const ariaLabels = { navigation: texts.navigation, tools: texts.tools, ...props.ariaLabels };
  const help: Drawer = { id: 'tools', label: ariaLabels.tools, trigger: 'status-info', content: tools };
  const drawers = tools ? [help, ...ownDrawers] : ownDrawers;

  const [isNavigationOpen, setNavigationOpen] = useControlledState(props.navigationOpen, true, props.onNavigationToggle);
  const [openDrawer, setOpenDrawer] = useControlledState<string | null>(props.activeDrawerId, null, props.onActiveDrawerChange);
  const [openGlobals, setOpenGlobals] = useControlledState(props.activeGlobalDrawersIds, [], props.onActiveGlobalDrawersChange);
  const [openBottom, setOpenBottom] = useControlledState<string | null>(
    props.activeGlobalBottomDrawerId,
    null,
    props.onActiveGlobalBottomDrawerChange,
  );
  const [isAiOpen, setAiOpen] = useControlledState(props.aiDrawerOpen, false, props.onAiDrawerToggle);
  const [splitPanelOpen, setSplitPanelOpen] = useControlledState(props.splitPanelOpen, false, props.onSplitPanelToggle);
  const [wantedPosition, setSplitPanelPosition] = useControlledState<Position>(
    props.splitPanelPosition,
    'bottom',
    props.onSplitPanelPositionChange,
  );
  const splitPanelPosition: Position = isMobile ? 'bottom' : wantedPosition;
  const splitPanelControlId = useId();
  const navigationId = useId();

  const [sizes, setSizes] = useState<Record<string, number>>({});
  const allDrawers = [...drawers, ...globalDrawers, ...bottomDrawers, ...(aiDrawer ? [aiDrawer] : [])];
  /** What the operator or the page has said of a panel's size. */
  const ownSizeOf = (id: string) => sizes[id] ?? allDrawers.find((drawer) => drawer.id === id)?.defaultSize;
  const sizeOf = (id: string) => (id === navigationId ? navigationWidth : (ownSizeOf(id) ?? defaultSize));

  const atSide = [
    props.navigation && isNavigationOpen && navigationId,
    isAiOpen && aiDrawer?.id,
    splitPanelOpen && splitPanelPosition === 'side' && splitPanelControlId,
    openDrawer,
    ...openGlobals,
    // On mobile it covers the page like the others.
    isMobile && openBottom,
  ].filter((id) => typeof id === 'string');
  const { isShown, roomFor, bringBack } = useRoom(atSide, { isMobile, room: width - minContentWidth - besideContent, sizeOf });

  const isWaiting = (id: string) => atSide.includes(id) && !isShown(id);

  const [expandedDrawerId, setExpandedDrawerId] = useState<string | null>(null);
  const canStayExpanded = !isMobile && (isShown(expandedDrawerId) || expandedDrawerId === openBottom);
  if (expandedDrawerId !== null && !canStayExpanded) setExpandedDrawerId(null);

  /** What the buttons of a panel do. `set` opens or closes it. */
  function toggle(id: string, isWanted: boolean, set: () => void) {
    if (expandedDrawerId !== null && id !== expandedDrawerId) {
      setExpandedDrawerId(null);
      // It stays open: it was only hidden behind that drawer.
      if (!isWanted) return;
    }
    // One that is open, but had to make room, is not opened again, only brought back.
    if (isWanted && atSide.includes(id)) bringBack(id);
    else set();
  }

  /** Closes the panel that covers the page on mobile. */
  const closeCover = () => {
    if (isShown(navigationId)) setNavigationOpen(false);
    if (isShown(aiDrawer?.id)) setAiOpen(false);
    if (isShown(openDrawer)) setOpenDrawer(null);
    if (isShown(openBottom)) setOpenBottom(null);
    if (openGlobals.some(isShown)) setOpenGlobals(openGlobals.filter((id) => !isShown(id)));
  };

  return {
    isMobile,
    isCovered: isMobile && atSide.some(isShown),
    closeCover,
    ariaLabels,
    ownSizeOf,
    /** How large a panel is, and can be. */
    sizing(id: string, place: keyof typeof minSize = 'side') {
      const min = minSize[place];
      // A drawer at the foot lies below the split panel there.
      const below = openBottom && id !== openBottom ? sizeOf(openBottom) : 0;
      const max = Math.max(min, place === 'side' ? roomFor(id) : windowHeight - minHeightAbove - below);
      return {
        min,
        max,
        size: Math.min(Math.max(sizeOf(id), min), max),
        onResize: (size: number) => setSizes((before) => ({ ...before, [id]: size })),
      };
    },

    minContentWidth,
    navigationWidth,
    navigationOpen: isShown(navigationId),
    onNavigationToggle: (isOpen: boolean) => toggle(navigationId, isOpen, () => setNavigationOpen(isOpen)),
    navigationId,
    navigationFocusControl: useFocusControl(isWaiting, navigationId),

    drawers,
    activeDrawer: drawers.find(({ id }) => id === openDrawer && isShown(id)),
    onActiveDrawerChange: (id: string | null) => toggle(id ?? openDrawer ?? '', id !== null, () => setOpenDrawer(id)),
    drawersFocusControl: useFocusControl(isWaiting),

    globalDrawers,
    activeGlobalDrawersIds: openGlobals.filter(isShown),
    onActiveGlobalDrawersChange: (id: string, isOpen: boolean) =>
      toggle(id, isOpen, () => setOpenGlobals(isOpen ? [...openGlobals, id] : openGlobals.filter((other) => other !== id))),
    globalDrawersFocusControl: useFocusControl(isWaiting),

    bottomDrawers,
    activeGlobalBottomDrawerId: isMobile && !isShown(openBottom) ? null : openBottom,
    onActiveGlobalBottomDrawerChange: (id: string | null) => toggle(id ?? openBottom ?? '', id !== null, () => setOpenBottom(id)),
    bottomDrawersFocusControl: useFocusControl(isWaiting),

    aiDrawer,
    aiDrawerOpen: isShown(aiDrawer?.id),
    onAiDrawerToggle: (isOpen: boolean) => toggle(aiDrawer?.id ?? '', isOpen, () => setAiOpen(isOpen)),
    aiDrawerFocusControl: useFocusControl(isWaiting),

    splitPanelOpen: splitPanelOpen && (splitPanelPosition === 'bottom' || isShown(splitPanelControlId)),
    splitPanelPosition,
    onSplitPanelPositionChange: isMobile ? undefined : setSplitPanelPosition,
    splitPanelControlId,
    splitPanelToggleConfig: props.splitPanel ? { displayed: true } : undefined,
    onSplitPanelToggle: (isOpen: boolean) => toggle(splitPanelControlId, isOpen, () => setSplitPanelOpen(isOpen)),
    splitPanelFocusControl: useFocusControl(isWaiting),

    /** The drawer that fills the page. */
    expandedDrawerId,
    setExpandedDrawerId,
  };
}
