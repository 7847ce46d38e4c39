import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore, type UnknownAction } from 'redux';
import { actions, actionsSettings, settings } from '../actions/actions';
import type { RootState } from '../store/types';
import { actionsOfType } from '../testing/actionsOfType';
import { outcome, reduceActions, stateAfter, success } from '../testing/stateAfter';
import { taskDone, taskFailed } from '../workflows/taskActions';
import { useLoad } from './useLoad';
import { useProgress } from './useProgress';

function createRecordingStore() {
  const seen: UnknownAction[] = [];
  const store = createStore((state: RootState = stateAfter(), action: UnknownAction) => {
    seen.push(action);
    return reduceActions(state, action);
  });
  return {
    seen,
    dispatch: (action: UnknownAction) => act(() => void store.dispatch(action)),
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  };
}

const flagsOf = (progress: object) =>
  Object.entries(progress).flatMap(([flag, isSet]) => (isSet ? [flag] : []));

test('a load is sent once for each record, and its state is that of the current record', async () => {
  const { seen, dispatch, wrapper } = createRecordingStore();
  const { loadListing } = actions.api.owner;
  const { result, rerender } = await renderHook(
    (id: number) => useLoad(loadListing({ data: { id } }), undefined),
    { wrapper, initialProps: 5 },
  );
  expect(result.current).toBe('loading');
  await dispatch(outcome(settings.owner.loadListing, 'FAILURE', { id: 5 }));
  expect(result.current).toBe('failed');

  await rerender(6);
  expect(result.current).toBe('loading');
  expect(actionsOfType(seen, loadListing).map(({ data }) => data.id)).toEqual([5, 6]);
});

test.each([
  [
    'shows no error if its last reply is on the screen',
    success(settings.owner.loadListing, { id: 5 }, { id: 5 }),
    5,
    true,
  ],
  [
    'shows its error if the screen is empty',
    success(settings.owner.loadListing, { id: 5 }, { id: 5 }),
    0,
    undefined,
  ],
  ['shows its error if it has never succeeded', { type: '' }, 5, undefined],
])('a load %s', async (_how, earlier, content, shadowUpdate) => {
  const { seen, dispatch, wrapper } = createRecordingStore();
  const load = actions.api.owner.loadListing({ data: { id: 5 } });
  await dispatch(earlier);
  await renderHook(() => useLoad(load, content), { wrapper });
  expect(actionsOfType(seen, actions.api.owner.loadListing).map((sent) => sent.shadowUpdate)).toEqual([
    shadowUpdate,
  ]);
});

test('an error from an earlier visit is not shown while the record loads again', async () => {
  const { dispatch, wrapper } = createRecordingStore();
  const fail = () => dispatch(outcome(settings.owner.loadListing, 'FAILURE', { id: 5 }));
  await fail();
  const shown: string[] = [];
  await renderHook(() => shown.push(useLoad(actions.api.owner.loadListing({ data: { id: 5 } }), undefined)), {
    wrapper,
  });
  await fail();
  expect([...new Set(shown)]).toEqual(['loading', 'failed']);
});

test('an app action that reports an error counts as failed once it has ended, until it runs again', async () => {
  const { dispatch, wrapper } = createRecordingStore();
  const action = actions.app.authenticate({ data: { username: 'a@b.c', password: 'biscuit' } });
  const { result } = await renderHook(() => useProgress(actionsSettings.app.authenticate), { wrapper });
  for (const [step, flags] of [
    [action, ['isRunning']],
    [taskFailed(action), ['isRunning']],
    [taskDone(action), ['hasEnded', 'hasFailed']],
    [action, ['isRunning']],
    [taskDone(action), ['hasSucceeded', 'hasEnded']],
  ] as const) {
    await dispatch(step);
    expect(flagsOf(result.current)).toEqual(flags);
  }
});
