import { createHash } from 'node:crypto';
import { DIALECTS, type DialectName } from '../../sandbox/server/dialect';
import { type NetworkFaults, planOf } from './plan';
import { type Finding, judge, kindOf } from './rules';
import { play, type RunResult } from './run';
import { startApp, withFault } from './scripts';
import { shorten } from './shorten';

/** Plays runs in a process of its own, for `players.ts`. */

/** The name of a function in the app, and the code that replaces it. */
export type Fault = readonly [name: string, replacement: string];
/** `explain` is a kind of finding. The worker then looks for the shortest run that leads to it. */
export type Job = NetworkFaults & { seed: number; explain?: string; fault?: Fault; dialect?: DialectName };
/** Two runs with the same `runHash` had the same requests at the same ms, and the same actions in every store. */
export type Report = { job: Job; findings: Finding[]; runHash?: string; explanation?: string };

const appsWithFault = new Map<string, typeof startApp>();

function appFor({ fault }: Job) {
  if (!fault) return startApp;
  const [name, replacement] = fault;
  const app = appsWithFault.get(name) ?? withFault(name, replacement);
  appsWithFault.set(name, app);
  return app;
}

const dialectOf = ({ dialect }: Job) => dialect && DIALECTS[dialect];

function hashOf({ log, comparisons, phones }: RunResult) {
  const actions = phones.map(({ app }) => app?.dispatched.map(({ type }) => type));
  const whole = JSON.stringify([log, comparisons.map(({ seen }) => seen), actions]);
  return createHash('sha256').update(whole).digest('hex');
}

/** Describes the shortest run that leads to this kind of finding. */
async function explain(job: Job, kind: string) {
  const isOfKind = (finding: Finding) => kindOf(finding) === kind;
  const app = appFor(job);
  const moves = await shorten(planOf(job.seed, job), async (fewer) =>
    judge(await play(fewer, app, dialectOf(job))).some(isOfKind),
  );
  const result = await play(moves, app, dialectOf(job));
  const finding = judge(result).find(isOfKind);
  return [`${finding?.rule}: ${finding?.details}`, ...result.trail].join('\n    ');
}

async function report(job: Job): Promise<Report> {
  if (job.explain) return { job, findings: [], explanation: await explain(job, job.explain) };
  const result = await play(planOf(job.seed, job), appFor(job), dialectOf(job));
  return { job, findings: judge(result), runHash: hashOf(result) };
}

process.on('message', async (job: Job) => process.send?.(await report(job)));
