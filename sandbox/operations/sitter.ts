/*
 * Gives sitters their side of the marketplace: applying, answering invitations and owners, reading
 * their sits, and exchanging feedback and reviews afterwards. Access narrows in steps, from
 * `ownSit` for anyone concerned with a sit, through `confirmedSit` for its sitter, to `pastSit`
 * once it is over. Decisions are worked out first and then handed to `answer` together with the
 * message type for the owner. A sit becomes confirmed in `confirmSit`, which writes the sitter's
 * `profileId` to it.
 */
import {
  type Answer,
  answer,
  apply,
  isClosed,
  isInvitation,
  isPending,
  mustBeOpenDates,
} from '../marketplace/applications';
import { notifyAboutSit } from '../marketplace/conversations';
import type { Marketplace } from '../marketplace/marketplace';
import type { Application, Listing, Member, Sit } from '../marketplace/records';
import { GENERAL, invalid, notFound } from '../server/errorReply';
import { day, flag, id, oneOrMore, optional, rating, read, text } from '../server/input';
import { type MemberCall, signedIn } from '../server/operation';
import { petOf } from '../views/listings';
import { profileOf } from '../views/profiles';
import { applicationOf, sitOf } from '../views/sits';
import { type Access, ownProfile } from './access';
import { byPhase, isApplication, pageOfApplications, pageOfSits, phasesOf } from './lists';
import { changedFlags, withoutMissingFields } from './wholeRecords';

/** Oldest first, because the app requests the applications after the last one that it has. */
const ownApplications = ({ marketplace, member }: Access): Application[] => {
  const profileId = marketplace.profileOf(member.id)?.id;
  return marketplace.applications.where((application) => application.profileId === profileId);
};

/**
 * An application of another sitter gives the same "not found" as one that fails `test`, so an
 * invitation's id does not work on the application routes if the test is `isApplication`.
 */
const ownApplication = (access: Access, test: (application: Application) => boolean): Application => {
  const application = access.marketplace.applications.get(access.params.id);
  if (application.profileId !== ownProfile(access).id || !test(application)) throw notFound();
  return application;
};

const withOwner = (call: MemberCall): Application[] =>
  ownApplications(call).filter(
    (application) => call.marketplace.partiesOf(application).ownerId === call.params.ownerId,
  );

/** Sitters can only see sits that they have done or will do, have applied for, or are invited to. */
const ownSit = (access: Access): Sit => {
  const { marketplace, params } = access;
  const sit = marketplace.sits.get(params.assignmentId);
  // Closed applications count too, so a sitter who was declined can still open the sit.
  const isConcerned = ownApplications(access).some(({ sitId }) => sitId === sit.id);
  if (sit.profileId !== ownProfile(access).id && !isConcerned) throw notFound();
  return sit;
};

/** Stricter than `ownSit`, because only the confirmed sitter may see the home's address and its welcome guide. */
const confirmedSit = (access: Access): Sit => {
  const sit = ownSit(access);
  if (sit.profileId !== ownProfile(access).id) throw notFound();
  return sit;
};

/**
 * The sit must have ended before today. On 10 June, one ending on 10 June is still "not found".
 */
const pastSit = (access: Access): Sit => {
  const sit = confirmedSit(access);
  if (sit.endDate >= access.marketplace.clock.today()) throw notFound();
  return sit;
};

const confirmedSits = ({ marketplace, member }: Access): Sit[] => {
  const profileId = marketplace.profileOf(member.id)?.id;
  // The check for `undefined` matters for members without a profile: open sits have no `profileId`
  // either, so a plain comparison would return all of them.
  return marketplace.sits
    .where((sit) => profileId !== undefined && sit.profileId === profileId)
    .sort((a, b) => a.startDate.localeCompare(b.startDate));
};

const phase = (call: MemberCall) => byPhase(confirmedSits(call), call.marketplace.clock.today());

/**
 * Asks for the listing as this member sees it, so the routes for pets and places follow the same
 * visibility as the search.
 */
const visibleListing = ({ marketplace, member, params }: Access): Listing =>
  marketplace.listingSeenBy(member, params.listingId);

const mustBeActive = (marketplace: Marketplace, member: Member) => {
  if (!marketplace.isActive(member))
    throw invalid(GENERAL, 'Only members with a running membership can apply.');
};

const applyFor = ({ marketplace, member, params, body }: MemberCall) => {
  const given = read(body, { assignmentId: oneOrMore(id), message: optional(text) });
  // All sits are looked up and checked before `apply` runs, so one bad id refuses the whole batch.
  const sits = given.assignmentId.map((sitId) => marketplace.sits.get(sitId));
  // The result is not used. The call is there to throw if the member may not see one of the
  // listings.
  for (const { listingId } of sits) marketplace.listingSeenBy(member, listingId);
  const profile = ownProfile({ marketplace, member, params });
  mustBeActive(marketplace, member);
  return apply(marketplace, sits, profile.id, given.message).map((application) =>
    applicationOf(marketplace, member, application),
  );
};

const mustBeOpen = (application: Application) => {
  if (isClosed(application)) throw invalid(GENERAL, 'This application is closed.');
};

