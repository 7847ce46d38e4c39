import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { WITHOUT_PROGRESS } from '../../actions/requests/withoutProgress';
import { selectors } from '../../selectors/selectors';
import { stateAfter } from '../../testing/stateAfter';
import type { RootState } from '../types';
import { initialState, status } from './status';

const done = (action: AppAction) => ({ ...action, type: action.statuses.DONE });
const failed = (action: AppAction) => ({ ...action, type: action.statuses.ERROR });

it('keeps the status DONE until the same action runs again with forceReload', () => {
  const { loadListing } = actions.app.owner;
  const five = loadListing({ data: { id: 5 } });
  let state = status(initialState, five);
  expect(state['OWNER_LISTING:5:0'].LOAD.status).toBe('REQUEST');
  state = status(state, done(five));
  state = status(state, five);
  expect(state['OWNER_LISTING:5:0'].LOAD.status).toBe('DONE');
  state = status(status(state, { ...five, id: 7, data: {} }), { ...five, forceReload: true });
  expect(Object.entries(state).map(([key, entries]) => [key, entries.LOAD.status])).toEqual([
    ['OWNER_LISTING:5:0', 'REQUEST'],
    ['OWNER_LISTING:7:0', 'REQUEST'],
  ]);
  expect(status(state, actions.api.owner.loadListings())).toBe(state);
});

it('keeps a load as succeeded while it runs again without forceReload, and shows a failure only in `hasLastTryFailed`', () => {
  const load = actions.app.sitter.loadPastAssignments();
  const { getProgress, hasLastTryFailed } = selectors.app;
  const again = [load, done(load), load];
  for (const [end, hasFailed] of [
    [[], false],
    [[done(load)], false],
    [[failed(load), done(load)], true],
    [[failed(load), done(load), { ...load, ...WITHOUT_PROGRESS }], true],
    [[failed(load), done(load), load, done(load)], false],
  ] as const) {
    const state = stateAfter(...again, ...end);
    expect([getProgress(state, load).hasSucceeded, hasLastTryFailed(state, load)]).toEqual([true, hasFailed]);
  }
});

it('removes all statuses at a logout, and then stores the end of the logout', () => {
  const logout = actions.app.logout();
  const empty = status(status(initialState, actions.app.init()), logout);
  expect(empty).toEqual({});
  expect(status(empty, done(logout))).toMatchObject({ 'APP::0': { LOGOUT: { status: 'DONE' } } });
});

it('lets a run without progress change `getProgress` only if it succeeds, and `hasLastTryFailed` also if it fails', () => {
  const load = actions.app.sitter.loadPastAssignments();
  const withoutProgress = { ...load, ...WITHOUT_PROGRESS };
  const flags = (state: RootState) => [
    selectors.app.getProgress(state, load).hasFailed,
    selectors.app.hasLastTryFailed(state, load),
  ];
  for (const [before, hasFailed] of [
    [[load, done(load)], false],
    [[load, failed(load), done(load)], true],
  ] as const) {
    expect(flags(stateAfter(...before, withoutProgress))).toEqual([hasFailed, hasFailed]);
    expect(
      flags(stateAfter(...before, withoutProgress, failed(withoutProgress), done(withoutProgress))),
    ).toEqual([hasFailed, true]);
    for (const next of [withoutProgress, load])
      expect(
        flags(
          stateAfter(
            ...before,
            withoutProgress,
            failed(withoutProgress),
            done(withoutProgress),
            next,
            done(next),
          ),
        ),
      ).toEqual([false, false]);
  }
});
