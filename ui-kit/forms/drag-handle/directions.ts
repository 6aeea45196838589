/** In the order in which their buttons stand in a column. */
export const directions = ['block-start', 'inline-start', 'inline-end', 'block-end'] as const;

export type Direction = (typeof directions)[number];

/** Where a direction leads on the screen. */
export function sideOf(direction: Direction, element: Element) {
  const isRightToLeft = getComputedStyle(element).direction === 'rtl';
  const sides = {
    'block-start': 'up',
    'inline-start': isRightToLeft ? 'right' : 'left',
    'inline-end': isRightToLeft ? 'left' : 'right',
    'block-end': 'down',
  } as const;
  return sides[direction];
}
