import type { SceneRoutes } from '../sceneRoutes';
import { Conversation } from './Conversation/Conversation';
import { Conversations } from './Conversations/Conversations';
import { Notifications } from './Notifications/Notifications';

export const conversationsRoutes: SceneRoutes<'conversations'> = {
  Conversation: () => Conversation,
  Conversations: () => Conversations,
  Notifications: () => Notifications,
};
