import type { Side } from '../../records/common';
import type { NoParams, PairParams } from './common';

export interface ConversationsParams {
  Conversations: {
    /** The inbox unless given. */
    section?: 'inbox' | 'archive';
  };
  Conversation: PairParams & {
    /** The side of the other member. */
    contactType: Side;
    /** Loads the messages even if they were loaded before. */
    forceReload?: boolean;
  };
  Notifications: NoParams;
}
