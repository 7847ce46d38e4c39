import { notHereYet } from '../notHereYet';
import type { SceneRoutes } from '../sceneRoutes';
import { Conversations } from './Conversations/Conversations';
import { Notifications } from './Notifications/Notifications';

export const conversationsRoutes: SceneRoutes<'conversations'> = {
  ...notHereYet('conversations'),
  Conversations: () => Conversations,
  Notifications: () => Notifications,
};
