import { REHYDRATE } from 'redux-persist';
import { actionsSettings } from '../../actions/actions';
import type { ActionOptions, ApiSuccess, AppAction } from '../../actions/actionTypes';
import { VARIATION_NAMES, type VariationName } from '../../model/experiments';
import type { Id, Side } from '../../model/records/common';
import type { Cookie } from '../../platform/cookies/types';
import { persisted, type RehydrateAction, restoredTreeName } from '../persistence/persisted';
import { type StoreAction, type StoreReducer, withRootHandlers } from '../slice';

const { app } = actionsSettings;

/** A photo that is being uploaded for a conversation. `contactType` is the other member's side. */
export interface UploadProgress {
  contactType?: Side;
  fileId?: string;
  ownerId?: Id;
  sitterId?: Id;
  progress: number;
}

export interface FacebookRegistration {
  email?: string;
  userId?: string;
  facebookUserId?: string;
  firstName?: string;
  lastName?: string;
  accessToken?: string;
}

/** State of the app itself, not records of the server. Times are in ms since the epoch. */
export interface ClientState {
  /** True once all stored records have been restored. `initializedStores` has an entry for each restored record. */
  initialized: boolean;
  initializedStores: Readonly<Record<string, true>>;
  bottomNavigationVisible: boolean;
  acknowledge: { title: string; message: string; time: number | null };
  toast: { message: string; time: number | null };
  location: { latitude: number | null; longitude: number | null; time: number | null };
  uploadProgress: Readonly<Record<string, UploadProgress>>;
  /** The shell shows a toast whenever `count` rises. */
  error: { count: number; type: string | null; message: string | null };
  facebookRegistration: FacebookRegistration;
  isConnected: boolean;
  /** The website's cookies by name. */
  cookies: Readonly<Record<string, Cookie>>;
  appleSignInUser: string | null;
  googleSignInUser: object | null;
  /** The variation that the debug screen forces on every experiment. */
  experimentOverride: VariationName | null;
}

export const initialState: ClientState = {
  initialized: false,
  initializedStores: {},
  bottomNavigationVisible: true,
  acknowledge: { title: '', message: '', time: null },
  toast: { message: '', time: null },
  location: { latitude: null, longitude: null, time: null },
  uploadProgress: {},
  error: { count: 0, type: null, message: null },
  facebookRegistration: {},
  isConnected: true,
  cookies: {},
  appleSignInUser: null,
  googleSignInUser: null,
  experimentOverride: null,
};

/**
 * The current time, but always later than `before`. So a repeated message gets a new time, and shows again, even within the
 * same millisecond.
 */
const nextMoment = (before: number | null) => Math.max(Date.now(), (before ?? 0) + 1);

const overrides = [null, ...Object.values(VARIATION_NAMES)];

interface CreatedAccount {
  method?: string;
  appleAuthRequestResponse?: { user: string };
  googleSignInRequestResponse?: { user: object };
}

/**
 * Counts each ERROR without `suppressError`, so that the shell shows it. A FAILURE, which is an error reply of the server, is
 * handled by workflows.
 */
function countErrors(
  state = initialState,
  { type, suppressError, error }: StoreAction & Pick<ActionOptions, 'suppressError'> & { error?: string },
): ClientState {
  if (!type.endsWith('$ERROR$') || suppressError === true) return state;
  return { ...state, error: { count: state.error.count + 1, type: 'api', message: error ?? null } };
}

