import { bundle, runnable } from './bundle';

const TIME = ['Date', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate'];
const BROWSER = ['globalThis', 'window', 'self', 'document', 'navigator', 'location', 'localStorage'];
const SERVICES = [
  'crypto',
  'Math',
  'fetch',
  'FileReader',
  'EventSource',
  'console',
  'sendOverNetwork',
  'people',
  'onToast',
  'onUnsentPhoto',
];

const APP = 'tools/simulate/app/index.ts';
/** The small world of a run has few homes, and results go on all the same. */
const appScript = bundle(APP).replace(/\b(RESULTS_PER_PAGE) = \d+/, '$1 = 4');

const runnableApp = (script: string) =>
  runnable<typeof import('./app')>(APP, script, [...TIME, ...BROWSER, ...SERVICES]);

/** The app without its screens, as a browser runs it. Each call is a start of the app, with modules of its own. */
export const startApp = runnableApp(appScript);

/** The same with a fault: one of its functions, by the name that it has in its module, does something else. */
export function withFault(name: string, replacement: string): typeof startApp {
  const end = appScript.lastIndexOf('return __toCommonJS(');
  const isThere = new RegExp(`(function\\*?|var) ${name}\\b`).test(appScript);
  if (!isThere || end < 0) throw new Error(`The app has no ${name} to plant a fault in`);
  return runnableApp(`${appScript.slice(0, end)}${name} = ${replacement};\n${appScript.slice(end)}`);
}

const MARKETPLACE = 'tools/simulate/marketplace.ts';

/** The sandbox on the time of a run. Each call is a marketplace of its own. */
export const startMarketplace = runnable<typeof import('./marketplace')>(
  MARKETPLACE,
  bundle(MARKETPLACE, { platform: 'node', packages: 'external' }),
  [...TIME, 'require'],
);
