import { combineReducers } from 'redux';
import { removeOlderRecord } from '../persistence/olderLayout';
import { persisted } from '../persistence/persisted';
import type { StoreReducer } from '../slice';
import { account } from './account';
import { messages } from './messages';
import { notifications } from './notifications';
import { createOwnerReducer } from './owner/root';
import { places } from './places';
import { plans } from './plans';
import { search } from './search/root';
import { type Session, session } from './session';
import { createSitterReducer } from './sitter/root';
import { status } from './status';

const combine = (noPersist: boolean) =>
  combineReducers({
    account,
    messages,
    notifications,
    owner: createOwnerReducer(noPersist),
    search,
    session,
    sitter: createSitterReducer(noPersist),
    status,
    plans,
    places,
  });

export type ApiState = ReturnType<ReturnType<typeof combine>>;

/** What the server has sent. */
export function createApiReducer(noPersist = false): StoreReducer<ApiState> {
  const trees = combine(noPersist);
  if (noPersist) return trees;
  return persisted<ApiState>('api', trees, {
    keeps: ['account', 'session'],
    credentials: ['session', 'account.wsToken'],
    afterWriting: ({ session }) => {
      if ((session as Session | undefined)?.token) return removeOlderRecord();
    },
  });
}
