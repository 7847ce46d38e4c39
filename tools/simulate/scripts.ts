import { bundle, runnable } from './bundle';

/** Names of globals. `phone.ts` gives the app its own values for them, such as the simulated clock. */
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
/** Shortens the pages of search results, because a run's world has too few homes for a second page of the usual length. */
const appScript = bundle(APP).replace(/\b(RESULTS_PER_PAGE) = \d+/, '$1 = 4');

const runnableApp = (script: string) =>
  runnable<typeof import('./app')>(APP, script, [...TIME, ...BROWSER, ...SERVICES]);

/** Starts the browser's version of the app without its user interface. Each call loads all modules anew. */
export const startApp = runnableApp(appScript);

/** Like `startApp`, with a planted fault: the replacement takes the place of the function with this name. */
export function withFault(name: string, replacement: string): typeof startApp {
  const end = appScript.lastIndexOf('return __toCommonJS(');
  const isThere = new RegExp(`(function\\*?|var) ${name}\\b`).test(appScript);
  if (!isThere || end < 0) throw new Error(`The app has no ${name} to plant a fault in`);
  return runnableApp(`${appScript.slice(0, end)}${name} = ${replacement};\n${appScript.slice(end)}`);
}

const MARKETPLACE = 'tools/simulate/marketplace.ts';

/** Starts a sandbox that uses the clock of the runs. Each call loads all modules anew. */
export const startMarketplace = runnable<typeof import('./marketplace')>(
  MARKETPLACE,
  bundle(MARKETPLACE, { platform: 'node', packages: 'external' }),
  [...TIME, 'require'],
);
