import type { Id } from '../../model/records/common';
import type { MessageDraft } from '../../model/records/drafts';
import type { Message } from '../../model/records/messages';
import { carrying, generateAppActions, sending } from '../generateAppAction';
import type {
  ApplicationToSend,
  LocalPhotoAddress,
  MessageNews,
  PhotoSource,
  ThreadAddress,
} from './marketplaceData';

export const sitter = generateAppActions({
  loadApplicationsWithMessages: ['SITTER_APPLICATIONS_MESSAGES', 'LOAD'],
  loadInvitations: ['SITTER_INVITATIONS', 'LOAD'],
  loadApplication: ['SITTER_APPLICATION', 'LOAD', carrying<{ id: Id }>()],
  loadSitterOwnerApplications: ['SITTER_OWNER_APPLICATIONS', 'LOAD', carrying<{ id: Id }>()],
  loadSitterOwnerInvitations: ['SITTER_OWNER_INVITATIONS', 'LOAD', carrying<{ id: Id }>()],
  loadConfirmedAssignments: ['SITTER_CONFIRMED_ASSIGNMENTS', 'LOAD'],
  loadPastAssignments: ['SITTER_PAST_ASSIGNMENTS', 'LOAD_ALL'],
  loadRecentPastAssignments: ['SITTER_PAST_ASSIGNMENTS', 'LOAD_RECENT'],
  updateApplication: [
    'SITTER_APPLICATION',
    'UPDATE',
    carrying<{ listingId: Id; assignments: readonly Id[] }>(),
  ],
  updateApplicationMessage: [
    'SITTER_APPLICATION',
    'UPDATE_MESSAGE',
    carrying<{ listingId: Id; message: string }>(),
  ],
  discardApplication: ['SITTER_APPLICATION', 'DISCARD', carrying<{ listingId: Id }>()],
  updateFeedback: ['SITTER_FEEDBACK', 'UPDATE', carrying<{ assignmentId: Id; rating: number }>()],
  updateFeedbackMessage: [
    'SITTER_FEEDBACK',
    'UPDATE_MESSAGE',
    carrying<{ assignmentId: Id; message: string }>(),
  ],
  updateReviewReply: ['SITTER_REVIEW_REPLY', 'UPDATE', carrying<{ assignmentId: Id; reply: string }>()],
  updateSitConfirmationMessage: [
    'SITTER_APPLICATION_SIT_CONFIRMATION',
    'UPDATE_MESSAGE',
    carrying<MessageDraft>(),
  ],
  updateDeclineInvitationMessage: ['SITTER_INVITATION_DECLINE', 'UPDATE_MESSAGE', carrying<MessageDraft>()],
  updateDeclineDateChangeMessage: ['SITTER_APPLICATION_DECLINE', 'UPDATE_MESSAGE', carrying<MessageDraft>()],
  updateCancelApplicationMessage: ['SITTER_APPLICATION_CANCEL', 'UPDATE_MESSAGE', carrying<MessageDraft>()],
  createApplication: ['SITTER_APPLICATION', 'CREATE', sending<ApplicationToSend>()],
  updateDeclineSitConfirmationMessage: [
    'SITTER_APPLICATION_SIT_CONFIRMATION_DECLINE',
    'UPDATE_MESSAGE',
    carrying<MessageDraft>(),
  ],
  createConversation: ['SITTER_CONVERSATION', 'CREATE', carrying<Message>()],
  updateUploadPhotoSource: ['SITTER_CONVERSATION', 'UPDATE_PHOTO_SOURCE', carrying<PhotoSource>()],
  removeLocalPhoto: ['SITTER_CONVERSATION', 'REMOVE_LOCAL_PHOTO', carrying<LocalPhotoAddress>()],
  loadNewConversation: ['SITTER_CONVERSATION', 'LOAD', carrying<ThreadAddress>()],
  refreshConversation: ['SITTER_CONVERSATION', 'REFRESH', carrying<{ contactId: Id }>()],
  unconfirmApplication: ['SITTER_APPLICATION', 'UNCONFIRM', carrying<{ assignmentId: Id }>()],
  newOwnerMessage: ['SITTER_CONVERSATION', 'NEW_MESSAGE', carrying<MessageNews>()],
  markConversationAsRead: ['SITTER_CONVERSATION', 'MARK_AS_READ', carrying<{ ownerId: Id }>()],
});
