/**
 * The fields of a short record. `true` keeps a field, a shape shortens the record in it, and a function computes it from the
 * whole record.
 */
type Shape = { [field: string]: true | Shape | ((record: Sent) => unknown) };
// biome-ignore lint/suspicious/noExplicitAny: any record that the marketplace sends
type Sent = Record<string, any>;

const fields = (names: string, others: Shape = {}): Shape => ({
  ...Object.fromEntries(names.split(' ').map((name) => [name, true as const])),
  ...others,
});

const mainPhoto = ({ photos }: Sent) => photos?.[0];

const message = fields('id body type subType sendDate sentBy isRead senderId recipientId photo video');
const sitterMessage = { ...message, ...fields('ownerId isArchived') };
/** The latest message, with the contact and the archive flags. */
const conversation = {
  ...message,
  ...fields('membershipType profileId listingId contact isArchived hasOwnerRemoved hasSitterRemoved'),
};

const person = fields('id user verificationLevel location', { partner: fields('firstName') });
const home = fields('id user location animals', { mainPhoto });

const DECISIONS =
  'isConfirmed hasOwnerConfirmed hasSitterConfirmed hasAssignmentDatesChanged isInvited isInvitationAcknowledged isShortlisted hasOwnerDeclined hasOwnerCancelled hasSitterDeclined hasSitterCancelled';
const application = fields(`id newMessagesCount ${DECISIONS}`, { lastMessage: message });
const appliedFor = fields('id startDate endDate listingId ownerId isApproximateDates isReviewing isDeleted');

/** Replies leave out records that the client already has: the sit in the URL, and the member's own home or profile. */
const ofOneSit = { ...application, ...fields('assignmentId profileId'), profile: person };
const ofOneSitter = { ...application, assignment: appliedFor, profile: person };
const ownApplication = { ...application, assignment: appliedFor, listing: home };
/** After an invitation or a decision, the app also needs the id of the home. */
const newInvitation = { ...ofOneSit, listingId: true as const };
/** Has only the id of the sitter. */
const ownersDecision = { ...newInvitation, profile: { user: fields('id') } };
const newApplication = {
  ...ownApplication,
  ...fields('assignmentId listingId profileId dateCreated'),
  profile: fields('id user'),
};
/** Has only the dates of the sit, and the id of the home's owner. */
const sittersDecision = {
  ...newApplication,
  assignment: fields('startDate endDate'),
  listing: { user: fields('id') },
};

/** The only fields of the dates inside their owner's home. `profileId` is the sitter's, if one is confirmed. */
const baseSit = fields('id startDate endDate profileId listingId isReviewing isPrivate isApproximateDates');
/** The owner's list of confirmed sits lacks reviews and feedback, because the app requests them only with past sits. */
const confirmedSit = fields(
  'id startDate endDate isPrivate isDeleted isApproximateDates isReviewing isConfirmed applicationsCount invitationsCount newMessagesCount applicantsNewMessagesCount pendingApplicationsCount applicantAvatarPhotoIds boostedCount welcomeGuideStatus',
  {
    lastMessage: message,
    recentApplications: ofOneSitter,
    recentInvitations: ofOneSitter,
  },
);
const sit = { ...confirmedSit, ...fields('review reviewRequest feedback feedbackRequest') };
const ownersSit = { ...sit, profile: person, listing: home };
const sittersSit = { ...sit, listing: home };
const phases = (one: Shape): Shape => ({ current: one, upcoming: one, past: one });

/** In public dates these flags have other names. */
const shownSit = fields('id startDate endDate isPrivate isApproximateDates review feedback', {
  reviewing: ({ isReviewing }) => isReviewing,
  confirmed: ({ isConfirmed }) => isConfirmed,
  numberOfApplicants: ({ applicationsCount }) => applicationsCount,
  profile: person,
});
const foundSits = ({ assignments }: Sent) =>
  assignments.filter(({ isConfirmed }: Sent) => !isConfirmed).map((one: Sent) => pickFields(shownSit, one));

const LISTING =
  'id title introduction home responsibilities features location isApproved inReview isIncomplete homeType disabledAccess wifiAvailable familyFriendly localAttractions carRequired carIncluded photos publishedDate user';
const listing = fields(`${LISTING} pets`, { assignments: shownSit });
/** Without the pets' photos, which have their own operation. */
const ownListing = fields(LISTING, {
  assignments: baseSit,
  pets: ({ pets }) => pets.map(({ photos, ...pet }: Sent) => pet),
});
/** Includes the pets, because the card shows how many there are of each kind. */
const foundListing = fields('id title location photos publishedDate user', {
  assignments: foundSits,
  pets: fields('id animalSlug'),
});

const pastSit = fields('id startDate endDate review', { listing: home });
const profile = fields(
  'id title location sex birthDate occupation occupationType relevantExperience experience introduction motivation hasExperience verificationLevel socialVerifications reviewsAverageScore reviewsCount referencesAverageScore referencesCount references isIncomplete isPartiallyFilled partner travellingWithChildren preferences animalExperience availableDates unavailableDates photos completedVerifications user',
  { assignments: pastSit },
);
const foundProfile = fields(
  'id title location partner verificationLevel reviewsAverageScore reviewsCount referencesAverageScore referencesCount user',
);

const chosenPlan = fields('membershipPlanId currencyCode', { promoCode: fields('code') });

