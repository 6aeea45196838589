export interface ChallengeRow {
  readonly name: string;
  readonly value: string;
}

/** Reads the file form of an authentication challenge: a JSON object of texts. */
export function readChallenge(text: string): ChallengeRow[] {
  const value: unknown = JSON.parse(text);
  const isObject = typeof value === 'object' && value !== null && !Array.isArray(value);
  const rows = isObject ? Object.entries(value).map(([name, item]) => ({ name, value: item })) : [];
  if (rows.length === 0 || rows.some((row) => typeof row.value !== 'string'))
    throw new Error('The file holds no authentication challenge.');
  return rows;
}
