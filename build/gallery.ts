// Shows the component kit in the browser, and takes over what changes in its sources.
import { defineConfig } from 'vite';
import { pagePlugins } from './page-plugins.ts';

export default defineConfig({ root: 'ui-kit', plugins: pagePlugins(), server: { open: true } });
