import { actionsSettings, settings } from '../../../actions/actions';
import type { ApiSuccess, AppAction, RequestData } from '../../../actions/actionTypes';
import { applicationsHelper, declineOthers, isInCorrectGroup } from '../../../model/applicationGroups';
import { isConfirmedAssignment } from '../../../model/assignments';
import { lookUp } from '../../../model/lookUp';
import { getAssignment } from '../../../model/normalisers/assignments';
import { mergePayload } from '../../../model/normalisers/normaliser';
import type { Application, Assignment } from '../../../model/records/assignments';
import type { Id } from '../../../model/records/common';
import type { ServerAssignment, ServerListing } from '../../../model/records/payloads';
import type { Feedback, Review, ReviewRequest } from '../../../model/records/reviews';
import type { WelcomeGuideStatus } from '../../../model/records/welcomeGuide';
import { baseInitialState, type ListReply, type Records, withFields, withoutRecord } from '../../helpers';
import { createSlice, whenAny } from '../../slice';
import { withStoredOpinions } from '../sides/confirmedSits';
import type { ConfirmedSits } from '../sides/sides';

const { owner } = settings;

/** The owner's sits of every phase, each with its applications in groups. The lists of the phases contain only ids. */
const initialState: { data: Records<Assignment> } = baseInitialState;
type State = typeof initialState;

/** The fields about the sitter, including the latest message with that sitter and whether the welcome guide was shared. */
const ABOUT_SITTER = /^(isConfirmed|lastMessage|welcomeGuideStatus|(profile|sitter)[A-Z].*)$/;

/** Removes the fields about the sitter, unless the loaded sit is confirmed and names no other sitter. */
function withoutFormerSitter(stored: Partial<Assignment>, loaded: ServerAssignment): Partial<Assignment> {
  const hasSitter = loaded.confirmed || isConfirmedAssignment(loaded);
  const profileId = loaded.profileId ?? loaded.profile?.id ?? stored.profileId;
  if (hasSitter && profileId === stored.profileId) return stored;
  return Object.fromEntries(Object.entries(stored).filter(([name]) => !ABOUT_SITTER.test(name)));
}

/**
 * Merges a loaded sit into the stored one. The fields about a former sitter are removed. Of the other fields, those that a short
 * form lacks stay.
 */
function mergeSit(stored: Partial<Assignment> = {}, loaded: ServerAssignment): Assignment {
  const kept = withoutFormerSitter(stored, loaded);
  // Only short forms lack `newMessagesCount`. If any other form lacks a field, that field is empty.
  const isShort = loaded.newMessagesCount === undefined;
  return { ...kept, ...getAssignment(isShort ? mergePayload(kept, loaded) : loaded) };
}

const storeSit = (state: State, sit: ServerAssignment, fields: Partial<Assignment> = {}): State => ({
  data: { ...state.data, [sit.id]: { ...mergeSit(state.data[sit.id], sit), ...fields } },
});

/** Stores the sits of a list. A list may contain the groups of their applications, too. */
function storeSits(
  state: State,
  sits: readonly ServerAssignment[] = [],
  fields: Partial<Assignment> = {},
): State {
  if (!sits.length) return state;
  const data = { ...state.data };
  for (const sit of sits) {
    const applications = sit.applications ?? data[sit.id]?.applications;
    data[sit.id] = { ...mergeSit(data[sit.id], { ...sit, ...fields }), applications };
  }
  return { data };
}

const change = (state: State, id: Id | undefined, fields: Partial<Assignment>): State => {
  const data = withFields(state.data, id, fields);
  return data === state.data ? state : { data };
};

const group = (state: State, id: Id | undefined, applications: readonly Application[] = []) =>
  change(state, id, { applications: applicationsHelper(applications, state.data[id ?? '']?.applications) });

