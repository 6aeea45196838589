/*
 * Shows a collection of devices as cards: with multiple and single selection, without selection,
 * while loading and when empty. A shared wrapper supplies the rows, sections and selection state,
 * and each row of the gallery overrides what it is about. Every use of the wrapper has a selection
 * of its own, so ticking a card in one leaves the others alone.
 */
import { useState } from 'react';
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { Header } from '../../layout/header/header.tsx';
import { Link } from '../../layout/link/link.tsx';
import { Pagination } from '../pagination/pagination.tsx';
import { StatusLabel } from '../status-label/status-label.tsx';
import { Cards, type CardsProps, type Section } from './cards.tsx';

interface Device {
  name: string;
  address: string;
  state: 'Unlocked' | 'Locked';
  used: number;
}

const devices: readonly Device[] = [
  { name: 'Harbour 3', address: '10.20.4.31', state: 'Unlocked', used: 94 },
  { name: 'Harbour 4', address: '10.20.4.32', state: 'Unlocked', used: 55 },
  { name: 'Quarry north', address: '10.31.0.12', state: 'Locked', used: 12 },
  { name: 'Survey van', address: '192.168.1.66', state: 'Unlocked', used: 66 },
];

/**
 * The state has no share and takes the full width. The address and the storage take 50 percent
 * each and so share the line below it.
 */
const sections: readonly Section<Device>[] = [
  {
    id: 'state',
    header: 'State',
    // Cards draws cell where there is one and falls back to value, so this section needs no value.
    cell: ({ state }) => <StatusLabel type={state === 'Locked' ? 'error' : 'success'}>{state}</StatusLabel>,
  },
  { id: 'address', header: 'Address', value: ({ address }) => address, share: 50 },
  { id: 'used', header: 'Storage used', value: ({ used }) => `${used}%`, share: 50 },
];

/**
 * The props come after the defaults and win over them, except for style, which is set last and
 * stays at full width.
 */
function Example(props: Partial<CardsProps<Device>>) {
  // Holds keys as keyOf returns them, here device names. Without a selection prop Cards marks
  // nothing as selected, so this start value does not show in the examples that are just to look
  // at.
  const [selected, setSelected] = useState<ReadonlySet<string>>(new Set(['Harbour 4']));
  return (
    <Cards
      aria-label="Devices"
      rows={devices}
      keyOf={({ name }) => name}
      titleOf={({ name }) => <Link href="#device">{name}</Link>}
      sections={sections}
      selected={selected}
      onSelect={setSelected}
      {...props}
      style={{ inlineSize: '100%' }}
    />
  );
}

export default function CardsExamples() {
  // Moves the pagination along, while the rows stay the same four on every page.
  const [page, setPage] = useState(1);
  return (
    <>
      <Row name="Several can be selected">
        <Example
          selection="multi"
          header={
            <Header counter={4} actions={<Button>Reboot</Button>}>
              Devices
            </Header>
          }
          pagination={<Pagination page={page} pageCount={3} onChange={setPage} />}
        />
      </Row>
      <Row name="One can be selected, as wide as the page">
        <Example
          variant="full-page"
          selection="single"
          canSelect={({ state }) => state === 'Unlocked'}
          header={<Header variant="h1">Devices</Header>}
        />
      </Row>
      <Row name="To look at">
        <Example rows={devices.slice(0, 2)} />
      </Row>
      <Row name="Loading, empty">
        <Example rows={[]} loading="Loading devices" />
        <Example rows={[]} header={<Header>Devices</Header>} empty="No devices" />
      </Row>
    </>
  );
}
