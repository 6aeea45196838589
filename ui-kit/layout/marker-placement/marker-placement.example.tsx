/*
 * Shows a flag as marker on either side of a button, and behind words in a line of text.
 */
import { Icon } from '../../display/icon/icon.tsx';
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { MarkerPlacement } from './marker-placement.tsx';

/**
 * All placements share this one element. The margins of 24px around the buttons make room for it,
 * because `left` and `right` put the marker outside the box of the children.
 */
const marker = <Icon name="flag" height="line" label="New" />;

export default function MarkerPlacements() {
  return (
    <>
      <Row name="Beside a button">
        {(['left', 'right'] as const).map((placement) => (
          <MarkerPlacement key={placement} marker={marker} placement={placement} style={{ marginInline: 24 }}>
            <Button>Start service</Button>
          </MarkerPlacement>
        ))}
      </Row>
      <Row name="In a line of text">
        <div>
          <MarkerPlacement marker={marker} placement="inline">
            Unlock material
          </MarkerPlacement>{' '}
          opens the device.
        </div>
      </Row>
    </>
  );
}
