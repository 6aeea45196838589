/** Reads the file form of an authentication challenge: a JSON object of texts. */
export function readChallenge(text: string): { name: string; value: string }[] {
  const rows = Object.entries(JSON.parse(text)).map(([name, value]) => ({ name, value }));
  const isChallenge = (row: (typeof rows)[number]): row is { name: string; value: string } => typeof row.value === 'string';
  if (rows.length === 0 || !rows.every(isChallenge)) throw new Error('The file holds no authentication challenge.');
  return rows;
}
