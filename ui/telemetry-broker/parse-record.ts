/** Reads a JSON object. The error keeps quiet about the text: there may be a token in it. */
export function parseRecord<Content extends object>(text: string, revive?: Parameters<typeof JSON.parse>[1]): Content {
  let content: unknown;
  try {
    content = JSON.parse(text, revive);
  } catch {
    // The browser's own error would quote the text.
  }
  if (typeof content !== 'object' || content === null || Array.isArray(content)) throw new SyntaxError('The text is no JSON object.');
  return content as Content;
}
