/*
 * Shows toggle buttons in both variants: pressed, not pressed, and pressed but disabled. The first
 * button of each row keeps its state here and flips it on a click; the others have a fixed
 * `pressed` and stay as they are.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { ToggleButton } from './toggle-button.tsx';

export default function ToggleButtons() {
  const [isFiltered, setFiltered] = useState(true);
  // Picks the icon as well as `pressed`, so the star is filled exactly while the button is
  // pressed. The label stays the same in both states.
  const [isStarred, setStarred] = useState(true);
  return (
    <>
      <Row name="normal">
        <ToggleButton icon="filter" pressed={isFiltered} onClick={() => setFiltered(!isFiltered)}>
          Need attention
        </ToggleButton>
        <ToggleButton pressed={false}>Not pressed</ToggleButton>
        <ToggleButton pressed>Pressed</ToggleButton>
        <ToggleButton pressed disabled>
          Pressed, disabled
        </ToggleButton>
      </Row>
      <Row name="icon">
        <ToggleButton
          variant="icon"
          icon={isStarred ? 'star-filled' : 'star'}
          aria-label="Keep Harbour 3 on top"
          pressed={isStarred}
          onClick={() => setStarred(!isStarred)}
        />
        <ToggleButton variant="icon" icon="star" aria-label="Keep Pier 9 on top" pressed={false} />
        <ToggleButton variant="icon" icon="star-filled" aria-label="Keep Quarry north on top" pressed disabled />
      </Row>
    </>
  );
}
