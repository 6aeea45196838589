/*
 * Lists a device's virtual network interfaces and lets an operator create, change and delete them.
 * EditableList joins the rows, the delete question and one dialog that serves both for a new
 * interface and for the address of an existing one. The screen and the dialog both ask for
 * DescribeVirtualNetworkInterfaces with the same empty input, and the dialog hands those
 * interfaces to createInterface. Users are found by the interface's IP address, in the table
 * column as well as before a change or a deletion.
 */
import { useState } from 'react';
import { Alert } from '../../../ui-kit/display/alert/alert.tsx';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import type { Option } from '../../../ui-kit/forms/options-list/options.ts';
import { Select } from '../../../ui-kit/forms/select/select.tsx';
import { useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { EditableList, type EditProps } from '../../device/editable-list.tsx';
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
import { distinctNames } from '../../parts/names.ts';
import { Question } from '../../parts/question.tsx';
import { useChoice } from '../../parts/use-choice.ts';
import { UsedBy } from '../../parts/used-by.tsx';
import { Assignment } from './physical-interfaces.tsx';

/** Further addresses on the ports, for services and instances. */
export function VirtualInterfaces() {
  const text = useText();
  const query = useDeviceData('DescribeVirtualNetworkInterfaces', {});
  const usersOf = useUsers();
  const lastUsersOf = useLastUsers();
  // In TanStack Query a flag of this name turns true once a fetch begun since mounting has ended,
  // with data or with an error. Instances from the cache alone would not set it, so deletion does
  // not rest on an old list.
  const { instances, isFetchedAfterMount: haveInstancesEnded } = useInstances();
  // Instances that compute refuses to tell stay open too.
  const checkUsers = useMayDelete(haveInstancesEnded);
  const remove = useDeviceAct('DeleteVirtualNetworkInterface');
  // Undefined until the query has data, which differs from an empty list: the device has then
  // answered that there are none.
  const rows = query.data?.VirtualNetworkInterfaces;
  /** They are called by their addresses, for which they may have to wait. */
  const nameOf = distinctNames(rows, ({ IpAddress, VirtualNetworkInterfaceTyx: id = '', PhysicalNetworkInterfaceId: port }) => ({
    name: IpAddress ?? text('Network.withoutAddress'),
    id,
    mark: text('Address.port', { number: portNumber(port) }),
  }));
  return (
    <EditableList
      name={text('Network.virtualInterfaces')}
      create={{ title: 'Network.createVirtual', act: 'Network.createVirtualAct' }}
      changeOf={(row) => text('Network.changeVirtual', { address: nameOf(row) })}
      nameOf={nameOf}
      columns={[
        {
          id: 'address',
          header: text('Address.address'),
          // An address must stay on one line to be readable in a narrow column. An interface that
          // has not got its address yet shows as not known.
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
      keyOf={({ VirtualNetworkInterfaceTyx }) => VirtualNetworkInterfaceTyx ?? ''}
      rows={rows}
      query={query}
      empty={<Empty title={text('Network.noVirtualInterfaces')}>{text('Network.noVirtualInterfacesText')}</Empty>}
      form={VirtualInterfaceDialog}
      question={(dialog, row) => {
        // The answer has three cases that the texts below tell apart: undefined when the users are
        // not known, an empty string when there are none, and otherwise their names. With
        // undefined, mayDelete decides between the unclear and the unknown text.
        const { users, mayDelete } = checkUsers(usersOf(row.IpAddress));
        // Former users are looked up only when no present user can be named, so their sentence can
        // follow the unclear, unknown and unused texts, but not the one that names present users.
        const lastUsers = !users && lastUsersOf(row.IpAddress);
        // The promise of mutateAsync is handed back to Question, so a refused deletion reaches the
        // question as a rejection.
        return (
          <Question
            {...dialog}
            title={text('Network.deleteVirtual', { address: nameOf(row) })}
            act={text('Network.deleteVirtualAct', { address: nameOf(row) })}
            canConfirm={mayDelete}
            onConfirm={() => remove.mutateAsync({ VirtualNetworkInterfaceTyx: row.VirtualNetworkInterfaceTyx ?? '' })}
          >
            {users === undefined && text(mayDelete ? 'Network.deleteVirtualUnclear' : 'Network.deleteVirtualUnknown')}
            {users === '' && text(instances ? 'Network.deleteVirtualUnused' : 'Network.deleteVirtualNoService')}
            {users && text('Network.deleteVirtualText', { users })}
            {lastUsers && ` ${text('Network.deleteVirtualLast', { users: lastUsers })}`}
          </Question>
        );
      }}
    />
  );
}

/** Creates a virtual interface, or changes the address of one. */
function VirtualInterfaceDialog({ changed, ...dialog }: EditProps<VirtualInterface>) {
  const text = useText();
  const { id } = useDevice();
  const { options } = usePorts();
  const addressing = useAddressing(changed);
  // For a new interface there is no address, so this asks for the users of undefined. The warning
  // below is shown only if names come back.
  const users = useUsers()(changed?.IpAddress);
  const { createInterface } = useCreateInterface();
  const { data } = useDeviceData('DescribeVirtualNetworkInterfaces', {});
  const update = useDeviceAct('UpdateVirtualNetworkInterface');
  const [chosenPort, setPort] = useState<Option>();
  const port = useChoice(options, chosenPort, setPort);
  // Ends with true when nothing had to be sent or the update went through. For a new interface the
  // result is whatever createInterface gives, and a failed update rejects instead of giving a
  // value.
  const save = async (assignment: AddressAssignment | undefined) => {
    if (!assignment) return true;
    if (!changed) return createInterface(port.value ?? '', assignment, data?.VirtualNetworkInterfaces);
    await update.mutateAsync({ VirtualNetworkInterfaceTyx: changed.VirtualNetworkInterfaceTyx ?? '', ...assignment });
    // Must come after the awaited update: if the device refuses, this is not reached and the old
    // address stays on record. An assignment without a static configuration passes undefined as
    // the new address.
    moveAddress(id, changed.IpAddress, assignment.StaticIpAddressConfiguration?.IpAddress);
    return true;
  };
  // A port is needed only for a new interface. A change can be submitted without one, and the
  // field for it is left out then.
  return (
    <Dialog {...dialog} canSubmit={changed !== undefined || port.value !== undefined} onSubmit={() => addressing.submit(save)}>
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
