/*
 * Decides which controls the shared toolbar gets and which page frame each of them acts on.
 * `getToolbarProps` flattens the props and layout state of one frame into a `ToolbarState`, and
 * `mergeToolbarState` goes through several of these in order. Each entry of `parts` goes to the
 * first state that offers it, values and callbacks together, so that a button shows and changes
 * the same frame. Labels follow another rule: there the last one given wins.
 */
import type { ReactNode } from 'react';
import { warn } from '../../../behaviour/warn.ts';
import type { AppLayoutProps, AriaLabels, Drawer } from '../app-layout-props.ts';
import type { FocusControl } from '../focus-control.ts';
import type { LayoutState } from '../use-layout-state.ts';

type Toggle = FocusControl['refs']['toggle'];

/** What one page frame offers to the toolbar, which all frames on a page share. */
export interface ToolbarState
  extends Partial<
    Pick<
      LayoutState,
      | 'navigationOpen'
      | 'onNavigationToggle'
      | 'drawers'
      | 'onActiveDrawerChange'
      | 'globalDrawers'
      | 'activeGlobalDrawersIds'
      | 'onActiveGlobalDrawersChange'
      | 'bottomDrawers'
      | 'activeGlobalBottomDrawerId'
      | 'onActiveGlobalBottomDrawerChange'
      | 'onSplitPanelToggle'
      | 'expandedDrawerId'
      | 'setExpandedDrawerId'
    >
  > {
  ariaLabels?: AriaLabels;
  breadcrumbs?: ReactNode;
  navigation?: boolean;
  navigationFocusRef?: Toggle;
  activeDrawerId?: string | null;
  drawersFocusRef?: Toggle;
  globalDrawersFocusControl?: FocusControl;
  bottomDrawersFocusRef?: Toggle;
  /**
   * Read only to decide whether the assistant is offered. Merging copies its focus ref and not the
   * drawer.
   */
  aiDrawer?: Drawer;
  aiDrawerFocusRef?: Toggle;
  splitPanel?: ReactNode;
  splitPanelToggleProps?: SplitPanelToggle;
  splitPanelFocusRef?: Toggle;
  /** Only in what several states were merged to: whether one of them offers that part. */
  hasNavigation?: boolean;
  hasSplitPanel?: boolean;
  hasBreadcrumbsPortal?: boolean;
}

/**
 * `displayed` decides whether a frame offers its split panel to the toolbar at all; `active` says
 * whether that panel is open.
 */
interface SplitPanelToggle {
  displayed: boolean;
  active: boolean;
  controlId: string;
  position: 'bottom' | 'side';
}

type LayoutProps = Pick<AppLayoutProps, 'breadcrumbs' | 'ariaLabels' | 'navigationOpen' | 'navigationTriggerHide' | 'splitPanel'> & {
  /**
   * This or `navigationTriggerHide` is enough to keep the navigation from being offered.
   */
  navigationHide?: boolean;
  toolsHide?: boolean;
};

/** Names that the page does not give are left to the toolbar: those of an outer frame count then. */
type OwnState = Omit<LayoutState, 'ariaLabels'> & { ariaLabels?: AriaLabels };

/** What a page frame offers to the toolbar. Its state may lack the lists of drawers. */
export function getToolbarProps(layout: LayoutProps, { widgetizedState: state }: { widgetizedState?: OwnState }): ToolbarState {
  // Without a state the callbacks and refs are undefined and only what the props say is offered.
  // With one, labels come from the state alone and do not fall back to the props. An empty
  // `drawers` list survives unless `toolsHide` is set, whereas an empty `globalDrawers` list
  // becomes undefined in either case. In `splitPanelToggleProps` the live values come after the
  // spread, so they win over the configured ones.
  return {
    breadcrumbs: layout.breadcrumbs,
    ariaLabels: state ? state.ariaLabels : layout.ariaLabels,
    navigation: !layout.navigationTriggerHide && !layout.navigationHide,
    navigationOpen: state ? state.navigationOpen : layout.navigationOpen,
    onNavigationToggle: state?.onNavigationToggle,
    navigationFocusRef: state?.navigationFocusControl.refs.toggle,
    activeDrawerId: state?.activeDrawer?.id ?? null,
    drawers: state?.drawers?.length || !layout.toolsHide ? state?.drawers : undefined,
    drawersFocusRef: state?.drawersFocusControl.refs.toggle,
    onActiveDrawerChange: state?.onActiveDrawerChange,
    globalDrawers: state?.globalDrawers?.length ? state.globalDrawers : undefined,
    globalDrawersFocusControl: state?.globalDrawersFocusControl,
    activeGlobalDrawersIds: state?.activeGlobalDrawersIds,
    onActiveGlobalDrawersChange: state?.onActiveGlobalDrawersChange,
    bottomDrawers: state?.bottomDrawers,
    bottomDrawersFocusRef: state?.bottomDrawersFocusControl.refs.toggle,
    activeGlobalBottomDrawerId: state?.activeGlobalBottomDrawerId,
    onActiveGlobalBottomDrawerChange: state?.onActiveGlobalBottomDrawerChange,
    splitPanel: layout.splitPanel,
    splitPanelToggleProps: state?.splitPanelToggleConfig && {
      ...state.splitPanelToggleConfig,
      active: state.splitPanelOpen,
      controlId: state.splitPanelControlId,
      position: state.splitPanelPosition,
    },
    splitPanelFocusRef: state?.splitPanelFocusControl.refs.toggle,
    onSplitPanelToggle: state?.onSplitPanelToggle,
    expandedDrawerId: state?.expandedDrawerId,
    setExpandedDrawerId: state?.setExpandedDrawerId,
    aiDrawer: state?.aiDrawer ?? undefined,
    aiDrawerFocusRef: state?.aiDrawerFocusControl?.refs?.toggle,
  };
}

