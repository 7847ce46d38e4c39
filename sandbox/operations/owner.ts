/*
 * Answers an owner's requests about listings, sits, applications, invitations, reviews and welcome
 * guides. Handlers find their record through the own... helpers, which answer "not found" for
 * records of other members, then read the body, change the record in place and reply with it or a
 * view of it. A sit's profileId carries most of the state: without it the dates are open, with it
 * they have a confirmed sitter. Changes that concern a sitter go out through answer, tell or
 * tellAbout.
 */
import { answer, invite, isClosed, isInvitation } from '../marketplace/applications';
import { notify, tell } from '../marketplace/conversations';
import type { Marketplace } from '../marketplace/marketplace';
import { newSit } from '../marketplace/newRecords';
import type { Application, Listing, Member, Sit } from '../marketplace/records';
import { emptyGuide } from '../marketplace/welcomeGuides';
import { day, flag, id, isRecord, oneOrMore, optional, rating, read, text } from '../server/input';
import { type MemberCall, signedIn } from '../server/operation';
import { pageOf } from '../server/paging';
import { GENERAL, invalid, notFound } from '../server/refusal';
import { listingOf, petOf } from '../views/listings';
import { applicationOf, sitOf } from '../views/sits';

/**
 * Only the parts of a call that the lookups need, so that inviteSitter can pass in an address it
 * has put together itself.
 */
type Access = Pick<MemberCall, 'marketplace' | 'member' | 'params'>;

/** The records that an address names; another member's are not found. */
const ownListing = ({ marketplace, member, params }: Access): Listing => {
  const listing = marketplace.listings.get(params.listingId);
  if (listing.ownerId !== member.id) throw notFound();
  return listing;
};

/**
 * A sit doesn't name its owner, so ownership is checked through its listing.
 */
const ownSit = ({ marketplace, member, params }: Access): Sit => {
  const sit = marketplace.sits.get(params.assignmentId);
  const listing = marketplace.listings.get(sit.listingId);
  // Where the address names a listing too, the sit must be part of it; a sit of the member's other
  // listing is not found. Addresses without a listing skip this test.
  const isMisplaced = params.listingId !== undefined && params.listingId !== listing.id;
  if (listing.ownerId !== member.id || isMisplaced) throw notFound();
  return sit;
};

/**
 * Finds an application only under its own sit and only if it passes the test, so an id placed
 * under the wrong sit is not found. The sit itself must be the member's, or ownSit throws.
 */
const ownApplication = (access: Access, test: (application: Application) => boolean): Application => {
  const application = access.marketplace.applications.get(access.params.id);
  if (application.sitId !== ownSit(access).id || !test(application)) throw notFound();
  return application;
};

/**
 * Serves as the test on the applications addresses, which keeps invitations from being found or
 * listed there.
 */
const isApplication = (application: Application) => !isInvitation(application);

/**
 * Gives the member id of the sitter, which differs from the profileId that the sit holds. Throws
 * while the dates are open, so it also serves as a check.
 */
const confirmedSitter = (marketplace: Marketplace, sit: Sit): string => {
  if (!sit.profileId) throw invalid(GENERAL, 'These dates have no sitter.');
  return marketplace.profiles.get(sit.profileId).sitterId;
};

const pastSit = (access: Access): Sit => {
  const sit = ownSit(access);
  // The last day still belongs to the sit. If today is the 10th, a sit ending on the 9th is past
  // and one ending on the 10th is not found.
  if (!sit.profileId || sit.endDate >= access.marketplace.clock.today()) throw notFound();
  return sit;
};

/**
 * Grouped by listing, not sorted by date; callers that need an order must sort.
 */
const ownSits = ({ marketplace, member }: Access): Sit[] =>
  marketplace.listingsOf(member.id).flatMap(({ id: listingId }) => marketplace.sitsOf(listingId));

/**
 * Works on dates as text, so it relies on their being written year first.
 */
const latestFirst = (a: Sit, b: Sit) => b.startDate.localeCompare(a.startDate);

/** Confirmed sits by phase. Both ends of a sit belong to it. */
export const byPhase = (sits: Sit[], today: string) => ({
  current: sits.filter(({ startDate, endDate }) => startDate <= today && endDate >= today),
  upcoming: sits.filter(({ startDate }) => startDate > today),
  past: sits.filter(({ endDate }) => endDate < today).sort(latestFirst),
});

/**
 * Takes the day once and returns the filter. Dates that start today still count as open; from the
 * next day on they are left out, even if no sitter was found.
 */
