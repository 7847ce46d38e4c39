import { resolve } from 'node:path';
import { compileFunction } from 'node:vm';
import { type BuildOptions, buildSync } from 'esbuild';

const ROOT = resolve(__dirname, '../..');

/** Bundles a module into the body of a function that gives its exports. What stands in `globals` is what its caller says. */
function compile<Exports>(entry: string, globals: readonly string[], options: BuildOptions) {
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
  const run = compileFunction(`${script.text}\nreturn exported;`, [...globals], { filename: entry });
  return (given: Record<string, unknown>) => run(...globals.map((name) => given[name])) as Exports;
}

const TIME = ['Date', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate'];
const BROWSER = ['globalThis', 'window', 'self', 'document', 'navigator', 'location', 'localStorage'];
const SERVICES = [
  'crypto',
  'Math',
  'fetch',
  'FileReader',
  'EventSource',
  'console',
  'line',
  'people',
  'onToast',
];

/** The app without its screens, as a browser runs it. Each call is a start of the app, with modules of its own. */
export const startApp = compile<typeof import('./app')>(
  'tools/simulate/app/index.ts',
  [...TIME, ...BROWSER, ...SERVICES],
  {
    platform: 'browser',
    alias: { 'react-native': 'react-native-web' },
    resolveExtensions: ['.web.ts', '.web.js', '.ts', '.tsx', '.js', '.json'],
    loader: { '.jpg': 'empty', '.png': 'empty', '.svg': 'empty' },
  },
);

/** The sandbox on the time of a run. Each call is a marketplace of its own. */
export const startMarketplace = compile<typeof import('./marketplace')>(
  'tools/simulate/marketplace.ts',
  [...TIME, 'require'],
  { platform: 'node', packages: 'external' },
);
