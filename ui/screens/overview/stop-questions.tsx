import type { DeviceStatus } from '../../../bridge/contract.ts';
import type { CurrentDevice } from '../../device/device.tsx';
import { useFollow } from '../../device/follow.ts';
import { useInstances } from '../../device/instances.ts';
import { useServices } from '../../device/services.ts';
import { statusQuery } from '../../device/status.ts';
import { useText } from '../../messages/text.tsx';
import { dismiss, tell } from '../../news.tsx';
import { Question } from '../../parts/question.tsx';

interface StopQuestionProps {
  device: CurrentDevice;
  onClose: () => void;
}

const isBack = ({ away, problem }: DeviceStatus) => !away && !problem;

export function RebootQuestion({ device, onClose }: StopQuestionProps) {
  const text = useText();
  const follow = useFollow();
  const whatStops = useWhatStops(device);
  const { id, name } = device;
  const tellRestart = async () => {
    const news = { id: `restart of ${id}` };
    tell({ ...news, type: 'in-progress', header: text('Overview.restarting', { device: name }), content: text('Overview.restartingText') });
    await follow(statusQuery(id), isBack);
    tell({ ...news, type: 'success', content: text('Overview.restarted', { device: name }) });
  };
  const reboot = async () => {
    await bridge.callDevice({ id, operation: 'RebootDevice', input: {} });
    void tellRestart();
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
  const whatStops = useWhatStops(device);
  const { id, name } = device;
  const tellEnd = async () => {
    const news = { id: `restart of ${id}` };
    tell({ ...news, type: 'info', header: text('Overview.shuttingDown', { device: name }), content: text('Overview.shutDownText') });
    // Somebody may switch it on again.
    await follow(statusQuery(id), isBack);
    dismiss(news.id);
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
