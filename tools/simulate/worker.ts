import { planOf } from './plan';
import { type Finding, judge, kindOf } from './rules';
import { type Played, play } from './run';
import { shorten } from './shorten';

/** Plays runs for `main.ts`, in a process of its own. */
export type Order = { seed: number; explain?: string };
export type Report = { seed: number; findings: Finding[]; story?: string };

const findingsOf = async (moves: Parameters<typeof play>[0]) => judge(await play(moves));

/** The shortest way to a finding of that kind, told from its first step. */
async function explain(seed: number, kind: string) {
  const isOfKind = (finding: Finding) => kindOf(finding) === kind;
  const moves = await shorten(planOf(seed), async (fewer) => (await findingsOf(fewer)).some(isOfKind));
  const played: Played = await play(moves);
  const finding = judge(played).find(isOfKind);
  return [`${finding?.rule}: ${finding?.shows}`, ...played.trail].join('\n    ');
}

process.on('message', async ({ seed, explain: kind }: Order) => {
  const report: Report = kind
    ? { seed, findings: [], story: await explain(seed, kind) }
    : { seed, findings: await findingsOf(planOf(seed)) };
  process.send?.(report);
});
