import { combineReducers } from 'redux';
import { actionsSettings, settings } from '../../actions/actions';
import type { ApiSuccess, AppAction } from '../../actions/actionTypes';
import type { Id } from '../../model/records/common';
import { withoutRecord } from '../helpers';
import { createSlice } from '../slice';
import {
  createMessageDrafts,
  createReplyDrafts,
  type Drafts,
  latestMessagesOf,
  messagesInThread,
  noDrafts,
  type SentOpinion,
  updateDraft,
  withoutAccepted,
  withoutSent,
} from './drafts';

const { sitter: app } = actionsSettings.app;
const { sitter: api } = settings;

/** An application to a listing: the chosen open dates and the message. */
export interface ApplicationDraft {
  listingId: Id | null;
  assignments: readonly Id[];
  message: string;
}

/** Feedback on a past sit. */
export interface FeedbackDraft {
  assignmentId: Id | null;
  /** Stars. */
  rating: number;
  message: string;
}

const newApplication: ApplicationDraft = { listingId: null, assignments: [], message: '' };
const newFeedback: FeedbackDraft = { assignmentId: null, rating: 0, message: '' };

const applications = createSlice<Drafts<ApplicationDraft>>(noDrafts, {
  [app.updateApplication.REQUEST]: (
    drafts,
    { data: { listingId, assignments } }: AppAction<{ listingId: Id; assignments: readonly Id[] }>,
  ) => updateDraft(drafts, listingId, { listingId, assignments }, newApplication),
  [app.updateApplicationMessage.REQUEST]: (
    drafts,
    { data: { listingId, message } }: AppAction<{ listingId: Id; message: string }>,
  ) => updateDraft(drafts, listingId, { message }, newApplication),
  [app.discardApplication.REQUEST]: (drafts, { data }: AppAction) => withoutRecord(drafts, data.listingId),
  [api.loadSitterOwnerApplications.SUCCESS]: (drafts, action) =>
    withoutSent(drafts, latestMessagesOf(action)),
  [api.loadConversations.SUCCESS]: (drafts, action) => withoutSent(drafts, messagesInThread(action)),
});

const feedbacks = createSlice<Drafts<FeedbackDraft>>(noDrafts, {
  [app.updateFeedback.REQUEST]: (
    drafts,
    { data: { assignmentId, rating } }: AppAction<{ assignmentId: Id; rating: number }>,
  ) => updateDraft(drafts, assignmentId, { assignmentId, rating }, newFeedback),
  [app.updateFeedbackMessage.REQUEST]: (
    drafts,
    { data: { assignmentId, message } }: AppAction<{ assignmentId: Id; message: string }>,
  ) => updateDraft(drafts, assignmentId, { message }, newFeedback),
  [api.createPastAssignmentFeedback.SUCCESS]: (drafts, { requestData }: ApiSuccess<unknown, SentOpinion>) =>
    withoutAccepted(drafts, requestData?.assignmentId, requestData?.description),
});

/** A sitter's drafts. */
export const sitter = combineReducers({
  applications,
  feedbacks,
  reviewReplies: createReplyDrafts(app.updateReviewReply.REQUEST, api.updatePastAssignmentReview.SUCCESS),
  declinedInvitations: createMessageDrafts(
    app.updateDeclineInvitationMessage.REQUEST,
    api.declineInvitation.SUCCESS,
  ),
  declinedConfirmation: createMessageDrafts(
    app.updateDeclineSitConfirmationMessage.REQUEST,
    api.declineSitConfirmation.SUCCESS,
  ),
  declinedDateChange: createMessageDrafts(
    app.updateDeclineDateChangeMessage.REQUEST,
    api.declineAssignmentDateChange.SUCCESS,
  ),
  canceledApplication: createMessageDrafts(
    app.updateCancelApplicationMessage.REQUEST,
    api.cancelApplication.SUCCESS,
  ),
});
