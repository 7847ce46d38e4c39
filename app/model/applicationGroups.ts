import { isDeletedAssignment } from './assignments';
import { uniqueArray } from './lists';
import type { Application, ApplicationGroups, Assignment } from './records/assignments';
import type { Id } from './records/common';

/** The groups of a sit without applications. */
export const applicationsByType: ApplicationGroups = {
  confirmed: null,
  pendingApplication: null,
  shortlisted: [],
  invitations: [],
  applications: [],
  declined: [],
  allApplications: [],
};

/** With so many pending applications a sit under review shows as paused; as many applicants are shown by face. */
export const PAUSE_APPLICATIONS_LIMIT = 5;

/** With so many waiting, the owner has to decline some before the dates can open again. */
export const isPauseLimitReached = ({ isReviewing, pendingApplicationsCount = 0 }: Partial<Assignment>) =>
  Boolean(isReviewing) && pendingApplicationsCount >= PAUSE_APPLICATIONS_LIMIT;

/** An application stands in exactly one of these; `shortlisted` and `allApplications` list it beside them. */
const groupNames = ['confirmed', 'pendingApplication', 'invitations', 'applications', 'declined'] as const;

/** Declined or cancelled by either side. */
export const isClosed = (application: Partial<Application>) =>
  Boolean(
    application.hasOwnerDeclined ||
      application.hasOwnerCancelled ||
      application.hasSitterDeclined ||
      application.hasSitterCancelled,
  );

/** The open application or invitation for each of these dates; null where one has none. */
export function findOpenApplications(sits: readonly Id[], applications: readonly Application[] = []) {
  const isFor = (sit: Id) => (application: Application) =>
    !isClosed(application) && String(application.assignmentId ?? application.assignment?.id) === String(sit);
  const found = sits.flatMap((sit) => applications.find(isFor(sit)) ?? []);
  return found.length === sits.length ? found : null;
}

/** Nothing is left to decide: it is closed, or its dates were deleted. */
export const isClosedOrDeleted = (application: Partial<Application>) =>
  isClosed(application) || isDeletedAssignment(application.assignment);

export function groupOf(application: Partial<Application>): (typeof groupNames)[number] {
  const { isConfirmed, hasOwnerConfirmed, hasSitterConfirmed } = application;
  if (isClosed(application)) return 'declined';
  if (isConfirmed && hasOwnerConfirmed && hasSitterConfirmed) return 'confirmed';
  if (!isConfirmed && hasOwnerConfirmed && !hasSitterConfirmed) return 'pendingApplication';
  return application.isInvited && !hasSitterConfirmed ? 'invitations' : 'applications';
}

/** Whether grouping the application again would move it. */
export const isInCorrectGroup = (groups: ApplicationGroups, application: Application) =>
  groups.shortlisted.includes(application.id) === Boolean(application.isShortlisted) &&
  groupNames.every((name) => {
    const isHere = [groups[name]].flat().includes(application.id);
    return isHere === (name === groupOf(application));
  });

function removeApplicationFromAllGroups(groups: ApplicationGroups, id: string): ApplicationGroups {
  const without = (ids: string[]) => ids.filter((other) => other !== id);
  return {
    confirmed: groups.confirmed === id ? null : groups.confirmed,
    pendingApplication: groups.pendingApplication === id ? null : groups.pendingApplication,
    shortlisted: without(groups.shortlisted),
    invitations: without(groups.invitations),
    applications: without(groups.applications),
    declined: without(groups.declined),
    allApplications: groups.allApplications,
  };
}

/** At the end of its lists, so that a list grouped again takes the new order. */
function putApplicationInCorrectGroup(
  groups: ApplicationGroups,
  application: Application,
): ApplicationGroups {
  const { id, isShortlisted } = application;
  const others = removeApplicationFromAllGroups(groups, id);
  const name = groupOf(application);
  return {
    ...others,
    [name]: name === 'confirmed' || name === 'pendingApplication' ? id : [...others[name], id],
    shortlisted: isShortlisted ? [...others.shortlisted, id] : others.shortlisted,
    allApplications: uniqueArray([...groups.allApplications, id]),
  };
}

/** Groups a sit's applications by where they stand, over the groups known so far. */
export const applicationsHelper = (
  applications: readonly Application[] = [],
  previous?: ApplicationGroups | null,
): ApplicationGroups =>
  applications.reduce(putApplicationInCorrectGroup, { ...applicationsByType, ...previous });

/** Who has the sit: the sitter who confirmed it, or, while that news hasn't arrived, the one whom the owner chose. */
export const chosenOf = ({ confirmed, pendingApplication }: ApplicationGroups) =>
  confirmed ?? pendingApplication;

/** Nobody else can be confirmed for these dates meanwhile. */
export function isTakenByAnother(groups: ApplicationGroups | null | undefined, id: Id) {
  const chosen = groups && chosenOf(groups);
  return Boolean(chosen) && chosen !== id;
}

/** The others were told that the sit is taken. They leave their own groups when they are loaded again. */
export function declineOthers(groups: ApplicationGroups): ApplicationGroups {
  const { declined, invitations, applications, shortlisted } = groups;
  const notified = uniqueArray([...declined, ...invitations, ...applications, ...shortlisted]);
  return { ...groups, declined: notified.filter((id) => id !== chosenOf(groups)) };
}
