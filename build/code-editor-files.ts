import { cpSync } from 'node:fs';
import { join, resolve } from 'node:path';
import type { Plugin } from 'vite';

export const codeEditorFolder = resolve('node_modules/ace-builds/src-min-noconflict');

/** What the editor loads for launch scripts: the application edits nothing else. */
const inApplication = ['ext-language_tools.js', 'ext-searchbox.js', 'mode-sh.js', 'snippets/sh.js'];

/** Puts what the code editor loads by and by into the page's folder `code-editor`: all languages beside a server, a few in the built page. */
export const codeEditorFiles = (): Plugin => ({
  name: 'code-editor-files',
  configureServer({ middlewares }) {
    middlewares.use((request, _response, next) => {
      request.url = request.url?.replace(/^\/code-editor\//, `/@fs/${codeEditorFolder}/`);
      next();
    });
  },
  writeBundle({ dir = '' }) {
    for (const file of inApplication) cpSync(join(codeEditorFolder, file), join(dir, 'code-editor', file));
  },
});
