/*
 * Maps the scene names of the decisions group to the components that show them. Each entry is a
 * function, so an imported component is read when the scene is looked up and not while this module
 * loads, which also tolerates modules that import each other. The pages of a decision come in
 * pairs, `Question` and `Editor`, from objects built once at module level. An entry must therefore
 * return the existing component: calling a page factory inside it would give a new component type
 * each time, and React would drop the page's state.
 */
import type { SceneRoutes } from '../sceneRoutes';
import { AssignmentSitterDates } from './AssignmentSitterDates';
import { InvitationAssignmentsSelect } from './invitation/InvitationAssignmentsSelect';
import { InvitationEdit } from './invitation/InvitationEdit';
import { InvitationMessage } from './invitation/InvitationMessage';
import { InvitationPreview } from './invitation/InvitationPreview';
import {
  cancelInvitation,
  declineApplication,
  declineOthers,
  unconfirmApplication,
  unconfirmAssignment,
} from './notifyAndAct/ownerDecisionPages';
import {
  cancelApplication,
  declineDateChange,
  declineInvitation,
  declineSitConfirmation,
} from './notifyAndAct/sitterDecisionPages';
import { AssignmentConfirmed } from './sitterFound/AssignmentConfirmed';
import { AssignmentConfirmedNotification } from './sitterFound/AssignmentConfirmedNotification';
import { AssignmentConfirmedNotificationMessage } from './sitterFound/AssignmentConfirmedNotificationMessage';

export const decisionsRoutes: SceneRoutes<'decisions'> = {
  ApplicationDecline: () => declineApplication.Question,
  // The key of an editor page has to match the `editor.scene` of its decision, as
  // `ApplicationCancelMessage` does below.
  ApplicationDeclineMessage: () => declineApplication.Editor,
  ApplicationUnconfirm: () => unconfirmApplication.Question,
  ApplicationUnconfirmMessage: () => unconfirmApplication.Editor,
  AssignmentUnconfirm: () => unconfirmAssignment.Question,
  AssignmentUnconfirmMessage: () => unconfirmAssignment.Editor,
  InvitationCancel: () => cancelInvitation.Question,
  InvitationCancelMessage: () => cancelInvitation.Editor,
  // The scene names speak of a batch, but the pages come from `declineOthers`.
  ApplicationsBatchDecline: () => declineOthers.Question,
  ApplicationsBatchDeclineMessage: () => declineOthers.Editor,
  ApplicationCancel: () => cancelApplication.Question,
  ApplicationCancelMessage: () => cancelApplication.Editor,
  SitConfirmationDecline: () => declineSitConfirmation.Question,
  SitConfirmationDeclineMessage: () => declineSitConfirmation.Editor,
  InvitationDecline: () => declineInvitation.Question,
  InvitationDeclineMessage: () => declineInvitation.Editor,
  DateChangeDecline: () => declineDateChange.Question,
  DateChangeDeclineMessage: () => declineDateChange.Editor,
  // These three follow one another: the announcement opens the notice, and the notice opens its
  // editor.
  AssignmentConfirmed: () => AssignmentConfirmed,
  AssignmentConfirmedNotification: () => AssignmentConfirmedNotification,
  AssignmentConfirmedNotificationMessage: () => AssignmentConfirmedNotificationMessage,
  InvitationAssignmentsSelect: () => InvitationAssignmentsSelect,
  InvitationMessage: () => InvitationMessage,
  InvitationPreview: () => InvitationPreview,
  InvitationEdit: () => InvitationEdit,
  AssignmentSitterDates: () => AssignmentSitterDates,
};
