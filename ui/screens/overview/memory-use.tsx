/*
 * Splits the memory in use among the instances by name and shows the remainder as the device's
 * own, with the free part beside it. Instances give the names and states, instance types the
 * sizes. When compute is known to be off, the instances are left out and the whole use is one
 * segment.
 */
import { useState } from 'react';
import { SegmentChart } from '../../../ui-kit/display/segment-chart/segment-chart.tsx';
import { Box } from '../../../ui-kit/layout/box/box.tsx';
import { useComputeData } from '../../device/data.ts';
import { instanceName, useInstances } from '../../device/instances.ts';
import { stateOfInstance } from '../../device/words.ts';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { problemOf } from '../../parts/problem.tsx';

interface MemoryUseProps {
  used: number;
  free: number;
}

/** Which instances take the device's memory, and what is left for others. */
export function MemoryUse({ used, free }: MemoryUseProps) {
  const text = useText();
  const { bytes } = useFormats();
  const sizes = useComputeData('DescribeInstanceTypes', {});
  const { instances = [], error } = useInstances();
  const isOff = useIsOff(error);

  // Several instances may have one name.
  const taken = new Map<string, number>();
  for (const instance of isOff ? [] : instances) {
    const size = sizes.data?.InstanceTypes?.find(({ InstanceType }) => InstanceType === instance.InstanceType);
    // A stopped instance counts 0 but keeps its name in the map. A size not known yet also counts
    // 0, so its memory falls to the remainder until the types arrive. 8 GB become 8e9 bytes, the
    // unit of used and free.
    const memory = stateOfInstance(instance) === 'off' ? 0 : (size?.MemoryGB ?? 0) * 1e9;
    // Adds to what the name already has: 32e9 and then 8e9 under one name make one segment of
    // 40e9.
    taken.set(instanceName(instance), (taken.get(instanceName(instance)) ?? 0) + memory);
  }
  const byInstances = [...taken.values()].reduce((sum, memory) => sum + memory, 0);
  return (
    <>
      <Box as="h3" variant="strong" margin={{ top: 'n', bottom: 'xs' }}>
        {text('Overview.memory')}
      </Box>
      <SegmentChart
        aria-label={text('Overview.memory')}
        fitHeight
        hideLabels
        segments={[
          ...[...taken].map(([title, value]) => ({ title, value })),
          { title: text(byInstances ? 'Overview.other' : 'State.inUse'), value: used - byInstances },
          { title: text('State.free'), value: free, color: 'neutral' },
        ]}
        valueFormatter={bytes}
      >
        {text('State.free')}
        <b>{bytes(free)}</b>
      </SegmentChart>
    </>
  );
}

/** Whether the device has said that compute does not run, and compute has not answered since: its last instances are still known then. */
function useIsOff(error: Error | null) {
  const [wasOff, setOff] = useState(false);
  // Off begins with noCompute and lasts through any further error, such as silence. Without an
  // error it ends. Silence alone does not begin it, so the last instances stay in the chart.
  const isOff = error !== null && (wasOff || problemOf(error).kind === 'noCompute');
  // Setting state while rendering makes React render again at once. The comparison is needed, as
  // without it this would never settle.
  if (isOff !== wasOff) setOff(isOff);
  return isOff;
}
