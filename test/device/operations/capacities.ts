import { type InstanceType, instanceTypes } from '../state/compute.ts';
import type { State } from '../state.ts';
import { Refusal } from '../wire.ts';

/** What is left of the capacities, without what the instances take. What is used follows from that, and real devices may leave it out. */
export function capacitiesOf({ capacities, instances }: State) {
  const types = instances
    .filter(({ State }) => !['stopped', 'terminated'].includes(State.Name))
    .map(({ InstanceType }) => instanceTypes[InstanceType]);
  const taken: Record<string, number> = {
    Processors: types.reduce((sum, { processors }) => sum + processors, 0),
    Memory: types.reduce((sum, { memory }) => sum + memory * 1e9, 0),
    Graphics: types.reduce((sum, { graphics }) => sum + graphics, 0),
  };
  return capacities.map(({ Used, ...capacity }) => {
    const { Name, Total } = capacity;
    return { ...capacity, Available: Math.max(0, Total - Used - (taken[Name] ?? 0)) };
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
