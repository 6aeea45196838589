/*
 * Lists the servers from which the device takes its time and offers one dialog that edits all of
 * them together. The dialog works on a copy of the addresses. On saving it reads the current list
 * again and merges the operator's changes into it, so that servers added elsewhere in the meantime
 * are kept.
 */
import { useState } from 'react';
import type { DeviceAnswer } from '../../../bridge/contract.ts';
import { Input } from '../../../ui-kit/forms/input/input.tsx';
import { RowEditor } from '../../../ui-kit/forms/row-editor/row-editor.tsx';
import { useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { mergeAfterTries } from '../../device/edited-list.ts';
import { useText } from '../../messages/text.tsx';
import { Dialog } from '../../parts/dialog.tsx';
import { List } from '../../parts/list.tsx';
import { StateLabel } from '../../parts/state-label.tsx';

/** Where the device gets its time from. */
export function TimeServers() {
  const text = useText();
  const { name } = useDevice();
  const query = useDeviceData('DescribeTimeSources', {});
  const [isEditing, setEditing] = useState(false);
  // Undefined until the device has answered, which keeps the edit button disabled. Editing could
  // otherwise start from an empty list that is not the real one.
  const rows = query.data?.Sources;
  return (
    <>
      <List
        name={text('Network.timeServers')}
        actions={
          <DeviceButton icon="edit" disabled={!rows} onClick={() => setEditing(true)}>
            {text('Button.edit')}
          </DeviceButton>
        }
        columns={[
          { id: 'server', header: text('Network.server'), value: ({ Address }) => Address },
          { id: 'stratum', header: text('Network.stratum'), from: 400, value: ({ Stratum }) => Stratum },
          { id: 'state', header: text('Common.state'), cell: ({ State }) => <StateLabel state={State} /> },
        ]}
        keyOf={({ Address }) => Address ?? ''}
        rows={rows}
        query={query}
        device={name}
        empty={text('Network.noTimeServers')}
      />
      {isEditing && <TimeServersDialog shown={addressesOf(query.data)} onClose={() => setEditing(false)} />}
    </>
  );
}

/**
 * Leaves out sources without an address, since `flatMap` turns the empty array into nothing. No
 * answer at all gives an empty list.
 */
const addressesOf = ({ Sources = [] }: DeviceAnswer<'DescribeTimeSources'> = {}) => Sources.flatMap(({ Address }) => Address ?? []);

function TimeServersDialog({ shown, onClose }: { shown: readonly string[]; onClose: () => void }) {
  const text = useText();
  const { name } = useDevice();
  const update = useDeviceAct('UpdateTimeServers');
  const { refetch } = useDeviceData('DescribeTimeSources', {});
  // `shown` follows the query while the dialog is open, but this stays at the list with which it
  // was opened. The merge needs that to tell what the operator changed from what changed
  // elsewhere.
  const [known] = useState(shown);
  // Created once per dialog, so that repeated saves go through the same merge function.
  const [merge] = useState(() => mergeAfterTries<string>());
  const [servers, setServers] = useState(shown);
  const [hasTried, setTried] = useState(false);
  const save = async () => {
    setTried(true);
    const wanted = servers.map((server) => server.trim());
    // One blank row stops the whole save, and the row is marked instead of being dropped silently.
    if (wanted.includes('')) return false;
    // With `throwOnError` a failed read rejects and ends the save. Without it, `refetch` would
    // resolve with the older data, and the merge would rest on that.
    const { data: now } = await refetch({ throwOnError: true });
    return update.mutateAsync({ Servers: merge(addressesOf(now), { known, wanted }) });
  };
  // Rows are changed and removed by their position, so two equal or two empty entries stay
  // separate. A new row starts empty and shows no error until the first try to save.
  return (
    <Dialog title={text('Network.changeTimeServers')} device={name} onSubmit={save} onClose={onClose}>
      <RowEditor
        items={servers}
        fields={[
          (server, index) => ({
            label: text('Network.server'),
            error: hasTried && !server.trim() && text('Network.noServer'),
            children: (
              <Input
                value={server}
                onChange={({ target }) => setServers(servers.map((each, at) => (at === index ? target.value : each)))}
              />
            ),
          }),
        ]}
        nameOf={(server) => server || text('Network.newServer')}
        onAdd={() => setServers([...servers, ''])}
        onRemove={(index) => setServers(servers.filter((_, at) => at !== index))}
        addLabel={text('Network.addServer')}
        empty={text('Network.noTimeServers')}
      />
    </Dialog>
  );
}
