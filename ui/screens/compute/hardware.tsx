import { useState } from 'react';
import type { DeviceAnswer } from '../../../bridge/contract.ts';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Select } from '../../../ui-kit/forms/select/select.tsx';
import { useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { instanceName, useInstances } from '../../device/instances.ts';
import { useText } from '../../messages/text.tsx';
import { Dialog } from '../../parts/dialog.tsx';
import { Empty } from '../../parts/empty.tsx';
import { List } from '../../parts/list.tsx';
import { Question } from '../../parts/question.tsx';
import { StateLabel } from '../../parts/state-label.tsx';

type PciDevice = NonNullable<DeviceAnswer<'ListPciDevices'>['PciDevices']>[number];

const nameOf = ({ VendorName, Name, PciDeviceId = '' }: PciDevice) => [VendorName, Name].filter(Boolean).join(' ') || PciDeviceId;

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
      {open && !open.InstanceId && <AttachDialog hardware={open} onClose={close} />}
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

function AttachDialog({ hardware, onClose }: { hardware: PciDevice; onClose: () => void }) {
  const text = useText();
  const { name } = useDevice();
  const { instances = [] } = useInstances();
  const attach = useDeviceAct('AttachPciDevice');
  const [chosen, setChosen] = useState<string>();
  const InstanceId = chosen ?? instances[0]?.InstanceId;
  return (
    <Dialog
      title={text('Compute.attachTo', { hardware: nameOf(hardware) })}
      act={text('Compute.attachAct', { hardware: nameOf(hardware) })}
      device={name}
      onSubmit={async () => InstanceId !== undefined && attach.mutateAsync({ PciDeviceId: hardware.PciDeviceId ?? '', InstanceId })}
      onClose={onClose}
    >
      <FieldWrapper label={text('Compute.instance')} error={!InstanceId && text('Compute.noInstanceYet')}>
        <Select
          options={instances.map((instance) => ({ value: instance.InstanceId ?? '', label: instanceName(instance) }))}
          value={InstanceId}
          onChange={setChosen}
        />
      </FieldWrapper>
    </Dialog>
  );
}
