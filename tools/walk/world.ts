import { isClosed, isInvitation, isPending } from '../../sandbox/marketplace/applications';
import type { Application, Sit } from '../../sandbox/marketplace/records';
import type { Sandbox } from '../../sandbox/start';

export const emailOf = (member: string) => `${member}@example.com`;

/** Finds records of a sandbox by their state. Returns the ids that scenes need as params. */
export function worldOf({ control, url }: Sandbox) {
  const { marketplace, make } = control;
  const today = control.clock.today();

  function found<Record>(record: Record | undefined, what: string): Record {
    if (!record) throw new Error(`The sandbox has no ${what}`);
    return record;
  }

  const member = (name: string) => found(marketplace.memberByEmail(emailOf(name)), `member ${name}`);
  const listing = (name: string) => found(marketplace.listingsOf(member(name).id)[0], `listing of ${name}`);
  const profile = (name: string) => found(marketplace.profileOf(member(name).id), `profile of ${name}`);

  const isPast = (sit: Sit) => Boolean(sit.profileId) && sit.endDate < today;
  const isOpen = (sit: Sit) => !sit.profileId && sit.startDate > today && !sit.isPrivate && !sit.isReviewing;
  const isUpcoming = (sit: Sit) => Boolean(sit.profileId) && sit.startDate > today;
  const pendingFor = (sit: Sit) =>
    marketplace.applicationsFor(sit.id).filter((application) => isPending(marketplace, application));

  const sitStates = {
    open: isOpen,
    withApplicants: (sit) => isOpen(sit) && pendingFor(sit).length > 1,
    upcoming: isUpcoming,
    withOthersWaiting: (sit) => isUpcoming(sit) && pendingFor(sit).length > 0,
    withGuide: (sit) => !isPast(sit) && Boolean(sit.guide?.shared),
    past: isPast,
    reviewed: (sit) => Boolean(sit.review && !sit.review.reply),
    unreviewed: (sit) => isPast(sit) && !sit.review,
    withFeedback: (sit) => Boolean(sit.feedback && !sit.feedback.reply),
    withoutFeedback: (sit) => isPast(sit) && !sit.feedback,
  } satisfies Record<string, (sit: Sit) => boolean>;

  const applicationStates = {
    applied: (one) => isPending(marketplace, one) && !one.hasOwnerConfirmed && !one.hasAssignmentDatesChanged,
    invited: isInvitation,
    datesChanged: (one) => one.hasAssignmentDatesChanged,
    ownerConfirmed: (one) => one.hasOwnerConfirmed && !one.hasSitterConfirmed,
    confirmed: (one) => one.hasOwnerConfirmed && one.hasSitterConfirmed,
  } satisfies Record<string, (application: Application) => boolean>;

  const ownerOf = (sit: Sit) => marketplace.listings.get(sit.listingId).ownerId;
  const sitIds = (sit: Sit) => ({ assignmentId: sit.id, listingId: sit.listingId });

  /** A sit that the member offers or does. */
  function sit(name: string, state: keyof typeof sitStates) {
    const { id } = member(name);
    const isTheirs = (one: Sit) =>
      [ownerOf(one), marketplace.profiles.find(one.profileId)?.sitterId].includes(id);
    const fitting = marketplace.sits.where((one) => !one.isDeleted && isTheirs(one) && sitStates[state](one));
    return sitIds(found(fitting[0], `sit of ${name} that is ${state}`));
  }

  /** An open application or invitation of the member, as owner or sitter, for future dates. */
  function application(name: string, state: keyof typeof applicationStates) {
    const { id } = member(name);
    const fitting = marketplace.applications.where((one) => {
      const { sit, ownerId, sitterId } = marketplace.partiesOf(one);
      const stands = !isClosed(one) && (isOpen(sit) || state !== 'applied') && sit.startDate > today;
      return stands && !sit.isDeleted && [ownerId, sitterId].includes(id) && applicationStates[state](one);
    });
    const first = found(fitting[0], `application of ${name} that is ${state}`);
    return { ...sitIds(marketplace.sits.get(first.sitId)), applicationId: first.id };
  }

  /** An owner and a sitter, with the listing and the profile by which they know each other. */
  const pair = (owner: string, sitter: string) => ({
    ownerId: member(owner).id,
    listingId: listing(owner).id,
    sitterId: member(sitter).id,
    profileId: profile(sitter).id,
  });

  return { url, control, make, member, listing, profile, sit, application, pair };
}

export type World = ReturnType<typeof worldOf>;
