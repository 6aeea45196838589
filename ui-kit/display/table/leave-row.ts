import { focusBeside, passFocusOn, placeOf } from '../../behaviour/focus-beside.ts';

/** The names of the rows that can take the focus. The whole table may have gone. */
const namesIn = (body: Element | null | undefined) => (body?.isConnected ? body.querySelectorAll<HTMLElement>('th[tabindex="-1"]') : []);

/** A `ref` for a row that may go with the focus in it. The name of the next one gets it, for the acts there must not get the keys. */
export function passToRow(row: HTMLTableRowElement | null) {
  const body = row?.parentElement;
  return passFocusOn(row, () => namesIn(body));
}

/** Takes the focus out of a row that stays, but can't be pressed any more. */
export function leaveRow(row: HTMLTableRowElement) {
  const place = placeOf(row);
  if (!focusBeside(place, namesIn(row.parentElement))) focusBeside(place);
}
