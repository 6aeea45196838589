/*
 * Shows both positions of the panel side by side, each in a box of fixed width, since the drawing
 * takes the room it gets.
 */
import { Row } from '../../gallery/row.tsx';
import { PositionIllustration } from './position-illustration.tsx';

export default function PositionIllustrations() {
  return (
    <Row name="The panel below the page, and beside it">
      {(['bottom', 'side'] as const).map((position) => (
        <div key={position} style={{ inlineSize: 240 }}>
          <PositionIllustration position={position} />
        </div>
      ))}
    </Row>
  );
}
