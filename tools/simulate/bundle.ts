import { resolve } from 'node:path';
import { compileFunction } from 'node:vm';
import { type BuildOptions, buildSync } from 'esbuild';

const ROOT = resolve(__dirname, '../..');

/** For modules that import the app. Bundles the browser's version, without images. */
const APP_OPTIONS: BuildOptions = {
  platform: 'browser',
  alias: { 'react-native': 'react-native-web' },
  resolveExtensions: ['.web.ts', '.web.js', '.ts', '.tsx', '.js', '.json'],
  loader: { '.jpg': 'empty', '.png': 'empty', '.svg': 'empty' },
};

/** Bundles a module into one script, which leaves its exports in `exported`. */
export function bundle(entry: string, options = APP_OPTIONS) {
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

/** Compiles a script. Each call of the result runs it anew, with the caller's values for the names in `globals`. */
export function runnable<Exports>(name: string, script: string, globals: readonly string[]) {
  const run = compileFunction(`${script}\nreturn exported;`, [...globals], { filename: name });
  return (given: Record<string, unknown>) => run(...globals.map((global) => given[global])) as Exports;
}

/** Loads a module that imports the app. Bundles it first, because Node.js can't run the app's files directly. */
export const requireBundled = <Exports>(entry: string) =>
  runnable<Exports>(entry, bundle(entry), ['window'])({});
