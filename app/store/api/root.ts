import { combineReducers } from 'redux';
import { actions, actionsSettings } from '../../actions/actions';
import { removeOlderRecord } from '../persistence/olderLayout';
import { persisted } from '../persistence/persisted';
import { type StoreReducer, withRootHandlers } from '../slice';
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

/**
 * Removes all records except the account and the session. So the member stays signed in, and in the flow that fits their plan.
 * Unlike a logout, this also removes plans and countries.
 */
function dropRecords(trees: StoreReducer<ApiState>, state: ApiState): ApiState {
  const { plans, places } = trees(undefined, { type: '' });
  const { account, session } = state;
  return { ...trees(state, actions.app.forgetMember()), account, session, plans, places };
}

/** The tree of everything that the server has sent. */
export function createApiReducer(noPersist = false): StoreReducer<ApiState> {
  const slices = combine(noPersist);
  const trees = withRootHandlers<ApiState>(
    { [actionsSettings.app.reloadRecords.REQUEST]: (state) => dropRecords(slices, state) },
    slices,
  );
  if (noPersist) return trees;
  return persisted<ApiState>('api', trees, {
    keeps: ['account', 'session'],
    credentials: ['session', 'account.wsToken'],
    afterWriting: ({ session }) => {
      if ((session as Session | undefined)?.token) return removeOlderRecord();
    },
  });
}
