import { useState } from 'react';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Select } from '../../../ui-kit/forms/select/select.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton, RowMenu } from '../../device/device-button.tsx';
import { portNumber, usePorts } from '../../device/ports.ts';
import { useUsers } from '../../device/use-users.ts';
import type { VirtualInterface } from '../../device/virtual-interfaces.ts';
import { useText } from '../../messages/text.tsx';
import { AddressFields, type Addressing, assignmentOf, useAddressCheck } from '../../parts/address-fields.tsx';
import { Dialog } from '../../parts/dialog.tsx';
import { Empty } from '../../parts/empty.tsx';
import { List } from '../../parts/list.tsx';
import { Question } from '../../parts/question.tsx';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { Assignment } from './physical-interfaces.tsx';

type Open = { readonly act: 'create' } | { readonly act: 'change' | 'delete'; readonly row: VirtualInterface };

/** Further addresses on the ports, for services and instances. */
export function VirtualInterfaces() {
  const text = useText();
  const { name } = useDevice();
  const isWide = useIsWide();
  const query = useDeviceData('DescribeVirtualNetworkInterfaces', {});
  const userOf = useUsers();
  const remove = useDeviceAct('DeleteVirtualNetworkInterface');
  const [open, setOpen] = useState<Open>();
  const close = () => setOpen(undefined);
  const rows = query.data?.VirtualNetworkInterfaces;
  const create = (
    <DeviceButton icon="add-plus" onClick={() => setOpen({ act: 'create' })}>
      {text('Button.create')}
    </DeviceButton>
  );
  const columns = [
    { id: 'address', header: text('Address.address'), cell: ({ IpAddress }: VirtualInterface) => IpAddress ?? '–' },
    { id: 'mask', header: text('Address.mask'), isExtra: true, cell: ({ Netmask }: VirtualInterface) => Netmask ?? '–' },
    {
      id: 'assignment',
      header: text('Network.assignment'),
      cell: ({ IpAddressAssignment }: VirtualInterface) => <Assignment of={IpAddressAssignment} />,
    },
    {
      id: 'port',
      header: text('Network.onPort'),
      cell: ({ PhysicalNetworkInterfaceId }: VirtualInterface) => portNumber(PhysicalNetworkInterfaceId),
    },
    {
      id: 'users',
      header: text('Network.usedBy'),
      cell: ({ IpAddress }: VirtualInterface) => userOf(IpAddress) ?? text('Network.nothing'),
    },
    {
      id: 'acts',
      header: text('Common.actions'),
      hideHeader: true,
      cell: (row: VirtualInterface) => (
        <div className="row-acts">
          <DeviceButton variant="inline-link" onClick={() => setOpen({ act: 'change', row })}>
            {text('Button.change')}
          </DeviceButton>
          <RowMenu name={row.IpAddress ?? ''} items={[{ label: text('Button.delete'), onClick: () => setOpen({ act: 'delete', row }) }]} />
        </div>
      ),
    },
  ];
  return (
    <>
      <List
        name={text('Network.virtualInterfaces')}
        header={
          <Header counter={rows?.length} actions={create}>
            {text('Network.virtualInterfaces')}
          </Header>
        }
        columns={columns.filter(({ isExtra }) => isWide || !isExtra)}
        keyOf={({ VirtualNetworkInterfaceTyx }) => VirtualNetworkInterfaceTyx ?? ''}
        rows={rows}
        query={query}
        device={name}
        empty={<Empty title={text('Network.noVirtualInterfaces')}>{text('Network.noVirtualInterfacesText')}</Empty>}
      />
      {open?.act === 'create' && <VirtualInterfaceDialog onClose={close} />}
      {open?.act === 'change' && <VirtualInterfaceDialog changed={open.row} onClose={close} />}
      {open?.act === 'delete' && (
        <Question
          title={text('Network.deleteVirtual', { address: open.row.IpAddress })}
          act={text('Network.deleteVirtualAct', { address: open.row.IpAddress })}
          device={name}
          onConfirm={() => remove.mutateAsync({ VirtualNetworkInterfaceTyx: open.row.VirtualNetworkInterfaceTyx ?? '' })}
          onClose={close}
        >
          {text('Network.deleteVirtualText')}
        </Question>
      )}
    </>
  );
}

/** Creates a virtual interface, or changes the address of one. */
function VirtualInterfaceDialog({ changed, onClose }: { changed?: VirtualInterface; onClose: () => void }) {
  const text = useText();
  const { name } = useDevice();
  const check = useAddressCheck();
  const { options } = usePorts();
  const create = useDeviceAct('CreateVirtualNetworkInterface');
  const update = useDeviceAct('UpdateVirtualNetworkInterface');
  const [chosenPort, setPort] = useState<string>();
  const port = chosenPort ?? options[0]?.value ?? '';
  const [addressing, setAddressing] = useState<Addressing>({
    selectedAddressAssignmentMethod: changed?.IpAddressAssignment === 'STATIC' ? 'STATIC' : 'DHCP',
    staticIpAddress: changed?.IpAddress,
    subnetMask: changed?.Netmask,
  });
  const save = async () => {
    const { isFine, ...errors } = check(addressing);
    setAddressing({ ...addressing, ...errors });
    if (!isFine) return false;
    const assignment = assignmentOf(addressing);
    return changed
      ? update.mutateAsync({ VirtualNetworkInterfaceTyx: changed.VirtualNetworkInterfaceTyx ?? '', ...assignment })
      : create.mutateAsync({ PhysicalNetworkInterfaceId: port, ...assignment });
  };
  return (
    <Dialog
      title={changed ? text('Network.changeVirtual', { address: changed.IpAddress }) : text('Network.createVirtual')}
      act={changed ? undefined : text('Network.createVirtualAct')}
      device={name}
      onSubmit={save}
      onClose={onClose}
    >
      {!changed && (
        <FieldWrapper label={text('Network.physicalInterface')}>
          <Select options={options} value={port} onChange={setPort} />
        </FieldWrapper>
      )}
      <AddressFields value={addressing} onChange={(change) => setAddressing({ ...addressing, ...change })} />
    </Dialog>
  );
}
