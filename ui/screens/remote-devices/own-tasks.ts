import { createStore } from '../../store.ts';
import type { Command } from './commands.ts';

/** A task that the operator has created in this window and whose end she was not told yet. The vendor does not tell what a task is for. */
export interface OwnTask {
  readonly taskId: string;
  readonly command: Command;
  /** What the devices are called, by their ids. */
  readonly devices: ReadonlyMap<string, string>;
  readonly createdAt: number;
  /** Another account knows nothing of the task, nor does another region. */
  readonly profile: string | undefined;
  readonly region: string | undefined;
}

export const ownTasks = createStore<readonly OwnTask[]>([]);

/** Nothing more is told of a task. */
export const forgetTask = (taskId: string) => ownTasks.set(ownTasks.get().filter((task) => task.taskId !== taskId));
