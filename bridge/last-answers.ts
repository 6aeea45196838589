import { readFileSync } from 'node:fs';
import { z } from 'zod';
import { isTooDeep } from '../service-client/runtime/depth.ts';
import { isUpdating } from './absence.ts';
import type { DeviceStatus } from './contract.ts';
import type { Log } from './log.ts';
import { writeWhole } from './write-file.ts';

/** What is kept of a device's last answer: enough to show it before it answers again. Tags are no part of it, they may be secret. */
const answer = z.object({
  lockState: z.string().optional(),
  answeredAt: z.coerce.date().optional(),
  answerTime: z.number().optional(),
  description: z.looseObject({}).optional(),
  /** Only of one that installs an update: it may be away for that. */
  software: z.object({ InstallState: z.string() }).optional(),
  /** Only of one that was told to go. */
  away: z
    .object({ reason: z.enum(['restart', 'update', 'shutDown']), since: z.coerce.date() })
    .optional()
    .catch(undefined),
  word: z.record(z.string(), z.string()).optional().catch(undefined),
});
type Answer = z.infer<typeof answer>;
/** Whom a device named as members of its cluster: listed devices by their own ids, each with what proves that it is that one. */
export type Word = Readonly<Record<string, string>>;
export type LastAnswers = ReturnType<typeof openLastAnswers>;

/** Writes at most so often, in milliseconds. */
const writeInterval = 60_000;

/** The states in which the devices were when Tessary last ran. */
export function openLastAnswers(file: string, log: Log) {
  const known = read(file);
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
    of(id: string): DeviceStatus {
      const { word: _, ...status } = known.get(id) ?? {};
      // It may take seconds to find out that nobody answers.
      return { ...status, problem: status.away && { kind: 'silent' } } as DeviceStatus;
    },
    wordOf: (id: string): Word => known.get(id)?.word ?? {},
    noteWord(id: string, word: Word) {
      const answer = known.get(id);
      // It may have been forgotten meanwhile.
      if (answer) known.set(id, { ...answer, word });
    },
    note(id: string, status: DeviceStatus) {
      const { lockState, answeredAt, answerTime, description, away } = status;
      const { DeviceId, DeviceType, DeviceCapacities, ClusterAssociation } = description ?? {};
      const { InstallState = '' } = status.software ?? {};
      known.set(id, {
        lockState,
        answeredAt,
        answerTime,
        description: { DeviceId, DeviceType, DeviceCapacities, ClusterAssociation },
        software: isUpdating(status) ? { InstallState } : undefined,
        away,
        word: known.get(id)?.word,
      });
      if (Date.now() - savedAt >= writeInterval) write();
    },
    forget: (id: string) => known.delete(id),
    close: write,
  };
}

/** What is damaged is left out. Nothing is lost but a first look: the devices are asked again at once. */
function read(file: string): Map<string, Answer> {
  const known = new Map<string, Answer>();
  try {
    for (const [id, kept] of Object.entries(JSON.parse(readFileSync(file, 'utf8')))) {
      const { data } = answer.safeParse(kept);
      if (data && !isTooDeep(data)) known.set(id, data);
    }
  } catch {
    // There is no file yet, or none that can be read.
  }
  return known;
}
