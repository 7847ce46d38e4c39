import { combineReducers } from 'redux';
import { actionsSettings, settings } from '../../actions/actions';
import type { ApiSuccess, AppAction } from '../../actions/actionTypes';
import type { Application } from '../../model/records/assignments';
import type { Id } from '../../model/records/common';
import type { InvitationDraft, MessageDraft, ReviewScores } from '../../model/records/drafts';
import type { Message } from '../../model/records/messages';
import type { MessagesSuccess } from '../api/sides/conversations';
import { type ListReply, withoutRecord } from '../helpers';
import { createSlice, whenAny } from '../slice';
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
  withoutDecided,
  withoutSent,
} from './drafts';

const { owner: app } = actionsSettings.app;
const { owner: api } = settings;

/**
 * A draft for declining or unconfirming one application, or for declining all applications of a sit. Only the latter has no
 * `application`.
 */
export interface DecisionDraft {
  listing?: Id;
  assignment?: Id;
  application?: Id;
  message?: string;
}

export interface ReviewDraft {
  assignment: Id | null;
  review: ReviewScores;
  message: string;
}

const newReview: ReviewDraft = {
  assignment: null,
  review: { organised: 0, reliable: 0, selfSufficient: 0, tidy: 0, petCare: 0 },
  message: '',
};

const storeDecisionDraft = (drafts: Drafts<DecisionDraft>, { data }: AppAction<MessageDraft>) => {
  const { applicationId, listingId, assignmentId, message } = data;
  const draft = { listing: listingId, assignment: assignmentId, application: applicationId, message };
  return { ...drafts, [applicationId]: draft };
};

const applications = createSlice<Drafts<DecisionDraft>>(noDrafts, {
  [app.updateDeclineApplicationMessage.REQUEST]: storeDecisionDraft,
  [api.declineOpenAssignmentApplication.SUCCESS]: withoutDecided,
});

const unconfirmedApplications = createSlice<Drafts<DecisionDraft>>(noDrafts, {
  [app.updateUnconfirmedApplicationMessage.REQUEST]: storeDecisionDraft,
  [api.unconfirmOpenAssignmentApplication.SUCCESS]: withoutDecided,
  // The reply is the sit. Only the request has the application's id, if that was known.
  [api.unconfirmConfirmedAssignment.SUCCESS]: (
    drafts,
    { requestData }: ApiSuccess<unknown, { id?: Id; applicationId: Id | null; message?: string }>,
  ) => withoutAccepted(drafts, requestData?.applicationId ?? requestData?.id, requestData?.message),
});

const declinedApplications = createSlice<Drafts<DecisionDraft>>(noDrafts, {
  [app.updateDeclineApplicationsMessage.REQUEST]: (
    drafts,
    { data }: AppAction<{ assignmentId: Id; listingId?: Id; message?: string }>,
  ) => {
    const { assignmentId, listingId, message } = data;
    return { ...drafts, [assignmentId]: { assignment: assignmentId, listing: listingId, message } };
  },
  [api.declineOpenAssignmentApplications.SUCCESS]: withoutDecided,
  [api.notifyConfirmedAssignmentUnconfirmedApplicants.SUCCESS]: (
    drafts,
    { requestData }: ApiSuccess<unknown, { id: Id; message?: string }>,
  ) => withoutAccepted(drafts, requestData?.id, requestData?.message),
});

const reviews = createSlice<Drafts<ReviewDraft>>(noDrafts, {
  [app.updateReview.REQUEST]: (
    drafts,
    { data: { assignmentId, review } }: AppAction<{ assignmentId: Id; review: ReviewScores }>,
  ) => updateDraft(drafts, assignmentId, { assignment: assignmentId, review }, newReview),
  [app.updateReviewMessage.REQUEST]: (
    drafts,
    { data: { assignmentId, message } }: AppAction<{ assignmentId: Id; message: string }>,
  ) => updateDraft(drafts, assignmentId, { message }, newReview),
  [api.createPastAssignmentReview.SUCCESS]: (drafts, { requestData }: ApiSuccess<unknown, SentOpinion>) =>
    withoutAccepted(drafts, requestData?.assignmentId, requestData?.description),
});

type InvitationAction = AppAction<InvitationDraft & { profileId: Id; listingId: Id }>;

const updateInvitation = (
  drafts: Drafts<Drafts<InvitationDraft>>,
  { profileId, listingId }: InvitationAction['data'],
  fields: InvitationDraft,
) => ({ ...drafts, [profileId]: updateDraft(drafts[profileId] ?? noDrafts, listingId, fields, {}) });

function withoutSentTo(
  drafts: Drafts<Drafts<InvitationDraft>>,
  profileId: Id = '',
  messages: readonly Partial<Message>[],
) {
  const stored = drafts[profileId] ?? noDrafts;
  const kept = withoutSent(stored, messages);
  return kept === stored ? drafts : { ...drafts, [profileId]: kept };
}

/** Drafts by the id of the sitter's profile, then by the id of the listing. */
const invitations = createSlice<Drafts<Drafts<InvitationDraft>>>(noDrafts, {
  // An invitation is either for open dates or for new ones, so each of them clears the other.
  [app.updateInvitation.REQUEST]: (drafts, { data }: InvitationAction) => {
    const { profileId, listingId, ownerId, sitterId, createdAssignment } = data;
    const { assignments = [], newAssignment = {} } = data;
    const fields = {
      ...{ profileId, listingId, ownerId, sitterId, assignments, newAssignment },
      ...(createdAssignment && { createdAssignment }),
    };
    return updateInvitation(drafts, data, fields);
  },
  [app.updateInvitationMessage.REQUEST]: (drafts, { data }: InvitationAction) =>
    updateInvitation(drafts, data, { message: data.message }),
  // The sitter may have accepted the invitation, which then counts as an application.
  ...whenAny(
    [api.loadOwnerSitterInvitations.SUCCESS, api.loadOwnerSitterApplications.SUCCESS],
    (drafts: Drafts<Drafts<InvitationDraft>>, action: ApiSuccess<ListReply<Application>>) =>
      withoutSentTo(drafts, action.requestData?.id, latestMessagesOf(action)),
  ),
  [api.loadConversations.SUCCESS]: (drafts, action: MessagesSuccess) =>
    withoutSentTo(drafts, action.data?.results[0]?.profileId, messagesInThread(action)),
  [app.discardInvitation.REQUEST]: (drafts, { data }: InvitationAction) => ({
    ...drafts,
    [data.profileId]: withoutRecord(drafts[data.profileId] ?? noDrafts, data.listingId),
  }),
});

/** An owner's drafts. */
export const owner = combineReducers({
  applications,
  canceledInvitation: createMessageDrafts(
    app.updateCancelInvitationMessage.REQUEST,
    api.cancelOpenAssignmentInvitation.SUCCESS,
  ),
  declinedApplications,
  feedbackReplies: createReplyDrafts(
    app.updateFeedbackReply.REQUEST,
    api.updatePastAssignmentFeedback.SUCCESS,
  ),
  reviews,
  invitations,
  unconfirmedApplications,
});
