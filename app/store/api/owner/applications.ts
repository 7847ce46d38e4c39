/*
 * Keeps the owner's application records by id and updates them from the replies to the owner's
 * requests. Most replies pass through `merge`, which fills gaps from the stored record, then
 * `normalise`, which adds ids from the request, and end in `storeApplications`. The `assignmentId`
 * stored on the way is what the handlers for a removed sit and for notified applicants select by.
 */
import { settings } from '../../../actions/actions';
import type { ApiSuccess, RequestData } from '../../../actions/actionTypes';
import { applicationsHelper, findAcceptedApplication } from '../../../model/applicationGroups';
import { getApplication } from '../../../model/normalisers/assignments';
import type { Application } from '../../../model/records/assignments';
import { baseInitialState, type ListReply, loadedDataReducer, type Records } from '../../helpers';
import { createSlice, whenAny } from '../../slice';
import { markLastMessages, whenArchived } from '../sides/archive';
import { sideRequests } from '../sides/sides';

const { owner } = settings;

/** Applications for the owner's sits and invitations to them. */
const initialState: { data: Records<Application> } = baseInitialState;
type State = typeof initialState;

/**
 * An empty list returns the same state object, so that selectors comparing by reference see no
 * change.
 */
const storeApplications = (state: State, applications: readonly Application[]): State =>
  applications.length ? loadedDataReducer(state, { data: { results: applications } }) : state;

/** Adds the ids of the sit and its listing from the request, because the reply may lack them. */
const normalise = (application: Application, { assignmentId, listingId }: RequestData = {}): Application => ({
  ...getApplication(application),
  ...(assignmentId && { assignmentId: String(assignmentId) }),
  ...(listingId && { listingId: String(listingId) }),
});

/** Merges loaded applications into the stored ones. The sitter's profile and the sit stay if the reply lacks them. */
const merge = (state: State, applications: readonly Application[] = [], requestData?: RequestData) =>
  storeApplications(
    state,
    applications.map((application) => {
      const stored = state.data[application.id];
      const startDate = application.startDate ?? stored?.startDate;
      const endDate = application.endDate ?? stored?.endDate;
      // If the reply has no sit, the stored sit is kept but takes the application's dates. With a
      // stored application for 1 to 5 May and a reply that only has the start date 2 May, the sit
      // gets 2 to 5 May.
      const assignment =
        application.assignment ?? (stored?.assignment && { ...stored.assignment, startDate, endDate });
      const profile = application.profile ?? stored?.profile;
      // Keys of the later spread win even when their value is undefined, so the sit and the
      // profile are filled in before normalising.
      return { ...stored, ...normalise({ ...application, assignment, profile }, requestData) };
    }),
  );

/** SUCCESS types whose reply is the application after the owner's decision. */
export const decisionTypes = [
  owner.createOpenAssignmentApplication.SUCCESS,
  owner.updateOpenAssignmentApplication.SUCCESS,
  owner.confirmOpenAssignmentApplication.SUCCESS,
  owner.unconfirmOpenAssignmentApplication.SUCCESS,
  owner.declineOpenAssignmentApplication.SUCCESS,
  owner.shortlistOpenAssignmentApplication.SUCCESS,
  owner.unshortlistOpenAssignmentApplication.SUCCESS,
  owner.cancelOpenAssignmentInvitation.SUCCESS,
];

export const applications = createSlice(initialState, {
  ...whenAny(
    [
      owner.loadOpenAssignmentApplications.SUCCESS,
      owner.loadOpenAssignmentInvitations.SUCCESS,
      owner.loadOwnerSitterApplications.SUCCESS,
      owner.loadOwnerSitterInvitations.SUCCESS,
    ],
    (state, { data, requestData }: ApiSuccess<ListReply<Application>>) =>
      merge(state, data?.results, requestData),
  ),
  ...whenAny(
    [
      owner.loadOpenAssignmentApplication.SUCCESS,
      owner.loadOpenAssignmentInvitation.SUCCESS,
      owner.createOpenAssignmentInvitation.SUCCESS,
    ],
    (state, { data, requestData }: ApiSuccess<Application>) =>
      data ? merge(state, [data], requestData) : state,
  ),
  // The request isn't passed on, so `normalise` adds no ids here.
  [owner.createBatchOpenAssignmentInvitation.SUCCESS]: (
    state,
    { data }: ApiSuccess<readonly Application[]>,
  ) => merge(state, data),

  // The reply may have only the id of the sitter, so the stored profile takes precedence.
  ...whenAny(decisionTypes, (state: State, { data, requestData }: ApiSuccess<Application>) =>
    data
      ? merge(state, [{ ...data, profile: state.data[data.id]?.profile ?? data.profile }], requestData)
      : state,
  ),
  [owner.createOpenAssignmentWithInvitationDEPRECATED.SUCCESS]: (
    state,
    { data }: ApiSuccess<{ application: Application }>,
  ) => (data ? storeApplications(state, [getApplication(data.application)]) : state),

  [owner.removeListingOpenAssignment.SUCCESS]: (state, { requestData }: ApiSuccess) => {
    const stored = Object.entries(state.data);
    // Applications without a sit id are kept, because they can't be assigned to the removed sit.
    // The comparison is strict and `normalise` stores sit ids as strings, so the request's id must
    // be a string to match.
    const kept = stored.filter(([, { assignmentId }]) => !assignmentId || assignmentId !== requestData?.id);
    return kept.length === stored.length ? state : { data: Object.fromEntries(kept) };
  },
  [owner.notifyConfirmedAssignmentUnconfirmedApplicants.SUCCESS]: (state, { requestData }: ApiSuccess) => {
    // Without this check, an undefined id would match the applications that have no
    // `assignmentId`.
    if (!requestData?.id) return state;
    const ofSit = Object.values(state.data).filter(({ assignmentId }) => assignmentId === requestData.id);
    const chosen = findAcceptedApplication(applicationsHelper(ofSit));
    // If the sit has applications 1, 2 and 3 and 2 was accepted, 1 and 3 are marked as declined.
    // If none has the accepted id, all are marked.
    const notified = ofSit.filter(({ id }) => id !== chosen);
    return storeApplications(
      state,
      notified.map((application) => ({ ...application, hasOwnerDeclined: true })),
    );
  },

  ...whenArchived<State>(sideRequests.owner, (state, contacts, isArchived) => {
    const data = markLastMessages(sideRequests.owner, state.data, contacts, isArchived);
    // Unchanged `data` must return the old state, since a new wrapper object would count as a
    // change.
    return data === state.data ? state : { data };
  }),
});
