import { applicationsByType } from '../../model/applicationGroups';
import { lookUp } from '../../model/lookUp';
import type { Application } from '../../model/records/assignments';
import type { Id } from '../../model/records/common';
import type { RootState } from '../../store/types';
import { assignmentsDateSortHelper } from '../dateSort';
import { noFields, noItems } from '../empty';
import { createSelector } from '../memoised';
import { createRecordSelectors } from '../sides';
import { getOwnerSitterProfile } from './ownerSitters';

/** Applications for the owner's sits and invitations to them: the same kind of record. */
const applications = createRecordSelectors(
  (state) => state.api.owner.applications.data,
  (state) => state.api.owner.sitter.messages,
  'sitterId',
  { clearsWithoutContact: true },
);

const noApplication: Partial<Application> = noFields;

export const getOwnerApplication = (state: RootState, applicationId: Id) =>
  applications.getOne(state, applicationId) ?? noApplication;

/** The ids of a sit's applications by group. Undefined if the sit is in the store, but its applications haven't been loaded. */
export function getOwnerOpenAssignmentGroupApplications(state: RootState, assignmentId: Id) {
  const sit = lookUp(state.api.owner.assignments.data, assignmentId);
  return sit ? sit.applications : applicationsByType;
}

const GROUPS = ['confirmed', 'shortlisted', 'invitations', 'applications', 'declined'] as const;
type Group = (typeof GROUPS)[number];
const ACTIVE: readonly Group[] = ['confirmed', 'shortlisted', 'invitations', 'applications'];
const NOT_CONFIRMED: readonly Group[] = ['shortlisted', 'invitations', 'applications', 'declined'];

const getGroupedIds = createSelector(
  [
    getOwnerOpenAssignmentGroupApplications,
    (_state, _assignmentId: Id, names?: readonly Group[]) => names ?? GROUPS,
  ],
  (groups, names) => GROUPS.filter((name) => names.includes(name)).flatMap((name) => groups?.[name] ?? []),
);
/**
 * Applications group by group, in the order of `GROUPS`. A shortlisted application comes twice, because it is also in another
 * group.
 */
export const getOwnerOpenAssignmentSortedApplications = applications.createListSelector(getGroupedIds);
/** @public */
export const getOwnerOpenAssignmentSortedActiveApplications = (state: RootState, assignmentId: Id) =>
  getOwnerOpenAssignmentSortedApplications(state, assignmentId, ACTIVE);
/** @public */
export const getOwnerOpenAssignmentApplications = (state: RootState, assignmentId: Id) =>
  getOwnerOpenAssignmentSortedApplications(state, assignmentId, NOT_CONFIRMED);

const getAllIds = (state: RootState, assignmentId: Id): readonly Id[] =>
  getOwnerOpenAssignmentGroupApplications(state, assignmentId)?.allApplications ?? noItems;
export const getOwnerAssignmentApplications = applications.createListSelector(getAllIds);

/** Creates a selector that returns the confirmed application first, then the others, filtered or sorted by `arrange`. */
const createConfirmedFirstSelector = (arrange: (others: Application[]) => Application[]) =>
  createSelector(
    [
      getOwnerAssignmentApplications,
      (state: RootState, assignmentId: Id) =>
        getOwnerOpenAssignmentGroupApplications(state, assignmentId)?.confirmed,
    ],
    (all, confirmed) => [
      ...all.filter(({ id }) => id === confirmed),
      ...arrange(all.filter(({ id }) => id !== confirmed)),
    ],
  );
const withoutArchived = (others: Application[]) =>
  others.filter(({ lastMessage }) => !lastMessage?.isArchived);
const byLastMessage = (others: Application[]) => assignmentsDateSortHelper(others, 'lastMessage.sendDate');

export const getOwnerOpenAssignmentApplicationsConfirmedActive =
  createConfirmedFirstSelector(withoutArchived);
/** @public */
export const getOwnerOpenAssignmentApplicationsConfirmedAndSortedByLastMessage =
  createConfirmedFirstSelector(byLastMessage);
/** @public */
export const getOwnerOpenAssignmentApplicationsConfirmedActiveAndSortedByLastMessage =
  createConfirmedFirstSelector((others) => byLastMessage(withoutArchived(others)));

/** Always empty, and not read by the app. The loads of a sit's applications and invitations begin with the first page. */
export const getOwnerOpenAssignmentUnsortedApplications = (
  _state: RootState,
  _assignmentId: Id,
): readonly Application[] => noItems;
/** @alias */
export const getOwnerOpenAssignmentUnsortedInvitations = getOwnerOpenAssignmentUnsortedApplications;

/** The ids of the applications that the profile's sitter has sent to this owner. */
export const getOwnerSitterApplicationsIds = (state: RootState, profileId: Id) =>
  getOwnerSitterProfile(state, profileId).applications ?? noItems;
export const getOwnerSitterApplications = applications.createListSelector(getOwnerSitterApplicationsIds);
export const getOwnerSitterInvitations = applications.createListSelector(
  (state: RootState, profileId: Id) => getOwnerSitterProfile(state, profileId).invitations ?? noItems,
);
/** An accepted invitation may be in the list twice. */
export const getOwnerSitterApplicationsInvitations = createSelector(
  [getOwnerSitterApplications, getOwnerSitterInvitations],
  (sitterApplications, invitations) => [...sitterApplications, ...invitations],
);
/** @public */
export const getOwnerSitterApplication = (state: RootState, profileId: Id, applicationId: Id) =>
  getOwnerSitterApplications(state, profileId).find(({ id }) => id === applicationId) ?? null;
