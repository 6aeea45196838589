import { ProblemError } from './problem.ts';

type Answer = Record<string, unknown>;

const tokenOf = (answer: Answer) => Object.entries(answer).find(([name, value]) => name.toLowerCase() === 'nexttoken' && value);

/** No real list has more. */
const mostPages = 1000;

/** Calls a listing operation for all its pages, and gives them as one answer. Who asks for `MaxResults` wants pages, and gets one. */
export async function wholeList(ask: (input: object) => Promise<object>, input: object): Promise<object> {
  let whole = (await ask(input)) as Answer;
  const seen = new Set<unknown>();
  while (!('MaxResults' in input)) {
    const [name, token] = tokenOf(whole) ?? [];
    if (!name) break;
    if (seen.has(token) || seen.size === mostPages) throw new ProblemError({ kind: 'endlessList' });
    seen.add(token);
    const next = (await ask({ ...input, [name]: token })) as Answer;
    const lists = Object.entries(next).filter(([, value]) => Array.isArray(value));
    whole = { ...next, ...Object.fromEntries(lists.map(([list, more]) => [list, [whole[list] ?? [], more].flat()])) };
  }
  return whole;
}
