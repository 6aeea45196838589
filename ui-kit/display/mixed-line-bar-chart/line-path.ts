export interface Point {
  x: number;
  y: number;
}

/** Draws a line through points. Of those that share a pixel's width only the first, the last and the two that reach farthest can be seen. */
export function linePath(points: readonly Point[]) {
  const columns: { first: Point; highest: Point; lowest: Point; last: Point }[] = [];
  for (const point of points) {
    const column = columns.at(-1);
    if (!column || Math.round(column.first.x) !== Math.round(point.x)) {
      columns.push({ first: point, highest: point, lowest: point, last: point });
      continue;
    }
    if (point.y < column.highest.y) column.highest = point;
    if (point.y > column.lowest.y) column.lowest = point;
    column.last = point;
  }
  const seen = new Set(columns.flatMap(({ first, highest, lowest, last }) => [first, highest, lowest, last]));
  const corners = [...seen].map(({ x, y }) => `${x},${y}`);
  // A line that has one point is a short dash.
  return corners.length === 1 ? `M${corners}m-4,0h8` : `M${corners.join('L')}`;
}
