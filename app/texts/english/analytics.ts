/** Descriptions sent with analytics events. */
export const analytics = {
  conversations: {
    inbox: 'Viewed Message in Inbox Tab',
    archive: 'Viewed Message in Archive Tab',
  },
};
