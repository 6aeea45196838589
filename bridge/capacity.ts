import type { Output } from '../service-client/definition/values.ts';
import type { model } from '../service-client/models/device.ts';

type Capacity = NonNullable<Output<typeof model, 'DescribeDevice'>['DeviceCapacities']>[number];

/** Devices count bytes in units of their own: "GB", "GiB", "Gigabytes". Gives how many bytes one is, and nothing for what is no such unit. */
function bytesIn(unit = '') {
  const [, prefix, binary] = /^([kmgtp]?)(?:ilo|ega|iga|era|eta)?(i?)b(?:ytes?)?$/i.exec(unit.trim()) ?? [];
  return prefix === undefined ? undefined : (binary ? 1024 : 1000) ** ' kmgtp'.indexOf(prefix.toLowerCase() || ' ');
}

/** A capacity in bytes, if it is one of bytes. What is used and what is left follow from each other: devices may leave out one of them. */
export function wholeCapacity(told: Capacity): Capacity {
  const bytes = bytesIn(told.Unit);
  const [total, used, available] = [told.Total, told.Used, told.Available].map((part) =>
    part === undefined ? undefined : Number(part) * (bytes ?? 1),
  );
  const without = (part: number | undefined) => (total === undefined || part === undefined ? undefined : total - part);
  return {
    ...told,
    Unit: bytes ? 'Byte' : told.Unit,
    Total: total,
    Used: used ?? without(available),
    Available: available ?? without(used),
  };
}
