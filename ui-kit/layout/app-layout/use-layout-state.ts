import { type RefObject, useId, useState } from 'react';
import { useControlledState } from 'react-stately/useControlledState';
import { useTexts } from '../../texts.ts';
import { useMobile } from '../../tokens/use-mobile.ts';
import { useWidth } from '../../tokens/use-width.ts';
import type { AppLayoutProps, Drawer } from './app-layout.tsx';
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

/** A panel that makes room makes the page shorter. Were a scroll bar that goes with it to count as room, the panel would come back at once, and go again. */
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
  const all = [...drawers, ...globalDrawers, ...bottomDrawers, ...(aiDrawer ? [aiDrawer] : [])];
  const sizeOf = (id: string) =>
    id === navigationId ? navigationWidth : (sizes[id] ?? all.find((drawer) => drawer.id === id)?.defaultSize ?? defaultSize);

  const atSide = [
    props.navigation && isNavigationOpen && navigationId,
    isAiOpen && aiDrawer?.id,
    splitPanelOpen && splitPanelPosition === 'side' && splitPanelControlId,
    openDrawer,
    ...openGlobals,
    // On mobile it covers the page like the others.
    isMobile && openBottom,
  ].filter((id) => typeof id === 'string');
  const { isShown, roomFor, bringBack } = useRoom(atSide, { isMobile, room: width - minContentWidth, sizeOf });

  const isOpen = (id: string) => atSide.includes(id) || id === openBottom;

  const [expandedDrawerId, setExpandedDrawerId] = useState<string | null>(null);
  const canStayExpanded = (id: string) => !isMobile && isOpen(id) && (id === openBottom || isShown(id));
  if (expandedDrawerId !== null && !canStayExpanded(expandedDrawerId)) setExpandedDrawerId(null);

  function toggle(id: string, isWanted: boolean, set: () => void) {
    if (expandedDrawerId !== null && id !== expandedDrawerId) {
      setExpandedDrawerId(null);
      // It is open, but behind the drawer that fills the page.
      if (!isWanted) return;
    }
    // One that is open, but had to make room, is not opened again, only brought back.
    if (isWanted && atSide.includes(id)) bringBack(id);
    else set();
  }

  /** Closes the panel that covers the page on mobile. */
  const closeCover = () => {
    if (isShown(navigationId)) setNavigationOpen(false);
    if (isAiOpen && isShown(aiDrawer?.id ?? '')) setAiOpen(false);
    if (openDrawer && isShown(openDrawer)) setOpenDrawer(null);
    if (openBottom && isShown(openBottom)) setOpenBottom(null);
    if (openGlobals.some(isShown)) setOpenGlobals(openGlobals.filter((id) => !isShown(id)));
  };

  return {
    isMobile,
    isCovered: isMobile && atSide.some(isShown),
    closeCover,
    ariaLabels,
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

    navigationWidth,
    navigationOpen: isShown(navigationId),
    onNavigationToggle: (isOpen: boolean) => toggle(navigationId, isOpen, () => setNavigationOpen(isOpen)),
    navigationId,
    navigationFocusControl: useFocusControl(isOpen, navigationId),

    drawers,
    activeDrawer: drawers.find(({ id }) => id === openDrawer && isShown(id)),
    onActiveDrawerChange: (id: string | null) => toggle(id ?? openDrawer ?? '', id !== null, () => setOpenDrawer(id)),
    drawersFocusControl: useFocusControl(isOpen),

    globalDrawers,
    activeGlobalDrawersIds: openGlobals.filter(isShown),
    onActiveGlobalDrawersChange: (id: string, isOpen: boolean) =>
      toggle(id, isOpen, () => setOpenGlobals(isOpen ? [...openGlobals, id] : openGlobals.filter((other) => other !== id))),
    globalDrawersFocusControl: useFocusControl(isOpen),

    bottomDrawers,
    activeGlobalBottomDrawerId: openBottom && (!isMobile || isShown(openBottom)) ? openBottom : undefined,
    onActiveGlobalBottomDrawerChange: (id: string | null) => toggle(id ?? openBottom ?? '', id !== null, () => setOpenBottom(id)),
    bottomDrawersFocusControl: useFocusControl(isOpen),

    aiDrawer,
    aiDrawerOpen: aiDrawer !== undefined && isShown(aiDrawer.id),
    onAiDrawerToggle: (isOpen: boolean) => toggle(aiDrawer?.id ?? '', isOpen, () => setAiOpen(isOpen)),
    aiDrawerFocusControl: useFocusControl(isOpen),

    splitPanelOpen: splitPanelOpen && (splitPanelPosition === 'bottom' || isShown(splitPanelControlId)),
    splitPanelPosition,
    onSplitPanelPositionChange: isMobile ? undefined : setSplitPanelPosition,
    splitPanelControlId,
    splitPanelToggleConfig: props.splitPanel ? { displayed: true } : undefined,
    onSplitPanelToggle: (isOpen: boolean) => toggle(splitPanelControlId, isOpen, () => setSplitPanelOpen(isOpen)),
    splitPanelFocusControl: useFocusControl(isOpen),

    /** The drawer that fills the page. */
    expandedDrawerId,
    setExpandedDrawerId,
  };
}
