/*
 * Shows the table in its variants, on made-up devices. `Example` covers the cases that differ only
 * in props, while `RemoteDevices` and `AllDevices` wire the filter, pages and preferences to a
 * collection of their own. In all three, `useCollection` turns the full list into the rows to
 * show, and the selection is kept beside it as a set of names.
 */
import { useMemo, useState } from 'react';
import { Button } from '../../forms/button/button.tsx';
import { ButtonDropdown } from '../../forms/button-dropdown/button-dropdown.tsx';
import { Input } from '../../forms/input/input.tsx';
import { Row } from '../../gallery/row.tsx';
import { Header } from '../../layout/header/header.tsx';
import { Link } from '../../layout/link/link.tsx';
import { FilterInput } from '../filter-input/filter-input.tsx';
import { Pagination } from '../pagination/pagination.tsx';
import { StatusLabel } from '../status-label/status-label.tsx';
import { type Preferences, visibleColumns } from '../table-preferences/arrange-columns.ts';
import { TablePreferences } from '../table-preferences/table-preferences.tsx';
import type { Column } from './column.ts';
import { Table, type TableProps } from './table.tsx';
import { useCollection } from './use-collection.ts';

interface Device {
  name: string;
  state: 'Unlocked' | 'Locked' | 'No answer';
  address: string;
  used?: number;
  members?: readonly Device[];
}

const places = ['Harbour', 'Quarry', 'Ferry', 'Drill site', 'Weather mast', 'Depot'];
const states = ['Unlocked', 'Unlocked', 'Locked', 'Unlocked', 'No answer'] as const;

/**
 * Names count up each time the places have been gone through: index 0 is "Harbour 1", 6 is
 * "Harbour 2". They are unique within one call, which `keyOf` needs; `name` is a prefix that keeps
 * a second list apart from the first.
 */
const makeDevices = (count: number, name = '') =>
  Array.from({ length: count }, (_, index): Device => {
    // The remainder is always a valid index, so the fallback only satisfies the type. There are
    // five states to six places, so a place does not have the same state each time: Quarry 1 is
    // unlocked, Quarry 2 locked.
    const state = states[index % states.length] ?? 'Unlocked';
    return {
      name: `${name}${places[index % places.length]} ${Math.floor(index / places.length) + 1}`,
      state,
      address: `10.20.${Math.floor(index / 250)}.${(index % 250) + 4}`,
      used: state === 'Locked' ? undefined : (index * 37) % 100,
    };
  });

const statusOf = { Unlocked: 'success', Locked: 'error', 'No answer': 'warning' } as const;

const columns: readonly Column<Device>[] = [
  { id: 'name', header: 'Name', value: ({ name }) => name, cell: ({ name }) => <Link href="#device">{name}</Link> },
  {
    id: 'state',
    header: 'State',
    // `value` is the plain text for the collection to work with, `cell` what is shown.
    value: ({ state }) => state,
    cell: ({ state }) => <StatusLabel type={statusOf[state]}>{state}</StatusLabel>,
  },
  { id: 'address', header: 'Address', value: ({ address }) => address },
  {
    id: 'used',
    header: 'Storage used',
    align: 'end',
    value: ({ used }) => used,
    // Compares with undefined because 0 is a real share: Harbour 1 shows "0%", and a locked
    // device, of which nothing is known, a dash.
    cell: ({ used }) => (used === undefined ? '–' : `${used}%`),
  },
];

const actions: Column<Device> = {
  id: 'actions',
  header: 'Actions',
  hideHeader: true,
  align: 'end',
  // The name in the label tells the otherwise equal buttons of the rows apart.
  cell: ({ name }) => (
    <ButtonDropdown variant="inline-icon" icon="ellipsis" aria-label={`Actions for ${name}`} items={[{ label: 'Reboot' }]} />
  ),
};

const notes: Column<Device> = {
  id: 'notes',
  header: 'Notes',
  width: 300,
  wrap: true,
  cell: ({ state }) =>
    state === 'Unlocked'
      ? 'In order'
      : 'Lost power in the night. The crew on site has the unlock material, and reads out the challenge from the display.',
};

const place: Column<Device> = {
  id: 'place',
  header: 'Place',
  editable: true,
  // The field keeps its own text; nothing is written back to the device.
  cell: ({ name }) => <Input aria-label={`Place of ${name}`} defaultValue="Warehouse" />,
};

/**
 * The prefix gives the members names such as "Archive Harbour 1", so that their keys differ from
 * those of the rows outside. The cast is needed because the first element of an array may be
 * undefined for the type.
 */
const archive: Device = { ...makeDevices(1)[0], name: 'Archive', members: makeDevices(3, 'Archive ') } as Device;

const keyOf = ({ name }: Device) => name;

interface ExampleProps extends Partial<TableProps<Device>> {
  devices?: number;
  pageSize?: number;
}

/**
 * `props` come last, so `rows` from a case replace those of the collection and are shown in the
 * order given, without its sorting. Quarry 1, selected at the start, is unlocked and so also
 * allowed where `canSelect` asks for that.
 */
