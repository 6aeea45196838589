/*
 * Collects the content of the popover: the formatted position and one detail for each series that
 * has something there. Vertical thresholds count only at their own x, horizontal ones at each
 * position, lines and bars where a datum has that x. For lines and bars the caller may replace key
 * and value; where that content is empty, the title and the formatted value are used, and misuse
 * is warned of on the way.
 */
import type { ReactNode } from 'react';
import { warn } from '../../behaviour/warn.ts';
import type { Detail, SubItem } from '../chart-frame/series-detail-list.tsx';
import { type DataSeries, type InternalSeries, isData, isXThreshold, isYThreshold, type X } from './series.ts';

/** What a caller shows of a series in place of its title and value. */
export interface SeriesContent {
  key?: ReactNode;
  value?: ReactNode;
  /** The operator opens the sub-items. */
  expandable?: boolean;
  subItems?: readonly SubItem[];
}

interface PopoverOptions {
  position: X;
  series: readonly InternalSeries[];
  xTickFormatter?: ((x: X) => string) | undefined;
  detailPopoverSeriesContent?: ((point: { series: DataSeries; x: X; y: number }) => SeriesContent) | undefined;
}

/** What the popover says of each series at a place. */
export function getPopoverDetails({ position, series, xTickFormatter = String, detailPopoverSeriesContent }: PopoverOptions) {
  const describe = ({ series, color }: InternalSeries): Detail[] => {
    const { title } = series;
    // Positions are compared with ===, so two Date objects for the same time match only if they
    // are one object.
    if (isXThreshold(series)) return series.x === position ? [{ title, key: title, value: '', color, markerType: 'dashed' }] : [];
    if (isYThreshold(series))
      return [{ title, key: title, value: series.valueFormatter?.(series.y) ?? series.y, color, markerType: 'dashed' }];
    // Where several data share an x, the first one counts. A datum is an object, so a y of 0
    // passes the check below.
    const datum = isData(series) && series.data.find(({ x }) => x === position);
    if (!datum) return [];

    const content = detailPopoverSeriesContent?.({ series, x: position, y: datum.y });
    const isExpandable = Boolean(content?.expandable && content.subItems?.length);
    if (content) warnOfMisuse(content, isExpandable);
    // An expandable series keeps the caller's key only if it is a string; a link with sub-items
    // gives way to the title.
    const canUseKey = !isEmpty(content?.key) && !(isExpandable && typeof content?.key !== 'string');
    return [
      {
        title,
        key: canUseKey ? content?.key : title,
        value: isEmpty(content?.value) ? (series.valueFormatter?.(datum.y, position) ?? datum.y) : content?.value,
        color,
        markerType: series.type === 'line' ? 'line' : 'rectangle',
        subItems: content?.subItems,
        expandableId: isExpandable ? title : undefined,
      },
    ];
  };
  return { position: xTickFormatter(position), details: series.flatMap(describe) };
}

/**
 * React renders nothing for these. The number 0 is not among them, so a caller's 0 is shown
 * instead of the series' value.
 */
const isEmpty = (content: ReactNode) => content === '' || content === undefined || content === null || typeof content === 'boolean';
const isNode = (content: ReactNode) => typeof content === 'object' && content !== null;

function warnOfMisuse({ key, value, expandable }: SeriesContent, isExpandable: boolean) {
  const say = (message: string) => warn('MixedLineBarChart', message);
  if (expandable && !isExpandable) say('`expandable` was set to `true` for a series without sub-items. This property will be ignored.');
  if (isExpandable && isNode(key))
    say(
      'A rendered node was used for the key of an expandable series. The series title will be used instead because nested interactive elements can cause accessiblity issues.',
    );
  if (!isExpandable && isNode(key) && isNode(value))
    say(
      'Use a rendered node for the key or for the value of a series, not for both. It is not recommended to use links for key and value at the same time.',
    );
}
