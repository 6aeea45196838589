import { useText } from '../messages/text.tsx';
import { instanceName, useInstances } from './instances.ts';
import { useServiceName, useServices } from './services.ts';

/** Gives what uses an address of the current device, in words: "Object storage", "Instance tide-model". */
export function useUsers() {
  const text = useText();
  const serviceName = useServiceName();
  const { data: services = [] } = useServices();
  const { instances = [] } = useInstances();
  return (address: string | undefined) => {
    if (!address) return undefined;
    const users = [
      ...services
        .filter(({ Endpoints = [] }) => Endpoints.some(({ Host }) => Host === address))
        .map(({ ServiceId }) => serviceName(ServiceId)),
      ...instances
        .filter(({ PublicIpAddress }) => PublicIpAddress === address)
        .map((instance) => text('Device.instance', { name: instanceName(instance) })),
    ];
    return users.join(', ') || undefined;
  };
}
