import { type RefObject, useId, useState } from 'react';
import { useControlledState } from 'react-stately/useControlledState';
import { useTexts } from '../../texts.ts';
import { useMobile } from '../../tokens/use-mobile.ts';
import { useWidth } from '../../tokens/use-width.ts';
import type { AppLayoutProps, Drawer } from './app-layout.tsx';
import { useFocusControl } from './focus-control.ts';
import { useRoom } from './use-room.ts';

export type LayoutState = ReturnType<typeof useLayoutState>;

type Position = 'bottom' | 'side';

/** In pixels. A panel at the foot can be lower than one at the side is wide. */
const minSize = { side: 280, foot: 160 };
const defaultSize = 320;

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
  const width = useWidth(root, Math.round) || Number.POSITIVE_INFINITY;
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
    id === 'navigation' ? navigationWidth : (sizes[id] ?? all.find((drawer) => drawer.id === id)?.defaultSize ?? defaultSize);

  const atSide = [
    props.navigation && isNavigationOpen && 'navigation',
    isAiOpen && aiDrawer?.id,
    splitPanelOpen && splitPanelPosition === 'side' && splitPanelControlId,
    openDrawer,
    ...openGlobals,
    // On mobile it covers the page like the others.
    isMobile && openBottom,
  ].filter((id) => typeof id === 'string');
  const { isShown, roomFor, bringBack } = useRoom(atSide, { isMobile, room: width - minContentWidth, sizeOf });

  /** A panel that is open, but had to make room, is not opened again, only brought back. */
  const toggle = (id: string, isOpen: boolean, set: () => void) => (isOpen && atSide.includes(id) ? bringBack(id) : set());

  const [expandedDrawer, setExpandedDrawerId] = useState<string | null>(null);
  const openDrawers = [openDrawer, ...openGlobals, openBottom, isAiOpen && aiDrawer?.id];

  /** Closes the panel that covers the page on mobile. */
  const closeCover = () => {
    if (isShown('navigation')) setNavigationOpen(false);
    if (isAiOpen && isShown(aiDrawer?.id ?? '')) setAiOpen(false);
    if (openDrawer && isShown(openDrawer)) setOpenDrawer(null);
    if (openBottom && isShown(openBottom)) setOpenBottom(null);
    setOpenGlobals(openGlobals.filter((id) => !isShown(id)));
  };

  return {
    isMobile,
    isCovered: isMobile && atSide.some(isShown),
    closeCover,
    ariaLabels,
    /** How large a panel is, and can be. */
    sizing(id: string, place: keyof typeof minSize = 'side') {
      const min = minSize[place];
      const max = Math.max(min, place === 'side' ? roomFor(id) : window.innerHeight - minSize.foot);
      return {
        min,
        max,
        size: Math.min(Math.max(sizeOf(id), min), max),
        onResize: (size: number) => setSizes((before) => ({ ...before, [id]: size })),
      };
    },

    navigationWidth,
    navigationOpen: isShown('navigation'),
    onNavigationToggle: (isOpen: boolean) => toggle('navigation', isOpen, () => setNavigationOpen(isOpen)),
    navigationId,
    navigationFocusControl: useFocusControl(navigationId),

    drawers,
    activeDrawer: drawers.find(({ id }) => id === openDrawer && isShown(id)),
    onActiveDrawerChange: (id: string | null) => toggle(id ?? '', id !== null, () => setOpenDrawer(id)),
    drawersFocusControl: useFocusControl(),

    globalDrawers,
    activeGlobalDrawersIds: openGlobals.filter(isShown),
    onActiveGlobalDrawersChange: (id: string, isOpen: boolean) =>
      toggle(id, isOpen, () => setOpenGlobals(isOpen ? [...openGlobals, id] : openGlobals.filter((other) => other !== id))),
    globalDrawersFocusControl: useFocusControl(),

    bottomDrawers,
    activeGlobalBottomDrawerId: openBottom && (!isMobile || isShown(openBottom)) ? openBottom : undefined,
    onActiveGlobalBottomDrawerChange: (id: string | null) => toggle(id ?? '', id !== null, () => setOpenBottom(id)),
    bottomDrawersFocusControl: useFocusControl(),

    aiDrawer,
    aiDrawerOpen: aiDrawer !== undefined && isShown(aiDrawer.id),
    onAiDrawerToggle: (isOpen: boolean) => toggle(aiDrawer?.id ?? '', isOpen, () => setAiOpen(isOpen)),
    aiDrawerFocusControl: useFocusControl(),

    splitPanelOpen: splitPanelOpen && (splitPanelPosition === 'bottom' || isShown(splitPanelControlId)),
    splitPanelPosition,
    onSplitPanelPositionChange: isMobile ? undefined : setSplitPanelPosition,
    splitPanelControlId,
    splitPanelToggleConfig: props.splitPanel ? { displayed: true } : undefined,
    onSplitPanelToggle: (isOpen: boolean) => toggle(splitPanelControlId, isOpen, () => setSplitPanelOpen(isOpen)),
    splitPanelFocusControl: useFocusControl(),

    /** The drawer that fills the page. */
    expandedDrawerId: openDrawers.includes(expandedDrawer) ? expandedDrawer : null,
    setExpandedDrawerId,
  };
}
