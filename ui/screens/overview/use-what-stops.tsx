import { StatusLabel } from '../../../ui-kit/display/status-label/status-label.tsx';
import { isOutdated } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { useInstances } from '../../device/instances.ts';
import { compute, useServices } from '../../device/services.ts';
import { isOn, stateOfInstance, stateOfService } from '../../device/words.ts';
import { useText } from '../../messages/text.tsx';
import { useLate } from '../../parts/use-late.ts';

/** Milliseconds for which the operator waits until a slow device has said what runs on it. */
const patience = 10_000;

/** Says how many instances and services stop with the device of this page: each on a line of its own, so that nothing moves when it is known. */
export function useWhatStops() {
  const text = useText();
  const running = useRunning();
  const isLate = useLate(true, patience);
  const lineOf = (kind: keyof typeof running) => {
    const { count, isAsked, isWhole } = running[kind];
    if (isWhole) return text(`Overview.${kind}Stop`, { count });
    if (isAsked && !isLate) return <StatusLabel type="loading">{text(`Overview.${kind}Asked`)}</StatusLabel>;
    return <StatusLabel type="warning">{text(`Overview.${kind}NotKnown`, { count })}</StatusLabel>;
  };
  return {
    isAsking: !isLate && (running.instances.isAsked || running.services.isAsked),
    whatStops: (
      <div>
        <div role="status">{lineOf('instances')}</div>
        <div role="status">{lineOf('services')}</div>
      </div>
    ),
  };
}

interface Running {
  readonly count: number;
  /** Whether an answer is still to come. */
  readonly isAsked: boolean;
  /** Whether these are all. */
  readonly isWhole: boolean;
}

const none: Running = { count: 0, isAsked: false, isWhole: true };

/** What runs on the device, or will in a moment, by what it has said since the operator asks. */
function useRunning(): { readonly instances: Running; readonly services: Running } {
  const { lockState } = useDevice().status;
  const list = useServices();
  const { instances = [], ...query } = useInstances();
  if (lockState === 'LOCKED' || lockState === 'UNLOCKING') return { instances: none, services: none };

  const { data: listed = [] } = list;
  const isListed = list.isFetchedAfterMount && !isOutdated(list);
  const described = listed.filter((service) => {
    const state = stateOfService(service);
    return service.hasDescribed && !service.problem && state && state !== 'unclear';
  });
  const services = {
    count: described.filter(isOn).length,
    isAsked: !list.isFetchedAfterMount || listed.some(({ hasAnswered }) => !hasAnswered),
    isWhole: isListed && described.length === listed.length,
  };
  const isComputeOff = described.some((service) => service.ServiceId === compute && stateOfService(service) === 'off');
  const hasCompute = listed.some(({ ServiceId }) => ServiceId === compute);
  if (isListed && (isComputeOff || !hasCompute)) return { instances: none, services };
  const states = instances.map(stateOfInstance);
  const areClear = states.every((state) => state && state !== 'unclear');
  return {
    instances: {
      count: states.filter((state) => state === 'starting' || state === 'running').length,
      isAsked: !query.isFetchedAfterMount,
      isWhole: query.isFetchedAfterMount && !isOutdated(query) && areClear,
    },
    services,
  };
}
