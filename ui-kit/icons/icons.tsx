/*
 * Builds a table from icon names to finished svg elements. Shapes and path data that several icons
 * need stand first as constants; the entries combine them with shapes of their own, and `draw`
 * puts the result into the common svg element. `box` supplies the path data of rectangles. All of
 * this runs once, when the module loads, so a constant has to stand above the table that uses it,
 * while the two functions may stand below because function declarations are hoisted.
 */
import type { ReactNode } from 'react';

// What the icon box does with a shape: it strokes every shape in the text colour, and fills none, unless a class says so.
const round = 'stroke-linejoin-round';
/**
 * Such a shape ends exactly at its path, since no stroke widens it. That is why solid shapes are
 * drawn further out than their stroked counterparts: the filled faces have a radius of 7.5 where
 * `ring` has 7, and the head of "user-profile-active" has 3.75 where that of "user-profile" has 3.
 */
const solid = 'filled no-stroke';
/**
 * Filled and stroked as well, so it reaches as far out as the hollow shape with the same path.
 * Carets and the star can therefore use one path for both forms. The tests tally this string as it
 * is written: "play" has the same classes in reverse order and is counted apart, so swapping the
 * words here would fail the tally.
 */
const outlined = 'filled stroke-linejoin-round';

/**
 * Reaches from 1 to 15 on both axes, which leaves one unit on each side for the outer half of the
 * stroke. It has no class, so it is stroked and stays hollow, and marks drawn in it remain
 * visible. The same element can stand in many icons, because a React element only describes what
 * to render. "status-not-started" is this ring and nothing else.
 */
const ring = <circle cx="8" cy="8" r="7" />;
/**
 * Calls `box` while the module is still loading, which works because `box` is hoisted and needs no
 * constant of this module. The frame runs from 1 to 15, and the solid panels of the three view
 * icons end at 12, three units short of its right and lower edges.
 */
const frame = <path className={round} d={box(1, 1, 14, 14)} />;
/**
 * Fills only the left part of the grid: the path goes from x = 1 to a tall edge at x = 7, between
 * y = 2 and y = 14. The waves and the cross that tell the audio icons apart start at 9.5 or
 * further right, so a wider speaker would run into them.
 */
const speaker = <path className={round} d="M1 6h2l4-4v12l-4-4H1z" />;
/**
 * Reaches from 1 to 13 and leaves the lower right corner to the handle, which each icon draws
 * itself from (11, 11) to (15, 15). The circle crosses that diagonal at about 11.24, so the handle
 * starts just inside the edge and no gap shows. The signs of the zoom icons are centred on the
 * same point, (7, 7). "search-gen-ai" can't use this circle, as it needs an arc that is open
 * towards the spark.
 */
const lens = <circle cx="7" cy="7" r="6" />;
/**
 * Four curves join the tips (13, 0), (16, 3), (13, 6) and (10, 3). The tips touch the upper and
 * right edges of the grid, which only works without a stroke, as its outer half would be cut off
 * there. Numbers after the first curve repeat the `q` command, and "2.6.4" reads as 2.6 and .4.
 * Icons that carry the spark keep this corner free of other shapes.
 */
const spark = <path className={solid} d="M13 0q.4 2.6 3 3-2.6.4-3 3-.4-2.6-3-3 2.6-.4 3-3z" />;
/**
 * A fragment adds no element of its own, so the shapes still stand directly in the svg, as the
 * tests demand. The circle is centred on (8, 7), one unit above the middle of the grid, to make
 * room for the foot. The dot, cross and bar of the video icons are centred on that point too and
 * have to move along with it.
 */
const webcam = (
  <>
    <circle cx="8" cy="7" r="5" />
    <path d="M8 15v-3M3 15h10" />
  </>
);
/**
 * Both digits run from y = 9 to y = 15. The ends of the "1" are open, and the square caps lengthen
 * them by half the stroke's width; the curves of the "0" reach just as far with the outer half of
 * their stroke. With plain ends the "1" would look shorter. The arrows of the two icons stay above
 * the digits.
 */
const tenSeconds = <path className="stroke-linecap-square" d="M4 9v6M8 11a2 2 0 0 1 4 0v2a2 2 0 0 1-4 0z" />;
/**
 * Each eye is a circle of radius 1.25 around (5, 6) or (11, 6), made of two half circles, because
 * an arc that ends where it starts draws nothing. These arcs run clockwise. The filled faces have
 * the same eyes with the sweep flag at 0, against the direction of the outline around them, which
 * makes them holes under the default nonzero fill rule. Don't exchange the two.
 */
