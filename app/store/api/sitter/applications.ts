/*
 * Stores the sitter's applications and invitations from the replies of the server. Both kinds of
 * record go into `data` of the first slice, while each slice has its own list of ids. One action
 * can therefore reach both: loaded invitations leave their records in one slice and their ids in
 * the other. When an invitation is accepted, its id moves from the second list to the first. Other
 * decisions update only the record.
 */
import { settings } from '../../../actions/actions';
import type { ApiSuccess } from '../../../actions/actionTypes';
import { idsOf } from '../../../model/lists';
import { getApplication } from '../../../model/normalisers/assignments';
import type { Application } from '../../../model/records/assignments';
import type { Id } from '../../../model/records/common';
import { basePaginatedInitialState, type ListReply, loadedDataReducer, type Records } from '../../helpers';
import { addRow, emptyPagedList, mergePage, type PagedList, pageOf, removeRows } from '../../pagedList';
import { createSlice, whenAny } from '../../slice';
import { markLastMessages, whenArchived } from '../sides/archive';
import { sideRequests } from '../sides/sides';

const { sitter } = settings;

/**
 * `results` lists only applications, so an id in `data` that isn't in `results` can belong to an
 * invitation.
 */
type State = PagedList & { data: Records<Application> };
type Page = ApiSuccess<ListReply<Application>>;
type ApplicationSuccess = ApiSuccess<Application>;

const initialState: State = basePaginatedInitialState;

/**
 * Stores records only, so callers that want a row in the list add it themselves. Without records
 * it returns the same state object, and nothing that compares references sees a change.
 */
const storeApplications = (state: State, given: readonly Application[] = []) =>
  given.length
    ? loadedDataReducer(state, { data: { results: given.map((application) => getApplication(application)) } })
    : state;

/** The reply may have only the dates of the sit and the id of the home's owner, so the stored sit and home stay. */
const storeDecision = (state: State, data: Application) => {
  const stored = state.data[data.id];
  // The stored home wins as a whole, because the one in the reply may be little more than an id.
  const listing = stored?.listing ?? data.listing;
  // Here the reply wins field by field. If the stored sit runs from 1 to 9 May and the reply has
  // only an end on 8 May, the result runs from 1 to 8 May.
  const assignment = data.assignment && { ...stored?.assignment, ...data.assignment };
  return storeApplications(state, [{ ...data, listing, assignment }]);
};

/** SUCCESS types whose reply is the application or invitation after a decision. */
export const decisionTypes = [
  sitter.declineInvitation.SUCCESS,
  sitter.cancelApplication.SUCCESS,
  sitter.confirmApplication.SUCCESS,
  sitter.declineSitConfirmation.SUCCESS,
  sitter.confirmAssignmentDateChange.SUCCESS,
  sitter.declineAssignmentDateChange.SUCCESS,
];

/** The sitter's applications. `data` also has the records of the invitations. */
export const applications = createSlice(initialState, {
  ...whenAny(
    [sitter.loadApplications.SUCCESS, sitter.loadApplicationsWithMessages.SUCCESS],
    (state: State, action: Page) => mergePage(storeApplications(state, action.data?.results), pageOf(action)),
  ),
  ...whenAny(
    [
      sitter.loadInvitations.SUCCESS,
      sitter.loadSitterOwnerApplications.SUCCESS,
      sitter.loadSitterOwnerInvitations.SUCCESS,
    ],
    (state, { data }: Page) => storeApplications(state, data?.results),
  ),
  ...whenAny(
    [sitter.loadApplication.SUCCESS, sitter.createApplication.SUCCESS],
    (state: State, { data }: ApplicationSuccess) =>
      data ? addRow(storeApplications(state, [data]), data.id) : state,
  ),
  // An accepted invitation is an application.
  [sitter.confirmInvitation.SUCCESS]: (state, { data }: ApplicationSuccess) =>
    data ? addRow(storeDecision(state, data), data.id) : state,
  // The records are stored first, and then `addRow` runs once for each id, with the state from the
  // previous step.
  [sitter.createBatchApplications.SUCCESS]: (state, { data = [] }: ApiSuccess<readonly Application[]>) =>
    idsOf(data).reduce(addRow, storeApplications(state, data)),
  [sitter.loadInvitation.SUCCESS]: (state, { data }: ApplicationSuccess) =>
    storeApplications(state, data && [data]),
  ...whenAny(decisionTypes, (state: State, { data }: ApplicationSuccess) =>
    data ? storeDecision(state, data) : state,
  ),
  ...whenArchived<State>(sideRequests.sitter, (state, contacts, isArchived) => {
    const data = markLastMessages(sideRequests.sitter, state.data, contacts, isArchived);
    // If no last message changed, `markLastMessages` gives back the same map, and the slice keeps
    // its reference too.
    return data === state.data ? state : { ...state, data };
  }),
});

/** The ids of the invitations that the sitter has not accepted. */
export const invitations = createSlice(emptyPagedList, {
  [sitter.loadInvitations.SUCCESS]: (state, action: Page) => mergePage(state, pageOf(action)),
  [sitter.loadInvitation.SUCCESS]: (state, { data }: ApplicationSuccess) =>
    data ? addRow(state, data.id) : state,
  // Without data the id to compare is undefined, which matches no row, so the list stays as it is.
  [sitter.confirmInvitation.SUCCESS]: (state, { data }: ApplicationSuccess) =>
    removeRows(state, (id) => id === data?.id),
  [sitter.loadApplications.SUCCESS]: (state, { data }: Page) => {
    // An invitation keeps its id when it becomes an application. With invitations 4 and 5 and a
    // page of applications 5 and 6, only 4 is left. This also catches invitations that were
    // accepted elsewhere.
    const accepted = new Set<Id>(idsOf(data?.results));
    return removeRows(state, (id) => accepted.has(id));
  },
});
