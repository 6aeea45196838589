/*
 * Checks a model document against the rules of its format and collects a line for each breach
 * instead of throwing. The walk goes through the operations in document order, input before
 * output, and descends from each end into members, elements, map keys and map values. On the way
 * it counts the references to shared shapes in one map, whose insertion order is the order of
 * first use. The rules on sharing read that map and therefore come last. Place names such as "Open
 * input.Box[]" are more than text for the reader: some checks take the operation or the level from
 * them.
 */
import { type ModelDocument, type OperationNode, resolve, type ShapeNode } from '../runtime/documents.ts';

type Report = (place: string, problem: string) => void;
type End = 'input' | 'output';

/**
 * Types that hold no other shape; a type that is neither here nor a complete structure, list or
 * map is reported by checkShape.
 */
const scalars = ['string', 'boolean', 'integer', 'long', 'float', 'double', 'timestamp', 'blob'];

/** Which types a key may stand on. */
const keysOfOneType = {
  idempotencyToken: 'string',
  jsonvalue: 'string',
  contextParam: 'string',
  timestampFormat: 'timestamp',
  streaming: 'blob',
  requiresLength: 'blob',
} as const;

/** Lists what breaks the rules of the format: a line each, with the operation and the member. */
export function checkModel(model: ModelDocument): string[] {
  const problems: string[] = [];
  const report: Report = (place, problem) => problems.push(`${place}: ${problem}`);
  checkMetadata(model, report);
  // Uses per shape id. A Map keeps the position of a key that is set again, so its keys stay in
  // the order of first reference, which checkSharing relies on.
  const references = new Map<string, number>();
  for (const [name, operation] of Object.entries(model.operations)) {
    if (!/^[A-Za-z][A-Za-z0-9]*$/.test(name)) report(name, 'an operation name has letters and digits only');
    checkBinding(model, name, operation, report);
    for (const end of ['input', 'output'] as const) {
      const use = operation[end];
      if (!use) continue;
      checkEnd(model, `${name} ${end}`, end, use, report);
      checkShape(model, `${name} ${end}`, use, references, report);
    }
  }
  // Needs the finished counts, so it must follow the walk over the operations.
  checkSharing(model, references, report);
  return problems;
}

function checkMetadata({ metadata }: ModelDocument, report: Report) {
  const { protocol, apiVersion, uid, jsonVersion, targetPrefix, xmlNamespace } = metadata;
  if (!['json', 'rest-json', 'query', 'rest-xml'].includes(protocol)) report('metadata', `protocol ${protocol} is unknown`);
  if (!/^\d{4}-\d{2}-\d{2}$/.test(apiVersion)) report('metadata', `apiVersion ${apiVersion} is no date`);
  // With apiVersion 2020-01-02, the uid crate-2020-01-02 passes; a document without a uid passes
  // too.
  if (uid !== undefined && !String(uid).endsWith(`-${apiVersion}`)) report('metadata', `uid ${uid} does not end with ${apiVersion}`);
  if (protocol === 'json' && !(targetPrefix && jsonVersion)) report('metadata', 'a json service has targetPrefix and jsonVersion');
  if (protocol !== 'json' && targetPrefix) report('metadata', 'only a json service has targetPrefix');
  // Reports both directions: a query service without the namespace and another service with one.
  if ((protocol === 'query') !== Boolean(xmlNamespace)) report('metadata', 'query services, and no others, have xmlNamespace');
}

const isRest = ({ metadata }: ModelDocument) => metadata.protocol.startsWith('rest-');

