import { useState } from 'react';
import { Alert } from '../../../ui-kit/display/alert/alert.tsx';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import type { Option } from '../../../ui-kit/forms/options-list/options.ts';
import { Select } from '../../../ui-kit/forms/select/select.tsx';
import { useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton, RowMenu } from '../../device/device-button.tsx';
import { useInstances } from '../../device/instances.ts';
import { moveAddress } from '../../device/last-addresses.ts';
import { portNumber, usePorts } from '../../device/ports.ts';
import { useMayDelete } from '../../device/services.ts';
import { useAddressing } from '../../device/use-addressing.ts';
import { useCreateInterface } from '../../device/use-create-interface.ts';
import { useLastUsers, useUsers } from '../../device/use-users.ts';
import type { VirtualInterface } from '../../device/virtual-interfaces.ts';
import { useText } from '../../messages/text.tsx';
import { type AddressAssignment, AddressFields } from '../../parts/address-fields.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { Dialog } from '../../parts/dialog.tsx';
import { Empty } from '../../parts/empty.tsx';
import { List } from '../../parts/list.tsx';
import { distinctNames } from '../../parts/names.ts';
import { Question } from '../../parts/question.tsx';
import { useIsUnderWay } from '../../parts/use-act.ts';
import { useChoice } from '../../parts/use-choice.ts';
import { UsedBy } from '../../parts/used-by.tsx';
import { Assignment } from './physical-interfaces.tsx';

type Open = { readonly act: 'create' } | { readonly act: 'change' | 'delete'; readonly row: VirtualInterface };

/** Further addresses on the ports, for services and instances. */
export function VirtualInterfaces() {
  const text = useText();
  const { id, name } = useDevice();
  const query = useDeviceData('DescribeVirtualNetworkInterfaces', {});
  const usersOf = useUsers();
  const lastUsersOf = useLastUsers();
  const { instances, isFetchedAfterMount: haveInstancesEnded } = useInstances();
  // Instances that compute refuses to tell stay open too.
  const checkUsers = useMayDelete(haveInstancesEnded);
  const remove = useDeviceAct('DeleteVirtualNetworkInterface');
  const [open, setOpen] = useState<Open>();
  const close = () => setOpen(undefined);
  const creation = `new virtual interface on ${id}`;
  const isCreating = useIsUnderWay(creation);
  const rows = query.data?.VirtualNetworkInterfaces;
  const nameOf = useName();
  const { users, mayDelete } = checkUsers(open?.act === 'delete' ? usersOf(open.row.IpAddress) : undefined);
  const lastUsers = open?.act === 'delete' && !users && lastUsersOf(open.row.IpAddress);
  return (
    <>
      <List
        name={text('Network.virtualInterfaces')}
        actions={
          <DeviceButton
            icon="add-plus"
            aria-label={text('Network.createVirtualAct')}
            busy={isCreating && text('Network.createVirtualAct')}
            onClick={() => setOpen({ act: 'create' })}
          >
            {text('Button.create')}
          </DeviceButton>
        }
        columns={[
          {
            id: 'address',
            header: text('Address.address'),
            cell: ({ IpAddress }) => (IpAddress ? <span style={{ whiteSpace: 'nowrap' }}>{IpAddress}</span> : <NotKnown />),
          },
          { id: 'mask', header: text('Address.mask'), from: 760, cell: ({ Netmask }) => Netmask ?? <NotKnown /> },
          {
            id: 'assignment',
            header: text('Network.assignment'),
            from: 560,
            cell: ({ IpAddressAssignment }) => <Assignment of={IpAddressAssignment} />,
          },
          {
            id: 'port',
            header: text('Network.port'),
            cell: ({ PhysicalNetworkInterfaceId }) => portNumber(PhysicalNetworkInterfaceId),
          },
          { id: 'users', header: text('Common.usedBy'), cell: ({ IpAddress }) => <UsedBy users={usersOf(IpAddress)} /> },
        ]}
        acts={(row) => (
          <>
            <DeviceButton
              variant="inline-link"
              aria-label={text('Network.changeVirtual', { address: nameOf(row) })}
              onClick={() => setOpen({ act: 'change', row })}
            >
              {text('Button.change')}
            </DeviceButton>
            <RowMenu name={nameOf(row)} items={[{ label: text('Button.delete'), onClick: () => setOpen({ act: 'delete', row }) }]} />
          </>
        )}
        keyOf={({ VirtualNetworkInterfaceTyx }) => VirtualNetworkInterfaceTyx ?? ''}
        rows={rows}
        query={query}
        device={name}
        empty={<Empty title={text('Network.noVirtualInterfaces')}>{text('Network.noVirtualInterfacesText')}</Empty>}
      />
      {open?.act === 'create' && <VirtualInterfaceDialog id={creation} onClose={close} />}
      {open?.act === 'change' && <VirtualInterfaceDialog changed={open.row} onClose={close} />}
      {open?.act === 'delete' && (
        <Question
          title={text('Network.deleteVirtual', { address: nameOf(open.row) })}
          act={text('Network.deleteVirtualAct', { address: nameOf(open.row) })}
          canConfirm={mayDelete}
          device={name}
          onConfirm={() => remove.mutateAsync({ VirtualNetworkInterfaceTyx: open.row.VirtualNetworkInterfaceTyx ?? '' })}
          onClose={close}
        >
          {users === undefined && text(mayDelete ? 'Network.deleteVirtualUnclear' : 'Network.deleteVirtualUnknown')}
          {users === '' && text(instances ? 'Network.deleteVirtualUnused' : 'Network.deleteVirtualNoService')}
          {users && text('Network.deleteVirtualText', { users })}
          {lastUsers && ` ${text('Network.deleteVirtualLast', { users: lastUsers })}`}
        </Question>
      )}
    </>
  );
}

