// Makes a checkout ready to run: its packages, a browser and the built application. Runs before anything is installed, so it uses Node.js alone.
import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { homedir } from 'node:os';
import { delimiter, join } from 'node:path';

/** Ends the program when a step fails: the step has said why. */
function run(command, args, options = {}) {
  const { status, error } = spawnSync(command, args, { stdio: 'inherit', ...options });
  if (error) stop(`${command} cannot be started: ${error.message}`);
  if (status !== 0) process.exit(status ?? 1);
}

function stop(sentence) {
  console.error(sentence);
  process.exit(1);
}

/** Runs a program of an installed package, such as `vitest/vitest.mjs`. */
export const runTool = (file, ...args) => run(process.execPath, [join('node_modules', file), ...args]);

export function setUp() {
  installPackages();
  return findBrowser();
}

export function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  // For others, npm leaves out a part of the build tool.
  const isUsable = major === 20 ? minor >= 19 : major > 22 || (major === 22 && minor >= 12);
  if (!isUsable) stop(`Tessary needs Node.js 22.12 or newer, or version 20 from 20.19 on; this is ${process.version}.`);
  const wanted = readFileSync('package-lock.json', 'utf8');
  const record = 'node_modules/.installed-lock.json';
  if (existsSync(record) && readFileSync(record, 'utf8') === wanted) return;
  needsOwner();
  // On Windows, npm is a script for the shell. Without the option, NODE_ENV=production leaves out the tools.
  run('npm ci --include=dev', [], { shell: true });
  writeFileSync(record, wanted);
}

function may(path, right) {
  try {
    accessSync(path, right);
    return true;
  } catch {
    return false;
  }
}

function needsOwner() {
  if (!may('.', constants.W_OK)) stop(`Tessary has to be built anew. Let the owner of ${process.cwd()} run "npm start" there once.`);
}

/** Builds the application when its sources have changed since the last time. */
export function buildApplication() {
  const record = 'dist/built-from.txt';
  const folders = ['build', 'main', 'bridge', 'service-client', 'ui', 'ui-kit', 'docs'];
  const sources = ['package-lock.json', ...folders.filter(existsSync).flatMap(listFiles)];
  const state = sources.map((file) => `${file} ${statSync(file).mtimeMs}`).join('\n');
  if (existsSync(record) && readFileSync(record, 'utf8') === state) return;
  needsOwner();
  runTool('tsx/dist/cli.mjs', 'build/build.ts');
  writeFileSync(record, state);
}

const listFiles = (folder) =>
  readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name);
    return entry.isDirectory() ? listFiles(path) : [path];
  });

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'microsoft-edge', 'microsoft-edge-stable'];

const usualPlaces = {
  linux: [
    '/opt/google/chrome/chrome',
    '/opt/microsoft/msedge/msedge',
    ...['/var/lib', join(homedir(), '.local/share')].flatMap((folder) =>
      ['org.chromium.Chromium', 'com.google.Chrome', 'com.microsoft.Edge'].map((name) => join(folder, 'flatpak/exports/bin', name)),
    ),
    '/snap/bin/chromium',
  ],
  darwin: ['/Applications', join(homedir(), 'Applications')].flatMap((folder) =>
    ['Chromium', 'Google Chrome', 'Microsoft Edge'].map((name) => join(folder, `${name}.app/Contents/MacOS/${name}`)),
  ),
  win32: ['PROGRAMFILES', 'PROGRAMFILES(X86)', 'LOCALAPPDATA']
    .map((variable) => process.env[variable])
    .filter(Boolean)
    .flatMap((folder) =>
      ['Google\\Chrome\\Application\\chrome.exe', 'Microsoft\\Edge\\Application\\msedge.exe', 'Chromium\\Application\\chrome.exe'].map(
        (file) => join(folder, file),
      ),
    ),
};

/** A snap may do less than other browsers. Ubuntu's `chromium-browser` opens one as well. */
const isSnap = (file) => /\/snap\/bin\/|\/chromium-browser$/.test(file);

const canRun = (file) => may(file, constants.X_OK);

/** Gives the path of the browser that shows the application's window. */
export function findBrowser() {
  const chosen = process.env.TESSARY_BROWSER;
  if (chosen) return canRun(chosen) ? chosen : stop(`TESSARY_BROWSER names ${chosen}, which is not a program.`);
  const folders = (process.env.PATH ?? '').split(delimiter);
  const places = [...names.flatMap((name) => folders.map((folder) => join(folder, name))), ...(usualPlaces[process.platform] ?? [])];
  const browsers = places.filter(canRun);
  return browsers.find((file) => !isSnap(file)) ?? browsers[0] ?? installBrowser();
}

function installBrowser() {
  install(
    ['chromium', 'chromium-sandbox', 'fonts-liberation'],
    'Tessary shows its window with Chromium, Google Chrome or Microsoft Edge: install one of them, or set TESSARY_BROWSER to its path.',
  );
  return '/usr/bin/chromium';
}

/** Installs packages of Debian. Where that cannot be, `advice` tells what to do. */
export function install(packages, advice) {
  const mayInstall = process.getuid?.() === 0 && canRun('/usr/bin/apt-get');
  if (!mayInstall) stop(advice);
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  run('apt-get', ['update', '-q'], { env });
  run('apt-get', ['install', '-qy', '--no-install-recommends', ...packages], { env });
}
