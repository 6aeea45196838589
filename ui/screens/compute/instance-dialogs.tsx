/*
 * Asks before an instance is given or loses an address, is rebooted, stopped or terminated, and
 * then sends the act to the device. The dialogs get the instance as it was when they were opened.
 * The two about addresses compare it with the present list and block the act when it no longer
 * fits. Taking an address, stopping and terminating also pass the instance on to `forgetLaunch` or
 * `endLaunch`, so that a launch being followed is not left as it was.
 */
import { Alert } from '../../../ui-kit/display/alert/alert.tsx';
import { useComputeAct } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { type Instance, instanceName, useInstances } from '../../device/instances.ts';
import { NetworkInterfaceForm, useNetworkInterfaceForm } from '../../device/network-interface-form.tsx';
import { useText } from '../../messages/text.tsx';
import { tell } from '../../news.tsx';
import { Dialog } from '../../parts/dialog.tsx';
import { Question } from '../../parts/question.tsx';
import type { Steps } from '../../parts/use-act.ts';
import { places } from '../../place.ts';
import { endLaunch, forgetLaunch } from './use-follow-launch.ts';

/**
 * The same for all five dialogs, so that one opener can render any of them.
 */
interface Props {
  instance: Instance;
  /** What it is called, so that no other one is meant. */
  name: string;
  onClose: () => void;
}

export function GiveAddress({ instance, name, onClose }: Props) {
  const text = useText();
  const { id, name: device } = useDevice();
  // The id of the instance is part of the key, which sets this form apart from the one for another
  // instance.
  const networkInterface = useNetworkInterfaceForm(`address of ${instance.InstanceId}`, { user: instance.InstanceId });
  const associate = useComputeAct('AssociateAddress');
  const { instances } = useInstances();
  // The instance as the list has it now, while `instance` is how it was at the opening. Its
  // address does not count while the own request runs, since it may be the very one that is being
  // given.
  const now = instances?.find(({ InstanceId }) => InstanceId === instance.InstanceId);
  // A colleague may have given it one, at which it would no longer be reached.
  const address = associate.isPending ? undefined : now?.PublicIpAddress;
  // Only a list that has come can show that the instance is gone. While `instances` is undefined,
  // `now` is undefined too, and that says nothing.
  const isGone = instances !== undefined && !now;
  // The order matters: the interface has to be there first, because its `IpAddress` is what gets
  // associated. When none is provided this ends with false, and nothing is sent for the instance.
  const give = async (steps: Steps) => {
    const chosen = await networkInterface.provideInterface(steps);
    if (!chosen) return false;
    return associate.mutateAsync({ PublicIpAddress: chosen.IpAddress ?? '', InstanceId: instance.InstanceId ?? '' });
  };
  return (
    <Dialog
      id={`address of ${instance.InstanceId} on ${id}`}
      title={text('Compute.giveAddressTo', { instance: name })}
      act={text('Compute.giveAddress')}
      canSubmit={networkInterface.isReady && !address && !isGone}
      device={device}
      onSubmit={give}
      onClose={() => {
        // Without this, what was entered could stand there again at the next opening.
        networkInterface.resetForm();
        onClose();
      }}
    >
      {(address || isGone) && (
        <Alert type="warning">{text(address ? 'Compute.hasAddress' : 'Compute.notRunning.gone', { address, instance: name })}</Alert>
      )}
      <NetworkInterfaceForm form={networkInterface} />
    </Dialog>
  );
}

export function TakeAddress({ instance, name, onClose }: Props) {
  const text = useText();
  const { name: device } = useDevice();
  const disassociate = useComputeAct('DisassociateAddress');
  // The default is for the type: the menu offers this dialog only for an instance that has an
  // address.
  const { PublicIpAddress: address = '', InstanceId } = instance;
  // The check below holds while the own request runs, since the list may already show the address
  // as gone, and while there is no list to compare with. Otherwise one entry must have both the
  // same id and the same address: the same instance with another address does not pass, nor does
  // the address at another instance.
  const { instances } = useInstances();
  // A colleague may have given it to another instance, which would lose its connection.
  const isAsBefore =
    disassociate.isPending || !instances || instances.some((now) => now.InstanceId === InstanceId && now.PublicIpAddress === address);
  // `forgetLaunch` waits for the answer, so a failed act leaves the launch as it was.
  return (
    <Question
      title={text('Compute.takeAddressFrom', { address, instance: name })}
      act={text('Compute.takeAddressAct', { address })}
      canConfirm={isAsBefore}
      device={device}
      onConfirm={() => disassociate.mutateAsync({ PublicIpAddress: address }).then(() => forgetLaunch(instance))}
      onClose={onClose}
    >
      {isAsBefore ? text('Compute.takeAddressText') : text('Compute.isTakenAway', { address, instance: name })}
    </Question>
  );
}

export function Reboot({ instance, name, onClose }: Props) {
  const text = useText();
  const { id, name: device } = useDevice();
  const reboot = useComputeAct('RebootInstances');
  const values = { instance: name };
  // Runs only after the device has accepted the reboot. The other dialogs here send no such news.
  const tellReboot = () =>
    tell({ type: 'success', device, content: text('Compute.isRebooting', values), place: places.device(id, 'compute') });
  return (
    <Question
      title={text('Compute.rebootTitle', values)}
      act={text('Compute.rebootAct', values)}
      device={device}
      onConfirm={() => reboot.mutateAsync({ InstanceIds: [instance.InstanceId ?? ''] }).then(tellReboot)}
      onClose={onClose}
    >
      {text('Compute.rebootText')}
    </Question>
  );
}

export function Stop({ instance, name, onClose }: Props) {
  const text = useText();
  const { name: device } = useDevice();
  const stop = useComputeAct('StopInstances');
  const values = { instance: name };
  // `endLaunch` gets the promise and not its result, so it is called as soon as the request is
  // sent and can follow how that ends. `Terminate` does the same.
  return (
    <Question
      title={text('Compute.stopTitle', values)}
      act={text('Compute.stopAct', values)}
      device={device}
      onConfirm={() => endLaunch(instance, stop.mutateAsync({ InstanceIds: [instance.InstanceId ?? ''] }))}
      onClose={onClose}
    >
      {text('Compute.stopText')}
    </Question>
  );
}

export function Terminate({ instance, name, onClose }: Props) {
  const text = useText();
  const { name: device } = useDevice();
  const terminate = useComputeAct('TerminateInstances');
  // What has to be typed comes from `instanceName`, while the title shows `name`, which the list
  // makes with `distinctName`. The two need not be equal, so one cannot simply stand for the
  // other.
  return (
    <Question
      title={text('Compute.terminateTitle', { instance: name })}
      act={text('Compute.terminateAct', { instance: name })}
      typeToConfirm={instanceName(instance)}
      device={device}
      onConfirm={() => endLaunch(instance, terminate.mutateAsync({ InstanceIds: [instance.InstanceId ?? ''] }))}
      onClose={onClose}
    >
      {text('Compute.terminateText')}
    </Question>
  );
}
