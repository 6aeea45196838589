/*
 * Shows the devices as a list that can be searched, paged and expanded. Devices become rows,
 * clusters are joined, and the rows are sorted by name and split into those that need attention
 * and the others, before the search and the pages narrow them. The buttons of a row set the act,
 * and the dialog for it stays until it is closed.
 */
import { useRef, useState } from 'react';
import { useCollator } from 'react-aria';
import type { Device } from '../../../bridge/contract.ts';
import { FilterInput } from '../../../ui-kit/display/filter-input/filter-input.tsx';
import { Pagination } from '../../../ui-kit/display/pagination/pagination.tsx';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { needsAttention } from '../../device/condition.ts';
import { useDevices } from '../../device/data.ts';
import { useText } from '../../messages/text.tsx';
import { Empty } from '../../parts/empty.tsx';
import { List } from '../../parts/list.tsx';
import { useFoundRows } from '../../parts/use-found-rows.ts';
import { type Act, ActDialog, Acts } from './acts.tsx';
import { Address, HiddenAlert, Name, News, RowState, Storage } from './cells.tsx';
import { joinClusters, membersOf, type Row, textOf, useDeviceRows } from './rows.ts';
import { Summary } from './summary.tsx';
import { useSpokenStates } from './use-spoken-states.ts';

/** What rows are found by is not what the columns show. */
const searched = [{ id: 'text', header: '', value: textOf }];

/** All devices, trouble first. */
export function DeviceList({ devices }: { devices: readonly Device[] }) {
  const text = useText();
  const find = useRef<HTMLInputElement>(null);
  // Numbers in names compare by value, so "node-2" comes before "node-10".
  const { compare } = useCollator({ numeric: true });
  const [act, setAct] = useState<Act>();

  const deviceRows = useDeviceRows(devices);
  useSpokenStates(deviceRows);
  const rows = joinClusters(deviceRows).sort((one, other) => compare(one.name, other.name));
  const isTrouble = ({ condition }: Row) => needsAttention(condition);
  // Filtering keeps the order, so both groups stay sorted by name: of A, B and C with trouble in
  // C, the list is C, A, B.
  const sorted = [...rows.filter(isTrouble), ...rows.filter((row) => !isTrouble(row))];
  // Of a device that has not answered yet, or does not tell its alerts, nobody knows whether it has problems.
  const isKnown = rows.every((row) => isTrouble(row) || (row.condition.lockState && !row.condition.areAlertsUntold));
  // One such row is enough to change the heading of the whole second group.
  const others = text(isKnown ? 'Devices.noProblems' : 'Devices.others');
  const { table, filter, pagination } = useFoundRows(sorted, { of: 'devices', columns: searched });
  // It may be a member that matches, not the cluster.
  const expandedFor = (wanted: string): ReadonlySet<string> => new Set(wanted ? rows.map(({ id }) => id) : []);
  // The filter may have a value at the first render already. This is worked out only once; later
  // changes go through search.
  const [expanded, setExpanded] = useState(() => expandedFor(filter.value));

  // The text and the expanded rows change together. Any text expands all rows, and an empty one
  // collapses them all, also those opened by hand.
  const search = (wanted: string) => {
    filter.onChange(wanted);
    setExpanded(expandedFor(wanted));
  };
  // The button for this stands in the empty list and goes away when rows come back. Moving to the
  // field keeps the focus from being lost with it.
  const clear = () => {
    search('');
    find.current?.focus();
  };

  // Rows have children only if joining made them fewer than the devices: five devices, three of
  // them in a cluster, give three rows. The summary gets the devices before joining and searching,
  // so a search does not change it.
  return (
    <>
      <List
        name={text('Navigation.devices')}
        header={null}
        columns={[
          { id: 'name', header: text('Device.name'), width: 170, cell: (row) => <Name of={row} /> },
          {
            id: 'state',
            header: text('Common.state'),
            width: 215,
            // HiddenAlert asks isShown for 'alerts' and 'storage' by name, so the ids of those
            // columns must change in both places.
            cell: (row, isShown) => (
              <>
                <RowState of={row} />
                <HiddenAlert of={row.condition} isShown={isShown} />
              </>
            ),
          },
          { id: 'address', header: text('Address.address'), from: 960, width: 140, cell: (row) => <Address of={row} /> },
          { id: 'storage', header: text('Devices.storage'), from: 520, width: 130, cell: (row) => <Storage of={row} /> },
          { id: 'alerts', header: text('Navigation.alerts'), from: 840, width: 190, cell: ({ condition }) => <News of={condition} /> },
        ]}
        acts={(row) => <Acts row={row} onAct={setAct} />}
        actsWidth={115}
        rows={table.rows}
        all={rows}
        query={useDevices()}
        records={table.records}
        keyOf={({ id }) => id}
        groups={[text('Devices.needAttention'), others]}
        groupOf={(row) => (isTrouble(row) ? text('Devices.needAttention') : others)}
        childrenOf={rows.length < devices.length ? membersOf : undefined}
        expanded={expanded}
        onExpand={setExpanded}
        filter={
          <div className="above-list">
            <div>
              <FilterInput
                {...filter}
                onChange={search}
                ref={find}
                placeholder={text('Devices.findHint')}
                aria-label={text('Devices.find')}
              />
            </div>
            <Summary of={deviceRows} />
          </div>
        }
        pagination={pagination.pageCount > 1 && <Pagination {...pagination} />}
        empty={<Empty title={text('Devices.noneFound')} action={<Button onClick={clear}>{text('Devices.clearSearch')}</Button>} />}
      />
      {act && <ActDialog act={act} onClose={() => setAct(undefined)} />}
    </>
  );
}
