/** For the `ref` of what says why something failed: it may come where the operator does not see it without scrolling. */
export const reveal = (element: HTMLElement | null) => element?.scrollIntoView({ block: 'nearest' });
