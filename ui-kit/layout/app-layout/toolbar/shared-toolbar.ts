import { type RefObject, useLayoutEffect, useSyncExternalStore } from 'react';
import type { LayoutState } from '../use-layout-state.ts';
import { mergeToolbarState, type ToolbarState } from './toolbar-state.ts';

interface SharedToolbar {
  /** What it shows. */
  state: ToolbarState | null;
  /** The page frame that it stands in. */
  owner?: HTMLElement;
  /** The page frame whose breadcrumbs it shows. */
  breadcrumbsOwner?: HTMLElement;
  /** Where it shows those of another frame. */
  slot?: HTMLElement | null;
  /** The page frame whose AI drawer it opens. */
  aiFrame?: LayoutState;
}

interface Offer extends ToolbarState {
  layout: LayoutState;
}

/** What the page frames with a toolbar that are on the page offer. The first of them shows one toolbar for all. */
const frames = new Map<HTMLElement, Offer>();
let toolbar: SharedToolbar = { state: null };
const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

const useToolbar = <Value>(read: () => Value) => useSyncExternalStore(subscribe, read);

function change(part: Partial<SharedToolbar>) {
  toolbar = { ...toolbar, ...part };
  for (const listener of listeners) listener();
}

function merge() {
  // The effects of an inner frame run before those of the one around it.
  const inOrder = [...frames.keys()].sort((one, other) => (one.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING ? -1 : 1));
  const offers = inOrder.map((frame) => frames.get(frame) as Offer);
  const [first, ...further] = offers;
  change({
    state: first ? mergeToolbarState(first, further) : null,
    owner: inOrder[0],
    breadcrumbsOwner: inOrder.find((frame) => frames.get(frame)?.breadcrumbs),
    aiFrame: offers.find(({ aiDrawer }) => aiDrawer)?.layout,
  });
}

/** Offers the parts of a page frame to the toolbar, and tells which of it the frame has to show. */
export function useSharedToolbar(root: RefObject<HTMLElement | null>, offered: Offer) {
  useLayoutEffect(() => {
    frames.set(root.current as HTMLElement, offered);
    merge();
  });
  useLayoutEffect(() => {
    const frame = root.current as HTMLElement;
    return () => {
      frames.delete(frame);
      merge();
    };
  }, [root]);

  return {
    isShown: useToolbar(() => toolbar.state !== null),
    isOwner: useToolbar(() => toolbar.owner === root.current),
    /** Where its breadcrumbs go, if the toolbar of another frame shows them. */
    slot: useToolbar(() => (toolbar.breadcrumbsOwner === root.current && toolbar.owner !== root.current ? toolbar.slot : null)),
  };
}

export const useToolbarState = () => useToolbar(() => toolbar);

/** The `ref` of the place for the breadcrumbs of other frames. */
export const breadcrumbsSlot = (slot: HTMLElement | null) => change({ slot });
