import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { actions, actionsSettings } from '../../../actions/actions';
import { networkState } from '../../../platform/networkState';
import { createRootReducer } from '../../../store/root';
import { Debug } from './Debug';

const route = { key: 'debug', routeName: 'Debug', params: {} } as const;
const navigation = { index: 0, routes: [{ routes: [{ key: 'home', routeName: 'Dashboard' }, route] }] };

test('the copied values equal the shown ones, and session secrets are in neither', async () => {
  jest.spyOn(networkState, 'fetch').mockRejectedValue(new Error('No network state'));
  const store = createStore(createRootReducer({ navigation: () => navigation }, true));
  const cookies = {
    _kwj: { value: 'secret-1' },
    csrftoken: { value: 'secret-2' },
    visitor: { value: 'secret-3', httpOnly: true },
    locale: { value: 'en-GB' },
  };
  store.dispatch({ type: actionsSettings.app.getCookies.SUCCESS, data: { cookies } });
  const dispatch = jest.spyOn(store, 'dispatch');
  await render(
    <Provider store={store}>
      <Debug />
    </Provider>,
  );
  expect(dispatch).toHaveBeenCalledWith(actions.app.getCookies());
  expect(screen.queryByText(/secret/)).toBeNull();

  dispatch.mockClear();
  for (const label of [...Object.keys(cookies), 'IP Address']) {
    await fireEvent(screen.getByText(label), 'longPress');
  }
  expect(dispatch.mock.calls).toEqual([
    [actions.app.copyToClipboard({ text: 'en-GB' })],
    [actions.app.copyToClipboard({ text: 'N/A' })],
  ]);
});
