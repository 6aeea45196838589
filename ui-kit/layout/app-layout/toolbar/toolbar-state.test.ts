/*
 * Checks the toolbar state and the split panel offsets on plain objects, without rendering. Tables
 * of cases cover merging, which drawers a frame offers and the offset arithmetic; single tests
 * cover labels and a frame without state.
 */
import { expect, test, vi } from 'vitest';
import type { Drawer } from '../app-layout-props.ts';
import type { LayoutState } from '../use-layout-state.ts';
import { getSplitPanelOffsets } from './split-panel-offsets.ts';
import { getToolbarProps, mergeToolbarState, type ToolbarState } from './toolbar-state.ts';

// Some cases let two states offer the same part, which leads to a warning. The mock keeps
// `console.warn` quiet.
vi.stubGlobal('console', { ...console, warn: vi.fn() });

const logs: Drawer = { id: 'logs', label: 'Logs', trigger: 'file', content: null };
/**
 * Differs from `logs` only in its trigger, the one thing that decides whether a list of drawers is
 * offered.
 */
const silent: Drawer = { ...logs, trigger: undefined };
const toggle = () => undefined;

// In the drawers case the first state has no trigger and is passed over. The second gets the part
// with its whole list, `silent` included, and its null `activeDrawerId` is not replaced by the
// `logs` of the third.
test.each<[string, ToolbarState[], Partial<ToolbarState> | null]>([
  ['nothing but names', [{}, { ariaLabels: { navigation: 'Pages' } }], null],
  [
    'drawers, the first ones with a button',
    [
      { drawers: [silent], activeDrawerId: 'none' },
      { drawers: [silent, logs], activeDrawerId: null, drawersFocusRef: toggle },
      { drawers: [logs], activeDrawerId: 'logs' },
    ],
    { drawers: [silent, logs], activeDrawerId: null, drawersFocusRef: toggle, onActiveDrawerChange: undefined },
  ],
  [
    'navigation, of which the first counts',
    [{ navigation: true, navigationOpen: false }, { navigation: true, navigationOpen: true }, { navigation: false }],
    { hasNavigation: true, navigationOpen: false, navigationFocusRef: undefined, onNavigationToggle: undefined },
  ],
  [
    'an assistant, whose drawer itself is left out',
    [{ aiDrawer: logs }, { aiDrawer: logs, aiDrawerFocusRef: toggle }],
    { aiDrawerFocusRef: toggle },
  ],
  [
    'a split panel without a button, and a path',
    [{ splitPanel: 'x', splitPanelToggleProps: { displayed: false, active: true, controlId: 'x', position: 'side' }, breadcrumbs: 'x' }],
    { hasBreadcrumbsPortal: true },
  ],
])('merges what page frames offer: %s', (_case, [first, ...further], merged) => {
  // A null row expects null itself; the others get the empty `ariaLabels` added. `toEqual` treats
  // undefined members as absent.
  expect(mergeToolbarState(first as ToolbarState, further)).toEqual(merged && { ariaLabels: {}, ...merged });
});

// `navigation: true` is needed here: labels alone would merge to null.
test('the last name of a part counts', () => {
  const first = { navigation: true, ariaLabels: { navigation: 'Pages', tools: 'Help' } };
  expect(mergeToolbarState(first, [{ ariaLabels: { navigation: 'Menu' } }])?.ariaLabels).toEqual({ navigation: 'Menu', tools: 'Help' });
});

test('a frame that is not yet there offers only what it is given', () => {
  const offered = getToolbarProps({ navigationOpen: true, ariaLabels: { tools: 'Help' }, toolsHide: true }, {});
  expect(offered).toMatchObject({ navigation: true, navigationOpen: true, ariaLabels: { tools: 'Help' }, activeDrawerId: null });
  expect([offered.drawers, offered.globalDrawers, offered.splitPanelToggleProps]).toEqual([undefined, undefined, undefined]);
});

// An empty list is dropped only when the help is hidden too. Otherwise it stays an empty list,
// which is not the same as undefined.
test.each([
  [[logs], true, [logs]],
  [[], true, undefined],
  [[], false, []],
  [undefined, true, undefined],
])('offers %j as drawers when its help is hidden: %s', (drawers, toolsHide, offered) => {
  // `getToolbarProps` reads `refs.toggle` of these four controls without a check once there is a
  // state, so the stub has to have them. The assistant's control may be absent.
  const control = { refs: { toggle } };
  const state = {
    drawers,
    navigationFocusControl: control,
    drawersFocusControl: control,
    bottomDrawersFocusControl: control,
    splitPanelFocusControl: control,
  };
  expect(getToolbarProps({ toolsHide }, { widgetizedState: state as unknown as LayoutState }).drawers).toEqual(offered);
});

// Open, the panel gives 300 + 10 = 310; closed, 40 + 10 = 50. Without a panel at the bottom only
// the inset of 10 remains.
test.each([
  [{ hasSplitPanel: false, splitPanelPosition: 'bottom', splitPanelOpen: true }, 10, undefined],
  [{ hasSplitPanel: true, splitPanelPosition: 'side', splitPanelOpen: true }, 10, undefined],
  [{ hasSplitPanel: true, splitPanelPosition: 'bottom', splitPanelOpen: true }, 310, 300],
  [{ hasSplitPanel: true, splitPanelPosition: 'bottom', splitPanelOpen: false }, 50, 40],
] as const)('%j keeps %i pixels at the foot of the window free, and %s at the end of the content', (panel, foot, padding) => {
  const heights = { splitPanelFullHeight: 300, splitPanelHeaderHeight: 40, placement: { insetBlockEnd: 10 } };
  expect(getSplitPanelOffsets({ ...panel, ...heights })).toEqual({
    stickyVerticalBottomOffset: foot,
    mainContentPaddingBlockEnd: padding,
  });
});
