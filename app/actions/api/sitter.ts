import { LONGEST_PAGE } from '../../model/lists';
import type { Assignment } from '../../model/records/assignments';
import type { Id } from '../../model/records/common';
import type { Trace } from '../actionTypes';
import { type ApiActionRow, generateApiActions, unsent } from '../generateApiAction';
import {
  asDecided,
  conversationOf,
  type FindIn,
  heart,
  letterIn,
  onlyWhether,
  opinion,
  replyTo,
  shownIn,
} from '../traces';
import { answeredReview, copyOfApplication } from '../wholeRecords';

const wholeRecord = copyOfApplication('sitter');

/** An id doesn't tell whether it names an application or an invitation, which is one as soon as it was accepted. */
const loadsOfDecided = ({ id }: { id: Id }) => {
  const { loadApplication, loadInvitation } = sitter.actions;
  return [loadApplication({ data: { id } }), loadInvitation({ data: { id } })];
};
const decision: Trace = shownIn(loadsOfDecided, asDecided);
const invitationDecision: Trace = shownIn((sent) => loadsOfDecided(sent).reverse(), asDecided);

const application: Trace = letterIn(
  (_sent, { ownerId = '' }) =>
    sitter.actions.loadSitterOwnerApplications({ data: { id: ownerId }, filters: { limit: LONGEST_PAGE } }),
  'sitter',
);

const inSit = (find: FindIn<Assignment>): Trace =>
  shownIn(({ assignmentId: id }) => sitter.actions.loadAssignment({ data: { id } }), find);

const favourite = heart(() => sitter.actions.loadFavourites());
const conversation = conversationOf('sitter');

