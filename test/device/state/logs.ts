/** `size`: of each log, where they are not to differ. */
export const createLogs = (size?: number) => [
  log('system', 'system', undefined, size ?? 42_000_000),
  log('hardware', 'hardware', undefined, size ?? 1_200_000),
  log('nfs', 'access', 'nfs', size ?? 8_800_000),
  log('lodix', 'access', 'lodix', size ?? 130_000_000),
  log('lodix-errors', 'errors', 'lodix', size ?? 640_000),
  log('ruxel-errors', 'errors', 'ruxel', size ?? 2_100_000),
];

/**
 * The name must be unique, since LogTyx is made from it: both logs of lodix have the same
 * ServiceId. `service` is undefined for logs that belong to no service.
 */
const log = (name: string, type: string, service: string | undefined, size: number) => ({
  LogTyx: `log-${name}`,
  LogType: type,
  ServiceId: service,
  EstimatedSizeBytes: size,
});
