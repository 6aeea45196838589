import { useLocale } from 'react-aria';
import { spread } from '../chart-frame/spread.ts';
import { placeOn } from './get-navigation-points.ts';
import type { XScale, YScale } from './scales.ts';
import styles from './series.module.css';
import { type DataSeries, type InternalSeries, isYThreshold, type Series } from './series.ts';
import { textWidth } from './text-width.ts';

const gap = 6;
const nameHeight = 16;

/** What reaches from side to side. The only one of a kind needs no name: a threshold is dashed. */
function linesOf(shown: readonly InternalSeries[]) {
  const all = shown.map(({ series }) => series);
  return [all.filter(isLine), all.filter(isYThreshold)].filter(({ length }) => length > 1).flat();
}

const isLine = (series: Series): series is DataSeries => series.type === 'line';

/** The room that the names of lines need beside the plot. A small chart has none to spare. */
export function nameRoomOf(shown: readonly InternalSeries[], width: number, height: number) {
  const lines = linesOf(shown);
  const room = Math.max(...lines.map(({ title }) => textWidth(title))) + gap;
  return lines.length > 0 && room < width / 4 && lines.length * nameHeight <= height ? room : 0;
}

interface LineNamesProps {
  shown: readonly InternalSeries[];
  xScale: XScale;
  yScale: YScale;
  width: number;
  height: number;
}

/** The name of each line, where the line ends, so that they can be told apart without their colours. */
export function LineNames({ shown, xScale, yScale, width, height }: LineNamesProps) {
  const { direction } = useLocale();
  const forward = direction === 'rtl' ? -1 : 1;
  const lines = linesOf(shown);
  const ends = lines.map((line) => {
    if (isYThreshold(line)) return yScale.place(line.y) ?? 0;
    const last = line.data.reduce((end, datum) => ((placeOn(xScale, datum.x) - placeOn(xScale, end.x)) * forward < 0 ? end : datum));
    return yScale.place(last.y) ?? 0;
  });
  const places = spread(ends, nameHeight, height);
  return lines.map(({ title }, index) => (
    <text key={title} x={direction === 'rtl' ? -gap : width + gap} y={places[index]} className={styles.series__name}>
      {title}
    </text>
  ));
}
