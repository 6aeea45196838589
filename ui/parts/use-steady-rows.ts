import type { Arrangement } from '../../ui-kit/display/table/arrange-rows.ts';
import { useSteady } from './steady.ts';

/** Where a row stands, with those under it. */
interface Place<Row> {
  readonly key: string;
  readonly row: Row;
  readonly group: string | undefined;
  readonly below: readonly Place<Row>[] | undefined;
  readonly isGone?: boolean;
}

/**
 * Keeps each row of a list where it is while the operator is about to press something. What a row says goes on changing; those that are gone stay,
 * and new ones wait.
 */
export function useSteadyRows<Row>(rows: readonly Row[] | undefined, arrangement: Arrangement<Row>) {
  const { keyOf, groups, groupOf, childrenOf } = arrangement;
  const placesOf = (all: readonly Row[]): readonly Place<Row>[] =>
    all.map((row) => {
      const children = childrenOf?.(row);
      return { key: keyOf(row), row, group: groupOf?.(row), below: children && placesOf(children) };
    });
  const now = rows && { places: placesOf(rows), groups };
  const before = useSteady(now);
  if (!now || !before || before === now) return { rows, arrangement, isGone: () => false, newCount: 0 };

  const { places, left } = hold(before.places, now.places);
  const placeOf = new Map(flatten(places).map((place) => [place.row, place]));
  return {
    rows: places.map(({ row }) => row),
    arrangement: {
      keyOf,
      groups: before.groups,
      groupOf: groupOf && ((row: Row) => placeOf.get(row)?.group ?? ''),
      childrenOf: childrenOf && ((row: Row) => placeOf.get(row)?.below?.map((place) => place.row)),
    },
    isGone: (row: Row) => placeOf.get(row)?.isGone ?? false,
    newCount: left.length,
  };
}

const flatten = <Row>(places: readonly Place<Row>[]): readonly Place<Row>[] =>
  places.flatMap((place) => [place, ...flatten(place.below ?? [])]);

/** Puts what is there now in its place from before, and gives what has none. */
function hold<Row>(before: readonly Place<Row>[], now: readonly Place<Row>[]) {
  const left = [...now];
  const places = before.map((place): Place<Row> => {
    const index = left.findIndex(({ key }) => key === place.key);
    // A key may be there twice: devices leave out members.
    const [current] = index < 0 ? [] : left.splice(index, 1);
    return current ? { ...current, group: place.group, below: place.below && hold(place.below, current.below ?? []).places } : leave(place);
  });
  return { places, left };
}

const leave = <Row>(place: Place<Row>): Place<Row> => ({ ...place, isGone: true, below: place.below?.map(leave) });
