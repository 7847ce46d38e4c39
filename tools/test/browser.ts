import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';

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
  return [...onPath, ...USUAL_PLACES, chromium.executablePath()].find((path) => existsSync(path));
}

function playwright(...args: string[]) {
  spawnSync(process.execPath, [require.resolve('@playwright/test/cli'), ...args], { stdio: 'inherit' });
}

/** False on Ubuntu, where the package `chromium` doesn't contain the browser. */
const isDebian = () =>
  existsSync('/etc/os-release') && /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8'));

function installBrowser(): string | undefined {
  console.log('Installing the browser …');
  const isRoot = process.getuid?.() === 0;
  // Tries Debian's package first, because a CI computer may have access to nothing else.
  if (isRoot && isDebian()) {
    spawnSync('apt-get', ['update', '-qq'], { stdio: 'inherit' });
    spawnSync('apt-get', ['install', '-y', '-qq', '--no-install-recommends', 'chromium'], {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
    const installed = findBrowser();
    if (installed) return installed;
  } else if (isRoot) {
    playwright('install-deps', 'chromium');
  }
  playwright('install', 'chromium', '--no-shell');
  return findBrowser();
}

/** Returns the path of the browser for the journeys. Installs one if there is none. */
export function browserPath(): string {
  const chosen = process.env.CHROMIUM_PATH;
  if (chosen) {
    if (existsSync(chosen)) return chosen;
    throw new Error(`The setting CHROMIUM_PATH names a file that is not there: ${chosen}`);
  }
  const found = findBrowser() ?? installBrowser();
  if (found) return found;
  throw new Error(
    'The journeys need a browser, and none could be installed. Install Chrome or Chromium; if it is not found then, name its file in the setting CHROMIUM_PATH.',
  );
}
