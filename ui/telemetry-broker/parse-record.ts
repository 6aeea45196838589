/** Reads a JSON object. The error does not quote the text, as the browser's own does: there may be a token in it. */
export function parseRecord<Content extends object>(text: string, revive?: Parameters<typeof JSON.parse>[1]): Content {
  let content: unknown;
  try {
    content = JSON.parse(text, revive);
  } catch {
    // The same holds for a text that is something else than an object.
  }
  if (typeof content !== 'object' || content === null || Array.isArray(content)) throw new SyntaxError('The text is no JSON object.');
  return content as Content;
}
