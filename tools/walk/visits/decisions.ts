import type { Visits } from '../visit';
import type { World } from '../world';

function confirmed({ application }: World) {
  const { applicationId, ...sit } = application('owner', 'confirmed');
  return { ...sit, id: applicationId };
}

export const decisionsVisits: Visits<'decisions'> = {
  ApplicationDecline: [{ as: 'owner', params: ({ application }) => application('owner', 'applied') }],
  ApplicationDeclineMessage: [{ as: 'owner', params: ({ application }) => application('owner', 'applied') }],
  ApplicationsBatchDecline: [{ as: 'owner', params: ({ sit }) => sit('owner', 'withOthersWaiting') }],
  ApplicationsBatchDeclineMessage: [
    {
      as: 'owner',
      params: ({ sit }, callerScene) => ({ ...sit('owner', 'withOthersWaiting'), callerScene }),
    },
  ],
  ApplicationUnconfirm: [{ as: 'theo', params: ({ application }) => application('theo', 'ownerConfirmed') }],
  ApplicationUnconfirmMessage: [
    { as: 'theo', params: ({ application }) => application('theo', 'ownerConfirmed') },
  ],
  AssignmentUnconfirm: [{ as: 'owner', params: ({ application }) => application('owner', 'confirmed') }],
  AssignmentUnconfirmMessage: [
    { as: 'owner', params: ({ application }) => application('owner', 'confirmed') },
  ],
  AssignmentSitterDates: [{ as: 'theo', params: ({ pair }) => pair('theo', 'combined') }],
  AssignmentConfirmed: [{ as: 'owner', params: confirmed }],
  AssignmentConfirmedNotification: [{ as: 'owner', params: confirmed }],
  AssignmentConfirmedNotificationMessage: [
    {
      as: 'owner',
      params: ({ sit }) => ({ ...sit('owner', 'withOthersWaiting'), message: 'Thank you for applying.' }),
    },
  ],
  InvitationCancel: [{ as: 'owner', params: ({ application }) => application('owner', 'invited') }],
  InvitationCancelMessage: [{ as: 'owner', params: ({ application }) => application('owner', 'invited') }],
  InvitationAssignmentsSelect: [{ as: 'owner', params: ({ pair }) => pair('owner', 'combined') }],
  InvitationEdit: [{ as: 'owner', params: ({ listing }) => ({ listingId: listing('owner').id }) }],
  InvitationMessage: [{ as: 'owner', params: ({ pair }) => pair('owner', 'combined') }],
  InvitationPreview: [{ as: 'owner', params: ({ pair }) => pair('owner', 'combined') }],
  ApplicationCancel: [{ as: 'sitter', params: ({ application }) => application('sitter', 'applied') }],
  ApplicationCancelMessage: [{ as: 'sitter', params: ({ application }) => application('sitter', 'applied') }],
  SitConfirmationDecline: [
    { as: 'sitter', params: ({ application }) => application('sitter', 'ownerConfirmed') },
  ],
  SitConfirmationDeclineMessage: [
    { as: 'sitter', params: ({ application }) => application('sitter', 'ownerConfirmed') },
  ],
  InvitationDecline: [{ as: 'sitter', params: ({ application }) => application('sitter', 'invited') }],
  InvitationDeclineMessage: [{ as: 'sitter', params: ({ application }) => application('sitter', 'invited') }],
  DateChangeDecline: [
    { as: 'combined', params: ({ application }) => application('combined', 'datesChanged') },
  ],
  DateChangeDeclineMessage: [
    { as: 'combined', params: ({ application }) => application('combined', 'datesChanged') },
  ],
};
