import { type Random, randomFrom } from '../../artwork/random';
import type { StepName } from './app/steps';
import { EVENTS, type EventName } from './events';
import { EFFECTS, type EffectName, STRUCK, type Trouble, UNHINDERED } from './line';

/** One thing that happens in a run, on one of its phones, and how long nothing else does afterwards, in ms. */
export type Move = { phoneIndex: number; seed: number; pause: number } & (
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
  signsOut: 3,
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
  answersOpinion: 3,
  unconfirmsSit: 2,
  tellsOtherApplicants: 2,
  passesGuideOn: 3,
  turnsHeart: 4,
  clearsNotification: 2,
  changesName: 3,
  changesPassword: 1,
  invitesFriend: 1,
  goesOnAsCustomer: 2,
  switchesEmails: 2,
  switchesPushes: 1,
  searches: 3,
  scrollsThroughResults: 2,
  savesSearch: 2,
  usesSavedSearch: 2,
  choosesPlan: 2,
  choosesCurrency: 2,
  followsPromotion: 1,
  pays: 1,
};
const bag = (Object.keys(STEPS) as StepName[]).flatMap((name) => Array<StepName>(STEPS[name]).fill(name));

/** The next thing may come before an answer, right after it, or when all has long come to rest. */
const PAUSES = [20, 75, 120, 300, 1000, 3000, 20_000, 60_000];
const PHONE_INDEXES = [0, 1, 2];
const MOVES = { least: 8, most: 30 };

/** They open a page that loads what they change. */
const ON_A_FRESH_PAGE: StepName[] = [
  'switchesEmails',
  'switchesPushes',
  'pausesDates',
  'decides',
  'turnsHeart',
];
const GIVEN_UP = 'arrives when the phone has given up' satisfies EffectName;
const NAMES = (Object.keys(EFFECTS) as EffectName[]).filter((name) => !UNHINDERED.includes(name));
const UNCLEAR = NAMES.filter((name) => name.startsWith('arrives, but'));

type Turn = { step: StepName } | { event: EventName } | { trouble: Trouble };
interface Choice {
  /** One of the steps that this run has. */
  step(among?: readonly StepName[]): Turn;
  trouble(effects: readonly EffectName[], strikes: Trouble['strikes']): Turn;
}

/** What goes wrong where two things meet, and would seldom follow by chance alone. */
const EPISODES: Record<string, (choose: Choice) => Turn[]> = {
  'a change while a page still loads': ({ step, trouble }) => [
    trouble(['is answered late'], 'load'),
    step(ON_A_FRESH_PAGE),
  ],
  'an answer is lost, and the member goes on': ({ step, trouble }) => [
    ...[trouble(UNCLEAR, 'change'), step(), step()],
    ...([{ step: 'confirmsAndSends' }, { step: 'sendsWhatIsInTheBox' }] as const),
  ],
  'a search overtakes another': ({ trouble }) => [
    trouble(['is answered late'], 'load'),
    ...([{ step: 'searches' }, { step: 'searches' }] as const),
  ],
  'the app ends while it sends': ({ step }) => [
    step(),
    { event: 'ends the app and starts it again' },
    step(),
  ],
  'the phone changes hands': ({ step }) => [step(), { step: 'writes' }, { step: 'signsOut' }, step(), step()],
};

const someOf = <Item>(random: Random, items: readonly Item[], most: number) =>
  Array.from({ length: Math.ceil(random.between(0, most)) }, () => random.pick(items));

/** Of every tenth seed. */
const LOST = 0.33;
const LOST_ANSWERS = NAMES.filter((name) => name.includes('answer is lost'));

/** A line that does this to a share of all requests, for each phone in its own way. */
function badLines(seed: number, share: number, effects: readonly EffectName[]): Move[] {
  if (!share) return [];
  const random = randomFrom(`lines ${seed}`);
  return PHONE_INDEXES.map((phoneIndex) => {
    const chance = { share, dice: 3 * seed + phoneIndex };
    const trouble: Trouble = {
      effect: random.pick(effects),
      strikes: 'request',
      times: Infinity,
      chance,
    };
    return { phoneIndex, seed, pause: 0, trouble };
  });
}

