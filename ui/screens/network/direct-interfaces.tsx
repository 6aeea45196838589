import { useState } from 'react';
import type { DeviceAnswer } from '../../../bridge/contract.ts';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../../ui-kit/forms/input/input.tsx';
import type { Option } from '../../../ui-kit/forms/options-list/options.ts';
import { Select } from '../../../ui-kit/forms/select/select.tsx';
import { deviceQuery, useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton, RowMenu } from '../../device/device-button.tsx';
import { useInstances } from '../../device/instances.ts';
import { portNumber, usePorts } from '../../device/ports.ts';
import { useFindCreated } from '../../device/use-find-created.ts';
import { useText } from '../../messages/text.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { Dialog } from '../../parts/dialog.tsx';
import { List } from '../../parts/list.tsx';
import { distinctNames } from '../../parts/names.ts';
import { Question } from '../../parts/question.tsx';
import { useIsUnderWay } from '../../parts/use-act.ts';
import { useChoice } from '../../parts/use-choice.ts';

type DirectInterface = NonNullable<DeviceAnswer<'DescribeDirectNetworkInterfaces'>['DirectNetworkInterfaces']>[number];
type Open = { readonly act: 'create' } | { readonly act: 'change' | 'delete'; readonly row: DirectInterface };

/** Ports that are handed to instances. */
export function DirectInterfaces() {
  const text = useText();
  const { id, name } = useDevice();
  const query = useDeviceData('DescribeDirectNetworkInterfaces', {});
  const { nameOf } = useInstances();
  const portOf = usePortName();
  const remove = useDeviceAct('DeleteDirectNetworkInterface');
  const [open, setOpen] = useState<Open>();
  const close = () => setOpen(undefined);
  const creation = `new direct interface on ${id}`;
  const isCreating = useIsUnderWay(creation);
  const rows = query.data?.DirectNetworkInterfaces;
  /** The instance that has it now: a colleague may have given it to another one since the question was opened. */
  const ownerOf = (row: DirectInterface) =>
    (rows?.find(({ DirectNetworkInterfaceTyx }) => DirectNetworkInterfaceTyx === row.DirectNetworkInterfaceTyx) ?? row).InstanceId;
  return (
    <>
      <List
        name={text('Network.directInterfaces')}
        actions={
          <DeviceButton
            icon="add-plus"
            aria-label={text('Network.createDirectAct')}
            busy={isCreating && text('Network.createDirectAct')}
            onClick={() => setOpen({ act: 'create' })}
          >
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
              aria-label={text('Network.changeDirect', { port: portOf(row) })}
              onClick={() => setOpen({ act: 'change', row })}
            >
              {text('Button.change')}
            </DeviceButton>
            <RowMenu
              name={text('Network.directOn', { port: portOf(row) })}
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
      {open?.act === 'create' && <DirectInterfaceDialog id={creation} onClose={close} />}
      {open?.act === 'change' && <DirectInterfaceDialog changed={open.row} onClose={close} />}
      {open?.act === 'delete' && (
        <Question
          title={text('Network.deleteDirect', { port: portOf(open.row) })}
          act={text('Network.deleteDirectAct')}
          device={name}
          onConfirm={() => remove.mutateAsync({ DirectNetworkInterfaceTyx: open.row.DirectNetworkInterfaceTyx ?? '' })}
          onClose={close}
        >
          {ownerOf(open.row)
            ? text('Network.deleteDirectText', { instance: nameOf(ownerOf(open.row)) })
            : text('Network.deleteDirectUnused')}
        </Question>
      )}
    </>
  );
}

/** Gives the port by which an interface is called, with its VLAN where there are several on one port. */
function usePortName() {
  const text = useText();
  const { data } = useDeviceData('DescribeDirectNetworkInterfaces', {});
  const all = data?.DirectNetworkInterfaces;
  return distinctNames(all, ({ PhysicalNetworkInterfaceId, DirectNetworkInterfaceTyx: id = '', VlanId }) => ({
    name: portNumber(PhysicalNetworkInterfaceId),
    id,
    mark: `${text('Network.vlan')} ${VlanId ?? '–'}`,
  }));
}

function DirectInterfaceDialog({ id, changed, onClose }: { id?: string; changed?: DirectInterface; onClose: () => void }) {
  const text = useText();
  const { id: device, name } = useDevice();
  const { options } = usePorts();
  const { instances, nameOf } = useInstances();
  const portOf = usePortName();
  const create = useDeviceAct('CreateDirectNetworkInterface');
  const findCreated = useFindCreated();
  const { data } = useDeviceData('DescribeDirectNetworkInterfaces', {});
  const update = useDeviceAct('UpdateDirectNetworkInterface');
  const [chosenPort, setPort] = useState<Option>();
  const port = useChoice(options, chosenPort, setPort);
  const optionOf = (id = '') => ({ value: id, label: id ? nameOf(id) : text('Common.none') });
  const [chosenInstance, setInstance] = useState<Option>(optionOf(changed?.InstanceId));
  // As long as the instances are not known, it can keep the one that it has.
  const offered = instances ?? (changed?.InstanceId ? [changed] : []);
  const instance = useChoice([optionOf(), ...offered.map(({ InstanceId }) => optionOf(InstanceId))], chosenInstance, setInstance);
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
    if (!changed) {
      const wanted = { PhysicalNetworkInterfaceId: port.value ?? '', InstanceId: instance.value || undefined, VlanId };
      const known = data?.DirectNetworkInterfaces?.map(({ DirectNetworkInterfaceTyx }) => DirectNetworkInterfaceTyx);
      const isNew = ({ DirectNetworkInterfaceTyx: tyx, PhysicalNetworkInterfaceId }: DirectInterface) =>
        PhysicalNetworkInterfaceId === port.value && known?.includes(tyx) === false;
      const list = deviceQuery(device, 'DescribeDirectNetworkInterfaces', {});
      return create.mutateAsync(wanted).catch(findCreated(list, ({ DirectNetworkInterfaces: now = [] }) => now.find(isNew)));
    }
    // What the operator leaves as it is a colleague may have changed meanwhile.
    const { DirectNetworkInterfaceTyx = '', InstanceId: before = '' } = changed;
    const isMoved = instance.value !== before;
    const hasOtherVlan = VlanId !== changed.VlanId;
    if (!isMoved && !hasOtherVlan) return true;
    return update.mutateAsync({
      DirectNetworkInterfaceTyx,
      ...(isMoved && (instance.value ? { InstanceId: instance.value } : { Detach: true })),
      ...(hasOtherVlan && { VlanId }),
    });
  };
  return (
    <Dialog
      id={id}
      title={changed ? text('Network.changeDirect', { port: portOf(changed) }) : text('Network.createDirect')}
      act={changed ? undefined : text('Network.createDirectAct')}
      canSubmit={(changed !== undefined || port.value !== undefined) && instance.value !== undefined}
      device={name}
      onSubmit={save}
      onClose={onClose}
    >
      {!changed && (
        <FieldWrapper label={text('Network.port')} error={port.error}>
          <Select {...port.select} />
        </FieldWrapper>
      )}
      <FieldWrapper label={text('Network.instance')} error={instance.error}>
        <Select {...instance.select} />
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
