// Everything that the application needs at run time goes to dist/: the documents, the page and the main process.
import { cpSync, writeFileSync } from 'node:fs';
import { build } from 'vite';
import { attributionsPage } from './attributions.ts';
import { buildDocuments } from './documents.ts';
import { writeClassTypes } from './kit-styles/vite-plugin.ts';
import { pagePlugins } from './page-plugins.ts';

writeClassTypes();

const quiet = { configFile: false, logLevel: 'warn' } as const;

await Promise.all([
  buildDocuments(['service-client/models', 'service-client/catalogue'], 'dist/documents'),
  build({
    ...quiet,
    root: 'ui',
    base: './',
    plugins: pagePlugins(),
    build: {
      outDir: '../dist/page',
      emptyOutDir: true,
      // It comes from this computer.
      chunkSizeWarningLimit: 2000,
      rolldownOptions: { input: ['ui/index.html', 'ui/stopped.html'] },
    },
  }),
  build({
    ...quiet,
    ssr: { noExternal: true },
    build: {
      ssr: 'main/main.ts',
      outDir: 'dist/main',
      emptyOutDir: true,
      target: 'node20',
      rolldownOptions: { output: { entryFileNames: 'main.js' } },
    },
  }),
]);

// What Settings offers to read. The pictures belong to the README.
cpSync('docs', 'dist/page/docs', { recursive: true, filter: (file) => !file.endsWith('.png') });
writeFileSync('dist/page/docs/attributions.html', attributionsPage());
