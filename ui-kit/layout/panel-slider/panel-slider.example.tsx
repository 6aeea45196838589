/*
 * Shows the slider between a page area and a panel, once for each side it supports. Panel owns the
 * size, gives it to the slider and takes the new one back from onResize, which also sets the width
 * or height of the panel.
 */
import { useId, useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { PanelSlider, type PanelSliderProps } from './panel-slider.tsx';

const frame = { display: 'flex', inlineSize: '100%', blockSize: 240, border: '1px solid #879596' };
/**
 * The elements keep one order, area, slider, panel, and only the direction moves the panel:
 * row-reverse brings it to the start.
 */
const flow = { bottom: 'column', side: 'row', 'side-start': 'row-reverse' } as const;

function Panel({ side }: Pick<PanelSliderProps, 'side'>) {
  const id = useId();
  const [size, setSize] = useState(120);
  return (
    <div style={{ ...frame, flexDirection: flow[side] }}>
      <div style={{ flex: 1 }}>Devices</div>
      <div style={{ display: 'grid', placeItems: 'center' }}>
        <PanelSlider side={side} size={size} min={60} max={200} onResize={setSize} aria-label="Resize details" aria-controls={id} />
      </div>
      <div id={id} style={{ flex: `0 0 ${size}px` }}>
        Harbour gate 4
      </div>
    </div>
  );
}

export default function PanelSliders() {
  return (
    <>
      <Row name="A panel at the bottom">
        <Panel side="bottom" />
      </Row>
      <Row name="At the end">
        <Panel side="side" />
      </Row>
      <Row name="At the start">
        <Panel side="side-start" />
      </Row>
    </>
  );
}