const isOpen = (today: string) => (sit: Sit) => !sit.profileId && sit.startDate >= today;

const pageOfSits = ({ marketplace, member, query }: MemberCall, sits: Sit[]) => {
  const page = pageOf(sits, query);
  return { ...page, results: page.results.map((sit) => sitOf(marketplace, member, sit)) };
};

/**
 * The test goes to pageOf instead of being applied beforehand, so paging sees the full list
 * together with the rule for what is listed.
 */
export const pageOfApplications = (
  { marketplace, member, query }: MemberCall,
  applications: Application[],
  listed: (application: Application) => boolean,
) => {
  const page = pageOf(applications, query, { listed });
  return { ...page, results: page.results.map((one) => applicationOf(marketplace, member, one)) };
};

/**
 * Reads both dates and checks them against today and each other. The earliest start is tomorrow.
 */
const datesOf = (marketplace: Marketplace, body: unknown) => {
  const { startDate, endDate } = read(body, { startDate: day, endDate: day });
  if (startDate <= marketplace.clock.today()) {
    throw invalid('startDate', 'apiErrorStartDateCannotBePastOrToady');
  }
  // A sit that starts and ends on the same day is accepted.
  if (endDate < startDate) throw invalid('endDate', 'The end date cannot be before the start date.');
  return { startDate, endDate };
};

/**
 * When a sit gets new dates it must be passed as except, or it would clash with its own old dates.
 */
const mustNotOverlap = (
  marketplace: Marketplace,
  listingId: string,
  dates: Pick<Sit, 'startDate' | 'endDate'>,
  except?: Sit,
) => {
  // Both comparisons are strict, so one sit may end on the day the next begins. With 1 to 5 taken,
  // 5 to 9 is free because 5 is not before 5, while 4 to 9 is refused.
  const taken = marketplace
    .sitsOf(listingId)
    .some((sit) => sit !== except && sit.startDate < dates.endDate && dates.startDate < sit.endDate);
  if (taken) throw invalid('startDate', 'These dates overlap with other dates.');
};

/** Which answer of an owner does what, in the order in which they are looked for. */
const ownerAnswers = (application: Application, body: unknown): Parameters<typeof answer>[3] => {
  // All three flags are optional, so the tests below must tell a missing flag from one that is
  // false.
  const given = read(body, {
    isShortlisted: optional(flag),
    hasOwnerConfirmed: optional(flag),
    hasOwnerDeclined: optional(flag),
  });
  // Comes before the check for closed applications, so shortlisting works on those too, in both
  // directions. Other flags in the same body are then ignored.
  if (given.isShortlisted !== undefined) return { change: { isShortlisted: given.isShortlisted } };
  if (isClosed(application)) throw invalid(GENERAL, 'This application is closed.');
  // Declining wins if a body both declines and confirms. A false here is no answer and falls
  // through to the next tests.
  if (given.hasOwnerDeclined) return { change: { hasOwnerDeclined: true }, type: 'application-declined' };
  if (given.hasOwnerConfirmed) return { change: { hasOwnerConfirmed: true }, type: 'application-confirmed' };
  // Only an explicit false takes a confirmation back; a missing flag must not.
  if (given.hasOwnerConfirmed === false) {
    return { change: { hasOwnerConfirmed: false }, type: 'assignment-unconfirmed' };
  }
  // Reached when no flag is given, or when hasOwnerDeclined is false and nothing else is said.
  throw invalid(GENERAL, 'No answer given.');
};

/**
 * What passed between this owner and one sitter's profile, over all of the owner's sits,
 * applications and invitations alike. Callers separate the two with their own test.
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

/**
 * Sets whether the sit's welcome guide is shared and creates the status if there is none yet.
 */
const guideStatus = (marketplace: Marketplace, sit: Sit, share: boolean) => {
  // The order of the spreads matters. The first line is a default that an existing status
  // overrides, and the shared state comes last so that it wins. Unsharing keeps an earlier
  // publishedAt, while sharing again renews it.
  sit.guide = {
    requested: false,
    ...sit.guide,
    ...(share ? { shared: true, publishedAt: marketplace.clock.ago(0) } : { shared: false }),
  };
  return sit.guide;
};

/**
 * Invites one sitter for one or more sits, with a reply of one view per invitation that invite
 * returns.
 */
