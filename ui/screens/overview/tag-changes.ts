import type { DeviceAnswer } from '../../../bridge/contract.ts';

export interface Tag {
  readonly Key: string;
  readonly Value: string;
}

export const tagsOf = (told: DeviceAnswer<'DescribeTags'>['Tags']) => told?.map(({ Key = '', Value = '' }): Tag => ({ Key, Value }));

/** Blanks around what was typed are left out; those that the device has already may matter to others. */
export function withoutBlanks(typed: readonly Tag[], known: readonly Tag[]): Tag[] {
  const knownTexts = new Set(known.flatMap(({ Key, Value }) => [Key, Value]));
  const clean = (text: string) => (knownTexts.has(text) ? text : text.trim());
  return typed.map(({ Key, Value }) => ({ Key: clean(Key), Value: clean(Value) }));
}

/** What to tell a device that has the tags `now`, so that it has the `wanted` ones. Creating a tag replaces one with the same key. */
export function tagChanges(now: readonly Tag[], wanted: readonly Tag[]) {
  const created = wanted.filter(({ Key, Value }) => !now.some((tag) => tag.Key === Key && tag.Value === Value));
  const deleted = now.filter(({ Key }) => !wanted.some((tag) => tag.Key === Key));
  return { created, deleted };
}
