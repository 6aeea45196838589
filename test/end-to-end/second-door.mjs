// Has the application start its browser without a window and with a second door. Its address is written to the file TEST_DOOR.
import childProcess from 'node:child_process';
import { renameSync, rmSync, writeFileSync } from 'node:fs';
import { syncBuiltinESMExports } from 'node:module';

const { TEST_DOOR: door, TESSARY_BROWSER: browser } = process.env;
const { spawn } = childProcess;

childProcess.spawn = (program, args, options) => {
  if (program !== browser) return spawn(program, args, options);
  // That of a browser before is closed.
  rmSync(door, { force: true });
  const child = spawn(program, ['--headless', '--window-size=1400,900', '--remote-debugging-port=0', ...args], options);
  child.stderr.on('data', (text) => {
    const [address] = String(text).match(/ws:\S+/) ?? [];
    if (!address) return;
    writeFileSync(`${door}.next`, address);
    renameSync(`${door}.next`, door);
  });
  return child;
};
syncBuiltinESMExports();
