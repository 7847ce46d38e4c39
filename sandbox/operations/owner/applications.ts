/*
 * Registers the routes with which an owner reads and answers applications for a sit, and sends and
 * cancels invitations. Requests for one sit go through `ownSit`, which checks the owner, and
 * `ownApplication` then ties an application to that sit. The routes that decide something work out
 * a change and a message type and pass both to `answer`, after the checks that can refuse the
 * request. Removing a confirmed sitter also clears the sit's `profileId`, which marks a sit as
 * taken. The routes under `owner/sitter` start from a profile instead and search across all the
 * owner's listings.
 */
import {
  type Answer,
  answer,
  calledOff,
  invite,
  isClosed,
  isInvitation,
} from '../../marketplace/applications';
import type { Application, Sit } from '../../marketplace/records';
import { GENERAL, invalid, notFound } from '../../server/errorReply';
import { flag, id, isRecord, oneOrMore, optional, read, text } from '../../server/input';
import { type MemberCall, signedIn } from '../../server/operation';
import { applicationOf, sitOf } from '../../views/sits';
import type { Access } from '../access';
import { byPhase, isApplication, pageOfApplications, pageOfSits } from '../lists';
import { changedFlags, flags, SIT_FLAGS } from '../wholeRecords';
import { LISTING, ownSit, ownSits } from './access';

/**
 * Needs both `:assignmentId` and `:id` in the URL. An application for another sit gives the same
 * "not found" as one that fails `test`, even if the member owns both sits.
 */
const ownApplication = (access: Access, test: (application: Application) => boolean): Application => {
  const application = access.marketplace.applications.get(access.params.id);
  if (application.sitId !== ownSit(access).id || !test(application)) throw notFound();
  return application;
};

/**
 * The sit's `profileId` names its confirmed sitter. If it is "p1", the application of "p1" is
 * refused here, but that of "p2" can still be declined. Calling off a confirmed sit has its own
 * route below.
 */
const mustBeUndecided = (sit: Sit, application: Application) => {
  if (isClosed(application)) throw invalid(GENERAL, 'This application is closed.');
  if (sit.profileId === application.profileId) throw invalid(GENERAL, 'This sit is confirmed.');
};

/** Finds the owner's answer in the changed flags of an application. If several have changed, the first match counts. */
const answerTo = (sit: Sit, application: Application, body: unknown): Answer => {
  const changed = changedFlags(application, body, ['hasOwnerDeclined', 'hasOwnerConfirmed', 'isShortlisted']);
  // With just `isShortlisted` changed, or nothing, there is no message type. This comes before
  // `mustBeUndecided`, so an owner can change the shortlist mark of a closed application too.
  if (!('hasOwnerDeclined' in changed || 'hasOwnerConfirmed' in changed)) return { change: changed };
  mustBeUndecided(sit, application);
  if (changed.hasOwnerDeclined) return { change: changed, type: 'application-declined' };
  // The owner takes back a confirmation that the sitter has not yet accepted. Once the sitter has
  // accepted, `mustBeUndecided` has already thrown.
  if (!changed.hasOwnerConfirmed) return { change: changed, type: 'assignment-unconfirmed' };
  if (sit.profileId || sit.isDeleted) throw invalid(GENERAL, 'These dates are no longer open.');
  return { change: changed, type: 'application-confirmed' };
};

/**
 * Covers all the owner's listings, because it compares the owner of each application's sit and not
 * a listing in the URL. The result is in reverse of the stored order, so the latest come first.
 */
const applicationsBetween = (call: MemberCall): Application[] => {
  const { marketplace, member, params } = call;
  return marketplace.applications
    .where(
      (application) =>
        application.profileId === params.profileId &&
        marketplace.partiesOf(application).ownerId === member.id,
    )
    .reverse();
};

const inviteSitter = ({ marketplace, member, body, params }: MemberCall) => {
  const given = read(body, { profileId: id, assignmentId: oneOrMore(id), message: optional(text) });
  // Each id goes through `ownSit` before `invite` runs, so a single sit of another owner or
  // listing refuses the whole batch. The params are built anew because the ids come from the body
  // here.
  const sits = given.assignmentId.map((assignmentId) =>
    ownSit({ marketplace, member, params: { listingId: params.listingId ?? '', assignmentId } }),
  );
  const profile = marketplace.shownProfile(given.profileId);
  return invite(marketplace, sits, profile.id, given.message).map((invitation) =>
    applicationOf(marketplace, member, invitation),
  );
};

const SIT = `${LISTING}assignments/:assignmentId/`;

