/*
 * Shows the row editor at full width, in a narrow place, and without rows. `Addresses` owns the
 * items: the editor only reports an index to remove or the wish for a new row, and the controls
 * report their changes by the index of their row. Each report makes a new array, which draws the
 * rows again.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { Input } from '../input/input.tsx';
import { Select } from '../select/select.tsx';
import { RowEditor } from './row-editor.tsx';

interface Address {
  address: string;
  netInterface: string;
}

/**
 * These have no label of their own, only a value.
 */
const interfaces = ['Fibre 1', 'Fibre 2', 'Copper 1'].map((value) => ({ value }));

export default function RowEditors() {
  return (
    <>
      <Row name="Addresses">
        <Addresses start={['10.20.4.60', '10.20.4.600']} />
      </Row>
      <Row name="In a narrow place, and without rows">
        <Addresses start={['10.20.4.60', '10.20.4.61']} width={300} />
        <Addresses start={[]} width={300} />
      </Row>
    </>
  );
}

/**
 * `start` counts for the first render only; afterwards the state holds the rows. An address of
 * more than ten characters gets the error, so the second one of the first editor, with eleven,
 * shows it from the start. At four items the button for adding gets its reason to be disabled, and
 * below that `false`.
 */
function Addresses({ start, width }: { start: string[]; width?: number }) {
  const [items, setItems] = useState<Address[]>(start.map((address) => ({ address, netInterface: 'Fibre 1' })));
  // Copies the one item at `index` with the changed fields laid over it, so a new interface keeps
  // the address. The other items stay the same objects.
  const change = (index: number, changed: Partial<Address>) =>
    setItems(items.map((item, at) => (at === index ? { ...item, ...changed } : item)));
  return (
    <RowEditor
      style={{ inlineSize: width ?? '100%' }}
      items={items}
      fields={[
        ({ address }, index) => ({
          label: 'Address',
          error: address.length > 10 && 'The last number is too big.',
          children: <Input value={address} onChange={({ target }) => change(index, { address: target.value })} />,
        }),
        ({ netInterface }, index) => ({
          label: 'Interface',
          children: <Select options={interfaces} value={netInterface} onChange={(value) => change(index, { netInterface: value })} />,
        }),
      ]}
      nameOf={(_address, index) => `address ${index + 1}`}
      onAdd={() => setItems([...items, { address: '', netInterface: 'Fibre 1' }])}
      onRemove={(index) => setItems(items.filter((_item, at) => at !== index))}
      addLabel="Add address"
      addDisabledReason={items.length === 4 && 'A service has four addresses at most.'}
      empty="No addresses. Computers reach the service by the address of the device."
      additionalInfo="You can add up to four addresses."
    />
  );
}
