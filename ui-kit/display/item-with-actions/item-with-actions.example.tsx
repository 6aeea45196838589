/*
 * Shows `ItemWithActions` in the gallery, first with actions that stay in the line and then with
 * actions that may go under the content. The samples differ in what strains the layout: a marker,
 * a long name with few places to break, no gaps, and a short and a long text with the same two
 * links.
 */
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { Icon } from '../icon/icon.tsx';
import { ItemWithActions } from './item-with-actions.tsx';

/**
 * The items may shrink below 300 pixels but don't grow, so the long texts run out of room. An
 * outline shows the edges without taking up space, which a border would do.
 */
const frame = { flex: '0 1 300px', outline: '1px dotted' };

export default function ItemsWithActions() {
  return (
    <>
      <Row name="Actions at the end of the line">
        <ItemWithActions marker={<Icon name="key" height="line" />} actions={<Button>Replace</Button>} style={frame}>
          Access key of north-sea
        </ItemWithActions>
        <ItemWithActions actions={<Button variant="inline-icon" icon="remove" aria-label="Remove share" />} style={frame}>
          share-192-0-2-10-harbour-warehouse-4-share-192-0-2-10-harbour-warehouse-5
        </ItemWithActions>
        <ItemWithActions noGaps actions={<Button variant="inline-link">Forget</Button>} style={frame}>
          Without gaps
        </ItemWithActions>
      </Row>
      <Row name="Actions that go under the content">
        {['Harbour 3', 'Everything that Harbour 3 has said since it was unlocked'].map((name) => (
          <ItemWithActions
            key={name}
            wrapActions
            actions={
              <>
                <Button variant="inline-link">Show log</Button> <Button variant="inline-link">Save log</Button>
              </>
            }
            style={frame}
          >
            {name}
          </ItemWithActions>
        ))}
      </Row>
    </>
  );
}
