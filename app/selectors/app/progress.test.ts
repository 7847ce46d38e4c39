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
] as const)(
  'a request at %s: requestsStatus %s, requestsRunningStatus %s, requestsStatus with failures %s',
  (status, hasEnded, isRunning, isOver) => {
    const state = status ? stateAfter(outcome(loadListing, status, { id: '42' })) : stateAfter();
    const argsByName = { listing: [loadListing.module, '42'] } as const;
    const withFailures = {
      listing: [loadListing.module, '42', null, 'LOAD', ['SUCCESS', 'FAILURE', 'ERROR']],
    } as const;
    expect(requestsStatus(state, argsByName)).toEqual({ listing: hasEnded });
    expect(requestsRunningStatus(state, argsByName)).toEqual({ listing: isRunning });
    expect(requestsStatus(state, withFailures)).toEqual({ listing: isOver });
  },
);

test('an app action runs until its DONE, and `requestsStatus` also finds it if no request has its status key', () => {
  const load = actions.app.search.loadSavedSearchFilters();
  const operation = actionsSettings.app.search.loadSavedSearchFilters;
  const started = stateAfter(load);
  const done = stateAfter(load, { ...load, type: operation.DONE });
  const argsByName = { saved: [operation] } as const;
  expect([started, done].map((state) => actionsStatus(state, argsByName).saved)).toEqual([false, true]);
  expect([started, done].map((state) => actionsRunningStatus(state, argsByName).saved)).toEqual([
    true,
    false,
  ]);
  const asRequestArgs = { saved: [operation.module, null, null, operation.action, 'DONE'] } as const;
  expect([started, done].map((state) => requestsStatus(state, asRequestArgs).saved)).toEqual([false, true]);
  expect(selectors.app.getFlowStatus(done, operation.module, '', operation.action)?.status).toBe('DONE');
  expect(selectors.app.didActionEnd(undefined, operation)).toBe(false);
});

describe('the load state', () => {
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

  const endWithoutProgress = (end: ReturnType<typeof reached>) => ({ ...end, action: WITHOUT_PROGRESS });

  test.each<[string, Loads, unknown, ReturnType<typeof reached>[], string]>([
    ['not requested', sits, [], [], 'loading'],
    ['in flight', sits, [], [reached(sits, 'REQUESTED')], 'loading'],
    ['replied to with an empty list', sits, [], [reached(sits, 'SUCCESS')], 'empty'],
    ['without a reply', sits, [], [reached(sits, 'ERROR')], 'failed'],
    [
      'empty, after which a load without progress has failed',
      sits,
      [],
      [reached(sits, 'SUCCESS'), endWithoutProgress(reached(sits, 'ERROR'))],
      'failed',
    ],
    [
      'stored, after which a load without progress has failed',
      sits,
      [{}],
      [reached(sits, 'SUCCESS'), endWithoutProgress(reached(sits, 'ERROR'))],
      'ready',
    ],
    [
      'in flight, with a record of undefined fields',
      home,
      { id: undefined },
      [reached(home, 'REQUESTED')],
      'loading',
    ],
    ['stored, and loading again', sits, [{}], [reached(sits, 'REQUESTED')], 'ready'],
    ['stored, after which another load has failed', sits, [{}], [reached(sits, 'FAILURE', 404)], 'ready'],
    ['a record that no longer exists', home, { id: '1' }, [reached(home, 'FAILURE', 404)], 'unavailable'],
    ['a stored record whose reload is rejected', home, { id: '1' }, [reached(home, 'FAILURE', 403)], 'ready'],
    ['a record whose load is rejected', home, {}, [reached(home, 'FAILURE', 403)], 'unavailable'],
    ['a list whose load is rejected', sits, [], [reached(sits, 'FAILURE', 403)], 'failed'],
    ['a record that a busy server does not send', home, {}, [reached(home, 'FAILURE', 429)], 'failed'],
    [
      'a record that only a list has loaded',
      listing,
      { id: '1' },
      [reached(listing, 'REQUESTED')],
      'loading',
    ],
    [
      'a record that was loaded in full before',
      listing,
      { id: '1' },
      [reached(listing, 'SUCCESS'), reached(listing, 'REQUESTED')],
      'ready',
    ],
    ['a guide that does not exist', guide, undefined, [reached(guide, 'SUCCESS')], 'empty'],
    [
      'a guide whose load ends with a server error',
      guide,
      undefined,
      [reached(guide, 'FAILURE', 500)],
      'failed',
    ],
    ['the first of two loads', [sits, home], [{}], [reached(sits, 'SUCCESS')], 'loading'],
    [
      'one of two loads, while the other has failed',
      [sits, home],
      [],
      [reached(sits, 'SUCCESS'), reached(home, 'ERROR')],
      'failed',
    ],
  ])('%s', (_, loads, stored, happened, loadState) => {
    expect(selectors.app.getLoadState(stateAfter(...happened), loads, stored)).toBe(loadState);
  });
});

test('data of tasks stays ready while one of them runs again after a failure', () => {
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
  const loadStates = [[{}], []].map((stored) => selectors.app.getLoadState(state, [load, other], stored));
  expect(loadStates).toEqual(['ready', 'loading']);
});

test.each([
  ['ERROR', null, true],
  ['FAILURE', 403, false],
] as const)(
  'a task whose request ended with %s %s is worth retrying: %s',
  (status, statusCode, isWorthRetrying) => {
    const load = actions.app.sitter.loadConfirmedAssignments();
    const withoutProgress = { ...load, ...WITHOUT_PROGRESS };
    const request = settings.sitter.loadConfirmedAssignments;
    const past = settings.sitter.loadPastAssignments;
    const elsewhere = [outcome(past, 'SUCCESS'), { ...outcome(past, 'ERROR'), action: WITHOUT_PROGRESS }];
    let now = 0;
    const clock = jest.spyOn(Date, 'now').mockImplementation(() => ++now);
    for (const stored of [[], elsewhere, [load, outcome(request, 'SUCCESS'), taskDone(load)]]) {
      const end = { ...outcome(request, status), statusCode, action: WITHOUT_PROGRESS };
      const state = stateAfter(
        ...stored,
        withoutProgress,
        end,
        taskFailed(withoutProgress),
        taskDone(withoutProgress),
      );
      expect(selectors.app.isWorthRetrying(state, load)).toBe(isWorthRetrying);
    }
    clock.mockRestore();
  },
);
