/*
 * Shows the chart in its sizes, with and without labels, with content in the middle, with many
 * segments, while loading, empty, and as high as its place. Most charts share one set of data, so
 * that only the settings differ.
 */
import { Row } from '../../gallery/row.tsx';
import { SegmentChart } from './segment-chart.tsx';

const wide = { inlineSize: '100%' };
/**
 * This is less than the 360 pixels that labels need, so a chart this narrow has none even where
 * `hideLabels` is not set.
 */
const narrow = { inlineSize: 280 };
/**
 * The values add up to 38.4. Logs have 0.3 of it, written as 0.78%, and at radius 100 their arc is
 * widened to the least length. `as const` keeps 'neutral' a literal type instead of any string.
 */
const storage = [
  { title: 'Photos', value: 12 },
  { title: 'Charts of the harbour', value: 9 },
  { title: 'Logs', value: 0.3 },
  { title: 'Free', value: 17.1, color: 'neutral' },
] as const;
const terabytes = (value: number) => `${value} TB`;
/**
 * Two large folders and many of 1 to 4, so that there are more segments than places for labels.
 * Those without one are still in the legend.
 */
const folders = Array.from({ length: 24 }, (_, index) => ({
  title: `Survey of day ${index + 1}`,
  value: index < 2 ? 60 : 1 + (index % 4),
}));

/**
 * The chart with `fitHeight` has no wished radius, so its size comes from the box of 420 around
 * it. The empty one does have a segment, but its value of 0 is left out.
 */
export default function SegmentCharts() {
  return (
    <>
      <Row name="Sizes">
        <SegmentChart aria-label="Storage, small" style={wide} size="small" segments={storage} valueFormatter={terabytes} />
        <SegmentChart aria-label="Storage" style={wide} filter segments={storage} valueFormatter={terabytes} />
        <SegmentChart aria-label="Storage, large" style={wide} size="large" segments={storage} valueFormatter={terabytes} />
      </Row>
      <Row name="With something in the middle, and without labels">
        <SegmentChart aria-label="Free storage" style={wide} segments={storage} valueFormatter={terabytes}>
          <b>17.1 TB</b>
          free
        </SegmentChart>
        <SegmentChart aria-label="Storage without labels" style={narrow} hideLabels segments={storage} valueFormatter={terabytes} />
        <SegmentChart aria-label="Storage in a narrow place" style={narrow} segments={storage} valueFormatter={terabytes} />
        <SegmentChart aria-label="One segment" style={narrow} hideLabels size="small" segments={storage.slice(0, 1)}>
          All
        </SegmentChart>
      </Row>
      <Row name="Many small segments">
        <SegmentChart aria-label="Folders" style={wide} segments={folders} />
      </Row>
      <Row name="Loading, and with nothing to show">
        <SegmentChart aria-label="Loading storage" style={narrow} size="small" loading="Loading storage" segments={[]} />
        <SegmentChart
          aria-label="Empty storage"
          style={narrow}
          size="small"
          empty="No files on the device"
          segments={[{ title: 'Photos', value: 0 }]}
        />
      </Row>
      <Row name="As high as its place">
        <div style={{ ...wide, blockSize: 420 }}>
          <SegmentChart aria-label="Storage as high as its place" fitHeight segments={storage} valueFormatter={terabytes} />
        </div>
      </Row>
    </>
  );
}