/** The HTTP binding: its labels are exactly the input's members with the location "uri". */
function checkBinding(model: ModelDocument, name: string, { http, input }: OperationNode, report: Report) {
  if (!isRest(model)) {
    if (http) report(name, `an operation of protocol ${model.metadata.protocol} has no HTTP binding`);
    return;
  }
  if (!http) return report(name, 'the HTTP binding is missing');
  // The default method is left out of the document, which is why post in the notation is bound
  // without one.
  if (http.method === 'POST') report(name, 'POST is what an absent method means');
  const [path = '', fixedQuery = ''] = http.requestUri.split('?');
  // A lone "/" is reported as well, because a character has to follow it.
  if (!/^\/./.test(path)) report(name, `the path ${path} does not begin with "/" and a segment`);
  if (/[{}]/.test(fixedQuery)) report(name, 'the fixed query holds a label');

  const segments = path.split('/').filter((segment) => /[{}]/.test(segment));
  // A label is {Name} or {Name+} and takes up the whole segment, so box-{Name} is reported.
  for (const segment of segments) if (!/^\{[^{}+]+\+?\}$/.test(segment)) report(name, `the label in ${segment} does not fill its segment`);
  // Takes the bare name, without braces and plus sign: /boxes/{box}/items/{Key+} gives Key and
  // box. Both lists are sorted before they are compared, so the order of the members does not
  // matter, but a label that occurs twice does.
  const labels = segments.map((segment) => /\{([^{}+]+)/.exec(segment)?.[1] ?? segment).sort();
  const members = Object.values((input && resolve(model, input).members) ?? {});
  const inUri = members.map((member) => resolve(model, member)).filter(({ location }) => location === 'uri');
  // Labels are matched with the wire name, not with the name of the member.
  const names = inUri.map(({ locationName }) => String(locationName)).sort();
  if (labels.join() !== names.join()) report(name, `the path has the labels [${labels}], the input the members [${names}]`);
}

/** What holds only for an operation's own input and output structure. */
function checkEnd(model: ModelDocument, place: string, end: End, use: ShapeNode, report: Report) {
  const structure = resolve(model, use);
  if (structure.type !== 'structure') return report(place, 'is no structure');
  // The operation name is what stands before the space in the place: "Open output" requires the
  // wrapper OpenResult.
  if (end === 'output' && model.metadata.protocol === 'query' && structure.resultWrapper !== `${place.split(' ')[0]}Result`)
    report(place, 'resultWrapper is not the operation name and "Result"');
  for (const [name, member] of Object.entries(structure.members ?? {})) {
    const { location, locationName, type } = resolve(model, member);
    if (location === undefined) continue;
    const where = `${place}.${name}`;
    if (!isRest(model)) report(where, 'only the REST protocols have locations');
    if (end === 'output' && ['uri', 'querystring'].includes(location)) report(where, `an answer has no ${location}`);
    if (end === 'input' && location === 'statusCode') report(where, 'a request has no status code');
    // Three cases do without a name: the status code, a map in the query string of a request and a
    // map in the headers of an answer. A single header still needs one.
    const needsNoName = location === 'statusCode' || (type === 'map' && location === (end === 'input' ? 'querystring' : 'headers'));
    if (!locationName && !needsNoName) report(where, 'has a location and no locationName');
  }
}

/** Checks a use and all that it holds; the definition of a shared shape is entered at its first reference only. */
function checkShape(model: ModelDocument, place: string, use: ShapeNode, references: Map<string, number>, report: Report) {
  // Returns before the reference is counted, as there is no definition to go into.
  if (use.shape !== undefined && !model.shapes[use.shape]) return report(place, `shape ${use.shape} does not exist`);
  const shape = resolve(model, use);
  const { type = 'string', members = {}, required = [], payload, union } = shape;
  for (const [key, only] of Object.entries(keysOfOneType)) if (shape[key] && type !== only) report(place, `${key} stands on a ${type}`);
  if (!isRest(model) && payload) report(place, 'only the REST protocols have a payload');
  if (model.metadata.protocol === 'json' && use.locationName && !use.location) report(place, 'a json service has no wire names');
  // Only the place of an end itself finishes with " input" or " output"; deeper places have more
  // appended, such as ".Name" or "[]". Changing how places are written changes this test.
  const isEnd = / (input|output)$/.test(place);
  const placed = Object.keys(members).filter((name) => members[name]?.location);
  if (!isEnd) for (const name of placed) report(`${place}.${name}`, 'a location stands on members of an input or output only');

  if (use.shape !== undefined) {
    const before = references.get(use.shape) ?? 0;
    // Counted before the descent, so that a shape that holds itself ends the recursion: the inner
    // reference finds a count of 1 and returns.
    references.set(use.shape, before + 1);
    if ('type' in use || 'members' in use) report(place, 'a reference carries a definition');
    // What stands above is checked at every use, what follows only once for each shared shape.
    if (before > 0) return;
  }
  for (const name of required) if (!members[name]) report(place, `requires ${name}, which is no member`);
  if (payload !== undefined && !members[payload]) report(place, `its payload ${payload} is no member`);
  if (union && required.length > 0) report(place, 'a union requires no member');

  // Gives the parts to descend into, or undefined if the definition lacks them. A structure with
  // an empty members object yields an empty list and so counts as complete.
  const inner = {
    structure: shape.members && Object.entries(shape.members).map(([name, member]) => [`${place}.${name}`, member] as const),
    list: shape.member && [[`${place}[]`, shape.member] as const],
    map: shape.key && shape.value && [[`${place} key`, shape.key] as const, [`${place}.*`, shape.value] as const],
  }[type];
  if (!inner && !scalars.includes(type)) report(place, `the ${type} is not complete`);
  for (const [where, part] of inner ?? []) {
    // Members of structures are left out here because their locations were dealt with above.
    if (type !== 'structure' && part.location) report(where, 'only a member has a location');
    checkShape(model, where, part, references, report);
  }
}

function checkSharing({ shapes }: ModelDocument, references: ReadonlyMap<string, number>, report: Report) {
  const ids = Object.keys(shapes);
  // Reads an id as a base 36 number after its first character: with S as that character, Sz is 35
  // and S10 is 36, so S10 comes after Sz, though as text it would sort before it.
  const number = (id: string) => Number.parseInt(id.slice(1), 36);
  const met = [...references.keys()].filter((id) => shapes[id]);
  // Each id must be greater than the one first used before it; gaps are allowed.
  if (met.some((id, index) => index > 0 && number(id) <= number(met[index - 1] as string)))
    report('shapes', 'ids do not follow the order of use');
  if (ids.some((id, index) => index > 0 && number(id) <= number(ids[index - 1] as string)))
    report('shapes', 'ids are not in ascending order');
  for (const [id, shape] of Object.entries(shapes)) {
    const total = references.get(id) ?? 0;
    // References inside a shared shape count once, however often that shape is used itself,
    // because its definition is entered only once.
    if (total < 2) report(id, `is referred to ${total} times: it belongs where it is used`);
    if ('shape' in shape) report(id, 'a shared shape is itself a reference');
    // {} and { type: 'integer' } are bare, while { type: 'string', sensitive: true } has a second
    // key and may be shared.
    const isBareScalar = Object.keys(shape).length <= 1 && scalars.includes(shape.type ?? 'string');
    if (isBareScalar) report(id, 'a bare scalar is never shared');
  }
}
