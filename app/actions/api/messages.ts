import { generateApiActions } from '../generateApiAction';

export const messages = generateApiActions({
  load: ['MESSAGES', 'LOAD', 'messages/'],
  loadArchived: ['MESSAGES_ARCHIVED', 'LOAD', 'messages/archived/', { answers: 'list' }],
});
