/** Every page of the application, as `show` takes it. */
export const pages = [
  'devices',
  'clusters',
  'remote-devices',
  'orders',
  'settings',
  'add-device',
  'Harbour 3/overview',
  'Harbour 3/services/start',
  'Harbour 3/network',
  'Harbour 3/compute/launch',
  'Harbour 3/updates',
  'Harbour 3/security',
  'Harbour 3/alerts',
  'Harbour 3/logs',
  'Quarry north/overview',
  'Quarry north/services',
] as const;
