import { REHYDRATE } from 'redux-persist';
import { actionsSettings } from '../../actions/actions';
import type { ActionOptions, ApiSuccess, AppAction } from '../../actions/actionTypes';
import { VARIATION_NAMES, type VariationName } from '../../model/experiments';
import type { Id, Side } from '../../model/records/common';
import type { Cookie } from '../../platform/cookies/types';
import { persisted, type RehydrateAction, rehydratedStore } from '../persistence/persisted';
import { type StoreAction, type StoreReducer, withRootHandlers } from '../slice';

const { app } = actionsSettings;

/** A photo on its way into a conversation. `contactType` is the other member's side. */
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

/** What the client knows about itself and the server never sees. Moments are in ms since the epoch. */
export interface ClientState {
  /** Every stored record has its entry here once it was read back; `initialized` follows the root record. */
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
  /** The web site's cookies by name. */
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

/** Later than the moment before, so that a repeated message shows again even within one millisecond. */
const nextMoment = (before: number | null) => Math.max(Date.now(), (before ?? 0) + 1);

const overrides = [null, ...Object.values(VARIATION_NAMES)];

interface CreatedAccount {
  method?: string;
  appleAuthRequestResponse?: { user: string };
  googleSignInRequestResponse?: { user: object };
}

/** ERROR of any operation; a FAILURE, where the server did answer, is for the operation's own workflow. */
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
      const store = rehydratedStore(action);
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
      // It holds a key to the member's Facebook account, which has served.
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

const SIGN_IN_KEYS = ['appleSignInUser', 'googleSignInUser', 'experimentOverride'] as const;

export const createClientStateReducer = (noPersist = false): StoreReducer<ClientState> =>
  noPersist
    ? clientState
    : persisted('app', clientState, { keeps: SIGN_IN_KEYS, credentials: ['googleSignInUser'] });

/**
 * The client state as the record of the whole `app` tree holds it. What belongs to a single run (messages on show,
 * the network, uploads, the flags of this start) is not taken from it: the shell would show the last toast again.
 * The keys above come back from their own record.
 */
export const restoreClientState = (present: ClientState, record: Partial<ClientState>): ClientState => ({
  ...present,
  location: record.location ?? present.location,
  facebookRegistration: record.facebookRegistration ?? present.facebookRegistration,
  cookies: record.cookies ?? present.cookies,
});