const eyes = (
  <path className={solid} d="M5 4.75a1.25 1.25 0 0 1 0 2.5 1.25 1.25 0 0 1 0-2.5zM11 4.75a1.25 1.25 0 0 1 0 2.5 1.25 1.25 0 0 1 0-2.5z" />
);
// The upper half of a filled face; the lower half, with the mouth, differs.
const forehead = (
  <path
    className={solid}
    d="M.5 8a7.5 7.5 0 0 1 15 0v.5H.5zM5 4.75a1.25 1.25 0 0 0 0 2.5 1.25 1.25 0 0 0 0-2.5zM11 4.75a1.25 1.25 0 0 0 0 2.5 1.25 1.25 0 0 0 0-2.5z"
  />
);

// A file that leaves its lower right corner to a sign.
const cutFile = 'M14 7V6L9 1H3a1 1 0 0 0-1 1v12a1 1 0 0 0 1 1h4M9 1v5h5';
/**
 * Begins with an absolute `M`, so it can be added to the end of another path wherever that path
 * stops. It goes from (1, 11) down, along y = 15 and up again to (15, 11). The arrow of "download"
 * has its tip at y = 10 and the shaft of "upload" ends at y = 11, so both stay clear of the bottom
 * line.
 */
const tray = 'M1 11v3a1 1 0 0 0 1 1h12a1 1 0 0 0 1-1v-3';
/**
 * Covers 1 to 11 across and 3 to 13 down. Its centre is (6, 8), and the cross of
 * "video-camera-off" and the bar of "video-camera-unavailable" are centred there.
 */
const camera = box(1, 3, 10, 10);
/**
 * Starts at (11, 7) on the right edge of `camera` and comes back to that edge at (11, 9). The path
 * stays open because the edge already draws the missing side. Since it begins with an absolute `M`
 * and `camera` ends with `z`, the two strings can be joined into one path. "video-camera-on" draws
 * them as two paths instead, which the tally in the tests counts.
 */
const cameraFront = 'M11 7l4-3v8l-4-3';
/**
 * A triangle with the corners (4, 6), (12, 6) and (8, 11). The hollow and the filled caret share
 * it, and as both are stroked they come out equally large.
 */
const caretDown = 'M4 6h8l-4 5z';
/**
 * `caretDown` mirrored at the line y = 8: 6 becomes 10 and 11 becomes 5. A change to one has to be
 * mirrored in the other, or the caret will seem to jump when a control swaps them.
 */
const caretUp = 'M4 10h8L8 5z';
/**
 * Goes clockwise from the top point at (8, 1) and passes the inner corner at the bottom, (8,
 * 11.9), halfway. "star-half" writes out the left half again for its solid part, from that corner
 * back to the top, and lays this outline over it. If the points on the left move here, they have
 * to move there too.
 */
const star = 'M8 1l2.1 4.4 4.8.6-3.5 3.4.9 4.8L8 11.9l-4.3 2.3.9-4.8L1.1 6l4.8-.6z';

