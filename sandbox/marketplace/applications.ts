import { GENERAL, invalid } from '../server/errorReply';
import { addStatusMessage } from './conversations';
import type { Marketplace } from './marketplace';
import type { Application, Sit } from './records';

export const isClosed = (application: Application): boolean =>
  application.hasOwnerDeclined ||
  application.hasOwnerCancelled ||
  application.hasSitterDeclined ||
  application.hasSitterCancelled;

/** An invitation counts as an application from the moment the sitter accepts it. */
export const isInvitation = (application: Application): boolean =>
  application.isInvited && !application.isInvitationAcknowledged;

export const isConfirmedWith = (sit: Sit, application: Application): boolean =>
  sit.profileId === application.profileId && application.hasOwnerConfirmed && application.hasSitterConfirmed;

/** Neither declined or cancelled, nor confirmed by both sides. */
export const isPending = (marketplace: Marketplace, application: Application): boolean =>
  !isClosed(application) &&
  !isInvitation(application) &&
  !isConfirmedWith(marketplace.sits.get(application.sitId), application);

export const newApplication = (
  marketplace: Marketplace,
  sitId: string,
  profileId: string,
  given: Partial<Application> = {},
): Application =>
  marketplace.applications.add({
    id: given.id ?? marketplace.applications.newId(),
    sitId,
    profileId,
    isInvited: false,
    isInvitationAcknowledged: false,
    isShortlisted: false,
    hasOwnerConfirmed: false,
    hasSitterConfirmed: false,
    hasAssignmentDatesChanged: false,
    hasOwnerDeclined: false,
    hasOwnerCancelled: false,
    hasSitterDeclined: false,
    hasSitterCancelled: false,
    createdAt: marketplace.clock.ago(0),
    ...given,
  });

/** Throws if the dates have been deleted, have a sitter, or began before today. */
export const mustBeOpenDates = (marketplace: Marketplace, sit: Sit): void => {
  if (sit.isDeleted || sit.profileId) throw invalid(GENERAL, 'These dates are no longer open.');
  if (sit.startDate < marketplace.clock.today()) throw invalid(GENERAL, 'These dates have begun.');
};

const mustBeAvailableTo = (marketplace: Marketplace, sit: Sit, profileId: string): void => {
  mustBeOpenDates(marketplace, sit);
  const standing = marketplace
    .applicationsFor(sit.id)
    .some((application) => application.profileId === profileId && !isClosed(application));
  if (standing) throw invalid(GENERAL, 'There is an application for these dates already.');
};

/** Checks all dates before the first application is created, so that a request with several dates can't succeed in part. */
const mustAllBeAvailableTo = (marketplace: Marketplace, sits: Sit[], profileId: string): void => {
  const [first] = sits;
  if (!first) throw invalid('assignmentId', 'This list may not be empty.');
  // All applications share one message, so they must be for the same owner.
  if (new Set(sits).size < sits.length || sits.some(({ listingId }) => listingId !== first.listingId)) {
    throw invalid('assignmentId', 'Name dates of one listing, each once.');
  }
  if (marketplace.listings.get(first.listingId).ownerId === marketplace.profiles.get(profileId).sitterId) {
    throw invalid('profileId', 'Members cannot sit for themselves.');
  }
  for (const sit of sits) mustBeAvailableTo(marketplace, sit, profileId);
};

export const apply = (
  marketplace: Marketplace,
  sits: Sit[],
  profileId: string,
  message: string | undefined,
): Application[] => {
  mustAllBeAvailableTo(marketplace, sits, profileId);
  if (sits.some(({ isReviewing, isPrivate }) => isReviewing || isPrivate)) {
    throw invalid(GENERAL, 'These dates take no applications.');
  }
  const applications = sits.map(({ id }) => newApplication(marketplace, id, profileId));
  addStatusMessage(marketplace, applications, 'sitter', 'assignment-application', { message });
  return applications;
};

export const invite = (
  marketplace: Marketplace,
  sits: Sit[],
  profileId: string,
  message: string | undefined,
): Application[] => {
  mustAllBeAvailableTo(marketplace, sits, profileId);
  const invitations = sits.map(({ id }) => newApplication(marketplace, id, profileId, { isInvited: true }));
  addStatusMessage(marketplace, invitations, 'owner', 'assignment-invitation', { message });
  return invitations;
};

/** The fields that change in an application when its sit is called off. */
export const calledOff = ({ dialect }: Marketplace, application: Application): Partial<Application> =>
  dialect.confirmations === 'kept' && application.hasSitterConfirmed
    ? {}
    : { hasOwnerConfirmed: false, hasSitterConfirmed: false };

/** The fields that a member's answer changes, and the type of the message about it. */
export interface Answer {
  change: Partial<Application>;
  type?: string;
}

export const answer = (
  marketplace: Marketplace,
  application: Application,
  by: 'owner' | 'sitter',
  { change, type }: Answer,
  message?: string,
): Application => {
  Object.assign(application, change);
  if (type) addStatusMessage(marketplace, [application], by, type, { message });
  return application;
};
