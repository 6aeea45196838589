/*
 * Lists the hardware of a device and lets the operator attach it to an instance or detach it.
 * Pressing a row's button puts that row into state, and its `InstanceId` decides which of two
 * dialogs opens. Both dialogs ask `useHardwareActs` whether the row is still as it was, and cannot
 * be confirmed when it is not. A description of the list tells when one kind of hardware could not
 * be listed.
 */
import { useState } from 'react';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import type { Option } from '../../../ui-kit/forms/options-list/options.ts';
import { Select } from '../../../ui-kit/forms/select/select.tsx';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { useInstances } from '../../device/instances.ts';
import { useText } from '../../messages/text.tsx';
import { Dialog } from '../../parts/dialog.tsx';
import { Empty } from '../../parts/empty.tsx';
import { List } from '../../parts/list.tsx';
import { problemOf, useProblemText } from '../../parts/problem.tsx';
import { Question } from '../../parts/question.tsx';
import { Secondary } from '../../parts/secondary.tsx';
import { StateLabel } from '../../parts/state-label.tsx';
import { useSteady } from '../../parts/steady.ts';
import { useChoice } from '../../parts/use-choice.ts';
import { type Hardware, keyOf, useHardware, useHardwareActs } from './use-hardware.ts';

/** PCI and USB devices that an instance can have for itself. */
export function HardwareList() {
  const text = useText();
  const { name } = useDevice();
  // What is left of the result after these three goes to `List` as its `query`.
  const { hardware, untold, nameOf, ...query } = useHardware();
  const about = useSteady(useUntoldText(untold));
  const { nameOf: instanceNameOf } = useInstances();
  // The row as it was when its button was pressed. Later answers for the list do not change it, so
  // the open dialog goes on speaking of the same hardware in the same state.
  const [open, setOpen] = useState<Hardware>();
  // Chosen by the held row, so an open dialog does not turn from detaching into attaching when the
  // list changes. With nothing open this is `AttachDialog`, but then it is not rendered.
  const Act = open?.InstanceId ? DetachQuestion : AttachDialog;
  return (
    <>
      <List
        name={text('Compute.hardware')}
        description={about}
        columns={[
          { id: 'hardware', header: text('Compute.hardware'), cell: nameOf },
          {
            id: 'kind',
            header: text('Compute.kind'),
            from: 700,
            cell: ({ kind, DeviceClass }) => (
              <>
                {kind} <Secondary>{DeviceClass}</Secondary>
              </>
            ),
          },
          { id: 'state', header: text('Common.state'), cell: ({ Status }) => <StateLabel state={Status} /> },
          {
            id: 'user',
            header: text('Compute.instance'),
            // `||` and not `??`: an empty name is shown as none too.
            cell: ({ InstanceId }) => <span className="names">{instanceNameOf(InstanceId) || text('Common.none')}</span>,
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
        keyOf={keyOf}
        rows={hardware}
        query={query}
        device={name}
        empty={<Empty title={text('Compute.noHardware')}>{text('Compute.noHardwareText')}</Empty>}
      />
      {open && <Act hardware={open} name={nameOf(open)} onClose={() => setOpen(undefined)} />}
    </>
  );
}

/** Says why one kind is missing in the list. */
function useUntoldText(untold: ReturnType<typeof useHardware>['untold']) {
  const text = useText();
  const problemText = useProblemText();
  const { name: device } = useDevice();
  // The empty text means that there is nothing to tell. The hooks stand above this return so that
  // they run either way.
  if (!untold) return '';
  const { kind, error } = untold;
  // An untold kind may come without an error. It then gets the same text as a silent service: the
  // device was asked.
  const problem = error ? problemOf(error) : undefined;
  // The device itself answers: nothing is wrong with its power.
  if (!problem || problem.kind === 'silent') return text('Compute.hardwareAsked', { device, kind });
  // Older devices know one kind only.
  if (problem.kind === 'refused') return text('Compute.hardwareUntold', { device, kind });
  // What remains is told with its own reason, as `problemText` words it.
  return text('Compute.hardwareNotKnown', { kind, reason: problemText(problem, device).reason });
}

/**
 * One set of props for both dialogs, which lets the list render either of them through one
 * variable.
 */
interface ActProps {
  hardware: Hardware;
  /** What it is called, so that no other one is meant. */
  name: string;
  onClose: () => void;
}

function DetachQuestion({ hardware, name, onClose }: ActProps) {
  const text = useText();
  const { name: device } = useDevice();
  const { nameOf } = useInstances();
  // When this turns false the question stays open, but it can no longer be confirmed and its text
  // says that the hardware is detached.
  const { isAsBefore, detach } = useHardwareActs(hardware);
  // Looked up by the held row, so it asks for the same instance even after the list shows the
  // hardware as free.
  const instance = nameOf(hardware.InstanceId);
  return (
    <Question
      title={text('Compute.detachFrom', { hardware: name, instance })}
      act={text('Compute.detachAct', { hardware: name })}
      canConfirm={isAsBefore}
      device={device}
      onConfirm={detach}
      onClose={onClose}
    >
      {text(isAsBefore ? 'Compute.detachText' : 'Compute.isDetached', { instance })}
    </Question>
  );
}

function AttachDialog({ hardware, name, onClose }: ActProps) {
  const text = useText();
  const { name: device } = useDevice();
  const { instances, distinctName } = useInstances();
  const { isAsBefore, attach } = useHardwareActs(hardware);
  const [chosen, setChosen] = useState<Option>();
  // Undefined until the instances are there, which differs from an empty list: a device with no
  // instances gives `[]`.
  const options = instances?.map((each) => ({ value: each.InstanceId ?? '', label: distinctName(each) }));
  const instance = useChoice(options, chosen, setChosen);
  // Only a list that has come and is empty gets this message. While `instances` is undefined the
  // comparison is false, and the field shows the error of the choice, if there is one.
  const noInstance = instances?.length === 0 ? text('Compute.noInstanceYet') : instance.error;
  // Submitting needs hardware that is still free and an instance that is chosen. The `?? ''` in
  // `onSubmit` is for the type, as `canSubmit` is false without a value. That the hardware was
  // taken meanwhile goes before the other messages at the field, since no choice of instance would
  // help then.
  return (
    <Dialog
      title={text('Compute.attachTo', { hardware: name })}
      act={text('Compute.attachAct', { hardware: name })}
      canSubmit={isAsBefore && instance.value !== undefined}
      device={device}
      onSubmit={() => attach(instance.value ?? '')}
      onClose={onClose}
    >
      <FieldWrapper label={text('Compute.instance')} error={isAsBefore ? noInstance : text('Compute.isTaken', { hardware: name })}>
        <Select {...instance.select} />
      </FieldWrapper>
    </Dialog>
  );
}
