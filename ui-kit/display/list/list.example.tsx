/*
 * Shows `List` in the gallery, plain and sortable, with and without its paddings. `Servers` keeps
 * the order for each list on its own, so moving an item in one leaves the others as they are.
 */
import { useState } from 'react';
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { ItemWithActions } from '../item-with-actions/item-with-actions.tsx';
import { List, type ListProps } from './list.tsx';

/**
 * The names are unique, so they can serve as ids.
 */
const servers = ['10.20.4.1', 'time.harbour.example', '192.0.2.123'].map((name) => ({ id: name, name }));

/**
 * `sortable` stands in for `onReorder`: the list gets the setter of the state or `undefined`, and
 * that alone decides which form it takes. The buttons have no handler, so nothing is removed.
 */
function Servers({ sortable, ...rest }: Omit<ListProps<(typeof servers)[0]>, 'items' | 'children'> & { sortable?: boolean }) {
  const [items, setItems] = useState(servers);
  return (
    <List {...rest} items={items} onReorder={sortable ? setItems : undefined} style={{ inlineSize: 320 }}>
      {({ name }) => (
        <ItemWithActions actions={<Button variant="inline-icon" icon="remove" aria-label={`Remove ${name}`} />}>{name}</ItemWithActions>
      )}
    </List>
  );
}

export default function Lists() {
  return (
    <>
      <Row name="Plain">
        <Servers aria-label="Time servers" />
        <Servers aria-label="Flush with what surrounds it" noOuterPaddings />
        <Servers aria-label="Without space in the items" noItemPaddings />
      </Row>
      <Row name="In an order that can be changed">
        <Servers aria-label="Time servers in order" sortable />
        <Servers aria-label="Time servers in order, without space" sortable noItemPaddings />
      </Row>
    </>
  );
}
