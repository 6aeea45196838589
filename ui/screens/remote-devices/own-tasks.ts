import { useQuery } from '@tanstack/react-query';
import { createStore } from '../../store.ts';
import { accountQuery } from '../../vendor/data.ts';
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

const tasks = createStore<readonly OwnTask[]>([]);

/** Gives those of the account in use, the newest first. */
export function useOwnTasks() {
  const all = tasks.use();
  const { data: account } = useQuery({ ...accountQuery, enabled: all.length > 0 });
  return all.filter(({ profile, region }) => account?.profile === profile && account?.region === region);
}

export const followTask = (task: OwnTask) => tasks.set([task, ...tasks.get()]);

/** Nothing more is told of a task. */
export const forgetTask = (taskId: string) => tasks.set(tasks.get().filter((task) => task.taskId !== taskId));
