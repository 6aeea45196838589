import { type ModelDocument, resolve, type ShapeNode } from './documents.ts';
import { isRecord } from './record.ts';
import { encode, writeText } from './text-values.ts';
import { itemFor, memberFor } from './unnamed.ts';
import { itemNameOf, keyNameOf, valueNameOf } from './xml-values.ts';

type Add = (path: string, text: string) => void;

/**
 * Writes a value that fits its shape into a form: each text stands under its path, as in `Filters.member.1.Name` or
 * `Tags.entry.1.key`. The steps have the names that the elements have in XML. What is empty stands as an empty text.
 */
function writeForm(model: ModelDocument, use: ShapeNode | undefined, value: unknown, parent: string, name: string, add: Add): void {
  const shape = resolve(model, use);
  const path = parent + name;
  if (shape.jsonvalue || (!Array.isArray(value) && !isRecord(value))) add(path, writeText(shape, value, 'iso8601'));
  else if (Object.keys(value as object).length === 0) add(path, '');
  else if (Array.isArray(value)) {
    const itemName = itemNameOf(shape, name);
    const items = shape.flattened ? parent + itemName : `${path}.${itemName}`;
    for (const [index, item] of value.entries()) writeForm(model, itemFor(shape), item, `${items}.`, String(index + 1), add);
  } else if (shape.type !== 'map') writeFormMembers(model, shape, value as object, `${path}.`, add);
  else {
    for (const [index, [key, item]] of Object.entries(value as object).entries()) {
      const entry = `${path}${shape.flattened ? '' : '.entry'}.${index + 1}.`;
      writeForm(model, shape.key, key, entry, keyNameOf(shape), add);
      writeForm(model, shape.value, item, entry, valueNameOf(shape), add);
    }
  }
}

export function writeFormMembers(model: ModelDocument, shape: ShapeNode, value: object, parent: string, add: Add): void {
  for (const [name, item] of Object.entries(value)) {
    const member = memberFor(model, shape, name, value);
    // A name that the document does not have comes from the caller.
    const ownName = member && !shape.document ? (member.locationName ?? name) : encode(name);
    writeForm(model, member, item, parent, ownName, add);
  }
}
