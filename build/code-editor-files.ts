import { cpSync } from 'node:fs';
import { basename, join, resolve } from 'node:path';
import type { Plugin } from 'vite';

const source = resolve('node_modules/ace-builds/src-min-noconflict');
const unused = /^(ace|ext-(?!language_tools|searchbox).*|keybinding-.*|theme-.*)\.js$/;

/** Puts the languages of the code editor, and what checks them, into the page's folder `code-editor`. An editor asks for them by name. */
export const codeEditorFiles = (): Plugin => ({
  name: 'code-editor-files',
  configureServer({ middlewares }) {
    middlewares.use((request, _response, next) => {
      request.url = request.url?.replace(/^\/code-editor\//, `/@fs/${source}/`);
      next();
    });
  },
  writeBundle({ dir = '' }) {
    copyCodeEditorFiles(join(dir, 'code-editor'));
  },
});

export const copyCodeEditorFiles = (folder: string) =>
  cpSync(source, folder, { recursive: true, filter: (file) => !unused.test(basename(file)) });
