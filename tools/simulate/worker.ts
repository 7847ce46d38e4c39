import { createHash } from 'node:crypto';
import { planOf } from './plan';
import { type Finding, judge, kindOf } from './rules';
import { type Played, play } from './run';
import { shorten } from './shorten';

/** Plays runs for `main.ts`, in a process of its own. */
export type Order = { seed: number; explain?: string };
/** Equal traces are equal runs, to the ms and to the last action of every store. */
export type Report = { seed: number; findings: Finding[]; trace?: string; story?: string };

function traceOf({ log, comparisons, phones }: Played) {
  const actions = phones.map(({ app }) => app?.seen.map(({ type }) => type));
  return createHash('sha256')
    .update(JSON.stringify([log, comparisons.map(({ seen }) => seen), actions]))
    .digest('hex');
}

/** The shortest way to a finding of that kind, told from its first step. */
async function explain(seed: number, kind: string) {
  const isOfKind = (finding: Finding) => kindOf(finding) === kind;
  const moves = await shorten(planOf(seed), async (fewer) => judge(await play(fewer)).some(isOfKind));
  const played: Played = await play(moves);
  const finding = judge(played).find(isOfKind);
  return [`${finding?.rule}: ${finding?.shows}`, ...played.trail].join('\n    ');
}

async function report({ seed, explain: kind }: Order): Promise<Report> {
  if (kind) return { seed, findings: [], story: await explain(seed, kind) };
  const played = await play(planOf(seed));
  return { seed, findings: judge(played), trace: traceOf(played) };
}

process.on('message', async (order: Order) => process.send?.(await report(order)));
