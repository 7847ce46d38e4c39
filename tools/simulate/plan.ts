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
const PHONES = [0, 1, 2];
const MOVES = { least: 8, most: 30 };

const someOf = <Item>(random: Random, items: readonly Item[], most: number) =>
  Array.from({ length: Math.ceil(random.between(0, most)) }, () => random.pick(items));

/** What happens in the run of a seed. Each run has a few things of each kind alone: they meet more often than if all took part. */
export function planOf(seed: number): Move[] {
  const random = randomFrom(`run ${seed}`);
  const steps = someOf(random, bag, 10);
  const effects = someOf(random, Object.keys(EFFECTS) as EffectName[], 4);
  const events = someOf(random, Object.keys(EVENTS) as EventName[], 2);
  const pauses = someOf(random, PAUSES, 4);
  const phones = someOf(random, PHONES, 4);
  const [troubleShare, eventShare] = [random.pick([0.1, 0.25, 0.4]), random.pick([0, 0.1, 0.2])];
  const length = Math.floor(random.between(MOVES.least, MOVES.most));
  return Array.from({ length }, (_, at) => {
    const move = {
      phone: random.pick(phones),
      seed: at + 1000 * Math.floor(random.between(1, 1_000_000)),
      pause: random.pick(pauses),
    };
    if (random.chance(troubleShare)) {
      const [strikes, times] = [random.pick(STRUCK), random.pick([1, 1, 1, 2, 3, 10])];
      return { ...move, trouble: { effect: random.pick(effects), strikes, times }, pause: 0 };
    }
    if (random.chance(eventShare)) return { ...move, event: random.pick(events) };
    return { ...move, step: random.pick(steps) };
  });
}
