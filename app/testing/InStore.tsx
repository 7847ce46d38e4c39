import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { createRootReducer } from '../store/root';

const home = { key: 'home', routeName: 'Dashboard' };
const next = { key: 'next', routeName: 'Listing' };
const navigation = { index: 0, routes: [{ routes: [home, next] }] };

const store = createStore(createRootReducer({ navigation: () => navigation }, true));

/** For widgets that read the store: an empty one, with a second scene open. */
export const InStore = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>{children}</Provider>
);
