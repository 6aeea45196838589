// Opens the gallery of the component kit.
import { runTool, setUp } from './set-up.mjs';

const browser = setUp();
// Vite opens what these name. On macOS that is an application, not the program in it.
process.env.BROWSER ??= browser.replace(/\.app\/.*/, '.app');
// Chromium refuses to start as root otherwise.
if (process.getuid?.() === 0) process.env.BROWSER_ARGS = '--no-sandbox';
runTool('vite/bin/vite.js', '--config', 'build/gallery.ts');
