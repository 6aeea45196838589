// Opens the gallery of the component kit.
import { installPackages, runTool } from './set-up.mjs';

installPackages();
runTool('vite', '--config', 'build/gallery.ts');
