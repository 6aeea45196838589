export type Section = Readonly<Record<string, string>>;

export interface IniOptions {
  /** For what is only asked for something optional: a line that cannot be read is no error. */
  readonly skipsUnreadable?: boolean | undefined;
}

/** Reads sections of keys with values. An error names the file and the line, never what stands there: it may be a secret. */
export function parseIni(text: string, file: string, { skipsUnreadable }: IniOptions = {}): ReadonlyMap<string, Section> {
  const sections = new Map<string, Record<string, string>>();
  let section: Record<string, string> | undefined;
  // Below a key without a value, lines that are indented further are settings of its own. Nothing here reads these.
  let indentOfGroup = Number.POSITIVE_INFINITY;

  const lines = text.replace(/^\uFEFF/, '').split(/\r?\n/);
  for (const [index, line] of lines.entries()) {
    const content = line.replace(/(^|\s)[#;].*$/, '').trim();
    if (content === '') continue;
    const name = /^\[([^\]]+)\]$/.exec(content)?.[1]?.trim();
    if (name) {
      section = sections.get(name) ?? {};
      sections.set(name, section);
      indentOfGroup = Number.POSITIVE_INFINITY;
      continue;
    }
    const indent = line.search(/\S/);
    if (indent > indentOfGroup) continue;
    const [, key, value] = /^([^=]+)=(.*)$/.exec(content) ?? [];
    if (!section || key === undefined || value === undefined) {
      if (skipsUnreadable) {
        // What stands below the damaged name of a section belongs to no other.
        if (content.startsWith('[')) section = undefined;
        continue;
      }
      throw new Error(`${file}, line ${index + 1}: here should be a [section], or a "key = value" within one.`);
    }
    section[key.trimEnd()] = value.trimStart();
    indentOfGroup = value === '' ? indent : Number.POSITIVE_INFINITY;
  }
  return sections;
}
