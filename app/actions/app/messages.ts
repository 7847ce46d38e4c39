import { generateAppActions } from '../generateAppAction';

export const messages = generateAppActions({
  archiveMessages: ['MESSAGES', 'ARCHIVE'],
  unarchiveMessages: ['MESSAGES', 'UNARCHIVE'],
});
