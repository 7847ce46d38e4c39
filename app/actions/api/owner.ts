import { sentRequest } from '../../model/normalisers/assignments';
import type { Assignment } from '../../model/records/assignments';
import type { Id } from '../../model/records/common';
import type { WelcomeGuide, WelcomeGuideStatus } from '../../model/records/welcomeGuide';
import type { DeliveryCheck } from '../actionTypes';
import {
  checkApplications,
  checkList,
  checkRecord,
  conversationChecks,
  type FindChange,
  favouriteChecks,
  matchFields,
  matchForcedData,
  matchOpinion,
  matchOpinionReply,
  withOptionalRecord,
} from '../deliveryChecks';
import { type ApiActionRow, generateApiActions, unusedRows } from '../generateApiAction';
import {
  baseFieldsOfApplication as baseFieldsOf,
  baseFieldsOfSit,
  movedSit,
  repliedFeedback,
  wholeApplication as wholeOf,
  wholeSit,
} from '../wholeRecords';

const wholeApplication = wholeOf('owner');
const baseFieldsOfApplication = baseFieldsOf('owner');

const baseAssignmentFields = [
  'startDate',
  'endDate',
  'profileId',
  'listingId',
  'isReviewing',
  'isApproximateDates',
  'isPrivate',
] as const;

const baseApplicationFields = [
  'assignmentId',
  'ownerId',
  'sitterId',
  'listingId',
  'profileId',
  'isConfirmed',
  'hasOwnerConfirmed',
  'hasSitterConfirmed',
  'hasAssignmentDatesChanged',
  'isInvited',
  'isShortlisted',
  'hasOwnerDeclined',
  'hasOwnerCancelled',
  'hasSitterDeclined',
  'hasSitterCancelled',
] as const;

const openAssignmentFields = [
  ...baseAssignmentFields,
  'listingLocation',
  'recentApplications',
  'applicationsCount',
] as const;

const openAssignmentApplicationFields = [
  ...baseApplicationFields,
  'profileName',
  'sitterAvatarPhoto',
  'lastMessage',
  'newMessagesCount',
] as const;

const confirmedAssignmentFields = [
  ...baseAssignmentFields,
  'ownerId',
  'sitterId',
  'listingLocation',
  'profileLocation',
  'welcomeGuideStatus',
  'lastMessage',
  'newMessagesCount',
] as const;

const pastAssignmentFields = [
  ...baseAssignmentFields,
  'ownerId',
  'sitterId',
  'listingLocation',
  'profileLocation',
  'lastMessage',
  'newMessagesCount',
  'review',
  'feedback',
  'reviewRequest',
  'feedbackRequest',
  'selectedAnimals',
] as const;

/** Some replies only have `publishedAt`, the time at which the guide was shared. */
const isShared = ({ shared, publishedAt }: WelcomeGuideStatus = {}) => Boolean(shared || publishedAt);

/**
 * The id may belong to an application or to an invitation, because an invitation becomes an application once the sitter has
 * accepted it.
 */
const getDecisionLoads = ({
  id,
  assignmentId,
  listingId,
}: Record<'id' | 'assignmentId' | 'listingId', Id>) => {
  const { loadOpenAssignmentApplication, loadOpenAssignmentInvitation } = owner.actions;
  const data = { id, assignmentId, listingId };
  return [loadOpenAssignmentApplication({ data }), loadOpenAssignmentInvitation({ data })];
};
const decisionCheck: DeliveryCheck = checkRecord(getDecisionLoads, matchForcedData);
const invitationDecisionCheck: DeliveryCheck = checkRecord(
  (sent) => getDecisionLoads(sent).reverse(),
  matchForcedData,
);

/** An invitation that the sitter has already accepted is in the list of applications. */
const invitationCheck: DeliveryCheck = {
  ...checkApplications(
    ({ profileId }) => owner.actions.loadOwnerSitterInvitations({ data: { id: profileId } }),
    'owner',
  ),
  fallback: checkApplications(
    ({ profileId }) => owner.actions.loadOwnerSitterApplications({ data: { id: profileId } }),
    'owner',
  ),
};

