import { useSyncExternalStore } from 'react';

/** Where the operator is, as it stands behind the # of the address: "/devices/1f.../network". Links lead there by themselves. */
export const usePlace = () => useSyncExternalStore(subscribe, readPlace);

const readPlace = () => decodeURI(location.hash.slice(1)) || '/devices';

function subscribe(onChange: () => void) {
  addEventListener('hashchange', onChange);
  return () => removeEventListener('hashchange', onChange);
}

export type DevicePlace = 'overview' | 'services' | 'network' | 'compute' | 'updates' | 'security' | 'alerts' | 'logs';

export const places = {
  devices: '#/devices',
  addDevice: '#/add-device',
  clusters: '#/clusters',
  remoteDevices: '#/remote-devices',
  jobs: '#/jobs',
  settings: '#/settings',
  device: (id: string, place: DevicePlace = 'overview') => `#/devices/${id}/${place}`,
  remoteDevice: (id: string) => `#/remote-devices/${id}`,
  job: (id: string) => `#/jobs/${id}`,
  /** These open with their form. */
  startFileShare: (id: string) => `#/devices/${id}/services/start`,
  launchInstance: (id: string) => `#/devices/${id}/compute/launch`,
} as const;

export const go = (href: string) => {
  location.hash = href;
};
