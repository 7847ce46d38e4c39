import { settings } from '../../../actions/actions';
import type { ApiSuccess } from '../../../actions/actionTypes';
import { isPastAssignment } from '../../../model/assignments';
import { dateBefore } from '../../../model/dates';
import { idsOf, uniqueArray } from '../../../model/lists';
import { getAssignment } from '../../../model/normalisers/assignments';
import { getWelcomeGuide } from '../../../model/normalisers/welcomeGuide';
import type { Assignment } from '../../../model/records/assignments';
import type { Id } from '../../../model/records/common';
import type { ServerAssignment } from '../../../model/records/payloads';
import type { Feedback, Review, ReviewRequest } from '../../../model/records/reviews';
import type { WelcomeGuide } from '../../../model/records/welcomeGuide';
import {
  baseInitialResultsListState,
  type ListReply,
  loadedResultsUniqueListReducer,
  type Records,
  type WithResults,
  withFields,
} from '../../helpers';
import { emptyPagedList, mergePage, type PagedList, pageOf } from '../../pagedList';
import { createSlice, whenAny } from '../../slice';
import { markLastMessages, whenArchived } from '../sides/archive';
import { mergePastSits, withStoredOpinions } from '../sides/confirmedSits';
import { type ConfirmedSits, sideRequests } from '../sides/sides';

const { sitter } = settings;

type Sits = Records<Assignment>;
type Confirmed = ApiSuccess<ConfirmedSits>;

/**
 * Keeps the welcome guide when its sit is loaded again. The guide has its own request, which isn't sent while the guide is
 * cached.
 */
const withStoredGuide = (sit: Assignment, stored: Assignment | undefined): Assignment =>
  stored?.welcomeGuide ? { ...sit, welcomeGuide: stored.welcomeGuide } : sit;

const normalise = (stored: Sits, sits: readonly ServerAssignment[] = []): Sits =>
  Object.fromEntries(sits.map((sit) => [sit.id, withStoredGuide(getAssignment(sit), stored[sit.id])]));

const confirmed = (sits: readonly ServerAssignment[] = []) =>
  sits.map((sit) => ({ ...sit, isConfirmed: true }));

/**
 * The stored past sits that may be missing from the reply, because the server sends only the latest ones (`listed`) with the
 * confirmed sits. A sit that begins after the earliest of these must be in the reply too. If it isn't, it was called off before
 * its dates passed.
 */
function unlistedPastSits(state: Sits, listed: readonly ServerAssignment[] = []): Sits {
  const [earliest] = listed.map(({ startDate }) => startDate).sort();
  const mayBeUnlisted = (sit: Assignment) =>
    isPastAssignment(sit) && !(earliest && dateBefore(earliest, sit.startDate));
  return Object.fromEntries(Object.entries(state).filter(([, sit]) => mayBeUnlisted(sit)));
}

/** Stores the reply to a request about a sit in a field of that sit. */
const storeField =
  <Reply>(fields: (reply: Reply) => Partial<Assignment>) =>
  (state: Sits, { data, requestData }: ApiSuccess<Reply>) =>
    data ? withFields(state, requestData?.assignmentId, fields(data)) : state;

/** The sits that the sitter was chosen for. */
export const assignments = createSlice<Sits>(
  {},
  {
    // Current and upcoming sits that are missing from this reply are no longer the sitter's. Past ones may be missing, because
    // they have a list of their own.
    [sitter.loadConfirmedAssignments.SUCCESS]: (state, { data }: Confirmed) =>
      data
        ? {
            ...unlistedPastSits(state, data.past),
            ...normalise(state, confirmed(withStoredOpinions(data, state))),
          }
        : state,
    ...whenAny(
      [
        sitter.loadCurrentAssignments.SUCCESS,
        sitter.loadUpcomingAssignments.SUCCESS,
        sitter.loadPastAssignments.SUCCESS,
      ],
      (state, { data }: ApiSuccess<ListReply<ServerAssignment>>) => ({
        ...state,
        ...normalise(state, confirmed(data?.results)),
      }),
    ),
    [sitter.loadAssignment.SUCCESS]: (state, { data }: ApiSuccess<ServerAssignment>) =>
      data ? { ...state, ...normalise(state, [data]) } : state,

    [sitter.requestAssignmentWelcomeGuide.SUCCESS]: (state, { requestData }: ApiSuccess) => {
      const { welcomeGuideStatus } = state[requestData?.assignmentId ?? ''] ?? {};
      return withFields(state, requestData?.assignmentId, {
        welcomeGuideStatus: { ...welcomeGuideStatus, requested: true },
      });
    },
    [sitter.loadAssignmentWelcomeGuide.SUCCESS]: (
      state,
      { data, requestData, statusCode = 0 }: ApiSuccess<WelcomeGuide>,
    ) => {
      const stored = state[requestData?.id ?? ''];
      // For this load, a 400, 403 or 404 counts as a SUCCESS without data. Only a 404 removes the guide. The other errors may
      // be temporary, and the sitter may need the guide right now.
      const isTemporary = statusCode >= 400 && statusCode !== 404;
      if (!data && (isTemporary || !stored?.welcomeGuide)) return state;
      return withFields(state, requestData?.id, {
        welcomeGuide: data ? { ...stored?.welcomeGuide, ...getWelcomeGuide(data) } : undefined,
      });
    },
    [sitter.createPastAssignmentFeedback.SUCCESS]: storeField((feedback: Feedback) => ({ feedback })),
    [sitter.updatePastAssignmentReview.SUCCESS]: storeField((review: Review) => ({ review })),
    [sitter.createPastAssignmentReviewRequest.SUCCESS]: storeField(({ message, sentAt }: ReviewRequest) => ({
      reviewRequest: { message, sentAt },
    })),

    ...whenArchived<Sits>(sideRequests.sitter, (state, contacts, isArchived) =>
      markLastMessages(sideRequests.sitter, state, contacts, isArchived),
    ),
  },
);

/** The current and the upcoming sits together; null until they were loaded once. */
export const confirmedAssignments = createSlice<{ results: readonly Id[] | null }>(
  { results: null },
  {
    [sitter.loadConfirmedAssignments.SUCCESS]: (_state, { data }: Confirmed) => ({
      results: uniqueArray([...idsOf(data?.current), ...idsOf(data?.upcoming)]),
    }),
  },
);

const mergePhasePage = (list: PagedList, action: ApiSuccess<ListReply<ServerAssignment>>) =>
  mergePage(list, pageOf(action));

export const currentAssignments = createSlice(emptyPagedList, {
  [sitter.loadConfirmedAssignments.SUCCESS]: (list, { data }: Confirmed) =>
    data?.current ? { ...list, results: uniqueArray(idsOf(data.current)) } : list,
  [sitter.loadCurrentAssignments.SUCCESS]: mergePhasePage,
});

export const upcomingAssignments = createSlice<WithResults>(baseInitialResultsListState, {
  [sitter.loadConfirmedAssignments.SUCCESS]: (list, { data }: Confirmed) =>
    data?.upcoming ? { results: idsOf(data.upcoming) } : list,
  [sitter.loadUpcomingAssignments.SUCCESS]: loadedResultsUniqueListReducer,
});

export const pastAssignments = createSlice(emptyPagedList, {
  [sitter.loadConfirmedAssignments.SUCCESS]: mergePastSits,
  [sitter.loadPastAssignments.SUCCESS]: mergePhasePage,
});
