import { actionsSettings, settings } from '../../../actions/actions';
import type { ApiSuccess, AppAction, RequestData } from '../../../actions/actionTypes';
import { applicationsHelper, declineOthers, isInCorrectGroup } from '../../../model/applicationGroups';
import { lookUp } from '../../../model/lookUp';
import { getAssignment } from '../../../model/normalisers/assignments';
import { layOver } from '../../../model/normalisers/normaliser';
import type { Application, Assignment } from '../../../model/records/assignments';
import type { Id } from '../../../model/records/common';
import type { ServerAssignment, ServerListing } from '../../../model/records/payloads';
import type { Feedback, Review, ReviewRequest } from '../../../model/records/reviews';
import type { WelcomeGuideStatus } from '../../../model/records/welcomeGuide';
import { baseInitialState, type ListReply, type Records, withFields, withoutRecord } from '../../helpers';
import { createSlice, whenAny } from '../../slice';
import type { ConfirmedSits } from '../sides/sides';

const { owner } = settings;

/** The owner's sits of every phase, each with its applications by where they stand. Lists of a phase hold ids. */
const initialState: { data: Records<Assignment> } = baseInitialState;
type State = typeof initialState;

/** A loaded sit replaces the held one, except for the groups: only few answers carry them. */
function store(
  state: State,
  sits: readonly ServerAssignment[] = [],
  fields: Partial<Assignment> = {},
): State {
  if (!sits.length) return state;
  const data = { ...state.data };
  for (const sit of sits) {
    const applications = sit.applications ?? data[sit.id]?.applications;
    data[sit.id] = { ...getAssignment({ ...sit, ...fields }), applications };
  }
  return { data };
}

const change = (state: State, id: Id | undefined, fields: Partial<Assignment>): State => {
  const data = withFields(state.data, id, fields);
  return data === state.data ? state : { data };
};

/** Whether a sit has a sitter, each form of it says: a former one would make it look confirmed. */
function withoutSitter(sit: Assignment | undefined) {
  const fields = Object.entries(sit ?? {}).filter(
    ([name]) => !/^(isConfirmed$|(profile|sitter)[A-Z])/.test(name),
  );
  return Object.fromEntries(fields) as Partial<Assignment>;
}

/** A whole sit laid over the held one, which may know more of its listing. */
function merge(state: State, { data: sit }: ApiSuccess<ServerAssignment>): State {
  if (!sit) return state;
  const loaded = getAssignment(sit);
  const held = state.data[sit.id];
  const kept = loaded.isConfirmed ? held : withoutSitter(held);
  return { data: { ...state.data, [sit.id]: { ...kept, ...loaded } } };
}

const group = (state: State, id: Id | undefined, applications: readonly Application[] = []) =>
  change(state, id, { applications: applicationsHelper(applications, state.data[id ?? '']?.applications) });

/** An application brings its sit's dates, so that nobody has to load the sit for them. It may say less than is known. */
function takeDates(state: State, { assignment: sit }: Application): State {
  if (!sit) return state;
  const held: Partial<Assignment> = state.data[sit.id] ?? {};
  const startDate = sit.startDate ?? held.startDate;
  const endDate = sit.endDate ?? held.endDate;
  const isPrivate = sit.isPrivate ?? held.isPrivate;
  const isKnown =
    held.startDate === startDate &&
    held.endDate === endDate &&
    Boolean(held.isPrivate) === Boolean(isPrivate);
  return isKnown ? state : change(state, sit.id, { startDate, endDate, isPrivate });
}

/** Files the answer to a request about a past or coming sit under one field of it. */
const keep =
  <Reply>(fields: (reply: Reply) => Partial<Assignment>) =>
  (state: State, { data, requestData }: ApiSuccess<Reply>) =>
    data ? change(state, requestData?.assignmentId, fields(data)) : state;

type SavedSit = ApiSuccess<Partial<ServerAssignment>, RequestData & Partial<Assignment>>;
type Page = ApiSuccess<ListReply<ServerAssignment>>;
type List = ApiSuccess<readonly ServerAssignment[]>;

/** What the answer leaves out stands as it was sent, or before. */
const savedSit = (state: State, { data, requestData }: SavedSit): Partial<Assignment> => ({
  ...state.data[data?.id ?? requestData?.id ?? ''],
  ...requestData,
  ...data,
});

const countMessages =
  (count: (held: number) => number) =>
  (state: State, { data: { id } }: AppAction<{ id: Id }>) => {
    const sit = lookUp(state.data, id);
    const held = sit?.newMessagesCount ?? 0;
    const newMessagesCount = count(held);
    return sit && newMessagesCount !== held ? change(state, id, { newMessagesCount }) : state;
  };

