export interface Tag {
  readonly Key: string;
  readonly Value: string;
}

/** What to tell a device that has the `known` tags, so that it has the `wanted` ones. Creating a tag replaces one with the same key. */
export function tagChanges(known: readonly Tag[], wanted: readonly Tag[]) {
  const created = wanted.filter(({ Key, Value }) => !known.some((tag) => tag.Key === Key && tag.Value === Value));
  const deleted = known.filter(({ Key }) => !wanted.some((tag) => tag.Key === Key));
  return { created, deleted };
}
