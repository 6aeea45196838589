// Opens the page beside simulated devices, to work on it: what changes in its sources is seen at once.
import { buildApplication, runTool, setUp } from './set-up.mjs';

setUp();
buildApplication();
runTool('tsx/dist/cli.mjs', 'test/look/work.ts');
