/*
 * Combines the owner's slices into one reducer and, unless persistence is turned off, wraps it to
 * be saved under `api_owner`. Both cases share the same `slices`, which also yields the state type
 * and the initial state. `combineReducers` passes an action to each slice, so one reply, such as a
 * loaded sit, can update the sit lists of several phases at once.
 */
import { combineReducers } from 'redux';
import { resetPaging } from '../../pagedList';
import { persisted, replaceKeys } from '../../persistence/persisted';
import { reuseEqualData } from '../../reuseEqualRecords';
import type { StoreReducer } from '../../slice';
import { createConversations } from '../sides/conversations';
import { createFavouriteIds } from '../sides/favourites';
import { sideRequests } from '../sides/sides';
import { applications } from './applications';
import { assignments } from './assignments';
import { address, guides, medias, reminders } from './listingParts';
import { listings } from './listings';
import { feedbacks, reviews } from './opinions';
import { pets } from './pets';
import {
  confirmedAssignments,
  currentAssignments,
  deletedAssignments,
  futureAssignments,
  openAssignments,
  pastAssignments,
  unconfirmedPastAssignments,
  upcomingAssignments,
} from './sitLists';
import { profiles, sitter } from './sitters';

/**
 * These keys are the names in the stored tree, and `leavesOut` below refers to four of them, so
 * renaming one means changing it there too.
 */
const slices = combineReducers({
  applications,
  assignments: reuseEqualData(assignments),
  confirmedAssignments,
  currentAssignments,
  upcomingAssignments,
  pastAssignments,
  futureAssignments,
  conversations: createConversations(sideRequests.owner),
  favourites: createFavouriteIds(sideRequests.owner),
  feedbacks,
  address,
  guides,
  listings: reuseEqualData(listings),
  medias,
  openAssignments,
  deletedAssignments,
  unconfirmedPastAssignments,
  pets,
  reminders,
  reviews,
  profiles,
  sitter,
});

export type OwnerState = ReturnType<typeof slices>;

/** @public */
export const initialState: OwnerState = slices(undefined, { type: '' });

/** The tree of everything that the server has sent for the member as an owner. */
export const createOwnerReducer = (noPersist = false): StoreReducer<OwnerState> =>
  noPersist
    ? slices
    : persisted<OwnerState>('api_owner', slices, {
        leavesOut: ['conversations', 'favourites', 'medias', 'profiles'],
        isExpendable: true,
        // The saved record goes through `resetPaging` first, and only the result is combined with
        // the present state.
        restore: (present, record) => replaceKeys(present, resetPaging(record)),
      });
