/** No real input or answer has more levels. Whoever walks one that is deeper, like the window when it shows it, runs out of stack. */
export const mostLevels = 100;

export const tooDeep = `The answer is nested more than ${mostLevels} levels deep.`;

/** Whether the input or the answer of a call has more levels than it may. One that holds itself has. */
export const isTooDeep = (value: unknown): boolean => isNested(value) && isDeeper(value, mostLevels);

/** Bytes and streams are values of their own. */
const isNested = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !ArrayBuffer.isView(value) && !(Symbol.asyncIterator in value);

function isDeeper(value: object, levels: number): boolean {
  if (levels === 0) return true;
  // Most of a large answer is texts and numbers, which are not worth a call.
  for (const item of Array.isArray(value) ? value : Object.values(value)) if (isNested(item) && isDeeper(item, levels - 1)) return true;
  return false;
}
