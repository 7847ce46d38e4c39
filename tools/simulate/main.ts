import { fork } from 'node:child_process';
import { createHash } from 'node:crypto';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { stop } from '../start/settings';
import { kindOf } from './rules';
import type { Order, Report } from './worker';

/** Members on bad lines, played by a machine: `npm run simulate -- [--seed 7] [--runs 200]`. */

const PLAYERS = Math.max(1, Math.floor(availableParallelism() / 2));
/** A run throws away several apps with all that they held. */
const ROOMY = ['--max-semi-space-size=64', '--single-threaded-gc'];

async function main() {
  const { values } = parseArgs({
    options: {
      seed: { type: 'string', default: String(Date.now() % 1_000_000) },
      runs: { type: 'string', default: '200' },
    },
  });
  const [first, runs] = [Number(values.seed), Number(values.runs)];
  if (!Number.isInteger(first)) stop('--seed takes a whole number.');
  if (!Number.isInteger(runs) || runs < 1) stop('--runs takes a whole number above 0.');

  const began = Date.now();
  const waiting: Order[] = Array.from({ length: runs }, (_, at) => ({ seed: first + at }));
  /** By kind, the seeds that show it. */
  const found = new Map<string, number[]>();

  const traces = new Map<number, string>();

  const work = () =>
    new Promise<void>((resolve, reject) => {
      const player = fork(join(__dirname, 'worker.ts'), { execArgv: [...process.execArgv, ...ROOMY] });
      const next = () => {
        const order = waiting.shift();
        if (order) player.send(order);
        else player.disconnect();
      };
      player.on('message', ({ seed, findings, trace, story }: Report) => {
        if (trace) traces.set(seed, trace);
        if (story) console.log(`\n✗ Seed ${seed}: ${story}\n`);
        for (const kind of new Set(findings.map(kindOf))) {
          if (!found.has(kind)) waiting.unshift({ seed, explain: kind });
          found.set(kind, [...(found.get(kind) ?? []), seed]);
        }
        next();
      });
      player.on('exit', (code) => (code ? reject(new Error('A run has ended its player.')) : resolve()));
      next();
    });
  console.log(`Seeds ${first} to ${first + runs - 1}`);
  await Promise.all(Array.from({ length: Math.min(PLAYERS, runs) }, work));

  for (const [kind, seeds] of [...found].sort(([, a], [, b]) => b.length - a.length))
    console.log(`${seeds.length} × ${kind}   (${seeds.slice(0, 5).join(', ')})`);
  const trace = createHash('sha256').update([...traces].sort(([a], [b]) => a - b).join());
  console.log(`Trace ${trace.digest('hex').slice(0, 12)}: with the same code these seeds always give it`);
  console.log(
    `${runs} runs in ${Math.round((Date.now() - began) / 1000)} s, ${found.size} kinds of findings`,
  );
  process.exitCode = found.size ? 1 : 0;
}

main().catch((error: Error) => stop(error.message));
