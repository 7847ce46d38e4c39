import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'msedge'];

const { LOCALAPPDATA = '', PROGRAMFILES = '' } = process.env;

const USUAL_PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/snap/bin/chromium',
  join(PROGRAMFILES, 'Google/Chrome/Application/chrome.exe'),
  join(LOCALAPPDATA, 'Google/Chrome/Application/chrome.exe'),
];

function findBrowser(): string | undefined {
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  const onPath = NAMES.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [...onPath, ...USUAL_PLACES].find((path) => existsSync(path));
}

const isDebian = existsSync('/etc/debian_version');

const INSTALL = isDebian
  ? 'sudo apt-get install chromium'
  : process.platform === 'darwin'
    ? 'brew install --cask google-chrome'
    : process.platform === 'win32'
      ? 'winget install Google.Chrome'
      : 'npx playwright install chromium --with-deps   and set CHROMIUM_PATH to it';

/** The browser that the journeys run in; an error tells what to do when there is none. */
export function browserPath(): string {
  const chosen = process.env.CHROMIUM_PATH;
  if (chosen) {
    if (existsSync(chosen)) return chosen;
    throw new Error(`The setting CHROMIUM_PATH names a file that is not there: ${chosen}`);
  }
  const found = findBrowser();
  if (found) return found;
  if (isDebian && process.getuid?.() === 0) {
    console.log('Installing the browser …');
    spawnSync('apt-get', ['update', '-qq'], { stdio: 'inherit' });
    spawnSync('apt-get', ['install', '-y', '-qq', '--no-install-recommends', 'chromium'], {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
    const installed = findBrowser();
    if (installed) return installed;
  }
  throw new Error(`The journeys need Chromium or Chrome. Install it with:  ${INSTALL}`);
}
