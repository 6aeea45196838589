/** Moves places apart that are nearer to each other than `distance`. None comes after `end`, as long as there is room. */
export function spread(places: readonly number[], distance: number, end: number) {
  const order = places.map((_, index) => index).sort((a, b) => (places[a] ?? 0) - (places[b] ?? 0));
  const moved = [...places];
  order.reduce((least, index) => {
    moved[index] = Math.max(moved[index] ?? 0, least);
    return moved[index] + distance;
  }, -Infinity);
  order.reduceRight((most, index) => {
    moved[index] = Math.min(moved[index] ?? 0, most);
    return moved[index] - distance;
  }, end);
  return moved;
}