/** Stores the dates from an application's sit, so that the sit needn't be loaded for them. Fields that it lacks stay. */
function mergeDates(state: State, { assignment: sit }: Application): State {
  if (!sit) return state;
  const stored: Partial<Assignment> = state.data[sit.id] ?? {};
  const startDate = sit.startDate ?? stored.startDate;
  const endDate = sit.endDate ?? stored.endDate;
  const isPrivate = sit.isPrivate ?? stored.isPrivate;
  const isKnown =
    stored.startDate === startDate &&
    stored.endDate === endDate &&
    Boolean(stored.isPrivate) === Boolean(isPrivate);
  return isKnown ? state : change(state, sit.id, { startDate, endDate, isPrivate });
}

/** Stores the reply to a request about a sit in a field of that sit. */
const storeField =
  <Reply>(fields: (reply: Reply) => Partial<Assignment>) =>
  (state: State, { data, requestData }: ApiSuccess<Reply>) =>
    data ? change(state, requestData?.assignmentId, fields(data)) : state;

type NewSit = ApiSuccess<ServerAssignment, RequestData & Partial<Assignment>>;
type SavedSit = ApiSuccess<Partial<ServerAssignment>, RequestData & Partial<Assignment>>;
type Page = ApiSuccess<ListReply<ServerAssignment>>;
type List = ApiSuccess<readonly ServerAssignment[]>;

/** The saved sit. Fields that the reply lacks are taken from the request, or else from the stored sit. */
const savedSit = (state: State, { data, requestData }: SavedSit): Partial<Assignment> => ({
  ...state.data[data?.id ?? requestData?.id ?? ''],
  ...requestData,
  ...data,
});

const changeNewMessagesCount =
  (count: (stored: number) => number) =>
  (state: State, { data: { id } }: AppAction<{ id: Id }>) => {
    const sit = lookUp(state.data, id);
    const stored = sit?.newMessagesCount ?? 0;
    const newMessagesCount = count(stored);
    return sit && newMessagesCount !== stored ? change(state, id, { newMessagesCount }) : state;
  };

