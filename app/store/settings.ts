import { actionsSettings, settings as api } from '../actions/actions';
import type { ApiSuccess, AppAction } from '../actions/actionTypes';
import type { Flags, SitPrompt } from '../actions/app/settings';
import { signInSettings } from '../actions/signIns';
import { AppConfig } from '../config/AppConfig';
import { idsOf } from '../model/lists';
import type { Id } from '../model/records/common';
import { countedSavedSearch } from '../model/search/searchTypes';
import type { Place } from '../model/search/storedFilters';
import { type ListReply, withFields, withoutRecord } from './helpers';
import { persisted } from './persistence/persisted';
import { createSlice, type StoreReducer, whenAny } from './slice';

const { logout, settings: app, sitter: sitterApp } = actionsSettings.app;

type ById<Value> = Readonly<Record<Id, Value>>;

export interface SavedSearchStatus {
  /** New results, counted at `time` (ms since the epoch). */
  total?: number;
  time?: number;
  /** The place of the saved search; false if no place was found. */
  place?: Place | false;
}

/** Settings of the phone. They are kept after a logout, so the next member gets them too. */
export interface DeviceSettings {
  /** Keys are ids of sits. */
  welcomeGuideMessageRead: ById<boolean>;
  /** Keys are ids of applications. */
  sitConfirmationDeclinedRead: ById<boolean>;
  introShown: boolean;
  /** "YYYY-MM-DD", local. */
  reviewPopupLastShown: string | null;
  /** How often a member has entered the app since the last logout, by a sign-in or at a start. */
  userAuthenticatedCount: number;
  assignmentStatus: ById<Flags>;
  applicationStatus: ById<Flags>;
  listingsStatus: Flags;
  listingStatus: ById<Flags>;
  profileStatus: Flags;
  savedSearch: ById<SavedSearchStatus>;
  /** When the session was last validated online. */
  sessionValidationTimestamp: number | null;
  /** The app's version that first wrote these settings. */
  version: string;
  /** A staff member's own token while they act as a customer. */
  originUserAuthenticationToken: string | null;
  popUpSeenInAssignments: readonly Id[];
}

export const initialState: DeviceSettings = {
  welcomeGuideMessageRead: {},
  sitConfirmationDeclinedRead: {},
  introShown: false,
  reviewPopupLastShown: null,
  userAuthenticatedCount: 0,
  assignmentStatus: {},
  applicationStatus: {},
  listingsStatus: {},
  listingStatus: {},
  profileStatus: {},
  savedSearch: {},
  sessionValidationTimestamp: null,
  version: AppConfig.version,
  originUserAuthenticationToken: null,
  popUpSeenInAssignments: [],
};

/** Merges the action's data into the flags of the record with its `id`. */
const mergeById =
  (key: 'assignmentStatus' | 'applicationStatus' | 'listingStatus') =>
  (state: DeviceSettings, { data }: AppAction<Flags & { id: Id }>): DeviceSettings => ({
    ...state,
    [key]: withFields(state[key], data.id, data),
  });

const merge =
  (key: 'listingsStatus' | 'profileStatus') =>
  (state: DeviceSettings, { data }: AppAction<Flags>): DeviceSettings => ({
    ...state,
    [key]: { ...state[key], ...data },
  });

const AGREEMENT_PROMPTS: readonly SitPrompt[] = [
  'notifiedOtherApplicants',
  'sitAgreedOwnerClosed',
  'sitAgreedClosed',
];

/**
 * Removes the flags of prompts that were closed or completed when the sit was agreed. The sit has lost its sitter since, so the
 * prompts must show again for the next one.
 */
function resetAgreementPrompts(state: DeviceSettings, id: Id | undefined): DeviceSettings {
  const flags = state.assignmentStatus[id ?? ''];
  if (!flags || id === undefined) return state;
  const kept = Object.entries(flags).filter(([name]) => !AGREEMENT_PROMPTS.includes(name as SitPrompt));
  if (kept.length === Object.keys(flags).length) return state;
  return { ...state, assignmentStatus: { ...state.assignmentStatus, [id]: Object.fromEntries(kept) } };
}

