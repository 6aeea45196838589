/*
 * Checks that each language of the list has a mode file in the folder that the build names, and
 * that none drops out unnoticed.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { codeEditorFolder } from '../../../build/code-editor-files.ts';
import { editorLanguages, modeOf } from './editor-languages.ts';

test('there is a file for every language', () => {
  const missing = editorLanguages.filter(({ value }) => !existsSync(join(codeEditorFolder, `mode-${modeOf(value)}.js`)));
  expect(missing).toEqual([]);
  expect(editorLanguages).toHaveLength(163);
});
