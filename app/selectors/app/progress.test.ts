import { actions, actionsSettings, settings } from '../../actions/actions';
import { ACTIONS_CONFIG_CACHE, type ApiAction, type ApiActionSettings } from '../../actions/actionTypes';
import { WITHOUT_PROGRESS } from '../../actions/requests/withoutProgress';
import { outcome, stateAfter } from '../../testing/stateAfter';
import { taskDone, taskFailed } from '../../workflows/taskActions';
import { selectors } from '../selectors';
import type { Loads } from './progress';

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

describe('what may be drawn of a load', () => {
  const { search, owner } = actions.api;
  const listing = search.loadListing({ data: { id: '1' } });
  const guide = owner.loadWelcomeGuide({ data: { listingId: '1' } });
  const sits = owner.loadPastAssignments();
  const home = owner.loadListing({ data: { id: '1' } });

  const reached = (load: ApiAction, status: 'REQUESTED' | 'SUCCESS' | 'FAILURE' | 'ERROR', code?: number) => {
    const settings = ACTIONS_CONFIG_CACHE.get(load.type) as ApiActionSettings;
    const id = load.data.id ?? load.id;
    return { ...outcome(settings, status, { ...load.data, id }), statusCode: code };
  };

  const quietly = (end: ReturnType<typeof reached>) => ({ ...end, action: WITHOUT_PROGRESS });

  test.each<[string, Loads, unknown, ReturnType<typeof reached>[], string]>([
    ['not asked for', sits, [], [], 'loading'],
    ['under way', sits, [], [reached(sits, 'REQUESTED')], 'loading'],
    ['answered with none', sits, [], [reached(sits, 'SUCCESS')], 'empty'],
    ['without an answer', sits, [], [reached(sits, 'ERROR')], 'failed'],
    [
      'answered with none, and then quietly asked for in vain',
      sits,
      [],
      [reached(sits, 'SUCCESS'), quietly(reached(sits, 'ERROR'))],
      'failed',
    ],
    [
      'held, and then quietly asked for in vain',
      sits,
      [{}],
      [reached(sits, 'SUCCESS'), quietly(reached(sits, 'ERROR'))],
      'ready',
    ],
    [
      'under way, with a record of empty fields',
      home,
      { id: undefined },
      [reached(home, 'REQUESTED')],
      'loading',
    ],
    ['held, and loading again', sits, [{}], [reached(sits, 'REQUESTED')], 'ready'],
    ['held, and loaded again in vain', sits, [{}], [reached(sits, 'FAILURE', 404)], 'ready'],
    ['a record that is gone', home, { id: '1' }, [reached(home, 'FAILURE', 404)], 'unavailable'],
    ['a held record that is refused for now', home, { id: '1' }, [reached(home, 'FAILURE', 403)], 'ready'],
    ['a record that is refused', home, {}, [reached(home, 'FAILURE', 403)], 'unavailable'],
    ['a list of the member’s own that is refused', sits, [], [reached(sits, 'FAILURE', 403)], 'failed'],
    ['a record that a busy server holds back', home, {}, [reached(home, 'FAILURE', 429)], 'failed'],
    ['a record of which a list has told', listing, { id: '1' }, [reached(listing, 'REQUESTED')], 'loading'],
    [
      'a record that was whole before',
      listing,
      { id: '1' },
      [reached(listing, 'SUCCESS'), reached(listing, 'REQUESTED')],
      'ready',
    ],
    ['a guide that nobody has written', guide, undefined, [reached(guide, 'SUCCESS')], 'empty'],
    ['a guide that the server fails to give', guide, undefined, [reached(guide, 'FAILURE', 500)], 'failed'],
    ['one of two, the first time', [sits, home], [{}], [reached(sits, 'SUCCESS')], 'loading'],
    [
      'one of two, the other in vain',
      [sits, home],
      [],
      [reached(sits, 'SUCCESS'), reached(home, 'ERROR')],
      'failed',
    ],
  ])('%s', (_, loads, held, happened, answer) => {
    expect(selectors.app.getLoadState(stateAfter(...happened), loads, held)).toBe(answer);
  });
});

test('what tasks have brought stays while one that has failed since is asked for anew', () => {
  const { loadInvitations, loadPastAssignments } = actions.app.sitter;
  const [load, other] = [loadInvitations(), loadPastAssignments()];
  const state = stateAfter(
    load,
    taskDone(load),
    other,
    taskDone(other),
    load,
    taskFailed(load),
    taskDone(load),
    load,
  );
  const answers = [[{}], []].map((held) => selectors.app.getLoadState(state, [load, other], held));
  expect(answers).toEqual(['ready', 'loading']);
});

test.each([
  ['ERROR', null, true],
  ['FAILURE', 403, false],
] as const)(
  'a task whose request ended with %s %s may come at another try: %s',
  (status, statusCode, mayCome) => {
    const load = actions.app.sitter.loadConfirmedAssignments();
    const quiet = { ...load, ...WITHOUT_PROGRESS };
    const request = settings.sitter.loadConfirmedAssignments;
    const past = settings.sitter.loadPastAssignments;
    const elsewhere = [outcome(past, 'SUCCESS'), { ...outcome(past, 'ERROR'), action: WITHOUT_PROGRESS }];
    let now = 0;
    const clock = jest.spyOn(Date, 'now').mockImplementation(() => ++now);
    for (const held of [[], elsewhere, [load, outcome(request, 'SUCCESS'), taskDone(load)]]) {
      const end = { ...outcome(request, status), statusCode, action: WITHOUT_PROGRESS };
      const state = stateAfter(...held, quiet, end, taskFailed(quiet), taskDone(quiet));
      expect(selectors.app.isWorthRetrying(state, load)).toBe(mayCome);
    }
    clock.mockRestore();
  },
);
