import { readFileSync } from 'node:fs';
import { z } from 'zod';
import type { DeviceStatus } from './contract.ts';
import type { Log } from './log.ts';
import { writeWhole } from './write-file.ts';

/** What is kept of a device's last answer: enough to show it before it answers again. Tags are no part of it, they may be secret. */
const answer = z.object({
  lockState: z.string().optional(),
  answeredAt: z.coerce.date().optional(),
  description: z.looseObject({}).optional(),
});
const answers = z.record(z.string(), answer);

/** Writes at most so often, in milliseconds. */
const pace = 60_000;

/** The states in which the devices were when Tessary last ran. */
export function openLastAnswers(file: string, log: Log) {
  const known = new Map(Object.entries(read(file)));
  let savedAt = 0;
  const write = () => {
    savedAt = Date.now();
    try {
      writeWhole(file, JSON.stringify(Object.fromEntries(known)));
    } catch (error) {
      log('The last states of the devices were not saved', { error });
    }
  };
  return {
    of: (id: string): DeviceStatus => (known.get(id) ?? {}) as DeviceStatus,
    note(id: string, { lockState, answeredAt, description }: DeviceStatus) {
      const { DeviceId, DeviceType, DeviceCapacities, ClusterAssociation } = description ?? {};
      known.set(id, { lockState, answeredAt, description: { DeviceId, DeviceType, DeviceCapacities, ClusterAssociation } });
      if (Date.now() - savedAt >= pace) write();
    },
    forget: (id: string) => known.delete(id),
    close: write,
  };
}

function read(file: string): z.infer<typeof answers> {
  try {
    return answers.parse(JSON.parse(readFileSync(file, 'utf8')));
  } catch {
    // Nothing is lost but a first look: the devices are asked again at once.
    return {};
  }
}
