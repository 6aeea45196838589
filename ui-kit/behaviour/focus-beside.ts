const controls = 'a[href], button, input, select, textarea, [tabindex="0"], h1[tabindex]';

interface Place {
  readonly range: Range;
  /** The row of a table that it is in. It may move while the element is gone. */
  readonly row: Element | null | undefined;
}

/** The place of an element in the page. It stays when the element goes. */
export function placeOf(element: Element): Place {
  const range = document.createRange();
  range.selectNode(element);
  return { range, row: element.parentElement?.closest('tr') };
}

/** Gives the focus to the first element after a place that takes it, else to the last before it, and tells whether one did. */
export function focusBeside({ range, row }: Place, elements?: Iterable<HTMLElement>): boolean {
  // The whole page went: nothing is near.
  if (range.startContainer === document.body) return false;
  if (!elements && row?.isConnected && focusBeside({ range, row }, row.querySelectorAll<HTMLElement>(`${controls}, th[tabindex]`)))
    return true;
  const all = [...(elements ?? near(range))];
  const after = all.filter((element) => range.comparePoint(element, 0) > 0);
  const before = all.filter((element) => range.comparePoint(element, 0) < 0).reverse();
  return [...after, ...before].some((element) => {
    element.focus();
    return document.activeElement === element;
  });
}

/** In place of a row that has gone the names of the others come first: the acts there must not get the keys that were meant for it. */
function near({ startContainer }: Range) {
  const names =
    startContainer instanceof HTMLTableSectionElement
      ? [...startContainer.querySelectorAll<HTMLElement>('th[tabindex]:not([colspan])')]
      : [];
  return names.length > 0 ? names : [...document.querySelectorAll<HTMLElement>(controls)];
}

/**
 * A `ref` for what may go or be hidden with the focus in it: what is near in the page gets it then, unless the owner gives it elsewhere.
 * `elements` gives those that come first.
 */
export function passFocusOn(element: HTMLElement | null, elements?: () => Iterable<HTMLElement>) {
  return () => {
    if (!element?.contains(document.activeElement)) return;
    const place = placeOf(element);
    queueMicrotask(() => {
      // What is only hidden has the focus until the page is drawn.
      const isLost = element.contains(document.activeElement) && !element.checkVisibility();
      if (document.activeElement !== document.body && !isLost) return;
      if (!elements || !focusBeside(place, elements())) focusBeside(place);
    });
  };
}
