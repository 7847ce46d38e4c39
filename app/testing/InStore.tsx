import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { RouteContext } from '../hooks/useRoute';
import type { Transition } from '../model/navigation/params';
import { createRootReducer } from '../store/root';

const home = { key: 'home', routeName: 'Dashboard' };
const next = { key: 'next', routeName: 'Listing' } as const;
const navigation = { index: 0, routes: [{ routes: [home, next] }] };

const store = createStore(createRootReducer({ navigation: () => navigation }, true));

/**
 * Provides an empty store for widgets. With `openedBy`, the widget is in a scene that was opened over another, with this
 * transition.
 */
export const InStore = ({ openedBy, children }: { openedBy?: Transition; children: ReactNode }) => (
  <Provider store={store}>
    <RouteContext value={openedBy ? { ...next, params: { transition: openedBy } } : null}>
      {children}
    </RouteContext>
  </Provider>
);
