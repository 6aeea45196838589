import { existsSync } from 'node:fs';
import { expect, test } from 'vitest';
import { editorLanguages, modeOf } from './editor-languages.ts';

test('the embedded editor knows every language', () => {
  const unknown = editorLanguages.filter(({ value }) => !existsSync(`node_modules/ace-builds/src-min-noconflict/mode-${modeOf(value)}.js`));
  expect(unknown).toEqual([]);
  expect(editorLanguages).toHaveLength(163);
});
