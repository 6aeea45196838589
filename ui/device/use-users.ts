import { useText } from '../messages/text.tsx';
import { instanceName, useInstances } from './instances.ts';
import { useServiceName, useServices } from './services.ts';

/**
 * Gives what is reached at an address of the current device, in words: "Object storage", "Instance tide-model". Without any it is empty, and
 * undefined as long as nobody knows.
 */
export function useUsers() {
  const text = useText();
  const serviceName = useServiceName();
  const { data: services } = useServices();
  const { instances = [], isLoading } = useInstances();
  return (address: string | undefined) => {
    if (!address || !services || isLoading) return undefined;
    const ofServices = services
      .filter(({ Endpoints = [] }) => Endpoints.some(({ Host }) => Host === address))
      .map(({ ServiceId }) => serviceName(ServiceId));
    const ofInstances = instances
      .filter(({ PublicIpAddress }) => PublicIpAddress === address)
      .map((instance) => text('Device.instance', { name: instanceName(instance) }));
    return [...ofServices, ...ofInstances].join(', ');
  };
}