/** Allows sits that overlap. The app warns the sitter, who then decides. */
const confirmSit = (marketplace: Marketplace, application: Application) => {
  // The owner has to confirm first, and the sit must still be free. If the owner confirmed two
  // sitters, the first to accept sets `profileId` and the second gets this error.
  const { sit } = marketplace.partiesOf(application);
  if (!application.hasOwnerConfirmed || sit.profileId || sit.isDeleted) {
    throw invalid(GENERAL, 'The owner has not confirmed this sit.');
  }
  sit.profileId = application.profileId;
};

/** The type of the message to the owner. The same "no" has another meaning at each stage. */
const cancellation = ({ hasAssignmentDatesChanged, hasOwnerConfirmed }: Application): string => {
  // Tested first, so it wins if both flags are set: a sitter whom the owner confirmed and who then
  // refuses new dates sends "datechange-declined". The flags are read before the cancellation is
  // stored.
  if (hasAssignmentDatesChanged) return 'datechange-declined';
  return hasOwnerConfirmed ? 'sitconfirmation-declined' : 'application-cancelled';
};

const answerOf = (marketplace: Marketplace, application: Application, body: unknown): Answer => {
  // If a request changes several flags at once, the order of the tests below decides: cancelling
  // comes before confirming, and confirming before accepting new dates.
  const changed = changedFlags(application, body, [
    'hasSitterCancelled',
    'hasSitterConfirmed',
    'hasAssignmentDatesChanged',
  ]);
  mustBeOpen(application);
  if (changed.hasSitterCancelled) {
    const { sit } = marketplace.partiesOf(application);
    // A confirmed sitter cannot cancel through the application. The sit's `profileId` would
    // otherwise still name someone whose application is cancelled.
    if (sit.profileId === application.profileId) throw invalid(GENERAL, 'This sit is confirmed.');
    return { change: { hasSitterCancelled: true }, type: cancellation(application) };
  }
  if (changed.hasSitterConfirmed) {
    // Changes the sit at once, before the caller passes the result to `answer`. It throws if the
    // sit is not available, and then nothing has changed.
    confirmSit(marketplace, application);
    return { change: { hasSitterConfirmed: true }, type: 'assignment-confirmed' };
  }
  // Compares with `false` because an unchanged flag is missing and so `undefined`. Accepting new
  // dates means setting the flag back.
  if (changed.hasAssignmentDatesChanged === false) {
    return { change: { hasAssignmentDatesChanged: false }, type: 'datechange-accepted' };
  }
  // Reached, for example, if the sitter sends just a message. There is then no message type and no
  // flag to change.
  return { change: {} };
};

/** `startsAfter` includes its day. */
const pageOfOwnApplications = (call: MemberCall) => {
  const { marketplace, query } = call;
  const { startsAfter = '' } = read(Object.fromEntries(query), { startsAfter: optional(day) });
  const sit = ({ sitId }: Application) => marketplace.sits.get(sitId);
  // Leaves out deleted sits, which the plain list still contains.
  const isOpen = (application: Application) =>
    isPending(marketplace, application) && !sit(application).isDeleted;
  const applications = ownApplications(call);
  // Sorting has to happen before the list is cut into pages. Otherwise the applications stay
  // oldest first.
  if (query.get('order_by') === 'assignment__start_date') {
    applications.sort((a, b) => sit(a).startDate.localeCompare(sit(b).startDate));
  }
  // `isOpen=true` replaces the usual `isApplication` test and does not add to it. The start date
  // is checked in both cases.
  const isWanted = query.get('isOpen') === 'true' ? isOpen : isApplication;
  return pageOfApplications(call, applications, (one) => isWanted(one) && sit(one).startDate >= startsAfter);
};

const PAST = 'sitter/assignments/confirmed/past/:assignmentId/';

