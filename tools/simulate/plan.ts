import { type Random, randomFrom } from '../../artwork/drawing/svg';
import type { StepName } from './app/steps';
import { EVENTS, type EventName } from './events';
import { EFFECTS, type EffectName, STRUCK, type Trouble } from './line';

/** One thing that happens in a run, on one of its phones, and how long nothing else does afterwards, in ms. */
export type Move = { phone: number; seed: number; pause: number } & (
  | { step: StepName }
  | { event: EventName }
  | { trouble: Trouble }
);

/** How often members do what, beside each other. */
const STEPS: Record<StepName, number> = {
  opensHome: 2,
  opensInbox: 2,
  opensConversation: 3,
  scrollsBack: 1,
  goesBack: 3,
  signsOut: 1,
  writes: 8,
  sendsWhatIsInTheBox: 3,
  sendsPhoto: 2,
  archives: 2,
  unarchives: 1,
  applies: 6,
  invites: 6,
  confirmsAndSends: 6,
  decides: 8,
  publishesDates: 3,
  changesDates: 3,
  pausesDates: 3,
  givesOpinion: 3,
  turnsHeart: 3,
  clearsNotification: 2,
  changesName: 1,
  switchesEmails: 1,
  switchesPushes: 1,
  savesSearch: 2,
};
const bag = (Object.keys(STEPS) as StepName[]).flatMap((name) => Array<StepName>(STEPS[name]).fill(name));

/** The next thing may come before an answer, right after it, or when all has long come to rest. */
const PAUSES = [20, 75, 120, 300, 1000, 3000, 20_000, 60_000];
const PHONES = 3;
const MOVES = { least: 8, most: 30 };

function troubleFrom(random: Random): Trouble {
  const effect = random.pick(Object.keys(EFFECTS) as EffectName[]);
  return { effect, strikes: random.pick(STRUCK), times: random.pick([1, 1, 1, 2, 3, 10]) };
}

/** What happens in the run of a seed. */
export function planOf(seed: number): Move[] {
  const random = randomFrom(`run ${seed}`);
  const length = Math.floor(random.between(MOVES.least, MOVES.most));
  return Array.from({ length }, (_, at) => {
    const move = {
      phone: Math.floor(random.between(0, PHONES)),
      seed: at + 1000 * Math.floor(random.between(1, 1_000_000)),
      pause: random.pick(PAUSES),
    };
    if (random.chance(0.25)) return { ...move, trouble: troubleFrom(random), pause: 0 };
    if (random.chance(0.12)) return { ...move, event: random.pick(Object.keys(EVENTS) as EventName[]) };
    return { ...move, step: random.pick(bag) };
  });
}
