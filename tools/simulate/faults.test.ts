import { CLIENT_RETRIES, type EffectName, type FaultRule } from './connection';
import type { Move } from './plan';
import { judge } from './rules';
import { play } from './run';
import { withFault } from './scripts';

// Each of these faults is planted in the app, and the simulation must find it.

const longPause = { phoneIndex: 0, pause: 5000 };
const shortPause = { phoneIndex: 0, pause: 300 };
const faultForNext = (effect: EffectName, appliesTo: FaultRule['appliesTo']) => ({
  ...{ phoneIndex: 0, seed: 0, pause: 0 },
  faultRule: { effect, appliesTo, times: 1 },
});

const FAULTS: [string, [name: string, replacement: string], Move[], RegExp][] = [
  [
    'a load that was sent before a change overwrites it',
    ['countChanges', '() => 0'],
    [faultForNext('gets its reply late', 'load'), { ...longPause, seed: 1, step: 'switchesEmails' }],
    /^A change by the member shows/,
  ],
  [
    'a text counts as not sent because its reply was lost',
    ['findMissingMessages', '(messages) => messages'],
    [faultForNext('arrives, but its reply is lost', 'change'), { ...longPause, seed: 2, step: 'writes' }],
    /^A text is in its thread once/,
  ],
  [
    'a text counts as lost because it had not arrived by the timeout',
    ['latestArrival', '({ requestEndedAt }) => requestEndedAt'],
    [faultForNext('arrives after the timeout', 'message'), { ...longPause, seed: 2, step: 'writes' }],
    /^A text is in its thread once/,
  ],
  [
    'a photo counts as arrived because another one has arrived',
    ['isSamePhoto', "({ type }) => type === 'message-photo'"],
    [
      faultForNext('is lost on its way, without a network error', 'message'),
      faultForNext('arrives, but its reply is lost', 'message'),
      // With these seeds both photos go to the same sitter.
      { ...shortPause, seed: 1, step: 'sendsPhoto' },
      { ...shortPause, seed: 2, step: 'sendsPhoto' },
      faultForNext('is lost on its way', 'load'),
      { ...shortPause, pause: 20_000, seed: 3, step: 'goesBack' },
    ],
    /^A photo is in its thread once/,
  ],
  [
    'a change counts as done because its record exists',
    ['matchFields', '(record) => record'],
    [faultForNext('is lost on its way', 'change'), { ...longPause, seed: 2, step: 'decides' }],
    /^A change that is reported as done/,
  ],
  [
    'a success is reported after an error reply',
    ['runAfterEffect', 'function* (done) { yield* afterEffects[done.type]?.success[0](done) }'],
    [faultForNext('is lost on its way', 'change'), { ...longPause, seed: 4, step: 'publishesDates' }],
    /^A change that is reported as done/,
  ],
  [
    'a change fails without a delivery check',
    ['isInDoubt', '() => false'],
    [
      faultForNext('arrives, but its reply is lost', 'change'),
      { ...longPause, seed: 5, step: 'publishesDates' },
    ],
    /^A change that has taken effect/,
  ],
  [
    'the app stays in its flow after the plan has ended',
    ['openFlowForPlan', 'function* () {}'],
    [{ ...longPause, phoneIndex: 1, seed: 1, event: 'has a member whose plan ends' }],
    /^A page shows/,
  ],
  [
    'the late reply to an earlier search counts',
    ['collectSupersedingRequests', 'function* () {}'],
    [
      // With these seeds the two searches have different filters.
      { ...faultForNext('gets its reply late', 'load'), phoneIndex: 1 },
      { phoneIndex: 1, pause: 300, seed: 5, step: 'searches' },
      { phoneIndex: 1, pause: 300, seed: 1, step: 'searches' },
    ],
    /^Search results match/,
  ],
  [
    'a logout leaves texts in the message boxes',
    ['mayKeepDrafts', '() => true'],
    [
      // With these seeds the text stays in its message box, and another member signs in.
      { ...longPause, seed: 1, step: 'writes' },
      { ...longPause, seed: 1, step: 'signsOut' },
      { ...longPause, seed: 5, step: 'opensHome' },
    ],
    /^No data of another member/,
  ],
];

test.each(CLIENT_RETRIES)('finds a text that %s', async (effect) => {
  const result = await play([
    faultForNext(effect, 'message'),
    { ...longPause, pause: 30_000, seed: 2, step: 'writes' },
  ]);
  expect(judge(result).map(({ rule }) => rule)).toContainEqual(expect.stringMatching(/^A text is in its/));
});

test.each(FAULTS)('finds the fault: %s', async (_fault, [name, replacement], moves, rule) => {
  expect(judge(await play(moves))).toEqual([]);
  const findings = judge(await play(moves, withFault(name, replacement)));
  expect(findings.map((finding) => finding.rule)).toContainEqual(expect.stringMatching(rule));
});
