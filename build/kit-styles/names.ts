import { createHash } from 'node:crypto';

/** Letters and digits that stand for a text, always the same ones. */
function hash(text: string, length: number) {
  const number = BigInt(`0x${createHash('sha256').update(text).digest('hex')}`);
  return number.toString(36).slice(-length);
}

export const tokenProperty = (token: string) => `--${token}-${hash(token, 6)}`;

/** What stands between a name and its number in all names of one stylesheet. */
export const scopeOf = (sheet: string) => `${hash(`component ${sheet}`, 5)}_${hash(`stylesheet ${sheet}`, 5)}`;

export function checkScopes(sheets: string[]) {
  const halves = sheets.flatMap((sheet) => scopeOf(sheet).split('_'));
  if (new Set(halves).size < halves.length) throw new Error('Two stylesheets of the kit have the same hash: rename one of the newest.');
}
