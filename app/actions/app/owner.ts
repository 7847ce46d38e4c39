import type { Id } from '../../model/records/common';
import type { InvitationDraft, MessageDraft, ReviewScores } from '../../model/records/drafts';
import type { Message } from '../../model/records/messages';
import { carrying, generateAppActions, sending } from '../generateAppAction';
import type {
  ApplicationAddress,
  InvitationAddress,
  InvitationToSend,
  LocalPhotoAddress,
  MessageNews,
  PhotoSource,
  SitAddress,
  ThreadAddress,
} from './marketplaceData';

export const owner = generateAppActions({
  updateReview: ['OWNER_REVIEW', 'UPDATE', carrying<{ assignmentId: Id; review: ReviewScores }>()],
  updateReviewMessage: ['OWNER_REVIEW', 'UPDATE_MESSAGE', carrying<{ assignmentId: Id; message: string }>()],
  updateFeedbackReply: ['OWNER_FEEDBACK_REPLY', 'UPDATE', carrying<{ assignmentId: Id; reply: string }>()],
  updateDeclineApplicationMessage: ['OWNER_APPLICATION_DECLINE', 'UPDATE_MESSAGE', carrying<MessageDraft>()],
  updateDeclineApplicationsMessage: [
    'OWNER_APPLICATIONS_DECLINE',
    'UPDATE_MESSAGE',
    carrying<SitAddress & { message: string }>(),
  ],
  updateUnconfirmedApplicationMessage: [
    'OWNER_APPLICATION_UNCONFIRM',
    'UPDATE_MESSAGE',
    carrying<MessageDraft>(),
  ],
  updateInvitation: [
    'OWNER_INVITATION',
    'UPDATE',
    carrying<InvitationAddress & Omit<InvitationDraft, 'message'>>(),
  ],
  updateInvitationMessage: [
    'OWNER_INVITATION',
    'UPDATE_MESSAGE',
    carrying<InvitationAddress & { message: string }>(),
  ],
  discardInvitation: ['OWNER_INVITATION', 'DISCARD', carrying<InvitationAddress>()],
  createInvitation: ['OWNER_INVITATION', 'CREATE', sending<InvitationToSend>()],
  loadApplication: ['OWNER_APPLICATION', 'LOAD', carrying<ApplicationAddress>()],
  loadInvitation: ['OWNER_INVITATION', 'LOAD', carrying<ApplicationAddress>()],
  createConversation: ['OWNER_CONVERSATION', 'CREATE', carrying<Message>()],
  updateUploadPhotoSource: ['OWNER_CONVERSATION', 'UPDATE_PHOTO_SOURCE', carrying<PhotoSource>()],
  removeLocalPhoto: ['OWNER_CONVERSATION', 'REMOVE_LOCAL_PHOTO', carrying<LocalPhotoAddress>()],
  loadPastAssignments: ['OWNER_PAST_ASSIGNMENTS', 'LOAD_ALL'],
  loadRecentPastAssignments: ['OWNER_PAST_ASSIGNMENTS', 'LOAD_RECENT'],
  updateCancelInvitationMessage: ['OWNER_APPLICATION_CANCEL', 'UPDATE_MESSAGE', carrying<MessageDraft>()],
  loadAssignmentApplications: ['OWNER_ASSIGNMENT_APPLICATIONS', 'LOAD', carrying<SitAddress>()],
  loadAssignmentInvitations: ['OWNER_ASSIGNMENT_INVITATIONS', 'LOAD', carrying<SitAddress>()],
  loadNewConversation: ['OWNER_CONVERSATION', 'LOAD', carrying<ThreadAddress>()],
  refreshConversation: ['OWNER_CONVERSATION', 'REFRESH', carrying<{ contactId: Id }>()],
  markConversationAsRead: ['OWNER_CONVERSATION', 'MARK_AS_READ', carrying<{ sitterId: Id }>()],
  loadListing: ['OWNER_LISTING', 'LOAD', carrying<{ id: Id }>()],
  newSitterMessage: ['OWNER_CONVERSATION', 'NEW_MESSAGE', carrying<MessageNews>()],
  newAssignmentNotification: ['OWNER_ASSIGNMENT', 'NEW_NOTIFICATION', carrying<{ id: Id }>()],
  clearAssignmentUnreadNotifications: [
    'OWNER_ASSIGNMENT',
    'CLEAR_UNREAD_NOTIFICATIONS',
    carrying<{ id: Id }>(),
  ],
});
