/*
 * Shows the direct interfaces of a device as a list and lets the operator create, change and
 * delete them. The list component receives the rows, the wording, the dialog and the delete
 * question, and the device queries supply the data. The dialog reads the same query again and
 * holds what is typed or chosen in its own state until it is submitted. Creating sends the port,
 * instance and VLAN together, while changing sends only what differs from the row with which the
 * dialog was opened.
 */
import { useState } from 'react';
import type { DeviceAnswer } from '../../../bridge/contract.ts';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../../ui-kit/forms/input/input.tsx';
import type { Option } from '../../../ui-kit/forms/options-list/options.ts';
import { Select } from '../../../ui-kit/forms/select/select.tsx';
import { deviceQuery, useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { EditableList, type EditProps } from '../../device/editable-list.tsx';
import { useInstances } from '../../device/instances.ts';
import { portNumber, usePorts } from '../../device/ports.ts';
import { useFindCreated } from '../../device/use-find-created.ts';
import { useText } from '../../messages/text.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { Dialog } from '../../parts/dialog.tsx';
import { distinctNames } from '../../parts/names.ts';
import { Question } from '../../parts/question.tsx';
import { useChoice } from '../../parts/use-choice.ts';

/**
 * One row of the device's answer. NonNullable is needed because the list itself may be absent from
 * an answer.
 */
type DirectInterface = NonNullable<DeviceAnswer<'DescribeDirectNetworkInterfaces'>['DirectNetworkInterfaces']>[number];

/** Ports that are handed to instances. */
export function DirectInterfaces() {
  const text = useText();
  const query = useDeviceData('DescribeDirectNetworkInterfaces', {});
  const { nameOf: instanceOf } = useInstances();
  const remove = useDeviceAct('DeleteDirectNetworkInterface');
  const rows = query.data?.DirectNetworkInterfaces;
  /** The port by which an interface is called, with its VLAN where there are several on one port. */
  const portOf = distinctNames(rows, ({ PhysicalNetworkInterfaceId, DirectNetworkInterfaceTyx: id = '', VlanId }) => ({
    name: portNumber(PhysicalNetworkInterfaceId),
    id,
    mark: `${text('Network.vlan')} ${VlanId ?? '–'}`,
  }));
  return (
    <EditableList
      name={text('Network.directInterfaces')}
      create={{ title: 'Network.createDirect', act: 'Network.createDirectAct' }}
      changeOf={(row) => text('Network.changeDirect', { port: portOf(row) })}
      nameOf={(row) => text('Network.directOn', { port: portOf(row) })}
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
          cell: ({ InstanceId }) => <span className="names">{instanceOf(InstanceId) ?? text('Common.none')}</span>,
        },
      ]}
      keyOf={({ DirectNetworkInterfaceTyx }) => DirectNetworkInterfaceTyx ?? ''}
      rows={rows}
      query={query}
      empty={text('Network.noDirectInterfaces')}
      form={DirectInterfaceDialog}
      question={(dialog, row) => {
        // The row is the one for which the question was opened, so it is looked up by its key in
        // the current rows. If it has gone from them, the old row still supplies the text.
        const { DirectNetworkInterfaceTyx } = row;
        // A colleague may have given it to another instance since the question was opened.
        const now = rows?.find((each) => each.DirectNetworkInterfaceTyx === DirectNetworkInterfaceTyx) ?? row;
        // The title names the port of the row that was picked, whereas the text below follows the
        // current owner. The instance that is named as losing its interface is therefore the one
        // that has it now.
        return (
          <Question
            {...dialog}
            title={text('Network.deleteDirect', { port: portOf(row) })}
            act={text('Network.deleteDirectAct')}
            onConfirm={() => remove.mutateAsync({ DirectNetworkInterfaceTyx: DirectNetworkInterfaceTyx ?? '' })}
          >
            {now.InstanceId
              ? text('Network.deleteDirectText', { instance: instanceOf(now.InstanceId) })
              : text('Network.deleteDirectUnused')}
          </Question>
        );
      }}
    />
  );
}

/**
 * Serves both creating and changing: without `changed` it creates, and only then is a port asked
 * for. `changed` is the row as it was when passed in, and the comparison in `save` rests on it.
 */
