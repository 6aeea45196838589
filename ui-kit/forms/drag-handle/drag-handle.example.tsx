/*
 * Shows the handle with live state and in its still looks. `Resizable` owns a size and hands it
 * back to the handle as its `place` and its open `steps`, while the handle reports pulls and
 * single steps that change this size. The second row gives callbacks that do nothing, as only the
 * look matters there.
 */
import { type ComponentProps, useRef, useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { DragHandle } from './drag-handle.tsx';

const limit = (size: number) => Math.min(Math.max(size, 60), 240);

/** A box that the handle in its corner makes larger and smaller. */
function Resizable({ variant }: { variant: ComponentProps<typeof DragHandle>['variant'] }) {
  const [size, setSize] = useState({ inline: 160, block: 80 });
  // The size when the move began, for pulls to add to and for an abandoned move to return to.
  // Offsets count from the start of the pull, not from the last event: 10 and then 15 pixels from
  // 160 give 175, where adding to the current size would give 185.
  const before = useRef(size);
  const change = (inline: number, block: number) =>
    setSize({
      inline: variant === 'resize-vertical' ? size.inline : limit(inline),
      block: variant === 'resize-horizontal' ? size.block : limit(block),
    });
  // These bounds have to match `limit`, so that a direction closes just when a step would change
  // nothing. From 160, four steps of 20 reach 240, and `inline-end` turns `false`.
  const across = { 'inline-start': size.inline > 60, 'inline-end': size.inline < 240 };
  const along = { 'block-start': size.block > 60, 'block-end': size.block < 240 };
  return (
    <div style={{ position: 'relative', border: '1px solid #879596', inlineSize: size.inline, blockSize: size.block }}>
      <DragHandle
        variant={variant}
        aria-label="Resize log"
        place={`${size.inline} by ${size.block} pixels`}
        steps={{ ...(variant !== 'resize-vertical' && across), ...(variant !== 'resize-horizontal' && along) }}
        onMoveStart={() => {
          before.current = size;
        }}
        onMove={({ inline, block }) => change(before.current.inline + inline, before.current.block + block)}
        onStep={(direction) => {
          // Both `inline-end` and `block-end` enlarge the box, the two starts make it smaller.
          const step = direction.endsWith('end') ? 20 : -20;
          if (direction.startsWith('inline')) change(size.inline + step, size.block);
          else change(size.inline, size.block + step);
        }}
        onMoveEnd={(isKept) => !isKept && setSize(before.current)}
        style={{ position: 'absolute', insetBlockEnd: 0, insetInlineEnd: 0 }}
      />
    </div>
  );
}

export default function DragHandles() {
  const still = { place: 'Position 1 of 1', steps: {}, onMove() {}, onStep() {}, onMoveEnd() {} };
  return (
    <>
      <Row name="Resizes in both directions, across, up and down">
        <Resizable variant="resize-area" />
        <Resizable variant="resize-horizontal" />
        <Resizable variant="resize-vertical" />
      </Row>
      <Row name="Moves its item: normal, small, disabled">
        <DragHandle aria-label="Move File share" {...still} />
        <DragHandle aria-label="Move File share" {...still} size="small" />
        <DragHandle aria-label="Move File share" {...still} disabled />
      </Row>
    </>
  );
}
