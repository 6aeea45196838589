/*
 * Pins down the types that callers see for services written in the notation. Each test builds a
 * small service and compares its Input, Output or OperationName with types written by hand. The
 * expectations are settled by the type checker: expectTypeOf checks nothing at run time, so
 * running the tests without type checking proves only that the builders do not throw.
 */
import { expectTypeOf, test } from 'vitest';
import { listings, map, operation, paging, partly, required, service, string, tagging, token, union } from './notation.ts';
import type { Input, OperationName, Output } from './values.ts';

/**
 * Without as const the protocol would widen to string, which Head does not accept.
 */
const head = { protocol: 'json', apiVersion: '2020-01-02', jsonVersion: '1.1', targetPrefix: 'Crate', endpointPrefix: 'crate' } as const;
const operations = {
  Open: operation({ Name: required, Box: partly({ Size: string }) }, partly({ Box: string })),
  Close: operation({}, partly({})),
};
/**
 * Both services share the same operations, so any difference between them comes from inPart in the
 * head.
 */
const strict = service(head, operations);
const open = service({ ...head, inPart: true }, operations);

test('records that are known in part take and give more than is known of them', () => {
  expectTypeOf<{ Name: 'a'; Box: { Size: 'b'; New: 1 } }>().toExtend<Input<typeof strict, 'Open'>>();
  expectTypeOf<{ Name: 'a'; New: 1 }>().toExtend<Input<typeof open, 'Open'>>();
  expectTypeOf<{ New: 1 }>().not.toExtend<Input<typeof strict, 'Close'>>();
  expectTypeOf<{ New: 1 }>().toExtend<Input<typeof open, 'Close'>>();
  // Being open to further members does not lift the need for Name.
  expectTypeOf<{ New: 1 }>().not.toExtend<Input<typeof open, 'Open'>>();
  expectTypeOf<Output<typeof strict, 'Open'>['Box']>().toEqualTypeOf<string | undefined>();
  // A member that is not declared can be read from a partly known answer, but only as unknown.
  expectTypeOf<Output<typeof strict, 'Close'>['New']>().toBeUnknown();

  const given: Input<typeof strict, 'Open'> = { Name: 'a' };
  // @ts-expect-error: the record is known whole.
  given.New = 1;
});

test('an idempotency token may be left out unless it names what the call is about', () => {
  // All three bear the same two traits, since required calls the bare token builder and adds its
  // own to what that gives. Only the names differ.
  const halt = { ClientToken: required(token), requestId: required(token), QueryId: required(token) };
  const queries = service(head, { Halt: operation(halt) });
  expectTypeOf<{ QueryId: 'a' }>().toExtend<Input<typeof queries, 'Halt'>>();
  expectTypeOf<{ ClientToken: 'a'; requestId: 'b' }>().not.toExtend<Input<typeof queries, 'Halt'>>();
});

test('a record that holds itself is known at any depth', () => {
  // The functions put off reading tree, which is assigned on the next line; naming it directly
  // would throw here.
  const kinds = { Leaf: string, Trees: [() => tree], Next: () => tree };
  const tree = union(kinds);
  const forest = service(head, { Plant: operation({ Tree: tree }, { Tree: tree }) });
  expectTypeOf<{ Tree: { Trees: [{ Next: { Leaf: 'a' } }] } }>().toExtend<Input<typeof forest, 'Plant'>>();
  expectTypeOf<{ Tree: { Trees: [{ Next: { Leaf: 1 } }] } }>().not.toExtend<Input<typeof forest, 'Plant'>>();

  // Never called; only its return type matters. The undefined comes from the optional steps on the
  // way.
  const leafOf = ({ Tree }: Output<typeof forest, 'Plant'>) => Tree?.Trees?.[0]?.Next?.Leaf;
  expectTypeOf(leafOf).returns.toEqualTypeOf<string | undefined>();
});

test('the tagging operations take and give tags in the letter case of the resource', () => {
  // The capital letter leads to Tags and TagKeys, while tyx below leads to tags and tagKeys and,
  // having a path, is bound to HTTP.
  const upper = service(head, tagging('ResourceTyx', [{ Key: required, Value: string }]));
  const lower = service(head, tagging('tyx', map(), { path: '/tags/{tyx}' }));
  type Tag = { Key: string; Value?: string | undefined };
  // branded compares by structure, so a type put together from several parts can equal the flat
  // record written here.
  expectTypeOf<Input<typeof upper, 'TagResource'>>().branded.toEqualTypeOf<{ ResourceTyx: string; Tags: Tag[] }>();
  expectTypeOf<Input<typeof upper, 'UntagResource'>>().branded.toEqualTypeOf<{ ResourceTyx: string; TagKeys: string[] }>();
  expectTypeOf<Input<typeof lower, 'TagResource'>>().branded.toEqualTypeOf<{ tyx: string; tags: { [key: string]: string } }>();
  expectTypeOf<Output<typeof lower, 'ListTagsForResource'>['tags']>().toEqualTypeOf<{ [key: string]: string } | undefined>();
});

test('the operations that pages name can be called like those that are written out', () => {
  // The entry becomes a pager with Next as input and output token and Crates as result key, from
  // which listings makes the operation ListCrates.
  const pages = paging({ token: 'Next' }, { ListCrates: 'Crates' });
  const crates = service(head, { ...listings(pages), Close: operation() });
  expectTypeOf<OperationName<typeof crates>>().toEqualTypeOf<'ListCrates' | 'Close'>();
});
