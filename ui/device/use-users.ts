import { useText } from '../messages/text.tsx';
import { isOutdated } from './data.ts';
import { instanceName, useInstances } from './instances.ts';
import { useLastAddresses } from './last-addresses.ts';
import { compute, useServiceName, useServices } from './services.ts';
import { isOn, stateOfService } from './words.ts';

/**
 * Gives what is reached at an address of the current device, in words: "Object storage", "Instance tide-model". Without any it is empty, and
 * undefined as long as a service that may be reached there has not said so. `except`: the id of the service or instance that the address is for.
 */
export function useUsers({ except }: { except?: string | undefined } = {}) {
  const text = useText();
  const serviceName = useServiceName();
  const { data: services, ...list } = useServices();
  const { instances, ...query } = useInstances();
  const mayHaveInstances = services?.some((service) => service.ServiceId === compute && stateOfService(service) !== 'off');
  const areInstancesKnown = instances !== undefined && !isOutdated(query);
  const isKnown =
    !isOutdated(list) &&
    services?.every(({ ServiceId, areEndpointsKnown }) => ServiceId === except || areEndpointsKnown) &&
    (areInstancesKnown || !mayHaveInstances);
  return (address: string | undefined) => {
    const ofServices = (services ?? [])
      .filter(({ ServiceId, Endpoints = [] }) => ServiceId !== except && Endpoints.some(({ Host }) => Host && Host === address))
      .map(({ ServiceId }) => serviceName(ServiceId));
    const ofInstances = (instances ?? [])
      .filter(({ InstanceId, PublicIpAddress }) => InstanceId !== except && PublicIpAddress && PublicIpAddress === address)
      .map((instance) => text('Device.instance', { name: instanceName(instance) }));
    return [...ofServices, ...ofInstances].join(', ') || (isKnown ? '' : undefined);
  };
}

/** Gives the services of the current device that do not say that they run, and were reached at an address when they last did, in words. */
export function useLastUsers() {
  const serviceName = useServiceName();
  const { data: services = [] } = useServices();
  const lastAddressesOf = useLastAddresses();
  return (address = '') =>
    services
      .filter((service) => service.hasDescribed && !isOn(service) && lastAddressesOf(service.ServiceId).includes(address))
      .map(({ ServiceId }) => serviceName(ServiceId))
      .join(', ');
}
