import { combineReducers } from 'redux';
import { actionsSettings } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import type { Id } from '../../../model/records/common';
import { removeRows, resetPaging } from '../../pagedList';
import { persisted, replaceKeys } from '../../persistence/persisted';
import { reuseEqualRecords } from '../../reuseEqualRecords';
import { type StoreReducer, withRootHandlers } from '../../slice';
import { createConversations } from '../sides/conversations';
import { createFavouriteIds } from '../sides/favourites';
import { sideRequests } from '../sides/sides';
import { applications, invitations } from './applications';
import {
  assignments,
  confirmedAssignments,
  currentAssignments,
  pastAssignments,
  upcomingAssignments,
} from './assignments';
import { feedbacks, reviews } from './opinions';
import { owner } from './owners';
import { availabilities, photos, profile, verifications } from './profile';

const slices = combineReducers({
  applications,
  assignments: reuseEqualRecords(assignments),
  availabilities,
  confirmedAssignments,
  conversations: createConversations(sideRequests.sitter),
  currentAssignments,
  favourites: createFavouriteIds(sideRequests.sitter),
  feedbacks,
  invitations,
  photos,
  pastAssignments,
  profile,
  reviews,
  upcomingAssignments,
  verifications,
  owner,
});

export type SitterState = ReturnType<typeof slices>;

export const initialState: SitterState = slices(undefined, { type: '' });

/**
 * Removes a sit that the owner has unconfirmed from its list. If the current and the upcoming sits both include it, it is
 * removed only from the current ones.
 */
function unconfirm(state: SitterState, { data }: AppAction<{ assignmentId: Id }>): SitterState {
  const id = data.assignmentId;
  const list = state.currentAssignments.results.includes(id) ? 'currentAssignments' : 'upcomingAssignments';
  const changed = removeRows(state[list], (listedId) => listedId === id);
  return changed === state[list] ? state : { ...state, [list]: changed };
}

const tree = withRootHandlers<SitterState>(
  { [actionsSettings.app.sitter.unconfirmApplication.REQUEST]: unconfirm },
  slices,
);

/** The tree of everything that the server has sent for the member as a sitter. */
export const createSitterReducer = (noPersist = false): StoreReducer<SitterState> =>
  noPersist
    ? tree
    : persisted<SitterState>('api_sitter', tree, {
        leavesOut: ['conversations', 'favourites', 'photos'],
        isExpendable: true,
        restore: (present, record) => replaceKeys(present, resetPaging(record)),
      });
