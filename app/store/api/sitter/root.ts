import { combineReducers, type UnknownAction } from 'redux';
import { actionsSettings, settings } from '../../../actions/actions';
import type { ApiSuccess, AppAction } from '../../../actions/actionTypes';
import type { Id } from '../../../model/records/common';
import type { ServerAssignment } from '../../../model/records/payloads';
import { withoutRecord } from '../../helpers';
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

/**
 * Stores a sit that was loaded on its own. If the owner has called it off, it is removed instead, even if another sitter has it
 * now. A reply may lack both the sitter and `isConfirmed`. The sit stays then.
 */
function storeSit(state: SitterState, action: UnknownAction): SitterState {
  const next = slices(state, action);
  const { data } = action as ApiSuccess<ServerAssignment>;
  const { id, profile, profileId = profile?.id, isConfirmed } = data ?? {};
  const ownProfileId = state.profile.data?.id;
  const isAnothers = profileId && ownProfileId && profileId !== ownProfileId;
  const isCalledOff = isAnothers || (isConfirmed === false && !profileId);
  return isCalledOff ? { ...next, assignments: withoutRecord(next.assignments, id) } : next;
}

const tree = withRootHandlers<SitterState>(
  {
    [actionsSettings.app.sitter.unconfirmApplication.REQUEST]: unconfirm,
    [settings.sitter.loadAssignment.SUCCESS]: storeSit,
  },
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