const clientState = withRootHandlers<ClientState>(
  {
    [REHYDRATE]: (state, action: RehydrateAction) => {
      const store = restoredTreeName(action);
      if (store === undefined) return state;
      return {
        ...state,
        initialized: state.initialized || store === 'root',
        initializedStores: { ...state.initializedStores, [store]: true },
      };
    },
    [app.logout.REQUEST]: () => ({ ...initialState, initialized: true }),

    [app.toggleBottomNavigation.REQUEST]: (state, { data }: AppAction<{ visible: boolean }>) => ({
      ...state,
      bottomNavigationVisible: data.visible,
    }),
    [app.showToastMessage.REQUEST]: (state, { data }: AppAction<{ message: string }>) => ({
      ...state,
      toast: { message: data.message, time: nextMoment(state.toast.time) },
    }),
    [app.showAcknowledgeMessage.REQUEST]: (
      state,
      { data }: AppAction<{ title: string; message: string }>,
    ) => ({
      ...state,
      acknowledge: { title: data.title, message: data.message, time: nextMoment(state.acknowledge.time) },
    }),
    [app.updateLocation.REQUEST]: (state, { data }: AppAction<{ latitude: number; longitude: number }>) => ({
      ...state,
      location: { latitude: data.latitude, longitude: data.longitude, time: Date.now() },
    }),
    [app.updateConnectionStatus.REQUEST]: (state, { data }: AppAction<{ isConnected: boolean }>) =>
      data.isConnected === state.isConnected ? state : { ...state, isConnected: data.isConnected },

    [app.sendMessagePhoto.REQUEST]: (state, { data }: AppAction<UploadProgress & { fileId: string }>) => {
      const { contactType, fileId, ownerId, sitterId } = data;
      const upload = { contactType, fileId, ownerId, sitterId, progress: 0 };
      return { ...state, uploadProgress: { ...state.uploadProgress, [fileId]: upload } };
    },
    [app.uploadPhoto.REQUEST]: (state, { data: { fileId } }: AppAction<{ fileId: string }>) => {
      const upload = { ...state.uploadProgress[fileId], progress: 0 };
      return { ...state, uploadProgress: { ...state.uploadProgress, [fileId]: upload } };
    },

    [app.getCookies.SUCCESS]: (state, { data }: ApiSuccess<Partial<Pick<ClientState, 'cookies'>>>) => ({
      ...state,
      cookies: data?.cookies ?? {},
    }),
    [app.clearCookies.REQUEST]: (state) => ({ ...state, cookies: {} }),

    [app.createAccountWithFacebook.SUCCESS]: (state, { data }: AppAction<FacebookRegistration>) => {
      const { email, userId, facebookUserId, firstName, lastName, accessToken } = data;
      const facebookRegistration = { email, userId, facebookUserId, firstName, lastName, accessToken };
      return { ...state, facebookRegistration };
    },
    [app.authenticateWithApple.SUCCESS]: (state, { data }: AppAction<{ user: string }>) => ({
      ...state,
      appleSignInUser: data.user,
    }),
    [app.authenticateWithGoogle.SUCCESS]: (state, { data }: AppAction<{ user: object }>) => ({
      ...state,
      googleSignInUser: data.user,
    }),
    [app.createAccount.DONE]: (state, { status, data }: AppAction<CreatedAccount>) => {
      if (status !== app.createAccount.SUCCESS) return state;
      const { method, appleAuthRequestResponse, googleSignInRequestResponse } = data;
      // Removes the Facebook registration, because it contains an access token for the member's Facebook account. The token is
      // no longer needed.
      const registered = { ...state, facebookRegistration: {} };
      if (method === 'apple') {
        return { ...registered, appleSignInUser: appleAuthRequestResponse?.user ?? null };
      }
      if (method === 'google') {
        return { ...registered, googleSignInUser: googleSignInRequestResponse?.user ?? null };
      }
      return registered;
    },
    [app.validateSession.ERROR]: (state) => ({ ...state, appleSignInUser: null, googleSignInUser: null }),

    [app.changeExperimentOverride.REQUEST]: (state) => ({
      ...state,
      experimentOverride: overrides[overrides.indexOf(state.experimentOverride) + 1] ?? null,
    }),
  },
  countErrors,
);

const KEYS_IN_OWN_RECORD = ['appleSignInUser', 'googleSignInUser', 'experimentOverride'] as const;

export const createClientStateReducer = (noPersist = false): StoreReducer<ClientState> =>
  noPersist
    ? clientState
    : persisted('app', clientState, { keeps: KEYS_IN_OWN_RECORD, credentials: ['googleSignInUser'] });

/**
 * Restores the client state from the record of the whole `app` tree. State that belongs to a single run of the app is left out,
 * such as toasts, uploads and the connection. Otherwise the shell would show the last toast again. The fields in
 * `KEYS_IN_OWN_RECORD` are restored from a record of their own.
 */
export const restoreClientState = (present: ClientState, record: Partial<ClientState>): ClientState => ({
  ...present,
  location: record.location ?? present.location,
  facebookRegistration: record.facebookRegistration ?? present.facebookRegistration,
  cookies: record.cookies ?? present.cookies,
});
