import { combineReducers } from 'redux';
import { actionsSettings } from '../../actions/actions';
import { persisted, replaceKeys } from '../persistence/persisted';
import { answerFirst, type StoreReducer, whenAny } from '../slice';
import { createClientStateReducer, restoreClientState } from './clientState';
import { draftsWriter, type Leaving, mayStay } from './drafts';
import { messageDrafts, outbox, outboxAfterSession, restoreOutbox } from './outbox';
import { owner } from './owner';
import { search } from './search/root';
import { sitter } from './sitter';
import { status } from './status';

const combine = (noPersist: boolean) =>
  combineReducers({
    app: createClientStateReducer(noPersist),
    outbox,
    messageDrafts,
    draftsWriter,
    sitter,
    owner,
    search,
    status,
  });

export type AppState = ReturnType<ReturnType<typeof combine>>;

/** What a member has written, they find again when they come back. */
const leaveDrafts = (slices: StoreReducer<AppState>) =>
  whenAny(
    [actionsSettings.app.logout.REQUEST, actionsSettings.app.forgetMember.REQUEST],
    (state: AppState, action: Leaving) => {
      const left = slices(state, action);
      if (!mayStay(state.draftsWriter, action)) return left;
      const { owner, sitter, messageDrafts } = state;
      const leaveOutbox = action.sessionEnded ? outboxAfterSession : restoreOutbox;
      return { ...left, owner, sitter, messageDrafts, outbox: leaveOutbox(state.outbox) };
    },
  );

/** What only the client knows. */
export function createAppReducer(noPersist = false): StoreReducer<AppState> {
  const slices = combine(noPersist);
  const trees = answerFirst(leaveDrafts(slices), slices);
  if (noPersist) return trees;
  return persisted<AppState>('app_combined', trees, {
    keeps: ['app', 'outbox', 'messageDrafts', 'draftsWriter', 'owner', 'sitter'],
    credentials: ['app.cookies', 'app.facebookRegistration', 'app.googleSignInUser'],
    restore: (present, record) => ({
      ...replaceKeys(present, record),
      ...(record.app && { app: restoreClientState(present.app, record.app) }),
      ...(record.outbox && { outbox: restoreOutbox(record.outbox) }),
    }),
  });
}
