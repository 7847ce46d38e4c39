import { CLIENT_RETRIES, type EffectName, type FaultRule } from './connection';
import type { Move } from './plan';
import { judge } from './rules';
import { play } from './run';
import { withFault } from './scripts';

// The simulation is worth what it notices: each of these faults is planted in the app, and must be found.

const later = { phoneIndex: 0, pause: 5000 };
const soon = { phoneIndex: 0, pause: 300 };
const next = (effect: EffectName, appliesTo: FaultRule['appliesTo']) => ({
  ...{ phoneIndex: 0, seed: 0, pause: 0 },
  faultRule: { effect, appliesTo, times: 1 },
});

const FAULTS: [string, [name: string, replacement: string], Move[], RegExp][] = [
  [
    'an answer that was asked for before a change undoes it',
    ['countChanges', '() => 0'],
    [next('is answered late', 'load'), { ...later, seed: 1, step: 'switchesEmails' }],
    /^An own change shows/,
  ],
  [
    'a lost answer counts as refused',
    ['findMissingMessages', '(unheard) => unheard'],
    [next('arrives, but its answer is lost', 'change'), { ...later, seed: 2, step: 'writes' }],
    /^A text stands in its thread once/,
  ],
  [
    'a text that has not arrived when the phone gives up counts as lost',
    ['latestArrival', '({ requestEndedAt }) => requestEndedAt'],
    [next('arrives when the phone has given up', 'message'), { ...later, seed: 2, step: 'writes' }],
    /^A text stands in its thread once/,
  ],
  [
    'a photo counts as arrived because another has',
    ['isSamePhoto', "({ type }) => type === 'message-photo'"],
    [
      next('is lost on its way, which the phone learns late', 'message'),
      next('arrives, but its answer is lost', 'message'),
      // By these seeds both go to the same sitter.
      { ...soon, seed: 1, step: 'sendsPhoto' },
      { ...soon, seed: 2, step: 'sendsPhoto' },
      next('is lost on its way', 'load'),
      { ...soon, pause: 20_000, seed: 3, step: 'goesBack' },
    ],
    /^A photo stands in its thread once/,
  ],
  [
    'a record counts as changed because it is there',
    ['matchFields', '(record) => record'],
    [next('is lost on its way', 'change'), { ...later, seed: 2, step: 'decides' }],
    /^What was told as done/,
  ],
  [
    'a success is told whatever the answer was',
    ['runAfterEffect', 'function* (answer) { yield* afterEffects[answer.type]?.success[0](answer) }'],
    [next('is lost on its way', 'change'), { ...later, seed: 4, step: 'publishesDates' }],
    /^What was told as done/,
  ],
  [
    'nobody looks whether a change has arrived',
    ['isInDoubt', '() => false'],
    [next('arrives, but its answer is lost', 'change'), { ...later, seed: 5, step: 'publishesDates' }],
    /^Nobody hears of an error/,
  ],
  [
    'the app stays in its flow when the plan has ended',
    ['openFlowForPlan', 'function* () {}'],
    [{ ...later, phoneIndex: 1, seed: 1, event: 'has a member whose plan ends' }],
    /^A page shows/,
  ],
  [
    'the answer to an earlier search counts',
    ['collectSupersedingRequests', 'function* () {}'],
    [
      // By these seeds the two look for different homes.
      { ...next('is answered late', 'load'), phoneIndex: 1 },
      { phoneIndex: 1, pause: 300, seed: 5, step: 'searches' },
      { phoneIndex: 1, pause: 300, seed: 1, step: 'searches' },
    ],
    /^Results are those/,
  ],
  [
    'a logout forgets to empty the message boxes',
    ['mayKeepDrafts', '() => true'],
    [
      // By these seeds the text is left in its box, and somebody else signs in.
      { ...later, seed: 1, step: 'writes' },
      { ...later, seed: 1, step: 'signsOut' },
      { ...later, seed: 5, step: 'opensHome' },
    ],
    /^Nothing of one member is left/,
  ],
];

test.each(CLIENT_RETRIES)('a text that %s', async (effect) => {
  const result = await play([next(effect, 'message'), { ...later, pause: 30_000, seed: 2, step: 'writes' }]);
  expect(judge(result).map(({ rule }) => rule)).toContainEqual(
    expect.stringMatching(/^A text stands in its/),
  );
});

test.each(FAULTS)('%s', async (_fault, [name, replacement], moves, rule) => {
  expect(judge(await play(moves))).toEqual([]);
  const findings = judge(await play(moves, withFault(name, replacement)));
  expect(findings.map((finding) => finding.rule)).toContainEqual(expect.stringMatching(rule));
});
