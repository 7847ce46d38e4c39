import { existsSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { chromium } from '@playwright/test';
import { SCENES } from '../../app/model/navigation/scenes';
import { DIALECTS, dialectNames, isDialect } from '../../sandbox/server/dialect';
import { SIGN_INS } from '../../sandbox/worlds/signIns';
import { stop } from '../start/settings';
import { browserPath } from '../test/browser';
import { appClient, buildIfOutdated } from '../test/clients';
import { type Log, VISITOR, wanderAs } from './wander';

/** Uses the built client at random while requests fail: `npm run wander -- [member …] [--seed] [--steps]`. */

const BROWSERS = 3;
/** Images and helper threads aren't needed here, and would take half of the processor's time. */
const BROWSER_FLAGS = [
  '--disable-gpu',
  '--blink-settings=imagesEnabled=false',
  '--js-flags=--single-threaded-gc',
];
const EVERYBODY = [...Object.keys(SIGN_INS).map((email) => email.split('@')[0]), VISITOR];

async function main() {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      seed: { type: 'string', default: String(Date.now() % 100_000) },
      steps: { type: 'string', default: '3000' },
      client: { type: 'string' },
      /** The dialect of the marketplace's replies, if not the usual one. */
      dialect: { type: 'string' },
    },
  });
  const { seed } = values;
  const steps = Number(values.steps);
  if (!Number.isInteger(steps) || steps < 1) stop('--steps takes a whole number above 0.');
  if (values.dialect && !isDialect(values.dialect))
    stop(`--dialect takes one of ${dialectNames.join(', ')}.`);
  const dialect = isDialect(values.dialect) ? DIALECTS[values.dialect] : undefined;
  const client = values.client ?? (await buildIfOutdated(appClient));
  if (!existsSync(client)) stop(`No client in ${client}.`);

  const log: Log = {
    reached: new Set(),
    findings: new Map(),
    async report(finding, trail, page) {
      const path = `build/wander/${seed}-${log.findings.size}.png`;
      console.log(`\n✗ ${finding.slice(0, 600)}\n  ${[...trail, path].join('\n  ')}\n`);
      // Fails if the page has crashed or closed.
      await page.screenshot({ path, style: 'body { opacity: 1 !important }' }).catch(() => {});
    },
  };

  const waiting = positionals.length ? positionals : [...EVERYBODY];
  // Ctrl-C ends the run with what it has found so far.
  const interruption = new AbortController();
  const { signal } = interruption;
  process.on('SIGINT', () => interruption.abort());

  async function work() {
    const browser = await chromium.launch({
      executablePath: browserPath(),
      args: BROWSER_FLAGS,
      handleSIGINT: false,
    });
    try {
      for (let member = waiting.shift(); member && !signal.aborted; member = waiting.shift()) {
        const began = Date.now();
        const made = await wanderAs(browser, { member, seed, steps, client, dialect, signal }, log);
        console.log(`${member}: ${made} steps in ${Math.round((Date.now() - began) / 1000)} s`);
      }
    } finally {
      await browser.close();
    }
  }
  console.log(`Seed ${seed}`);
  await Promise.all(Array.from({ length: Math.min(BROWSERS, waiting.length) }, work));

  const missed = Object.values(SCENES)
    .flat()
    .filter((scene) => !log.reached.has(scene));
  console.log(`\nReached ${log.reached.size} scenes: ${[...log.reached].sort().join(', ')}`);
  console.log(`\nNever reached ${missed.length}: ${missed.join(', ')}`);
  console.log(`\n${log.findings.size} findings`);
  for (const [finding, times] of [...log.findings].sort()) console.log(`${times} × ${finding}`);
  process.exitCode = log.findings.size ? 1 : 0;
}

main().catch((error: Error) => stop(error.message));
