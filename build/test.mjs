// Runs every check: types, lint, and the tests in Node.js, in the browser and of the whole application.
import { buildApplication, runTool, setUp } from './set-up.mjs';

process.env.TESSARY_BROWSER = setUp();
buildApplication();
runTool('tsc');
runTool('biome', 'ci');
runTool('vitest', 'run');
