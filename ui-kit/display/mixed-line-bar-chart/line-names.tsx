import { useLocale } from 'react-aria';
import { spread } from '../chart-frame/spread.ts';
import { placeOn } from './get-navigation-points.ts';
import type { XScale, YScale } from './scales.ts';
import styles from './series.module.css';
import { type DataSeries, type InternalSeries, isData } from './series.ts';
import { widest } from './widest.ts';

const gap = 6;

const linesOf = (shown: readonly InternalSeries[]) => shown.map(({ series }) => series).filter(isLine);
const isLine = (series: InternalSeries['series']): series is DataSeries => isData(series) && series.type === 'line';

/** The room that the names of lines need beside the plot. One line needs none, and a narrow chart has none to spare. */
export function nameRoomOf(shown: readonly InternalSeries[], width: number) {
  const lines = linesOf(shown);
  const room = widest(lines.map(({ title }) => title)) + gap;
  return lines.length > 1 && room < width / 4 ? room : 0;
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
  const ends = lines.map(({ data }) => {
    const last = data.reduce((end, datum) => ((placeOn(xScale, datum.x) - placeOn(xScale, end.x)) * forward < 0 ? end : datum));
    return yScale.place(last.y) ?? 0;
  });
  const places = spread(ends, 16, height);
  return lines.map(({ title }, index) => (
    <text key={title} x={direction === 'rtl' ? -gap : width + gap} y={places[index]} className={styles.series__name}>
      {title}
    </text>
  ));
}