const OWN_LISTING = 'owner/listings/:listingId/';
const ONE_SIT = `${OWN_LISTING}assignments/:assignmentId/`;

/** The shapes by operation. Replies of all other operations stay complete. */
const SHAPES: Record<string, Shape> = {
  'GET account/membership-plan/incomplete/': chosenPlan,
  'POST account/membership-plan/incomplete/': chosenPlan,
  'PUT account/membership-plan/incomplete/': chosenPlan,

  'GET messages/': conversation,
  'GET messages/archived/': conversation,
  'GET owner/conversations/:contactId/': message,
  'POST owner/conversations/:contactId/': message,
  'GET sitter/conversations/:contactId/': sitterMessage,
  'POST sitter/conversations/:contactId/': sitterMessage,

  'GET owner/listings/': ownListing,
  [`GET ${OWN_LISTING}`]: ownListing,
  [`POST ${OWN_LISTING}publish/`]: fields('publishedDate'),

  'GET owner/assignments/open/': ownersSit,
  'GET owner/assignments/confirmed/': phases({ ...confirmedSit, profile: person, listing: home }),
  'GET owner/assignments/confirmed/past/': ownersSit,
  'GET owner/assignments/:assignmentId/': ownersSit,
  'GET owner/sitter/:profileId/assignments/': ownersSit,
  [`GET ${OWN_LISTING}assignments/open/`]: { ...baseSit, applicationsCount: true },
  [`POST ${OWN_LISTING}assignments/open/`]: baseSit,
  [`PUT ${OWN_LISTING}assignments/open/:assignmentId/`]: fields(
    'id listingId startDate endDate isApproximateDates isReviewing',
  ),
  [`DELETE ${OWN_LISTING}assignments/open/:assignmentId/`]: fields('id'),
  [`PUT ${OWN_LISTING}assignments/confirmed/upcoming/:assignmentId/`]: { ...ownersSit, listingId: true },
  [`POST ${OWN_LISTING}assignments/confirmed/upcoming/:assignmentId/batch-messages/`]: {},

  [`GET ${ONE_SIT}applications/`]: ofOneSit,
  [`GET ${ONE_SIT}applications/:id/`]: { ...ofOneSit, assignment: appliedFor },
  [`PUT ${ONE_SIT}applications/:id/`]: ownersDecision,
  [`GET ${ONE_SIT}invitations/`]: ofOneSit,
  [`GET ${ONE_SIT}invitations/:id/`]: { ...ofOneSit, assignment: appliedFor },
  [`POST ${ONE_SIT}invitations/`]: newInvitation,
  [`PUT ${ONE_SIT}invitations/:id/`]: ownersDecision,
  [`POST ${OWN_LISTING}invitations/batch/`]: newInvitation,
  'GET owner/sitter/:profileId/applications/': ofOneSitter,
  'GET owner/sitter/:profileId/invitations/': ofOneSitter,

  'GET sitter/profile/': profile,
  'GET sitter/applications/': ownApplication,
  'GET sitter/applications/:id/': ownApplication,
  'POST sitter/applications/': newApplication,
  'POST sitter/applications/batch/': newApplication,
  'PUT sitter/applications/:id/': sittersDecision,
  'GET sitter/invitations/': ownApplication,
  'GET sitter/invitations/:id/': ownApplication,
  'PUT sitter/invitations/:id/': sittersDecision,
  'GET sitter/owner/:ownerId/applications/': { ...ownApplication, listingId: true },
  'GET sitter/owner/:ownerId/invitations/': { ...ownApplication, listingId: true },
  'GET sitter/assignments/confirmed/': phases(sittersSit),
  'GET sitter/assignments/confirmed/upcoming/': sittersSit,
  'GET sitter/assignments/confirmed/past/': sittersSit,
  'GET sitter/assignments/:assignmentId/': { ...sittersSit, profile: person },

  'GET search/listings/': foundListing,
  'GET search/listings/favourites/': listing,
  'GET search/listings/:id/': listing,
  'GET search/profiles/': foundProfile,
  'GET search/profiles/favourites/': profile,
  'GET search/profiles/favourited-you/': profile,
  'GET search/profiles/:id/': profile,

  'POST owner/favourites/': {},
  'DELETE owner/favourites/:id/': {},
  'POST sitter/favourites/': {},
  'DELETE sitter/favourites/:id/': {},
};

export const operationsWithShortRecords = Object.keys(SHAPES);

const pickFields = (shape: Shape, value: unknown): unknown => {
  if (Array.isArray(value)) return value.map((one) => pickFields(shape, one));
  if (typeof value !== 'object' || value === null) return value;
  const record = value as Sent;
  return Object.fromEntries(
    Object.entries(shape).map(([field, rest]) => {
      if (typeof rest === 'function') return [field, rest(record)];
      return [field, rest === true ? record[field] : pickFields(rest, record[field])];
    }),
  );
};

/** Shortens the records in a reply of an operation, such as "GET owner/listings/". */
export const withShortRecords = (operation: string, reply: unknown): unknown => {
  const shape = SHAPES[operation];
  if (!shape) return reply;
  const isPage = typeof reply === 'object' && reply !== null && 'results' in reply;
  return isPage ? { ...reply, results: pickFields(shape, reply.results) } : pickFields(shape, reply);
};
