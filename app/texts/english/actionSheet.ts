export const actionSheet = {
  /** Shown when an owner archives a conversation on the page of a sit. The inbox uses `popup.archive`. */
  archive: {
    title: 'No longer need this message?',
    message:
      'Click ‘OK’ to archive this message and we’ll store it safely away in your archive, just in case. ',
    button: 'OK',
  },
  deleteSavedSearchFilter: {
    title: 'Delete filter',
    message: 'This will delete your filters.',
    button: 'Delete',
  },
  unArchive: {
    title: 'Bring this message back to life!',
    message: 'Just click ‘OK’ to remove this message from your archive and put it back into your inbox.',
    button: 'OK',
  },
  initiateConversation: {
    title: 'Who would you like to write to?',
    message: 'You’re both a pet parent and a sitter, so let us know who this message is for.',
    buttonSitter: 'A sitter',
    buttonOwner: 'A pet parent',
  },
};
