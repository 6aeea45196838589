/*
 * Checks how a typed text is split into property, operator and value against one small model,
 * through `typedToken`. One table holds texts that make a token, the other those that stay
 * incomplete or need an editor.
 */
import { expect, test } from 'vitest';
import { buildFilterModel } from './build-filter-model.ts';
import { typedToken } from './parse-typed-text.ts';

const model = buildFilterModel({
  filteringProperties: [
    { key: 'name', propertyLabel: 'Name', operators: ['=', '!=', ':', '!:'] },
    { key: 'share', propertyLabel: 'Name of share', operators: ['=', '!='] },
    { key: 'storage', propertyLabel: 'Storage', operators: ['>', '>=', '<', '<='], defaultOperator: '>' },
    { key: 'services', propertyLabel: 'Services', operators: [{ operator: '=', tokenType: 'enum' }] },
  ],
  filteringOptions: [{ propertyKey: 'name', value: 'd-1', label: 'Harbour gate 4' }],
  query: { operation: 'and', tokens: [] },
});

// `Storage > =4` shows that an operator must be unbroken: `>` is taken and `=4` is left as the
// value.
test.each([
  ['Name = web', 'name', '=', 'web'],
  ['name!=web', 'name', '!=', 'web'],
  ['Name !: web = 4 ', 'name', '!:', 'web = 4'],
  ['Name = harbour gate 4', 'name', '=', 'd-1'],
  ['Name of share = photos', 'share', '=', 'photos'],
  ['Storage >= 4', 'storage', '>=', '4'],
  ['Storage > =4', 'storage', '>', '=4'],
  ['web', undefined, ':', 'web'],
  ['!: web', undefined, '!:', 'web'],
  ['::1', undefined, ':', '::1'],
  ['Name', undefined, ':', 'Name'],
  ['Names = web', undefined, ':', 'Names = web'],
])('"%s" looks in %s for %s %s', (text, propertyKey, operator, value) => {
  const token = typedToken(text, model);
  expect([token?.property?.propertyKey, token?.operator, token?.value]).toEqual([propertyKey, operator, value]);
});

// `Name !` may still become `!=` or `!:`, and `Services = Time` is complete as a text but asks for
// an enum.
test.each(['', '  ', '!:', 'Name ', 'Name !', 'Name !=', 'Name = ', 'Services = Time'])('"%s" is no token yet', (text) => {
  expect(typedToken(text, model)).toBeUndefined();
});
