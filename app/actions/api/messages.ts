import { generateApiActions } from '../generateApiAction';

export const messages = generateApiActions({
  load: ['MESSAGES', 'LOAD', 'messages/', { answerFills: 'inbox', keepsPages: true }],
  loadArchived: [
    'MESSAGES_ARCHIVED',
    'LOAD',
    'messages/archived/',
    { answers: 'list', answerFills: 'archive', keepsPages: true },
  ],
});
