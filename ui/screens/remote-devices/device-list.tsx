/*
 * Shows the devices as a table that can be searched, paged and ticked, with the buttons for tasks
 * above it. The answer to ListDevices is ranked by trouble, sorted by rank and name, then narrowed
 * to what the search and the page let through. The selection is kept here as a set of ids and goes
 * both to the table and, as devices, to the buttons. When a task has been created, its devices are
 * taken out of the selection again.
 */
import { useEffect, useRef, useState } from 'react';
import { useCollator } from 'react-aria';
import type { RemoteAnswer } from '../../../bridge/contract.ts';
import { FilterInput } from '../../../ui-kit/display/filter-input/filter-input.tsx';
import { Pagination } from '../../../ui-kit/display/pagination/pagination.tsx';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { Link } from '../../../ui-kit/layout/link/link.tsx';
import { useText } from '../../messages/text.tsx';
import { Empty } from '../../parts/empty.tsx';
import { List } from '../../parts/list.tsx';
import { useSteady } from '../../parts/steady.ts';
import { pageSize, useFoundRows } from '../../parts/use-found-rows.ts';
import { places } from '../../place.ts';
import { LastContact, OrderLink, Software, State, unbroken } from './cells.tsx';
import { useComing } from './coming.ts';
import { nameOf, type RemoteDevice } from './devices.ts';
import { TaskButtons } from './task-buttons.tsx';
import { useTrouble } from './trouble.ts';

interface DeviceListProps {
  /**
   * Data that is undefined means no answer yet, which differs from an answer with no devices: the
   * rows then stay undefined too, instead of being empty.
   */
  query: { readonly data: RemoteAnswer<'ListDevices'> | undefined; readonly isLoading: boolean; readonly error: unknown };
  /** The device whose details stand beside the list. */
  shown: string | undefined;
}

/** What rows are found by. */
const searched = [
  { id: 'name', header: '', value: nameOf },
  { id: 'order', header: '', value: ({ associatedWithJob }: RemoteDevice) => associatedWithJob },
  { id: 'tags', header: '', value: ({ tags = {} }: RemoteDevice) => Object.entries(tags).flat().join('\n') },
];
/**
 * One constant array, because a literal inside the component would be a new one at each render.
 */
const none: readonly RemoteDevice[] = [];

/** The devices, trouble first, to look at one or to do something with several. */
export function DeviceList({ query, shown }: DeviceListProps) {
  const text = useText();
  const devices = query.data?.devices;
  const { compare } = useCollator({ numeric: true });
  // Holds ids, not devices, so that ticks outlast a refetch that brings new objects. The id of a
  // device that has gone may stay in here; the targets below are taken from the current list and
  // leave it out.
  const [selected, setSelected] = useState<ReadonlySet<string>>(new Set());
  const isSelected = ({ managedDeviceId = '' }: RemoteDevice) => selected.has(managedDeviceId);
  const trouble = useTrouble(devices ?? none);
  // Trouble is read by index, so its entries must be in the order of the devices as they came, not
  // as they are sorted below. Rank 0 goes on top, 1 is for the rest.
  const ranks = devices && new Map(devices.map(({ managedDeviceId }, index) => [managedDeviceId, trouble[index] ? 0 : 1]));
  // Whoever chooses devices page by page would miss those that go to a page that she has seen.
  const shownRanks = useSteady(ranks, devices && devices.length > pageSize && devices.some(isSelected));
  // A device that the ranks do not know is treated as one without trouble.
  const rank = ({ managedDeviceId }: RemoteDevice) => shownRanks?.get(managedDeviceId) ?? 1;
  // Sorts a copy, as sort works in place and would reorder the answer that the query holds. Names
  // decide only between equal ranks, and numbers in them count as numbers: Harbour 9 comes before
  // Harbour 10.
  const sorted = [...(devices ?? none)].sort((one, other) => rank(one) - rank(other) || compare(nameOf(one), nameOf(other)));
  const { table, filter, pagination } = useFoundRows(sorted, { of: 'remote devices', columns: searched });
  const comingOf = useComing();
  // Some may have gone meanwhile.
  const targets = sorted.filter(isSelected);

  return (
    <List
      name={text('Navigation.remoteDevices')}
      header={null}
      columns={[
        {
          id: 'name',
          header: text('RemoteDevices.device'),
          cell: (device) => <Name of={device} isShown={device.managedDeviceId === shown} />,
        },
        {
          id: 'state',
          header: text('Common.state'),
          cell: ({ managedDeviceId = '' }) => <State of={managedDeviceId} coming={comingOf(managedDeviceId)} />,
        },
        {
          id: 'contact',
          header: text('RemoteDevices.lastContact'),
          from: 640,
          cell: ({ managedDeviceId = '' }) => <LastContact of={managedDeviceId} />,
        },
        {
          id: 'software',
          header: text('RemoteDevices.software'),
          from: 760,
          cell: ({ managedDeviceId = '' }) => <Software of={managedDeviceId} />,
        },
        {
          id: 'order',
          header: text('RemoteDevices.order'),
          from: 760,
          cell: ({ associatedWithJob }) => <OrderLink id={associatedWithJob} />,
        },
      ]}
      keyOf={({ managedDeviceId = '' }) => managedDeviceId}
      rows={devices && table.rows}
      all={devices}
      records={table.records}
      query={query}
      selection="multi"
      selected={selected}
      onSelect={setSelected}
      filter={
        <div className="above-list">
          <div>
            <FilterInput {...filter} placeholder={text('RemoteDevices.findHint')} aria-label={text('RemoteDevices.find')} />
          </div>
          <TaskButtons
            targets={targets}
            onClear={() => setSelected(new Set())}
            // Others may be chosen meanwhile.
            onCreated={(told) => {
              // Takes out just the devices that the task was created for, and from the selection
              // as it is now, not as it was when the call began. If A and B were sent and C was
              // ticked while waiting, C remains.
              const ids = new Set(told.map(({ managedDeviceId }) => managedDeviceId));
              setSelected((now) => new Set([...now].filter((id) => !ids.has(id))));
            }}
          />
        </div>
      }
      pagination={pagination.pageCount > 1 && <Pagination {...pagination} />}
      empty={
        devices?.length ? (
          <Empty
            title={text('Devices.noneFound')}
            action={<Button onClick={() => filter.onChange('')}>{text('Devices.clearSearch')}</Button>}
          />
        ) : (
          <Empty title={text('RemoteDevices.none')}>{text('RemoteDevices.noneText')}</Empty>
        )
      }
    />
  );
}

/** Leads to the details of a device. When they are closed again, the focus comes back. */
function Name({ of: device, isShown }: { of: RemoteDevice; isShown: boolean }) {
  const link = useRef<HTMLAnchorElement>(null);
  // Starts with the current value, so that the first render does not count as a change.
  const wasShown = useRef(isShown);
  useEffect(() => {
    // Removing the focused close button leaves the focus on the body. If it is anywhere else, such
    // as on the link of another device that was opened instead, it must not be pulled away.
    if (wasShown.current && !isShown && document.activeElement === document.body) link.current?.focus();
    // Has to come after the comparison, which needs the value from before.
    wasShown.current = isShown;
  }, [isShown]);
  const name = nameOf(device);
  return (
    <Link ref={link} href={places.remoteDevice(device.managedDeviceId ?? '')} aria-current={isShown} style={unbroken(name)}>
      {isShown ? <b>{name}</b> : name}
    </Link>
  );
}
