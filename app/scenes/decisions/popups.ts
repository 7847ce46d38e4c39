/*
 * Creates the popups that ask for confirmation before a decision or an invitation is sent. Each
 * call of `confirmationPopup` takes a text key, a button look and, in one case, an extra option,
 * and returns a component. The calls run once, when the module loads, so a popup keeps its
 * component identity between renders; made inside a render, it would be mounted anew each time. A
 * scene spreads the `popup` props of `useConfirmation` into it.
 */
import { confirmationPopup } from '../../widgets/ConfirmationPopup';

// Popups for owners.
export const DeclineApplicationPopup = confirmationPopup('declineApplication', 'accent');
/**
 * Decisions with and without a message have separate popups, so that each has its own key.
 */
export const DeclineApplicationWithMessagePopup = confirmationPopup(
  'declineApplicationWithMessage',
  'accent',
);
export const UnconfirmApplicationWithMessagePopup = confirmationPopup(
  'unconfirmApplicationWithMessage',
  'accent',
);
export const UnconfirmAssignmentPopup = confirmationPopup('unconfirmAssignment', 'accent');
export const UnconfirmAssignmentWithMessagePopup = confirmationPopup(
  'unconfirmAssignmentWithMessage',
  'accent',
);
export const CancelInvitationPopup = confirmationPopup('cancelInvitation', 'darkPrimary');
export const CancelInvitationWithMessagePopup = confirmationPopup(
  'cancelInvitationWithMessage',
  'darkPrimary',
);
export const BatchDeclineApplicationsPopup = confirmationPopup('batchDeclineApplications', 'accent');
/**
 * The one popup here with the `small` look.
 */
export const SendInvitationPopup = confirmationPopup('sendInvitation', 'small');

// Popups for sitters.
export const CancelApplicationPopup = confirmationPopup('cancelApplication', 'darkPrimary');
export const CancelApplicationWithMessagePopup = confirmationPopup(
  'cancelApplicationWithMessage',
  'darkPrimary',
);
export const DeclineSitConfirmationPopup = confirmationPopup('declineSitConfirmation', 'accent');
export const DeclineSitConfirmationWithMessagePopup = confirmationPopup(
  'declineSitConfirmationWithMessage',
  'accent',
);
/**
 * The one popup here that passes the third argument.
 */
export const DeclineInvitationPopup = confirmationPopup('declineInvitation', 'accent', {
  smallLeftText: true,
});
export const DeclineInvitationWithMessagePopup = confirmationPopup('declineInvitationWithMessage', 'accent');
export const DeclineDateChangePopup = confirmationPopup('declineDateChange', 'accent');
export const DeclineDateChangeWithMessagePopup = confirmationPopup('declineDateChangeWithMessage', 'accent');
