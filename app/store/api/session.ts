import { actionsSettings, settings } from '../../actions/actions';
import type { ApiSuccess } from '../../actions/actionTypes';
import { signInSettings } from '../../actions/signIns';
import { createdReducer } from '../helpers';
import { createSlice, whenAny } from '../slice';

const { account, session: api } = settings;

/** The session as the server sent it; the HTTP layer sends `token` with every request but the search for places. */
export interface Session {
  token: string;
  error: string;
  [field: string]: unknown;
}

export const initialState: Session = { token: '', error: '' };

export const session = createSlice(initialState, {
  [actionsSettings.app.forgetMember.REQUEST]: (state) => state,
  ...whenAny(
    [...signInSettings, account.changePassword].map(({ SUCCESS }) => SUCCESS),
    createdReducer<Session>,
  ),
  /**
   * A renewal is ignored if the token has changed since its request: the password was changed or another renewal came first.
   * The token in this reply is no longer valid then. If the reply has no token, the server has extended the session, and the
   * token stays.
   */
  [api.validate.SUCCESS]: (state, renewal: ApiSuccess<Session, Session>) =>
    !renewal.data?.token || (renewal.requestData && renewal.requestData.token !== state.token)
      ? state
      : createdReducer<Session>(state, renewal),
  // Only the workflow decides whether an error reply ends the session.
  [actionsSettings.app.validateSession.ERROR]: () => initialState,
});