export const sitterOperations = [
  signedIn('GET sitter/profile/', (call) => profileOf(call.marketplace, ownProfile(call))),
  signedIn('GET sitter/profile/availabilities/', (call) => ownProfile(call).availabilities),

  signedIn('GET sitter/applications/', pageOfOwnApplications),
  signedIn('GET sitter/applications/messages/', (call) =>
    pageOfApplications(call, ownApplications(call), isApplication),
  ),
  signedIn('GET sitter/invitations/', (call) =>
    pageOfApplications(call, ownApplications(call), isInvitation),
  ),
  signedIn('GET sitter/applications/:id/', (call) =>
    applicationOf(call.marketplace, call.member, ownApplication(call, isApplication)),
  ),
  signedIn('GET sitter/invitations/:id/', (call) =>
    applicationOf(call.marketplace, call.member, ownApplication(call, isInvitation)),
  ),
  signedIn('POST sitter/applications/', (call) => applyFor(call)[0]),
  signedIn('POST sitter/applications/batch/', applyFor),
  signedIn('PUT sitter/applications/:id/', (call) => {
    const { marketplace, member, body } = call;
    const application = ownApplication(call, isApplication);
    const { message } = read(body, { message: optional(text) });
    // `answerOf` runs first and throws for a closed application, so a refused request does not
    // reach `answer`.
    answer(marketplace, application, 'sitter', answerOf(marketplace, application, body), message);
    return applicationOf(marketplace, member, application);
  }),
  signedIn('PUT sitter/invitations/:id/', (call) => {
    const { marketplace, member, body } = call;
    const given = read(body, {
      hasSitterDeclined: optional(flag),
      isInvitationAcknowledged: optional(flag),
      message: optional(text),
    });
    const invitation = ownApplication(call, isInvitation);
    mustBeOpen(invitation);
    // The sitter must either decline or acknowledge. A message alone is not an answer.
    if (!given.hasSitterDeclined && !given.isInvitationAcknowledged)
      throw invalid(GENERAL, 'No answer given.');
    // Declining is possible without a running membership and for dates that are no longer open.
    // Acknowledging has to meet both conditions.
    if (!given.hasSitterDeclined) {
      mustBeActive(marketplace, member);
      mustBeOpenDates(marketplace, marketplace.sits.get(invitation.sitId));
    }
    // Declining wins if the client sends both flags as true.
    const decision = given.hasSitterDeclined
      ? { change: { hasSitterDeclined: true }, type: 'invitation-declined' }
      : { change: { isInvitationAcknowledged: true }, type: 'invitation-acknowledged' };
    answer(marketplace, invitation, 'sitter', decision, given.message);
    return applicationOf(marketplace, member, invitation);
  }),

  signedIn('GET sitter/owner/:ownerId/applications/', (call) =>
    pageOfApplications(call, withOwner(call), isApplication),
  ),
  signedIn('GET sitter/owner/:ownerId/invitations/', (call) =>
    pageOfApplications(call, withOwner(call), isInvitation),
  ),
  signedIn('GET sitter/owner/listings/:listingId/pets/', (call) => visibleListing(call).pets.map(petOf)),
  signedIn(
    'GET sitter/owner/listings/:listingId/places-of-interest/',
    (call) => visibleListing(call).placesOfInterest,
  ),

  signedIn('GET sitter/assignments/confirmed/', (call) => phasesOf(call, confirmedSits(call))),
  signedIn('GET sitter/assignments/confirmed/upcoming/', (call) => pageOfSits(call, phase(call).upcoming)),
  signedIn('GET sitter/assignments/confirmed/past/', (call) => pageOfSits(call, phase(call).past)),
  signedIn('GET sitter/assignments/:assignmentId/', (call) =>
    sitOf(call.marketplace, call.member, ownSit(call)),
  ),
  signedIn('GET sitter/assignments/:assignmentId/welcome-guide/', (call) => {
    const sit = confirmedSit(call);
    const { welcomeGuide } = call.marketplace.listings.get(sit.listingId);
    // The text comes from the listing, but the sit decides whether it may be read. The owner's
    // route sets `publishedAt` on sharing and clears it on withdrawal, so a withdrawn guide is
    // "not found" again.
    if (!welcomeGuide || !sit.guide?.publishedAt) throw notFound();
    return welcomeGuide;
  }),
  signedIn('POST sitter/assignments/:assignmentId/welcome-guide-request/', (call) => {
    const sit = confirmedSit(call);
    // `shared: false` is just the default for a sit without a guide record, because the spread
    // replaces it. A guide that is already shared stays shared, and `requested` becomes true in
    // either case.
    sit.guide = { shared: false, ...sit.guide, requested: true };
    notifyAboutSit(call.marketplace, sit, 'sitter', 'welcomeguide-requested');
    return sit.guide;
  }),

  signedIn(`POST ${PAST}feedback/`, (call) => {
    const { marketplace, body } = call;
    const sit = pastSit(call);
    // A sitter gives feedback once per sit. The owner's reply is later added to the same record.
    if (sit.feedback) throw invalid(GENERAL, 'This sit has feedback already.');
    const feedback = read(body, { description: text, recommended: rating });
    sit.feedback = { ...feedback, id: marketplace.partId(), sentAt: marketplace.clock.ago(0) };
    notifyAboutSit(marketplace, sit, 'sitter', 'feedback-received');
    return sit.feedback;
  }),
  signedIn(`POST ${PAST}review-request/`, (call) => {
    const { marketplace } = call;
    const sit = pastSit(call);
    // Keeps the record of the first request, while the notification goes out each time.
    sit.reviewRequest ??= { id: marketplace.partId(), message: '', sentAt: marketplace.clock.ago(0) };
    notifyAboutSit(marketplace, sit, 'sitter', 'reviewrequest-received');
    return sit.reviewRequest;
  }),
  signedIn(`PUT ${PAST}review/`, (call) => {
    const { marketplace, body } = call;
    const sit = pastSit(call);
    if (!sit.review) throw notFound();
    const { reply } = read(body, { reply: text });
    // The spread comes first, so that the new reply and its time replace those of an earlier
    // reply.
    sit.review = { ...withoutMissingFields(sit.review, body), reply, replySentAt: marketplace.clock.ago(0) };
    notifyAboutSit(marketplace, sit, 'sitter', 'review-response');
    return sit.review;
  }),
];
