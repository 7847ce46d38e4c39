/*
 * Configures the four decisions with which a sitter cancels or declines something, each made of a
 * question page and a message editor page. All four work on the same sitter application record:
 * `load` requests it by id and `getRecord` reads it from the store. `useDecision` takes
 * `getRecord` and `decide` from such a configuration and holds the decision back until that record
 * has an id. The `decide` actions come from `api`, while drafts are saved through `app` and read
 * back by a selector of the same decision.
 */
import { actions } from '../../../actions/actions';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import * as popups from '../popups';
import { createDecisionPages } from './createDecisionPages';
import type { DecisionConfig } from './decisionConfig';

const { sitter: api } = actions.api;
const { sitter: app } = actions.app;
const { button, text } = texts;

/**
 * Since this selector is set, `useDecision` lets nothing be decided while it yields no record with
 * an id.
 */
const getRecord: DecisionConfig['getRecord'] = (state, { id }) =>
  selectors.app.getSitterApplicationForEditing(state, id);
/**
 * Reads no more than the id from the ids it is given, so it suits all four decisions.
 */
const load: DecisionConfig['question']['load'] = ({ id }) => app.loadApplication({ data: { id } });

/**
 * `editor.scene` has to equal a key of `decisionsRoutes`, here `ApplicationCancelMessage`.
 * `screenName` differs from the route name `ApplicationCancel`, so the two can't be swapped.
 */
export const cancelApplication = createDecisionPages({
  screenName: 'SitterApplicationCancel',
  getRecord,
  decide: api.cancelApplication,
  question: {
    load,
    title: text.cancellingApplicationAction,
    text: text.cancellingApplication,
    withoutMessage: button.cancelWithoutAMessage,
    Popup: popups.CancelApplicationPopup,
  },
  editor: {
    scene: 'ApplicationCancelMessage',
    mayBeEmpty: true,
    saveDraft: app.updateCancelApplicationMessage,
    getDraft: selectors.app.getCanceledApplication,
    Popup: popups.CancelApplicationWithMessagePopup,
  },
});

/**
 * `saveDraft` and `getDraft` must name the same draft, or the editor would save a text that is
 * never read back.
 */
export const declineSitConfirmation = createDecisionPages({
  screenName: 'SitConfirmationDecline',
  getRecord,
  decide: api.declineSitConfirmation,
  question: {
    load,
    title: text.decliningSitConfirmationAction,
    text: text.decliningSitConfirmation,
    withoutMessage: button.noThanksNotThisTime,
    Popup: popups.DeclineSitConfirmationPopup,
  },
  editor: {
    scene: 'SitConfirmationDeclineMessage',
    mayBeEmpty: true,
    saveDraft: app.updateDeclineSitConfirmationMessage,
    getDraft: selectors.app.getDeclinedSitConfirmation,
    Popup: popups.DeclineSitConfirmationWithMessagePopup,
  },
});

/**
 * The `withoutMessage` label is shared with the other two declines, so a change to that text shows
 * up in all three.
 */
export const declineInvitation = createDecisionPages({
  screenName: 'SitterInvitationDecline',
  getRecord,
  decide: api.declineInvitation,
  question: {
    load,
    title: text.decliningInvitationAction,
    text: text.decliningInvitation,
    withoutMessage: button.noThanksNotThisTime,
    Popup: popups.DeclineInvitationPopup,
  },
  editor: {
    scene: 'InvitationDeclineMessage',
    mayBeEmpty: true,
    saveDraft: app.updateDeclineInvitationMessage,
    getDraft: selectors.app.getDeclinedInvitation,
    Popup: popups.DeclineInvitationWithMessagePopup,
  },
});

/**
 * Declines new dates for an assignment, yet still looks up its record by application id like the
 * others.
 */
export const declineDateChange = createDecisionPages({
  screenName: 'DateChangeDecline',
  getRecord,
  decide: api.declineAssignmentDateChange,
  question: {
    load,
    title: text.decliningInvitationAction,
    text: text.decliningDateChange,
    withoutMessage: button.noThanksNotThisTime,
    Popup: popups.DeclineDateChangePopup,
  },
  editor: {
    scene: 'DateChangeDeclineMessage',
    mayBeEmpty: true,
    saveDraft: app.updateDeclineDateChangeMessage,
    getDraft: selectors.app.getDeclinedDateChange,
    Popup: popups.DeclineDateChangeWithMessagePopup,
  },
});
