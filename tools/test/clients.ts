import { existsSync, readdirSync, statSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { stop } from '../start/settings';
import { readable, run, type Step } from './steps';

const ROOT = resolve(__dirname, '../..');
const EXPO = 'expo/bin/cli';

type Client = Step & {
  /** The folder of the built client, relative to the project's root. */
  folder: string;
  sources: readonly string[];
};

const appSources = [
  ...['app', 'public', 'index.ts'],
  ...['app.config.ts', 'babel.config.js', 'metro.config.js', 'package-lock.json'],
];

export const appClient: Client = {
  name: 'browser bundle',
  folder: 'build/web',
  sources: appSources,
  script: [EXPO, 'export', '--platform', 'web', '--output-dir', 'build/web'],
};

export const galleryClient: Client = {
  name: 'gallery bundle',
  folder: 'build/gallery',
  sources: [...appSources, 'tools/gallery'],
  script: [EXPO, 'export', '--platform', 'web', '--output-dir', 'build/gallery'],
  env: { FIRST_PAGE: 'gallery' },
};

/** The time of the last change in a file or folder, in ms. A folder's own time changes when files are added or deleted. */
function lastChange(path: string): number {
  if (!existsSync(path)) return 0;
  const own = statSync(path);
  if (!own.isDirectory()) return own.mtimeMs;
  const changes = readdirSync(path)
    .filter((name) => !/\.test\.tsx?$/.test(name))
    .map((name) => lastChange(join(path, name)));
  return Math.max(own.mtimeMs, ...changes);
}

function isUpToDate({ folder, sources }: Client) {
  // Expo writes this file at the end of a build.
  const end = join(ROOT, folder, 'metadata.json');
  const change = Math.max(...sources.map((path) => lastChange(join(ROOT, path))));
  return existsSync(end) && statSync(end).mtimeMs > change;
}

/** Builds the client if it is missing or older than its sources. Returns its folder. */
export async function buildIfOutdated(client: Client): Promise<string> {
  if (!isUpToDate(client)) {
    console.log(`Building ${client.folder} …`);
    const { failed, output } = await run(client);
    if (failed) stop(readable(output));
  }
  return join(ROOT, client.folder);
}
