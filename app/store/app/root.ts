import { combineReducers } from 'redux';
import { actionsSettings } from '../../actions/actions';
import { persisted, replaceKeys } from '../persistence/persisted';
import { type StoreReducer, whenAny, withRootHandlers } from '../slice';
import { createClientStateReducer, restoreClientState } from './clientState';
import { draftsWriter, type LogoutAction, mayKeepDrafts } from './drafts';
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

/** Keeps drafts and unsent messages when a session ends, so that the same member finds them after the next sign-in. */
const keepDraftsAfterLogout = (slices: StoreReducer<AppState>) =>
  whenAny(
    [actionsSettings.app.logout.REQUEST, actionsSettings.app.forgetMember.REQUEST],
    (state: AppState, action: LogoutAction) => {
      const resetState = slices(state, action);
      if (!mayKeepDrafts(state.draftsWriter, action)) return resetState;
      const { owner, sitter, messageDrafts } = state;
      const prepareOutbox = action.sessionEnded ? outboxAfterSession : restoreOutbox;
      return { ...resetState, owner, sitter, messageDrafts, outbox: prepareOutbox(state.outbox) };
    },
  );

/** The tree of everything that only the app knows. */
export function createAppReducer(noPersist = false): StoreReducer<AppState> {
  const slices = combine(noPersist);
  const trees = withRootHandlers(keepDraftsAfterLogout(slices), slices);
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
