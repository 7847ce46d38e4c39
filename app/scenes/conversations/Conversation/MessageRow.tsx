import { memo } from 'react';
import { shallowEqual } from 'react-redux';
import type { Media } from '../../../model/records/common';
import type { Message } from '../../../model/records/messages';
import { ConversationTextBubble } from '../../../widgets/ConversationTextBubble';
import { ConversationApplication } from './cards/ConversationApplication';
import { ConversationDateChange } from './cards/ConversationDateChange';
import { ConversationMultimediaBubble } from './cards/ConversationMultimediaBubble';
import { OwnerConversationApplications } from './cards/OwnerConversationApplications';
import { OwnerConversationInvitation } from './cards/OwnerConversationInvitation';
import { SitterConversationApplications } from './cards/SitterConversationApplications';
import { SitterConversationInvitation } from './cards/SitterConversationInvitation';
import { type ConversationIds, isOwnerIn } from './conversationIds';
import { isStatusMessage } from './visibleItems';

type Props = {
  message: Message;
  /** The relative time above the message. It is a prop only so that the row re-renders when it changes. */
  time: string;
  /** The message directly above this one on the screen. */
  nextItem?: Message;
  isLastMessage: boolean;
  conversation: ConversationIds;
  avatarPhoto: Media;
  contactName: string;
  /** Only for an application message: the ids of the applications that have a status card of their own. */
  renderedApplications?: readonly string[];
};

function Row({
  message,
  nextItem,
  isLastMessage,
  conversation,
  avatarPhoto,
  contactName,
  renderedApplications = [],
}: Props) {
  const isOwner = isOwnerIn(conversation);
  const card = { message, isLastMessage, contactName };
  const bubble = { ...message, isLastMessage, nextItem, avatarPhoto, contactName };
  switch (message.type) {
    case 'message':
      return <ConversationTextBubble {...bubble} />;
    case 'message-photo':
    case 'message-video':
      return <ConversationMultimediaBubble {...bubble} />;
    case 'assignment-application':
      return isOwner ? (
        <OwnerConversationApplications
          {...card}
          profileId={conversation.profileId}
          renderedApplications={renderedApplications}
        />
      ) : (
        <SitterConversationApplications {...card} renderedApplications={renderedApplications} />
      );
    case 'assignment-invitation':
      return isOwner ? <OwnerConversationInvitation {...card} /> : <SitterConversationInvitation {...card} />;
    default:
      if (message.type === 'assignment-datechange' && !isOwner) return <ConversationDateChange {...card} />;
      return isStatusMessage(message) ? (
        <ConversationApplication {...card} side={isOwner ? 'owner' : 'sitter'} />
      ) : null;
  }
}

/**
 * Renders a message's bubble or card, or nothing for an unknown type. Memoized, because otherwise each new message would
 * re-render the whole thread.
 */
export const MessageRow = memo(
  Row,
  ({ renderedApplications: formerIds, ...former }, { renderedApplications: ids, ...next }) =>
    shallowEqual(former, next) && shallowEqual(formerIds, ids),
);
