// Runs every check: types, lint, and the tests in Node.js, in the browser and of the whole application.
// A path chooses the tests: npm test -- ui-kit/forms/button
import { buildApplication, runTool, setUp } from './set-up.mjs';

process.env.TESSARY_BROWSER = setUp();
buildApplication();
runTool('tsc');
runTool('biome', 'ci');
runTool('vitest', 'run', ...process.argv.slice(2));
