import { expect, test } from 'vitest';
import { model } from './perrow.ts';

test('operations that are written by rule hide none of those that stand by themselves', () => {
  const perVerb: Record<string, number> = {};
  for (const name of Object.keys(model.operations)) {
    const verb = /^[A-Z][a-z]+/.exec(name)?.[0] ?? name;
    perVerb[verb] = (perVerb[verb] ?? 0) + 1;
  }
  expect(perVerb).toEqual({
    ...{ List: 34, Get: 26, Create: 14, Update: 14, Delete: 23, Tag: 8, Untag: 8, Put: 5 },
    ...{ Add: 3, Remove: 3, Attach: 3, Detach: 3, Generate: 3, Upload: 3, Set: 2, Simulate: 2 },
    ...{ Change: 1, Deactivate: 1, Enable: 1, Reset: 1, Resync: 1 },
  });
});
