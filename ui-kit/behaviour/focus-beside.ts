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

/**
 * Gives the focus to the first element after a place that takes it, else to the last before it: to one of the `preferred`, else of the same row,
 * else of the page.
 */
export function focusBeside({ range, row }: Place, preferred: Iterable<HTMLElement> = []) {
  // The whole page went: nothing is near.
  if (range.startContainer === document.body) return;
  const inRow = row?.isConnected ? row.querySelectorAll<HTMLElement>(`${controls}, th[tabindex]`) : [];
  for (const elements of [preferred, inRow, near(range)]) {
    const all = [...elements];
    const after = all.filter((element) => range.comparePoint(element, 0) > 0);
    const before = all.filter((element) => range.comparePoint(element, 0) < 0).reverse();
    if ([...after, ...before].some(takesFocus)) return;
  }
}

function takesFocus(element: HTMLElement) {
  element.focus();
  return document.activeElement === element;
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
 * `preferred` gives those that come first.
 */
export function passFocusOn(element: HTMLElement | null, preferred?: () => Iterable<HTMLElement>) {
  return () => {
    if (!element?.contains(document.activeElement)) return;
    const place = placeOf(element);
    queueMicrotask(() => {
      // What is only hidden has the focus until the page is drawn.
      const isLost = element.contains(document.activeElement) && !element.checkVisibility();
      if (document.activeElement !== document.body && !isLost) return;
      focusBeside(place, preferred?.());
    });
  };
}