/** Gives what interfaces are called: by their addresses, for which they may have to wait. */
function useName() {
  const text = useText();
  const { data } = useDeviceData('DescribeVirtualNetworkInterfaces', {});
  const all = data?.VirtualNetworkInterfaces;
  return distinctNames(all, ({ IpAddress, VirtualNetworkInterfaceTyx: id = '', PhysicalNetworkInterfaceId: port }) => ({
    name: IpAddress ?? text('Network.withoutAddress'),
    id,
    mark: text('Address.port', { number: portNumber(port) }),
  }));
}

/** Creates a virtual interface, or changes the address of one. */
function VirtualInterfaceDialog({ id, changed, onClose }: { id?: string; changed?: VirtualInterface; onClose: () => void }) {
  const text = useText();
  const { id: device, name } = useDevice();
  const { options } = usePorts();
  const addressing = useAddressing(changed);
  const users = useUsers()(changed?.IpAddress);
  const nameOf = useName();
  const { createInterface } = useCreateInterface();
  const { data } = useDeviceData('DescribeVirtualNetworkInterfaces', {});
  const update = useDeviceAct('UpdateVirtualNetworkInterface');
  const [chosenPort, setPort] = useState<Option>();
  const port = useChoice(options, chosenPort, setPort);
  const save = async (assignment: AddressAssignment | undefined) => {
    if (!assignment) return true;
    if (!changed) return createInterface(port.value ?? '', assignment, data?.VirtualNetworkInterfaces);
    await update.mutateAsync({ VirtualNetworkInterfaceTyx: changed.VirtualNetworkInterfaceTyx ?? '', ...assignment });
    moveAddress(device, changed.IpAddress, assignment.StaticIpAddressConfiguration?.IpAddress);
    return true;
  };
  return (
    <Dialog
      id={id}
      title={changed ? text('Network.changeVirtual', { address: nameOf(changed) }) : text('Network.createVirtual')}
      act={changed ? undefined : text('Network.createVirtualAct')}
      canSubmit={changed !== undefined || port.value !== undefined}
      device={name}
      onSubmit={() => addressing.submit(save)}
      onClose={onClose}
    >
      {users && <Alert type="warning">{text('Network.reachedAt', { users, address: changed?.IpAddress })}</Alert>}
      {!changed && (
        <FieldWrapper label={text('Network.port')} error={port.error}>
          <Select {...port.select} />
        </FieldWrapper>
      )}
      <AddressFields {...addressing.fields} />
    </Dialog>
  );
}
