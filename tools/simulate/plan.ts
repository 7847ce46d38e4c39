import { type Random, randomFrom } from '../../artwork/random';
import type { StepName } from './app/steps';
import { CLIENT_RETRIES, EFFECTS, type EffectName, type FaultRule, REQUEST_KINDS } from './connection';
import { EVENTS, type EventName } from './events';

/**
 * A member's step, an event or a new fault rule, on one of the phones. `pause` is the time until the next move, in ms. The last
 * three digits of `seed` are the move's position, with which `run.ts` makes each text unique.
 */
export type Move = { phoneIndex: number; seed: number; pause: number } & (
  | { step: StepName }
  | { event: EventName }
  | { faultRule: FaultRule }
);

/** How often each step is chosen, relative to the others. */
const STEP_WEIGHTS: Record<StepName, number> = {
  opensHome: 2,
  opensInbox: 2,
  opensConversation: 3,
  scrollsBack: 1,
  goesBack: 3,
  signsOut: 3,
  writes: 8,
  sendsDraft: 3,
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
  sharesOrRequestsGuide: 3,
  togglesFavourite: 4,
  clearsNotification: 2,
  changesName: 3,
  changesPassword: 1,
  invitesFriend: 1,
  logsInAsCustomer: 2,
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
const weightedSteps = (Object.keys(STEP_WEIGHTS) as StepName[]).flatMap((name) =>
  Array<StepName>(STEP_WEIGHTS[name]).fill(name),
);

/** In ms. The next move may come before a reply, right after it, or long after the app has become idle. */
const PAUSES = [20, 75, 120, 300, 1000, 3000, 20_000, 60_000];
const PHONE_INDEXES = [0, 1, 2];
const MOVES = { least: 8, most: 30 };

/** Steps on a page that loads the very value that the step changes. */
const STEPS_ON_LOADING_PAGES: StepName[] = [
  'switchesEmails',
  'switchesPushes',
  'pausesDates',
  'decides',
  'togglesFavourite',
];
const ARRIVES_AFTER_TIMEOUT = 'arrives after the timeout' satisfies EffectName;
const EFFECT_NAMES = (Object.keys(EFFECTS) as EffectName[]).filter((name) => !CLIENT_RETRIES.includes(name));
const IN_DOUBT_EFFECTS = EFFECT_NAMES.filter((name) => name.startsWith('arrives, but'));

type MoveContent = { step: StepName } | { event: EventName } | { faultRule: FaultRule };
interface Choice {
  /** Chooses one of the given steps, by default one of those that the run uses. */
  step(among?: readonly StepName[]): MoveContent;
  faultRule(effects: readonly EffectName[], appliesTo: FaultRule['appliesTo']): MoveContent;
}

/** Sequences that often reveal faults, and would rarely come up by chance. */
const SCENARIOS: Record<string, (choose: Choice) => MoveContent[]> = {
  'a change while a page still loads': ({ step, faultRule }) => [
    faultRule(['gets its reply late'], 'load'),
    step(STEPS_ON_LOADING_PAGES),
  ],
  'a reply is lost, and the member goes on': ({ step, faultRule }) => [
    ...[faultRule(IN_DOUBT_EFFECTS, 'change'), step(), step()],
    ...([{ step: 'confirmsAndSends' }, { step: 'sendsDraft' }] as const),
  ],
  'a search overtakes another': ({ faultRule }) => [
    faultRule(['gets its reply late'], 'load'),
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

/** The share of replies that get lost in the runs of every tenth seed. */
const LOST_SHARE = 0.33;
const LOST_REPLIES = EFFECT_NAMES.filter((name) => name.includes('reply is lost'));

/** Gives each phone one of the effects, which affects this share of its requests. */
function badConnections(seed: number, share: number, effects: readonly EffectName[]): Move[] {
  if (!share) return [];
  const random = randomFrom(`lines ${seed}`);
  return PHONE_INDEXES.map((phoneIndex) => {
    const chance = { share, seed: 3 * seed + phoneIndex };
    const faultRule: FaultRule = {
      effect: random.pick(effects),
      appliesTo: 'request',
      times: Infinity,
      chance,
    };
    return { phoneIndex, seed, pause: 0, faultRule };
  });
}

const MESSAGES: readonly StepName[] = ['sendsPhoto', 'sendsPhoto', 'writes'];
/** After these the app must load the thread to find out whether the message has arrived. */
const MESSAGE_EFFECTS: readonly EffectName[] = [
  ARRIVES_AFTER_TIMEOUT,
  ...IN_DOUBT_EFFECTS,
  ...EFFECT_NAMES.filter((name) => name.startsWith('is lost')),
];

/** Texts and photos in a row. Some are lost or delayed, and so are some loads that check whether they have arrived. */
function messagesOnBadConnection(seed: number, first: number): Move[] {
  const random = randomFrom(`talk ${seed}`);
  const phoneIndex = random.pick(PHONE_INDEXES);
  const faultRule = (appliesTo: FaultRule['appliesTo'], effects: readonly EffectName[]): MoveContent => ({
    faultRule: { effect: random.pick(effects), appliesTo, times: random.pick([1, 1, 2]) },
  });
  return Array.from({ length: 4 }, (): MoveContent[] => [
    ...(random.chance(0.6) ? [faultRule('message', MESSAGE_EFFECTS)] : []),
    { step: random.pick(MESSAGES) },
    ...(random.chance(0.3) ? [faultRule('load', IN_DOUBT_EFFECTS)] : []),
  ])
    .flat()
    .map((content, at) => ({
      ...content,
      phoneIndex,
      seed: first + at + 1000 * Math.floor(random.between(1, 1_000_000)),
      pause: 'faultRule' in content ? 0 : random.pick(PAUSES),
    }));
}

export interface NetworkFaults {
  /** The share of replies that get lost. */
  lost?: number;
  /** Whether the run ends with texts and photos on a bad connection. */
  talk?: boolean;
  /** The share of requests that the phones' HTTP client repeats or delays by itself. */
  retries?: number;
}

/** Plans the run of a seed. Each run uses only a few kinds of steps, faults and events, so that these combine more often. */
export function planOf(
  seed: number,
  { lost = seed % 10 ? 0 : LOST_SHARE, talk = seed % 5 === 3, retries = 0 }: NetworkFaults = {},
): Move[] {
  const random = randomFrom(`run ${seed}`);
  const steps = someOf(random, weightedSteps, 10);
  const effects = someOf(random, EFFECT_NAMES, 4);
  const events = someOf(random, Object.keys(EVENTS) as EventName[], 2);
  const pauses = someOf(random, PAUSES, 4);
  const phoneIndexes = someOf(random, PHONE_INDEXES, 4);
  const faultShare = random.pick([0.1, 0.25, 0.4]);
  const choose: Choice = {
    step: (among = steps) => ({ step: random.pick(among) }),
    faultRule: (from, appliesTo) => ({
      faultRule: { effect: random.pick(from), appliesTo, times: random.pick([1, 1, 1, 2, 3, 10]) },
    }),
  };
  function nextContents(): MoveContent[] {
    if (random.chance(faultShare)) return [choose.faultRule(effects, random.pick(REQUEST_KINDS))];
    if (random.chance(0.1)) return [{ event: random.pick(events) }];
    if (random.chance(0.25)) return random.pick(Object.values(SCENARIOS))(choose);
    return [choose.step()];
  }

  const length = Math.floor(random.between(MOVES.least, MOVES.most));
  const moves: Move[] = [];
  while (moves.length < length) {
    const phoneIndex = random.pick(phoneIndexes);
    for (const content of nextContents()) {
      const moveSeed = moves.length + 1000 * Math.floor(random.between(1, 1_000_000));
      moves.push({
        ...content,
        phoneIndex,
        seed: moveSeed,
        pause: 'faultRule' in content ? 0 : random.pick(pauses),
      });
    }
  }
  const connections = [
    ...badConnections(seed, retries, CLIENT_RETRIES),
    ...badConnections(seed, lost, LOST_REPLIES),
  ];
  return [...connections, ...moves, ...(talk ? messagesOnBadConnection(seed, moves.length) : [])];
}
