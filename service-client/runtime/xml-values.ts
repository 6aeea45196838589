import { type ModelDocument, resolve, type ShapeNode, wireNameOf } from './documents.ts';
import { InputError } from './errors.ts';
import { Misfit, type OnMisfit, readingAnswer, within, withoutPlace, wrongType } from './misfit.ts';
import { isRecord, setMember } from './record.ts';
import { readText, writeText } from './text-values.ts';
import { checkGuess, itemFor, memberFor, memberUnder } from './unnamed.ts';
import type { Element } from './xml.ts';
import { XmlText } from './xml-text.ts';

/**
 * How values stand in XML. A structure is an element that holds one for each member. A list holds an element for each item,
 * called "member" unless the document names it; a map holds an "entry" for each key, with "key" and "value" in it. Items and
 * entries of a flattened list or map stand in its place, without an element around them.
 */

/** Writes a value that fits its shape as the element `name`. */
function writeXml(model: ModelDocument, use: ShapeNode | undefined, value: unknown, name: string): string {
  const shape = resolve(model, use);
  if (shape.jsonvalue || (!Array.isArray(value) && !isRecord(value))) {
    return element(name, String(new XmlText(writeText(shape, value, 'iso8601'))));
  }
  if (Array.isArray(value)) {
    const items = value.map((item) => writeXml(model, itemFor(shape), item, itemNameOf(shape, name))).join('');
    return shape.flattened ? items : element(name, items);
  }
  if (shape.type !== 'map') return element(name, writeXmlMembers(model, shape, value as object));
  const entries = Object.entries(value as object).map(([key, item]) =>
    element(
      shape.flattened ? name : 'entry',
      writeXml(model, shape.key, key, keyNameOf(shape)) + writeXml(model, shape.value, item, valueNameOf(shape)),
    ),
  );
  return shape.flattened ? entries.join('') : element(name, entries.join(''));
}

export function writeXmlMembers(model: ModelDocument, shape: ShapeNode, value: object): string {
  const order = shape.xmlOrder ?? [];
  const placeOf = ([name]: readonly [string, unknown]) => (order.includes(name) ? order.indexOf(name) : order.length);
  return Object.entries(value)
    .sort((one, other) => placeOf(one) - placeOf(other))
    .map(([name, item]) => {
      const member = memberFor(model, shape, name, value);
      return writeXml(model, member, item, member?.locationName ?? name);
    })
    .join('');
}

function element(name: string, content: string): string {
  // A name that the document does not have comes from the caller.
  if (!/^[A-Za-z_][\w.-]*$/.test(name)) throw new InputError('Input: there is a member whose name cannot stand in XML.');
  return `<${name}>${content}</${name}>`;
}

export const itemNameOf = ({ member, flattened }: ShapeNode, listName: string) => member?.locationName ?? (flattened ? listName : 'member');
export const keyNameOf = ({ key }: ShapeNode) => key?.locationName ?? 'key';
export const valueNameOf = ({ value }: ShapeNode) => value?.locationName ?? 'value';

export interface XmlRules {
  /** Lists that an answer leaves out stay absent. Usually they are empty: XML cannot tell the two apart. */
  readonly noDefaultLists?: boolean | undefined;
}

export interface AnswerRules extends XmlRules {
  readonly onMisfit?: OnMisfit;
}

interface ReadingRules extends XmlRules {
  /** Whether a value that does not fit is passed on as it came. */
  readonly isLenient: boolean;
  /** Whether the form is only a guess. */
  readonly isGuess?: boolean;
}

/** Turns an element into the value that callers get; `isPart` of an answer, it may be another than the document says. */
export const readXml = (model: ModelDocument, use: ShapeNode, from: Element, rules: AnswerRules, isPart = false): unknown =>
  readingAnswer((isLenient) => {
    const reading = { noDefaultLists: rules.noDefaultLists, isLenient };
    return isPart ? readInner(model, use, [from], reading) : read(model, use, [from], reading);
  }, rules.onMisfit);

const holdsOthers = new Set(['structure', 'list', 'map']);

/** Reads what a value holds. */
function readInner(model: ModelDocument, use: ShapeNode, found: readonly Element[], rules: ReadingRules): unknown {
  if (!rules.isLenient) return read(model, use, found, rules);
  const value = readIfFitting(model, use, found, rules);
  return value === undefined ? readUnknown(model, {}, found, rules) : value;
}

