import { generateApiActions } from '../generateApiAction';

export const messages = generateApiActions({
  load: ['MESSAGES', 'LOAD', 'messages/', { fillsList: 'inbox', keepsPages: true }],
  loadArchived: [
    'MESSAGES_ARCHIVED',
    'LOAD',
    'messages/archived/',
    { replyKind: 'list', fillsList: 'archive', keepsPages: true },
  ],
});
