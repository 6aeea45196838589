// Measures the service client.
import { installPackages, runTool } from './set-up.mjs';

installPackages();
runTool('tsx', 'test/bench/bench.ts');
