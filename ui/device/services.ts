import { queryOptions, useQueries } from '@tanstack/react-query';
import type { DeviceAnswer } from '../../bridge/contract.ts';
import { type MessageId, useText } from '../messages/text.tsx';
import { sentenceCase } from '../parts/state-label.tsx';
import { deviceQuery, isOutdated, useDeviceData } from './data.ts';
import { useDevice } from './device.tsx';
import { noteAddresses } from './last-addresses.ts';
import { stateOfService } from './words.ts';

export type Service = DeviceAnswer<'DescribeService'>;

export interface ListedService extends Service {
  /** Whether it says where it is reached. One that has stopped is reached nowhere. */
  readonly areEndpointsKnown: boolean;
  /** Whether it has answered since this page asks, be it with a refusal. What it said before may be long ago. */
  readonly hasAnswered: boolean;
  /** Whether it has described itself, and answered since this page asks: what it leaves out, it does not have, unless there is a `problem`. */
  readonly hasDescribed: boolean;
  /** Why it does not describe itself any more, as the bridge threw it. */
  readonly problem?: unknown;
}

/** The services that Tessary knows by name. */
export const fileShare = 'nfs';
export const compute = 'ruxel';
const names = new Map<string, MessageId>([
  [fileShare, 'Service.fileShare'],
  ['lodix', 'Service.objectStorage'],
  [compute, 'Service.compute'],
  ['vantro', 'Service.systemsManagement'],
]);

export function useServiceName() {
  const text = useText();
  return (id = '') => {
    const name = names.get(id);
    return name ? text(name) : sentenceCase(id);
  };
}

/** Who may use a file share: all hosts where it names none, and not known where it does not say what it allows. */
export const hostsOf = ({ ServiceConfiguration: configuration }: Service) => configuration && (configuration.AllowedHosts ?? []);

/** How a service describes itself. Tessary remembers where it is reached. */
export const serviceQuery = (id: string, ServiceId: string) =>
  queryOptions<Service>({
    ...deviceQuery(id, 'DescribeService', { ServiceId }),
    async queryFn() {
      const service = await bridge.callDevice({ id, operation: 'DescribeService', input: { ServiceId } });
      noteAddresses(id, ServiceId, service);
      return service;
    },
  });

/** The services of the current device, each as it describes itself. One that has not done so yet has its id only, and one that refuses a `problem`. */
export function useServices() {
  const { id, isReachable } = useDevice();
  const list = useDeviceData('ListServices', {});
  const { ServiceIds = [] } = list.data ?? {};
  const services = useQueries({
    queries: ServiceIds.map((ServiceId) => ({ ...serviceQuery(id, ServiceId), enabled: isReachable })),
    combine: (answers) =>
      answers.map((answer, index): ListedService => {
        const { data, error, isFetchedAfterMount: hasAnswered } = answer;
        const isOld = isOutdated(answer);
        const areEndpointsKnown = !isOld && (data?.Endpoints !== undefined || stateOfService(data) === 'off');
        const hasDescribed = hasAnswered && data !== undefined;
        const problem = isOld ? error : undefined;
        return { ...data, ServiceId: ServiceIds[index], areEndpointsKnown, hasAnswered, hasDescribed, problem };
      }),
  });
  return { ...list, data: list.data && services };
}

/**
 * Gives what says whether something that services use may be deleted. It takes the users that the page knows, in words, and gives them as far as they
 * can be relied on. `haveOthersAnswered`: whether those have that may use it and are no services.
 */
export function useMayDelete(haveOthersAnswered = true) {
  const { data } = useServices();
  // Until the others have answered, nothing is certain.
  const services = haveOthersAnswered ? data : undefined;
  const isOnItsWay = (service: Service) => ['starting', 'stopping'].includes(stateOfService(service) ?? '');
  // One that used nothing before may have been started by a colleague.
  const haveAllAnswered = services?.every(({ hasAnswered }) => hasAnswered);
  // What is open then, as where one that has failed is reached, nobody may ever tell.
  const haveAllReported = services?.every((service) => service.hasDescribed && !service.problem && !isOnItsWay(service)) ?? false;
  return (known: string | undefined) => {
    const users = known || haveAllAnswered ? known : undefined;
    return { users, mayDelete: users !== undefined || haveAllReported };
  };
}
