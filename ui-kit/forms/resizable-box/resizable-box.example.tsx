/*
 * Shows a resizable box around a read-only text area that fills it. The state starts at 160 pixels
 * and takes each height the box reports. The text area's own resizing is off, so that the box's
 * handle does it.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { ResizableBox } from './resizable-box.tsx';

/**
 * Thirty lines, from 14:00 to 14:29.
 */
const log = Array.from({ length: 30 }, (_, minute) => `14:${String(minute).padStart(2, '0')} Harbour gate 4 answers`).join('\n');

export default function ResizableBoxes() {
  const [height, setHeight] = useState(160);
  return (
    <Row name="Between 100 and 400 pixels high">
      <ResizableBox height={height} minHeight={100} maxHeight={400} onHeightChange={setHeight} handleLabel="Resize log">
        <textarea
          aria-label="Log"
          readOnly
          value={log}
          style={{ boxSizing: 'border-box', blockSize: '100%', inlineSize: '100%', resize: 'none' }}
        />
      </ResizableBox>
    </Row>
  );
}
