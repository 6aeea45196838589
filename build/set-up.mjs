// Makes a checkout ready to run: its packages, a browser and the built application. Runs before anything is installed, so it uses Node.js alone.
import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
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

/** Runs a program of an installed package. */
export const runTool = (name, ...args) => run('npx', [name, ...args], { shell: process.platform === 'win32' });

/** Gives the path of the browser that shows the application's window. */
export function setUp() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) stop(`Tessary needs Node.js 20.19 or newer; this is ${process.version}.`);
  installPackages();
  return findBrowser();
}

export function installPackages() {
  const wanted = readFileSync('package-lock.json', 'utf8');
  const record = 'node_modules/.installed-lock.json';
  if (existsSync(record) && readFileSync(record, 'utf8') === wanted) return;
  run('npm', ['ci'], { shell: process.platform === 'win32' });
  writeFileSync(record, wanted);
}

/** Builds the application when its sources have changed since the last time. */
export function buildApplication() {
  const record = 'dist/built-from.txt';
  const folders = ['build', 'main', 'bridge', 'service-client', 'ui', 'ui-kit', 'docs'];
  const sources = ['package-lock.json', ...folders.filter(existsSync).flatMap(listFiles)];
  // The vendor's domains go into the service documents.
  const domains = Object.keys(process.env).filter((name) => name.startsWith('BRENN_DOMAIN_'));
  const state = [
    ...sources.map((file) => `${file} ${statSync(file).mtimeMs}`),
    ...domains.map((name) => `${name} ${process.env[name]}`),
  ].join('\n');
  if (existsSync(record) && readFileSync(record, 'utf8') === state) return;
  runTool('tsx', 'build/build.ts');
  writeFileSync(record, state);
}

const listFiles = (folder) =>
  readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name);
    return entry.isDirectory() ? listFiles(path) : [path];
  });

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'microsoft-edge', 'microsoft-edge-stable'];

const usualPlaces = {
  linux: ['/snap/bin/chromium', '/opt/google/chrome/chrome', '/opt/microsoft/msedge/msedge'],
  darwin: ['Chromium', 'Google Chrome', 'Microsoft Edge'].map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`),
  win32: ['PROGRAMFILES', 'PROGRAMFILES(X86)', 'LOCALAPPDATA']
    .map((variable) => process.env[variable])
    .filter(Boolean)
    .flatMap((folder) =>
      ['Google\\Chrome\\Application\\chrome.exe', 'Microsoft\\Edge\\Application\\msedge.exe', 'Chromium\\Application\\chrome.exe'].map(
        (file) => join(folder, file),
      ),
    ),
};

function canRun(file) {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

function findBrowser() {
  const chosen = process.env.TESSARY_BROWSER;
  if (chosen) return canRun(chosen) ? chosen : stop(`TESSARY_BROWSER names ${chosen}, which is not a program.`);
  const folders = (process.env.PATH ?? '').split(delimiter);
  const candidates = [...names.flatMap((name) => folders.map((folder) => join(folder, name))), ...(usualPlaces[process.platform] ?? [])];
  return candidates.find(canRun) ?? installBrowser();
}

function installBrowser() {
  const mayInstall = process.getuid?.() === 0 && canRun('/usr/bin/apt-get');
  if (!mayInstall)
    stop(
      'Tessary shows its window with Chromium, Google Chrome or Microsoft Edge: install one of them, or set TESSARY_BROWSER to its path.',
    );
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  run('apt-get', ['update', '-q'], { env });
  run('apt-get', ['install', '-qy', '--no-install-recommends', 'chromium', 'chromium-sandbox', 'fonts-liberation'], { env });
  return '/usr/bin/chromium';
}