export const assignments = createSlice(initialState, {
  // Sits inside a listing lack the listing itself.
  [owner.loadListing.SUCCESS]: (state, { data: listing }: ApiSuccess<ServerListing>) =>
    storeSits(
      state,
      listing?.assignments?.map((sit) => ({ ...sit, listing })),
    ),
  ...whenAny(
    [
      owner.loadOpenAssignments.SUCCESS,
      owner.loadListingOpenAssignments.SUCCESS,
      owner.loadUnconfirmedPastAssignments.SUCCESS,
    ],
    (state, { data }: Page) => storeSits(state, data?.results),
  ),
  [owner.loadDeletedAssignments.SUCCESS]: (state, { data }: Page) =>
    storeSits(state, data?.results, { isDeleted: true }),
  [owner.loadListingFutureAssignments.SUCCESS]: (state, { data }: List) => storeSits(state, data),
  [owner.loadCurrentAssignments.SUCCESS]: (state, { data }: List) =>
    storeSits(state, data, { isConfirmed: true }),
  ...whenAny(
    [owner.loadUpcomingAssignments.SUCCESS, owner.loadPastAssignments.SUCCESS],
    (state, { data }: Page) => storeSits(state, data?.results, { isConfirmed: true }),
  ),
  [owner.loadConfirmedAssignments.SUCCESS]: (state, { data }: ApiSuccess<ConfirmedSits>) =>
    storeSits(state, data && withStoredOpinions(data, state.data), { isConfirmed: true }),

  ...whenAny(
    [
      owner.loadAssignment.SUCCESS,
      owner.unconfirmConfirmedAssignment.SUCCESS,
      owner.boostOpenAssignment.SUCCESS,
    ],
    (state: State, { data }: ApiSuccess<ServerAssignment>) => (data ? storeSit(state, data) : state),
  ),
  // The reply may have only ids. The dates then come from the request.
  [owner.createListingOpenAssignment.SUCCESS]: (state, { data, requestData }: NewSit) =>
    data ? storeSit(state, { ...requestData, ...data }, { applications: applicationsHelper() }) : state,
  [owner.updateListingOpenAssignment.SUCCESS]: (state, action: SavedSit) => {
    const { id, startDate, endDate, isApproximateDates } = savedSit(state, action);
    return change(state, id, { startDate, endDate, isApproximateDates });
  },
  ...whenAny(
    [owner.pauseOpenAssignment.SUCCESS, owner.resumeOpenAssignment.SUCCESS],
    (state: State, action: SavedSit) => {
      const { id, isReviewing } = savedSit(state, action);
      return change(state, id, { isReviewing });
    },
  ),
  [owner.removeListingOpenAssignment.SUCCESS]: (state, { requestData }: ApiSuccess) => {
    const data = withoutRecord(state.data, requestData?.id);
    return data === state.data ? state : { data };
  },

  [owner.createPastAssignmentReview.SUCCESS]: storeField((review: Review) => ({ review })),
  [owner.updatePastAssignmentFeedback.SUCCESS]: storeField((feedback: Feedback) => ({ feedback })),
  [owner.createPastAssignmentFeedbackRequest.SUCCESS]: storeField(({ message, sentAt }: ReviewRequest) => ({
    feedbackRequest: { message, sentAt },
  })),
  ...whenAny(
    [owner.createAssignmentWelcomeGuide.SUCCESS, owner.shareAssignmentWelcomeGuide.SUCCESS],
    storeField((welcomeGuideStatus: WelcomeGuideStatus) => ({ welcomeGuideStatus })),
  ),

  ...whenAny(
    [owner.loadOwnerSitterApplications.SUCCESS, owner.loadOwnerSitterInvitations.SUCCESS],
    (state, { data }: ApiSuccess<ListReply<Application>>) => (data?.results ?? []).reduce(mergeDates, state),
  ),
  [owner.loadOpenAssignmentInvitation.SUCCESS]: (state, { data }: ApiSuccess<Application>) =>
    data ? mergeDates(state, data) : state,
  // The applications of each page are added to the sit's groups.
  ...whenAny(
    [owner.loadOpenAssignmentApplications.SUCCESS, owner.loadOpenAssignmentInvitations.SUCCESS],
    (state, { data, requestData }: ApiSuccess<ListReply<Application>>) =>
      group(state, requestData?.assignmentId, data?.results),
  ),
  [owner.loadOpenAssignmentApplication.SUCCESS]: (
    state,
    { data: application, requestData }: ApiSuccess<Application>,
  ) => {
    if (!application) return state;
    const dated = mergeDates(state, application);
    const groups = dated.data[requestData?.assignmentId ?? '']?.applications;
    if (!groups || isInCorrectGroup(groups, application)) return dated;
    return group(dated, requestData?.assignmentId, [application]);
  },
  ...whenAny(
    [
      owner.declineOpenAssignmentApplication.SUCCESS,
      owner.shortlistOpenAssignmentApplication.SUCCESS,
      owner.unshortlistOpenAssignmentApplication.SUCCESS,
      owner.confirmOpenAssignmentApplication.SUCCESS,
      owner.unconfirmOpenAssignmentApplication.SUCCESS,
      owner.cancelOpenAssignmentInvitation.SUCCESS,
    ],
    (state, { data, requestData }: ApiSuccess<Application>) =>
      group(state, requestData?.assignmentId ?? data?.assignmentId, data && [data]),
  ),
  [owner.notifyConfirmedAssignmentUnconfirmedApplicants.SUCCESS]: (state, { requestData }: ApiSuccess) => {
    const groups = state.data[requestData?.id ?? '']?.applications;
    return groups ? change(state, requestData?.id, { applications: declineOthers(groups) }) : state;
  },

  [actionsSettings.app.owner.clearAssignmentUnreadNotifications.REQUEST]: changeNewMessagesCount(() => 0),
  [actionsSettings.app.owner.newAssignmentNotification.REQUEST]: changeNewMessagesCount(
    (stored) => stored + 1,
  ),
});
