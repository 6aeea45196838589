import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { Alert } from '../../../ui-kit/display/alert/alert.tsx';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../../ui-kit/forms/input/input.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { renewDevice, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { type Port, portNumber } from '../../device/ports.ts';
import { useText } from '../../messages/text.tsx';
import { AddressFields, type Addressing, assignmentOf, useAddressCheck } from '../../parts/address-fields.tsx';
import { Dialog } from '../../parts/dialog.tsx';
import { List } from '../../parts/list.tsx';
import { useIsWide } from '../../parts/use-is-wide.ts';

/** The ports of the device. */
export function PhysicalInterfaces() {
  const text = useText();
  const { name } = useDevice();
  const isWide = useIsWide();
  const query = useDeviceData('DescribePhysicalNetworkInterfaces', {});
  const [changed, setChanged] = useState<Port>();
  const rows = query.data?.PhysicalNetworkInterfaces;
  const columns = [
    {
      id: 'port',
      header: text('Network.port'),
      cell: ({ PhysicalNetworkInterfaceId, PhysicalConnectorType }: Port) =>
        [portNumber(PhysicalNetworkInterfaceId), PhysicalConnectorType].filter(Boolean).join(', '),
    },
    { id: 'address', header: text('Address.address'), cell: ({ IpAddress }: Port) => IpAddress ?? text('Network.noCable') },
    { id: 'mask', header: text('Address.mask'), isExtra: true, cell: ({ Netmask }: Port) => Netmask ?? '–' },
    { id: 'gateway', header: text('Network.gateway'), isExtra: true, cell: ({ DefaultGateway }: Port) => DefaultGateway ?? '–' },
    {
      id: 'assignment',
      header: text('Network.assignment'),
      cell: ({ IpAddressAssignment }: Port) => <Assignment of={IpAddressAssignment} />,
    },
    { id: 'mtu', header: text('Network.mtu'), isExtra: true, value: ({ MtuSize }: Port) => MtuSize },
    { id: 'mac', header: text('Network.mac'), isExtra: true, cell: ({ MacAddress }: Port) => <span className="mono">{MacAddress}</span> },
    {
      id: 'acts',
      header: text('Common.actions'),
      hideHeader: true,
      cell: (port: Port) => (
        <div className="row-acts">
          <DeviceButton
            variant="inline-link"
            aria-label={text('Network.changePort', { port: portNumber(port.PhysicalNetworkInterfaceId) })}
            onClick={() => setChanged(port)}
          >
            {text('Button.change')}
          </DeviceButton>
        </div>
      ),
    },
  ];
  return (
    <>
      <List
        name={text('Network.physicalInterfaces')}
        header={<Header counter={rows?.length}>{text('Network.physicalInterfaces')}</Header>}
        columns={columns.filter(({ isExtra }) => isWide || !isExtra)}
        keyOf={({ PhysicalNetworkInterfaceId }) => PhysicalNetworkInterfaceId ?? ''}
        rows={rows}
        query={query}
        device={name}
      />
      {changed && <ChangePort port={changed} onClose={() => setChanged(undefined)} />}
    </>
  );
}

export function Assignment({ of }: { of?: string | undefined }) {
  const text = useText();
  if (of === 'STATIC') return text('Network.static');
  return of ?? '–';
}

function ChangePort({ port, onClose }: { port: Port; onClose: () => void }) {
  const text = useText();
  const device = useDevice();
  const queries = useQueryClient();
  const check = useAddressCheck();
  const number = portNumber(port.PhysicalNetworkInterfaceId);
  const [addressing, setAddressing] = useState<Addressing>({
    selectedAddressAssignmentMethod: port.IpAddressAssignment === 'STATIC' ? 'STATIC' : 'DHCP',
    staticIpAddress: port.IpAddress,
    subnetMask: port.Netmask,
  });
  const [mtu, setMtu] = useState(String(port.MtuSize ?? ''));
  const isMtu = /^\d{2,5}$/.test(mtu.trim());
  const isWayToDevice = port.IpAddress === device.address.replace(/:\d+$/, '');

  const save = async () => {
    const { isFine, ...errors } = check(addressing);
    setAddressing({ ...addressing, ...errors });
    if (!isFine || !isMtu) return false;
    const id = port.PhysicalNetworkInterfaceId ?? '';
    if (Number(mtu) !== port.MtuSize) {
      const input = { PhysicalNetworkInterfaceId: id, MtuSize: Number(mtu) };
      await bridge.callDevice({ id: device.id, operation: 'UpdateMtuSize', input });
    }
    const { IpAddressAssignment: assignment, StaticIpAddressConfiguration: fixed } = assignmentOf(addressing);
    const isSame =
      assignment === port.IpAddressAssignment && (!fixed || (fixed.IpAddress === port.IpAddress && fixed.Netmask === port.Netmask));
    if (!isSame) await bridge.changePort({ id: device.id, port: id, assignment, fixed });
    // Tessary may reach the device at another address now.
    await queries.invalidateQueries({ queryKey: ['devices'] });
    await renewDevice(queries, device.id);
    return true;
  };
  return (
    <Dialog
      title={text('Network.changePort', { port: number })}
      device={device.name}
      failure={text('Network.portNotChanged', { port: number })}
      onSubmit={save}
      onClose={onClose}
    >
      {isWayToDevice && <Alert type="warning">{text('Network.wayToDevice')}</Alert>}
      <AddressFields value={addressing} onChange={(change) => setAddressing({ ...addressing, ...change })} />
      <FieldWrapper label={text('Network.mtu')} constraint={text('Network.mtuHint')} error={!isMtu && text('Network.noMtu')}>
        <Input value={mtu} inputMode="numeric" onChange={({ target }) => setMtu(target.value)} />
      </FieldWrapper>
    </Dialog>
  );
}
