/*
 * Joins the sizes that the compute service lists with the free processors and memory from the
 * device's status. The choices, the line on free room and the objections all come from these two
 * sources. A figure that the device leaves out is no ground for an objection.
 */
import { useComputeData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { sentenceCase } from '../../parts/state-label.tsx';

/** The sizes that an instance can have on the current device, and for which of them there is room. */
export function useSizes() {
  const text = useText();
  const { bytes } = useFormats();
  const { status } = useDevice();
  const { data } = useComputeData('DescribeInstanceTypes', {});
  // Memory is turned into bytes to compare with what is free: 2 becomes 2e9, while undefined stays
  // undefined.
  const sizes = data?.InstanceTypes?.map(({ InstanceType = '', VCPU, MemoryGB }) => ({
    id: InstanceType,
    processors: VCPU,
    memory: MemoryGB && MemoryGB * 1e9,
  }));
  const capacityOf = (name: string) => status.description?.DeviceCapacities?.find(({ Name }) => Name === name);
  const processors = capacityOf('Processors')?.Available;
  const { Unit: unit, Available: freeMemory } = capacityOf('Memory') ?? {};
  // In another unit the number cannot be compared, so free memory then counts as unknown.
  const memory = unit === 'Byte' ? freeMemory : undefined;

  /** Why an instance of this size finds no room, if that is so. */
  const objectionTo = (id: string | undefined) => {
    const size = sizes?.find((each) => each.id === id);
    if (!size) return undefined;
    const name = sentenceCase(size.id);
    // Where both are short, memory is told. Only more than what is free is refused: 8e9 fits into
    // exactly 8e9.
    if (memory !== undefined && size.memory && size.memory > memory)
      return text('Compute.noRoom.memory', { size: name, need: bytes(size.memory), free: bytes(memory) });
    if (processors !== undefined && size.processors && size.processors > processors)
      return text('Compute.noRoom.processors', { size: name, need: size.processors, free: processors });
    return undefined;
  };
  return {
    options: sizes?.map(({ id, processors, memory }) => {
      const size = sentenceCase(id);
      return { value: id, label: processors && memory ? text('Compute.sizeOption', { size, processors, memory: bytes(memory) }) : size };
    }),
    free: processors !== undefined && memory !== undefined && text('Compute.free', { processors, memory: bytes(memory) }),
    objectionTo,
  };
}