const checkSit = (find: FindChange<Assignment>): DeliveryCheck =>
  checkRecord(
    ({ id, assignmentId = id, listingId }) =>
      owner.actions.loadAssignment({ data: { id: assignmentId, listingId } }),
    find,
  );

/** A missing flag means `false`: dates are public unless they say that they are private. */
const flagsOf = ({ isPrivate, isApproximateDates }: Partial<Record<keyof Assignment, unknown>>) => ({
  isPrivate: Boolean(isPrivate),
  isApproximateDates: Boolean(isApproximateDates),
});

const newDatesCheck: DeliveryCheck = checkList<Assignment>(
  ({ listingId }) => owner.actions.loadListingOpenAssignments({ data: { listingId } }),
  (open, { startDate, endDate, ...sent }) =>
    open.find((sit) => matchFields({ ...sit, ...flagsOf(sit) }, { startDate, endDate, ...flagsOf(sent) })),
);

/**
 * Finds a sit that has lost its sitter. Some replies name the sitter only in `profile`, others in `profileId`. If none of the
 * fields says that there is no sitter, the sit doesn't count as found.
 */
const matchUnconfirmed = (sit: Partial<Assignment & { profile: object | null }> | null) => {
  if (!sit || sit.isConfirmed || sit.profileId || sit.profile) return false;
  return sit.isConfirmed === false || sit.profileId === null || sit.profile === null ? sit : undefined;
};

/** Finds any guide, also one that the owner has started on the website: a new, empty guide must not replace it. */
const guideCheck: DeliveryCheck = checkRecord(
  ({ listingId }) => owner.actions.loadWelcomeGuide({ data: { listingId } }),
  (guide: WelcomeGuide | null) => guide,
);

const favourite = favouriteChecks(() => owner.actions.loadFavourites());
const conversation = conversationChecks('owner');