function DirectInterfaceDialog({ changed, ...dialog }: EditProps<DirectInterface>) {
  const text = useText();
  const { id } = useDevice();
  const { options } = usePorts();
  const { instances, nameOf } = useInstances();
  const create = useDeviceAct('CreateDirectNetworkInterface');
  const findCreated = useFindCreated();
  // Read here only to know which interfaces existed before a create.
  const { data } = useDeviceData('DescribeDirectNetworkInterfaces', {});
  const update = useDeviceAct('UpdateDirectNetworkInterface');
  const [chosenPort, setPort] = useState<Option>();
  const port = useChoice(options, chosenPort, setPort);
  // The empty string stands for no instance, as a missing InstanceId does through the default.
  // `optionOf()` gives the entry "none", and `optionOf('web-cache')` gives that id with the name
  // known for it.
  const optionOf = (id = '') => ({ value: id, label: id ? nameOf(id) : text('Common.none') });
  const [chosenInstance, setInstance] = useState<Option>(optionOf(changed?.InstanceId));
  // As long as the instances are not known, it can keep the one that it has.
  const offered = instances ?? (changed?.InstanceId ? [changed] : []);
  // "None" is offered first even while no instance is known, so an interface can be detached or
  // created without one.
  const instance = useChoice([optionOf(), ...offered.map(({ InstanceId }) => optionOf(InstanceId))], chosenInstance, setInstance);
  // Kept as text, so that half-typed or wrong input stays visible. VLAN 210 starts as "210", an
  // absent one as an empty field.
  const [typedVlan, setTypedVlan] = useState(String(changed?.VlanId ?? ''));
  const vlan = typedVlan.trim();
  // A device keeps the VLAN that it has been told until it is told another one.
  const canBeNone = !changed?.VlanId;
  // The digits are tested before the range, since Number alone would also take "1e3" or "0x10". So
  // "210" passes, "4095" fails by its range and "12a" by its form. An empty field passes only
  // where no VLAN was set before.
  const isVlan = vlan ? /^\d{1,4}$/.test(vlan) && Number(vlan) >= 1 && Number(vlan) <= 4094 : canBeNone;
  const [hasTried, setTried] = useState(false);
  const save = async () => {
    setTried(true);
    if (!isVlan) return false;
    // An empty field has to become undefined here, because Number('') would give 0.
    const VlanId = vlan ? Number(vlan) : undefined;
    if (!changed) {
      const wanted = { PhysicalNetworkInterfaceId: port.value ?? '', InstanceId: instance.value || undefined, VlanId };
      // A create that fails is handed to `findCreated`, since the device may have made the
      // interface although no answer came. `before` is taken from the render in which the operator
      // saved, so a new entry can be told from those that were already there.
      return create.mutateAsync(wanted).catch(
        findCreated({
          list: deviceQuery(id, 'DescribeDirectNetworkInterfaces', {}),
          entriesOf: ({ DirectNetworkInterfaces }) => DirectNetworkInterfaces,
          keyOf: ({ DirectNetworkInterfaceTyx }) => DirectNetworkInterfaceTyx,
          before: data?.DirectNetworkInterfaces,
          // Only the port is compared, not the instance or the VLAN.
          isLike: ({ PhysicalNetworkInterfaceId }) => PhysicalNetworkInterfaceId === port.value,
        }),
      );
    }
    // What the operator leaves as it is a colleague may have changed meanwhile.
    const { DirectNetworkInterfaceTyx = '', InstanceId: before = '' } = changed;
    // Both sides use the empty string for no instance, so an interface that had none and gets none
    // does not count as moved.
    const isMoved = instance.value !== before;
    const hasOtherVlan = VlanId !== changed.VlanId;
    // Nothing differs, so the save succeeds without a call to the device.
    if (!isMoved && !hasOtherVlan) return true;
    // Spreading false adds nothing, so an unchanged part is left out of the request. With VLAN 210
    // changed to 211 and the instance untouched, only the key and VlanId 211 are sent. A move
    // sends either a new InstanceId or Detach, never both.
    return update.mutateAsync({
      DirectNetworkInterfaceTyx,
      ...(isMoved && (instance.value ? { InstanceId: instance.value } : { Detach: true })),
      ...(hasOtherVlan && { VlanId }),
    });
  };
  // The port counts only when creating. An instance value of '' is a valid choice, hence the
  // comparison with undefined instead of a test for truth.
  return (
    <Dialog {...dialog} canSubmit={(changed !== undefined || port.value !== undefined) && instance.value !== undefined} onSubmit={save}>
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
