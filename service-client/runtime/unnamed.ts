/**
 * A document may not name all members of a record. Such a member mostly has the form that its name has elsewhere in the requests
 * and answers of the service: where these agree, it is written and read in that form, as long as no text loses anything by it.
 */
import { type ModelDocument, memberOf, resolve, type ShapeNode, wireNameOf } from './documents.ts';
import { Misfit } from './misfit.ts';
import { hasForm } from './prepare-input.ts';
import { isRecord } from './record.ts';
import { writeJsonText } from './text-values.ts';

interface Named {
  readonly name: string;
  readonly wireName: string;
  readonly use: ShapeNode;
  /** The same without what records hold. */
  readonly form: ShapeNode;
}

type Known = ReadonlyMap<string, Named>;

interface Survey {
  readonly byName: Known;
  readonly byWireName: Known;
  readonly queries: Known;
  /** The format of all times in bodies, if they have one in common: that of times whose names the document has nowhere, too. */
  readonly timeFormat: string | undefined;
  /** A record of which the document says nothing. */
  readonly record: ShapeNode;
}

const surveys = new WeakMap<ModelDocument, Survey>();

/** A document is looked through once, when something in it is missing. */
export function surveyOf(model: ModelDocument): Survey {
  const known = surveys.get(model);
  if (known) return known;
  const { inBodies, inQueries } = allMembers(model);
  const timeFormats = new Set(inBodies.flatMap(({ form }) => (form.type === 'timestamp' ? [form.timestampFormat] : [])));
  const survey = {
    byName: agreeing(inBodies, ({ name }) => name),
    byWireName: agreeing(inBodies, ({ wireName }) => wireName),
    queries: agreeing(inQueries, ({ name }) => name),
    timeFormat: timeFormats.size === 1 ? [...timeFormats][0] : undefined,
    record: { type: 'structure' },
  };
  surveys.set(model, survey);
  return survey;
}

const anyJson: ShapeNode = { document: true };

/** The form in which a member of a record is written. */
export function memberFor(model: ModelDocument, shape: ShapeNode, name: string, record: object): ShapeNode | undefined {
  if (shape.document) return anyJson;
  return memberOf(shape, name) ?? fitting(model, surveyOf(model).byName.get(name), record, shape);
}

/** The form in which an item of a list is written. */
export const itemFor = ({ document, member }: ShapeNode) => (document ? anyJson : member);

/** The form in which a query parameter is written that the document does not name. */
export const queryFor = (model: ModelDocument, name: string, values: object) => fitting(model, surveyOf(model).queries.get(name), values);

function fitting(model: ModelDocument, found: Named | undefined, record: object, { members = {} }: ShapeNode = {}) {
  const value = found && (record as Record<string, unknown>)[found.name];
  if (!found || !hasForm(model, found.use, value) || quotesText(model, found.use, value)) return undefined;
  const { name, wireName } = found;
  const isTaken =
    (wireName !== name && Object.hasOwn(record, wireName)) ||
    Object.entries(members).some(([other, member]) => wireNameOf(resolve(model, member), other) === wireName);
  return isTaken ? undefined : found.use;
}

/** Whether more than objects and lists would be written as JSON texts: a text would become one within a text. */
function quotesText(model: ModelDocument, use: ShapeNode | undefined, value: unknown): boolean {
  const shape = resolve(model, use);
  if (!Array.isArray(value) && !isRecord(value)) return shape.jsonvalue === true && writeJsonText(value) !== value;
  return Object.entries(value).some(([name, item]) => quotesText(model, shape.member ?? memberOf(shape, name) ?? shape.value, item));
}

/** Gives what a value was read as, unless it is a text of which something would be lost. */
export function checkGuess(value: unknown, read: unknown): unknown {
  if (typeof value === 'string' && !keepsText(value, read)) throw new Misfit('may be a text.');
  return read;
}

function keepsText(text: string, read: unknown): boolean {
  if (read instanceof Uint8Array || read === null) return false;
  if (read instanceof Date) return Number.isNaN(Number(text));
  return typeof read === 'object' || String(read) === text;
}

/** What an answer has under a wire name that the document does not name in this record. A name that is taken stays with its owner. */
export function memberUnder(model: ModelDocument, shape: ShapeNode, wireName: string, isTaken: (name: string) => boolean) {
  const found = shape.document ? undefined : surveyOf(model).byWireName.get(wireName);
  if (!found || memberOf(shape, found.name)) return undefined;
  return found.name === wireName || !isTaken(found.name) ? found : undefined;
}

function allMembers(model: ModelDocument) {
  const inBodies: Named[] = [];
  const inQueries: Named[] = [];
  const seen = new Set<ShapeNode>();
  function visit(use: ShapeNode | undefined) {
    const definition = use?.shape === undefined ? use : model.shapes[use.shape];
    if (!definition || seen.has(definition)) return;
    seen.add(definition);
    const { members = {}, payload, eventstream } = definition;
    for (const [name, member] of Object.entries(members)) {
      const shape = resolve(model, member);
      const named = { name, wireName: wireNameOf(shape, name), use: member, form: formOf(model, member) as ShapeNode };
      if (shape.location === 'querystring') inQueries.push(named);
      else if (!shape.location && name !== payload && !eventstream) inBodies.push(named);
      visit(member);
    }
    visit(definition.member);
    visit(definition.value);
  }
  for (const { input, output } of Object.values(model.operations)) {
    visit(input);
    visit(output);
  }
  return { inBodies, inQueries };
}

function formOf(model: ModelDocument, use: ShapeNode | undefined): ShapeNode | undefined {
  if (!use) return undefined;
  const { type, location, locationName, timestampFormat, jsonvalue, document, flattened, key, member, value } = resolve(model, use);
  const inner = { key: formOf(model, key), member: formOf(model, member), value: formOf(model, value) };
  return { type, location, locationName, timestampFormat, jsonvalue, document, flattened, ...inner } as ShapeNode;
}

/** The members whose names and forms are the same wherever `keyOf` gives the same. */
function agreeing(all: readonly Named[], keyOf: (one: Named) => string): Known {
  const groups = new Map<string, Named[]>();
  for (const one of all) {
    const group = groups.get(keyOf(one));
    if (group) group.push(one);
    else groups.set(keyOf(one), [one]);
  }
  const known = new Map<string, Named>();
  for (const [key, group] of groups) {
    const [first] = group as [Named];
    if (!areEqual(group.map(({ name, wireName, form }) => ({ ...form, name, locationName: wireName })))) continue;
    known.set(key, areEqual(group.map(({ use }) => use)) ? first : { ...first, use: first.form });
  }
  return known;
}

const areEqual = (values: readonly unknown[]) => new Set(values.map((value) => JSON.stringify(value))).size === 1;
