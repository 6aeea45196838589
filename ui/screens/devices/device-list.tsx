import { useRef, useState } from 'react';
import { useCollator } from 'react-aria';
import type { Device } from '../../../bridge/contract.ts';
import { FilterInput } from '../../../ui-kit/display/filter-input/filter-input.tsx';
import { Pagination } from '../../../ui-kit/display/pagination/pagination.tsx';
import { Table } from '../../../ui-kit/display/table/table.tsx';
import { useCollection } from '../../../ui-kit/display/table/use-collection.ts';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { useWidth } from '../../../ui-kit/tokens/use-width.ts';
import { needsAttention } from '../../device/condition.ts';
import { State } from '../../device/state.tsx';
import { useText } from '../../messages/text.tsx';
import { Empty } from '../../parts/empty.tsx';
import { type Act, ActDialog, Acts } from './acts.tsx';
import { Address, Name, News, Storage } from './cells.tsx';
import { joinClusters, membersOf, type Row, textOf, useDeviceRows } from './rows.ts';
import { Summary } from './summary.tsx';
import { useSpokenStates } from './use-spoken-states.ts';
import { useSteadyGroups } from './use-steady-groups.ts';

/** More rows than these stand on several pages. */
const pageSize = 50;

/** What rows are found by is not what the columns show. */
const searched = [{ id: 'text', header: '', value: textOf }];

/** In steps, so that a window that is resized does not draw the list anew with each pixel. */
const roomIn = (width: number) => Math.floor(width / 40) * 40;

/** All devices, trouble first. */
export function DeviceList({ devices }: { devices: readonly Device[] }) {
  const text = useText();
  const find = useRef<HTMLInputElement>(null);
  const frame = useRef<HTMLDivElement>(null);
  const room = useWidth(frame, roomIn);
  const { compare } = useCollator({ numeric: true });
  const table = useRef<HTMLTableElement>(null);
  const [expanded, setExpanded] = useState<ReadonlySet<string>>(new Set());
  const [act, setAct] = useState<Act>();

  const deviceRows = useDeviceRows(devices);
  useSpokenStates(deviceRows);
  const rows = joinClusters(deviceRows).sort((one, other) => compare(one.name, other.name));
  const isTrouble = useSteadyGroups({
    table,
    groups: new Map(rows.map(({ id, condition }) => [id, needsAttention(condition)])),
    hasDialog: act !== undefined,
  });
  const sorted = [...rows.filter(({ id }) => isTrouble(id)), ...rows.filter(({ id }) => !isTrouble(id))];
  const { table: found, filter, pagination } = useCollection(sorted, { columns: searched, pageSize });

  const search = (wanted: string) => {
    filter.onChange(wanted);
    // It may be a member that matches, not the cluster.
    setExpanded(new Set(wanted ? rows.map(({ id }) => id) : []));
  };
  const clear = () => {
    search('');
    find.current?.focus();
  };

  // `from`: a table that is narrower does without the column.
  const columns = [
    { id: 'name', header: text('Devices.name'), width: 170, cell: (row: Row) => <Name of={row} /> },
    { id: 'state', header: text('Devices.state'), width: 215, cell: ({ condition }: Row) => <State of={condition} /> },
    { id: 'address', header: text('Address.address'), from: 960, width: 140, cell: (row: Row) => <Address of={row} /> },
    { id: 'storage', header: text('Devices.storage'), from: 520, width: 130, cell: (row: Row) => <Storage of={row} /> },
    { id: 'alerts', header: text('Navigation.alerts'), from: 840, width: 190, cell: ({ condition }: Row) => <News of={condition} /> },
    { id: 'acts', header: text('Common.actions'), hideHeader: true, width: 115, cell: (row: Row) => <Acts row={row} onAct={setAct} /> },
  ];
  return (
    <div ref={frame}>
      <Table
        ref={table}
        aria-label={text('Navigation.devices')}
        columns={columns.filter(({ from = 0 }) => room >= from)}
        rows={found.rows}
        records={found.records}
        keyOf={({ id }) => id}
        groups={[text('Devices.needAttention'), text('Devices.inOrder')]}
        groupOf={({ id }) => text(isTrouble(id) ? 'Devices.needAttention' : 'Devices.inOrder')}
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
    </div>
  );
}
