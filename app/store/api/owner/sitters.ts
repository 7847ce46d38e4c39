/*
 * Stores what was loaded about the sitters an owner deals with: their profiles, their history with
 * the owner and the latest messages. A reply with a whole list replaces that list in the sitter's
 * history, while a reply with a single application or invitation adds its id. All history changes
 * go through `withHistory`, which leaves the other lists of the sitter alone. The messages are a
 * separate slice, fed by the replies to many requests.
 */
import { combineReducers } from 'redux';
import { settings } from '../../../actions/actions';
import type { ApiSuccess } from '../../../actions/actionTypes';
import { idsOf, uniqueArray } from '../../../model/lists';
import type { Application } from '../../../model/records/assignments';
import type { Id } from '../../../model/records/common';
import type { ServerAssignment, ServerProfile } from '../../../model/records/payloads';
import {
  baseInitialState,
  type ListReply,
  loadedDataItemReducer,
  type Records,
  withItem,
} from '../../helpers';
import { reuseEqualRecords } from '../../reuseEqualRecords';
import { createSlice, whenAny } from '../../slice';
import { createLatestMessages } from '../sides/latestMessages';
import { sideRequests } from '../sides/sides';
import { decisionTypes } from './applications';

const { owner } = settings;

/** Past sits, applications and invitations of one sitter with the owner, as far as they were loaded. */
interface SitterHistory {
  /**
   * Whole sits are kept here, whereas the two lists below have only ids. A missing list means that
   * nothing was stored yet, and an empty one that a reply had no results.
   */
  pastAssignments?: readonly ServerAssignment[];
  applications?: readonly Id[];
  invitations?: readonly Id[];
}

/** Histories by the id of the sitter's profile. The additional key `data` has the profiles themselves. */
type Profiles = Readonly<Record<Id, SitterHistory>> & { readonly data: Records<ServerProfile> };

/**
 * Merges the fields into one sitter's history. With `applications` stored, passing `invitations`
 * results in both. Without a profile id the state stays the same object.
 */
const withHistory = (state: Profiles, profileId: Id | undefined, fields: SitterHistory): Profiles =>
  profileId === undefined ? state : { ...state, [profileId]: { ...state[profileId], ...fields } };

const addTo =
  (list: 'applications' | 'invitations') =>
  (state: Profiles, { data }: ApiSuccess<Application>): Profiles => {
    if (!data?.profileId) return state;
    const stored = state[data.profileId]?.[list];
    const ids = withItem(stored ?? [], data.id);
    // If `withItem` returns the stored list itself, nothing was added, and the unchanged state
    // avoids needless updates. Without a stored list the two always differ, so the first id is
    // stored.
    return ids === stored ? state : withHistory(state, data.profileId, { [list]: ids });
  };

export const profiles = createSlice<Profiles>(baseInitialState, {
  [owner.loadSitterProfile.SUCCESS]: loadedDataItemReducer,
  // The reply is filed under the id in the request, and replaces the sits stored for that sitter.
  [owner.loadOwnerSitterPastAssignments.SUCCESS]: (
    state,
    { data, requestData }: ApiSuccess<ListReply<ServerAssignment>>,
  ) => withHistory(state, requestData?.id, { pastAssignments: data?.results ?? [] }),
  [owner.loadOwnerSitterApplications.SUCCESS]: (
    state,
    { data, requestData }: ApiSuccess<ListReply<Application>>,
  ) => withHistory(state, requestData?.id, { applications: idsOf(data?.results) }),
  [owner.loadOwnerSitterInvitations.SUCCESS]: (
    state,
    { data, requestData }: ApiSuccess<ListReply<Application>>,
  ) => withHistory(state, requestData?.id, { invitations: idsOf(data?.results) }),
  [owner.loadOpenAssignmentApplication.SUCCESS]: addTo('applications'),
  ...whenAny(
    [owner.loadOpenAssignmentInvitation.SUCCESS, owner.createOpenAssignmentInvitation.SUCCESS],
    addTo('invitations'),
  ),
  [owner.createBatchOpenAssignmentInvitation.SUCCESS]: (
    state,
    { data, requestData }: ApiSuccess<readonly Application[]>,
  ) => {
    const stored = state[requestData?.profileId ?? '']?.invitations ?? [];
    // The new invitations join the stored ones. Stored `a`, `b` and a reply with `b`, `c` give
    // `a`, `b`, `b`, `c`, from which `uniqueArray` takes out the repeat.
    return withHistory(state, requestData?.profileId, {
      invitations: uniqueArray([...stored, ...idsOf(data)]),
    });
  },
});

const messages = createLatestMessages(sideRequests.owner, {
  pages: [
    owner.loadOpenAssignments.SUCCESS,
    owner.loadListingOpenAssignments.SUCCESS,
    owner.loadDeletedAssignments.SUCCESS,
    owner.loadUnconfirmedPastAssignments.SUCCESS,
    owner.loadUpcomingAssignments.SUCCESS,
    owner.loadPastAssignments.SUCCESS,
    owner.loadOpenAssignmentApplications.SUCCESS,
    owner.loadOpenAssignmentInvitations.SUCCESS,
    owner.loadOwnerSitterApplications.SUCCESS,
    owner.loadOwnerSitterInvitations.SUCCESS,
  ],
  records: [
    owner.loadAssignment.SUCCESS,
    owner.unconfirmConfirmedAssignment.SUCCESS,
    owner.loadOpenAssignmentApplication.SUCCESS,
    owner.loadOpenAssignmentInvitation.SUCCESS,
    owner.createOpenAssignmentInvitation.SUCCESS,
    ...decisionTypes,
  ],
  // The contact is read from the request, not from the reply.
  recipientOf: ({ requestData }) => requestData?.contactId,
});

export const sitter = combineReducers({ messages: reuseEqualRecords(messages) });
