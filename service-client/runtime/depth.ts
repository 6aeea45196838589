/** No real input or answer has more levels. Whoever walks one that is deeper, like the window when it shows it, runs out of stack. */
export const mostLevels = 100;

export const tooDeep = `The answer is nested more than ${mostLevels} levels deep.`;

type HasLevels = (value: unknown) => value is object;

/** Whether a value that JSON gave has more levels than it may. */
export const isTooDeep = (value: unknown): boolean => isDeeper(value, mostLevels, isNested);

/** The same for the input of a call, where bytes and streams are values of their own. One that holds itself has no end of levels. */
export const isInputTooDeep = (input: object): boolean =>
  isDeeper(
    input,
    mostLevels,
    (value): value is object => isNested(value) && !ArrayBuffer.isView(value) && !(Symbol.asyncIterator in value),
  );

const isNested: HasLevels = (value) => typeof value === 'object' && value !== null;

function isDeeper(value: unknown, levels: number, hasLevels: HasLevels): boolean {
  if (!hasLevels(value)) return false;
  if (levels === 0) return true;
  // Most of a large answer is texts and numbers, which are not worth a call.
  for (const item of Array.isArray(value) ? value : Object.values(value)) {
    if (typeof item === 'object' && isDeeper(item, levels - 1, hasLevels)) return true;
  }
  return false;
}