/** The kit's pictures, drawn on a grid of 16 by 16. Each is made once, here, and shared by all icons that show it. */
export const icons = {
  'add-plus': draw(<path d="M2.01 8h12M8 14l.01-12" />),
  'anchor-link': draw(<path className={round} d="M7 4H5a4 4 0 0 0 0 8h2M9 4h2a4 4 0 0 1 0 8H9M5 8h6" />),
  'angle-down': draw(<path className={round} d="M2 5l6 6 6-6" />),
  'angle-left-double': draw(<path className={round} d="M8.5 2l-6 6 6 6M13.5 2l-6 6 6 6" />),
  'angle-left': draw(<path className={round} d="M11 2L5 8l6 6" />),
  'angle-right-double': draw(<path className={round} d="M2.5 2l6 6-6 6M7.5 2l6 6-6 6" />),
  'angle-right': draw(<path className={round} d="M5 2l6 6-6 6" />),
  'angle-up': draw(<path className={round} d="M2 11l6-6 6 6" />),
  'arrow-down': draw(<path className={round} d="M8 1v13M2 8l6 6 6-6" />),
  'arrow-left': draw(<path className={round} d="M15 8H2M8 2L2 8l6 6" />),
  'arrow-right': draw(<path className={round} d="M1 8h13M8 2l6 6-6 6" />),
  'arrow-up': draw(<path className={round} d="M8 15V2M2 8l6-6 6 6" />),
  'at-symbol': draw(
    <>
      <path className={round} d="M11 8a3 3 0 0 1-6 0 3 3 0 0 1 6 0z" />
      <path className="stroke-linecap-round" d="M11 5v4a2 2 0 0 0 4 0V8a7 7 0 1 0-3 5.75" />
    </>,
  ),
  'audio-full': draw(
    <>
      {speaker}
      <path className={round} d="M10 5a4.5 4.5 0 0 1 0 6M12.5 2.5a8 8 0 0 1 0 11" />
    </>,
  ),
  'audio-half': draw(
    <>
      {speaker}
      <path className={round} d="M10 5a4.5 4.5 0 0 1 0 6" />
    </>,
  ),
  'audio-off': draw(
    <>
      {speaker}
      <path className={round} d="M9.5 5.25l5.5 5.5M15 5.25l-5.5 5.5" />
    </>,
  ),
  'backward-10-seconds': draw(
    <>
      <path className={round} d="M1 1v4h4M1 5a9.9 9.9 0 0 1 14 0" />
      {tenSeconds}
    </>,
  ),
  bug: draw(
    <>
      <path className={round} d="M4 9a4 4 0 0 1 8 0v1a4 4 0 0 1-8 0z" />
      <path className={round} d="M5 1.5a3 3 0 0 0 6 0" />
      <path className={round} d="M1 5l3.5 2M15 5l-3.5 2M1 14l3.5-2M15 14l-3.5-2" />
      <path d="M8 5v9" />
    </>,
  ),
  calendar: draw(
    <>
      <path className={round} d={`${box(1, 3, 14, 12)}M1 7h14`} />
      <path className={round} d="M5 0v3M11 0v3" />
    </>,
  ),
  call: draw(
    <>
      <path className={round} d="M2 1h3l1.5 4-2 1.5a11 11 0 0 0 5 5l1.5-2 4 1.5v3a1 1 0 0 1-1 1A13 13 0 0 1 1 2a1 1 0 0 1 1-1z" />
      <path className={round} d="M10 1a5 5 0 0 1 5 5" />
    </>,
  ),
  'caret-down-filled': draw(<path className={outlined} d={caretDown} />),
  'caret-down': draw(<path className={round} d={caretDown} />),
  'caret-left-filled': draw(<path className={outlined} d="M10 4v8L5 8z" />),
  'caret-right-filled': draw(<path className={outlined} d="M6 4v8l5-4z" />),
  'caret-up-filled': draw(<path className={outlined} d={caretUp} />),
  'caret-up': draw(<path className={round} d={caretUp} />),
  check: draw(<path className={round} d="M2 8l4 4 8-8" />),
  close: draw(<path d="M3 3l10 10M13 3L3 13" />),
  'closed-caption-unavailable': draw(
    <>
      <path className={round} d="M8.5 14H2a1 1 0 0 1-1-1V3a1 1 0 0 1 1-1h12a1 1 0 0 1 1 1v5.5" />
      <path className={round} d="M7 5H4v4h3" />
      <path className={round} d="M13 5h-3v4h3" />
      <path d="M11 11l4 4M15 11l-4 4" />
    </>,
  ),
  'closed-caption': draw(
    <>
      <path className={round} d={box(1, 2, 14, 12)} />
      <path className={round} d="M7 6H4v4h3" />
      <path className={round} d="M13 6h-3v4h3" />
    </>,
  ),
  'command-prompt': draw(<path className={round} d="M2 3l5 5-5 5M8 13h7" />),
  contact: draw(
    <>
      <circle cx="8.5" cy="5" r="1.75" />
      <path className={round} d={`${box(3, 1, 11, 14)}M5.75 12a2.75 2.25 0 0 1 5.5 0M1 5h2M1 11h2`} />
    </>,
  ),
  copy: draw(
    <>
      <path className={round} d={box(5, 5, 10, 10)} />
      <path className={round} d="M1 11V2a1 1 0 0 1 1-1h9" />
    </>,
  ),
  'delete-marker': draw(<path className={round} d={`${cutFile}M10 10l5 5M15 10l-5 5`} />),
  download: draw(<path className={round} d={`M8 1v9M4 6l4 4 4-4${tray}`} />),
  'drag-indicator': draw(
    <>
      <circle className={solid} cx="5.5" cy="2.5" r="1.5" />
      <circle className={solid} cx="10.5" cy="2.5" r="1.5" />
      <circle className={solid} cx="5.5" cy="8" r="1.5" />
      <circle className={solid} cx="10.5" cy="8" r="1.5" />
      <circle className={solid} cx="5.5" cy="13.5" r="1.5" />
      <circle className={solid} cx="10.5" cy="13.5" r="1.5" />
    </>,
  ),
  'edit-gen-ai': draw(
    <>
      <path className={round} d="M8.5 4.5l3 3L5 14l-4 1 1-4z" />
      {spark}
    </>,
  ),
  edit: draw(<path className={round} d="M12 1l3 3L5 14l-4 1 1-4zM9 4l3 3" />),
  ellipsis: draw(
    <>
      <circle className={solid} cx="8" cy="2.5" r="1.5" />
      <circle className={solid} cx="8" cy="8" r="1.5" />
      <circle className={solid} cx="8" cy="13.5" r="1.5" />
    </>,
  ),
  envelope: draw(
    <>
      <path className={round} d={box(1, 3, 14, 10)} />
      <path className={round} d="M1 4l7 5 7-5" />
    </>,
  ),
  'exit-full-screen': draw(
    <path className={round} d="M6 1v4a1 1 0 0 1-1 1H1M10 1v4a1 1 0 0 0 1 1h4M15 10h-4a1 1 0 0 0-1 1v4M1 10h4a1 1 0 0 1 1 1v4" />,
  ),
  expand: draw(<path className={round} d="M9 1h6v6M15 1L9 7M7 15H1V9M1 15l6-6" />),
  external: draw(<path className={round} d="M6 1H2a1 1 0 0 0-1 1v12a1 1 0 0 0 1 1h12a1 1 0 0 0 1-1v-4M10 1h5v5M15 1L7 9" />),
  'face-happy-filled': draw(
    <>
      {forehead}
      <path className={solid} d="M.5 8a7.5 7.5 0 0 0 15 0zM5.6 9.1a2.75 2.75 0 0 0 4.8 0l1.2.8a4.25 4.25 0 0 1-7.2 0z" />
    </>,
  ),
  'face-happy': draw(
    <>
      {ring}
      <path className={round} d="M5 9.5a3.5 3.5 0 0 0 6 0" />
      {eyes}
    </>,
  ),
  'face-neutral-filled': draw(
    <>
      {forehead}
      <path className={solid} d="M.5 8a7.5 7.5 0 0 0 15 0zM5 10.25h6v1.5H5z" />
    </>,
  ),
  'face-neutral': draw(
    <>
      {ring}
      <path className={round} d="M5 11h6" />
      {eyes}
    </>,
  ),
  'face-sad-filled': draw(
    <>
      {forehead}
      <path className={solid} d="M.5 8a7.5 7.5 0 0 0 15 0zM4.4 11.1a4.25 4.25 0 0 1 7.2 0l-1.2.8a2.75 2.75 0 0 0-4.8 0z" />
    </>,
  ),
  'face-sad': draw(
    <>
      {ring}
      <path className={round} d="M5 11.5a3.5 3.5 0 0 1 6 0" />
      {eyes}
    </>,
  ),
  'file-open': draw(<path className={round} d={`${cutFile}M11 10h4v4M15 10l-5 5`} />),
  file: draw(<path className={round} d="M9 1H3a1 1 0 0 0-1 1v12a1 1 0 0 0 1 1h10a1 1 0 0 0 1-1V6zv5h5" />),
  filter: draw(<path className={round} d="M1 2h14l-5 6v5l-4 2V8z" />),
  flag: draw(<path className={round} d="M2 15V2q3-2 6 0t6 0v8q-3 2-6 0t-6 0" />),
  'folder-open': draw(<path className={round} d="M13 8V6a1 1 0 0 0-1-1H8L6 2H2a1 1 0 0 0-1 1v11l2.5-6H15l-2.5 6H1" />),
  folder: draw(<path className={round} d="M2 2h4l2 3h6a1 1 0 0 1 1 1v7a1 1 0 0 1-1 1H2a1 1 0 0 1-1-1V3a1 1 0 0 1 1-1z" />),
  'forward-10-seconds': draw(
    <>
      <path className={round} d="M15 1v4h-4M15 5A9.9 9.9 0 0 0 1 5" />
      {tenSeconds}
    </>,
  ),
  'full-screen': draw(
    <path className={round} d="M1 6V2a1 1 0 0 1 1-1h4M10 1h4a1 1 0 0 1 1 1v4M15 10v4a1 1 0 0 1-1 1h-4M6 15H2a1 1 0 0 1-1-1v-4" />,
  ),
  'gen-ai': draw(
    <>
      <path className={round} d="M7 3q1 5 6 6-5 1-6 6-1-5-6-6 5-1 6-6z" />
      {spark}
    </>,
  ),
  globe: draw(
    <>
      {ring}
      <path className={round} d="M1 8h14M8 1a9.67 9.67 0 0 1 0 14A9.67 9.67 0 0 1 8 1z" />
    </>,
  ),
  'grid-view': draw(<path d={box(1, 1, 5, 5, 0.5) + box(10, 1, 5, 5, 0.5) + box(1, 10, 5, 5, 0.5) + box(10, 10, 5, 5, 0.5)} />),
  'group-active': draw(
    <>
      <path className="filled" d="M7.5 4a2.5 2.5 0 0 1-5 0 2.5 2.5 0 0 1 5 0zM1 14a4 4 0 0 1 8 0z" />
      <path className="filled" d="M10.5 1.6a2.5 2.5 0 1 1 0 4.8 4 4 0 0 0 0-4.8zM11 10a4 4 0 0 1 4 4h-3a7 7 0 0 0-1-4z" />
    </>,
  ),
  group: draw(
    <>
      <path className={round} d="M7.5 4a2.5 2.5 0 0 1-5 0 2.5 2.5 0 0 1 5 0zM1 14a4 4 0 0 1 8 0z" />
      <path className={round} d="M10 1.7a2.5 2.5 0 1 1 0 4.6M11 10a4 4 0 0 1 4 4h-2.5" />
    </>,
  ),
  'heart-filled': draw(<path className={outlined} d="M8 14.1L2.4 8.5A3.96 3.96 0 0 1 8 2.9a3.96 3.96 0 0 1 5.6 5.6z" />),
  heart: draw(<path className={round} d="M8 14.4L2.2 8.6A4.1 4.1 0 0 1 8 2.8a4.1 4.1 0 0 1 5.8 5.8z" />),
  history: draw(<path className={round} d="M1 2v4h4M1.29 6a7 7 0 1 1 .65 5.5M8 4v4l3 2" />),
  'insert-row': draw(<path d={`${box(1, 1, 14, 5)}M8 9v6M5 12h6`} />),
  key: draw(
    <>
      <path className={round} d="M8.5 11.25a3.75 3.75 0 0 1-7.5 0 3.75 3.75 0 0 1 7.5 0z" />
      <path className={round} d="M7.5 8.5L14 2l1.25 1.25M10.5 5.5L13 8" />
    </>,
  ),
  keyboard: draw(
    <>
      <path className={round} d={box(1, 3, 14, 10)} />
      <path className={solid} d="M3 5h2v2H3zM7 5h2v2H7zM11 5h2v2h-2zM3 9h10v2H3z" />
    </>,
  ),
  'list-view': draw(
    <>
      {/* Dots without area: what shows is their stroke. */}
      <path className="filled" d="M2 3h.01v.01H2zM2 8h.01v.01H2zM2 13h.01v.01H2z" />
      <path className={round} d="M5 3h10M5 8h10M5 13h10" />
    </>,
  ),
  'location-pin': draw(
    <>
      <path className={round} d="M8 15c-4-3-6-5.5-6-8a6 6 0 0 1 12 0c0 2.5-2 5-6 8z" />
      <path className={round} d="M10 7a2 2 0 0 1-4 0 2 2 0 0 1 4 0z" />
    </>,
  ),
  'lock-private': draw(
    <>
      <path className={round} d={`M5 7V4a3 3 0 0 1 6 0v3${box(2, 7, 12, 8)}`} />
      <path className={solid} d="M7 10h2v2H7z" />
    </>,
  ),
  map: draw(<path className={round} d="M1 3l5-2 4 2 5-2v12l-5 2-4-2-5 2zM6 1v12M10 3v12" />),
  menu: draw(<path d="M1 3h14M1 8h14M1 13h14" />),
  'microphone-off': draw(
    <>
      <path className={round} d="M3 3a2 2 0 0 1 4 0v4a2 2 0 0 1-4 0z" />
      <path className={round} d="M1.1 9a4 4 0 0 0 7.8 0" />
      <path d="M5 12v3" />
      <path d="M2 15h6" />
      <path d="M10 2l5 5M15 2l-5 5" />
    </>,
  ),
  microphone: draw(
    <>
      <path className={round} d="M6 3a2 2 0 0 1 4 0v4a2 2 0 0 1-4 0z" />
      <path className={round} d="M2 7a5 5 0 0 0 5 5h2a5 5 0 0 0 5-5" />
      <path d="M8 12v3" />
      <path d="M5 15h6" />
    </>,
  ),
  'mini-player': draw(
    <>
      <path className={round} d="M6 14H2a1 1 0 0 1-1-1V3a1 1 0 0 1 1-1h12a1 1 0 0 1 1 1v3" />
      <path className="filled" d="M10 10h5v4h-5z" />
    </>,
  ),
  multiscreen: draw(
    <>
      <path className={round} d={`${box(5, 5, 10, 7)}M1 9V2a1 1 0 0 1 1-1h9`} />
      <path d="M10 12v3M7 15h6" />
    </>,
  ),
  notification: draw(
    <>
      <path className={round} d="M1 12h14l-2-2.5V6A5 5 0 0 0 3 6v3.5z" />
      <path className={round} d="M6 15h4" />
    </>,
  ),
  pause: draw(<path className="filled" d="M2.75 2.75h2.5v10.5h-2.5zM10.75 2.75h2.5v10.5h-2.5z" />),
  play: draw(<path className="stroke-linejoin-round filled" d="M4 2l10 6-10 6z" />),
  redo: draw(<path className={round} d="M10 1l4 4-4 4M14 5H6a4.5 4.5 0 0 0 0 9h5" />),
  refresh: draw(<path className={round} d="M15 2v4h-4M14.71 6a7 7 0 1 0-.65 5.5" />),
  remove: draw(
    <>
      <path className={round} d="M1 4h14M5 4V1h6v3" />
      <path className={round} d="M3 4v10a1 1 0 0 0 1 1h8a1 1 0 0 0 1-1V4" />
    </>,
  ),
  'resize-area': draw(<path className={round} d="M15 3L3 15M15 9l-6 6" />),
  script: draw(<path className={round} d="M4 4L1 8l3 4M12 4l3 4-3 4M9.5 2l-3 12" />),
  'search-gen-ai': draw(
    <>
      <path className={round} d="M8.2 2.3A5.5 5.5 0 1 0 12 6.7M10.4 11.4L14 15" />
      {spark}
    </>,
  ),
  search: draw(
    <>
      {lens}
      <path className={round} d="M11 11l4 4" />
    </>,
  ),
  security: draw(<path className={round} d="M8 1l6 2v5c0 3-2 5.5-6 7-4-1.5-6-4-6-7V3z" />),
  send: draw(<path className={round} d="M1 1l14 7-14 7 2-7zM3 8h5" />),
  settings: draw(
    <>
      <path
        className="stroke-linecap-round stroke-linejoin-round"
        d="M6 3l.2-1.8H9.8l.2 1.8 1.3 .7 1.6-.6 1.9 3.1-1.5 1V8.8l1.5 1-1.9 3.1-1.6-.6-1.3 .7-.2 1.8H6.2l-.2-1.8-1.3-.7-1.6 .6-1.9-3.1 1.5-1V7.2l-1.5-1 1.9-3.1 1.6 .6z"
      />
      <path className="stroke-linecap-round stroke-linejoin-round" d="M10 8a2 2 0 0 1-4 0 2 2 0 0 1 4 0z" />
    </>,
  ),
  share: draw(
    <path
      className={round}
      d="M5.5 8A2.25 2.25 0 0 1 1 8a2.25 2.25 0 0 1 4.5 0zM15 3.25a2.25 2.25 0 0 1-4.5 0 2.25 2.25 0 0 1 4.5 0zM15 12.75a2.25 2.25 0 0 1-4.5 0 2.25 2.25 0 0 1 4.5 0zM5.25 7l5.5-2.75M5.25 9l5.5 2.75"
    />,
  ),
  shrink: draw(<path className={round} d="M10 1v5h5M15 1l-5 5M6 15v-5H1M1 15l5-5" />),
  slash: draw(
    <>
      <rect x="1" y="1" width="14" height="14" rx="1" />
      <path d="M10 4.5l-4 7" />
    </>,
  ),
  'star-filled': draw(<path className={outlined} d={star} />),
  'star-half': draw(
    <>
      <path className={solid} d="M8 1v10.9l-4.3 2.3.9-4.8L1.1 6l4.8-.6z" />
      <path className={round} d={star} />
    </>,
  ),
  star: draw(<path className={round} d={star} />),
  'status-in-progress': draw(
    <>
      {ring}
      <path className={solid} d="M4 7h2v2H4z" />
      <path className={solid} d="M7 7h2v2H7z" />
      <path className={solid} d="M10 7h2v2h-2z" />
    </>,
  ),
  'status-info': draw(
    <>
      {ring}
      <path d="M8 12V7M8 6V4" />
    </>,
  ),
  'status-negative': draw(
    <>
      {ring}
      <path d="M5.5 5.5l5 5M10.5 5.5l-5 5" />
    </>,
  ),
  'status-not-started': draw(ring),
  'status-pending': draw(
    <>
      {ring}
      <path className={round} d="M8 4v5H4" />
    </>,
  ),
  'status-positive': draw(
    <>
      {ring}
      <path className={round} d="M4.5 7.5L7 10l4-5" />
    </>,
  ),
  'status-stopped': draw(
    <>
      {ring}
      <path d="M5 8h6" />
    </>,
  ),
  'status-warning': draw(
    <path className={round} d="M8 5v4M8 10v2M7.1 1.5a1.07 1.07 0 0 1 1.8 0l5.9 10.9a1.07 1.07 0 0 1-.9 1.6H2.1a1.07 1.07 0 0 1-.9-1.6z" />,
  ),
  'stop-circle': draw(
    <>
      {ring}
      <rect className={solid} x="5" y="5" width="6" height="6" rx=".5" />
    </>,
  ),
  'subtract-minus': draw(<path className={round} d="M2 8h12" />),
  'suggestions-gen-ai': draw(
    <>
      <path className={round} d="M8.3 2.8a5 5 0 0 0-4.8 8.7v.5h6v-.5A5 5 0 0 0 11.3 6M4.5 15h4" />
      {spark}
    </>,
  ),
  suggestions: draw(<path className={round} d="M5 12v-.9a5.5 5.5 0 1 1 6 0v.9zM6 15h4" />),
  support: draw(
    <>
      {ring}
      <path className={round} d="M6 6a2 2 0 1 1 3 1.7c-.7.4-1 .9-1 1.8" />
      <path className="filled" d="M8 12h.01v.01H8z" />
    </>,
  ),
  'thumbs-down-filled': draw(
    <path
      className={solid}
      d="M4 9.25H2A1.75 1.75 0 0 1 .25 7.5V2A1.75 1.75 0 0 1 2 .25h2zM5.5 9.6l1.4 4.7a2.4 2.4 0 0 0 4.7-1.5L11 10.75h2.5a2.25 2.25 0 0 0 2.25-2.6l-1-5.75a2.5 2.5 0 0 0-2.5-2.15H5.5z"
    />,
  ),
  'thumbs-down': draw(
    <path
      className={round}
      d="M2 9h3V1H2a1 1 0 0 0-1 1v6a1 1 0 0 0 1 1zM5 8.5l2.6 5.3a1.7 1.7 0 0 0 3.2-1.1L10 10h3.5A1.5 1.5 0 0 0 15 8.25l-1-5.75A1.75 1.75 0 0 0 12.25 1H5"
    />,
  ),
  'thumbs-up-filled': draw(
    <path
      className={solid}
      d="M4 6.75H2A1.75 1.75 0 0 0 .25 8.5V14A1.75 1.75 0 0 0 2 15.75h2zM5.5 6.4l1.4-4.7a2.4 2.4 0 0 1 4.7 1.5L11 5.25h2.5a2.25 2.25 0 0 1 2.25 2.6l-1 5.75a2.5 2.5 0 0 1-2.5 2.15H5.5z"
    />,
  ),
  'thumbs-up': draw(
    <path
      className={round}
      d="M2 7h3v8H2a1 1 0 0 1-1-1V8a1 1 0 0 1 1-1zM5 7.5l2.6-5.3a1.7 1.7 0 0 1 3.2 1.1L10 6h3.5A1.5 1.5 0 0 1 15 7.75l-1 5.75A1.75 1.75 0 0 1 12.25 15H5"
    />,
  ),
  ticket: draw(
    <path
      className={round}
      d="M2 3h12a1 1 0 0 1 1 1v2a2 2 0 0 0 0 4v2a1 1 0 0 1-1 1H2a1 1 0 0 1-1-1v-2a2 2 0 0 0 0-4V4a1 1 0 0 1 1-1zM10 5v2M10 9v2"
    />,
  ),
  transcript: draw(
    <path className={round} d="M2 1h12a1 1 0 0 1 1 1v9a1 1 0 0 1-1 1H8l-3 3v-3H2a1 1 0 0 1-1-1V2a1 1 0 0 1 1-1zM4 5h8M4 8h5" />,
  ),
  'treeview-collapse': draw(<path d={`${box(1, 1, 14, 14)}M4 8h8`} />),
  'treeview-expand': draw(<path d={`${box(1, 1, 14, 14)}M4 8h8M8 4v8`} />),
  undo: draw(<path className={round} d="M6 1L2 5l4 4M2 5h8a4.5 4.5 0 0 1 0 9H5" />),
  unlocked: draw(
    <>
      <path className={round} d="M9 7V4a3 3 0 0 1 6 0v2" />
      <path className={round} d={`${box(1, 7, 12, 8)}M6.75 10.75h.5v.5h-.5z`} />
    </>,
  ),
  'upload-download': draw(<path className={round} d="M4 14V2M1 5l3-3 3 3M12 2v12M9 11l3 3 3-3" />),
  upload: draw(<path className={round} d={`M8 11V2M4 6l4-4 4 4${tray}`} />),
  'user-profile-active': draw(
    <>
      <circle className={solid} cx="8" cy="4" r="3.75" />
      <path className={solid} d="M1.25 15.75v-.75a6.75 5.75 0 0 1 13.5 0v.75z" />
    </>,
  ),
  'user-profile': draw(
    <>
      <circle cx="8" cy="4" r="3" />
      <path className={round} d="M2 15a6 5 0 0 1 12 0z" />
    </>,
  ),
  'video-camera-off': draw(
    <>
      <path className={round} d={camera + cameraFront} />
      <path d="M3.5 5.5l5 5M8.5 5.5l-5 5" />
    </>,
  ),
  'video-camera-on': draw(
    <>
      <path className={round} d={camera} />
      <path className={round} d={cameraFront} />
    </>,
  ),
  'video-camera-unavailable': draw(
    <>
      <path className={round} d={camera + cameraFront} />
      <path d="M4 8h4" />
    </>,
  ),
  'video-off': draw(
    <>
      {webcam}
      <path d="M6 5l4 4M10 5L6 9" />
    </>,
  ),
  'video-on': draw(
    <>
      {webcam}
      <circle className={solid} cx="8" cy="7" r="2" />
    </>,
  ),
  'video-unavailable': draw(
    <>
      {webcam}
      <path d="M6 7h4" />
    </>,
  ),
  'view-full': draw(
    <>
      {frame}
      <path className={solid} d={box(4, 4, 8, 8, 0.5)} />
    </>,
  ),
  'view-horizontal': draw(
    <>
      {frame}
      <path className={solid} d={box(4, 7, 8, 5, 0.5)} />
    </>,
  ),
  'view-vertical': draw(
    <>
      {frame}
      <path className={solid} d={box(7, 4, 5, 8, 0.5)} />
    </>,
  ),
  'zoom-in': draw(
    <>
      {lens}
      <path className={round} d="M11 11l4 4M4 7h6M7 4v6" />
    </>,
  ),
  'zoom-out': draw(
    <>
      {lens}
      <path className={round} d="M11 11l4 4M4 7h6" />
    </>,
  ),
  'zoom-to-fit': draw(
    <path d={`M1 5V2a1 1 0 0 1 1-1h3M11 1h3a1 1 0 0 1 1 1v3M15 11v3a1 1 0 0 1-1 1h-3M5 15H2a1 1 0 0 1-1-1v-3${box(5, 5, 6, 6, 0.5)}`} />,
  ),
};

