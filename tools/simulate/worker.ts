import { createHash } from 'node:crypto';
import { MANNERS, type MannerName } from '../../sandbox/server/manner';
import { planOf, type Weather } from './plan';
import { type Finding, judge, kindOf } from './rules';
import { type Played, play } from './run';
import { startApp, withFault } from './scripts';
import { shorten } from './shorten';

/** Plays runs in a process of its own, for `players.ts`. */

/** A function of the app, by its name, and what it does instead. */
export type Fault = readonly [name: string, replacement: string];
/** With `explain` the shortest way to that kind of finding is wanted. */
export type Order = Weather & { seed: number; explain?: string; fault?: Fault; manner?: MannerName };
/** Equal traces are equal runs, to the ms and to the last action of every store. */
export type Report = { order: Order; findings: Finding[]; trace?: string; story?: string };

const faulty = new Map<string, typeof startApp>();

function appFor({ fault }: Order) {
  if (!fault) return startApp;
  const [name, replacement] = fault;
  const held = faulty.get(name) ?? withFault(name, replacement);
  faulty.set(name, held);
  return held;
}

const mannerOf = ({ manner }: Order) => manner && MANNERS[manner];

function traceOf({ log, comparisons, phones }: Played) {
  const actions = phones.map(({ app }) => app?.dispatched.map(({ type }) => type));
  const whole = JSON.stringify([log, comparisons.map(({ seen }) => seen), actions]);
  return createHash('sha256').update(whole).digest('hex');
}

/** Told from its first step. */
async function explain(order: Order, kind: string) {
  const isOfKind = (finding: Finding) => kindOf(finding) === kind;
  const app = appFor(order);
  const moves = await shorten(planOf(order.seed, order), async (fewer) =>
    judge(await play(fewer, app, mannerOf(order))).some(isOfKind),
  );
  const played = await play(moves, app, mannerOf(order));
  const finding = judge(played).find(isOfKind);
  return [`${finding?.rule}: ${finding?.shows}`, ...played.trail].join('\n    ');
}

async function report(order: Order): Promise<Report> {
  if (order.explain) return { order, findings: [], story: await explain(order, order.explain) };
  const played = await play(planOf(order.seed, order), appFor(order), mannerOf(order));
  return { order, findings: judge(played), trace: traceOf(played) };
}

process.on('message', async (order: Order) => process.send?.(await report(order)));
