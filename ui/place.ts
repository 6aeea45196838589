import { useSyncExternalStore } from 'react';

/** Where the operator is, as links name it: "#/devices/1f.../network". */
export const usePlace = () => useSyncExternalStore(subscribe, readPlace);

const readPlace = () => decodeURI(location.hash) || places.devices;

function subscribe(onChange: () => void) {
  addEventListener('hashchange', onChange);
  return () => removeEventListener('hashchange', onChange);
}

/** The address of the page that is open, without what it has open itself: a form, or the details of a row. */
export function readPage() {
  const parts = readPlace().split('/');
  return parts.slice(0, parts[1] === 'devices' ? 4 : 2).join('/');
}

/** The pages of a device, in the order of the navigation. */
export const devicePages = ['overview', 'services', 'network', 'compute', 'updates', 'security', 'alerts', 'logs'] as const;

export const places = {
  devices: '#/devices',
  addDevice: '#/add-device',
  clusters: '#/clusters',
  remoteDevices: '#/remote-devices',
  orders: '#/orders',
  settings: '#/settings',
  device: (id: string, page: (typeof devicePages)[number] = 'overview') => `#/devices/${id}/${page}`,
  remoteDevice: (id: string) => `#/remote-devices/${id}`,
  order: (id: string) => `#/orders/${id}`,
  /** These open with their form. */
  startFileShare: (id: string) => `#/devices/${id}/services/start`,
  launchInstance: (id: string) => `#/devices/${id}/compute/launch`,
} as const;

export const go = (href: string) => {
  location.hash = href;
};