export const ownerApplicationOperations = [
  signedIn(`GET ${SIT}applications/`, (call) =>
    pageOfApplications(call, call.marketplace.applicationsFor(ownSit(call).id), isApplication),
  ),
  signedIn(`GET ${SIT}applications/:id/`, (call) =>
    applicationOf(call.marketplace, call.member, ownApplication(call, isApplication)),
  ),
  signedIn(`PUT ${SIT}applications/:id/`, (call) => {
    const { marketplace, member, body } = call;
    const application = ownApplication(call, isApplication);
    const { message } = read(body, { message: optional(text) });
    answer(marketplace, application, 'owner', answerTo(ownSit(call), application, body), message);
    return applicationOf(marketplace, member, application);
  }),
  signedIn(`GET ${SIT}invitations/`, (call) =>
    pageOfApplications(call, call.marketplace.applicationsFor(ownSit(call).id), isInvitation),
  ),
  signedIn(`GET ${SIT}invitations/:id/`, (call) =>
    applicationOf(call.marketplace, call.member, ownApplication(call, isInvitation)),
  ),
  signedIn(`POST ${SIT}invitations/`, (call) => {
    // Reuses the batch code for one sit. The id from the URL comes last in the new body, so it
    // replaces any `assignmentId` that the client sent, and `[0]` unwraps the single result.
    const { assignmentId } = call.params;
    return inviteSitter({
      ...call,
      body: { ...read(call.body, {}), ...(call.body as object), assignmentId },
    })[0];
  }),
  signedIn(`PUT ${SIT}invitations/:id/`, (call) => {
    const { marketplace, member, body } = call;
    const invitation = ownApplication(call, ({ isInvited }) => isInvited);
    const { hasOwnerCancelled, message } = read(body, { hasOwnerCancelled: flag, message: optional(text) });
    if (!hasOwnerCancelled) throw invalid(GENERAL, 'No answer given.');
    mustBeUndecided(ownSit(call), invitation);
    const change = { hasOwnerCancelled: true };
    answer(marketplace, invitation, 'owner', { change, type: 'invitation-cancelled' }, message);
    return applicationOf(marketplace, member, invitation);
  }),
  signedIn(`POST ${LISTING}invitations/batch/`, inviteSitter),

  signedIn(`PUT ${LISTING}assignments/confirmed/upcoming/:assignmentId/`, (call) => {
    const { marketplace, member, body } = call;
    const sit = ownSit(call);
    const { message } = read(body, { message: optional(text) });
    // The client must send `profileId: null` explicitly. A body without the field has `undefined`
    // there and is refused too.
    if (!isRecord(body) || body.profileId !== null) throw invalid('profileId', 'Only null is accepted.');
    // One sitter can have several applications for a sit, so the profile alone is not enough: the
    // one that the sitter confirmed is wanted.
    const confirmed = marketplace
      .applicationsFor(sit.id)
      .find(({ profileId, hasSitterConfirmed }) => profileId === sit.profileId && hasSitterConfirmed);
    if (!confirmed) throw invalid(GENERAL, 'These dates have no sitter.');
    // Must come after the search above, which compares with the `profileId` that is cleared here.
    // `read` runs before `Object.assign` changes anything, so a wrong flag leaves the sit as it
    // was.
    Object.assign(sit, read(body, flags(SIT_FLAGS)), { profileId: undefined });
    const change = calledOff(marketplace, confirmed);
    answer(marketplace, confirmed, 'owner', { change, type: 'assignment-unconfirmed' }, message);
    return sitOf(marketplace, member, sit);
  }),
  signedIn(`POST ${LISTING}assignments/confirmed/upcoming/:assignmentId/batch-messages/`, (call) => {
    const { marketplace, body } = call;
    const { message } = read(body, { message: optional(text) });
    const sit = ownSit(call);
    if (!sit.profileId) throw invalid(GENERAL, 'These dates have no sitter.');
    // Takes in open invitations as well as applications. If "p1" is confirmed, "p2" is open and
    // "p3" is closed, just "p2" gets the message and is declined.
    const others = marketplace
      .applicationsFor(sit.id)
      .filter((application) => application.profileId !== sit.profileId && !isClosed(application));
    for (const application of others) {
      const change = { hasOwnerDeclined: true };
      answer(marketplace, application, 'owner', { change, type: 'application-declined' }, message);
    }
    return { id: sit.id, listingId: sit.listingId };
  }),

  signedIn('GET owner/sitter/:profileId/applications/', (call) =>
    pageOfApplications(call, applicationsBetween(call), isApplication),
  ),
  signedIn('GET owner/sitter/:profileId/invitations/', (call) =>
    pageOfApplications(call, applicationsBetween(call), isInvitation),
  ),
  signedIn('GET owner/sitter/:profileId/assignments/', (call) =>
    pageOfSits(
      call,
      byPhase(
        ownSits(call).filter(({ profileId }) => profileId === call.params.profileId),
        call.marketplace.clock.today(),
      ).past,
    ),
  ),
];
