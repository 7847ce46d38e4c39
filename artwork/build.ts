import { createHash } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { mkdir, rename, rm, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { buildSync } from 'esbuild';

/**
 * Draws all artwork of the app into a folder that isn't committed. Does nothing if the code and data of the drawings haven't
 * changed.
 */
const ROOT = join(__dirname, '..');
const OUT = join(ROOT, 'app', 'assets', 'generated');
const STAMP = join(OUT, 'stamp.json');

/** Files for the browser's page itself are in `public/`, next to the page. */
const pathOf = (file: string) => join(file.startsWith('public/') ? ROOT : OUT, file);

/** A hash of all code and data of the drawings, and of the versions of their packages. */
function inputsStamp() {
  const { metafile } = buildSync({
    entryPoints: [__filename],
    absWorkingDir: ROOT,
    bundle: true,
    write: false,
    metafile: true,
    platform: 'node',
    packages: 'external',
  });
  const hash = createHash('sha256');
  for (const file of ['package-lock.json', ...Object.keys(metafile.inputs)]) {
    hash.update(file).update(readFileSync(join(ROOT, file)));
  }
  return hash.digest('hex');
}

function isUpToDate(stamp: string) {
  if (!existsSync(STAMP)) {
    return false;
  }
  const last: { stamp: string; files: string[] } = JSON.parse(readFileSync(STAMP, 'utf8'));
  return last.stamp === stamp && last.files.every((file) => existsSync(pathOf(file)));
}

/** Replaces a file in one step, so that a bundler or another build never reads half of it. */
async function put(file: string, content: Buffer | string) {
  const path = pathOf(file);
  const unfinished = `${path}.${process.pid}`;
  await mkdir(dirname(path), { recursive: true });
  await writeFile(unfinished, content);
  await rename(unfinished, path);
  return file;
}

async function build() {
  const stamp = inputsStamp();
  if (isUpToDate(stamp)) {
    return;
  }
  const started = Date.now();
  const { artwork } = await import('./artwork');
  await rm(STAMP, { force: true });
  const files = await Promise.all(artwork().map(async ({ file, make }) => put(file, await make())));
  await put('stamp.json', JSON.stringify({ stamp, files }));
  console.log(`Drew ${files.length} files of artwork in ${((Date.now() - started) / 1000).toFixed(1)} s.`);
}

build().catch((error) => {
  console.error(error);
  process.exitCode = 1;
});
