const places = { ENV: 'the environment', CONFIG: 'the shared configuration' };

/** Nothing where the key is absent or empty. */
export function parseBoolean(
  record: Readonly<Record<string, string | undefined>>,
  key: string,
  source: keyof typeof places,
): boolean | undefined {
  const text = record[key];
  if (!text) return undefined;
  const value = text.toLowerCase();
  if (value !== 'true' && value !== 'false') throw new Error(`${key} in ${places[source]} must be "true" or "false".`);
  return value === 'true';
}
