import { generateAppActions } from '../generateAppAction';

export const messages = generateAppActions({
  archiveMessages: ['MESSAGES', 'ARCHIVE'],
  unarchiveMessages: ['MESSAGES', 'UNARCHIVE'],
  /** For every time that the inbox shows: loads its first page unless that is held and up to date. */
  loadInbox: ['MESSAGES', 'LOAD_INBOX'],
  markInboxStale: ['MESSAGES', 'MARK_INBOX_STALE'],
});
