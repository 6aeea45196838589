/*
 * Holds a service's paginators and waiters against its model and returns the misfits as texts, an
 * empty list when there are none. A pager is checked against the operation it is filed under, a
 * waiter against the operation it names, acceptor by acceptor. Paths into an answer are compiled
 * as JMESPath, and shapeAt walks the resulting tree along the model to find the shape that would
 * be read. The type of that shape is then compared with what the key or the expected value allows.
 */
import { compile } from '@jmespath-community/jmespath';
import {
  type Acceptor,
  type ModelDocument,
  type Pager,
  type PaginatorDocument,
  resolve,
  type ShapeNode,
  type WaiterDocument,
} from '../runtime/documents.ts';

type Expression = ReturnType<typeof compile>;

/** Lists what in the paginator and waiter documents does not fit the service's model. */
export function checkCompanions(model: ModelDocument, { paginators }: PaginatorDocument, { waiters }: WaiterDocument): string[] {
  const pagerProblems = Object.entries(paginators).flatMap(([operation, pager]) =>
    checkPager(model, operation, pager).map((problem) => `pages of ${operation}: ${problem}`),
  );
  const waiterProblems = Object.entries(waiters).flatMap(([name, { operation, acceptors }]) => {
    const problems = acceptors.flatMap((acceptor) => checkAcceptor(model, operation, acceptor));
    // Put in front because it explains the rest: without the operation there is no output, so its
    // path acceptors have already been reported as leading nowhere.
    if (!model.operations[operation]) problems.unshift(`there is no operation ${operation}`);
    if (!acceptors.some(({ state }) => state === 'success')) problems.push('nothing ends it with success');
    return problems.map((problem) => `waiter ${name}: ${problem}`);
  });
  return [...pagerProblems, ...waiterProblems];
}

/**
 * Evens out the ways to write keys: an absent one gives [], 'Next' gives ['Next'], and a list
 * keeps its items.
 */
const all = (names: string | readonly string[] = []) => [names].flat() as string[];

const tokenTypes = ['string', 'map', 'structure'];

function checkPager(model: ModelDocument, name: string, pager: Pager): string[] {
  const operation = model.operations[name];
  if (!operation) return ['there is no such operation'];
  const { input, output } = operation;
  const problems: string[] = [];
  const expect = (path: string, shape: ShapeNode | undefined, types: readonly string[]) => {
    if (!shape) problems.push(`${path} leads nowhere`);
    else if (!types.includes(typeOf(model, shape))) problems.push(`${path} has the type ${typeOf(model, shape)}`);
  };
  // Input keys are plain names of top-level members, whereas output keys are expressions and may
  // reach deeper, as Box.Next does.
  const inInput = (member: string) => input && resolve(model, input).members?.[member];
  const inOutput = (path: string) => output && shapeAt(model, output, compile(path));

  const [inputs, outputs] = [all(pager.input_token), all(pager.output_token)];
  if (inputs.length === 0 && (pager.limit_key || pager.more_results)) problems.push('it has no token to go on with');
  if (inputs.length !== outputs.length) problems.push('there are not as many output tokens as input tokens');
  for (const member of inputs) expect(member, inInput(member), tokenTypes);
  for (const path of outputs) expect(path, inOutput(path), tokenTypes);
  if (pager.limit_key) expect(pager.limit_key, inInput(pager.limit_key), ['integer', 'long', 'string']);
  if (pager.more_results) expect(pager.more_results, inOutput(pager.more_results), ['boolean']);
  for (const path of all(pager.result_key)) expect(path, inOutput(path), ['list', 'map', 'structure', 'string']);
  // These may have any type, so it is enough that the path reads something.
  for (const path of all(pager.non_aggregate_keys)) if (!inOutput(path)) problems.push(`${path} leads nowhere`);
  return problems;
}

function checkAcceptor(model: ModelDocument, operation: string, { matcher, argument, expected }: Acceptor): string[] {
  // True for path, pathAll and pathAny, which need an argument; error and status must come without
  // one and have nothing to look up in the model.
  const readsAnswer = matcher.startsWith('path');
  if (readsAnswer !== (argument !== undefined)) return [`the matcher ${matcher} ${readsAnswer ? 'needs an' : 'has no'} argument`];
  if (argument === undefined) return [];
  const output = model.operations[operation]?.output;
  const found = output && shapeAt(model, output, compile(argument));
  if (!found) return [`${argument} leads nowhere`];
  // pathAll and pathAny compare element by element, so the expected value is held against the
  // list's element. A path that gives no list has no element, and the undefined type is reported
  // below.
  const value = matcher === 'path' ? found : resolve(model, found).member;
  const type = value && typeOf(model, value);
  // 'string' and 'boolean' are names that the model and typeof share. Expecting true of a string
  // member compares 'string' with 'boolean' and is reported.
  return type === typeof expected ? [] : [`${argument} never equals ${JSON.stringify(expected)}`];
}

const typeOf = (model: ModelDocument, shape: ShapeNode) => resolve(model, shape).type ?? 'string';
const listOf = (member: ShapeNode | undefined): ShapeNode | undefined => member && { type: 'list', member };

/** The shape of what a path expression reads from a value of shape `from`; undefined where it can read nothing. */
function shapeAt(model: ModelDocument, from: ShapeNode | undefined, path: Expression): ShapeNode | undefined {
  if (!from) return undefined;
  const at = (next: Expression, start: ShapeNode | undefined = from) => shapeAt(model, start, next);
  const elementOf = (list: ShapeNode | undefined) => list && resolve(model, list).member;
  switch (path.type) {
    case 'Field':
      return resolve(model, from).members?.[path.name];
    case 'Identity':
      return from;
    case 'Subexpression':
      return at(path.right, at(path.left));
    // The index itself is not looked at, since a list has one shape for its elements.
    case 'IndexExpression':
      return elementOf(at(path.left));
    case 'Flatten': {
      const list = at(path.child);
      // Takes off one level of nesting if there is one: a list of lists of strings becomes a list
      // of strings, and a plain list of strings stays what it is.
      return listOf(elementOf(elementOf(list)) ?? elementOf(list));
    }
    case 'Projection':
      return listOf(at(path.right, elementOf(at(path.left))));
    case 'ValueProjection': {
      const map = at(path.left);
      return listOf(at(path.right, map && resolve(model, map).value));
    }
    // The condition is walked only to see that it reads something; a member that the element lacks
    // makes the filter lead nowhere.
    case 'FilterProjection': {
      const element = elementOf(at(path.left));
      return at(path.condition, element) && listOf(at(path.right, element));
    }
    // Both sides must exist, and the type of the right one stands for the whole.
    case 'OrExpression':
      return at(path.left) && at(path.right);
    case 'Comparator':
    case 'AndExpression':
      return at(path.left) && at(path.right) && { type: 'boolean' };
    case 'NotExpression':
      return at(path.child) && { type: 'boolean' };
    // Typed as an integer whatever the function is called. In length(Items) > `0` the comparator
    // only needs both sides to exist, and itself gives a boolean.
    case 'Function':
      return path.children.every((child) => at(child)) ? { type: 'integer' } : undefined;
    case 'Literal':
      return { type: 'integer' };
    // Other kinds of expression, such as a multi-select, count as leading nowhere until they get a
    // case here.
    default:
      return undefined;
  }
}