const inviteSitter = ({ marketplace, member, body, params }: MemberCall) => {
  const given = read(body, { profileId: id, assignmentId: oneOrMore(id), message: optional(text) });
  // Each sit is looked up before the first invitation is made, so a single id that is not the
  // owner's stops the whole batch.
  const sits = given.assignmentId.map((assignmentId) =>
    ownSit({ marketplace, member, params: { listingId: params.listingId ?? '', assignmentId } }),
  );
  if (sits.length === 0) throw invalid('assignmentId', 'This list may not be empty.');
  const profile = marketplace.profiles.get(given.profileId);
  return invite(marketplace, sits, profile.id, given.message).map((invitation) =>
    applicationOf(marketplace, member, invitation),
  );
};

/**
 * Notifies the confirmed sitter about a sit. It throws for a sit without one, so callers make sure
 * of that beforehand.
 */
const tellAbout = (marketplace: Marketplace, member: Member, sit: Sit, type: string) =>
  notify(marketplace, confirmedSitter(marketplace, sit), member.id, {
    type,
    about: { ownerId: member.id, sitterId: confirmedSitter(marketplace, sit), listingId: sit.listingId },
    body: { assignmentId: sit.id, startDate: sit.startDate, endDate: sit.endDate },
  });

const LISTING = 'owner/listings/:listingId/';
const SIT = `${LISTING}assignments/:assignmentId/`;
/**
 * Addresses built on this go through pastSit, which turns away sits that have not ended or had no
 * sitter.
 */
const PAST = `${LISTING}assignments/confirmed/past/:assignmentId/`;

