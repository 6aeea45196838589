import { existsSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { copyCodeEditorFiles } from '../../../build/code-editor-files.ts';
import { editorLanguages, modeOf } from './editor-languages.ts';

test('the built page has a file for every language', () => {
  const folder = mkdtempSync(join(tmpdir(), 'code-editor-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  copyCodeEditorFiles(folder);
  const missing = editorLanguages.filter(({ value }) => !existsSync(join(folder, `mode-${modeOf(value)}.js`)));
  expect(missing).toEqual([]);
  expect(editorLanguages).toHaveLength(163);
});
