import { isClosed, isInvitation } from '../../marketplace/applications';
import { tell } from '../../marketplace/conversations';
import type { Marketplace } from '../../marketplace/marketplace';
import { newSit } from '../../marketplace/newRecords';
import type { Sit } from '../../marketplace/records';
import { day, flag, isRecord, optional, read } from '../../server/input';
import { signedIn } from '../../server/operation';
import { GENERAL, invalid } from '../../server/refusal';
import { sitOf } from '../../views/sits';
import { ownListing } from '../access';
import { byPhase, pageOfSits, phasesOf } from '../lists';
import { LISTING, ownSit, ownSits } from './access';

const isOpen = (today: string) => (sit: Sit) => !sit.profileId && sit.startDate >= today;

const datesOf = (marketplace: Marketplace, body: unknown) => {
  const { startDate, endDate } = read(body, { startDate: day, endDate: day });
  if (startDate <= marketplace.clock.today()) {
    throw invalid('startDate', 'apiErrorStartDateCannotBePastOrToady');
  }
  if (endDate < startDate) throw invalid('endDate', 'The end date cannot be before the start date.');
  return { startDate, endDate };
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
    const dates = datesOf(marketplace, body);
    const given = read(body, { isPrivate: optional(flag), isApproximateDates: optional(flag) });
    const sit = newSit(marketplace, { listingId: listing.id, ...dates, ...given });
    return sitOf(marketplace, member, sit);
  }),
  signedIn(`PUT ${LISTING}assignments/open/:assignmentId/`, (call) => {
    const { marketplace, member, body } = call;
    const sit = ownSit(call);
    if (sit.profileId || sit.isDeleted) throw invalid(GENERAL, 'These dates are no longer open.');
    const given = read(body, { isReviewing: optional(flag), isApproximateDates: optional(flag) });
    if (given.isReviewing !== undefined) sit.isReviewing = given.isReviewing;
    if (isRecord(body) && ('startDate' in body || 'endDate' in body)) {
      const oldDates = { startDate: sit.startDate, endDate: sit.endDate };
      const dates = datesOf(marketplace, { ...oldDates, ...body });
      Object.assign(sit, dates, { isApproximateDates: given.isApproximateDates ?? sit.isApproximateDates });
      const isChanged = dates.startDate !== oldDates.startDate || dates.endDate !== oldDates.endDate;
      const standing = marketplace.applicationsFor(sit.id).filter((application) => !isClosed(application));
      for (const application of isChanged ? standing : []) {
        if (!isInvitation(application)) application.hasAssignmentDatesChanged = true;
        tell(marketplace, [application], 'owner', 'assignment-datechange', { oldDates });
      }
    }
    return sitOf(marketplace, member, sit);
  }),
  signedIn(`DELETE ${LISTING}assignments/open/:assignmentId/`, (call) => {
    const sit = ownSit(call);
    if (sit.profileId) throw invalid(GENERAL, 'These dates have a sitter.');
    sit.isDeleted = true;
    for (const application of call.marketplace.applicationsFor(sit.id)) {
      if (!isClosed(application)) tell(call.marketplace, [application], 'owner', 'assignment-datedeleted');
    }
    return { id: sit.id, listingId: sit.listingId };
  }),
];