export const assignments = createSlice(initialState, {
  // Inside their listing the sits don't repeat it, and may say less than is known.
  [owner.loadListing.SUCCESS]: (state, { data: listing }: ApiSuccess<ServerListing>) =>
    store(
      state,
      listing?.assignments?.map((sit) => ({ ...layOver(withoutSitter(state.data[sit.id]), sit), listing })),
    ),
  ...whenAny(
    [
      owner.loadOpenAssignments.SUCCESS,
      owner.loadListingOpenAssignments.SUCCESS,
      owner.loadUnconfirmedPastAssignments.SUCCESS,
    ],
    (state, { data }: Page) => store(state, data?.results),
  ),
  [owner.loadDeletedAssignments.SUCCESS]: (state, { data }: Page) =>
    store(state, data?.results, { isDeleted: true }),
  [owner.loadListingFutureAssignments.SUCCESS]: (state, { data }: List) => store(state, data),
  [owner.loadCurrentAssignments.SUCCESS]: (state, { data }: List) =>
    store(state, data, { isConfirmed: true }),
  ...whenAny(
    [owner.loadUpcomingAssignments.SUCCESS, owner.loadPastAssignments.SUCCESS],
    (state, { data }: Page) => store(state, data?.results, { isConfirmed: true }),
  ),
  [owner.loadConfirmedAssignments.SUCCESS]: (state, { data }: ApiSuccess<ConfirmedSits>) =>
    store(state, [...(data?.current ?? []), ...(data?.upcoming ?? []), ...(data?.past ?? [])], {
      isConfirmed: true,
    }),

  ...whenAny([owner.loadAssignment.SUCCESS, owner.unconfirmConfirmedAssignment.SUCCESS], merge),
  [owner.boostOpenAssignment.SUCCESS]: (state, { data }: ApiSuccess<ServerAssignment>) =>
    data ? { data: { ...state.data, [data.id]: getAssignment(data) } } : state,
  [owner.createListingOpenAssignment.SUCCESS]: (state, { data }: ApiSuccess<ServerAssignment>) =>
    data
      ? { data: { ...state.data, [data.id]: { ...getAssignment(data), applications: applicationsHelper() } } }
      : state,
  [owner.updateListingOpenAssignment.SUCCESS]: (state, answer: SavedSit) => {
    const { id, startDate, endDate, isApproximateDates } = savedSit(state, answer);
    return change(state, id, { startDate, endDate, isApproximateDates });
  },
  ...whenAny(
    [owner.pauseOpenAssignment.SUCCESS, owner.resumeOpenAssignment.SUCCESS],
    (state: State, answer: SavedSit) => {
      const { id, isReviewing } = savedSit(state, answer);
      return change(state, id, { isReviewing });
    },
  ),
  [owner.removeListingOpenAssignment.SUCCESS]: (state, { requestData }: ApiSuccess) => {
    const data = withoutRecord(state.data, requestData?.id);
    return data === state.data ? state : { data };
  },

  [owner.createPastAssignmentReview.SUCCESS]: keep((review: Review) => ({ review })),
  [owner.updatePastAssignmentFeedback.SUCCESS]: keep((feedback: Feedback) => ({ feedback })),
  [owner.createPastAssignmentFeedbackRequest.SUCCESS]: keep(({ message, sentAt }: ReviewRequest) => ({
    feedbackRequest: { message, sentAt },
  })),
  ...whenAny(
    [owner.createAssignmentWelcomeGuide.SUCCESS, owner.shareAssignmentWelcomeGuide.SUCCESS],
    keep((welcomeGuideStatus: WelcomeGuideStatus) => ({ welcomeGuideStatus })),
  ),

  ...whenAny(
    [owner.loadOwnerSitterApplications.SUCCESS, owner.loadOwnerSitterInvitations.SUCCESS],
    (state, { data }: ApiSuccess<ListReply<Application>>) => (data?.results ?? []).reduce(takeDates, state),
  ),
  [owner.loadOpenAssignmentInvitation.SUCCESS]: (state, { data }: ApiSuccess<Application>) =>
    data ? takeDates(state, data) : state,
  // Each page of a sit's applications adds to what is grouped.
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
    const dated = takeDates(state, application);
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

  [actionsSettings.app.owner.clearAssignmentUnreadNotifications.REQUEST]: countMessages(() => 0),
  [actionsSettings.app.owner.newAssignmentNotification.REQUEST]: countMessages((held) => held + 1),
});
