export interface Point {
  x: number;
  y: number;
}

/** Draws a line through points. Of those that share a pixel's width only the first, the last and the two that reach farthest can be seen. */
export function linePath(points: readonly Point[]) {
  const columns: { first: Point; highest: Point; lowest: Point; last: Point }[] = [];
  for (const point of points) {
    if (!Number.isFinite(point.y)) continue;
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
  // The end makes a dot of a line that has one point.
  return corners.length > 0 ? `M${corners.join('L')}h0` : '';
}