const rows = {
  loadProfile: ['SITTER_PROFILE', 'LOAD', 'sitter/profile/', { mayBeNone: true }],
  loadApplications: [
    'SITTER_APPLICATIONS',
    'LOAD',
    'sitter/applications/',
    { answerFills: 'applications', keepsPages: true },
  ],
  loadApplication: ['SITTER_APPLICATION', 'LOAD', 'sitter/applications/:id:/'],
  createApplication: [
    'SITTER_APPLICATION',
    'CREATE',
    'sitter/applications/',
    { toldBy: 'createApplication', shownBy: application },
  ],
  createBatchApplications: [
    'SITTER_APPLICATION',
    'CREATE_BATCH',
    'sitter/applications/batch/',
    { verb: 'POST', answers: 'bare list', toldBy: 'createApplication', shownBy: application },
  ],
  confirmApplication: [
    'SITTER_APPLICATION',
    'CONFIRM',
    'sitter/applications/:id:/',
    { verb: 'PUT', forcedData: { hasSitterConfirmed: true }, wholeRecord, shownBy: decision },
  ],
  cancelApplication: [
    'SITTER_APPLICATION',
    'UPDATE',
    'sitter/applications/:id:/',
    { forcedData: { hasSitterCancelled: true }, wholeRecord, shownBy: decision },
  ],
  declineAssignmentDateChange: [
    'SITTER_ASSIGNMENT_DATE_CHANGE',
    'DECLINE',
    'sitter/applications/:id:/',
    { verb: 'PUT', forcedData: { hasSitterCancelled: true }, wholeRecord, shownBy: decision },
  ],
  confirmAssignmentDateChange: [
    'SITTER_ASSIGNMENT_DATE_CHANGE',
    'CONFIRM',
    'sitter/applications/:id:/',
    { verb: 'PUT', forcedData: { hasAssignmentDatesChanged: false }, shownBy: decision },
  ],
  loadApplicationsWithMessages: ['SITTER_APPLICATIONS_MESSAGES', 'LOAD', 'sitter/applications/messages/'],
  declineSitConfirmation: [
    'SITTER_PROFILE_ASSIGNMENT_CONFIRMATION',
    'DECLINE',
    'sitter/applications/:id:/',
    { verb: 'PUT', forcedData: { hasSitterCancelled: true }, wholeRecord, shownBy: decision },
  ],
  loadSitterOwnerApplications: ['SITTER_OWNER_APPLICATIONS', 'LOAD', 'sitter/owner/:id:/applications/'],
  loadSitterOwnerInvitations: ['SITTER_OWNER_INVITATIONS', 'LOAD', 'sitter/owner/:id:/invitations/'],
  loadSitterOwnerListingPets: [
    'SITTER_OWNER_LISTING_PETS',
    'LOAD',
    'sitter/owner/listings/:id:/pets/',
    { answers: 'bare list' },
  ],
  loadSitterOwnerListingPlacesOfInterest: [
    'SITTER_OWNER_LISTING_PLACES_OF_INTEREST',
    'LOAD',
    'sitter/owner/listings/:id:/places-of-interest/',
    { answers: 'bare list', mayBeNone: true },
  ],
  loadInvitations: ['SITTER_INVITATIONS', 'LOAD', 'sitter/invitations/', { forcedData: { isInvited: true } }],
  loadInvitation: ['SITTER_INVITATION', 'LOAD', 'sitter/invitations/:id:/'],
  declineInvitation: [
    'SITTER_INVITATION',
    'DECLINE',
    'sitter/invitations/:id:/',
    { verb: 'PUT', forcedData: { hasSitterDeclined: true }, wholeRecord, shownBy: invitationDecision },
  ],
  confirmInvitation: [
    'SITTER_INVITATION',
    'CONFIRM',
    'sitter/invitations/:id:/',
    { verb: 'PUT', forcedData: { isInvitationAcknowledged: true }, wholeRecord, shownBy: invitationDecision },
  ],
  loadAssignment: ['SITTER_ASSIGNMENT', 'LOAD', 'sitter/assignments/:id:/'],
  loadAssignmentWelcomeGuide: [
    'SITTER_ASSIGNMENT_WELCOME_GUIDE',
    'LOAD',
    'sitter/assignments/:id:/welcome-guide/',
    { mayBeNone: true },
  ],
  requestAssignmentWelcomeGuide: [
    'SITTER_ASSIGNMENT_WELCOME_GUIDE',
    'REQUEST',
    'sitter/assignments/:assignmentId:/welcome-guide-request/',
    { verb: 'POST', shownBy: onlyWhether(inSit((sit) => sit?.welcomeGuideStatus?.requested && {})) },
  ],
  loadConfirmedAssignments: [
    'SITTER_CONFIRMED_ASSIGNMENTS',
    'LOAD',
    'sitter/assignments/confirmed/',
    { answers: 'sits by phase' },
  ],
  loadUpcomingAssignments: ['SITTER_UPCOMING_ASSIGNMENTS', 'LOAD', 'sitter/assignments/confirmed/upcoming/'],
  loadPastAssignments: ['SITTER_PAST_ASSIGNMENTS', 'LOAD', 'sitter/assignments/confirmed/past/'],
  createPastAssignmentFeedback: [
    'SITTER_PAST_ASSIGNMENT_FEEDBACK',
    'CREATE',
    'sitter/assignments/confirmed/past/:assignmentId:/feedback/',
    { shownBy: inSit(opinion('feedback')) },
  ],
  createPastAssignmentReviewRequest: [
    'SITTER_PAST_ASSIGNMENT_REVIEW_REQUEST',
    'CREATE',
    'sitter/assignments/confirmed/past/:assignmentId:/review-request/',
    { shownBy: inSit((sit) => sit?.reviewRequest) },
  ],
  updatePastAssignmentReview: [
    'SITTER_PAST_ASSIGNMENT_REVIEW',
    'UPDATE',
    'sitter/assignments/confirmed/past/:assignmentId:/review/',
    { wholeRecord: answeredReview, shownBy: inSit(replyTo('review')) },
  ],
  loadFavourites: ['SITTER_FAVOURITES', 'LOAD', 'sitter/favourites/', { answers: 'bare list' }],
  createFavourite: [
    'SITTER_FAVOURITES',
    'CREATE',
    'sitter/favourites/',
    { changes: 'favourites/sitter/:id:/', shownBy: favourite.set },
  ],
  removeFavourite: [
    'SITTER_FAVOURITE',
    'REMOVE',
    'sitter/favourites/:id:/',
    { changes: 'favourites/sitter/:id:/', shownBy: favourite.taken },
  ],
  loadAvailabilities: [
    'SITTER_AVAILABILITIES',
    'LOAD',
    'sitter/profile/availabilities/',
    { answers: 'bare list', mayBeNone: true },
  ],
  loadConversations: [
    'SITTER_CONVERSATIONS',
    'LOAD',
    'sitter/conversations/:contactId:/',
    { answerFills: 'sitterThread', changes: 'messages/sitter/' },
  ],
  createConversation: [
    'SITTER_CONVERSATION',
    'CREATE',
    'sitter/conversations/:contactId:/',
    {
      changes: 'outbox/sitter/:contactId:/',
      answerHolds: 'id',
      mayRepeat: 'Two equal texts are two messages.',
      toldBy: 'the outbox',
      shownBy: 'Nothing but the thread, which the outbox reads: two equal texts are two messages.',
    },
  ],
  archiveConversations: [
    'SITTER_CONVERSATION',
    'ARCHIVE',
    'sitter/conversations/:contactId:/',
    {
      verb: 'PUT',
      changes: 'messages/sitter/',
      forcedData: { hasHousesitterArchived: true },
      shownBy: conversation.archived,
    },
  ],
  batchArchiveConversations: [
    'SITTER_CONVERSATION',
    'BATCH_ARCHIVE',
    'sitter/conversations/batch/',
    {
      verb: 'PUT',
      changes: 'messages/sitter/',
      forcedData: { hasHousesitterArchived: true },
      shownBy: conversation.archived,
    },
  ],
  unArchiveConversations: [
    'SITTER_CONVERSATION',
    'UNARCHIVE',
    'sitter/conversations/:contactId:/',
    {
      verb: 'PUT',
      changes: 'messages/sitter/',
      forcedData: { hasHousesitterArchived: false },
      shownBy: conversation.back,
    },
  ],
  batchUnArchiveConversations: [
    'SITTER_CONVERSATION',
    'BATCH_UNARCHIVE',
    'sitter/conversations/batch/',
    {
      verb: 'PUT',
      changes: 'messages/sitter/',
      forcedData: { hasHousesitterArchived: false },
      shownBy: conversation.back,
    },
  ],

  ...unsent({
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
