// Measures the service client.
import { installPackages, runTool } from './set-up.mjs';

installPackages();
runTool('tsx/dist/cli.mjs', 'test/bench/bench.ts');
