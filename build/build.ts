// Everything that the application needs at run time goes to dist/: the documents, the page and the main process.
import { build } from 'vite';
import { buildDocuments } from './documents.ts';
import { writeClassTypes } from './kit-styles/vite-plugin.ts';
import { packagesIn } from './packages.ts';
import { pagePlugins } from './page-plugins.ts';
import { writeReading } from './reading.tsx';

writeClassTypes();

const quiet = { configFile: false, logLevel: 'warn' } as const;

const [page, main] = await Promise.all([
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
  buildDocuments(['service-client/models', 'service-client/catalogue'], 'dist/documents'),
]);

writeReading('dist/page/docs', { ofWindow: packagesIn(page), besideIt: packagesIn(main) });
