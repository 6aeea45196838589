// Opens the gallery of the component kit.
import { installPackages, runTool } from './set-up.mjs';

installPackages();
runTool('vite/bin/vite.js', '--config', 'build/gallery.ts');
