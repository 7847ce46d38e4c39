import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { actions, actionsSettings } from '../actions/actions';
import type { AppAction } from '../actions/actionTypes';
import { createExperiment } from '../model/experiments';
import { experiments } from '../platform/experiments';
import { createRootReducer } from '../store/root';
import { ExperimentalFeature } from './ExperimentalFeature';

jest.mock('../platform/experiments', () => {
  const { createExperiments } = require('../platform/experiments/flagSource');
  const source = { setUser: () => undefined, isFeatureEnabled: (flag: string) => flag === 'longer_title' };
  return { experiments: createExperiments(async () => source) };
});

const experiment = createExperiment({ name: 'longer_title', isABCTest: true });
const contents = { control: <Text>Short</Text>, variation1: <Text>Longer</Text> };

test('the variation appears once the feature flags have loaded, follows the override, and is reported to the analytics each time', async () => {
  const store = createStore(createRootReducer({ navigation: () => ({}) }, true));
  const dispatch = jest.spyOn(store, 'dispatch');
  const events = () =>
    dispatch.mock.calls
      .filter(([{ type }]) => type === actionsSettings.app.trackAnalyticsEvent.REQUEST)
      .map(([action]) => (action as unknown as AppAction).data.properties);
  const override = () => act(() => void store.dispatch(actions.app.changeExperimentOverride()));

  await render(
    <Provider store={store}>
      <ExperimentalFeature experiment={experiment} {...contents} variation1Description="Two lines" />
      <ExperimentalFeature experiment={experiment} {...contents} sendAnalytics={false} />
    </Provider>,
  );
  await override();
  expect([screen.queryAllByText('Short'), events()]).toEqual([[], []]);

  await act(() => experiments.onReady());
  expect(screen.getAllByText('Short')).toHaveLength(2);
  await override();
  expect(screen.getAllByText('Longer')).toHaveLength(2);
  await override();
  expect(screen.queryAllByText(/./)).toEqual([]);
  expect(events()).toEqual([
    { name: 'longer_title', variation: 'control', description: '' },
    { name: 'longer_title', variation: 'variation1', description: 'Two lines' },
    { name: 'longer_title', variation: 'variation2', description: '' },
  ]);
});
