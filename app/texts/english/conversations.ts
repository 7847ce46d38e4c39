export const conversations = {
  activeDates: 'Active dates',
  applications: 'My applications',
  archive: 'Archive',
  confirmedSits: 'Confirmed sits',
  inbox: 'Inbox',
  invitesToSit: 'Invites to sit',
  notification: {
    applicationDeclined: 'Application declined / %s',
  },
  previousDates: 'Previous dates',
  archivedMessages: 'Archived messages',
  toast: {
    archived: 'Archived',
    unarchived: 'Unarchived',
  },
};
