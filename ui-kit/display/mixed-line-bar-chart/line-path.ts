export interface Point {
  x: number;
  y: number;
}

/** Draws a line through points. Of those that share a pixel's width only the first, the last and the two that reach farthest can be seen. */
export function linePath(points: readonly Point[]) {
  const columns: Point[][] = [];
  for (const point of points.filter(({ y }) => Number.isFinite(y))) {
    const column = columns.at(-1);
    if (column?.[0] && Math.round(column[0].x) === Math.round(point.x)) column.push(point);
    else columns.push([point]);
  }
  const seen = columns.flatMap((column) => {
    if (column.length < 5) return column;
    const heights = column.map(({ y }) => y);
    const farthest = [heights.indexOf(Math.min(...heights)), heights.indexOf(Math.max(...heights))];
    return column.filter((_, index) => index === 0 || index === column.length - 1 || farthest.includes(index));
  });
  // The end makes a dot of a line that has one point.
  return seen.length > 0 ? `M${seen.map(({ x, y }) => `${x},${y}`).join('L')}h0` : '';
}
