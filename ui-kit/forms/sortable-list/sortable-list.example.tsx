/*
 * Shows the sortable list in the gallery: as items, as containers and disabled. Each list keeps
 * its own order in state and takes over the new one that `onReorder` hands it.
 */
import { type ComponentProps, useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { SortableList } from './sortable-list.tsx';

const services = ['File share', 'Object store', 'Instances', 'Data mover', 'Clock'].map((name) => ({ id: name, name }));

function Services(props: Pick<ComponentProps<typeof SortableList>, 'variant' | 'disabled'>) {
  // All three start from the same array. A drop makes a new one, so a move in one list leaves the
  // others alone.
  const [items, setItems] = useState(services);
  return (
    <SortableList {...props} items={items} onReorder={setItems} aria-label="Services" style={{ inlineSize: 320 }}>
      {({ name }, handle) => (
        <div style={{ display: 'flex', gap: 8, padding: 8 }}>
          {handle}
          {name}
        </div>
      )}
    </SortableList>
  );
}

export default function SortableLists() {
  return (
    <>
      <Row name="Items">
        <Services />
      </Row>
      <Row name="Containers">
        <Services variant="container" />
      </Row>
      <Row name="Disabled">
        <Services disabled />
      </Row>
    </>
  );
}
