/*
 * Lists the open and confirmed dates of an owner's listings, and adds, changes and deletes open
 * ones. New and changed dates both pass `mustBePossible`, which compares them with the listing's
 * other sits. A change or deletion also sends a status message to everyone whose application is
 * not closed. A sit counts as confirmed as soon as it has a `profileId`, and from then on these
 * routes refuse to change or delete it.
 */
import { isClosed, isInvitation } from '../../marketplace/applications';
import { addStatusMessage } from '../../marketplace/conversations';
import type { Marketplace } from '../../marketplace/marketplace';
import { newSit } from '../../marketplace/newRecords';
import type { Sit } from '../../marketplace/records';
import { GENERAL, invalid } from '../../server/errorReply';
import { day, flag, optional, read } from '../../server/input';
import { signedIn } from '../../server/operation';
import { sitOf } from '../../views/sits';
import { ownListing } from '../access';
import { byPhase, pageOfSits, phasesOf } from '../lists';
import { flags, SIT_FLAGS } from '../wholeRecords';
import { LISTING, ownSit, ownSits } from './access';

/**
 * A sit that starts today still counts as open, although `mustBePossible` wants new dates to start
 * tomorrow at the earliest. Dates are compared as strings, so their text order must match their
 * order in time.
 */
const isOpen = (today: string) => (sit: Sit) => !sit.profileId && sit.startDate >= today;

type Dates = Pick<Sit, 'startDate' | 'endDate'>;

const mustBePossible = (marketplace: Marketplace, { startDate, endDate }: Dates, others: Sit[]) => {
  if (startDate <= marketplace.clock.today()) {
    throw invalid('startDate', 'apiErrorStartDateCannotBePastOrToady');
  }
  if (endDate < startDate) throw invalid('endDate', 'The end date cannot be before the start date.');
  // Both ends count as occupied. With 10 to 14 June taken, 14 to 16 June is refused, because 14 <=
  // 14 and 10 <= 16, while 15 to 16 June is accepted.
  if (others.some((other) => startDate <= other.endDate && other.startDate <= endDate)) {
    throw invalid(GENERAL, 'These dates overlap other dates of this listing.');
  }
};

const changeDates = (marketplace: Marketplace, sit: Sit, dates: Dates) => {
  const oldDates = { startDate: sit.startDate, endDate: sit.endDate };
  // Without this return, an owner could not change the flags of a sit that starts today, since
  // `mustBePossible` would refuse its unchanged dates. Applicants would also get a message about
  // no change.
  if (dates.startDate === oldDates.startDate && dates.endDate === oldDates.endDate) return;
  // The sit itself is left out, or moving it by a day would overlap its own old dates.
  const others = marketplace.sitsOf(sit.listingId).filter((other) => other !== sit);
  mustBePossible(marketplace, dates, others);
  Object.assign(sit, dates);
  for (const application of marketplace.applicationsFor(sit.id).filter((one) => !isClosed(one))) {
    // The sitter must accept or decline the new dates, and this flag stays set until then.
    // Invitations get just the message.
    if (!isInvitation(application)) application.hasAssignmentDatesChanged = true;
    addStatusMessage(marketplace, [application], 'owner', 'assignment-datechange', { oldDates });
  }
};

export const ownerDateOperations = [
  signedIn('GET owner/assignments/open/', (call) =>
    pageOfSits(call, ownSits(call).filter(isOpen(call.marketplace.clock.today()))),
  ),
  signedIn('GET owner/assignments/confirmed/', (call) =>
    phasesOf(
      call,
      ownSits(call).filter(({ profileId }) => profileId),
    ),
  ),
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
    const given = read(body, {
      startDate: day,
      endDate: day,
      isPrivate: optional(flag),
      isApproximateDates: optional(flag),
    });
    mustBePossible(marketplace, given, marketplace.sitsOf(listing.id));
    const sit = newSit(marketplace, { listingId: listing.id, ...given });
    return sitOf(marketplace, member, sit);
  }),
  signedIn(`PUT ${LISTING}assignments/open/:assignmentId/`, (call) => {
    const { marketplace, member, body } = call;
    const sit = ownSit(call);
    if (sit.profileId || sit.isDeleted) throw invalid(GENERAL, 'These dates are no longer open.');
    const { startDate, endDate, ...others } = read(body, {
      startDate: day,
      endDate: day,
      ...flags(SIT_FLAGS),
    });
    // Comes before the flags are assigned, so that refused dates leave the whole sit unchanged.
    changeDates(marketplace, sit, { startDate, endDate });
    Object.assign(sit, others);
    return sitOf(marketplace, member, sit);
  }),
  signedIn(`DELETE ${LISTING}assignments/open/:assignmentId/`, (call) => {
    const sit = ownSit(call);
    if (sit.profileId) throw invalid(GENERAL, 'These dates have a sitter.');
    // The sit is marked and not removed, so its applications can still find it.
    sit.isDeleted = true;
    for (const application of call.marketplace.applicationsFor(sit.id)) {
      if (!isClosed(application))
        addStatusMessage(call.marketplace, [application], 'owner', 'assignment-datedeleted');
    }
    return { id: sit.id, listingId: sit.listingId };
  }),
];
