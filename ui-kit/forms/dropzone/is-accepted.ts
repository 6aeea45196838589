/** Whether a file input with this `accept` would offer the file. */
export function isAccepted({ name, type }: Pick<File, 'name' | 'type'>, accept: string) {
  const kinds = accept
    .toLowerCase()
    .split(',')
    .map((kind) => kind.trim())
    .filter(Boolean);
  const fits = (kind: string) => {
    if (kind.startsWith('.')) return name.toLowerCase().endsWith(kind);
    if (kind.endsWith('/*')) return type.startsWith(kind.slice(0, -1));
    return type === kind;
  };
  return kinds.length === 0 || kinds.some(fits);
}
