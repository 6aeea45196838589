/*
 * Shows the bar as a running task, as a share of a whole, alone with only an `aria-label`, ended
 * with a result, and in other looks. Only the upload has state: its button raises the value, and
 * the bar gives way to the result once the value reaches the maximum. The bars with `share`
 * announce nothing.
 */
import { useState } from 'react';
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { StatusLabel } from '../status-label/status-label.tsx';
import { ProgressBar, type ProgressBarProps } from './progress-bar.tsx';

const wide = { inlineSize: 480 };

/**
 * The bar divides `value` by `max`, so these show 94%, 54%, 46% and, for 0 of 0, 0%. `detail` also
 * serves as the key in the list below, so each must be a string of its own.
 */
const capacities: (Pick<ProgressBarProps, 'label' | 'detail' | 'color'> & { value: number; max: number })[] = [
  { label: 'Storage', detail: '36.1 of 38.4 TB', value: 36.1, max: 38.4, color: 'red' },
  { label: 'Processors', detail: '28 of 52', value: 28, max: 52 },
  { label: 'Memory', detail: '96 of 208 GB, at 14:32', value: 96, max: 208, color: 'grey' },
  { label: 'Graphics', detail: 'None', value: 0, max: 0 },
];

/**
 * It starts at 1.9 / 3.1, about 61%. One press gives 74%, still in the same quarter and so not
 * announced; the next gives 87% and announces it. Until the end `result` is false, which keeps the
 * bar in place. `toFixed` keeps rounding errors of the repeated sum out of the text.
 */
function Upload() {
  const [value, setValue] = useState(1.9);
  return (
    <>
      <ProgressBar
        label="Upload package"
        info={`${value.toFixed(1)} of 3.1 GB, 48 MB per second`}
        value={value}
        max={3.1}
        result={value >= 3.1 && <StatusLabel type="success">Uploaded</StatusLabel>}
        style={wide}
      />
      <Button onClick={() => setValue(value + 0.4)}>Go on</Button>
    </>
  );
}

export default function ProgressBars() {
  return (
    <>
      <Row name="A task">
        <Upload />
      </Row>
      <Row name="Shares of a whole">
        <div style={{ ...wide, display: 'grid', gap: 20 }}>
          {capacities.map((capacity) => (
            <ProgressBar key={capacity.detail as string} share {...capacity} />
          ))}
        </div>
      </Row>
      <Row name="Alone, as in the cell of a table">
        <ProgressBar share value={0.71} aria-label="Storage used of Pier 9" style={{ inlineSize: 146 }} />
        <ProgressBar share value={1} aria-label="Storage used of Archive" style={{ inlineSize: 146 }} />
      </Row>
      <Row name="Ended">
        <ProgressBar
          label="Upload package"
          value={0.62}
          result={<StatusLabel type="error">The connection was cut</StatusLabel>}
          resultButton={<Button>Upload again</Button>}
          info="1.9 of 3.1 GB"
        />
      </Row>
      <Row name="As a value of key-value pairs, and another look">
        <ProgressBar share variant="key-value" label="Fast storage" value={0.41} style={wide} />
        <ProgressBar
          share
          label="Fast storage"
          value={0.41}
          look={{ 'bar-height': '8px', 'value-background-color': '#5b2a86' }}
          style={wide}
        />
      </Row>
    </>
  );
}
