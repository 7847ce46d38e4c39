/*
 * Declares the app actions of members in their role as owners: drafts of reviews, replies,
 * declines and invitations, loads of applications and sits, and the conversation with a sitter.
 * Each row fixes a name, an operation and, where the action carries data, its type. The rows hold
 * no logic themselves.
 */
import type { Id } from '../../model/records/common';
import type { InvitationDraft, MessageDraft, ReviewScores } from '../../model/records/drafts';
import type { Message } from '../../model/records/messages';
import { asChange, generateAppActions, withData } from '../generateAppAction';
import type {
  ApplicationIds,
  InvitationDraftIds,
  InvitationToSend,
  LocalPhotoIds,
  PhotoSource,
  PushedMessage,
  SitIds,
  ThreadToLoad,
} from './marketplaceData';

/**
 * An invitation draft is changed in two parts: `updateInvitation` takes everything but the
 * message, `updateInvitationMessage` just the text, and both find the draft by `profileId` and
 * `listingId`. `createInvitation` also needs the `sitterId`, and is the only row here made with
 * `asChange`. Declining one application and declining several use names that differ by a single
 * letter, `OWNER_APPLICATION_DECLINE` and `OWNER_APPLICATIONS_DECLINE`.
 * `updateCancelInvitationMessage` uses `OWNER_APPLICATION_CANCEL`, despite its own name. In
 * conversations, the sitter is `contactId` when loading or refreshing, but `sitterId` when marking
 * as read.
 */
export const owner = generateAppActions({
  updateReview: ['OWNER_REVIEW', 'UPDATE', withData<{ assignmentId: Id; review: ReviewScores }>()],
  updateReviewMessage: ['OWNER_REVIEW', 'UPDATE_MESSAGE', withData<{ assignmentId: Id; message: string }>()],
  updateFeedbackReply: ['OWNER_FEEDBACK_REPLY', 'UPDATE', withData<{ assignmentId: Id; reply: string }>()],
  updateDeclineApplicationMessage: ['OWNER_APPLICATION_DECLINE', 'UPDATE_MESSAGE', withData<MessageDraft>()],
  updateDeclineApplicationsMessage: [
    'OWNER_APPLICATIONS_DECLINE',
    'UPDATE_MESSAGE',
    withData<SitIds & { message: string }>(),
  ],
  updateUnconfirmedApplicationMessage: [
    'OWNER_APPLICATION_UNCONFIRM',
    'UPDATE_MESSAGE',
    withData<MessageDraft>(),
  ],
  updateInvitation: [
    'OWNER_INVITATION',
    'UPDATE',
    withData<InvitationDraftIds & Omit<InvitationDraft, 'message'>>(),
  ],
  updateInvitationMessage: [
    'OWNER_INVITATION',
    'UPDATE_MESSAGE',
    withData<InvitationDraftIds & { message: string }>(),
  ],
  discardInvitation: ['OWNER_INVITATION', 'DISCARD', withData<InvitationDraftIds>()],
  createInvitation: ['OWNER_INVITATION', 'CREATE', asChange<InvitationToSend>()],
  loadApplication: ['OWNER_APPLICATION', 'LOAD', withData<ApplicationIds>()],
  loadInvitation: ['OWNER_INVITATION', 'LOAD', withData<ApplicationIds>()],
  createConversation: ['OWNER_CONVERSATION', 'CREATE', withData<Message>()],
  updateUploadPhotoSource: ['OWNER_CONVERSATION', 'UPDATE_PHOTO_SOURCE', withData<PhotoSource>()],
  removeLocalPhoto: ['OWNER_CONVERSATION', 'REMOVE_LOCAL_PHOTO', withData<LocalPhotoIds>()],
  loadPastAssignments: ['OWNER_PAST_ASSIGNMENTS', 'LOAD_ALL'],
  loadRecentPastAssignments: ['OWNER_PAST_ASSIGNMENTS', 'LOAD_RECENT'],
  updateCancelInvitationMessage: ['OWNER_APPLICATION_CANCEL', 'UPDATE_MESSAGE', withData<MessageDraft>()],
  loadAssignmentApplications: ['OWNER_ASSIGNMENT_APPLICATIONS', 'LOAD', withData<SitIds>()],
  loadAssignmentInvitations: ['OWNER_ASSIGNMENT_INVITATIONS', 'LOAD', withData<SitIds>()],
  loadNewConversation: ['OWNER_CONVERSATION', 'LOAD', withData<ThreadToLoad>()],
  refreshConversation: ['OWNER_CONVERSATION', 'REFRESH', withData<{ contactId: Id }>()],
  markConversationAsRead: ['OWNER_CONVERSATION', 'MARK_AS_READ', withData<{ sitterId: Id }>()],
  loadListing: ['OWNER_LISTING', 'LOAD', withData<{ id: Id }>()],
  newSitterMessage: ['OWNER_CONVERSATION', 'NEW_MESSAGE', withData<PushedMessage>()],
  newAssignmentNotification: ['OWNER_ASSIGNMENT', 'NEW_NOTIFICATION', withData<{ id: Id }>()],
  clearAssignmentUnreadNotifications: [
    'OWNER_ASSIGNMENT',
    'CLEAR_UNREAD_NOTIFICATIONS',
    withData<{ id: Id }>(),
  ],
});
