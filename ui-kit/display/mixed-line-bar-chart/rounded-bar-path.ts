export interface Rectangle {
  x: number;
  y: number;
  width: number;
  height: number;
}

type Point = readonly [x: number, y: number];

/** The corner that the outline starts at, by the side whose two corners are rounded: the one before them. */
const firstCorners = { right: 0, bottom: 1, left: 2, top: 3 };

/** The outline of a bar whose corners at one side are rounded. */
export function roundedBarPath({ x, y, width, height }: Rectangle, radius: number | undefined, side: keyof typeof firstCorners) {
  const corners: Point[] = [
    [x, y],
    [x + width, y],
    [x + width, y + height],
    [x, y + height],
  ];
  const corner = (index: number) => corners[(firstCorners[side] + index) % 4] as Point;
  const lines = [0, 1, 2, 3, 4].map((index) => {
    const [from, to] = [corner(index), corner(index + 1)];
    const length = Math.hypot(to[0] - from[0], to[1] - from[1]);
    const cut = radius && index < 3 ? Math.min(radius / length, 0.5) : 0;
    const start = index === 0 ? 'M' : `Q${from} `;
    return `${start}${between(from, to, cut)}${index < 4 ? `L${between(to, from, cut)}` : 'Z'}`;
  });
  return lines.join('');
}

const between = ([x, y]: Point, to: Point, share: number): Point => [x + share * (to[0] - x), y + share * (to[1] - y)];