/** Undefined where the value does not fit. */
function readIfFitting(model: ModelDocument, use: ShapeNode, found: readonly Element[], rules: ReadingRules): unknown {
  try {
    return read(model, use, found, { ...rules, isLenient: true });
  } catch (error) {
    if (error instanceof Misfit) return undefined;
    throw error;
  }
}

/**
 * `found` is one element, or all that stand in the place of a flattened list or map. What does not fit is an error before anything
 * in it is read: else elements within elements would be read again and again.
 */
function read(model: ModelDocument, use: ShapeNode, found: readonly Element[], rules: ReadingRules): unknown {
  const shape = resolve(model, use);
  if (shape.document) return readUnknown(model, shape, found, rules);
  const { type = 'string', flattened } = shape;
  const [element] = found as [Element];
  if (found.length > 1 && !flattened) throw new Misfit('is there more than once.');
  if (!holdsOthers.has(type)) {
    if (element.children.length > 0) throw wrongType(type);
    const value = readText(shape, element.text);
    return rules.isGuess ? checkGuess(element.text, value) : value;
  }
  const inner = flattened ? found : element.children;
  if (inner.length === 0 && element.text.trim() !== '') throw wrongType(type);
  if (type === 'structure') return readStructure(model, shape, element, rules);
  return type === 'list' ? readList(model, shape, inner, rules) : readMap(model, shape, inner, rules);
}

function readStructure(model: ModelDocument, structure: ShapeNode, element: Element, rules: ReadingRules) {
  const { members = {}, union } = structure;
  const unread = byName(element.children);
  const result: Record<string, unknown> = {};
  for (const name in members) {
    const member = members[name] as ShapeNode;
    const shape = resolve(model, member);
    if (shape.location) continue;
    const elementName = wireNameOf(shape, name);
    const found = unread.get(elementName);
    if (found) {
      unread.delete(elementName);
      try {
        result[name] = readInner(model, member, found, rules);
      } catch (error) {
        throw within(name, shape.sensitive ? withoutPlace(error) : error);
      }
    } else if (shape.type === 'list' && !union && !rules.noDefaultLists) result[name] = [];
  }
  for (const [elementName, found] of unread) {
    const elsewhere = memberUnder(model, structure, elementName, (name) => unread.has(name) || Object.hasOwn(result, name));
    const value = elsewhere && readIfFitting(model, elsewhere.use, found, { ...rules, isGuess: true });
    if (elsewhere && value !== undefined) setMember(result, elsewhere.name, value);
    else setMember(result, elementName, readUnknown(model, structure.document ? structure : {}, found, rules));
  }
  if (union && !rules.isLenient && Object.keys(result).length > 1)
    throw new Misfit(`has more than one of ${Object.keys(members).join(', ')}.`);
  return result;
}

/** An item is one whatever its name is, as long as all have the same. */
function readList(model: ModelDocument, shape: ShapeNode, items: readonly Element[], rules: ReadingRules) {
  const other = items.findIndex(({ name }) => name !== items[0]?.name);
  if (other > 0) throw wrongType('list').within(`[${other}]`);
  return items.map((item, index) => {
    try {
      return readInner(model, shape.member as ShapeNode, [item], rules);
    } catch (error) {
      throw within(`[${index}]`, error);
    }
  });
}

function readMap(model: ModelDocument, shape: ShapeNode, entries: readonly Element[], rules: ReadingRules) {
  const pairs = entries.map(({ children }) => {
    const key = children.find(({ name }) => name === keyNameOf(shape));
    const value = children.find(({ name }) => name === valueNameOf(shape));
    if (!key || !value) throw wrongType('map');
    return { key, value };
  });
  const result = {};
  for (const { key, value } of pairs) setMember(result, key.text, readInner(model, shape.value as ShapeNode, [value], rules));
  return result;
}

function byName(elements: readonly Element[]) {
  const groups = new Map<string, Element[]>();
  for (const element of elements) {
    const group = groups.get(element.name);
    if (group) group.push(element);
    else groups.set(element.name, [element]);
  }
  return groups;
}

/** What has no form in the document is a text, a record, or a list where a name stands more than once. */
function readUnknown(model: ModelDocument, shape: ShapeNode, found: readonly Element[], rules: ReadingRules): unknown {
  const [element] = found as [Element];
  const { children, text } = element;
  if (found.length > 1) return found.map((one) => readUnknown(model, shape, [one], rules));
  if (children.length === 0) return text;
  if (children.every(({ name }) => name === 'member')) return children.map((item) => readUnknown(model, shape, [item], rules));
  return readStructure(model, shape, element, rules);
}
