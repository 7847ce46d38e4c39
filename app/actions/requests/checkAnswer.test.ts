/*
 * Feeds `checkAnswer` made-up replies and looks at whether it takes them. The GET settings are
 * collected from `actionsSettings.api`, so a load that is added there is tested as well. The first
 * three tests need only a yes or no, which `isTakenBy` gives; the last looks at what is left of a
 * refusal.
 */
import { stateAfter, success } from '../../testing/stateAfter';
import { actionsSettings } from '../actions';
import type { ApiActionSettings } from '../actionTypes';
import { checkAnswer } from './checkAnswer';

const { account, messages, owner, sitter } = actionsSettings.api;
const webPage = '<!doctype html><title>Welcome to the hotel</title>';
const id = 7;
const isTakenBy = (settings: ApiActionSettings) => (data: unknown) =>
  !checkAnswer({ response: { data, status: 200 } }, settings).error;

const loads = Object.values(actionsSettings.api)
  .flatMap((rows) => Object.values<ApiActionSettings>(rows))
  .filter(({ verb }) => verb === 'GET');

it('takes for the answer to no load what a proxy or a broken server may say in its place', () => {
  const takers = (...answers: unknown[]) =>
    loads.filter((settings) => answers.some(isTakenBy(settings))).map(({ module }) => module);
  expect(takers(webPage)).toEqual([]);
  expect(takers({ results: null }, { results: [null] })).toEqual(['VERSION']);
  // Who has no card or no plan may be told so with nothing.
  expect(takers('', null)).toEqual([
    'ACCOUNT_MEMBERSHIP_PLAN_INCOMPLETE',
    'ACCOUNT_MEMBERSHIP_PLAN_SUBSCRIBED',
    'ACCOUNT_CARD',
    'VERSION',
  ]);
});

it('takes a list only in a form that the store can read', () => {
  const isUnreadable = (settings: ApiActionSettings) => (data: unknown) => {
    try {
      return !stateAfter(success(settings, data, { id }));
    } catch {
      // A throw counts as unreadable, so one failing load doesn't hide the others from the final
      // list.
      return true;
    }
  };
  // Only the empty forms that `checkAnswer` takes go to the store. A load that takes neither
  // passes.
  const unreadable = loads.filter((settings) =>
    [[], { results: [] }].filter(isTakenBy(settings)).some(isUnreadable(settings)),
  );
  expect(unreadable.map(({ endpoint }) => endpoint)).toEqual([]);
});

// The blank before the last page matters: a change may be answered with any text, so without
// `trimStart` this page would pass as one.
it.each([
  ['a record', owner.loadListing, { id }, [webPage, '', null, [{ id }], { results: null }, { results: [] }]],
  ['a list', owner.loadListingPets, [{ id }], [webPage, '', null, { id }, [null], { results: null }]],
  ['a page of a list', messages.load, { results: [{ id }] }, [webPage, null, {}, { results: [null] }]],
  ['sits by phase', sitter.loadConfirmedAssignments, { current: [], past: [] }, [webPage, { results: [] }]],
  ['an account', account.load, { id }, [webPage, {}, { results: [] }]],
  ['a change', owner.updateListing, { id }, [webPage]],
  ['a change without an answer', owner.updateListing, '', [` ${webPage}`]],
])('takes %s, and nothing else, for an answer', (_name, settings, answer, others) => {
  const isTaken = isTakenBy(settings);
  expect(isTaken(answer)).toBe(true);
  expect(others.filter(isTaken)).toEqual([]);
});

// Below 500, a web page loses its `response`, so 403 gives "ERROR". At 503 the same page stays the
// server's own word, and the result comes back unchanged.
it.each([
  [403, webPage, 'ERROR'],
  [404, webPage, 'ERROR'],
  [404, { detail: 'Not found.' }, 'FAILURE'],
  [404, '', 'FAILURE'],
  // Under maintenance.
  [503, webPage, 'FAILURE'],
])('takes a %d with %j for the end %s', (status, data, end) => {
  const refused = { error: { message: '', response: { data, status } } };
  expect(checkAnswer(refused, owner.loadListing).error?.response ? 'FAILURE' : 'ERROR').toBe(end);
});
