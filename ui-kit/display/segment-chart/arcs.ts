/** A part of a circle, in turns from the top on, clockwise: a quarter is 0.25. */
export interface Arc {
  start: number;
  end: number;
}

/** Divides a circle as the values divide their sum. No part becomes smaller than about `least`, so that all can be seen and reached. */
export function divideCircle<Part extends { value: number }>(parts: readonly Part[], least: number): (Part & Arc)[] {
  const whole = sum(parts.map(({ value }) => value));
  const sizes = parts.map(({ value }) => Math.max(value / whole, least));
  return parts.map((part, index) => {
    const [start, end] = [index, index + 1].map((count) => sum(sizes.slice(0, count)) / sum(sizes)) as [number, number];
    return { ...part, start, end };
  });
}

export const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

export const middleOf = ({ start, end }: Arc) => (start + end) / 2;

/** Where the circle with this radius is after so many turns. Its centre is at 0, 0. */
export const pointAt = (turns: number, radius: number) => ({
  x: radius * Math.sin(2 * Math.PI * turns),
  y: -radius * Math.cos(2 * Math.PI * turns),
});

/** Draws what lies between two circles. */
export function arcPath(arc: Arc, inner: number, outer: number) {
  const { start, end } = arc;
  const at = (turns: number, radius: number) => Object.values(pointAt(turns, radius)).join();
  // In two steps each, since an arc that ends where it starts draws nothing.
  const curve = (radius: number, direction: 0 | 1, ...ends: number[]) =>
    ends.map((turns) => `A${radius},${radius} 0 0 ${direction} ${at(turns, radius)}`).join('');
  const isWhole = end - start === 1;
  const middle = middleOf(arc);
  return `M${at(start, outer)}${curve(outer, 1, middle, end)}${isWhole ? 'M' : 'L'}${at(end, inner)}${curve(inner, 0, middle, start)}Z`;
}

/** The box around what lies between two circles. */
export function boxAround({ start, end }: Arc, inner: number, outer: number) {
  const turns = [start, ...[0.25, 0.5, 0.75].filter((quarter) => start < quarter && quarter < end), end];
  const corners = turns.flatMap((each) => [pointAt(each, inner), pointAt(each, outer)]);
  const [xs, ys] = [corners.map(({ x }) => x), corners.map(({ y }) => y)];
  const [x, y] = [Math.min(...xs), Math.min(...ys)];
  return { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y };
}
