import { useState } from 'react';

interface Item {
  id: string;
}

/** Gives the items and, at their old places, those that were taken away, which leave with a motion until `forget` is called for them. */
export function useLeavingItems<Given extends Item>(items: readonly Given[]) {
  const [given, setGiven] = useState(items);
  const [shown, setShown] = useState(items);
  if (items !== given) {
    setGiven(items);
    setShown(withLeaving(items, shown));
  }
  return { shown, forget: (id: string) => setShown((all) => all.filter((item) => item.id !== id)) };
}

function withLeaving<Given extends Item>(items: readonly Given[], before: readonly Given[]) {
  const all = [...items];
  const indexOf = (wanted?: Item) => all.findIndex(({ id }) => id === wanted?.id);
  for (const [index, item] of before.entries()) {
    if (indexOf(item) < 0) all.splice(indexOf(before[index - 1]) + 1, 0, item);
  }
  return all;
}