const rows = {
  loadListings: ['OWNER_LISTINGS', 'LOAD', 'owner/listings/', { replyKind: 'bare list', fields: ['pets'] }],
  loadListing: ['OWNER_LISTING', 'LOAD', 'owner/listings/:id:/', { fields: ['pets'] }],
  publishListing: [
    'OWNER_LISTING_PUBLISH',
    'CREATE',
    'owner/listings/:id:/publish/',
    { silentBecause: 'The app publishes the home by itself after new dates.' },
  ],
  loadListingPets: [
    'OWNER_LISTING_PETS',
    'LOAD',
    'owner/listings/:listingId:/pets/',
    { replyKind: 'bare list' },
  ],
  loadListingPetPhotos: [
    'OWNER_LISTING_PET_PHOTOS',
    'LOAD',
    'owner/listings/:listingId:/pets/:id:/photos/',
    { replyKind: 'bare list' },
  ],
  loadAssignment: ['OWNER_ASSIGNMENT', 'LOAD', 'owner/assignments/:id:/'],
  createWelcomeGuide: [
    'OWNER_WELCOME_GUIDE',
    'CREATE',
    'owner/listings/:listingId:/welcome-guide/',
    {
      silentBecause: 'The app prepares the guide before its owner opens it.',
      deliveryCheck: guideCheck,
    },
  ],
  loadWelcomeGuide: [
    'OWNER_ASSIGNMENT_WELCOME_GUIDE',
    'LOAD',
    'owner/listings/:listingId:/welcome-guide/',
    { mayBeMissing: true },
  ],
  createAssignmentWelcomeGuide: [
    'OWNER_ASSIGNMENT_WELCOME_GUIDE',
    'CREATE',
    'owner/assignments/:assignmentId:/welcome-guide-details/',
    { silentBecause: 'The app prepares the details when the guide opens.' },
  ],
  shareAssignmentWelcomeGuide: [
    'OWNER_ASSIGNMENT_WELCOME_GUIDE',
    'SHARE',
    'owner/assignments/:assignmentId:/welcome-guide-details/',
    {
      verb: 'PUT',
      defaultData: { share: true },
      deliveryCheck: checkSit((sit) => isShared(sit?.welcomeGuideStatus) && sit?.welcomeGuideStatus),
    },
  ],
  loadListingPlacesOfInterest: [
    'OWNER_LISTING_PLACES_OF_INTEREST',
    'LOAD',
    'owner/listings/:listingId:/places-of-interest/',
    { replyKind: 'bare list', mayBeMissing: true },
  ],
  loadOpenAssignments: [
    'OWNER_OPEN_ASSIGNMENTS',
    'LOAD',
    'owner/assignments/open/',
    { fields: openAssignmentFields, allPages: true },
  ],
  pauseOpenAssignment: [
    'OWNER_OPEN_ASSIGNMENT',
    'PAUSE',
    'owner/listings/:listingId:/assignments/open/:id:/',
    {
      verb: 'PUT',
      forcedData: { isReviewing: true },
      wholeRecord: baseFieldsOfSit,
      deliveryCheck: withOptionalRecord(checkSit(matchForcedData)),
    },
  ],
  resumeOpenAssignment: [
    'OWNER_OPEN_ASSIGNMENT',
    'RESUME',
    'owner/listings/:listingId:/assignments/open/:id:/',
    {
      verb: 'PUT',
      forcedData: { isReviewing: false },
      wholeRecord: baseFieldsOfSit,
      deliveryCheck: withOptionalRecord(checkSit(matchForcedData)),
    },
  ],
  loadOpenAssignmentApplications: [
    'OWNER_OPEN_ASSIGNMENT_APPLICATIONS',
    'LOAD',
    'owner/listings/:listingId:/assignments/:assignmentId:/applications/',
    { fields: openAssignmentApplicationFields },
  ],
  loadOpenAssignmentApplication: [
    'OWNER_OPEN_ASSIGNMENT_APPLICATION',
    'LOAD',
    'owner/listings/:listingId:/assignments/:assignmentId:/applications/:id:/',
    { fields: openAssignmentApplicationFields },
  ],
  shortlistOpenAssignmentApplication: [
    'OWNER_OPEN_ASSIGNMENT_APPLICATION',
    'SHORTLIST',
    'owner/listings/:listingId:/assignments/:assignmentId:/applications/:id:/',
    {
      verb: 'PUT',
      forcedData: { isShortlisted: true },
      wholeRecord: wholeApplication,
      deliveryCheck: decisionCheck,
    },
  ],
  unshortlistOpenAssignmentApplication: [
    'OWNER_OPEN_ASSIGNMENT_APPLICATION',
    'UNSHORTLIST',
    'owner/listings/:listingId:/assignments/:assignmentId:/applications/:id:/',
    {
      verb: 'PUT',
      forcedData: { isShortlisted: false },
      wholeRecord: wholeApplication,
      deliveryCheck: decisionCheck,
    },
  ],
  confirmOpenAssignmentApplication: [
    'OWNER_OPEN_ASSIGNMENT_APPLICATION',
    'CONFIRM',
    'owner/listings/:listingId:/assignments/:assignmentId:/applications/:id:/',
    {
      verb: 'PUT',
      forcedData: { hasOwnerConfirmed: true },
      wholeRecord: wholeApplication,
      deliveryCheck: decisionCheck,
    },
  ],
  unconfirmOpenAssignmentApplication: [
    'OWNER_OPEN_ASSIGNMENT_APPLICATION',
    'UNCONFIRM',
    'owner/listings/:listingId:/assignments/:assignmentId:/applications/:id:/',
    {
      verb: 'PUT',
      forcedData: { hasOwnerConfirmed: false },
      wholeRecord: wholeApplication,
      deliveryCheck: decisionCheck,
    },
  ],
  declineOpenAssignmentApplication: [
    'OWNER_OPEN_ASSIGNMENT_APPLICATION',
    'DECLINE',
    'owner/listings/:listingId:/assignments/:assignmentId:/applications/:id:/',
    {
      verb: 'PUT',
      forcedData: { hasOwnerDeclined: true },
      wholeRecord: baseFieldsOfApplication,
      deliveryCheck: decisionCheck,
    },
  ],
  loadOpenAssignmentInvitations: [
    'OWNER_OPEN_ASSIGNMENT_INVITATIONS',
    'LOAD',
    'owner/listings/:listingId:/assignments/:assignmentId:/invitations/',
    { fields: openAssignmentApplicationFields },
  ],
  loadOpenAssignmentInvitation: [
    'OWNER_OPEN_ASSIGNMENT_INVITATION',
    'LOAD',
    'owner/listings/:listingId:/assignments/:assignmentId:/invitations/:id:/',
    { fields: openAssignmentApplicationFields },
  ],
  createOpenAssignmentInvitation: [
    'OWNER_OPEN_ASSIGNMENT_INVITATION',
    'CREATE',
    'owner/listings/:listingId:/assignments/:assignmentId:/invitations/',
    { errorReplyShownBy: 'createInvitation', deliveryCheck: invitationCheck },
  ],
  createBatchOpenAssignmentInvitation: [
    'OWNER_OPEN_ASSIGNMENT_INVITATION',
    'CREATE_BATCH',
    'owner/listings/:listingId:/invitations/batch/',
    {
      verb: 'POST',
      replyKind: 'bare list',
      errorReplyShownBy: 'createInvitation',
      deliveryCheck: invitationCheck,
    },
  ],
  cancelOpenAssignmentInvitation: [
    'OWNER_OPEN_ASSIGNMENT_INVITATION',
    'CANCEL',
    'owner/listings/:listingId:/assignments/:assignmentId:/invitations/:id:/',
    {
      verb: 'PUT',
      forcedData: { hasOwnerCancelled: true },
      wholeRecord: baseFieldsOfApplication,
      deliveryCheck: invitationDecisionCheck,
    },
  ],
  loadListingOpenAssignments: [
    'OWNER_LISTING_OPEN_ASSIGNMENTS',
    'LOAD',
    'owner/listings/:listingId:/assignments/open/',
    { allPages: true },
  ],
  createListingOpenAssignment: [
    'OWNER_LISTING_OPEN_ASSIGNMENTS',
    'CREATE',
    'owner/listings/:listingId:/assignments/open/',
    { deliveryCheck: newDatesCheck },
  ],
  updateListingOpenAssignment: [
    'OWNER_LISTING_OPEN_ASSIGNMENT',
    'UPDATE',
    'owner/listings/:listingId:/assignments/open/:id:/',
    {
      wholeRecord: movedSit,
      deliveryCheck: withOptionalRecord(
        checkSit((sit, { startDate, endDate, isApproximateDates }) =>
          matchFields(sit, { startDate, endDate, isApproximateDates }),
        ),
      ),
    },
  ],
  removeListingOpenAssignment: [
    'OWNER_LISTING_OPEN_ASSIGNMENT',
    'REMOVE',
    'owner/listings/:listingId:/assignments/open/:id:/',
    { deliveryCheck: withOptionalRecord(checkSit((sit) => (!sit || sit.isDeleted) && {})) },
  ],
  notifyConfirmedAssignmentUnconfirmedApplicants: [
    'OWNER_LISTING_CONFIRMED_ASSIGNMENT',
    'BATCH_NOTIFY',
    'owner/listings/:listingId:/assignments/confirmed/upcoming/:id:/batch-messages/',
    {
      verb: 'POST',
      deliveryCheck:
        'None: a load only shows that the others are declined, and the owner may have done that before.',
    },
  ],
  loadConfirmedAssignments: [
    'OWNER_CONFIRMED_ASSIGNMENTS',
    'LOAD',
    'owner/assignments/confirmed/',
    { replyKind: 'sits by phase', fields: confirmedAssignmentFields },
  ],
  unconfirmConfirmedAssignment: [
    'OWNER_CONFIRMED_ASSIGNMENTS',
    'UNCONFIRM',
    'owner/listings/:listingId:/assignments/confirmed/upcoming/:id:/',
    {
      verb: 'PUT',
      forcedData: { profileId: null },
      wholeRecord: wholeSit,
      deliveryCheck: checkSit(matchUnconfirmed),
    },
  ],
  loadPastAssignments: [
    'OWNER_PAST_ASSIGNMENTS',
    'LOAD',
    'owner/assignments/confirmed/past/',
    { fields: pastAssignmentFields },
  ],
  updatePastAssignmentFeedback: [
    'OWNER_PAST_ASSIGNMENT_FEEDBACK',
    'UPDATE',
    'owner/listings/:listingId:/assignments/confirmed/past/:assignmentId:/feedback/',
    { wholeRecord: repliedFeedback, deliveryCheck: checkSit(matchOpinionReply('feedback')) },
  ],
  createPastAssignmentFeedbackRequest: [
    'OWNER_PAST_ASSIGNMENT_FEEDBACK_REQUEST',
    'CREATE',
    'owner/listings/:listingId:/assignments/confirmed/past/:assignmentId:/feedback-request/',
    { deliveryCheck: checkSit((sit) => sentRequest(sit?.feedbackRequest)) },
  ],
  createPastAssignmentReview: [
    'OWNER_PAST_ASSIGNMENT_REVIEW',
    'CREATE',
    'owner/listings/:listingId:/assignments/confirmed/past/:assignmentId:/review/',
    { deliveryCheck: checkSit(matchOpinion('review')) },
  ],
  loadFavourites: ['OWNER_FAVOURITES', 'LOAD', 'owner/favourites/', { replyKind: 'bare list' }],
  createFavourite: [
    'OWNER_FAVOURITES',
    'CREATE',
    'owner/favourites/',
    { affectedPath: 'favourites/owner/:id:/', deliveryCheck: favourite.added },
  ],
  removeFavourite: [
    'OWNER_FAVOURITE',
    'REMOVE',
    'owner/favourites/:id:/',
    { affectedPath: 'favourites/owner/:id:/', deliveryCheck: favourite.removed },
  ],
  loadConversations: [
    'OWNER_CONVERSATIONS',
    'LOAD',
    'owner/conversations/:contactId:/',
    { affectedPath: 'messages/owner/' },
  ],
  createConversation: [
    'OWNER_CONVERSATION',
    'CREATE',
    'owner/conversations/:contactId:/',
    {
      affectedPath: 'outbox/owner/:contactId:/',
      requiredField: 'id',
      mayRepeatBecause: 'Two equal texts are two messages.',
      errorReplyShownBy: 'the outbox',
      deliveryCheck: 'None: the outbox looks for the message in the thread itself.',
    },
  ],
  archiveConversations: [
    'OWNER_CONVERSATION',
    'ARCHIVE',
    'owner/conversations/:contactId:/',
    {
      verb: 'PUT',
      affectedPath: 'messages/owner/',
      forcedData: { hasHomeownerArchived: true },
      deliveryCheck: conversation.archived,
    },
  ],
  batchArchiveConversations: [
    'OWNER_CONVERSATION',
    'BATCH_ARCHIVE',
    'owner/conversations/batch/',
    {
      verb: 'PUT',
      affectedPath: 'messages/owner/',
      forcedData: { hasHomeownerArchived: true },
      deliveryCheck: conversation.archived,
    },
  ],
  unArchiveConversations: [
    'OWNER_CONVERSATION',
    'UNARCHIVE',
    'owner/conversations/:contactId:/',
    {
      verb: 'PUT',
      affectedPath: 'messages/owner/',
      forcedData: { hasHomeownerArchived: false },
      deliveryCheck: conversation.unarchived,
    },
  ],
  batchUnArchiveConversations: [
    'OWNER_CONVERSATION',
    'BATCH_UNARCHIVE',
    'owner/conversations/batch/',
    {
      verb: 'PUT',
      affectedPath: 'messages/owner/',
      forcedData: { hasHomeownerArchived: false },
      deliveryCheck: conversation.unarchived,
    },
  ],
  loadOwnerSitterApplications: [
    'OWNER_SITTER_APPLICATIONS',
    'LOAD',
    'owner/sitter/:id:/applications/',
    { allPages: true },
  ],
  loadOwnerSitterInvitations: [
    'OWNER_SITTER_INVITATIONS',
    'LOAD',
    'owner/sitter/:id:/invitations/',
    { allPages: true },
  ],
  loadOwnerSitterPastAssignments: ['OWNER_SITTER_PAST_ASSIGNMENTS', 'LOAD', 'owner/sitter/:id:/assignments/'],

  ...unusedRows({
    load: ['OWNER', 'LOAD', 'owner/'],
    createListing: ['OWNER_LISTINGS', 'CREATE', 'owner/listings/'],
    updateListing: ['OWNER_LISTING', 'UPDATE', 'owner/listings/:id:/'],
    sendListingForReview: [
      'OWNER_LISTING_SEND_FOR_REVIEW',
      'CREATE',
      'owner/listings/:listingId:/submission/review/',
    ],
    loadListingPhotos: ['OWNER_LISTING_PHOTOS', 'LOAD', 'owner/listings/:listingId:/photos/'],
    createListingPhoto: ['OWNER_LISTING_PHOTO', 'CREATE', 'owner/listings/:listingId:/photos/:photoId:/'],
    updateListingPhoto: ['OWNER_LISTING_PHOTO', 'UPDATE', 'owner/listings/:listingId:/photos/:photoId:/'],
    removeListingPhoto: ['OWNER_LISTING_PHOTO', 'REMOVE', 'owner/listings/:listingId:/photos/:photoId:/'],
    createListingPet: ['OWNER_LISTING_PETS', 'CREATE', 'owner/listings/:listingId:/pets/'],
    updateListingPet: ['OWNER_LISTING_PET', 'UPDATE', 'owner/listings/:listingId:/pets/:petId:/'],
    removeListingPet: ['OWNER_LISTING_PET', 'REMOVE', 'owner/listings/:listingId:/pets/:petId:/'],
    createListingPetPhoto: [
      'OWNER_LISTING_PET_PHOTO',
      'CREATE',
      'owner/listings/:listingId:/pets/:petId:/photos/:photoId:/',
    ],
    removeListingPetPhoto: [
      'OWNER_LISTING_PET_PHOTO',
      'REMOVE',
      'owner/listings/:listingId:/pets/:petId:/photos/:photoId:/',
    ],
    loadWelcomeGuidePhotos: [
      'OWNER_ASSIGNMENT_WELCOME_GUIDE_PHOTOS',
      'LOAD',
      'owner/listings/:listingId:/welcome-guide/photos/',
      { replyKind: 'bare list' },
    ],
    loadListingAddress: ['OWNER_LISTING_ADDRESS', 'LOAD', 'owner/listings/:listingId:/address/'],
    createListingAddress: ['OWNER_LISTING_ADDRESS', 'CREATE', 'owner/listings/:listingId:/address/'],
    updateListingAddress: ['OWNER_LISTING_ADDRESS', 'UPDATE', 'owner/listings/:listingId:/address/'],
    createOpenAssignmentWithInvitationDEPRECATED: [
      'OWNER_OPEN_ASSIGNMENT_WITH_INVITATION__DEPRECATED',
      'CREATE',
      'owner/listings/:listingId:/assignments/open/:id:/',
      { forcedData: { invited: true } },
    ],
    createOpenAssignmentApplication: [
      'OWNER_OPEN_ASSIGNMENT_APPLICATION',
      'CREATE',
      'owner/listings/:listingId:/assignments/:assignmentId:/applications/',
    ],
    updateOpenAssignmentApplication: [
      'OWNER_OPEN_ASSIGNMENT_APPLICATION',
      'UPDATE',
      'owner/listings/:listingId:/assignments/:assignmentId:/applications/:id:/',
    ],
    declineOpenAssignmentApplications: [
      'OWNER_OPEN_ASSIGNMENT_APPLICATIONS',
      'DECLINE',
      'owner/listings/:listingId:/assignments/:id:/',
      { verb: 'PUT', forcedData: { hasOwnerDeclined: true } },
    ],
    deleteOpenAssignmentInvitation: [
      'OWNER_OPEN_ASSIGNMENT_INVITATION',
      'REMOVE',
      'owner/listings/:listingId:/assignments/:assignmentId:/invitations/:id:/',
    ],
    loadListingFutureAssignments: [
      'OWNER_LISTING_FUTURE_ASSIGNMENTS',
      'LOAD',
      'owner/listings/:listingId:/assignments/future/',
      { replyKind: 'bare list' },
    ],
    loadDeletedAssignments: [
      'OWNER_DELETED_ASSIGNMENTS',
      'LOAD',
      'owner/assignments/deleted/',
      { fields: openAssignmentFields },
    ],
    loadUnconfirmedPastAssignments: [
      'OWNER_UNCONFIRMED_PAST_ASSIGNMENTS',
      'LOAD',
      'owner/assignments/unconfirmed/past/',
      { fields: openAssignmentFields },
    ],
    boostOpenAssignment: [
      'OWNER_OPEN_ASSIGNMENT_BOOST',
      'CREATE',
      'owner/listings/:listingId:/assignments/open/:assignmentId:/boost/',
    ],
    loadCurrentAssignments: [
      'OWNER_CURRENT_ASSIGNMENTS',
      'LOAD',
      'owner/assignments/confirmed/current/',
      { replyKind: 'bare list', fields: confirmedAssignmentFields },
    ],
    loadUpcomingAssignments: [
      'OWNER_UPCOMING_ASSIGNMENTS',
      'LOAD',
      'owner/assignments/confirmed/upcoming/',
      { fields: confirmedAssignmentFields },
    ],
    loadPastAssignmentFeedback: [
      'OWNER_PAST_ASSIGNMENT_FEEDBACK',
      'LOAD',
      'owner/listings/:listingId:/assignments/confirmed/past/:assignmentId:/feedback/',
    ],
    loadPastAssignmentFeedbackRequest: [
      'OWNER_PAST_ASSIGNMENT_FEEDBACK_REQUEST',
      'LOAD',
      'owner/listings/:listingId:/assignments/confirmed/past/:assignmentId:/feedback-request/',
    ],
    loadPastAssignmentReview: [
      'OWNER_PAST_ASSIGNMENT_REVIEW',
      'LOAD',
      'owner/listings/:listingId:/assignments/confirmed/past/:assignmentId:/review/',
    ],
    loadListingGuide: [
      'OWNER_LISTING_GUIDE',
      'LOAD',
      'owner/listings/:listingId:/guide/',
      { replyKind: 'list' },
    ],
    createListingGuide: ['OWNER_LISTING_GUIDE', 'CREATE', 'owner/listings/:listingId:/guide/'],
    updateListingGuide: ['OWNER_LISTING_GUIDE', 'UPDATE', 'owner/listings/:listingId:/guide/'],
    loadListingGuideMedias: [
      'OWNER_LISTING_GUIDE_MEDIAS',
      'LOAD',
      'owner/listings/:listingId:/guide/medias/',
    ],
    createListingGuideMedia: [
      'OWNER_LISTING_GUIDE_MEDIAS',
      'CREATE',
      'owner/listings/:listingId:/guide/medias/',
    ],
    updateListingGuideMedia: [
      'OWNER_LISTING_GUIDE_MEDIA',
      'UPDATE',
      'owner/listings/:listingId:/guide/medias/:id:/',
    ],
    removeListingGuideMedia: [
      'OWNER_LISTING_GUIDE_MEDIA',
      'REMOVE',
      'owner/listings/:listingId:/guide/medias/:id:/',
    ],
    loadFavourite: ['OWNER_FAVOURITE', 'LOAD', 'owner/favourites/:id:/'],
    loadSitterProfile: ['OWNER_SITTER_PROFILE', 'LOAD', 'owner/sitter/:id:/profile/'],
    loadListingReminders: ['OWNER_LISTING_REMINDERS', 'LOAD', 'owner/listings/:listingId:/reminders/'],
    createListingReminder: ['OWNER_LISTING_REMINDERS', 'CREATE', 'owner/listings/:listingId:/reminders/'],
    updateListingReminder: [
      'OWNER_LISTING_REMINDER',
      'UPDATE',
      'owner/listings/:listingId:/reminders/:reminderId:/',
    ],
    removeListingReminder: [
      'OWNER_LISTING_REMINDER',
      'REMOVE',
      'owner/listings/:listingId:/reminders/:reminderId:/',
    ],
    loadFeedbacks: ['OWNER_FEEDBACKS', 'LOAD', 'owner/feedbacks/'],
    loadReviews: ['OWNER_REVIEWS', 'LOAD', 'owner/reviews/'],
  }),
} as const satisfies Record<string, ApiActionRow>;

export const owner = generateApiActions(rows);
