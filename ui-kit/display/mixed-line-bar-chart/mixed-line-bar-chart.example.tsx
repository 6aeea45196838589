/*
 * Shows the chart in the gallery, one row for each kind of use: times with thresholds, categories
 * with bars, a line and sub-items, the loading and empty states, and a height taken from the
 * surrounding box. The data are computed here, so nothing has to be fetched.
 */
import { Row } from '../../gallery/row.tsx';
import { MixedLineBarChart } from './mixed-line-bar-chart.tsx';

const wide = { inlineSize: '100%' };
/**
 * Months count from 0, so 11 is December. Minutes beyond 59 carry over into the hour: morning(80)
 * is 9:20.
 */
const morning = (minute: number) => new Date(2026, 11, 23, 8, minute);
/**
 * From 0 to 195 in steps of five, so the lines run from 8:00 to 11:15.
 */
const minutes = Array.from({ length: 40 }, (_, index) => index * 5);
/**
 * Swings between 15 and 65 and so passes the limit of 60 drawn in the same chart.
 */
const received = minutes.map((minute) => ({ x: morning(minute), y: Math.round(40 + 25 * Math.sin(minute / 23)) }));
/**
 * Stays between 18 and 42, below that limit.
 */
const sent = minutes.map((minute) => ({ x: morning(minute), y: Math.round(30 + 12 * Math.cos(minute / 11)) }));
const rate = (value: number) => `${value} MB per second`;
const days = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'];
/**
 * Values are matched with days by index. The fallback satisfies the type checker and is not
 * reached with five values or fewer.
 */
const perDay = (values: number[]) => values.map((y, index) => ({ x: days[index] ?? '', y }));

/**
 * Only Harbour 3 gets sub-items: on Monday its 4 splits into 3 for Photos and 1 for Charts. The
 * other series get an empty object and so keep their title and value.
 */
export default function MixedLineBarCharts() {
  return (
    <>
      <Row name="Lines over time, with thresholds">
        <MixedLineBarChart
          aria-label="Traffic of the file share"
          style={wide}
          filter
          yTitle="MB per second"
          xTitle="Time"
          series={[
            { type: 'line', title: 'Received', data: received, valueFormatter: rate },
            { type: 'line', title: 'Sent', data: sent, valueFormatter: rate },
            { type: 'threshold', title: 'Limit of the port', y: 60, color: 'negative', valueFormatter: rate },
            { type: 'threshold', title: 'Update installed', x: morning(80) },
          ]}
        />
      </Row>
      <Row name="Bars and a line over categories">
        <MixedLineBarChart
          aria-label="Files saved each day"
          style={wide}
          height={200}
          yTitle="TB"
          detailPopoverFooter="Counted at midnight"
          detailPopoverSeriesContent={({ series, y }) =>
            series.title === 'Harbour 3'
              ? {
                  expandable: true,
                  subItems: [
                    { key: 'Photos', value: y - 1 },
                    { key: 'Charts', value: 1 },
                  ],
                }
              : {}
          }
          series={[
            { type: 'bar', title: 'Harbour 3', data: perDay([4, 6, 3, 8, 5]) },
            { type: 'bar', title: 'Ferry Aurelia', data: perDay([2, 3, -1, 4, 2]) },
            { type: 'line', title: 'All devices', data: perDay([7, 10, 5, 13, 8]) },
          ]}
        />
      </Row>
      <Row name="Loading, and with nothing to show">
        <MixedLineBarChart aria-label="Load" style={wide} height={120} loading="Loading load" series={[]} />
        <MixedLineBarChart aria-label="Errors" style={wide} height={120} empty="No errors since Monday" series={[]} />
      </Row>
      <Row name="As high as its place">
        <div style={{ ...wide, blockSize: 260 }}>
          <MixedLineBarChart aria-label="Queue" fitHeight series={[{ type: 'line', title: 'Waiting files', data: sent }]} />
        </div>
      </Row>
    </>
  );
}
