import { MAX_PAGE_SIZE } from '../../model/lists';
import { sentRequest } from '../../model/normalisers/assignments';
import type { Assignment } from '../../model/records/assignments';
import type { Id } from '../../model/records/common';
import type { DeliveryCheck } from '../actionTypes';
import {
  checkApplications,
  checkRecord,
  conversationChecks,
  type FindChange,
  favouriteChecks,
  matchForcedData,
  matchOpinion,
  matchOpinionReply,
  withOptionalRecord,
} from '../deliveryChecks';
import { type ApiActionRow, generateApiActions, unusedRows } from '../generateApiAction';
import { baseFieldsOfApplication, repliedReview } from '../wholeRecords';

const wholeRecord = baseFieldsOfApplication('sitter');

/**
 * The id may belong to an application or to an invitation, because an invitation becomes an application once the sitter has
 * accepted it.
 */
const getDecisionLoads = ({ id }: { id: Id }) => {
  const { loadApplication, loadInvitation } = sitter.actions;
  return [loadApplication({ data: { id } }), loadInvitation({ data: { id } })];
};
const decisionCheck: DeliveryCheck = checkRecord(getDecisionLoads, matchForcedData);
const invitationDecisionCheck: DeliveryCheck = checkRecord(
  (sent) => getDecisionLoads(sent).reverse(),
  matchForcedData,
);

const applicationCheck: DeliveryCheck = checkApplications(
  (_sent, { ownerId = '' }) =>
    sitter.actions.loadSitterOwnerApplications({ data: { id: ownerId }, filters: { limit: MAX_PAGE_SIZE } }),
  'sitter',
);

const checkSit = (find: FindChange<Assignment>): DeliveryCheck =>
  checkRecord(({ assignmentId: id }) => sitter.actions.loadAssignment({ data: { id } }), find);

const favourite = favouriteChecks(() => sitter.actions.loadFavourites());
const conversation = conversationChecks('sitter');

