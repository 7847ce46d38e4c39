import type { Id } from '../../records/common';
import type { InvitationParams, PairParams, SitParams } from './common';

/** An invitation is an application too. */
type Application = SitParams & { applicationId: Id };

/** `applicationId` is null if the sitter's application isn't known. */
type AgreedSit = SitParams & { applicationId: Id | null };

/** The text with which an editor begins. */
type Draft = { message?: string };

/** `id` is the id of the application that was confirmed. */
type Confirmed = SitParams & { id: Id };

export interface DecisionsParams {
  ApplicationDecline: Application;
  ApplicationDeclineMessage: Application & Draft;
  ApplicationsBatchDecline: SitParams;
  ApplicationsBatchDeclineMessage: SitParams & { callerScene: string };
  ApplicationUnconfirm: Application;
  ApplicationUnconfirmMessage: Application & Draft;
  AssignmentUnconfirm: AgreedSit;
  AssignmentUnconfirmMessage: AgreedSit;
  AssignmentSitterDates: PairParams;
  AssignmentConfirmed: Confirmed;
  AssignmentConfirmedNotification: Confirmed;
  AssignmentConfirmedNotificationMessage: SitParams & Required<Draft>;
  InvitationCancel: Application;
  InvitationCancelMessage: Application;
  InvitationAssignmentsSelect: InvitationParams;
  InvitationEdit: { listingId: Id };
  InvitationMessage: InvitationParams;
  InvitationPreview: InvitationParams;
  ApplicationCancel: Application;
  ApplicationCancelMessage: Application;
  SitConfirmationDecline: Application;
  SitConfirmationDeclineMessage: Application;
  InvitationDecline: Application;
  InvitationDeclineMessage: Application;
  DateChangeDecline: Application;
  DateChangeDeclineMessage: Application;
}
