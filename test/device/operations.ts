/**
 * What the device does when it is called. A new operation is one more entry in the record of its group: the members that it
 * takes, and a function that changes the state and gives the members of the answer, if there are any.
 */
import { alertOperations } from './operations/alerts.ts';
import { clusterOperations } from './operations/clusters.ts';
import { deviceOperations } from './operations/device.ts';
import { instanceOperations } from './operations/instances.ts';
import { networkOperations } from './operations/network.ts';
import { securityOperations } from './operations/security.ts';
import { serviceOperations } from './operations/services.ts';
import { supportOperations } from './operations/support.ts';
import { updateOperations } from './operations/updates.ts';
import type { Device } from './types.ts';
import { type Answer, type Call, Refusal } from './wire.ts';

const operations = {
  ...deviceOperations,
  ...clusterOperations,
  ...networkOperations,
  ...serviceOperations,
  ...instanceOperations,
  ...updateOperations,
  ...securityOperations,
  ...alertOperations,
  ...supportOperations,
};

const answeredWhileLocked = new Set([
  'DescribeDevice',
  'UnlockDevice',
  'RebootDevice',
  'ShutdownDevice',
  ...Object.keys(clusterOperations),
]);

export function perform({ operation, input }: Call, device: Device): Answer {
  const run = operations[operation];
  if (!run) throw new Refusal('UnknownOperationException', `There is no operation ${operation}.`);
  if (device.state.lockState !== 'UNLOCKED' && !answeredWhileLocked.has(operation)) {
    throw new Refusal('DeviceLockedException', `The device is locked. Unlock it before you call ${operation}.`);
  }
  return run(input, device);
}
