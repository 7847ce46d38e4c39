/*
 * Declares the app actions of members in their role as sitters: loads of applications, invitations
 * and sits, drafts of applications, feedback and replies, and the conversation with an owner. The
 * conversation rows have the same seven operations as the owner's, under `SITTER_CONVERSATION`
 * instead of `OWNER_CONVERSATION`. The name in front thus decides whose side an action concerns.
 */
import type { Id } from '../../model/records/common';
import type { MessageDraft } from '../../model/records/drafts';
import type { Message } from '../../model/records/messages';
import { asChange, generateAppActions, withData } from '../generateAppAction';
import type {
  ApplicationToSend,
  LocalPhotoIds,
  PhotoSource,
  PushedMessage,
  ThreadToLoad,
} from './marketplaceData';

/**
 * The rows named `SITTER_APPLICATION` identify their subject in different ways. The draft is found
 * by `listingId`, for updating as well as discarding, a stored application is loaded by its own
 * `id`, and `unconfirmApplication` takes an `assignmentId`. One draft can cover several sits,
 * since `assignments` is a list. `createApplication` carries just the ids of listing, owner and
 * profile, without the message or the sits, and is the only row here made with `asChange`. Marking
 * a conversation as read takes `ownerId`, whereas refreshing it takes `contactId`.
 */
export const sitter = generateAppActions({
  loadApplicationsWithMessages: ['SITTER_APPLICATIONS_MESSAGES', 'LOAD'],
  loadInvitations: ['SITTER_INVITATIONS', 'LOAD'],
  loadApplication: ['SITTER_APPLICATION', 'LOAD', withData<{ id: Id }>()],
  loadSitterOwnerApplications: ['SITTER_OWNER_APPLICATIONS', 'LOAD', withData<{ id: Id }>()],
  loadSitterOwnerInvitations: ['SITTER_OWNER_INVITATIONS', 'LOAD', withData<{ id: Id }>()],
  loadConfirmedAssignments: ['SITTER_CONFIRMED_ASSIGNMENTS', 'LOAD'],
  loadPastAssignments: ['SITTER_PAST_ASSIGNMENTS', 'LOAD_ALL'],
  loadRecentPastAssignments: ['SITTER_PAST_ASSIGNMENTS', 'LOAD_RECENT'],
  updateApplication: [
    'SITTER_APPLICATION',
    'UPDATE',
    withData<{ listingId: Id; assignments: readonly Id[] }>(),
  ],
  updateApplicationMessage: [
    'SITTER_APPLICATION',
    'UPDATE_MESSAGE',
    withData<{ listingId: Id; message: string }>(),
  ],
  discardApplication: ['SITTER_APPLICATION', 'DISCARD', withData<{ listingId: Id }>()],
  updateFeedback: ['SITTER_FEEDBACK', 'UPDATE', withData<{ assignmentId: Id; rating: number }>()],
  updateFeedbackMessage: [
    'SITTER_FEEDBACK',
    'UPDATE_MESSAGE',
    withData<{ assignmentId: Id; message: string }>(),
  ],
  updateReviewReply: ['SITTER_REVIEW_REPLY', 'UPDATE', withData<{ assignmentId: Id; reply: string }>()],
  updateSitConfirmationMessage: [
    'SITTER_APPLICATION_SIT_CONFIRMATION',
    'UPDATE_MESSAGE',
    withData<MessageDraft>(),
  ],
  updateDeclineInvitationMessage: ['SITTER_INVITATION_DECLINE', 'UPDATE_MESSAGE', withData<MessageDraft>()],
  updateDeclineDateChangeMessage: ['SITTER_APPLICATION_DECLINE', 'UPDATE_MESSAGE', withData<MessageDraft>()],
  updateCancelApplicationMessage: ['SITTER_APPLICATION_CANCEL', 'UPDATE_MESSAGE', withData<MessageDraft>()],
  createApplication: ['SITTER_APPLICATION', 'CREATE', asChange<ApplicationToSend>()],
  updateDeclineSitConfirmationMessage: [
    'SITTER_APPLICATION_SIT_CONFIRMATION_DECLINE',
    'UPDATE_MESSAGE',
    withData<MessageDraft>(),
  ],
  createConversation: ['SITTER_CONVERSATION', 'CREATE', withData<Message>()],
  updateUploadPhotoSource: ['SITTER_CONVERSATION', 'UPDATE_PHOTO_SOURCE', withData<PhotoSource>()],
  removeLocalPhoto: ['SITTER_CONVERSATION', 'REMOVE_LOCAL_PHOTO', withData<LocalPhotoIds>()],
  loadNewConversation: ['SITTER_CONVERSATION', 'LOAD', withData<ThreadToLoad>()],
  refreshConversation: ['SITTER_CONVERSATION', 'REFRESH', withData<{ contactId: Id }>()],
  unconfirmApplication: ['SITTER_APPLICATION', 'UNCONFIRM', withData<{ assignmentId: Id }>()],
  newOwnerMessage: ['SITTER_CONVERSATION', 'NEW_MESSAGE', withData<PushedMessage>()],
  markConversationAsRead: ['SITTER_CONVERSATION', 'MARK_AS_READ', withData<{ ownerId: Id }>()],
});
