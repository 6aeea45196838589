/** Keeps two elements scrolled sideways to the same place. */
export function linkScrolling(one: HTMLElement, other: HTMLElement) {
  let place = 0;
  const follow = (from: HTMLElement, to: HTMLElement) => () => {
    // The event that answers a change made here comes late: taken for the operator's, it would hold up who has scrolled on.
    if (from.scrollLeft === place) return;
    to.scrollLeft = from.scrollLeft;
    place = to.scrollLeft;
  };
  const onOne = follow(one, other);
  const onOther = follow(other, one);
  one.addEventListener('scroll', onOne);
  other.addEventListener('scroll', onOther);
  return () => {
    one.removeEventListener('scroll', onOne);
    other.removeEventListener('scroll', onOther);
  };
}
