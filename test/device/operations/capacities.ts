import { type InstanceType, instanceTypes } from '../state/compute.ts';
import type { State } from '../state.ts';
import { Refusal } from '../wire.ts';

/** The capacities with what the instances take. */
export function capacitiesOf({ capacities, instances }: State) {
  const types = instances
    .filter(({ State }) => !['stopped', 'terminated'].includes(State.Name))
    .map(({ InstanceType }) => instanceTypes[InstanceType]);
  const taken: Record<string, number> = {
    Processors: types.reduce((sum, { processors }) => sum + processors, 0),
    Memory: types.reduce((sum, { memory }) => sum + memory * 1e9, 0),
    Graphics: types.reduce((sum, { graphics }) => sum + graphics, 0),
  };
  return capacities.map((capacity) => {
    const used = Math.min(capacity.Total, capacity.Used + (taken[capacity.Name] ?? 0));
    return { ...capacity, Used: used, Available: capacity.Total - used };
  });
}

/** Refuses instances for which the device has no room. */
export function checkRoom(state: State, type: InstanceType, count = 1) {
  const capacities = capacitiesOf(state);
  const freeOf = (name: string) => capacities.find(({ Name }) => Name === name)?.Available ?? 0;
  const free = { processors: freeOf('Processors'), memory: freeOf('Memory') / 1e9, graphics: freeOf('Graphics') };
  const { processors, memory, graphics } = instanceTypes[type];
  if (processors * count <= free.processors && memory * count <= free.memory && graphics * count <= free.graphics) return;
  const left = `${free.processors} processors, ${free.memory} GB of memory and ${free.graphics} graphics devices`;
  throw new Refusal('InsufficientCapacity', `The device has no room for ${count} more of the type ${type}. It has ${left} left.`);
}
