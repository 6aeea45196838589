// Shows the component kit in the browser, and takes over what changes in its sources.
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';
import { codeEditorFiles } from './code-editor-files.ts';
import { kitStyles } from './kit-styles/vite-plugin.ts';

export default defineConfig({ root: 'ui-kit', plugins: [kitStyles(), codeEditorFiles(), react()], server: { open: true } });
