/*
 * Shows the segmented control with texts, with pictures alone, and with disabled segments. Each
 * `Example` keeps its own choice, and the variants are made from `views` by copying its segments.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { type Segment, SegmentedControl } from './segmented-control.tsx';

/**
 * "History" has no icon, so the filter for the variant with pictures leaves it out and two
 * segments remain.
 */
const views: Segment[] = [
  { value: 'list', label: 'List', icon: 'view-vertical' },
  { value: 'map', label: 'Map', icon: 'map' },
  { value: 'history', label: 'History' },
];

function Example({ segments, ...rest }: { segments: Segment[]; 'aria-label': string }) {
  // The first segment is chosen at the start even if it is disabled, which the example "Chosen"
  // relies on.
  const [value, setValue] = useState(segments[0]?.value ?? '');
  return <SegmentedControl {...rest} segments={segments} value={value} onChange={setValue} />;
}

export default function SegmentedControls() {
  return (
    <>
      <Row name="Texts and pictures">
        <Example aria-label="View" segments={views} />
        <Example aria-label="View by pictures" segments={views.filter(({ icon }) => icon).map((view) => ({ ...view, iconOnly: true }))} />
      </Row>
      <Row name="Disabled segments">
        <Example aria-label="Chosen" segments={views.map((view) => ({ ...view, disabled: view.value === 'list' }))} />
        <Example aria-label="Another" segments={views.map((view) => ({ ...view, disabled: view.value === 'map' }))} />
      </Row>
    </>
  );
}
