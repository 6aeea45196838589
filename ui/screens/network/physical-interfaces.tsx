/*
 * Lists the ports of the device and lets the operator change the addressing and MTU of one.
 * Picking a port stores its row, which opens the dialog, and closing clears it again. The dialog
 * warns when the port leads to the device itself or when something is reached at its address.
 * Saving sends the MTU as a device operation and the addresses through the bridge, and then renews
 * what is known of the device, as it may have moved.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { Alert } from '../../../ui-kit/display/alert/alert.tsx';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../../ui-kit/forms/input/input.tsx';
import { devicesQuery, renewDevice, useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { type Port, portNumber } from '../../device/ports.ts';
import { useAddressing } from '../../device/use-addressing.ts';
import { useUsers } from '../../device/use-users.ts';
import { useText } from '../../messages/text.tsx';
import { type AddressAssignment, AddressFields } from '../../parts/address-fields.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { Dialog } from '../../parts/dialog.tsx';
import { List } from '../../parts/list.tsx';
import { ProblemAlert } from '../../parts/problem.tsx';
import { Secondary } from '../../parts/secondary.tsx';

/** The ports of the device. */
export function PhysicalInterfaces() {
  const text = useText();
  const { name } = useDevice();
  const query = useDeviceData('DescribePhysicalNetworkInterfaces', {});
  // Holds the row as it was when picked, so the dialog keeps comparing with those values even if
  // the list is read again. Undefined means that no dialog is open.
  const [changed, setChanged] = useState<Port>();
  const rows = query.data?.PhysicalNetworkInterfaces;
  return (
    <>
      <List
        name={text('Network.ports')}
        columns={[
          {
            id: 'port',
            header: text('Network.port'),
            // A missing connector type is dropped together with its comma.
            cell: ({ PhysicalNetworkInterfaceId, PhysicalConnectorType }) =>
              [portNumber(PhysicalNetworkInterfaceId), PhysicalConnectorType].filter(Boolean).join(', '),
          },
          {
            id: 'address',
            header: text('Address.address'),
            cell: ({ IpAddress }) => IpAddress ?? <Secondary>{text('Network.noAddress')}</Secondary>,
          },
          { id: 'mask', header: text('Address.mask'), from: 700, cell: ({ Netmask }) => Netmask ?? <NotKnown /> },
          { id: 'gateway', header: text('Address.gateway'), from: 700, cell: ({ DefaultGateway }) => DefaultGateway ?? <NotKnown /> },
          {
            id: 'assignment',
            header: text('Network.assignment'),
            cell: ({ IpAddressAssignment }) => <Assignment of={IpAddressAssignment} />,
          },
          { id: 'mtu', header: text('Network.mtu'), from: 800, value: ({ MtuSize }) => MtuSize },
          { id: 'mac', header: text('Network.mac'), from: 900, cell: ({ MacAddress }) => <span className="mono">{MacAddress}</span> },
        ]}
        acts={(port) => (
          <DeviceButton
            variant="inline-link"
            aria-label={text('Network.changePort', { port: portNumber(port.PhysicalNetworkInterfaceId) })}
            onClick={() => setChanged(port)}
          >
            {text('Button.change')}
          </DeviceButton>
        )}
        keyOf={({ PhysicalNetworkInterfaceId }) => PhysicalNetworkInterfaceId ?? ''}
        rows={rows}
        query={query}
        device={name}
      />
      {changed && <ChangePort port={changed} onClose={() => setChanged(undefined)} />}
    </>
  );
}

/**
 * Only STATIC has wording of its own here. Another value is shown just as the device tells it, and
 * a missing one as not known.
 */
export function Assignment({ of }: { of?: string | undefined }) {
  const text = useText();
  if (of === 'STATIC') return text('Network.static');
  return of ?? <NotKnown />;
}

function ChangePort({ port, onClose }: { port: Port; onClose: () => void }) {
  const text = useText();
  const device = useDevice();
  const queries = useQueryClient();
  const addressing = useAddressing(port);
  const users = useUsers()(port.IpAddress);
  const updateMtu = useDeviceAct('UpdateMtuSize');
  // Not every device tells it: left empty, it stays as it is.
  const knownMtu = String(port.MtuSize ?? '');
  const [mtu, setMtu] = useState(knownMtu);
  // Compared as text, so that an MTU which the device does not tell equals an empty field and is
  // never sent. Spaces around "1500" do not make it a change either.
  const isSameMtu = mtu.trim() === knownMtu;
  // An unchanged value always passes. A changed one needs two to five digits, so "9000" is taken,
  // while "9" and an emptied field are not. The device may still refuse a number that has this
  // form.
  const isMtu = isSameMtu || /^\d{2,5}$/.test(mtu.trim());
  const [hasTried, setTried] = useState(false);
  // The list follows the device before the dialog closes.
  const [isWayToDevice] = useState(() => port.IpAddress === device.address.replace(/^http:\/\/|:\d+$/g, ''));
  const warnings = [
    isWayToDevice && text('Network.wayToDevice'),
    users && text('Network.reachedAt', { users, address: port.IpAddress }),
  ].filter(Boolean);

  // The MTU goes first, while the device can still be reached at its present address. If that call
  // fails, the addresses are not sent. If the address change fails afterwards, the new MTU has
  // already been set.
  const save = async (addresses: AddressAssignment | undefined) => {
    if (!isMtu) return false;
    const id = port.PhysicalNetworkInterfaceId ?? '';
    if (!isSameMtu) await updateMtu.mutateAsync({ PhysicalNetworkInterfaceId: id, MtuSize: Number(mtu) });
    // Without addresses there is nothing to ask of the bridge, and the save is complete.
    if (!addresses) return true;
    const { IpAddressAssignment: assignment, StaticIpAddressConfiguration: fixed } = addresses;
    try {
      // The `await` matters: without it the `finally` block would run while the change is still
      // under way and read the device too early.
      return await bridge.changePort({ id: device.id, port: id, assignment, fixed });
    } finally {
      // Tessary may reach the device at another address now.
      await queries.invalidateQueries(devicesQuery);
      // Runs after the list of devices has been renewed, and also when the change failed, since a
      // lost answer does not mean that the port stayed as it was.
      await renewDevice(queries, device.id);
    }
  };
  // On the way to the device, silence after saving may just mean that the address has changed, so
  // the problem gets advice of its own in that case.
  return (
    <Dialog
      title={text('Network.changePort', { port: portNumber(port.PhysicalNetworkInterfaceId) })}
      device={device.name}
      problem={(error) => (
        <ProblemAlert
          isAct={!isWayToDevice}
          error={error}
          device={device.name}
          model={device.status.description?.DeviceType}
          advice={isWayToDevice ? { silent: 'Network.mayHaveMoved' } : undefined}
        />
      )}
      onSubmit={() => {
        // Set before the addresses are submitted, so that a wrong MTU is marked at its field from
        // the first try on.
        setTried(true);
        return addressing.submit(save);
      }}
      onClose={onClose}
    >
      {warnings.length > 0 && <Alert type="warning">{warnings.join(' ')}</Alert>}
      <AddressFields {...addressing.fields} />
      <FieldWrapper label={text('Network.mtu')} constraint={text('Network.mtuHint')} error={hasTried && !isMtu && text('Network.noMtu')}>
        <Input value={mtu} inputMode="numeric" onChange={({ target }) => setMtu(target.value)} />
      </FieldWrapper>
    </Dialog>
  );
}