const deviceSettings = createSlice(initialState, {
  [logout.REQUEST]: (state) => state,

  [app.welcomeGuideMessageRead.REQUEST]: (state, { data }: AppAction<{ assignmentId: Id }>) => ({
    ...state,
    welcomeGuideMessageRead: { ...state.welcomeGuideMessageRead, [data.assignmentId]: true },
  }),
  [app.sitConfirmationDeclinedRead.REQUEST]: (state, { data }: AppAction<{ applicationId: Id }>) => ({
    ...state,
    sitConfirmationDeclinedRead: { ...state.sitConfirmationDeclinedRead, [data.applicationId]: true },
  }),
  [app.introViewed.REQUEST]: (state) => ({ ...state, introShown: true }),
  [app.updateReviewPopupShownDate.REQUEST]: (state, { data }: AppAction<{ date: string }>) => ({
    ...state,
    reviewPopupLastShown: data.date,
  }),
  [app.updatePopUpSeenInAssignments.REQUEST]: (
    state,
    { assignmentId }: AppAction & { assignmentId: Id },
  ) => ({
    ...state,
    popUpSeenInAssignments: [...state.popUpSeenInAssignments, assignmentId],
  }),
  [app.resetPopUpSeenInAssignments.REQUEST]: (state) => ({ ...state, popUpSeenInAssignments: [] }),
  [app.incrementUserAuthenticatedCount.REQUEST]: (state) => ({
    ...state,
    userAuthenticatedCount: state.userAuthenticatedCount + 1,
  }),
  [app.resetUserAuthenticatedCount.REQUEST]: (state) => ({ ...state, userAuthenticatedCount: 0 }),
  [app.setOriginAuthenticationToken.REQUEST]: (state, { data }: AppAction<{ token: string | null }>) => ({
    ...state,
    originUserAuthenticationToken: data.token,
  }),

  [app.updateAssignmentStatus.REQUEST]: mergeById('assignmentStatus'),
  [app.updateApplicationStatus.REQUEST]: mergeById('applicationStatus'),
  [app.updateListingStatus.REQUEST]: mergeById('listingStatus'),
  [app.updateListingsStatus.REQUEST]: merge('listingsStatus'),
  [app.updateProfileStatus.REQUEST]: merge('profileStatus'),
  [api.owner.notifyConfirmedAssignmentUnconfirmedApplicants.SUCCESS]: (
    state,
    { requestData }: ApiSuccess,
  ) => {
    if (!requestData?.id) return state;
    const flags = { notifiedOtherApplicants: true };
    return { ...state, assignmentStatus: withFields(state.assignmentStatus, requestData.id, flags) };
  },

  [api.owner.unconfirmConfirmedAssignment.SUCCESS]: (state, { requestData }: ApiSuccess) =>
    resetAgreementPrompts(state, requestData?.id),
  // An open sit has no sitter. The owner may have unconfirmed the last one on another phone or on the website.
  [api.owner.loadOpenAssignments.SUCCESS]: (state, { data }: ApiSuccess<ListReply<{ id: Id }>>) =>
    idsOf(data?.results).reduce(resetAgreementPrompts, state),
  [sitterApp.unconfirmApplication.REQUEST]: (state, { data }: AppAction<{ assignmentId: Id }>) =>
    resetAgreementPrompts(state, data.assignmentId),

  [app.setNewResultsForSavedSearch.REQUEST]: (state, { data }: AppAction<{ id: Id; total: number }>) => ({
    ...state,
    savedSearch: withFields(state.savedSearch, data.id, { total: data.total, time: Date.now() }),
  }),
  [app.setPlaceForSavedSearch.REQUEST]: (state, { data }: AppAction<{ id: Id; place?: Place | false }>) => ({
    ...state,
    savedSearch: withFields(state.savedSearch, data.id, { place: data.place }),
  }),
  [api.search.loadListings.SUCCESS]: (state, { data, requestData }: ApiSuccess<{ total: number }>) => {
    const id = countedSavedSearch(requestData?.searchType);
    if (!id) return state;
    return {
      ...state,
      savedSearch: withFields(state.savedSearch, id, { total: data?.total, time: Date.now() }),
    };
  },
  [api.search.loadListingsSavedSearch.SUCCESS]: (state, { data }: ApiSuccess<ListReply<{ id: Id }>>) => {
    const listed = new Set(data?.results.map(({ id }) => String(id)));
    const stored = Object.entries(state.savedSearch);
    const kept = stored.filter(([id]) => listed.has(id));
    return kept.length === stored.length ? state : { ...state, savedSearch: Object.fromEntries(kept) };
  },
  [api.search.deleteListingsSavedSearch.SUCCESS]: (state, { requestData }: ApiSuccess) => {
    const savedSearch = withoutRecord(state.savedSearch, requestData?.id);
    return savedSearch === state.savedSearch ? state : { ...state, savedSearch };
  },

  // After a sign-in, the stored records may be another member's until the account has loaded. So the timestamp
  // is removed: without it, the app doesn't start offline.
  ...whenAny<DeviceSettings>(
    signInSettings.map(({ SUCCESS }) => SUCCESS),
    (state) => ({ ...state, sessionValidationTimestamp: null }),
  ),
  [api.session.validate.SUCCESS]: (state) => ({ ...state, sessionValidationTimestamp: Date.now() }),
});

export const createSettingsReducer = (noPersist = false): StoreReducer<DeviceSettings> =>
  noPersist
    ? deviceSettings
    : persisted('settings', deviceSettings, { credentials: ['originUserAuthenticationToken'] });
