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

/**
 * A paused sit with this many pending applications can't be opened again until the owner has declined some, and its
 * card says "Choose a sitter". Also how many applicants the card shows with their photo.
 */
export const PAUSE_APPLICATIONS_LIMIT = 5;

/** Whether the owner has to decline some applicants before the sit can take new applications again. */
export const isPauseLimitReached = ({ isReviewing, pendingApplicationsCount = 0 }: Partial<Assignment>) =>
  Boolean(isReviewing) && pendingApplicationsCount >= PAUSE_APPLICATIONS_LIMIT;

/**
 * `groupOf` chooses one of these groups for an application. `shortlisted` and `allApplications` list it in addition, and after
 * `declineOthers` so does `declined`.
 */
const groupNames = ['confirmed', 'pendingApplication', 'invitations', 'applications', 'declined'] as const;

/** Declined or cancelled by either side. */
export const isClosed = (application: Partial<Application>) =>
  Boolean(
    application.hasOwnerDeclined ||
      application.hasOwnerCancelled ||
      application.hasSitterDeclined ||
      application.hasSitterCancelled,
  );

/** An open application or invitation for each of the sits. Null if one of the sits has none. */
export function findOpenApplications(sits: readonly Id[], applications: readonly Application[] = []) {
  const isFor = (sit: Id) => (application: Application) =>
    !isClosed(application) && String(application.assignmentId ?? application.assignment?.id) === String(sit);
  const found = sits.flatMap((sit) => applications.find(isFor(sit)) ?? []);
  return found.length === sits.length ? found : null;
}

/** Whether nothing is left to decide, because the application is closed or its dates were deleted. */
export const isClosedOrDeleted = (application: Partial<Application>) =>
  isClosed(application) || isDeletedAssignment(application.assignment);

export function groupOf(application: Partial<Application>): (typeof groupNames)[number] {
  const { isConfirmed, hasOwnerConfirmed, hasSitterConfirmed } = application;
  if (isClosed(application)) return 'declined';
  if (isConfirmed && hasOwnerConfirmed && hasSitterConfirmed) return 'confirmed';
  if (!isConfirmed && hasOwnerConfirmed && !hasSitterConfirmed) return 'pendingApplication';
  return application.isInvited && !hasSitterConfirmed ? 'invitations' : 'applications';
}

/** Whether the application is already in the right groups. Grouping it again would then change nothing but the order. */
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

/** Moves the application to the end of its lists, so that grouping a whole list again puts it into the new order. */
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

/** Groups a sit's applications by their state. `previous` are the groups so far. */
export const applicationsHelper = (
  applications: readonly Application[] = [],
  previous?: ApplicationGroups | null,
): ApplicationGroups =>
  applications.reduce(putApplicationInCorrectGroup, { ...applicationsByType, ...previous });

/**
 * The application that has the sit: the confirmed one. Until the phone knows of a confirmed one, it is the one that the
 * owner has chosen.
 */
export const findAcceptedApplication = ({ confirmed, pendingApplication }: ApplicationGroups) =>
  confirmed ?? pendingApplication;

/** Whether another application has the sit, so that this one can't be confirmed. */
export function isTakenByAnother(groups: ApplicationGroups | null | undefined, id: Id) {
  const chosen = groups && findAcceptedApplication(groups);
  return Boolean(chosen) && chosen !== id;
}

/**
 * Adds all applications but the chosen one to the declined group, after the owner has notified the other sitters. Until the
 * applications are loaded again, the other groups keep them too.
 */
export function declineOthers(groups: ApplicationGroups): ApplicationGroups {
  const { declined, invitations, applications, shortlisted } = groups;
  const notified = uniqueArray([...declined, ...invitations, ...applications, ...shortlisted]);
  return { ...groups, declined: notified.filter((id) => id !== findAcceptedApplication(groups)) };
}
