import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { RouteContext } from '../hooks/useRoute';
import type { Transition } from '../model/navigation/params';
import { createRootReducer } from '../store/root';

const home = { key: 'home', routeName: 'Dashboard' } as const;
const next = { key: 'next', routeName: 'Listing' } as const;
const navigation = { index: 0, routes: [{ routes: [home, next] }] };

const store = createStore(createRootReducer({ navigation: () => navigation }, true));

type Props = { openedBy?: Transition; isCovered?: boolean; children: ReactNode };

/**
 * Provides an empty store for widgets. With `openedBy`, the widget is in a scene that was opened with this transition. If the
 * scene `isCovered`, another one is on top of it.
 */
export const InStore = ({ openedBy, isCovered, children }: Props) => (
  <Provider store={store}>
    <RouteContext
      value={openedBy ? { ...(isCovered ? home : next), params: { transition: openedBy } } : null}
    >
      {children}
    </RouteContext>
  </Provider>
);
