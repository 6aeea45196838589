export interface Tag {
  readonly Key: string;
  readonly Value: string;
}

/**
 * What to tell a device that has the `known` tags, so that it has those that were typed. Creating a tag replaces one with the same key. Blanks around
 * what was typed are left out; those that the device has already may matter to others.
 */
export function tagChanges(known: readonly Tag[], typed: readonly Tag[]) {
  const knownTexts = new Set(known.flatMap(({ Key, Value }) => [Key, Value]));
  const clean = (text: string) => (knownTexts.has(text) ? text : text.trim());
  const wanted = typed.map(({ Key, Value }) => ({ Key: clean(Key), Value: clean(Value) }));
  const created = wanted.filter(({ Key, Value }) => !known.some((tag) => tag.Key === Key && tag.Value === Value));
  const deleted = known.filter(({ Key }) => !wanted.some((tag) => tag.Key === Key));
  return { created, deleted };
}
