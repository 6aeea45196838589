/*
 * Draws a small page with a split panel out of rectangles, circles and lines, in one of two
 * layouts chosen by `panel`. Each layout starts with the window and its header, then adds table
 * rows, then the panel and its text. SVG paints in document order, so what comes later lies over
 * what came before. Colours come from the stylesheet; the code sets only places and sizes.
 */
import type { ComponentProps } from 'react';
import styles from './position-illustration.module.css';

/** The newer look. Units are those of the view box. */
export function RefreshPage({ panel }: { panel: 'bottom' | 'side' }) {
  return panel === 'bottom' ? <PageWithPanelBelow /> : <PageWithPanelBeside />;
}

/**
 * The panel reaches from y = 75 to 127, below the page's own lower edge at 118. The last row line
 * is at 63 + 9.5 = 72.5, just above it. Panel rows stand outside the moved group, so their places
 * count from the whole drawing: 18 is the group's 8 plus the heading's 10.
 */
function PageWithPanelBelow() {
  return (
    <>
      <Page width={228} height={117} buttonsEnd={214} />
      <Mark x={221} y={15.5} />
      {[27, 39, 51, 63].map((y) => (
        <TableRow key={y} y={y} cells={[15, 74, 134, 193]} isHeader={y === 27} />
      ))}
      <g transform="translate(8 75)">
        <Bar paint="window" width={214} height={52} rx={5} strokeWidth={2} />
        <Bar paint="input-default" x={103} y={3} width={8} rx={1.5} />
        <Bar paint="heading" x={10} y={10} width={30} height={5} />
        <Bar paint="secondary" x={190} y={10} width={5} height={5} />
        <Bar paint="secondary" x={199} y={10} width={5} height={5} />
      </g>
      {[99, 106, 113].map((y) => (
        <PanelRow key={y} y={y} cells={[18, 69, 120, 171]} width={40} />
      ))}
    </>
  );
}

/**
 * The table ends at 131 + 30 = 161, as do the buttons, which leaves the panel free to start at
 * 166. The last row, at 111, has no line under it.
 */
function PageWithPanelBeside() {
  return (
    <>
      <Page width={214} height={126} buttonsEnd={161} />
      {[27, 39, 51, 63, 75, 87, 99, 111].map((y) => (
        <TableRow key={y} y={y} cells={[15, 73, 131]} isHeader={y === 27} hasLine={y < 111} />
      ))}
      <g transform="translate(166 13)">
        <Bar paint="window" width={62} height={108} rx={5} strokeWidth={2} />
        <Bar paint="input-default" x={3} y={50} width={3} height={8} rx={1.5} />
        <path className={styles['preference-icon-refresh--separator']} d="M51 1v106" />
        <Mark x={56.5} y={10.5} />
        <Mark x={56.5} y={19.5} />
        <Bar paint="heading" x={10} y={8} width={14} height={5} />
        <Bar paint="secondary" x={35} y={8} width={5} height={5} />
        <Bar paint="secondary" x={42} y={8} width={5} height={5} />
      </g>
      {[36, 48, 60, 72].map((y) => (
        <PanelRow key={y} y={y} cells={[176, 194]} width={14} />
      ))}
    </>
  );
}

/** The window, with the page's header in it. */
function Page({ width, height, buttonsEnd }: { width: number; height: number; buttonsEnd: number }) {
  // The border is 2 wide and centred on the window's edge, so the bands run from x = 2 to `width`,
  // just inside it. Buttons are placed back from `buttonsEnd`: with 214 they cover 148 to 168, 171
  // to 191 and 194 to 214.
  return (
    <>
      <Bar paint="window" x={1} y={1} width={width} height={height} rx={1} strokeWidth={2} />
      <g className="brennui-context-top-navigation">
        <Bar paint="layout-top" x={2} y={2} width={width - 2} height={6} />
      </g>
      <Bar paint="layout-main" x={2} y={8} width={width - 2} height={15} />
      <g className={styles['preference-icon-refresh--default']}>
        <Mark x={9} y={15.5} />
        <rect x={15} y={14} width={30} height={3} />
        <rect x={buttonsEnd - 66} y={12} width={20} height={7} rx={3.5} />
        <rect x={buttonsEnd - 43} y={12} width={20} height={7} rx={3.5} />
        <Bar paint="primary" x={buttonsEnd - 20} y={12} width={20} height={7} rx={3.5} />
      </g>
    </>
  );
}

/** A box to select it by, and its cells. */
function TableRow({ y, cells, isHeader, hasLine = true }: { y: number; cells: number[]; isHeader?: boolean; hasLine?: boolean }) {
  // Outside the header the first cell is 'primary', because its index 0 counts as false. The line
  // ends where the last cell does: 193 + 30 = 223.
  return (
    <g transform={`translate(0 ${y})`}>
      <Bar paint="disabled" x={7} y={3} width={3} />
      {cells.map((x, index) => (
        <Bar key={x} paint={isHeader ? 'column-header' : index ? 'disabled' : 'primary'} x={x} y={3} width={30} />
      ))}
      {hasLine && <path className={styles['preference-icon-refresh--separator']} d={`M7 9.5H${(cells.at(-1) ?? 0) + 30}`} />}
    </g>
  );
}

function PanelRow({ y, cells, width }: { y: number; cells: number[]; width: number }) {
  return cells.map((x) => <Bar key={x} paint="secondary" x={x} y={y} width={width} />);
}

const Mark = ({ x, y }: { x: number; y: number }) => (
  <circle className={styles['preference-icon-refresh--disabled']} cx={x} cy={y} r={2.5} />
);

/**
 * Each name is the end of a class name in the stylesheet, so a new one needs its class there too.
 */
type Paint = 'window' | 'layout-top' | 'layout-main' | 'primary' | 'disabled' | 'secondary' | 'heading' | 'input-default' | 'column-header';

/**
 * `rest` comes last, so a given height replaces the usual 3. `paint` is taken out and does not
 * reach the element.
 */
const Bar = ({ paint, ...rest }: ComponentProps<'rect'> & { paint: Paint }) => (
  <rect height={3} className={styles[`preference-icon-refresh--${paint}`]} {...rest} />
);
