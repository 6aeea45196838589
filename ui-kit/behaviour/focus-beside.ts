const controls = 'a[href], button, input, select, textarea, [tabindex="0"], h1[tabindex]';

/** The place of an element in the page. It stays when the element goes. */
export function placeOf(element: Element) {
  const place = document.createRange();
  place.selectNode(element);
  return place;
}

/** Gives the focus to the first element after a place that takes it, else to the last before it, and tells whether one did. */
export function focusBeside(place: Range, elements: Iterable<HTMLElement> = near(place)) {
  // The whole page went: nothing is near.
  if (place.startContainer === document.body) return false;
  const all = [...elements];
  const after = all.filter((element) => place.comparePoint(element, 0) > 0);
  const before = all.filter((element) => place.comparePoint(element, 0) < 0).reverse();
  return [...after, ...before].some((element) => {
    element.focus();
    return document.activeElement === element;
  });
}

/** In place of a row that has gone the names of the others come first: the acts there must not get the keys that were meant for it. */
function near({ startContainer }: Range) {
  const names = startContainer instanceof HTMLTableSectionElement ? [...startContainer.querySelectorAll<HTMLElement>('th[tabindex]')] : [];
  return names.length > 0 ? names : [...document.querySelectorAll<HTMLElement>(controls)];
}

/**
 * A `ref` for what may go with the focus in it: what is near in the page gets it then, unless the owner gives it elsewhere. `elements` gives
 * those that come first.
 */
export function passFocusOn(element: HTMLElement | null, elements?: () => Iterable<HTMLElement>) {
  return () => {
    if (!element?.contains(document.activeElement)) return;
    const place = placeOf(element);
    queueMicrotask(() => {
      if (document.activeElement !== document.body) return;
      if (!elements || !focusBeside(place, elements())) focusBeside(place);
    });
  };
}
