/** Gives the focus to an element that stands for another one, with that one's role and names. */
export function moveFocusAttributes(target: HTMLElement | SVGElement, source?: Element | null) {
  for (const name of namesOf(target)) target.removeAttribute(name);
  for (const name of source ? namesOf(source) : []) {
    const value = source?.getAttribute(name);
    if (value) target.setAttribute(name, value);
  }
  target.setAttribute('tabindex', '0');
  target.setAttribute('focusable', 'true');
  target.setAttribute('aria-hidden', 'false');
  target.focus({ preventScroll: true });
}

const namesOf = (element: Element) => element.getAttributeNames().filter((name) => name === 'role' || name.startsWith('aria'));