function Example({ devices = 5, pageSize, ...props }: ExampleProps) {
  const [rows] = useState(() => makeDevices(devices));
  const [selected, setSelected] = useState<ReadonlySet<string>>(new Set(['Quarry 1']));
  const [expanded, setExpanded] = useState<ReadonlySet<string>>(new Set(['Archive']));
  const { table, pagination } = useCollection(rows, { columns, sort: { column: 'name' }, pageSize });
  return (
    <Table
      aria-label="Devices"
      columns={columns}
      {...table}
      keyOf={keyOf}
      selected={selected}
      onSelect={setSelected}
      expanded={expanded}
      onExpand={setExpanded}
      footerPagination={pageSize && <Pagination {...pagination} />}
      {...props}
    />
  );
}

function RemoteDevices() {
  const [rows] = useState(() => makeDevices(230));
  const [selected, setSelected] = useState<ReadonlySet<string>>(new Set(['Quarry 1']));
  // Drives both the columns and the length of a page. The dialog is given all `columns`, not only
  // those shown, so that hidden ones can be brought back.
  const [preferences, setPreferences] = useState<Preferences>({ pageSize: 10, columns: [] });
  // Keeps the same array until the preferences change, so that other renders do not hand new
  // columns to the collection and the table.
  const shown = useMemo(() => visibleColumns(columns, preferences), [preferences]);
  const { table, filter, pagination } = useCollection(rows, { columns: shown, pageSize: preferences.pageSize });
  return (
    <Table
      aria-label="Remote devices"
      columns={shown}
      {...table}
      keyOf={keyOf}
      selection="multi"
      selected={selected}
      onSelect={setSelected}
      header={
        <Header counter={rows.length} actions={<Button disabled={selected.size === 0}>Reboot</Button>}>
          Remote devices
        </Header>
      }
      filter={<FilterInput {...filter} aria-label="Find devices" placeholder="Find by name or address" />}
      pagination={<Pagination {...pagination} />}
      preferences={<TablePreferences columns={columns} value={preferences} onChange={setPreferences} pageSizes={[10, 20, 50]} sortable />}
      empty="No device matches"
    />
  );
}

/**
 * The box around the table has a fixed height and scrolls itself, so the header sticks to its top
 * rather than to that of the page.
 */
function AllDevices() {
  const [rows] = useState(() => makeDevices(5000));
  const [selected, setSelected] = useState<ReadonlySet<string>>(new Set());
  const { table, filter } = useCollection(rows, { columns, sort: { column: 'name' } });
  return (
    <div style={{ blockSize: 300, inlineSize: '100%', overflow: 'auto' }}>
      <Table
        variant="full-page"
        aria-label="All devices"
        columns={columns}
        {...table}
        keyOf={keyOf}
        selection="multi"
        selected={selected}
        onSelect={setSelected}
        stickyHeader
        header={<Header>All devices</Header>}
        filter={<FilterInput {...filter} aria-label="Find devices" placeholder="Find by name or address" />}
        empty="No device matches"
      />
    </div>
  );
}

/**
 * With the groups, Ferry 1 and Weather mast 1 need attention, being locked and without answer; the
 * rest are in order. Twenty devices in pages of three make seven pages, the last with two. The
 * width of 500 pixels leaves the resizable columns too little room, so that those in view always
 * have something to stand over.
 */
export default function Tables() {
  return (
    <>
      <Row name="With tools">
        <RemoteDevices />
      </Row>
      <Row name="Groups, and rows that can be expanded">
        <Example
          rows={[archive, ...makeDevices(6)]}
          columns={[...columns, actions]}
          groups={['Need attention', 'In order']}
          groupOf={({ state }) => (state === 'Unlocked' ? 'In order' : 'Need attention')}
          childrenOf={({ members }) => members}
        />
      </Row>
      <Row name="Fields, in rows that can be expanded and selected">
        <Example
          rows={[archive, ...makeDevices(2)]}
          columns={[...columns, place, actions]}
          childrenOf={({ members }) => members}
          selection="multi"
        />
      </Row>
      <Row name="One of them can be selected, compact">
        <Example selection="single" compact canSelect={({ state }) => state === 'Unlocked'} />
      </Row>
      <Row name="Texts of several lines">
        <Example selection="multi" columns={[...columns, notes]} />
      </Row>
      <Row name="Loading, empty">
        <Example rows={[]} loading="Loading devices" header={<Header>Devices</Header>} />
        <Example rows={[]} empty="No devices" footer="Last seen at 14:32" />
      </Row>
      <Row name="Pages in the footer">
        <Example devices={20} pageSize={3} footer="Last seen at 14:32" />
      </Row>
      <Row name="Embedded and borderless, more to load">
        <Example variant="embedded" devices={2} loader={<Button variant="inline-link">Load more</Button>} />
        <Example variant="borderless" devices={2} />
      </Row>
      <Row name="Columns that can be resized, some in view always">
        <div style={{ inlineSize: 500 }}>
          <Example
            resizable
            stickyHeader
            stickyColumns={{ first: 1, last: 1 }}
            columns={[...columns, { ...actions, width: 120 }]}
            selection="multi"
          />
        </div>
      </Row>
      <Row name="Long, as wide as the page, its header always in view">
        <AllDevices />
      </Row>
    </>
  );
}