const MESSAGES: readonly StepName[] = ['sendsPhoto', 'sendsPhoto', 'writes'];
/** Only the thread tells what has become of them. */
const MESSAGE_EFFECTS: readonly EffectName[] = [
  GIVEN_UP,
  ...UNCLEAR,
  ...NAMES.filter((name) => name.startsWith('is lost')),
];

/** Texts and photos that follow each other, some of which get lost or come late, and so do the looks for them. */
function talkOnABadLine(seed: number, first: number): Move[] {
  const random = randomFrom(`talk ${seed}`);
  const phoneIndex = random.pick(PHONE_INDEXES);
  const trouble = (strikes: Trouble['strikes'], effects: readonly EffectName[]): Turn => ({
    trouble: { effect: random.pick(effects), strikes, times: random.pick([1, 1, 2]) },
  });
  return Array.from({ length: 4 }, (): Turn[] => [
    ...(random.chance(0.6) ? [trouble('message', MESSAGE_EFFECTS)] : []),
    { step: random.pick(MESSAGES) },
    ...(random.chance(0.3) ? [trouble('load', UNCLEAR)] : []),
  ])
    .flat()
    .map((turn, at) => ({
      ...turn,
      phoneIndex,
      seed: first + at + 1000 * Math.floor(random.between(1, 1_000_000)),
      pause: 'trouble' in turn ? 0 : random.pick(PAUSES),
    }));
}

export interface Weather {
  /** The share of answers that never come. */
  lost?: number;
  /** The run ends with talk on a bad line. */
  talk?: boolean;
  /** The share of requests with which the phones' HTTP client does as it likes. */
  unhindered?: number;
}

/** What happens in the run of a seed. Each run has a few things of each kind alone: they meet more often than if all took part. */
export function planOf(
  seed: number,
  { lost = seed % 10 ? 0 : LOST, talk = seed % 5 === 3, unhindered = 0 }: Weather = {},
): Move[] {
  const random = randomFrom(`run ${seed}`);
  const steps = someOf(random, bag, 10);
  const effects = someOf(random, NAMES, 4);
  const events = someOf(random, Object.keys(EVENTS) as EventName[], 2);
  const pauses = someOf(random, PAUSES, 4);
  const phoneIndexes = someOf(random, PHONE_INDEXES, 4);
  const troubleShare = random.pick([0.1, 0.25, 0.4]);
  const choose: Choice = {
    step: (among = steps) => ({ step: random.pick(among) }),
    trouble: (from, strikes) => ({
      trouble: { effect: random.pick(from), strikes, times: random.pick([1, 1, 1, 2, 3, 10]) },
    }),
  };
  function turns(): Turn[] {
    if (random.chance(troubleShare)) return [choose.trouble(effects, random.pick(STRUCK))];
    if (random.chance(0.1)) return [{ event: random.pick(events) }];
    if (random.chance(0.25)) return random.pick(Object.values(EPISODES))(choose);
    return [choose.step()];
  }

  const length = Math.floor(random.between(MOVES.least, MOVES.most));
  const moves: Move[] = [];
  while (moves.length < length) {
    const phoneIndex = random.pick(phoneIndexes);
    for (const turn of turns()) {
      const number = moves.length + 1000 * Math.floor(random.between(1, 1_000_000));
      moves.push({ ...turn, phoneIndex, seed: number, pause: 'trouble' in turn ? 0 : random.pick(pauses) });
    }
  }
  const lines = [...badLines(seed, unhindered, UNHINDERED), ...badLines(seed, lost, LOST_ANSWERS)];
  return [...lines, ...moves, ...(talk ? talkOnABadLine(seed, moves.length) : [])];
}
