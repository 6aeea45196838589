/*
 * Puts the state of a device through a restart at the time `at`: it is locked, counted as away
 * until the restart time has passed, and its services and instances are set to what holds
 * afterwards. Instances are stopped first and started by their auto starts second, so the two
 * loops must keep this order.
 */
import { createInstance } from '../state/compute.ts';
import type { State } from '../state.ts';
import { templateSettings } from './compute.ts';

/** The device goes away for a while and comes back locked. What is not to start by itself is stopped then. */
export function restart(state: State, at = Date.now()) {
  state.lockState = 'LOCKED';
  state.awayUntil = at + state.restartTime;
  for (const service of state.services) {
    service.Status = { State: service.Autostart && service.Endpoints.length > 0 ? 'ACTIVE' : 'INACTIVE' };
  }
  const living = state.instances.filter(({ State }) => State.Name !== 'terminated');
  for (const instance of living) instance.State = { Name: 'stopped' };
  for (const autoStart of state.autoStarts.filter(({ Enabled, failure }) => Enabled && !failure)) {
    // A terminated instance is not among the living. A new one then takes its place, and its id is
    // stored so that the next restart finds it.
    let instance = living.find(({ InstanceId }) => InstanceId === autoStart.instanceId);
    if (!instance) {
      instance = createInstance(templateSettings(state, autoStart.LaunchTemplateId, autoStart.LaunchTemplateVersion));
      state.instances.push(instance);
      autoStart.instanceId = instance.InstanceId;
    }
    instance.State = { Name: 'running' };
  }
}
