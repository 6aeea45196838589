interface Named {
  readonly name: string;
  readonly id: string;
  /** What operators know it by as well, like its address. */
  readonly mark?: string | undefined;
}

/** A name as it looks on the page, where several blanks are one, and some characters are not seen at all. */
export const asShown = (name: string) =>
  name
    .normalize('NFKC')
    .replaceAll(/\p{Cf}/gu, '')
    .replaceAll(/\s+/g, ' ')
    .trim();

/**
 * Gives what things are called so that none is taken for another: "camera-feed (10.20.4.61)" where several have this name. It is their id that
 * tells them apart where not each has a mark of its own.
 */
export function distinctNames<Thing>(things: readonly Thing[] = [], named: (thing: Thing) => Named) {
  const namesakes = new Map<string, Named[]>();
  for (const each of things.map(named)) {
    const name = asShown(each.name);
    namesakes.set(name, [...(namesakes.get(name) ?? []), each]);
  }
  return (thing: Thing) => {
    const { name, id, mark } = named(thing);
    const others = (namesakes.get(asShown(name)) ?? []).filter((other) => other.id !== id);
    if (others.length === 0) return name;
    const marks = new Set([mark, ...others.map((other) => other.mark)]);
    const isClear = !marks.has(undefined) && marks.size > others.length;
    return `${name} (${isClear ? mark : id})`;
  };
}
