const controls = 'a[href], button, input, select, textarea, [tabindex="0"]';

/** The place of an element in the page. It stays when the element goes. */
export function placeOf(element: Element) {
  const place = document.createRange();
  place.selectNode(element);
  return place;
}

/** Gives the focus to the first element after a place that takes it, else to the last before it, and tells whether one did. */
export function focusBeside(place: Range, elements: Iterable<HTMLElement> = document.querySelectorAll<HTMLElement>(controls)) {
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
