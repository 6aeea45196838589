export const isAbsent = (value: unknown): value is undefined | null => value === undefined || value === null;
export const isPresent = (value: unknown) => !isAbsent(value);

/** Whether a value that JSON gave is an object with members. */
export const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Whether a value that a caller gave has members: dates, bytes, maps and lists are values of their own. */
export const isRecord = (value: unknown): value is Record<string, unknown> => Object.prototype.toString.call(value) === '[object Object]';

/** Unlike an assignment, this cannot change an object's prototype. */
export function setMember(target: Record<string, unknown>, name: string, value: unknown) {
  if (name === '__proto__') Object.defineProperty(target, name, { value, enumerable: true, configurable: true, writable: true });
  else target[name] = value;
}
