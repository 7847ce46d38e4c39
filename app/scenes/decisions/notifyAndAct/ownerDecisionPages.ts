import { actions } from '../../../actions/actions';
import { getFormattedDateRange } from '../../../model/dates';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { UnconfirmApplicationPopup } from '../../../widgets/UnconfirmApplicationPopup';
import * as popups from '../popups';
import { createDecisionPages } from './createDecisionPages';

const { owner: api } = actions.api;
const { owner: app } = actions.app;
const { button, placeholder, text, title } = texts;

export const declineApplication = createDecisionPages({
  screenName: 'OwnerApplicationDecline',
  getRecord: (state, { id }) => selectors.app.getOwnerApplicationForEditing(state, id),
  decide: api.declineOpenAssignmentApplication,
  question: {
    load: (data) => api.loadOpenAssignmentApplication({ data }),
    title: title.wouldYouLikeToSendAMessage,
    text: text.decliningApplication,
    withoutMessage: button.noThanksNotThisTime,
    Popup: popups.DeclineApplicationPopup,
    testIDs: { page: true, withMessage: 'YesIllDropThemALine', withoutMessage: 'NoThanksNotThisTime' },
  },
  editor: {
    scene: 'ApplicationDeclineMessage',
    mayBeEmpty: true,
    saveDraft: app.updateDeclineApplicationMessage,
    getDraft: selectors.app.getDeclinedApplication,
    Popup: popups.DeclineApplicationWithMessagePopup,
  },
});

export const unconfirmApplication = createDecisionPages({
  screenName: 'OwnerApplicationUnconfirm',
  getRecord: (state, { id }) => selectors.getOwnerApplication(state, id),
  decide: api.unconfirmOpenAssignmentApplication,
  question: {
    load: (data) => app.loadApplication({ data }),
    title: title.wouldYouLikeToSendANotificationMessage,
    text: ({ profileName = '' }) => texts.format(text.unconfirmingApplication, profileName),
    withoutMessage: button.unconfirmWithoutAMessage,
    Popup: UnconfirmApplicationPopup,
    testIDs: { page: true, withMessage: 'YesIllDropThemALine', withoutMessage: 'UnconfirmWithoutAMessage' },
  },
  editor: {
    scene: 'ApplicationUnconfirmMessage',
    saveDraft: app.updateUnconfirmedApplicationMessage,
    getDraft: selectors.app.getUnconfirmedApplication,
    Popup: popups.UnconfirmApplicationWithMessagePopup,
  },
});

export const unconfirmAssignment = createDecisionPages({
  screenName: 'OwnerAssignmentUnconfirm',
  getRecord: (state, { assignmentId }) => selectors.getOwnerAssignment(state, assignmentId),
  getExtraData: ({ assignmentId: id, applicationId = null }, sit) => ({
    id,
    applicationId,
    sitterId: sit?.sitterId,
  }),
  decide: api.unconfirmConfirmedAssignment,
  question: {
    load: ({ assignmentId: id, listingId }) => api.loadAssignment({ data: { id, listingId } }),
    title: title.wouldYouLikeToSendANotificationMessage,
    text: ({ startDate, endDate }) =>
      texts.format(text.unconfirmingAssignment, getFormattedDateRange(startDate, endDate) ?? ''),
    withoutMessage: button.unconfirmWithoutAMessage,
    Popup: popups.UnconfirmAssignmentPopup,
    testIDs: { page: false, withMessage: 'YesDropThemALine', withoutMessage: 'UnconfirmWithoutMessage' },
  },
  editor: {
    scene: 'AssignmentUnconfirmMessage',
    placeholder: placeholder.writeAssignmentMessagePlaceholder,
    saveDraft: app.updateUnconfirmedApplicationMessage,
    getDraft: selectors.app.getUnconfirmedApplication,
    Popup: popups.UnconfirmAssignmentWithMessagePopup,
  },
});

export const cancelInvitation = createDecisionPages({
  screenName: 'OwnerInvitationCancel',
  getRecord: (state, { id }) => selectors.app.getOwnerApplicationForEditing(state, id),
  decide: api.cancelOpenAssignmentInvitation,
  question: {
    load: (data) => app.loadInvitation({ data, forceReload: true }),
    title: text.cancellingInvitationAction,
    text: text.cancellingInvitation,
    withoutMessage: button.cancelWithoutAMessage,
    Popup: popups.CancelInvitationPopup,
  },
  editor: {
    scene: 'InvitationCancelMessage',
    mayBeEmpty: true,
    saveDraft: app.updateCancelInvitationMessage,
    getDraft: selectors.app.getCanceledInvitation,
    Popup: popups.CancelInvitationWithMessagePopup,
  },
});

/** Notifies all sitters who applied for a sit and weren't chosen. */
export const declineOthers = createDecisionPages({
  screenName: 'OwnerApplicationsBatchDecline',
  getExtraData: ({ assignmentId: id }) => ({ id }),
  decide: api.notifyConfirmedAssignmentUnconfirmedApplicants,
  question: {
    title: title.wouldYouLikeToSendANotificationToAllMessage,
    text: text.batchNotifyUnconfirmedApplicants,
    withoutMessage: button.noThanksNotThisTime,
    Popup: popups.BatchDeclineApplicationsPopup,
    testIDs: { page: true, withMessage: 'YesIllDropThemALine', withoutMessage: 'NoThanksNotThisTime' },
  },
  editor: {
    scene: 'ApplicationsBatchDeclineMessage',
    saveDraft: app.updateDeclineApplicationsMessage,
    getDraft: (state, _id, assignmentId) =>
      selectors.app.getDeclinedAssignmentApplication(state, assignmentId),
    Popup: popups.BatchDeclineApplicationsPopup,
  },
});
