import { type ModelDocument, resolve, type ShapeNode } from './documents.ts';
import { encode, writeText } from './text-values.ts';
import { isRecord, itemNameOf, keyNameOf, valueNameOf } from './xml-values.ts';

type Add = (path: string, text: string) => void;

/**
 * Writes a value that fits its shape into a form: each text stands under its path, as in `Filters.member.1.Name` or
 * `Tags.entry.1.key`. The steps have the names that the elements have in XML. An empty list stands as an empty text.
 */
export function writeForm(model: ModelDocument, use: ShapeNode | undefined, value: unknown, parent: string, name: string, add: Add): void {
  const shape: ShapeNode = use ? resolve(model, use) : {};
  const path = parent + name;
  if (Array.isArray(value)) {
    const itemName = itemNameOf(shape, name);
    const items = shape.flattened ? parent + itemName : `${path}.${itemName}`;
    if (value.length === 0) add(path, '');
    value.forEach((item, index) => {
      writeForm(model, shape.member, item, `${items}.`, String(index + 1), add);
    });
  } else if (!isRecord(value) || shape.jsonvalue) add(path, writeText(shape, value, 'iso8601'));
  else if (shape.type !== 'map') writeFormMembers(model, shape, value, `${path}.`, add);
  else {
    Object.entries(value).forEach(([key, item], index) => {
      const entry = `${path}${shape.flattened ? '' : '.entry'}.${index + 1}.`;
      writeForm(model, shape.key, key, entry, keyNameOf(shape), add);
      writeForm(model, shape.value, item, entry, valueNameOf(shape), add);
    });
  }
}

export function writeFormMembers(model: ModelDocument, { members = {} }: ShapeNode, value: object, parent: string, add: Add): void {
  for (const [name, item] of Object.entries(value)) {
    // A name that the document does not have comes from the caller.
    const member = members[name];
    writeForm(model, member, item, parent, member ? (member.locationName ?? name) : encode(name), add);
  }
}
