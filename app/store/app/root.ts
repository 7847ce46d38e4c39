import { combineReducers } from 'redux';
import { persisted } from '../persistence/persisted';
import type { StoreReducer } from '../slice';
import { createClientStateReducer, restoreClientState } from './clientState';
import { messageDrafts, outbox, restoreOutbox } from './outbox';
import { owner } from './owner';
import { search } from './search/root';
import { sitter } from './sitter';
import { status } from './status';

const combine = (noPersist: boolean) =>
  combineReducers({
    app: createClientStateReducer(noPersist),
    outbox,
    messageDrafts,
    sitter,
    owner,
    search,
    status,
  });

export type AppState = ReturnType<ReturnType<typeof combine>>;

/** What only the client knows. */
export function createAppReducer(noPersist = false): StoreReducer<AppState> {
  const trees = combine(noPersist);
  if (noPersist) return trees;
  return persisted<AppState>('app_combined', trees, {
    keeps: ['app', 'outbox', 'messageDrafts'],
    credentials: ['app.cookies', 'app.facebookRegistration', 'app.googleSignInUser'],
    restore: (present, record) => ({
      ...present,
      ...(record.app && { app: restoreClientState(present.app, record.app) }),
      ...(record.outbox && { outbox: restoreOutbox(record.outbox) }),
      ...(record.messageDrafts && { messageDrafts: record.messageDrafts }),
    }),
  });
}
