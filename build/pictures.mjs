// Takes the pictures and films of the guides, and the pictures of the README, again.
import { spawnSync } from 'node:child_process';
import { buildApplication, install, runTool, setUp } from './set-up.mjs';

setUp();
if (spawnSync('ffmpeg', ['-version']).error) install(['ffmpeg'], 'The films are made with ffmpeg: install it first.');
buildApplication();
runTool('tsx/dist/cli.mjs', 'test/look/guides/take.ts');
