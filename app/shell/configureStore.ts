import { applyMiddleware, legacy_createStore as createStore, type Middleware } from 'redux';
import { persistStore } from 'redux-persist';
import createSagaMiddleware from 'redux-saga';
import { createSafeChannel, reportError } from '../actions/requests/reportError';
import { AppConfig } from '../config/AppConfig';
import { createRootReducer } from '../store/root';
import { navigationReducer } from './navigation/navigationReducer';
import { root } from './workflows';

interface StoreOptions {
  /** Creates only the store: no workflow runs, and nothing is read from storage or written to it. */
  isTest?: boolean;
  middlewares?: readonly Middleware[];
}

export function configureStore({ isTest = false, middlewares = [] }: StoreOptions = {}) {
  const workflows = createSagaMiddleware({ onError: reportError, channel: createSafeChannel() });
  const store = createStore(
    createRootReducer({ navigation: navigationReducer }, isTest),
    applyMiddleware(...(isTest ? [] : [workflows]), ...middlewares),
  );
  // Before anything is dispatched, so that the watchers of the first rehydration and of `app.init` are running.
  if (!isTest) workflows.run(root);
  AppConfig.storePersistor = persistStore(store);
  return store;
}

export type AppStore = ReturnType<typeof configureStore>;
