export type Side = 'top' | 'right' | 'bottom' | 'left';

/** The side of its opener that a popover lies on, and the end of that side that its arrow is near. Right and left turn round in right-to-left text. */
export type Position = `${'top' | 'bottom'}-${'center' | 'right' | 'left' | 'responsive'}` | `${'right' | 'left'}-${'top' | 'bottom'}`;

/** Distances from the window's top and inline start. */
interface Box {
  top: number;
  bottom: number;
  start: number;
  end: number;
}

interface Size {
  width: number;
  height: number;
}

interface Place {
  position: Position;
  top: number;
  start: number;
  /** Where the arrow begins and how high the popover may be, if it would not fit on any side. */
  arrowStart?: number;
  maxHeight?: number;
}

/** How far the arrow reaches out of the popover; half its width. */
export const arrowDepth = 10;
/** How far its middle is from the corner that it is near. */
const arrowToCorner = 22;
/** How far a popover stays away from the edges of the window. */
const margin = 8;

const sides: Record<Side, Side[]> = {
  top: ['top', 'bottom', 'right', 'left'],
  bottom: ['bottom', 'top', 'right', 'left'],
  right: ['right', 'left', 'bottom', 'top'],
  left: ['left', 'right', 'bottom', 'top'],
};
const positions: Record<Side, Position[]> = {
  top: ['top-center', 'top-right', 'top-left'],
  bottom: ['bottom-center', 'bottom-right', 'bottom-left'],
  right: ['right-top', 'right-bottom'],
  left: ['left-top', 'left-bottom'],
};

/** Chooses the first position that has room, from the wanted side on. A popover that is open stays on its side while it can: `current`. */
export function choosePlace(wanted: Side, current: Position | undefined, opener: Box, popover: Size, window: Size): Place {
  const middle = { x: (opener.start + opener.end) / 2, y: (opener.top + opener.bottom) / 2 };
  const beside = {
    top: opener.top - arrowDepth - popover.height,
    bottom: opener.bottom + arrowDepth,
    left: opener.start - arrowDepth - popover.width,
    right: opener.end + arrowDepth,
  };
  const along = {
    center: middle.x - popover.width / 2,
    right: middle.x - arrowToCorner,
    left: middle.x + arrowToCorner - popover.width,
    top: middle.y - arrowToCorner,
    bottom: middle.y + arrowToCorner - popover.height,
  };
  const placeAt = (position: Position): Place => {
    const [side, end] = position.split('-') as [Side, keyof typeof along];
    const isOver = side === 'top' || side === 'bottom';
    return { position, top: isOver ? beside[side] : along[end], start: isOver ? along[end] : beside[side] };
  };
  const fits = ({ top, start }: Place) =>
    top >= margin && start >= margin && top + popover.height <= window.height - margin && start + popover.width <= window.width - margin;

  const inOrder = sides[wanted].flatMap((side) => positions[side]);
  const stays = current && inOrder.includes(current) ? [current] : [];
  return [...stays, ...inOrder].map(placeAt).find(fits) ?? squeeze(middle.x, opener, popover, window);
}

/** Over or under its opener, wherever there is more room, as near to it as the window lets it. */
function squeeze(middle: number, opener: Box, popover: Size, window: Size): Place {
  const between = (least: number, value: number, most: number) => Math.max(least, Math.min(value, most));
  const start = between(margin, middle - popover.width / 2, window.width - margin - popover.width);
  const arrowStart = between(arrowToCorner, middle - start, popover.width - arrowToCorner) - arrowDepth;
  const end = Math.min(opener.top - arrowDepth, window.height - margin);
  const top = Math.max(opener.bottom + arrowDepth, margin);
  const [above, below] = [end - margin, window.height - margin - top];
  return above > below
    ? { position: 'top-responsive', top: end - Math.min(popover.height, above), start, arrowStart, maxHeight: above }
    : { position: 'bottom-responsive', top, start, arrowStart, maxHeight: below };
}
