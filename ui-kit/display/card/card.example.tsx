/*
 * Draws one card for each entry of a table of props, every one in a box 280 pixels wide, so that
 * the looks can be compared at the same width.
 */
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { Card, type CardProps } from './card.tsx';

/**
 * The key is both the name of the row and its React key, so it has to be unique. Rows appear in
 * the order written here.
 */
const looks: Record<string, CardProps> = {
  'Header and content': { header: 'Harbour 3', children: '10.20.4.31' },
  Selected: { header: 'Harbour 3', children: '10.20.4.31', selected: true },
  'Description and actions': {
    header: 'Harbour 3',
    description: 'Korrin, unlocked',
    actions: <Button variant="icon" icon="ellipsis" aria-label="Actions for Harbour 3" />,
    children: '10.20.4.31',
  },
  'Header alone': { header: 'Harbour 3', description: 'Korrin, unlocked' },
  'Content alone': { children: '10.20.4.31' },
  'No paddings': { header: 'Harbour 3', children: '10.20.4.31', disableHeaderPaddings: true, disableContentPaddings: true },
};

export default function Cards() {
  return Object.entries(looks).map(([name, look]) => (
    <Row key={name} name={name}>
      <div style={{ inlineSize: 280 }}>
        <Card {...look} />
      </div>
    </Row>
  ));
}
