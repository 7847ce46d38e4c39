import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import util from 'node:util';

/**
 * Runs before the tools that `package.json` starts with `node --import`: installs missing packages, reads `.env`, builds the
 * artwork, and lets Node.js load TypeScript. It uses no packages itself, because none may be installed yet.
 */
const root = join(dirname(fileURLToPath(import.meta.url)), '../..');

function stop(message) {
  console.error(message);
  process.exit(1);
}

function checkNode() {
  const { engines } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
  const wanted = engines.node
    .replace(/[^\d.]/g, '')
    .split('.')
    .map(Number);
  const found = process.versions.node.split('.').map(Number);
  if (found[0] > wanted[0] || (found[0] === wanted[0] && found[1] >= wanted[1])) return;
  stop(`Kindlewick needs Node.js ${wanted.join('.')} or newer; this is ${process.versions.node}.`);
}

function readSettings() {
  const path = join(root, '.env');
  if (!existsSync(path)) return;
  try {
    const text = readFileSync(path, 'utf8');
    const wrong = text.split(/\r?\n/).findIndex((line) => !/^\s*(#.*|(export\s+)?[\w.]+\s*=.*)?$/.test(line));
    if (wrong >= 0) stop(`.env, line ${wrong + 1}: expected KEY=value or a comment.`);
    for (const [name, value] of Object.entries(util.parseEnv(text))) {
      process.env[name] ??= value.replaceAll('\\$', '$'); // as Expo reads it
    }
  } catch (error) {
    stop(`.env cannot be read: ${error.message}`);
  }
}

const packagesIn = (path) =>
  existsSync(path) ? JSON.parse(readFileSync(path, 'utf8')).packages : /** @type {const} */ ({});

/** npm's list of installed packages. Other package managers don't write it, and npm can't continue with their folders. */
const INSTALLED = join(root, 'node_modules/.package-lock.json');

/** The program that compiles TypeScript. No tool starts without it. */
const hasEsbuild = () => existsSync(join(root, `node_modules/@esbuild/${process.platform}-${process.arch}`));

/**
 * Optional packages aren't compared: most are for other kinds of computers, and with Node.js 22.0 to 22.11 npm never
 * installs some of the rest. esbuild's program is an optional package too. Only its folder shows whether it is there, because
 * npm succeeds even if its download has failed, and some versions then list it as installed.
 */
function isInstalled() {
  const installed = packagesIn(INSTALLED);
  return (
    hasEsbuild() &&
    Object.entries(packagesIn(join(root, 'package-lock.json'))).every(
      ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
    )
  );
}

/** Without a network npm retries for minutes and prints nothing. */
const REMINDER =
  'Still installing. npm waits for the registry; without a network only what it has cached can be installed.';

async function install() {
  // After a failed download some versions of npm list the package as installed, and `install` would never repeat it.
  const installsAll = !existsSync(INSTALLED) || !hasEsbuild();
  console.log(`Installing packages ${installsAll ? '(1 GB) ' : ''}…`);
  const reminder = setTimeout(() => console.log(REMINDER), 40_000);
  // After Ctrl-C npm removes the new packages, which takes half a minute. Another start in that time would lose packages.
  const explainWait = () => console.log('\nnpm removes the packages that it has unpacked …');
  process.on('SIGINT', explainWait);
  // `ci` deletes all packages first. `install` keeps them, but without `--no-save` it would change the lock file.
  const action = installsAll ? 'ci' : 'install --no-save';
  // No package needs its install script. One of them would spend a minute on compiling a font format that we don't use.
  const command = `npm ${action} --ignore-scripts --prefer-offline --no-fund --no-audit --loglevel=error`;
  // On Windows npm is a script, so it needs a shell. Elsewhere `exec` replaces the shell, which would end before npm does.
  const npm = spawn(process.platform === 'win32' ? command : `exec ${command}`, {
    cwd: root,
    stdio: 'inherit',
    shell: true,
  });
  const [status] = await once(npm, 'exit');
  clearTimeout(reminder);
  process.off('SIGINT', explainWait);
  if (status !== 0) stop(`"${command}" failed.`);
}

function buildArtwork() {
  const args = ['--import', 'tsx', 'artwork/build.ts'];
  const { status } = spawnSync(process.execPath, args, { cwd: root, stdio: 'inherit' });
  // This is the first step that uses packages. npm may have succeeded although a download failed or the disk was full.
  const advice = 'Where a package is missing or damaged, delete node_modules and start again.';
  if (status !== 0) stop(`"node ${args.join(' ')}" failed. ${advice}`);
}

checkNode();
readSettings();
if (!isInstalled()) await install();
buildArtwork();
await import('tsx');