export const ownerOperations = [
  signedIn('GET owner/listings/', ({ marketplace, member }) =>
    marketplace.listingsOf(member.id).map((listing) => listingOf(marketplace, member, listing)),
  ),
  signedIn(`GET ${LISTING}`, (call) => listingOf(call.marketplace, call.member, ownListing(call))),
  signedIn(`POST ${LISTING}publish/`, (call) => {
    const listing = ownListing(call);
    // Checked before the date is set, so an incomplete listing stays as it was.
    if (listing.isIncomplete) throw invalid(GENERAL, 'This listing is not complete.');
    // Publishing again replaces the earlier date.
    listing.publishedDate = call.marketplace.clock.ago(0);
    return { id: listing.id, publishedDate: listing.publishedDate };
  }),
  signedIn(`GET ${LISTING}pets/`, (call) => ownListing(call).pets.map(petOf)),
  signedIn(`GET ${LISTING}pets/:id/photos/`, (call) => {
    // Searches only the pets of this listing, so the id of a pet elsewhere is not found.
    const pet = ownListing(call).pets.find((candidate) => candidate.id === call.params.id);
    if (!pet) throw notFound();
    return pet.photos;
  }),
  signedIn(`GET ${LISTING}places-of-interest/`, (call) => ownListing(call).placesOfInterest),
  signedIn(`GET ${LISTING}welcome-guide/`, (call) => {
    const { welcomeGuide } = ownListing(call);
    if (!welcomeGuide) throw notFound();
    return welcomeGuide;
  }),
  signedIn(`POST ${LISTING}welcome-guide/`, (call) => {
    const listing = ownListing(call);
    // Creates a guide only if there is none; a repeated request returns the existing guide with
    // its content.
    listing.welcomeGuide ??= emptyGuide();
    return listing.welcomeGuide;
  }),

  signedIn('POST owner/assignments/:assignmentId/welcome-guide-details/', (call) =>
    guideStatus(call.marketplace, ownSit(call), false),
  ),
  signedIn('PUT owner/assignments/:assignmentId/welcome-guide-details/', (call) => {
    // A body without share means sharing; only an explicit false withdraws the guide.
    const { share = true } = read(call.body, { share: optional(flag) });
    const sit = ownSit(call);
    // The guide of open dates can be shared too, but then there is nobody to tell, and tellAbout
    // would throw.
    if (share && sit.profileId) tellAbout(call.marketplace, call.member, sit, 'welcomeguide-received');
    return guideStatus(call.marketplace, sit, share);
  }),

  signedIn('GET owner/assignments/open/', (call) =>
    pageOfSits(call, ownSits(call).filter(isOpen(call.marketplace.clock.today()))),
  ),
  signedIn('GET owner/assignments/confirmed/', (call) => {
    const { marketplace, member } = call;
    // A profileId is what makes a sit confirmed, in all the lists of this kind.
    const confirmed = ownSits(call).filter(({ profileId }) => profileId);
    const phases = byPhase(confirmed, marketplace.clock.today());
    const views = (sits: Sit[]) => sits.map((sit) => sitOf(marketplace, member, sit));
    return { current: views(phases.current), upcoming: views(phases.upcoming), past: views(phases.past) };
  }),
  signedIn('GET owner/assignments/confirmed/past/', (call) => {
    const confirmed = ownSits(call).filter(({ profileId }) => profileId);
    return pageOfSits(call, byPhase(confirmed, call.marketplace.clock.today()).past);
  }),
  signedIn('GET owner/assignments/:assignmentId/', (call) =>
    sitOf(call.marketplace, call.member, ownSit(call)),
  ),

  signedIn(`GET ${LISTING}assignments/open/`, (call) =>
    pageOfSits(
      call,
      call.marketplace.sitsOf(ownListing(call).id).filter(isOpen(call.marketplace.clock.today())),
    ),
  ),
  signedIn(`POST ${LISTING}assignments/open/`, (call) => {
    const { marketplace, member, body } = call;
    const listing = ownListing(call);
    const dates = datesOf(marketplace, body);
    // Must come before newSit, so that refused dates leave no sit behind.
    mustNotOverlap(marketplace, listing.id, dates);
    const given = read(body, { isPrivate: optional(flag), isApproximateDates: optional(flag) });
    const sit = newSit(marketplace, { listingId: listing.id, ...dates, ...given });
    return sitOf(marketplace, member, sit);
  }),
  signedIn(`PUT ${LISTING}assignments/open/:assignmentId/`, (call) => {
    const { marketplace, member, body } = call;
    const sit = ownSit(call);
    // Dates with a sitter are not moved here; the sitter has to be taken off first.
    if (sit.profileId || sit.isDeleted) throw invalid(GENERAL, 'These dates are no longer open.');
    const given = read(body, { isReviewing: optional(flag), isApproximateDates: optional(flag) });
    if (given.isReviewing !== undefined) sit.isReviewing = given.isReviewing;
    // The dates are checked only if the body names at least one of them, so other changes stay
    // possible once the start has passed.
    if (isRecord(body) && ('startDate' in body || 'endDate' in body)) {
      // Copied before the sit is changed, because the comparison and the message below need the
      // old values.
      const oldDates = { startDate: sit.startDate, endDate: sit.endDate };
      // The body may hold just one date; the other comes from the sit. For a sit from 10 to 15, an
      // endDate of 18 gives 10 to 18. The rule that the start lies after today then applies to the
      // old start as well.
      const dates = datesOf(marketplace, { ...oldDates, ...body });
      mustNotOverlap(marketplace, sit.listingId, dates, sit);
      Object.assign(sit, dates, { isApproximateDates: given.isApproximateDates ?? sit.isApproximateDates });
      // Sending the same dates again tells nobody.
      const isChanged = dates.startDate !== oldDates.startDate || dates.endDate !== oldDates.endDate;
      const standing = marketplace.applicationsFor(sit.id).filter((application) => !isClosed(application));
      for (const application of isChanged ? standing : []) {
        // Only applications are marked, not invitations; the message about the change goes to
        // both.
        if (!isInvitation(application)) application.hasAssignmentDatesChanged = true;
        tell(marketplace, [application], 'owner', 'assignment-datechange', { oldDates });
      }
    }
    return sitOf(marketplace, member, sit);
  }),
  signedIn(`DELETE ${LISTING}assignments/open/:assignmentId/`, (call) => {
    const sit = ownSit(call);
    if (sit.profileId) throw invalid(GENERAL, 'These dates have a sitter.');
    // The sit stays in the marketplace with a mark, so its applications still have a record to
    // refer to.
    sit.isDeleted = true;
    for (const application of call.marketplace.applicationsFor(sit.id)) {
      // Applications that are already closed hear nothing about the deletion.
      if (!isClosed(application)) tell(call.marketplace, [application], 'owner', 'assignment-datedeleted');
    }
    return { id: sit.id, listingId: sit.listingId };
  }),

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
    // ownerAnswers turns the flags into one change and throws if there is none, in which case
    // answer is not reached.
    answer(marketplace, application, 'owner', ownerAnswers(application, body), message);
    return applicationOf(marketplace, member, application);
  }),
  signedIn(`GET ${SIT}invitations/`, (call) =>
    pageOfApplications(call, call.marketplace.applicationsFor(ownSit(call).id), isInvitation),
  ),
  signedIn(`GET ${SIT}invitations/:id/`, (call) =>
    applicationOf(call.marketplace, call.member, ownApplication(call, isInvitation)),
  ),
  signedIn(`POST ${SIT}invitations/`, (call) => {
    const { assignmentId } = call.params;
    // The sit's id from the address comes last and so replaces one in the body. A single sit goes
    // in, hence the first entry is the reply.
    return inviteSitter({
      ...call,
      body: { ...read(call.body, {}), ...(call.body as object), assignmentId },
    })[0];
  }),
  signedIn(`PUT ${SIT}invitations/:id/`, (call) => {
    const { marketplace, member, body } = call;
    const { message } = read(body, { hasOwnerCancelled: flag, message: optional(text) });
    const invitation = ownApplication(call, ({ isInvited }) => isInvited);
    const change = { hasOwnerCancelled: true };
    answer(marketplace, invitation, 'owner', { change, type: 'invitation-cancelled' }, message);
    return applicationOf(marketplace, member, invitation);
  }),
  signedIn(`POST ${LISTING}invitations/batch/`, inviteSitter),

  signedIn(`PUT ${LISTING}assignments/confirmed/upcoming/:assignmentId/`, (call) => {
    const { marketplace, member, body } = call;
    const sit = ownSit(call);
    const { message } = read(body, { message: optional(text) });
    // This address only takes the sitter off; it cannot put another in.
    if (!isRecord(body) || body.profileId !== null) throw invalid('profileId', 'Only null is accepted.');
    // Must run while the sit still has its profileId, since that is how the sitter's application
    // is found.
    const confirmed = marketplace
      .applicationsFor(sit.id)
      .find(({ profileId, hasSitterConfirmed }) => profileId === sit.profileId && hasSitterConfirmed);
    if (!confirmed) throw invalid(GENERAL, 'These dates have no sitter.');
    sit.profileId = undefined;
    // Both sides' confirmations are withdrawn, not just the owner's, so neither is left standing
    // for a sit that is open again.
    const change = { hasOwnerConfirmed: false, hasSitterConfirmed: false };
    answer(marketplace, confirmed, 'owner', { change, type: 'assignment-unconfirmed' }, message);
    return sitOf(marketplace, member, sit);
  }),
  signedIn(`POST ${LISTING}assignments/confirmed/upcoming/:assignmentId/batch-messages/`, (call) => {
    const { marketplace, body } = call;
    const { message } = read(body, { message: optional(text) });
    const sit = ownSit(call);
    // Called only for its check. On open dates no profileId would match below, and applicants
    // would be declined although nobody was chosen.
    confirmedSitter(marketplace, sit);
    // Leaves out the confirmed sitter and whoever has been declined or is otherwise closed, so a
    // second request doesn't decline the same application again.
    const others = marketplace
      .applicationsFor(sit.id)
      .filter((application) => application.profileId !== sit.profileId && !isClosed(application));
    for (const application of others) {
      const change = { hasOwnerDeclined: true };
      answer(marketplace, application, 'owner', { change, type: 'application-declined' }, message);
    }
    return { id: sit.id, listingId: sit.listingId };
  }),

  signedIn(`POST ${PAST}review/`, (call) => {
    const { marketplace, member, body } = call;
    const sit = pastSit(call);
    // A review is final: a second one is refused, not merged or replaced.
    if (sit.review) throw invalid(GENERAL, 'This sit has a review already.');
    const review = read(body, {
      description: text,
      organised: rating,
      reliable: rating,
      selfSufficient: rating,
      tidy: rating,
      petCare: rating,
    });
    // The id and the time are set after the spread, so they come from the marketplace. The review
    // is stored before the sitter is told of it.
    sit.review = { ...review, id: marketplace.partId(), sentAt: marketplace.clock.ago(0) };
    tellAbout(marketplace, member, sit, 'review-received');
    return sit.review;
  }),
  signedIn(`PUT ${PAST}feedback/`, (call) => {
    const { marketplace, member, body } = call;
    const sit = pastSit(call);
    // There must be feedback before there can be a reply to it.
    if (!sit.feedback) throw notFound();
    const { reply } = read(body, { reply: text });
    // Makes a new object with the earlier feedback kept; a second reply replaces the first along
    // with its time.
    sit.feedback = { ...sit.feedback, reply, replySentAt: marketplace.clock.ago(0) };
    tellAbout(marketplace, member, sit, 'feedback-response');
    return sit.feedback;
  }),
  signedIn(`POST ${PAST}feedback-request/`, (call) => {
    const { marketplace, member } = call;
    const sit = pastSit(call);
    // Only the first request is stored, with its id and time, but the sitter is notified on each
    // call.
    sit.feedbackRequest ??= { id: marketplace.partId(), message: '', sentAt: marketplace.clock.ago(0) };
    tellAbout(marketplace, member, sit, 'feedbackrequest-received');
    return sit.feedbackRequest;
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
