// Runs every check: types, lint, and the tests in Node.js, in the browser and of the whole application.
// A path chooses the tests: npm test -- ui-kit/forms/button
import { buildApplication, runTool, setUp } from './set-up.mjs';

setUp();
buildApplication();
runTool('typescript/bin/tsc');
runTool('@biomejs/biome/bin/biome', 'ci');
runTool('vitest/vitest.mjs', 'run', ...process.argv.slice(2));