/**
 * A group of members that is handed over as a whole, so that no part mixes values of two frames.
 */
interface Part {
  name: string;
  isOffered: (state: ToolbarState) => unknown;
  /** Says in the merged state that it has this part. Without it the first member does. */
  flag?: 'hasNavigation' | 'hasSplitPanel' | 'hasBreadcrumbsPortal';
  /**
   * Without a `flag` the first member also marks the part as taken, so it has to be truthy
   * whenever `isOffered` is.
   */
  members: (keyof ToolbarState)[];
}

/**
 * One drawer with a trigger is enough for the whole list to count. A missing list gives undefined,
 * which counts as not offered.
 */
const haveTrigger = (drawers?: Drawer[]) => drawers?.some(({ trigger }) => trigger);

const parts: Part[] = [
  {
    name: 'tools or drawers',
    isOffered: ({ drawers }) => haveTrigger(drawers),
    members: ['drawers', 'activeDrawerId', 'drawersFocusRef', 'onActiveDrawerChange'],
  },
  {
    name: 'globalDrawers',
    isOffered: ({ globalDrawers }) => haveTrigger(globalDrawers),
    members: ['globalDrawers', 'globalDrawersFocusControl', 'activeGlobalDrawersIds', 'onActiveGlobalDrawersChange'],
  },
  { name: 'aiDrawerFocusRef', isOffered: ({ aiDrawer, aiDrawerFocusRef }) => aiDrawer && aiDrawerFocusRef, members: ['aiDrawerFocusRef'] },
  {
    name: 'bottomDrawers',
    isOffered: ({ bottomDrawers }) => haveTrigger(bottomDrawers),
    members: ['bottomDrawers', 'bottomDrawersFocusRef', 'activeGlobalBottomDrawerId', 'onActiveGlobalBottomDrawerChange'],
  },
  {
    name: 'navigation',
    // The flag is needed because `navigationOpen` can be false: without it a closed navigation
    // would look untaken, and a further frame would replace it.
    isOffered: ({ navigation }) => navigation,
    flag: 'hasNavigation',
    members: ['navigationOpen', 'navigationFocusRef', 'onNavigationToggle'],
  },
  {
    name: 'splitPanel',
    // `splitPanelFocusRef` comes first and may be undefined, so a flag marks this part as well.
    isOffered: ({ splitPanel, splitPanelToggleProps }) => splitPanel && splitPanelToggleProps?.displayed,
    flag: 'hasSplitPanel',
    members: ['splitPanelFocusRef', 'splitPanelToggleProps', 'onSplitPanelToggle'],
  },
  { name: 'hasBreadcrumbsPortal', isOffered: ({ breadcrumbs }) => breadcrumbs, flag: 'hasBreadcrumbsPortal', members: [] },
  {
    name: 'expandedDrawerId',
    // A frame with nothing expanded has null here and is passed over, so `setExpandedDrawerId` is
    // merged only from a frame that has an expanded drawer.
    isOffered: ({ expandedDrawerId }) => expandedDrawerId,
    members: ['expandedDrawerId', 'setExpandedDrawerId'],
  },
];

/** One state for the toolbar of several page frames: the first that offers a part has it. Gives null when none offers any. */
export function mergeToolbarState(first: ToolbarState, further: ToolbarState[]): ToolbarState | null {
  const merged: ToolbarState = {};
  const ariaLabels: AriaLabels = {};
  for (const state of [first, ...further]) {
    // Done for each state, whether or not it gets a part. Pages and Help followed by a lone Menu
    // for the navigation give Menu and Help.
    Object.assign(ariaLabels, state.ariaLabels);
    for (const { name, isOffered, flag, members } of parts) {
      const sign = flag ?? (members[0] as keyof ToolbarState);
      // The order of the checks matters: `isTaken` warns, so it may be asked only about a state
      // that does offer the part.
      if (!isOffered(state) || isTaken(Boolean(merged[sign]), name)) continue;
      // `Object.assign` skips an undefined source, so a part without a flag adds just its members.
      // Those are copied even when undefined.
      Object.assign(merged, flag && { [flag]: true }, Object.fromEntries(members.map((member) => [member, state[member]])));
    }
  }
  // Labels are kept apart until here, so that frames with nothing but names still give null.
  return Object.keys(merged).length ? { ...merged, ariaLabels } : null;
}

/**
 * Warns as a side effect, once for each further state that offers a part already held.
 */
function isTaken(isHeld: boolean, part: string) {
  if (isHeld) warn('AppLayout', `Two page frames offer the toolbar "${part}". The first one has it.`);
  return isHeld;
}
