import { actions, actionsSettings, settings } from '../../actions/actions';
import { outcome, stateAfter } from '../../testing/stateAfter';
import { selectors } from '../selectors';

const { actionsRunningStatus, actionsStatus, requestsRunningStatus, requestsStatus } = selectors.app;
const { loadListing } = settings.search;

test.each([
  [undefined, false, false, false],
  ['REQUESTED', false, true, false],
  ['SUCCESS', true, false, true],
  ['FAILURE', false, true, true],
  ['ERROR', false, true, true],
] as const)('a request at %s: ended %s, running %s, over %s', (status, hasEnded, isRunning, isOver) => {
  const state = status ? stateAfter(outcome(loadListing, status, { id: '42' })) : stateAfter();
  const question = { listing: [loadListing.module, '42'] } as const;
  const withFailures = {
    listing: [loadListing.module, '42', null, 'LOAD', ['SUCCESS', 'FAILURE', 'ERROR']],
  } as const;
  expect(requestsStatus(state, question)).toEqual({ listing: hasEnded });
  expect(requestsRunningStatus(state, question)).toEqual({ listing: isRunning });
  expect(requestsStatus(state, withFailures)).toEqual({ listing: isOver });
});

test('an app action runs until it is done, and answers as a request where none has its key', () => {
  const load = actions.app.search.loadSavedSearchFilters();
  const operation = actionsSettings.app.search.loadSavedSearchFilters;
  const started = stateAfter(load);
  const done = stateAfter(load, { ...load, type: operation.DONE });
  const question = { saved: [operation] } as const;
  expect([started, done].map((state) => actionsStatus(state, question).saved)).toEqual([false, true]);
  expect([started, done].map((state) => actionsRunningStatus(state, question).saved)).toEqual([true, false]);
  const asRequest = { saved: [operation.module, null, null, operation.action, 'DONE'] } as const;
  expect([started, done].map((state) => requestsStatus(state, asRequest).saved)).toEqual([false, true]);
  expect(selectors.app.getFlowStatus(done, operation.module, '', operation.action)?.status).toBe('DONE');
  expect(selectors.app.didActionEnd(undefined, operation)).toBe(false);
});
