import { createHash } from 'node:crypto';
import { parseArgs } from 'node:util';
import { dialectNames, isDialect } from '../../sandbox/server/dialect';
import { stop } from '../start/settings';
import { createJobs, playAll } from './players';
import { kindOf } from './rules';
import type { Fault } from './worker';

/** Simulates members on bad connections: `npm run simulate -- [--seed 7] [--runs 200]`, and the options below. */

// The worker processes inherit this time zone, so a seed gives the same run on every computer.
process.env.TZ = 'UTC';

/** `--dialect any` gives each seed one of the dialects. Without the option, one seed in `RARITY` gets one. */
const ANY = 'any';
const RARITY = 4;

function dialectFor(seed: number, wanted = seed % RARITY === 2 ? ANY : undefined) {
  if (wanted === ANY) return dialectNames[Math.floor(seed / RARITY) % dialectNames.length];
  return isDialect(wanted) ? wanted : undefined;
}

async function main() {
  const { values } = parseArgs({
    options: {
      seed: { type: 'string', default: String(Date.now() % 1_000_000) },
      runs: { type: 'string', default: '200' },
      /** The share of replies that get lost. By default every tenth seed loses a third. */
      lost: { type: 'string' },
      /** Ends each run with texts and photos that get lost or arrive after the timeout. By default every fifth seed does. */
      talk: { type: 'boolean' },
      /**
       * The share of requests that the phones' HTTP client repeats or delays. Changes then happen twice, which must be found.
       */
      retries: { type: 'string' },
      /** The dialect of the marketplace's replies. By default every fourth seed has another than the usual one. */
      dialect: { type: 'string' },
      /** Plants a fault in the app, such as "countChanges: () => 0", to test whether the simulation finds it. */
      fault: { type: 'string' },
    },
  });
  const [first, runs] = [Number(values.seed), Number(values.runs)];
  const share = (name: 'lost' | 'retries') => {
    const value = values[name] === undefined ? undefined : Number(values[name]);
    if (value !== undefined && !(value >= 0 && value < 1))
      stop(`--${name} takes a share, from 0 to below 1.`);
    return value;
  };
  if (!Number.isInteger(first)) stop('--seed takes a whole number.');
  if (!Number.isInteger(runs) || runs < 1) stop('--runs takes a whole number above 0.');
  const { dialect } = values;
  if (dialect && dialect !== ANY && !isDialect(dialect))
    stop(`--dialect takes one of ${[ANY, ...dialectNames].join(', ')}.`);
  const [, name, replacement] = /^(\w+): (.+)$/.exec(values.fault ?? '') ?? [];
  if (values.fault && !name)
    stop('--fault takes the name of a function and what it does, as "name: () => 0".');
  const fault: Fault | undefined = name ? [name, replacement] : undefined;

  const began = Date.now();
  /** The seeds that show each kind of finding. */
  const found = new Map<string, number[]>();
  const runHashes: string[] = [];
  console.log(`Seeds ${first} to ${first + runs - 1}`);
  const jobs = createJobs(first, runs).map((job) => ({
    ...job,
    fault,
    lost: share('lost'),
    retries: share('retries'),
    talk: values.talk,
    dialect: dialectFor(job.seed, dialect),
  }));
  await playAll(jobs, ({ job, findings, runHash, explanation }) => {
    if (runHash) runHashes.push(`${job.seed} ${runHash}`);
    const { seed, dialect } = job;
    if (explanation)
      console.log(`\n✗ Seed ${seed}${dialect ? `, dialect ${dialect}` : ''}: ${explanation}\n`);
    const kinds = [...new Set(findings.map(kindOf))];
    const newKinds = kinds.filter((kind) => !found.has(kind));
    for (const kind of kinds) found.set(kind, [...(found.get(kind) ?? []), job.seed]);
    return newKinds.map((explain) => ({ ...job, explain }));
  });

  for (const [kind, seeds] of [...found].sort(([, a], [, b]) => b.length - a.length))
    console.log(`${seeds.length} × ${kind}   (${seeds.slice(0, 5).join(', ')})`);
  const runHash = createHash('sha256').update(runHashes.sort().join()).digest('hex').slice(0, 12);
  console.log(`Hash ${runHash}: the same for these seeds until the code changes`);
  console.log(
    `${runs} runs in ${Math.round((Date.now() - began) / 1000)} s, ${found.size} kinds of findings`,
  );
  process.exitCode = found.size ? 1 : 0;
}

main().catch((error: Error) => stop(error.message));