const rows = {
  loadProfile: ['SITTER_PROFILE', 'LOAD', 'sitter/profile/', { mayBeMissing: true }],
  loadApplications: [
    'SITTER_APPLICATIONS',
    'LOAD',
    'sitter/applications/',
    { fillsList: 'applications', keepsPages: true },
  ],
  loadApplication: ['SITTER_APPLICATION', 'LOAD', 'sitter/applications/:id:/'],
  createApplication: [
    'SITTER_APPLICATION',
    'CREATE',
    'sitter/applications/',
    { errorReplyShownBy: 'createApplication', deliveryCheck: applicationCheck },
  ],
  createBatchApplications: [
    'SITTER_APPLICATION',
    'CREATE_BATCH',
    'sitter/applications/batch/',
    {
      verb: 'POST',
      replyKind: 'bare list',
      errorReplyShownBy: 'createApplication',
      deliveryCheck: applicationCheck,
    },
  ],
  confirmApplication: [
    'SITTER_APPLICATION',
    'CONFIRM',
    'sitter/applications/:id:/',
    { verb: 'PUT', forcedData: { hasSitterConfirmed: true }, wholeRecord, deliveryCheck: decisionCheck },
  ],
  cancelApplication: [
    'SITTER_APPLICATION',
    'UPDATE',
    'sitter/applications/:id:/',
    { forcedData: { hasSitterCancelled: true }, wholeRecord, deliveryCheck: decisionCheck },
  ],
  declineAssignmentDateChange: [
    'SITTER_ASSIGNMENT_DATE_CHANGE',
    'DECLINE',
    'sitter/applications/:id:/',
    { verb: 'PUT', forcedData: { hasSitterCancelled: true }, wholeRecord, deliveryCheck: decisionCheck },
  ],
  confirmAssignmentDateChange: [
    'SITTER_ASSIGNMENT_DATE_CHANGE',
    'CONFIRM',
    'sitter/applications/:id:/',
    { verb: 'PUT', forcedData: { hasAssignmentDatesChanged: false }, deliveryCheck: decisionCheck },
  ],
  loadApplicationsWithMessages: ['SITTER_APPLICATIONS_MESSAGES', 'LOAD', 'sitter/applications/messages/'],
  declineSitConfirmation: [
    'SITTER_PROFILE_ASSIGNMENT_CONFIRMATION',
    'DECLINE',
    'sitter/applications/:id:/',
    { verb: 'PUT', forcedData: { hasSitterCancelled: true }, wholeRecord, deliveryCheck: decisionCheck },
  ],
  loadSitterOwnerApplications: ['SITTER_OWNER_APPLICATIONS', 'LOAD', 'sitter/owner/:id:/applications/'],
  loadSitterOwnerInvitations: ['SITTER_OWNER_INVITATIONS', 'LOAD', 'sitter/owner/:id:/invitations/'],
  loadSitterOwnerListingPets: [
    'SITTER_OWNER_LISTING_PETS',
    'LOAD',
    'sitter/owner/listings/:id:/pets/',
    { replyKind: 'bare list' },
  ],
  loadSitterOwnerListingPlacesOfInterest: [
    'SITTER_OWNER_LISTING_PLACES_OF_INTEREST',
    'LOAD',
    'sitter/owner/listings/:id:/places-of-interest/',
    { replyKind: 'bare list', mayBeMissing: true },
  ],
  loadInvitations: ['SITTER_INVITATIONS', 'LOAD', 'sitter/invitations/', { forcedData: { isInvited: true } }],
  loadInvitation: ['SITTER_INVITATION', 'LOAD', 'sitter/invitations/:id:/'],
  declineInvitation: [
    'SITTER_INVITATION',
    'DECLINE',
    'sitter/invitations/:id:/',
    {
      verb: 'PUT',
      forcedData: { hasSitterDeclined: true },
      wholeRecord,
      deliveryCheck: invitationDecisionCheck,
    },
  ],
  confirmInvitation: [
    'SITTER_INVITATION',
    'CONFIRM',
    'sitter/invitations/:id:/',
    {
      verb: 'PUT',
      forcedData: { isInvitationAcknowledged: true },
      wholeRecord,
      deliveryCheck: invitationDecisionCheck,
    },
  ],
  loadAssignment: ['SITTER_ASSIGNMENT', 'LOAD', 'sitter/assignments/:id:/'],
  loadAssignmentWelcomeGuide: [
    'SITTER_ASSIGNMENT_WELCOME_GUIDE',
    'LOAD',
    'sitter/assignments/:id:/welcome-guide/',
    { mayBeMissing: true },
  ],
  requestAssignmentWelcomeGuide: [
    'SITTER_ASSIGNMENT_WELCOME_GUIDE',
    'REQUEST',
    'sitter/assignments/:assignmentId:/welcome-guide-request/',
    {
      verb: 'POST',
      deliveryCheck: withOptionalRecord(checkSit((sit) => sit?.welcomeGuideStatus?.requested && {})),
    },
  ],
  loadConfirmedAssignments: [
    'SITTER_CONFIRMED_ASSIGNMENTS',
    'LOAD',
    'sitter/assignments/confirmed/',
    { replyKind: 'sits by phase' },
  ],
  loadUpcomingAssignments: ['SITTER_UPCOMING_ASSIGNMENTS', 'LOAD', 'sitter/assignments/confirmed/upcoming/'],
  loadPastAssignments: ['SITTER_PAST_ASSIGNMENTS', 'LOAD', 'sitter/assignments/confirmed/past/'],
  createPastAssignmentFeedback: [
    'SITTER_PAST_ASSIGNMENT_FEEDBACK',
    'CREATE',
    'sitter/assignments/confirmed/past/:assignmentId:/feedback/',
    { deliveryCheck: checkSit(matchOpinion('feedback')) },
  ],
  createPastAssignmentReviewRequest: [
    'SITTER_PAST_ASSIGNMENT_REVIEW_REQUEST',
    'CREATE',
    'sitter/assignments/confirmed/past/:assignmentId:/review-request/',
    { deliveryCheck: checkSit((sit) => sentRequest(sit?.reviewRequest)) },
  ],
  updatePastAssignmentReview: [
    'SITTER_PAST_ASSIGNMENT_REVIEW',
    'UPDATE',
    'sitter/assignments/confirmed/past/:assignmentId:/review/',
    { wholeRecord: repliedReview, deliveryCheck: checkSit(matchOpinionReply('review')) },
  ],
  loadFavourites: ['SITTER_FAVOURITES', 'LOAD', 'sitter/favourites/', { replyKind: 'bare list' }],
  createFavourite: [
    'SITTER_FAVOURITES',
    'CREATE',
    'sitter/favourites/',
    { affectedPath: 'favourites/sitter/:id:/', deliveryCheck: favourite.added },
  ],
  removeFavourite: [
    'SITTER_FAVOURITE',
    'REMOVE',
    'sitter/favourites/:id:/',
    { affectedPath: 'favourites/sitter/:id:/', deliveryCheck: favourite.removed },
  ],
  loadAvailabilities: [
    'SITTER_AVAILABILITIES',
    'LOAD',
    'sitter/profile/availabilities/',
    { replyKind: 'bare list', mayBeMissing: true },
  ],
  loadConversations: [
    'SITTER_CONVERSATIONS',
    'LOAD',
    'sitter/conversations/:contactId:/',
    { affectedPath: 'messages/sitter/' },
  ],
  createConversation: [
    'SITTER_CONVERSATION',
    'CREATE',
    'sitter/conversations/:contactId:/',
    {
      affectedPath: 'outbox/sitter/:contactId:/',
      requiredField: 'id',
      mayRepeatBecause: 'Two equal texts are two messages.',
      errorReplyShownBy: 'the outbox',
      deliveryCheck: 'None: the outbox looks for the message in the thread itself.',
    },
  ],
  archiveConversations: [
    'SITTER_CONVERSATION',
    'ARCHIVE',
    'sitter/conversations/:contactId:/',
    {
      verb: 'PUT',
      affectedPath: 'messages/sitter/',
      forcedData: { hasHousesitterArchived: true },
      deliveryCheck: conversation.archived,
    },
  ],
  batchArchiveConversations: [
    'SITTER_CONVERSATION',
    'BATCH_ARCHIVE',
    'sitter/conversations/batch/',
    {
      verb: 'PUT',
      affectedPath: 'messages/sitter/',
      forcedData: { hasHousesitterArchived: true },
      deliveryCheck: conversation.archived,
    },
  ],
  unArchiveConversations: [
    'SITTER_CONVERSATION',
    'UNARCHIVE',
    'sitter/conversations/:contactId:/',
    {
      verb: 'PUT',
      affectedPath: 'messages/sitter/',
      forcedData: { hasHousesitterArchived: false },
      deliveryCheck: conversation.unarchived,
    },
  ],
  batchUnArchiveConversations: [
    'SITTER_CONVERSATION',
    'BATCH_UNARCHIVE',
    'sitter/conversations/batch/',
    {
      verb: 'PUT',
      affectedPath: 'messages/sitter/',
      forcedData: { hasHousesitterArchived: false },
      deliveryCheck: conversation.unarchived,
    },
  ],

  ...unusedRows({
    load: ['SITTER', 'LOAD', 'sitter/'],
    createProfile: ['SITTER_PROFILE', 'CREATE', 'sitter/profile/'],
    updateProfile: ['SITTER_PROFILE', 'UPDATE', 'sitter/profile/'],
    loadProfilePhotos: ['SITTER_PROFILE_PHOTOS', 'LOAD', 'sitter/profile/photos/'],
    createProfilePhoto: [
      'SITTER_PROFILE_PHOTOS',
      'UPDATE',
      '/api/v2/listings/housesitter/media/photo/:mediaId:/',
    ],
    updateProfilePhoto: [
      'SITTER_PROFILE_PHOTO',
      'UPDATE',
      '/api/v2/listings/housesitter/media/photo/:mediaId:/',
    ],
    removeProfilePhoto: [
      'SITTER_PROFILE_PHOTO',
      'REMOVE',
      '/api/v2/listings/housesitter/media/photo/:mediaId:/',
    ],
    loadCurrentAssignments: ['SITTER_CURRENT_ASSIGNMENTS', 'LOAD', 'sitter/assignments/confirmed/current/'],
    loadPastAssignmentFeedback: [
      'SITTER_PAST_ASSIGNMENT_FEEDBACK',
      'LOAD',
      'sitter/assignments/confirmed/past/:assignmentId:/feedback/',
    ],
    loadFavourite: ['SITTER_FAVOURITE', 'LOAD', 'sitter/favourites/:id:/'],
    createAvailability: ['SITTER_AVAILABILITIES', 'CREATE', 'sitter/profile/availabilities/'],
    updateAvailability: ['SITTER_AVAILABILITY', 'UPDATE', 'sitter/profile/availabilities/:availabilityId:/'],
    removeAvailability: ['SITTER_AVAILABILITY', 'REMOVE', 'sitter/profile/availabilities/:availabilityId:/'],
    batchDeleteConversations: [
      'SITTER_CONVERSATIONS',
      'UPDATE',
      'sitter/conversations/batch/',
      { forcedData: { hasHousesitterDeleted: true } },
    ],
    loadFeedbacks: ['SITTER_FEEDBACKS', 'LOAD', 'sitter/feedbacks/'],
    loadReviews: ['SITTER_REVIEWS', 'LOAD', 'sitter/reviews/'],
    loadProfileVerifications: ['SITTER_PROFILE_VERIFICATIONS', 'LOAD', 'sitter/profile/verifications/'],
  }),
} as const satisfies Record<string, ApiActionRow>;

export const sitter = generateApiActions(rows);
