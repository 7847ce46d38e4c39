import { resolve } from 'node:path';
import { compileFunction } from 'node:vm';
import { type BuildOptions, buildSync } from 'esbuild';

const ROOT = resolve(__dirname, '../..');

/** For what imports the app: as a browser runs it, without its pictures. */
const OF_THE_APP: BuildOptions = {
  platform: 'browser',
  alias: { 'react-native': 'react-native-web' },
  resolveExtensions: ['.web.ts', '.web.js', '.ts', '.tsx', '.js', '.json'],
  loader: { '.jpg': 'empty', '.png': 'empty', '.svg': 'empty' },
};

/** Bundles a module into one script, which leaves its exports in `exported`. */
export function bundle(entry: string, options = OF_THE_APP) {
  const [script] = buildSync({
    entryPoints: [resolve(ROOT, entry)],
    bundle: true,
    write: false,
    format: 'iife',
    globalName: 'exported',
    define: { __DEV__: 'false', 'process.env.NODE_ENV': '"production"' },
    logLevel: 'error',
    ...options,
  }).outputFiles!;
  return script.text;
}

/** Each call runs the whole script. What stands in `globals` is then what the caller gives. */
export function runnable<Exports>(name: string, script: string, globals: readonly string[]) {
  const run = compileFunction(`${script}\nreturn exported;`, [...globals], { filename: name });
  return (given: Record<string, unknown>) => run(...globals.map((global) => given[global])) as Exports;
}

/** A module that imports the app, which Node.js can't run as it stands. */
export const requireBundled = <Exports>(entry: string) =>
  runnable<Exports>(entry, bundle(entry), ['window'])({});
