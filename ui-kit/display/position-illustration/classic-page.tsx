/*
 * Draws a small picture of a page with a table and a panel, either below or beside it. Both
 * variants build on the same header, table and rows, which in turn come down to `Bar`, a rectangle
 * coloured by its `paint`. Groups with a `translate` give the table and the panel coordinates of
 * their own. Later shapes lie over earlier ones, so the panel has to come after the table.
 */
import type { ComponentProps } from 'react';
import styles from './position-illustration.module.css';

/** The classic look. Units are those of the view box. */
export function ClassicPage({ panel }: { panel: 'bottom' | 'side' }) {
  // `fill` and `stroke` are off for everything inside, so a shape gets its colours from its class
  // alone.
  return (
    <g stroke="none" strokeWidth="1" fill="none" fillRule="evenodd">
      {panel === 'bottom' ? <PageWithPanelBelow /> : <PageWithPanelBeside />}
    </g>
  );
}

/**
 * The table has a single row under its head because the next, at 51.71, would begin at 23 + 51.71
 * = 74.71, where the panel starts at 75.
 */
function PageWithPanelBelow() {
  return (
    <>
      <Frame paint="layout-border" x={1} y={1} width={238} height={125} />
      <Bar paint="layout-background" x={12} y={0} width={217} height={126} />
      <PageHeader width={240} />
      <g transform="translate(29 23)">
        <Table buttonsEnd={172} rows={[37.29]} />
      </g>
      <g transform="translate(13 75)">
        <Frame paint="border" width={215} height={58} />
        <Bar paint="focus-text" x={10} y={10} width={35.4} />
        <Bar paint="secondary" x={174} y={7} width={31} height={10} />
        <Bar paint="focus-text" x={10} y={24} width={22} />
        <Bar paint="secondary" x={38} y={24} width={22} />
        {[10, 62, 114, 166].map((x) => (
          <g key={x}>
            <Bar paint="secondary" x={x} y={37} width={39} />
            <Bar paint="secondary" x={x} y={46} width={39} />
          </g>
        ))}
      </g>
    </>
  );
}

/**
 * The table reaches to 21 + 182 = 203 and the panel starts at 183, so they overlap. With
 * `buttonsEnd` 154 the buttons end at 175, 8 before the panel.
 */
function PageWithPanelBeside() {
  return (
    <>
      <Frame paint="layout-border" x={1} y={1} width={223} height={125} />
      <Bar paint="layout-background" x={11.25} y={0} width={203.4375} height={125} />
      <PageHeader width={225} />
      <g transform="translate(21 23)">
        <Table buttonsEnd={154} rows={[37.29, 51.71, 66.14, 80.57, 95]} />
      </g>
      <g transform="translate(183 29)">
        <Frame paint="border" width={55} height={97} />
        <Bar paint="focus-text" x={4} y={8} width={21} height={2.75} />
        <Bar paint="secondary" x={37} y={6} width={14} height={6.4} />
        {[24, 34, 44, 54].map((y) => (
          <g key={y}>
            <Bar paint="secondary" x={3} y={y} width={23} height={2} />
            <Bar paint="secondary" x={29} y={y} width={23} height={2} />
          </g>
        ))}
      </g>
    </>
  );
}

/**
 * Only the upper corners are round. For a width of 240 the top edge runs to 238 and the arc takes
 * the last 2.
 */
function PageHeader({ width }: { width: number }) {
  return <path className={styles['preference-icon--layout-header']} d={`M0 10V2a2 2 0 0 1 2-2H${width - 2}a2 2 0 0 1 2 2v8z`} />;
}

/** `buttonsEnd` keeps its buttons clear of the panel. */
function Table({ buttonsEnd, rows }: { buttonsEnd: number; rows: number[] }) {
  // Three buttons of 26 with gaps of 3, counted back from `buttonsEnd`: for 172 they start at 88,
  // 117 and 146. Each of `rows` is also a key, so none may occur twice.
  return (
    <>
      <Frame paint="border" width={182} height={110} />
      <Bar paint="focus-text" x={10} y={10} width={30} />
      <Bar paint="disabled-element" x={buttonsEnd - 84} y={6.5} width={26} height={10} />
      <Bar paint="disabled-element" x={buttonsEnd - 55} y={6.5} width={26} height={10} />
      <Bar paint="primary-button" x={buttonsEnd - 26} y={6.5} width={26} height={10} />
      <Row y={22.86} lineWidth={2} />
      {rows.map((y) => (
        <Row key={y} y={y} lineWidth={1} />
      ))}
    </>
  );
}

/**
 * `y` is where the separator lies; the bars hang 6 below it and move along.
 */
function Row({ y, lineWidth }: { y: number; lineWidth: number }) {
  return (
    <g transform={`translate(0 ${y})`}>
      <path className={styles['preference-icon--separator']} strokeWidth={lineWidth} strokeLinecap="square" d="M2 0h178" />
      <Bar paint="disabled-element" x={10} y={6} width={3} />
      <Bar paint="focus-text" x={19} y={6} width={30} />
      <Bar paint="disabled-element" x={59} y={6} width={26} />
      <Bar paint="disabled-element" x={95} y={6} width={55} />
    </g>
  );
}

/**
 * Each ends the name of a class in the stylesheet. One without a class there would leave its shape
 * unseen.
 */
type Paint = 'layout-border' | 'layout-background' | 'border' | 'primary-button' | 'secondary' | 'disabled-element' | 'focus-text';
type ShapeProps = ComponentProps<'rect'> & { paint: Paint };

/**
 * `Bar` is defined further down, which works because it is read only when a frame renders.
 */
const Frame = (props: ShapeProps) => <Bar strokeWidth={2} rx={2} {...props} />;

/**
 * `rest` comes last, so a given `height` replaces the 3, but a `className` would replace the paint
 * too.
 */
const Bar = ({ paint, ...rest }: ShapeProps) => <rect height={3} className={styles[`preference-icon--${paint}`]} {...rest} />;
