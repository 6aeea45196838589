import { useState } from 'react';
import type { DeviceAnswer } from '../../../bridge/contract.ts';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import type { Option } from '../../../ui-kit/forms/options-list/options.ts';
import { Select } from '../../../ui-kit/forms/select/select.tsx';
import { useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { useInstances } from '../../device/instances.ts';
import { useText } from '../../messages/text.tsx';
import { Dialog } from '../../parts/dialog.tsx';
import { Empty } from '../../parts/empty.tsx';
import { List } from '../../parts/list.tsx';
import { distinctNames } from '../../parts/names.ts';
import { Question } from '../../parts/question.tsx';
import { StateLabel } from '../../parts/state-label.tsx';
import { useChoice } from '../../parts/use-choice.ts';

type PciDevice = NonNullable<DeviceAnswer<'ListPciDevices'>['PciDevices']>[number];

const named = ({ VendorName, Name, PciDeviceId: id = '' }: PciDevice) => ({ name: [VendorName, Name].filter(Boolean).join(' ') || id, id });

/** Cards in the device that an instance can have for itself. */
export function Hardware() {
  const text = useText();
  const { name } = useDevice();
  const query = useDeviceData('ListPciDevices', {});
  const { nameOf: instanceNameOf } = useInstances();
  const detach = useDeviceAct('DetachPciDevice');
  const [open, setOpen] = useState<PciDevice>();
  const close = () => setOpen(undefined);
  const rows = query.data?.PciDevices;
  const nameOf = distinctNames(rows, named);
  return (
    <>
      <List
        name={text('Compute.hardware')}
        columns={[
          { id: 'hardware', header: text('Compute.hardware'), cell: nameOf },
          { id: 'kind', header: text('Compute.kind'), from: 700, cell: ({ DeviceClass }) => DeviceClass ?? '–' },
          { id: 'state', header: text('Common.state'), cell: ({ Status }) => <StateLabel state={Status} /> },
          {
            id: 'user',
            header: text('Compute.instance'),
            cell: (row) => <span className="names">{instanceNameOf(row.InstanceId) ?? text('Common.none')}</span>,
          },
        ]}
        acts={(row) => (
          <DeviceButton
            variant="inline-link"
            aria-label={text(row.InstanceId ? 'Compute.detachAct' : 'Compute.attachAct', { hardware: nameOf(row) })}
            onClick={() => setOpen(row)}
          >
            {text(row.InstanceId ? 'Compute.detach' : 'Compute.attach')}
          </DeviceButton>
        )}
        keyOf={({ PciDeviceId }) => PciDeviceId ?? ''}
        rows={rows}
        query={query}
        device={name}
        empty={<Empty title={text('Compute.noHardware')}>{text('Compute.noHardwareText')}</Empty>}
      />
      {open && !open.InstanceId && <AttachDialog hardware={open} hardwareName={nameOf(open)} onClose={close} />}
      {open?.InstanceId && (
        <Question
          title={text('Compute.detachFrom', { hardware: nameOf(open), instance: instanceNameOf(open.InstanceId) })}
          act={text('Compute.detachAct', { hardware: nameOf(open) })}
          device={name}
          onConfirm={() => detach.mutateAsync({ PciDeviceId: open.PciDeviceId ?? '' })}
          onClose={close}
        >
          {text('Compute.detachText')}
        </Question>
      )}
    </>
  );
}

interface AttachProps {
  hardware: PciDevice;
  hardwareName: string;
  onClose: () => void;
}

function AttachDialog({ hardware, hardwareName, onClose }: AttachProps) {
  const text = useText();
  const { name } = useDevice();
  const { instances, distinctName } = useInstances();
  const attach = useDeviceAct('AttachPciDevice');
  const [chosen, setChosen] = useState<Option>();
  const options = instances?.map((each) => ({ value: each.InstanceId ?? '', label: distinctName(each) }));
  const instance = useChoice(options, chosen, setChosen);
  return (
    <Dialog
      title={text('Compute.attachTo', { hardware: hardwareName })}
      act={text('Compute.attachAct', { hardware: hardwareName })}
      canSubmit={instance.value !== undefined}
      device={name}
      onSubmit={() => attach.mutateAsync({ PciDeviceId: hardware.PciDeviceId ?? '', InstanceId: instance.value ?? '' })}
      onClose={onClose}
    >
      <FieldWrapper label={text('Compute.instance')} error={instances?.length === 0 ? text('Compute.noInstanceYet') : instance.gone}>
        <Select {...instance.select} />
      </FieldWrapper>
    </Dialog>
  );
}
