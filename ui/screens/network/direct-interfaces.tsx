import { useState } from 'react';
import type { DeviceAnswer } from '../../../bridge/contract.ts';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../../ui-kit/forms/input/input.tsx';
import { Select } from '../../../ui-kit/forms/select/select.tsx';
import { useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton, RowMenu } from '../../device/device-button.tsx';
import { instanceName, useInstances } from '../../device/instances.ts';
import { portNumber, usePorts } from '../../device/ports.ts';
import { useText } from '../../messages/text.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { Dialog } from '../../parts/dialog.tsx';
import { List } from '../../parts/list.tsx';
import { Question } from '../../parts/question.tsx';

type DirectInterface = NonNullable<DeviceAnswer<'DescribeDirectNetworkInterfaces'>['DirectNetworkInterfaces']>[number];
type Open = { readonly act: 'create' } | { readonly act: 'change' | 'delete'; readonly row: DirectInterface };

/** Ports that are handed to instances. */
export function DirectInterfaces() {
  const text = useText();
  const { name } = useDevice();
  const query = useDeviceData('DescribeDirectNetworkInterfaces', {});
  const { nameOf } = useInstances();
  const remove = useDeviceAct('DeleteDirectNetworkInterface');
  const [open, setOpen] = useState<Open>();
  const close = () => setOpen(undefined);
  const rows = query.data?.DirectNetworkInterfaces;
  return (
    <>
      <List
        name={text('Network.directInterfaces')}
        actions={
          <DeviceButton icon="add-plus" onClick={() => setOpen({ act: 'create' })}>
            {text('Button.create')}
          </DeviceButton>
        }
        columns={[
          {
            id: 'port',
            header: text('Network.port'),
            cell: ({ PhysicalNetworkInterfaceId }) => portNumber(PhysicalNetworkInterfaceId),
          },
          { id: 'vlan', header: text('Network.vlan'), from: 380, cell: ({ VlanId }) => VlanId ?? <NotKnown /> },
          {
            id: 'instance',
            header: text('Network.instance'),
            cell: ({ InstanceId }) => <span className="names">{nameOf(InstanceId) ?? text('Common.none')}</span>,
          },
        ]}
        acts={(row) => (
          <>
            <DeviceButton
              variant="inline-link"
              aria-label={text('Network.changeDirect', { port: portNumber(row.PhysicalNetworkInterfaceId) })}
              onClick={() => setOpen({ act: 'change', row })}
            >
              {text('Button.change')}
            </DeviceButton>
            <RowMenu
              name={text('Network.directOn', { port: portNumber(row.PhysicalNetworkInterfaceId) })}
              items={[{ label: text('Button.delete'), onClick: () => setOpen({ act: 'delete', row }) }]}
            />
          </>
        )}
        keyOf={({ DirectNetworkInterfaceTyx }) => DirectNetworkInterfaceTyx ?? ''}
        rows={rows}
        query={query}
        device={name}
        empty={text('Network.noDirectInterfaces')}
      />
      {open?.act === 'create' && <DirectInterfaceDialog onClose={close} />}
      {open?.act === 'change' && <DirectInterfaceDialog changed={open.row} onClose={close} />}
      {open?.act === 'delete' && (
        <Question
          title={text('Network.deleteDirect', { port: portNumber(open.row.PhysicalNetworkInterfaceId) })}
          act={text('Network.deleteDirectAct')}
          device={name}
          onConfirm={() => remove.mutateAsync({ DirectNetworkInterfaceTyx: open.row.DirectNetworkInterfaceTyx ?? '' })}
          onClose={close}
        >
          {open.row.InstanceId
            ? text('Network.deleteDirectText', { instance: nameOf(open.row.InstanceId) })
            : text('Network.deleteDirectUnused')}
        </Question>
      )}
    </>
  );
}

function DirectInterfaceDialog({ changed, onClose }: { changed?: DirectInterface; onClose: () => void }) {
  const text = useText();
  const { name } = useDevice();
  const { options } = usePorts();
  const { instances = [] } = useInstances();
  const create = useDeviceAct('CreateDirectNetworkInterface');
  const update = useDeviceAct('UpdateDirectNetworkInterface');
  const [chosenPort, setPort] = useState<string>();
  const port = chosenPort ?? options[0]?.value ?? '';
  const [instance, setInstance] = useState(changed?.InstanceId ?? '');
  const [typedVlan, setTypedVlan] = useState(String(changed?.VlanId ?? ''));
  const vlan = typedVlan.trim();
  // A device keeps the VLAN that it has been told until it is told another one.
  const canBeNone = !changed?.VlanId;
  const isVlan = vlan ? /^\d{1,4}$/.test(vlan) && Number(vlan) >= 1 && Number(vlan) <= 4094 : canBeNone;
  const [hasTried, setTried] = useState(false);
  const save = async () => {
    setTried(true);
    if (!isVlan) return false;
    const VlanId = vlan ? Number(vlan) : undefined;
    if (!changed) return create.mutateAsync({ PhysicalNetworkInterfaceId: port, InstanceId: instance || undefined, VlanId });
    const isTaken = Boolean(changed.InstanceId) && !instance;
    return update.mutateAsync({
      DirectNetworkInterfaceTyx: changed.DirectNetworkInterfaceTyx ?? '',
      ...(isTaken ? { Detach: true } : { InstanceId: instance || undefined }),
      VlanId,
    });
  };
  return (
    <Dialog
      title={
        changed ? text('Network.changeDirect', { port: portNumber(changed.PhysicalNetworkInterfaceId) }) : text('Network.createDirect')
      }
      act={changed ? undefined : text('Network.createDirectAct')}
      device={name}
      onSubmit={save}
      onClose={onClose}
    >
      {!changed && (
        <FieldWrapper label={text('Network.physicalInterface')}>
          <Select options={options} value={port} onChange={setPort} />
        </FieldWrapper>
      )}
      <FieldWrapper label={text('Network.instance')}>
        <Select
          options={[
            { value: '', label: text('Common.none') },
            ...instances.map((each) => ({ value: each.InstanceId ?? '', label: instanceName(each) })),
          ]}
          value={instance}
          onChange={setInstance}
        />
      </FieldWrapper>
      <FieldWrapper
        label={text('Network.vlan')}
        constraint={canBeNone && text('Network.vlanHint')}
        error={hasTried && !isVlan && text(canBeNone ? 'Network.noVlan' : 'Network.vlanStays')}
      >
        <Input value={typedVlan} inputMode="numeric" onChange={({ target }) => setTypedVlan(target.value)} />
      </FieldWrapper>
    </Dialog>
  );
}
