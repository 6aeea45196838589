import type { DeviceStatus } from '../../../bridge/contract.ts';
import type { CurrentDevice } from '../../device/device.tsx';
import { useFollow } from '../../device/follow.ts';
import { useInstances } from '../../device/instances.ts';
import { useServices } from '../../device/services.ts';
import { statusQuery } from '../../device/status.ts';
import { type MessageId, useText } from '../../messages/text.tsx';
import { dismiss, tell } from '../../news.tsx';
import { Question } from '../../parts/question.tsx';
import { places } from '../../place.ts';

interface StopQuestionProps {
  device: CurrentDevice;
  onClose: () => void;
}

const isBack = ({ away, problem }: DeviceStatus) => !away && !problem;

const newsOf = (id: string) => `restart of ${id}`;

/** Gives what waits until a device is back that was told to go, and tells what became of it. */
function useTellReturn({ id, name: device }: CurrentDevice) {
  const text = useText();
  const follow = useFollow();
  return async ({ done, notDone }: { done?: MessageId; notDone: MessageId }) => {
    const { hasRestarted } = (await follow(statusQuery(id), isBack)) ?? {};
    const news = { id: newsOf(id) };
    if (hasRestarted === undefined) tell({ ...news, type: 'info', content: text('Overview.answersAgain', { device }) });
    else if (!hasRestarted) tell({ ...news, type: 'error', header: text(notDone, { device }), content: text('Overview.notTold') });
    else if (done) tell({ ...news, type: 'info', content: text(done, { device }), place: places.device(id) });
    else dismiss(news.id);
  };
}

export function RebootQuestion({ device, onClose }: StopQuestionProps) {
  const text = useText();
  const tellReturn = useTellReturn(device);
  const whatStops = useWhatStops(device);
  const { id, name } = device;
  const reboot = async () => {
    await bridge.callDevice({ id, operation: 'RebootDevice', input: {} });
    const header = text('Overview.restarting', { device: name });
    tell({ id: newsOf(id), type: 'in-progress', header, content: text('Overview.restartingText') });
    void tellReturn({ done: 'Overview.restarted', notDone: 'Overview.notRestarted' });
  };
  return (
    <Question
      title={text('Overview.rebootTitle', { device: name })}
      act={text('Overview.rebootAct', { device: name })}
      device={name}
      onConfirm={reboot}
      onClose={onClose}
    >
      {whatStops} {text('Overview.rebootText')}
    </Question>
  );
}

export function ShutDownQuestion({ device, onClose }: StopQuestionProps) {
  const text = useText();
  const follow = useFollow();
  const tellReturn = useTellReturn(device);
  const whatStops = useWhatStops(device);
  const { id, name } = device;
  const tellEnd = async () => {
    const { away, problem } = (await follow(statusQuery(id), () => true)) ?? {};
    const isCutOff = !away && problem?.kind === 'silent';
    tell({
      id: newsOf(id),
      type: isCutOff ? 'warning' : 'info',
      header: text(isCutOff ? 'Problem.silent.title' : 'Overview.shuttingDown', { device: name }),
      content: text(isCutOff ? 'Overview.maybeShutDown' : 'Overview.shutDownText'),
    });
    // Somebody may switch it on again.
    await tellReturn({ notDone: 'Overview.notShutDown' });
  };
  const shutDown = async () => {
    await bridge.callDevice({ id, operation: 'ShutdownDevice', input: {} });
    void tellEnd();
  };
  return (
    <Question
      title={text('Overview.shutDownTitle', { device: name })}
      act={text('Overview.shutDownAct', { device: name })}
      device={name}
      onConfirm={shutDown}
      onClose={onClose}
    >
      {whatStops} {text('Overview.shutDownText')}
    </Question>
  );
}

/** Says how many instances and services run, as far as that is known. On a locked device none do. */
function useWhatStops({ isReachable }: CurrentDevice) {
  const text = useText();
  const running = useInstances();
  const hosted = useServices();
  if (!isReachable) return undefined;
  const instances = running.isError ? 0 : (running.instances ?? []).filter(({ State }) => State?.Name === 'running').length;
  const services = hosted.isError ? 0 : (hosted.data ?? []).filter(({ Status }) => Status?.State === 'ACTIVE').length;
  if (instances && services) return text('Overview.bothStop', { instances, services });
  if (instances) return text('Overview.instancesStop', { count: instances });
  return services ? text('Overview.servicesStop', { count: services }) : undefined;
}
