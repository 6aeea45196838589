import { useRef } from 'react';

/** Finds the row of a list that begins with what was typed, each letter within a second of the last. */
export function useTypedStart() {
  const typed = useRef({ text: '', at: 0 });
  /** `current` is the place of the row that the search starts at. Rows without a text are never found. */
  return <Row>(key: string, rows: readonly Row[], current: number, textOf: (row: Row) => string | null | undefined) => {
    const { text, at } = typed.current;
    const now = Date.now();
    typed.current = { text: now - at < 1000 ? text + key.toLowerCase() : key.toLowerCase(), at: now };
    const start = typed.current.text.replace(/^(.)\1+$/, '$1');
    // The same letter leads on from row to row; more letters of a word stay on the row that has them.
    const from = Math.max(0, start.length > 1 ? current : current + 1);
    const found = [...rows.slice(from), ...rows.slice(0, from)].find((row) => textOf(row)?.toLowerCase().startsWith(start));
    // A space that no name goes on with chooses a row. What is typed then begins anew.
    if (!found && key === ' ') typed.current.text = '';
    return found;
  };
}
