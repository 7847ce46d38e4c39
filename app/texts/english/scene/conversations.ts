/**
 * Tab labels for conversations, split between a member's own applications, invitations, and dates
 * by state.
 */
export const conversations = {
  tabs: {
    applications: 'My applications',
    active: 'Active dates',
    archive: 'Archive',
    inbox: 'Inbox',
    invitations: 'Invites to sit',
    past: 'Previous dates',
    sits: 'Confirmed sits',
    deleted: 'Deleted dates',
  },
};