/**
 * The union of the names in the table, so a new entry extends it without further work. That
 * depends on `icons` having no type annotation: as a record with string keys it would accept any
 * string here, and misspelt names would no longer be type errors.
 */
export type IconName = keyof typeof icons;

/**
 * Takes one shape or a fragment of several. The drawing is hidden from assistive technology, so a
 * control that shows nothing but an icon needs its name from elsewhere, and `focusable` keeps it
 * out of the tab order in browsers that would stop at an svg. No size is set, as that is left to
 * the surroundings. The tests compare the opening tag as text, including the order of the
 * attributes.
 */
function draw(shapes: ReactNode) {
  return (
    <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 16 16" focusable="false" aria-hidden="true">
      {shapes}
    </svg>
  );
}

/** Path data of a box with round corners. */
function box(x: number, y: number, width: number, height: number, radius = 1) {
  // Where the straight sides end and the corners begin. For box(1, 1, 14, 14) that is 2 and 14 on
  // both axes. Width and height have to be at least twice the radius; otherwise `right` falls
  // below `left`, or `bottom` below `top`, and the sides run backwards.
  const [left, right, top, bottom] = [x + radius, x + width - radius, y + radius, y + height - radius];
  // A quarter circle, turning clockwise, that still lacks its end point. The space at the end
  // matters: without it the last flag and a positive offset after it would run together.
  const turn = `a${radius} ${radius} 0 0 1 `;
  // Goes clockwise from the left end of the upper side. box(1, 3, 14, 10) starts with "M2 3H14",
  // turns to (15, 4), goes down to 12, turns to (14, 13), and comes back along the lower and left
  // sides. As the path starts with an absolute `M` and is closed by `z`, other path data can stand
  // before it, like the shackle of "lock-private", or after it, like the line in "calendar". What
  // follows should begin with an `M` of its own.
  return `M${left} ${y}H${right}${turn}${radius} ${radius}V${bottom}${turn}-${radius} ${radius}H${left}${turn}-${radius}-${radius}V${top}${turn}${radius}-${radius}z`;
}
