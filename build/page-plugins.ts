import react from '@vitejs/plugin-react';
import { codeEditorFiles } from './code-editor-files.ts';
import { kitStyles } from './kit-styles/vite-plugin.ts';

/** What Vite needs for a page that is made of the component kit. */
export const pagePlugins = () => [kitStyles(), codeEditorFiles(), react()];
